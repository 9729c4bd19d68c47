#include "backend/notice.h"

#include "data/error.h"

namespace kolt {

void completion::begin() noexcept {
  if (collector) collector(ending);
}

void completion::tell(const ko_terminal_listener& listener, ko_terminal* terminal,
                      const std::atomic<bool>& disposed) const {
  if (!for_listeners) return;
  listener.notify_completed({terminal, ending.result, kind, ending.error.get()}, ending.response.get(), disposed);
}

void completion::end() noexcept {
  if (!caller) return;
  caller->ending = std::move(ending);
  caller->filled.release();
}

void notice_queue::push(std::unique_ptr<notice> next) noexcept {
  std::unique_ptr<notice>& end = first_ ? last_->next_ : first_;
  end = std::move(next);
  last_ = end.get();
}

std::unique_ptr<notice> notice_queue::pop() noexcept {
  return first_ ? std::exchange(first_, std::move(first_->next_)) : nullptr;
}

void notice_queue::complete(std::unique_ptr<completion> done, outcome ending) noexcept {
  done->ending = std::move(ending);
  push(std::move(done));
}

void notice_queue::abandon(std::unique_ptr<completion> done) noexcept {
  done->for_listeners = false;
  complete(std::move(done), {ko_c_rc_api_connection_lost_terminal});
}

std::unique_ptr<notice> notice_queue::notification(call make_call) {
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
