// The application's side of a test: a terminal object, used through the public header only, with a scripted terminal at
// the other end of its line.
#pragma once

#include <chrono>
#include <condition_variable>
#include <functional>
#include <thread>

#include "simulator/scripted_terminal.h"
#include "support/api.h"

namespace kolt::testing {

using namespace kolt::simulator;
using namespace std::chrono_literals;

owned<ko_amount> francs(int64_t minor_units);

// Without "ko_c_rc_": "ok", "busy_maintenance".
std::string result_name(int32_t code);

// For what nothing announces, such as the end of a thread that cannot be joined.
bool eventually(std::invocable auto condition) {
  const auto deadline = std::chrono::steady_clock::now() + scripted_terminal::patience;
  while (!condition()) {
    if (std::chrono::steady_clock::now() > deadline) return false;
    std::this_thread::yield();
  }
  return true;
}

using settings_change = std::function<void(ko_terminal_settings*)>;

// The settings start with every guide, no keep-alive, no automatic commit and no system information at the login, so
// that the wire shows only what a test asks for.
owned<ko_terminal> terminal_object_for(const scripted_terminal& terminal, const settings_change& change_settings = {});

// Such an object with a listener that notes what it hears.
class cash_register {
 public:
  explicit cash_register(const settings_change& change_settings = {});
  ~cash_register();

  operator ko_terminal*() const { return terminal_; }

  // The result's name.
  std::string purchase(int64_t minor_units);

  // Logs in, opens the shift or opens dialog mode, and forgets what was sent and heard on the way.
  void go_to(place where);
  // The terminal's transcript since this was last asked.
  std::string sent();
  // Returns once the library has dealt with all that the terminal has said so far. The terminal sends a key press.
  void catch_up();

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

  scripted_terminal terminal;
  // Called after an event is noted, inside the library's callback. Set it before the first request.
  std::function<void(const std::string& event)> on_event;

 private:
  void note(std::string event);
  std::optional<std::string> consume(std::string_view beginning, std::chrono::milliseconds patience);

  std::mutex mutex_;
  std::condition_variable changed_;
  std::vector<std::string> events_;
  int keys_pressed_ = 0;
  size_t transcript_seen_ = 0;
  owned<ko_terminal> terminal_;
};

}  // namespace kolt::testing
