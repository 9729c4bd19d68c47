#include <cstddef>

#include "api/api.h"
#include "data/print_data.h"
#include "receipt/custom_formatter.h"
#include "receipt/predefined.h"
#include "terminal/receipts.h"
#include "terminal/terminal.h"

using namespace kolt;

// Applications in other languages declare these records for themselves.
static_assert(sizeof(ko_receipt_formatter_record) == 16 && offsetof(ko_receipt_formatter_record, user) == 8);
static_assert(sizeof(ko_receipt_element_definition) == 24 && offsetof(ko_receipt_element_definition, text) == 8 &&
              offsetof(ko_receipt_element_definition, receipt_type) == 20);
static_assert(sizeof(ko_receipt_line_definition) == 24 && offsetof(ko_receipt_line_definition, condition) == 16 &&
              offsetof(ko_receipt_line_definition, pad) == 20);
static_assert(sizeof(ko_receipt_definition) == 56 && offsetof(ko_receipt_definition, merchant_lines) == 16 &&
              offsetof(ko_receipt_definition, not_available) == 48);

namespace {

template <class Formatter, class Description>
int32_t create_from(ko_receipt_formatter** out, const Description* description, const ko_trace_point& at = here()) {
  if (!out || !description)
    return guard([&] { fail(ko_c_rc_invalid_argument, at); }, at);  // Without an "ENTER" record.
  const auto build = [&] { return make<Formatter>(*description); };
  return create(out, build, at);
}

}  // namespace

int32_t ko_receipt_formatter_create(ko_receipt_formatter** out, const ko_receipt_formatter_record* record) { return create_from<ko_receipt_formatter>(out, record); }
int32_t ko_custom_receipt_formatter_create(ko_receipt_formatter** out, const ko_receipt_definition* definition) { return create_from<ko_custom_receipt_formatter>(out, definition); }
int32_t ko_normal_receipt_formatter_create(ko_receipt_formatter** out) { return create_from<ko_custom_receipt_formatter>(out, &receipt::normal_definition); }
int32_t ko_compact_receipt_formatter_create(ko_receipt_formatter** out) { return create_from<ko_custom_receipt_formatter>(out, &receipt::compact_definition); }
int32_t ko_super_compact_receipt_formatter_create(ko_receipt_formatter** out) { return create_from<ko_custom_receipt_formatter>(out, &receipt::super_compact_definition); }
int32_t ko_ultra_compact_receipt_formatter_create(ko_receipt_formatter** out) { return create_from<ko_custom_receipt_formatter>(out, &receipt::ultra_compact_definition); }

int32_t ko_process_print_receipts(ko_terminal* terminal, ko_print_data* print_data) {
  return guard([&] {
    const ref<ko_terminal> held = hold(terminal);
    if (print_data) process_print_receipts(*held->data, *hold(print_data));
  });
}
