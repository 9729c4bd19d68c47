// Sums of money.
// What each field means is told at its getter, in koltapi/amounts.h.
#pragma once

#include <koltapi/amounts.h>

#include "core/values.h"
#include "data/currencies.h"

namespace kolt {

// What every kind of amount has. 1250, CHF and 2 are CHF 12.50.
struct money : object {
  money() = default;
  money(int64_t minor_units, int32_t currency_number, int32_t decimals)
      : value(minor_units), currency(currency_number), exponent(decimals) {}

  int64_t value = 0;
  int32_t currency = currency_chf;
  int32_t exponent = 0;
};

// In both, a negative exponent counts as 0.
double to_decimal(int64_t digits, int32_t exponent);
// Rounds half away from zero; refuses not-a-number and what does not fit.
int64_t to_minor_units(double decimal, int32_t exponent);

}  // namespace kolt

struct ko_amount final : kolt::money {
  using money::money;
  std::string to_string() const override;
};

struct ko_amount_discount final : kolt::money {
  using money::money;
  std::string to_string() const override;

  kolt::ref<ko_string> discount_id;
};

struct ko_amount_dcc final : kolt::money {
  using money::money;
  std::string to_string() const override;

  int32_t rate = 0;
  int32_t rate_exponent = 0;
  int32_t markup = 0;
  int32_t markup_exponent = 0;
  int32_t rate_regulated = 0;
  int32_t rate_exponent_regulated = 0;
  int32_t markup_regulated = 0;
  int32_t markup_exponent_regulated = 0;
};

struct ko_amount_final final : kolt::money {
  using money::money;
  std::string to_string() const override;

  int32_t adjustment_result = 0;  // ko_c_adjustment_result
};
