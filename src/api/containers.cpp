#include <algorithm>

#include "api/api.h"

using namespace kolt;

namespace {

// Held, not just checked: a container that contains itself can lose its last reference with an element.
template <class Container>
ref<Container> changeable(Container* untrusted, const ko_trace_point& at = here()) {
  ref<Container> container = hold(untrusted, at);
  require(!container->read_only, at);
  return container;
}

int32_t index_of(const ko_list& list, const ko_object* element) {
  const auto found = std::find_if(list.items.begin(), list.items.end(),
                                  [&](const ref<object>& item) { return item.get() == element; });
  return found == list.items.end() ? -1 : static_cast<int32_t>(found - list.items.begin());
}

}  // namespace

int32_t ko_list_create(ko_list** out) {
  return guard([&] { give(out, make<ko_list>()); });
}

int32_t ko_list_add(ko_list* self, ko_object* element) {
  return guard([&] { changeable(self)->items.push_back(hold_optional(element)); });
}

int32_t ko_list_remove(ko_list* self, uint64_t index) {
  return guard([&] {
    const ref<ko_list> list = changeable(self);
    require(index < list->items.size());
    list->items.erase(list->items.begin() + index);
  });
}

int32_t ko_list_remove_all(ko_list* self) {
  return guard([&] { changeable(self)->items.clear(); });
}

int32_t ko_list_has(ko_list* self, ko_object* element, ko_bool* out) {
  return guard([&] { output(out) = to_ko_bool(index_of(checked(self), element) >= 0); });
}

int32_t ko_list_get_count(ko_list* self, uint64_t* out) {
  return guard([&] { output(out) = checked(self).items.size(); });
}

int32_t ko_list_get_at(ko_list* self, uint64_t index, ko_object** out) {
  return guard([&] {
    require(index < checked(self).items.size());
    output(out) = self->items[index].get();
  });
}

int32_t ko_list_index_of(ko_list* self, ko_object* element, int32_t* out) {
  return guard([&] { output(out) = index_of(checked(self), element); });
}

int32_t ko_map_create(ko_map** out) {
  return guard([&] { give(out, make<ko_map>()); });
}

int32_t ko_map_set(ko_map* self, ko_object* key, ko_object* value) {
  return guard([&] { changeable(self)->set(hold(key), hold_optional(value)); });
}

int32_t ko_map_remove(ko_map* self, ko_object* key) {
  return guard([&] { changeable(self)->remove(*hold(key)); });
}

int32_t ko_map_remove_all(ko_map* self) {
  return guard([&] { changeable(self)->pairs.clear(); });
}

int32_t ko_map_has(ko_map* self, ko_object* key, ko_bool* out) {
  return guard([&] { output(out) = to_ko_bool(checked(self).find(*hold(key))); });
}

int32_t ko_map_get_count(ko_map* self, uint64_t* out) {
  return guard([&] { output(out) = checked(self).pairs.size(); });
}

int32_t ko_map_get(ko_map* self, ko_object* key, ko_object** out) {
  return guard([&] {
    const ko_map::pair* found = checked(self).find(*hold(key));
    require(found);
    output(out) = found->value.get();
  });
}

int32_t ko_map_get_default(ko_map* self, ko_object* key, ko_object** out, ko_object* fallback) {
  return guard([&] {
    const ko_map::pair* found = checked(self).find(*hold(key));
    output(out) = found ? found->value.get() : fallback;
  });
}

int32_t ko_map_get_at(ko_map* self, uint64_t index, ko_object** out_key, ko_object** out_value) {
  return guard([&] {
    require(index < checked(self).pairs.size() && out_key && out_value);
    *out_key = self->pairs[index].key.get();
    *out_value = self->pairs[index].value.get();
  });
}
