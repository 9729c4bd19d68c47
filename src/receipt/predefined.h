// The four layouts that the library brings along.
#pragma once

#include <koltapi/receipt_formatter.h>

namespace kolt::receipt {

extern const ko_receipt_definition normal_definition;
extern const ko_receipt_definition compact_definition;
extern const ko_receipt_definition super_compact_definition;
extern const ko_receipt_definition ultra_compact_definition;

}  // namespace kolt::receipt
