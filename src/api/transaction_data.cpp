#include "data/transaction_data.h"

#include "api/api.h"
#include "data/transaction_references.h"

using namespace kolt;

int32_t ko_sub_transaction_create(ko_sub_transaction** out) { return create(out); }
int32_t ko_sub_transaction_copy(ko_sub_transaction** out, ko_sub_transaction* source) { return create_copy(out, source); }
int32_t ko_sub_transaction_get_amount(ko_sub_transaction* self, ko_amount** out) { return get(self, &ko_sub_transaction::amount, out); }
int32_t ko_sub_transaction_set_amount(ko_sub_transaction* self, ko_amount* value) { return set(self, &ko_sub_transaction::amount, value); }
int32_t ko_sub_transaction_get_rate(ko_sub_transaction* self, ko_integer** out) { return get(self, &ko_sub_transaction::rate, out); }
int32_t ko_sub_transaction_set_rate(ko_sub_transaction* self, ko_integer* value) { return set(self, &ko_sub_transaction::rate, value); }
int32_t ko_sub_transaction_get_rate_exponent(ko_sub_transaction* self, ko_integer** out) { return get(self, &ko_sub_transaction::rate_exponent, out); }
int32_t ko_sub_transaction_set_rate_exponent(ko_sub_transaction* self, ko_integer* value) { return set(self, &ko_sub_transaction::rate_exponent, value); }
int32_t ko_sub_transaction_get_function(ko_sub_transaction* self, int32_t* out) { return get(self, &ko_sub_transaction::function, out); }
int32_t ko_sub_transaction_set_function(ko_sub_transaction* self, int32_t value) { return set(self, &ko_sub_transaction::function, value); }

int32_t ko_transaction_data_create(ko_transaction_data** out) { return create(out); }
int32_t ko_transaction_data_copy(ko_transaction_data** out, ko_transaction_data* source) { return create_copy(out, source); }
int32_t ko_transaction_data_get_dcc_allowed(ko_transaction_data* self, ko_bool* out) { return get(self, &ko_transaction_data::dcc_allowed, out); }
int32_t ko_transaction_data_set_dcc_allowed(ko_transaction_data* self, ko_bool value) { return set(self, &ko_transaction_data::dcc_allowed, value); }
int32_t ko_transaction_data_get_trx_original_date(ko_transaction_data* self, ko_timedate** out) { return get(self, &ko_transaction_data::trx_original_date, out); }
int32_t ko_transaction_data_set_trx_original_date(ko_transaction_data* self, ko_timedate* value) { return set(self, &ko_transaction_data::trx_original_date, value); }
int32_t ko_transaction_data_get_ecr_seq_counter(ko_transaction_data* self, ko_integer** out) { return get(self, &ko_transaction_data::ecr_seq_counter, out); }
int32_t ko_transaction_data_set_ecr_seq_counter(ko_transaction_data* self, ko_integer* value) { return set(self, &ko_transaction_data::ecr_seq_counter, value); }
int32_t ko_transaction_data_get_partial_approval_allowed(ko_transaction_data* self, ko_bool* out) { return get(self, &ko_transaction_data::partial_approval_allowed, out); }
int32_t ko_transaction_data_set_partial_approval_allowed(ko_transaction_data* self, ko_bool value) { return set(self, &ko_transaction_data::partial_approval_allowed, value); }
int32_t ko_transaction_data_get_trans_ref(ko_transaction_data* self, ko_integer** out) { return get(self, &ko_transaction_data::trans_ref, out); }
int32_t ko_transaction_data_set_trans_ref(ko_transaction_data* self, ko_integer* value) { return set(self, &ko_transaction_data::trans_ref, value); }
int32_t ko_transaction_data_get_trans_seq(ko_transaction_data* self, ko_integer** out) { return get(self, &ko_transaction_data::trans_seq, out); }
int32_t ko_transaction_data_set_trans_seq(ko_transaction_data* self, ko_integer* value) { return set(self, &ko_transaction_data::trans_seq, value); }
int32_t ko_transaction_data_get_card_ref(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::card_ref, out); }
int32_t ko_transaction_data_set_card_ref(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::card_ref, value); }
int32_t ko_transaction_data_get_acq_id(ko_transaction_data* self, ko_integer** out) { return get(self, &ko_transaction_data::acq_id, out); }
int32_t ko_transaction_data_set_acq_id(ko_transaction_data* self, ko_integer* value) { return set(self, &ko_transaction_data::acq_id, value); }
int32_t ko_transaction_data_get_acq_trans_ref(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::acq_trans_ref, out); }
int32_t ko_transaction_data_set_acq_trans_ref(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::acq_trans_ref, value); }
int32_t ko_transaction_data_get_trm_trans_ref(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::trm_trans_ref, out); }
int32_t ko_transaction_data_set_trm_trans_ref(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::trm_trans_ref, value); }
int32_t ko_transaction_data_get_tip_allowed(ko_transaction_data* self, ko_bool* out) { return get(self, &ko_transaction_data::tip_allowed, out); }
int32_t ko_transaction_data_set_tip_allowed(ko_transaction_data* self, ko_bool value) { return set(self, &ko_transaction_data::tip_allowed, value); }
int32_t ko_transaction_data_get_phone_auth_code(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::phone_auth_code, out); }
int32_t ko_transaction_data_set_phone_auth_code(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::phone_auth_code, value); }
int32_t ko_transaction_data_get_language(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::language, out); }
int32_t ko_transaction_data_set_language(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::language, value); }
int32_t ko_transaction_data_get_multi_currency_flag(ko_transaction_data* self, ko_bool* out) { return get(self, &ko_transaction_data::multi_currency_flag, out); }
int32_t ko_transaction_data_set_multi_currency_flag(ko_transaction_data* self, ko_bool value) { return set(self, &ko_transaction_data::multi_currency_flag, value); }
int32_t ko_transaction_data_get_dvq_mode(ko_transaction_data* self, int32_t* out) { return get(self, &ko_transaction_data::dvq_mode, out); }
int32_t ko_transaction_data_set_dvq_mode(ko_transaction_data* self, int32_t value) { return set(self, &ko_transaction_data::dvq_mode, value); }
int32_t ko_transaction_data_get_dvq_clearing_delay(ko_transaction_data* self, int32_t* out) { return get(self, &ko_transaction_data::dvq_clearing_delay, out); }
int32_t ko_transaction_data_set_dvq_clearing_delay(ko_transaction_data* self, int32_t value) { return set(self, &ko_transaction_data::dvq_clearing_delay, value); }
int32_t ko_transaction_data_get_cvc2(ko_transaction_data* self, ko_integer** out) { return get(self, &ko_transaction_data::cvc2, out); }
int32_t ko_transaction_data_set_cvc2(ko_transaction_data* self, ko_integer* value) { return set(self, &ko_transaction_data::cvc2, value); }
int32_t ko_transaction_data_get_app_expiration_date(ko_transaction_data* self, ko_timedate** out) { return get(self, &ko_transaction_data::app_expiration_date, out); }
int32_t ko_transaction_data_set_app_expiration_date(ko_transaction_data* self, ko_timedate* value) { return set(self, &ko_transaction_data::app_expiration_date, value); }
int32_t ko_transaction_data_get_zarn_trx_ref_num(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::zarn_trx_ref_num, out); }
int32_t ko_transaction_data_set_zarn_trx_ref_num(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::zarn_trx_ref_num, value); }
int32_t ko_transaction_data_get_merivo_alias(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::merivo_alias, out); }
int32_t ko_transaction_data_set_merivo_alias(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::merivo_alias, value); }
int32_t ko_transaction_data_get_merivo_recurring(ko_transaction_data* self, ko_bool* out) { return get(self, &ko_transaction_data::merivo_recurring, out); }
int32_t ko_transaction_data_set_merivo_recurring(ko_transaction_data* self, ko_bool value) { return set(self, &ko_transaction_data::merivo_recurring, value); }
int32_t ko_transaction_data_get_installment_allowed(ko_transaction_data* self, ko_bool* out) { return get(self, &ko_transaction_data::installment_allowed, out); }
int32_t ko_transaction_data_set_installment_allowed(ko_transaction_data* self, ko_bool value) { return set(self, &ko_transaction_data::installment_allowed, value); }
int32_t ko_transaction_data_get_deferred_auth_ind(ko_transaction_data* self, ko_bool* out) { return get(self, &ko_transaction_data::deferred_auth_ind, out); }
int32_t ko_transaction_data_set_deferred_auth_ind(ko_transaction_data* self, ko_bool value) { return set(self, &ko_transaction_data::deferred_auth_ind, value); }
int32_t ko_transaction_data_get_transaction_reason(ko_transaction_data* self, int32_t* out) { return get(self, &ko_transaction_data::transaction_reason, out); }
int32_t ko_transaction_data_set_transaction_reason(ko_transaction_data* self, int32_t value) { return set(self, &ko_transaction_data::transaction_reason, value); }
int32_t ko_transaction_data_get_sub_transactions(ko_transaction_data* self, ko_list** out) { return get(self, &ko_transaction_data::sub_transactions, out); }
int32_t ko_transaction_data_set_sub_transactions(ko_transaction_data* self, ko_list* value) { return set(self, &ko_transaction_data::sub_transactions, value); }
int32_t ko_transaction_data_get_allowed_accounts(ko_transaction_data* self, ko_integer** out) { return get(self, &ko_transaction_data::allowed_accounts, out); }
int32_t ko_transaction_data_set_allowed_accounts(ko_transaction_data* self, ko_integer* value) { return set(self, &ko_transaction_data::allowed_accounts, value); }
int32_t ko_transaction_data_get_token_pan(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::token_pan, out); }
int32_t ko_transaction_data_set_token_pan(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::token_pan, value); }
int32_t ko_transaction_data_get_token_pan_type(ko_transaction_data* self, int32_t* out) { return get(self, &ko_transaction_data::token_pan_type, out); }
int32_t ko_transaction_data_set_token_pan_type(ko_transaction_data* self, int32_t value) { return set(self, &ko_transaction_data::token_pan_type, value); }
int32_t ko_transaction_data_get_omnichannel_payment_id(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::omnichannel_payment_id, out); }
int32_t ko_transaction_data_set_omnichannel_payment_id(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::omnichannel_payment_id, value); }
int32_t ko_transaction_data_get_omnichannel_merchant_id(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::omnichannel_merchant_id, out); }
int32_t ko_transaction_data_set_omnichannel_merchant_id(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::omnichannel_merchant_id, value); }
int32_t ko_transaction_data_get_age_to_check(ko_transaction_data* self, ko_integer** out) { return get(self, &ko_transaction_data::age_to_check, out); }
int32_t ko_transaction_data_set_age_to_check(ko_transaction_data* self, ko_integer* value) { return set(self, &ko_transaction_data::age_to_check, value); }
int32_t ko_transaction_data_get_auth_code(ko_transaction_data* self, ko_string** out) { return get(self, &ko_transaction_data::auth_code, out); }
int32_t ko_transaction_data_set_auth_code(ko_transaction_data* self, ko_string* value) { return set(self, &ko_transaction_data::auth_code, value); }
int32_t ko_transaction_data_set_zarn_trx_ref_num_vkd(ko_transaction_data* self, int64_t acq_id, ko_string* text) {
  return guard([&] {
    require(acq_id >= 0);
    const auto reference = zarn_transaction_reference::of_acquirer(acq_id, checked(text).value);
    checked(self).zarn_trx_ref_num = make<ko_string>(reference.to_string());
  });
}
