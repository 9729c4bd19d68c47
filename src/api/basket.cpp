#include "data/basket.h"

#include "api/accessors.h"

using namespace kolt;

int32_t ko_item_quantity_create(ko_item_quantity** out) { return create(out); }
int32_t ko_item_quantity_get_quantity(ko_item_quantity* self, int32_t* out) { return get(self, &ko_item_quantity::quantity, out); }
int32_t ko_item_quantity_set_quantity(ko_item_quantity* self, int32_t value) { return set(self, &ko_item_quantity::quantity, value); }
int32_t ko_item_quantity_get_exponent(ko_item_quantity* self, int32_t* out) { return get(self, &ko_item_quantity::exponent, out); }
int32_t ko_item_quantity_set_exponent(ko_item_quantity* self, int32_t value) { return set(self, &ko_item_quantity::exponent, value); }
int32_t ko_item_quantity_get_quantity_type(ko_item_quantity* self, ko_string** out) { return get(self, &ko_item_quantity::quantity_type, out); }
int32_t ko_item_quantity_set_type(ko_item_quantity* self, ko_string* value) { return set(self, &ko_item_quantity::quantity_type, value); }

int32_t ko_basket_item_create(ko_basket_item** out) { return create(out); }
int32_t ko_basket_item_copy(ko_basket_item** out, ko_basket_item* source) { return create_copy(out, source); }
int32_t ko_basket_item_get_auth_result(ko_basket_item* self, ko_integer** out) { return get(self, &ko_basket_item::auth_result, out); }
int32_t ko_basket_item_set_auth_result(ko_basket_item* self, ko_integer* value) { return set(self, &ko_basket_item::auth_result, value); }
int32_t ko_basket_item_get_item_id(ko_basket_item* self, ko_string** out) { return get(self, &ko_basket_item::item_id, out); }
int32_t ko_basket_item_set_item_id(ko_basket_item* self, ko_string* value) { return set(self, &ko_basket_item::item_id, value); }
int32_t ko_basket_item_get_loyalty_id(ko_basket_item* self, ko_string** out) { return get(self, &ko_basket_item::loyalty_id, out); }
int32_t ko_basket_item_set_loyalty_id(ko_basket_item* self, ko_string* value) { return set(self, &ko_basket_item::loyalty_id, value); }
int32_t ko_basket_item_get_amount(ko_basket_item* self, ko_amount** out) { return get(self, &ko_basket_item::amount, out); }
int32_t ko_basket_item_set_amount(ko_basket_item* self, ko_amount* value) { return set(self, &ko_basket_item::amount, value); }
int32_t ko_basket_item_get_amount_total(ko_basket_item* self, ko_amount** out) { return get(self, &ko_basket_item::amount_total, out); }
int32_t ko_basket_item_set_amount_total(ko_basket_item* self, ko_amount* value) { return set(self, &ko_basket_item::amount_total, value); }
int32_t ko_basket_item_get_amount_discount(ko_basket_item* self, ko_amount_discount** out) { return get(self, &ko_basket_item::amount_discount, out); }
int32_t ko_basket_item_set_amount_discount(ko_basket_item* self, ko_amount_discount* value) { return set(self, &ko_basket_item::amount_discount, value); }
int32_t ko_basket_item_get_amount_tax(ko_basket_item* self, ko_amount** out) { return get(self, &ko_basket_item::amount_tax, out); }
int32_t ko_basket_item_set_amount_tax(ko_basket_item* self, ko_amount* value) { return set(self, &ko_basket_item::amount_tax, value); }
int32_t ko_basket_item_get_amount_gross(ko_basket_item* self, ko_amount** out) { return get(self, &ko_basket_item::amount_gross, out); }
int32_t ko_basket_item_set_amount_gross(ko_basket_item* self, ko_amount* value) { return set(self, &ko_basket_item::amount_gross, value); }
int32_t ko_basket_item_get_unit_amount_discount(ko_basket_item* self, ko_amount** out) { return get(self, &ko_basket_item::unit_amount_discount, out); }
int32_t ko_basket_item_set_unit_amount_discount(ko_basket_item* self, ko_amount* value) { return set(self, &ko_basket_item::unit_amount_discount, value); }
int32_t ko_basket_item_get_unit_amount_gross(ko_basket_item* self, ko_amount** out) { return get(self, &ko_basket_item::unit_amount_gross, out); }
int32_t ko_basket_item_set_unit_amount_gross(ko_basket_item* self, ko_amount* value) { return set(self, &ko_basket_item::unit_amount_gross, value); }
int32_t ko_basket_item_get_item_quantity(ko_basket_item* self, ko_item_quantity** out) { return get(self, &ko_basket_item::item_quantity, out); }
int32_t ko_basket_item_set_item_quantity(ko_basket_item* self, ko_item_quantity* value) { return set(self, &ko_basket_item::item_quantity, value); }
int32_t ko_basket_item_get_prod_description(ko_basket_item* self, ko_string** out) { return get(self, &ko_basket_item::prod_description, out); }
int32_t ko_basket_item_set_prod_description(ko_basket_item* self, ko_string* value) { return set(self, &ko_basket_item::prod_description, value); }
int32_t ko_basket_item_get_petrol_pump_number(ko_basket_item* self, ko_integer** out) { return get(self, &ko_basket_item::petrol_pump_number, out); }
int32_t ko_basket_item_set_petrol_pump_number(ko_basket_item* self, ko_integer* value) { return set(self, &ko_basket_item::petrol_pump_number, value); }
int32_t ko_basket_item_get_discount_id(ko_basket_item* self, ko_string** out) {
  return guard([&] {
    const auto& discount = checked(self).amount_discount;
    output(out) = discount ? discount->discount_id.get() : nullptr;
  });
}

int32_t ko_basket_create(ko_basket** out) { return create(out); }
int32_t ko_basket_copy(ko_basket** out, ko_basket* source) { return create_copy(out, source); }
int32_t ko_basket_get_items(ko_basket* self, ko_list** out) { return get(self, &ko_basket::items, out); }
int32_t ko_basket_set_items(ko_basket* self, ko_list* value) { return set_if(value != nullptr, self, &ko_basket::items, value); }
int32_t ko_basket_get_loyalty_auth_result(ko_basket* self, ko_integer** out) { return get(self, &ko_basket::loyalty_auth_result, out); }
int32_t ko_basket_set_loyalty_auth_result(ko_basket* self, ko_integer* value) { return set(self, &ko_basket::loyalty_auth_result, value); }

int32_t ko_display_product_info_create(ko_display_product_info** out) { return create(out); }
int32_t ko_display_product_info_copy(ko_display_product_info** out, ko_display_product_info* source) { return create_copy(out, source); }
int32_t ko_display_product_info_get_image_file_format(ko_display_product_info* self, int32_t* out) { return get(self, &ko_display_product_info::image_file_format, out); }
int32_t ko_display_product_info_set_image_file_format(ko_display_product_info* self, int32_t value) { return set(self, &ko_display_product_info::image_file_format, value); }
int32_t ko_display_product_info_get_image_file_width(ko_display_product_info* self, int32_t* out) { return get(self, &ko_display_product_info::image_file_width, out); }
int32_t ko_display_product_info_set_image_file_width(ko_display_product_info* self, int32_t value) { return set(self, &ko_display_product_info::image_file_width, value); }
int32_t ko_display_product_info_get_image_file_height(ko_display_product_info* self, int32_t* out) { return get(self, &ko_display_product_info::image_file_height, out); }
int32_t ko_display_product_info_set_image_file_height(ko_display_product_info* self, int32_t value) { return set(self, &ko_display_product_info::image_file_height, value); }
int32_t ko_display_product_info_get_image_data(ko_display_product_info* self, ko_string** out) { return get(self, &ko_display_product_info::image_data, out); }
int32_t ko_display_product_info_set_image_data(ko_display_product_info* self, ko_string* value) { return set(self, &ko_display_product_info::image_data, value); }
int32_t ko_display_product_info_get_background_color(ko_display_product_info* self, ko_color* out) { return get_color(self, &ko_display_product_info::background_color, out); }
int32_t ko_display_product_info_set_background_color(ko_display_product_info* self, const ko_color* value) { return set_color(self, &ko_display_product_info::background_color, value); }
int32_t ko_display_product_info_get_product_display_name(ko_display_product_info* self, ko_string** out) { return get(self, &ko_display_product_info::product_display_name, out); }
int32_t ko_display_product_info_set_product_display_name(ko_display_product_info* self, ko_string* value) { return set(self, &ko_display_product_info::product_display_name, value); }
