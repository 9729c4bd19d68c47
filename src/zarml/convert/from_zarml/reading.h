// The small steps from the fields of a received record to the fields of a public object.
//
// Here and in the other files of this folder, `x_of(field)` makes the public x. Given an optional field, it answers
// null for an absent one; `required` around it refuses that.
#pragma once

#include <optional>
#include <span>
#include <string>
#include <utility>
#include <vector>

#include "backend/terminal_data.h"
#include "core/containers.h"
#include "core/values.h"

namespace kolt {

template <reference Reference>
Reference required(Reference converted, ko_trace_point at = here()) {
  require(converted.base(), at);
  return converted;
}

inline ref<ko_integer> value_of(const std::optional<int64_t>& field) {
  return field ? make<ko_integer>(*field) : nullptr;
}
inline ref<ko_timedate> value_of(const std::optional<ko_timedate_values>& field) {
  return field ? make<ko_timedate>(*field) : nullptr;
}
inline ko_bool value_of(const std::optional<bool>& field) { return field ? to_ko_bool(*field) : ko_c_bool_undefined; }

inline ref<ko_string> binary_of(const std::optional<std::string>& field) {
  return field ? make<ko_string>(*field, true) : nullptr;
}

// Refuses an absent number and one that does not fit.
inline int32_t int32_of(const std::optional<int64_t>& field, ko_trace_point at = here()) {
  require(std::in_range<int32_t>(required(field, at)), at);
  return static_cast<int32_t>(*field);
}

// The same, and refuses a negative number.
inline int32_t natural_of(const std::optional<int64_t>& field, ko_trace_point at = here()) {
  require(required(field, at) >= 0, at);
  return int32_of(field, at);
}

// For a number that is not worth refusing its message for: one that does not fit reads like an absent one.
inline int32_t int32_or_zero(const std::optional<int64_t>& field) {
  return field && std::in_range<int32_t>(*field) ? static_cast<int32_t>(*field) : 0;
}

// The entries of a list element; none when it is absent.
template <class List>
auto items_of(const std::optional<List>& list) {
  using items = decltype(std::span(list->items));
  return list ? items(list->items) : items();
}

// A list, also of no records.
ref<ko_list> list_from(const auto& records, auto convert) {
  auto list = make<ko_list>();
  list->items.reserve(records.size());
  for (const auto& record : records) list->items.push_back(convert(record));
  return list;
}

// A map, also of no records, from the key of each to its text. A repeated key keeps its place and takes the later text.
ref<ko_map> map_from(const auto& records, auto key_of) {
  auto map = make<ko_map>();
  for (const auto& record : records) map->set(required(key_of(record)), value_of(record.value));
  return map;
}

template <class Container>
ref<Container> read_only(ref<Container> container) {
  container->read_only = true;
  return container;
}

// Null for no records.
template <class Record>
ref<ko_list> read_only_list_if_any(const std::vector<Record>& records, auto convert) {
  return records.empty() ? nullptr : read_only(list_from(records, convert));
}

// What the fact was before ends after the lock is given back.
template <class T>
void store(terminal_data& terminal, T terminal_facts::*fact, std::type_identity_t<T> value) {
  terminal.facts.update([&](terminal_facts& facts) { std::swap(facts.*fact, value); });
}

}  // namespace kolt
