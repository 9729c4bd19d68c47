#include "backend/event_backend.h"

namespace kolt {
namespace {

constinit thread_local int t_events = 0;

}  // namespace

bool event_backend::is_interrupted() { return t_events > 0 || logger::is_publishing(); }

event_backend::entry::entry(event_backend& owner) noexcept : owner_(owner) {
  owner_.mutex_.lock();
  owner_.in_event_ = true;
  ++t_events;
}

event_backend::entry::~entry() {
  owner_.terminal.notices.post(owner_.notices);
  --t_events;
  owner_.in_event_ = false;
  owner_.mutex_.unlock();
  // Asked only now: a dispose that found the mutex taken until a moment ago relies on it.
  if (owner_.disposed_) owner_.finish_disposing();
}

bool event_backend::start(std::unique_ptr<completion> done, const request_arguments& arguments) {
  const entry inside(*this);
  require(!disposed_);
  return on_start(std::move(done), arguments);
}

void event_backend::command(command_kind kind, const request_arguments& arguments) {
  const entry inside(*this);
  require(!disposed_);
  on_command(kind, arguments);
}

void event_backend::disconnect() {
  const entry inside(*this);
  require(!disposed_);
  on_disconnect();
}

payment_stage event_backend::stage() {
  const entry inside(*this);
  return current_stage();
}

void event_backend::dispose() noexcept {
  disposed_ = true;
  stop_at_once();
  finish_disposing();
}

// Whoever else has the mutex comes here after letting it go.
void event_backend::finish_disposing() noexcept {
  const std::unique_lock lock(mutex_, std::try_to_lock);
  if (!lock || in_event_ || std::exchange(finished_, true)) return;
  on_dispose();
  terminal.notices.post(notices);
}

void event_backend::join() noexcept {
  std::list<thread> ending;  // Joined when the mutex has been let go.
  const std::lock_guard lock(mutex_);
  finish_disposing();
  ending.swap(threads_);
}

void event_backend::spawn(std::function<void()> body) {
  threads_.remove_if([](const thread& one) { return one.has_ended(); });
  threads_.emplace_back([self = shared_from_this(), run = std::move(body)] { run(); });
}

}  // namespace kolt
