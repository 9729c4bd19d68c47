// simulated_gateway: a healthy Merivo and Nubrel on a free port of 127.0.0.1, for trying the library without a
// contract. Prints one line: the port, Merivo's URL, Nubrel's URL, and the file for SSL_CERT_FILE. Runs until it is
// told to end. The credentials, the alias and the payment that it knows are in ledger.h.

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
  fmt::print("{} {} {} {}\n", gateway.port(), gateway.merivo_url(), gateway.nubrel_url(), authority_file());
  std::fflush(stdout);
  int ending = 0;
  sigwait(&endings, &ending);
} catch (const std::exception& error) {
  fmt::print(stderr, "simulated_gateway: {}\n", error.what());
  return 1;
}
