// Texts, numbers, truth values and dates as objects. They do not change once they have been handed on.
#pragma once

#include <koltapi/values.h>

#include <string>
#include <string_view>

#include "core/object.h"

struct ko_string final : kolt::object {
  explicit ko_string(std::string content, bool is_binary = false) : value(std::move(content)), binary(is_binary) {}
  std::string to_string() const override;
  bool equals(const object& other) const override;

  std::string value;
  std::atomic<bool> binary;  // Shown in logs as hexadecimal. The one thing that may be set later: when sent as bytes.
};

struct ko_integer final : kolt::object {
  explicit ko_integer(int64_t number) : value(number) {}
  std::string to_string() const override;
  bool equals(const object& other) const override;

  int64_t value;
};

struct ko_boolean final : kolt::object {
  explicit ko_boolean(ko_bool truth) : value(truth) {}
  std::string to_string() const override;
  bool equals(const object& other) const override;

  ko_bool value;
};

struct ko_timedate final : kolt::object {
  explicit ko_timedate(const ko_timedate_values& numbers) : value(numbers) {}
  std::string to_string() const override;
  bool equals(const object& other) const override;

  ko_timedate_values value;
};

namespace kolt {

constexpr ko_bool to_ko_bool(bool truth) { return truth ? ko_c_bool_true : ko_c_bool_false; }

// Null for an absent one.
inline ref<ko_string> value_of(const std::optional<std::string>& field) {
  return field ? make<ko_string>(*field) : nullptr;
}

// "true", "false", "undefined", or "?" for a number that is none of them.
const char* boolean_printf(ko_bool value);

}  // namespace kolt
