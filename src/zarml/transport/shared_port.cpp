#include "zarml/transport/shared_port.h"

#include <mutex>
#include <vector>

namespace kolt {

struct shared_port::common : std::enable_shared_from_this<common> {
  // Guards `current`, `users` and the opening of sockets.
  static inline constinit std::mutex mutex;
  // Null without users. No smart pointer, which would be destroyed at exit under a thread that is still running out.
  static inline constinit common* current = nullptr;

  datagram_sockets sockets;
  std::vector<const shared_port*> users;
};

shared_port::shared_port(const socket_address& local, std::function<void(std::string_view)> hear)
    : local_(local), hear_(std::move(hear)) {
  const std::lock_guard lock(common::mutex);
  common_ = common::current ? common::current->shared_from_this() : std::make_shared<common>();
  // Only a socket for any address hears broadcasts. The one for the local address keeps its answers from going to
  // another process that searches from another address.
  common_->sockets.open({.port = local.port});
  sender_ = &common_->sockets.open(local);
  common_->users.push_back(this);
  common::current = common_.get();
}

shared_port::~shared_port() {
  const std::lock_guard lock(common::mutex);
  std::erase(common_->users, this);
  if (common_->users.empty()) common::current = nullptr;
  common_.reset();  // Under the lock, so that the next search meets no old socket.
}

void shared_port::broadcast(std::string_view text, const socket_address& target) const {
  if (local_.ip != 0 || !send_on_every_network(*sender_, text, target)) send_datagram(*sender_, text, target);
}

const descriptor& shared_port::readable() const { return common_->sockets.readable(); }

bool shared_port::pass_on() const {
  const std::string text = common_->sockets.receive();
  if (text.empty()) return false;
  const std::lock_guard lock(common::mutex);
  for (const shared_port* user : common_->users) user->hear_(text);
  return true;
}

}  // namespace kolt
