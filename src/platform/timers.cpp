/*
 * Keeps one deadline per timer, with clock::never for those not armed. The serving thread sleeps
 * in wait() until the earliest and then disarms it through take_expired(). Other threads wake it
 * only for a deadline earlier than the one it sleeps towards.
 */
#include "platform/timers.h"

#include <algorithm>

namespace kolt {

timers::standstill::standstill(timers& owner) : owner_(owner) {
  const std::lock_guard lock(owner_.mutex_);
  ++owner_.standstills_;
}

timers::standstill::~standstill() {
  const clock::duration lost = duration_.elapsed();
  const std::lock_guard lock(owner_.mutex_);
  --owner_.standstills_;
  // A time-out due at second 10 moves to 13 after a standstill of 3 seconds.
  for (size_t index = 0; index < owner_.deadlines_.size(); ++index) {
    clock::time_point& deadline = owner_.deadlines_[index];
    if (is_time_out(static_cast<timer>(index)) && deadline != clock::never) deadline += lost;
  }
  if (owner_.earliest() < owner_.waiting_until_) owner_.changed_.notify_one();
}

void timers::arm(timer which, clock::duration delay) {
  const clock::time_point deadline = clock::now() + delay;
  const std::lock_guard lock(mutex_);
  deadlines_[static_cast<size_t>(which)] = deadline;
  // Every message pushes deadlines further out. The thread learns of that when it wakes anyway.
  if (earliest() < waiting_until_) changed_.notify_one();
}

void timers::cancel(timer which) {
  const std::lock_guard lock(mutex_);
  deadlines_[static_cast<size_t>(which)] = clock::never;
}

void timers::cancel_all() {
  const std::lock_guard lock(mutex_);
  deadlines_.fill(clock::never);
}

bool timers::wait() {
  std::unique_lock lock(mutex_);
  // Noting the target here is what lets arm() judge whether to notify. The loop also absorbs
  // spurious wake-ups.
  while (!stopped_ && (waiting_until_ = earliest()) > clock::now()) {
    if (waiting_until_ == clock::never) {
      changed_.wait(lock);
    } else {
      changed_.wait_for(lock, clock::time_to_wait(waiting_until_));
    }
  }
  return !stopped_;
}

std::optional<timer> timers::take_expired() {
  const std::lock_guard lock(mutex_);
  clock::time_point& deadline = earliest();
  if (deadline > clock::now()) return std::nullopt;
  deadline = clock::never;
  // earliest() refers into the array, so the offset is the timer.
  return static_cast<timer>(&deadline - deadlines_.data());
}

void timers::stop() {
  const std::lock_guard lock(mutex_);
  stopped_ = true;
  changed_.notify_one();
}

clock::time_point& timers::earliest() {
  // Time-outs that are already overdue stay hidden too, until the last standstill ends.
  if (standstills_ > 0) return deadlines_[static_cast<size_t>(timer::keep_alive_check)];
  return *std::min_element(deadlines_.begin(), deadlines_.end());
}

}  // namespace kolt
