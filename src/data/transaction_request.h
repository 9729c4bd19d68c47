// What the application asks for when it starts a financial transaction.
// What each field means is told at its getter, in koltapi/transaction_request.h.
#pragma once

#include <koltapi/transaction_request.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/basket.h"
#include "data/loyalty.h"
#include "data/transaction_data.h"

struct ko_merchant_option final : kolt::object {
  int32_t type = 0;  // ko_c_merchant_option_type
  kolt::ref<ko_string> value;
};

struct ko_transaction_request final : kolt::object {
  kolt::ref<ko_integer> user_id;
  kolt::ref<ko_amount> amount;
  kolt::ref<ko_transaction_data> transaction_data;
  kolt::list_of<ko_merchant_option> merchant_options;
  kolt::map_of<ko_integer, ko_string> customer_data;
  kolt::map_of<ko_integer, ko_string> additional_info;
  kolt::ref<ko_basket> basket;
  kolt::ref<ko_amount> amount_tip;
  kolt::ref<ko_amount> amount_other;
  kolt::ref<ko_amount_discount> amount_discount;
  kolt::list_of<ko_loyalty_coupon> loyalty_coupon_list;
  ko_bool retain_card = ko_c_bool_undefined;
};
