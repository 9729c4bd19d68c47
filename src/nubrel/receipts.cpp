/*
 * Lays out the receipts of a refund and fills them from the response and the id of the original
 * payment. The layout is fixed at compile time as lines of elements, while refund_receipts gathers
 * the values that its fields name. It runs once before the card is known and again after, so a
 * missing amount, card number or refund id is skipped, not refused.
 */
#include "nubrel/receipts.h"

#include "gateway/conversions.h"
#include "platform/calendar.h"
#include "receipt/definition.h"

namespace kolt {
namespace {

using namespace receipt;

constexpr element title[] = {crf_field(ko_c_field_transaction_type)};
constexpr element card_number[] = {crf_field(ko_c_field_card_number_printable_cardholder)};
constexpr element date_and_time[] = {crf_field(ko_c_field_date), crf_field(ko_c_field_time, ko_c_align_right)};
constexpr element refund_id[] = {crf_translated_text(ko_c_label_trx_ref_no, "%s: "),
                                 crf_field(ko_c_field_trx_ref_num, ko_c_align_right)};
constexpr element original_id[] = {crf_translated_text(ko_c_label_original_trans_ref, "%s: "),
                                   crf_field(ko_c_field_original_trans_ref, ko_c_align_right)};
// Label, currency and colon run together on the left, with the amount at the right edge.
constexpr element total[] = {crf_translated_text(ko_c_label_total_eft, "%s "), crf_field(ko_c_field_currency),
                             crf_text(":"), crf_field(ko_c_field_amount, ko_c_align_right)};

// clang-format off
constexpr line refund_lines[] = {
    crf_empty_line(),
    crf_line(title),
    crf_line(card_number),
    crf_empty_line(),
    crf_line(date_and_time),
    crf_line(refund_id),
    crf_line(original_id),
    crf_empty_line(),
    crf_line(total)};
// clang-format on

}  // namespace

// The response must already have its card_data and transaction_information, as both are
// dereferenced unchecked.
ref<ko_print_data> refund_receipts(const terminal_data& terminal, const ko_transaction_response& response,
                                   const std::string& original_payment_id) {
  gateway_receipts items(ko_c_rt_credit);
  if (response.amount) items.add_amount(*response.amount);
  // The layout has the cardholder's form only, so the merchant's receipt shows no number.
  if (const ref<ko_string>& number = response.card_data->card_number_printable) {
    items.add(ko_c_rit_card_number_printable_cardholder, number->value, ko_c_rcp_cardholder);
  }
  items.add_date_and_time(local_time_now());
  if (const ref<ko_string>& id = response.transaction_information->omnichannel_payment_id) {
    items.add(ko_c_rit_trx_ref_num, id->value);
  }
  items.add(ko_c_rit_original_trans_ref, original_payment_id);
  // Both receipts get the same lines; they differ only in the items that each may show.
  return items.print(terminal, crf_definition(refund_lines, refund_lines, {}, ""));
}

}  // namespace kolt
