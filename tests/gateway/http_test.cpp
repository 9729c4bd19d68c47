/*
 * Checks the reading of HTTP answers and the parsing of gateway addresses on plain text, without a
 * socket. The tests walk through tables of input and expected text, and each outcome is turned
 * into a string, so that a refusal is compared like any other result.
 */
#include "gateway/http.h"

#include "support/api.h"

namespace kolt::testing {
namespace {

// "<status> <body>" or "refused", and " at the end" when the server had to close for that.
std::string answer_in(std::string_view bytes, size_t piece_size) {
  // Replaced only if the reader returns an answer, so a failure leaves "refused".
  std::string text = "refused", ending;
  attempt([&] {
    const http_answer answer = read_http_answer([&] {
      const std::string_view piece = bytes.substr(0, piece_size);
      bytes.remove_prefix(piece.size());
      // An empty piece stands for the closed connection. A reader that knows the length from the
      // head never asks this far.
      if (piece.empty()) ending = " at the end";
      return piece;
    });
    text = fmt::format("{} {}{}", answer.status, answer.body, ending);
  });
  return text;
}

TEST(http, an_answer_is_read_however_it_is_framed_and_cut) {
  const std::string ok = "HTTP/1.1 200 OK\r\n", chunked = ok + "transfer-encoding: Chunked\r\n\r\n";
  const std::string interim = "HTTP/1.1 100 Continue\r\n\r\nHTTP/1.1 103 Early Hints\r\nLink: </a>\r\n\r\n";
  // The chunk size is hexadecimal and may carry an extension: "A;x=y" announces the ten bytes of
  // "a":12345} with its quotes. Seventeen digits F are 68 bits, more than a 64-bit size holds. A
  // body without any length runs to the end of the connection, while one shorter than its length
  // is refused.
  const std::pair<std::string, std::string> cases[] = {
      {ok + "Content-Length: 2\r\n\r\n{}\r\n", "200 {}"},
      {interim + ok + "Content-Length: 2\r\n\r\n{}", "200 {}"},
      {interim, "refused"},
      {"HTTP/1.1 101 Switching Protocols\r\n\r\n" + ok + "\r\n{}", "101 "},
      {"HTTP/1.0 402 Payment Required\r\n\r\n{}", "402 {} at the end"},
      {chunked + "1\r\n{\r\nA;x=y\r\n\"a\":12345}\r\n0\r\n\r\n", "200 {\"a\":12345}"},
      {chunked + "2\r\n{}\r\n0\r\n", "200 {} at the end"},
      {chunked + "2\r\n{}\r\n", "refused"},
      {chunked + "2\r\n{}xx0\r\n\r\n", "refused"},
      {chunked + "FFFFFFFFFFFFFFFFF\r\n{}", "refused"},
      {ok + "Content-Length: 3\r\n\r\n{}", "refused"},
      {ok + "Content-Length: 2\r\n", "refused"},
      {"HTTP/1.1 200\r\n\r\n{}", "refused"},
      {"{}", "refused"},
      {"", "refused"},
  };
  for (const auto& [bytes, expected] : cases) {
    // Pieces of one byte cut at each possible place, and 4096 hands over a whole case at once.
    for (const size_t piece_size : {1, 7, 4096}) EXPECT_EQ(answer_in(bytes, piece_size), expected) << bytes;
  }
}

TEST(http, an_answer_may_have_one_mebibyte_in_head_and_body_together) {
  const std::string head =
      "HTTP/1.1 102 Processing\r\n\r\nHTTP/1.1 200 OK\r\nSet-Cookie: " + std::string(500000, 'c') + "\r\n\r\n";
  // Fills up to exactly the limit, counting the interim head too; one more space is refused.
  const std::string whole = head + std::string(longest_http_answer - head.size(), ' ');
  EXPECT_TRUE(answer_in(whole, 16384).starts_with("200"));
  EXPECT_EQ(answer_in(whole + " ", 16384), "refused");
}

TEST(http, a_url_is_taken_apart_or_refused) {
  // An empty expectation means refused, as parts is then never set. Port 443 is the default and
  // 65536 is one above the largest. Blanks and line breaks are refused because the path goes into
  // the request's first line.
  const std::pair<std::string, std::string> cases[] = {
      {"https://pay.example", "pay.example 443 "},
      {"https://localhost:8443/pay/", "127.0.0.1 8443 /pay/"},
      {"https://pay.example:1", "pay.example 1 "},
      {"http://pay.example", ""},
      {"https:///api", ""},
      {"https://pay.example:65536", ""},
      {"https://pay.example:44x/", ""},
      {"https://pay.example/a:1", ""},
      {"https://pay.example/a\r\nX-Y", ""},
      {"https://pay.example/a b", ""},
  };
  for (const auto& one : cases) {
    std::string parts;
    attempt([&] {
      const gateway_url url = gateway_url::parse(one.first);
      parts = fmt::format("{} {} {}", url.host, url.port, url.path);
    });
    EXPECT_EQ(parts, one.second) << one.first;
  }
}

}  // namespace
}  // namespace kolt::testing
