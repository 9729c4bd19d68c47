// How the request of a transaction type is filled; the table of types names `build` with each type's record.
#pragma once

#include "backend/terminal_data.h"
#include "data/transaction_request.h"
#include "zarml/convert/to_zarml/loyalty.h"
#include "zarml/convert/to_zarml/values.h"
#include "zarml/convert/transaction_types.h"
#include "zarml/protocol/elements/transaction.h"
#include "zarml/protocol/message.h"

namespace kolt::to_zarml {

// The set of transaction_field that a type sends with this terminal's guides.
uint32_t selected_fields(const transaction_fields& fields, const terminal_data& terminal);

// Nothing without data. Refuses data, or their absence, when that leaves out a required reference.
std::optional<p_zm_transaction_data> transaction_data_of(const ref<ko_transaction_data>& data, uint32_t selected,
                                                         uint32_t required);
p_zm_merchant_option merchant_option_of(const ko_merchant_option& option);
p_zm_sub_transaction sub_transaction_of(const ko_sub_transaction& part);

// What a type does not send is not looked at, so it cannot make the request fail.
template <class Message>
zarml_message build(const transaction_type_row& row, const terminal_data& terminal,
                    const ko_transaction_request& from) {
  const uint32_t selected = selected_fields(row.fields, terminal);
  const ref<ko_transaction_data>& data = from.transaction_data;
  Message to;
  to.transaction_data = transaction_data_of(data, selected, row.fields.required);
  if constexpr (requires { to.usr_id; }) to.usr_id = value_of(from.user_id);
  if constexpr (requires { to.amount; }) {
    require(from.amount || row.amount_optional);
    to.amount = if_given(from.amount, amount_as<p_zm_amount>);
  }
  if constexpr (requires { to.amount_tip; }) {
    if (selected & transaction_field::amount_tip) to.amount_tip = if_given(from.amount_tip, amount_as<p_zm_amount_tip>);
  }
  if constexpr (requires { to.amount_other; }) {
    require(from.amount_other || !(row.fields.required & transaction_field::amount_other));
    to.amount_other = if_given(from.amount_other, amount_as<p_zm_amount_other>);
  }
  if constexpr (requires { to.merchant_option_list; }) {
    if (selected & transaction_field::merchant_options) {
      set_items(to.merchant_option_list, convert_each(from.merchant_options, merchant_option_of));
    }
  }
  if constexpr (requires { to.customer_data; }) {
    set_items(to.customer_data, keyed_texts<p_zm_customer_data_item>(from.customer_data, p_c_zm_customer_data_type));
  }
  if constexpr (requires { to.additional_info_list; }) {
    set_items(to.additional_info_list, keyed_texts<p_zm_additional_info_item>(from.additional_info));
  }
  if constexpr (requires { to.basket; }) to.basket = basket_of(from.basket);
  if constexpr (requires { to.loyalty_coupon_list, to.amount_discount; }) {
    if (terminal.has_guide(ko_c_guide_value_added_services)) {
      set_items(to.loyalty_coupon_list, convert_each(from.loyalty_coupon_list, coupon_of));
      to.amount_discount = if_given(from.amount_discount, discount_of);
    }
  }
  if constexpr (requires { to.language; }) {
    if (data && terminal.has_guide(row.fields.language_guides)) to.language = value_of(data->language);
  }
  if constexpr (requires { to.retain_card_flag; }) {
    if (terminal.has_guide(ko_c_guide_unattended | ko_c_guide_petrol)) {
      to.retain_card_flag = from.retain_card == ko_c_bool_true;
    }
  }
  if constexpr (requires { to.sub_transaction_list; }) {
    if (data) set_items(to.sub_transaction_list, convert_each(data->sub_transactions, sub_transaction_of));
  }
  return to;
}

}  // namespace kolt::to_zarml
