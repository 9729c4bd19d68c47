/* What the application asks for when it starts a financial transaction. */
#ifndef KOLTAPI_TRANSACTION_REQUEST_H
#define KOLTAPI_TRANSACTION_REQUEST_H

#include "types.h"

/* ko_merchant_option: one option of the merchant, as a typed text. */

/* Creates an option of a ko_c_merchant_option_type, which is not checked here; a null value is refused. Owned. */
KO_API int32_t ko_merchant_option_create(ko_merchant_option** out, int32_t type, ko_string* value);
/* Which option this is: a ko_c_merchant_option_type. */
KO_API int32_t ko_merchant_option_get_type(ko_merchant_option* self, int32_t* out);
/* The option's text. Borrowed. */
KO_API int32_t ko_merchant_option_get_value(ko_merchant_option* self, ko_string** out);

/* ko_transaction_request: a financial transaction that is to be made. */

/* Creates one with nothing set. Owned. */
KO_API int32_t ko_transaction_request_create(ko_transaction_request** out);
/* Creates a copy that shares the source's objects, lists included: a change inside one shows in both. Owned. */
KO_API int32_t ko_transaction_request_copy(ko_transaction_request** out, ko_transaction_request* source);
/* The number of the cashier. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_user_id(ko_transaction_request* self, ko_integer** out);
/* Sets the number of the cashier; null clears it. */
KO_API int32_t ko_transaction_request_set_user_id(ko_transaction_request* self, ko_integer* value);
/* The amount to authorize. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_amount(ko_transaction_request* self, ko_amount** out);
/* Sets the amount to authorize; null clears it. */
KO_API int32_t ko_transaction_request_set_amount(ko_transaction_request* self, ko_amount* value);
/* The options, and the references to an earlier transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_transaction_data(ko_transaction_request* self, ko_transaction_data** out);
/* Sets the options, and the references to an earlier transaction; null clears it. */
KO_API int32_t ko_transaction_request_set_transaction_data(ko_transaction_request* self, ko_transaction_data* value);
/* The merchant's options: a list of ko_merchant_option. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_merchant_options(ko_transaction_request* self, ko_list** out);
/* Keeps the list itself; null clears it. Refuses an element that is no ko_merchant_option. */
KO_API int32_t ko_transaction_request_set_merchant_options(ko_transaction_request* self, ko_list* value);
/* The customer's details by ko_c_customer_data_type: a map of ko_integer to ko_string. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_customer_data(ko_transaction_request* self, ko_map** out);
/* Keeps the map itself; null clears it. Refuses a key that is no ko_integer or a value that is no ko_string. */
KO_API int32_t ko_transaction_request_set_customer_data(ko_transaction_request* self, ko_map* value);
/* Further texts by item text code: a map of ko_integer to ko_string. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_additional_info(ko_transaction_request* self, ko_map** out);
/* Keeps the map itself; null clears it. Refuses a key that is no ko_integer or a value that is no ko_string. */
KO_API int32_t ko_transaction_request_set_additional_info(ko_transaction_request* self, ko_map* value);
/* The goods that are paid for. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_basket(ko_transaction_request* self, ko_basket** out);
/* Sets the goods that are paid for; null clears it. */
KO_API int32_t ko_transaction_request_set_basket(ko_transaction_request* self, ko_basket* value);
/* The tip. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_amount_tip(ko_transaction_request* self, ko_amount** out);
/* Sets the tip; null clears it. */
KO_API int32_t ko_transaction_request_set_amount_tip(ko_transaction_request* self, ko_amount* value);
/* The cashback of a purchase with cashback. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_amount_other(ko_transaction_request* self, ko_amount** out);
/* Sets the cashback of a purchase with cashback; null clears it. */
KO_API int32_t ko_transaction_request_set_amount_other(ko_transaction_request* self, ko_amount* value);
/* The discount on the whole transaction. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_amount_discount(ko_transaction_request* self, ko_amount_discount** out);
/* Sets the discount on the whole transaction; null clears it. */
KO_API int32_t ko_transaction_request_set_amount_discount(ko_transaction_request* self, ko_amount_discount* value);
/* The coupons to redeem: a list of ko_loyalty_coupon. Borrowed, or null. */
KO_API int32_t ko_transaction_request_get_loyalty_coupon_list(ko_transaction_request* self, ko_list** out);
/* Keeps the list itself; null clears it. Refuses an element that is no ko_loyalty_coupon. */
KO_API int32_t ko_transaction_request_set_loyalty_coupon_list(ko_transaction_request* self, ko_list* value);
/* Whether the terminal keeps the card in its reader. */
KO_API int32_t ko_transaction_request_get_retain_card(ko_transaction_request* self, ko_bool* out);
/* Sets whether the terminal keeps the card in its reader; undefined leaves it unsaid. */
KO_API int32_t ko_transaction_request_set_retain_card(ko_transaction_request* self, ko_bool value);

#endif
