/* Topping up a prepaid mobile phone. */
#ifndef KOLTAPI_MOBILE_TOPUP_H
#define KOLTAPI_MOBILE_TOPUP_H

#include "types.h"

/* What ko_terminal_mobile_topup does. */
enum ko_c_mobile_topup_type { ko_c_mtt_undefined = 0, ko_c_mtt_purchase = 1, ko_c_mtt_reversal = 2 };

/* ko_mobile_topup_value: what an issuer offers, or the offer that was chosen. */

/* Creates one with nothing set. Owned. */
KO_API int32_t ko_mobile_topup_value_create(ko_mobile_topup_value** out);
/* Creates a copy with a new, changeable list of the same amounts; a foreign element is refused. Owned. */
KO_API int32_t ko_mobile_topup_value_copy(ko_mobile_topup_value** out, ko_mobile_topup_value* source);
/* The name of the issuer. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_value_get_issuer_name(ko_mobile_topup_value* self, ko_string** out);
/* Sets the name of the issuer; null clears it. */
KO_API int32_t ko_mobile_topup_value_set_issuer_name(ko_mobile_topup_value* self, ko_string* value);
/* The reference of the issuer's card. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_value_get_card_ref(ko_mobile_topup_value* self, ko_string** out);
/* Sets the reference of the issuer's card; null clears it. */
KO_API int32_t ko_mobile_topup_value_set_card_ref(ko_mobile_topup_value* self, ko_string* value);
/* When that card expires. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_value_get_app_expiration_date(ko_mobile_topup_value* self, ko_timedate** out);
/* Sets when that card expires; null clears it. */
KO_API int32_t ko_mobile_topup_value_set_app_expiration_date(ko_mobile_topup_value* self, ko_timedate* value);
/* The amounts on offer, or the one chosen: a list of ko_amount. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_value_get_amount(ko_mobile_topup_value* self, ko_list** out);
/* Keeps the list itself; null clears it. An element that is no ko_amount is refused only when the list is used. */
KO_API int32_t ko_mobile_topup_value_set_amount(ko_mobile_topup_value* self, ko_list* value);

/* ko_mobile_topup_data: the result of a top-up. */

/* Creates an empty result; only the library fills one. Owned. */
KO_API int32_t ko_mobile_topup_data_create(ko_mobile_topup_data** out);
/* The brand that was topped up. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_data_get_brand_name(ko_mobile_topup_data* self, ko_string** out);
/* The serial number of the top-up. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_data_get_mobile_topup_serial_number(ko_mobile_topup_data* self, ko_string** out);
/* The code that the customer enters on the phone. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_data_get_mobile_topup_refill_code(ko_mobile_topup_data* self, ko_string** out);
/* When the top-up card expires, which logs never show. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_data_get_card_expiry_date(ko_mobile_topup_data* self, ko_timedate** out);
/* The receipts of the top-up. Borrowed, or null. */
KO_API int32_t ko_mobile_topup_data_get_print_data(ko_mobile_topup_data* self, ko_print_data** out);

#endif
