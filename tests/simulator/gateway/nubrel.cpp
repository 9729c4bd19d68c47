/*
 * Answers payment look-ups and refund requests that are signed with an HMAC. The path is taken
 * apart first, because the merchant in it is needed to check the head; then merchant and payment
 * are sought in the ledger, and a GET is looked up while anything else is a refund. Refusals
 * thrown on the way are turned into error answers by a table of codes. Refunds are only recorded,
 * so a later look-up of the payment shows no trace of them.
 */
#include <fmt/format.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>

#include <algorithm>
#include <cstdlib>
#include <ctime>
#include <iomanip>
#include <sstream>

#include "simulator/gateway/gateways.h"
#include "simulator/gateway/json.h"

namespace kolt::gateway_simulator::nubrel {
namespace {

// Used both to throw refusals and as ids in the table below, so that the two cannot drift apart.
constexpr char access_denied[] = "ACCESS_TO_MERCHANT_NOT_ALLOWED", unknown_payment[] = "UNKNOWN_PAYMENT_ID",
               invalid_value[] = "INVALID_VALUE";

struct error_kind {
  std::string_view id;
  int code, status;
};
// A refusal gets its own code and status only if its name is listed here.
constexpr error_kind error_kinds[] = {{unknown_payment, 1002, 404},
                                      {"ACTION_NOT_ALLOWED_ON_TRANSACTION", 1020, 400},
                                      {invalid_value, 1099, 400},
                                      {access_denied, 9007, 403}};
// For names that are not listed. The id stays unused, since the answer carries the name of the
// refusal itself.
constexpr error_kind other_error{"", 9999, 500};

const unsigned char* bytes_of(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

std::string base64(std::string_view bytes) {
  // Four characters for each started group of three bytes: 32 bytes give 34 / 3 * 4 = 44.
  // EVP_EncodeBlock also writes a terminating zero, which falls on the string's own terminator.
  std::string text((bytes.size() + 2) / 3 * 4, '\0');
  EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), bytes_of(bytes), static_cast<int>(bytes.size()));
  return text;
}

std::string signature_of(std::string_view text) {
  unsigned char digest[32];
  // Minus one leaves the terminating zero out of the key. This relies on the secret being an
  // array; for a pointer sizeof would give a wrong length.
  HMAC(EVP_sha256(), known::nubrel_api_secret, sizeof known::nubrel_api_secret - 1, bytes_of(text), text.size(), digest,
       nullptr);
  return base64({reinterpret_cast<const char*>(digest), sizeof digest});
}

// Turns "a%20b" into "a b" and refuses characters that should have been escaped, instead of
// passing them through.
std::string unescaped(const std::string& segment) {
  std::string text;
  for (size_t at = 0; at < segment.size(); ++at) {
    // Shorter than two characters near the end of the segment, so that a cut-off escape such as
    // "%4" fails the count below.
    const std::string digits = segment.substr(at + 1, 2);
    if (segment[at] == '%' && std::ranges::count_if(digits, [](unsigned char c) { return std::isxdigit(c); }) == 2) {
      text += static_cast<char>(std::stoi(digits, nullptr, 16));
      at += 2;
    } else if (segment[at] > ' ' && std::string_view("%?#\\\x7f").find(segment[at]) == std::string_view::npos) {
      text += segment[at];
    } else {
      throw refusal{invalid_value, "The path is not escaped"};
    }
  }
  return text;
}

// Merchant id and payment id.
std::pair<std::string, std::string> addressed_payment(const http_request& request) {
  // Behind a wrong base path there is nothing to split; the comparison below then refuses the
  // request.
  std::istringstream rest(request.path.starts_with(base_path) ? request.path.substr(sizeof base_path - 1) : "");
  std::string merchant, word, payment;
  // "M1/payments/P7/refund" is split into "M1", "payments" and "P7"; what follows is not read.
  for (std::string* segment : {&merchant, &word, &payment}) std::getline(rest, *segment, '/');
  const char* const ending = request.method == "GET" ? "" : "/refund";
  // Putting the path together again finds everything the splitting passed over: another word in
  // the middle, a missing segment or one too many.
  if (request.path != fmt::format("{}{}/payments/{}{}", base_path, merchant, payment, ending)) {
    throw refusal{invalid_value, "No such endpoint"};
  }
  // Unescaped only after the splitting, so that an escaped slash within an id does not separate
  // segments.
  return {unescaped(merchant), unescaped(payment)};
}

bool is_about_now(const std::string& date) {
  constexpr char layout[] = "%a, %d %b %Y %H:%M:%S GMT";
  std::stringstream in(date), out;
  // Names of days and months have to be the English ones, whatever locale the process has set.
  in.imbue(std::locale::classic());
  out.imbue(std::locale::classic());
  std::tm fields{};
  in >> std::get_time(&fields, layout);
  const std::time_t sent = timegm(&fields);  // Also puts the day of the week right.
  // Writing the date again and comparing the texts is stricter than parsing: a wrong weekday, a
  // day written as 1 instead of 01, or text behind the date makes them differ.
  out << std::put_time(&fields, layout);
  // Five minutes in either direction: 300 seconds off still pass, 301 do not.
  return out.str() == date && std::abs(sent - std::time(nullptr)) <= 5 * 60;
}

// Recomputes each field from the request and the known key. The specific checks come before the
// comparison of the whole text, so that a wrong date or signature is reported as denied access and
// not as bad layout.
void check_head(const http_request& request, const std::string& merchant_id) {
  const bool is_lookup = request.method == "GET";
  const std::string date = request.field("Date");
  if (!is_about_now(date)) throw refusal{access_denied, "Invalid date"};
  // Doubled braces stand for single ones in the format. The merchant id goes in unescaped.
  const std::string meta_info =
      base64(fmt::format(R"({{PlatformIdentifier: " C/",APIIdentifier: "Quintaro_KOLTAPI/v2.10.0",)"
                         R"(APICreator: "Quintaro",Integrator: "{}"}})",
                         merchant_id));
  if (request.field("X-QPM-ServerMetaInfo") != meta_info) throw refusal{access_denied, "Invalid meta info"};
  // The path is signed as it was sent, still escaped, and the name of the meta info field is in
  // lower case here although the head spells it differently.
  const std::string signature = signature_of(fmt::format("{}\n{}\n{}\nx-qpm-servermetainfo:{}\n{}\n", request.method,
                                                         request.field("Content-Type"), date, meta_info, request.path));
  const std::string authorization = fmt::format("QPM v1HMAC:{}:{}", known::nubrel_api_key, signature);
  if (request.field("Authorization") != authorization) throw refusal{access_denied, "Invalid key or signature"};
  // A GET has neither content fields nor a body and ends with the empty line. A POST ends with a
  // line break behind the body that Content-Length does not count.
  const std::string agreed = fmt::format(
      "{} {} HTTP/1.1\r\nHost: {}\r\nConnection: Close\r\n{}Accept: application/json\r\nDate: {}\r\n"
      "X-QPM-ServerMetaInfo: {}\r\nAuthorization: {}\r\n{}\r\n",
      is_lookup ? "GET" : "POST", request.path, request.proper_host(),
      is_lookup ? "" : "Content-Type: application/json\r\n", date, meta_info, authorization,
      is_lookup ? "" : fmt::format("Content-Length: {}\r\n\r\n{}", request.body.size(), request.body));
  if (request.text != agreed) throw refusal{invalid_value, "The request is not written as agreed"};
}

json refund(const http_request& request, const std::string& merchant_id, const std::string& payment_id, ledger& books) {
  const std::string amount = "/amountOfMoney/amount", currency = "/amountOfMoney/currencyCode",
                    reference = "/references/merchantReference";
  const request_body body(request.body, {{amount}, {currency}, {reference, request_body::member::optional_text}},
                          invalid_value);
  // Numbered by the refunds already recorded: behind two of them comes RF3. The amount is not held
  // against the payment.
  const nubrel_refund made{fmt::format("RF{}", books.nubrel_refunds.size() + 1),
                           merchant_id,
                           payment_id,
                           body.amount(amount),
                           body[currency],
                           body[reference]};
  if (made.amount == 0 || made.currency.size() != 3) throw refusal{invalid_value, "Invalid amountOfMoney"};
  // Recorded only after the checks, so a refused request uses up no number.
  books.nubrel_refunds.push_back(made);
  json output = {{"amountOfMoney", {{"amount", made.amount}, {"currencyCode", made.currency}}},
                 {"paymentMethod", "card"}};
  if (!made.merchant_reference.empty()) output["references"]["merchantReference"] = made.merchant_reference;
  return {{"refundOutput", output},
          {"status", "REFUND_REQUESTED"},
          {"statusOutput", {{"isCancellable", false}, {"statusCategory", "REFUNDED"}, {"statusCode", 81}}},
          {"id", made.id}};
}

// Describes each payment alike except for its id.
json look_up(const std::string& payment_id) {
  const json by_card = {
      {"paymentProductId", 1},
      {"authorisationCode", "012345"},
      {"card", {{"cardNumber", secret::card_number}, {"expiryDate", secret::expiry_date}, {"countryCode", "CH"}}},
      {"threeDSecureResults", {{"version", "2.2.0"}, {"cavv", secret::cavv}, {"eci", "5"}}},
      {"token", secret::token}};
  return {{"paymentOutput",
           {{"amountOfMoney", {{"amount", 100000}, {"currencyCode", "CHF"}}},
            {"cardPaymentMethodSpecificOutput", by_card},
            {"paymentMethod", "card"}}},
          {"status", "CAPTURED"},
          {"statusOutput", {{"statusCategory", "COMPLETED"}, {"statusCode", 9}, {"isRefundable", true}}},
          {"id", payment_id}};
}

}  // namespace

http_answer process(const http_request& request, ledger& books) try {
  const std::pair payment = addressed_payment(request);
  check_head(request, payment.first);
  // A merchant without any payment counts as unknown. If only M1 has a payment P1, then M2 with P1
  // gets 403, while M1 with P2 gets 404.
  if (std::ranges::none_of(books.nubrel_payments, [&](const auto& each) { return each.first == payment.first; })) {
    throw refusal{access_denied, "Unknown merchant"};
  }
  if (!books.nubrel_payments.contains(payment)) throw refusal{unknown_payment, "Unknown payment"};
  if (request.method == "GET") return {200, text_of(look_up(payment.second))};
  return {201, text_of(refund(request, payment.first, payment.second, books))};
} catch (const refusal& why) {
  return error_answer(why);
}

http_answer error_answer(const refusal& why) {
  const auto listed = std::ranges::find(error_kinds, why.name, &error_kind::id);
  const error_kind& kind = listed == std::end(error_kinds) ? other_error : *listed;
  const json entry = {{"category", "DIRECT_PLATFORM_ERROR"},
                      {"code", std::to_string(kind.code)},
                      {"httpStatusCode", kind.status},
                      {"id", why.name},
                      {"message", why.message}};
  // The list is made explicitly, since braces around a single json value need not yield an array.
  return {kind.status, text_of({{"errorId", "simulated-error"}, {"errors", json::array({entry})}})};
}

}  // namespace kolt::gateway_simulator::nubrel
