#include "core/encoding.h"

#include <gtest/gtest.h>

#include "core/failure.h"
#include "core/time_text.h"

namespace kolt {
namespace {

TEST(encoding, decimals_are_read_leniently) {
  const std::pair<const char*, int64_t> cases[] = {{"12ab", 12},
                                                   {"abc", 0},
                                                   {"", 0},
                                                   {"-", 0},
                                                   {"  42", 42},
                                                   {"+7", 7},
                                                   {"+-7", 0},
                                                   {"-5", -5},
                                                   {"99999999999999999999", INT64_MAX},
                                                   {"-99999999999999999999", INT64_MIN}};
  for (const auto& [text, value] : cases) EXPECT_EQ(decode_decimal(text), value) << text;
}

TEST(encoding, hex) {
  EXPECT_EQ(encode_hex(decode_hex("0aFf")), "0AFF");
  for (const char* bad : {"abc", "0g", "-1", " 1"}) EXPECT_THROW(decode_hex(bad), failure) << bad;
}

TEST(encoding, base64) {
  const std::pair<const char*, const char*> exact[] = {{"", ""}, {"M", "TQ=="}, {"Ma", "TWE="}, {"Man", "TWFu"}};
  for (const auto& [bytes, text] : exact) {
    EXPECT_EQ(encode_base64(bytes), text);
    EXPECT_EQ(decode_base64(text), bytes);
  }
  const std::pair<const char*, const char*> lenient[] = {{"TQ", "M"},      {"TWE", "Ma"}, {" TW\r\nFu TQ==\n", "ManM"},
                                                         {"TWFuT", "Man"}, {"=", ""},     {"T-8_", "\x4F\xEF\x3F"}};
  for (const auto& [text, bytes] : lenient) EXPECT_EQ(decode_base64(text), bytes) << text;
}

TEST(time_text, reads_the_clock_time_and_drops_fraction_and_zone) {
  const ko_timedate_values expected{2023, 5, 26, 10, 15, 30};
  for (const char* end : {".123+02:00", "+02:00", "+0200", "+02", "0200", ""}) {
    EXPECT_EQ(parse_time("%Y-%m-%dT%H:%M:%OS%z", std::string("2023-06-26T10:15:30") + end), expected) << end;
  }
  EXPECT_EQ(format_time("%Y%m%dT%H%M%OS%z %y%%", expected), "20230626T101530.000+0000 23%");
  EXPECT_THROW(format_time("%H%:M", expected), failure);
}

TEST(time_text, refuses_what_does_not_fit_the_format) {
  for (const char* bad : {"20230026", "2023-06-26", "18990626", "202306261", "2023062"}) {
    EXPECT_FALSE(parse_time("%Y%m%d", bad)) << bad;
  }
  EXPECT_EQ(parse_time("%m%y", "0649")->year, 2049);
  EXPECT_EQ(parse_time("%m%y", "0650")->year, 1950);
}

}  // namespace
}  // namespace kolt
