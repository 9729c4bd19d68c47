// One connection to a terminal, and the thread that makes it and reads from it.
#pragma once

#include <chrono>
#include <functional>
#include <memory>
#include <string_view>

#include "core/logger.h"
#include "platform/thread.h"
#include "zarml/transport/address.h"

namespace kolt {

// All four are needed, and run on the socket thread with no lock held. Unless the endpoint is stopped, the order is
// on_connect_failed alone, or on_connected, any number of on_message, and on_disconnected. A failure that leaves a
// callback is logged and ends the connection.
struct comm_callbacks {
  std::function<void()> on_connected, on_connect_failed, on_disconnected;
  // `frame` is never empty: it starts with the kind byte. A zero byte follows it.
  std::function<void(std::string_view frame)> on_message;
};

class comm_endpoint {
 public:
  // How long a send waits for a terminal that has stopped reading.
  static constexpr std::chrono::seconds send_limit{5};

  // Starts the socket thread, so a callback may come before this returns. The thread owns the callbacks and the logger
  // and lets go of them when it ends.
  comm_endpoint(comm_address address, std::shared_ptr<logger> log, comm_callbacks callbacks);
  // Stops, and waits for the socket thread unless called on it: hold no lock that a callback takes.
  ~comm_endpoint();

  // On the caller's thread, one caller at a time. Fails without a line and for a document too long for a frame. A frame
  // that cannot be completed also ends the connection, and on_disconnected follows.
  void send_message(std::string_view xml);

  // Any thread; never waits. Ends the line. No further callback starts, but one that the socket thread has already
  // decided on still runs: the owner must be able to tell that it comes from an endpoint that it has given up.
  void stop() noexcept;

  // Whether the caller is the socket thread.
  bool is_current() const { return thread_.is_current(); }

 private:
  class connection;
  std::shared_ptr<connection> connection_;
  thread thread_;
};

}  // namespace kolt
