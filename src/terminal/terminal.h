// The object through which the application drives one terminal. Any thread. Whoever works on it holds a reference
// meanwhile, because a callback or another thread may dispose and release it.
#pragma once

#include <atomic>
#include <memory>

#include "backend/backend.h"
#include "backend/terminal_data.h"

struct ko_terminal final : kolt::object {
  // With a read-only copy of the settings and the default properties, but still without a backend.
  explicit ko_terminal(const ko_terminal_settings& settings);
  // Disposes, with a warning, if the application has not.
  ~ko_terminal() override;

  void dispose() noexcept;

  const std::shared_ptr<kolt::terminal_data> data = std::make_shared<kolt::terminal_data>();
  std::shared_ptr<kolt::backend> backend;  // Set once, before the application sees the terminal.
  std::atomic<bool> disposed = false;
};

namespace kolt {

// As hold, but a disposed terminal is refused too.
ref<ko_terminal> hold_usable(ko_terminal* untrusted, ko_trace_point at = here());

}  // namespace kolt
