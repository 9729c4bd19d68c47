/*
 * Answers payment requests in JSON from a ledger held in memory. A request passes through fixed
 * stages: the head is compared byte for byte, the path selects an endpoint, the body is checked
 * against the members this endpoint lists, and then its handler reads or changes the ledger. Each
 * stage may throw a refusal, which becomes an error answer. Handlers make their checks before they
 * touch the ledger, so a refused request leaves it as it was. Nothing here locks; the caller must
 * hold whatever guards the ledger.
 */
#include <fmt/format.h>

#include <algorithm>

#include "simulator/gateway/gateways.h"
#include "simulator/gateway/json.h"

namespace kolt::gateway_simulator::merivo {
namespace {

using enum transaction_kind;
using enum transaction_status;
using member = request_body::member;
using form = std::vector<member>;

// Demanded of requests and repeated in each answer's header.
constexpr char spec_version[] = "1.12";

// Does not depend on the transaction or the alias: whoever asks gets the same card and bank
// account.
json payment_means() {
  return {{"Brand", {{"PaymentMethod", "VISA"}, {"Name", "Visa"}}},
          {"DisplayText", secret::masked_number},
          {"Card",
           {{"MaskedNumber", secret::masked_number},
            {"ExpYear", secret::expiry_year},
            {"ExpMonth", secret::expiry_month},
            {"HolderName", secret::holder_name},
            {"VerificationCode", secret::verification_code}}},
          {"BankAccount", {{"IBAN", secret::iban}, {"HolderName", secret::holder_name}, {"BankName", "Town Bank"}}}};
}

json describe(const transaction& it) {
  // The number of the status is the index, so the order has to follow the enumerators of
  // transaction_status.
  constexpr const char* statuses[] = {"AUTHORIZED", "CAPTURED", "CANCELED"};
  json element = {{"Type", it.kind == payment ? "PAYMENT" : "REFUND"},
                  {"Status", statuses[static_cast<int>(it.status)]},
                  {"Id", it.id},
                  {"Date", authorization_date},
                  {"Amount", {{"Value", std::to_string(it.amount)}, {"CurrencyCode", it.currency}}},
                  {"AcquirerName", "Simulated acquirer"},
                  {"ApprovalCode", "012345"}};
  // Without an order id the member is left out rather than sent empty.
  if (!it.order_id.empty()) element["OrderId"] = it.order_id;
  return {{"Transaction", element}, {"PaymentMeans", payment_means()}};
}

// The result refers into the ledger, so what capture and cancel write through it is kept.
transaction& by_id(ledger& books, const std::string& id) {
  const auto found = std::ranges::find(books.transactions, id, &transaction::id);
  if (found == books.transactions.end()) throw refusal{"TRANSACTION_NOT_FOUND", "Transaction not found"};
  return *found;
}

transaction& referenced(const request_body& body, ledger& books) {
  return by_id(books, body["/TransactionReference/TransactionId"]);
}

// Accepts either the reference stored with a transaction or one built from its id: for the id "T1"
// that is "0:0:3:T1".
const transaction& by_terminal_reference(const request_body& body, const ledger& books) {
  const std::string reference = body["/ZarnTransactionReference"];
  for (const transaction& each : books.transactions) {
    // An empty reference must match nothing. Without this test it would find the first transaction
    // that has no terminal_reference.
    if (!reference.empty() && (reference == each.terminal_reference || reference == "0:0:3:" + each.id)) return each;
  }
  throw refusal{"LOOKUP_FAILED", "No transaction has this reference"};
}

// Only an authorized transaction can still be captured or cancelled. Returns its argument, so that
// it can be wrapped around the lookup.
transaction& still_open(transaction& it) {
  if (it.status == captured) throw refusal{"TRANSACTION_ALREADY_CAPTURED", "Transaction already captured"};
  if (it.status == cancelled) throw refusal{"TRANSACTION_IN_WRONG_STATE", "Transaction is cancelled"};
  return it;
}

// The known alias is valid without being in the ledger; others have to be listed there, as
// insert_alias does.
void check_alias(const request_body& body, const ledger& books) {
  const std::string alias = body["/PaymentMeans/Alias/Id"];
  if (alias != known::alias && std::ranges::count(books.aliases, alias) == 0) {
    throw refusal{"ALIAS_INVALID", "Alias not found"};
  }
}

// What the element `holder` of the body asks for.
transaction asked_for(const request_body& body, const std::string& holder, transaction_kind kind) {
  // `holder` is the start of a JSON pointer: "/Payment" leads to "/Payment/Amount/Value", and the
  // empty one that capture passes to "/Amount/Value".
  transaction asked{.kind = kind,
                    .amount = body.amount(holder + "/Amount/Value"),
                    .currency = body[holder + "/Amount/CurrencyCode"],
                    .order_id = body[holder + "/OrderId"]};
  if (asked.amount == 0) throw refusal{"AMOUNT_INVALID", "The amount is no positive number"};
  // Only the length is checked, not whether such a currency exists.
  if (asked.currency.size() != 3) throw refusal{"CURRENCY_INVALID", "No currency code"};
  return asked;
}

// The limit itself is still covered: of 1000, a request for 1000 passes and one for 1001 is
// refused. The currency comes first, because amounts in different currencies cannot be compared.
void check_covered(const transaction& asked, int64_t limit, const std::string& currency) {
  if (asked.currency != currency) throw refusal{"CURRENCY_INVALID", "Not the transaction's currency"};
  if (asked.amount > limit) throw refusal{"AMOUNT_INVALID", "More than the transaction covers"};
}

json authorize_direct(const request_body& body, ledger& books) {
  check_alias(body, books);
  return describe(books.add(asked_for(body, "/Payment", payment)));
}

// The transaction referred to only has to exist; its status and amount do not matter. The new one
// is independent of it apart from the stored id.
json authorize_referenced(const request_body& body, ledger& books) {
  transaction asked = asked_for(body, "/Payment", payment);
  asked.refers_to = referenced(body, books).id;
  return describe(books.add(asked));
}

json capture(const request_body& body, ledger& books) {
  transaction& it = still_open(referenced(body, books));
  // One of the two members is enough to count as naming an amount. A value without a currency then
  // fails in asked_for instead of being taken for a full capture.
  const bool names_amount = !body["/Amount/Value"].empty() || !body["/Amount/CurrencyCode"].empty();
  // Without an amount the transaction stands in for the request, so the whole amount is captured
  // and the check below passes.
  const transaction asked = names_amount ? asked_for(body, "", it.kind) : it;
  check_covered(asked, it.amount, it.currency);
  it.status = captured;
  // May be less than the authorized amount. After 600 of 1000 are captured, still_open refuses a
  // second capture, and refunds are limited to 600.
  it.captured_amount = asked.amount;
  return {{"CaptureId", it.id + "_c"}, {"Status", "CAPTURED"}, {"Date", settlement_date}};
}

json refund_referenced(const request_body& body, ledger& books) {
  const transaction& paid = by_id(books, body["/CaptureReference/TransactionId"]);
  if (paid.kind != payment || paid.status != captured) throw refusal{"TRANSACTION_IN_WRONG_STATE", "Nothing was paid"};
  // Earlier refunds use up the captured amount unless they were cancelled. With 1000 captured, one
  // refund of 300 and a cancelled one of 200, 700 are left.
  int64_t left = paid.captured_amount;
  for (const transaction& each : books.transactions) {
    if (each.kind == refund && each.refers_to == paid.id && each.status != cancelled) left -= each.amount;
  }
  transaction asked = asked_for(body, "/Refund", refund);
  check_covered(asked, left, paid.currency);
  // Has to be set before the refund is added, since later refunds find it by this id when they
  // work out what is left.
  asked.refers_to = paid.id;
  return describe(books.add(asked));
}

// Refers to no payment, so there is no limit to hold the amount against.
json refund_direct(const request_body& body, ledger& books) {
  check_alias(body, books);
  return describe(books.add(asked_for(body, "/Refund", refund)));
}

json cancel(const request_body& body, ledger& books) {
  transaction& it = still_open(referenced(body, books));
  // Cancelling a refund makes its amount available again, because refund_referenced skips
  // cancelled ones.
  it.status = cancelled;
  return {{"TransactionId", it.id}, {"Date", settlement_date}};
}

json inquire(const request_body& body, ledger& books) { return describe(referenced(body, books)); }

json close_batch(const request_body&, ledger& books) {
  // Closing is only counted; the transactions stay as they are.
  ++books.batches_closed;
  return json::object();
}

json insert_alias(const request_body& body, ledger& books) {
  if (body["/RegisterAlias/IdGenerator"] != "RANDOM") throw refusal{"VALIDATION_FAILED", "Unknown IdGenerator"};
  // Called only for its refusal when no transaction has the reference.
  by_terminal_reference(body, books);
  // Numbered by the aliases already there: behind two of them comes ALIAS3. The numbers stay
  // unique as long as none is removed.
  books.aliases.push_back(fmt::format("ALIAS{}", books.aliases.size() + 1));
  return {{"Alias", {{"Id", books.aliases.back()}}}, {"PaymentMeans", payment_means()}};
}

json acquire_transaction(const request_body& body, ledger& books) {
  return describe(by_terminal_reference(body, books));
}

// `path` is the part behind "Payment/v1/", and `elements` lists the body's members in groups that
// several endpoints share.
struct endpoint {
  std::string path;
  json (*carry_out)(const request_body&, ledger&);
  std::vector<form> elements;  // Behind the header.
};

// Compares the whole path, so even a trailing slash leads to the refusal. Returns a copy, because
// the table lives only during the call.
endpoint endpoint_at(const std::string& path) {
  const form terminal{{"/TerminalId"}}, alias{{"/PaymentMeans/Alias/Id"}};
  const form reference{{"/TransactionReference/TransactionId"}}, terminal_reference{{"/ZarnTransactionReference"}};
  const form to_pay{{"/Payment/Amount/Value"},
                    {"/Payment/Amount/CurrencyCode"},
                    {"/Payment/OrderId", member::optional_text},
                    {"/Payment/Options/PreAuth", member::optional_flag},
                    {"/Payment/Recurring/Initial", member::optional_flag}};
  const form to_refund{
      {"/Refund/Amount/Value"}, {"/Refund/Amount/CurrencyCode"}, {"/Refund/OrderId", member::optional_text}};
  const form to_capture{{"/Amount/Value", member::optional_text}, {"/Amount/CurrencyCode", member::optional_text}};
  const form paid{{"/CaptureReference/TransactionId"}}, generator{{"/RegisterAlias/IdGenerator"}};
  const endpoint endpoints[] = {
      {"Transaction/AuthorizeDirect", authorize_direct, {terminal, to_pay, alias}},
      {"Transaction/AuthorizeReferenced", authorize_referenced, {terminal, to_pay, reference}},
      {"Transaction/Capture", capture, {reference, to_capture}},
      {"Transaction/Refund", refund_referenced, {to_refund, paid}},
      {"Transaction/RefundDirect", refund_direct, {terminal, to_refund, alias}},
      {"Transaction/Cancel", cancel, {reference}},
      {"Transaction/Inquire", inquire, {terminal, reference}},
      {"Batch/Close", close_batch, {terminal}},
      {"OmniChannel/InsertAlias", insert_alias, {generator, terminal_reference}},
      {"OmniChannel/AcquireTransaction", acquire_transaction, {terminal, terminal_reference}},
  };
  for (const endpoint& each : endpoints) {
    if (path == fmt::format("{}Payment/v1/{}", base_path, each.path)) return each;
  }
  throw refusal{"ACTION_NOT_SUPPORTED", "No such endpoint"};
}

void check_head(const http_request& request) {
  const std::string authorization = fmt::format("Basic {}", known::merivo_credentials);
  // Checked before the layout, so that wrong credentials yield 401 even if the rest is malformed
  // too.
  if (request.field("Authorization") != authorization) throw refusal{"AUTHENTICATION_FAILED", "Invalid credentials"};
  // Writes the request anew from its parts. Another method, an additional field or a different
  // order makes the texts differ. The line break behind the body is required but not counted: a
  // body of 10 bytes has Content-Length 10 and is followed by 2 more.
  const std::string agreed = fmt::format(
      "POST {} HTTP/1.1\r\nHost: {}\r\nAuthorization: {}\r\nContent-Type: application/json; charset=utf-8\r\n"
      "Accept: application/json\r\nConnection: Close\r\nContent-Length: {}\r\n\r\n{}\r\n",
      request.path, request.proper_host(), authorization, request.body.size(), request.body);
  if (request.text != agreed) throw refusal{"VALIDATION_FAILED", "The request is not written as agreed"};
}

request_body checked_body(const http_request& request, const endpoint& addressed) {
  form whole{{"/RequestHeader/SpecVersion"},
             {"/RequestHeader/RequestId"},
             {"/RequestHeader/CustomerId"},
             {"/RequestHeader/RetryIndicator"}};
  for (const form& each : addressed.elements) whole.insert(whole.end(), each.begin(), each.end());
  request_body body(request.body, whole, "VALIDATION_FAILED");
  // The RequestId may be any text but not empty. A RetryIndicator other than 0 is refused, so a
  // request that declares itself a retry never reaches a handler.
  if (body["/RequestHeader/SpecVersion"] != spec_version || body["/RequestHeader/RequestId"].empty() ||
      body["/RequestHeader/RetryIndicator"] != "0") {
    throw refusal{"VALIDATION_FAILED", "Invalid RequestHeader"};
  }
  // Empty for endpoints that do not list a TerminalId, such as Capture and Cancel, and then not
  // compared.
  const std::string terminal = body["/TerminalId"];
  if (body["/RequestHeader/CustomerId"] != known::merivo_customer_id ||
      (!terminal.empty() && terminal != known::merivo_terminal_id)) {
    throw refusal{"PERMISSION_DENIED", "Unknown customer or terminal"};
  }
  return body;
}

http_answer answer_to(const http_request& request, int status, const json& members) {
  json document = {{"ResponseHeader", {{"SpecVersion", spec_version}}}};
  // Refusals of unreadable bodies are answered here too, so parsing must not throw. What cannot be
  // parsed contains nothing, and the answer then goes out without a RequestId.
  const json asked = json::parse(request.body, nullptr, false);
  const json::json_pointer id("/RequestHeader/RequestId");
  if (asked.contains(id)) document["ResponseHeader"]["RequestId"] = asked[id];
  document.update(members);
  return {status, text_of(document)};
}

// Refusals for business reasons, such as ALIAS_INVALID, share 402, as do names this function does
// not know.
int status_for(const std::string& error_name) {
  if (error_name == "VALIDATION_FAILED") return 400;
  if (error_name == "AUTHENTICATION_FAILED") return 401;
  if (error_name == "PERMISSION_DENIED") return 403;
  return error_name == "INTERNAL_ERROR" ? 500 : 402;
}

}  // namespace

http_answer process(const http_request& request, ledger& books) try {
  check_head(request);
  const endpoint addressed = endpoint_at(request.path);
  // The argument is evaluated before the call, so the handler sees only a checked body.
  return answer_to(request, 200, addressed.carry_out(checked_body(request, addressed), books));
} catch (const refusal& why) {
  return error_answer(request, why);
}

// Also used for refusals a script asks for, whose names may be arbitrary.
http_answer error_answer(const http_request& request, const refusal& why) {
  return answer_to(request, status_for(why.name),
                   {{"Behavior", "ABORT"}, {"ErrorName", why.name}, {"ErrorMessage", why.message}});
}

}  // namespace kolt::gateway_simulator::merivo
