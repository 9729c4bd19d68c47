/* Money. An amount is a value in minor units, a currency number and an exponent: 1250, CHF and 2 are CHF 12.50. */
#ifndef KOLTAPI_AMOUNTS_H
#define KOLTAPI_AMOUNTS_H

#include "types.h"

/* ko_amount: a sum of money. */

/* Creates an amount from minor units, with the currency's usual exponent; an unknown currency is refused. Owned. */
KO_API int32_t ko_amount_create(ko_amount** out, int64_t value, int32_t currency);
/* The same from a decimal value, rounded half away from zero; refuses NaN and what does not fit 64 bits. Owned. */
KO_API int32_t ko_amount_create_decimal(ko_amount** out, double value, int32_t currency);
/* As ko_amount_create, with an exponent of the caller's; a negative one is refused. Owned. */
KO_API int32_t ko_amount_create_exponent(ko_amount** out, int64_t value, int32_t currency, int32_t exponent);
/* As ko_amount_create_decimal, with an exponent of the caller's; a negative one is refused. Owned. */
KO_API int32_t ko_amount_create_decimal_exponent(ko_amount** out, double value, int32_t currency, int32_t exponent);
/* The value in minor units. */
KO_API int32_t ko_amount_get_value(ko_amount* self, int64_t* out);
/* Sets the value in minor units; a negative one is refused. */
KO_API int32_t ko_amount_set_value(ko_amount* self, int64_t value);
/* The currency, as a currency number. */
KO_API int32_t ko_amount_get_currency(ko_amount* self, int32_t* out);
/* Sets the currency; nothing is converted; an unknown number is refused. */
KO_API int32_t ko_amount_set_currency(ko_amount* self, int32_t value);
/* How many of the value's digits are decimals. */
KO_API int32_t ko_amount_get_exponent(ko_amount* self, int32_t* out);
/* Sets how many of the value's digits are decimals; the value stays; a negative number is refused. */
KO_API int32_t ko_amount_set_exponent(ko_amount* self, int32_t value);
/* The value in whole units: 12.5 for CHF 12.50. */
KO_API int32_t ko_amount_get_decimal_value(ko_amount* self, double* out);
/* Sets the value, rounded half away from zero; refuses a negative result, NaN and what does not fit 64 bits. */
KO_API int32_t ko_amount_set_decimal_value(ko_amount* self, double value);

/* ko_amount_discount: a discount, with the name that the cash register has for it. */

/* As ko_amount_create; the id may be null. Owned. */
KO_API int32_t ko_amount_discount_create(ko_amount_discount** out, int64_t value, int32_t currency,
                                         ko_string* discount_id);
/* As ko_amount_create_decimal; the id may be null. Owned. */
KO_API int32_t ko_amount_discount_create_decimal(ko_amount_discount** out, double value, int32_t currency,
                                                 ko_string* discount_id);
/* As ko_amount_create_exponent; the id may be null. Owned. */
KO_API int32_t ko_amount_discount_create_exponent(ko_amount_discount** out, int64_t value, int32_t currency,
                                                  int32_t exponent, ko_string* discount_id);
/* As ko_amount_create_decimal_exponent; the id may be null. Owned. */
KO_API int32_t ko_amount_discount_create_decimal_exponent(ko_amount_discount** out, double value, int32_t currency,
                                                          int32_t exponent, ko_string* discount_id);
/* The discount in minor units. */
KO_API int32_t ko_amount_discount_get_value(ko_amount_discount* self, int64_t* out);
/* Sets the discount in minor units; a negative one is refused. */
KO_API int32_t ko_amount_discount_set_value(ko_amount_discount* self, int64_t value);
/* The currency, as a currency number. */
KO_API int32_t ko_amount_discount_get_currency(ko_amount_discount* self, int32_t* out);
/* Sets the currency; nothing is converted; an unknown number is refused. */
KO_API int32_t ko_amount_discount_set_currency(ko_amount_discount* self, int32_t value);
/* How many of the value's digits are decimals. */
KO_API int32_t ko_amount_discount_get_exponent(ko_amount_discount* self, int32_t* out);
/* Sets how many of the value's digits are decimals; the value stays; a negative number is refused. */
KO_API int32_t ko_amount_discount_set_exponent(ko_amount_discount* self, int32_t value);
/* The text that identifies the discount. Borrowed, or null. */
KO_API int32_t ko_amount_discount_get_discount_id(ko_amount_discount* self, ko_string** out);
/* Sets the text that identifies the discount; null clears it. */
KO_API int32_t ko_amount_discount_set_discount_id(ko_amount_discount* self, ko_string* value);
/* The discount in whole units: 12.5 for CHF 12.50. */
KO_API int32_t ko_amount_discount_get_decimal_value(ko_amount_discount* self, double* out);
/* Sets the discount, rounded half away from zero; refuses a negative result, NaN and what does not fit 64 bits. */
KO_API int32_t ko_amount_discount_set_decimal_value(ko_amount_discount* self, double value);

/* ko_amount_dcc: what a payment comes to in the cardholder's currency, after dynamic currency conversion (DCC). */

/* The converted value in minor units. */
KO_API int32_t ko_amount_dcc_get_value(ko_amount_dcc* self, int64_t* out);
/* The cardholder's currency, as a currency number. */
KO_API int32_t ko_amount_dcc_get_currency(ko_amount_dcc* self, int32_t* out);
/* How many of the value's digits are decimals. */
KO_API int32_t ko_amount_dcc_get_exponent(ko_amount_dcc* self, int32_t* out);
/* The digits of the exchange rate, without the decimal point. */
KO_API int32_t ko_amount_dcc_get_rate(ko_amount_dcc* self, int32_t* out);
/* How many of the rate's digits are decimals. */
KO_API int32_t ko_amount_dcc_get_rate_exponent(ko_amount_dcc* self, int32_t* out);
/* The digits of the markup on the rate, without the decimal point. */
KO_API int32_t ko_amount_dcc_get_markup(ko_amount_dcc* self, int32_t* out);
/* How many of the markup's digits are decimals. */
KO_API int32_t ko_amount_dcc_get_markup_exponent(ko_amount_dcc* self, int32_t* out);
/* The digits of the regulated exchange rate, without the decimal point. */
KO_API int32_t ko_amount_dcc_get_rate_regulated(ko_amount_dcc* self, int32_t* out);
/* How many of the regulated rate's digits are decimals. */
KO_API int32_t ko_amount_dcc_get_rate_exponent_regulated(ko_amount_dcc* self, int32_t* out);
/* The digits of the markup on the regulated rate, without the decimal point. */
KO_API int32_t ko_amount_dcc_get_markup_regulated(ko_amount_dcc* self, int32_t* out);
/* How many of the regulated markup's digits are decimals. */
KO_API int32_t ko_amount_dcc_get_markup_exponent_regulated(ko_amount_dcc* self, int32_t* out);
/* The converted value in whole units: 12.5 for EUR 12.50. */
KO_API int32_t ko_amount_dcc_get_decimal_value(ko_amount_dcc* self, double* out);
/* The exchange rate with its exponent applied. */
KO_API int32_t ko_amount_dcc_get_rate_decimal(ko_amount_dcc* self, double* out);
/* The markup with its exponent applied. */
KO_API int32_t ko_amount_dcc_get_markup_decimal(ko_amount_dcc* self, double* out);
/* The regulated exchange rate with its exponent applied. */
KO_API int32_t ko_amount_dcc_get_rate_decimal_regulated(ko_amount_dcc* self, double* out);
/* The regulated markup with its exponent applied. */
KO_API int32_t ko_amount_dcc_get_markup_decimal_regulated(ko_amount_dcc* self, double* out);

/* ko_amount_final: the amount that holds after an amount adjustment, with the terminal's verdict. */

/* The final value in minor units. */
KO_API int32_t ko_amount_final_get_value(ko_amount_final* self, int64_t* out);
/* The currency, as a currency number. */
KO_API int32_t ko_amount_final_get_currency(ko_amount_final* self, int32_t* out);
/* How many of the value's digits are decimals. */
KO_API int32_t ko_amount_final_get_exponent(ko_amount_final* self, int32_t* out);
/* Whether the terminal took the adjustment: a ko_c_adjustment_result. */
KO_API int32_t ko_amount_final_get_adjustment_result(ko_amount_final* self, int32_t* out);
/* The final value in whole units: 12.5 for CHF 12.50. */
KO_API int32_t ko_amount_final_get_decimal_value(ko_amount_final* self, double* out);

#endif
