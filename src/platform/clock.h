// The monotonic clock that every time limit of the library is measured on.
#pragma once

#include <chrono>

namespace kolt::clock {

using duration = std::chrono::steady_clock::duration;
using time_point = std::chrono::steady_clock::time_point;

// For a wait without a time limit.
constexpr time_point never = time_point::max();

time_point now();

// How long to block on the way to `deadline`. Look at now() again afterwards: the deadline may not have come yet.
duration time_to_wait(time_point deadline);

// For tests: moves the clock ahead. From the first call on, waits are cut short so that they notice the next one.
void skip(duration step);

}  // namespace kolt::clock
