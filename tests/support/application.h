// The application's side of a test, whatever is at the other end: a terminal object, used through the public header,
// with a listener that notes what it hears.
#pragma once

#include <chrono>
#include <condition_variable>
#include <functional>
#include <optional>
#include <thread>

#include "support/api.h"

namespace kolt::testing {

using namespace std::chrono_literals;

// How long a test waits, in real time, for what must come.
constexpr std::chrono::seconds patience{20};

owned<ko_amount> francs(int64_t minor_units);

// Without "ko_c_rc_": "ok", "busy_maintenance".
std::string result_name(int32_t code);

// For what nothing announces, such as the end of a thread that cannot be joined.
bool eventually(std::invocable auto condition) {
  const auto deadline = std::chrono::steady_clock::now() + patience;
  while (!condition()) {
    if (std::chrono::steady_clock::now() > deadline) return false;
    std::this_thread::yield();
  }
  return true;
}

using settings_change = std::function<void(ko_terminal_settings*)>;

// From the default settings, so changed.
owned<ko_terminal> terminal_object_with(const settings_change& change_settings);

class application {
 public:
  explicit application(owned<ko_terminal> object);
  ~application();

  operator ko_terminal*() const { return object_; }

  // The result's name.
  std::string purchase(int64_t minor_units);

  // What the listener has heard and no wait_for has consumed. A completion reads "<request> <result>", as in
  // "transaction ok"; a notification is its callback's name, with the result for "disconnected" and
  // "error_notification".
  std::vector<std::string> heard();
  // Consumes up to the first event that begins so, and answers it; "nothing" when none came.
  std::string wait_for(std::string_view beginning);
  // The same, while the library's clock runs fast, for at most `limit` of its time.
  std::string run_clock_until(std::string_view beginning, std::chrono::seconds limit = 2000s);
  // Moves the library's clock ahead, once the event under way has ended and the listeners have heard of it.
  void pass(std::chrono::milliseconds time);

  // Called after an event is noted, inside the library's callback. Set it before the first request.
  std::function<void(const std::string& event)> on_event;

 protected:
  void forget_events();

  std::mutex mutex_;
  std::condition_variable changed_;
  int keys_pressed_ = 0;

 private:
  void note(std::string event);
  std::optional<std::string> consume(std::string_view beginning, std::chrono::milliseconds time);

  std::vector<std::string> events_;
  owned<ko_terminal> object_;
};

}  // namespace kolt::testing
