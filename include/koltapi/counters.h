/* What a terminal has counted: by brand, then by currency, then by type of transaction. */
#ifndef KOLTAPI_COUNTERS_H
#define KOLTAPI_COUNTERS_H

#include "types.h"

/* ko_trx_detail: one line of a total. Its sums have the currency and the exponent of the total. */

/* Whether the line counts transactions with currency conversion. */
KO_API int32_t ko_trx_detail_get_dcc_flag(ko_trx_detail* self, ko_bool* out);
/* What the line counts: a ko_c_transaction_type. */
KO_API int32_t ko_trx_detail_get_transaction_type(ko_trx_detail* self, int32_t* out);
/* The number of transactions in the line. */
KO_API int32_t ko_trx_detail_get_count(ko_trx_detail* self, int32_t* out);
/* The sum of their amounts. Borrowed, or null. */
KO_API int32_t ko_trx_detail_get_amount_sum(ko_trx_detail* self, ko_amount** out);
/* The sum of their tips. Borrowed, or null. */
KO_API int32_t ko_trx_detail_get_amount_sum_tip(ko_trx_detail* self, ko_amount** out);
/* The sum of their cashbacks. Borrowed, or null. */
KO_API int32_t ko_trx_detail_get_amount_sum_other(ko_trx_detail* self, ko_amount** out);
/* The id of the card application that the line counts. Borrowed, or null. */
KO_API int32_t ko_trx_detail_get_aid(ko_trx_detail* self, ko_string** out);
/* The digits of the currency conversion's markup. Borrowed, or null. */
KO_API int32_t ko_trx_detail_get_markup(ko_trx_detail* self, ko_integer** out);
/* How many of the markup's digits are decimals. Borrowed, or null. */
KO_API int32_t ko_trx_detail_get_markup_exponent(ko_trx_detail* self, ko_integer** out);
/* Whether the line counts transactions that used DVQ. */
KO_API int32_t ko_trx_detail_get_dvqused_flag(ko_trx_detail* self, ko_bool* out);

/* ko_total: the transactions of one brand in one currency. */

/* The number of transactions. */
KO_API int32_t ko_total_get_count(ko_total* self, int32_t* out);
/* The sum of their amounts. Borrowed, or null. */
KO_API int32_t ko_total_get_amount_sum(ko_total* self, ko_amount** out);
/* The sum of their tips. Borrowed, or null. */
KO_API int32_t ko_total_get_amount_sum_tip(ko_total* self, ko_amount** out);
/* The sum of their cashbacks. Borrowed, or null. */
KO_API int32_t ko_total_get_amount_sum_other(ko_total* self, ko_amount** out);
/* The same transactions line by line: a list of ko_trx_detail. Borrowed. */
KO_API int32_t ko_total_get_trx_details(ko_total* self, ko_list** out);
/* The currency of the sums, as a currency number. */
KO_API int32_t ko_total_get_currency(ko_total* self, int32_t* out);
/* How many digits of the sums are decimals. */
KO_API int32_t ko_total_get_exponent(ko_total* self, int32_t* out);

/* ko_counter: the transactions of one brand. */

/* The brand that is counted. Borrowed, or null. */
KO_API int32_t ko_counter_get_brand_name(ko_counter* self, ko_string** out);
/* How the terminal speaks to the acquirer: a ko_c_payment_protocol. */
KO_API int32_t ko_counter_get_payment_protocol(ko_counter* self, int32_t* out);
/* Debit, credit or another product: a ko_c_card_product_type. */
KO_API int32_t ko_counter_get_card_product_type(ko_counter* self, int32_t* out);
/* The number that identifies the acquirer. */
KO_API int32_t ko_counter_get_acq_id(ko_counter* self, int64_t* out);
/* The number of transactions. */
KO_API int32_t ko_counter_get_count(ko_counter* self, int32_t* out);
/* How many of them had a currency conversion. */
KO_API int32_t ko_counter_get_count_dcc(ko_counter* self, int32_t* out);
/* How many of them were made with foreign cards. */
KO_API int32_t ko_counter_get_count_foreign(ko_counter* self, int32_t* out);
/* One total for each currency: a list of ko_total. Borrowed. */
KO_API int32_t ko_counter_get_totals(ko_counter* self, ko_list** out);

/* ko_counters: the transactions of a shift, or those between two balances. */

/* The period that is counted: a ko_c_counter_type. */
KO_API int32_t ko_counters_get_counter_type(ko_counters* self, int32_t* out);
/* The running number of that period. */
KO_API int32_t ko_counters_get_seq_counter(ko_counters* self, int32_t* out);
/* One counter for each brand: a list of ko_counter. Borrowed. */
KO_API int32_t ko_counters_get_counters(ko_counters* self, ko_list** out);
/* The counters as a receipt. Borrowed, or null. */
KO_API int32_t ko_counters_get_print_data(ko_counters* self, ko_print_data** out);

#endif
