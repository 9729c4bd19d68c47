#include <gmock/gmock.h>

#include "core/time_text.h"
#include "gateway/record_codec.h"
#include "support/api.h"

namespace kolt::testing {
namespace {

struct inner {
  member<"Text", std::string> text;
};

struct outer {
  member<"Text", std::string> text;
  member<"Count", int64_t> count;
  member<"Truth", bool> truth;
  member<"Time", json_date_time> time;
  member<"Day", json_date> day;
  member<"Inner", inner> one;
  array_member<"Texts", std::string> texts;
  array_member<"Inners", inner> several;
};

std::string read_and_written(std::string_view document) {
  std::string text = "refused";
  attempt([&] { text = p_json_node_to_string(to_json(from_json<outer>(p_json_node_create_string(document)))); });
  return text;
}

TEST(json, records_take_what_they_can_use_and_are_written_in_their_own_order) {
  const struct {
    std::string_view read, written;
  } cases[] = {
      {R"({"Inners":[{},7,{"Text":""}],"Texts":["a",{},1],"Inner":{},"Day":"2023-07-31","Truth":false,"Count":-5})",
       R"({"Count":"-5","Truth":false,"Day":"2023-07-31","Inner":{},"Texts":["a","1"],"Inners":[{},{"Text":""}]})"},
      {R"({"Text":"a/b\n\u00e4\"","text":1,"Other":[null]})", R"({"Text":"a\/b\nä\""})"},
      {R"({"Text":null,"Count":null,"Time":null,"Inner":null,"Texts":null})", "{}"},
      {R"({"Text":true,"Count":"12x","Truth":1,"Time":5,"Day":"","Inner":[{}],"Texts":[]})", "{}"},
      {R"({"Text":18446744073709551615,"Count":"9007199254740993"})",
       R"({"Text":"18446744073709551615","Count":"9007199254740993"})"},
      {R"({"Text":1e3,"Count":2.9999999})", R"({"Text":"1000","Count":"3"})"},
      {R"({"Text":1e30,"Count":"9223372036854775808"})", "{}"},
      {R"({"Time":"2023-06-26T14:05:09Z"})", R"({"Time":"2023-06-26T14:05:09.000+0000"})"},
      {R"({"Time":"2023-06-26T14:05:09.1234567+02:00"})", R"({"Time":"2023-06-26T14:05:09.000+0000"})"},
      {R"({"Time":"2023-06-26 14:05:09","Day":"2023"})", "{}"},
      {"\uFEFF{\"Text\":\"M\xFCller\"}", "{\"Text\":\"M\uFFFDller\"}"},
      {R"({"Text":"\ud83d\ude00 \ud83d \ude00 \\ud83d"})", "{\"Text\":\"\U0001F600 \uFFFD \uFFFD \\\\ud83d\"}"},
      {"5", "{}"},
      {"[{}]", "refused"},
      {"", "refused"},
      {R"({"Text":"a"} x)", "refused"},
  };
  for (const auto& [read, written] : cases) EXPECT_EQ(read_and_written(read), written) << read;
  EXPECT_EQ(read_and_written(std::string(100000, '[')), "refused");
}

TEST(json, is_logged_pretty_and_without_secrets_of_any_kind) {
  log_capture log;
  p_json_node_log(g_logger, p_json_node_create_string(R"({"a":[{"cardNumber":4111,"IBAN":["CH"]},[]],"b":"c"})"));
  EXPECT_EQ(log.take().at(0).message, R"({
    "a": [
        {
            "cardNumber": "****",
            "IBAN": "****"
        },
        []
    ],
    "b": "c"
})");
}

TEST(json, words_are_numbered_from_one) {
  constexpr text_family family = word_family<"1.1", "1.10">;
  EXPECT_EQ(family.t2p(2), "1.10");
  EXPECT_EQ(family.p2tiv("1.1"), 1);
  EXPECT_EQ(family.p2tiv("1"), 0);
}

}  // namespace
}  // namespace kolt::testing
