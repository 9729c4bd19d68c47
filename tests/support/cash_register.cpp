/*
 * Connects an application to a scripted terminal on the local host and keeps track of how much of
 * the terminal's transcript a test has seen. go_to brings the pair to a starting point and wipes
 * the traces; sent and catch_up then show what a step has caused.
 */
#include "support/cash_register.h"

namespace kolt::testing {

owned<ko_terminal> terminal_object_for(const scripted_terminal& terminal, const settings_change& change_settings) {
  // Sets every bit up to this guide's own, which has to be a single bit: 8 would give 15.
  constexpr int32_t every_guide = 2 * ko_c_guide_certification - 1;
  return terminal_object_with([&](ko_terminal_settings* settings) {
    EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_fixed_ip));
    EXPECT_OK(ko_terminal_settings_set_connection_ip_string(settings, string_of("127.0.0.1")));
    EXPECT_OK(ko_terminal_settings_set_connection_ip_port(settings, terminal.port()));
    EXPECT_OK(ko_terminal_settings_set_guides(settings, every_guide));
    EXPECT_OK(ko_terminal_settings_set_enabled_keep_alive(settings, ko_c_bool_false));
    EXPECT_OK(ko_terminal_settings_set_auto_commit(settings, ko_c_bool_false));
    EXPECT_OK(ko_terminal_settings_set_auto_sys_info(settings, ko_c_bool_false));
    // Comes last, so that a test can override what is set above. The default is an empty function,
    // which must not be called.
    if (change_settings) change_settings(settings);
  });
}

void cash_register::go_to(place where) {
  owned<ko_activate_response> response;
  EXPECT_OK(where == shift_closed ? ko_terminal_login(*this)
            : where == shift_open ? ko_terminal_activate(*this, response.out())
                                  : ko_terminal_open_dialog_mode(*this));
  // Called only to move the mark past what was sent on the way.
  sent();
  forget_events();
}

std::string cash_register::sent() {
  const std::string all = terminal.transcript();
  // Starts at the old mark while moving it to the end. With "Login Activate" and a mark of 5, the
  // space is skipped and "Activate" comes back; with nothing new the search finds no position.
  const size_t begin = all.find_first_not_of(' ', std::exchange(transcript_seen_, all.size()));
  return begin == all.npos ? "" : all.substr(begin);
}

void cash_register::catch_up() {
  std::unique_lock lock(mutex_);
  // Read under the lock that the callback also needs, so a press that arrives at once is still
  // counted as new.
  const int before = keys_pressed_;
  terminal.push(send_document(notification("Status", "KeyPress", "<zarml:Reason>Ok</zarml:Reason>")));
  EXPECT_TRUE(changed_.wait_for(lock, patience, [&] { return keys_pressed_ > before; }));
}

}  // namespace kolt::testing
