// Wakes one thread without a lock that the woken thread would run into. Not std::binary_semaphore: libstdc++'s spins
// before it sleeps, and can miss a wake-up.
#pragma once

#include <semaphore.h>

namespace kolt {

class semaphore {
 public:
  semaphore() { sem_init(&count_, 0, 0); }
  semaphore(const semaphore&) = delete;
  ~semaphore() { sem_destroy(&count_); }

  // The thread that it wakes may destroy the semaphore at once.
  void release() noexcept { sem_post(&count_); }
  void acquire() noexcept {
    while (sem_wait(&count_) != 0) continue;  // A signal.
  }

 private:
  sem_t count_;
};

}  // namespace kolt
