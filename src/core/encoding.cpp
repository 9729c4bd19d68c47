#include "core/encoding.h"

#include <algorithm>
#include <charconv>
#include <limits>

#include "core/failure.h"

namespace kolt {
namespace {

constexpr std::string_view white_space = " \t\n\v\f\r";
constexpr std::string_view base64_alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

unsigned base64_value(char c) {
  if (c >= 'A' && c <= 'Z') return c - 'A';
  if (c >= 'a' && c <= 'z') return c - 'a' + 26;
  if (c >= '0' && c <= '9') return c - '0' + 52;
  if (c == '+' || c == '-' || c == '.') return 62;
  if (c == '/' || c == ',' || c == '_') return 63;
  return 0;
}

struct leading_number {
  int64_t value;
  size_t length;  // 0 when there are no digits.
};

leading_number read_number(std::string_view text) {
  std::string_view number = text.substr(std::min(text.find_first_not_of(white_space), text.size()));
  if (number.starts_with('+') && !number.starts_with("+-")) number.remove_prefix(1);
  int64_t value = 0;
  const auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), value);
  if (error == std::errc::result_out_of_range) {
    value = number.starts_with('-') ? std::numeric_limits<int64_t>::min() : std::numeric_limits<int64_t>::max();
  }
  return {value, error == std::errc::invalid_argument ? 0 : static_cast<size_t>(end - text.data())};
}

}  // namespace

int64_t decode_decimal(std::string_view text) { return read_number(text).value; }

std::optional<int64_t> decode_whole_decimal(std::string_view text) {
  const auto [value, length] = read_number(text);
  return length == text.size() ? std::optional(value) : std::nullopt;
}

size_t utf8_sequence_length(std::string_view text) {
  const auto byte_in = [text](size_t index, uint8_t low, uint8_t high) {
    return index < text.size() && static_cast<uint8_t>(text[index]) >= low && static_cast<uint8_t>(text[index]) <= high;
  };
  if (byte_in(0, 0x00, 0x7F)) return 1;
  // The narrower ranges of the second byte rule out overlong forms, surrogates and values beyond U+10FFFF.
  const uint8_t low = text[0] == '\xE0' ? 0xA0 : text[0] == '\xF0' ? 0x90 : 0x80;
  const uint8_t high = text[0] == '\xED' ? 0x9F : text[0] == '\xF4' ? 0x8F : 0xBF;
  if (!byte_in(1, low, high)) return 0;
  if (byte_in(0, 0xC2, 0xDF)) return 2;
  if (!byte_in(2, 0x80, 0xBF)) return 0;
  if (byte_in(0, 0xE0, 0xEF)) return 3;
  return byte_in(0, 0xF0, 0xF4) && byte_in(3, 0x80, 0xBF) ? 4 : 0;
}

std::string repaired_utf8(std::string_view text) {
  std::string repaired;
  repaired.reserve(text.size());
  while (!text.empty()) {
    const size_t length = utf8_sequence_length(text);
    repaired += length ? text.substr(0, length) : "\uFFFD";
    text.remove_prefix(length ? length : 1);
  }
  return repaired;
}

std::string encode_hex(std::string_view bytes) {
  constexpr std::string_view digits = "0123456789ABCDEF";
  std::string text;
  text.reserve(2 * bytes.size());
  for (const unsigned char byte : bytes) {
    text += digits[byte >> 4];
    text += digits[byte & 15];
  }
  return text;
}

std::string decode_hex(std::string_view text) {
  require(text.size() % 2 == 0);
  std::string bytes;
  bytes.reserve(text.size() / 2);
  for (const char* pair = text.data(); pair != text.data() + text.size(); pair += 2) {
    unsigned char byte = 0;
    require(std::from_chars(pair, pair + 2, byte, 16).ptr == pair + 2);
    bytes += static_cast<char>(byte);
  }
  return bytes;
}

std::string encode_base64(std::string_view bytes) {
  std::string text;
  text.reserve((bytes.size() + 2) / 3 * 4);
  unsigned bits = 0;
  int count = 0;
  for (const unsigned char byte : bytes) {
    bits = bits << 8 | byte;
    for (count += 8; count >= 6; count -= 6) text += base64_alphabet[bits >> (count - 6) & 63];
  }
  if (count > 0) text += base64_alphabet[bits << (6 - count) & 63];
  text.append((4 - text.size() % 4) % 4, '=');
  return text;
}

std::string decode_base64(std::string_view text) {
  std::string symbols(text);
  std::erase_if(symbols, [](char c) { return white_space.find(c) != white_space.npos; });
  if (symbols.size() % 4 == 0) {
    for (int padding = 0; padding < 2 && symbols.ends_with('='); ++padding) symbols.pop_back();
  }
  std::string bytes;
  bytes.reserve(symbols.size() / 4 * 3 + 2);
  unsigned bits = 0;
  int count = 0;
  for (const char symbol : symbols) {
    bits = bits << 6 | base64_value(symbol);
    count += 6;
    if (count >= 8) bytes += static_cast<char>(bits >> (count -= 8));
  }
  return bytes;
}

}  // namespace kolt
