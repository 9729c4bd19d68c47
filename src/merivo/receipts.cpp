/*
 * Builds the printed receipts on the terminal's side, from a finished response or from the kind of
 * a shift request. Both functions work alike: they collect items in a gateway_receipts, choose a
 * layout and have the items printed in it. A transaction uses the predefined layout for both
 * parties, while a shift receipt lays out its own lines from the constants below and is for the
 * merchant only. Both need settings with a Merivo terminal id.
 */
#include "merivo/receipts.h"

#include "backend/terminal_settings.h"
#include "core/time_text.h"
#include "gateway/conversions.h"
#include "platform/calendar.h"
#include "receipt/definition.h"
#include "receipt/predefined.h"

namespace kolt {
namespace {

using receipt::crf_empty_line;
using receipt::crf_field;
using receipt::crf_line;
using receipt::crf_text;

// Returns a std::array by value, because a function cannot return a plain array. The label stands
// on the left and the field at the right edge of the same line.
constexpr std::array<receipt::element, 2> labelled(const char* label, ko_c_receipt_field field) {
  return {crf_text(label), crf_field(field, ko_c_align_right)};
}

constexpr receipt::element date_and_time[] = {crf_field(ko_c_field_date), crf_field(ko_c_field_time, ko_c_align_right)};
constexpr auto attendant = labelled("Attendant-Id: ", ko_c_field_user_id);
constexpr auto cash_register = labelled("ECR-Id: ", ko_c_field_pos_id);
constexpr auto merivo_terminal = labelled("Trm-Id: ", ko_c_field_trm_id);
constexpr auto activation = labelled("Act-Id: ", ko_c_field_act_id);

// Types other than a credit and a cancelled reservation are printed as a purchase, a reservation
// among them.
ko_c_receipt_type sm_mv_cm2k_convert_receipt_type(int32_t transaction_type) {
  if (transaction_type == ko_c_tt_credit) return ko_c_rt_credit;
  return transaction_type == ko_c_tt_cancel_reservation ? ko_c_rt_reversal : ko_c_rt_purchase;
}

}  // namespace

// Amount, card data and time are optional and are left out when null. The response's
// transaction_information is not, as it is read without a check.
ref<ko_print_data> transaction_receipts(const terminal_data& terminal, const ko_transaction_response& response,
                                        const std::string& transaction_id) {
  gateway_receipts items(sm_mv_cm2k_convert_receipt_type(response.type));
  if (response.amount) items.add_amount(*response.amount);
  if (const ref<ko_card_data>& card = response.card_data) {
    if (card->brand_name) items.add(ko_c_rit_brand_name, card->brand_name->value);
    if (card->card_expiry_date) {
      // Month and two digits of the year: December 2027 becomes 12/27.
      items.add(ko_c_rit_card_expiry_date, format_time("%m/%y", card->card_expiry_date->value));
    }
    if (card->card_number_printable) {
      items.add(ko_c_rit_card_number_printable_cardholder, card->card_number_printable->value);
    }
  }
  if (const ref<ko_timedate>& time = response.transaction_information->time_stamp) items.add_date_and_time(time->value);
  items.add(ko_c_rit_trx_seq_cnt, transaction_id);
  items.add(ko_c_rit_trm_id, terminal.settings->merivo_terminal_id->value);

  // A copy, so that the change below does not reach other users of normal_definition.
  ko_receipt_definition layout = receipt::normal_definition;
  layout.not_available = "";
  return items.print(terminal, layout);
}

// Meant for three kinds only: whatever is neither a balance nor an activate gets the title of a
// deactivation.
ref<ko_print_data> shift_receipt(const terminal_data& terminal, ko_c_request_kind kind) {
  gateway_receipts items(ko_c_rt_purchase);
  // An item for the cardholder would give them a slip, with no line but a terminal's receipt header.
  items.add_date_and_time(local_time_now(), ko_c_rcp_merchant);
  items.add(ko_c_rit_trm_id, terminal.settings->merivo_terminal_id->value, ko_c_rcp_merchant);
  // Added for every kind, though only the lines of an activate or deactivate include the
  // activation's element.
  items.add(ko_c_rit_act_id, "0", ko_c_rcp_merchant);

  const receipt::element title[] = {crf_text(kind == ko_c_rk_balance    ? "Balance OK"
                                             : kind == ko_c_rk_activate ? "*** Terminal activation ***"
                                                                        : "*** Trm deactivation ***",
                                             ko_c_align_center)};
  // These four lines open every shift receipt. A balance adds three, which makes seven, and the
  // others add two.
  std::vector<receipt::line> lines{crf_empty_line(), crf_line(title), crf_empty_line(), crf_line(date_and_time)};
  if (kind == ko_c_rk_balance) {
    lines.insert(lines.end(), {crf_line(attendant), crf_line(cash_register), crf_line(merivo_terminal)});
  } else {
    lines.insert(lines.end(), {crf_line(merivo_terminal), crf_line(activation)});
  }
  return items.print(terminal, receipt::crf_definition({}, lines, {}, ""));
}

}  // namespace kolt
