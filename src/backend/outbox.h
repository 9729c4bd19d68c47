// What the application has yet to be told, and the listeners that will be told it. An event posts its notices here and
// they are delivered, in order, when it has ended: a callback always finds the state machine at rest.
#pragma once

#include <atomic>
#include <condition_variable>
#include <memory>
#include <mutex>
#include <vector>

#include "backend/terminal_data.h"
#include "backend/terminal_listener.h"

namespace kolt {

class notice {
 public:
  virtual ~notice() = default;
  // Before the first listener, and also when there is none.
  virtual void begin() {}
  virtual void tell(const ko_terminal_listener& listener, ko_terminal* terminal,
                    const std::atomic<bool>& disposed) const = 0;

 private:
  friend class outbox;
  std::unique_ptr<notice> next_;
};

struct outcome {
  int32_t result = ko_c_rc_ok;
  ref<object> response;
};

// Where a synchronous caller waits. Each call has its own, so no other caller can see or disturb it. Not a
// std::promise, whose destructor needs memory when the request was never taken on, and ends the process without it.
class wait_record {
 public:
  // The caller may end the record from here on.
  void fill(const outcome& ending) noexcept;
  outcome wait();

 private:
  std::mutex mutex_;
  std::condition_variable filled_;
  std::optional<outcome> ending_;
};

// The end of a request. A request has its completion from the start, so that ending it needs no memory and cannot fail.
struct completion final : notice {
  explicit completion(ko_c_request_kind request_kind) : kind(request_kind) {}
  void begin() override;
  void tell(const ko_terminal_listener& listener, ko_terminal* terminal,
            const std::atomic<bool>& disposed) const override;

  ko_c_request_kind kind;
  outcome ending;
  ref<ko_kolt_error> error;
  wait_record* caller = nullptr;  // Of a synchronous call.
};

// Any thread may add and remove listeners, and close; everything else needs the lock of the owning backend.
class outbox {
 public:
  explicit outbox(ko_terminal* terminal) : terminal_(terminal) {}

  // A change counts from the next notice on.
  void add_listener(ref<ko_terminal_listener> listener);
  void remove_listener(const ko_terminal_listener* listener);

  void post(std::unique_ptr<notice> next) noexcept;

  // Posts a call of one notification callback, which gets the terminal before `arguments` and the user pointer after.
  template <class Callback, class... Arguments>
  void notify(Callback ko_terminal_listener_record::*callback, Arguments... arguments) {
    post(notification([=](const ko_terminal_listener_record& record, ko_terminal* terminal) {
      if (record.*callback) (record.*callback)(terminal, lend(arguments)..., record.user_pointer);
    }));
  }

  // Until nothing is left, notices that the callbacks cause included.
  void deliver() noexcept;

  // No listener is called any more, not even for the notice under way. Synchronous callers still get their outcome.
  void close() noexcept;

 private:
  using listener_list = std::vector<ref<ko_terminal_listener>>;
  using call = std::function<void(const ko_terminal_listener_record&, ko_terminal*)>;

  static std::unique_ptr<notice> notification(call make_call);
  static int32_t lend(int32_t number) { return number; }
  template <class T>
  static T* lend(const ref<T>& value) {
    return value.get();
  }

  ko_terminal* terminal_;
  // Replaced, never changed: a delivery holds the list that it walks, and through it the listener that it calls.
  guarded<std::shared_ptr<const listener_list>> listeners_;
  std::unique_ptr<notice> first_;
  notice* last_ = nullptr;
  std::atomic<bool> closed_ = false;
};

}  // namespace kolt
