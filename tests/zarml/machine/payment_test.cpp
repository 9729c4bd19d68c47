// A payment and its commit.
#include <gmock/gmock.h>

#include <thread>

#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::Contains;
using ::testing::ElementsAre;
using ::testing::EndsWith;
using ::testing::Not;

// Makes the library commit after a payment. This is separate from the terminal's
// "zarml:AutoCommit" feature, which the tests set to choose how far the terminal commits by
// itself.
void with_auto_commit(ko_terminal_settings* settings) {
  EXPECT_OK(ko_terminal_settings_set_auto_commit(settings, ko_c_bool_true));
}

void with_two_repetitions(ko_terminal_settings* settings) {
  // Two repetitions on top of the first sending, so up to three copies go out under one sequence
  // number.
  EXPECT_OK(ko_terminal_settings_set_request_repetition(settings, 2));
}

std::string commit_amount(cash_register& till, int64_t minor_units) {
  // The temporary that takes the receipt lives until the end of the full expression, so the
  // pointer stays good for the whole call.
  return result_name(ko_terminal_commit_amount(till, francs(minor_units), owned<ko_print_data>().out()));
}

std::string rollback(cash_register& till) {
  return result_name(ko_terminal_rollback(till, owned<ko_print_data>().out()));
}

// Returns when the library has taken in all that the terminal has sent so far.
void catch_up(cash_register& till) {
  // Serves as a marker: messages are taken in order, so once this notification is heard,
  // everything the terminal sent before it has been dealt with.
  till.terminal.push(send_document(error_notification(result::cancelled)));
  EXPECT_THAT(till.wait_for("error_notification"), Not("nothing"));
}

TEST(payment, connects_logs_in_and_opens_the_shift_by_itself) {
  cash_register till;
  EXPECT_EQ(till.purchase(1250), "ok");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_EQ(till.terminal.transcript(), "FeatureRequest Login Activate Purchase Commit");
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

TEST(payment, is_committed_from_its_own_callback) {
  cash_register till;
  till.on_event = [&](const std::string& event) {
    // Other events pass through here too and must not start a commit. When this one is heard, the
    // payment must already be open for its commit.
    if (event != "transaction ok") return;
    EXPECT_OK(ko_terminal_commit_async(till));
  };
  ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  EXPECT_EQ(till.wait_for("commit"), "commit ok");
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

TEST(payment, an_unanswered_commit_ends_the_connection) {
  cash_register till;
  till.terminal.on("Commit", ignore());
  ASSERT_EQ(till.purchase(1250), "ok");
  ASSERT_OK(ko_terminal_commit_async(till));
  till.pass(30s);
  EXPECT_EQ(till.wait_for("commit"), "commit kolt_communication_failure");
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
}

TEST(payment, is_held_until_it_is_rolled_back_or_committed_for_less) {
  cash_register till;
  ASSERT_EQ(till.purchase(1250), "ok");
  // A purchase that is neither committed nor rolled back blocks the next one. Neither the
  // HoldCommit, the cancel nor an hour of waiting ends that state.
  EXPECT_EQ(till.purchase(100), "request_pending");
  EXPECT_OK(ko_terminal_hold_commit(till));
  EXPECT_OK(ko_terminal_cancel(till));
  till.pass(1h);
  EXPECT_EQ(till.run_clock_until("disconnected", 25s), "nothing");
  EXPECT_EQ(rollback(till), "ok");
  EXPECT_EQ(result_name(ko_terminal_commit(till)), "zarml_wrong_state");

  ASSERT_EQ(till.purchase(900), "ok");
  EXPECT_EQ(commit_amount(till, 500), "ok");
  EXPECT_THAT(till.terminal.transcript(), EndsWith("Activate Purchase HoldCommit Cancel Rollback Purchase Commit"));
  EXPECT_THAT(till.terminal.money().rolled_back, ElementsAre(1250));
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(500));
}

TEST(payment, the_hold_ends_when_the_terminal_drops_the_payment) {
  // Two ways to learn that the payment is gone: the terminal becomes idle, or it says that the
  // time for the commit is over. The application hears trx_commit_timeout in both, though in the
  // first the terminal never sends that code.
  for (const reaction& dropping : {report("Idle"), send_document(error_notification(result::commit_timeout))}) {
    SCOPED_TRACE(dropping);
    cash_register till;
    ASSERT_EQ(till.purchase(1250), "ok");
    till.terminal.push(report("Busy") + send_document(error_notification(result::cancelled)) + dropping);
    EXPECT_EQ(till.wait_for("error_notification"), "error_notification trx_commit_timeout");
    EXPECT_EQ(result_name(ko_terminal_commit(till)), "zarml_wrong_state");
    EXPECT_EQ(till.purchase(700), "ok");
  }
}

TEST(payment, a_refused_amount_is_not_committed_with_the_next_one) {
  for (const bool automatic : {false, true}) {
    cash_register till(automatic ? with_auto_commit : nullptr);
    till.terminal.set_feature("zarml:AutoCommit", "0");
    ASSERT_OK(ko_terminal_activate(till, owned<ko_activate_response>().out()));
    // There is no payment yet, so the amount is refused, and the 500 must not be remembered.
    EXPECT_EQ(commit_amount(till, 500), "zarml_wrong_state");
    ASSERT_EQ(till.purchase(1250), "ok");
    if (!automatic) ko_terminal_commit(till);
    // The Commit carries no amount at all and the full 1250 is booked, whether the application or
    // the library sent it.
    EXPECT_FALSE(till.terminal.wait_for("Commit").find("Amount"));
    EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
  }
}

TEST(payment, a_terminal_that_commits_by_itself_cannot_be_given_another_amount) {
  cash_register till;
  till.terminal.set_feature("zarml:AutoCommit", "2");
  ASSERT_EQ(till.purchase(1250), "ok");
  EXPECT_EQ(commit_amount(till, 500), "api_function_disallowed");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_THAT(till.terminal.transcript(), EndsWith("Activate Purchase"));
}

TEST(payment, a_terminal_that_commits_by_itself_has_not_dropped_it_when_it_is_idle) {
  cash_register till;
  till.terminal.set_feature("zarml:AutoCommit", "2");
  ASSERT_EQ(till.purchase(1250), "ok");
  const std::string unreadable = R"(<zarml:PrintData><zarml:Receipt Recipient="Nobody"/></zarml:PrintData>)";
  // With a terminal that commits by itself, Idle is no sign of a dropped payment. The notification
  // with the unreadable receipt must not stop the reading either: the one behind it is still
  // heard.
  till.terminal.push(report("Idle") + send_document(error_notification(result::cancelled, unreadable)) +
                     send_document(error_notification(result::busy)));
  EXPECT_EQ(till.wait_for("error_notification"), "error_notification busy_maintenance");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

TEST(payment, is_not_held_where_no_call_could_release_it) {
  constexpr auto purchase_only = "1", with_rollback = "41";
  // A payment is held only if the terminal does not commit by itself and also offers a rollback.
  // Just the last row has both, so there the logout is refused until the payment is settled; in
  // the other rows it goes through.
  const struct {
    std::string auto_commit, offered, next;
  } cases[] = {{"2", purchase_only, "ok"},
               {"2", with_rollback, "ok"},
               {"0", purchase_only, "ok"},
               {"0", with_rollback, "request_pending"}};
  for (const auto& [auto_commit, offered, next] : cases) {
    cash_register till;
    till.terminal.set_feature("zarml:AutoCommit", auto_commit);
    till.terminal.set_feature("zarml:FinancialTransactions", offered);
    ASSERT_EQ(till.purchase(1250), "ok");
    EXPECT_EQ(result_name(ko_terminal_logout(till)), next) << auto_commit << " " << offered;
  }
}

TEST(payment, fails_for_an_unreadable_receipt_or_signature_only_while_it_can_still_be_dropped) {
  const reaction bad_receipt =
      answer_replacing("<zarml:PrintData>", R"(<zarml:PrintData><zarml:ReceiptItems ReceiptType="New"/>)");
  // Opens the self-closing tag to put an empty SignatureInformation inside and closes it again, so
  // the document stays well formed and only the signature is unreadable.
  const reaction bad_signature =
      answer_replacing(R"(9001"/>)", R"(9001"><zarml:SignatureInformation/></zarml:TransactionInformation>)");
  const struct {
    bool automatic;
    std::string terminal_commits;
    int32_t type;
    // True where a failure could no longer drop the payment. That holds for the terminal value "2"
    // and for the pre-authorization. With "1" the library's setting decides: true gives a booked
    // payment, false one that still awaits its commit. With "0" it is not booked even if
    // automatic, as the library's own commit has yet to be sent.
    bool booked;
  } cases[] = {{true, "1", ko_c_tt_purchase, true},
               {false, "2", ko_c_tt_purchase, true},
               {false, "1", ko_c_tt_pre_authorization, true},
               {true, "0", ko_c_tt_purchase, false},
               {false, "1", ko_c_tt_purchase, false}};
  for (const auto& [automatic, terminal_commits, type, booked] : cases) {
    for (const reaction* spoilt : {&bad_receipt, &bad_signature}) {
      SCOPED_TRACE(spoilt->name + " AutoCommit " + terminal_commits + (automatic ? ", automatic" : ""));
      log_capture log;
      cash_register till(automatic ? with_auto_commit : nullptr);
      till.terminal.set_feature("zarml:AutoCommit", terminal_commits);
      till.terminal.on(type == ko_c_tt_purchase ? "Purchase" : "PreAuthorization", *spoilt);
      owned<ko_transaction_response> response;
      ASSERT_EQ(result_name(ko_terminal_transaction(till, type, francs(1250), response.out())),
                booked ? "ok" : "api_invalid_answer");
      if (!booked) continue;
      // Only the spoilt part is missing: the print data are gone when the receipt was spoilt and
      // still there when the signature was. A warning is logged in either case.
      EXPECT_EQ(got(ko_transaction_response_get_print_data, response) == nullptr, spoilt == &bad_receipt);
      EXPECT_THAT(log.take(), Contains(::testing::Field(&log_capture::record::level, ko_c_ll_warning)));
    }
  }

  cash_register till;
  // These three have to succeed with an unreadable receipt as well, since no payment can be
  // dropped by failing them. TransactionInfoRequest gets another reaction below, meant for its
  // second call: reactions to one function are used up in order.
  for (const char* function : {"Rollback", "Commit", "TransactionInfoRequest"}) till.terminal.on(function, bad_receipt);
  till.terminal.on("TransactionInfoRequest",
                   answer_with("<zarml:LastStatusReceipt><zarml:Receipt/></zarml:LastStatusReceipt>"));
  ASSERT_EQ(till.purchase(700), "ok");
  EXPECT_EQ(rollback(till), "ok");
  ASSERT_EQ(till.purchase(1250), "ok");
  EXPECT_OK(ko_terminal_commit(till));
  owned<ko_transaction_info_request_response> earlier;
  ASSERT_OK(ko_terminal_transaction_info_request(till, earlier.out()));
  EXPECT_THAT(text_of(earlier), ::testing::HasSubstr("amount=1250"));
  EXPECT_OK(ko_terminal_transaction_info_request(till, earlier.out()));
}

TEST(payment, refuses_an_adjustment_while_the_terminal_does_not_have_it) {
  // Two moments when the terminal has no purchase to adjust: before it was sent, because Activate
  // is still open, and after it was refused, while it waits to be sent again.
  const std::pair<std::string, reaction> pauses[] = {{"Activate", hold()},
                                                     {"Purchase", report("Busy") + refuse(result::busy)}};
  for (const auto& [function, pause] : pauses) {
    cash_register till;
    till.terminal.on(function, pause);
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(5000)));
    till.terminal.wait_for(function);
    // The refusal has to be taken in first. Until then the purchase counts as being with the
    // terminal, and an adjustment would be accepted.
    till.catch_up();
    EXPECT_EQ(result_name(ko_terminal_amt_adjustment(till, francs(4000))), "zarml_wrong_state");
  }
}

TEST(payment, a_failed_automatic_commit_is_reported) {
  const std::pair<reaction, std::string> cases[] = {{refuse(result::busy), "commit busy_maintenance"},
                                                    {refuse(result::commit_timeout), "commit trx_commit_timeout"},
                                                    {drop(), "commit kolt_communication_failure"}};
  for (const auto& [to_commit, heard] : cases) {
    cash_register till(with_auto_commit);
    till.terminal.set_feature("zarml:AutoCommit", "0");
    till.terminal.on("Commit", to_commit);
    EXPECT_EQ(till.purchase(1250), "ok");
    EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
    EXPECT_EQ(till.wait_for("commit"), heard);
  }
}

TEST(payment, a_formatter_that_fails_does_not_fail_it) {
  cash_register till;
  log_capture log;
  const ko_receipt_formatter_record failing{[](auto...) -> int32_t { return ko_c_rc_system_error; }};
  ASSERT_OK(ko_terminal_set_receipt_formatter(till, created(ko_receipt_formatter_create, &failing)));
  const auto items = created(ko_print_option_create, ko_c_rcp_both, ko_c_pfmt_fields_only, 40, 0);
  ASSERT_OK(ko_terminal_set_print_options(till, list_with({items})));
  EXPECT_EQ(till.purchase(1250), "ok");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_THAT(log.take(), Contains(::testing::Field(&log_capture::record::message, "ResultCode ko_c_rc_system_error")));
}

TEST(payment, is_neither_repeated_nor_rolled_back_after_three_minutes_without_an_answer) {
  cash_register till(with_two_repetitions);
  till.terminal.on("Purchase", ignore());
  ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  till.terminal.wait_for("Purchase");
  // 150 and 30 seconds make the three minutes. The notification in between does not start them
  // again, or the purchase would still be waiting after the second step.
  till.pass(150s);
  catch_up(till);
  till.pass(30s);
  EXPECT_EQ(till.wait_for("transaction"), "transaction kolt_communication_failure");
  EXPECT_THAT(till.terminal.transcript(), EndsWith("Activate Purchase"));
}

TEST(payment, two_callers_at_once_each_get_their_own_response) {
  cash_register till(with_auto_commit);
  const log_capture quiet;
  const auto pay = [&](int64_t first) {
    // The price moves on only after a success, by the price++ at the end of the body. A call that
    // meets the other caller's payment gets request_pending, yields and tries the same price
    // again. Thirty each, 1000 to 1029 and 2000 to 2029, make the 60 commits.
    for (int64_t price = first; price < first + 30; std::this_thread::yield()) {
      owned<ko_transaction_response> response;
      const int32_t result = ko_terminal_transaction(till, ko_c_tt_purchase, francs(price), response.out());
      if (result == ko_c_rc_request_pending) continue;
      // A failed ASSERT leaves only this lambda, so the other thread is still joined.
      ASSERT_OK(result);
      EXPECT_EQ(got(ko_amount_get_value, got(ko_transaction_response_get_amount, response)), price++);
    }
  };
  std::thread other(pay, 1000);
  pay(2000);
  other.join();
  EXPECT_EQ(till.terminal.money().committed.size(), 60u);
}

TEST(repetition, keeps_number_and_amount_and_ends_with_the_allowance) {
  for (const std::string function : {"Commit", "Rollback"}) {
    cash_register till(with_two_repetitions);
    till.terminal.on(function, ignore(), 3);
    ASSERT_EQ(till.purchase(1250), "ok");
    const bool commits = function == "Commit";
    ASSERT_OK(commits ? ko_terminal_commit_amount_async(till, francs(500)) : ko_terminal_rollback_async(till));
    const message first = till.terminal.wait_for(function);
    EXPECT_EQ(first.attribute("Repeat"), std::nullopt);
    // Each 30 seconds of silence bring one copy. It differs in its Repeat attribute, 1 and then 2;
    // number and amount stay those of the first. After the third silence, 90 seconds in all, the
    // request fails.
    for (int repeat = 1; repeat <= 2; ++repeat) {
      till.pass(30s);
      const message copy = till.terminal.wait_for(function, repeat + 1);
      EXPECT_EQ(copy.attribute("Repeat"), std::to_string(repeat));
      EXPECT_EQ(copy.attribute("SequenceNumber"), first.attribute("SequenceNumber"));
      EXPECT_EQ(copy.find("Amount").whole, first.find("Amount").whole);
    }
    till.pass(30s);
    EXPECT_THAT(till.wait_for(commits ? "commit" : "rollback"), EndsWith(" kolt_communication_failure"));
  }
}

TEST(repetition, needs_a_terminal_that_offers_it) {
  cash_register till(with_two_repetitions);
  till.terminal.set_feature("zarml:RequestRepetition", "0");
  till.terminal.on("Commit", ignore());
  ASSERT_EQ(till.purchase(1250), "ok");
  ASSERT_OK(ko_terminal_commit_async(till));
  till.pass(30s);
  EXPECT_EQ(till.wait_for("commit"), "commit kolt_communication_failure");
}

TEST(repetition, both_copies_may_be_answered) {
  cash_register till(with_two_repetitions);
  till.terminal.on("Commit", hold() + answer(), 2);
  ASSERT_EQ(till.purchase(1250), "ok");
  ASSERT_OK(ko_terminal_commit_async(till));
  till.pass(30s);
  till.terminal.wait_for("Commit", 2);
  // Lets the first answer through, which ends the commit. The second release brings the answer to
  // the other copy; it has to be passed over without losing the connection, and the amount is
  // booked once.
  till.terminal.release();
  EXPECT_EQ(till.wait_for("commit"), "commit ok");
  till.terminal.release();
  catch_up(till);
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

TEST(repetition, starts_afresh_under_a_new_number) {
  cash_register till(with_two_repetitions);
  // Copies 1 and 2 are ignored and copy 3 is refused, so the commit starts again: copy 4 has a new
  // number and no Repeat, and 5 and 6 repeat it. The loop below leaves out copy 3 because it is
  // answered and no time has to pass for it.
  till.terminal.on("Commit", ignore(), 2);
  till.terminal.on("Commit", refuse(result::wrong_state));
  till.terminal.on("Commit", ignore(), 4);
  ASSERT_EQ(till.purchase(1250), "ok");
  ASSERT_OK(ko_terminal_commit_async(till));
  for (const int copy : {1, 2, 4, 5, 6}) {
    till.terminal.wait_for("Commit", copy);
    till.pass(30s);
  }
  EXPECT_EQ(till.wait_for("commit"), "commit kolt_communication_failure");
  const message afresh = till.terminal.wait_for("Commit", 4);
  EXPECT_EQ(afresh.attribute("Repeat"), std::nullopt);
  EXPECT_NE(afresh.attribute("SequenceNumber"), till.terminal.wait_for("Commit").attribute("SequenceNumber"));
}

TEST(retry, sends_the_refused_purchase_and_not_an_older_one_or_a_notification) {
  for (const int refusal : {result::busy, result::wrong_state}) {
    cash_register till(with_auto_commit);
    ASSERT_EQ(till.purchase(100), "ok");
    till.wait_for("transaction");
    till.terminal.on("Purchase", hold() + refuse(refusal));
    EXPECT_EQ(result_name(ko_terminal_amt_adjustment(till, francs(1))), "zarml_wrong_state");
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
    // Comes after the purchase, so a retry that simply took the latest message would send the
    // wrong one.
    EXPECT_OK(ko_terminal_change_language_for_request(till, string_of("fr")));
    till.terminal.release();
    // After a busy refusal the retry waits for time to pass, as no Idle is reported here; after
    // wrong_state it comes without moving the clock. The clock may move only when the refusal has
    // been taken in.
    if (refusal == result::busy) {
      catch_up(till);
      till.pass(3s);
    }
    EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
    EXPECT_THAT(till.terminal.money().committed, ElementsAre(100, 1250));
  }
}

TEST(retry, does_not_send_an_adjusted_purchase_again) {
  const std::pair<int, std::string> cases[] = {{result::busy, "transaction busy_maintenance"},
                                               {result::wrong_state, "transaction zarml_wrong_state"}};
  for (const auto& [refusal, heard] : cases) {
    cash_register till(with_auto_commit);
    till.go_to(shift_open);
    till.terminal.on("Purchase", hold() + refuse(refusal));
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(5000)));
    // Accepted here, because the purchase is with the terminal. Sending that purchase again would
    // ask for the 5000 and lose the adjustment, so the refusal becomes the result, even with 100
    // seconds left for a retry.
    EXPECT_OK(ko_terminal_amt_adjustment(till, francs(4000)));
    EXPECT_EQ(till.terminal.wait_for("AmtAdjustment").find("Amount").content(), "4000");
    till.terminal.release();
    EXPECT_EQ(till.run_clock_until("transaction", 100s), heard);

    till.terminal.on("Purchase", refuse(result::wrong_state));  // The next one is retried as any other.
    EXPECT_EQ(till.purchase(700), "ok");
    EXPECT_THAT(till.terminal.money().approved, ElementsAre(700));
  }
}

TEST(cancel, is_left_to_the_terminal_but_the_purchase_is_never_sent_again) {
  // With the Cancel unanswered, the reply to the purchase decides. A refusal is reported as the
  // cancel and not retried; an approval still counts, although the cancel went out before it.
  const std::pair<reaction, std::string> cases[] = {{refuse(result::busy), "transaction api_cancel_ecr"},
                                                    {refuse(result::wrong_state), "transaction api_cancel_ecr"},
                                                    {answer(), "transaction ok"}};
  for (const auto& [to_purchase, heard] : cases) {
    cash_register till;
    till.terminal.on("Purchase", hold() + to_purchase);
    till.terminal.on("Cancel", ignore());
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
    till.terminal.wait_for("Purchase");
    EXPECT_OK(ko_terminal_cancel(till));
    till.terminal.release();
    EXPECT_EQ(till.wait_for("transaction"), heard);
    EXPECT_THAT(till.terminal.transcript(), EndsWith("Activate Purchase Cancel"));
  }
}

TEST(cancel, before_the_purchase_is_sent_ends_that_one_only) {
  for (const std::string step : {"Login", "Activate"}) {
    cash_register till(with_auto_commit);
    // The step is held open so that the cancel comes before any Purchase was sent.
    till.terminal.on(step, hold() + answer());
    till.terminal.on("Cancel", ignore());
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
    till.terminal.wait_for(step);
    EXPECT_OK(ko_terminal_cancel(till));
    till.terminal.release();
    EXPECT_EQ(till.wait_for("transaction"), "transaction api_cancel_ecr");
    // The cancel must not linger and end this purchase as well.
    EXPECT_EQ(till.purchase(700), "ok");
    EXPECT_THAT(till.terminal.money().approved, ElementsAre(700));
  }
}

TEST(cancel, does_not_withdraw_a_rollback_that_waits_for_a_busy_terminal) {
  cash_register till;
  till.terminal.on("Rollback", report("Busy") + refuse(result::busy));
  ASSERT_EQ(till.purchase(1250), "ok");
  ASSERT_OK(ko_terminal_rollback_async(till));
  till.terminal.wait_for("Rollback");
  // Makes sure that the rollback has been refused and is waiting for Idle when the cancel comes.
  // The cancel leaves it waiting, and the Idle report then gets it sent again.
  catch_up(till);
  EXPECT_OK(ko_terminal_cancel(till));
  till.terminal.push(report("Idle"));
  EXPECT_EQ(till.wait_for("rollback"), "rollback ok");
  EXPECT_THAT(till.terminal.money().rolled_back, ElementsAre(1250));
}

}  // namespace
}  // namespace kolt::testing
