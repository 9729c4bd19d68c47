// What each request sends to a healthy gateway, what the application gets, and what becomes of the money.
#include <future>

#include "merivo/web_shop.h"
#include "platform/clock.h"

namespace kolt::testing {
namespace {

using ::testing::AllOf;
using ::testing::ContainsRegex;
using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::IsEmpty;
using ::testing::StartsWith;
using enum gw::transaction_status;

constexpr field by_id = zarn(web_shop::by_id), by_terminal = zarn(web_shop::by_terminal);

struct message {
  std::string function, members;  // Those behind the header.
  std::string state;              // That waits for its answer.
};

const std::string terminal_id = R"("TerminalId":"17700001")";
const std::string amount = R"("Amount":{"Value":"1250","CurrencyCode":"CHF"})";
const std::string by_alias = R"("PaymentMeans":{"Alias":{"Id":"alias-of-a-regular"}})";
std::string about(const std::string& id) { return R"("TransactionReference":{"TransactionId":")" + id + "\"}"; }

void expect_sent(web_shop& shop, const std::vector<message>& expected) {
  const std::vector<gw::http_request> received = shop.gateway.received();
  ASSERT_EQ(received.size(), expected.size()) << shop.gateway.transcript();
  for (size_t i = 0; i < expected.size(); ++i) {
    EXPECT_EQ(received[i].function, expected[i].function);
    EXPECT_EQ(received[i].body, R"({"RequestHeader":{"SpecVersion":"1.12","RequestId":")" + std::to_string(i) +
                                    R"(","CustomerId":"240001","RetryIndicator":"0"},)" + expected[i].members + "}");
  }
}

TEST(merivo_flows, send_their_messages_and_move_the_money) {
  const std::string pay = terminal_id + R"(,"Payment":{)" + amount, pre_auth = R"(,"Options":{"PreAuth":true})";
  const std::string refund = R"("Refund":{)" + amount + "}";
  const std::string inquire = terminal_id + "," + about("TX1");
  const std::string acquire = terminal_id + R"(,"ZarnTransactionReference":"2:7:1:456")";
  const message refund_referenced{"Refund", refund + R"(,"CaptureReference":{"TransactionId":"TX1"})",
                                  "wait_refund_referenced"};
  const message cancel{"Cancel", about("TX1"), "wait_cancel"};
  const struct {
    int32_t type;
    field given;
    gw::transaction_status earlier;
    std::string event;
    std::vector<message> messages;
    std::string id, books;  // Once it is committed, where it has a commit.
    std::string capture = "";
  } flows[] = {
      {ko_c_tt_purchase,
       alias,
       cancelled,
       "authorize_direct_commit",
       {{"AuthorizeDirect", pay + "}," + by_alias, "wait_authorize_direct_commit"}},
       "TX2",
       "payment 2000 cancelled, payment 1250 captured 1250",
       about("TX2")},
      {ko_c_tt_purchase,
       by_id,
       cancelled,
       "authorize_referenced_commit",
       {{"AuthorizeReferenced", pay + "}," + about("TX1"), "wait_authorize_referenced_commit"}},
       "TX2",
       "payment 2000 cancelled, payment 1250 captured 1250",
       about("TX2")},
      {ko_c_tt_reservation,
       alias,
       cancelled,
       "authorize_direct",
       {{"AuthorizeDirect", pay + pre_auth + "}," + by_alias, "wait_authorize_direct"}},
       "TX2",
       "payment 2000 cancelled, payment 1250 authorized"},
      {ko_c_tt_pre_authorization,
       by_id,
       cancelled,
       "authorize_referenced",
       {{"AuthorizeReferenced", pay + "}," + about("TX1"), "wait_authorize_referenced"}},
       "TX2",
       "payment 2000 cancelled, payment 1250 authorized"},
      {ko_c_tt_finalize_purchase,
       by_id,
       authorized,
       "capture_transaction",
       {{"Inquire", inquire, "wait_capture_lookup"}},
       "TX1",
       "payment 2000 captured 1250",
       about("TX1") + "," + amount},
      {ko_c_tt_purchase_reservation,
       zarn("2:007:4:TERM0001000000230000000456"),
       authorized,
       "capture_transaction",
       {{"AcquireTransaction", acquire, "wait_capture_lookup"}},
       "TX1",
       "payment 2000 captured 1250",
       about("TX1") + "," + amount},
      {ko_c_tt_cancel_reservation,
       by_id,
       authorized,
       "cancel",
       {{"Inquire", inquire, "wait_cancel_lookup"}, cancel},
       "TX1",
       "payment 2000 cancelled"},
      {ko_c_tt_credit,
       alias,
       cancelled,
       "refund_direct",
       {{"RefundDirect", terminal_id + "," + refund + "," + by_alias, "wait_refund_direct"}},
       "TX2",
       "payment 2000 cancelled, refund 1250 captured 1250",
       about("TX2")},
      {ko_c_tt_credit,
       by_id,
       captured,
       "refund_referenced",
       {refund_referenced},
       "TX2",
       "payment 2000 captured 2000, refund 1250 captured 1250",
       about("TX2")},
      {ko_c_tt_credit,
       by_terminal,
       captured,
       "refund_lookup",
       {{"AcquireTransaction", acquire, "wait_refund_lookup_acquire"}, refund_referenced},
       "TX2",
       "payment 2000 captured 2000, refund 1250 captured 1250",
       about("TX2")},
  };
  for (const auto& flow : flows) {
    for (const capturing when : {capturing::at_commit, capturing::automatically}) {
      SCOPED_TRACE(fmt::format("row {}, capturing {}", &flow - flows, static_cast<int>(when)));
      web_shop shop(when);
      shop.has_earlier(flow.earlier);
      ASSERT_EQ(shop.transact(flow.type, {flow.given}), "ok");
      EXPECT_EQ(got(ko_transaction_response_get_type, shop.response), flow.type);
      EXPECT_EQ(shop.reference(), "0:0:3:" + flow.id);
      EXPECT_EQ(got(ko_amount_get_value, got(ko_transaction_response_get_amount, shop.response)),
                flow.type == ko_c_tt_cancel_reservation ? 2000 : 1250);
      EXPECT_THAT(shop.heard(), ElementsAre("print_receipts", "transaction ok"));

      std::vector<message> messages = flow.messages;
      std::vector<std::string> events{"Event " + flow.event + " on state sms_mv_idle"};
      const auto answered = [&](const message& sent) {
        events.push_back("Event response_request on state sms_mv_" + sent.state);
      };
      std::ranges::for_each(messages, answered);
      if (!flow.capture.empty() && when == capturing::automatically) {
        answered(messages.emplace_back(message{"Capture", flow.capture, "wait_commit_automatic"}));
      } else if (!flow.capture.empty()) {
        expect_sent(shop, messages);
        EXPECT_EQ(shop.commit(), "ok");
        events.push_back("Event commit on state sms_mv_wait_for_commit");
        answered(messages.emplace_back(message{"Capture", flow.capture, "wait_commit_explicit"}));
      }
      EXPECT_EQ(shop.logged(ko_c_ll_finest, "Event "), events);
      EXPECT_EQ(shop.commit(), "zarml_wrong_state");
      expect_sent(shop, messages);
      EXPECT_EQ(shop.books(), flow.books);
    }
  }
}

TEST(merivo_flows, a_request_is_one_exact_text) {
  web_shop shop(capturing::at_commit, [](ko_terminal_settings* settings) {
    EXPECT_OK(ko_terminal_settings_set_merivo_customer_id(settings, string_of("00240001")));
  });
  const auto request = request_with(at_merivo);
  const auto option = [](int32_t type, const char* value) {
    return created(ko_merchant_option_create, type, string_of(value));
  };
  constexpr int32_t order_id = ko_c_mot_additional_merchant_data;
  EXPECT_OK(ko_transaction_request_set_merchant_options(
      request, list_with({option(order_id + 1, "X"), option(order_id, "2024/17"), option(order_id, "B")})));
  EXPECT_OK(ko_transaction_data_set_merivo_recurring(got(ko_transaction_request_get_transaction_data, request),
                                                     ko_c_bool_true));
  ASSERT_EQ(shop.transact(ko_c_tt_reservation, request), "ok");
  const std::string body =
      R"({"RequestHeader":{"SpecVersion":"1.12","RequestId":"0","CustomerId":"240001","RetryIndicator":"0"},)"
      R"("TerminalId":"17700001","Payment":{"Amount":{"Value":"1250","CurrencyCode":"CHF"},"OrderId":"2024\/17",)"
      R"("Options":{"PreAuth":true},"Recurring":{"Initial":true}},)"
      R"("PaymentMeans":{"Alias":{"Id":"alias-of-a-regular"}}})";
  EXPECT_EQ(shop.gateway.received().at(0).text,
            "POST /api/Payment/v1/Transaction/AuthorizeDirect HTTP/1.1\r\nHost: 127.0.0.1\r\n"
            "Authorization: Basic c2hvcDpzaW11bGF0ZWQ=\r\nContent-Type: application/json; charset=utf-8\r\n"
            "Accept: application/json\r\nConnection: Close\r\nContent-Length: " +
                std::to_string(body.size()) + "\r\n\r\n" + body + "\r\n");
}

TEST(merivo_flows, an_amount_is_sent_in_the_minor_units_of_its_currency) {
  const struct {
    int64_t value;
    int32_t exponent;
    std::string sent;
    const char* code = "CHF";
  } amounts[] = {{1050, 3, "105"}, {12, 0, "1200"}, {1055, 3, ""}, {INT64_MAX / 10, 0, ""}, {1000, 0, "1000", "JPY"}};
  for (const int32_t type : {ko_c_tt_purchase, ko_c_tt_credit, ko_c_tt_finalize_purchase}) {
    for (const auto& [value, exponent, sent, code] : amounts) {
      web_shop shop(capturing::automatically);
      shop.gateway.add_transaction({.amount = 2000, .currency = code});
      const auto request = request_with({alias, by_id});
      int32_t currency = 0;
      EXPECT_OK(ko_currency_with_code(code, &currency));
      EXPECT_OK(
          ko_transaction_request_set_amount(request, created(ko_amount_create_exponent, value, currency, exponent)));
      EXPECT_EQ(shop.transact(type, request), sent.empty() ? "invalid_argument" : "ok") << value;
      if (sent.empty()) {
        EXPECT_EQ(shop.gateway.connections(), 0);
      } else {
        EXPECT_THAT(shop.books(), ::testing::EndsWith(" captured " + sent));
      }
    }
  }
}

TEST(merivo_flows, a_response_describes_the_payment_and_the_card) {
  web_shop shop;
  EXPECT_OK(ko_terminal_set_transaction_data(shop, data_with(at_merivo)));
  ASSERT_OK(ko_terminal_transaction(shop, ko_c_tt_purchase, francs(1250), shop.response.out()));
  ko_transaction_information* information = shop.information();
  EXPECT_EQ(text_of(got(ko_transaction_information_get_acq_trans_ref, information)), "0100000000000TX1");
  EXPECT_EQ(time_text(got(ko_transaction_information_get_time_stamp, information)), "2024-03-05 14:05:09");
  EXPECT_EQ(got(ko_transaction_information_get_pos_entry_mode, information), ko_c_pem_ecommerce);
  EXPECT_EQ(got(ko_transaction_information_get_cvm, information), ko_c_cvm_no_cvm);
  EXPECT_EQ(got(ko_transaction_information_get_merchant_action, information), ko_c_ma_none);
  EXPECT_EQ(text_of(got(ko_transaction_response_get_amount, shop.response)), text_of(francs(1250)));

  ko_card_data* card = got(ko_transaction_response_get_card_data, shop.response);
  EXPECT_EQ(text_of(got(ko_card_data_get_brand_name, card)), "Visa");
  EXPECT_EQ(text_of(got(ko_card_data_get_tender_name, card)), "Visa");
  EXPECT_EQ(text_of(got(ko_card_data_get_card_number_printable, card)), gw::secret::masked_number);
  EXPECT_EQ(text_of(got(ko_card_data_get_card_number_printable_cardholder, card)), gw::secret::masked_number);
  EXPECT_THAT(time_text(got(ko_card_data_get_card_expiry_date, card)), StartsWith("2039-11-"));
  const std::string rest =
      " *\n *\n05.03.2024 +14:05.09\nTrm-Id: +17700001\nTrx. Seq-Cnt: +TX1\n *\nTotal-EFT CHF +12.50\n";
  EXPECT_THAT(receipts_of(got(ko_transaction_response_get_print_data, shop.response)),
              ElementsAre(ContainsRegex("^cardholder:.*\nDebit +Visa\n411111xxxxxx1111" + rest),
                          ContainsRegex("^merchant:.*\nDebit +Visa\nExpiration Date: +11/39" + rest)));
  EXPECT_THAT(shop.logged(ko_c_ll_warning), IsEmpty());
}

TEST(merivo_flows, a_receipt_tells_what_was_done_and_when) {
  const struct {
    int32_t type;
    gw::transaction_status earlier;
    const char *title, *time, *total;
  } cases[] = {
      {ko_c_tt_credit, captured, "Credit", "05.03.2024 +14:05.09", "12.50"},
      {ko_c_tt_cancel_reservation, authorized, "Reversal", "06.03.2024 +09:30.45", "20.00"},
      {ko_c_tt_finalize_purchase, authorized, "Debit", "[.]20(2[5-9]|[3-9].) ", "12.50"},  // Today.
  };
  for (const auto& [type, earlier, title, time, total] : cases) {
    web_shop shop;
    shop.has_earlier(earlier);
    ASSERT_EQ(shop.transact(type, {by_id}), "ok");
    const auto tells = AllOf(HasSubstr(title), ContainsRegex(time), HasSubstr(total));
    EXPECT_THAT(receipts_of(got(ko_transaction_response_get_print_data, shop.response)), ElementsAre(tells, tells));
  }
}

TEST(merivo_flows, a_rollback_cancels_what_is_held) {
  web_shop shop;
  ASSERT_EQ(shop.transact(ko_c_tt_purchase), "ok");
  EXPECT_EQ(shop.rollback(), "ok");
  EXPECT_THAT(shop.logged(ko_c_ll_finest, "Event "),
              ::testing::IsSupersetOf({"Event rollback on state sms_mv_wait_for_commit",
                                       "Event response_request on state sms_mv_wait_rollback"}));
  EXPECT_EQ(shop.rollback(), "zarml_wrong_state");
  EXPECT_EQ(shop.gateway.transcript(), "AuthorizeDirect Cancel");
  EXPECT_EQ(shop.books(), "payment 1250 cancelled");
}

TEST(merivo_flows, an_alias_is_made_and_a_batch_closed) {
  web_shop shop;
  shop.has_earlier(captured);
  ASSERT_EQ(shop.request_alias("2:7:4:TERM000100000023456"), "ok");
  EXPECT_EQ(text_of(shop.new_alias), "ALIAS1");

  EXPECT_OK(ko_terminal_set_pos_id(shop, string_of("till7")));
  EXPECT_OK(ko_terminal_set_user_id(shop, 42));
  owned<ko_balance_response> balance;
  ASSERT_OK(ko_terminal_balance(shop, balance.out()));
  EXPECT_EQ(got(ko_counters_get_counter_type, got(ko_balance_response_get_counters, balance)), ko_c_cntt_balance);
  EXPECT_THAT(receipts_of(got(ko_balance_response_get_print_data, balance)),
              ElementsAre(ContainsRegex("^merchant:\n *\n +Balance OK *\n *\n[0-9.]{10} +[0-9:.]{8}\n"
                                        "Attendant-Id: +42\nECR-Id: +till7\nTrm-Id: +17700001\n$")));
  EXPECT_EQ(shop.gateway.money().batches_closed, 1);
  expect_sent(shop,
              {{"InsertAlias", R"("RegisterAlias":{"IdGenerator":"RANDOM"},"ZarnTransactionReference":"2:7:1:456")"},
               {"BatchClose", terminal_id}});
}

TEST(merivo_flows, a_session_and_a_shift_need_no_gateway_and_disturb_no_payment) {
  web_shop shop;
  shop.gateway.on("AuthorizeDirect", gw::hold() + gw::answer());
  ASSERT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_purchase, request_with(at_merivo)));
  owned<ko_activate_response> activated;
  owned<ko_deactivate_response> deactivated;
  EXPECT_OK(ko_terminal_connect(shop));
  EXPECT_OK(ko_terminal_login(shop));
  ASSERT_OK(ko_terminal_activate(shop, activated.out()));
  ASSERT_OK(ko_terminal_deactivate(shop, deactivated.out()));
  EXPECT_OK(ko_terminal_logout(shop));
  EXPECT_OK(ko_terminal_disconnect(shop));
  EXPECT_THAT(shop.heard(), ElementsAre("connect ok", "login ok", "print_receipts", "activate ok", "print_receipts",
                                        "deactivate ok", "logout ok", "disconnected ok"));
  const auto titled = [](const std::string& title) {
    return ElementsAre(ContainsRegex("^merchant:\n *\n +[*]{3} " + title +
                                     " [*]{3} *\n *\n[0-9.]{10} +[0-9:.]{8}\nTrm-Id: +17700001\nAct-Id: +0\n$"));
  };
  EXPECT_THAT(receipts_of(got(ko_activate_response_get_print_data, activated)), titled("Terminal activation"));
  EXPECT_THAT(receipts_of(got(ko_deactivate_response_get_print_data, deactivated)), titled("Trm deactivation"));

  shop.gateway.release();
  EXPECT_EQ(shop.wait_for("transaction"), "transaction ok");
  EXPECT_EQ(shop.commit(), "ok");
  EXPECT_EQ(shop.gateway.transcript(), "AuthorizeDirect Capture");
}

TEST(merivo_flows, the_next_request_may_come_from_a_completion) {
  web_shop shop;
  shop.on_event = [&](const std::string& event) {
    if (event == "transaction ok") {
      EXPECT_OK(ko_terminal_commit_async(shop));
    } else if (event == "commit ok") {
      EXPECT_OK(ko_terminal_balance_async(shop));
    }
  };
  ASSERT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_purchase, request_with(at_merivo)));
  EXPECT_EQ(shop.wait_for("balance"), "balance ok");
  EXPECT_EQ(shop.gateway.transcript(), "AuthorizeDirect Capture BatchClose");
}

// Shorter than an exchange may take, so that the clock can pass it while one is under way.
void ten_seconds_to_commit(ko_terminal_settings* settings) {
  EXPECT_OK(ko_terminal_settings_set_commit_timeout(settings, 10));
}

TEST(merivo_commit_timer, cancels_and_tells_nobody) {
  web_shop shop;
  shop.gateway.on("Cancel", gw::hold() + gw::answer());
  ASSERT_EQ(shop.transact(ko_c_tt_purchase), "ok");
  shop.pass(40s);
  EXPECT_EQ(shop.balance(), "request_pending");
  EXPECT_EQ(shop.wait_for("balance"), "balance request_pending");
  EXPECT_EQ(shop.gateway.transcript(), "AuthorizeDirect");

  shop.pass(20s);
  ASSERT_EQ(shop.gateway.wait_for("Cancel").function, "Cancel");
  EXPECT_EQ(shop.commit(), "request_pending");
  EXPECT_EQ(shop.rollback(), "zarml_wrong_state");
  shop.gateway.release();
  EXPECT_TRUE(eventually(
      [&] { return !shop.logged(ko_c_ll_finest, "Event response_request on state sms_mv_commit_timeout").empty(); }));
  EXPECT_THAT(shop.heard(), ElementsAre("commit request_pending", "rollback zarml_wrong_state"));
  EXPECT_EQ(shop.commit(), "zarml_wrong_state");
  EXPECT_EQ(shop.books(), "payment 1250 cancelled");
}

TEST(merivo_commit_timer, makes_no_room_for_a_payment_that_a_slow_callback_would_commit) {
  std::promise<void> printing, go_on;
  bool first = true;
  web_shop shop(capturing::at_commit, ten_seconds_to_commit);
  shop.on_event = [&](const std::string& event) {
    if (event == "print_receipts" && std::exchange(first, false)) {
      printing.set_value();
      go_on.get_future().wait();
      EXPECT_OK(ko_terminal_commit_async(shop));
    } else if (event == "commit zarml_wrong_state") {
      EXPECT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_credit, request_with(at_merivo)));
    }
  };
  ASSERT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_purchase, request_with(at_merivo)));
  printing.get_future().wait();
  clock::skip(10s);
  EXPECT_TRUE(eventually([&] {
    return std::ranges::count(shop.log.take(), "Event response_request on state sms_mv_commit_timeout",
                              &log_capture::record::message);
  }));
  for (const int32_t type : {ko_c_tt_purchase, ko_c_tt_credit}) {
    EXPECT_EQ(result_name(ko_terminal_transaction2_async(shop, type, request_with(at_merivo))), "request_pending");
  }
  go_on.set_value();
  EXPECT_EQ(shop.wait_for("commit"), "commit zarml_wrong_state");
  EXPECT_EQ(shop.wait_for("transaction"), "transaction ok");
  EXPECT_EQ(shop.books(), "payment 1250 cancelled, refund 1250 authorized");
}

TEST(merivo_commit_timer, is_stopped_before_the_decision_is_sent) {
  for (const bool commits : {true, false}) {
    web_shop shop(capturing::at_commit, ten_seconds_to_commit);
    const std::string function = commits ? "Capture" : "Cancel", request = commits ? "commit" : "rollback";
    shop.gateway.on(function, gw::hold() + gw::answer());
    ASSERT_EQ(shop.transact(ko_c_tt_purchase), "ok");
    ASSERT_OK(commits ? ko_terminal_commit_async(shop) : ko_terminal_rollback_async(shop));
    shop.gateway.wait_for(function);
    EXPECT_EQ(shop.run_clock_until(request, 15s), "nothing");
    shop.gateway.release();
    EXPECT_EQ(shop.wait_for(request), request + " ok");
    EXPECT_EQ(shop.gateway.transcript(), "AuthorizeDirect " + function);
  }
}

}  // namespace
}  // namespace kolt::testing
