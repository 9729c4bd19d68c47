#include "data/amounts.h"

#include <optional>

#include "api/accessors.h"

using namespace kolt;

namespace {

// Number is int64_t for minor units or double for a decimal value. Without an exponent the currency's usual one holds.
template <class Amount, class Number>
int32_t create_amount(Amount** out, Number value, int32_t currency, std::optional<int32_t> exponent,
                      ko_string* discount_id = nullptr, const ko_trace_point& at = here()) {
  const auto build = [&] {
    auto amount = make<Amount>(0, currency, exponent.value_or(currency_parameters(currency, at).exponent));
    require(amount->exponent >= 0, at);
    if constexpr (std::same_as<Number, double>) {
      amount->value = to_minor_units(value, amount->exponent);
    } else {
      amount->value = value;
    }
    if constexpr (std::same_as<Amount, ko_amount_discount>) amount->discount_id = hold_optional(discount_id, at);
    return amount;
  };
  return create(out, build, at);
}

template <class Amount>
int32_t set_decimal(Amount* self, double decimal, const ko_trace_point& at = here()) {
  const auto store = [&] {
    Amount& amount = checked(self, at);
    const int64_t value = to_minor_units(decimal, amount.exponent);
    require(value >= 0, at);
    amount.value = value;
  };
  return guard_logged(store, at);
}

}  // namespace

int32_t ko_amount_create(ko_amount** out, int64_t value, int32_t currency) { return create_amount(out, value, currency, std::nullopt); }
int32_t ko_amount_create_decimal(ko_amount** out, double value, int32_t currency) { return create_amount(out, value, currency, std::nullopt); }
int32_t ko_amount_create_exponent(ko_amount** out, int64_t value, int32_t currency, int32_t exponent) { return create_amount(out, value, currency, exponent); }
int32_t ko_amount_create_decimal_exponent(ko_amount** out, double value, int32_t currency, int32_t exponent) { return create_amount(out, value, currency, exponent); }
int32_t ko_amount_get_value(ko_amount* self, int64_t* out) { return get(self, &ko_amount::value, out); }
int32_t ko_amount_set_value(ko_amount* self, int64_t value) { return set_if(value >= 0, self, &ko_amount::value, value); }
int32_t ko_amount_get_currency(ko_amount* self, int32_t* out) { return get(self, &ko_amount::currency, out); }
int32_t ko_amount_set_currency(ko_amount* self, int32_t value) { return set_if(is_currency(value), self, &ko_amount::currency, value); }
int32_t ko_amount_get_exponent(ko_amount* self, int32_t* out) { return get(self, &ko_amount::exponent, out); }
int32_t ko_amount_set_exponent(ko_amount* self, int32_t value) { return set_if(value >= 0, self, &ko_amount::exponent, value); }
int32_t ko_amount_get_decimal_value(ko_amount* self, double* out) { return get_decimal(self, &ko_amount::value, &ko_amount::exponent, out); }
int32_t ko_amount_set_decimal_value(ko_amount* self, double value) { return set_decimal(self, value); }

int32_t ko_amount_discount_create(ko_amount_discount** out, int64_t value, int32_t currency, ko_string* discount_id) { return create_amount(out, value, currency, std::nullopt, discount_id); }
int32_t ko_amount_discount_create_decimal(ko_amount_discount** out, double value, int32_t currency, ko_string* discount_id) { return create_amount(out, value, currency, std::nullopt, discount_id); }
int32_t ko_amount_discount_create_exponent(ko_amount_discount** out, int64_t value, int32_t currency, int32_t exponent, ko_string* discount_id) { return create_amount(out, value, currency, exponent, discount_id); }
int32_t ko_amount_discount_create_decimal_exponent(ko_amount_discount** out, double value, int32_t currency, int32_t exponent, ko_string* discount_id) { return create_amount(out, value, currency, exponent, discount_id); }
int32_t ko_amount_discount_get_value(ko_amount_discount* self, int64_t* out) { return get(self, &ko_amount_discount::value, out); }
int32_t ko_amount_discount_set_value(ko_amount_discount* self, int64_t value) { return set_if(value >= 0, self, &ko_amount_discount::value, value); }
int32_t ko_amount_discount_get_currency(ko_amount_discount* self, int32_t* out) { return get(self, &ko_amount_discount::currency, out); }
int32_t ko_amount_discount_set_currency(ko_amount_discount* self, int32_t value) { return set_if(is_currency(value), self, &ko_amount_discount::currency, value); }
int32_t ko_amount_discount_get_exponent(ko_amount_discount* self, int32_t* out) { return get(self, &ko_amount_discount::exponent, out); }
int32_t ko_amount_discount_set_exponent(ko_amount_discount* self, int32_t value) { return set_if(value >= 0, self, &ko_amount_discount::exponent, value); }
int32_t ko_amount_discount_get_discount_id(ko_amount_discount* self, ko_string** out) { return get(self, &ko_amount_discount::discount_id, out); }
int32_t ko_amount_discount_set_discount_id(ko_amount_discount* self, ko_string* value) { return set(self, &ko_amount_discount::discount_id, value); }
int32_t ko_amount_discount_get_decimal_value(ko_amount_discount* self, double* out) { return get_decimal(self, &ko_amount_discount::value, &ko_amount_discount::exponent, out); }
int32_t ko_amount_discount_set_decimal_value(ko_amount_discount* self, double value) { return set_decimal(self, value); }

int32_t ko_amount_dcc_get_value(ko_amount_dcc* self, int64_t* out) { return get(self, &ko_amount_dcc::value, out); }
int32_t ko_amount_dcc_get_currency(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::currency, out); }
int32_t ko_amount_dcc_get_exponent(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::exponent, out); }
int32_t ko_amount_dcc_get_rate(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::rate, out); }
int32_t ko_amount_dcc_get_rate_exponent(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::rate_exponent, out); }
int32_t ko_amount_dcc_get_markup(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::markup, out); }
int32_t ko_amount_dcc_get_markup_exponent(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::markup_exponent, out); }
int32_t ko_amount_dcc_get_rate_regulated(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::rate_regulated, out); }
int32_t ko_amount_dcc_get_rate_exponent_regulated(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::rate_exponent_regulated, out); }
int32_t ko_amount_dcc_get_markup_regulated(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::markup_regulated, out); }
int32_t ko_amount_dcc_get_markup_exponent_regulated(ko_amount_dcc* self, int32_t* out) { return get(self, &ko_amount_dcc::markup_exponent_regulated, out); }
int32_t ko_amount_dcc_get_decimal_value(ko_amount_dcc* self, double* out) { return get_decimal(self, &ko_amount_dcc::value, &ko_amount_dcc::exponent, out); }
int32_t ko_amount_dcc_get_rate_decimal(ko_amount_dcc* self, double* out) { return get_decimal(self, &ko_amount_dcc::rate, &ko_amount_dcc::rate_exponent, out); }
int32_t ko_amount_dcc_get_markup_decimal(ko_amount_dcc* self, double* out) { return get_decimal(self, &ko_amount_dcc::markup, &ko_amount_dcc::markup_exponent, out); }
int32_t ko_amount_dcc_get_rate_decimal_regulated(ko_amount_dcc* self, double* out) { return get_decimal(self, &ko_amount_dcc::rate_regulated, &ko_amount_dcc::rate_exponent_regulated, out); }
int32_t ko_amount_dcc_get_markup_decimal_regulated(ko_amount_dcc* self, double* out) { return get_decimal(self, &ko_amount_dcc::markup_regulated, &ko_amount_dcc::markup_exponent_regulated, out); }

int32_t ko_amount_final_get_value(ko_amount_final* self, int64_t* out) { return get(self, &ko_amount_final::value, out); }
int32_t ko_amount_final_get_currency(ko_amount_final* self, int32_t* out) { return get(self, &ko_amount_final::currency, out); }
int32_t ko_amount_final_get_exponent(ko_amount_final* self, int32_t* out) { return get(self, &ko_amount_final::exponent, out); }
int32_t ko_amount_final_get_adjustment_result(ko_amount_final* self, int32_t* out) { return get(self, &ko_amount_final::adjustment_result, out); }
int32_t ko_amount_final_get_decimal_value(ko_amount_final* self, double* out) { return get_decimal(self, &ko_amount_final::value, &ko_amount_final::exponent, out); }
