#include "backend/outbox.h"

#include <algorithm>

#include "data/error.h"

namespace kolt {

void wait_record::fill(const outcome& ending) noexcept {
  const std::lock_guard lock(mutex_);
  ending_ = ending;
  filled_.notify_one();
}

outcome wait_record::wait() {
  std::unique_lock lock(mutex_);
  filled_.wait(lock, [&] { return ending_.has_value(); });
  return std::move(*ending_);
}

void completion::begin() {
  if (caller) caller->fill(ending);
}

void completion::tell(const ko_terminal_listener& listener, ko_terminal* terminal,
                      const std::atomic<bool>& disposed) const {
  listener.notify_completed({terminal, ending.result, kind, error.get()}, ending.response.get(), disposed);
}

void outbox::add_listener(ref<ko_terminal_listener> listener) {
  listeners_.update([&](auto& listeners) {
    listener_list changed = listeners ? *listeners : listener_list();
    changed.push_back(listener);
    listeners = std::make_shared<listener_list>(std::move(changed));
  });
}

void outbox::remove_listener(const ko_terminal_listener* listener) {
  listeners_.update([&](auto& listeners) {
    listener_list changed = listeners ? *listeners : listener_list();
    const auto found = std::find_if(changed.begin(), changed.end(), [&](auto& one) { return one.get() == listener; });
    require(found != changed.end());
    changed.erase(found);
    listeners = std::make_shared<listener_list>(std::move(changed));
  });
}

void outbox::post(std::unique_ptr<notice> next) noexcept {
  std::unique_ptr<notice>& end = first_ ? last_->next_ : first_;
  end = std::move(next);
  last_ = end.get();
}

void outbox::deliver() noexcept {
  while (first_) {
    const std::unique_ptr<notice> current = std::exchange(first_, std::move(first_->next_));
    const auto listeners = listeners_.get();
    current->begin();
    if (!listeners) continue;
    for (const auto& listener : *listeners) {
      if (!closed_) current->tell(*listener, terminal_, closed_);
    }
  }
}

void outbox::close() noexcept {
  closed_ = true;
  listeners_.update([](auto& listeners) { listeners = nullptr; });
}

std::unique_ptr<notice> outbox::notification(call make_call) {
  struct one_callback final : notice {
    explicit one_callback(call function) : make_call(std::move(function)) {}
    void tell(const ko_terminal_listener& listener, ko_terminal* terminal, const std::atomic<bool>&) const override {
      make_call(listener.callbacks, terminal);
    }
    call make_call;
  };
  return std::make_unique<one_callback>(std::move(make_call));
}

}  // namespace kolt
