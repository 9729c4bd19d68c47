/*
 * Uses a terminal object through the public functions and turns its listener's callbacks into
 * short texts in one list. They arrive through note, which appends under the mutex, wakes whoever
 * waits and then calls on_event. Tests read the list as a whole or consume it from the front. The
 * library's clock is moved by hand, and pass first lets the work under way come to its end.
 */
#include "support/application.h"

#include <algorithm>

#include "platform/clock.h"
#include "terminal/terminal.h"
#include "zarml/machine/request_kinds.h"

namespace kolt::testing {

owned<ko_amount> francs(int64_t minor_units) {
  int32_t chf = 0;
  EXPECT_OK(ko_currency_with_code("CHF", &chf));
  return created(ko_amount_create, minor_units, chf);
}

// The size counts the closing zero, 8 in all, which makes up for the underscore that the literal
// lacks: "ko_c_rc_ok" becomes "ok".
std::string result_name(int32_t code) { return std::string(ko_result_code_e2s(code)).erase(0, sizeof "ko_c_rc"); }

owned<ko_terminal> terminal_object_with(const settings_change& change_settings) {
  clock::skip({});  // A wait that began before the first skip would not notice it.
  const auto settings = created(ko_terminal_settings_create);
  change_settings(settings);
  return created(ko_terminal_create, settings);
}

application::application(owned<ko_terminal> object) : object_(std::move(object)) {
  // Being static, it can be used by the lambdas below without a capture, and only lambdas without
  // captures convert to the record's function pointers.
  static constexpr auto tell = [](void* user, std::string event) {
    static_cast<application*>(user)->note(std::move(event));
  };
  ko_terminal_listener_record record{};
  record.user_pointer = this;
  record.request_completed = [](const ko_request_completed_event* event, ko_object*, void* user) {
    const auto kind = static_cast<ko_c_request_kind>(event->request_kind);
    // This kind gets its name here and is not looked up with the others.
    const std::string request = kind == ko_c_rk_request_alias ? "request_alias" : find_request_kind(kind).name;
    tell(user, request + " " + result_name(event->result_code));
  };
  record.print_receipts = [](auto*, auto*, void* user) { tell(user, "print_receipts"); };
  record.terminal_status_changed = [](auto*, void* user) { tell(user, "terminal_status_changed"); };
  record.disconnected = [](auto*, int32_t code, void* user) { tell(user, "disconnected " + result_name(code)); };
  record.error_notification = [](auto*, ko_kolt_error* error, void* user) {
    tell(user, "error_notification " + result_name(got(ko_kolt_error_get_result_code, error)));
  };
  // Key presses are counted and not noted as events, so a test that uses them to synchronize does
  // not find them in its list.
  record.key_pressed = [](auto*, auto*, void* user) {
    auto& self = *static_cast<application*>(user);
    const std::lock_guard lock(self.mutex_);
    ++self.keys_pressed_;
    self.changed_.notify_all();
  };
  EXPECT_OK(ko_terminal_add_listener(object_, created(ko_terminal_listener_create, &record)));
}

// Runs while the mutex and the list are still there for callbacks. The reference itself is
// released afterwards, with the member.
application::~application() { ko_terminal_dispose(object_); }

std::string application::purchase(int64_t minor_units) {
  owned<ko_transaction_response> response;
  return result_name(ko_terminal_transaction(object_, ko_c_tt_purchase, francs(minor_units), response.out()));
}

std::vector<std::string> application::heard() {
  pass({});
  const std::lock_guard lock(mutex_);
  return events_;
}

std::string application::wait_for(std::string_view beginning) {
  return consume(beginning, patience).value_or("nothing");
}

std::string application::run_clock_until(std::string_view beginning, std::chrono::seconds limit) {
  // Each round waits up to 2 ms of real time and then skips one second of the library's. A limit
  // of 2000s therefore means at most 2000 rounds, or about 4 s of such waiting when nothing comes.
  for (; limit > 0s; --limit) {
    if (auto event = consume(beginning, 2ms)) return *event;
    pass(1s);
  }
  return "nothing";
}

void application::pass(std::chrono::milliseconds time) {
  // The first star gives the application, which converts to its ko_terminal pointer; the second
  // follows that pointer.
  ko_terminal& object = **this;
  object.backend->stage();  // Waits for the backend's mutex.
  // Inside a callback the flush would have to wait for the very callback that called it.
  if (!outbox::is_in_callback()) object.data->notices.flush();
  clock::skip(time);
}

void application::forget_events() {
  // Lets events that are still on their way arrive first, or they would turn up after the
  // clearing.
  pass({});
  const std::lock_guard lock(mutex_);
  events_.clear();
}

void application::note(std::string event) {
  {
    // Released before on_event is called, because that function may call heard or wait_for, which
    // take the same mutex.
    const std::lock_guard lock(mutex_);
    events_.push_back(event);
    changed_.notify_all();
  }
  if (on_event) on_event(event);
}

std::optional<std::string> application::consume(std::string_view beginning, std::chrono::milliseconds time) {
  std::unique_lock lock(mutex_);
  auto found = events_.end();
  const auto has_come = [&] {
    // Runs with the lock held, and the lock stays held until the erase below, so the iterator
    // remains valid.
    found = std::find_if(events_.begin(), events_.end(), [&](auto& event) { return event.starts_with(beginning); });
    return found != events_.end();
  };
  if (!changed_.wait_for(lock, time, has_come)) return std::nullopt;
  std::string event = *found;
  // Earlier events go too: from "a ok", "b ok", "c ok", asking for "b" leaves only "c ok".
  events_.erase(events_.begin(), found + 1);
  return event;
}

}  // namespace kolt::testing
