// What the logger needs of the operating system. It is all that core/ may include from this folder.
#pragma once

#include <cstdint>

namespace kolt {

// The number by which the system's own tools know the calling thread.
int32_t current_thread_id();

// While it lives, no other thread writes to standard output, the application's included.
class console_lock {
 public:
  console_lock();
  console_lock(const console_lock&) = delete;
  ~console_lock();
};

}  // namespace kolt
