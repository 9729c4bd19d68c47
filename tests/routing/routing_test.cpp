// One terminal object with a terminal and both gateways behind it.
#include <gmock/gmock.h>

#include <future>

#include "support/cash_register.h"
#include "support/gateway_settings.h"
#include "terminal/terminal.h"

namespace kolt::testing {
namespace {

using ::testing::AnyOf;
using ::testing::Contains;
using ::testing::ElementsAre;
using ::testing::ElementsAreArray;
using ::testing::HasSubstr;
using ::testing::IsEmpty;
using ::testing::Not;

struct shop : gateway_at_hand, cash_register {
  explicit shop(const settings_change& change_settings = [](auto*) {})
      : cash_register([&](ko_terminal_settings* settings) {
          use_merivo(settings, gateway);
          use_nubrel(settings, gateway);
          EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_fixed_ip));
          change_settings(settings);
        }) {}

  std::string transact(int32_t type, const fields& given) {
    return result_name(
        ko_terminal_transaction2(*this, type, request_with(given), owned<ko_transaction_response>().out()));
  }
  std::string start(int32_t type, const fields& given) {
    return result_name(ko_terminal_transaction2_async(*this, type, request_with(given)));
  }
  std::string commit() { return result_name(ko_terminal_commit(*this)); }

  int captured() {
    const auto all = gateway.money().transactions;
    return std::ranges::count(all, gw::transaction_status::captured, &gw::transaction::status);
  }

  const log_capture quiet;
};

void without_merivo(ko_terminal_settings* settings) { ko_terminal_settings_set_merivo_customer_id(settings, nullptr); }
void without_nubrel(ko_terminal_settings* settings) { ko_terminal_settings_set_omnichannel_api_key(settings, nullptr); }
void prefer_credits(ko_terminal_settings* settings) { ko_terminal_settings_set_prefer_omni_channel(settings, 3); }
void with_receipt_header(ko_terminal_settings* settings) {
  ko_terminal_settings_set_auto_sys_info(settings, ko_c_bool_true);
}
void as_it_is(ko_terminal_settings*) {}

TEST(routing, sends_a_transaction_where_its_data_says) {
  constexpr int32_t purchase = ko_c_tt_purchase, credit = ko_c_tt_credit;
  const struct {
    int32_t type;
    fields given;
    std::string goes_to;
    settings_change settings = as_it_is;
  } cases[] = {
      {purchase, at_terminal, "terminal"},
      {purchase, at_merivo, "AuthorizeDirect"},
      {purchase, at_merivo, "terminal", without_merivo},
      {credit, {at_nubrel[0], merchant, alias}, "NubrelRefund"},
      {credit, {at_nubrel[0]}, "refused"},
      {credit, at_nubrel, "refused", without_nubrel},
      {credit, {payment_id("12345"), alias}, "RefundDirect"},
      {credit, {payment_id("9x1"), alias}, "refused"},
      {purchase, {zarn("0:0:3:TX1")}, "AuthorizeReferenced"},
      {purchase, {zarn("0:0:3:TX1")}, "terminal", without_merivo},
      {credit, {zarn("2:7:1:456")}, "terminal"},
      {credit, {zarn("2:7:1:456")}, "AcquireTransaction", prefer_credits},
      {credit, {zarn("2:7:4:TERM000100000023456")}, "AcquireTransaction", prefer_credits},
      {credit, {zarn("2:7:2:TERM000123")}, "terminal", prefer_credits},
      {purchase, {zarn("2:7:1:456")}, "terminal", prefer_credits},
      {purchase, {zarn("nonsense")}, "refused"},
      {purchase, {zarn("2:7:1:456"), trm("9x")}, "terminal"},
      {purchase, {trm("9x")}, "refused"},
      {purchase, {trm("03ABC")}, "terminal"},
  };
  for (const auto& one : cases) {
    for (const bool in_request : {true, false}) {
      shop till(one.settings);
      ASSERT_OK(ko_terminal_set_transaction_data(till, data_with(in_request ? at_merivo : one.given)));
      const std::string result = in_request
                                     ? till.transact(one.type, one.given)
                                     : result_name(ko_terminal_transaction(till, one.type, francs(1250),
                                                                           owned<ko_transaction_response>().out()));
      const auto asked = till.gateway.received();
      const std::string went_to = till.terminal.connections() ? "terminal" : asked.empty() ? result : asked[0].function;
      EXPECT_EQ(went_to, one.goes_to == "refused" ? "invalid_argument" : one.goes_to) << "row " << &one - cases;
    }
  }
}

TEST(routing, nothing_redirects_the_commit_of_a_payment_that_is_held) {
  for (const bool held_at_terminal : {true, false}) {
    shop till;
    EXPECT_EQ(till.commit(), "api_function_disallowed");
    ASSERT_EQ(till.transact(ko_c_tt_purchase, held_at_terminal ? at_terminal : at_merivo), "ok");
    for (const fields& other : {at_terminal, at_merivo, at_nubrel}) {
      EXPECT_EQ(till.transact(ko_c_tt_credit, other), "request_pending");
    }
    EXPECT_EQ(till.transact(ko_c_tt_credit, {zarn("nonsense")}), "invalid_argument");
    EXPECT_EQ(till.commit(), "ok");
    EXPECT_EQ(till.terminal.money().committed.size(), held_at_terminal ? 1u : 0u);
    EXPECT_EQ(till.captured(), held_at_terminal ? 0 : 1);

    EXPECT_EQ(till.transact(ko_c_tt_credit, at_nubrel), "ok");
    EXPECT_EQ(till.commit(), "api_function_disallowed");
  }
}

TEST(routing, nor_of_one_that_is_about_to_be) {
  shop till;
  till.terminal.on("Purchase", hold() + answer());
  ASSERT_EQ(till.start(ko_c_tt_purchase, at_terminal), "ok");
  till.terminal.wait_for("Purchase");
  EXPECT_EQ(till.transact(ko_c_tt_purchase, at_merivo), "request_pending");
  EXPECT_EQ(till.transact(ko_c_tt_credit, at_nubrel), "ok");
  EXPECT_EQ(till.wait_for("transaction"), "transaction ok");

  till.terminal.release();
  EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
  EXPECT_EQ(till.commit(), "ok");
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

// The gateway's thread is the slow one, so that the terminal's is free to notice the end of its line.
TEST(routing, no_payment_takes_the_place_of_an_approval_that_has_yet_to_be_told) {
  for (const bool commits : {true, false}) {
    std::promise<void> in_callback, go_on;
    int approvals = 0;
    shop till;
    till.on_event = [&](const std::string& event) {
      if (event != "transaction ok") return;
      if (++approvals == 1) {
        in_callback.set_value();
        go_on.get_future().wait();
      } else if (approvals == 2) {
        EXPECT_OK(commits ? ko_terminal_commit_async(till) : ko_terminal_rollback_async(till));
      }
    };
    const auto stage_becomes = [&](payment_stage stage) {
      return eventually([&] { return static_cast<ko_terminal*>(till)->backend->stage() == stage; });
    };
    ASSERT_EQ(till.start(ko_c_tt_credit, at_nubrel), "ok");
    in_callback.get_future().wait();
    EXPECT_EQ(till.start(ko_c_tt_purchase, at_terminal), "ok");
    EXPECT_TRUE(stage_becomes(payment_stage::held));
    till.terminal.push(drop());
    EXPECT_TRUE(stage_becomes(payment_stage::none));

    EXPECT_EQ(till.start(ko_c_tt_purchase, at_terminal), "request_pending");
    EXPECT_EQ(till.start(ko_c_tt_purchase, at_merivo), "request_pending");
    EXPECT_EQ(result_name(ko_terminal_mobile_topup_async(till, ko_c_mtt_purchase, string_of("Mobile"), francs(1000))),
              "request_pending");
    go_on.set_value();
    EXPECT_THAT(till.wait_for(commits ? "commit" : "rollback"),
                AnyOf("commit zarml_wrong_state", "rollback trx_rollback_impossible"));
    EXPECT_EQ(till.transact(ko_c_tt_purchase, at_merivo), "ok");
  }
}

TEST(routing, a_top_up_is_committed_at_the_terminal) {
  shop till;
  ASSERT_EQ(till.transact(ko_c_tt_reservation, at_merivo), "ok");
  owned<ko_mobile_topup_data> response;
  ASSERT_OK(ko_terminal_mobile_topup(till, ko_c_mtt_purchase, string_of("Mobile"), francs(1000), response.out()));
  EXPECT_EQ(till.commit(), "ok");
  EXPECT_THAT(till.sent(), ::testing::EndsWith("Commit"));
}

TEST(routing, a_cancel_follows_a_gateway_only_while_its_transaction_runs) {
  shop till;
  till.go_to(shift_open);
  till.gateway.on("AuthorizeDirect", gw::hold() + gw::answer());
  ASSERT_EQ(till.start(ko_c_tt_reservation, at_merivo), "ok");
  EXPECT_EQ(result_name(ko_terminal_cancel(till)), "api_function_disallowed");
  EXPECT_OK(ko_terminal_cancel2(till, ko_c_bool_true, ko_c_bool_false));
  till.gateway.release();
  EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
  EXPECT_OK(ko_terminal_cancel(till));
  till.terminal.wait_for("Cancel", 2);
  EXPECT_EQ(till.sent(), "Cancel Cancel");
}

TEST(routing, the_terminal_speaks_for_the_object_and_merivo_gives_the_aliases) {
  shop till;
  owned<ko_string> text;
  ASSERT_OK(ko_terminal_get_terminal_id(till, text.out()));
  EXPECT_FALSE(text);
  till.go_to(shift_open);
  till.gateway.add_transaction({.terminal_reference = "2:7:1:456"});
  EXPECT_OK(ko_terminal_request_alias(till, string_of("2:7:1:456"), text.out()));
  EXPECT_EQ(text_of(text), "ALIAS1");
  owned<ko_terminal_status> status;
  ASSERT_OK(ko_terminal_get_terminal_status(till, status.out()));
  EXPECT_EQ(got(ko_terminal_status_get_management_status, status), ko_c_ms_open);

  EXPECT_EQ(result_name(ko_terminal_request_alias_async(shop(without_merivo), text)), "api_function_disallowed");
}

// For each of its receipts whose it is, and then the partial exceptions.
std::string summary_of(ko_balance_response* balance) {
  std::string summary;
  ko_list* receipts = got(ko_print_data_get_receipts, got(ko_balance_response_get_print_data, balance));
  for (uint64_t i = 0; i < got(ko_list_get_count, receipts); ++i) {
    ko_object* receipt = nullptr;
    EXPECT_OK(ko_list_get_at(receipts, i, &receipt));
    const std::string text = text_of(got(ko_receipt_get_value, static_cast<ko_receipt*>(receipt)));
    summary += text.find(gw::known::merivo_terminal_id) == text.npos ? "terminal " : "Merivo ";
  }
  return summary + text_of(got(ko_balance_response_get_partial_exceptions, balance));
}

TEST(routing, a_balance_succeeds_if_it_does_anywhere) {
  const struct {
    reaction of_terminal;
    gw::reaction of_merivo;
    std::string summary;
  } cases[] = {
      {answer(), gw::answer(), "terminal Merivo [5]"},
      {drop(), gw::answer(), "Merivo [60, 5]"},
      {answer(), gw::refuse("CARD_EXPIRED"), "terminal [98, 5]"},
      {drop(), gw::refuse("CARD_EXPIRED"), "kolt_communication_failure"},
  };
  for (const auto& one : cases) {
    shop till(with_receipt_header);
    till.go_to(shift_closed);
    till.terminal.on("Balance", one.of_terminal);
    till.gateway.on("BatchClose", one.of_merivo);
    owned<ko_balance_response> balance;
    const int32_t result = ko_terminal_balance(till, balance.out());
    EXPECT_EQ(balance ? summary_of(balance) : result_name(result), one.summary);
    EXPECT_THAT(till.heard(), Not(Contains(AnyOf(HasSubstr("balance"), "print_receipts"))));
  }
}

TEST(routing, an_asynchronous_balance_completes_once_when_all_have_answered) {
  std::vector<std::string> summaries;
  ko_terminal_listener_record record{.user_pointer = &summaries};
  record.balance_completed = [](const ko_request_completed_event* event, ko_balance_response* balance, void* all) {
    static_cast<decltype(summaries)*>(all)->push_back(
        balance ? summary_of(balance) : result_name(got(ko_kolt_error_get_result_code, event->error)));
  };
  shop till;
  ASSERT_OK(ko_terminal_add_listener(till, created(ko_terminal_listener_create, &record)));
  till.go_to(shift_closed);
  till.terminal.on("Balance", hold() + answer());
  ASSERT_OK(ko_terminal_balance_async(till));
  till.gateway.wait_for("BatchClose");
  EXPECT_TRUE(eventually([&] { return till.start(ko_c_tt_reservation, at_merivo) == "ok"; }));
  EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
  EXPECT_EQ(result_name(ko_terminal_balance_async(till)), "request_pending");
  EXPECT_EQ(result_name(ko_terminal_balance(till, owned<ko_balance_response>().out())), "request_pending");
  till.terminal.release();
  EXPECT_EQ(till.wait_for("balance"), "balance ok");

  // Merivo is holding a payment, and the terminal is gone.
  ASSERT_EQ(till.transact(ko_c_tt_purchase, at_merivo), "ok");
  till.terminal.on("Balance", drop());
  ASSERT_OK(ko_terminal_balance_async(till));
  EXPECT_EQ(till.wait_for("balance"), "balance kolt_communication_failure");
  till.pass({});
  EXPECT_THAT(summaries, ElementsAre("Merivo terminal [5]", "kolt_communication_failure"));
}

TEST(routing, dispose_ends_a_balance_and_tells_only_its_caller) {
  for (const bool synchronous : {true, false}) {
    shop till;
    till.terminal.on("Balance", ignore());
    auto caller = std::async(std::launch::async, [&] {
      return synchronous ? ko_terminal_balance(till, owned<ko_balance_response>().out())
                         : ko_terminal_balance_async(till);
    });
    till.terminal.wait_for("Balance");
    EXPECT_EQ(result_name(ko_terminal_balance_async(till)), "request_pending");
    EXPECT_OK(ko_terminal_dispose(till));
    EXPECT_EQ(result_name(caller.get()), synchronous ? "api_connection_lost_terminal" : "ok");
    EXPECT_THAT(till.heard(), Not(Contains(HasSubstr("balance"))));
  }
}

TEST(routing, three_peers_and_several_threads_keep_the_books_and_one_voice) {
  for (const ko_bool auto_commit : {ko_c_bool_true, ko_c_bool_false}) {
    std::atomic<int> in_callback = 0;
    shop till([&](ko_terminal_settings* settings) { ko_terminal_settings_set_auto_commit(settings, auto_commit); });
    till.on_event = [&](const std::string&) {
      EXPECT_EQ(++in_callback, 1);
      EXPECT_EQ(till.commit(), "zarml_wrong_state");
      std::this_thread::yield();
      --in_callback;
    };

    constexpr int wanted = 8;
    const auto until_taken_on = [](auto request) {
      std::string result;
      EXPECT_TRUE(eventually([&] { return (result = request()) != "request_pending"; }));
      EXPECT_EQ(result, "ok");
    };
    const auto pay = [&](int32_t type, const fields& where) {
      for (int i = 0; i < wanted; ++i) {
        until_taken_on([&] { return till.transact(type, where); });
        if (type == ko_c_tt_purchase && auto_commit == ko_c_bool_false) until_taken_on([&] { return till.commit(); });
      }
    };
    {
      const std::jthread threads[] = {std::jthread(pay, ko_c_tt_purchase, at_terminal),
                                      std::jthread(pay, ko_c_tt_purchase, at_merivo),
                                      std::jthread(pay, ko_c_tt_credit, at_nubrel), std::jthread([&] {
                                        for (int i = 0; i < wanted; ++i)
                                          ko_terminal_balance(till, owned<ko_balance_response>().out());
                                      })};
    }
    EXPECT_EQ(std::ssize(till.terminal.money().committed), wanted);
    EXPECT_EQ(till.captured(), wanted);
    EXPECT_EQ(std::ssize(till.gateway.money().nubrel_refunds), wanted);
  }
}

}  // namespace
}  // namespace kolt::testing
