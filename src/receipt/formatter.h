// What turns receipt items into receipt texts: the application's callback, or what a derived formatter does instead.
// A formatter does not change after its creation, so any thread may use it.
#pragma once

#include <koltapi/receipt_formatter.h>

#include "backend/terminal_data.h"

struct ko_receipt_formatter : kolt::object {
  explicit ko_receipt_formatter(const ko_receipt_formatter_record& record) : record_(record) {
    kolt::require(record.format);
  }

  // Appends the receipts for one entry of the receipt items. Those that were appended before a failure stay.
  virtual void format(const kolt::terminal_data& terminal, ko_receipt_items& entry, ko_list& receipts) const {
    const int32_t result = record_.format(terminal.handle, &entry, &receipts, record_.user);
    if (result != ko_c_rc_ok) kolt::fail(result);
  }

 protected:
  ko_receipt_formatter() = default;

 private:
  ko_receipt_formatter_record record_{};
};
