// An application with a scripted terminal at the other end of its line.
#pragma once

#include "simulator/scripted_terminal.h"
#include "support/application.h"

namespace kolt::testing {

using namespace kolt::simulator;

// The settings start with every guide, no keep-alive, no automatic commit and no system information at the login, so
// that the wire shows only what a test asks for.
owned<ko_terminal> terminal_object_for(const scripted_terminal& terminal, const settings_change& change_settings = {});

// A base, so that the terminal is there before the application and still there after it.
struct terminal_at_hand {
  scripted_terminal terminal;
};

class cash_register : public terminal_at_hand, public application {
 public:
  explicit cash_register(const settings_change& change_settings = {})
      : application(terminal_object_for(terminal, change_settings)) {}

  // Logs in, opens the shift or opens dialog mode, and forgets what was sent and heard on the way.
  void go_to(place where);
  // The terminal's transcript since this was last asked.
  std::string sent();
  // Returns once the library has dealt with all that the terminal has said so far. The terminal sends a key press.
  void catch_up();

 private:
  size_t transcript_seen_ = 0;
};

}  // namespace kolt::testing
