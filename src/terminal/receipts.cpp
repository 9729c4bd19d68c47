/*
 * Has the terminal's receipt formatter fill the receipts from the receipt items, and for a fresh
 * answer falls back to the receipts it came with.
 */
#include "terminal/receipts.h"

#include "data/print_data.h"
#include "receipt/formatter.h"

namespace kolt {

void process_print_receipts(const terminal_data& terminal, ko_print_data& print_data) {
  const traced scope;
  const ref<ko_receipt_formatter> formatter = terminal.properties.get(&terminal_properties::receipt_formatter);
  // The formatter and the entries are held by references of their own, so the loop stays valid
  // when the callback replaces the formatter or changes the item list.
  const std::vector<ref<ko_receipt_items>> entries = print_data.receipt_items.elements();
  if (!formatter || entries.empty()) return;

  if (!print_data.receipts) print_data.receipts = make<ko_list>();
  ko_list& receipts = *print_data.receipts;
  receipts.items.clear();
  receipts.read_only = false;  // The application's callback adds to it as any application does.
  for (const ref<ko_receipt_items>& entry : entries) formatter->format(terminal, *entry, receipts);
}

void format_answer_receipts(const terminal_data& terminal, ko_print_data& print_data) noexcept {
  // With the list taken out, a new one is made and `received` is not cleared in place. It stays
  // null when nothing was formatted.
  const list_of<ko_receipt> received = std::exchange(print_data.receipts, nullptr);
  const int32_t result = terminal.log->guard([&] { process_print_receipts(terminal, print_data); });
  if (result != ko_c_rc_ok || !print_data.receipts) print_data.receipts = received;
}

}  // namespace kolt
