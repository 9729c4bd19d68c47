/* Currencies. Everywhere in the library a currency is a number from 1 to 180; 0 is none. */
#ifndef KOLTAPI_CURRENCIES_H
#define KOLTAPI_CURRENCIES_H

#include "types.h"

/* The texts are UTF-8 and stay valid while the library is loaded. */
typedef struct ko_currency_parameters {
  const char* code; /* "CHF" */
  const char* name; /* "Swiss Franc" */
  int32_t exponent; /* the usual number of decimals */
} ko_currency_parameters;

/* The number of the currency with this upper-case code; 0, and success, for an unknown code. Null is refused. */
KO_API int32_t ko_currency_with_code(const char* code, int32_t* out);
/* What is known about a currency; a number that is none is refused. */
KO_API int32_t ko_currency_get_parameters(int32_t currency, ko_currency_parameters* out);

/* ko_currency_item: a currency that a card brand supports. */

/* The currency, as a currency number. */
KO_API int32_t ko_currency_item_get_currency(ko_currency_item* self, int32_t* out);
/* How the brand supports it: a ko_c_currency_type. */
KO_API int32_t ko_currency_item_get_currency_type(ko_currency_item* self, int32_t* out);

#endif
