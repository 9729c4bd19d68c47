// Ending a terminal object at the worst moments. What goes wrong here shows as a hang or under the sanitizers.
#include <gmock/gmock.h>

#include <future>
#include <latch>
#include <thread>

#include "platform/clock.h"
#include "support/closing_shop.h"

namespace kolt::testing {
namespace {

using ::testing::AnyOf;

// Each row names the callback that ends the object, how the terminal treats the purchase, and what
// a synchronous caller should get. Nine rows, three endings and two ways of calling make 54 runs.
// The expected result is a lost connection where the ending precedes the answer, and "ok" where
// the answer is already in.
TEST(dispose, works_from_every_callback) {
  const struct {
    std::string_view place;
    reaction to_purchase;
    std::string caller_gets;
    bool times_out = false;
  } cases[] = {
      {"connect", answer(), "api_connection_lost_terminal"},
      {"status", answer(), "api_connection_lost_terminal"},
      {"formatter", answer(), "ok"},
      {"receipts", answer(), "ok"},
      {"transaction", answer(), "ok"},
      {"transaction", drop(), "kolt_communication_failure"},
      {"disconnected", drop(), "kolt_communication_failure"},
      {"transaction", ignore(), "kolt_communication_failure", true},
      {"disconnected", ignore(), "kolt_communication_failure", true},
  };
  for (const auto& one : cases) {
    for (const ending how : every_ending) {
      for (const bool synchronous : {true, false}) {
        SCOPED_TRACE(::testing::Message() << one.place << ", " << one.to_purchase << ", ending "
                                          << static_cast<int>(how) << ", synchronous " << synchronous);
        closing_shop app(how);
        app.terminal.on("Purchase", one.to_purchase);
        app.on_callback = [&](std::string_view place) {
          // The place may come up more than once in a run; end() ignores the repeats.
          if (place == one.place) app.end();
        };
        // On another thread, because a synchronous purchase blocks and this one may have to move
        // the clock.
        auto caller = std::async(std::launch::async, [&] { return app.purchase(synchronous); });
        // The clock must not run before the purchase is out, or an earlier message could time out
        // instead.
        if (one.times_out) app.terminal.wait_for("Purchase");
        EXPECT_TRUE(eventually([&] {
          // Skips a second with each poll, until the timeout has led to the callback that ends the
          // object.
          if (one.times_out) clock::skip(1s);
          return app.ended.load();
        }));
        // A waiting caller holds the terminal object, so releasing it does not end the request.
        const bool undisturbed = how == ending::release && one.to_purchase.name == "answer";
        // An asynchronous call reports only its start, so "ok" is expected in every row. A
        // synchronous one gets "ok" as well when the object is merely released and the terminal
        // answers.
        EXPECT_EQ(caller.get(), synchronous && !undisturbed ? one.caller_gets : "ok");
      }
    }
  }
}

// Here disconnect is called on the test's own thread. The last check does not poll, so the
// callback has to have run before disconnect returns.
TEST(dispose, works_from_a_callback_on_the_thread_of_the_application) {
  for (const ending how : every_ending) {
    closing_shop app(how);
    app.on_callback = [&](std::string_view place) {
      if (place == "disconnected") app.end();
    };
    ASSERT_EQ(app.purchase(), "ok");
    EXPECT_OK(ko_terminal_disconnect(app.object));
    EXPECT_TRUE(app.ended);
  }
}

// Repeats the purchase and ends the object at record 1, then 2, and so on, until a run logs fewer
// records than the number aimed at. If a run had 30 records, the 31st round would end nothing from
// the log and be the last.
TEST(dispose, works_from_the_publish_function_at_every_record) {
  for (const ending how : every_ending) {
    for (int at_record = 1, reached = true; reached; ++at_record) {
      SCOPED_TRACE(::testing::Message() << "record " << at_record << ", ending " << static_cast<int>(how));
      int records = 0;
      {
        // The inner scope makes the destructor finish before records is read, so what is logged
        // during the ending counts too.
        closing_shop app(how);
        app.other_threads_may_be_calling = true;
        app.on_callback = [&](std::string_view place) {
          if (place == "log" && ++records == at_record) app.end();
        };
        // Which of the two comes depends on whether the chosen record falls before or after the
        // approval.
        EXPECT_THAT(app.purchase(), AnyOf("ok", "api_connection_lost_terminal"));
      }
      reached = records >= at_record;
    }
  }
}

// Builds a possible deadlock: the connect callback stays in place until the main thread is inside
// the publish function, and then logs through cancel. Meanwhile the main thread disposes from
// within publish. If dispose waited for that callback, and the callback for the log, neither would
// move again.
TEST(dispose, from_the_publish_function_does_not_wait_for_a_callback_that_waits_for_the_log) {
  std::promise<void> in_callback, in_publish;
  const std::thread::id main_thread = std::this_thread::get_id();
  bool armed = false;
  closing_shop app;
  // Has no callbacks. It serves only to make the call further down log something.
  const ko_terminal_listener_record deaf{};
  const auto listener = created(ko_terminal_listener_create, &deaf);
  app.on_callback = [&](std::string_view place) {
    if (place == "connect") {
      in_callback.set_value();
      in_publish.get_future().wait();
      // By now the main thread is in the publish function, so this record has to compete with it.
      ko_terminal_cancel(app.object);  // Logs, whatever becomes of it.
    } else if (std::this_thread::get_id() == main_thread && std::exchange(armed, false)) {
      in_publish.set_value();
      // The connect is still pending, as its callback has not returned.
      EXPECT_EQ(app.purchase(), "request_pending");
      app.end();
    }
  };
  std::thread([&] { EXPECT_OK(ko_terminal_connect_async(app.object)); }).join();
  in_callback.get_future().wait();
  armed = true;
  EXPECT_OK(ko_terminal_add_listener(app.object, listener));  // Logs without entering the state machine.
  EXPECT_TRUE(app.ended);
}

// Each terminal object is disposed of from the publish function of the other, while both functions
// are running. A dispose that waited for the other's publish function to return would hang.
TEST(dispose, works_between_two_publish_functions_at_the_same_moment) {
  std::latch both_in_publish(2), both_done(2);
  std::function<void()> at_record[2];
  cash_register tills[2];
  for (int i = 0; i < 2; ++i) {
    // The other till is bound by reference now, because i will have changed when the function
    // runs.
    at_record[i] = [&, &other = tills[1 - i]] {
      // Neither goes on until both are inside their publish functions; the second latch keeps both
      // there until both disposals are through.
      both_in_publish.arrive_and_wait();
      EXPECT_OK(ko_terminal_dispose(other));
      EXPECT_OK(ko_terminal_set_custom_logger(other, nullptr, nullptr));
      both_done.arrive_and_wait();
    };
    const ko_log_publish publish = [](const ko_log_record*, void* action) {
      // Moves the action out before running it, so that it happens once. Records logged meanwhile
      // find an empty function and do nothing.
      if (const auto once = std::exchange(*static_cast<std::function<void()>*>(action), nullptr)) once();
    };
    ASSERT_OK(ko_terminal_set_custom_logger(tills[i], publish, &at_record[i]));
  }
  // The cancels are there to produce a log record on each of two threads. This one is joined
  // before the tills and latches it uses are destroyed.
  const std::jthread second([&] { ko_terminal_cancel(tills[1]); });
  ko_terminal_cancel(tills[0]);
}

TEST(dispose, ends_the_wait_of_a_synchronous_caller_at_every_message) {
  // One round for each message of the way to a committed purchase; those before it are answered as
  // usual.
  for (const char* unanswered : {"FeatureRequest", "Login", "Activate", "Purchase", "Commit"}) {
    closing_shop app;
    app.terminal.on(unanswered, ignore());
    auto caller = std::async(std::launch::async, [&] {
      const std::string approval = app.purchase();
      // Only an approved purchase goes on to the commit. Any other result is handed back as it is,
      // so one check serves all five messages.
      return approval == "ok" ? result_name(ko_terminal_commit(app.object)) : approval;
    });
    // Makes sure that the caller is waiting for this answer when the object ends.
    app.terminal.wait_for(unanswered);
    app.end();
    EXPECT_EQ(caller.get(), "api_connection_lost_terminal") << unanswered;
    EXPECT_TRUE(app.terminal.wait_for_hangup());
    // The object is disposed of but not yet released, so it can still be called and refuses the
    // request.
    EXPECT_EQ(app.purchase(), "invalid_argument");
  }
}

// Two threads pay and one disturbs while the object ends, from a callback in odd rounds and from
// this thread in even ones. The ending comes later each time: after 1 callback in round 0, 6 in
// round 1 and 196 in round 39.
TEST(dispose, races_with_callers_timers_and_reconnecting_callbacks) {
  for (int round = 0; round < 40; ++round) {
    std::atomic<int> callbacks = 0;
    const bool from_callback = round % 2;
    const int enough = 1 + 5 * round;
    // Declared after the values that its callbacks use, so it is gone before they are.
    closing_shop app;
    app.on_callback = [&](std::string_view place) {
      if (place == "log") return;
      // Connects again at once, so that callbacks keep coming after a disconnect.
      if (place == "disconnected") ko_terminal_connect_async(app.object);
      if (++callbacks >= enough && from_callback) app.end();
    };
    const auto repeat = [&](auto action) {
      // The action is copied, since the parameter is gone as soon as repeat returns, while the
      // thread goes on.
      return std::jthread([&app, action] {
        for (; !app.ended; std::this_thread::yield()) action();
      });
    };
    const auto pay = [&] {
      if (app.purchase() == "ok") ko_terminal_commit(app.object);
    };
    // The counter sits behind a shared pointer because a lambda's captures are const when it is
    // called.
    const auto disturb = [&, next = std::make_shared<int>(0)] {
      // Acts only once enough new callbacks have come. In round 2, with 3 callbacks so far, next
      // becomes 6: the clock skips 180s and a cancel follows. With 4 it becomes 7 and disconnects;
      // with 5 it becomes 8 and only cancels.
      if (callbacks < *next) return;
      *next = callbacks + 1 + round;
      if (*next % 3 == 0) clock::skip(180s);
      *next % 3 == 1 ? ko_terminal_disconnect(app.object) : ko_terminal_cancel(app.object);
    };
    // Declared after app, so the threads are joined before it is destroyed.
    const std::jthread threads[] = {repeat(pay), repeat(pay), repeat(disturb)};
    EXPECT_TRUE(eventually([&] { return from_callback ? app.ended.load() : callbacks >= enough; }));
    // Ends the object in even rounds, which also stops the loops of the three threads. In odd
    // rounds a callback has done so already and this does nothing.
    app.end();
  }
}

}  // namespace
}  // namespace kolt::testing
