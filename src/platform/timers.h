// A terminal's timers, all served by one thread that blocks in wait(). Any thread.
#pragma once

#include <array>
#include <condition_variable>
#include <mutex>
#include <optional>

#include "platform/clock.h"

namespace kolt {

enum class timer { request, keep_alive_check, keep_alive_disconnect, wakeup_disconnect };

class timers {
 public:
  // Replaces an earlier deadline of that timer.
  void arm(timer which, std::chrono::seconds delay);
  void cancel(timer which);
  void cancel_all();

  // Blocks until a timer has expired; false after stop().
  bool wait();
  // Disarms the timer that expired first. Apart from wait(), so that the thread can first take the lock under which
  // timers are armed: one that was cancelled or armed again meanwhile does not fire.
  std::optional<timer> take_expired();
  void stop();

 private:
  clock::time_point& earliest();

  std::mutex mutex_;
  std::condition_variable changed_;
  std::array<clock::time_point, 4> deadlines_{clock::never, clock::never, clock::never, clock::never};
  clock::time_point waiting_until_ = clock::never;
  bool stopped_ = false;
};

}  // namespace kolt
