// The currency table. A currency number is a position in it, counted from 1.
// What each field means is told at its getter, in koltapi/currencies.h.
#pragma once

#include <koltapi/currencies.h>

#include <string_view>

#include "core/object.h"

namespace kolt {

constexpr int32_t currency_chf = 31;

bool is_currency(int32_t number);
// Refuses a number that is no currency.
const ko_currency_parameters& currency_parameters(int32_t number, ko_trace_point at = here());
// 0 for an unknown code. Case matters.
int32_t currency_with_code(std::string_view code);

}  // namespace kolt

struct ko_currency_item final : kolt::object {
  std::string to_string() const override;

  int32_t currency = 0;
  int32_t currency_type = 0;  // ko_c_currency_type
};
