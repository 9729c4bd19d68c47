// TLS on loopback, both ends, blocking. Nothing here raises SIGPIPE.
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "simulator/gateway/certificates.h"
#include "simulator/line.h"

struct ssl_st;

namespace kolt::gateway_simulator {

template <class Object>
using owned = std::unique_ptr<Object, void (*)(Object*)>;

[[noreturn]] void throw_openssl_error();

// For a call of OpenSSL that should not fail.
template <class Result>
Result ensured(Result result) {
  if (!result) throw_openssl_error();
  return result;
}

// On a connected socket, which stays the caller's.
class tls_stream {
 public:
  tls_stream(ssl_ctx_st* context, int socket);
  tls_stream(const tls_stream&) = delete;

  // The two sides of the handshake.
  bool accept();
  bool connect();

  // Appends what comes next. False at the end, with or without notice.
  bool read(std::string& input);
  // That the peer has gone is left to the next read to find out.
  void write(std::string_view bytes);
  void send_close_notice();

 private:
  int socket_;
  owned<ssl_st> session_;
};

// The least that a careful client can do: its context is ready, and it checks the chain and the name 127.0.0.1.
class tls_client {
 public:
  explicit tls_client(const std::string& trusted_file = authority_file());

  // Connects, sends, and returns all that comes until the server closes; nothing if no connection came about. Any
  // thread.
  std::string exchange(int port, std::string_view request) const;

 private:
  owned<ssl_ctx_st> context_;
};

}  // namespace kolt::gateway_simulator
