// IPv4 sockets whose waits another thread can end. Every descriptor is closed on exec, no call raises SIGPIPE, and
// deadlines are on platform/clock.h. A failing system call throws.
#pragma once

#include <atomic>
#include <cstdint>
#include <map>
#include <span>
#include <string>
#include <string_view>
#include <utility>

#include "platform/clock.h"

namespace kolt {

// Both in the machine's own byte order.
struct socket_address {
  uint32_t ip = 0;
  uint16_t port = 0;

  auto operator<=>(const socket_address&) const = default;
};

class descriptor {
 public:
  descriptor() = default;
  explicit descriptor(int number) : number_(number) {}
  descriptor(descriptor&& other) noexcept : number_(std::exchange(other.number_, -1)) {}
  descriptor& operator=(descriptor other) noexcept {
    std::swap(number_, other.number_);
    return *this;
  }
  ~descriptor();

  int number() const { return number_; }
  explicit operator bool() const { return number_ >= 0; }

 private:
  int number_ = -1;
};

// Any thread may raise it, and it stays raised.
class event {
 public:
  event();
  void raise() const noexcept;
  bool is_raised() const { return raised_; }
  // False when the deadline came first.
  bool wait_until(clock::time_point deadline) const;
  const descriptor& readable() const { return descriptor_; }

 private:
  descriptor descriptor_;
  mutable std::atomic<bool> raised_ = false;
};

// Thrown by every function that takes a `stop` event, once that is raised. It is no failure and needs no report.
struct stopped {};

// False when the deadline came first.
bool wait_until_readable(const descriptor& source, clock::time_point deadline, const event& stop);
bool wait_until_readable(const descriptor& one, const descriptor& other, clock::time_point deadline, const event& stop);

// `host` is a dotted address, or a name, of whose addresses this is the first.
socket_address resolve(const std::string& host, int32_t port, const event& stop);
// The same for an address to bind, where the empty text means any of this machine's.
socket_address resolve_local(const std::string& host, int32_t port, const event& stop);

// TCP. Connected sockets send without delay.
descriptor connect_to(const socket_address& address, const event& stop);
// Tries the addresses of `host` in turn, all within the one deadline.
descriptor connect_to_any(const std::string& host, int32_t port, const event& stop, clock::time_point deadline);
descriptor listen_on(const socket_address& address);
// Never waits; answers no descriptor when the caller has hung up again.
descriptor accept_from(const descriptor& listener);
// False when the line broke or the deadline came; a part of `bytes` may have left.
bool send_all(const descriptor& line, std::string_view bytes, clock::time_point deadline, const event* stop = nullptr);
// Waits for some bytes. Empty when the line has ended, in whatever way.
std::string_view receive(const descriptor& line, std::span<char> buffer);
bool has_unread_bytes(const descriptor& line) noexcept;
// Ends the line, and with it the waits of send_all and receive. What had arrived can still be received.
// A listener gives up its port at once, which closing does not while a thread waits on it or a forked child has it.
void shut_down(const descriptor& line) noexcept;
// Before closing: what has not reached the peer yet never will. Otherwise the system goes on trying for minutes.
void give_up_unsent_bytes(const descriptor& line) noexcept;

// UDP sockets, with permission to broadcast, that are read as one.
class datagram_sockets {
 public:
  datagram_sockets();

  // The socket for this address, which is opened when first asked for. One caller at a time.
  const descriptor& open(const socket_address& local);

  // Any thread. A wait that is under way also notices the sockets that are opened meanwhile.
  const descriptor& readable() const { return watcher_; }
  // Any thread; never waits. Empty when there is none.
  std::string receive() const;

 private:
  descriptor watcher_;
  std::map<socket_address, descriptor> sockets_;
};

void send_datagram(const descriptor& socket, std::string_view text, const socket_address& target);
// Once from each address of this machine whose network has broadcasts; left to itself, the system takes the default
// route alone. False when nothing has left.
bool send_on_every_network(const descriptor& socket, std::string_view text, const socket_address& target);

}  // namespace kolt
