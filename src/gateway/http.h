// An exchange with a gateway: a request's text goes out, a status and a body come back.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "core/logger.h"
#include "gateway/url.h"
#include "platform/socket.h"

namespace kolt {

struct http_answer {
  int status = 0;
  std::string body;  // Its chunks put together.
};

// Head, chunk marks and the interim answers before it included.
constexpr size_t longest_http_answer = 1 << 20;

// Asks `receive` for bytes until the final answer is whole; it gives none when the server has closed. Fails with
// ko_c_rc_invalid_argument for an answer that is malformed, cut short or too long.
http_answer read_http_answer(const std::function<std::string_view()>& receive);

// Any number of threads may use one. The fuzzer has one of its own.
class http_client {
 public:
  virtual ~http_client() = default;

  // One exchange on a connection of its own. Nothing is sent once the deadline has come or `stop` is raised. Throws
  // `stopped` or a failure.
  virtual http_answer hrq_request(const gateway_url& url, std::string_view request, clock::time_point deadline,
                                  const event& stop, logger& log) const = 0;
};

// Speaks TLS 1.2 or later, and only to a server whose certificate names it and comes from an authority that the system
// trusts. Loading those takes long, so all who hold the client at one time share it.
std::shared_ptr<const http_client> https_client();

}  // namespace kolt
