/*
 * Makes one purchase against a scripted terminal and checks that what the application was told
 * agrees with the money that the terminal approved and committed. A payment sends the transaction,
 * then commits it or waits for the library's commit, as the style asks. Completion events raise a
 * count under the mutex, and the paying thread waits there for the count it is due. The audit
 * judges the outcome of the first payment by making a second one, so it has to follow the first.
 */
#include "zarml/payment_trial.h"

#include <gmock/gmock.h>

namespace kolt::testing {

using ::testing::AnyOf;
using ::testing::ElementsAre;

payment_trial::payment_trial(payment_style style) : style_(style) {
  // Automatic commit is switched on below for the library and the terminal alike, so this feature
  // alone tells the two styles apart.
  if (style.commits == committer::library) terminal.set_feature("zarml:AutoCommit", "0");
  object_ = terminal_object_for(terminal, [&](ko_terminal_settings* settings) {
    const bool automatic = style.commits != committer::application;
    EXPECT_OK(ko_terminal_settings_set_auto_commit(settings, automatic ? ko_c_bool_true : ko_c_bool_false));
    EXPECT_OK(ko_terminal_settings_set_enabled_keep_alive(settings, ko_c_bool_true));
    EXPECT_OK(ko_terminal_settings_set_request_repetition(settings, 1));
    EXPECT_OK(ko_terminal_settings_set_fetch_brands(settings, ko_c_bool_true));
    EXPECT_OK(ko_terminal_settings_set_auto_sys_info(settings, ko_c_bool_true));
  });

  ko_terminal_listener_record record{};
  record.user_pointer = this;
  record.request_completed = [](const ko_request_completed_event* event, ko_object*, void* self) {
    static_cast<payment_trial*>(self)->hear(*event);
  };
  EXPECT_OK(ko_terminal_add_listener(object_, created(ko_terminal_listener_create, &record)));
}

payment_trial::~payment_trial() { ko_terminal_dispose(object_); }

int32_t payment_trial::pay(ko_amount* amount) {
  ko_transaction_response* response = nullptr;
  const int32_t approval = result_of(
      transactions_, style_.synchronous ? ko_terminal_transaction(object_, ko_c_tt_purchase, amount, &response)
                                        : ko_terminal_transaction_async(object_, ko_c_tt_purchase, amount));
  // A response is due exactly when a synchronous call was approved; an asynchronous call leaves
  // the pointer null.
  EXPECT_EQ(response != nullptr, style_.synchronous && approval == ko_c_rc_ok);
  ko_object_release_if_valid(response);

  approved_ = approval == ko_c_rc_ok;
  if (!approved_ || style_.commits == committer::terminal) return approval;
  if (style_.commits == committer::library) return await(commits_);
  return result_of(commits_, style_.synchronous ? ko_terminal_commit(object_) : ko_terminal_commit_async(object_));
}

// A synchronous call has to return the very code that its event carries, while an asynchronous one
// returns ok and leaves the result to the event. A request refused for lack of memory raises no
// due count, so an event for it would show up in the audit as one too many.
int32_t payment_trial::result_of(tally& request, int32_t returned) {
  if (returned == ko_c_rc_out_of_memory) return returned;  // It was not taken on.
  const int32_t completed = await(request);
  EXPECT_EQ(returned, style_.synchronous ? completed : ko_c_rc_ok);
  return completed;
}

// Comparing counts rather than waiting for a signal lets an event arrive before its call has
// returned: heard is then already 1 when due becomes 1, and the wait ends at once.
int32_t payment_trial::await(tally& request) {
  std::unique_lock lock(mutex_);
  ++request.due;
  EXPECT_TRUE(changed_.wait_for(lock, scripted_terminal::patience, [&] { return request.heard >= request.due; }));
  return request.last_result;
}

void payment_trial::hear(const ko_request_completed_event& event) {
  if (event.request_kind != ko_c_rk_transaction && event.request_kind != ko_c_rk_commit) return;
  const std::lock_guard lock(mutex_);
  tally& request = event.request_kind == ko_c_rk_commit ? commits_ : transactions_;
  ++request.heard;
  request.last_result = event.result_code;
  changed_.notify_all();
}

void payment_trial::audit() {
  SCOPED_TRACE("told " + result_name(outcome_) + " after " + terminal.transcript());
  if (outcome_ == ko_c_rc_kolt_communication_failure) {
    owned<ko_terminal_status> status;
    EXPECT_OK(ko_terminal_get_terminal_status(object_, status.out()));
    EXPECT_EQ(got(ko_terminal_status_get_connection_status, status), ko_c_cs_disconnected);
  }
  // The second payment overwrites this flag, but not outcome_, which only the public pay() sets.
  const bool was_approved = approved_;
  if (was_approved && outcome_ == ko_c_rc_out_of_memory) {
    EXPECT_THAT(terminal.money().committed, ElementsAre());
    ko_terminal_rollback(object_, owned<ko_print_data>().out());
  }
  // Whatever of the trouble is still on the line meets this request, and not the next payment.
  // It is refused while the library logs out after a login that it could not finish.
  owned<ko_transaction_info_request_response> info;
  EXPECT_TRUE(eventually(
      [&] { return ko_terminal_transaction_info_request(object_, info.out()) != ko_c_rc_zarml_wrong_state; }));

  EXPECT_OK(pay(francs(next_price)));
  EXPECT_OK(ko_terminal_dispose(object_));
  EXPECT_EQ(transactions_.heard, transactions_.due);
  EXPECT_EQ(commits_.heard, commits_.due);

  const account money = terminal.money();
  const auto both = ElementsAre(price, next_price);
  const auto only_the_next = ElementsAre(next_price);
  EXPECT_THAT(money.approved, AnyOf(both, only_the_next));
  // Only these leave open what the terminal did; every other failure says that no money was taken.
  const bool in_doubt = outcome_ == ko_c_rc_api_invalid_answer || outcome_ == ko_c_rc_api_connection_lost_terminal ||
                        outcome_ == ko_c_rc_kolt_communication_failure || outcome_ == ko_c_rc_zarml_general_error;
  if (outcome_ == ko_c_rc_ok) {
    EXPECT_THAT(money.committed, both);
  } else if (in_doubt && (was_approved || style_.commits == committer::terminal)) {
    // In doubt, 1250 may be committed or not, but 700 must be. Without an approval the application
    // and the library had nothing to commit, so those styles fall through to the strict case.
    EXPECT_THAT(money.committed, AnyOf(both, only_the_next));
  } else {
    EXPECT_THAT(money.committed, only_the_next);
  }
}

}  // namespace kolt::testing
