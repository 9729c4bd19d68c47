// A terminal's timers, all served by one thread that blocks in wait(). Any thread.
#pragma once

#include <array>
#include <condition_variable>
#include <mutex>
#include <optional>

#include "platform/clock.h"

namespace kolt {

enum class timer { request, keep_alive_check, keep_alive_disconnect, wakeup_disconnect };

// Whether a timer measures how long the peer takes.
constexpr bool is_time_out(timer which) { return which != timer::keep_alive_check; }

class timers {
 public:
  // While one lives the time-outs stand still. It is for a thread that the peer depends on, for as long as that is busy
  // with something else: a callback may take any time, and none of it is the peer's.
  class standstill {
   public:
    explicit standstill(timers& owner);
    standstill(const standstill&) = delete;
    ~standstill();

   private:
    timers& owner_;
    const clock::stopwatch duration_;
  };

  // Replaces an earlier deadline of that timer.
  void arm(timer which, clock::duration delay);
  void cancel(timer which);
  void cancel_all();

  // Blocks until a timer has expired; false after stop().
  bool wait();
  // Disarms the timer that expired first. Apart from wait(), so that the thread can first take the lock under which
  // timers are armed: one that was cancelled or armed again meanwhile does not fire.
  std::optional<timer> take_expired();
  void stop();

 private:
  // Of those that are not standing still.
  clock::time_point& earliest();

  std::mutex mutex_;
  std::condition_variable changed_;
  std::array<clock::time_point, 4> deadlines_{clock::never, clock::never, clock::never, clock::never};
  clock::time_point waiting_until_ = clock::never;
  int standstills_ = 0;
  bool stopped_ = false;
};

}  // namespace kolt
