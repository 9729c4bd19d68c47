// The tests of the gateways trust the simulator's ledger, its checks and its faults; these make sure that they may.

#include <fmt/chrono.h>
#include <gmock/gmock.h>
#include <openssl/hmac.h>

#include <future>

#include "simulator/gateway/scripted_gateway.h"
#include "simulator/gateway/tls.h"

namespace kolt::gateway_simulator {
namespace {

using ::testing::AllOf;
using ::testing::ElementsAre;
using ::testing::EndsWith;
using ::testing::FieldsAre;
using ::testing::HasSubstr;
using ::testing::IsEmpty;
using ::testing::Not;
using ::testing::StartsWith;
using enum transaction_kind;
using enum transaction_status;

// Members come as ready JSON text without outer braces. Content-Length counts the body alone, not
// the line break after it, which http_request::is_whole() expects as two more bytes.
std::string merivo_request(std::string_view endpoint, std::string_view members) {
  const std::string body = fmt::format(
      R"({{"RequestHeader":{{"SpecVersion":"1.12","RequestId":"7","CustomerId":"240001","RetryIndicator":"0"}},{}}})",
      members);
  return fmt::format(
      "POST /api/Payment/v1/{} HTTP/1.1\r\nHost: 127.0.0.1\r\nAuthorization: Basic {}\r\n"
      "Content-Type: application/json; charset=utf-8\r\nAccept: application/json\r\nConnection: Close\r\n"
      "Content-Length: {}\r\n\r\n{}\r\n",
      endpoint, known::merivo_credentials, body.size(), body);
}

std::string amount(int value) { return fmt::format(R"("Amount":{{"Value":"{}","CurrencyCode":"CHF"}})", value); }
std::string reference(const char* id) { return fmt::format(R"("TransactionReference":{{"TransactionId":"{}"}})", id); }
std::string card(const char* alias) { return fmt::format(R"("PaymentMeans":{{"Alias":{{"Id":"{}"}}}})", alias); }
// Ends in a comma, so another member has to follow. Batch/Close, whose form has nothing else,
// spells out its own.
const std::string terminal = R"("TerminalId":"17700001",)";

std::string authorization(const char* alias = known::alias) {
  return merivo_request("Transaction/AuthorizeDirect", terminal + R"("Payment":{)" + amount(1250) + "}," + card(alias));
}

std::string refund_of(const char* id, int value) {
  return merivo_request(
      "Transaction/Refund",
      fmt::format(R"("Refund":{{{}}},"CaptureReference":{{"TransactionId":"{}"}})", amount(value), id));
}

// A lookup if there is no body.
std::string nubrel_request(const std::string& path, const std::string& body, std::time_t time = std::time(nullptr),
                           const std::string& key = known::nubrel_api_secret) {
  const char* const meta_info =  // Of the merchant shop1.
      "e1BsYXRmb3JtSWRlbnRpZmllcjogIiBDLyIsQVBJSWRlbnRpZmllcjogIlF1aW50YXJvX0tPTFRBUEkv"
      "djIuMTAuMCIsQVBJQ3JlYXRvcjogIlF1aW50YXJvIixJbnRlZ3JhdG9yOiAic2hvcDEifQ==";
  const char *const method = body.empty() ? "GET" : "POST", *const type = body.empty() ? "" : "application/json";
  // The same date goes into the signed text and the header, so an old time gives a well signed
  // request that is merely late.
  const std::string date = fmt::format("{:%a, %d %b %Y %H:%M:%S} GMT", fmt::gmtime(time));
  // One line for each signed part. A lookup has an empty second line, as it sends no Content-Type.
  // The path goes in as it is sent, percent signs included, so escaping it differently afterwards
  // breaks the signature.
  const std::string text =
      fmt::format("{}\n{}\n{}\nx-qpm-servermetainfo:{}\n{}\n", method, type, date, meta_info, path);
  // SHA-256 gives 32 bytes. Base64 turns each started group of 3 into 4 characters, so 11 groups
  // make 44, and EVP_EncodeBlock() adds a terminating zero: 45.
  unsigned char digest[32], signature[45];
  HMAC(EVP_sha256(), key.data(), static_cast<int>(key.size()), reinterpret_cast<const unsigned char*>(text.data()),
       text.size(), digest, nullptr);
  EVP_EncodeBlock(signature, digest, sizeof digest);
  // The last line break has two uses: after a body it is the one that is_whole() waits for, and in
  // a lookup it is the empty line that ends the head.
  return fmt::format(
      "{} {} HTTP/1.1\r\nHost: 127.0.0.1\r\nConnection: Close\r\n{}Accept: application/json\r\nDate: {}\r\n"
      "X-QPM-ServerMetaInfo: {}\r\nAuthorization: QPM v1HMAC:{}:{}\r\n{}\r\n",
      method, path, body.empty() ? "" : "Content-Type: application/json\r\n", date, meta_info, known::nubrel_api_key,
      reinterpret_cast<const char*>(signature),
      body.empty() ? "" : fmt::format("Content-Length: {}\r\n\r\n{}", body.size(), body));
}

const std::string refund_path = "/v2/shop1/payments/3100000001_0/refund";
const std::string refund_body = R"({"amountOfMoney":{"amount":"500","currencyCode":"CHF"}})";

class gateway_simulator_test : public ::testing::Test {
 protected:
  std::string ask(const std::string& request) { return client.exchange(gateway.port(), request); }

  scripted_gateway gateway;
  const tls_client client;
};

// Steps share one ledger and run in order, and ids can be written down beforehand because refused
// requests use none up. TX4 is not found at first and exists after RefundDirect.
TEST_F(gateway_simulator_test, the_ledger_follows_every_endpoint) {
  gateway.add_transaction({.amount = 900, .terminal_reference = "1:7:1:456"});
  const std::string at_terminal = R"("ZarnTransactionReference":"1:7:1:456")";
  // TX2 shows the limits: 1250 are authorized, so capturing 1251 fails and 1000 succeeds. Of those
  // 1000, a refund of 600 is accepted; another of 401 would make 1001 and is refused, although TX3
  // is not captured yet. An open refund thus counts against the captured amount.
  const std::pair<std::string, const char*> steps[] = {
      {merivo_request("OmniChannel/AcquireTransaction", terminal + at_terminal), R"("Id":"TX1")"},
      {merivo_request("Transaction/Cancel", reference("TX1")), R"("TransactionId":"TX1")"},
      {merivo_request("Transaction/Capture", reference("TX1")), "TRANSACTION_IN_WRONG_STATE"},
      {authorization("ALIAS1"), "ALIAS_INVALID"},
      {merivo_request("OmniChannel/InsertAlias", R"("RegisterAlias":{"IdGenerator":"RANDOM"},)" + at_terminal),
       "ALIAS1"},
      {authorization("ALIAS1"), R"("Status":"AUTHORIZED","Id":"TX2")"},
      {refund_of("TX2", 1), "TRANSACTION_IN_WRONG_STATE"},
      {merivo_request("Transaction/Capture", reference("TX2") + "," + amount(1251)), "AMOUNT_INVALID"},
      {merivo_request("Transaction/Capture", reference("TX2") + "," + amount(1000)), R"("Status":"CAPTURED")"},
      {merivo_request("Transaction/Cancel", reference("TX2")), "TRANSACTION_ALREADY_CAPTURED"},
      {refund_of("TX2", 600), R"("Id":"TX3")"},
      {refund_of("TX2", 401), "AMOUNT_INVALID"},
      {merivo_request("Transaction/Capture", reference("TX3")), R"("Status":"CAPTURED")"},
      {merivo_request("Transaction/Inquire", terminal + reference("TX4")), "TRANSACTION_NOT_FOUND"},
      {merivo_request("Transaction/RefundDirect", terminal + R"("Refund":{)" + amount(5) + "}," + card("ALIAS1")),
       "TX4"},
      {merivo_request("Transaction/AuthorizeReferenced", terminal + R"("Payment":{)" + amount(70) +
                                                             R"(,"OrderId":"a\/b","Options":{"PreAuth":true}},)" +
                                                             reference("TX2")),
       "TX5"},
      {merivo_request("Transaction/Inquire", terminal + reference("TX1")), R"("Status":"CANCELED")"},
      {merivo_request("Batch/Close", R"("TerminalId":"17700001")"), R"("RequestId":"7"}})"},
      {nubrel_request("/v2/shop1/payments/a%2Fb/refund", refund_body), R"("id":"RF1")"},
      {nubrel_request("/v2/shop1/payments/a%2Fb", ""), secret::card_number},
  };
  // Entered as it reads after unescaping; the requests above carry it as a%2Fb.
  gateway.add_nubrel_payment("shop1", "a/b");
  for (const auto& [request, expected] : steps) EXPECT_THAT(ask(request), HasSubstr(expected)) << request;

  const ledger books = gateway.money();
  // FieldsAre takes the members of transaction in the order of declaration and wants all of them,
  // so a new member needs a value here.
  EXPECT_THAT(books.transactions, ElementsAre(FieldsAre("TX1", payment, 900, "CHF", cancelled, 0, "", "", "1:7:1:456"),
                                              FieldsAre("TX2", payment, 1250, "CHF", captured, 1000, "", "", ""),
                                              FieldsAre("TX3", refund, 600, "CHF", captured, 600, "", "TX2", ""),
                                              FieldsAre("TX4", refund, 5, "CHF", authorized, 0, "", "", ""),
                                              FieldsAre("TX5", payment, 70, "CHF", authorized, 0, "a/b", "TX2", "")));
  EXPECT_EQ(books.batches_closed, 1);
  EXPECT_THAT(books.nubrel_refunds, ElementsAre(FieldsAre("RF1", "shop1", "a/b", 500, "CHF", "")));
  EXPECT_THAT(gateway.transcript(), EndsWith("Inquire BatchClose NubrelRefund NubrelLookup"));
}

TEST_F(gateway_simulator_test, a_wrong_request_is_refused_and_moves_no_money) {
  // Good requests to spoil. Replacements inside the Merivo body have the length of what they
  // replace, as 125000 for "1250" with its quotes, so Content-Length stays right and the gateway
  // gets as far as the check in question.
  const std::string merivo = authorization(), nubrel = nubrel_request(refund_path, refund_body);
  // A path altered after signing fails on the signature. Requests built anew with an old date,
  // another merchant or a bare question mark are signed correctly, so another check has to refuse
  // them.
  const std::pair<std::string, const char*> cases[] = {
      {replaced(merivo, known::merivo_credentials, "b3RoZXI6b25l"), "AUTHENTICATION_FAILED"},
      {replaced(merivo, "240001", "240002"), "PERMISSION_DENIED"},
      {replaced(merivo, "17700001", "17700002"), "PERMISSION_DENIED"},
      {replaced(merivo, "127.0.0.1", "127.0.0.1:443"), "request is not written as agreed"},
      {replaced(merivo, "/api/", "/"), "ACTION_NOT_SUPPORTED"},
      {replaced(merivo, R"("1250")", "125000"), "Of the wrong kind"},
      {replaced(merivo, "Value", "Worth"), "Missing"},
      {merivo_request("Batch/Close", terminal + amount(1)), "Unknown or out of place"},
      {authorization("a/b"), "body is not written as agreed"},
      {nubrel_request(refund_path, refund_body, std::time(nullptr), "another secret"), "Invalid key or signature"},
      {replaced(nubrel, "_0/", "%5F0/"), "Invalid key or signature"},
      {replaced(nubrel, known::nubrel_api_key, "another-key"), "Invalid key or signature"},
      {replaced(nubrel, "Close", "close"), "request is not written as agreed"},
      {nubrel_request(refund_path, refund_body, std::time(nullptr) - 3600), "Invalid date"},
      {nubrel_request("/v2/shop2/payments/1/refund", refund_body), "Invalid meta info"},
      {nubrel_request("/v2/shop1/payments/1/refund", refund_body), "UNKNOWN_PAYMENT_ID"},
      {nubrel_request("/v2/shop1/payments/1?/refund", refund_body), "not escaped"},
  };
  for (const auto& [request, expected] : cases) {
    EXPECT_THAT(ask(request), AllOf(StartsWith("HTTP/1.1 4"), HasSubstr(expected))) << request;
  }
  EXPECT_THAT(gateway.money().transactions, IsEmpty());
  EXPECT_THAT(gateway.money().nubrel_refunds, IsEmpty());
}

TEST_F(gateway_simulator_test, reactions_send_and_book_what_they_say) {
  // The number booked shows what reaches the ledger regardless of what reaches the client: a bad
  // status, half an answer or a reset connection can follow a booking, while a refusal or a
  // connection dropped before answer() books nothing. chunked(2) cuts abc into chunks of 2 and 1
  // bytes, closed by one of 0.
  const struct {
    reaction what;
    ::testing::Matcher<std::string> sent;
    size_t booked;
  } cases[] = {
      {carry_out() + answer(), EndsWith("}"), 1},
      {answer_with(502, "x"), AllOf(StartsWith("HTTP/1.1 502"), EndsWith("Length: 1\r\n\r\nx")), 1},
      {answer_replacing("CHF", "EUR"), HasSubstr("EUR"), 1},
      {without("/Transaction/Date") + answer(), AllOf(HasSubstr("Amount"), Not(HasSubstr("Date"))), 1},
      {with("/Behavior", "\"\xff") + refuse("CARD_EXPIRED"), HasSubstr(":\"\xff,\"ErrorName\":\"CARD_EXPIRED"), 0},
      {chunked(2) + refuse(200, "abc"), EndsWith("chunked\r\n\r\n2\r\nab\r\n1\r\nc\r\n0\r\n\r\n"), 0},
      {without_length() + answer() + drop_without_notice(), AllOf(EndsWith("}"), Not(HasSubstr("Length"))), 1},
      {padded_to(1 << 20) + answer(), ::testing::SizeIs(1 << 20), 1},
      {padded_to(10240) + chunked() + answer(), ::testing::SizeIs(10240), 1},
      {half_answer() + drop(), AllOf(HasSubstr("ResponseHeader"), Not(HasSubstr("BankName"))), 1},
      {send_bytes("x") + drop() + answer(), "x", 0},
      {carry_out() + reset_connection(), "", 1},
  };
  for (const auto& [what, sent, booked] : cases) {
    // The ledger keeps growing from case to case, so the difference counts.
    const size_t before = gateway.money().transactions.size();
    gateway.on("AuthorizeDirect", what);
    EXPECT_THAT(ask(authorization()), sent) << what;
    EXPECT_TRUE(gateway.wait_for_hangup());
    EXPECT_EQ(gateway.money().transactions.size() - before, booked) << what;
  }
}

// Ids tell the order of booking: the later request gets TX1 while the first is held, and the first
// gets TX2 after its release.
TEST_F(gateway_simulator_test, a_held_request_waits_while_others_are_served) {
  gateway.on(1, hold() + answer());
  auto first = std::async(std::launch::async, [&] { return ask(authorization()); });
  // Makes sure that the first request has arrived before the second is sent; otherwise either
  // could be number 1.
  EXPECT_EQ(gateway.wait_for("AuthorizeDirect").text, authorization());
  EXPECT_THAT(ask(authorization()), HasSubstr("TX1"));
  EXPECT_TRUE(gateway.release());
  EXPECT_THAT(first.get(), HasSubstr("TX2"));
}

TEST_F(gateway_simulator_test, its_end_frees_every_client_that_still_waits) {
  // Declared before brief so that it is destroyed after it. The destructor of a future from
  // std::async waits for its thread, and these threads end once brief has gone and let their
  // connections go. The other way round the test would hang.
  std::vector<std::future<std::string>> clients;
  scripted_gateway brief;
  const auto call = [&] {
    clients.push_back(std::async(std::launch::async, &tls_client::exchange, &client, brief.port(), authorization()));
  };
  for (const reaction& what : {hold() + answer(), ignore(), answer() + keep_open()}) {
    brief.on("AuthorizeDirect", what);
    call();
  }
  // The three must be past their handshakes before these are stalled.
  brief.wait_for("AuthorizeDirect", 3);
  brief.stall_handshakes();
  call();
  // The fourth sends no request while its handshake is stalled, so connections are counted
  // instead.
  EXPECT_TRUE(brief.wait_for_connections(4));
  // A timeout means still waiting. That the clients are freed shows at the closing brace, where a
  // client left behind would block the test.
  for (const auto& each : clients) EXPECT_EQ(each.wait_for(std::chrono::milliseconds(10)), std::future_status::timeout);
}

TEST_F(gateway_simulator_test, a_careful_client_talks_only_to_a_proper_server) {
  using enum identity;
  // An empty answer means that the client gave up. The name localhost alone does not satisfy it,
  // while the address alone does, as only_address shows below.
  for (const identity shown : {only_localhost, other_name, expired, unknown_authority, only_tls_1_1}) {
    gateway.show(shown);
    EXPECT_EQ(ask(authorization()), "") << static_cast<int>(shown);
  }
  gateway.show(only_address);
  gateway.refuse_connections();
  EXPECT_EQ(ask(authorization()), "");
  gateway.accept_connections();
  // TX1 shows that none of the attempts before it was booked.
  EXPECT_THAT(ask(authorization()), HasSubstr("TX1"));
}

}  // namespace
}  // namespace kolt::gateway_simulator
