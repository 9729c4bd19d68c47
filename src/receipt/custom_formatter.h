// The formatter that prints by a definition: the application's, a predefined one or a gateway's.
#pragma once

#include "receipt/formatter.h"
#include "receipt/layout.h"

struct ko_custom_receipt_formatter final : ko_receipt_formatter {
  explicit ko_custom_receipt_formatter(const ko_receipt_definition& definition) : layout_(definition) {}

  // The cardholder's receipt, then the merchant's, each if there are items for it and it has any text. Refuses a
  // terminal that lacks the print option of either.
  void format(const kolt::terminal_data& terminal, ko_receipt_items& entry, ko_list& receipts) const override;

 private:
  kolt::receipt::layout layout_;
};
