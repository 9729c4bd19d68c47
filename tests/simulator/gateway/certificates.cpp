/*
 * Builds a certificate authority in memory, publishes its root certificate through SSL_CERT_FILE,
 * and hands out one server context per identity. A certified_key pairs a fresh P-256 key with a
 * certificate signed by its issuer or by itself. The single authority is constructed during static
 * initialization, so the file and the variable are in place before main() starts. Contexts are
 * made under a mutex when first asked for, and belong to the authority until its destructor frees
 * them.
 */
#include "simulator/gateway/certificates.h"

#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <mutex>

#include "simulator/gateway/tls.h"

namespace kolt::gateway_simulator {
namespace {

constexpr long day = 24 * 60 * 60;

// Key and certificate have default initializers, which run before the constructor body, so a
// self-signing object can already refer to its own.
struct certified_key {
  // Without an issuer it is an authority, and signs itself.
  certified_key(const char* common_name, const certified_key* issuer = nullptr, const char* names = nullptr,
                long seconds_left = 365 * day) {
    X509* const made = certificate.get();
    const certified_key& signer = issuer ? *issuer : *this;
    X509_set_version(made, X509_VERSION_3);
    ASN1_INTEGER_set(X509_get_serialNumber(made), ++last_serial_number);
    // Two days back, because an expired certificate ends one day ago and must still begin before
    // it ends.
    X509_gmtime_adj(X509_getm_notBefore(made), -2 * day);
    X509_gmtime_adj(X509_getm_notAfter(made), seconds_left);
    X509_NAME_add_entry_by_txt(X509_get_subject_name(made), "CN", MBSTRING_ASC,
                               reinterpret_cast<const unsigned char*>(common_name), -1, -1, 0);
    X509_set_issuer_name(made, X509_get_subject_name(signer.certificate.get()));
    X509_set_pubkey(made, key.get());
    extend(NID_basic_constraints, issuer ? "critical,CA:FALSE" : "critical,CA:TRUE");
    if (names) extend(NID_subject_alt_name, names);
    // The signature covers all fields and extensions, so it has to come last.
    ensured(X509_sign(made, signer.key.get(), EVP_sha256()));
  }

  void extend(int kind, const char* value) {
    const owned<X509_EXTENSION> extension(ensured(X509V3_EXT_conf_nid(nullptr, nullptr, kind, value)),
                                          X509_EXTENSION_free);
    ensured(X509_add_ext(certificate.get(), extension.get(), -1));
  }

  static inline long last_serial_number = 0;
  owned<EVP_PKEY> key{ensured(EVP_EC_gen("P-256")), EVP_PKEY_free};
  owned<X509> certificate{ensured(X509_new()), X509_free};
};

class authority {
 public:
  authority() {
    // mkstemp() writes the real name over the X's in file, which the environment variable and
    // unlink() use later.
    const simulator::owned_descriptor created(simulator::checked(mkstemp(file.data()), "mkstemp"));
    const owned<BIO> out(ensured(BIO_new_fd(created.number(), BIO_NOCLOSE)), BIO_free_all);
    ensured(PEM_write_bio_X509(out.get(), root_.certificate.get()));
    setenv("SSL_CERT_FILE", file.c_str(), 1);
  }
  ~authority() {
    for (SSL_CTX* context : contexts_) SSL_CTX_free(context);
    if (getpid() == owner_) unlink(file.c_str());
  }

  SSL_CTX* context_for(identity shown) {
    const std::lock_guard lock(mutex_);
    SSL_CTX*& context = contexts_[static_cast<int>(shown)];
    if (context) return context;
    context = ensured(SSL_CTX_new(TLS_server_method()));
    if (shown == identity::only_tls_1_1) {
      // Higher levels may rule out TLS 1.1, depending on the OpenSSL release.
      SSL_CTX_set_security_level(context, 0);
      ensured(SSL_CTX_set_min_proto_version(context, TLS1_1_VERSION));
      ensured(SSL_CTX_set_max_proto_version(context, TLS1_1_VERSION));
    }
    const certified_key server = issue(shown);
    // The context takes references of its own, so server may go at the end of this function.
    ensured(SSL_CTX_use_cert_and_key(context, server.certificate.get(), server.key.get(), nullptr, 1));
    return context;
  }

  std::string file = std::filesystem::temp_directory_path() / "simulated_authority_XXXXXX";

 private:
  certified_key issue(identity shown) const {
    const char *const name = "Simulated gateway", *const both = "DNS:localhost,IP:127.0.0.1";
    switch (shown) {
      case identity::only_localhost:
        return {name, &root_, "DNS:localhost"};
      case identity::only_address:
        return {name, &root_, "IP:127.0.0.1"};
      case identity::other_name:
        return {name, &root_, "DNS:elsewhere.invalid"};
      case identity::expired:
        return {name, &root_, both, -day};
      case identity::unknown_authority: {
        // Its certificate is not in the published file, and it is needed no longer than the
        // signing takes.
        const certified_key stranger("Unknown authority");
        return {name, &stranger, both};
      }
      default:
        return {name, &root_, both};
    }
  }

  const pid_t owner_ = getpid();  // A forked child leaves the file alone.
  const certified_key root_{"Simulated authority"};
  std::mutex mutex_;
  // Indexed by identity, so only_tls_1_1 has to stay the last enumerator. Null means not made yet.
  SSL_CTX* contexts_[static_cast<int>(identity::only_tls_1_1) + 1] = {};
};

authority& the_authority() {
  static authority instance;
  return instance;
}

// The environment can be changed safely only while there is one thread.
[[maybe_unused]] const authority& made_before_main = the_authority();

}  // namespace

const std::string& authority_file() { return the_authority().file; }

SSL_CTX* server_context(identity shown) { return the_authority().context_for(shown); }

}  // namespace kolt::gateway_simulator
