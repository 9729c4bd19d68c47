// The answers to transactions, to their commit or rollback, and to the question what became of the last one.
#include "data/error.h"
#include "data/responses.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/convert/from_zarml/transaction_information.h"
#include "zarml/protocol/messages/financial.h"
#include "zarml/protocol/messages/non_financial.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

// A transaction's response gets every part that the record of its answer has. The amount and the transaction
// information are required, the others optional. These are the exceptions.
enum exception_to_rule : uint32_t {
  amount_optional = 1 << 0,
  saldo_required = 1 << 1,
  tip_ignored = 1 << 2,
  tip_with_gastro_guide = 1 << 3,
  additional_info_ignored = 1 << 4,
  // The receipt gets a line to sign on, when the terminal asks for a signature and has not made one.
  cardholder_signs = 1 << 5,
  merchant_signs = 1 << 6,
};

ref<ko_amount_dcc> amount_dcc_of(const std::optional<p_zm_amount_dcc>& wire) {
  if (!wire) return nullptr;
  auto amount = amount_of<ko_amount_dcc>(wire);
  // A rate with many decimals outgrows 32 bits. What was charged is known without it.
  amount->rate = int32_or_zero(required(wire->rate));
  amount->rate_exponent = natural_of(wire->rate_exponent);
  amount->markup = int32_or_zero(required(wire->markup));
  amount->markup_exponent = natural_of(wire->markup_exponent);
  amount->rate_regulated = int32_or_zero(wire->rate_regulated);
  amount->rate_exponent_regulated = natural_of(wire->rate_exponent_regulated.value_or(0));
  amount->markup_regulated = int32_or_zero(wire->markup_regulated);
  amount->markup_exponent_regulated = natural_of(wire->markup_exponent_regulated.value_or(0));
  return amount;
}

ref<ko_map> additional_info_of(const std::optional<p_zm_additional_info_list>& wire) {
  if (!wire) return nullptr;
  return read_only(map_from(wire->items, [](const auto& item) { return value_of(item.item_textcode); }));
}

void add_signature_line(ko_print_data& print_data, ko_c_recipient recipient) {
  const auto receipts = print_data.receipt_items.elements();
  for (const auto& receipt : receipts) {
    for (const auto& item : receipt->receipt_item.elements()) {
      if (item->receipt_item_type == ko_c_rit_signature_line) return;
    }
  }
  for (const auto& receipt : receipts) {
    auto line = make<ko_receipt_item>();
    line->receipt_item_type = ko_c_rit_signature_line;
    line->recipient = recipient;
    line->value = make<ko_string>("1");
    receipt->receipt_item.add(std::move(line));
  }
}

ref<ko_print_data> formatted_print_data_of(terminal_data& terminal, const std::optional<p_zm_print_data>& wire,
                                           const ko_transaction_information& information, uint32_t exceptions) {
  if (!wire) return nullptr;
  auto print_data = print_data_of(wire);
  // Whoever signs, the other one keeps the signed receipt.
  const bool verified_by_signature = information.cvm == ko_c_cvm_signature || information.cvm == ko_c_cvm_pin_signature;
  if (exceptions & cardholder_signs && verified_by_signature) {
    add_signature_line(*print_data, ko_c_rcp_merchant);
  }
  if (exceptions & merchant_signs && information.merchant_action == ko_c_ma_signature) {
    add_signature_line(*print_data, ko_c_rcp_cardholder);
  }
  terminal.format_receipts(*print_data);
  return print_data;
}

template <class Record>
ref<ko_transaction_response> response_of(terminal_data& terminal, const s_p_xml_node& node, int32_t type,
                                         uint32_t exceptions) {
  const traced scope;
  const auto wire = from_xml<Record>(node);
  auto response = make<ko_transaction_response>();
  response->type = type;
  if constexpr (requires { wire.amount; }) {
    require(wire.amount || exceptions & amount_optional);
    response->amount = amount_of(wire.amount);
  }
  if constexpr (requires { wire.amount_saldo; }) {
    require(wire.amount_saldo || !(exceptions & saldo_required));
    response->amount_saldo = amount_of(wire.amount_saldo);
  }
  if constexpr (requires { wire.amount_tip; }) {
    const bool ignored =
        exceptions & tip_ignored || (exceptions & tip_with_gastro_guide && !terminal.has_guide(ko_c_guide_gastro));
    if (!ignored) response->amount_tip = amount_of(wire.amount_tip);
  }
  if constexpr (requires { wire.amount_other; }) response->amount_other = amount_of(wire.amount_other);
  if constexpr (requires { wire.amount_due; }) response->amount_due = amount_of(wire.amount_due);
  if constexpr (requires { wire.amount_surcharge; }) response->amount_surcharge = amount_of(wire.amount_surcharge);
  if constexpr (requires { wire.loyalty_cashback_amount; }) {
    response->amount_loyalty_cashback = amount_of(wire.loyalty_cashback_amount);
  }
  if constexpr (requires { wire.amount_dcc; }) response->amount_dcc = amount_dcc_of(wire.amount_dcc);
  if constexpr (requires { wire.dcc_disclaimer; }) response->dcc_disclaimer = value_of(wire.dcc_disclaimer);
  if constexpr (requires { wire.card_data; }) response->card_data = card_data_of(wire.card_data);
  if constexpr (requires { wire.basket; }) response->basket = basket_of(wire.basket);
  if constexpr (requires { wire.additional_info_list; }) {
    if (!(exceptions & additional_info_ignored)) {
      response->additional_info = additional_info_of(wire.additional_info_list);
    }
  }
  auto information = required(transaction_information_of(terminal, wire.transaction_information, response->card_data));
  information->zarn_trx_ref_num = zarn_reference_of(terminal, *wire.transaction_information);
  response->transaction_information = information;
  // Last, so that the application's formatter sees no receipt of an answer that is then refused.
  response->print_data = formatted_print_data_of(terminal, wire.print_data, *information, exceptions);
  return response;
}

struct answer_row {
  int32_t type;
  decltype(&response_of<p_zm_response_purchase>) read;
  uint32_t exceptions = 0;
};

constexpr answer_row answer_rows[] = {
    {ko_c_tt_purchase, response_of<p_zm_response_purchase>, tip_with_gastro_guide | cardholder_signs},
    {ko_c_tt_credit, response_of<p_zm_response_credit>, amount_optional | additional_info_ignored | merchant_signs},
    {ko_c_tt_reversal, response_of<p_zm_response_reversal>, amount_optional},
    {ko_c_tt_pre_authorization, response_of<p_zm_response_pre_authorization>},
    {ko_c_tt_finalize_purchase, response_of<p_zm_response_finalize_purchase>},
    {ko_c_tt_debt_recovery, response_of<p_zm_response_debt_recovery>},
    {ko_c_tt_cash_advance, response_of<p_zm_response_cash_advance>},
    {ko_c_tt_purchase_forced_acceptance, response_of<p_zm_response_purchase_forced_acceptance>, tip_ignored},
    {ko_c_tt_purchase_with_cashback, response_of<p_zm_response_purchase_with_cashback>, cardholder_signs},
    {ko_c_tt_purchase_phone_authorized, response_of<p_zm_response_purchase_phone_authorized>,
     tip_ignored | cardholder_signs},
    {ko_c_tt_purchase_phone_ordered, response_of<p_zm_response_purchase_phone_ordered>},
    {ko_c_tt_purchase_mail_ordered, response_of<p_zm_response_purchase_mail_ordered>},
    {ko_c_tt_account_verification, response_of<p_zm_response_account_verification>},
    {ko_c_tt_giro, response_of<p_zm_response_giro>},
    {ko_c_tt_combined, response_of<p_zm_response_combined>},
    {ko_c_tt_authorize_credit, response_of<p_zm_response_authorize_credit>},
    {ko_c_tt_authorize_deposit, response_of<p_zm_response_authorize_deposit>},
    {ko_c_tt_reservation, response_of<p_zm_response_reservation>},
    {ko_c_tt_adjust_reservation, response_of<p_zm_response_adjust_reservation>},
    {ko_c_tt_cancel_reservation, response_of<p_zm_response_cancel_reservation>},
    {ko_c_tt_purchase_reservation, response_of<p_zm_response_purchase_reservation>},
    {ko_c_tt_purchase_reservation_phone_authorized, response_of<p_zm_response_purchase_reservation_phone_authorized>},
    {ko_c_tt_load_voucher, response_of<p_zm_response_load_voucher>, saldo_required},
    {ko_c_tt_collect_points, response_of<p_zm_response_collect_points>, saldo_required},
    {ko_c_tt_funding, response_of<p_zm_response_funding>},
    {ko_c_tt_refunding, response_of<p_zm_response_refunding>, amount_optional},
    {ko_c_tt_load, response_of<p_zm_response_load>, amount_optional},
    {ko_c_tt_unload, response_of<p_zm_response_unload>},
    {ko_c_tt_activate_card, response_of<p_zm_response_activate_card>},
};

// On the wire a type of transaction is spelled like its function.
const answer_row& row_of(const s_p_xml_node& answer) {
  const std::string* function = answer.find_attribute("Function");
  const int32_t type = function ? p_c_zm_transaction_type.p2tiv(*function) : ko_c_tt_undefined;
  for (const answer_row& row : answer_rows) {
    if (row.type == type) return row;
  }
  fail(ko_c_rc_api_invalid_answer);
}

}  // namespace

ref<object> read_transaction_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const answer_row& row = row_of(document);
  return row.read(terminal, document, row.type, row.exceptions);
}

ref<ko_transaction_response> read_deferred_auth_notification(terminal_data& terminal, const s_p_xml_node& document) {
  return response_of<p_zm_notification_deferred_auth>(terminal, document, ko_c_tt_purchase, 0);
}

ref<object> read_commit_answer(terminal_data& terminal, const s_p_xml_node& document) {
  if (!terminal.has_guide(ko_c_guide_unattended)) return nullptr;
  return print_data_of(from_xml<p_zm_response_commit>(document).print_data);
}

ref<object> read_rollback_answer(terminal_data&, const s_p_xml_node& document) {
  return print_data_of(from_xml<p_zm_response_rollback>(document).print_data);
}

ref<object> read_transaction_info_request_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const traced scope;
  const auto wire = from_xml<p_zm_response_transaction_info_request>(document);
  auto response = make<ko_transaction_info_request_response>();
  if (wire.last_status_receipt) {
    response->last_status_receipt = make<ko_print_data>();
    response->last_status_receipt->receipts = receipts_of(wire.last_status_receipt->receipt);
  }
  // The element has the attributes and children of the answer that it repeats.
  if (const s_p_xml_node* answer = document.find_child(p_zm_original_transaction_response::element_name)) {
    const p_zm_original_transaction_response& original = required(wire.original_transaction_response);
    const answer_row& row = row_of(*answer);
    response->transaction_type = row.type;
    if (p_c_zm_result_code.p2t(original.result_code) == ko_c_rc_ok) {
      response->outcome = p_c_zm_outcome.p2t(original.outcome);
      response->transaction_response = row.read(terminal, *answer, row.type, row.exceptions);
    } else {
      response->outcome = ko_c_o_failed;
      response->error = read_error_answer(terminal, *answer);
    }
  }
  return response;
}

}  // namespace kolt
