// The backend for a payment terminal: the mutex, the threads and the connection around the state machine.
//
// Three kinds of thread meet here: the application's, the socket thread of the connection, and the timer thread. Each
// comes in through an `entry`, runs one event to its end, and tells the listeners what came of it before it leaves.
//
// The logger's lock comes after the mutex. A publish function holds that lock, so no entry is made from there.
#include <list>

#include "backend/backend.h"
#include "backend/terminal_settings.h"
#include "zarml/machine/machine.h"
#include "platform/thread.h"
#include "zarml/transport/endpoint.h"
#include "zarml/transport/frame.h"
#include "core/values.h"

namespace kolt {
namespace {

class backend_zarml final : public backend, private zarml_line, public std::enable_shared_from_this<backend_zarml> {
 public:
  explicit backend_zarml(std::shared_ptr<terminal_data> terminal)
      : terminal_(std::move(terminal)), outbox_(terminal_->handle), machine_(*terminal_, *this, timers_, outbox_) {}

  void start_timer_thread() {
    timer_thread_ = std::make_unique<thread>([self = shared_from_this()] {
      while (self->timers_.wait()) self->expire_timer();
      const entry finishes_disposing(*self);
    });
  }

  void start(ko_c_request_kind kind, const request_arguments& arguments) override {
    const request_entry inside(*this);
    machine_.start(kind, arguments, nullptr);
  }

  ref<object> call(ko_c_request_kind kind, const request_arguments& arguments) override {
    wait_record caller;
    {
      const request_entry inside(*this);
      // From a callback: the answer could only be received after that has returned.
      if (inside.is_nested()) fail(ko_c_rc_zarml_wrong_state);
      machine_.start(kind, arguments, &caller);
    }
    outcome ending = caller.wait();
    if (ending.result != ko_c_rc_ok) fail(ending.result);
    return std::move(ending.response);
  }

  void command(command_kind kind, const request_arguments& arguments) override {
    const request_entry inside(*this);
    machine_.command(kind, arguments);
  }

  void disconnect() override {
    const request_entry inside(*this);
    machine_.disconnect();
  }

  void dispose() noexcept override {
    std::optional<entry> inside;
    if (!logger::is_publishing()) inside.emplace(*this);
    outbox_.close();
    disposed_ = true;
    // The rest is done as an entry ends: this one, or else the timer thread's last.
    timers_.stop();
  }

  void add_listener(ref<ko_terminal_listener> listener) override { outbox_.add_listener(std::move(listener)); }
  void remove_listener(const ko_terminal_listener* listener) override { outbox_.remove_listener(listener); }

 private:
  // A thread's stay inside: one event, under the mutex. The thread holds a reference to the backend throughout.
  //
  // The outermost entry of a thread delivers the notices, still under the mutex, so that they keep their order and
  // whoever comes next finds them told. A callback may enter again, since the event is over by then. A receipt
  // formatter runs in the middle of an event: all that it can do from there is to dispose.
  //
  // Threads whose work has ended are joined by the next outermost entry, after it has let the mutex go. An entry that
  // came too late to act joins nobody, as it may itself be the thread that another is waiting for.
  class entry {
   public:
    explicit entry(backend_zarml& backend, std::optional<uint64_t> connection = std::nullopt) noexcept
        : backend_(backend),
          lock_(backend.mutex_),
          too_late_(backend.disposed_ || (connection && connection != backend.current_connection_)),
          nested_(std::exchange(backend.entered_, true)),
          interrupts_event_(std::exchange(backend.in_event_, true)) {}

    ~entry() {
      if (interrupts_event_) return;
      if (backend_.disposed_) backend_.machine_.dispose();
      backend_.in_event_ = false;
      if (nested_) return;
      backend_.outbox_.deliver();
      backend_.entered_ = false;
      if (!too_late_) join_ended_threads();
    }

    bool too_late() const { return too_late_; }
    bool is_nested() const { return nested_; }
    bool interrupts_event() const { return interrupts_event_; }

   private:
    void join_ended_threads() {
      std::unique_ptr<thread> timer_thread;
      std::list<comm_endpoint> endpoints = std::exchange(backend_.closed_endpoints_, {});
      if (backend_.disposed_) {
        timer_thread = std::move(backend_.timer_thread_);
      } else if (const auto own =
                     std::find_if(endpoints.begin(), endpoints.end(), std::mem_fn(&comm_endpoint::is_current));
                 own != endpoints.end()) {
        backend_.closed_endpoints_.splice(backend_.closed_endpoints_.end(), endpoints, own);
      }
      lock_.unlock();
    }

    backend_zarml& backend_;
    std::unique_lock<std::recursive_mutex> lock_;
    const bool too_late_, nested_, interrupts_event_;
  };

  // For what the application asks of the terminal; fails where that cannot be done now.
  class request_entry : public entry {
   public:
    explicit request_entry(backend_zarml& backend, ko_trace_point at = here()) : entry(unless_publishing(backend, at)) {
      require(!too_late(), at);
      if (interrupts_event()) fail(ko_c_rc_request_pending, at);
    }

   private:
    static backend_zarml& unless_publishing(backend_zarml& backend, ko_trace_point at) {
      if (logger::is_publishing()) fail(ko_c_rc_request_pending, at);
      return backend;
    }
  };

  void expire_timer() {
    const entry inside(*this);
    const std::optional<timer> expired = timers_.take_expired();
    if (expired && !inside.too_late()) machine_.expire(*expired);
  }

  // On the socket thread, which may still report after its connection has been given up.
  void raise_for(uint64_t connection, std::invocable<machine&> auto event) {
    const entry inside(*this, connection);
    if (!inside.too_late()) std::invoke(event, machine_);
  }

  void message_received(uint64_t connection, std::string_view frame) {
    if (frame.front() != frame_kind_xml) return;
    logger& log = *terminal_->log;
    s_p_xml_node document;
    zarml_envelope envelope;
    const int32_t result = log.guard([&] {
      document = p_xml_node_create_string(frame.substr(1));
      p_xml_node_log(log, document);
      envelope = classify(document);
    });
    if (result == ko_c_rc_ok) return raise_for(connection, [&](machine& m) { m.receive(document, envelope); });
    // Not the text itself: card data in it cannot be masked.
    log.warning("Unreadable document of {} bytes", frame.size() - 1);
    raise_for(connection, &machine::response_invalid);
  }

  void open() override {
    const ko_terminal_settings& settings = *terminal_->settings;
    terminal_->log->info("Connecting to terminal {}", settings.terminal_id);
    const uint64_t connection = current_connection_;
    const auto raises = [self = shared_from_this(), connection](auto event) {
      return [=] { self->raise_for(connection, event); };
    };
    endpoint_.emplace_back(
        comm_address{
            .connection_mode = settings.connection_mode,
            .terminal_id = settings.terminal_id->value,
            .ip = settings.connection_ip_string->value,
            .port = settings.connection_ip_port,
            .listen = settings.connection_listen == ko_c_bool_true,
            .listen_ip = settings.connection_listen_ip_string->value,
            .listen_port = settings.connection_listen_ip_port,
        },
        terminal_->log,
        comm_callbacks{
            .on_connected = raises(&machine::connected),
            .on_connect_failed = raises(&machine::connect_failed),
            .on_disconnected = raises(&machine::disconnected),
            .on_message = [self = shared_from_this(),
                           connection](std::string_view frame) { self->message_received(connection, frame); },
        });
  }

  void close() noexcept override {
    if (endpoint_.empty()) return;
    endpoint_.front().stop();
    closed_endpoints_.splice(closed_endpoints_.end(), endpoint_);
    ++current_connection_;
  }

  void send(std::string_view document) override {
    require(!endpoint_.empty());
    endpoint_.front().send_message(document);
  }

  const std::shared_ptr<terminal_data> terminal_;
  timers timers_;
  std::atomic<bool> disposed_ = false;

  std::recursive_mutex mutex_;  // Guards all below.
  outbox outbox_;
  machine machine_;
  bool entered_ = false, in_event_ = false;
  uint64_t current_connection_ = 0;
  // At most one is open. Lists, so that closing moves it without needing memory.
  std::list<comm_endpoint> endpoint_, closed_endpoints_;
  std::unique_ptr<thread> timer_thread_;
};

}  // namespace

std::shared_ptr<backend> backend_zarml_create(std::shared_ptr<terminal_data> terminal) {
  auto created = std::make_shared<backend_zarml>(std::move(terminal));
  created->start_timer_thread();
  return created;
}

}  // namespace kolt
