#include "core/failure.h"

#include <array>
#include <new>
#include <stdexcept>
#include <string_view>

namespace kolt {
namespace {

thread_local std::array<ko_trace_point, trace::capacity> t_points;
thread_local size_t t_count = 0;

// Whether `inner` lies in the function of `outer`, or in the lambda that is its body.
bool lies_in(const ko_trace_point& inner, const ko_trace_point& outer) {
  const std::string_view function = inner.function;
  return std::string_view(inner.file) == outer.file && (function == outer.function || function == "operator()");
}

}  // namespace

failure::~failure() {
  if (std::uncaught_exceptions() == 0) trace::clear();
}

void fail(int32_t code, const ko_trace_point& at) {
  trace::clear();
  trace::add(at);
  throw failure(code);
}

int32_t current_failure_code() noexcept {
  try {
    throw;
  } catch (const failure& error) {
    return error.code();
  } catch (const std::bad_alloc&) {
    return ko_c_rc_out_of_memory;
  } catch (const std::length_error&) {
    return ko_c_rc_out_of_memory;
  } catch (...) {
    return ko_c_rc_system_error;
  }
}

void trace::add(const ko_trace_point& at) noexcept {
  if (t_count > 0 && lies_in(t_points[t_count - 1], at)) {
    t_points[t_count - 1].function = at.function;
  } else if (t_count < capacity) {
    t_points[t_count++] = at;
  }
}

void trace::clear() noexcept { t_count = 0; }

std::span<const ko_trace_point> trace::points() noexcept { return {t_points.data(), t_count}; }

}  // namespace kolt
