/*
 * Turns Nubrel's answers into the application's response and error objects. nubrel_response comes
 * first, since describe and describe_card write into the information and card data that it
 * creates. A refusal goes through the second nubrel_error, which looks its first error up in a
 * table and builds the result with the first.
 */
#include "nubrel/answers.h"

#include <algorithm>

#include "core/encoding.h"
#include "core/time_text.h"
#include "data/error.h"
#include "gateway/conversions.h"

namespace kolt {
namespace {

// All three of an error's marks must agree.
struct known_error {
  std::string_view id;
  int64_t code, http_status_code;
  int32_t result;
  const char* message;
};
// clang-format off
constexpr known_error known_errors[] = {
    {"UNKNOWN_PAYMENT_ID", 1002, 404,
     ko_c_rc_zarml_unknown_reference_number, "Unknown Omnichannel payment id"},
    {"ACTION_NOT_ALLOWED_ON_TRANSACTION", 1020, 400,
     ko_c_rc_action_not_allowed_on_the_transaction, "Action not allowed on the Omnichannel transaction"},
    {"INVALID_VALUE", 1099, 400,
     ko_c_rc_declined_trx_invalid, "Omnichannel transaction declined - invalid value"},
    {"ACCESS_TO_MERCHANT_NOT_ALLOWED", 9007, 403,
     ko_c_rc_declined_invalid_merchant,
     "Access to merchant on Omnichannel host not allowed - Verify credentials and merchant-id"},
};
// clang-format on

ref<ko_amount> sm_nb_cn2k_amount(const p_nb_amount_of_money& money) {
  // The decimals are the same for every currency; only the code is checked against the known ones.
  const int32_t currency = currency_with_code(required(money.currency_code));
  require(is_currency(currency));
  return make<ko_amount>(required(money.amount), currency, nubrel_decimals);
}

// Works from the right and counts digits only, so the last four stay and separators are kept:
// 4111-1111-1111-1234 becomes ****-****-****-1234. A number of four digits or fewer comes back
// unchanged.
std::string sm_nb_cn2k_get_mask_pan(std::string number) {
  int digits = 0;
  std::for_each(number.rbegin(), number.rend(), [&](char& c) {
    if (c >= '0' && c <= '9' && ++digits > 4) c = '*';
  });
  return number;
}

}  // namespace

ref<ko_transaction_response> nubrel_response() {
  auto response = make<ko_transaction_response>();
  response->type = ko_c_tt_credit;
  response->transaction_information = unattended_information();
  response->card_data = unattended_card_data();
  return response;
}

// Each detail has its own decorate call and its own label for the log. Because of noexcept, an
// exception that got out of here would end the program.
void describe(ko_transaction_response& response, logger& log, const p_nb_response_refund& refund) noexcept {
  decorate(log, "refund's id",
           [&] { response.transaction_information->omnichannel_payment_id = make<ko_string>(required(refund.id)); });
  decorate(log, "amount",
           [&] { response.amount = sm_nb_cn2k_amount(required(required(refund.refund_output).amount_of_money)); });
}

// Not noexcept, unlike describe: the caller has to expect a failure when the card or its number is
// missing.
void describe_card(ko_transaction_response& response, const p_nb_response_get_payment& lookup) {
  const p_nb_card& card = required(required(required(lookup.payment_output).card_payment_method_specific_output).card);
  ko_card_data& data = *response.card_data;
  // A missing date is read as empty text. A date that cannot be read, or has a month of 12 or
  // more, leaves the expiry unset and the rest goes on.
  if (const auto expiry = parse_month_year(card.expiry_date.value_or("")); expiry && expiry->month < 12) {
    data.card_expiry_date = make<ko_timedate>(*expiry);
  }
  // Both fields refer to one string object, so a change made through one would show in the other.
  data.card_number_printable = data.card_number_printable_cardholder =
      make<ko_string>(sm_nb_cn2k_get_mask_pan(required(card.card_number)));
}

ref<ko_kolt_error> nubrel_error(int32_t code, const char* message) {
  auto error = make<ko_kolt_error>();
  error->result_code = code;
  error->error_message = make<ko_string>(message);
  return error;
}

// Only the first error counts. Null means that it had no numeric code, so the caller needs an
// error of its own for that case.
ref<ko_kolt_error> nubrel_error(const p_nb_response_error_refund& refusal, const s_p_json_node& document) {
  const p_nb_errors first = refusal.errors.empty() ? p_nb_errors() : refusal.errors.front();
  const std::optional<int64_t> code = decode_whole_decimal(first.code.value_or(""));
  if (!code) return nullptr;

  const auto known = std::ranges::find_if(known_errors, [&](const known_error& row) {
    // A missing HTTP status counts as 0, which no row has. Code 1002 with status 400 instead of
    // 404 is thus an unknown error, though its native error still says 1002.
    return first.id == row.id && *code == row.code && first.http_status_code.value_or(0) == row.http_status_code;
  });
  const ref<ko_kolt_error> error = known == std::end(known_errors)
                                       ? nubrel_error(ko_c_rc_declined_generic, "Unknown error")
                                       : nubrel_error(known->result, known->message);
  // Masked, because applications log their errors.
  error->native_error =
      native_error_of("Nubrel", *code, p_json_node_to_string(p_json_node_masked(document), json_form::pretty));
  return error;
}

}  // namespace kolt
