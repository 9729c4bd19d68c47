#include "backend/outbox.h"

#include <algorithm>

namespace kolt {
namespace {

constinit thread_local bool t_in_callback = false;

}  // namespace

bool outbox::is_in_callback() { return t_in_callback; }

void outbox::add_listener(ref<ko_terminal_listener> listener) {
  change_listeners([&](listener_list& listeners) { listeners.push_back(listener); });
}

void outbox::remove_listener(const ko_terminal_listener* listener) {
  change_listeners([&](listener_list& listeners) {
    const auto found =
        std::find_if(listeners.begin(), listeners.end(), [&](auto& one) { return one.get() == listener; });
    require(found != listeners.end());
    listeners.erase(found);
  });
}

void outbox::change_listeners(const std::function<void(listener_list&)>& change) {
  const std::lock_guard lock(mutex_);
  listener_list changed = listeners_ ? *listeners_ : listener_list();
  change(changed);
  listeners_ = std::make_shared<listener_list>(std::move(changed));
}

void outbox::post(notice_queue& notices) noexcept {
  if (notices.empty()) return;
  const std::lock_guard lock(mutex_);
  if (posted_ == told_) turn_ = std::this_thread::get_id();
  while (std::unique_ptr<notice> next = notices.pop()) {
    ++posted_;
    if (next->awaits_commit) last_approval_ = posted_;
    waiting_.push(std::move(next));
  }
}

void outbox::deliver() noexcept {
  while (turn_ == std::this_thread::get_id()) {
    std::unique_lock lock(mutex_);
    if (std::exchange(delivering_, true)) return;
    const std::unique_ptr<notice> next = waiting_.pop();
    const std::shared_ptr<const listener_list> listeners = listeners_;
    lock.unlock();

    tell(*next, listeners.get());

    lock.lock();
    delivering_ = false;
    if (++told_ == posted_) turn_ = std::thread::id();
    lock.unlock();
    progress_.notify_all();
    // Last, so that a caller who wakes finds no lock taken, and nobody in the way of its next notices.
    next->end();
  }
}

void outbox::tell(notice& next, const listener_list* listeners) noexcept {
  next.begin();
  if (!listeners) return;
  const bool was_in_callback = std::exchange(t_in_callback, true);
  for (const auto& listener : *listeners) {
    if (!closed_) next.tell(*listener, terminal_, closed_);
  }
  t_in_callback = was_in_callback;
}

bool outbox::has_untold_approval() {
  const std::lock_guard lock(mutex_);
  return told_ < last_approval_;
}

void outbox::flush() noexcept {
  std::unique_lock lock(mutex_);
  progress_.wait(lock, [&, wanted = posted_] { return told_ >= wanted; });
}

void outbox::close() noexcept {
  closed_ = true;
  const std::lock_guard lock(mutex_);
  listeners_ = nullptr;
}

void outbox::close_when_told() noexcept {
  {
    std::unique_lock lock(mutex_);
    progress_.wait(lock, [&] { return told_ == posted_; });
  }
  close();
}

}  // namespace kolt
