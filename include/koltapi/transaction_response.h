/* The result of a financial transaction. */
#ifndef KOLTAPI_TRANSACTION_RESPONSE_H
#define KOLTAPI_TRANSACTION_RESPONSE_H

#include "types.h"

/* Who has to sign the receipt. */
enum ko_c_needed_action { ko_c_na_none = 0, ko_c_na_cardholder_signature = 1, ko_c_na_merchant_signature = 2 };

/* ko_transaction_information: how a transaction was verified, and the references by which later requests name it. */

/* How the card was read: a ko_c_pos_entry_mode. */
KO_API int32_t ko_transaction_information_get_pos_entry_mode(ko_transaction_information* self, int32_t* out);
/* How the cardholder was verified: a ko_c_cvm. */
KO_API int32_t ko_transaction_information_get_cvm(ko_transaction_information* self, int32_t* out);
/* What the merchant has to do: a ko_c_merchant_action. */
KO_API int32_t ko_transaction_information_get_merchant_action(ko_transaction_information* self, int32_t* out);
/* The code with which the transaction was authorized. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_auth_code(ko_transaction_information* self, ko_string** out);
/* When the transaction took place. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_time_stamp(ko_transaction_information* self, ko_timedate** out);
/* The transaction's reference number. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_trans_ref(ko_transaction_information* self, ko_integer** out);
/* The transaction's sequence number on the terminal. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_trans_seq(ko_transaction_information* self, ko_integer** out);
/* The number that identifies the acquirer. */
KO_API int32_t ko_transaction_information_get_acq_id(ko_transaction_information* self, int64_t* out);
/* The signature that was made on the terminal's screen. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_signature_information(ko_transaction_information* self,
                                                                    ko_signature_information** out);
/* The terminal's reference to the transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_trm_trans_ref(ko_transaction_information* self, ko_string** out);
/* The acquirer's reference to the transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_acq_trans_ref(ko_transaction_information* self, ko_string** out);
/* The one reference to keep for ko_transaction_data_set_zarn_trx_ref_num. Borrowed, or null: also after a success,
 * when the terminal's id or numbers fit none of its formats. */
KO_API int32_t ko_transaction_information_get_zarn_trx_ref_num(ko_transaction_information* self, ko_string** out);
/* The name on the card, which logs never show. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_cardholder_name(ko_transaction_information* self, ko_string** out);
/* The text by which the client was identified. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_client_identifier(ko_transaction_information* self, ko_string** out);
/* The cardholder's account, which logs never show. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_account_number(ko_transaction_information* self, ko_string** out);
/* The number that identifies the person. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_person_oid(ko_transaction_information* self, ko_integer** out);
/* The text that identifies the card. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_card_id(ko_transaction_information* self, ko_string** out);
/* Whether DVQ was used for the transaction. */
KO_API int32_t ko_transaction_information_get_dvq_used_flag(ko_transaction_information* self, ko_bool* out);
/* The transaction's id at the Nubrel gateway: after a refund there, the refund's own. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_omnichannel_payment_id(ko_transaction_information* self, ko_string** out);
/* The card scheme's id for the transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_information_get_scheme_trx_id(ko_transaction_information* self, ko_string** out);
/* Whether the cardholder is old enough: a ko_c_age_check_result. */
KO_API int32_t ko_transaction_information_get_age_check_result(ko_transaction_information* self, int32_t* out);
/* Another name for ko_transaction_information_get_acq_id. */
KO_API int32_t ko_transaction_information_get_acq(ko_transaction_information* self, int64_t* out);

/* ko_transaction_response: a transaction that was approved. */

/* The transaction that was asked for: a ko_c_transaction_type. */
KO_API int32_t ko_transaction_response_get_type(ko_transaction_response* self, int32_t* out);
/* The amount that was authorized. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount(ko_transaction_response* self, ko_amount** out);
/* The cashback of a purchase with cashback. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount_other(ko_transaction_response* self, ko_amount** out);
/* What is left to pay after a partial approval. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount_due(ko_transaction_response* self, ko_amount** out);
/* The amount in the cardholder's currency. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount_dcc(ko_transaction_response* self, ko_amount_dcc** out);
/* The balance that remains on the card. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount_saldo(ko_transaction_response* self, ko_amount** out);
/* The references and how the cardholder was verified. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_transaction_information(ko_transaction_response* self,
                                                                   ko_transaction_information** out);
/* The legal notice that goes with a currency conversion. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_dcc_disclaimer(ko_transaction_response* self, ko_string** out);
/* The card that paid. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_card_data(ko_transaction_response* self, ko_card_data** out);
/* The receipts of the transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_print_data(ko_transaction_response* self, ko_print_data** out);
/* The tip that the cardholder gave. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount_tip(ko_transaction_response* self, ko_amount** out);
/* Further texts by item text code: a map of ko_integer to ko_string. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_additional_info(ko_transaction_response* self, ko_map** out);
/* The goods, with the terminal's verdict on each. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_basket(ko_transaction_response* self, ko_basket** out);
/* The cashback from a loyalty programme. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount_loyalty_cashback(ko_transaction_response* self, ko_amount** out);
/* The surcharge that was added to the amount. Borrowed, or null. */
KO_API int32_t ko_transaction_response_get_amount_surcharge(ko_transaction_response* self, ko_amount** out);
/* Whether the cardholder paid in the card's own currency: the DCC amount is above 0. */
KO_API int32_t ko_transaction_response_was_dcc(ko_transaction_response* self, ko_bool* out);
/* Whether there is a tip above 0. */
KO_API int32_t ko_transaction_response_was_tip(ko_transaction_response* self, ko_bool* out);
/* Whether less was approved than asked for: the amount due is above 0. */
KO_API int32_t ko_transaction_response_was_partial_approved(ko_transaction_response* self, ko_bool* out);
/* Who has to sign: a ko_c_needed_action. Where both have to, it names the merchant. */
KO_API int32_t ko_transaction_response_needs_action(ko_transaction_response* self, int32_t* out);

#endif
