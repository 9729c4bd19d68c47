// Lists and maps of objects, and the typed fields through which data objects refer to them. No locks.
#pragma once

#include <vector>

#include "core/object.h"

struct ko_list final : kolt::object {
  std::string to_string() const override;
  bool equals(const object& other) const override;

  std::vector<kolt::ref<object>> items;  // An item may be null.
  bool read_only = false;                // To the application; the library's own code is not held back.
};

struct ko_map final : kolt::object {
  struct pair {
    kolt::ref<object> key;  // Never null, and no two are equal.
    kolt::ref<object> value;
  };

  std::string to_string() const override;
  bool equals(const object& other) const override;

  const pair* find(const object& key) const;
  void set(kolt::ref<object> key, kolt::ref<object> value);
  // Refuses an absent key.
  void remove(const object& key);

  std::vector<pair> pairs;
  bool read_only = false;
};

namespace kolt {

// A field that refers to a list of T, or is null. The application can keep the list and add anything to it later, so
// the elements are checked each time they are read.
template <class T>
struct list_of : ref<ko_list> {
  list_of() = default;
  list_of(std::nullptr_t) {}
  list_of(ref<ko_list> list) : ref(std::move(list)) {}

  // Empty for a null field; refuses a null or foreign element.
  std::vector<ref<T>> elements(const ko_trace_point& at = here()) const {
    std::vector<ref<T>> result;
    if (!*this) return result;
    result.reserve(get()->items.size());
    for (const ref<object>& item : get()->items) {
      require(as<T>(item.get()), at);
      result.emplace_back(static_cast<T*>(item.get()));
    }
    return result;
  }

  // Creates the list when the field is null.
  void add(ref<T> element) {
    if (!*this) *this = make<ko_list>();
    get()->items.push_back(std::move(element));
  }

  // Makes the list, if there is one, read-only.
  void seal() const {
    if (*this) get()->read_only = true;
  }

  // A new, changeable list of the same elements; null for null.
  list_of shallow_copy() const {
    list_of result = *this ? make<ko_list>() : nullptr;
    for (const ref<T>& element : elements()) result.add(element);
    return result;
  }

  // The same with a sharing copy of each element.
  list_of deep_copy() const {
    list_of result = *this ? make<ko_list>() : nullptr;
    for (const ref<T>& element : elements()) result.add(make<T>(*element));
    return result;
  }
};

// The same for a map from Key to Value.
template <class Key, class Value>
struct map_of : ref<ko_map> {
  map_of() = default;
  map_of(std::nullptr_t) {}
  map_of(ref<ko_map> map) : ref(std::move(map)) {}

  std::vector<std::pair<ref<Key>, ref<Value>>> elements(const ko_trace_point& at = here()) const {
    std::vector<std::pair<ref<Key>, ref<Value>>> result;
    if (!*this) return result;
    result.reserve(get()->pairs.size());
    for (const auto& [key, value] : get()->pairs) {
      require(as<Key>(key.get()) && as<Value>(value.get()), at);
      result.emplace_back(static_cast<Key*>(key.get()), static_cast<Value*>(value.get()));
    }
    return result;
  }

  void set(ref<Key> key, ref<Value> value) {
    if (!*this) *this = make<ko_map>();
    get()->set(std::move(key), std::move(value));
  }

  void seal() const {
    if (*this) get()->read_only = true;
  }

  map_of shallow_copy() const {
    map_of result = *this ? make<ko_map>() : nullptr;
    for (const auto& [key, value] : elements()) result.get()->pairs.push_back({key, value});
    return result;
  }
};

}  // namespace kolt
