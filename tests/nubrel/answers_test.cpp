// What the application is told of Nubrel's answers, and of their absence.
#include <gmock/gmock.h>

#include <future>

#include "nubrel/refund_desk.h"

namespace kolt::testing {
namespace {

using gw::answer, gw::answer_with, gw::chunked, gw::drop, gw::half_answer, gw::hold, gw::http_request, gw::ignore,
    gw::reaction, gw::refuse, gw::reset_connection, gw::with, gw::without;
namespace known = gw::known;
namespace secret = gw::secret;
using ::testing::ContainsRegex;
using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::MatchesRegex;
using ::testing::Not;

// Paths into the JSON of the two answers: the card is in the answer to the lookup, the amount in
// the answer to the refund. The cases below append a key, such as "/expiryDate", to alter or
// remove a single value.
const std::string card = "/paymentOutput/cardPaymentMethodSpecificOutput/card",
                  amount_of_money = "/refundOutput/amountOfMoney";

// The dash stands for a null string, so a value that is left out can be told from one that is
// empty.
std::string text_or_dash(ko_string* text) { return text ? text_of(text) : "-"; }

// "<id> <amount> <card number> <expiry>", with "-" for what is left out.
std::string summary_of(ko_transaction_response* response) {
  ko_transaction_information* information = got(ko_transaction_response_get_transaction_information, response);
  ko_amount* amount = got(ko_transaction_response_get_amount, response);
  ko_card_data* data = got(ko_transaction_response_get_card_data, response);
  const std::string number = text_or_dash(got(ko_card_data_get_card_number_printable, data));
  // The merchant's and the cardholder's form of the number have to be the same, so the summary
  // needs just one of them.
  EXPECT_EQ(text_or_dash(got(ko_card_data_get_card_number_printable_cardholder, data)), number);
  std::string expiry = "-";
  if (ko_timedate* date = got(ko_card_data_get_card_expiry_date, data)) {
    const ko_timedate_values values = got(ko_timedate_get_values, date);
    // The month counts from 0 and is not padded: a stored 10 in 2039 gives "11/2039".
    expiry = fmt::format("{}/{}", values.month + 1, values.year);
  }
  // The amount is shown in its smallest unit, so 12.50 francs read as 1250.
  return fmt::format("{} {} {} {}",
                     text_or_dash(got(ko_transaction_information_get_omnichannel_payment_id, information)),
                     amount ? std::to_string(got(ko_amount_get_value, amount)) : "-", number, expiry);
}

// The texts come in the order of the list, which lets the tests tell the first receipt from the
// second.
std::vector<std::string> receipts_of(ko_transaction_response* response) {
  std::vector<std::string> texts;
  ko_list* receipts = got(ko_print_data_get_receipts, got(ko_transaction_response_get_print_data, response));
  for (uint64_t index = 0; index < got(ko_list_get_count, receipts); ++index) {
    ko_object* receipt = nullptr;
    EXPECT_OK(ko_list_get_at(receipts, index, &receipt));
    texts.push_back(text_of(got(ko_receipt_get_value, static_cast<ko_receipt*>(receipt))));
  }
  return texts;
}

TEST(nubrel_answers, a_refund_comes_with_its_card_and_its_receipts) {
  refund_desk desk;
  ASSERT_EQ(desk.refund(), "ok");
  // The receipts have to be handed over before the transaction is reported as complete.
  EXPECT_THAT(desk.heard(), ElementsAre("print_receipts", "transaction ok"));
  EXPECT_EQ(summary_of(desk.response), "RF1 1250 ************1111 11/2039");
  EXPECT_EQ(got(ko_transaction_response_get_type, desk.response), ko_c_tt_credit);
  EXPECT_EQ(text_of(got(ko_transaction_response_get_amount, desk.response)), text_of(francs(1250)));
  ko_transaction_information* information = got(ko_transaction_response_get_transaction_information, desk.response);
  EXPECT_EQ(got(ko_transaction_information_get_pos_entry_mode, information), ko_c_pem_ecommerce);
  EXPECT_EQ(got(ko_transaction_information_get_cvm, information), ko_c_cvm_no_cvm);
  EXPECT_EQ(got(ko_transaction_information_get_merchant_action, information), ko_c_ma_none);
  // Each line of a receipt is 40 characters wide, and the counts of spaces follow from that:
  // "Credit" has 6 characters and 34 spaces, the masked number 16 and 24. A longer reference or
  // amount therefore needs fewer spaces in its pattern.
  const std::string head = " {40}\nCredit {34}\n", number = "[*]{12}1111 {24}\n";
  const std::string rest =
      " {40}\n"
      "[0-3][0-9][.][01][0-9][.][0-9]{4} {22}[0-2][0-9]:[0-5][0-9][.][0-6][0-9]\n"
      "Trx. Ref-No: {25}RF1\n"
      "Orig. Trx. Ref: {13}9000000001_0\n"
      " {40}\n"
      "Total-EFT CHF: {21}12[.]50\n";
  // The patterns have to match the whole text. Only the first receipt has the line with the card
  // number, so one that turned up in the second would fail.
  EXPECT_THAT(receipts_of(desk.response), ElementsAre(MatchesRegex(head + number + rest), MatchesRegex(head + rest)));
}

// The yen has no minor unit, yet 1000 is expected with exponent 2. The expected JPY also shows
// that the response takes its amount from the answer, as the desk refunds francs.
TEST(nubrel_answers, an_amount_has_two_decimals_in_every_currency) {
  refund_desk desk;
  desk.gateway.on("NubrelRefund", with(amount_of_money, R"({"amount":1000,"currencyCode":"JPY"})") + answer());
  ASSERT_EQ(desk.refund(), "ok");
  EXPECT_EQ(text_of(got(ko_transaction_response_get_amount, desk.response)),
            "amount(amount=1000 currency=JPY exponent=2)");
}

// Once the gateway has accepted the refund, a fault in either answer may cost a detail but not the
// success. A fault in the refund's answer loses the id or the amount, one in the lookup's answer
// the card number or the expiry. Months 13 and 0, in "1339" and "0039", give no expiry at all. An
// id or a card number sent as a JSON number is still read. Masking replaces digits before the last
// four and keeps spaces and x, so "5500 00xx xxxx 5559" becomes "**** **xx xxxx 5559".
TEST(nubrel_answers, an_accepted_refund_succeeds_without_whatever_cannot_be_read) {
  const std::string no_card = "RF1 1250 - -", no_amount = "RF1 - ************1111 11/2039",
                    no_expiry = "RF1 1250 ************1111 -";
  const struct {
    int request;  // 1 is the refund, 2 the lookup.
    reaction fault;
    std::string summary;
  } cases[] = {
      {1, without("/id") + answer(), "- 1250 ************1111 11/2039"},
      {1, without("/refundOutput") + answer(), no_amount},
      {1, with(amount_of_money + "/amount", "\"much\"") + answer(), no_amount},
      {1, with(amount_of_money + "/currencyCode", "\"ZZZ\"") + answer(), no_amount},
      {1, with("/statusOutput", "[{}]") + with("/id", "77") + with("/status", "null") + chunked(7) + answer(),
       "77 1250 ************1111 11/2039"},
      {1, answer_with(299, "{}"), "- - ************1111 11/2039"},
      {2, refuse("UNKNOWN_PAYMENT_ID"), no_card},
      {2, refuse(200, "<html>"), no_card},
      {2, refuse(200, "[1]"), no_card},
      {2, half_answer() + reset_connection(), no_card},
      {2, without("/paymentOutput/cardPaymentMethodSpecificOutput") + answer(), no_card},
      {2, without(card + "/cardNumber") + answer(), "RF1 1250 - 11/2039"},
      {2, without(card + "/expiryDate") + answer(), no_expiry},
      {2, with(card + "/expiryDate", "\"1339\"") + answer(), no_expiry},
      {2, with(card + "/expiryDate", "\"0039\"") + answer(), no_expiry},
      {2, with(card + "/cardNumber", "5500005555555559") + answer(), "RF1 1250 ************5559 11/2039"},
      {2, with(card + "/cardNumber", "\"5500 00xx xxxx 5559\"") + answer(), "RF1 1250 **** **xx xxxx 5559 11/2039"},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.fault.name);
    refund_desk desk;
    // Here the fault is set by the number of the request, counted over both functions; other tests
    // set it by the name of the function.
    desk.gateway.on(one.request, one.fault);
    ASSERT_EQ(desk.refund(), "ok");
    EXPECT_EQ(summary_of(desk.response), one.summary);
    // Both receipts name the original payment even in the case where the refund's own id is
    // missing.
    EXPECT_THAT(receipts_of(desk.response),
                ElementsAre(HasSubstr(known::nubrel_payment_id), HasSubstr(known::nubrel_payment_id)));
    // The lookup follows in every case, also after a refund answer without an id, and neither
    // request is sent twice.
    EXPECT_EQ(desk.gateway.transcript(), "NubrelRefund NubrelLookup");
  }
}

TEST(nubrel_answers, an_accepted_refund_succeeds_without_print_options) {
  refund_desk desk;
  // With an empty list of print options there is nothing to print for, so the print data is null
  // while the rest of the response is complete.
  ASSERT_OK(ko_terminal_set_print_options(desk, list_with({})));
  ASSERT_EQ(desk.refund(), "ok");
  EXPECT_EQ(summary_of(desk.response), "RF1 1250 ************1111 11/2039");
  EXPECT_EQ(got(ko_transaction_response_get_print_data, desk.response), nullptr);
}

// A refusal gets its own result only if httpStatusCode, id and code of the first error all fit;
// changing or removing one of them gives "Unknown error". A code that is missing reads as 0, while
// one that is no number, "10x2", makes the whole answer invalid. The second error with code "x"
// does no harm, which shows that it is not read. A refund that is answered with 200 or 201 but has
// the status REJECTED or CANCELLED is declined as well.
TEST(nubrel_answers, a_refusal_is_told_by_its_first_error) {
  const std::string unknown = "UNKNOWN_PAYMENT_ID", first = "/errors/0",
                    no_answer = "57 Failed to connect to Omnichannel host or invalid answer",
                    not_json = "80 Unknown error from Omnichannel host";
  const std::pair<reaction, std::string> cases[] = {
      {refuse(unknown), "67 Unknown Omnichannel payment id (Nubrel 1002)"},
      {refuse("ACTION_NOT_ALLOWED_ON_TRANSACTION"),
       "152 Action not allowed on the Omnichannel transaction (Nubrel 1020)"},
      {refuse("INVALID_VALUE"), "99 Omnichannel transaction declined - invalid value (Nubrel 1099)"},
      {refuse("ACCESS_TO_MERCHANT_NOT_ALLOWED"),
       "102 Access to merchant on Omnichannel host not allowed - Verify credentials and merchant-id (Nubrel 9007)"},
      {with(first + "/code", "1002") + with("/errors/1", R"({"code":"x"})") + refuse(unknown),
       "67 Unknown Omnichannel payment id (Nubrel 1002)"},
      {with(first + "/httpStatusCode", "400") + refuse(unknown), "80 Unknown error (Nubrel 1002)"},
      {with(first + "/code", "\"1003\"") + refuse(unknown), "80 Unknown error (Nubrel 1003)"},
      {without(first + "/id") + refuse(unknown), "80 Unknown error (Nubrel 1002)"},
      {without(first + "/code") + refuse(unknown), "80 Unknown error (Nubrel 0)"},
      {without(first + "/httpStatusCode") + refuse(unknown), "80 Unknown error (Nubrel 1002)"},
      {refuse(300, R"({"errors":[]})"), "80 Unknown error (Nubrel 0)"},
      {with(first + "/code", "\"10x2\"") + refuse(unknown), "3 Invalid answer (API)"},
      {refuse(400, "[1]"), "3 Wrong format for the answer from the host"},
      {refuse(200, "[1]"), "3 Invalid answer (API)"},
      {refuse(502, "<html>"), not_json},
      {refuse(200), not_json},
      {refuse(201, R"({"id":"RF1","status":"REJECTED"})"), "80 Transaction declined: generic"},
      {refuse(200, R"({"id":"RF1","status":"CANCELLED"})"), "80 Transaction declined: generic"},
      {drop(), no_answer},
      {chunked() + half_answer() + drop(), no_answer},
  };
  // One desk serves all the cases, so each refund also shows that the failure before it left the
  // terminal usable.
  refund_desk desk;
  for (const auto& [fault, expected] : cases) {
    desk.gateway.on("NubrelRefund", fault);
    const std::string result = desk.refund();
    ASSERT_TRUE(desk.error) << fault.name;
    const int32_t code = got(ko_kolt_error_get_result_code, desk.error);
    std::string told = fmt::format("{} {}", code, text_of(got(ko_kolt_error_get_error_message, desk.error)));
    // The native error is there only when the host's errors could be read; without it the expected
    // text has no parentheses. The first case gives "67 Unknown Omnichannel payment id" and then "
    // (Nubrel 1002)".
    if (ko_native_error* native = got(ko_kolt_error_get_native_error, desk.error)) {
      told += fmt::format(" ({} {})", text_of(got(ko_native_error_get_source, native)),
                          got(ko_native_error_get_code, native));
      // The native message carries the host's answer as indented JSON.
      EXPECT_THAT(text_of(got(ko_native_error_get_message, native)), HasSubstr("\n    \"errors\": ["));
    }
    EXPECT_EQ(told, expected) << fault.name;
    // The name returned by the call and the code in the error object have to agree.
    EXPECT_EQ(result, result_name(code)) << fault.name;
  }
  EXPECT_EQ(desk.gateway.received().size(), std::size(cases));  // No lookup, and no second try.
}

TEST(nubrel_timer, ends_the_exchange_so_that_a_late_answer_is_not_the_next_refunds) {
  refund_desk desk({.timeout = 25});
  desk.gateway.on("NubrelRefund", hold() + answer());
  // The second answer differs from the first on purpose: if the late success were taken for the
  // second refund's answer, the result would be "ok".
  desk.gateway.on("NubrelRefund", hold() + refuse("INVALID_VALUE"));
  ASSERT_EQ(desk.start_refund(), "ok");
  desk.gateway.wait_for("NubrelRefund");
  // Exactly the timeout given to the desk, so the timer has to fire at 25 seconds and not after
  // them.
  desk.pass(25s);
  EXPECT_EQ(desk.ending(), "transaction kolt_communication_failure");
  // The connection has to be closed, because a late answer on an open one could be read as the
  // answer to the next request.
  EXPECT_TRUE(desk.gateway.wait_for_hangup());

  ASSERT_EQ(desk.start_refund(), "ok");
  desk.gateway.wait_for("NubrelRefund", 2);
  // One release for each held answer: the late one of the first refund, then that of the second.
  desk.gateway.release();
  desk.gateway.release();
  EXPECT_EQ(desk.ending(), "transaction declined_trx_invalid");
  EXPECT_EQ(desk.gateway.transcript(), "NubrelRefund NubrelRefund");
}

// The two exchanges take 21 seconds each. Either is within the timeout of 30, but their sum of 42
// is not, so a timer that ran on from the refund would end the lookup and the card would be
// missing from the summary.
TEST(nubrel_timer, begins_anew_for_the_lookup) {
  refund_desk desk({.timeout = 30});
  desk.gateway.on(1, hold() + answer());
  desk.gateway.on(2, hold() + answer());
  ASSERT_EQ(desk.start_refund(), "ok");
  for (const char* function : {"NubrelRefund", "NubrelLookup"}) {
    desk.gateway.wait_for(function);
    desk.pass(21s);
    std::this_thread::sleep_for(50ms);  // Time for a timer that is too short to show.
    desk.gateway.release();
  }
  ASSERT_EQ(desk.ending(), "transaction ok");
  EXPECT_EQ(summary_of(desk.response), "RF1 1250 ************1111 11/2039");
}

TEST(nubrel_lookup, that_is_never_answered_leaves_the_refund_a_success) {
  // Declared before the desk, so that it is destroyed after it and outlives whatever the terminal
  // still logs.
  log_capture log;
  refund_desk desk;
  desk.gateway.on("NubrelLookup", ignore());
  ASSERT_EQ(desk.start_refund(), "ok");
  desk.gateway.wait_for("NubrelLookup");
  // Enough for the lookup to be given up with the desk's default settings.
  desk.pass(20s);
  ASSERT_EQ(desk.ending(), "transaction ok");
  // Id and amount are known from the refund's answer; the card would have come with the lookup.
  EXPECT_EQ(summary_of(desk.response), "RF1 1250 - -");
  EXPECT_THAT(log.take(), Contains(::testing::Field(
                              &log_capture::record::message,
                              "The Get payment request failed, the refund is done without additional informations")));
}

TEST(nubrel_lookup, that_a_dispose_ends_leaves_the_refund_a_success) {
  for (const bool synchronous : {true, false}) {
    SCOPED_TRACE(synchronous);
    refund_desk desk;
    desk.gateway.on("NubrelLookup", ignore());
    // The synchronous refund blocks until the lookup has ended, so it needs a thread of its own.
    // Without std::launch::async the call could be deferred until get(), and the wait for the
    // lookup below would never end.
    auto result = std::async(std::launch::async, [&] { return synchronous ? desk.refund() : desk.start_refund(); });
    desk.gateway.wait_for("NubrelLookup");
    EXPECT_OK(ko_terminal_dispose(desk));
    // Waits for the other thread, so that its refund call has returned before the response is
    // read.
    EXPECT_EQ(result.get(), "ok");
    ASSERT_THAT(desk.heard(), ElementsAre("print_receipts", "transaction ok"));
    EXPECT_EQ(summary_of(desk.response), "RF1 1250 - -");
    EXPECT_EQ(receipts_of(desk.response).size(), 2);
  }
}

TEST(nubrel_logs, show_no_secret_whatever_its_kind_or_place) {
  // The secrets stand in different places and kinds: the card number without quotes, the expiry
  // date in a list, the name both directly and one object deeper, the token under two keys in a
  // list. Doubled braces are literal ones for fmt.
  const std::string customer =
      fmt::format(R"({{"paymentData":{{"dpan":{0},"expiryDate":["{1}"]}},)"
                  R"("customerAccount":{{"firstName":"{2}","surname":{{"a":"{2}"}}}},)"
                  R"("externalTokenLinked":[{{"ComputedToken":"{3}","GeneratedToken":"{3}"}}]}})",
                  secret::card_number, secret::expiry_date, secret::holder_name, secret::token);
  log_capture log;
  refund_desk desk;
  desk.gateway.on("NubrelLookup", with("/paymentOutput/other", customer) + answer());
  // A bare word is not valid JSON, so this answer as a whole cannot be parsed. The refund still
  // has to be "ok", and the log is searched for secrets all the same.
  desk.gateway.on("NubrelLookup", with("/id", "broken") + answer());
  // Two refunds with their lookups make four requests, so the fifth is the third refund. Its
  // refusal brings the secrets into the error path as well.
  desk.gateway.on(5, with("/refundResult", customer) + refuse("INVALID_VALUE"));
  for (const char* result : {"ok", "ok", "declined_trx_invalid"}) ASSERT_EQ(desk.refund(), result);

  // The error object's text and the parameters of the log records are searched too, not just the
  // messages.
  std::string all = text_of(desk.error);
  for (const log_capture::record& record : log.take()) {
    all += record.message + "\n";
    for (const std::string& parameter : record.parameters) all += parameter + "\n";
  }
  // Shows first that the exchanges were logged at all; otherwise an empty log would pass the
  // search for secrets. "send: <null>" is a request without a body.
  for (const char* shown :
       {"relative_url: 'shop1/payments/9000000001_0/refund'", "send: {\"amountOfMoney\"", "send: <null>",
        "response_received (rc 64): {", "\"authorisationCode\": \"012345\"", "sms_nb_wait_getpayment"}) {
    EXPECT_THAT(all, HasSubstr(shown));
  }
  std::vector<std::string> secrets{secret::card_number, secret::token,         secret::cavv,
                                   secret::holder_name, known::nubrel_api_key, known::nubrel_api_secret};
  for (const http_request& request : desk.gateway.received()) {
    const std::string authorization = request.field("Authorization");
    // What follows the last colon differs from request to request and cannot be listed beforehand,
    // so it is taken from what the gateway received. Without a colon, npos + 1 wraps to 0 and the
    // whole field counts as the secret.
    secrets.push_back(authorization.substr(authorization.rfind(':') + 1));
  }
  for (const std::string& one : secrets) EXPECT_THAT(all, Not(HasSubstr(one)));
  // As words, because an address or a port may have these digits in it.
  EXPECT_THAT(all,
              Not(ContainsRegex(fmt::format("[^0-9a-fx]({}|{})[^0-9a-f]", secret::expiry_date, secret::expiry_year))));
}

}  // namespace
}  // namespace kolt::testing
