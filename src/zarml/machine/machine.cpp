/*
 * Turns application calls, line events and timer expiries into calls on the current state, and
 * gives the states the means to send messages, finish requests and drop the connection. At most
 * one request runs at a time: start stores it, the states send it or the steps that lead to it,
 * and complete or fail_running takes its completion out and reports the result. The last message
 * sent is kept, so it can go out again. However a connection ends, close_line resets the timers
 * and the answer tracking and puts the machine back into the disconnected state.
 */
#include "zarml/machine/machine.h"

#include "backend/terminal_settings.h"
#include "core/values.h"
#include "data/error.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {

using namespace std::chrono_literals;

machine::machine(terminal_data& data, zarml_line& connection, kolt::timers& clocks, notice_queue& application)
    : terminal(data), line(connection), timers(clocks), notices(application) {}

// Events.

bool machine::start(std::unique_ptr<completion> done, const request_arguments& arguments) {
  const traced scope;
  const request_kind_row& row = find_request_kind(done->kind);
  // A failure thrown in these first checks reaches the caller directly and no completion is
  // reported. A later refusal, except for a disallowed function, goes out through the completion
  // and start returns false.
  if (!row.needs.met_by(terminal)) fail(ko_c_rc_api_function_disallowed);
  if (application_waits()) fail(ko_c_rc_request_pending);
  request next(std::move(done), terminal, arguments);
  // The terms exist only once the request is built, so this check cannot join the earlier ones.
  if (next.terms.needs_commit && !state_->holds_payment() && terminal.notices.has_untold_approval()) {
    fail(ko_c_rc_request_pending);
  }

  int32_t verdict = running ? ko_c_rc_request_pending : state_->admit(*this, next);
  if (verdict == ko_c_rc_api_function_disallowed) fail(verdict);
  const int32_t guide = row.special.disabled_without;
  if (verdict == ko_c_rc_ok && guide && !terminal.has_guide(guide)) verdict = ko_c_rc_api_disabled_feature;
  if (verdict != ko_c_rc_ok) {
    notices.complete(std::move(next.done), terminal.refused(verdict));
    return false;
  }
  // Must be set before the event, because the states' start methods read m.running.
  running = std::move(next);
  raise(row.name, [&](const state& in) { in.start(*this); });
  return true;
}

void machine::command(command_kind kind, const request_arguments& arguments) {
  const traced scope;
  const command_row& row = find_command(kind);
  if (!row.needs.met_by(terminal)) fail(ko_c_rc_api_function_disallowed);
  const zarml_message notification = row.build(terminal, arguments);
  require(fits_a_frame(notification));
  if (application_waits() && !row.during_request) fail(ko_c_rc_request_pending);

  if (kind == command_kind::cancel || kind == command_kind::cancel2) {
    const int32_t result = raise(row.name, [&](const state& in) { in.cancel(*this, notification); });
    if (result != ko_c_rc_ok) fail(result);
    return;
  }
  bool sent = false;
  const int32_t result = raise(row.name, [&](const state& in) {
    if (!in.takes(kind)) fail(ko_c_rc_zarml_wrong_state);
    if (kind == command_kind::amt_adjustment) running->adjusted = true;
    sent = send_notification(notification);
    arm_keep_alive(timer::keep_alive_check);
  });
  // A failed send makes send_notification return false without throwing, so result can still be ok
  // here; the connection-lost code then stands in for it. Without must_go_out, neither a refusal
  // by the state nor a failed send is reported to the caller.
  if (row.must_go_out && !sent) fail(result != ko_c_rc_ok ? result : ko_c_rc_api_connection_lost_terminal);
}

void machine::disconnect() {
  // Runs before the state acts, so a pending request ends with the cancel code even if the state
  // then refuses to disconnect.
  fail_running(ko_c_rc_api_cancel_ecr);
  const int32_t result = raise("disconnect", [&](const state& in) { in.disconnect(*this); });
  if (result != ko_c_rc_ok) fail(result);
}

void machine::dispose() noexcept {
  if (running) notices.abandon(take_completion());
  close_line();
}

payment_stage machine::stage() const {
  if (running && is_part_of_payment(running->row->kind)) return payment_stage::under_way;
  return state_->holds_payment() ? payment_stage::held : payment_stage::none;
}

void machine::connected() noexcept {
  raise("connected", [&](const state&) {
    // Has to precede the change of state: logged_out::enter carries on with whatever is still
    // running, and would start a login for a plain connect request.
    complete(ko_c_rk_connect);
    go(sms_zm_logged_out());
  });
}

void machine::connect_failed() noexcept {
  constexpr int32_t code = ko_c_rc_api_connect_fail_terminal;
  raise("connect_failed", [&](const state&) {
    // The connection has a completion of its own, whoever asked for it, and that one has no error object.
    if (running->row->kind == ko_c_rk_connect) {
      notices.complete(take_completion(), {code});
    } else {
      notices.complete(std::make_unique<completion>(ko_c_rk_connect), {code});
      fail_running(code);
    }
    close_line();
  });
}

void machine::disconnected() noexcept {
  log_event("disconnected");
  fail_running(ko_c_rc_kolt_communication_failure);
  end_connection(ko_c_rc_kolt_communication_failure);
}

void machine::response_invalid() noexcept {
  log_event("response_invalid");
  drop_for_invalid_answer();
}

void machine::expire(timer which) noexcept {
  if (which == timer::request) {
    raise("timeout", [&](const state& in) { in.timeout(*this); });
  } else if (which == timer::keep_alive_check) {
    // Armed again before the early return, so the checks go on through phases in which nothing is
    // sent.
    arm_keep_alive(which);
    if (sleeping_ || !state_->keeps_alive()) return;
    raise("keep_alive_timer", [&](const state&) { send_notification(p_zm_notification_keep_alive{}); });
  } else if (which == timer::wakeup_disconnect || (state_->keeps_alive() && (!sleeping_ || awaiting_answer_))) {
    log_event("keep_alive_timeout");
    fail_running(ko_c_rc_api_connection_lost_terminal);
    end_connection(ko_c_rc_api_connection_lost_terminal);
  }
}

void machine::log_event(const char* event) noexcept {
  if (!terminal.log->wants(ko_c_ll_finest)) return;
  attempt([&] { terminal.log->finest("Event {} on state sms_zm_{}", event, state_->name(position)); });
}

void machine::go(const state& next) {
  // Set before enter, which may itself call go: any_hub can move straight on to wakeup. After go
  // returns, state_ need not be next.
  state_ = &next;
  next.enter(*this);
}

// Sending.

void machine::send(zarml_message message) {
  message.set_sequence_number(next_sequence_number_);
  // INT32_MAX is still used, then counting resumes at 1, which avoids signed overflow and skips 0.
  next_sequence_number_ = next_sequence_number_ == INT32_MAX ? 1 : next_sequence_number_ + 1;
  sent_ = std::move(message);
  transmit(*sent_);
}

bool machine::send_or_refuse(zarml_message message) {
  if (!fits_a_frame(message)) {
    terminal.log->guard([] { fail(ko_c_rc_invalid_argument); });
    fail_running(ko_c_rc_invalid_argument);
    return false;
  }
  send(std::move(message));
  return true;
}

void machine::send_and_wait(const request_kind_row& row) {
  // A message already built for the running request is sent as it is. A step towards it, such as
  // an activation before a purchase, is built here without arguments.
  if (running->row == &row && running->message) {
    send(*running->message);
  } else if (!send_or_refuse(row.build(terminal, {}))) {
    return;
  }
  // Stored before go, since the next state's name and enter read the position.
  position = {row.special.home.value_or(position.home), &row};
  go(row.special.waits_in());
}

// Goes out as a new message with a fresh sequence number, whereas repeat keeps the number and
// raises the repeat count.
void machine::send_again() { send(*sent_); }

void machine::repeat() {
  sent_->set_repeat(repetitions() + 1);
  transmit(*sent_);
}

void machine::abandon_answer() {
  // The number is remembered only if an answer was still due.
  if (std::exchange(awaiting_answer_, false)) abandoned_sequence_number_ = sent_->sequence_number();
}

void machine::transmit(const zarml_message& message) {
  const traced scope;
  p_xml_node_log(*terminal.log, message.node());
  line.send(message.to_string());
  awaiting_answer_ = true;
  arm_keep_alive(timer::keep_alive_check);
  if (sleeping_) arm_keep_alive(timer::keep_alive_disconnect);  // Its silence counts from now on.
}

bool machine::send_notification(const zarml_message& notification) {
  p_xml_node_log(*terminal.log, notification.node());
  const std::string document = notification.to_string();
  return attempt([&] { line.send(document); }) == ko_c_rc_ok;
}

void machine::arm_keep_alive(timer which) {
  if (terminal.settings->enabled_keep_alive != ko_c_bool_true) return;
  timers.arm(which, which == timer::keep_alive_check ? 10s : 22s);
}

// Ending requests.

void machine::complete(ko_c_request_kind kind, ref<object> response) {
  // A login made on behalf of another request gets a completion of its own, and that request keeps
  // running.
  const bool is_running = running && running->row->kind == kind;
  notices.complete(is_running ? take_completion() : std::make_unique<completion>(kind),
                   {.response = std::move(response)});
}

void machine::fail_running(int32_t code) noexcept {
  if (running) notices.complete(take_completion(), terminal.failed(code));
}

void machine::fail_running(const s_p_xml_node& error_answer) {
  const ref<ko_kolt_error> error = read_error_answer(terminal, error_answer);
  if (running) notices.complete(take_completion(), {.result = error->result_code, .error = error});
}

std::unique_ptr<completion> machine::take_completion() noexcept {
  // Moved out first, because the reset destroys the request that owns it.
  std::unique_ptr<completion> done = std::move(running->done);
  running.reset();
  return done;
}

// Ending the connection.

void machine::close_line() noexcept {
  // Leaves the running request alone, so callers must finish it themselves; otherwise start would
  // keep answering that a request is pending.
  line.close();
  timers.cancel_all();
  awaiting_answer_ = sleeping_ = false;
  abandoned_sequence_number_.reset();
  state_ = &sms_zm_disconnected();
}

void machine::end_connection(int32_t reason) noexcept {
  close_line();
  terminal.set_disconnected_status();
  logger& log = *terminal.log;
  // Guarded separately, so a failure in one notification does not hold back the other.
  log.guard([&] { notices.notify(&ko_terminal_listener_record::terminal_status_changed); });
  log.guard([&] { notices.notify(&ko_terminal_listener_record::disconnected, reason); });
}

void machine::drop_for_invalid_answer() noexcept {
  // Here the disconnection is reported before the failed request; give_up does it the other way
  // round.
  end_connection(ko_c_rc_ok);
  fail_running(ko_c_rc_api_invalid_answer);
}

void machine::give_up() noexcept {
  fail_running(ko_c_rc_api_connection_lost_terminal);
  end_connection(ko_c_rc_ok);
}

int32_t machine::transaction_status() const {
  return terminal.facts.get(&terminal_facts::terminal_status)->transaction_status;
}
int32_t machine::management_status() const {
  return terminal.facts.get(&terminal_facts::terminal_status)->management_status;
}

}  // namespace kolt
