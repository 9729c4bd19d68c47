// Rows of text at a print width. Widths count characters, not bytes, so receipts are put together in code points.
#pragma once

#include <string>
#include <string_view>

namespace kolt::receipt {

// Ends at a zero byte. Each invalid sequence gives one U+FFFD, and so does an overlong form of zero, which would cut
// the receipt short for whoever reads it as a C string.
std::u32string decode_utf8(std::string_view text);
std::string encode_utf8(std::u32string_view text);

struct row {
  std::u32string_view left, center, right;
  char32_t pad = U' ';
};

// Appends the row, filled to `width` and ended by a line break. Text that does not fit continues on further rows;
// only a centre text with a neighbour makes its row too long instead. At width 0 nothing is cut or filled.
void append_row(std::u32string& out, size_t width, row parts);

}  // namespace kolt::receipt
