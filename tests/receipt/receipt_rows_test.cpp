#include <gtest/gtest.h>

#include "receipt/rows.h"

namespace kolt::receipt {
namespace {

TEST(receipt_rows, are_filled_or_wrapped_at_the_width) {
  const struct {
    size_t width;
    std::u32string_view left, center, right;
    std::string_view expected;
  } cases[] = {
      {4, U"", U"", U"", "....\n"},
      {10, U"ab", U"", U"", "ab........\n"},
      {10, U"", U"m", U"", "....m.....\n"},
      {10, U"", U"", U"yz", "........yz\n"},
      {10, U"ab", U"", U"yz", "ab......yz\n"},
      {10, U"ab", U"mn", U"", "ab...mn...\n"},
      {10, U"", U"mn", U"yz", "..mn....yz\n"},
      {10, U"ab", U"mn", U"z", "ab..mn...z\n"},
      {5, U"ab", U"", U"yz", "ab.yz\n"},
      {4, U"€ä", U"", U"😀", "€ä.😀\n"},
      // Beside a centre text nothing is cut.
      {4, U"abc", U"mno", U"", "abc.mno\n"},
      {4, U"", U"mno", U"xyz", "mno.xyz\n"},
      {4, U"ab", U"m", U"z", "ab.m.z\n"},
      {4, U"abcdefghij", U"", U"", "abcd\nefgh\nij\n"},
      {4, U"abcdefgh", U"", U"", "abcd\nefgh\n"},
      {4, U"", U"abcdefghij", U"", "abcd\nefgh\n.ij.\n"},
      {4, U"", U"", U"abcdef", "abcd\nef\n"},
      {10, U"abcdefghijklmno", U"", U"vwxyz", "abcdefghij\nklmno.vwxy\n......z\n"},
      {10, U"abcdefghijk", U"", U"yz", "abcdefghij\nk.yz\n"},
      // No room beside the left text.
      {4, U"abc", U"", U"yz", "abc.\n..yz\n"},
      {4, U"abcdefgh", U"", U"vwxyz", "abcd\nefgh\nvwxy\nz\n"},
      {0, U"", U"", U"", "\n"},
      {0, U"", U"mn", U"", "mn\n"},
      {0, U"ab", U"", U"yz", "ab.yz\n"},
  };
  for (const auto& each : cases) {
    std::u32string out;
    append_row(out, each.width, {each.left, each.center, each.right, U'.'});
    EXPECT_EQ(encode_utf8(out), each.expected);
  }
}

TEST(receipt_rows, each_broken_utf8_sequence_is_one_replacement_character) {
  const std::pair<std::string_view, std::u32string_view> cases[] = {
      {"aä€😀", U"aä€😀"},
      {"x\xE9y", U"x\uFFFDy"},
      {"x\xE2\x82", U"x\uFFFD"},
      {"\xE2\x82\xC3\xA4", U"\uFFFDä"},
      {"\x80\xF8\xFF", U"\uFFFD\uFFFD\uFFFD"},
      {"x\xC0\x80y", U"x\uFFFDy"},
  };
  for (const auto& [bytes, expected] : cases) EXPECT_EQ(decode_utf8(bytes), expected);
}

}  // namespace
}  // namespace kolt::receipt
