// The terminal's end of a TCP connection on loopback. A system call that should not fail throws std::system_error.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>

namespace kolt::simulator {

int checked(int result, const char* call);

class owned_descriptor {
 public:
  explicit owned_descriptor(int number = -1) : number_(number) {}
  owned_descriptor(owned_descriptor&& other) noexcept : number_(std::exchange(other.number_, -1)) {}
  owned_descriptor& operator=(owned_descriptor other) noexcept {
    std::swap(number_, other.number_);
    return *this;
  }
  ~owned_descriptor();

  int number() const { return number_; }
  explicit operator bool() const { return number_ >= 0; }

 private:
  int number_;
};

// Port 0 takes a free one. Several sockets may be bound to a port as long as only one listens. `flags` as for socket().
owned_descriptor bind_loopback(int port, int flags = 0);
int port_of(const owned_descriptor& socket);

// Lifts this process's limit of descriptors; the usual 1024 are too close to a thousand connections.
void allow_many_lines();

std::string framed(std::string_view xml);

class line {
 public:
  line() = default;
  // The next connection that waits at `listener`; not open when there is none.
  explicit line(const owned_descriptor& listener);

  bool is_open() const { return static_cast<bool>(socket_); }
  int number() const { return socket_.number(); }
  void close() { *this = {}; }

  void write(std::string_view bytes);
  // The next document. Nothing when the line has closed or, with MSG_DONTWAIT in `flags`, none is complete yet. Bytes
  // that are no proper frame close the line and come back as they are.
  std::optional<std::string> read(int flags = 0);

 private:
  owned_descriptor socket_;
  std::string input_;
};

}  // namespace kolt::simulator
