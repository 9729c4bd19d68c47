// What the library refuses, what the gateway refuses, and answers that are not as they should be.
#include "merivo/answers.h"
#include "merivo/web_shop.h"

namespace kolt::testing {
namespace {

using ::testing::Contains;
using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::IsEmpty;
using ::testing::Not;
using ::testing::StartsWith;
using enum gw::transaction_status;

constexpr field by_id = zarn(web_shop::by_id), by_terminal = zarn(web_shop::by_terminal);

TEST(merivo_refusals, what_cannot_be_asked_is_not_sent) {
  web_shop shop;
  const struct {
    int32_t type;
    fields given;
  } incomplete[] = {
      {ko_c_tt_purchase, {}},
      {ko_c_tt_credit, {}},
      {ko_c_tt_finalize_purchase, {alias}},
      {ko_c_tt_cancel_reservation, {alias}},
      {ko_c_tt_purchase, {by_terminal}},
      {ko_c_tt_purchase, {zarn("1:0:3:TX1")}},
      {ko_c_tt_purchase, {zarn("0:5:3:TX1")}},
      {ko_c_tt_purchase, {alias, zarn("abc")}},
      {ko_c_tt_credit, {zarn("0:0:3:")}},
      {ko_c_tt_credit, {zarn("2:7:4:TERM000100000023")}},
      {ko_c_tt_credit, {zarn("2:7:4:TERM000100000023456x")}},
      {ko_c_tt_credit, {zarn("2:7:4:TERM00010000002399999999999999999999")}},
  };
  for (const auto& one : incomplete) {
    EXPECT_EQ(shop.transact(one.type, one.given), "invalid_argument") << "row " << &one - incomplete;
  }
  const auto without_amount = created(ko_transaction_request_create);
  EXPECT_OK(ko_transaction_request_set_transaction_data(without_amount, data_with({by_id})));
  EXPECT_EQ(shop.transact(ko_c_tt_cancel_reservation, without_amount), "invalid_argument");
  EXPECT_EQ(shop.request_alias("2:7:4:TERM0001"), "invalid_argument");

  EXPECT_EQ(shop.transact(ko_c_tt_reversal), "api_function_disallowed");
  EXPECT_EQ(result_name(ko_terminal_reconciliation_async(shop)), "api_function_disallowed");
  EXPECT_EQ(result_name(ko_terminal_commit_amount_async(shop, francs(5))), "card_function_not_allowed");
  EXPECT_THAT(shop.heard(), IsEmpty());

  EXPECT_OK(ko_terminal_commit_async(shop));
  EXPECT_EQ(shop.rollback(), "zarml_wrong_state");
  EXPECT_THAT(shop.heard(), ElementsAre("commit zarml_wrong_state", "rollback zarml_wrong_state"));
  EXPECT_EQ(shop.gateway.connections(), 0);
}

TEST(merivo_refusals, a_running_request_and_a_held_payment_are_left_as_they_are) {
  web_shop shop;
  shop.has_earlier(authorized);
  shop.gateway.on("AuthorizeDirect", gw::hold() + gw::answer());
  ASSERT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_purchase, request_with(at_merivo)));
  for (const std::string& result : {shop.transact(ko_c_tt_credit), shop.commit(), shop.rollback(), shop.balance()}) {
    EXPECT_EQ(result, "request_pending");
  }
  EXPECT_THAT(shop.heard(), IsEmpty());
  shop.gateway.release();
  ASSERT_EQ(shop.wait_for("transaction"), "transaction ok");

  const auto finalization = request_with({by_id});
  EXPECT_OK(ko_transaction_request_set_amount(finalization, francs(300)));
  EXPECT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_finalize_purchase, finalization));
  EXPECT_EQ(shop.wait_for("transaction"), "transaction request_pending");
  EXPECT_EQ(shop.request_alias(web_shop::by_terminal), "request_pending");
  EXPECT_EQ(shop.transact(ko_c_tt_credit, {by_terminal}), "zarml_wrong_state");
  EXPECT_OK(ko_terminal_commit_amount(shop, nullptr, owned<ko_print_data>().out()));
  EXPECT_EQ(shop.books(), "payment 2000 authorized, payment 1250 captured 1250");
}

TEST(merivo_refusals, no_setting_can_change_the_request) {
  const log_capture quiet;
  const gw::scripted_gateway gateway;
  const struct {
    int32_t (*set)(ko_terminal_settings*, ko_string*);
    const char* text;
  } cases[] = {
      {ko_terminal_settings_set_merivo_credentials, "YQ==\r\nX-Other: 1"},
      {ko_terminal_settings_set_merivo_base_url, "https://127.0.0.1/a\nb"},
      {ko_terminal_settings_set_merivo_base_url, "http://127.0.0.1/"},
      {ko_terminal_settings_set_merivo_base_url, ""},
  };
  for (const auto& [set, text] : cases) {
    const auto settings = created(ko_terminal_settings_create);
    use_merivo(settings, gateway);
    EXPECT_OK(set(settings, string_of(text)));
    EXPECT_REFUSED(ko_terminal_create(owned<ko_terminal>().out(), settings)) << text;
  }
}

// Notes the error of the last completion that had one.
struct error_listener {
  explicit error_listener(ko_terminal* terminal) {
    ko_terminal_listener_record record{};
    record.user_pointer = this;
    record.request_completed = [](const ko_request_completed_event* event, ko_object*, void* user) {
      if (event->error) static_cast<error_listener*>(user)->note(event->error);
    };
    EXPECT_OK(ko_terminal_add_listener(terminal, created(ko_terminal_listener_create, &record)));
  }

  void note(ko_kolt_error* error) {
    const auto text = [](ko_object* object) { return object ? text_of(object) : "-"; };
    ko_native_error* native = got(ko_kolt_error_get_native_error, error);
    codes = {got(ko_kolt_error_get_result_code, error), got(ko_native_error_get_code, native)};
    texts = {text(got(ko_native_error_get_source, native)), text(got(ko_native_error_get_message, native)),
             text(got(ko_kolt_error_get_error_message, error)),
             text(got(ko_kolt_error_get_additional_error_info, error))};
  }

  std::pair<int32_t, int32_t> codes;  // The result code and the native one.
  std::vector<std::string> texts;     // Source, native message, message, additional information.
};

TEST(merivo_errors, map_by_their_name) {
  const struct {
    int32_t result, native;
    std::vector<const char*> names;
  } table[] = {
      {5, 53, {"ACTION_NOT_SUPPORTED"}},
      {67, 704, {"ALIAS_INVALID", "TOKEN_INVALID", "LOOKUP_FAILED"}},
      {123, 849, {"AMOUNT_INVALID"}},
      {84, 810, {"AUTHENTICATION_FAILED", "CONDITION_NOT_SATISFIED", "PERMISSION_DENIED", "3DS_AUTHENTICATION_FAILED"}},
      {77, 803, {"BLOCKED_BY_RISK_MANAGEMENT"}},
      {45, 413, {"CARD_CHECK_FAILED", "CARD_CVC_INVALID", "CARD_CVC_REQUIRED"}},
      {98, 824, {"CARD_EXPIRED", "TOKEN_EXPIRED"}},
      {60, 604, {"COMMUNICATION_FAILED"}},
      {14, 107, {"COMMUNICATION_TIMEOUT"}},
      {104, 830, {"CURRENCY_INVALID"}},
      {80, 806, {"GENERAL_DECLINED", "TRANSACTION_DECLINED", "VALIDATION_FAILED"}},
      {63, 700, {"INTERNAL_ERROR"}},
      {109, 835, {"NO_CONTRACT", "NO_CREDITS_AVAILABLE"}},
      {74, 800, {"PAYMENTMEANS_INVALID"}},
      {53, 550, {"TRANSACTION_ABORTED"}},
      {86, 812, {"TRANSACTION_ALREADY_CAPTURED"}},
      {68, 705, {"TRANSACTION_IN_WRONG_STATE"}},
      {99, 825, {"TRANSACTION_NOT_FOUND", "TRANSACTION_NOT_STARTED"}},
      {3, 51, {"card_expired"}},
  };
  web_shop shop;
  const error_listener error(shop);
  for (const auto& [result, native, names] : table) {
    for (const char* name : names) {
      shop.gateway.on("AuthorizeDirect", gw::refuse(name));
      EXPECT_EQ(shop.transact(ko_c_tt_purchase), result_name(result)) << name;
      shop.pass({});
      EXPECT_EQ(error.codes, std::pair(result, native)) << name;
    }
  }
}

TEST(merivo_errors, carry_all_that_the_gateway_said) {
  const struct {
    gw::reaction refusal;
    std::pair<int32_t, int32_t> codes;
    std::vector<std::string> texts;
  } cases[] = {
      {gw::refuse(402, R"({"ErrorDetail":["a","b"],"ProcessorResult":51,"ProcessorName":"N","ProcessorMessage":"M",)"
                       R"("Behavior":"RETRY","TransactionId":"T","ErrorName":"CARD_EXPIRED","ErrorMessage":"Old"})"),
       {98, 824},
       {"Merivo", "CARD_EXPIRED", "Old",
        "{TransactionId -> T, Behavior -> RETRY, ProcessorMessage -> M, ProcessorName -> N, "
        "ProcessorResult -> 51, ErrorDetail#1 -> a, ErrorDetail#2 -> b}"}},
      {gw::refuse(201, "{}"), {60, 604}, {"Merivo", "-", "-", "{Behavior -> (null)}"}},
      {gw::drop(), {60, 604}, {"Merivo", "-", "-", "{}"}},
  };
  web_shop shop;
  const error_listener error(shop);
  for (const auto& [refusal, codes, texts] : cases) {
    shop.gateway.on("BatchClose", refusal);
    EXPECT_EQ(shop.balance(), result_name(codes.first));
    shop.pass({});
    EXPECT_EQ(error.codes, codes);
    EXPECT_EQ(error.texts, texts);
  }
}

TEST(merivo_answers, one_that_does_not_say_yes_ends_the_flow) {
  constexpr int32_t finalize = ko_c_tt_finalize_purchase, cancel = ko_c_tt_cancel_reservation;
  const auto status = [](const std::string& word) { return gw::with("/Transaction/Status", '"' + word + '"'); };
  const struct {
    int32_t type;
    field given;
    gw::reaction shape;
    std::string result, state;
    int logged_code;
  } cases[] = {
      {finalize, by_id, status("CAPTURED"), "declined_double_transaction", "wait_capture_lookup", 86},
      {finalize, by_id, status("CANCELED"), "declined_double_transaction", "wait_capture_lookup", 86},
      {finalize, by_id, status("PENDING"), "api_invalid_answer", "wait_capture_lookup", 3},
      {finalize, by_id, status("CANCELLED"), "invalid_argument", "wait_capture_lookup", 139},
      {cancel, by_id, status("CAPTURED"), "trx_rollback_impossible", "wait_cancel_lookup", 90},
      {cancel, by_id, status("PENDING"), "trx_rollback_impossible", "wait_cancel_lookup", 90},
      {cancel, by_id, gw::without("/Transaction"), "api_invalid_answer", "wait_cancel_lookup", 139},
      {ko_c_tt_credit, by_terminal, gw::without("/Transaction/Id"), "api_invalid_answer", "wait_refund_lookup_acquire",
       139},
      {ko_c_tt_purchase, alias, gw::with("/Transaction/Id", R"("")"), "api_invalid_answer",
       "wait_authorize_direct_commit", 139},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(fmt::format("row {}", &one - cases));
    web_shop shop(capturing::automatically);
    shop.has_earlier(authorized);
    shop.gateway.on(1, one.shape + gw::answer());
    EXPECT_EQ(shop.transact(one.type, {one.given}), one.result);
    EXPECT_THAT(shop.logged(ko_c_ll_warning),
                ElementsAre(fmt::format("Sending event response_request failed on state sms_mv_{} with result code {}",
                                        one.state, one.logged_code)));
    EXPECT_THAT(shop.heard(), ElementsAre("transaction " + one.result));
    EXPECT_EQ(shop.balance(), "ok");
    EXPECT_EQ(shop.gateway.received().size(), 2u);
  }
}

TEST(merivo_answers, an_alias_needs_its_id) {
  web_shop shop;
  shop.has_earlier(captured);
  shop.gateway.on("InsertAlias", gw::without("/Alias/Id") + gw::answer());
  EXPECT_EQ(shop.request_alias(web_shop::by_id), "api_invalid_answer");
}

TEST(merivo_answers, a_failed_automatic_capture_is_not_cancelled_and_leaves_a_trace) {
  const struct {
    gw::reaction capture;
    std::string result, other_warning = "";
  } cases[] = {
      {gw::refuse("CARD_EXPIRED"), "declined_card_expired"},
      {gw::refuse(200, "<html>"), "kolt_communication_failure"},
      {gw::refuse(200, R"({"Status":"PENDING"})"), "api_invalid_answer", "wait_commit_automatic with result code 80"},
      {gw::refuse(200, "{}"), "api_invalid_answer", "wait_commit_automatic with result code 139"},
  };
  for (const auto& [capture, result, other_warning] : cases) {
    web_shop shop(capturing::automatically);
    shop.gateway.on("Capture", capture);
    EXPECT_EQ(shop.transact(ko_c_tt_purchase), result);
    const std::vector<std::string> warnings = shop.logged(ko_c_ll_warning);
    EXPECT_THAT(warnings, Contains("Transaction TX1 is authorized, and its automatic capture is not confirmed"));
    EXPECT_THAT(warnings, Contains(HasSubstr(other_warning)));
    EXPECT_EQ(shop.balance(), "ok");
    EXPECT_EQ(shop.gateway.transcript(), "AuthorizeDirect Capture BatchClose");
  }
}

TEST(merivo_answers, an_approval_stays_one_whatever_comes_with_it) {
  const struct {
    gw::reaction shape;
    std::string left_out = "";
  } cases[] = {
      {gw::without("/PaymentMeans"), "card data"},
      {gw::with("/PaymentMeans", "null"), "card data"},
      {gw::without("/Transaction/Date"), "date"},
      {gw::with("/Transaction/Date", R"("the day before yesterday")"), "date"},
      {gw::without("/Transaction/Amount"), "amount"},
      {gw::with("/Transaction/Amount/Value", R"("12.50")"), "amount"},
      {gw::with("/Transaction/Amount/CurrencyCode", R"("???")"), "amount"},
      {gw::without("/PaymentMeans/Card/ExpYear"), "card's expiry date"},
      {gw::with("/PaymentMeans/Card/ExpMonth", "13"), "card's expiry date"},
      {gw::with("/PaymentMeans/Card/ExpMonth", "0"), "card's expiry date"},
      {gw::with("/PaymentMeans/Card/ExpMonth", "[11]"), "card's expiry date"},
      {gw::with("/PaymentMeans/Card/ExpMonth", R"("11")")},
      {gw::with("/Transaction/Amount/Value", "1250")},
      {gw::with("/Transaction/Date", R"("2024-03-05T13:05:09Z")")},
      {gw::with("/Transaction/OrderId", "null")},
      {gw::with("/PaymentMeans/Brand/Name", "\"Vis\xE4\"")},
      {gw::without("/PaymentMeans/Brand") + gw::without("/PaymentMeans/Card")},
      {gw::chunked(7)},
      {gw::without_length()},
      {gw::padded_to(1 << 20)},
  };
  web_shop shop(capturing::automatically);
  for (const auto& one : cases) {
    SCOPED_TRACE(fmt::format("row {}", &one - cases));
    shop.gateway.on("AuthorizeDirect", one.shape + gw::answer());
    ASSERT_EQ(shop.transact(ko_c_tt_purchase), "ok");
    const gw::transaction booked = shop.gateway.money().transactions.back();
    EXPECT_EQ(booked.captured_amount, 1250);
    EXPECT_EQ(shop.reference(), "0:0:3:" + booked.id);
    EXPECT_EQ(receipts_of(got(ko_transaction_response_get_print_data, shop.response)).size(), 2u);
    std::vector<std::string> warnings;
    if (!one.left_out.empty()) warnings.push_back("The " + one.left_out + " is left out: result code 139");
    EXPECT_EQ(shop.logged(ko_c_ll_warning), warnings);
  }
}

TEST(merivo_answers, a_batch_is_closed_whatever_document_says_so) {
  web_shop shop;
  shop.gateway.on("BatchClose", gw::answer_with(200, "[null]"));
  EXPECT_EQ(shop.balance(), "ok");
}

TEST(merivo_answers, an_id_that_is_a_number_keeps_all_its_digits) {
  web_shop shop;
  shop.gateway.on("AuthorizeDirect", gw::with("/Transaction/Id", "9007199254740993") + gw::answer());
  ASSERT_EQ(shop.transact(ko_c_tt_reservation), "ok");
  EXPECT_EQ(shop.reference(), "0:0:3:9007199254740993");
}

TEST(merivo_answers, a_card_expires_on_a_day_that_exists) {
  const ko_timedate_values now{.year = 2024, .month = 0, .day = 30, .hour = 8};
  const auto expiry = [&](int64_t year, int64_t month) {
    return time_text(expiry_date_of({.exp_year{year}, .exp_month{month}}, now).get());
  };
  EXPECT_EQ(expiry(2027, 2), "2027-02-28 08:00:00");
  EXPECT_EQ(expiry(2028, 2), "2028-02-29 08:00:00");
  EXPECT_EQ(expiry(2027, 12), "2027-12-30 08:00:00");
}

TEST(merivo_log, shows_no_secret) {
  web_shop shop;
  shop.gateway.on("BatchClose", gw::refuse(200, std::string("{\"IBAN\":\"") + gw::secret::iban));
  ASSERT_EQ(shop.transact(ko_c_tt_purchase), "ok");
  ko_card_data* card = got(ko_transaction_response_get_card_data, shop.response);
  got(ko_card_data_get_card_number_printable, card);
  got(ko_card_data_get_card_expiry_date, card);
  EXPECT_EQ(shop.commit(), "ok");
  EXPECT_EQ(shop.request_alias(web_shop::by_id), "ok");
  EXPECT_EQ(shop.balance(), "kolt_communication_failure");
  shop.pass({});

  std::vector<std::string> texts;
  for (const log_capture::record& each : shop.log.take()) {
    texts.push_back(each.message);
    texts.insert(texts.end(), each.parameters.begin(), each.parameters.end());
  }
  EXPECT_THAT(texts, Contains(HasSubstr("\r\nAuthorization: Basic ****\r\n")));
  EXPECT_THAT(texts, Contains(StartsWith(R"(response_received (rc 1): {"ResponseHeader")")));
  EXPECT_THAT(texts, Contains("response_received (rc 1): 30 bytes that are not JSON"));
  for (const std::string& text : texts) {
    for (const char* secret : {gw::known::merivo_credentials, gw::secret::holder_name, gw::secret::iban,
                               gw::secret::masked_number, gw::secret::verification_code}) {
      EXPECT_THAT(text, Not(HasSubstr(secret)));
    }
    // The expiry, but not the same digits in an address or a port.
    EXPECT_THAT(text, Not(::testing::ContainsRegex("(^|[^0-9a-fx])(2039|11/39)($|[^0-9a-f])")));
  }
}

}  // namespace
}  // namespace kolt::testing
