/*
 * Checks that a body is written exactly as agreed by dumping the parsed document and comparing
 * texts, then matches its flattened members with the form in one pass.
 */
#include "simulator/gateway/json.h"

#include <charconv>

namespace kolt::gateway_simulator {

request_body::request_body(const std::string& body, const std::vector<member>& form, const std::string& error_name) {
  // Without exceptions a syntax error gives a discarded value, which is no object either.
  const json document = json::parse(body, nullptr, false);
  if (!document.is_object()) throw refusal{error_name, "The body is no JSON object"};
  if (body != replaced(text_of(document), "/", "\\/")) throw refusal{error_name, "The body is not written as agreed"};
  members_ = document.flatten();
  auto next = members_.begin();
  // next moves on a match alone, so an optional member that is absent is passed over.
  for (const member& expected : form) {
    if (next != members_.end() && next.key() == expected.pointer) {
      const bool fits = expected.kind == member::optional_flag ? next->is_boolean() : next->is_string();
      if (!fits) throw refusal{error_name, "Of the wrong kind: " + expected.pointer};
      ++next;
    } else if (expected.kind == member::text) {
      throw refusal{error_name, "Missing or out of place: " + expected.pointer};
    }
  }
  if (next != members_.end()) throw refusal{error_name, "Unknown or out of place: " + next.key()};
}

int64_t request_body::amount(const std::string& pointer) const {
  const std::string digits = (*this)[pointer];
  int64_t value = 0;
  std::from_chars(digits.data(), digits.data() + digits.size(), value);
  // Printing it back rejects 007 and 12x; overflow leaves value at 0.
  return value > 0 && std::to_string(value) == digits ? value : 0;
}

std::string text_of(const json& document) { return document.dump(-1, ' ', false, json::error_handler_t::replace); }

}  // namespace kolt::gateway_simulator
