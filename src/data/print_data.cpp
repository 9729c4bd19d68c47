/*
 * Builds the text forms of receipts, from single items up to the answer to a receipt request.
 */
#include "data/print_data.h"

#include "data/masked.h"

using namespace kolt;

std::string ko_receipt::to_string() const { return fmt::format("receipt(recipient={} value='{}')", recipient, value); }

std::string ko_receipt_item::to_string() const {
  // One item type covers many kinds of field, so masking depends on the type: a card expiry date
  // becomes "****", or "(null)" if unset. The kolt:: is needed because the member to_string hides
  // the free function.
  const std::string shown =
      receipt_item_type == ko_c_rit_card_expiry_date ? masked(value) : kolt::to_string(value.get());
  return fmt::format("receipt_item(receipt_item_type={} recipient={} value='{}')", receipt_item_type, recipient, shown);
}

std::string ko_receipt_items::to_string() const {
  return fmt::format("receipt_items(receipt_type={} receipt_item={})", receipt_type, receipt_item);
}

std::string ko_print_data::to_string() const {
  return fmt::format("print_data(receipts={} receipt_items={})", receipts, receipt_items);
}

std::string ko_receipt_request_response::to_string() const {
  return fmt::format("receipt_request_response(print_data={} hasMoreReceipts={})", print_data,
                     boolean_printf(has_more_receipts));
}
