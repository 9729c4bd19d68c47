// What a terminal object asks of whoever carries its requests out. Any thread, also from inside a listener's callback.
// A failure that is thrown here has no completion.
#pragma once

#include "backend/request_arguments.h"
#include "backend/terminal_data.h"

struct ko_terminal_listener;

namespace kolt {

class backend {
 public:
  virtual ~backend() = default;

  // Returns once the request is taken on. It completes exactly once, through the listeners, unless dispose comes first.
  virtual void start(ko_c_request_kind kind, const request_arguments& arguments) = 0;
  // The same, but waits for the completion: answers its response, which may be null, or fails with its code.
  virtual ref<object> call(ko_c_request_kind kind, const request_arguments& arguments) = 0;
  virtual void command(command_kind kind, const request_arguments& arguments) = 0;
  virtual void disconnect() = 0;

  // Ends the connection, the threads and a waiting call. Once it has returned, no further callback begins; only from a
  // publish function it waits for nothing. Must come before the last reference goes; may come twice.
  virtual void dispose() noexcept = 0;

  // These two still work after dispose. Removing refuses a listener that is not registered.
  virtual void add_listener(ref<ko_terminal_listener> listener) = 0;
  virtual void remove_listener(const ko_terminal_listener* listener) = 0;
};

// The backend for a payment terminal.
std::shared_ptr<backend> backend_zarml_create(std::shared_ptr<terminal_data> terminal);

}  // namespace kolt
