// As much of HTTP as the gateways need.
#pragma once

#include <string>
#include <string_view>

namespace kolt::gateway_simulator {

struct http_request {
  http_request() = default;
  explicit http_request(std::string received);

  // Head, body, and the line break that follows a body.
  bool is_whole() const;
  bool is_for_merivo() const { return path.find("/Payment/v1/") != path.npos; }
  // Empty when there is none. The name is compared exactly.
  std::string field(std::string_view name) const;
  // The Host field if it names this machine without a port, else what it should have been.
  std::string proper_host() const;

  std::string text;  // Exactly as it came.
  std::string method, path, body;
  // Merivo's are the last word of the path, as "AuthorizeDirect" or "Capture", but for "BatchClose". Nubrel's are
  // "NubrelRefund" and "NubrelLookup". "?" is neither's.
  std::string function;
};

struct http_answer {
  std::string text() const;

  int status = 200;
  std::string body;
  enum { by_length, by_chunks, by_closing } ends = by_length;
  size_t chunk_size = 0;
  size_t padded_size = 0;  // Of the whole text.
};

std::string replaced(std::string text, std::string_view part, std::string_view by);

}  // namespace kolt::gateway_simulator
