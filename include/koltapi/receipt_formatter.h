/* Receipt formatters turn the receipt items of print data into receipt texts. */
#ifndef KOLTAPI_RECEIPT_FORMATTER_H
#define KOLTAPI_RECEIPT_FORMATTER_H

#include "base.h"

typedef struct ko_receipt_formatter ko_receipt_formatter;
typedef struct ko_receipt_items ko_receipt_items;

/* Appends the receipts (ko_receipt_create) for one entry of the receipt items to `receipts`, and answers ko_c_rc_ok;
 * any other code ends the run. The objects are borrowed. It may be called on a thread of the library. */
typedef int32_t (*ko_receipt_format)(ko_terminal* terminal, ko_receipt_items* items, ko_list* receipts, void* user);

typedef struct ko_receipt_formatter_record {
  ko_receipt_format format;
  void* user; /* handed to every call of `format` */
} ko_receipt_formatter_record;

/* Creates a formatter that calls the application. The record is copied; one without `format` is refused. Owned. */
KO_API int32_t ko_receipt_formatter_create(ko_receipt_formatter** out, const ko_receipt_formatter_record* record);

#endif
