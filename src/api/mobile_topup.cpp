#include "data/mobile_topup.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_mobile_topup_value_create(ko_mobile_topup_value** out) { return create(out); }
int32_t ko_mobile_topup_value_copy(ko_mobile_topup_value** out, ko_mobile_topup_value* source) { return create_copy(out, source); }
int32_t ko_mobile_topup_value_get_issuer_name(ko_mobile_topup_value* self, ko_string** out) { return get(self, &ko_mobile_topup_value::issuer_name, out); }
int32_t ko_mobile_topup_value_set_issuer_name(ko_mobile_topup_value* self, ko_string* value) { return set(self, &ko_mobile_topup_value::issuer_name, value); }
int32_t ko_mobile_topup_value_get_card_ref(ko_mobile_topup_value* self, ko_string** out) { return get(self, &ko_mobile_topup_value::card_ref, out); }
int32_t ko_mobile_topup_value_set_card_ref(ko_mobile_topup_value* self, ko_string* value) { return set(self, &ko_mobile_topup_value::card_ref, value); }
int32_t ko_mobile_topup_value_get_app_expiration_date(ko_mobile_topup_value* self, ko_timedate** out) { return get(self, &ko_mobile_topup_value::app_expiration_date, out); }
int32_t ko_mobile_topup_value_set_app_expiration_date(ko_mobile_topup_value* self, ko_timedate* value) { return set(self, &ko_mobile_topup_value::app_expiration_date, value); }
int32_t ko_mobile_topup_value_get_amount(ko_mobile_topup_value* self, ko_list** out) { return get(self, &ko_mobile_topup_value::amount, out); }
int32_t ko_mobile_topup_value_set_amount(ko_mobile_topup_value* self, ko_list* value) {
  return guard([&] { checked(self).amount = hold_optional(value); });
}

int32_t ko_mobile_topup_data_create(ko_mobile_topup_data** out) { return create(out); }
int32_t ko_mobile_topup_data_get_brand_name(ko_mobile_topup_data* self, ko_string** out) { return get(self, &ko_mobile_topup_data::brand_name, out); }
int32_t ko_mobile_topup_data_get_mobile_topup_serial_number(ko_mobile_topup_data* self, ko_string** out) { return get(self, &ko_mobile_topup_data::mobile_topup_serial_number, out); }
int32_t ko_mobile_topup_data_get_mobile_topup_refill_code(ko_mobile_topup_data* self, ko_string** out) { return get(self, &ko_mobile_topup_data::mobile_topup_refill_code, out); }
int32_t ko_mobile_topup_data_get_card_expiry_date(ko_mobile_topup_data* self, ko_timedate** out) { return get(self, &ko_mobile_topup_data::card_expiry_date, out); }
int32_t ko_mobile_topup_data_get_print_data(ko_mobile_topup_data* self, ko_print_data** out) { return get(self, &ko_mobile_topup_data::print_data, out); }
