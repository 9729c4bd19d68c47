/*
 * Exercises the currency table and the amount objects through the library's C functions. Amounts
 * come from a creator, or are filled field by field for a conversion, and are read back through
 * getters or their text form. Several refusals are followed by a check that the target kept its
 * old state.
 */
#include "data/amounts.h"

#include <cmath>
#include <optional>

#include "support/api.h"

namespace kolt::testing {
namespace {

constexpr int32_t bhd = 15, chf = 31, jpy = 74;

TEST(currencies, numbers_and_codes_agree) {
  ko_currency_parameters row{};
  int32_t found = -1;
  // Going from number to code and back to the same number shows that 1 to 180 has no gap and that
  // no two rows share a code.
  for (int32_t number = 1; number <= 180; ++number) {
    ASSERT_OK(ko_currency_get_parameters(number, &row));
    ASSERT_OK(ko_currency_with_code(row.code, &found));
    EXPECT_EQ(found, number);
  }
  EXPECT_STREQ(row.name, "Zimbabwe Dollar");
  for (const int32_t number : {-1, 0, 181}) EXPECT_REFUSED(ko_currency_get_parameters(number, &row));

  // An unknown code is no error: the call succeeds and gives 0, which the parameter lookup
  // refuses. Case matters.
  EXPECT_OK(ko_currency_with_code("chf", &found));
  EXPECT_EQ(found, 0);
  EXPECT_REFUSED(ko_currency_with_code(nullptr, &found));
}

TEST(amount, exponent_is_the_currencys_unless_given) {
  EXPECT_EQ(text_of(created(ko_amount_create, -5, bhd)), "amount(amount=-5 currency=BHD exponent=3)");
  EXPECT_EQ(text_of(created(ko_amount_create_decimal, 12.5, jpy)), "amount(amount=13 currency=JPY exponent=0)");
  EXPECT_EQ(text_of(created(ko_amount_create_exponent, 7, chf, 4)), "amount(amount=7 currency=CHF exponent=4)");
  EXPECT_EQ(text_of(created(ko_amount_discount_create_decimal_exponent, 1.5, chf, 1, string_of("staff"))),
            "amount_discount(amount=15 currency=CHF exponent=1 discount_id=staff)");

  ko_amount* amount = nullptr;
  EXPECT_REFUSED(ko_amount_create_exponent(&amount, 1, chf, -1));
  EXPECT_REFUSED(ko_amount_create_exponent(&amount, 1, 0, 2));
  EXPECT_REFUSED(ko_amount_create_decimal_exponent(&amount, 1, chf, INT32_MAX));
  EXPECT_REFUSED(ko_amount_create(nullptr, 1, chf));
  EXPECT_EQ(amount, nullptr);
}

TEST(amount, decimals_round_half_away_from_zero) {
  const struct {
    double decimal;
    std::optional<int64_t> minor_units;
  } cases[] = {
      {12.34, 1234},
      {0.29, 29},
      {0.125, 13},
      {-0.125, -13},
      {-5.00, -500},
      {-0.001, 0},
      {9e16, 9'000'000'000'000'000'000},
      {0x1p63 / 100, {}},
      {-1e17, {}},
      {INFINITY, {}},
      {NAN, {}},
  };
  // CHF has two decimals, so 0.125 is 12.5 minor units and becomes 13. 9e16 still fits int64_t
  // once scaled, while 2^63 / 100 scales to 2^63, one more than the largest value.
  for (const auto& [decimal, minor_units] : cases) {
    SCOPED_TRACE(decimal);
    owned<ko_amount> made;
    ASSERT_EQ(ko_amount_create_decimal(made.out(), decimal, chf), minor_units ? ko_c_rc_ok : ko_c_rc_invalid_argument);
    EXPECT_EQ(made ? std::optional(got(ko_amount_get_value, made)) : std::nullopt, minor_units);

    const auto changed = created(ko_amount_create, 7, chf);
    // An empty optional compares below 0, so this is false for unrepresentable decimals and also
    // for negative results, which the creator takes but the setter refuses. -0.001 has become 0
    // and passes.
    const bool settable = minor_units >= 0;
    EXPECT_EQ(ko_amount_set_decimal_value(changed, decimal), settable ? ko_c_rc_ok : ko_c_rc_invalid_argument);
    EXPECT_EQ(got(ko_amount_get_value, changed), settable ? *minor_units : 7);
  }
}

TEST(amount, setters_check_and_convert_nothing) {
  const auto amount = created(ko_amount_create, 1234, chf);
  EXPECT_REFUSED(ko_amount_set_value(amount, -1));
  EXPECT_REFUSED(ko_amount_set_exponent(amount, -1));
  EXPECT_REFUSED(ko_amount_set_currency(amount, 181));
  EXPECT_OK(ko_amount_set_currency(amount, jpy));
  // The exponent stays 2 although a new JPY amount gets 0, so 1234 still reads as 12.34.
  EXPECT_EQ(text_of(amount), "amount(amount=1234 currency=JPY exponent=2)");
  EXPECT_EQ(got(ko_amount_get_decimal_value, amount), 12.34);
}

TEST(amount, each_number_of_a_conversion_has_its_own_exponent) {
  // With exponent -1 the value 1 reads as 1, not as 10. The other pairs differ, so a getter that
  // used a neighbour's exponent would fail.
  const auto dcc = make<ko_amount_dcc>(1, chf, -1);
  dcc->rate = 2, dcc->rate_exponent = 1;
  dcc->markup = 3, dcc->markup_exponent = 2;
  dcc->rate_regulated = 4, dcc->rate_exponent_regulated = 3;
  dcc->markup_regulated = 5, dcc->markup_exponent_regulated = 4;
  EXPECT_EQ(got(ko_amount_dcc_get_decimal_value, dcc.get()), 1);
  EXPECT_EQ(got(ko_amount_dcc_get_rate_decimal, dcc.get()), 0.2);
  EXPECT_EQ(got(ko_amount_dcc_get_markup_decimal, dcc.get()), 0.03);
  EXPECT_EQ(got(ko_amount_dcc_get_rate_decimal_regulated, dcc.get()), 0.004);
  EXPECT_EQ(got(ko_amount_dcc_get_markup_decimal_regulated, dcc.get()), 0.0005);
}

}  // namespace
}  // namespace kolt::testing
