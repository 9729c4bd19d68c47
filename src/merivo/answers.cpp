#include "merivo/answers.h"

#include <algorithm>
#include <chrono>

#include "core/encoding.h"
#include "data/enumerations.h"
#include "data/error.h"
#include "data/transaction_references.h"
#include "gateway/conversions.h"
#include "merivo/receipts.h"
#include "platform/calendar.h"

namespace kolt {
namespace {

constexpr family_row<std::string_view> error_name_rows[] = {
    {ko_c_rc_api_function_disallowed, "", "ACTION_NOT_SUPPORTED"},
    {ko_c_rc_zarml_unknown_reference_number, "", "ALIAS_INVALID"},
    {ko_c_rc_declined_amount_invalid, "", "AMOUNT_INVALID"},
    {ko_c_rc_declined_security_issue, "", "AUTHENTICATION_FAILED"},
    {ko_c_rc_declined_cvm_failed, "", "BLOCKED_BY_RISK_MANAGEMENT"},
    {ko_c_rc_card_invalid_data, "", "CARD_CHECK_FAILED"},
    {ko_c_rc_card_invalid_data, "", "CARD_CVC_INVALID"},
    {ko_c_rc_card_invalid_data, "", "CARD_CVC_REQUIRED"},
    {ko_c_rc_declined_card_expired, "", "CARD_EXPIRED"},
    {ko_c_rc_kolt_communication_failure, "", "COMMUNICATION_FAILED"},
    {ko_c_rc_api_timeout_terminal, "", "COMMUNICATION_TIMEOUT"},
    {ko_c_rc_declined_security_issue, "", "CONDITION_NOT_SATISFIED"},
    {ko_c_rc_declined_wrong_currency, "", "CURRENCY_INVALID"},
    {ko_c_rc_declined_generic, "", "GENERAL_DECLINED"},
    {ko_c_rc_zarml_general_error, "", "INTERNAL_ERROR"},
    {ko_c_rc_declined_service_not_allowed, "", "NO_CONTRACT"},
    {ko_c_rc_declined_service_not_allowed, "", "NO_CREDITS_AVAILABLE"},
    {ko_c_rc_trx_no_common_applications, "", "PAYMENTMEANS_INVALID"},
    {ko_c_rc_declined_security_issue, "", "PERMISSION_DENIED"},
    {ko_c_rc_declined_security_issue, "", "3DS_AUTHENTICATION_FAILED"},
    {ko_c_rc_declined_card_expired, "", "TOKEN_EXPIRED"},
    {ko_c_rc_zarml_unknown_reference_number, "", "TOKEN_INVALID"},
    {ko_c_rc_cardholder_stop, "", "TRANSACTION_ABORTED"},
    {ko_c_rc_declined_double_transaction, "", "TRANSACTION_ALREADY_CAPTURED"},
    {ko_c_rc_declined_generic, "", "TRANSACTION_DECLINED"},
    {ko_c_rc_zarml_wrong_state, "", "TRANSACTION_IN_WRONG_STATE"},
    {ko_c_rc_declined_trx_invalid, "", "TRANSACTION_NOT_FOUND"},
    {ko_c_rc_declined_trx_invalid, "", "TRANSACTION_NOT_STARTED"},
    {ko_c_rc_declined_generic, "", "VALIDATION_FAILED"},
    {ko_c_rc_zarml_unknown_reference_number, "", "LOOKUP_FAILED"},
};
// Its values are the result codes.
constexpr text_family p_c_mv_error_name{{error_name_rows}};

ref<ko_amount> sm_mv_cm2k_amount(const p_mv_amount& amount) {
  const int32_t currency = currency_with_code(required(amount.currency_code));
  const int64_t value = required(decode_whole_decimal(required(amount.value)));
  return make<ko_amount>(value, currency, currency_parameters(currency).exponent);
}

ref<ko_card_data> sm_mv_cm2k_carddata(logger& log, const p_mv_payment_means& means) {
  const ref<ko_card_data> card = unattended_card_data();
  if (means.brand) card->brand_name = card->tender_name = value_of(means.brand->name);
  if (!means.card) return card;
  card->card_number_printable = card->card_number_printable_cardholder = value_of(means.card->masked_number);
  decorate(log, "card's expiry date", [&] { card->card_expiry_date = expiry_date_of(*means.card, local_time_now()); });
  return card;
}

map_of<ko_string, ko_string> sm_mv_cm2k_create_additional_errors(const p_mv_response_error& refusal) {
  map_of<ko_string, ko_string> details = make<ko_map>();
  const auto add = [&](std::string key, const std::optional<std::string>& value, bool always = false) {
    if (value || always) details.set(make<ko_string>(std::move(key)), value_of(value));
  };
  add("TransactionId", refusal.transaction_id);
  add("Behavior", refusal.behavior, true);
  add("ProcessorMessage", refusal.processor_message);
  add("ProcessorName", refusal.processor_name);
  add("ProcessorResult", refusal.processor_result);
  // Past the map, which would compare each new key with all before it: a peer chooses how many there are.
  size_t number = 0;
  for (const std::string& detail : refusal.error_detail) {
    details->pairs.push_back({make<ko_string>(fmt::format("ErrorDetail#{}", ++number)), make<ko_string>(detail)});
  }
  return details;
}

}  // namespace

ref<ko_transaction_response> merivo_response(int32_t type, const std::string& transaction_id) {
  using zarn = zarn_transaction_reference;
  auto response = make<ko_transaction_response>();
  response->type = type;
  ko_transaction_information& information = *(response->transaction_information = unattended_information());
  information.acq_trans_ref = value_of(acq_trans_ref_of(0, transaction_id));
  information.zarn_trx_ref_num =
      make<ko_string>(zarn{zarn::kind_type::gateway, 0, zarn::format_type::opaque, transaction_id}.to_string());
  return response;
}

ref<ko_timedate> expiry_date_of(const p_mv_card& card, const ko_timedate_values& now) {
  const int64_t year = required(card.exp_year), month = required(card.exp_month);
  require(year >= 1 && year <= 9999 && month >= 1 && month <= 12);
  ko_timedate_values date = now;
  date.year = static_cast<int32_t>(year);
  date.month = static_cast<int32_t>(month - 1);
  const std::chrono::day last = (std::chrono::year(date.year) / (date.month + 1) / std::chrono::last).day();
  date.day = std::min<int32_t>(date.day, static_cast<unsigned>(last));
  return make<ko_timedate>(date);
}

void describe(ko_transaction_response& response, const terminal_data& terminal, const p_mv_transaction& transaction,
              const std::optional<p_mv_payment_means>& means) noexcept {
  logger& log = *terminal.log;
  decorate(log, "amount", [&] { response.amount = sm_mv_cm2k_amount(required(transaction.amount)); });
  decorate(log, "date",
           [&] { response.transaction_information->time_stamp = make<ko_timedate>(required(transaction.date)); });
  decorate(log, "card data", [&] { response.card_data = sm_mv_cm2k_carddata(log, required(means)); });
  decorate(log, "receipt", [&] { response.print_data = transaction_receipts(terminal, response, *transaction.id); });
}

ref<ko_kolt_error> merivo_error(const std::optional<p_mv_response_error>& refusal) {
  std::optional<std::string> name;
  if (refusal) name = refusal->error_name;
  const int32_t listed = p_c_mv_error_name.p2tiv(name);
  auto error = make<ko_kolt_error>();
  error->result_code = listed ? listed : name ? ko_c_rc_api_invalid_answer : ko_c_rc_kolt_communication_failure;
  if (refusal) error->error_message = value_of(refusal->error_message);
  error->additional_error_info = refusal ? sm_mv_cm2k_create_additional_errors(*refusal) : make<ko_map>();
  error->native_error = native_error_of("Merivo", p_c_zm_result_code.t2p(error->result_code), name);
  return error;
}

}  // namespace kolt
