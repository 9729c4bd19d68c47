/*
 * Builds the text forms of the loyalty objects and copies an item so that its discounts, coupons
 * and product info can change apart from the original.
 */
#include "data/loyalty.h"

using namespace kolt;

std::string ko_loyalty_coupon::to_string() const {
  return fmt::format("loyalty_coupon(value={} exponent={} coupon_id='{}' currency={} coupon_rejection_reason={})",
                     amount, exponent, id, currency, rejection_reason);
}

// The currency appears as the code found by currency_parameters, whereas a coupon prints the bare
// number of its currency.
std::string ko_loyalty_discount::to_string() const {
  return fmt::format("loyalty_discount(amount={} currency={} exponent={} discount_description={})", value,
                     currency_parameters(currency).code, exponent, discount_description);
}

std::string ko_loyalty_item::to_string() const {
  return fmt::format(
      "loyalty_item(item_id='{}' prod_description='{}' amount={} item_quantity={} amount_total={} loyalty_discounts={} "
      "loyalty_coupons={} display_product_info={})",
      item_id, prod_description, amount, item_quantity, amount_total, loyalty_discounts, loyalty_coupons,
      display_product_info);
}

// Copying *this copies the references, so the new item at first points to the same parts. The
// lists and the product info are then replaced by copies; the amounts and the quantity stay
// shared, and a change to one of them shows in both items.
ref<ko_loyalty_item> ko_loyalty_item::copy() const {
  auto result = make<ko_loyalty_item>(*this);
  result->loyalty_discounts = loyalty_discounts.deep_copy();
  result->loyalty_coupons = loyalty_coupons.deep_copy();
  // The product info may be null, and dereferencing it then would be invalid; the copy keeps the
  // null.
  if (display_product_info) result->display_product_info = make<ko_display_product_info>(*display_product_info);
  return result;
}

std::string ko_loyalty_information::to_string() const {
  return fmt::format("loyalty_information(loyalty_info_type='{}' loyalty_function_type={} value={} loyalty_number={})",
                     loyalty_info_type, loyalty_function_type, value, loyalty_number);
}
