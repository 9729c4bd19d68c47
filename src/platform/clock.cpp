/*
 * Adds skipped time to the steady clock: one sum for all threads behind now(), one for each thread
 * behind its stopwatches.
 */
#include "platform/clock.h"

#include <algorithm>
#include <atomic>

namespace kolt::clock {
namespace {

constinit std::atomic<duration::rep> skipped = 0;
constinit std::atomic<duration> longest_wait = duration::max();
constinit thread_local duration t_skipped{};

time_point now_for_this_thread() { return std::chrono::steady_clock::now() + t_skipped; }

}  // namespace

time_point now() { return std::chrono::steady_clock::now() + duration(skipped); }

duration time_to_wait(time_point deadline) {
  // A deadline already past gives zero, not a negative wait.
  return std::clamp(deadline - now(), duration::zero(), longest_wait.load());
}

stopwatch::stopwatch() : start_(now_for_this_thread()) {}

duration stopwatch::elapsed() const { return now_for_this_thread() - start_; }

void skip(duration step) {
  t_skipped += step;
  // Set before the shared sum grows, so waits begun after the step are already short.
  longest_wait = std::chrono::milliseconds(1);
  skipped += step.count();
}

}  // namespace kolt::clock
