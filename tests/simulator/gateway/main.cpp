// simulated_gateway: a healthy Merivo and Nubrel on a free port of 127.0.0.1, for trying the library without a
// contract. Prints one line, the environment that examples/gateways.c needs, and runs until it is told to end.

#include <fmt/format.h>
#include <signal.h>

#include <cstdio>

#include "simulator/gateway/scripted_gateway.h"

int main() try {
  using namespace kolt::gateway_simulator;
  // Waited for, because only an orderly end removes the authority's file.
  sigset_t endings;
  sigemptyset(&endings);
  for (const int each : {SIGHUP, SIGINT, SIGTERM}) sigaddset(&endings, each);
  pthread_sigmask(SIG_BLOCK, &endings, nullptr);

  const scripted_gateway gateway;
  const std::pair<const char*, std::string> environment[] = {
      {"SSL_CERT_FILE", authority_file()},
      {"MERIVO_URL", gateway.merivo_url()},
      {"MERIVO_TERMINAL_ID", known::merivo_terminal_id},
      {"MERIVO_CUSTOMER_ID", known::merivo_customer_id},
      {"MERIVO_CREDENTIALS", known::merivo_credentials},
      {"MERIVO_ALIAS", known::alias},
      {"NUBREL_URL", gateway.nubrel_url()},
      {"NUBREL_API_KEY", known::nubrel_api_key},
      {"NUBREL_API_SECRET", known::nubrel_api_secret},
      {"NUBREL_MERCHANT_ID", known::nubrel_merchant_id},
      {"NUBREL_PAYMENT_ID", known::nubrel_payment_id},
  };
  for (const auto& [name, value] : environment) fmt::print("{}={}\t", name, value);
  fmt::print("\n");
  std::fflush(stdout);
  int ending = 0;
  sigwait(&endings, &ending);
} catch (const std::exception& error) {
  fmt::print(stderr, "simulated_gateway: {}\n", error.what());
  return 1;
}
