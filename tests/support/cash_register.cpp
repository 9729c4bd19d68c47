#include "support/cash_register.h"

#include <algorithm>

#include "platform/clock.h"
#include "terminal/terminal.h"
#include "zarml/machine/request_kinds.h"

namespace kolt::testing {
namespace {

constexpr int32_t every_guide = 2 * ko_c_guide_certification - 1;

}  // namespace

owned<ko_amount> francs(int64_t minor_units) {
  int32_t chf = 0;
  EXPECT_OK(ko_currency_with_code("CHF", &chf));
  return created(ko_amount_create, minor_units, chf);
}

std::string result_name(int32_t code) { return std::string(ko_result_code_e2s(code)).erase(0, sizeof "ko_c_rc"); }

owned<ko_terminal> terminal_object_for(const scripted_terminal& terminal, const settings_change& change_settings) {
  clock::skip({});

  const auto settings = created(ko_terminal_settings_create);
  EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_fixed_ip));
  EXPECT_OK(ko_terminal_settings_set_connection_ip_string(settings, string_of("127.0.0.1")));
  EXPECT_OK(ko_terminal_settings_set_connection_ip_port(settings, terminal.port()));
  EXPECT_OK(ko_terminal_settings_set_guides(settings, every_guide));
  EXPECT_OK(ko_terminal_settings_set_enabled_keep_alive(settings, ko_c_bool_false));
  EXPECT_OK(ko_terminal_settings_set_auto_commit(settings, ko_c_bool_false));
  EXPECT_OK(ko_terminal_settings_set_auto_sys_info(settings, ko_c_bool_false));
  if (change_settings) change_settings(settings);
  return created(ko_terminal_create, settings);
}

cash_register::cash_register(const settings_change& change_settings)
    : terminal_(terminal_object_for(terminal, change_settings)) {
  static constexpr auto tell = [](void* user, std::string event) {
    static_cast<cash_register*>(user)->note(std::move(event));
  };
  ko_terminal_listener_record record{};
  record.user_pointer = this;
  record.request_completed = [](const ko_request_completed_event* event, ko_object*, void* user) {
    const std::string request = find_request_kind(static_cast<ko_c_request_kind>(event->request_kind)).name;
    tell(user, request + " " + result_name(event->result_code));
  };
  record.print_receipts = [](auto*, auto*, void* user) { tell(user, "print_receipts"); };
  record.terminal_status_changed = [](auto*, void* user) { tell(user, "terminal_status_changed"); };
  record.disconnected = [](auto*, int32_t code, void* user) { tell(user, "disconnected " + result_name(code)); };
  record.error_notification = [](auto*, ko_kolt_error* error, void* user) {
    tell(user, "error_notification " + result_name(got(ko_kolt_error_get_result_code, error)));
  };
  record.key_pressed = [](auto*, auto*, void* user) {
    auto& self = *static_cast<cash_register*>(user);
    const std::lock_guard lock(self.mutex_);
    ++self.keys_pressed_;
    self.changed_.notify_all();
  };
  EXPECT_OK(ko_terminal_add_listener(terminal_, created(ko_terminal_listener_create, &record)));
}

cash_register::~cash_register() { ko_terminal_dispose(terminal_); }

std::string cash_register::purchase(int64_t minor_units) {
  owned<ko_transaction_response> response;
  return result_name(ko_terminal_transaction(terminal_, ko_c_tt_purchase, francs(minor_units), response.out()));
}

void cash_register::go_to(place where) {
  owned<ko_activate_response> response;
  EXPECT_OK(where == shift_closed ? ko_terminal_login(terminal_)
            : where == shift_open ? ko_terminal_activate(terminal_, response.out())
                                  : ko_terminal_open_dialog_mode(terminal_));
  sent();
  pass({});
  const std::lock_guard lock(mutex_);
  events_.clear();
}

std::string cash_register::sent() {
  const std::string all = terminal.transcript();
  const size_t begin = all.find_first_not_of(' ', std::exchange(transcript_seen_, all.size()));
  return begin == all.npos ? "" : all.substr(begin);
}

void cash_register::catch_up() {
  std::unique_lock lock(mutex_);
  const int before = keys_pressed_;
  terminal.push(send_document(notification("Status", "KeyPress", "<zarml:Reason>Ok</zarml:Reason>")));
  EXPECT_TRUE(changed_.wait_for(lock, scripted_terminal::patience, [&] { return keys_pressed_ > before; }));
}

std::vector<std::string> cash_register::heard() {
  pass({});
  const std::lock_guard lock(mutex_);
  return events_;
}

std::string cash_register::wait_for(std::string_view beginning) {
  return consume(beginning, scripted_terminal::patience).value_or("nothing");
}

std::string cash_register::run_clock_until(std::string_view beginning, std::chrono::seconds limit) {
  for (; limit > 0s; --limit) {
    if (auto event = consume(beginning, 2ms)) return *event;
    pass(1s);
  }
  return "nothing";
}

void cash_register::pass(std::chrono::milliseconds time) {
  ko_terminal& object = **this;
  object.backend->stage();  // Waits for the backend's mutex.
  if (!outbox::is_in_callback()) object.data->notices.flush();
  clock::skip(time);
}

void cash_register::note(std::string event) {
  {
    const std::lock_guard lock(mutex_);
    events_.push_back(event);
    changed_.notify_all();
  }
  if (on_event) on_event(event);
}

std::optional<std::string> cash_register::consume(std::string_view beginning, std::chrono::milliseconds patience) {
  std::unique_lock lock(mutex_);
  auto found = events_.end();
  const auto has_come = [&] {
    found = std::find_if(events_.begin(), events_.end(), [&](auto& event) { return event.starts_with(beginning); });
    return found != events_.end();
  };
  if (!changed_.wait_for(lock, patience, has_come)) return std::nullopt;
  std::string event = *found;
  events_.erase(events_.begin(), found + 1);
  return event;
}

}  // namespace kolt::testing
