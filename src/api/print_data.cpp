#include "data/print_data.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_print_option_create(ko_print_option** out, int32_t recipient, int32_t print_format, int32_t print_width,
                               int32_t print_flags) {
  return create(out, [&] {
    require(print_width >= 0);
    return make<ko_print_option>(recipient, print_format, print_width, print_flags);
  });
}
int32_t ko_print_option_get_recipient(ko_print_option* self, int32_t* out) { return get(self, &ko_print_option::recipient, out); }
int32_t ko_print_option_get_print_format(ko_print_option* self, int32_t* out) { return get(self, &ko_print_option::print_format, out); }
int32_t ko_print_option_get_print_width(ko_print_option* self, int32_t* out) { return get(self, &ko_print_option::print_width, out); }
int32_t ko_print_option_get_print_flags(ko_print_option* self, int32_t* out) { return get(self, &ko_print_option::print_flags, out); }

int32_t ko_receipt_create(ko_receipt** out, int32_t recipient, ko_string* value) {
  return create(out, [&] {
    auto receipt = make<ko_receipt>();
    receipt->recipient = recipient;
    receipt->value = hold(value);
    return receipt;
  });
}
int32_t ko_receipt_get_recipient(ko_receipt* self, int32_t* out) { return get(self, &ko_receipt::recipient, out); }
int32_t ko_receipt_get_value(ko_receipt* self, ko_string** out) { return get(self, &ko_receipt::value, out); }

int32_t ko_receipt_item_get_receipt_item_type(ko_receipt_item* self, int32_t* out) { return get(self, &ko_receipt_item::receipt_item_type, out); }
int32_t ko_receipt_item_get_recipient(ko_receipt_item* self, int32_t* out) { return get(self, &ko_receipt_item::recipient, out); }
int32_t ko_receipt_item_get_value(ko_receipt_item* self, ko_string** out) { return get(self, &ko_receipt_item::value, out); }

int32_t ko_receipt_items_get_receipt_type(ko_receipt_items* self, int32_t* out) { return get(self, &ko_receipt_items::receipt_type, out); }
int32_t ko_receipt_items_get_receipt_item(ko_receipt_items* self, ko_list** out) { return get(self, &ko_receipt_items::receipt_item, out); }

int32_t ko_print_data_get_receipts(ko_print_data* self, ko_list** out) { return get(self, &ko_print_data::receipts, out); }
int32_t ko_print_data_get_receipt_items(ko_print_data* self, ko_list** out) { return get(self, &ko_print_data::receipt_items, out); }

int32_t ko_receipt_request_response_get_print_data(ko_receipt_request_response* self, ko_print_data** out) { return get(self, &ko_receipt_request_response::print_data, out); }
int32_t ko_receipt_request_response_get_has_more_receipts(ko_receipt_request_response* self, ko_bool* out) { return get(self, &ko_receipt_request_response::has_more_receipts, out); }
