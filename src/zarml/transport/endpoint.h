// One connection to a terminal. A thread of the owner's, the socket thread, makes it and reads from it.
#pragma once

#include <atomic>
#include <chrono>
#include <functional>
#include <mutex>
#include <optional>
#include <string_view>

#include "core/logger.h"
#include "platform/socket.h"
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

  explicit comm_endpoint(comm_address address) : address_(std::move(address)) {}

  // The socket thread's work, from connecting to the end of the line. Once.
  void run(logger& log, const comm_callbacks& callbacks);

  // On the caller's thread, one caller at a time. Fails without a line and for a document too long for a frame. A frame
  // that cannot be completed also ends the connection, and on_disconnected follows.
  void send_message(std::string_view xml);

  // Any thread. Whether the terminal has sent something that the socket thread has not taken yet.
  bool has_unread_bytes() const { return connected_ && kolt::has_unread_bytes(line_); }

  // Any thread; never waits. Ends the line, and leaves the listening port free for the next endpoint, wherever the
  // socket thread is. No further callback starts, but one that the socket thread has already decided on still runs: the
  // owner must be able to tell that it comes from an endpoint that it has given up.
  void stop() noexcept;

 private:
  void open(logger& log);
  const descriptor& listen(const socket_address& local);
  void close_listener() noexcept;
  void read_frames(logger& log, const comm_callbacks& callbacks);

  const comm_address address_;
  std::atomic<bool> stopping_ = false;
  std::atomic<bool> connected_ = false;  // From then on, line_ does not change.

  // Orders stop() with the listener's coming and going and with the arrival of the line. Never held while waiting.
  std::mutex mutex_;
  // Given up with that arrival, since ending the line wakes the thread as well: a terminal costs one descriptor.
  std::optional<event> stop_opening_{std::in_place};
  descriptor listener_;  // Only the socket thread changes it.
  // Closed only with this object, so that nobody can be using its number when the system hands it out again.
  descriptor line_;
};

}  // namespace kolt
