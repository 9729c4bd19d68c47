// A program that links this makes an authority of its own before main(), writes it to a temporary file and names that
// in SSL_CERT_FILE. The file goes when the program ends.
#pragma once

#include <string>

struct ssl_ctx_st;

namespace kolt::gateway_simulator {

// How a server shows itself. Each differs from `valid` only in what its name says.
enum class identity {
  valid,  // For localhost and 127.0.0.1.
  only_localhost,
  only_address,
  other_name,
  expired,
  unknown_authority,
  only_tls_1_1,
};

const std::string& authority_file();

// Made on first use, and kept until the program ends. Any thread.
ssl_ctx_st* server_context(identity shown);

}  // namespace kolt::gateway_simulator
