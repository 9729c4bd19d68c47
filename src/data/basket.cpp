#include "data/basket.h"

using namespace kolt;

std::string ko_item_quantity::to_string() const {
  return fmt::format("item_quantity(quantity={} exponent={} quantity_type='{}')", quantity, exponent, quantity_type);
}

std::string ko_basket_item::to_string() const {
  return fmt::format(
      "basket_item( auth_result={} item_id='{}' loyalty_id='{}' amount={} amount_total={} amount_discount={} "
      "amount_tax={} amount_gross={} unit_amount_discount={} unit_amount_gross={} item_quantity={} "
      "prod_description='{}' petrol_pump_number={})",
      auth_result, item_id, loyalty_id, amount, amount_total, amount_discount, amount_tax, amount_gross,
      unit_amount_discount, unit_amount_gross, item_quantity, prod_description, petrol_pump_number);
}

std::string ko_basket::to_string() const {
  return fmt::format("basket( items={} loyalty_auth_result={})", items, loyalty_auth_result);
}

ref<ko_basket> ko_basket::copy() const {
  auto result = make<ko_basket>(*this);
  result->items = items.deep_copy();
  return result;
}

std::string ko_display_product_info::to_string() const {
  return fmt::format(
      "display_product_info(image_file_format={} image_file_width={} image_file_height={} image_data={} bytes "
      "background_color={:02x}{:02x}{:02x} product_display_name='{}')",
      image_file_format, image_file_width, image_file_height, byte_count(image_data), background_color.red,
      background_color.green, background_color.blue, product_display_name);
}
