// The one voice of a terminal object: what its backends have yet to tell the application, and the listeners that will
// be told it. Notices are told one at a time, in order, and with no lock held. Any thread.
#pragma once

#include <condition_variable>
#include <mutex>
#include <thread>
#include <vector>

#include "backend/notice.h"

namespace kolt {

class outbox {
 public:
  explicit outbox(ko_terminal* terminal) : terminal_(terminal) {}

  // Whether the calling thread is inside a listener's callback, of whichever terminal object. It must then wait for no
  // other callback, which might be waiting for this one.
  static bool is_in_callback();

  // A change counts from the next notice on. Removing refuses a listener that is not registered.
  void add_listener(ref<ko_terminal_listener> listener);
  void remove_listener(const ko_terminal_listener* listener);

  // Empties `notices` into the outbox. Unless another thread is delivering, the turn is now the caller's, which must
  // call deliver() once it has let go of its locks.
  void post(notice_queue& notices) noexcept;
  // Until nothing is left, what others post meanwhile included. Does nothing unless it is this thread's turn, nor from
  // one of this outbox's own callbacks.
  void deliver() noexcept;

  // Until the listeners have heard of an approval that awaits its commit, no other payment that may await one is taken
  // on, even if the first has lapsed: a commit names no payment, and theirs would take the second. A backend asks this
  // unless it still holds the first; then its state refuses the second, through the completion.
  bool has_untold_approval();

  // Waits until what has been posted so far has been told.
  void flush() noexcept;
  // No listener is called any more, not even for the notice under way. Callers and collectors still get their outcome.
  void close() noexcept;
  // The same once everything has been told, which it never is while a backend still posts.
  void close_when_told() noexcept;

 private:
  using listener_list = std::vector<ref<ko_terminal_listener>>;

  void change_listeners(const std::function<void(listener_list&)>& change);
  void tell(notice& next, const listener_list* listeners) noexcept;

  ko_terminal* const terminal_;
  std::atomic<bool> closed_ = false;
  std::atomic<std::thread::id> turn_;  // Changes under the mutex. Nobody's while there is nothing to tell.

  std::mutex mutex_;  // Guards all below.
  // Replaced, never changed: a delivery holds the list that it walks, and through it the listener that it calls.
  std::shared_ptr<const listener_list> listeners_;
  notice_queue waiting_;
  bool delivering_ = false;
  uint64_t posted_ = 0, told_ = 0;
  uint64_t last_approval_ = 0;  // Its number among the posted, counted from 1.
  std::condition_variable progress_;
};

}  // namespace kolt
