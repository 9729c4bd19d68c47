// Keeps the simulators' threads out of a test that makes memory run out.
#pragma once

#include "support/allocations.h"
#include "support/cash_register.h"

namespace kolt::testing {

inline void spare_this_thread() { thread_local const spared_thread spared; }

// Its thread can only be reached through a script: this one greets a login and hangs up.
inline void spare_the_terminal(scripted_terminal& terminal, ko_terminal* object) {
  terminal.on(1, reaction{"spare", {[](exchange&) { spare_this_thread(); }}} + drop());
  ko_terminal_login(object);
}

}  // namespace kolt::testing
