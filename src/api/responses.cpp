#include "data/responses.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_activate_response_get_print_data(ko_activate_response* self, ko_print_data** out) { return get(self, &ko_activate_response::print_data, out); }
int32_t ko_activate_response_get_act_seq_counter(ko_activate_response* self, int32_t* out) { return get(self, &ko_activate_response::act_seq_counter, out); }

int32_t ko_deactivate_response_get_print_data(ko_deactivate_response* self, ko_print_data** out) { return get(self, &ko_deactivate_response::print_data, out); }
int32_t ko_deactivate_response_get_counters(ko_deactivate_response* self, ko_counters** out) { return get(self, &ko_deactivate_response::counters, out); }

int32_t ko_balance_response_get_print_data(ko_balance_response* self, ko_print_data** out) { return get(self, &ko_balance_response::print_data, out); }
int32_t ko_balance_response_get_counters(ko_balance_response* self, ko_counters** out) { return get(self, &ko_balance_response::counters, out); }
int32_t ko_balance_response_get_partial_exceptions(ko_balance_response* self, ko_list** out) { return get(self, &ko_balance_response::partial_exceptions, out); }

int32_t ko_reconciliation_response_get_counters(ko_reconciliation_response* self, ko_counters** out) { return get(self, &ko_reconciliation_response::counters, out); }
int32_t ko_reconciliation_response_get_print_data(ko_reconciliation_response* self, ko_print_data** out) { return get(self, &ko_reconciliation_response::print_data, out); }

int32_t ko_init_transaction_response_get_card_data(ko_init_transaction_response* self, ko_card_data** out) { return get(self, &ko_init_transaction_response::card_data, out); }
int32_t ko_init_transaction_response_get_reason(ko_init_transaction_response* self, int32_t* out) { return get(self, &ko_init_transaction_response::reason, out); }

int32_t ko_transaction_info_request_response_get_transaction_type(ko_transaction_info_request_response* self, int32_t* out) { return get(self, &ko_transaction_info_request_response::transaction_type, out); }
int32_t ko_transaction_info_request_response_get_outcome(ko_transaction_info_request_response* self, int32_t* out) { return get(self, &ko_transaction_info_request_response::outcome, out); }
int32_t ko_transaction_info_request_response_get_transaction_response(ko_transaction_info_request_response* self, ko_transaction_response** out) { return get(self, &ko_transaction_info_request_response::transaction_response, out); }
int32_t ko_transaction_info_request_response_get_error(ko_transaction_info_request_response* self, ko_kolt_error** out) { return get(self, &ko_transaction_info_request_response::error, out); }
int32_t ko_transaction_info_request_response_get_last_status_receipt(ko_transaction_info_request_response* self, ko_print_data** out) { return get(self, &ko_transaction_info_request_response::last_status_receipt, out); }

int32_t ko_balance_inquiry_response_get_amount(ko_balance_inquiry_response* self, ko_amount** out) { return get(self, &ko_balance_inquiry_response::amount, out); }
int32_t ko_balance_inquiry_response_get_print_data(ko_balance_inquiry_response* self, ko_print_data** out) { return get(self, &ko_balance_inquiry_response::print_data, out); }
int32_t ko_balance_inquiry_response_get_card_data(ko_balance_inquiry_response* self, ko_card_data** out) { return get(self, &ko_balance_inquiry_response::card_data, out); }
int32_t ko_balance_inquiry_response_get_disclaimer(ko_balance_inquiry_response* self, ko_string** out) { return get(self, &ko_balance_inquiry_response::disclaimer, out); }
int32_t ko_balance_inquiry_response_get_transaction_information(ko_balance_inquiry_response* self, ko_transaction_information** out) { return get(self, &ko_balance_inquiry_response::transaction_information, out); }

int32_t ko_client_identification_response_get_amount_saldo(ko_client_identification_response* self, ko_amount** out) { return get(self, &ko_client_identification_response::amount_saldo, out); }
int32_t ko_client_identification_response_get_transaction_information(ko_client_identification_response* self, ko_transaction_information** out) { return get(self, &ko_client_identification_response::transaction_information, out); }
int32_t ko_client_identification_response_get_card_data(ko_client_identification_response* self, ko_card_data** out) { return get(self, &ko_client_identification_response::card_data, out); }
