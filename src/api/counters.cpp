#include "data/counters.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_trx_detail_get_dcc_flag(ko_trx_detail* self, ko_bool* out) { return get(self, &ko_trx_detail::dcc_flag, out); }
int32_t ko_trx_detail_get_transaction_type(ko_trx_detail* self, int32_t* out) { return get(self, &ko_trx_detail::transaction_type, out); }
int32_t ko_trx_detail_get_count(ko_trx_detail* self, int32_t* out) { return get(self, &ko_trx_detail::count, out); }
int32_t ko_trx_detail_get_amount_sum(ko_trx_detail* self, ko_amount** out) { return get(self, &ko_trx_detail::amount_sum, out); }
int32_t ko_trx_detail_get_amount_sum_tip(ko_trx_detail* self, ko_amount** out) { return get(self, &ko_trx_detail::amount_sum_tip, out); }
int32_t ko_trx_detail_get_amount_sum_other(ko_trx_detail* self, ko_amount** out) { return get(self, &ko_trx_detail::amount_sum_other, out); }
int32_t ko_trx_detail_get_aid(ko_trx_detail* self, ko_string** out) { return get(self, &ko_trx_detail::aid, out); }
int32_t ko_trx_detail_get_markup(ko_trx_detail* self, ko_integer** out) { return get(self, &ko_trx_detail::markup, out); }
int32_t ko_trx_detail_get_markup_exponent(ko_trx_detail* self, ko_integer** out) { return get(self, &ko_trx_detail::markup_exponent, out); }
int32_t ko_trx_detail_get_dvqused_flag(ko_trx_detail* self, ko_bool* out) { return get(self, &ko_trx_detail::dvqused_flag, out); }

int32_t ko_total_get_count(ko_total* self, int32_t* out) { return get(self, &ko_total::count, out); }
int32_t ko_total_get_amount_sum(ko_total* self, ko_amount** out) { return get(self, &ko_total::amount_sum, out); }
int32_t ko_total_get_amount_sum_tip(ko_total* self, ko_amount** out) { return get(self, &ko_total::amount_sum_tip, out); }
int32_t ko_total_get_amount_sum_other(ko_total* self, ko_amount** out) { return get(self, &ko_total::amount_sum_other, out); }
int32_t ko_total_get_trx_details(ko_total* self, ko_list** out) { return get(self, &ko_total::trx_details, out); }
int32_t ko_total_get_currency(ko_total* self, int32_t* out) { return get(self, &ko_total::currency, out); }
int32_t ko_total_get_exponent(ko_total* self, int32_t* out) { return get(self, &ko_total::exponent, out); }

int32_t ko_counter_get_brand_name(ko_counter* self, ko_string** out) { return get(self, &ko_counter::brand_name, out); }
int32_t ko_counter_get_payment_protocol(ko_counter* self, int32_t* out) { return get(self, &ko_counter::payment_protocol, out); }
int32_t ko_counter_get_card_product_type(ko_counter* self, int32_t* out) { return get(self, &ko_counter::card_product_type, out); }
int32_t ko_counter_get_acq_id(ko_counter* self, int64_t* out) { return get(self, &ko_counter::acq_id, out); }
int32_t ko_counter_get_count(ko_counter* self, int32_t* out) { return get(self, &ko_counter::count, out); }
int32_t ko_counter_get_count_dcc(ko_counter* self, int32_t* out) { return get(self, &ko_counter::count_dcc, out); }
int32_t ko_counter_get_count_foreign(ko_counter* self, int32_t* out) { return get(self, &ko_counter::count_foreign, out); }
int32_t ko_counter_get_totals(ko_counter* self, ko_list** out) { return get(self, &ko_counter::totals, out); }

int32_t ko_counters_get_counter_type(ko_counters* self, int32_t* out) { return get(self, &ko_counters::counter_type, out); }
int32_t ko_counters_get_seq_counter(ko_counters* self, int32_t* out) { return get(self, &ko_counters::seq_counter, out); }
int32_t ko_counters_get_counters(ko_counters* self, ko_list** out) { return get(self, &ko_counters::counters, out); }
int32_t ko_counters_get_print_data(ko_counters* self, ko_print_data** out) { return get(self, &ko_counters::print_data, out); }
