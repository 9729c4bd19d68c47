// Where a gateway is, as its setting says.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace kolt {

struct gateway_url {
  // "https://host[:port][/path]". Refuses any other, and one with a blank or a control character.
  static gateway_url parse(std::string_view text);

  std::string name;  // As written.
  std::string host;  // As contacted, and as the Host header has it: "localhost" is 127.0.0.1.
  int32_t port = 443;
  std::string path;  // From its first "/" on; empty without one.
};

// For a setting that goes into a request's head as it is: refuses a control character, which could end the line.
std::string_view header_text(std::string_view setting);

}  // namespace kolt
