// What a terminal object asks of whoever carries its requests out. Any thread, also from inside a listener's callback.
// A backend posts what it has to tell to the terminal object's outbox; delivering that is left to the caller.
#pragma once

#include "backend/request_arguments.h"
#include "backend/terminal_data.h"

namespace kolt {

enum class payment_stage {
  none,
  under_way,  // A request that is part of a payment is running.
  held,       // Approved, and waiting for the application's commit or rollback.
};

constexpr bool is_part_of_payment(ko_c_request_kind kind) {
  return kind == ko_c_rk_transaction || kind == ko_c_rk_mobile_topup || kind == ko_c_rk_commit ||
         kind == ko_c_rk_rollback;
}

// A failure that is thrown here has no completion. What a backend does not offer fails with
// ko_c_rc_api_function_disallowed.
class backend {
 public:
  virtual ~backend() = default;

  // A request of the completion's kind. Unless this throws, it completes exactly once. Answers false for a request that
  // it has refused through that completion, and that has changed nothing.
  virtual bool start(std::unique_ptr<completion> done, const request_arguments& arguments) = 0;
  virtual void command(command_kind kind, const request_arguments& arguments) = 0;
  virtual void disconnect() = 0;
  virtual payment_stage stage() = 0;

  // Ends the running request and tells the threads to stop. It waits for nothing, so it works from any of the
  // application's code; an event that is under way does this as it ends. Must come before the last reference goes, once
  // there has been a request; may come twice.
  virtual void dispose() noexcept = 0;
  // Waits until that is done and the threads have ended. Not from a callback of any kind.
  virtual void join() noexcept = 0;
};

}  // namespace kolt
