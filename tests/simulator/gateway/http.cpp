/*
 * Takes a request apart once, in the constructor, and writes an answer out as one text.
 * content_length() and field() search the received text itself, so is_whole() can also judge a
 * request that is still incomplete. written() frames the body by length, by chunks or by closing,
 * and http_answer::text() calls it repeatedly to hit a wanted total size.
 */
#include "simulator/gateway/http.h"

#include <fmt/format.h>

#include <cstdlib>
#include <sstream>

namespace kolt::gateway_simulator {
namespace {

constexpr std::string_view end_of_head = "\r\n\r\n";

size_t content_length(const http_request& request) {
  // A missing field is an empty string, which strtoul() reads as 0.
  return std::strtoul(request.field("Content-Length").c_str(), nullptr, 10);
}

std::string written(const http_answer& answer, std::string_view body, size_t blanks_in_head) {
  std::string text = fmt::format("HTTP/1.1 {} {}\r\nContent-Type: application/json\r\nConnection: close{}\r\n",
                                 answer.status, answer.status < 300 ? "OK" : "Error", std::string(blanks_in_head, ' '));
  if (answer.ends == http_answer::by_closing) return text += fmt::format("\r\n{}", body);
  if (answer.ends == http_answer::by_length)
    return text += fmt::format("Content-Length: {}\r\n\r\n{}", body.size(), body);
  text += "Transfer-Encoding: chunked\r\n\r\n";
  // With a body, chunk_size has to be above 0, or the loop would not advance.
  for (size_t at = 0; at < body.size(); at += answer.chunk_size) {
    const std::string_view chunk = body.substr(at, answer.chunk_size);
    text += fmt::format("{:x}\r\n{}\r\n", chunk.size(), chunk);
  }
  return text += "0\r\n\r\n";
}

}  // namespace

http_request::http_request(std::string received) : text(std::move(received)) {
  std::istringstream(text) >> method >> path;
  if (const size_t at = text.find(end_of_head); at != text.npos) {
    body = text.substr(at + end_of_head.size(), content_length(*this));
  }
  if (is_for_merivo()) {
    function = path.ends_with("/Batch/Close") ? "BatchClose" : path.substr(path.rfind('/') + 1);
  } else if (path.find("/payments/") != path.npos) {
    function = method == "GET" ? "NubrelLookup" : "NubrelRefund";
  } else {
    function = "?";
  }
}

bool http_request::is_whole() const {
  const size_t at = text.find(end_of_head), length = content_length(*this);
  return at != text.npos && text.size() >= at + end_of_head.size() + (length > 0 ? length + 2 : 0);
}

std::string http_request::field(std::string_view name) const {
  const std::string opening = fmt::format("\r\n{}: ", name);
  const size_t at = text.find(opening);
  // Also covers a name that is not found, since npos is the largest value, and one that turns up
  // in the body.
  if (at >= text.find(end_of_head)) return "";
  const size_t start = at + opening.size();
  return text.substr(start, text.find("\r\n", start) - start);
}

std::string http_request::proper_host() const {
  for (const char* name : {"localhost", "elsewhere.invalid"}) {
    if (field("Host") == name) return name;
  }
  return "127.0.0.1";
}

// The blanks go in front of the body, so that an answer that is cut short is no document. They make the lengths longer
// too, so the last few bytes are made up in the head.
std::string http_answer::text() const {
  std::string plain = written(*this, body, 0);
  if (plain.size() >= padded_size) return plain;
  const auto with_blanks = [&](size_t in_body, size_t in_head) {
    return written(*this, std::string(in_body, ' ') + body, in_head);
  };
  size_t fits = 0;
  // fits stays within the size and too_many beyond it. Content-Length may grow by a digit: from 99
  // to 100 bytes the text gains 2, so a size can be missed by one, and a blank in the head makes
  // it up.
  for (size_t too_many = padded_size; too_many - fits > 1;) {
    const size_t middle = (fits + too_many) / 2;
    (with_blanks(middle, 0).size() <= padded_size ? fits : too_many) = middle;
  }
  return with_blanks(fits, padded_size - with_blanks(fits, 0).size());
}

std::string replaced(std::string text, std::string_view part, std::string_view by) {
  // Goes on after the inserted text, so that replacing / by \/ ends. The part must not be empty,
  // as that would be found without end.
  for (size_t at = 0; (at = text.find(part, at)) != text.npos; at += by.size()) text.replace(at, part.size(), by);
  return text;
}

}  // namespace kolt::gateway_simulator
