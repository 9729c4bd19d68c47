// What the backends of both gateways are made of. A gateway has no connection, login or shift, so those requests are
// answered here at once. Every other is a flow: a short chain of exchanges, each with the step that takes its answer.
//
// The state is what the backend waits for: an answer, the decision about a payment, or nothing ("idle"). Each wait has
// a thread of its own, which a new wait stops and whose late news are ignored. A step that fails leads through the
// error state: the running request fails with ko_c_rc_kolt_communication_failure, and the backend is idle.
#pragma once

#include <chrono>

#include "backend/event_backend.h"
#include "core/guarded.h"
#include "gateway/http.h"
#include "gateway/record_codec.h"

namespace kolt {

enum class gateway_event {
  response_request,  // A status that means success.
  response_error,    // Any other status, or no whole answer at all.
  response_invalid,  // A body that is not JSON, whatever the status.
  timeout,           // An exchange's own time limit, or that of a payment that is held.
};

struct gateway_answer {
  gateway_event kind = gateway_event::response_error;
  std::optional<s_p_json_node> document;  // Always there for response_request.
};

class gateway_backend : public event_backend {
 protected:
  using step = std::function<void()>;
  using answer_step = std::function<void(const gateway_answer&)>;

  struct dialect {
    const char* state_prefix;  // For logs: "sms_mv_".
    int last_success_status;   // Counted from 200.
  };

  gateway_backend(std::shared_ptr<terminal_data> data, dialect spoken, gateway_url where,
                  std::shared_ptr<const http_client> client);

  // What a gateway has to say for itself.

  // Any request that is not answered here. It makes its checks and builds its message, failing as it must, and then
  // ends in begin() or refuse(). A transaction has neither tip nor cashback.
  virtual bool on_request(std::unique_ptr<completion> done, const request_arguments& arguments) = 0;
  // The response to an activate or a deactivate; may be null.
  virtual ref<object> shift_response(const completion& done) = 0;

  // Taking a request on.

  // Fails with ko_c_rc_request_pending while one runs.
  void require_no_request(ko_trace_point at = here()) const;
  bool is_idle() const { return !waiting_; }
  bool holds_payment() const { return waiting_ && !waiting_->take_answer; }
  bool begin(std::unique_ptr<completion> done, const char* event, const step& first);
  bool refuse(std::unique_ptr<completion> done, int32_t code);

  // From a step. Unless it calls one of these two, the backend is idle after it.

  // Sends `request`, the whole text. Without an answer in 30 seconds the event is response_error, or timeout where
  // `time_limit` is no longer than that.
  void exchange(const char* state, std::string request, answer_step take_answer,
                std::optional<std::chrono::seconds> time_limit = std::nullopt);
  // Waits for the application's commit or rollback; the step then completes the running request. Where the timer cannot
  // be started, that is logged and the payment is held without a limit.
  void hold_payment(const char* state, std::chrono::seconds time_limit, step on_timeout) noexcept;

  // Ending the running request; all do nothing when there is none.

  void complete(ref<object> response = nullptr) noexcept;
  void fail_request(int32_t code) noexcept;
  void fail_request(ref<ko_kolt_error> error) noexcept;
  // The money has moved, and what follows only adds to `response`. From here on the request completes with it, whatever
  // fails, and also when the backend is disposed.
  void succeed_anyhow(ref<object> response) noexcept { success_ = std::move(response); }

  // What a step needs of its answer. Without that, the request fails with ko_c_rc_api_invalid_answer, and the step too.
  void demand(bool condition, ko_trace_point at = here());
  template <class Message>
  Message read(const s_p_json_node& document) {
    demand(is_message(document));
    return from_json<Message>(document);
  }

  const gateway_url url;

 private:
  struct wait {
    const char* state;
    answer_step take_answer;  // Null while a payment is held.
    step on_timeout;
    std::shared_ptr<event> stop;  // Also tells this wait's thread from an earlier one's.
  };

  bool on_start(std::unique_ptr<completion> done, const request_arguments& arguments) final;
  void on_disconnect() final;
  payment_stage current_stage() const final;
  void on_dispose() noexcept final;
  void stop_at_once() noexcept final;

  void run_event(const char* event, const char* state, const step& handler) noexcept;
  void end_request(outcome ending) noexcept;
  void stop_waiting() noexcept;

  // On a wait's thread.
  gateway_answer ask(std::string_view request, clock::time_point deadline, const event& stop) const noexcept;
  void end_wait(const event& stop, const gateway_answer& answer) noexcept;

  const dialect dialect_;
  const std::shared_ptr<const http_client> client_;
  std::unique_ptr<completion> running_;
  ref<object> success_;
  std::optional<wait> waiting_;
  // An exchange sends without the mutex, so a dispose must be able to stop it without.
  guarded<std::weak_ptr<event>> last_exchange_;
};

}  // namespace kolt
