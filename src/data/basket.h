// The goods of a transaction, item by item.
// What each field means is told at its getter, in koltapi/basket.h.
#pragma once

#include <koltapi/basket.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/image.h"

struct ko_item_quantity final : kolt::object {
  std::string to_string() const override;

  int32_t quantity = 0;
  int32_t exponent = 0;
  kolt::ref<ko_string> quantity_type;
};

struct ko_basket_item final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_integer> auth_result;
  kolt::ref<ko_string> item_id;
  kolt::ref<ko_string> loyalty_id;
  kolt::ref<ko_amount> amount;
  kolt::ref<ko_amount> amount_total;
  kolt::ref<ko_amount_discount> amount_discount;
  kolt::ref<ko_amount> amount_tax;
  kolt::ref<ko_amount> amount_gross;
  kolt::ref<ko_amount> unit_amount_discount;
  kolt::ref<ko_amount> unit_amount_gross;
  kolt::ref<ko_item_quantity> item_quantity;
  kolt::ref<ko_string> prod_description;
  kolt::ref<ko_integer> petrol_pump_number;
};

struct ko_basket final : kolt::object {
  std::string to_string() const override;
  // With a new list of copies of the items.
  kolt::ref<ko_basket> copy() const;

  kolt::list_of<ko_basket_item> items = kolt::make<ko_list>();
  kolt::ref<ko_integer> loyalty_auth_result;
};

struct ko_display_product_info final : kolt::object {
  std::string to_string() const override;

  int32_t image_file_format = ko_c_iff_jpeg;  // ko_c_image_file_format
  int32_t image_file_width = 0;
  int32_t image_file_height = 0;
  kolt::ref<ko_string> image_data;
  ko_color background_color = kolt::white;
  kolt::ref<ko_string> product_display_name;
};
