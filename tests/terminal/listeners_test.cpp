// When listeners are called, in which order, and what they may do meanwhile.
#include <gmock/gmock.h>

#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::ElementsAreArray;

// Writes "<name>:<callback>" into a diary for each callback of a transaction.
struct witness {
  witness(std::string own_name, std::vector<std::string>& shared_diary) : name(own_name), diary(shared_diary) {
    static constexpr auto write = [](void* user, const char* callback) {
      auto& self = *static_cast<witness*>(user);
      self.diary.push_back(self.name + ":" + callback);
    };
    ko_terminal_listener_record record{};
    record.user_pointer = this;
    record.print_receipts = [](const ko_request_completed_event* event, auto*, void* user) {
      if (event->request_kind == ko_c_rk_transaction) write(user, "receipts");
    };
    record.transaction_completed = [](const ko_request_completed_event* event, auto* response, void* user) {
      EXPECT_NE(event->error == nullptr, response == nullptr);
      write(user, "transaction");
    };
    record.request_completed = [](const ko_request_completed_event* event, auto*, void* user) {
      if (event->request_kind == ko_c_rk_transaction) write(user, "request");
    };
    listener = created(ko_terminal_listener_create, &record);
  }

  std::string name;
  std::vector<std::string>& diary;
  owned<ko_terminal_listener> listener;
};

TEST(listeners, are_called_one_after_the_other_and_a_change_counts_from_the_next_completion) {
  std::vector<std::string> diary;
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
  EXPECT_EQ(till.purchase(700), "request_pending");
  EXPECT_THAT(diary, ElementsAreArray({"leaves:receipts", "leaves:transaction", "leaves:request", "stays:receipts",
                                       "stays:transaction", "stays:request", "stays:transaction", "stays:request",
                                       "joins:transaction", "joins:request"}));
}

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
    till.terminal.on("Purchase", ignore());
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
    till.wait_for("activate");
    till.terminal.wait_for("Purchase");
    trouble(till);
    for (const std::string& event : heard) EXPECT_EQ(till.wait_for(""), event);
    EXPECT_THAT(till.heard(), ElementsAre());
  }
}

TEST(listeners, may_disconnect_and_start_again_from_the_completion_of_a_transaction) {
  bool first = true;
  cash_register till;
  till.on_event = [&](const std::string& event) {
    if (event != "transaction ok" || !std::exchange(first, false)) return;
    EXPECT_OK(ko_terminal_disconnect(till));
    EXPECT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(700)));
  };
  EXPECT_EQ(till.purchase(1250), "ok");
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
  EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(700));
}

TEST(listeners, may_reconnect_however_the_connection_ended) {
  int attempts = 0;
  cash_register till;
  till.terminal.refuse_connections();
  till.terminal.on("Purchase", drop(), 3);
  till.terminal.on("Purchase", unreadable_answer());
  till.terminal.on("Purchase", ignore());
  till.on_event = [&](const std::string& event) {
    if (!event.starts_with("transaction") || event == "transaction ok") return;
    if (++attempts == 3) till.terminal.accept_connections();
    EXPECT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  };
  ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  till.terminal.wait_for("Purchase", 5);
  till.pass(180s);
  EXPECT_EQ(till.wait_for("transaction ok"), "transaction ok");
  EXPECT_EQ(till.terminal.connections(), 6);
}

TEST(callbacks, cannot_make_a_request_that_would_wait_for_them) {
  std::string from_listener, from_formatter;
  cash_register till;
  till.on_event = [&](const std::string& event) {
    if (event == "transaction ok") from_listener = result_name(ko_terminal_commit(till));
  };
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

}  // namespace
}  // namespace kolt::testing
