/* Loyalty programmes: coupons, discounts and the items that they apply to. */
#ifndef KOLTAPI_LOYALTY_H
#define KOLTAPI_LOYALTY_H

#include "types.h"

/* ko_loyalty_coupon: a coupon and what it is worth. */

/* Creates a coupon; refuses null, a negative amount or exponent, and an unknown currency. Owned. */
KO_API int32_t ko_loyalty_coupon_create(ko_loyalty_coupon** out, ko_integer* amount, int32_t currency,
                                        ko_integer* exponent, ko_string* id, int32_t rejection_reason);
/* The coupon's value in minor units. Borrowed, or null. */
KO_API int32_t ko_loyalty_coupon_get_amount(ko_loyalty_coupon* self, ko_integer** out);
/* The text that identifies the coupon. Borrowed, or null. */
KO_API int32_t ko_loyalty_coupon_get_id(ko_loyalty_coupon* self, ko_string** out);
/* The currency of the value, as a currency number. */
KO_API int32_t ko_loyalty_coupon_get_currency(ko_loyalty_coupon* self, int32_t* out);
/* How many of the value's digits are decimals. Borrowed, or null. */
KO_API int32_t ko_loyalty_coupon_get_exponent(ko_loyalty_coupon* self, ko_integer** out);
/* Why the coupon was turned down: a ko_c_coupon_rejection_reason. */
KO_API int32_t ko_loyalty_coupon_get_rejection_reason(ko_loyalty_coupon* self, int32_t* out);

/* ko_loyalty_discount: a discount that the terminal granted on a loyalty item. */

/* The discount in minor units. */
KO_API int32_t ko_loyalty_discount_get_value(ko_loyalty_discount* self, int64_t* out);
/* The currency, as a currency number. */
KO_API int32_t ko_loyalty_discount_get_currency(ko_loyalty_discount* self, int32_t* out);
/* How many of the value's digits are decimals. */
KO_API int32_t ko_loyalty_discount_get_exponent(ko_loyalty_discount* self, int32_t* out);
/* The discount in words. Borrowed, or null. */
KO_API int32_t ko_loyalty_discount_get_discount_description(ko_loyalty_discount* self, ko_string** out);
/* The discount in whole units: 12.5 for CHF 12.50. */
KO_API int32_t ko_loyalty_discount_get_decimal_value(ko_loyalty_discount* self, double* out);

/* ko_loyalty_item: one line of a loyalty basket. */

/* Creates one with nothing set. Owned. */
KO_API int32_t ko_loyalty_item_create(ko_loyalty_item** out);
/* Creates a copy with its own copies of the discounts, the coupons and the product info; the rest is shared. Owned. */
KO_API int32_t ko_loyalty_item_copy(ko_loyalty_item** out, ko_loyalty_item* source);
/* The cash register's id of the product. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_item_id(ko_loyalty_item* self, ko_string** out);
/* Sets the cash register's id of the product; null clears it. */
KO_API int32_t ko_loyalty_item_set_item_id(ko_loyalty_item* self, ko_string* value);
/* The product in words. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_prod_description(ko_loyalty_item* self, ko_string** out);
/* Sets the product in words; null clears it. */
KO_API int32_t ko_loyalty_item_set_prod_description(ko_loyalty_item* self, ko_string* value);
/* The price of one unit. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_amount(ko_loyalty_item* self, ko_amount** out);
/* Sets the price of one unit; null clears it. */
KO_API int32_t ko_loyalty_item_set_amount(ko_loyalty_item* self, ko_amount* value);
/* How much of the product is bought. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_item_quantity(ko_loyalty_item* self, ko_item_quantity** out);
/* Sets how much of the product is bought; null clears it. */
KO_API int32_t ko_loyalty_item_set_item_quantity(ko_loyalty_item* self, ko_item_quantity* value);
/* The price of the whole line. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_amount_total(ko_loyalty_item* self, ko_amount** out);
/* Sets the price of the whole line; null clears it. */
KO_API int32_t ko_loyalty_item_set_amount_total(ko_loyalty_item* self, ko_amount* value);
/* The discounts that the terminal granted: a list of ko_loyalty_discount. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_loyalty_discounts(ko_loyalty_item* self, ko_list** out);
/* The coupons that the terminal applied: a list of ko_loyalty_coupon. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_loyalty_coupons(ko_loyalty_item* self, ko_list** out);
/* What the terminal shows for the product. Borrowed, or null. */
KO_API int32_t ko_loyalty_item_get_display_product_info(ko_loyalty_item* self, ko_display_product_info** out);
/* Sets what the terminal shows for the product; null clears it. */
KO_API int32_t ko_loyalty_item_set_display_product_info(ko_loyalty_item* self, ko_display_product_info* value);

/* ko_loyalty_information: loyalty data of a card or a programme. */

/* Creates loyalty data of the named kind; null is refused for either. Owned. */
KO_API int32_t ko_loyalty_information_create(ko_loyalty_information** out, ko_string* value,
                                             ko_string* loyalty_info_type);
/* The loyalty data; binary when it comes from the terminal. Borrowed, or null. */
KO_API int32_t ko_loyalty_information_get_value(ko_loyalty_information* self, ko_string** out);
/* The kind of data, as the programme names it. Borrowed, or null. */
KO_API int32_t ko_loyalty_information_get_loyalty_info_type(ko_loyalty_information* self, ko_string** out);
/* What the terminal did with the data: a ko_c_loyalty_function_type. */
KO_API int32_t ko_loyalty_information_get_loyalty_function_type(ko_loyalty_information* self, int32_t* out);
/* The member's number, as binary data from the terminal. Borrowed, or null. */
KO_API int32_t ko_loyalty_information_get_loyalty_number(ko_loyalty_information* self, ko_string** out);

#endif
