#include "platform/clock.h"

#include <algorithm>
#include <atomic>

namespace kolt::clock {
namespace {

constinit std::atomic<duration::rep> skipped = 0;
constinit std::atomic<duration> longest_wait = duration::max();

}  // namespace

time_point now() { return std::chrono::steady_clock::now() + duration(skipped); }

duration time_to_wait(time_point deadline) {
  return std::clamp(deadline - now(), duration::zero(), longest_wait.load());
}

void skip(duration step) {
  longest_wait = std::chrono::milliseconds(1);
  skipped += step.count();
}

}  // namespace kolt::clock
