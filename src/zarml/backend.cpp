// The connection and the timers around the state machine. Each connection has a thread that makes it and reads from it;
// from the first connection on, another serves the timers.
#include "zarml/backend.h"

#include "backend/event_backend.h"
#include "backend/terminal_settings.h"
#include "core/values.h"
#include "zarml/machine/machine.h"
#include "zarml/transport/endpoint.h"
#include "zarml/transport/frame.h"

namespace kolt {
namespace {

// The machine decides and this class carries it out. Requests go down to machine_, which gets this
// object as its line to open, close and send on; what the socket and timer threads find goes back
// to it through raise.
class backend_zarml final : public event_backend, private zarml_line {
 public:
  explicit backend_zarml(std::shared_ptr<terminal_data> data)
      : event_backend(std::move(data)), machine_(terminal, *this, timers_, notices) {}

 private:
  bool on_start(std::unique_ptr<completion> done, const request_arguments& arguments) override {
    return machine_.start(std::move(done), arguments);
  }
  void on_command(command_kind kind, const request_arguments& arguments) override { machine_.command(kind, arguments); }
  void on_disconnect() override { machine_.disconnect(); }
  payment_stage current_stage() const override { return machine_.stage(); }
  void on_dispose() noexcept override {
    // The timers stop last, so whatever the machine does to them while it is disposed comes before
    // the stop.
    machine_.dispose();
    timers_.stop();
  }

  void open() override {
    const ko_terminal_settings& settings = *terminal.settings;
    terminal.log->info("Connecting to terminal {}", settings.terminal_id);
    if (!timers_are_served_) spawn([this] { serve_timers(); });
    // Set only after spawn has returned: if that throws, the next open tries again. Later
    // connections share the one thread.
    timers_are_served_ = true;

    const auto line = std::make_shared<comm_endpoint>(comm_address{
        .connection_mode = settings.connection_mode,
        .terminal_id = settings.terminal_id->value,
        .ip = settings.connection_ip_string->value,
        .port = settings.connection_ip_port,
        .listen = settings.connection_listen == ko_c_bool_true,
        .listen_ip = settings.connection_listen_ip_string->value,
        .listen_port = settings.connection_listen_ip_port,
    });
    // The callbacks refer to the endpoint without owning it. That holds because the thread's
    // function below keeps the shared pointer until run has returned, even if close has dropped
    // endpoint_ meanwhile.
    const auto raises = [&](void (machine::*event)() noexcept) {
      return [this, event, &line = *line] {
        // This thread does not read while it handles an event, so the timers must not run on
        // against the terminal.
        const timers::standstill not_listening(timers_);
        raise_for(line, event);
      };
    };
    comm_callbacks callbacks{
        .on_connected = raises(&machine::connected),
        .on_connect_failed = raises(&machine::connect_failed),
        .on_disconnected = raises(&machine::disconnected),
        .on_message = [this, &line = *line](std::string_view frame) { message_received(line, frame); },
    };
    spawn([this, line, callbacks = std::move(callbacks)] { line->run(*terminal.log, callbacks); });
    endpoint_ = line;
  }

  void close() noexcept override {
    // endpoint_ is cleared before the stop, so what the old connection still reports no longer
    // matches in raise_for. A second close does nothing.
    if (endpoint_) std::exchange(endpoint_, nullptr)->stop();
  }

  void send(std::string_view document) override {
    // A document can be sent only between open and close.
    require(endpoint_ != nullptr);
    endpoint_->send_message(document);
  }

  // On the socket thread, which may still report after its connection has been given up.
  void raise_for(const comm_endpoint& line, std::invocable<machine&> auto event) {
    raise([&] {
      // Compared inside raise, when the event is handled, because the connection may have been
      // replaced since it arose. The address is proof enough: the reporting thread keeps its
      // endpoint alive, so a new one cannot have the same address.
      if (&line == endpoint_.get()) std::invoke(event, machine_);
    });
  }

  void message_received(const comm_endpoint& line, std::string_view frame) {
    // The first character tells the kind of frame and the document starts at the second. Other
    // kinds are passed over.
    if (frame.front() != frame_kind_xml) return;
    const timers::standstill not_listening(timers_);
    logger& log = *terminal.log;
    s_p_xml_node document;
    zarml_envelope envelope;
    // A document that cannot be parsed or classified ends as a result code here, so it does not
    // end the reading thread.
    const int32_t result = log.guard([&] {
      document = p_xml_node_create_string(frame.substr(1));
      p_xml_node_log(log, document);
      envelope = classify(document);
    });
    if (result == ko_c_rc_ok) return raise_for(line, [&](machine& m) { m.receive(document, envelope); });
    // Not the text itself: card data in it cannot be masked.
    log.warning("Unreadable document of {} bytes", frame.size() - 1);
    // The machine hears of it too, unless the connection has been given up.
    raise_for(line, &machine::response_invalid);
  }

  void serve_timers() {
    while (timers_.wait()) {
      std::optional<timers::standstill> sends_no_keep_alive;  // Lasts through the callbacks.
      raise([&] {
        // Asked first: the socket thread stops the timers only when it has taken the bytes.
        const bool peer_has_spoken = endpoint_ && endpoint_->has_unread_bytes();
        const std::optional<timer> expired = timers_.take_expired();
        // Waiting and taking are separate steps, so the timer may have been stopped or armed anew
        // in between.
        if (!expired) return;
        // Unread bytes may be the very answer that is being waited for. The time-out is put off by
        // 100 ms, again and again while bytes lie unread, and the machine does not hear of it.
        // Other timers are not put off.
        if (peer_has_spoken && is_time_out(*expired)) return timers_.arm(*expired, time_to_read);
        sends_no_keep_alive.emplace(timers_);
        machine_.expire(*expired);
      });
    }
  }

  static constexpr std::chrono::milliseconds time_to_read{100};

  // Must stay declared above machine_, which is handed it on construction: members are built in
  // this order and destroyed in reverse.
  timers timers_;
  bool timers_are_served_ = false;
  machine machine_;
  // The current connection, or null. Its thread shares the ownership.
  std::shared_ptr<comm_endpoint> endpoint_;
};

}  // namespace

std::shared_ptr<backend> backend_zarml_create(std::shared_ptr<terminal_data> terminal) {
  return std::make_shared<backend_zarml>(std::move(terminal));
}

}  // namespace kolt
