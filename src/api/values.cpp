#include <cstdio>

#include "api/api.h"

using namespace kolt;

namespace {

std::string print(const char* format, va_list arguments) {
  va_list measured;
  va_copy(measured, arguments);
  const int length = std::vsnprintf(nullptr, 0, format, measured);
  va_end(measured);
  if (length < 0) fail(ko_c_rc_system_error);
  std::string text(length, 0);
  if (std::vsnprintf(text.data(), text.size() + 1, format, arguments) != length) fail(ko_c_rc_system_error);
  return text;
}

int32_t create_formatted(ko_string** out, const char* format, va_list arguments, const ko_trace_point& at = here()) {
  const auto build = [&] {
    require(format, at);
    give(out, make<ko_string>(print(format, arguments)), at);
  };
  return guard(build, at);
}

}  // namespace

int32_t ko_string_create(ko_string** out, const char* bytes, uint64_t length) {
  return guard([&] {
    require(out && (bytes || length == 0));
    std::string text;
    text.reserve(length);  // First, so that an impossible length fails before anything computes `bytes + length`.
    give(out, make<ko_string>(std::move(text.append(std::string_view(bytes, length)))));
  });
}

int32_t ko_string_format(ko_string** out, const char* format, ...) {
  va_list arguments;
  va_start(arguments, format);
  const int32_t result = create_formatted(out, format, arguments);
  va_end(arguments);
  return result;
}

int32_t ko_string_format_args(ko_string** out, const char* format, va_list arguments) { return create_formatted(out, format, arguments); }

int32_t ko_string_get_pointer(ko_string* self, const char** out) {
  return guard([&] { output(out) = checked(self).value.c_str(); });
}

int32_t ko_string_get_length(ko_string* self, uint64_t* out) {
  return guard([&] { output(out) = checked(self).value.size(); });
}

int32_t ko_integer_create(ko_integer** out, int64_t value) {
  return guard([&] { give(out, make<ko_integer>(value)); });
}

int32_t ko_integer_get_value(ko_integer* self, int64_t* out) { return get(self, &ko_integer::value, out); }

int32_t ko_boolean_create(ko_boolean** out, ko_bool value) {
  return guard([&] { give(out, make<ko_boolean>(value)); });
}

int32_t ko_boolean_get_value(ko_boolean* self, ko_bool* out) { return get(self, &ko_boolean::value, out); }

int32_t ko_timedate_create(ko_timedate** out, const ko_timedate_values* values) {
  return guard([&] {
    require(values);
    give(out, make<ko_timedate>(*values));
  });
}

int32_t ko_timedate_get_values(ko_timedate* self, ko_timedate_values* out) { return get(self, &ko_timedate::value, out); }
