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

// How long the thread that made it has taken since.
class stopwatch {
 public:
  stopwatch();
  duration elapsed() const;

 private:
  time_point start_;
};

// For tests: moves the clock ahead. From the first call on, waits are cut short so that they notice the next one. Only
// the calling thread's stopwatches count the step, so a callback that skips is a slow one, and no other is.
void skip(duration step);

}  // namespace kolt::clock
