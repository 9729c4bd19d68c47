/* Receipts: how they are asked for, the fields that they are made of, and the finished texts. */
#ifndef KOLTAPI_PRINT_DATA_H
#define KOLTAPI_PRINT_DATA_H

#include "types.h"

/* ko_print_option: how the receipts for one recipient are to be delivered. */

/* Creates an option from the four values below; only a negative width is refused. Owned. */
KO_API int32_t ko_print_option_create(ko_print_option** out, int32_t recipient, int32_t print_format,
                                      int32_t print_width, int32_t print_flags);
/* Whose receipts are meant: a ko_c_recipient. */
KO_API int32_t ko_print_option_get_recipient(ko_print_option* self, int32_t* out);
/* The form in which they are delivered: a ko_c_print_format. */
KO_API int32_t ko_print_option_get_print_format(ko_print_option* self, int32_t* out);
/* The number of characters in a line. */
KO_API int32_t ko_print_option_get_print_width(ko_print_option* self, int32_t* out);
/* What to leave out: ko_c_print_flag bits. */
KO_API int32_t ko_print_option_get_print_flags(ko_print_option* self, int32_t* out);

/* ko_receipt: a finished receipt. */

/* Creates a receipt for a ko_c_recipient, as a formatter of the application's does; a null text is refused. Owned. */
KO_API int32_t ko_receipt_create(ko_receipt** out, int32_t recipient, ko_string* value);
/* For whom it is printed: a ko_c_recipient. */
KO_API int32_t ko_receipt_get_recipient(ko_receipt* self, int32_t* out);
/* The text to print. Borrowed. */
KO_API int32_t ko_receipt_get_value(ko_receipt* self, ko_string** out);

/* ko_receipt_item: one field of a receipt. */

/* Which field this is: a ko_c_receipt_item_type. */
KO_API int32_t ko_receipt_item_get_receipt_item_type(ko_receipt_item* self, int32_t* out);
/* Whose receipts show it: a ko_c_recipient. */
KO_API int32_t ko_receipt_item_get_recipient(ko_receipt_item* self, int32_t* out);
/* The field's text. Borrowed, or null. */
KO_API int32_t ko_receipt_item_get_value(ko_receipt_item* self, ko_string** out);

/* ko_receipt_items: the fields of one receipt. */

/* The transaction or function that the receipt is for: a ko_c_receipt_type. */
KO_API int32_t ko_receipt_items_get_receipt_type(ko_receipt_items* self, int32_t* out);
/* The fields in receipt order: a list of ko_receipt_item. Borrowed. */
KO_API int32_t ko_receipt_items_get_receipt_item(ko_receipt_items* self, ko_list** out);

/* ko_print_data: the receipts of one answer. */

/* The finished texts, remade whenever the formatter runs: a list of ko_receipt. Borrowed, or null. */
KO_API int32_t ko_print_data_get_receipts(ko_print_data* self, ko_list** out);
/* The fields of each receipt, in the order received: a list of ko_receipt_items. Borrowed, or null. */
KO_API int32_t ko_print_data_get_receipt_items(ko_print_data* self, ko_list** out);

/* ko_receipt_request_response: the answer to a request for stored receipts. */

/* The receipts that were asked for. Borrowed, or null. */
KO_API int32_t ko_receipt_request_response_get_print_data(ko_receipt_request_response* self, ko_print_data** out);
/* Whether the terminal holds further receipts. */
KO_API int32_t ko_receipt_request_response_get_has_more_receipts(ko_receipt_request_response* self, ko_bool* out);

#endif
