// One purchase with its commit, during which something goes wrong, and the audit afterwards.
#pragma once

#include "support/cash_register.h"

namespace kolt::testing {

enum class committer { application, library, terminal };

struct payment_style {
  committer commits;
  bool synchronous;
};

// Neither pay() nor the listener needs memory of its own, so both work while allocations fail.
class payment_trial {
 public:
  static constexpr int64_t price = 1250, next_price = 700;

  explicit payment_trial(payment_style style);
  ~payment_trial();

  operator ko_terminal*() const { return object_; }

  // Returns when the application has heard the last of it: ko_c_rc_ok if it takes the money as paid.
  int32_t pay() { return outcome_ = pay(price_); }

  // Once the trouble is over: nothing was reported wrongly or twice, and the terminal object takes the next payment.
  void audit();

  scripted_terminal terminal;

 private:
  struct tally {
    int due = 0, heard = 0;
    int32_t last_result = 0;
  };

  int32_t pay(ko_amount* amount);
  int32_t result_of(tally& request, int32_t returned);
  int32_t await(tally& request);
  void hear(const ko_request_completed_event& event);

  const payment_style style_;
  const owned<ko_amount> price_ = francs(price);
  int32_t outcome_ = 0;
  bool approved_ = false;

  std::mutex mutex_;
  std::condition_variable changed_;
  tally transactions_, commits_;
  owned<ko_terminal> object_;
};

}  // namespace kolt::testing
