// The way in for the exported functions that report to a terminal's own logger. Only a pointer that is no terminal is
// reported to g_logger.
#pragma once

#include "api/api.h"
#include "terminal/terminal.h"

namespace kolt {

// Runs `body` with the terminal, disposed or not, which is held until `body` has ended.
template <std::invocable<ko_terminal&> Body>
int32_t with_terminal(ko_terminal* untrusted, Body body, const ko_trace_point& at = here()) noexcept {
  ref<ko_terminal> terminal;
  const int32_t result = guard([&] { terminal = hold(untrusted, at); }, at);
  return terminal ? terminal->data->log->guard([&] { body(*terminal); }, at) : result;
}

// The same between an "ENTER" record, to g_logger since the terminal is not checked yet, and on success an "EXIT".
template <std::invocable<ko_terminal&> Body>
int32_t with_terminal_logged(ko_terminal* untrusted, Body body, const ko_trace_point& at = here()) noexcept {
  g_logger.entering({}, at);
  const auto logged = [&](ko_terminal& terminal) {
    body(terminal);
    terminal.data->log->exiting({}, at);
  };
  return with_terminal(untrusted, logged, at);
}

}  // namespace kolt
