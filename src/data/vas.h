// Value-added services (VAS): what terminal and cash register exchange beside the payment.
// What each field means is told at its getter, in koltapi/vas.h.
#pragma once

#include <koltapi/vas.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/loyalty.h"

struct ko_vas_information_list final : kolt::object {
  std::string to_string() const override;

  int32_t vas_info_list_type = 0;  // ko_c_vas_info_list_type
  kolt::map_of<ko_integer, ko_string> vas_information;
};

struct ko_vas_checkout_information final : kolt::object {
  std::string to_string() const override;

  kolt::list_of<ko_loyalty_coupon> loyalty_coupons;
  kolt::list_of<ko_loyalty_information> loyalty_information;
  ko_bool provide_basket = ko_c_bool_false;
  kolt::list_of<ko_vas_information_list> vas_information_list;
};

struct ko_vas_result final : kolt::object {
  std::string to_string() const override;

  kolt::list_of<ko_vas_information_list> vas_information_list;
};

struct ko_third_party_app_payload final : kolt::object {
  std::string to_string() const override;

  int32_t third_party_app_id = 0;  // ko_c_third_party_app_id
  kolt::ref<ko_string> data;
};
