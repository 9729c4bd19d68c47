/*
 * Makes a receipt formatter from the caller's record, which is checked before it is dereferenced.
 */
#include "internal/api.h"
#include "internal/receipt/formatter.h"

using namespace kolt;

int32_t ko_receipt_formatter_create(ko_receipt_formatter** out, const ko_receipt_formatter_record* record) {
  return create(out, [&] {
    require(record);
    return make<ko_receipt_formatter>(*record);
  });
}
