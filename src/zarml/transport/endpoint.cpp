#include "zarml/transport/endpoint.h"

#include <array>
#include <atomic>
#include <mutex>
#include <optional>

#include "zarml/transport/discovery.h"
#include "zarml/transport/frame.h"

namespace kolt {

// What the endpoint shares with its socket thread, which may outlive it.
class comm_endpoint::connection {
 public:
  void run(const comm_address& address, logger& log, const comm_callbacks& callbacks) {
    log.guard([&] { open(address, log); });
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

  void send(std::string_view frame) {
    require(connected_);
    try {
      require(send_all(line_, frame, clock::now() + send_limit));
    } catch (...) {
      // The terminal would take the next frame for the rest of this one.
      shut_down(line_);
      throw;
    }
  }

  void stop() noexcept {
    const std::lock_guard lock(mutex_);
    stopping_ = true;
    if (stop_opening_) stop_opening_->raise();
    shut_down(line_);
  }

 private:
  void open(const comm_address& address, logger& log) try {
    descriptor line = open_line(address, log, *stop_opening_);
    const std::lock_guard lock(mutex_);
    if (stopping_) return;
    line_ = std::move(line);
    connected_ = true;
    stop_opening_.reset();
  } catch (const stopped&) {
    trace::clear();
  }

  void read_frames(logger& log, const comm_callbacks& callbacks) {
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

  std::atomic<bool> stopping_ = false;
  std::atomic<bool> connected_ = false;  // From then on, line_ does not change.

  // Orders stop() and the arrival of the line. Never held while waiting.
  std::mutex mutex_;
  // Given up with that arrival, since ending the line wakes the thread as well: a terminal costs one descriptor.
  std::optional<event> stop_opening_{std::in_place};
  // Closed only with this object, so that nobody can be using its number when the system hands it out again.
  descriptor line_;
};

comm_endpoint::comm_endpoint(comm_address address, std::shared_ptr<logger> log, comm_callbacks callbacks)
    : connection_(std::make_shared<connection>()),
      thread_([shared = connection_, address = std::move(address), log = std::move(log),
               callbacks = std::move(callbacks)] { shared->run(address, *log, callbacks); }) {}

comm_endpoint::~comm_endpoint() { stop(); }

void comm_endpoint::send_message(std::string_view xml) {
  const traced scope;
  connection_->send(make_frame(xml));
}

void comm_endpoint::stop() noexcept { connection_->stop(); }

}  // namespace kolt
