// The state machine of one terminal connection: the events that drive it, and the actions that its states take.
// It has no lock and no thread; the backend calls it under its mutex, one event at a time.
#pragma once

#include "backend/backend.h"
#include "data/terminal_information.h"
#include "platform/timers.h"
#include "zarml/machine/request.h"

namespace kolt {

// The connection, as the machine sees it. What becomes of open() arrives as the event connected or connect_failed.
class zarml_line {
 public:
  virtual void open() = 0;
  virtual void close() noexcept = 0;
  virtual void send(std::string_view document) = 0;

 protected:
  ~zarml_line() = default;
};

class machine {
 public:
  machine(terminal_data& data, zarml_line& connection, kolt::timers& clocks, notice_queue& application);

  // Events from the application, as backend/backend.h describes them.
  bool start(std::unique_ptr<completion> done, const request_arguments& arguments);
  void command(command_kind kind, const request_arguments& arguments);
  void disconnect();
  void dispose() noexcept;
  payment_stage stage() const;

  // Events from the line and the timers.
  void connected() noexcept;
  void connect_failed() noexcept;
  void disconnected() noexcept;
  void receive(const s_p_xml_node& document, const zarml_envelope& envelope) noexcept;
  void response_invalid() noexcept;
  void expire(timer which) noexcept;

  // The rest is for the states.

  void go(const state& next);

  // Numbers a request and sends it; its answer is the one awaited from now on.
  void send(zarml_message message);
  // The same for one that is built only now, from properties of any size. If it is too long for a frame, the running
  // request is refused instead, and the answer is false.
  bool send_or_refuse(zarml_message message);
  // Sends the request of a kind and goes to the state that waits for its answer. It is the running request itself, or a
  // step on its way. One that is refused leaves the machine where it is.
  void send_and_wait(const request_kind_row& row);
  // The request that was sent last: under a new number, or under the same with its "Repeat" count raised.
  void send_again();
  void repeat();
  int64_t repetitions() const { return sent_->repeat().value_or(0); }
  // Goes on without the answer to that request, and ignores it should it still come.
  void abandon_answer();
  // False for one that the line did not take. That is no failure of the event: the line's end is reported anyway.
  bool send_notification(const zarml_message& notification);

  // Runs a reader of the terminal's answer. When that fails, so does the running request, with "invalid answer".
  template <class Reader>
  auto read(Reader reader, const s_p_xml_node& answer) {
    try {
      return reader(terminal, answer);
    } catch (...) {
      fail_running(ko_c_rc_api_invalid_answer);
      throw;
    }
  }

  // Tells of a success, which ends the running request if it is of that kind and else was a step on its way.
  void complete(ko_c_request_kind kind, ref<object> response = nullptr);
  // Both do nothing when no request runs.
  void fail_running(int32_t code) noexcept;
  void fail_running(const s_p_xml_node& error_answer);

  // Closes the line, tells the listeners why, and goes to disconnected. A request that still runs is the caller's to
  // end.
  void end_connection(int32_t reason) noexcept;
  // After an answer that nothing can be made of.
  void drop_for_invalid_answer() noexcept;
  // The error state: what is left when a handler has failed.
  void give_up() noexcept;

  // As the terminal last reported them.
  int32_t transaction_status() const;
  int32_t management_status() const;
  // All 0 until they are known, which they are from the first login on.
  ko_terminal_features features() const {
    return terminal.facts.get(&terminal_facts::features).value_or(ko_terminal_features{});
  }
  bool must_wake_up() const { return sleeping_ && terminal.has_feature(&ko_terminal_features::wake_up_possible); }

  terminal_data& terminal;
  zarml_line& line;
  kolt::timers& timers;
  notice_queue& notices;
  state_parameters position;
  std::optional<request> running;

 private:
  // The event runner. Answers the code of a refusal, else ko_c_rc_ok, also when the handler failed and the machine gave
  // up.
  template <class Handler>
  int32_t raise(const char* event, Handler handler) noexcept {
    const state& in = *state_;
    const state_parameters parameters = position;
    log_event(event);
    const int32_t result = terminal.log->guard([&] { handler(in); });
    if (result == ko_c_rc_ok || result == ko_c_rc_zarml_wrong_state || result == ko_c_rc_request_pending) return result;
    attempt([&] {
      terminal.log->warning("Sending event {} failed on state sms_zm_{} with result code {}", event,
                            in.name(parameters), result);
    });
    give_up();
    return ko_c_rc_ok;
  }
  void log_event(const char* event) noexcept;

  // receiver.cpp
  void receive_response(const s_p_xml_node& document, const zarml_envelope& envelope) noexcept;
  void receive_notification(const s_p_xml_node& document, const zarml_envelope& envelope) noexcept;
  void receive_status(const s_p_xml_node& document);

  bool application_waits() const { return running && !running->automatic; }
  // Of the running request, which ends with this.
  std::unique_ptr<completion> take_completion() noexcept;
  void transmit(const zarml_message& message);
  void arm_keep_alive(timer which);
  void close_line() noexcept;

  const state* state_ = &sms_zm_disconnected();
  int64_t next_sequence_number_ = 0;
  std::optional<zarml_message> sent_;
  bool awaiting_answer_ = false;
  std::optional<int64_t> abandoned_sequence_number_;
  bool sleeping_ = false;
  bool busy_since_idle_ = false;
};

}  // namespace kolt
