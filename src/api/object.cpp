#include "api/api.h"

using namespace kolt;

int32_t ko_object_retain(ko_object* self) {
  return guard([&] { live_objects::user_retain(*hold(self)); });
}

int32_t ko_object_release(ko_object* self) {
  return guard([&] { require(live_objects::user_release(*hold(self))); });
}

int32_t ko_object_release_if_valid(ko_object* self) {
  return guard([&] { require(!self || live_objects::user_release(*hold(self))); });
}

int32_t ko_object_to_string(ko_object* self, ko_string** out) {
  return guard([&] {
    const ref<object> value = hold_optional(self);
    ko_string* const string = as<ko_string>(value.get());
    give(out, string && !string->binary ? ref(string) : make<ko_string>(to_string(value.get())));
  });
}
