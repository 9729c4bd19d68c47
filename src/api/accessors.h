// The getters and setters of decimal values and colours. Unlike those of api.h they log "ENTER" and "EXIT".
#pragma once

#include "api/api.h"
#include "data/amounts.h"

namespace kolt {

template <class T, class Owner, class Digits>
int32_t get_decimal(T* self, Digits Owner::*digits, int32_t Owner::*exponent, double* out,
                    const ko_trace_point& at = here()) {
  const auto read = [&] {
    const T& owner = checked(self, at);
    output(out, at) = to_decimal(owner.*digits, owner.*exponent);
  };
  return guard_logged(read, at);
}

template <class T>
int32_t get_color(T* self, ko_color T::*field, ko_color* out, const ko_trace_point& at = here()) {
  return guard_logged([&] { output(out, at) = checked(self, at).*field; }, at);
}

template <class T>
int32_t set_color(T* self, ko_color T::*field, const ko_color* value, const ko_trace_point& at = here()) {
  const auto store = [&] {
    require(value, at);
    checked(self, at).*field = *value;
  };
  return guard_logged(store, at);
}

}  // namespace kolt
