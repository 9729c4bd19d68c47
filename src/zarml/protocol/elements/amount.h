// Amounts of money.
#pragma once

#include "zarml/protocol/fields.h"

namespace kolt {

template <wire_name Name>
struct plain_amount {
  static constexpr std::string_view element_name = Name;
  text<int64_t> value;                          // in minor units
  attribute<"Currency", std::string> currency;  // the alphabetic code
  attribute<"Exponent", int64_t> exponent;      // the decimal places of the value
};

using p_zm_amount = plain_amount<"zarml:Amount">;
using p_zm_amount_due = plain_amount<"zarml:AmountDue">;
using p_zm_amount_gross = plain_amount<"zarml:AmountGross">;
using p_zm_amount_other = plain_amount<"zarml:AmountOther">;
using p_zm_amount_saldo = plain_amount<"zarml:AmountSaldo">;
using p_zm_amount_surcharge = plain_amount<"zarml:AmountSurcharge">;
using p_zm_amount_tax = plain_amount<"zarml:AmountTax">;
using p_zm_amount_tip = plain_amount<"zarml:AmountTip">;
using p_zm_amount_total = plain_amount<"zarml:AmountTotal">;
using p_zm_loyalty_cashback_amount = plain_amount<"zarml:LoyaltyCashbackAmount">;
using p_zm_unit_amount_discount = plain_amount<"zarml:UnitAmountDiscount">;
using p_zm_unit_amount_gross = plain_amount<"zarml:UnitAmountGross">;

struct p_zm_amount_discount {
  static constexpr std::string_view element_name = "zarml:AmountDiscount";
  text<int64_t> value;
  attribute<"Currency", std::string> currency;
  attribute<"Exponent", int64_t> exponent;
  attribute<"DiscountId", std::string> discount_id;
};

struct p_zm_amount_dcc {
  static constexpr std::string_view element_name = "zarml:AmountDcc";
  text<int64_t> value;  // in minor units
  attribute<"Currency", std::string> currency;
  attribute<"Exponent", int64_t> exponent;
  attribute<"Rate", int64_t> rate;  // scaled by rate_exponent; the other rates and markups likewise
  attribute<"RateExponent", int64_t> rate_exponent;
  attribute<"Markup", int64_t> markup;
  attribute<"MarkupExponent", int64_t> markup_exponent;
  attribute<"RateRegulated", int64_t> rate_regulated;
  attribute<"RateExponentRegulated", int64_t> rate_exponent_regulated;
  attribute<"MarkupRegulated", int64_t> markup_regulated;
  attribute<"MarkupExponentRegulated", int64_t> markup_exponent_regulated;
};

struct p_zm_final_amount {
  static constexpr std::string_view element_name = "zarml:FinalAmount";
  text<int64_t> value;
  attribute<"Currency", std::string> currency;
  attribute<"Exponent", int64_t> exponent;
  attribute<"AdjustmentResult", int64_t> adjustment_result;
};

}  // namespace kolt
