#include "data/loyalty.h"

#include "api/accessors.h"

using namespace kolt;

int32_t ko_loyalty_coupon_create(ko_loyalty_coupon** out, ko_integer* amount, int32_t currency, ko_integer* exponent,
                                 ko_string* id, int32_t rejection_reason) {
  return create(out, [&] {
    require(checked(amount).value >= 0 && checked(exponent).value >= 0 && is_currency(currency));
    auto coupon = make<ko_loyalty_coupon>();
    coupon->amount = hold(amount);
    coupon->id = hold(id);
    coupon->currency = currency;
    coupon->exponent = hold(exponent);
    coupon->rejection_reason = rejection_reason;
    return coupon;
  });
}
int32_t ko_loyalty_coupon_get_amount(ko_loyalty_coupon* self, ko_integer** out) { return get(self, &ko_loyalty_coupon::amount, out); }
int32_t ko_loyalty_coupon_get_id(ko_loyalty_coupon* self, ko_string** out) { return get(self, &ko_loyalty_coupon::id, out); }
int32_t ko_loyalty_coupon_get_currency(ko_loyalty_coupon* self, int32_t* out) { return get(self, &ko_loyalty_coupon::currency, out); }
int32_t ko_loyalty_coupon_get_exponent(ko_loyalty_coupon* self, ko_integer** out) { return get(self, &ko_loyalty_coupon::exponent, out); }
int32_t ko_loyalty_coupon_get_rejection_reason(ko_loyalty_coupon* self, int32_t* out) { return get(self, &ko_loyalty_coupon::rejection_reason, out); }

int32_t ko_loyalty_discount_get_value(ko_loyalty_discount* self, int64_t* out) { return get(self, &ko_loyalty_discount::value, out); }
int32_t ko_loyalty_discount_get_currency(ko_loyalty_discount* self, int32_t* out) { return get(self, &ko_loyalty_discount::currency, out); }
int32_t ko_loyalty_discount_get_exponent(ko_loyalty_discount* self, int32_t* out) { return get(self, &ko_loyalty_discount::exponent, out); }
int32_t ko_loyalty_discount_get_discount_description(ko_loyalty_discount* self, ko_string** out) { return get(self, &ko_loyalty_discount::discount_description, out); }
int32_t ko_loyalty_discount_get_decimal_value(ko_loyalty_discount* self, double* out) { return get_decimal(self, &ko_loyalty_discount::value, &ko_loyalty_discount::exponent, out); }

int32_t ko_loyalty_item_create(ko_loyalty_item** out) { return create(out); }
int32_t ko_loyalty_item_copy(ko_loyalty_item** out, ko_loyalty_item* source) { return create_copy(out, source); }
int32_t ko_loyalty_item_get_item_id(ko_loyalty_item* self, ko_string** out) { return get(self, &ko_loyalty_item::item_id, out); }
int32_t ko_loyalty_item_set_item_id(ko_loyalty_item* self, ko_string* value) { return set(self, &ko_loyalty_item::item_id, value); }
int32_t ko_loyalty_item_get_prod_description(ko_loyalty_item* self, ko_string** out) { return get(self, &ko_loyalty_item::prod_description, out); }
int32_t ko_loyalty_item_set_prod_description(ko_loyalty_item* self, ko_string* value) { return set(self, &ko_loyalty_item::prod_description, value); }
int32_t ko_loyalty_item_get_amount(ko_loyalty_item* self, ko_amount** out) { return get(self, &ko_loyalty_item::amount, out); }
int32_t ko_loyalty_item_set_amount(ko_loyalty_item* self, ko_amount* value) { return set(self, &ko_loyalty_item::amount, value); }
int32_t ko_loyalty_item_get_item_quantity(ko_loyalty_item* self, ko_item_quantity** out) { return get(self, &ko_loyalty_item::item_quantity, out); }
int32_t ko_loyalty_item_set_item_quantity(ko_loyalty_item* self, ko_item_quantity* value) { return set(self, &ko_loyalty_item::item_quantity, value); }
int32_t ko_loyalty_item_get_amount_total(ko_loyalty_item* self, ko_amount** out) { return get(self, &ko_loyalty_item::amount_total, out); }
int32_t ko_loyalty_item_set_amount_total(ko_loyalty_item* self, ko_amount* value) { return set(self, &ko_loyalty_item::amount_total, value); }
int32_t ko_loyalty_item_get_loyalty_discounts(ko_loyalty_item* self, ko_list** out) { return get(self, &ko_loyalty_item::loyalty_discounts, out); }
int32_t ko_loyalty_item_get_loyalty_coupons(ko_loyalty_item* self, ko_list** out) { return get(self, &ko_loyalty_item::loyalty_coupons, out); }
int32_t ko_loyalty_item_get_display_product_info(ko_loyalty_item* self, ko_display_product_info** out) { return get(self, &ko_loyalty_item::display_product_info, out); }
int32_t ko_loyalty_item_set_display_product_info(ko_loyalty_item* self, ko_display_product_info* value) { return set(self, &ko_loyalty_item::display_product_info, value); }

int32_t ko_loyalty_information_create(ko_loyalty_information** out, ko_string* value, ko_string* loyalty_info_type) {
  return create(out, [&] {
    auto information = make<ko_loyalty_information>();
    information->value = hold(value);
    information->loyalty_info_type = hold(loyalty_info_type);
    return information;
  });
}
int32_t ko_loyalty_information_get_value(ko_loyalty_information* self, ko_string** out) { return get(self, &ko_loyalty_information::value, out); }
int32_t ko_loyalty_information_get_loyalty_info_type(ko_loyalty_information* self, ko_string** out) { return get(self, &ko_loyalty_information::loyalty_info_type, out); }
int32_t ko_loyalty_information_get_loyalty_function_type(ko_loyalty_information* self, int32_t* out) { return get(self, &ko_loyalty_information::loyalty_function_type, out); }
int32_t ko_loyalty_information_get_loyalty_number(ko_loyalty_information* self, ko_string** out) { return get(self, &ko_loyalty_information::loyalty_number, out); }
