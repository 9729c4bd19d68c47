// Failures inside the library: an exception that carries its result code, and the trace of the places it passed.
// They end at the edges (exported functions, the event runner, thread entries, callbacks from C libraries).
#pragma once

#include <koltapi/constants.h>
#include <koltapi/logger.h>

#include <exception>
#include <optional>
#include <span>

namespace kolt {

// As a default argument: the place of the call. Helpers of the exported functions take it by reference, or each of
// those would copy it at every step.
constexpr ko_trace_point here(const char* file = __builtin_FILE(), const char* function = __builtin_FUNCTION(),
                              int32_t line = __builtin_LINE()) {
  return {file, function, line};
}

class failure : public std::exception {
 public:
  explicit failure(int32_t code) : code_(code) {}
  failure(const failure&) = default;
  ~failure() override;  // The trace ends with the failure that it belongs to.

  int32_t code() const { return code_; }
  const char* what() const noexcept override { return ko_result_code_e2s(code_); }

 private:
  int32_t code_;
};

[[noreturn]] void fail(int32_t code, const ko_trace_point& at = here());

inline void require(bool condition, const ko_trace_point& at = here()) {
  if (!condition) fail(ko_c_rc_invalid_argument, at);
}

template <class T>
const T& required(const std::optional<T>& field, ko_trace_point at = here()) {
  require(field.has_value(), at);
  return *field;
}

// In a catch block: the result code of the exception being handled, whatever its type.
int32_t current_failure_code() noexcept;

// The trace of the failure that this thread is unwinding, deepest place first. It is kept beside the exception and not
// in it because a destructor cannot reach the exception that passes it, and because std::bad_alloc has a trace too.
namespace trace {
constexpr size_t capacity = 50;
void add(const ko_trace_point& at) noexcept;
void clear() noexcept;
std::span<const ko_trace_point> points() noexcept;
}  // namespace trace

// Opens a function that is worth seeing in a trace: `const traced scope;`.
class traced {
 public:
  traced(const ko_trace_point& at = here()) : at_(at) {}
  traced(const traced&) = delete;
  ~traced() {
    if (std::uncaught_exceptions() > exceptions_) trace::add(at_);
  }

 private:
  ko_trace_point at_;
  int exceptions_ = std::uncaught_exceptions();
};

// Runs `body` and answers its result code. Nothing is logged; logger::guard does the same and reports the trace.
template <class Body>
int32_t attempt(Body&& body) noexcept {
  try {
    body();
    return ko_c_rc_ok;
  } catch (...) {
    trace::clear();
    return current_failure_code();
  }
}

}  // namespace kolt
