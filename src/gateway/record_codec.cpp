/*
 * Converts single values between JSON nodes and the fields of records. The member_reader and
 * member_writer of record_codec.h reach these specialisations through a field's encoding. A
 * decoder answers nothing for a node that it cannot use, which leaves the field absent. Times and
 * int64_t are encoded through the std::string codec and so go out as texts.
 */
#include "gateway/record_codec.h"

#include "core/encoding.h"
#include "core/time_text.h"

namespace kolt {
namespace {

constexpr std::string_view date_time_format = "%Y-%m-%dT%H:%M:%OS%z", date_format = "%Y-%m-%d";

// A fraction is dropped, but for one that only rounding has kept from the next whole number.
std::optional<int64_t> whole_number(const s_p_json_node& node) {
  if (node.is_int64()) return node.get_int64();
  // The cast below is undefined from 2^63 on. Written with "!", the test turns NaN away too.
  if (!node.is_double() || !(std::abs(node.get_double()) < 0x1p63)) return std::nullopt;
  // The cast truncates after a nudge away from zero: 12.9999 becomes 13.0009 and so 13, while
  // 12.75 becomes 12.
  return static_cast<int64_t>(node.get_double() + (node.get_double() < 0 ? -0.001 : 0.001));
}

std::optional<ko_timedate_values> time_in(const s_p_json_node& node, std::string_view format) {
  // parse_time lets a text end early, which would date a payment in 1900.
  const bool has_a_day = node.is_string() && node.get_string().size() >= std::string_view("YYYY-MM-DD").size();
  // Only the length is checked here: 2023-06 has 7 characters and reads as absent, 2023-06-26 has
  // 10 and goes on to parse_time.
  return has_a_day ? parse_time(format, node.get_string()) : std::nullopt;
}

}  // namespace

template <>
s_p_json_node json_codec<std::string>::encode(const std::string& value) {
  return boost::json::string_view(value);
}

template <>
std::optional<std::string> json_codec<std::string>::decode(const s_p_json_node& node) {
  if (node.is_string()) return std::string(node.get_string());
  // Boost.JSON parses integers beyond int64_t into this kind, such as 9223372036854775808, and
  // whole_number does not take it.
  if (node.is_uint64()) return std::to_string(node.get_uint64());
  if (const auto number = whole_number(node)) return std::to_string(*number);
  return std::nullopt;
}

template <>
s_p_json_node json_codec<int64_t>::encode(const int64_t& value) {
  return json_codec<std::string>::encode(std::to_string(value));
}

template <>
std::optional<int64_t> json_codec<int64_t>::decode(const s_p_json_node& node) {
  return node.is_string() ? decode_strict_decimal<int64_t>(node.get_string()) : whole_number(node);
}

template <>
s_p_json_node json_codec<bool>::encode(const bool& value) {
  return value;
}

template <>
std::optional<bool> json_codec<bool>::decode(const s_p_json_node& node) {
  // A number or the text "true" reads as absent.
  return node.is_bool() ? std::optional(node.get_bool()) : std::nullopt;
}

template <>
s_p_json_node json_codec<json_date_time>::encode(const ko_timedate_values& value) {
  return json_codec<std::string>::encode(format_time(date_time_format, value));
}

template <>
std::optional<ko_timedate_values> json_codec<json_date_time>::decode(const s_p_json_node& node) {
  return time_in(node, date_time_format);
}

// The decoded type is the same as for json_date_time, so the encoding alone chooses the format.
template <>
s_p_json_node json_codec<json_date>::encode(const ko_timedate_values& value) {
  return json_codec<std::string>::encode(format_time(date_format, value));
}

template <>
std::optional<ko_timedate_values> json_codec<json_date>::decode(const s_p_json_node& node) {
  return time_in(node, date_format);
}

}  // namespace kolt
