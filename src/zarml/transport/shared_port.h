// The UDP port on which terminals answer. Of several sockets on a port the system gives a datagram to one only, so the
// searches of a process share theirs. No thread serves them: each search watches them all and reads for everybody, so
// one that is held up deafens nobody. They close with the last user.
#pragma once

#include <functional>
#include <memory>

#include "platform/socket.h"

namespace kolt {

class shared_port {
 public:
  // `hear` gets every datagram that comes to any address of this machine. It runs on the thread of whichever user has
  // read it, under a lock that all of them need: it must not wait or log.
  shared_port(const socket_address& local, std::function<void(std::string_view)> hear);
  shared_port(const shared_port&) = delete;
  ~shared_port();

  // From the local address; if that is "any", on every network.
  void broadcast(std::string_view text, const socket_address& target) const;

  // Whoever finds this readable calls pass_on, which never waits. False when another user was quicker.
  const descriptor& readable() const;
  bool pass_on() const;

 private:
  struct common;

  const socket_address local_;
  const std::function<void(std::string_view)> hear_;
  std::shared_ptr<common> common_;
  const descriptor* sender_;
};

}  // namespace kolt
