// Loyalty programmes: coupons, discounts and the items that they apply to.
// What each field means is told at its getter, in koltapi/loyalty.h.
#pragma once

#include <koltapi/loyalty.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/basket.h"

struct ko_loyalty_coupon final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_integer> amount;
  kolt::ref<ko_string> id;
  int32_t currency = 0;
  kolt::ref<ko_integer> exponent;
  int32_t rejection_reason = 0;  // ko_c_coupon_rejection_reason
};

struct ko_loyalty_discount final : kolt::money {
  using money::money;
  std::string to_string() const override;

  kolt::ref<ko_string> discount_description;
};

struct ko_loyalty_item final : kolt::object {
  std::string to_string() const override;
  // With copies of the discounts, the coupons and the product info.
  kolt::ref<ko_loyalty_item> copy() const;

  kolt::ref<ko_string> item_id;
  kolt::ref<ko_string> prod_description;
  kolt::ref<ko_amount> amount;
  kolt::ref<ko_item_quantity> item_quantity;
  kolt::ref<ko_amount> amount_total;
  kolt::list_of<ko_loyalty_discount> loyalty_discounts;
  kolt::list_of<ko_loyalty_coupon> loyalty_coupons;
  kolt::ref<ko_display_product_info> display_product_info;
};

struct ko_loyalty_information final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_string> value;
  kolt::ref<ko_string> loyalty_info_type;
  int32_t loyalty_function_type = 0;  // ko_c_loyalty_function_type
  kolt::ref<ko_string> loyalty_number;
};
