/*
 * Plays a payment terminal whose reaction to each message can be scripted. A background thread
 * sleeps in epoll, and both it and the callers go through enter(), which first serves whatever has
 * arrived. serve() records a message, takes its scripted reaction or the healthy answer, and run()
 * does the steps until they end, the line closes or one of them holds. Held exchanges wait in
 * `held` for release(). There is one connection at a time: a new one replaces the old, and the end
 * of a line discards what was held on it.
 */
#include "simulator/scripted_terminal.h"

#include <fmt/format.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>

#include <algorithm>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "simulator/line.h"

namespace kolt::simulator {

// One message and how far the reaction to it has come.
struct exchange {
  // Answers what a healthy terminal would send back.
  const std::string& carry_out();
  void send(std::string_view xml) const;

  script_server* server;
  message request;
  reaction rest;
  // Set even if the terminal has nothing to say; the text is then empty and send() skips it.
  std::optional<std::string> answer;  // Once carried out.
  bool holding = false;
};

// Everything here is guarded by the mutex. The thread only notices that there is work; whoever takes the mutex does it.
class script_server {
 public:
  script_server() {
    watch(closing_.number());
    listen();
    // Started in the body, when the members declared after thread_ exist too; the thread uses them
    // at once.
    thread_ = std::thread([this] {
      for (epoll_event event{.data{.fd = -1}}; event.data.fd != closing_.number();) {
        // Level-triggered: input that is still unread wakes the thread again. Writing to closing_
        // makes its descriptor the reported one, which ends the loop.
        epoll_wait(events_.number(), &event, 1, -1);
        enter();
      }
    });
  }
  ~script_server() {
    eventfd_write(closing_.number(), 1);
    thread_.join();
  }

  // Serving first means that a caller sees what has already arrived, and that a reaction scripted
  // now does not apply to a request that came before the call.
  std::unique_lock<std::mutex> enter() {
    std::unique_lock lock(mutex_);
    serve();
    changed_.notify_all();
    return lock;
  }
  bool wait(std::unique_lock<std::mutex>& lock, const std::function<bool()>& condition) {
    // The mutex is free during the wait, so the thread can serve, and the notification in its
    // enter() has the condition checked again.
    return changed_.wait_for(lock, scripted_terminal::patience, condition);
  }

  void listen() {
    if (listener) return;
    // Shares the port with reservation_, which never listens. Non-blocking, because serve() asks
    // for connections until there is none.
    listener = bind_loopback(port, SOCK_NONBLOCK);
    checked(::listen(listener.number(), SOMAXCONN), "listen");
    watch(listener.number());
  }
  void hang_up();
  void run(exchange current);

 private:
  void watch(int descriptor) {
    // There is no counterpart for removal: closing a descriptor takes it out of the epoll set.
    epoll_event event{EPOLLIN, {.fd = descriptor}};
    checked(epoll_ctl(events_.number(), EPOLL_CTL_ADD, descriptor, &event), "epoll_ctl");
  }
  void serve();

  const owned_descriptor reservation_ = bind_loopback(0);  // Keeps the port while connections are refused.
  const owned_descriptor events_{checked(epoll_create1(EPOLL_CLOEXEC), "epoll_create1")};
  const owned_descriptor closing_{checked(eventfd(0, EFD_CLOEXEC), "eventfd")};
  std::mutex mutex_;
  std::condition_variable changed_;
  std::thread thread_;

 public:
  // Must stay behind reservation_, from which it is initialised.
  const int port = port_of(reservation_);
  owned_descriptor listener;
  line connection;
  int connections = 0;
  terminal device;
  // Kept across connections. A message's position, counted from 1, is the number that on(number,
  // ...) refers to.
  std::vector<message> received;
  script<reaction> reactions;
  std::vector<exchange> held;
};

const std::string& exchange::carry_out() {
  // Several steps may ask for the answer, but the device must process the request only once.
  if (answer) return *answer;
  if (request.function == "Cancel") {
    // A Cancel first answers and removes the held requests that have not been carried out, before
    // its own answer is made. Those already carried out stay held, and so do pushed reactions,
    // whose request has no root.
    std::erase_if(server->held, [this](const exchange& other) {
      const bool cancelled = other.request.root == "Request" && !other.answer;
      if (cancelled) send(response(other.request, result::cancelled));
      return cancelled;
    });
  }
  reply out = server->device.process(request);
  for (const std::string& xml : out.notifications) send(xml);
  return answer.emplace(std::move(out.answer));
}

void exchange::send(std::string_view xml) const {
  if (!xml.empty()) server->connection.write(framed(xml));
}

void script_server::serve() {
  for (;;) {
    // Accept before reading: whatever was sent on the old line has arrived by the time there is a new one.
    line next = listener ? line(listener) : line();
    while (connection.is_open()) {
      const auto xml = connection.read(MSG_DONTWAIT);
      // Bytes that were no frame are recorded and counted as well, but the line has closed by then
      // and they get no reaction.
      if (xml) received.emplace_back(*xml);
      if (!connection.is_open()) hang_up();
      if (!xml || !connection.is_open()) break;
      run({this, received.back(), reactions.take(received.size(), received.back().function, answer())});
    }
    if (!next.is_open()) return;
    // The client has opened a new line without closing the old one. Hanging up resets what
    // belonged to the old line before the new one takes its place.
    if (connection.is_open()) hang_up();
    connection = std::move(next);
    watch(connection.number());
    ++connections;
  }
}

void script_server::run(exchange current) {
  current.holding = false;
  auto& steps = current.rest.steps;
  // A step is removed once it has run, hold() included, so a released exchange goes on behind it.
  // Of carry_out() + hold() + answer(), the first run does two steps and leaves answer() for
  // release(). After drop() the line is closed and the rest is skipped.
  for (; !steps.empty() && !current.holding && connection.is_open(); steps.erase(steps.begin())) steps.front()(current);
  if (current.holding) held.push_back(std::move(current));
}

void script_server::hang_up() {
  connection.close();
  held.clear();
  device.line_ended();
  // A drop() reached through push() or release() runs after enter() has notified, so those who
  // wait for the hangup need this.
  changed_.notify_all();
}

reaction answer() {
  return {"answer", {[](exchange& x) { x.send(x.carry_out()); }}};
}

reaction answer_with(std::string body) {
  return {fmt::format("answer_with({})", body), {[=](exchange& x) {
            // The healthy answer is thrown away, but the device has processed the request and its
            // notifications are sent.
            x.carry_out();
            x.send(response(x.request, result::ok, body));
          }}};
}

reaction answer_replacing(std::string text, std::string by) {
  return {fmt::format("answer_replacing({}, {})", text, by), {[=](exchange& x) {
            std::string xml = x.carry_out();
            // Continues behind the inserted text, so replacing "1" by "11" does not find its own
            // result again.
            for (size_t at = 0; (at = xml.find(text, at)) != xml.npos; at += by.size())
              xml.replace(at, text.size(), by);
            x.send(xml);
          }}};
}

reaction half_answer() {
  return {"half_answer", {[](exchange& x) {
            const std::string frame = framed(x.carry_out());
            // The header still announces the full length, so the client is left waiting for the
            // rest: of a frame of 309 bytes, 154 are sent.
            x.server->connection.write(frame.substr(0, frame.size() / 2));
          }}};
}

reaction unreadable_answer() {
  return {"unreadable_answer", {[](exchange& x) {
            const std::string& xml = x.carry_out();
            // Only the XML is broken. The frame is built around the cut text, so its length is
            // right and the client receives a complete document.
            x.send(xml.substr(0, xml.rfind("</")) + "</zarml:Bro");
          }}};
}

reaction carry_out() {
  return {"carry_out", {[](exchange& x) { x.carry_out(); }}};
}

reaction ignore() { return {"ignore", {}}; }

reaction refuse(int result_code, std::string body) {
  return {fmt::format("refuse({})", result_code), {[=](exchange& x) {
            // A pushed reaction has no request to answer, so its refusal goes out as an error
            // notification. The device is not asked in either case.
            x.send(x.request.root == "Request" ? response(x.request, result_code, body)
                                               : error_notification(result_code, body));
          }}};
}

reaction report(std::string transaction_status, std::string sleep_mode_status) {
  return {fmt::format("report({})", transaction_status),
          {[=](exchange& x) { x.send(x.server->device.status_notification(transaction_status, sleep_mode_status)); }}};
}

// Framed when the script is written, so a document too long for a frame throws there and not while
// a request is served.
reaction send_document(std::string xml) { return {"send_document", send_bytes(framed(xml)).steps}; }

reaction send_bytes(std::string bytes) {
  return {"send_bytes", {[=](exchange& x) { x.server->connection.write(bytes); }}};
}

reaction drop() {
  return {"drop", {[](exchange& x) { x.server->hang_up(); }}};
}

reaction hold() {
  return {"hold", {[](exchange& x) { x.holding = true; }}};
}

scripted_terminal::scripted_terminal() : server_(std::make_unique<script_server>()) {}
scripted_terminal::~scripted_terminal() = default;

int scripted_terminal::port() const { return server_->port; }

void scripted_terminal::on(const std::string& function, const reaction& what, int times) {
  const auto lock = server_->enter();
  server_->reactions.on(function, what, times);
}

void scripted_terminal::on(int number, const reaction& what) {
  const auto lock = server_->enter();
  server_->reactions.on(number, what);
}

bool scripted_terminal::push(const reaction& what) {
  auto lock = server_->enter();
  if (!server_->wait(lock, [&] { return server_->connection.is_open(); })) return false;
  // The request is an empty message: it is not recorded in `received` and takes no number.
  server_->run({server_.get(), message(), what});
  return true;
}

bool scripted_terminal::release() {
  auto lock = server_->enter();
  std::vector<exchange>& held = server_->held;
  if (!server_->wait(lock, [&] { return !held.empty(); })) return false;
  // Taken out before it runs, because its steps may change `held`: drop() clears it, a Cancel
  // erases from it, and another hold() appends to it.
  exchange oldest = std::move(held.front());
  held.erase(held.begin());
  server_->run(std::move(oldest));
  return true;
}

void scripted_terminal::set_feature(const std::string& type, std::optional<std::string> value) {
  const auto lock = server_->enter();
  server_->device.features.erase(type);
  if (value) server_->device.features[type] = *value;
}

void scripted_terminal::move_to(place where) {
  const auto lock = server_->enter();
  server_->device.move_to(where);
}

void scripted_terminal::refuse_connections() {
  const auto lock = server_->enter();
  // The established connection goes on. The port stays bound by reservation_ without a listener,
  // so the system refuses new connections.
  server_->listener = owned_descriptor();
}

void scripted_terminal::accept_connections() {
  const auto lock = server_->enter();
  server_->listen();
}

message scripted_terminal::wait_for(const std::string& function, int number) {
  auto lock = server_->enter();
  const message* found = nullptr;
  // Searched afresh at each wake-up, since a growing vector may move its messages. The result is
  // copied while the lock is still held.
  server_->wait(lock, [&] { return (found = find_request(server_->received, function, number)) != nullptr; });
  return found ? *found : message();
}

bool scripted_terminal::wait_for_hangup() {
  auto lock = server_->enter();
  // Also true at once if no client has connected yet.
  return server_->wait(lock, [&] { return !server_->connection.is_open(); });
}

std::vector<message> scripted_terminal::received() {
  const auto lock = server_->enter();
  return server_->received;
}

std::string scripted_terminal::transcript() {
  std::string text;
  // received() locks and returns a copy, so no lock is taken here; the mutex is not recursive. A
  // "?" stands for a message without a known root.
  for (const message& each : received()) text += (text.empty() ? "" : " ") + (each.root.empty() ? "?" : each.function);
  return text;
}

int scripted_terminal::connections() {
  const auto lock = server_->enter();
  return server_->connections;
}

account scripted_terminal::money() {
  const auto lock = server_->enter();
  return server_->device.money();
}

}  // namespace kolt::simulator
