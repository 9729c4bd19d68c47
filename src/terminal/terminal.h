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

  // These pass on to the backend, and then tell the listeners what came of it.
  void start(ko_c_request_kind kind, const kolt::request_arguments& arguments);
  // Waits until the listeners have heard of the completion: answers its response, which may be null, or fails with its
  // code.
  kolt::ref<object> call(ko_c_request_kind kind, const kolt::request_arguments& arguments);
  void command(kolt::command_kind kind, const kolt::request_arguments& arguments);
  void disconnect();

  // Once it has returned, no further callback begins. From a callback of any kind it waits for nothing; from elsewhere
  // the listeners first hear what is due to them, and the threads have ended.
  void dispose() noexcept;

  const std::shared_ptr<kolt::terminal_data> data = std::make_shared<kolt::terminal_data>(this);
  std::shared_ptr<kolt::backend> backend;  // Set once, before the application sees the terminal.
  std::atomic<bool> disposed = false;
};

namespace kolt {

// As hold, but a disposed terminal is refused too.
ref<ko_terminal> hold_usable(ko_terminal* untrusted, ko_trace_point at = here());

}  // namespace kolt
