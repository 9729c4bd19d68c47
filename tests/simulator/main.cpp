// simulated_terminal [PORT]: healthy payment terminals on 127.0.0.1, one for each connection, for trying the library
// without hardware. Prints the port, a free one unless given, and runs until it is killed.

#include <fmt/format.h>
#include <sys/socket.h>

#include <charconv>
#include <cstdio>
#include <cstring>
#include <thread>

#include "simulator/line.h"
#include "simulator/terminal.h"

namespace kolt::simulator {
namespace {

void serve(line connection, int id) try {
  terminal device(id);
  while (const auto xml = connection.read()) {
    const reply out = device.process(message(*xml));
    std::string bytes;
    for (const std::string& each : out.notifications) bytes += framed(each);
    if (!out.answer.empty()) bytes += framed(out.answer);
    connection.write(bytes);
  }
} catch (const std::exception& error) {
  fmt::print(stderr, "terminal {}: {}\n", id, error.what());
}

[[noreturn]] void run(uint16_t port) {
  allow_many_lines();
  const owned_descriptor listener = bind_loopback(port);
  checked(listen(listener.number(), SOMAXCONN), "listen");
  fmt::print("{}\n", port_of(listener));
  std::fflush(stdout);
  for (int id = terminal::first_id;;) {
    if (line connection(listener); connection.is_open()) std::thread(serve, std::move(connection), id++).detach();
  }
}

bool read_port(const char* text, uint16_t& port) {
  const auto [end, error] = std::from_chars(text, text + std::strlen(text), port);
  return error == std::errc() && *end == '\0';
}

}  // namespace
}  // namespace kolt::simulator

int main(int count, char** arguments) try {
  uint16_t port = 0;
  if (count > 2 || (count == 2 && !kolt::simulator::read_port(arguments[1], port))) {
    fmt::print(stderr, "usage: simulated_terminal [PORT]\n");
    return 2;
  }
  kolt::simulator::run(port);
} catch (const std::exception& error) {
  fmt::print(stderr, "simulated_terminal: {}\n", error.what());
  std::_Exit(1);  // The other threads still use the tables that exit() would destroy.
}
