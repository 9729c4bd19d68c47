// What goes out to Nubrel, and what does not.
#include <gmock/gmock.h>

#include "nubrel/refund_desk.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::IsEmpty;

// The gateway itself checks the date, the meta info and the signature, and refuses a request for any of them.
TEST(nubrel_requests, are_a_signed_refund_and_a_signed_lookup) {
  refund_desk desk({.host = "localhost"});
  ASSERT_EQ(desk.refund(refund_called("till 1/7")), "ok");
  const std::vector<gw::http_request> sent = desk.gateway.received();
  // One refund makes two requests, the POST that pays back and then a GET of the same payment.
  ASSERT_EQ(sent.size(), 2);
  // These three values differ from run to run, so they are taken from the request itself. What is
  // compared is their order and layout; whether they are right is for the gateway to check.
  const auto signed_fields = [](const gw::http_request& request) {
    return fmt::format("Accept: application/json\r\nDate: {}\r\nX-QPM-ServerMetaInfo: {}\r\nAuthorization: {}\r\n",
                       request.field("Date"), request.field("X-QPM-ServerMetaInfo"), request.field("Authorization"));
  };
  // The length of 103 counts the JSON alone: the escaped slash in "till 1\/7" makes two bytes of
  // it, and the line break sent after the body is left out.
  EXPECT_EQ(
      sent[0].text,
      "POST /v2/shop1/payments/9000000001_0/refund HTTP/1.1\r\nHost: 127.0.0.1\r\nConnection: Close\r\n"
      "Content-Type: application/json\r\n" +
          signed_fields(sent[0]) +
          "Content-Length: 103\r\n\r\n"
          R"({"amountOfMoney":{"amount":"1250","currencyCode":"CHF"},"references":{"merchantReference":"till 1\/7"}})"
          "\r\n");
  // The lookup has no body, and so neither a Content-Type nor a Content-Length.
  EXPECT_EQ(sent[1].text, "GET /v2/shop1/payments/9000000001_0 HTTP/1.1\r\nHost: 127.0.0.1\r\nConnection: Close\r\n" +
                              signed_fields(sent[1]) + "\r\n");
  // refund() drops the response it was given, so this reads the one that the listener kept.
  EXPECT_NE(got(ko_card_data_get_card_number_printable, got(ko_transaction_response_get_card_data, desk.response)),
            nullptr);
}

TEST(nubrel_requests, lie_under_the_path_of_the_url) {
  // A last segment v2 is kept in its own case, and "/v2/v2/" comes out with a single one.
  // Otherwise v2 is added when the path is empty, a lone slash or has no slash at its end, while
  // "/api/" is taken as it stands. "/av2" shows that the whole segment has to match, not just its
  // ending.
  const std::pair<std::string, std::string> cases[] = {
      {"", "/v2/"},    {"/", "/v2/"},           {"/api", "/api/v2/"}, {"/api/", "/api/"},
      {"/v2", "/v2/"}, {"/api/V2", "/api/V2/"}, {"/v2/v2/", "/v2/"},  {"/av2", "/av2/v2/"}};
  for (const auto& [path, base] : cases) {
    refund_desk desk({.path = path});
    desk.refund();
    EXPECT_EQ(desk.gateway.wait_for("NubrelRefund").path, base + "shop1/payments/9000000001_0/refund") << path;
  }
}

TEST(nubrel_requests, an_id_is_one_segment_of_the_path_and_signed_as_it_is_sent) {
  refund_desk desk;
  // Both ids hold what would split or end a path if it went out bare. The slashes become %2F, so
  // the ".." between them is no step upwards, and the percent sign becomes %25, so the "%2F" in
  // the payment id arrives as those three characters. The letter ü goes out as its two UTF-8
  // bytes, and "-._~" needs no escape.
  const char *const shop = "a/../b c", *const payment = "ü%2F?#\r\n-._~";
  desk.gateway.add_nubrel_payment(shop, payment);
  // The gateway refuses a signature that does not match, so "ok" also shows that the escaped path
  // was the one signed.
  EXPECT_EQ(desk.refund(request_with({{merchant.set, shop}, payment_id(payment)})), "ok");
  const std::string path = "/v2/a%2F..%2Fb%20c/payments/%C3%BC%252F%3F%23%0D%0A-._~";
  EXPECT_EQ(desk.gateway.wait_for("NubrelRefund").path, path + "/refund");
  EXPECT_EQ(desk.gateway.wait_for("NubrelLookup").path, path);
}

TEST(nubrel_requests, an_amount_has_two_decimals_in_every_currency_or_is_refused) {
  const struct {
    int64_t value;
    const char* currency;
    int32_t exponent;
    std::string sent;  // Empty when it is refused.
  } cases[] = {{10, "JPY", 0, "1000"},
               {15, "EUR", 1, "150"},
               {INT64_MAX / 100, "CHF", 0, "9223372036854775800"},
               {INT64_MAX / 100 + 1, "CHF", 0},
               {INT64_MIN / 100 - 1, "CHF", 0},
               {1000, "KWD", 3}};
  for (const auto& one : cases) {
    refund_desk desk;
    const auto request = request_with(at_nubrel);
    int32_t currency = 0;
    ASSERT_OK(ko_currency_with_code(one.currency, &currency));
    ASSERT_OK(ko_transaction_request_set_amount(request,
                                                created(ko_amount_create_exponent, one.value, currency, one.exponent)));
    // The refusal comes from the starting call itself, not from a later event.
    EXPECT_EQ(desk.start_refund(request), one.sent.empty() ? "invalid_argument" : "ok") << one.value;
    if (one.sent.empty()) continue;
    // Comparing the whole body also shows that "references" is left out when the request has no
    // merchant option.
    EXPECT_EQ(desk.gateway.wait_for("NubrelRefund").body,
              fmt::format(R"({{"amountOfMoney":{{"amount":"{}","currencyCode":"{}"}}}})", one.sent, one.currency));
  }
}

TEST(nubrel_requests, the_short_form_takes_the_data_and_the_first_reference_from_the_terminal_object) {
  refund_desk desk;
  // The option of another type stands first in the list below, to show that the type is looked at
  // and not just the position.
  const auto option = [](int32_t type, const char* value) {
    return created(ko_merchant_option_create, type, string_of(value));
  };
  // The short form is given no more than a type and an amount, so the payment and the reference
  // have to be set on the terminal object beforehand.
  ASSERT_OK(ko_terminal_set_transaction_data(desk, data_with(at_nubrel)));
  ASSERT_OK(ko_terminal_set_merchant_options(desk, list_with({option(ko_c_mot_additional_merchant_data + 1, "other"),
                                                              option(ko_c_mot_additional_merchant_data, "first"),
                                                              option(ko_c_mot_additional_merchant_data, "second")})));
  owned<ko_transaction_response> response;
  ASSERT_OK(ko_terminal_transaction(desk, ko_c_tt_credit, francs(700), response.out()));
  const gw::nubrel_refund made = desk.gateway.money().nubrel_refunds.at(0);
  EXPECT_EQ(made.amount, 700);
  EXPECT_EQ(made.merchant_reference, "first");
}

TEST(nubrel_requests, a_refund_that_names_no_payment_is_not_sent) {
  refund_desk desk;
  EXPECT_EQ(desk.refund(created(ko_transaction_request_create)), "invalid_argument");
  EXPECT_EQ(desk.refund(request_with({merchant})), "invalid_argument");
  // Dots need no escape in a path, so "." and ".." would go out as they are and be read as steps
  // within it; an empty id would leave an empty segment. The check holds for the merchant and the
  // payment alike.
  for (const char* id : {"", ".", ".."}) {
    EXPECT_EQ(desk.refund(request_with({merchant, payment_id(id)})), "invalid_argument") << id;
    EXPECT_EQ(desk.refund(request_with({{merchant.set, id}, payment_id("1")})), "invalid_argument") << id;
  }
  // A refund refused by the call raises no event.
  EXPECT_THAT(desk.heard(), IsEmpty());

  // A merchant that is absent is treated differently from one that is empty: the call accepts the
  // request, and the failure comes with the event.
  EXPECT_EQ(desk.start_refund(request_with({payment_id("1")})), "ok");
  EXPECT_EQ(desk.ending(), "transaction kolt_communication_failure");
  EXPECT_EQ(desk.refund(), "ok");
  // Both connections belong to the last refund, one for the POST and one for the lookup, so the
  // refund without a merchant opened none.
  EXPECT_EQ(desk.gateway.connections(), 2);
}

TEST(nubrel_requests, all_that_is_no_refund_is_answered_here_or_disallowed) {
  refund_desk desk;
  owned<ko_activate_response> activated;
  owned<ko_deactivate_response> deactivated;
  EXPECT_OK(ko_terminal_connect(desk));
  EXPECT_OK(ko_terminal_login(desk));
  EXPECT_OK(ko_terminal_activate(desk, activated.out()));
  EXPECT_OK(ko_terminal_deactivate(desk, deactivated.out()));
  EXPECT_OK(ko_terminal_logout(desk));
  EXPECT_OK(ko_terminal_disconnect(desk));
  // The synchronous calls succeed but leave their responses null, so a caller must not rely on
  // "ok" to find one.
  EXPECT_FALSE(activated || deactivated);

  owned<ko_balance_response> balance;
  // These are turned down by the call itself, the asynchronous ones too, and none of them adds to
  // the events compared below. A credit with a tip is among them, although a plain credit is what
  // this gateway is for.
  for (const int32_t result :
       {ko_terminal_transaction2_async(desk, ko_c_tt_purchase, request_with(at_nubrel)),
        ko_terminal_transaction_tip_async(desk, ko_c_tt_credit, francs(100), francs(10)),
        ko_terminal_balance(desk, balance.out()), ko_terminal_commit(desk), ko_terminal_rollback_async(desk),
        ko_terminal_cancel(desk), ko_terminal_request_alias_async(desk, string_of("1"))}) {
    EXPECT_EQ(result_name(result), "api_function_disallowed");
  }
  EXPECT_THAT(desk.heard(),
              ElementsAre("connect ok", "login ok", "activate ok", "deactivate ok", "logout ok", "disconnected ok"));
  EXPECT_EQ(desk.gateway.connections(), 0);
}

TEST(nubrel_requests, only_an_asynchronous_change_of_shift_has_a_response) {
  // Declared before the desk, so that it outlives the listener that writes to it.
  int responses = 0;
  refund_desk desk;
  ko_terminal_listener_record record{};
  record.user_pointer = &responses;
  // It captures nothing and takes its event and response as auto, so the one lambda converts to
  // both callback types.
  const auto count = [](auto*, auto* response, void* user) { *static_cast<int*>(user) += response != nullptr; };
  record.activate_completed = count;
  record.deactivate_completed = count;
  ASSERT_OK(ko_terminal_add_listener(desk, created(ko_terminal_listener_create, &record)));
  EXPECT_OK(ko_terminal_activate_async(desk));
  EXPECT_OK(ko_terminal_deactivate_async(desk));
  EXPECT_THAT(desk.heard(), ElementsAre("activate ok", "deactivate ok"));
  EXPECT_EQ(responses, 2);
}

TEST(nubrel_requests, a_second_refund_is_refused_until_the_first_is_told) {
  refund_desk desk;
  std::string from_callback;
  // Starts the second refund from within the first one's event. The check for an empty string
  // keeps the second event from starting a third.
  desk.on_event = [&](const std::string& event) {
    if (event == "transaction ok" && from_callback.empty()) from_callback = desk.start_refund();
  };
  // Connection 1 is the refund and connection 2 its lookup. Both are held, so that the calls in
  // the loop surely meet a transaction under way.
  desk.gateway.on(1, gw::hold() + gw::answer());
  desk.gateway.on(2, gw::hold() + gw::answer());
  ASSERT_EQ(desk.start_refund(), "ok");
  // The terminal object stays busy through the lookup as well, not just until the refund is
  // answered.
  for (const char* function : {"NubrelRefund", "NubrelLookup"}) {
    desk.gateway.wait_for(function);
    EXPECT_EQ(desk.refund(), "request_pending");
    EXPECT_EQ(desk.start_refund(), "request_pending");
    desk.gateway.release();
  }
  // The first ending belongs to the refund started above, the second to the one from the callback.
  EXPECT_EQ(desk.ending(), "transaction ok");
  EXPECT_EQ(desk.ending(), "transaction ok");
  // By the time a listener is told of the end, the next refund may already start.
  EXPECT_EQ(from_callback, "ok");
  // The four attempts answered with "request_pending" left no trace at the gateway.
  EXPECT_EQ(desk.gateway.transcript(), "NubrelRefund NubrelLookup NubrelRefund NubrelLookup");
}

TEST(nubrel_requests, settings_that_would_change_a_request_make_no_terminal_object) {
  const gw::scripted_gateway gateway;
  // The two setters have the same signature, so one pointer type serves for both. A line break in
  // a value would start a header of its own in the request.
  const std::pair<decltype(&ko_terminal_settings_set_omnichannel_api_key), const char*> cases[] = {
      {ko_terminal_settings_set_omnichannel_api_key, "key\r\nX-Other: 1"},
      {ko_terminal_settings_set_omnichannel_host_url, "https://127.0.0.1/\r\nX-Other:1"},
      {ko_terminal_settings_set_omnichannel_host_url, "HTTPS://127.0.0.1"},
      {ko_terminal_settings_set_omnichannel_host_url, ""}};
  for (const auto& [set, text] : cases) {
    const auto settings = created(ko_terminal_settings_create);
    // Fills in settings that work, so that the one value set next is the sole reason for a
    // refusal.
    use_nubrel(settings, gateway);
    // The setter takes the value; it is ko_terminal_create that refuses it.
    ASSERT_OK(set(settings, string_of(text)));
    owned<ko_terminal> terminal;
    EXPECT_REFUSED(ko_terminal_create(terminal.out(), settings)) << text;
  }
}

}  // namespace
}  // namespace kolt::testing
