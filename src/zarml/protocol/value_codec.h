// A value to its text and back, for each of the encodings that fields.h describes.
#pragma once

#include "core/encoding.h"
#include "core/failure.h"
#include "core/time_text.h"
#include "zarml/protocol/fields.h"

namespace kolt {

template <class Encoding>
struct value_codec;

template <>
struct value_codec<std::string> {
  static const std::string& encode(const std::string& value) { return value; }
  static const std::string& decode(const std::string& wire) { return wire; }
};

template <>
struct value_codec<int64_t> {
  static std::string encode(int64_t value) { return std::to_string(value); }
  static int64_t decode(std::string_view wire) { return decode_decimal(wire); }
};

template <>
struct value_codec<result_number> : value_codec<int64_t> {
  static std::optional<int64_t> decode(std::string_view wire) {
    const int64_t value = decode_decimal(wire);
    if (value == 0 && (wire.empty() || !decode_whole_decimal(wire))) return std::nullopt;
    return value;
  }
};

template <>
struct value_codec<bool> {
  static std::string encode(bool value) { return value ? "1" : "0"; }
  static bool decode(std::string_view wire) { return wire == "1"; }
};

template <>
struct value_codec<hex_bytes> {
  static constexpr auto encode = encode_hex;
  static constexpr auto decode = decode_hex;
};

template <>
struct value_codec<base64_bytes> {
  static constexpr auto encode = encode_base64;
  static constexpr auto decode = decode_base64;
};

template <wire_name Format>
struct time_codec {
  static std::string encode(const ko_timedate_values& value) { return format_time(Format, value); }
  static ko_timedate_values decode(std::string_view wire) {
    const std::optional<ko_timedate_values> value = parse_time(Format, wire);
    require(value.has_value());
    return *value;
  }
};

template <>
struct value_codec<date_time> : time_codec<"%Y%m%dT%H%M%S%z"> {};

template <>
struct value_codec<nonempty_date_time> : value_codec<date_time> {
  static ko_timedate_values decode(std::string_view wire) {
    require(!wire.empty());
    return value_codec<date_time>::decode(wire);
  }
};

template <>
struct value_codec<date_only> : time_codec<"%Y%m%d"> {};

template <>
struct value_codec<month_year> {
  static std::string encode(const ko_timedate_values& value) { return format_time("%m%y", value); }
  static constexpr auto decode = parse_month_year;
};

}  // namespace kolt
