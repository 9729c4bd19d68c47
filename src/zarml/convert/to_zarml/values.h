// The small steps that all builders share: values, amounts, lists and maps as the fields of a record hold them.
// What the application left out (null, or 0 in an enumeration) stays absent.
#pragma once

#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/family.h"
#include "zarml/protocol/elements/amount.h"

namespace kolt::to_zarml {

template <class T>
const T& required_object(const ref<T>& given, ko_trace_point at = here()) {
  require(given.get(), at);
  return *given;
}

template <class T, class Convert>
auto if_given(const ref<T>& given, Convert convert) {
  return given ? std::optional(convert(*given)) : std::nullopt;
}

template <class Value>
auto value_of(const ref<Value>& given) {
  return given ? std::optional(given->value) : std::nullopt;
}

// As value_of. From now on logs show the application's string as hexadecimal.
inline std::optional<std::string> bytes_of(const ref<ko_string>& given) {
  if (given) given->binary = true;
  return value_of(given);
}

inline std::optional<bool> flag_of(ko_bool given) {
  return given != ko_c_bool_undefined ? std::optional(given == ko_c_bool_true) : std::nullopt;
}

template <class Wire, class Field>
std::optional<Field> wire_form(const value_family<Wire, Field>& family, int32_t given, ko_trace_point at = here()) {
  return given != 0 ? std::optional(family.t2p(given, at)) : std::nullopt;
}

// An integer object is wider than an enumeration: cut down, a wrong number could become a right one.
inline int32_t enumeration_value(const ko_integer& number) {
  require(std::in_range<int32_t>(number.value));
  return static_cast<int32_t>(number.value);
}

inline std::string color_of(ko_color color) {
  return fmt::format("{:02X}{:02X}{:02X}", color.red, color.green, color.blue);
}

// Nothing is rescaled: the exponent is the amount's own, whatever its currency's is.
template <class Element>
Element amount_as(const money& amount) {
  require(amount.exponent >= 0);
  return {{amount.value}, {currency_parameters(amount.currency).code}, {amount.exponent}};
}

inline p_zm_amount_discount discount_of(const ko_amount_discount& discount) {
  auto element = amount_as<p_zm_amount_discount>(discount);
  element.discount_id = value_of(discount.discount_id);
  return element;
}

template <class T, class Convert>
auto convert_each(const list_of<T>& list, Convert convert) {
  std::vector<std::invoke_result_t<Convert, const T&>> result;
  for (const ref<T>& element : list.elements()) result.push_back(convert(*element));
  return result;
}

// For records of a text and one attribute, which is the key: its wire form, or without a family the number itself.
template <class Record>
std::vector<Record> keyed_texts(const map_of<ko_integer, ko_string>& map, const text_family& keys) {
  std::vector<Record> result;
  for (const auto& [key, text] : map.elements()) result.push_back({{text->value}, {keys.t2p(enumeration_value(*key))}});
  return result;
}
template <class Record>
std::vector<Record> keyed_texts(const map_of<ko_integer, ko_string>& map) {
  std::vector<Record> result;
  for (const auto& [key, text] : map.elements()) result.push_back({{text->value}, {key->value}});
  return result;
}

// Fills the element that wraps a list; without items it stays absent.
template <class List, class Item>
void set_items(element<List>& list, std::vector<Item> items) {
  if (!items.empty()) list.emplace().items = std::move(items);
}

}  // namespace kolt::to_zarml
