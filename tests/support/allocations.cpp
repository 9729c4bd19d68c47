/*
 * Puts the program's global operator new and delete on top of malloc and free, with a count of
 * live blocks and a plan of which allocations fail. The replaced forms of new end in allocate,
 * which asks must_fail first; the forms of delete end in deallocate. A failing_allocations object
 * fills the one shared plan and its destructor empties it, while spared_thread only changes a
 * counter of its own thread.
 */
#include "support/allocations.h"

#include <atomic>
#include <cstdlib>
#include <mutex>
#include <new>

namespace kolt::testing {
namespace {

// As it stands by default, the range is empty and nothing fails: number 0 is not below first, but
// it is above -1.
struct failure_plan {
  int64_t first = 0;
  int64_t last = -1;
  int64_t next = 0;
  bool any_failed = false;
};

// Constant initialization matters here, because other static objects may allocate before this
// file's turn would come.
constinit std::mutex plan_mutex;
constinit failure_plan plan;
constinit std::atomic<int64_t> live = 0;
constinit thread_local int spared_depth = 0;

// With first 2 and last 3, numbers 0 and 1 succeed, 2 and 3 fail, and 4 succeeds again. A spared
// thread returns before the counter moves, so its work does not shift the numbers of the others.
bool must_fail() {
  if (spared_depth > 0) return false;
  const std::lock_guard lock(plan_mutex);
  const int64_t number = plan.next++;
  const bool fails = number >= plan.first && number <= plan.last;
  plan.any_failed |= fails;
  return fails;
}

void* allocate(size_t size) noexcept {
  // malloc may answer null for size 0, which would look like a failure.
  void* block = must_fail() ? nullptr : std::malloc(size > 0 ? size : 1);
  if (block) ++live;
  return block;
}

void deallocate(void* block) noexcept {
  if (block) --live;
  std::free(block);
}

}  // namespace

failing_allocations::failing_allocations(int64_t first, int64_t last) {
  const std::lock_guard lock(plan_mutex);
  // The two members not given fall back to their defaults, so numbering starts at 0 again.
  plan = {first, last};
}

failing_allocations::~failing_allocations() {
  const std::lock_guard lock(plan_mutex);
  plan = {};
}

bool failing_allocations::any_failed() const {
  const std::lock_guard lock(plan_mutex);
  return plan.any_failed;
}

spared_thread::spared_thread() { ++spared_depth; }
spared_thread::~spared_thread() { --spared_depth; }

int64_t live_allocations() { return live; }

}  // namespace kolt::testing

// Every form but the over-aligned ones, because a sanitizer's own forms do not fall back on the plain one.
void* operator new(size_t size) {
  if (void* block = kolt::testing::allocate(size)) return block;
  throw std::bad_alloc();
}
void* operator new[](size_t size) { return operator new(size); }
void* operator new(size_t size, const std::nothrow_t&) noexcept { return kolt::testing::allocate(size); }
void* operator new[](size_t size, const std::nothrow_t&) noexcept { return kolt::testing::allocate(size); }

void operator delete(void* block) noexcept { kolt::testing::deallocate(block); }
void operator delete[](void* block) noexcept { kolt::testing::deallocate(block); }
void operator delete(void* block, size_t) noexcept { kolt::testing::deallocate(block); }
void operator delete[](void* block, size_t) noexcept { kolt::testing::deallocate(block); }
void operator delete(void* block, const std::nothrow_t&) noexcept { kolt::testing::deallocate(block); }
void operator delete[](void* block, const std::nothrow_t&) noexcept { kolt::testing::deallocate(block); }
