// A logged-in terminal that is busy, asleep, silent, or not where the library believes it to be.
#include <gmock/gmock.h>

#include "platform/clock.h"
#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::IsEmpty;

// The places from which a test starts when a rule has to hold in all three. Where they differ, as
// in how long a busy terminal is waited for, each has a test of its own.
constexpr place hubs[] = {shift_closed, shift_open, dialog_mode};

// The status comes before the refusal, so the library already knows the terminal to be busy when
// its request is turned down. It then waits for a change of status, not for the short pause that
// follows a bare refusal. Nothing here ends the state: a test adds or pushes "Idle" itself.
reaction stay_busy() { return report("Busy") + refuse(result::busy); }

// EjectCard is sent from every hub and is tried again in each.
void start_eject(cash_register& till, const reaction& first_answer) {
  till.terminal.on("EjectCard", first_answer);
  ASSERT_OK(ko_terminal_eject_card_async(till));
  // Callers go on by moving the clock, pushing a status or cancelling, all of which assume that
  // the first answer has been dealt with.
  till.catch_up();
}

// The two values are independent: a terminal can report that it goes to sleep while its
// transaction status is still "Busy", and the wake-up tests use both.
void fall_asleep(cash_register& till, const char* transaction_status = "Idle") {
  till.terminal.push(report(transaction_status, "EnteringSleep"));
  till.catch_up();
}

// Fits the parameter of the till's constructor, and can be called from another such function that
// sets more.
void with_keep_alive(ko_terminal_settings* settings) {
  EXPECT_OK(ko_terminal_settings_set_enabled_keep_alive(settings, ko_c_bool_true));
}

// No "Busy" status comes with the refusal, so no "Idle" can be expected either. The library has to
// try again by itself, after three seconds or more on the test clock, and the second EjectCard is
// accepted.
TEST(busy, an_answer_alone_means_a_pause_of_three_seconds) {
  for (const place where : hubs) {
    cash_register till;
    till.go_to(where);
    const auto begun = clock::now();
    start_eject(till, refuse(result::busy));
    EXPECT_EQ(till.run_clock_until("eject_card"), "eject_card ok");
    EXPECT_GE(clock::now() - begun, 3s);
    EXPECT_EQ(till.sent(), "EjectCard EjectCard");
  }
}

// No "Idle" arrives, and after the wait both the request and the connection end, each with an
// event of its own. With the shift open the same wait costs only the request.
TEST(busy, the_shift_closed_gives_up_the_connection_after_thirty_seconds) {
  cash_register till;
  till.go_to(shift_closed);
  start_eject(till, stay_busy());
  till.pass(30s);
  EXPECT_EQ(till.wait_for("eject_card"), "eject_card kolt_communication_failure");
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
}

// Once given up, the request stays given up: the late "Idle" brings no second EjectCard. The
// purchase then works without a new Login on the wire, which shows that the connection was kept.
TEST(busy, the_shift_open_gives_up_only_the_request) {
  cash_register till;
  till.go_to(shift_open);
  const auto begun = clock::now();
  start_eject(till, stay_busy());
  EXPECT_EQ(till.run_clock_until("eject_card"), "eject_card busy_maintenance");
  EXPECT_GE(clock::now() - begun, 30s);
  till.terminal.push(report("Idle"));
  till.catch_up();
  EXPECT_EQ(till.purchase(100), "ok");
  EXPECT_EQ(till.sent(), "EjectCard Purchase");
}

// The last status heard counts when the 30 seconds are over. With "Busy" the request would fail as
// busy_maintenance, as in the test before; with "Processing" it is carried through.
TEST(busy, the_shift_open_goes_on_when_the_wait_ends_and_the_terminal_is_at_something_else) {
  cash_register till;
  till.go_to(shift_open);
  start_eject(till, stay_busy() + report("Processing"));
  till.pass(30s);
  EXPECT_EQ(till.wait_for("eject_card"), "eject_card ok");
}

// The same reaction as with the shift open, but here "Processing" does not help and there is no
// limit: after 60 seconds nothing has ended and nothing was sent again. Only "Idle" releases the
// request.
TEST(busy, dialog_mode_waits_until_the_terminal_is_idle_however_long) {
  cash_register till;
  till.go_to(dialog_mode);
  start_eject(till, stay_busy() + report("Processing"));
  EXPECT_EQ(till.run_clock_until("eject_card", 60s), "nothing");
  EXPECT_EQ(till.sent(), "EjectCard");
  till.terminal.push(report("Idle"));
  EXPECT_EQ(till.wait_for("eject_card"), "eject_card ok");
}

TEST(busy, a_request_cancelled_during_the_wait_is_not_sent_again) {
  for (const place where : hubs) {
    cash_register till;
    till.go_to(where);
    start_eject(till, stay_busy());
    // A second request is turned down as pending, which proves that the first is still waiting
    // when the cancel comes.
    EXPECT_EQ(result_name(ko_terminal_open_reader_async(till)), "request_pending");
    EXPECT_OK(ko_terminal_cancel(till));
    // This status would normally send EjectCard again; after the cancel the wire must show only
    // the first one and the Cancel.
    till.terminal.push(report("Idle"));
    EXPECT_EQ(till.wait_for("eject_card"), "eject_card api_cancel_ecr");
    EXPECT_EQ(till.sent(), "EjectCard Cancel");
  }
}

// A request that needs another state sends a step first, such as Activate before StartCheckout. If
// the step fails, its result becomes that of the request, which is never sent itself. If the step
// was only held up by a busy terminal, it is repeated and the request follows.
TEST(step, its_answer_decides_for_the_request_behind_it) {
  const reaction busy_for_a_moment = stay_busy() + report("Idle");
  const struct {
    place from;
    int32_t (*request)(ko_terminal*);
    const char* step;
    reaction does;
    const char *result, *wire;
  } cases[] = {
      {shift_closed, ko_terminal_start_checkout, "Activate", refuse(550), "cardholder_stop", "Activate"},
      {shift_closed, ko_terminal_start_checkout, "Activate", busy_for_a_moment, "ok",
       "Activate Activate StartCheckout"},
      {shift_open, ko_terminal_logout, "Deactivate", refuse(550), "cardholder_stop", "Deactivate"},
      {shift_open, ko_terminal_logout, "Deactivate", busy_for_a_moment, "ok", "Deactivate Deactivate Logout"},
      {dialog_mode, ko_terminal_start_checkout, "CloseDialogMode", refuse(result::busy), "busy_maintenance",
       "CloseDialogMode"},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.wire);
    cash_register till;
    till.go_to(each.from);
    till.terminal.on(each.step, each.does);
    EXPECT_EQ(result_name(each.request(till)), each.result);
    EXPECT_EQ(till.sent(), each.wire);
    // The failed cases are tried again without a scripted reaction. The same step must come first
    // once more, since a failed step may not move the machine.
    if (each.result == std::string("ok")) continue;
    // The machine is still where the step began.
    EXPECT_OK(each.request(till));
    EXPECT_THAT(till.sent(), ::testing::StartsWith(each.step));
  }
}

// The library believes one state and the terminal is in another. The refusal leads to a
// TerminalStatus, and from the state it tells the request is led on as usual. In the first case
// StartCheckout is refused, the status says closed, Activate opens the shift, and StartCheckout is
// sent again.
TEST(recovery, goes_on_from_where_the_terminal_really_is) {
  using start = int32_t (*)(ko_terminal*);
  // These two take a further argument, so small functions bring them to the signature that the
  // table holds.
  const start print = [](ko_terminal* self) { return ko_terminal_print_on_terminal_async(self, string_of("Hello")); };
  const start check_age = [](ko_terminal* self) { return ko_terminal_age_check_async(self, integer_of(18)); };
  const struct {
    place believed, real;
    start request;
    std::string completion, wire;
  } cases[] = {
      {shift_open, shift_closed, ko_terminal_start_checkout_async, "start_checkout ok",
       "StartCheckout TerminalStatus Activate StartCheckout"},
      {shift_closed, dialog_mode, ko_terminal_balance_async, "balance ok",
       "Balance TerminalStatus CloseDialogMode Deactivate Balance"},
      {dialog_mode, shift_closed, print, "print_on_terminal ok",
       "PrintOnTerminal TerminalStatus Activate OpenDialogMode PrintOnTerminal"},
      {shift_open, dialog_mode, print, "print_on_terminal ok", "OpenDialogMode TerminalStatus PrintOnTerminal"},
      // The terminal is already where the request leads.
      {shift_open, dialog_mode, ko_terminal_open_dialog_mode_async, "open_dialog_mode ok",
       "OpenDialogMode TerminalStatus"},
      {dialog_mode, shift_open, ko_terminal_close_dialog_mode_async, "close_dialog_mode ok",
       "CloseDialogMode TerminalStatus"},
      // What dialog mode refuses from the application, it refuses from the recovery too.
      {shift_closed, dialog_mode, ko_terminal_activate_async, "activate zarml_wrong_state", "Activate TerminalStatus"},
      {shift_closed, dialog_mode, ko_terminal_commit_async, "commit zarml_wrong_state", "Activate TerminalStatus"},
      {shift_closed, dialog_mode, ko_terminal_rollback_async, "rollback zarml_wrong_state", "Activate TerminalStatus"},
      {shift_closed, dialog_mode, ko_terminal_reconciliation_async, "reconciliation zarml_wrong_state",
       "Reconciliation TerminalStatus"},
      {shift_open, dialog_mode, check_age, "age_check zarml_wrong_state", "AgeCheck TerminalStatus"},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.completion);
    cash_register till;
    till.go_to(each.believed);
    // Moves only the simulated terminal; the library learns of it through the refusal.
    till.terminal.move_to(each.real);
    ASSERT_OK(each.request(till));
    // The event to wait for is the first word of the completion: "start_checkout" from
    // "start_checkout ok".
    EXPECT_EQ(till.wait_for(each.completion.substr(0, each.completion.find(' '))), each.completion);
    EXPECT_EQ(till.sent(), each.wire);
    // EjectCard works in every hub, so it shows that the connection is still usable, also after a
    // request that ended in zarml_wrong_state.
    EXPECT_OK(ko_terminal_eject_card(till));
  }
}

// Without a status there is nothing to go on from, so the request ends and the terminal sees the
// line close. A busy refusal is not waited out here, and a wrong_state refusal of the status
// itself starts no further recovery but counts as an invalid answer.
TEST(recovery, ends_the_connection_when_the_terminal_does_not_tell_its_status) {
  const std::pair<reaction, std::string> cases[] = {
      {refuse(550), "cardholder_stop"},
      {refuse(result::busy), "busy_maintenance"},
      {refuse(result::wrong_state), "api_invalid_answer"},
      {answer_replacing("LineNum=\"1\"", "LineNum=\"one\""), "api_connection_lost_terminal"},
  };
  for (const auto& [does, ending] : cases) {
    SCOPED_TRACE(does.name);
    cash_register till;
    till.go_to(shift_open);
    till.terminal.on("EjectCard", refuse(result::wrong_state));
    till.terminal.on("TerminalStatus", does);
    EXPECT_EQ(result_name(ko_terminal_eject_card(till)), ending);
    EXPECT_TRUE(till.terminal.wait_for_hangup());
  }
}

// The three reactions answer three EjectCards in turn. The first refusal is followed by a
// TerminalStatus, the second answer only by a wait for "Idle", and the third refusal is final,
// because the busy answer in between does not entitle the request to another recovery.
TEST(recovery, is_not_renewed_by_a_busy_answer) {
  cash_register till;
  till.go_to(shift_open);
  for (const reaction& does :
       {refuse(result::wrong_state), stay_busy() + report("Idle"), refuse(result::wrong_state)}) {
    till.terminal.on("EjectCard", does);
  }
  EXPECT_EQ(result_name(ko_terminal_eject_card(till)), "zarml_wrong_state");
  EXPECT_EQ(till.sent(), "EjectCard TerminalStatus EjectCard EjectCard");
}

TEST(recovery, does_not_open_the_shift_for_ever) {
  cash_register till;
  till.go_to(shift_open);
  // Ten is more than the four StartCheckouts and three statuses that are used, so it is the
  // library that stops and not the script that runs out.
  till.terminal.on("StartCheckout", refuse(result::wrong_state), 10);
  // Activate really opens the shift, but the status keeps saying closed, which would send the
  // library round in a circle. It gives up after three rounds, at the fourth refusal.
  till.terminal.on("TerminalStatus", answer_replacing(">Open<", ">Closed<"), 10);
  EXPECT_EQ(result_name(ko_terminal_start_checkout(till)), "zarml_wrong_state");
  const std::string round = "StartCheckout TerminalStatus Activate ";
  EXPECT_EQ(till.sent(), round + round + round + "StartCheckout");
}

// After the identification the library takes the shift for open, though the terminal has not
// moved. A later StartCheckout therefore goes out without a step, is refused, and recovers through
// TerminalStatus. Closing dialog mode still sends its message, although the machine no longer
// believes itself to be there.
TEST(client_identification, leaves_the_machine_in_open_from_where_all_else_still_works) {
  const struct {
    place from;
    int32_t (*next)(ko_terminal*);
    std::string wire;
  } cases[] = {
      {dialog_mode, ko_terminal_close_dialog_mode, "CloseDialogMode"},
      {dialog_mode, ko_terminal_start_checkout, "StartCheckout TerminalStatus CloseDialogMode StartCheckout"},
      {shift_closed, ko_terminal_start_checkout, "StartCheckout TerminalStatus Activate StartCheckout"},
  };
  for (const auto& each : cases) {
    cash_register till;
    till.go_to(each.from);
    owned<ko_client_identification_response> response;
    EXPECT_OK(ko_terminal_client_identification(till, response.out()));
    EXPECT_OK(each.next(till));
    EXPECT_EQ(till.sent(), "ClientIdentification " + each.wire);
  }
}

// WakeUp precedes even the steps that lead to the request. Closing dialog mode with the shift
// already open needs no message, so it succeeds and lets the terminal sleep on.
TEST(wake_up, comes_before_the_request) {
  const struct {
    place from;
    int32_t (*request)(ko_terminal*);
    std::string name, wire;
  } cases[] = {
      {shift_closed, ko_terminal_start_checkout_async, "start_checkout", "WakeUp Activate StartCheckout"},
      {shift_closed, ko_terminal_activate_async, "activate", "WakeUp Activate"},
      {shift_open, ko_terminal_activate_async, "activate", "WakeUp Activate"},
      {shift_open, ko_terminal_close_dialog_mode_async, "close_dialog_mode", ""},
      {dialog_mode, ko_terminal_eject_card_async, "eject_card", "WakeUp EjectCard"},
      // Once it has waited, a client identification goes out only with the shift open.
      {shift_closed, ko_terminal_client_identification_async, "client_identification",
       "WakeUp Activate ClientIdentification"},
      {dialog_mode, ko_terminal_client_identification_async, "client_identification",
       "WakeUp CloseDialogMode ClientIdentification"},
  };
  for (const auto& each : cases) {
    // After "Busy", the one status that reports the waking also reports that the terminal is idle again.
    for (const char* transaction_status : {"Idle", "Busy"}) {
      SCOPED_TRACE(each.wire + " " + transaction_status);
      cash_register till;
      till.go_to(each.from);
      fall_asleep(till, transaction_status);
      ASSERT_OK(each.request(till));
      EXPECT_EQ(till.wait_for(each.name), each.name + " ok");
      EXPECT_EQ(till.sent(), each.wire);
    }
  }
}

// The time limit is set to 100 and no WakeUp is answered. The request and then the connection end
// as lost, but not before 100 seconds have passed on the test clock.
TEST(wake_up, is_repeated_until_its_time_is_up) {
  cash_register till([](ko_terminal_settings* settings) {
    with_keep_alive(settings);
    EXPECT_OK(ko_terminal_settings_set_wakeup_timeout(settings, 100));
  });
  till.go_to(shift_open);
  fall_asleep(till);
  till.terminal.on("WakeUp", ignore(), 100);
  const auto begun = clock::now();
  ASSERT_OK(ko_terminal_eject_card_async(till));
  // While the terminal is being woken, the waiting request cannot be cancelled; the call is
  // refused and the request goes on.
  EXPECT_EQ(result_name(ko_terminal_cancel(till)), "zarml_wrong_state");
  till.pass(2s);
  EXPECT_EQ(till.terminal.wait_for("WakeUp", 2).function, "WakeUp");

  EXPECT_EQ(till.run_clock_until("eject_card"), "eject_card api_connection_lost_terminal");
  EXPECT_GE(clock::now() - begun, 100s);
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected api_connection_lost_terminal");
  EXPECT_THAT(till.sent(), ::testing::MatchesRegex("WakeUp( WakeUp)+"));

  // The next connection does not find the terminal asleep.
  EXPECT_OK(ko_terminal_eject_card(till));
  EXPECT_EQ(till.sent(), "Login EjectCard");
}

// The limit for waking must end with the waking. A timer left running would cut a healthy
// connection at some point in the hour that is skipped here.
TEST(wake_up, has_no_time_limit_left_once_the_terminal_is_awake) {
  cash_register till;
  till.go_to(shift_open);
  fall_asleep(till);
  ASSERT_OK(ko_terminal_eject_card(till));
  till.pass(1h);
  EXPECT_EQ(till.run_clock_until("disconnected", 25s), "nothing");
}

// With no request pending and the terminal asleep, a cancel sends WakeUp in place of Cancel. The
// terminal has to be awake before the next request, or that request would have to wake it again.
TEST(wake_up, takes_the_place_of_a_cancel_and_spares_the_next_request) {
  cash_register till;
  till.go_to(shift_open);
  fall_asleep(till);
  EXPECT_OK(ko_terminal_cancel(till));
  till.catch_up();
  EXPECT_OK(ko_terminal_eject_card(till));
  EXPECT_EQ(till.sent(), "WakeUp EjectCard");
}

TEST(wake_up, is_left_out_for_a_terminal_that_cannot_be_woken) {
  cash_register till;
  // Set before the till goes anywhere, since the library asks for the features ahead of the login.
  till.terminal.set_feature("zarml:WakeUpPossible", "0");
  till.go_to(shift_open);
  fall_asleep(till);
  EXPECT_OK(ko_terminal_eject_card(till));
  EXPECT_EQ(till.sent(), "EjectCard");
}

// First the line is quiet but alive: a KeepAlive is sent in each stretch of ten seconds, and the
// application hears nothing of it. Then neither EjectCard nor KeepAlive is answered, and the
// connection is given up after 22 seconds or more.
TEST(keep_alive, keeps_a_quiet_line_and_ends_a_dead_one) {
  cash_register till(with_keep_alive);
  till.go_to(shift_open);
  for (int number = 1; number <= 4; ++number) {
    till.pass(10s);
    ASSERT_EQ(till.terminal.wait_for("KeepAlive", number).function, "KeepAlive");
    till.catch_up();
  }
  EXPECT_THAT(till.heard(), IsEmpty());

  till.terminal.on("KeepAlive", ignore(), 100);
  const auto begun = clock::now();
  start_eject(till, ignore());
  EXPECT_EQ(till.run_clock_until("eject_card"), "eject_card api_connection_lost_terminal");
  EXPECT_GE(clock::now() - begun, 22s);
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected api_connection_lost_terminal");
}

TEST(keep_alive, rests_while_the_terminal_is_logged_out_or_asleep) {
  for (const bool asleep : {false, true}) {
    cash_register till(with_keep_alive);
    till.go_to(shift_closed);
    if (asleep) {
      fall_asleep(till);
    } else {
      ASSERT_OK(ko_terminal_logout(till));
    }
    // Drops what was sent so far, so that the comparison below starts after the logout or the
    // falling asleep.
    till.sent();
    EXPECT_EQ(till.run_clock_until("disconnected", 60s), "nothing");
    EXPECT_OK(ko_terminal_eject_card(till));
    EXPECT_EQ(till.sent(), asleep ? "WakeUp EjectCard" : "Login EjectCard");
    till.pass(10s);
    EXPECT_EQ(till.terminal.wait_for("KeepAlive").function, "KeepAlive");
  }
}

// The terminal cannot be woken and sleeps either before the request or in place of answering its
// Activate. Sleep alone must not end the connection, even after an hour, but a request that stays
// unanswered must.
TEST(keep_alive, does_not_wait_for_ever_for_the_answer_of_a_sleeping_terminal) {
  for (const bool asleep_before : {false, true}) {
    cash_register till(with_keep_alive);
    till.terminal.set_feature("zarml:WakeUpPossible", "0");
    till.go_to(shift_closed);
    till.terminal.on("Activate", asleep_before ? ignore() : report("Idle", "EnteringSleep"));
    if (asleep_before) {
      fall_asleep(till);
      till.pass(1h);
      ASSERT_EQ(till.run_clock_until("disconnected", 10s), "nothing");
    }
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
    EXPECT_EQ(till.run_clock_until("transaction"), "transaction api_connection_lost_terminal");
  }
}

TEST(reboot, ends_the_connection_and_a_request_from_its_callback_makes_a_new_one) {
  cash_register till;
  std::vector<std::string> events;
  till.on_event = [&](const std::string& event) {
    if (event == "reboot ok") {
      // Forgets the events of the first login. "reboot ok" itself is added after this, so it opens
      // the expected list.
      events.clear();
      EXPECT_OK(ko_terminal_eject_card_async(till));
    }
    events.push_back(event);
  };
  till.go_to(shift_closed);
  // The reboot is confirmed before the line is cut, so it counts as a success and the
  // disconnection after it as "ok".
  till.terminal.on("Reboot", answer() + drop());
  EXPECT_OK(ko_terminal_reboot(till));
  EXPECT_EQ(till.wait_for("eject_card"), "eject_card ok");
  // The callback writes to events by reference, so the terminal is disposed of before the list is
  // read and before it goes out of scope.
  ko_terminal_dispose(till);
  EXPECT_THAT(events, ElementsAre("reboot ok", "terminal_status_changed", "disconnected ok", "connect ok",
                                  "terminal_status_changed", "login ok", "eject_card ok"));
  EXPECT_EQ(till.terminal.connections(), 2);
}

}  // namespace
}  // namespace kolt::testing
