// The library's threads. Mutexes and condition variables are the standard library's.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <thread>

namespace kolt {

// A thread that ends with its owner: the destructor joins it, so tell it to stop first, and hold no lock that it needs.
// A thread that destroys its own owner cannot wait for itself and runs out instead. A body must therefore own, through
// what it captures, everything that it touches after a callback.
class thread {
 public:
  // A failure that leaves `body` is logged.
  explicit thread(std::function<void()> body);
  thread(const thread&) = delete;
  ~thread();

  // Once the body has returned, the destructor has nothing to wait for.
  bool has_ended() const { return progress_->ended; }

 private:
  struct progress {
    std::atomic<int32_t> id = 0;  // The system's, for the log; 0 until the thread runs.
    std::atomic<bool> ended = false;
  };

  std::shared_ptr<progress> progress_ = std::make_shared<progress>();
  std::thread thread_;
};

}  // namespace kolt
