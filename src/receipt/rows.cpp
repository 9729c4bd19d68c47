#include "receipt/rows.h"

#include <bit>

namespace kolt::receipt {
namespace {

constexpr char32_t replacement_character = U'\uFFFD';

// Takes one character, or one invalid sequence, off the front. A byte that breaks a sequence starts the next one.
char32_t take_code_point(std::string_view& text) {
  const auto take = [&] {
    const unsigned char byte = text.front();
    text.remove_prefix(1);
    return byte;
  };
  const unsigned char lead = take();
  const int length = std::countl_one(lead);
  if (length == 0) return lead;
  if (length == 1 || length > 4) return replacement_character;
  char32_t value = lead & (0x7F >> length);
  for (int i = 1; i < length; ++i) {
    if (text.empty() || (text.front() & 0xC0) != 0x80) return replacement_character;
    value = value << 6 | (take() & 0x3F);
  }
  return value != 0 ? value : replacement_character;
}

// Appends full rows from the front of `text`, and answers the rest that fits into one.
std::u32string_view append_overflow(std::u32string& out, size_t width, std::u32string_view text) {
  for (; text.size() > width; text.remove_prefix(width)) out.append(text.substr(0, width)) += U'\n';
  return text;
}

// The texts on one row: one pad between neighbours, and `spare` more where the alignments leave room.
void append_spread(std::u32string& out, const row& parts, size_t spare) {
  const auto& [left, center, right, pad] = parts;
  out += left;
  if (center.empty()) {
    out.append(spare + (!left.empty() && !right.empty()), pad);
  } else {
    out.append(spare / 2 + !left.empty(), pad).append(center).append(spare - spare / 2 + !right.empty(), pad);
  }
  out.append(right) += U'\n';
}

// A left and a right text that are too long for one row. The right one wraps in the room beside the end of the left.
void append_in_columns(std::u32string& out, size_t width, row parts) {
  const std::u32string_view left = append_overflow(out, width, parts.left);
  const size_t indent = left.size() + 1;
  if (indent >= width) {
    append_row(out, width, {.left = left, .pad = parts.pad});
    append_row(out, width, {.right = parts.right, .pad = parts.pad});
    return;
  }
  const size_t room = width - indent;
  out.append(left) += parts.pad;
  for (size_t start = 0; start < parts.right.size(); start += room) {
    if (start > 0) out.append(indent, parts.pad);
    out.append(parts.right.substr(start, room)) += U'\n';
  }
}

}  // namespace

std::u32string decode_utf8(std::string_view text) {
  std::u32string decoded;
  decoded.reserve(text.size());
  while (!text.empty() && text.front() != 0) decoded += take_code_point(text);
  return decoded;
}

std::string encode_utf8(std::u32string_view text) {
  constexpr unsigned char lead_marks[] = {0x00, 0xC0, 0xE0, 0xF0};
  std::string encoded;
  encoded.reserve(text.size());
  for (const char32_t value : text) {
    int following = (value > 0x7F) + (value > 0x7FF) + (value > 0xFFFF);
    encoded += static_cast<char>(lead_marks[following] | value >> 6 * following);
    while (following-- > 0) encoded += static_cast<char>(0x80 | (value >> 6 * following & 0x3F));
  }
  return encoded;
}

void append_row(std::u32string& out, size_t width, row parts) {
  const size_t texts = !parts.left.empty() + !parts.center.empty() + !parts.right.empty();
  const size_t needed = parts.left.size() + parts.center.size() + parts.right.size() + (texts > 1 ? texts - 1 : 0);
  if (needed <= width) {
    append_spread(out, parts, width - needed);
  } else if (width == 0 || (texts > 1 && !parts.center.empty())) {
    append_spread(out, parts, 0);
  } else if (texts > 1) {
    append_in_columns(out, width, parts);
  } else if (!parts.center.empty()) {
    parts.center = append_overflow(out, width, parts.center);
    append_spread(out, parts, width - parts.center.size());
  } else {
    const std::u32string_view rest = append_overflow(out, width, parts.left.empty() ? parts.right : parts.left);
    out.append(rest) += U'\n';
  }
}

}  // namespace kolt::receipt
