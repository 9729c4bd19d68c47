/*
 * Turns baskets, coupons, loyalty data and shop items into protocol elements, and builds the two
 * loyalty requests from them. Small converters for a quantity, an item and a picture are handed to
 * convert_each and if_given, so one bad value deep in a list fails the whole request. The elements
 * for baskets, coupons and loyalty information are also used by the transaction builders. Nothing
 * is kept between calls, but converting binary data marks the application's own string as binary.
 */
#include "zarml/convert/to_zarml/loyalty.h"

#include "zarml/convert/to_zarml/requests.h"
#include "zarml/convert/to_zarml/values.h"
#include "zarml/protocol/messages/non_financial.h"

namespace kolt {
namespace {

using namespace to_zarml;

p_zm_item_quantity quantity_of(const ko_item_quantity& quantity) {
  // Quantity and exponent go out as two separate numbers, unscaled; a negative exponent is refused
  // rather than turned into a multiplication.
  require(quantity.exponent >= 0);
  return {
      .value{quantity.quantity}, .item_quantity_type{value_of(quantity.quantity_type)}, .exponent{quantity.exponent}};
}

p_zm_item item_of(const ko_basket_item& item) {
  return {.item_auth_result{value_of(item.auth_result)},
          .item_id{value_of(item.item_id)},
          .prod_description{value_of(item.prod_description)},
          .loyalty_id{value_of(item.loyalty_id)},
          .amount{if_given(item.amount, amount_as<p_zm_amount>)},
          .amount_total{if_given(item.amount_total, amount_as<p_zm_amount_total>)},
          .amount_discount{if_given(item.amount_discount, discount_of)},
          .amount_gross{if_given(item.amount_gross, amount_as<p_zm_amount_gross>)},
          .unit_amount_gross{if_given(item.unit_amount_gross, amount_as<p_zm_unit_amount_gross>)},
          .unit_amount_discount{if_given(item.unit_amount_discount, amount_as<p_zm_unit_amount_discount>)},
          .amount_tax{if_given(item.amount_tax, amount_as<p_zm_amount_tax>)},
          .item_quantity{if_given(item.item_quantity, quantity_of)},
          .petrol_pump_number{value_of(item.petrol_pump_number)}};
}

p_zm_display_product_info product_info_of(const ko_display_product_info& info) {
  // bytes_of also changes the application's string, which logs show as hexadecimal from then on.
  // The format goes straight to t2p, so 0 is not taken as left out. Red 255, green 128, blue 0
  // becomes "FF8000".
  return {.value{bytes_of(info.image_data)},
          .image_file_format{p_c_zm_image_file_format.t2p(info.image_file_format)},
          .image_width{info.image_file_width},
          .image_height{info.image_file_height},
          .product_display_name{value_of(info.product_display_name)},
          .background_color{color_of(info.background_color)}};
}

// Discounts and coupons are the terminal's to add; they never go back to it.
p_zm_loyalty_item loyalty_item_of(const ko_loyalty_item& item) {
  return {.item_id{value_of(item.item_id)},
          .prod_description{value_of(item.prod_description)},
          .amount{if_given(item.amount, amount_as<p_zm_amount>)},
          .item_quantity{if_given(item.item_quantity, quantity_of)},
          .amount_total{if_given(item.amount_total, amount_as<p_zm_amount_total>)},
          .display_product_info{if_given(item.display_product_info, product_info_of)}};
}

}  // namespace

std::optional<p_zm_basket> to_zarml::basket_of(const ref<ko_basket>& basket) {
  if (!basket) return std::nullopt;
  p_zm_basket element{.items{convert_each(basket->items, item_of)},
                      .loyalty_auth_result{value_of(basket->loyalty_auth_result)}};
  // The authorisation result goes down with an empty basket: without items it is not sent on its
  // own.
  if (element.items.empty()) return std::nullopt;
  return element;
}

p_zm_loyalty_coupon to_zarml::coupon_of(const ko_loyalty_coupon& coupon) {
  // Amount and exponent are each optional here, unlike in amount_as, while the currency is looked
  // up in every case.
  return {.value{value_of(coupon.amount)},
          .coupon_id{value_of(coupon.id)},
          .currency{currency_parameters(coupon.currency).code},
          .exponent{value_of(coupon.exponent)},
          .coupon_rejection_reason{wire_form(p_c_zm_coupon_rejection_reason, coupon.rejection_reason)}};
}

// Function type and number are only ever reported by the terminal.
p_zm_loyalty_information to_zarml::loyalty_information_of(const ko_loyalty_information& information) {
  return {.value{bytes_of(information.value)}, .loyalty_info_type{value_of(information.loyalty_info_type)}};
}

zarml_message loyalty_data_request(const loyalty_data_arguments& arguments) {
  const p_zm_loyalty_data data{.value{value_of(arguments.data)},
                               .loyalty_data_type{value_of(arguments.data_type)},
                               .loyalty_function_type{p_c_zm_loyalty_function_type.t2p(arguments.function_type)}};
  // This flag is sent in every case: undefined becomes false, where flag_of would leave it absent.
  return p_zm_request_loyalty_data{.loyalty_data{data}, .retain_card_flag{arguments.retain_card == ko_c_bool_true}};
}

zarml_message provide_loyalty_basket_request(const list_of<ko_loyalty_item>& items) {
  const traced scope;
  require(items.get());
  p_zm_request_provide_loyalty_basket request;
  // A null list was refused above, but an empty one passes: emplace creates the basket first, so
  // the request then carries a basket without items.
  request.loyalty_basket.emplace().items = convert_each(items, loyalty_item_of);
  return request;
}

}  // namespace kolt
