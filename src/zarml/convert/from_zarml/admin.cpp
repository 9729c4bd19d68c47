// The answers about the shift, its counters and receipts, and the terminal's upkeep.
#include "zarml/protocol/messages/admin.h"

#include "data/counters.h"
#include "data/responses.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"

namespace kolt {
namespace {

// A sequence counter only tells one shift or period from its neighbours, so it may wrap around.
int32_t sequence_counter_of(int64_t counter) { return static_cast<int32_t>(counter); }

// The three sums of a total or of one of its details, in the total's currency.
template <class Sums, class Record>
void read_sums(Sums& sums, const Record& wire, const ko_total& total) {
  // A sum that the terminal left out becomes null rather than an amount of zero.
  const auto sum_of = [&](const std::optional<int64_t>& value) {
    return value ? make<ko_amount>(*value, total.currency, total.exponent) : nullptr;
  };
  sums.count = int32_of(wire.count);
  // Only this sum has to be there; an answer without it is refused. Tip and other amounts may be
  // null.
  sums.amount_sum = required(sum_of(wire.amount_sum));
  sums.amount_sum_tip = sum_of(wire.amount_sum_tip);
  sums.amount_sum_other = sum_of(wire.amount_sum_other);
}

// A detail is read without a currency of its own, so the total it belongs to is passed along for
// its sums.
ref<ko_trx_detail> detail_of(const p_zm_trx_detail& wire, const ko_total& total) {
  auto detail = make<ko_trx_detail>();
  detail->dcc_flag = to_ko_bool(required(wire.dcc_flag));
  detail->transaction_type = p_c_zm_transaction_type.p2t(wire.transaction_type);
  read_sums(*detail, wire, total);
  detail->aid = value_of(wire.aid);
  detail->markup = value_of(wire.markup);
  detail->markup_exponent = value_of(wire.markup_exponent);
  detail->dvqused_flag = value_of(wire.dvq_used_flag);
  return detail;
}

ref<ko_total> total_of(const p_zm_total& wire) {
  auto total = make<ko_total>();
  total->currency = currency_with_code(required(wire.currency));
  total->exponent = int32_of(wire.exponent);
  // The total is both the target and the source of the currency here. Currency and exponent must
  // therefore be set before this call, or the sums would be made without them; the details below
  // depend on the same order.
  read_sums(*total, wire, *total);
  total->trx_details =
      read_only(list_from(wire.trx_detail, [&](const p_zm_trx_detail& detail) { return detail_of(detail, *total); }));
  return total;
}

ref<ko_counter> counter_of(const p_zm_counter& wire) {
  auto counter = make<ko_counter>();
  counter->brand_name = value_of(wire.brand_name);
  counter->payment_protocol = p_c_zm_payment_protocol.p2t(wire.payment_protocol);
  counter->card_product_type = p_c_zm_card_product_type.p2tiv(wire.card_product_type);
  // The acquirer's id must be present, or the whole answer is refused.
  counter->acq_id = required(wire.acq_id);
  counter->count = int32_of(wire.count);
  counter->count_dcc = int32_of(wire.count_dcc);
  counter->count_foreign = int32_of(wire.count_foreign);
  counter->totals = read_only(list_from(wire.total, total_of));
  return counter;
}

// Null if the answer has no counters; each reader decides whether it can do without them.
ref<ko_counters> counters_of(const std::optional<p_zm_counters>& wire) {
  if (!wire) return nullptr;
  const traced scope;
  auto counters = make<ko_counters>();
  counters->counter_type = p_c_zm_counter_type.p2t(wire->counter_type);
  // One of the two sequence counters must be there, since the next step dereferences the period's
  // counter without asking again.
  if (!wire->act_seq_counter && !wire->period_seq_counter) fail(ko_c_rc_api_invalid_answer);
  // The activation counter goes before the period counter: with 7 and 3 the result is 7, and with
  // only a period counter of 3 it is 3.
  counters->seq_counter =
      sequence_counter_of(wire->act_seq_counter ? *wire->act_seq_counter : *wire->period_seq_counter);
  counters->counters = read_only(list_from(wire->counter, counter_of));
  return counters;
}

// Reads the answers that consist of counters and print data. Response and Record must both have
// members of these names. Either part may be missing and is then null, so a caller that needs one
// has to check for it.
template <class Response, class Record>
ref<Response> report_of(const s_p_xml_node& document) {
  const auto wire = from_xml<Record>(document);
  auto response = make<Response>();
  response->counters = counters_of(wire.counters);
  response->print_data = print_data_of(wire.print_data);
  return response;
}

}  // namespace

ref<object> read_activate_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_activate>(document);
  auto response = make<ko_activate_response>();
  // Must be present. The value is narrowed modulo 2 to the 32nd, so that 2147483648 becomes
  // -2147483648 instead of failing the activation.
  response->act_seq_counter = sequence_counter_of(required(wire.act_seq_counter));
  response->print_data = print_data_of(wire.print_data);
  // Stored last, because each step above may throw and a refused answer must leave the facts as
  // they were.
  store(terminal, &terminal_facts::act_seq_counter, response->act_seq_counter);
  return response;
}

ref<object> read_deactivate_answer(terminal_data&, const s_p_xml_node& document) {
  return report_of<ko_deactivate_response, p_zm_response_deactivate>(document);
}

ref<object> read_balance_answer(terminal_data&, const s_p_xml_node& document) {
  auto response = report_of<ko_balance_response, p_zm_response_balance>(document);
  // A balance without counters is refused, whereas a deactivation or a reconciliation may come
  // without them.
  require(response->counters.get());
  return response;
}

ref<object> read_reconciliation_answer(terminal_data&, const s_p_xml_node& document) {
  return report_of<ko_reconciliation_response, p_zm_response_reconciliation>(document);
}

// The counters are themselves the response and carry the print data, so unlike the print data they
// cannot be missing.
ref<object> read_counter_request_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_counter_request>(document);
  auto counters = required(counters_of(wire.counters));
  counters->print_data = print_data_of(wire.print_data);
  return counters;
}

ref<object> read_dcc_rates_answer(terminal_data&, const s_p_xml_node& document) {
  // The print data is the whole response here, so an answer without it is refused.
  return required(print_data_of(from_xml<p_zm_response_dcc_rates>(document).print_data));
}

ref<object> read_receipt_request_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_receipt_request>(document);
  auto response = make<ko_receipt_request_response>();
  // May be null, for an answer that brings no print data.
  response->print_data = print_data_of(wire.print_data);
  response->has_more_receipts = value_of(wire.has_more_receipts);
  return response;
}

ref<object> read_reconfig_answer(terminal_data&, const s_p_xml_node& document) {
  // Unlike the rates above, this may be null: the request then completes without an object.
  return print_data_of(from_xml<p_zm_response_reconfig>(document).print_data);
}

ref<object> read_software_update_answer(terminal_data&, const s_p_xml_node& document) {
  // The status is a plain number, wrapped because a response has to be an object.
  return make<ko_integer>(p_c_zm_update_status.p2t(from_xml<p_zm_response_software_update>(document).update_status));
}

}  // namespace kolt
