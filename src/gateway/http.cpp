/*
 * Reads one HTTP answer from bytes that arrive in pieces of any size. read_http_answer pulls a
 * piece, feeds it to a parser and goes on until that parser holds a whole message. Interim answers
 * are dropped, and a fresh parser takes what came behind them. When the connection ends,
 * take_end() completes the message or fails.
 */
#include "gateway/http.h"

#include <boost/beast/http/basic_parser.hpp>
#include <optional>

namespace kolt {
namespace {

// Not Beast's response_parser, which stores every header field, and refuses a long one.
class answer_parser final : public boost::beast::http::basic_parser<false> {
 public:
  answer_parser() {
    header_limit(longest_http_answer);
    body_limit(longest_http_answer);
    eager(true);
  }

  // put() tells how many bytes it has used, and only those are erased. An unfinished line stays in
  // unparsed_ and is tried again with the next piece, so need_more is no failure.
  void take(std::string_view bytes) {
    unparsed_ += bytes;
    error_code error;
    while (!error && !unparsed_.empty() && !is_done()) unparsed_.erase(0, put(boost::asio::buffer(unparsed_), error));
    require(!error || error == boost::beast::http::error::need_more);
  }

  // Without a length or chunks, a body ends where the connection does, and put_eof makes it whole.
  // A body shorter than its Content-Length fails there.
  void take_end() {
    require(is_header_done());
    if (chunked()) take("\r\n");  // The last chunk is proof enough, without the empty line behind it.
    error_code error;
    if (!is_done()) put_eof(error);
    require(!error);
  }

  // After 101, which nobody has asked for, what follows is not HTTP.
  bool was_interim() const { return is_done() && answer.status / 100 == 1 && answer.status != 101; }
  std::string give_rest() { return std::move(unparsed_); }

  http_answer answer;

 private:
  using error_code = boost::beast::error_code;
  using text = boost::beast::string_view;

  void on_response_impl(int status, text, int, error_code&) override { answer.status = status; }
  size_t on_body_impl(text bytes, error_code&) override {
    answer.body.append(bytes.data(), bytes.size());
    return bytes.size();
  }
  size_t on_chunk_body_impl(uint64_t, text bytes, error_code& error) override { return on_body_impl(bytes, error); }

  void on_request_impl(boost::beast::http::verb, text, text, int, error_code&) override {}
  void on_field_impl(boost::beast::http::field, text, text, error_code&) override {}
  void on_header_impl(error_code&) override {}
  void on_body_init_impl(const boost::optional<uint64_t>&, error_code&) override {}
  void on_chunk_header_impl(uint64_t, text, error_code&) override {}
  void on_finish_impl(error_code&) override {}

  std::string unparsed_;
};

}  // namespace

http_answer read_http_answer(const std::function<std::string_view()>& receive) {
  const traced scope;
  std::optional<answer_parser> parser(std::in_place);  // Each reads one answer only.
  for (size_t room = longest_http_answer; !parser->is_done();) {
    const std::string_view bytes = receive();
    bytes.empty() ? parser->take_end() : parser->take(bytes.substr(0, room));
    while (parser->was_interim()) {
      // Taken out first, since emplace() destroys the parser that holds it.
      const std::string rest = parser->give_rest();
      parser.emplace().take(rest);
    }
    // With 100 bytes of room and a piece of 150, the first 100 must finish the answer. The
    // subtraction then wraps, but the loop ends.
    require(bytes.size() <= room || parser->is_done());
    room -= bytes.size();
  }
  return std::move(parser->answer);
}

}  // namespace kolt
