#include "data/counters.h"

using namespace kolt;

std::string ko_trx_detail::to_string() const {
  return fmt::format(
      "trx_detail(dcc_flag={} transaction_type={} count={} dvqused={} amount_sum={} amount_sum_tip={} "
      "amount_sum_other={} aid={} markup={} markup_exponent={})",
      boolean_printf(dcc_flag), transaction_type, count, boolean_printf(dvqused_flag), amount_sum, amount_sum_tip,
      amount_sum_other, aid, markup, markup_exponent);
}

std::string ko_total::to_string() const {
  return fmt::format(
      "total(count={} amount_sum={} amount_sum_tip={} amount_sum_other={} currency={} exponent={} trx_details={})",
      count, amount_sum, amount_sum_tip, amount_sum_other, currency_parameters(currency).code, exponent, trx_details);
}

std::string ko_counter::to_string() const {
  return fmt::format(
      "counter(brand_name='{}' payment_protocol={} card_product_type={} acq_id={} count={} count_dcc={} "
      "count_foreign={} totals={})",
      brand_name, payment_protocol, card_product_type, acq_id, count, count_dcc, count_foreign, totals);
}

std::string ko_counters::to_string() const {
  return fmt::format("counters(counter_type={} seq_counter={} counters={} print_data={})", counter_type, seq_counter,
                     counters, print_data);
}
