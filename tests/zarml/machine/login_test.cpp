// From no connection to the first hub: connecting, the steps of the login, and each way in which they can fail.
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "platform/clock.h"
#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::IsEmpty;

constexpr int declined = 550;  // "cardholder_stop"

// Returns a callback that sets both switches explicitly, so a test does not depend on their
// defaults. The flags are captured by value, because the callback runs after this call has
// returned.
auto with_steps(bool brands, bool system_information) {
  return [=](ko_terminal_settings* settings) {
    EXPECT_OK(ko_terminal_settings_set_fetch_brands(settings, brands ? ko_c_bool_true : ko_c_bool_false));
    EXPECT_OK(ko_terminal_settings_set_auto_sys_info(settings, system_information ? ko_c_bool_true : ko_c_bool_false));
  };
}

// What was heard, without the changes of status and the receipts.
std::string outcomes(cash_register& till) {
  std::vector<std::string> events = till.heard();
  std::erase(events, "terminal_status_changed");
  std::erase(events, "print_receipts");
  return fmt::to_string(fmt::join(events, ", "));
}

// Used below as the request that sets the rest going: on a fresh terminal object it connects and
// logs in first, but it opens no shift, so no Activate shows up on the wire.
std::string hardware_information(ko_terminal* till) {
  owned<ko_hardware_information_response> response;
  return result_name(ko_terminal_hardware_information(till, response.out()));
}

TEST(connect, sends_nothing_and_is_refused_on_a_line_that_is_up) {
  cash_register till;
  EXPECT_EQ(result_name(ko_terminal_disconnect(till)), "zarml_wrong_state");
  EXPECT_OK(ko_terminal_connect(till));
  EXPECT_EQ(result_name(ko_terminal_connect(till)), "zarml_wrong_state");
  EXPECT_OK(ko_terminal_logout(till));
  EXPECT_EQ(till.sent(), "");

  till.go_to(shift_closed);
  EXPECT_EQ(result_name(ko_terminal_connect(till)), "zarml_wrong_state");
  EXPECT_OK(ko_terminal_disconnect(till));
  // The refused connect is heard as an event too. The "connect ok" from the first half is not in
  // this list, which covers only what happened after go_to.
  EXPECT_THAT(till.heard(), ElementsAre("connect zarml_wrong_state", "terminal_status_changed", "disconnected ok"));
  EXPECT_TRUE(till.terminal.wait_for_hangup());
}

TEST(connect, a_failure_ends_the_request_and_the_next_one_tries_again) {
  cash_register till;
  till.terminal.refuse_connections();
  EXPECT_EQ(result_name(ko_terminal_connect(till)), "api_connect_fail_terminal");
  EXPECT_EQ(hardware_information(till), "api_connect_fail_terminal");
  // The first event comes from the explicit connect. The second is the attempt that the hardware
  // request made by itself, and its error becomes that request's own result.
  EXPECT_THAT(till.heard(), ElementsAre("connect api_connect_fail_terminal", "connect api_connect_fail_terminal",
                                        "hardware_information api_connect_fail_terminal"));
  till.terminal.accept_connections();
  EXPECT_EQ(hardware_information(till), "ok");
}

TEST(connect, is_abandoned_by_a_cancel_but_not_by_another_command) {
  cash_register till([](ko_terminal_settings* settings) {  // It waits for a terminal that never calls.
    ko_terminal_settings_set_connection_listen(settings, ko_c_bool_true);
    ko_terminal_settings_set_connection_listen_ip_string(settings, string_of("127.0.0.1"));
    // Port 0 lets the system choose a free port, so the test cannot collide with another listener.
    ko_terminal_settings_set_connection_listen_ip_port(settings, 0);
  });
  EXPECT_OK(ko_terminal_login_async(till));
  EXPECT_OK(ko_terminal_change_language_for_request(till, string_of("fr")));
  // Neither the change of language nor this refused connect ends the waiting login. The cancel
  // does, and the login then reports a lost connection and not a cancel.
  EXPECT_EQ(result_name(ko_terminal_connect_async(till)), "request_pending");
  EXPECT_OK(ko_terminal_cancel(till));
  EXPECT_EQ(till.wait_for("login"), "login api_connection_lost_terminal");
}

TEST(login, takes_the_steps_that_are_set_and_offered) {
  const struct {
    bool brands, system_information;
    // A step goes out only if the setting asks for it and the terminal offers it in these
    // hexadecimal flags. Against 3FFF, 3FF7 lacks the bit of value 8 and ApplicationInformation
    // disappears; 3FFB lacks the bit of value 4 and SystemInformation disappears. Of the two, only
    // ApplicationInformation has an event of its own.
    const char *status_functions, *wire, *heard;
  } cases[] = {
      {false, false, "3FFF", "", ""},
      {true, false, "3FFF", "ApplicationInformation ", "application_information ok, "},
      {false, true, "3FFF", "SystemInformation ", ""},
      {true, true, "3FFF", "ApplicationInformation SystemInformation ", "application_information ok, "},
      {true, true, "3FF7", "SystemInformation ", ""},
      {true, true, "3FFB", "ApplicationInformation ", "application_information ok, "},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.wire);
    cash_register till(with_steps(each.brands, each.system_information));
    till.terminal.set_feature("zarml:StatusFunctions", each.status_functions);
    EXPECT_EQ(hardware_information(till), "ok");
    EXPECT_EQ(till.sent(), fmt::format("FeatureRequest Login {}HardwareInformation", each.wire));
    EXPECT_EQ(outcomes(till), fmt::format("connect ok, {}login ok, hardware_information ok", each.heard));
  }
}

TEST(login, asks_for_the_features_once_in_a_terminal_objects_life) {
  cash_register till;
  till.go_to(shift_closed);
  ASSERT_OK(ko_terminal_logout(till));
  EXPECT_EQ(hardware_information(till), "ok");
  ASSERT_OK(ko_terminal_disconnect(till));
  EXPECT_EQ(hardware_information(till), "ok");
  // Neither the logout nor the new connection brings a second FeatureRequest: the features are
  // kept with the terminal object and not with the connection.
  EXPECT_EQ(till.sent(), "Logout Login HardwareInformation Login HardwareInformation");
}

TEST(login, each_failing_step_ends_the_request_that_caused_it_or_is_passed_over) {
  const reaction error = refuse(declined), wrong_state = refuse(result::wrong_state);
  const reaction bad_features = answer_replacing(">3FFF<", ">none<");
  const reaction bad_brands = answer_replacing("LastInitDate=\"2024", "LastInitDate=\"none");
  // The further the login got, the more has to be undone. A failing FeatureRequest or Login just
  // ends the request. Once Login has succeeded, a failing ApplicationInformation is followed by a
  // Logout, so the next request starts at Login. A refused SystemInformation is passed over and
  // the request goes on; an unreadable one fails the request but leaves the login standing.
  const struct {
    const char* step;
    reaction does;
    bool system_information;
    const char *result, *wire_after_it, *next_request_needs;
  } cases[] = {
      {"FeatureRequest", error, true, "cardholder_stop", "", "FeatureRequest"},
      {"FeatureRequest", wrong_state, true, "zarml_wrong_state", "", "FeatureRequest"},
      {"FeatureRequest", bad_features, true, "api_invalid_answer", "", "FeatureRequest"},
      {"Login", error, true, "cardholder_stop", "", "Login"},
      {"Login", wrong_state, true, "zarml_wrong_state", "", "Login"},
      {"ApplicationInformation", error, true, "cardholder_stop", " Logout", "Login"},
      {"ApplicationInformation", wrong_state, true, "zarml_wrong_state", " Logout", "Login"},
      {"ApplicationInformation", bad_brands, false, "api_invalid_answer", " Logout", "Login"},
      {"SystemInformation", error, true, "ok", " HardwareInformation", "HardwareInformation"},
      {"SystemInformation", wrong_state, true, "ok", " HardwareInformation", "HardwareInformation"},
      {"SystemInformation", answer_with(""), true, "api_invalid_answer", "", "HardwareInformation"},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(fmt::format("{}: {}", each.step, each.does.name));
    cash_register till(with_steps(true, each.system_information));
    till.terminal.on(each.step, each.does);
    EXPECT_EQ(hardware_information(till), each.result);
    // The request returns its error without waiting for the Logout to be done with, so the library
    // has to catch up before the wire is read.
    till.catch_up();
    EXPECT_THAT(till.sent(), ::testing::EndsWith(std::string(each.step) + each.wire_after_it));

    // The reaction set above served for one message only, so the same step succeeds this time.
    EXPECT_EQ(hardware_information(till), "ok");
    // sent() gives what has gone out since it was last read, so this is the second request alone.
    EXPECT_THAT(till.sent(), ::testing::StartsWith(each.next_request_needs));
    EXPECT_EQ(till.terminal.connections(), 1);
  }
}

TEST(login, a_failed_login_that_cannot_be_logged_out_ends_the_connection) {
  cash_register till(with_steps(true, false));
  till.terminal.on("ApplicationInformation", refuse(declined));
  // The Logout that cleans up is first left open and then refused. While it is open, a new request
  // is turned down with a wrong state; once it is refused, the library closes the connection.
  till.terminal.on("Logout", hold() + refuse(result::busy));
  EXPECT_EQ(result_name(ko_terminal_login(till)), "cardholder_stop");
  EXPECT_EQ(hardware_information(till), "zarml_wrong_state");
  till.terminal.release();
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
}

const std::string steps[] = {"FeatureRequest", "Login", "ApplicationInformation", "SystemInformation"};

TEST(login, a_busy_step_is_sent_again_once_the_terminal_is_idle) {
  for (const std::string& step : steps) {
    cash_register till(with_steps(true, true));
    till.terminal.on(step, report("Busy") + refuse(result::busy) + report("Idle"));
    ASSERT_OK(ko_terminal_connect(till));
    EXPECT_OK(ko_terminal_login(till));
    std::string wire = fmt::to_string(fmt::join(steps, " "));
    EXPECT_EQ(till.sent(), wire.insert(wire.find(step), step + " "));
  }
}

TEST(login, has_thirty_seconds_whether_the_terminal_is_silent_or_stays_busy) {
  for (const std::string& step : steps) {
    for (const reaction& does : {ignore(), report("Busy") + refuse(result::busy)}) {
      SCOPED_TRACE(step + ": " + does.name);
      cash_register till(with_steps(true, true));
      till.terminal.on(step, does);
      const auto begun = clock::now();
      ASSERT_OK(ko_terminal_login_async(till));
      // The clock may move only when the step is out and the reaction to it has been taken in;
      // otherwise the time could pass before the step is being waited for.
      till.terminal.wait_for(step);
      till.catch_up();
      // The one step whose failure to finish does not fail the login. For the other three the
      // connection is given up as well.
      if (step == "SystemInformation") {
        EXPECT_EQ(till.run_clock_until("login"), "login ok");
      } else {
        EXPECT_EQ(till.run_clock_until("login"), "login kolt_communication_failure");
        EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
      }
      EXPECT_GE(clock::now() - begun, 30s);
    }
  }
}

TEST(login, a_system_information_that_was_given_up_on_holds_nothing_up_and_may_come_late) {
  cash_register till(with_steps(false, true));
  till.terminal.on("SystemInformation", report("Busy") + hold() + answer());
  ASSERT_OK(ko_terminal_hardware_information_async(till));
  till.terminal.wait_for("SystemInformation");
  till.catch_up();
  till.pass(30s);
  ASSERT_EQ(till.wait_for("login"), "login ok");

  // The terminal still counts as busy, so the request behind the login waits for this report even
  // though the login has finished.
  till.terminal.push(report("Idle"));
  ASSERT_EQ(till.wait_for("hardware_information"), "hardware_information ok");
  till.terminal.release();
  till.catch_up();
  // The late answer finds no one waiting and must raise no event, not even a disconnect.
  EXPECT_THAT(till.heard(), IsEmpty());
}

TEST(login, the_brands_that_it_fetches_answer_a_request_for_them) {
  cash_register till(with_steps(true, false));
  EXPECT_OK(ko_terminal_application_information(till));
  EXPECT_EQ(hardware_information(till), "ok");
  EXPECT_EQ(till.sent(), "FeatureRequest Login ApplicationInformation HardwareInformation");
  EXPECT_EQ(outcomes(till), "connect ok, application_information ok, login ok, hardware_information ok");
}

TEST(login, goes_on_after_a_cancel_but_the_request_behind_it_does_not) {
  cash_register till;
  // hold() keeps the answer to Login back until release(), so the cancel arrives in the middle of
  // the login.
  till.terminal.on("Login", carry_out() + hold() + answer());
  ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(100)));
  till.terminal.wait_for("Login");
  EXPECT_OK(ko_terminal_cancel(till));
  till.terminal.release();
  EXPECT_EQ(till.wait_for("login"), "login ok");
  EXPECT_EQ(till.wait_for("transaction"), "transaction api_cancel_ecr");
  EXPECT_EQ(till.sent(), "FeatureRequest Login Cancel");
}

TEST(login, resumes_where_a_terminal_with_persistent_state_stands) {
  const struct {
    // The state is resumed only if the setting wants it and the terminal offers it. Then an open
    // shift needs neither the brands nor an Activate, and an open dialog only has to be closed. If
    // either says no, both steps are done again.
    ko_bool wanted;
    const char* offered;
    place stands;
    const char* wire;
  } cases[] = {
      {ko_c_bool_true, "1", shift_closed, "ApplicationInformation Activate Purchase"},
      {ko_c_bool_true, "1", shift_open, "Purchase"},
      {ko_c_bool_true, "1", dialog_mode, "CloseDialogMode Purchase"},
      {ko_c_bool_true, "0", shift_open, "ApplicationInformation Activate Purchase"},
      {ko_c_bool_false, "1", shift_open, "ApplicationInformation Activate Purchase"},
  };
  for (const auto& each : cases) {
    cash_register till([&](ko_terminal_settings* settings) {
      with_steps(true, false)(settings);
      EXPECT_OK(ko_terminal_settings_set_persistent_state(settings, each.wanted));
    });
    till.terminal.set_feature("zarml:PersistentState", each.offered);
    // The order matters: the terminal takes up its place first and is logged out from there, so
    // that place is what it has to remember.
    till.terminal.move_to(each.stands);
    till.terminal.move_to(logged_out);
    EXPECT_EQ(till.purchase(100), "ok");
    EXPECT_EQ(till.sent(), std::string("FeatureRequest Login ") + each.wire);
  }
}

}  // namespace
}  // namespace kolt::testing
