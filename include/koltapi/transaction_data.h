/* The options of a financial request, and its references to an earlier transaction. */
#ifndef KOLTAPI_TRANSACTION_DATA_H
#define KOLTAPI_TRANSACTION_DATA_H

#include "types.h"

/* ko_sub_transaction: a part of a transaction, with an amount of its own. */

/* Creates one with nothing set. Owned. */
KO_API int32_t ko_sub_transaction_create(ko_sub_transaction** out);
/* Creates a copy whose fields refer to the same objects as the source's. Owned. */
KO_API int32_t ko_sub_transaction_copy(ko_sub_transaction** out, ko_sub_transaction* source);
/* The amount of this part. Borrowed, or null. */
KO_API int32_t ko_sub_transaction_get_amount(ko_sub_transaction* self, ko_amount** out);
/* Sets the amount of this part; null clears it. */
KO_API int32_t ko_sub_transaction_set_amount(ko_sub_transaction* self, ko_amount* value);
/* The digits of this part's rate. Borrowed, or null. */
KO_API int32_t ko_sub_transaction_get_rate(ko_sub_transaction* self, ko_integer** out);
/* Sets the digits of this part's rate; null clears it. */
KO_API int32_t ko_sub_transaction_set_rate(ko_sub_transaction* self, ko_integer* value);
/* How many of the rate's digits are decimals. Borrowed, or null. */
KO_API int32_t ko_sub_transaction_get_rate_exponent(ko_sub_transaction* self, ko_integer** out);
/* Sets how many of the rate's digits are decimals; null clears it. */
KO_API int32_t ko_sub_transaction_set_rate_exponent(ko_sub_transaction* self, ko_integer* value);
/* What this part does: a ko_c_transaction_type. */
KO_API int32_t ko_sub_transaction_get_function(ko_sub_transaction* self, int32_t* out);
/* Sets what this part does: a ko_c_transaction_type, not checked here. */
KO_API int32_t ko_sub_transaction_set_function(ko_sub_transaction* self, int32_t value);

/* ko_transaction_data: what a financial request says beside its amounts. */

/* Creates one with nothing set. Owned. */
KO_API int32_t ko_transaction_data_create(ko_transaction_data** out);
/* Creates a copy that shares the source's objects, lists included: a change inside one shows in both. Owned. */
KO_API int32_t ko_transaction_data_copy(ko_transaction_data** out, ko_transaction_data* source);
/* Whether the cardholder may pay in the card's own currency. */
KO_API int32_t ko_transaction_data_get_dcc_allowed(ko_transaction_data* self, ko_bool* out);
/* Sets whether the cardholder may pay in the card's own currency; undefined leaves it unsaid. */
KO_API int32_t ko_transaction_data_set_dcc_allowed(ko_transaction_data* self, ko_bool value);
/* When the original transaction took place. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_trx_original_date(ko_transaction_data* self, ko_timedate** out);
/* Sets when the original transaction took place; null clears it. */
KO_API int32_t ko_transaction_data_set_trx_original_date(ko_transaction_data* self, ko_timedate* value);
/* The cash register's own number for the transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_ecr_seq_counter(ko_transaction_data* self, ko_integer** out);
/* Sets the cash register's own number for the transaction; null clears it. */
KO_API int32_t ko_transaction_data_set_ecr_seq_counter(ko_transaction_data* self, ko_integer* value);
/* Whether less than the amount may be approved. */
KO_API int32_t ko_transaction_data_get_partial_approval_allowed(ko_transaction_data* self, ko_bool* out);
/* Sets whether less than the amount may be approved; undefined leaves it unsaid. */
KO_API int32_t ko_transaction_data_set_partial_approval_allowed(ko_transaction_data* self, ko_bool value);
/* The reference number of the original transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_trans_ref(ko_transaction_data* self, ko_integer** out);
/* Sets the reference number of the original transaction; null clears it. */
KO_API int32_t ko_transaction_data_set_trans_ref(ko_transaction_data* self, ko_integer* value);
/* The sequence number of the original transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_trans_seq(ko_transaction_data* self, ko_integer** out);
/* Sets the sequence number of the original transaction; null clears it. */
KO_API int32_t ko_transaction_data_set_trans_seq(ko_transaction_data* self, ko_integer* value);
/* The reference that stands for a card read earlier. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_card_ref(ko_transaction_data* self, ko_string** out);
/* Sets the reference that stands for a card read earlier; null clears it. */
KO_API int32_t ko_transaction_data_set_card_ref(ko_transaction_data* self, ko_string* value);
/* The id of the original transaction's acquirer. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_acq_id(ko_transaction_data* self, ko_integer** out);
/* Sets the id of the original transaction's acquirer; null clears it. */
KO_API int32_t ko_transaction_data_set_acq_id(ko_transaction_data* self, ko_integer* value);
/* The acquirer's reference to the original transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_acq_trans_ref(ko_transaction_data* self, ko_string** out);
/* Sets the acquirer's reference to the original transaction; null clears it. */
KO_API int32_t ko_transaction_data_set_acq_trans_ref(ko_transaction_data* self, ko_string* value);
/* The terminal's reference to the original transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_trm_trans_ref(ko_transaction_data* self, ko_string** out);
/* Sets the terminal's reference to the original transaction; null clears it. */
KO_API int32_t ko_transaction_data_set_trm_trans_ref(ko_transaction_data* self, ko_string* value);
/* Whether the cardholder may add a tip. */
KO_API int32_t ko_transaction_data_get_tip_allowed(ko_transaction_data* self, ko_bool* out);
/* Sets whether the cardholder may add a tip; undefined leaves it unsaid. */
KO_API int32_t ko_transaction_data_set_tip_allowed(ko_transaction_data* self, ko_bool value);
/* The authorization code that was obtained by telephone. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_phone_auth_code(ko_transaction_data* self, ko_string** out);
/* Sets the authorization code that was obtained by telephone; null clears it. */
KO_API int32_t ko_transaction_data_set_phone_auth_code(ko_transaction_data* self, ko_string* value);
/* The code of the language for this transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_language(ko_transaction_data* self, ko_string** out);
/* Sets the code of the language for this transaction; null clears it. */
KO_API int32_t ko_transaction_data_set_language(ko_transaction_data* self, ko_string* value);
/* Whether this is a multi-currency transaction. */
KO_API int32_t ko_transaction_data_get_multi_currency_flag(ko_transaction_data* self, ko_bool* out);
/* Sets whether this is a multi-currency transaction; undefined leaves it unsaid. */
KO_API int32_t ko_transaction_data_set_multi_currency_flag(ko_transaction_data* self, ko_bool value);
/* Whether and how DVQ is used: a ko_c_dvq_mode. */
KO_API int32_t ko_transaction_data_get_dvq_mode(ko_transaction_data* self, int32_t* out);
/* Sets whether and how DVQ is used: a ko_c_dvq_mode, not checked here. */
KO_API int32_t ko_transaction_data_set_dvq_mode(ko_transaction_data* self, int32_t value);
/* How long the clearing of a DVQ transaction is put off. */
KO_API int32_t ko_transaction_data_get_dvq_clearing_delay(ko_transaction_data* self, int32_t* out);
/* Sets how long the clearing of a DVQ transaction is put off; any number is accepted. */
KO_API int32_t ko_transaction_data_set_dvq_clearing_delay(ko_transaction_data* self, int32_t value);
/* The security code printed on the card. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_cvc2(ko_transaction_data* self, ko_integer** out);
/* Sets the security code printed on the card; null clears it. */
KO_API int32_t ko_transaction_data_set_cvc2(ko_transaction_data* self, ko_integer* value);
/* The card's expiry date. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_app_expiration_date(ko_transaction_data* self, ko_timedate** out);
/* Sets the card's expiry date; null clears it. */
KO_API int32_t ko_transaction_data_set_app_expiration_date(ko_transaction_data* self, ko_timedate* value);
/* The original's Zarn reference, which overrides the four single references; Merivo reads no other. Borrowed, or
 * null. */
KO_API int32_t ko_transaction_data_get_zarn_trx_ref_num(ko_transaction_data* self, ko_string** out);
/* Sets the original's Zarn reference, which overrides the four single references; null clears it. */
KO_API int32_t ko_transaction_data_set_zarn_trx_ref_num(ko_transaction_data* self, ko_string* value);
/* The alias under which the Merivo gateway keeps the card. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_merivo_alias(ko_transaction_data* self, ko_string** out);
/* Sets the alias under which the Merivo gateway keeps the card; null clears it. */
KO_API int32_t ko_transaction_data_set_merivo_alias(ko_transaction_data* self, ko_string* value);
/* Whether a Merivo payment is the first of a recurring series; false at first. */
KO_API int32_t ko_transaction_data_get_merivo_recurring(ko_transaction_data* self, ko_bool* out);
/* Sets whether a Merivo payment is the first of a recurring series. */
KO_API int32_t ko_transaction_data_set_merivo_recurring(ko_transaction_data* self, ko_bool value);
/* Whether the cardholder may pay in instalments. */
KO_API int32_t ko_transaction_data_get_installment_allowed(ko_transaction_data* self, ko_bool* out);
/* Sets whether the cardholder may pay in instalments; undefined leaves it unsaid. */
KO_API int32_t ko_transaction_data_set_installment_allowed(ko_transaction_data* self, ko_bool value);
/* Whether the authorization is deferred. */
KO_API int32_t ko_transaction_data_get_deferred_auth_ind(ko_transaction_data* self, ko_bool* out);
/* Sets whether the authorization is deferred; undefined leaves it unsaid. */
KO_API int32_t ko_transaction_data_set_deferred_auth_ind(ko_transaction_data* self, ko_bool value);
/* Why the transaction is made: a ko_c_transaction_reason. */
KO_API int32_t ko_transaction_data_get_transaction_reason(ko_transaction_data* self, int32_t* out);
/* Sets why the transaction is made: a ko_c_transaction_reason, not checked here. */
KO_API int32_t ko_transaction_data_set_transaction_reason(ko_transaction_data* self, int32_t value);
/* The parts of the transaction: a list of ko_sub_transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_sub_transactions(ko_transaction_data* self, ko_list** out);
/* Keeps the list itself; null clears it. Refuses an element that is no ko_sub_transaction. */
KO_API int32_t ko_transaction_data_set_sub_transactions(ko_transaction_data* self, ko_list* value);
/* The accounts to choose from, as ko_c_allowed_accounts bits. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_allowed_accounts(ko_transaction_data* self, ko_integer** out);
/* Sets the accounts to choose from, as ko_c_allowed_accounts bits; null clears it. */
KO_API int32_t ko_transaction_data_set_allowed_accounts(ko_transaction_data* self, ko_integer* value);
/* The token that stands for the card number. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_token_pan(ko_transaction_data* self, ko_string** out);
/* Sets the token that stands for the card number; null clears it. */
KO_API int32_t ko_transaction_data_set_token_pan(ko_transaction_data* self, ko_string* value);
/* The kind of that token: a ko_c_token_pan_type. */
KO_API int32_t ko_transaction_data_get_token_pan_type(ko_transaction_data* self, int32_t* out);
/* Sets the kind of that token: a ko_c_token_pan_type, not checked here. */
KO_API int32_t ko_transaction_data_set_token_pan_type(ko_transaction_data* self, int32_t value);
/* The id of the payment that Nubrel is to refund; beside a terminal, only one that begins with "90" goes there.
 * Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_omnichannel_payment_id(ko_transaction_data* self, ko_string** out);
/* Sets the original payment's id at the Nubrel gateway; null clears it. */
KO_API int32_t ko_transaction_data_set_omnichannel_payment_id(ko_transaction_data* self, ko_string* value);
/* The merchant's id at the Nubrel gateway, which every refund there needs. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_omnichannel_merchant_id(ko_transaction_data* self, ko_string** out);
/* Sets the merchant's id at the Nubrel gateway; null clears it. */
KO_API int32_t ko_transaction_data_set_omnichannel_merchant_id(ko_transaction_data* self, ko_string* value);
/* The age that the cardholder must have reached. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_age_to_check(ko_transaction_data* self, ko_integer** out);
/* Sets the age that the cardholder must have reached; null clears it. */
KO_API int32_t ko_transaction_data_set_age_to_check(ko_transaction_data* self, ko_integer* value);
/* The authorization code to send with the request. Borrowed, or null. */
KO_API int32_t ko_transaction_data_get_auth_code(ko_transaction_data* self, ko_string** out);
/* Sets the authorization code to send with the request; null clears it. */
KO_API int32_t ko_transaction_data_set_auth_code(ko_transaction_data* self, ko_string* value);
/* Sets the Zarn reference from an acquirer's id and its reference number; refuses a negative id and a null text. */
KO_API int32_t ko_transaction_data_set_zarn_trx_ref_num_vkd(ko_transaction_data* self, int64_t acq_id, ko_string* text);

#endif
