// Runs a terminal's receipt formatter over print data, on the calling thread. The formatter may be the application's
// code: no lock is taken around it here, and it may replace the terminal's formatter while it runs.
#pragma once

#include "backend/terminal_data.h"

namespace kolt {

// Empties the list of receipts in place and lets the formatter fill it, entry by entry of the receipt items. Does
// nothing without items or formatter. After a failure the list holds what was made until then.
void process_print_receipts(const terminal_data& terminal, ko_print_data& print_data);

// The same for an answer that nobody else has seen yet. A failure is only logged, and leaves the print data with the
// receipts that the payment terminal sent.
void format_answer_receipts(const terminal_data& terminal, ko_print_data& print_data) noexcept;

}  // namespace kolt
