/*
 * Builds the text forms of the top-up objects, with expiry dates masked, and copies a value
 * together with its list of amounts.
 */
#include "data/mobile_topup.h"

#include "data/masked.h"

using namespace kolt;

std::string ko_mobile_topup_value::to_string() const {
  return fmt::format("mobile_topup_value( issuer_name='{}' card_ref='{}' app_expiration_date={} amount={})",
                     issuer_name, card_ref, masked(app_expiration_date), amount);
}

ref<ko_mobile_topup_value> ko_mobile_topup_value::copy() const {
  auto result = make<ko_mobile_topup_value>(*this);
  // The member-wise copy still refers to the original's list. A new list lets entries be added or
  // removed in one value alone, while the amounts inside stay shared.
  result->amount = amount.shallow_copy();
  return result;
}

std::string ko_mobile_topup_data::to_string() const {
  return fmt::format(
      "mobile_topup_data( brand_name='{}' mobile_topup_serial_number='{}' mobile_topup_refill_code='{}' "
      "card_expiry_date={} print_data={})",
      brand_name, mobile_topup_serial_number, mobile_topup_refill_code, masked(card_expiry_date), print_data);
}
