// A value with a lock of its own, which is never held while the application or another lock is called for.
#pragma once

#include <concepts>
#include <mutex>

namespace kolt {

template <class T>
class guarded {
 public:
  T get() const {
    const std::lock_guard lock(mutex_);
    return value_;
  }

  // One member, where a copy of the whole would cost too much.
  template <class Member>
  Member get(Member T::*member) const {
    const std::lock_guard lock(mutex_);
    return value_.*member;
  }

  // For what the value refers to, where update() changes that too.
  auto read(std::invocable<const T&> auto look) const {
    const std::lock_guard lock(mutex_);
    return look(value_);
  }

  void update(std::invocable<T&> auto change) {
    const std::lock_guard lock(mutex_);
    change(value_);
  }

 private:
  mutable std::mutex mutex_;
  T value_{};
};

}  // namespace kolt
