// Ending a terminal object at the worst moments of a gateway's flow, alone and behind the routing.
#include <future>

#include "gateway/gateway_trial.h"
#include "platform/clock.h"
#include "support/closing_shop.h"

namespace kolt::testing {
namespace {

using ::testing::AnyOf;

constexpr int32_t cut_short = ko_c_rc_api_connection_lost_terminal;
// Compared with whole log messages, so it has to equal the library's text exactly. If the two
// differ, no sending is counted and the tests that wait for this record never dispose.
constexpr std::string_view last_record_before_sending = "HRQ-Log: Start reading...";

// Turns a running number into a set of conditions. Routing and synchrony repeat every four turns
// and the ending every three, hence the twelve.
struct circumstances {
  // Every combination comes up within twelve turns.
  explicit circumstances(int turn) : routed(turn % 2), synchronous(turn / 2 % 2), how(every_ending[turn % 3]) {}

  bool routed, synchronous;
  ending how;
};

// 6 % 2 = 0 means no routing, 6 / 2 % 2 = 1 a synchronous call, and 6 % 3 = 0 the first ending.
const circumstances waiting_caller(6);  // At a gateway alone, ended by dispose.

// The ledger is audited last, when the shop has seen all threads end.
class closing_trial : public flow_run {
 public:
  // The order of construction matters: the base comes first because settings() is called on it,
  // then the trace, so that a failure while the app is created already names the circumstances.
  closing_trial(const flow& what, circumstances given)
      : flow_run(what, given.synchronous),
        trace_(__FILE__, __LINE__,
               ::testing::Message() << what.name << (given.routed ? ", routed" : "")
                                    << (given.synchronous ? ", synchronous" : "") << ", ending "
                                    << static_cast<int>(given.how)),
        app(std::in_place, given.how, settings(given.routed)) {
    const auto text_for = [](int32_t whom) { return created(ko_print_option_create, whom, ko_c_pfmt_normal, 40, 0); };
    // Set before the object is handed to the flow, so that receipts for both readers are part of
    // every run.
    EXPECT_OK(ko_terminal_set_print_options(app->object,
                                            list_with({text_for(ko_c_rcp_merchant), text_for(ko_c_rcp_cardholder)})));
    use(app->object);
  }
  ~closing_trial() {
    // Resetting explicitly ends the app while the base is still whole. Left to the implicit
    // destruction of members, it would happen only after the audit.
    app.reset();
    audit_ledger();
  }

  // Called from the test's own thread or from inside a callback, depending on the test.
  void end() {
    app->end();
    stop_listening();
  }

 private:
  const ::testing::ScopedTrace trace_;

 public:
  std::optional<closing_shop> app;
};

TEST(dispose_at_gateway, ends_the_wait_at_every_exchange) {
  int turn = 0;
  for (const flow& tried : every_flow()) {
    for (int unanswered = 1; unanswered <= tried.length(); ++unanswered) {
      // Any four turns in a row cover each pairing of routed and synchronous. Since the turn is
      // never reset, the endings shift from one exchange to the next.
      for (int i = 0; i < 4; ++i) {
        circumstances given(turn++);
        if (given.synchronous) given.how = ending::dispose;  // A waiting caller holds the terminal object.
        closing_trial trial(tried, given);
        // The gateway does what is asked but sends no answer, which leaves the caller waiting
        // until the object ends.
        trial.gateway.on(unanswered, gw::carry_out());
        auto caller = std::async(std::launch::async, [&] { return trial.run(); });
        // Without this wait the ending could strike before the request has arrived, and so hit
        // another moment than the one meant.
        EXPECT_TRUE(eventually([&] { return std::ssize(trial.gateway.received()) == unanswered; }));
        trial.end();
        const int32_t told = caller.get();
        // The second exchange at Nubrel does not decide the outcome: once the first is answered,
        // the refund counts as done even if the second is cut off.
        const bool accepted = tried.is_at_nubrel() && unanswered == 2;
        if (given.how != ending::release) {
          EXPECT_EQ(told, accepted ? ko_c_rc_ok : cut_short);
        }
      }
    }
  }
}

TEST(dispose_at_gateway, ends_the_wait_for_a_handshake) {
  closing_trial trial(flow_named("purchase"), waiting_caller);
  trial.gateway.stall_handshakes();
  auto caller = std::async(std::launch::async, [&] { return trial.run(); });
  // The connection must stand before the ending, or it would not be the handshake that is
  // interrupted.
  EXPECT_TRUE(trial.gateway.wait_for_connections(1));
  trial.end();
  EXPECT_EQ(caller.get(), cut_short);
}

TEST(dispose_at_gateway, works_from_every_callback) {
  int turn = 0;
  for (const char* name : {"purchase", "purchase_and_commit", "nubrel_refund"}) {
    for (const std::string_view place : {"receipts", "transaction", "request"}) {
      // Six turns in a row bring each ending once with routing and once without.
      for (int i = 0; i < 6; ++i) {
        const flow& tried = flow_named(name);
        const circumstances given(turn++);
        SCOPED_TRACE(place);
        closing_trial trial(tried, given);
        trial.app->on_callback = [&](std::string_view now) {
          if (now == place) trial.end();
        };
        const int32_t told = trial.run();
        // An asynchronous flow may reach the callback's end on another thread, so the flag is
        // waited for and not just read.
        EXPECT_TRUE(eventually([&] { return trial.app->ended.load(); }));
        if (given.synchronous) {
          // A flow with a decision still has to call the object after the payment, and that call
          // meets a disposed object. The others have their result already.
          EXPECT_EQ(told, tried.decide ? ko_c_rc_invalid_argument : ko_c_rc_ok);
        }
        // For the same reason the request that would follow the decision is never sent: one
        // request instead of two.
        EXPECT_EQ(std::ssize(trial.gateway.received()), tried.decide ? 1 : 2);
      }
    }
  }
}

// Disposes at the first record for which `is_time` holds. Answers whether there was one.
bool dispose_from_publish(const flow& tried, circumstances given, const std::function<bool(std::string_view)>& is_time,
                          const std::function<void(ko_terminal*)>& meanwhile = nullptr) {
  int let_go = 0;
  // Atomic, because records and the check after the run may come from different threads.
  std::atomic<bool> reached = false;
  closing_trial trial(tried, given);
  trial.app->other_threads_may_be_calling = true;
  trial.app->on_record = [&](std::string_view message) {
    if (reached) return;
    // The exchange lets one thread alone end the object. The record that triggers it returns
    // before the count below, so a request announced by that very record must not go out.
    if (is_time(message) && !reached.exchange(true)) return trial.end();
    let_go += message == last_record_before_sending;
  };
  // Declared after the trial, so it is stopped and joined before the object that it calls is
  // destroyed. With no function given, its loop ends at once.
  const std::jthread other([&](std::stop_token stop) {
    while (meanwhile && !stop.stop_requested()) meanwhile(trial.app->object);
  });
  EXPECT_THAT(trial.run(), AnyOf(ko_c_rc_ok, cut_short, ko_c_rc_invalid_argument));
  // Setting the flag here also bars records that come during the teardown from ending the object a
  // second time.
  if (!reached.exchange(true)) return false;
  // Only when the line is closed is the number of received requests final.
  EXPECT_TRUE(trial.gateway.wait_for_hangup());
  if (given.how != ending::release) {
    EXPECT_LE(std::ssize(trial.gateway.received()), let_go) << "sent after dispose";
  }
  return true;
}

class dispose_in : public ::testing::TestWithParam<const char*> {};

TEST_P(dispose_in, the_publish_function_at_every_record) {
  for (int first_turn : {0, 7}) {  // The two differ in all circumstances.
    // The number of records is not known beforehand: the loop goes on until a run has fewer
    // records than the one sought.
    for (int at_record = 1, reached = true; reached; ++at_record) {
      SCOPED_TRACE(::testing::Message() << "record " << at_record);
      // The countdown lives in the lambda's own copy: with at_record 3 it falls to 2, 1, 0 and so
      // fires at the third record.
      reached = dispose_from_publish(flow_named(GetParam()), circumstances(first_turn + at_record),
                                     [left = at_record](std::string_view) mutable { return --left == 0; });
    }
  }
}

INSTANTIATE_TEST_SUITE_P(gateway, dispose_in,
                         ::testing::Values("purchase", "purchase_and_commit", "balance", "nubrel_refund"));

// Such a dispose cannot wait for the backend's mutex.
TEST(dispose_at_gateway, stops_the_exchange_while_another_thread_is_in_the_backend) {
  for (int round = 0; round < 30; ++round) {
    // The dispose comes at the first such record, when none has been counted, so the gateway may
    // receive no request at all.
    EXPECT_TRUE(dispose_from_publish(
        flow_named("reservation"), waiting_caller, [](auto message) { return message == last_record_before_sending; },
        ko_terminal_activate_async));
  }
}

TEST(dispose_at_gateway, races_with_the_answers_and_the_commit_timer) {
  const flow& rolled_back = flow_named("purchase_and_rollback");
  flow lapsing = rolled_back;
  // The comma operator skips the clock by 60 seconds and then gives cut_short as the decision's
  // result.
  lapsing.decide = [](ko_terminal*, bool) { return clock::skip(60s), cut_short; };
  for (int round = 0; round < 60; ++round) {
    // Three rounds of five let the payment lapse, the other two roll it back.
    closing_trial trial(round % 5 < 3 ? lapsing : rolled_back, circumstances(round));
    trial.app->other_threads_may_be_calling = true;
    auto caller = std::async(std::launch::async, [&] { return trial.run(); });
    trial.gateway.wait_for("AuthorizeDirect");
    // The pause grows with the square, from 0 to 3481 microseconds, so that short delays are tried
    // more densely than long ones.
    std::this_thread::sleep_for(round * round * 1us);
    trial.end();
    // Either side may win the race, so the result is not checked. The audit of the ledger in the
    // trial's destructor is what judges the round.
    caller.get();
  }
}

}  // namespace
}  // namespace kolt::testing
