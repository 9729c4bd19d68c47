#include "data/amounts.h"

#include <cmath>

using namespace kolt;

namespace {

double power_of_ten(int32_t exponent) {
  double power = 1;
  for (int32_t i = 0; i < exponent && std::isfinite(power); ++i) power *= 10;
  return power;
}

}  // namespace

double kolt::to_decimal(int64_t digits, int32_t exponent) {
  return static_cast<double>(digits) / power_of_ten(exponent);
}

int64_t kolt::to_minor_units(double decimal, int32_t exponent) {
  const double rounded = std::round(decimal * power_of_ten(exponent));
  require(rounded >= -0x1p63 && rounded < 0x1p63);
  return static_cast<int64_t>(rounded);
}

std::string ko_amount::to_string() const {
  return fmt::format("amount(amount={} currency={} exponent={})", value, currency_parameters(currency).code, exponent);
}

std::string ko_amount_discount::to_string() const {
  return fmt::format("amount_discount(amount={} currency={} exponent={} discount_id={})", value,
                     currency_parameters(currency).code, exponent, discount_id);
}

std::string ko_amount_dcc::to_string() const {
  return fmt::format(
      "amount_dcc(amount={} currency={} exponent={} rate={} rate_exponent={} markup={} markup_exponent={} "
      "rate_regulated={} rate_exponent_regulated={} markup_regulated={} markup_exponent_regulated={})",
      value, currency_parameters(currency).code, exponent, rate, rate_exponent, markup, markup_exponent, rate_regulated,
      rate_exponent_regulated, markup_regulated, markup_exponent_regulated);
}

std::string ko_amount_final::to_string() const {
  return fmt::format("amount_final(amount_final={} currency={} exponent={} adjustment_result={})", value,
                     currency_parameters(currency).code, exponent, adjustment_result);
}
