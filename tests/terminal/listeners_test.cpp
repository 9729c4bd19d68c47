// When listeners are called, in which order, and what they may do meanwhile.
#include <gmock/gmock.h>
#include <sys/socket.h>
#include <sys/syscall.h>

#include <filesystem>
#include <fstream>
#include <future>
#include <latch>

#include "platform/clock.h"
#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::ElementsAreArray;

// Writes "<name>:<callback>" into a diary for each callback of a transaction.
struct witness {
  // The record takes plain function pointers, so its lambdas can capture nothing and reach the
  // witness through user_pointer. That pointer is this object's address: a witness must stay where
  // it was built and outlive the terminal its listener is added to.
  witness(std::string own_name, std::vector<std::string>& shared_diary) : name(own_name), diary(shared_diary) {
    // Static, so that the lambdas below can use it without a capture; with one they would no
    // longer convert to function pointers.
    static constexpr auto write = [](void* user, const char* callback) {
      auto& self = *static_cast<witness*>(user);
      self.diary.push_back(self.name + ":" + callback);
    };
    ko_terminal_listener_record record{};
    record.user_pointer = this;
    // A purchase on a fresh till also logs in and activates. The test on the kind keeps those
    // completions out of the diary, here and in request_completed.
    record.print_receipts = [](const ko_request_completed_event* event, auto*, void* user) {
      if (event->request_kind == ko_c_rk_transaction) write(user, "receipts");
    };
    record.transaction_completed = [](const ko_request_completed_event* event, auto* response, void* user) {
      // The two sides differ only if exactly one of error and response is null: a transaction
      // brings either a response or an error, never both or neither.
      EXPECT_NE(event->error == nullptr, response == nullptr);
      write(user, "transaction");
    };
    record.request_completed = [](const ko_request_completed_event* event, auto*, void* user) {
      if (event->request_kind == ko_c_rk_transaction) write(user, "request");
    };
    listener = created(ko_terminal_listener_create, &record);
  }

  std::string name;
  // Shared by the witnesses of a test, so that it shows the order between listeners and not just
  // within one.
  std::vector<std::string>& diary;
  owned<ko_terminal_listener> listener;
};

// One listener gets receipts, transaction and request before the next listener gets its first
// callback. The change made during the first completion shows only in the second: "leaves" still
// has its full three entries for the first, and "joins" has none.
TEST(listeners, are_called_one_after_the_other_and_a_change_counts_from_the_next_completion) {
  std::vector<std::string> diary;
  // Declared before the till and so destroyed after it, because the listeners point back to these
  // objects.
  witness stays("stays", diary), leaves("leaves", diary), joins("joins", diary);
  cash_register till;
  ASSERT_OK(ko_terminal_add_listener(till, leaves.listener));
  ASSERT_OK(ko_terminal_add_listener(till, stays.listener));
  till.on_event = [&](const std::string& event) {
    if (event != "transaction ok") return;
    EXPECT_OK(ko_terminal_remove_listener(till, leaves.listener));
    leaves.listener = {};  // The delivery has the last reference.
    EXPECT_OK(ko_terminal_add_listener(till, joins.listener));
  };
  EXPECT_EQ(till.purchase(1250), "ok");
  // No commit lies between the two payments, so this one is refused. Listeners still hear of the
  // refusal as transaction and request, but get no receipts callback. Its event is not
  // "transaction ok", so the listeners are changed only once.
  EXPECT_EQ(till.purchase(700), "request_pending");
  EXPECT_THAT(diary, ElementsAreArray({"leaves:receipts", "leaves:transaction", "leaves:request", "stays:receipts",
                                       "stays:transaction", "stays:request", "stays:transaction", "stays:request",
                                       "joins:transaction", "joins:request"}));
}

// Each row breaks the connection in its own way while a purchase is unanswered. In the first three
// the transaction fails before the disconnection is told; after a document that cannot be parsed,
// the disconnection comes first.
TEST(listeners, hear_of_the_request_and_of_the_connection_in_order) {
  const struct {
    std::function<void(cash_register&)> trouble;
    std::vector<std::string> heard;
  } cases[] = {
      {[](cash_register& till) { till.terminal.push(drop()); },
       {"transaction kolt_communication_failure", "terminal_status_changed",
        "disconnected kolt_communication_failure"}},
      {[](cash_register& till) { till.pass(180s); },
       {"transaction kolt_communication_failure", "terminal_status_changed", "disconnected ok"}},
      {[](cash_register& till) { ko_terminal_disconnect(till); },
       {"transaction api_cancel_ecr", "terminal_status_changed", "disconnected ok"}},
      {[](cash_register& till) { till.terminal.push(send_document("<a></b>")); },
       {"terminal_status_changed", "disconnected ok", "transaction api_invalid_answer"}},
  };
  for (const auto& [trouble, heard] : cases) {
    cash_register till;
    // Without an answer the purchase stays open until the trouble strikes.
    till.terminal.on("Purchase", ignore());
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
    // Takes the events of the way to an open shift, so that the comparison below starts with what
    // the trouble causes. The next wait makes sure that the purchase has reached the terminal, or
    // the trouble would hit an earlier step.
    till.wait_for("activate");
    till.terminal.wait_for("Purchase");
    trouble(till);
    for (const std::string& event : heard) EXPECT_EQ(till.wait_for(""), event);
    // Nothing may be left over: an event too many fails the test just as a missing one does.
    EXPECT_THAT(till.heard(), ElementsAre());
  }
}

// The payment of 1250 is approved, then dropped by the disconnect. A new payment is refused while
// the approval is still being told and accepted from the "disconnected ok" event. Only that one,
// 700, is committed at the end.
TEST(listeners, may_disconnect_from_an_approval_and_start_again_once_all_have_heard_of_it) {
  bool first = true;
  cash_register till;
  till.on_event = [&](const std::string& event) {
    const auto pay = [&] { return result_name(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(700))); };
    // The event is compared first, so that the flag is used up by an approval and not by an
    // earlier event such as the login. The approval of 700 finds it false and is left alone.
    if (event == "transaction ok" && std::exchange(first, false)) {
      EXPECT_OK(ko_terminal_disconnect(till));
      EXPECT_EQ(pay(), "request_pending");  // The next listener might commit it in place of this one.
    } else if (event == "disconnected ok") {
      EXPECT_EQ(pay(), "ok");
    }
  };
  EXPECT_EQ(till.purchase(1250), "ok");
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
  EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(700));
}

// Each failed payment is started again from its own callback. Three attempts are refused, three
// connections are dropped, one gets an unreadable answer, one gets none, and the last succeeds: 3
// + 1 + 1 + 1 = 6 accepted connections.
TEST(listeners, may_reconnect_however_the_connection_ended) {
  int attempts = 0;
  cash_register till;
  till.terminal.refuse_connections();
  till.terminal.on("Purchase", drop(), 3);
  till.terminal.on("Purchase", unreadable_answer());
  till.terminal.on("Purchase", ignore());
  till.on_event = [&](const std::string& event) {
    // A success ends the chain; other events, such as the disconnections in between, must not
    // start a second payment.
    if (!event.starts_with("transaction") || event == "transaction ok") return;
    // The first attempt comes from the test and two more from here, so three are refused before
    // the fourth gets through.
    if (++attempts == 3) till.terminal.accept_connections();
    EXPECT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  };
  ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  // The fifth purchase is the one that is ignored. The clock may move only once it has arrived,
  // since nothing but a time-out can end it.
  till.terminal.wait_for("Purchase", 5);
  till.pass(180s);
  EXPECT_EQ(till.wait_for("transaction ok"), "transaction ok");
  EXPECT_EQ(till.terminal.connections(), 6);
}

// A synchronous call from a callback would wait for a completion that cannot be told before the
// callback returns. It is refused at once instead, with a different code for the commit in the
// listener and the disconnect in the formatter, and the payment can be committed afterwards.
TEST(callbacks, cannot_make_a_request_that_would_wait_for_them) {
  std::string from_listener, from_formatter;
  cash_register till;
  till.on_event = [&](const std::string& event) {
    if (event == "transaction ok") from_listener = result_name(ko_terminal_commit(till));
  };
  // Captures nothing, so that it fits into the record; the string to write to comes back as the
  // last argument.
  const auto format = [](ko_terminal* terminal, auto*, auto*, void* result) -> int32_t {
    *static_cast<std::string*>(result) = result_name(ko_terminal_disconnect(terminal));
    return ko_c_rc_ok;
  };
  const ko_receipt_formatter_record formatter{format, &from_formatter};
  ASSERT_OK(ko_terminal_set_receipt_formatter(till, created(ko_receipt_formatter_create, &formatter)));
  const auto items = created(ko_print_option_create, ko_c_rcp_both, ko_c_pfmt_fields_only, 40, 0);
  ASSERT_OK(ko_terminal_set_print_options(till, list_with({items})));

  EXPECT_EQ(till.purchase(1250), "ok");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_EQ(from_listener, "zarml_wrong_state");
  EXPECT_EQ(from_formatter, "request_pending");
}

// The latch holds each callback until the other terminal is in its callback too. A terminal that
// kept a lock while calling out would then block the other for good. The commit of each till is
// requested by the callback of its neighbour.
TEST(callbacks, of_two_terminals_may_ask_each_other_at_the_same_time) {
  std::latch both_in_callback(2);
  cash_register tills[2];
  for (int i = 0; i < 2; ++i) {
    // The index is captured by value because the loop variable is gone when the callback runs.
    tills[i].on_event = [&, i](const std::string& event) {
      if (event != "transaction ok") return;
      // A latch counts down once, so just one event of each till may get here.
      both_in_callback.arrive_and_wait();
      EXPECT_OK(ko_terminal_cancel(tills[1 - i]));
      EXPECT_EQ(result_name(ko_terminal_commit(tills[1 - i])), "zarml_wrong_state");
      EXPECT_OK(ko_terminal_commit_async(tills[1 - i]));
    };
  }
  // Asynchronous, because a first purchase that waited on this thread would stand at the latch for
  // a second one that never starts.
  for (cash_register& till : tills) ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  for (cash_register& till : tills) EXPECT_EQ(till.wait_for("commit"), "commit ok");
}

// The sleep gives a caller that is let go too early the time to set its flag, which the callback
// would then see.
TEST(callbacks, are_done_with_a_response_before_its_synchronous_caller_gets_it) {
  std::atomic<bool> returned = false, done = false;
  cash_register till;
  till.on_event = [&](const std::string& event) {
    if (event != "transaction ok") return;
    std::this_thread::sleep_for(50ms);
    EXPECT_FALSE(returned);
    done = true;
  };
  EXPECT_EQ(till.purchase(1250), "ok");
  returned = true;
  EXPECT_TRUE(done);
}

// As a jammed printer would: longer than any time limit, and long enough in real time for a timer to fire.
void take_minutes() {
  clock::skip(200s);
  std::this_thread::sleep_for(50ms);
}

// The delay strikes in an event of the way to the payment, in the approval or in the receipt
// formatter. "formatter" equals no event, so on_event does nothing in that round.
TEST(callbacks, may_be_slow_without_failing_the_payment) {
  for (const std::string_view slow_in : {"activate ok", "transaction ok", "formatter"}) {
    SCOPED_TRACE(slow_in);
    cash_register till([](ko_terminal_settings* settings) {
      ko_terminal_settings_set_enabled_keep_alive(settings, ko_c_bool_true);
      ko_terminal_settings_set_auto_commit(settings, ko_c_bool_true);
    });
    // The terminal does not commit by itself, so a Commit of its own follows the payment, and the
    // next line can hold it back.
    till.terminal.set_feature("zarml:AutoCommit", "0");
    till.terminal.on("Commit", hold() + answer());  // Nothing lies unread when this callback ends.
    // Unanswered keep-alives are no sign of life, so nothing but the treatment of the slow
    // callback itself keeps the line up.
    till.terminal.on("KeepAlive", ignore(), 100);
    till.on_event = [&](const std::string& event) {
      if (event == slow_in) take_minutes();
    };
    if (slow_in == "formatter") {
      const ko_receipt_formatter_record slow{[](auto*, auto*, auto*, void*) { return take_minutes(), 1; }};
      ASSERT_OK(ko_terminal_set_receipt_formatter(till, created(ko_receipt_formatter_create, &slow)));
      const auto items = created(ko_print_option_create, ko_c_rcp_both, ko_c_pfmt_fields_only, 40, 0);
      ASSERT_OK(ko_terminal_set_print_options(till, list_with({items})));
    }
    EXPECT_EQ(till.purchase(1250), "ok");
    // Real time for a time-out that passed during the callback to do its damage before the Commit
    // is answered.
    std::this_thread::sleep_for(20ms);
    ASSERT_TRUE(till.terminal.release());
    EXPECT_EQ(till.wait_for("commit"), "commit ok");

    // The time-outs run on afterwards.
    EXPECT_EQ(till.run_clock_until("disconnected", 300s), "disconnected api_connection_lost_terminal");
  }
}

void with_keep_alive(ko_terminal_settings* settings) {
  ko_terminal_settings_set_enabled_keep_alive(settings, ko_c_bool_true);
}

// Timers fire in the order of their deadlines, so a keep-alive shows that no time-out before it has ended the line.
bool sends_keep_alive(cash_register& till, int number) {
  // A message without a function name means that the wait ended with no such keep-alive. The
  // number counts from the first one of the till, not from the previous call.
  return !till.terminal.wait_for("KeepAlive", number).function.empty();
}

// The refused eject_card is reported when the wait for the busy terminal runs out, which happens
// on the timer thread. The callback then moves the clock by 200 s, far past the 37 s limit, and a
// third keep-alive shows that the line has survived.
TEST(callbacks, may_be_slow_on_the_timer_thread_which_sends_no_keep_alive_meanwhile) {
  cash_register till(with_keep_alive);
  till.on_event = [&](const std::string& event) {
    if (event == "eject_card busy_maintenance") take_minutes();
  };
  till.go_to(shift_open);
  till.terminal.on("KeepAlive", ignore(), 100);
  till.terminal.on("EjectCard", report("Busy") + refuse(result::busy));
  ASSERT_OK(ko_terminal_eject_card_async(till));
  till.catch_up();

  till.pass(15s);
  ASSERT_TRUE(sends_keep_alive(till, 1));
  till.catch_up();  // The last sign of life: the line would be given up at 37 s.
  till.pass(15s);   // The wait for the busy terminal is over.
  EXPECT_EQ(till.wait_for("eject_card"), "eject_card busy_maintenance");
  EXPECT_TRUE(sends_keep_alive(till, 3));
}

// The socket in whose recv() a thread of this process is blocked, or -1.
int socket_being_read() {
  for (const auto& task : std::filesystem::directory_iterator("/proc/self/task")) {
    long call = 0;
    int socket = 0;
    // The file holds the number of the system call in decimal and then its arguments in
    // hexadecimal, the first being the socket. For a running thread it holds a word instead of a
    // number, so the extraction fails and the thread is passed over.
    if (std::ifstream(task.path() / "syscall") >> call >> std::hex >> socket && call == SYS_recvfrom) return socket;
  }
  return -1;
}

TEST(time_outs, wait_for_a_socket_thread_that_has_yet_to_read_what_the_terminal_said) {
  if (!std::ifstream("/proc/self/syscall")) GTEST_SKIP() << "This system does not tell what a thread waits for.";
  cash_register till(with_keep_alive);
  till.go_to(shift_open);
  till.catch_up();

  // As on an overloaded machine: the thread is not woken for what comes next.
  int socket = -1;
  // The thread may be between two reads, so the look is repeated until it is blocked again.
  ASSERT_TRUE(eventually([&] { return (socket = socket_being_read()) >= 0; }));
  const int many_bytes = 4096;
  // recv() now wakes only for 4096 bytes. The short answers to the keep-alives stay below that and
  // lie unread in the socket.
  ASSERT_EQ(setsockopt(socket, SOL_SOCKET, SO_RCVLOWAT, &many_bytes, sizeof many_bytes), 0);
  for (int number = 1; number <= 4; ++number) {
    till.pass(10s);
    ASSERT_TRUE(sends_keep_alive(till, number));  // And gets its answer.
  }
}

// A callback is blocked in "disconnected ok" while connect and login are still accepted. Dispose
// waits for it, and the "connect ok" that fell due behind it is also told before dispose returns.
TEST(callbacks, that_are_due_are_told_before_dispose_returns_but_hold_up_no_other_call) {
  std::promise<void> in_callback, go_on;
  cash_register till;
  till.go_to(shift_open);
  till.on_event = [&](const std::string& event) {
    if (event != "disconnected ok") return;
    in_callback.set_value();
    go_on.get_future().wait();
  };
  // The callback does not return before go_on is set further down, so the disconnect needs a
  // thread of its own. Declared after the till, the thread is joined before the till is destroyed.
  const std::jthread slow([&] { ko_terminal_disconnect(till); });
  in_callback.get_future().wait();

  ASSERT_OK(ko_terminal_connect_async(till));
  ASSERT_TRUE(eventually([&] { return ko_terminal_login_async(till) == ko_c_rc_ok; }));  // Once it is connected.
  // The launch policy forces a thread; a deferred call would not run during the timed wait.
  auto disposing = std::async(std::launch::async, [&] { return ko_terminal_dispose(till); });
  EXPECT_EQ(disposing.wait_for(50ms), std::future_status::timeout);
  go_on.set_value();
  EXPECT_OK(disposing.get());
  EXPECT_THAT(till.heard(), ::testing::Contains("connect ok"));
}

// Dispose runs on another thread and cannot return while this callback does. A commit requested in
// that time is still carried out: 1250 arrives at the terminal.
TEST(callbacks, may_still_commit_while_a_dispose_waits_for_them) {
  std::future<int32_t> disposing;
  cash_register till;
  till.on_event = [&](const std::string& event) {
    if (event != "transaction ok") return;
    disposing = std::async(std::launch::async, [&] { return ko_terminal_dispose(till); });
    EXPECT_EQ(disposing.wait_for(50ms), std::future_status::timeout);
    EXPECT_OK(ko_terminal_commit_async(till));
  };
  ASSERT_EQ(till.purchase(1250), "ok");
  // The purchase returned only after its callback was done, so the future has been set by now.
  EXPECT_OK(disposing.get());
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

// On a thread of the application, which dispose does not join.
TEST(callbacks, that_fall_due_while_a_dispose_waits_are_told_before_it_returns) {
  std::future<int32_t> disposing;
  cash_register till;
  till.go_to(shift_open);
  till.on_event = [&](const std::string& event) {
    const bool first = event == "commit zarml_wrong_state";
    if (first) disposing = std::async(std::launch::async, [&] { return ko_terminal_dispose(till); });
    // Checked in each of the three callbacks: dispose must outlast the last of them too. The
    // failed commit has to come first, since it gives the future its state.
    EXPECT_EQ(disposing.wait_for(50ms), std::future_status::timeout) << event;
    if (first) ko_terminal_disconnect(till);
  };
  // There is no payment to commit, so the failure is told before this call returns. The future
  // read on the next line depends on that.
  ASSERT_OK(ko_terminal_commit_async(till));
  EXPECT_OK(disposing.get());
  EXPECT_THAT(till.heard(), ElementsAre("commit zarml_wrong_state", "terminal_status_changed", "disconnected ok"));
}

// Each dispose is called while the callback of the terminal it disposes is still running, and that
// callback waits for the other dispose. If either waited for callbacks here, both would hang.
TEST(callbacks, of_two_terminals_may_dispose_each_other) {
  // The second latch counts the two callbacks and the test's own thread. Neither callback can end
  // before both disposes have returned.
  std::latch both_in_callback(2), both_disposed(3);
  cash_register tills[2];
  for (int i = 0; i < 2; ++i) {
    tills[i].on_event = [&, i](const std::string&) {
      both_in_callback.arrive_and_wait();
      EXPECT_OK(ko_terminal_dispose(tills[1 - i]));
      both_disposed.arrive_and_wait();
    };
  }
  auto first = std::async(std::launch::async, [&] { return ko_terminal_connect(tills[0]); });
  auto second = std::async(std::launch::async, [&] { return ko_terminal_connect(tills[1]); });
  both_disposed.arrive_and_wait();
  EXPECT_OK(first.get());
  EXPECT_OK(second.get());
}

}  // namespace
}  // namespace kolt::testing
