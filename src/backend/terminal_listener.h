// The application's callbacks as an object. It never changes, so any thread may call through it.
#pragma once

#include <koltapi/terminal_listener.h>

#include <atomic>

#include "core/object.h"

struct ko_terminal_listener final : kolt::object {
  explicit ko_terminal_listener(const ko_terminal_listener_record& record) : callbacks(record) {}

  // Calls print_receipts where there is print data for it, the callback of the event's kind, and request_completed.
  // The response is null unless the request succeeded. `disposed` is looked at before each callback, because the one
  // before may have disposed the terminal.
  void notify_completed(const ko_request_completed_event& event, kolt::object* response,
                        const std::atomic<bool>& disposed) const;

  const ko_terminal_listener_record callbacks;
};
