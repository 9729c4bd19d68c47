#include "data/currencies.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_currency_with_code(const char* code, int32_t* out) {
  return guard([&] {
    require(code);
    output(out) = currency_with_code(code);
  });
}

int32_t ko_currency_get_parameters(int32_t currency, ko_currency_parameters* out) {
  return guard([&] { output(out) = currency_parameters(currency); });
}

int32_t ko_currency_item_get_currency(ko_currency_item* self, int32_t* out) { return get(self, &ko_currency_item::currency, out); }
int32_t ko_currency_item_get_currency_type(ko_currency_item* self, int32_t* out) { return get(self, &ko_currency_item::currency_type, out); }
