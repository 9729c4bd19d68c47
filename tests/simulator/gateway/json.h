// The gateways' documents. A heavy header, for the simulator's own sources only. Members are named by JSON pointers.
#pragma once

#include <nlohmann/json.hpp>
#include <string>
#include <vector>

#include "simulator/gateway/gateways.h"

namespace kolt::gateway_simulator {

using json = nlohmann::ordered_json;

// A request's body: compact, with "/" escaped, and with the members of its form in their order and no others.
class request_body {
 public:
  struct member {
    std::string pointer;
    enum { text, optional_text, optional_flag } kind = text;  // Numbers too are sent as texts.
  };

  // Whatever is wrong with the body is thrown as a refusal of this name.
  request_body(const std::string& body, const std::vector<member>& form, const std::string& error_name);

  // Empty when absent.
  std::string operator[](const std::string& pointer) const { return members_.value(pointer, ""); }
  // 0 unless it is a positive number.
  int64_t amount(const std::string& pointer) const;

 private:
  json members_;  // Flattened.
};

// What is not UTF-8 is replaced, for a refusal may quote anything.
std::string text_of(const json& document);

}  // namespace kolt::gateway_simulator
