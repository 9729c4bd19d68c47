/*
 * Puts a blocking TLS session over a socket that the caller goes on owning, through a transport
 * that reports a vanished peer as a failed call instead of a signal. A stream does the handshake
 * of its side first, then reads and writes until read() returns false. The client keeps one
 * verifying context and makes a new socket and session for each exchange, so concurrent calls
 * share the context but no connection.
 */
#include "simulator/gateway/tls.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <openssl/err.h>
#include <openssl/ssl.h>
#include <sys/socket.h>
#include <unistd.h>

#include <stdexcept>

namespace kolt::gateway_simulator {
namespace {

int socket_of(BIO* transport) { return *static_cast<const int*>(BIO_get_data(transport)); }

// OpenSSL's own for sockets sends without MSG_NOSIGNAL.
const BIO_METHOD* quiet_socket() {
  static const owned<BIO_METHOD> method = [] {
    owned<BIO_METHOD> made(ensured(BIO_meth_new(BIO_TYPE_SOURCE_SINK, "quiet socket")), BIO_meth_free);
    BIO_meth_set_read(made.get(), [](BIO* transport, char* buffer, int size) -> int {
      return TEMP_FAILURE_RETRY(recv(socket_of(transport), buffer, size, 0));
    });
    BIO_meth_set_write(made.get(), [](BIO* transport, const char* bytes, int size) -> int {
      return TEMP_FAILURE_RETRY(send(socket_of(transport), bytes, size, MSG_NOSIGNAL));
    });
    // The handshake flushes its transport and fails unless that reports success, hence the 1 for
    // BIO_CTRL_FLUSH. Nothing is buffered here, so there is nothing else to do.
    BIO_meth_set_ctrl(made.get(), [](BIO*, int command, long, void*) -> long { return command == BIO_CTRL_FLUSH; });
    return made;
  }();
  return method.get();
}

}  // namespace

void throw_openssl_error() { throw std::runtime_error(ERR_error_string(ERR_get_error(), nullptr)); }

tls_stream::tls_stream(SSL_CTX* context, int socket) : socket_(socket), session_(ensured(SSL_new(context)), SSL_free) {
  const int on = 1;
  setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
  BIO* const transport = ensured(BIO_new(quiet_socket()));
  // The BIO keeps the address of the member, so a stream must stay where it was built. The deleted
  // copy constructor also rules out moving it.
  BIO_set_data(transport, &socket_);
  // The session takes over the only reference to the transport, for both directions, and frees it
  // with itself.
  SSL_set_bio(session_.get(), transport, transport);
}

bool tls_stream::accept() { return SSL_accept(session_.get()) == 1; }

bool tls_stream::connect() { return SSL_connect(session_.get()) == 1; }

bool tls_stream::read(std::string& input) {
  char buffer[16384];
  const int count = SSL_read(session_.get(), buffer, sizeof buffer);
  if (count > 0) input.append(buffer, count);
  return count > 0;
}

void tls_stream::write(std::string_view bytes) {
  SSL_write(session_.get(), bytes.data(), static_cast<int>(bytes.size()));
}

void tls_stream::send_close_notice() { SSL_shutdown(session_.get()); }

tls_client::tls_client(const std::string& trusted_file)
    : context_(ensured(SSL_CTX_new(TLS_client_method())), SSL_CTX_free) {
  ensured(SSL_CTX_load_verify_file(context_.get(), trusted_file.c_str()));
  ensured(SSL_CTX_set_min_proto_version(context_.get(), TLS1_2_VERSION));
  ensured(X509_VERIFY_PARAM_set1_ip_asc(SSL_CTX_get0_param(context_.get()), "127.0.0.1"));
  // Without a callback, a chain or address that fails the check fails the handshake, and
  // exchange() then returns an empty string.
  SSL_CTX_set_verify(context_.get(), SSL_VERIFY_PEER, nullptr);
}

std::string tls_client::exchange(int port, std::string_view request) const {
  const simulator::owned_descriptor line(simulator::checked(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0), "socket"));
  const sockaddr_in address{AF_INET, htons(static_cast<uint16_t>(port)), {htonl(INADDR_LOOPBACK)}};
  if (connect(line.number(), reinterpret_cast<const sockaddr*>(&address), sizeof address) != 0) return "";
  // Declared after the descriptor, so that the session is gone before the socket closes.
  tls_stream stream(context_.get(), line.number());
  std::string received;
  if (stream.connect()) {
    stream.write(request);
    while (stream.read(received)) continue;
  }
  ERR_clear_error();  // The thread's next use of OpenSSL may be the library's.
  return received;
}

}  // namespace kolt::gateway_simulator
