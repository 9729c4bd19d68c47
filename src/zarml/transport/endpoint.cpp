#include "zarml/transport/endpoint.h"

#include <array>

#include "zarml/transport/discovery.h"
#include "zarml/transport/frame.h"

namespace kolt {

void comm_endpoint::run(logger& log, const comm_callbacks& callbacks) {
  log.guard([&] { open(log); });
  close_listener();
  if (stopping_) return;
  if (!connected_) {
    log.guard(callbacks.on_connect_failed);
    return;
  }
  log.guard([&] {
    callbacks.on_connected();
    read_frames(log, callbacks);
  });
  shut_down(line_);
  if (!stopping_) log.guard(callbacks.on_disconnected);
}

void comm_endpoint::send_message(std::string_view xml) {
  const traced scope;
  const std::string frame = make_frame(xml);
  require(connected_);
  try {
    require(send_all(line_, frame, clock::now() + send_limit));
  } catch (...) {
    // The terminal would take the next frame for the rest of this one.
    shut_down(line_);
    throw;
  }
}

void comm_endpoint::stop() noexcept {
  const std::lock_guard lock(mutex_);
  stopping_ = true;
  if (stop_opening_) stop_opening_->raise();
  shut_down(listener_);
  shut_down(line_);
}

void comm_endpoint::open(logger& log) try {
  descriptor line = open_line(address_, log, *stop_opening_, std::bind_front(&comm_endpoint::listen, this));
  const std::lock_guard lock(mutex_);
  if (stopping_) return;
  line_ = std::move(line);
  connected_ = true;
  stop_opening_.reset();
} catch (...) {
  // Not `stopped` alone: accepting fails on a listener that has just been shut down.
  if (!stopping_) throw;
  trace::clear();
}

const descriptor& comm_endpoint::listen(const socket_address& local) {
  const std::lock_guard lock(mutex_);
  if (stopping_) throw stopped();
  return listener_ = listen_on(local);
}

void comm_endpoint::close_listener() noexcept {
  const std::lock_guard lock(mutex_);
  shut_down(listener_);
  listener_ = {};
}

void comm_endpoint::read_frames(logger& log, const comm_callbacks& callbacks) {
  frame_reader reader;
  std::array<char, 4096> buffer;
  for (std::string_view input; !stopping_;) {
    if (!input.empty()) {
      if (const auto frame = reader.read(input); frame && !stopping_) callbacks.on_message(*frame);
    } else if (input = receive(line_, buffer); input.empty() && !stopping_) {
      log.warning("Failed to read from terminal");
      fail(ko_c_rc_api_connection_lost_terminal);
    }
  }
}

}  // namespace kolt
