// What exported functions are made of. Each of these checks its arguments, turns a failure into a result code and
// reports it under the name of the exported function, which it learns through the last, defaulted argument.
#pragma once

#include <koltapi/koltapi.h>

#include "core/containers.h"
#include "core/logger.h"
#include "core/object.h"
#include "core/values.h"

namespace kolt {

template <class Body>
int32_t guard(Body&& body, const ko_trace_point& at = here()) noexcept {
  return g_logger.guard(body, at);
}

// As guard, between an "ENTER" record and, on success, an "EXIT" record.
template <class Body>
int32_t guard_logged(Body&& body, const ko_trace_point& at = here()) noexcept {
  g_logger.entering({}, at);
  const int32_t result = guard(body, at);
  if (result == ko_c_rc_ok) g_logger.exiting({}, at);
  return result;
}

// An output argument; refuses null.
template <class T>
T& output(T* out, const ko_trace_point& at = here()) {
  require(out, at);
  return *out;
}

// Hands the application a reference of its own, or null.
template <class T>
void give(T** out, const std::type_identity_t<ref<T>>& value, const ko_trace_point& at = here()) {
  output(out, at) = value.get();
  if (value) live_objects::user_retain(*value);
}

// A creator. `build` checks the arguments and answers the new object.
template <class T, std::invocable Build>
int32_t create(T** out, Build build, const ko_trace_point& at = here()) {
  return guard_logged([&] { give(out, build(), at); }, at);
}
template <class T>
int32_t create(T** out, const ko_trace_point& at = here()) {
  return create(out, make<T>, at);
}

// A copier. The copy shares what the source refers to, unless the type has a `copy` that knows better.
template <class T>
int32_t create_copy(T** out, T* source, const ko_trace_point& at = here()) {
  const auto build = [&] {
    if constexpr (requires { &T::copy; }) {
      return checked(source, at).copy();
    } else {
      return make<T>(checked(source, at));
    }
  };
  return create(out, build, at);
}

// A getter. Objects are lent, plain values copied.
template <class T, class Owner, class Field, class Value>
int32_t get(T* self, Field Owner::*field, Value* out, const ko_trace_point& at = here()) {
  return guard(
      [&] {
        const Field& value = checked(self, at).*field;
        if constexpr (reference<Field>) {
          output(out, at) = value.get();
        } else {
          static_assert(std::same_as<Field, Value>);
          output(out, at) = value;
        }
      },
      at);
}

// What an application passes for a field, as the field stores it: checked, elements included. Null stays null.
template <class Field, class Value>
Field accept(Value value, const ko_trace_point& at = here()) {
  if constexpr (reference<Field>) {
    Field accepted = hold_optional(value, at);
    if constexpr (requires { accepted.elements(at); }) accepted.elements(at);
    return accepted;
  } else {
    static_assert(std::same_as<Field, Value>);
    return value;
  }
}

// A setter that refuses the value unless `acceptable`.
template <class T, class Owner, class Field, class Value>
int32_t set_if(bool acceptable, T* self, Field Owner::*field, Value value, const ko_trace_point& at = here()) {
  return guard(
      [&] {
        require(acceptable, at);
        checked(self, at).*field = accept<Field>(value, at);
      },
      at);
}

// A setter. Null clears an object field.
template <class T, class Owner, class Field, class Value>
int32_t set(T* self, Field Owner::*field, Value value, const ko_trace_point& at = here()) {
  return set_if(true, self, field, value, at);
}

}  // namespace kolt
