// The ground of every backend that talks to a peer: its mutex, its threads and its end. What derives from it says only
// what happens at each event.
//
// An event runs to its end under the mutex, on the application's thread or on one of the backend's own. The notices
// that it leaves go to the outbox together, as it ends, so that a listener never finds an event half done.
#pragma once

#include <list>

#include "backend/backend.h"
#include "platform/thread.h"

namespace kolt {

class event_backend : public backend, public std::enable_shared_from_this<event_backend> {
 public:
  // Whether the calling thread is in a receipt formatter that an event has called, or in a publish function. It then
  // holds a lock of the library, and all that it may ask of any backend is dispose.
  static bool is_interrupted();

  bool start(std::unique_ptr<completion> done, const request_arguments& arguments) final;
  void command(command_kind kind, const request_arguments& arguments) final;
  void disconnect() final;
  payment_stage stage() final;
  void dispose() noexcept final;
  void join() noexcept final;

 protected:
  explicit event_backend(std::shared_ptr<terminal_data> data) : data_(std::move(data)), terminal(*data_) {}

  // The events behind the functions above. None follows on_dispose, which must stop every thread's work.
  virtual bool on_start(std::unique_ptr<completion> done, const request_arguments& arguments) = 0;
  virtual void on_command(command_kind, const request_arguments&) { fail(ko_c_rc_api_function_disallowed); }
  virtual void on_disconnect() = 0;
  virtual payment_stage current_stage() const = 0;
  virtual void on_dispose() noexcept = 0;

  // No event: dispose calls it first, without the mutex, for what cannot wait until an event under way has ended.
  virtual void stop_at_once() noexcept {}
  bool is_disposed() const { return disposed_; }

  // From an event: starts a thread, which keeps the backend alive. Nobody but join() ever waits for it, because it may
  // be in a callback: one whose work is no longer wanted is told to stop, and its late events are ignored.
  void spawn(std::function<void()> body);

  // From such a thread: runs an event, unless the backend is disposed, and delivers what came of it.
  void raise(std::invocable auto event) noexcept {
    if (const entry inside(*this); !disposed_) event();
    terminal.notices.deliver();
  }

 private:
  // A thread's stay under the mutex.
  class entry {
   public:
    explicit entry(event_backend& owner) noexcept;
    entry(const entry&) = delete;
    ~entry();

   private:
    event_backend& owner_;
  };

  void finish_disposing() noexcept;

  const std::shared_ptr<terminal_data> data_;
  std::atomic<bool> disposed_ = false;

  // Guards all below, and all that a derived backend has. The logger's lock comes after it. Recursive only so that
  // dispose may try it from inside an event.
  std::recursive_mutex mutex_;
  bool in_event_ = false, finished_ = false;
  std::list<thread> threads_;

 protected:
  terminal_data& terminal;
  notice_queue notices;  // Of the event under way.
};

}  // namespace kolt
