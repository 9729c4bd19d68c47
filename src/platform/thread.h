// The library's threads. Mutexes, condition variables and semaphores are the standard library's.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <thread>

namespace kolt {

// A thread that ends with its owner: the destructor joins it, so tell it to stop first, and hold no lock that it needs.
// A callback can make a thread destroy its own owner; it cannot wait for itself and runs out instead. A body must
// therefore own, through what it captures, everything that it touches after a callback.
class thread {
 public:
  // A failure that leaves `body` is logged.
  explicit thread(std::function<void()> body);
  thread(const thread&) = delete;
  ~thread();

  bool is_current() const { return thread_.get_id() == std::this_thread::get_id(); }

 private:
  std::shared_ptr<std::atomic<int32_t>> id_;  // The system's, for the log; 0 until the thread runs.
  std::thread thread_;
};

}  // namespace kolt
