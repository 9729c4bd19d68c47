/*
 * Runs requests against a payment gateway over HTTP as a chain of steps, one request at a time.
 * begin stores the request in running_ and runs the first step; exchange or hold_payment then
 * leaves a wait in waiting_, and a spawned task brings the answer or the timeout back through
 * end_wait, which runs the stored step. The chain ends in complete or fail_request, both by way of
 * end_request. A success recorded in success_ outranks any later failure.
 */
#include "gateway/gateway_backend.h"

#include "data/error.h"

namespace kolt {
namespace {

constexpr std::chrono::seconds exchange_limit{30};

const char* name_of(gateway_event kind) {
  // The names are picked by the enumerator's number, so their order has to match gateway_event.
  return std::array{"response_request", "response_error", "response_invalid", "timeout"}[static_cast<size_t>(kind)];
}

}  // namespace

gateway_backend::gateway_backend(std::shared_ptr<terminal_data> data, dialect spoken, gateway_url where,
                                 std::shared_ptr<const http_client> client)
    : event_backend(std::move(data)), url(std::move(where)), dialect_(spoken), client_(std::move(client)) {}

// Events from the application.

bool gateway_backend::on_start(std::unique_ptr<completion> done, const request_arguments& arguments) {
  const traced scope;
  const ko_c_request_kind kind = done->kind;
  const bool concerns_shift = kind == ko_c_rk_activate || kind == ko_c_rk_deactivate;
  if (concerns_shift || kind == ko_c_rk_connect || kind == ko_c_rk_login || kind == ko_c_rk_logout) {
    // shift_response reads the completion, so it has to run before the completion is moved away.
    // These requests end here without an exchange with the gateway.
    outcome ending{.response = concerns_shift ? shift_response(*done) : nullptr};
    notices.complete(std::move(done), std::move(ending));
    return true;
  }
  const auto* transaction = std::get_if<transaction_arguments>(&arguments);
  // Fails before on_request, so nothing of such a transaction is sent.
  if (transaction && (transaction->amount_tip || transaction->amount_cashback)) fail(ko_c_rc_api_function_disallowed);
  return on_request(std::move(done), arguments);
}

void gateway_backend::on_disconnect() { notices.notify(&ko_terminal_listener_record::disconnected, ko_c_rc_ok); }

payment_stage gateway_backend::current_stage() const {
  // A running payment request comes before a held payment, so a payment being held while its next
  // request runs counts as under way.
  if (running_ && is_part_of_payment(running_->kind)) return payment_stage::under_way;
  return holds_payment() ? payment_stage::held : payment_stage::none;
}

void gateway_backend::on_dispose() noexcept {
  // The wait goes first, so that a late answer finds no step to run. A request without a recorded
  // success is abandoned, while one with success_ set is left for end_request, which reports that
  // success.
  stop_waiting();
  if (running_ && !success_) notices.abandon(std::move(running_));
  end_request({});
}

void gateway_backend::stop_at_once() noexcept {
  // Goes through its own weak handle and leaves waiting_ alone. If the exchange is already gone,
  // lock gives nothing and no stop is raised.
  if (const std::shared_ptr<event> stop = last_exchange_.get().lock()) stop->raise();
}

void gateway_backend::require_no_request(ko_trace_point at) const {
  if (running_) fail(ko_c_rc_request_pending, at);
}

bool gateway_backend::begin(std::unique_ptr<completion> done, const char* event, const step& first) {
  // Read before stop_waiting clears the wait, because the log names the state in which the event
  // arrived.
  const char* state = waiting_ ? waiting_->state : "idle";
  stop_waiting();
  running_ = std::move(done);
  run_event(event, state, first);
  return true;
}

bool gateway_backend::refuse(std::unique_ptr<completion> done, int32_t code) {
  notices.complete(std::move(done), terminal.refused(code));
  return false;
}

void gateway_backend::run_event(const char* event, const char* state, const step& handler) noexcept {
  logger& log = *terminal.log;
  log.finest("Event {} on state {}{}", event, dialect_.state_prefix, state);
  // A failing step does not throw past this point. Its wait is stopped and the request ends as a
  // communication failure, whatever the code was; if the step had already ended the request,
  // fail_request changes nothing.
  const int32_t result = log.guard(handler);
  if (result == ko_c_rc_ok) return;
  log.warning("Sending event {} failed on state {}{} with result code {}", event, dialect_.state_prefix, state, result);
  stop_waiting();
  fail_request(ko_c_rc_kolt_communication_failure);
}

// Waiting.

void gateway_backend::exchange(const char* state, std::string request, answer_step take_answer,
                               std::optional<std::chrono::seconds> time_limit) {
  const traced scope;
  // A caller's limit counts up to 30 seconds. With 10 the deadline is 10 seconds away and passing
  // it is a timeout event; with 45 it is 30 seconds away and passing it stays a response_error.
  const bool own_limit = time_limit && *time_limit <= exchange_limit;
  const clock::time_point deadline = clock::now() + (own_limit ? *time_limit : exchange_limit);
  const auto stop = std::make_shared<event>();
  // Stored before is_disposed() is asked, so a stop_at_once that comes between the two still finds
  // this exchange.
  last_exchange_.update([&](std::weak_ptr<event>& last) { last = stop; });
  if (is_disposed()) stop->raise();  // During this event.
  spawn([this, stop, deadline, own_limit, text = std::move(request)] {
    gateway_answer answer = ask(text, deadline, *stop);
    // An error status that came with a document is an answer, even past the deadline, and must not
    // turn into a timeout.
    const bool unanswered = answer.kind == gateway_event::response_error && !answer.document;
    if (unanswered && own_limit && clock::now() >= deadline) answer.kind = gateway_event::timeout;
    end_wait(*stop, answer);
  });
  // Set after spawn, so if spawn throws, no wait is left that nothing would end.
  waiting_ = wait{.state = state, .take_answer = std::move(take_answer), .stop = stop};
}

void gateway_backend::hold_payment(const char* state, std::chrono::seconds time_limit, step on_timeout) noexcept {
  // Needs a running request. The wait is in place before the timer is started, so if starting it
  // fails, the payment is still held, but without a timeout.
  running_->awaits_commit = true;
  waiting_ = wait{.state = state, .on_timeout = std::move(on_timeout)};
  terminal.log->guard([&] {
    waiting_->stop = std::make_shared<event>();
    spawn([this, stop = waiting_->stop, deadline = clock::now() + time_limit] {
      if (!stop->wait_until(deadline)) end_wait(*stop, {gateway_event::timeout});
    });
  });
}

void gateway_backend::stop_waiting() noexcept {
  // A held payment whose timer could not be set up may have no stop event, hence the second test.
  if (waiting_ && waiting_->stop) waiting_->stop->raise();
  waiting_.reset();
}

gateway_answer gateway_backend::ask(std::string_view request, clock::time_point deadline,
                                    const event& stop) const noexcept {
  logger& log = *terminal.log;
  std::optional<http_answer> received;
  log.guard([&] {
    try {
      received = client_->hrq_request(url, request, deadline, stop, log);
    } catch (const stopped&) {
      trace::clear();
    }
  });
  if (!received) return {};

  const bool success = received->status >= 200 && received->status <= dialect_.last_success_status;
  const int32_t code = success ? ko_c_rc_ok : ko_c_rc_zarml_invalid_request;
  gateway_answer answer{success ? gateway_event::response_request : gateway_event::response_error};
  // A body that cannot be parsed makes the answer invalid whatever its status, so even a 200 ends
  // as response_invalid.
  if (log.guard([&] { answer.document = p_json_node_create_string(received->body); }) != ko_c_rc_ok) {
    // Not the text itself: card data in it cannot be masked.
    log.info("response_received (rc {}): {} bytes that are not JSON", code, received->body.size());
    return {gateway_event::response_invalid};
  }
  if (log.wants(ko_c_ll_info)) {
    // Masking and logging run inside attempt, so a failure in them cannot change the answer.
    attempt([&] {
      log.info("response_received (rc {}): {}", code, p_json_node_to_string(p_json_node_masked(*answer.document)));
    });
  }
  p_json_node_log(log, *answer.document);
  return answer;
}

void gateway_backend::end_wait(const event& stop, const gateway_answer& answer) noexcept {
  raise([&] {
    // The address of the stop event identifies the wait. An answer to an exchange that has since
    // been stopped or replaced does not match and is dropped.
    if (!waiting_ || waiting_->stop.get() != &stop) return;
    // Emptied before the step runs, because the step may start the next exchange; clearing
    // afterwards would wipe out that new wait.
    const wait ended = *std::exchange(waiting_, std::nullopt);
    run_event(name_of(answer.kind), ended.state,
              [&] { ended.take_answer ? ended.take_answer(answer) : ended.on_timeout(); });
  });
}

// Ending requests.

void gateway_backend::complete(ref<object> response) noexcept { end_request({.response = std::move(response)}); }

void gateway_backend::fail_request(int32_t code) noexcept { end_request(terminal.failed(code)); }

void gateway_backend::fail_request(ref<ko_kolt_error> error) noexcept {
  end_request({.result = error->result_code, .error = error});
}

void gateway_backend::demand(bool condition, ko_trace_point at) {
  // Ends the request with the precise code before require leaves the step. When run_event then
  // reports a communication failure, running_ is already empty and the first code stands.
  if (!condition) fail_request(ko_c_rc_api_invalid_answer);
  require(condition, at);
}

void gateway_backend::end_request(outcome ending) noexcept {
  // A recorded success replaces any ending passed in, even a failure, and is cleared so that it
  // cannot leak into the next request. Without a running request nothing is reported.
  if (success_) ending = {.response = std::exchange(success_, nullptr)};
  if (running_) notices.complete(std::move(running_), std::move(ending));
}

}  // namespace kolt
