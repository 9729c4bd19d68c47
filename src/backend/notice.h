// What the application is to be told: the end of a request, or something that a peer said by itself.
#pragma once

#include <koltapi/request_kind.h>

#include <atomic>
#include <functional>
#include <memory>

#include "backend/terminal_listener.h"
#include "platform/semaphore.h"

namespace kolt {

// The outbox calls the three in this order, with no lock held.
class notice {
 public:
  virtual ~notice() = default;
  virtual void begin() noexcept {}
  // For each listener.
  virtual void tell(const ko_terminal_listener& listener, ko_terminal* terminal,
                    const std::atomic<bool>& disposed) const = 0;
  virtual void end() noexcept {}

  bool awaits_commit = false;  // It tells of an approval that the backend holds for the application's decision.

 private:
  friend class notice_queue;
  std::unique_ptr<notice> next_;
};

// With ko_c_rc_ok there is no error; with any other code there is no response.
struct outcome {
  int32_t result = ko_c_rc_ok;
  ref<object> response;
  ref<ko_kolt_error> error;
};

// Where a synchronous caller waits. Each call has its own, so no other caller can see or disturb it. Not a
// std::promise, whose destructor needs memory when the request was never taken on, and ends the process without it.
struct wait_record {
  outcome ending;
  semaphore filled;
};

// The end of a request, and who is to learn of it. A request has its completion from the start, so that ending it needs
// no memory and cannot fail.
struct completion final : notice {
  explicit completion(ko_c_request_kind request_kind) : kind(request_kind) {}
  void begin() noexcept override;
  void tell(const ko_terminal_listener& listener, ko_terminal* terminal,
            const std::atomic<bool>& disposed) const override;
  void end() noexcept override;

  const ko_c_request_kind kind;
  outcome ending;

  bool for_listeners = true;
  // Of a synchronous call. It is woken after the listeners, and from then on the response is the caller's alone.
  wait_record* caller = nullptr;
  // Of a request that is part of another. It must not fail, nor take a lock that is held around a backend's event.
  std::function<void(const outcome&)> collector;
};

// Notices in the order in which they are to be told. No lock.
class notice_queue {
 public:
  void push(std::unique_ptr<notice> next) noexcept;
  // Null when there is none.
  std::unique_ptr<notice> pop() noexcept;
  bool empty() const { return !first_; }

  void complete(std::unique_ptr<completion> done, outcome ending = {}) noexcept;
  // For a request that dispose cuts short: a caller that waits gets "connection lost", and the listeners hear nothing.
  void abandon(std::unique_ptr<completion> done) noexcept;

  // A call of one notification callback, which gets the terminal before `arguments` and the user pointer after.
  template <class Callback, class... Arguments>
  void notify(Callback ko_terminal_listener_record::*callback, Arguments... arguments) {
    push(notification([=](const ko_terminal_listener_record& record, ko_terminal* terminal) {
      if (record.*callback) (record.*callback)(terminal, lend(arguments)..., record.user_pointer);
    }));
  }

 private:
  using call = std::function<void(const ko_terminal_listener_record&, ko_terminal*)>;

  static std::unique_ptr<notice> notification(call make_call);
  static int32_t lend(int32_t number) { return number; }
  template <class T>
  static T* lend(const ref<T>& value) {
    return value.get();
  }

  std::unique_ptr<notice> first_;
  notice* last_ = nullptr;
};

}  // namespace kolt
