/*
 * Builds the requests and notifications around a transaction: its start, early card reading,
 * balance, commit, cancel and amount adjustment. For a start, the type's record is looked up and
 * its build function called, which comes back here: selected_fields works out a bit set from
 * record and guides, and transaction_data_of copies what those bits allow and checks the required
 * references. The other builders need no record and choose their fields themselves. Init and
 * balance inquiry take language and card from the terminal's properties, read anew at each call.
 */
#include "zarml/convert/to_zarml/transaction.h"

#include "data/transaction_references.h"
#include "zarml/convert/to_zarml/dialog.h"
#include "zarml/convert/to_zarml/requests.h"
#include "zarml/protocol/messages/financial.h"
#include "zarml/protocol/messages/non_financial.h"

namespace kolt {
namespace {

using namespace to_zarml;
using namespace transaction_field;

void set_token_pan(p_zm_transaction_data& to, const ko_transaction_data& from) {
  // The token and its type are copied as a pair under one bit. A type of 0 stays absent; another
  // number without a wire form fails the request.
  to.token_pan = value_of(from.token_pan);
  to.token_pan_type = wire_form(p_c_zm_token_pan_type, from.token_pan_type);
}

p_zm_transaction_data selected_data(const ko_transaction_data& from, uint32_t selected) {
  p_zm_transaction_data to;
  // The fields down to age_to_check are copied whatever the type selects. That includes
  // acq_trans_ref, whose bit therefore matters only among the required fields.
  to.ecr_seq_counter = value_of(from.ecr_seq_counter);
  to.acq_trans_ref = zarn_trx_ref_parse_acqtransref(from);
  to.cvc2 = value_of(from.cvc2);
  to.app_expiration_date = value_of(from.app_expiration_date);
  to.installment_allowed = flag_of(from.installment_allowed);
  to.deferred_auth_ind = flag_of(from.deferred_auth_ind);
  to.age_to_check = value_of(from.age_to_check);
  if (selected & dcc_allowed) to.dcc_allowed = flag_of(from.dcc_allowed);
  if (selected & partial_approval_allowed) to.partial_approval_allowed = flag_of(from.partial_approval_allowed);
  if (selected & tip_allowed) to.tip_allowed = flag_of(from.tip_allowed);
  if (selected & trans_ref) to.trans_ref = zarn_trx_ref_parse_transref(from);
  if (selected & trx_original_date) to.trx_original_date = value_of(from.trx_original_date);
  if (selected & trans_seq) to.trans_seq = zarn_trx_ref_parse_transseq(from);
  if (selected & phone_auth_code) to.phone_auth_code = value_of(from.phone_auth_code);
  if (selected & card_ref) to.card_ref = value_of(from.card_ref);
  if (selected & trm_trans_ref) to.trm_trans_ref = zarn_trx_ref_parse_trmtransref(from);
  if (selected & acq_id) to.acq_id = zarn_trx_ref_parse_acqid(from);
  if (selected & multi_currency_flag) to.multi_currency_flag = flag_of(from.multi_currency_flag);
  if (selected & dvq) to.dvq_mode = wire_form(p_c_zm_dvq_mode, from.dvq_mode);
  // Must follow the line that sets the mode: the delay is sent only with a mode. If dvq is not
  // selected, or the mode given is 0, dvq_mode is empty and the delay is dropped.
  if (to.dvq_mode) to.dvq_clearing_delay = from.dvq_clearing_delay;
  if (selected & transaction_reason) {
    to.transaction_reason = wire_form(p_c_zm_transaction_reason, from.transaction_reason);
  }
  // One bit stands for two fields, the allowed accounts and the authorisation code, so a type
  // sends both or neither.
  if (selected & account) {
    to.allowed_accounts = value_of(from.allowed_accounts);
    to.auth_code = value_of(from.auth_code);
  }
  if (selected & token_pan) set_token_pan(to, from);
  return to;
}

// A card that was read earlier, named in place of reading it again.
p_zm_transaction_data referenced_card(const ko_transaction_data& data) {
  return {.card_ref{value_of(data.card_ref)},
          .cvc2{value_of(data.cvc2)},
          .app_expiration_date{value_of(data.app_expiration_date)}};
}

}  // namespace

uint32_t to_zarml::selected_fields(const transaction_fields& fields, const terminal_data& terminal) {
  // Required fields count as sent, so a record need not list them twice. They must be in the set,
  // or transaction_data_of would find them empty and refuse a correct request.
  uint32_t selected = fields.sent | fields.required;
  if (terminal.has_guide(ko_c_guide_banking)) selected |= fields.with_banking_guide;
  if (terminal.has_guide(ko_c_guide_unattended)) selected |= fields.with_unattended_guide;
  // Removal comes after all additions, so it wins over the record. A purchase selects dcc_allowed,
  // partial_approval_allowed and tip_allowed; without the gastro guide the tip bit and amount_tip
  // go, and the other two stay.
  if (!terminal.has_guide(ko_c_guide_gastro)) selected &= ~(tip_allowed | amount_tip);
  if (!terminal.has_guide(ko_c_guide_austrian_use_cases)) selected &= ~dvq;
  return selected;
}

std::optional<p_zm_transaction_data> to_zarml::transaction_data_of(const ref<ko_transaction_data>& data,
                                                                   uint32_t selected, uint32_t required) {
  auto element = if_given(data, [selected](const auto& given) { return selected_data(given, selected); });
  // The checks look at the converted element, not at the application's object, so a reference that
  // converts to nothing counts as absent. With null data there is no element and each required
  // reference fails. A required amount_other is checked in build, as it is not part of this
  // element.
  if (required & trans_seq) require(element && element->trans_seq);
  if (required & trm_trans_ref) require(element && element->trm_trans_ref);
  if (required & acq_id) require(element && element->acq_id);
  if (required & acq_trans_ref) require(element && element->acq_trans_ref);
  return element;
}

p_zm_merchant_option to_zarml::merchant_option_of(const ko_merchant_option& option) {
  // Option value and type are both mandatory: a null value object fails, and the type goes to t2p
  // even when it is 0.
  return {.value{required_object(option.value).value},
          .merchant_option_type{p_c_zm_merchant_option_type.t2p(option.type)}};
}

p_zm_sub_transaction to_zarml::sub_transaction_of(const ko_sub_transaction& part) {
  // Function and amount must be given; rate and rate exponent may be absent.
  return {.function{p_c_zm_transaction_type.t2p(part.function)},
          .amount{amount_as<p_zm_amount>(required_object(part.amount))},
          .rate{value_of(part.rate)},
          .rate_exponent{value_of(part.rate_exponent)}};
}

zarml_message transaction_request(const terminal_data& terminal, const transaction_arguments& arguments) {
  const traced scope;
  const transaction_type_row* row = find_transaction_type(arguments.type);
  // An unknown type is refused here, before the arguments are completed to a whole request and
  // before the record is used.
  require(row);
  return row->build_request(*row, terminal, *arguments.whole_request(terminal));
}

zarml_message init_transaction_request(const terminal_data& terminal, const init_transaction_arguments& arguments) {
  const traced scope;
  p_zm_request_init_transaction request{.amount{if_given(arguments.amount, amount_as<p_zm_amount>)},
                                        .display_amount_flag{flag_of(arguments.display_amount)},
                                        .function_hint{wire_form(p_c_zm_function_hint, arguments.function_hint)}};
  if (const auto data = terminal.properties.get(&terminal_properties::transaction_data)) {
    request.language = value_of(data->language);
    // The card data are sent only for a card reference or a choice of accounts; a security code or
    // expiry date alone does not bring them in.
    if (data->card_ref || data->allowed_accounts) {
      request.transaction_data = referenced_card(*data);
      request.transaction_data->allowed_accounts = value_of(data->allowed_accounts);
      // The expiry date describes the referenced card. With accounts given but no card reference
      // there is no such card, so the date is taken out again.
      if (!data->card_ref) request.transaction_data->app_expiration_date.reset();
    }
  }
  if (const auto& dialog = arguments.dialog) {
    request.resource_data = resource_data_of(*dialog);
    // Comes after the properties so that the dialog's language wins. A dialog without one leaves
    // the language of the properties in place.
    if (dialog->language) request.language = dialog->language->value;
    set_items(request.resource_parameter_list, resource_parameters_of(*dialog));
  }
  return request;
}

zarml_message balance_inquiry_request(const terminal_data& terminal) {
  const traced scope;
  p_zm_request_balance_inquiry request;
  if (const auto data = terminal.properties.get(&terminal_properties::transaction_data)) {
    request.language = value_of(data->language);
    // The token travels only alongside a card reference: a token without one leaves the
    // transaction data absent. emplace returns the new element, which set_token_pan then
    // completes.
    if (data->card_ref) set_token_pan(request.transaction_data.emplace(referenced_card(*data)), *data);
  }
  return request;
}

zarml_message commit_request(const commit_amount_arguments& arguments) {
  // Without an amount the commit is still sent, just with no amount in it.
  return p_zm_request_commit{.amount{if_given(arguments.amount, amount_as<p_zm_amount>)}};
}

zarml_message cancel_notification(const cancel_arguments& arguments) {
  // Both flags have three states: true and false are sent, undefined leaves the flag out.
  return p_zm_notification_cancel{.retain_card_flag{flag_of(arguments.retain_card)},
                                  .silent_flag{flag_of(arguments.silent)}};
}

zarml_message amt_adjustment_notification(const amt_adjustment_arguments& arguments) {
  const traced scope;
  // The new amount is mandatory and a null one fails the call; the discount is optional.
  p_zm_notification_amt_adjustment notification{.amount{amount_as<p_zm_amount>(required_object(arguments.amount))},
                                                .amount_discount{if_given(arguments.discount, discount_of)}};
  set_items(notification.loyalty_coupon_list, convert_each(arguments.coupons, coupon_of));
  // Unlike the coupons, this list is sent even when it is empty.
  if (arguments.loyalty_information) {
    // A null list leaves the element absent, so null and empty lead to different messages.
    notification.loyalty_information_list.emplace().items =
        convert_each(arguments.loyalty_information, loyalty_information_of);
  }
  return notification;
}

}  // namespace kolt
