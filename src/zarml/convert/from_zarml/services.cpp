// Value-added services: checkout, loyalty programmes, mobile top-up and the terminal's other applications.
#include "data/loyalty.h"
#include "data/mobile_topup.h"
#include "data/vas.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/protocol/messages/admin.h"
#include "zarml/protocol/messages/financial.h"
#include "zarml/protocol/messages/non_financial.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

// Null for an absent list element, an empty list for an empty one.
template <class List>
ref<ko_list> read_only_list_of(const std::optional<List>& wire, auto convert) {
  return wire ? read_only(list_from(wire->items, convert)) : nullptr;
}

// Of a coupon that the terminal reports, the application gets only the id.
ref<ko_loyalty_coupon> coupon_of(const p_zm_loyalty_coupon& wire) {
  auto coupon = make<ko_loyalty_coupon>();
  coupon->id = required(value_of(wire.coupon_id));
  return coupon;
}

ref<ko_loyalty_discount> discount_of(const p_zm_loyalty_discount& wire) {
  auto discount = make<ko_loyalty_discount>();
  discount->value = required(wire.value);
  if (wire.currency) discount->currency = currency_with_code(*wire.currency);
  if (wire.exponent) discount->exponent = int32_of(wire.exponent);
  discount->discount_description = value_of(wire.discount_description);
  return discount;
}

ref<ko_loyalty_item> loyalty_item_of(const p_zm_loyalty_item& wire) {
  auto item = make<ko_loyalty_item>();
  item->item_id = value_of(wire.item_id);
  item->prod_description = value_of(wire.prod_description);
  item->amount = amount_of(wire.amount);
  item->item_quantity = item_quantity_of(wire.item_quantity);
  item->amount_total = amount_of(wire.amount_total);
  item->loyalty_discounts = read_only_list_of(wire.loyalty_discount_list, discount_of);
  item->loyalty_coupons = read_only_list_of(wire.loyalty_coupon_list, coupon_of);
  return item;
}

ref<ko_loyalty_information> loyalty_information_of(const p_zm_loyalty_information& wire) {
  auto information = make<ko_loyalty_information>();
  information->value = binary_of(wire.value);
  information->loyalty_info_type = required(value_of(wire.loyalty_info_type));
  if (wire.loyalty_function_type) {
    information->loyalty_function_type = p_c_zm_loyalty_function_type.p2t(wire.loyalty_function_type);
  }
  information->loyalty_number = binary_of(wire.loyalty_number);
  return information;
}

ref<ko_vas_information_list> vas_list_of(const p_zm_vas_information_list& wire) {
  const auto type_of = [](const p_zm_vas_information& information) {
    return make<ko_integer>(p_c_zm_vas_info_type.p2t(information.vas_info_type));
  };
  auto list = make<ko_vas_information_list>();
  list->vas_info_list_type = p_c_zm_vas_info_list_type.p2tiv(wire.vas_info_list_type);
  list->vas_information = read_only(map_from(wire.vas_information, type_of));
  return list;
}

ref<ko_list> vas_lists_of(const std::vector<p_zm_vas_information_list>& wire) {
  return read_only_list_if_any(wire, vas_list_of);
}

ref<ko_vas_checkout_information> checkout_information_of(const p_zm_vas_checkout_information& wire) {
  auto information = make<ko_vas_checkout_information>();
  if (wire.provide_basket_flag) information->provide_basket = value_of(wire.provide_basket_flag);
  information->loyalty_coupons = read_only_list_of(wire.loyalty_coupon_list, coupon_of);
  information->loyalty_information = read_only_list_of(wire.loyalty_information_list, loyalty_information_of);
  information->vas_information_list = vas_lists_of(wire.vas_information_list);
  return information;
}

ref<ko_mobile_topup_value> topup_value_of(const p_zm_mobile_topup_value& wire) {
  auto value = make<ko_mobile_topup_value>();
  value->issuer_name = value_of(wire.issuer_name);
  value->card_ref = value_of(wire.card_ref);
  value->app_expiration_date = value_of(wire.app_expiration_date);
  for (const p_zm_amount& amount : wire.amount) value->amount.add(amount_of(std::optional(amount)));
  return value;
}

template <class Record>
ref<ko_mobile_topup_data> topup_data_of(const Record& wire) {
  auto data = make<ko_mobile_topup_data>();
  if constexpr (requires { wire.mobile_topup_data; }) {
    if (const auto& bought = wire.mobile_topup_data) {
      data->brand_name = value_of(bought->brand_name);
      data->mobile_topup_serial_number = value_of(bought->mobile_topup_serial_number);
      data->mobile_topup_refill_code = value_of(bought->mobile_topup_refill_code);
      data->card_expiry_date = value_of(bought->card_expiry_date);
    }
  }
  data->print_data = print_data_of(wire.print_data);
  return data;
}

}  // namespace

ref<object> read_finish_checkout_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_finish_checkout>(document);
  return checkout_information_of(required(wire.vas_checkout_information));
}

ref<ko_vas_checkout_information> read_vas_info_notification(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_notification_vas_info>(document);
  return checkout_information_of(required(wire.vas_checkout_information));
}

ref<object> read_provide_loyalty_basket_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_provide_loyalty_basket>(document);
  return required(read_only_list_of(wire.loyalty_basket, loyalty_item_of));
}

ref<object> read_provide_vas_result_answer(terminal_data&, const s_p_xml_node& document) {
  auto result = make<ko_vas_result>();
  result->vas_information_list = vas_lists_of(from_xml<p_zm_response_provide_vas_result>(document).items);
  return result;
}

ref<object> read_mobile_topup_issuer_info_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_mobile_topup_issuer_info>(document);
  const auto values = items_of(wire.mobile_topup_value_list);
  return values.empty() ? nullptr : list_from(values, topup_value_of);
}

ref<object> read_mobile_topup_answer(terminal_data&, const s_p_xml_node& document) {
  switch (classify(document).function) {
    case zm_function_mobile_topup_purchase:
      return topup_data_of(from_xml<p_zm_response_mobile_topup_purchase>(document));
    case zm_function_mobile_topup_reversal:
      return topup_data_of(from_xml<p_zm_response_mobile_topup_reversal>(document));
    default:
      fail(ko_c_rc_api_invalid_answer);
  }
}

ref<ko_third_party_app_payload> read_third_party_app_data_notification(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_notification_third_party_app_data>(document);
  const p_zm_third_party_app_payload& sent = required(wire.third_party_app_payload);
  auto payload = make<ko_third_party_app_payload>();
  payload->third_party_app_id = p_c_zm_third_party_app_id.p2t(sent.third_party_app_id);
  payload->data = value_of(sent.value);
  return payload;
}

}  // namespace kolt
