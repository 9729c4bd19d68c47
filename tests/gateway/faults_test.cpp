// A bad line, or a gateway that misbehaves: every fault at every exchange of every flow.
#include <gmock/gmock.h>

#include <future>

#include "gateway/gateway_trial.h"
#include "platform/clock.h"

namespace kolt::testing {
namespace {

using namespace gw;

enum class ends {
  well,              // The application notices nothing.
  well_after_delay,  // The same, when the gateway has held its answer for a while.
  failed,            // At once.
  at_once,           // One way or the other, for the answer may lack nothing that this exchange needs.
  timed_out,         // Failed, when the time limit has passed.
  answered_late,     // The same, and the answer comes while the next request waits for its own.
};

struct fault {
  reaction what;
  ends how;
};

std::vector<fault> faults(const flow& tried) {
  return {
      // Cut.
      {drop(), ends::failed},
      {carry_out() + reset_connection(), ends::failed},
      {half_answer() + drop(), ends::failed},
      {chunked() + half_answer() + drop_without_notice(), ends::failed},
      {without_length() + half_answer() + drop_without_notice(), ends::failed},
      {without_length() + answer() + drop_without_notice(), ends::well},
      // Delayed.
      {hold() + answer() + keep_open(), ends::well_after_delay},
      {send_bytes("HTTP/1.1 100 Continue\r\n\r\n") + answer(), ends::well},
      {send_bytes("HTTP/1.1 102 Processing\r\n\r\n"), ends::timed_out},
      {ignore(), ends::timed_out},
      {half_answer(), ends::timed_out},
      {carry_out() + hold() + answer(), ends::answered_late},
      // Refused, also by what stands before the gateway and does not know what that has done.
      {refuse(tried.is_at_nubrel() ? "INVALID_VALUE" : "TRANSACTION_DECLINED"), ends::failed},
      {carry_out() + refuse(tried.is_at_nubrel() ? "UNKNOWN_ERROR" : "INTERNAL_ERROR"), ends::failed},
      {answer_with(502, "<html>Bad Gateway</html>"), ends::failed},
      {answer_with(504, R"({"message":"Gateway Timeout"})"), ends::failed},
      // Repeated, or garbled.
      {answer() + answer(), ends::well},
      {send_bytes("noise\r\n\r\n") + answer(), ends::failed},
      {answer_replacing("\":", "\"="), ends::failed},
      {answer_with(200, "[1]"), ends::at_once},
      {answer_with(200, "{}"), ends::at_once},
  };
}

// Runs the flow while `meanwhile` makes the trouble, which strikes exchange number `struck`.
void expect_end(gateway_trial& trial, const flow& tried, int struck, ends how, const std::function<void()>& meanwhile) {
  auto outcome = std::async(std::launch::async, [&] { return trial.run(); });
  meanwhile();
  const int32_t told = outcome.get();
  const bool only_the_lookup = tried.is_at_nubrel() && struck == 2;
  if (how != ends::at_once || only_the_lookup) {
    EXPECT_EQ(told == ko_c_rc_ok, how == ends::well || how == ends::well_after_delay || only_the_lookup)
        << result_name(told);
  }
}

reaction doing(std::function<void()> deed) {
  return {"", {[deed](exchange&) { deed(); }}};
}

// Scripts the fault for that exchange. Answers what waits for it and lets the time pass that it needs.
std::function<void()> prepare(scripted_gateway& gateway, int struck, const fault& trouble) {
  const auto arrived = std::make_shared<std::promise<void>>();
  gateway.on(struck, doing([=] { arrived->set_value(); }) + trouble.what);
  if (trouble.how == ends::answered_late) gateway.on(struck + 1, doing([&] { gateway.release(); }) + answer());
  return [&gateway, arrived, how = trouble.how] {
    EXPECT_EQ(arrived->get_future().wait_for(patience), std::future_status::ready);
    if (how == ends::timed_out || how == ends::answered_late) clock::skip(30s);
    if (how == ends::well_after_delay) {
      clock::skip(10s);
      EXPECT_TRUE(gateway.release());
    }
  };
}

class faults_in : public ::testing::TestWithParam<flow> {
  const log_capture quiet_;
};

TEST_P(faults_in, each_exchange) {
  const flow& tried = GetParam();
  gateway_trial healthy(tried, true);
  ASSERT_OK(healthy.run());
  ASSERT_EQ(healthy.gateway.transcript(), tried.exchanges);
  healthy.audit();

  // Handshakes are costly, so synchronous and asynchronous calls take turns: each fault meets both in a flow of two.
  for (int struck = 1; struck <= tried.length(); ++struck) {
    bool synchronous = struck % 2;
    for (const fault& trouble : faults(tried)) {
      SCOPED_TRACE(::testing::Message() << struck << ": " << trouble.what << (synchronous ? ", synchronous" : ""));
      gateway_trial trial(tried, std::exchange(synchronous, !synchronous));
      trial.may_lack_reference = trouble.how == ends::at_once;
      expect_end(trial, tried, struck, trouble.how, prepare(trial.gateway, struck, trouble));
      trial.audit();
    }
  }
}

TEST_P(faults_in, each_connection) {
  const flow& tried = GetParam();
  for (int struck = 1; struck <= tried.length(); ++struck) {
    for (const bool stalls : {true, false}) {
      SCOPED_TRACE(::testing::Message() << struck << (stalls ? ": stalled" : ": refused"));
      gateway_trial trial(tried, stalls == (struck % 2 == 0));
      const auto block = [&] { stalls ? trial.gateway.stall_handshakes() : trial.gateway.refuse_connections(); };
      struck == 1 ? block() : trial.gateway.on(struck - 1, doing(block) + answer());
      expect_end(trial, tried, struck, ends::failed, [&] {
        if (stalls && trial.gateway.wait_for_connections(struck)) clock::skip(30s);
      });
      EXPECT_EQ(std::ssize(trial.gateway.received()), struck - 1);
      trial.gateway.accept_connections();
      trial.audit();
    }
  }
}

INSTANTIATE_TEST_SUITE_P(gateway, faults_in, ::testing::ValuesIn(every_flow()));

// The one exchange that no request waits for.
TEST(faults, in_the_cancellation_of_a_payment_that_has_lapsed) {
  const log_capture quiet;
  const flow& tried = flow_named("purchase_and_commit");
  for (const fault& trouble : faults(tried)) {
    SCOPED_TRACE(trouble.what);
    flow_run shop(tried, true);
    application till(terminal_object_with(shop.settings(false)));
    ASSERT_OK(ko_terminal_set_transaction_data(till, data_with(at_merivo)));
    const auto let_it_strike = prepare(shop.gateway, 2, trouble);
    ASSERT_EQ(till.purchase(1250), "ok");
    till.pass(60s);
    let_it_strike();

    std::string commit;
    EXPECT_TRUE(eventually([&] { return (commit = result_name(ko_terminal_commit(till))) != "request_pending"; }));
    EXPECT_EQ(commit, "zarml_wrong_state");
    EXPECT_EQ(till.purchase(700), "ok");
    EXPECT_OK(ko_terminal_commit(till));
    EXPECT_EQ(shop.gateway.transcript(), "AuthorizeDirect Cancel AuthorizeDirect Capture");
    EXPECT_EQ(shop.gateway.money().transactions.back().captured_amount, 700);
  }
}

TEST(faults, a_commit_that_overtakes_the_expired_timer_is_not_ended_by_it) {
  // The missing date is logged under the backend's mutex, for which the timer then has to wait.
  const auto slow_log = [](const ko_log_record* record, void*) {
    if (record->level != ko_c_ll_warning) return;
    clock::skip(60s);
    std::this_thread::sleep_for(5ms);
  };
  for (int round = 0; round < 10; ++round) {
    flow_run shop(flow_named("purchase_and_commit"), true);
    shop.gateway.on(1, without("/Transaction/Date") + answer());
    application till(terminal_object_with(shop.settings(false)));
    ASSERT_OK(ko_terminal_set_transaction_data(till, data_with(at_merivo)));
    ASSERT_OK(ko_terminal_set_custom_logger(till, slow_log, nullptr));
    till.on_event = [&](const std::string& event) {
      if (event == "transaction ok") ko_terminal_commit_async(till);
    };
    ASSERT_EQ(till.purchase(1250), "ok");
    const std::string told = till.wait_for("commit");
    EXPECT_THAT(told, ::testing::AnyOf("commit ok", "commit request_pending", "commit zarml_wrong_state"));
    EXPECT_EQ(shop.gateway.transcript().ends_with("Capture"), told == "commit ok");
  }
}

}  // namespace
}  // namespace kolt::testing
