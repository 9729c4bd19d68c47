// This program replaces operator new, so that a test can make memory run out at a chosen moment. What C libraries take
// from malloc is neither failed nor counted. Any thread.
#pragma once

#include <cstdint>
#include <limits>

namespace kolt::testing {

// While it lives, the allocations of all threads are numbered from 0, and those from `first` to `last` fail.
// One at a time.
class failing_allocations {
 public:
  static constexpr int64_t never_recovers = std::numeric_limits<int64_t>::max();

  failing_allocations(int64_t first, int64_t last);
  failing_allocations(const failing_allocations&) = delete;
  ~failing_allocations();

  // Once this is false at the end of a run, a later `first` has nothing new to show.
  bool any_failed() const;
};

// While it lives, this thread's allocations have no number and succeed: for the test's own work.
class spared_thread {
 public:
  spared_thread();
  spared_thread(const spared_thread&) = delete;
  ~spared_thread();
};

// How many blocks have been allocated and not freed, spared ones included.
int64_t live_allocations();

}  // namespace kolt::testing
