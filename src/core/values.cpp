#include "core/values.h"

#include "core/encoding.h"
#include "core/time_text.h"

using namespace kolt;

namespace {

template <class Value>
bool same_value(const Value& self, const object& other) {
  const Value* same_type = as<Value>(&other);
  return same_type && same_type->value == self.value;
}

}  // namespace

std::string ko_string::to_string() const { return binary ? encode_hex(value) : value; }
bool ko_string::equals(const object& other) const { return same_value(*this, other); }

std::string ko_integer::to_string() const { return std::to_string(value); }
bool ko_integer::equals(const object& other) const { return same_value(*this, other); }

std::string ko_boolean::to_string() const { return value == ko_c_bool_true ? "true" : "false"; }
bool ko_boolean::equals(const object& other) const { return same_value(*this, other); }

std::string ko_timedate::to_string() const { return format_time("%d-%m-%Y %H:%M.%S", value); }
bool ko_timedate::equals(const object& other) const { return same_value(*this, other); }

const char* kolt::boolean_printf(ko_bool value) {
  switch (value) {
    case ko_c_bool_undefined:
      return "undefined";
    case ko_c_bool_true:
      return "true";
    case ko_c_bool_false:
      return "false";
    default:
      return "?";
  }
}
