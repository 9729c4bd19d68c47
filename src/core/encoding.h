// Values as the protocols write them. Binary data is a std::string of bytes.
#pragma once

#include <charconv>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace kolt {

// As strtoll reads: leading white space, one sign, digits up to the first other character. No digits give 0, too many
// the nearest limit.
int64_t decode_decimal(std::string_view text);
// The same, but nothing unless the number is all of the text. The empty text is 0.
std::optional<int64_t> decode_whole_decimal(std::string_view text);
// Without strtoll's leniency: nothing for white space, a "+", no digits, or a number that does not fit.
template <class Integer>
std::optional<Integer> decode_strict_decimal(std::string_view text) {
  Integer number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

// The length of the well-formed UTF-8 sequence that opens `text`, or 0.
size_t utf8_sequence_length(std::string_view text);
// With U+FFFD for each byte that is part of no such sequence.
std::string repaired_utf8(std::string_view text);

// Upper case.
std::string encode_hex(std::string_view bytes);
// Either case; refuses an odd length and any other character.
std::string decode_hex(std::string_view text);

std::string encode_base64(std::string_view bytes);
// Never fails: white space is skipped, padding is optional, the URL-safe alphabets are understood, and any other
// character counts as "A".
std::string decode_base64(std::string_view text);

}  // namespace kolt
