#include "data/transaction_response.h"

#include "api/api.h"

using namespace kolt;

namespace {

template <class Amount>
int32_t is_positive(ko_transaction_response* self, ref<Amount> ko_transaction_response::*field, ko_bool* out,
                    const ko_trace_point& at = here()) {
  const auto answer = [&] {
    const ref<Amount>& amount = checked(self, at).*field;
    output(out, at) = to_ko_bool(amount && amount->value > 0);
  };
  return guard(answer, at);
}

ko_c_needed_action needed_action(const ko_transaction_information* information) {
  if (!information) return ko_c_na_none;
  if (information->merchant_action == ko_c_ma_signature) return ko_c_na_merchant_signature;
  const bool cardholder_signs = information->cvm == ko_c_cvm_signature || information->cvm == ko_c_cvm_pin_signature;
  return cardholder_signs ? ko_c_na_cardholder_signature : ko_c_na_none;
}

}  // namespace

int32_t ko_transaction_information_get_pos_entry_mode(ko_transaction_information* self, int32_t* out) { return get(self, &ko_transaction_information::pos_entry_mode, out); }
int32_t ko_transaction_information_get_cvm(ko_transaction_information* self, int32_t* out) { return get(self, &ko_transaction_information::cvm, out); }
int32_t ko_transaction_information_get_merchant_action(ko_transaction_information* self, int32_t* out) { return get(self, &ko_transaction_information::merchant_action, out); }
int32_t ko_transaction_information_get_auth_code(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::auth_code, out); }
int32_t ko_transaction_information_get_time_stamp(ko_transaction_information* self, ko_timedate** out) { return get(self, &ko_transaction_information::time_stamp, out); }
int32_t ko_transaction_information_get_trans_ref(ko_transaction_information* self, ko_integer** out) { return get(self, &ko_transaction_information::trans_ref, out); }
int32_t ko_transaction_information_get_trans_seq(ko_transaction_information* self, ko_integer** out) { return get(self, &ko_transaction_information::trans_seq, out); }
int32_t ko_transaction_information_get_acq_id(ko_transaction_information* self, int64_t* out) { return get(self, &ko_transaction_information::acq_id, out); }
int32_t ko_transaction_information_get_signature_information(ko_transaction_information* self, ko_signature_information** out) { return get(self, &ko_transaction_information::signature_information, out); }
int32_t ko_transaction_information_get_trm_trans_ref(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::trm_trans_ref, out); }
int32_t ko_transaction_information_get_acq_trans_ref(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::acq_trans_ref, out); }
int32_t ko_transaction_information_get_zarn_trx_ref_num(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::zarn_trx_ref_num, out); }
int32_t ko_transaction_information_get_cardholder_name(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::cardholder_name, out); }
int32_t ko_transaction_information_get_client_identifier(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::client_identifier, out); }
int32_t ko_transaction_information_get_account_number(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::account_number, out); }
int32_t ko_transaction_information_get_person_oid(ko_transaction_information* self, ko_integer** out) { return get(self, &ko_transaction_information::person_oid, out); }
int32_t ko_transaction_information_get_card_id(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::card_id, out); }
int32_t ko_transaction_information_get_dvq_used_flag(ko_transaction_information* self, ko_bool* out) { return get(self, &ko_transaction_information::dvq_used_flag, out); }
int32_t ko_transaction_information_get_omnichannel_payment_id(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::omnichannel_payment_id, out); }
int32_t ko_transaction_information_get_scheme_trx_id(ko_transaction_information* self, ko_string** out) { return get(self, &ko_transaction_information::scheme_trx_id, out); }
int32_t ko_transaction_information_get_age_check_result(ko_transaction_information* self, int32_t* out) { return get(self, &ko_transaction_information::age_check_result, out); }
int32_t ko_transaction_information_get_acq(ko_transaction_information* self, int64_t* out) { return get(self, &ko_transaction_information::acq_id, out); }

int32_t ko_transaction_response_get_type(ko_transaction_response* self, int32_t* out) { return get(self, &ko_transaction_response::type, out); }
int32_t ko_transaction_response_get_amount(ko_transaction_response* self, ko_amount** out) { return get(self, &ko_transaction_response::amount, out); }
int32_t ko_transaction_response_get_amount_other(ko_transaction_response* self, ko_amount** out) { return get(self, &ko_transaction_response::amount_other, out); }
int32_t ko_transaction_response_get_amount_due(ko_transaction_response* self, ko_amount** out) { return get(self, &ko_transaction_response::amount_due, out); }
int32_t ko_transaction_response_get_amount_dcc(ko_transaction_response* self, ko_amount_dcc** out) { return get(self, &ko_transaction_response::amount_dcc, out); }
int32_t ko_transaction_response_get_amount_saldo(ko_transaction_response* self, ko_amount** out) { return get(self, &ko_transaction_response::amount_saldo, out); }
int32_t ko_transaction_response_get_transaction_information(ko_transaction_response* self, ko_transaction_information** out) { return get(self, &ko_transaction_response::transaction_information, out); }
int32_t ko_transaction_response_get_dcc_disclaimer(ko_transaction_response* self, ko_string** out) { return get(self, &ko_transaction_response::dcc_disclaimer, out); }
int32_t ko_transaction_response_get_card_data(ko_transaction_response* self, ko_card_data** out) { return get(self, &ko_transaction_response::card_data, out); }
int32_t ko_transaction_response_get_print_data(ko_transaction_response* self, ko_print_data** out) { return get(self, &ko_transaction_response::print_data, out); }
int32_t ko_transaction_response_get_amount_tip(ko_transaction_response* self, ko_amount** out) { return get(self, &ko_transaction_response::amount_tip, out); }
int32_t ko_transaction_response_get_additional_info(ko_transaction_response* self, ko_map** out) { return get(self, &ko_transaction_response::additional_info, out); }
int32_t ko_transaction_response_get_basket(ko_transaction_response* self, ko_basket** out) { return get(self, &ko_transaction_response::basket, out); }
int32_t ko_transaction_response_get_amount_loyalty_cashback(ko_transaction_response* self, ko_amount** out) { return get(self, &ko_transaction_response::amount_loyalty_cashback, out); }
int32_t ko_transaction_response_get_amount_surcharge(ko_transaction_response* self, ko_amount** out) { return get(self, &ko_transaction_response::amount_surcharge, out); }
int32_t ko_transaction_response_was_dcc(ko_transaction_response* self, ko_bool* out) { return is_positive(self, &ko_transaction_response::amount_dcc, out); }
int32_t ko_transaction_response_was_tip(ko_transaction_response* self, ko_bool* out) { return is_positive(self, &ko_transaction_response::amount_tip, out); }
int32_t ko_transaction_response_was_partial_approved(ko_transaction_response* self, ko_bool* out) { return is_positive(self, &ko_transaction_response::amount_due, out); }
int32_t ko_transaction_response_needs_action(ko_transaction_response* self, int32_t* out) {
  return guard([&] { output(out) = needed_action(checked(self).transaction_information.get()); });
}
