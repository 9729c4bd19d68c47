/*
 * Turns the application's requests, settings and references into the structs of messages.h, and a
 * finished body into HTTP text. The elements are built first, without a header; the header needs a
 * sequence number and is made separately. merivo_request_text comes last, as it needs the body in
 * its final form to state its length.
 */
#include "merivo/requests.h"

#include "core/encoding.h"
#include "data/transaction_references.h"
#include "gateway/conversions.h"

namespace kolt {

// The text starts as the reference itself and is replaced only when that has both parts. The two
// conditions on the format exclude each other, so a rewritten reference never gets a transaction
// id.
merivo_reference::merivo_reference(const std::string& zarn_reference) : text(zarn_reference) {
  const traced scope;
  using zarn = zarn_transaction_reference;
  const zarn parts = zarn::parse(zarn_reference);
  // Where there is an acquirer part it must not be empty; otherwise the whole text must not be.
  require(!parts.acquirer_part().value_or(parts.text).empty());
  if (parts.format == zarn::format_type::both_parts) {
    // Read leniently, or cut to fit, it would be the number of another transaction.
    const std::optional<int64_t> number = decode_whole_decimal(*parts.acquirer_part());
    require(number && *number != INT64_MAX);
    // Only the number is kept, as plain decimal: leading zeros go, so 000123 becomes 123.
    text = zarn{parts.kind, parts.acquirer_id, zarn::format_type::acquirer_part, std::to_string(*number)}.to_string();
  }
  if (parts.kind == zarn::kind_type::gateway && parts.acquirer_id == 0 && parts.format == zarn::format_type::opaque) {
    transaction_id = parts.text;
  }
}

p_mv_amount sm_mv_ck2m_convert_amount(const ko_amount& amount) {
  const traced scope;
  const ko_currency_parameters& currency = currency_parameters(amount.currency);
  // The exponent is the currency's, not the amount's: 500 yen held with two decimals, as 50000,
  // becomes "500", because the yen has none.
  return {.value{std::to_string(rescaled(amount, currency.exponent))}, .currency_code{currency.code}};
}

p_mv_payment sm_mv_ck2m_convert_amount_payment(const ko_transaction_request& request, int32_t type) {
  p_mv_payment payment{.amount{sm_mv_ck2m_convert_amount(*request.amount)}, .order_id{merchant_reference(request)}};
  if (type == ko_c_tt_reservation) payment.options = p_mv_options{.pre_auth{true}};
  if (request.transaction_data->merivo_recurring == ko_c_bool_true) payment.recurring = p_mv_recurring{.initial{true}};
  return payment;
}

p_mv_refund sm_mv_ck2m_create_refund(const ko_transaction_request& request) {
  return {.amount{sm_mv_ck2m_convert_amount(*request.amount)}, .order_id{merchant_reference(request)}};
}

p_mv_payment_means sm_mv_ck2m_create_payment_means(const ko_string& alias) {
  return {.alias{p_mv_alias{.id{alias.value}}}};
}

p_mv_request_insert_alias create_insert_alias(const merivo_reference& reference) {
  return {.register_alias{p_mv_register_alias{.id_generator{p_c_mv_id_generator.t2p(mv_id_generator_random)}}},
          .zarn_transaction_reference{reference.text}};
}

p_mv_request_header sm_mv_ck2m_create_request_header(const ko_terminal_settings& settings, int32_t sequence_number) {
  // The sequence number 42 becomes the request id "42", and the retry indicator is 0 each time.
  return {.spec_version{p_c_mv_spec_version.t2p(mv_spec_version_spoken)},
          .request_id{std::to_string(sequence_number)},
          .customer_id{decode_decimal(settings.merivo_customer_id->value)},
          .retry_indicator{0}};
}

std::string merivo_request_text(const gateway_url& url, mv_endpoint endpoint, std::string_view credentials,
                                std::string_view body) {
  // The slash is added only if missing: the paths /api and /api/ both give
  // /api/Payment/v1/Transaction/Capture. The credentials go in unchanged, so they must already be
  // in Base64. The length counts the body's bytes, not its characters.
  return fmt::format(
      "POST {}{}{} HTTP/1.1\r\n"
      "Host: {}\r\n"
      "Authorization: Basic {}\r\n"
      "Content-Type: application/json; charset=utf-8\r\n"
      "Accept: application/json\r\n"
      "Connection: Close\r\n"
      "Content-Length: {}\r\n"
      "\r\n"
      "{}\r\n",
      url.path, url.path.ends_with('/') ? "" : "/", p_c_mv_http_post_code.t2p(endpoint), url.host, credentials,
      body.size(), body);
}

}  // namespace kolt
