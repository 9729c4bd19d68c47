#include "data/transaction_request.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_merchant_option_create(ko_merchant_option** out, int32_t type, ko_string* value) {
  return create(out, [&] {
    auto option = make<ko_merchant_option>();
    option->type = type;
    option->value = hold(value);
    return option;
  });
}
int32_t ko_merchant_option_get_type(ko_merchant_option* self, int32_t* out) { return get(self, &ko_merchant_option::type, out); }
int32_t ko_merchant_option_get_value(ko_merchant_option* self, ko_string** out) { return get(self, &ko_merchant_option::value, out); }

int32_t ko_transaction_request_create(ko_transaction_request** out) { return create(out); }
int32_t ko_transaction_request_copy(ko_transaction_request** out, ko_transaction_request* source) { return create_copy(out, source); }
int32_t ko_transaction_request_get_user_id(ko_transaction_request* self, ko_integer** out) { return get(self, &ko_transaction_request::user_id, out); }
int32_t ko_transaction_request_set_user_id(ko_transaction_request* self, ko_integer* value) { return set(self, &ko_transaction_request::user_id, value); }
int32_t ko_transaction_request_get_amount(ko_transaction_request* self, ko_amount** out) { return get(self, &ko_transaction_request::amount, out); }
int32_t ko_transaction_request_set_amount(ko_transaction_request* self, ko_amount* value) { return set(self, &ko_transaction_request::amount, value); }
int32_t ko_transaction_request_get_transaction_data(ko_transaction_request* self, ko_transaction_data** out) { return get(self, &ko_transaction_request::transaction_data, out); }
int32_t ko_transaction_request_set_transaction_data(ko_transaction_request* self, ko_transaction_data* value) { return set(self, &ko_transaction_request::transaction_data, value); }
int32_t ko_transaction_request_get_merchant_options(ko_transaction_request* self, ko_list** out) { return get(self, &ko_transaction_request::merchant_options, out); }
int32_t ko_transaction_request_set_merchant_options(ko_transaction_request* self, ko_list* value) { return set(self, &ko_transaction_request::merchant_options, value); }
int32_t ko_transaction_request_get_customer_data(ko_transaction_request* self, ko_map** out) { return get(self, &ko_transaction_request::customer_data, out); }
int32_t ko_transaction_request_set_customer_data(ko_transaction_request* self, ko_map* value) { return set(self, &ko_transaction_request::customer_data, value); }
int32_t ko_transaction_request_get_additional_info(ko_transaction_request* self, ko_map** out) { return get(self, &ko_transaction_request::additional_info, out); }
int32_t ko_transaction_request_set_additional_info(ko_transaction_request* self, ko_map* value) { return set(self, &ko_transaction_request::additional_info, value); }
int32_t ko_transaction_request_get_basket(ko_transaction_request* self, ko_basket** out) { return get(self, &ko_transaction_request::basket, out); }
int32_t ko_transaction_request_set_basket(ko_transaction_request* self, ko_basket* value) { return set(self, &ko_transaction_request::basket, value); }
int32_t ko_transaction_request_get_amount_tip(ko_transaction_request* self, ko_amount** out) { return get(self, &ko_transaction_request::amount_tip, out); }
int32_t ko_transaction_request_set_amount_tip(ko_transaction_request* self, ko_amount* value) { return set(self, &ko_transaction_request::amount_tip, value); }
int32_t ko_transaction_request_get_amount_other(ko_transaction_request* self, ko_amount** out) { return get(self, &ko_transaction_request::amount_other, out); }
int32_t ko_transaction_request_set_amount_other(ko_transaction_request* self, ko_amount* value) { return set(self, &ko_transaction_request::amount_other, value); }
int32_t ko_transaction_request_get_amount_discount(ko_transaction_request* self, ko_amount_discount** out) { return get(self, &ko_transaction_request::amount_discount, out); }
int32_t ko_transaction_request_set_amount_discount(ko_transaction_request* self, ko_amount_discount* value) { return set(self, &ko_transaction_request::amount_discount, value); }
int32_t ko_transaction_request_get_loyalty_coupon_list(ko_transaction_request* self, ko_list** out) { return get(self, &ko_transaction_request::loyalty_coupon_list, out); }
int32_t ko_transaction_request_set_loyalty_coupon_list(ko_transaction_request* self, ko_list* value) { return set(self, &ko_transaction_request::loyalty_coupon_list, value); }
int32_t ko_transaction_request_get_retain_card(ko_transaction_request* self, ko_bool* out) { return get(self, &ko_transaction_request::retain_card, out); }
int32_t ko_transaction_request_set_retain_card(ko_transaction_request* self, ko_bool value) { return set(self, &ko_transaction_request::retain_card, value); }
