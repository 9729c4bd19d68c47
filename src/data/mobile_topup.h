// Topping up a prepaid mobile phone.
// What each field means is told at its getter, in koltapi/mobile_topup.h.
#pragma once

#include <koltapi/mobile_topup.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/print_data.h"

struct ko_mobile_topup_value final : kolt::object {
  std::string to_string() const override;
  // With a new list of the same amounts.
  kolt::ref<ko_mobile_topup_value> copy() const;

  kolt::ref<ko_string> issuer_name;
  kolt::ref<ko_string> card_ref;
  kolt::ref<ko_timedate> app_expiration_date;
  kolt::list_of<ko_amount> amount;
};

struct ko_mobile_topup_data final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_string> brand_name;
  kolt::ref<ko_string> mobile_topup_serial_number;
  kolt::ref<ko_string> mobile_topup_refill_code;
  kolt::ref<ko_timedate> card_expiry_date;
  kolt::ref<ko_print_data> print_data;
};
