// OpenSSL works on memory here, and the bytes travel over the platform's sockets: so every wait can be stopped, and no
// write raises a signal.
#include <openssl/err.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>

#include <array>
#include <mutex>

#include "gateway/http.h"

namespace kolt {
namespace {

template <auto Free, class T>
auto owned_by_us(T* made, ko_trace_point at = here()) {
  if (!made) fail(ko_c_rc_out_of_memory, at);
  return std::unique_ptr<T, decltype(Free)>(made, Free);
}

bool is_ip_address(const std::string& name) {
  ASN1_OCTET_STRING* bytes = a2i_IPADDRESS(name.c_str());
  ASN1_OCTET_STRING_free(bytes);
  return bytes != nullptr;
}

bool is_issued_for(X509& certificate, const std::string& name) {
  if (is_ip_address(name)) return X509_check_ip_asc(&certificate, name.c_str(), 0) == 1;
  return X509_check_host(&certificate, name.data(), name.size(), X509_CHECK_FLAG_NO_PARTIAL_WILDCARDS, nullptr) == 1;
}

// Only tells why a chain is refused; the verdict stays OpenSSL's.
int hrq_verify_callback(int accepted, X509_STORE_CTX* chain) noexcept {
  if (accepted) return accepted;
  const auto* tls = static_cast<SSL*>(X509_STORE_CTX_get_ex_data(chain, SSL_get_ex_data_X509_STORE_CTX_idx()));
  std::array<char, 256> subject{};
  if (const X509* certificate = X509_STORE_CTX_get_current_cert(chain)) {
    X509_NAME_oneline(X509_get_subject_name(certificate), subject.data(), subject.size());
  }
  const int error = X509_STORE_CTX_get_error(chain);
  logger& log = *static_cast<logger*>(SSL_get_app_data(tls));
  log.severe("Log: Verify error:num={}:{}:depth={}:{}", error, X509_verify_cert_error_string(error),
             X509_STORE_CTX_get_error_depth(chain), subject.data());
  return 0;
}

class tls_connection {
 public:
  tls_connection(SSL_CTX& context, clock::time_point deadline, const event& stop, logger& log)
      : deadline_(deadline), stop_(stop), log_(log), tls_(owned_by_us<SSL_free>(SSL_new(&context))) {
    SSL_set0_rbio(tls_.get(), owned_by_us<BIO_free>(BIO_new(BIO_s_mem())).release());
    SSL_set0_wbio(tls_.get(), owned_by_us<BIO_free>(BIO_new(BIO_s_mem())).release());
    if (!SSL_set_app_data(tls_.get(), &log)) fail(ko_c_rc_out_of_memory);
  }
  // A request that was told as failed must not arrive when the network comes back.
  ~tls_connection() { give_up_unsent_bytes(line_); }

  void hrq_connect(const gateway_url& url) {
    log_.finest("Log: Start connecting...");
    line_ = connect_to_any(url.host, url.port, stop_, deadline_);
    if (!is_ip_address(url.name)) SSL_set_tlsext_host_name(tls_.get(), url.name.c_str());
    if (drive("Error: connect failed", SSL_connect) == 0) give_up("Error: connect failed");

    // The handshake has checked the chain.
    X509* certificate = SSL_get0_peer_certificate(tls_.get());
    if (!certificate || !(is_issued_for(*certificate, url.name) || is_issued_for(*certificate, url.host))) {
      constexpr int error = X509_V_ERR_HOSTNAME_MISMATCH;
      log_.severe("Certificate verification error : {} ({})", error, X509_verify_cert_error_string(error));
      give_up("Error: connect failed");
    }
  }

  // The bytes leave with the first read.
  void write(std::string_view bytes) {
    const auto step = [&](SSL* tls) { return SSL_write(tls, bytes.data(), static_cast<int>(bytes.size())); };
    if (drive("Error: write to socket failed", step) == 0) give_up("Error: write to socket failed");
  }

  // Nothing when the server has closed, with or without notice.
  std::string_view read() {
    const auto step = [&](SSL* tls) { return SSL_read(tls, buffer_.data(), static_cast<int>(buffer_.size())); };
    return {buffer_.data(), drive("Error: read from socket failed", step)};
  }

 private:
  // Repeats a call of OpenSSL until it has had the bytes that it needs. Answers its count; 0 at the end of the line.
  size_t drive(const char* complaint, const std::function<int(SSL*)>& step) {
    do {
      ERR_clear_error();
      const int result = step(tls_.get());
      if (result > 0) return result;
      const int reason = SSL_get_error(tls_.get(), result);
      if (reason == SSL_ERROR_ZERO_RETURN) break;
      if (reason != SSL_ERROR_WANT_READ) give_up(complaint);
      send_what_is_due();
    } while (receive_more());
    return 0;
  }

  void send_what_is_due() {
    if (stop_.is_raised()) throw stopped();
    BIO* outgoing = SSL_get_wbio(tls_.get());
    char* bytes = nullptr;
    const size_t count = BIO_get_mem_data(outgoing, &bytes);
    if (count == 0) return;
    if (clock::now() >= deadline_ || !send_all(line_, {bytes, count}, deadline_, &stop_)) {
      give_up("Error: write to socket failed");
    }
    BIO_reset(outgoing);
  }

  bool receive_more() {
    // What has arrived is read even after the deadline: it may be an approval.
    if (!wait_until_readable(line_, deadline_, stop_) && !has_unread_bytes(line_)) {
      fail(ko_c_rc_kolt_communication_failure);
    }
    const std::string_view bytes = receive(line_, buffer_);
    if (bytes.empty()) return false;
    if (BIO_write(SSL_get_rbio(tls_.get()), bytes.data(), static_cast<int>(bytes.size())) <= 0) {
      fail(ko_c_rc_out_of_memory);
    }
    return true;
  }

  [[noreturn]] void give_up(const char* complaint, ko_trace_point at = here()) {
    std::array<char, 256> reason{};
    if (const unsigned long code = ERR_get_error()) ERR_error_string_n(code, reason.data(), reason.size());
    log_.severe({"{}", at}, complaint);
    if (reason.front()) log_.severe({"{}", at}, reason.data());
    fail(ko_c_rc_kolt_communication_failure, at);
  }

  const clock::time_point deadline_;
  const event& stop_;
  logger& log_;
  const std::unique_ptr<SSL, decltype(&SSL_free)> tls_;
  descriptor line_;
  std::array<char, 16384> buffer_;
};

class openssl_client final : public http_client {
 public:
  openssl_client() {
    SSL_CTX_set_verify(context_.get(), SSL_VERIFY_PEER, hrq_verify_callback);
    // The system's configuration may already ask for more.
    const bool recent_enough = SSL_CTX_get_min_proto_version(context_.get()) >= TLS1_2_VERSION ||
                               SSL_CTX_set_min_proto_version(context_.get(), TLS1_2_VERSION);
    if (!recent_enough || !SSL_CTX_set_default_verify_paths(context_.get())) fail(ko_c_rc_system_error);
  }

  http_answer hrq_request(const gateway_url& url, std::string_view request, clock::time_point deadline,
                          const event& stop, logger& log) const override {
    const traced scope;
    log.finest("Log: Initiating Request");
    tls_connection connection(*context_, deadline, stop, log);
    connection.hrq_connect(url);
    log.finest("Log: Start writing...");
    connection.write(request);
    log.finest("HRQ-Log: Start reading...");
    return read_http_answer([&] { return connection.read(); });
  }

 private:
  const std::unique_ptr<SSL_CTX, decltype(&SSL_CTX_free)> context_ =
      owned_by_us<SSL_CTX_free>(SSL_CTX_new(TLS_client_method()));
};

}  // namespace

std::shared_ptr<const http_client> https_client() {
  static std::mutex mutex;
  static auto& in_use = *new std::weak_ptr<const http_client>;  // Never destroyed: an exit handler may come here.
  const std::lock_guard lock(mutex);
  std::shared_ptr<const http_client> client = in_use.lock();
  if (client) return client;
  // Or OpenSSL would end before the application's exit handlers, which may still have a payment to roll back.
  OPENSSL_init_ssl(OPENSSL_INIT_NO_ATEXIT, nullptr);
  in_use = client = std::make_shared<openssl_client>();
  return client;
}

}  // namespace kolt
