/* The answers to requests about the shift, the counters and a card. */
#ifndef KOLTAPI_RESPONSES_H
#define KOLTAPI_RESPONSES_H

#include "types.h"

/* ko_activate_response: the answer to opening a shift. */

/* The receipt for the start of the shift. Borrowed, or null. */
KO_API int32_t ko_activate_response_get_print_data(ko_activate_response* self, ko_print_data** out);
/* The running number of the activation. */
KO_API int32_t ko_activate_response_get_act_seq_counter(ko_activate_response* self, int32_t* out);

/* ko_deactivate_response: the answer to closing a shift. */

/* The receipt for the end of the shift. Borrowed, or null. */
KO_API int32_t ko_deactivate_response_get_print_data(ko_deactivate_response* self, ko_print_data** out);
/* The transactions of the shift. Borrowed, or null. */
KO_API int32_t ko_deactivate_response_get_counters(ko_deactivate_response* self, ko_counters** out);

/* ko_balance_response: the answer to a balance, which closes the day. */

/* The receipt of the balance. Borrowed, or null. */
KO_API int32_t ko_balance_response_get_print_data(ko_balance_response* self, ko_print_data** out);
/* The transactions since the last balance. Borrowed, or null. */
KO_API int32_t ko_balance_response_get_counters(ko_balance_response* self, ko_counters** out);
/* For a terminal with gateways beside it, the result code of each whose balance failed: a list of ko_integer. Nubrel,
 * which has no balance, always adds ko_c_rc_api_function_disallowed. Borrowed, or null. */
KO_API int32_t ko_balance_response_get_partial_exceptions(ko_balance_response* self, ko_list** out);

/* ko_reconciliation_response: the answer to a reconciliation. */

/* The transactions that were reconciled. Borrowed, or null. */
KO_API int32_t ko_reconciliation_response_get_counters(ko_reconciliation_response* self, ko_counters** out);
/* The receipt of the reconciliation. Borrowed, or null. */
KO_API int32_t ko_reconciliation_response_get_print_data(ko_reconciliation_response* self, ko_print_data** out);

/* ko_init_transaction_response: the answer to reading a card, with a dialog, ahead of a transaction. */

/* The card that was read. Borrowed, or null. */
KO_API int32_t ko_init_transaction_response_get_card_data(ko_init_transaction_response* self, ko_card_data** out);
/* Why the dialog ended: a ko_c_reason. */
KO_API int32_t ko_init_transaction_response_get_reason(ko_init_transaction_response* self, int32_t* out);

/* ko_transaction_info_request_response: what became of an earlier transaction. */

/* What kind of transaction it was: a ko_c_transaction_type. */
KO_API int32_t ko_transaction_info_request_response_get_transaction_type(ko_transaction_info_request_response* self,
                                                                         int32_t* out);
/* Whether it succeeded: a ko_c_outcome. */
KO_API int32_t ko_transaction_info_request_response_get_outcome(ko_transaction_info_request_response* self,
                                                                int32_t* out);
/* Its result, when it succeeded. Borrowed, or null. */
KO_API int32_t ko_transaction_info_request_response_get_transaction_response(ko_transaction_info_request_response* self,
                                                                             ko_transaction_response** out);
/* Its error, when it failed. Borrowed, or null. */
KO_API int32_t ko_transaction_info_request_response_get_error(ko_transaction_info_request_response* self,
                                                              ko_kolt_error** out);
/* The last status receipt: finished texts only, no items. Borrowed, or null. */
KO_API int32_t ko_transaction_info_request_response_get_last_status_receipt(ko_transaction_info_request_response* self,
                                                                            ko_print_data** out);

/* ko_balance_inquiry_response: the answer to asking for the balance of a card. */

/* The balance of the card. Borrowed, or null. */
KO_API int32_t ko_balance_inquiry_response_get_amount(ko_balance_inquiry_response* self, ko_amount** out);
/* The receipts of the inquiry. Borrowed, or null. */
KO_API int32_t ko_balance_inquiry_response_get_print_data(ko_balance_inquiry_response* self, ko_print_data** out);
/* The card that was asked about. Borrowed, or null. */
KO_API int32_t ko_balance_inquiry_response_get_card_data(ko_balance_inquiry_response* self, ko_card_data** out);
/* The legal notice that goes with the balance. Borrowed, or null. */
KO_API int32_t ko_balance_inquiry_response_get_disclaimer(ko_balance_inquiry_response* self, ko_string** out);
/* The references and how the cardholder was verified. Borrowed, or null. */
KO_API int32_t ko_balance_inquiry_response_get_transaction_information(ko_balance_inquiry_response* self,
                                                                       ko_transaction_information** out);

/* ko_client_identification_response: the answer to identifying a client by a card. */

/* The balance of the client's account. Borrowed, or null. */
KO_API int32_t ko_client_identification_response_get_amount_saldo(ko_client_identification_response* self,
                                                                  ko_amount** out);
/* Who the client is, and how that was verified. Borrowed, or null. */
KO_API int32_t ko_client_identification_response_get_transaction_information(ko_client_identification_response* self,
                                                                             ko_transaction_information** out);
/* The card that was presented. Borrowed, or null. */
KO_API int32_t ko_client_identification_response_get_card_data(ko_client_identification_response* self,
                                                               ko_card_data** out);

#endif
