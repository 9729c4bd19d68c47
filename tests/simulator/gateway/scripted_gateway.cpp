/*
 * Runs a TLS server on a loopback port whose reactions a test can script. An acceptor thread
 * starts one thread for each connection; that thread reads a single request, records it, takes the
 * scripted reaction or else a healthy answer, and runs its steps one after another. Shaping steps
 * only store a change that is applied when the answer is sent, so they have to stand before it.
 * The test calls scripted_gateway from outside, and both sides share the server's state under one
 * mutex and one condition variable.
 */
#include "simulator/gateway/scripted_gateway.h"

#include <fmt/format.h>
#include <poll.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <list>
#include <mutex>
#include <optional>
#include <thread>

#include "simulator/gateway/gateways.h"
#include "simulator/gateway/json.h"
#include "simulator/gateway/tls.h"

namespace kolt::gateway_simulator {

using simulator::checked;
using simulator::owned_descriptor;

// Changed under the server's mutex. Only its own thread closes the socket, and so may use it without.
struct connection {
  owned_descriptor socket;
  owned_descriptor release_signal;  // While it is held.
  bool abandoned = false;           // Held, and the client has gone.
  // Set as the last thing the thread does to its line; from then on accept() may join and remove
  // it.
  bool finished = false;
  std::thread thread;
};

// One request and how far the reaction to it has come. It lives on its connection's thread.
struct exchange {
  // Answers what a healthy gateway would send back.
  http_answer carry_out();
  std::string shaped(http_answer planned) const;
  void send(http_answer planned);
  // Ends only the sending direction, with or without the closing message of TLS.
  void drop(bool with_notice);

  script_server& server;
  connection& line;
  tls_stream& stream;
  http_request request;
  // Kept so that several steps can use the answer while the ledger is changed only once.
  std::optional<http_answer> healthy_answer;  // Once carried out.
  std::vector<std::function<void(http_answer&)>> shapes;
  // An answered exchange is closed after its last step unless it stays open; a dropped one runs no
  // further steps.
  bool answered = false, stays_open = false, dropped = false;
};

// What is public is guarded by the mutex, under which nobody waits for a client.
class script_server {
 public:
  explicit script_server(std::function<void()> on_new_thread) : on_new_thread_(std::move(on_new_thread)) {
    watch(closing_);
    listen();
    // Started last, when the members declared further down exist as well, because the thread uses
    // them at once.
    acceptor_ = std::thread([this] {
      on_new_thread_();
      // Starts with -1, which no descriptor has, so that the loop is entered. A wake-up without a
      // waiting client does no harm, since the listener does not block.
      for (epoll_event event{.data{.fd = -1}}; event.data.fd != closing_.number();) {
        epoll_wait(events_.number(), &event, 1, -1);
        accept();
      }
    });
  }
  // The order matters. Once the acceptor has ended, no line can be added. Shutting the sockets
  // down then wakes threads that read or poll, and is_closing_ frees those still waiting to be
  // released. They are joined without the mutex, because they need it to finish.
  ~script_server() {
    eventfd_write(closing_.number(), 1);
    acceptor_.join();
    change([this] {
      is_closing_ = true;
      for (const connection& each : lines) shutdown(each.socket.number(), SHUT_RDWR);
    });
    for (connection& each : lines) each.thread.join();
  }

  std::unique_lock<std::mutex> enter() { return std::unique_lock(mutex_); }
  // False if the condition does not come true within the patience. It is evaluated under the lock.
  bool wait(std::unique_lock<std::mutex>& lock, const std::function<bool()>& condition) {
    return changed.wait_for(lock, scripted_gateway::patience, condition);
  }
  // `how` runs under the mutex and so must not call anything that enters again. All waiters are
  // woken, because they wait for different conditions on the same variable.
  void change(const auto& how) {
    const auto lock = enter();
    how();
    changed.notify_all();
  }

  // Expects the mutex to be held once the acceptor runs. Does nothing if the server listens
  // already.
  void listen() {
    if (listener) return;
    listener = simulator::bind_loopback(port, SOCK_NONBLOCK);
    checked(::listen(listener.number(), SOMAXCONN), "listen");
    watch(listener);
  }
  // Needs the mutex, as both gateways work on the same ledger.
  http_answer process(const http_request& request) {
    return request.is_for_merivo() ? merivo::process(request, books) : nubrel::process(request, books);
  }
  // False when the server closes instead of releasing.
  bool hold(connection& line);

 private:
  // Closing a descriptor takes it out of the epoll set again, so there is no counterpart to this.
  void watch(const owned_descriptor& descriptor) {
    epoll_event event{EPOLLIN, {.fd = descriptor.number()}};
    checked(epoll_ctl(events_.number(), EPOLL_CTL_ADD, descriptor.number(), &event), "epoll_ctl");
  }
  void accept();
  void serve(connection& line, ssl_ctx_st* tls);

  const std::function<void()> on_new_thread_;
  const owned_descriptor reservation_ = simulator::bind_loopback(0);  // Keeps the port while connections are refused.
  const owned_descriptor events_{checked(epoll_create1(EPOLL_CLOEXEC), "epoll_create1")};
  const owned_descriptor closing_{checked(eventfd(0, EFD_CLOEXEC), "eventfd")};
  std::mutex mutex_;
  bool is_closing_ = false;
  std::thread acceptor_;

 public:
  // Has to be declared behind reservation_, from which it is initialized.
  const int port = port_of(reservation_);
  std::condition_variable changed;
  owned_descriptor listener;
  ssl_ctx_st* context = server_context(identity::valid);
  bool stalls = false;
  // A list, because threads and `held` keep the addresses of its elements, which neither adding
  // nor splicing changes.
  std::list<connection> lines;
  // Oldest first. Being in here is what makes a line held; release() takes it out.
  std::deque<connection*> held;
  int connections = 0;
  ledger books;
  std::vector<http_request> received;
  simulator::script<reaction> reactions;
};

void script_server::accept() {
  std::list<connection> finished;
  change([&] {
    for (auto each = lines.begin(); each != lines.end();) {
      // The iterator moves on before the splice, which puts its element into the other list.
      if (const auto it = each++; it->finished) finished.splice(finished.end(), lines, it);
    }
    // There is no listener while connections are refused, though a wake-up from before may still
    // arrive.
    owned_descriptor socket(listener ? accept4(listener.number(), nullptr, nullptr, SOCK_CLOEXEC) : -1);
    // Leaves only the lambda; the finished threads are joined all the same.
    if (!socket) return;
    ++connections;
    connection& line = lines.emplace_back();
    line.socket = std::move(socket);
    // Context and stalling are copied now, so later calls of show() or stall_handshakes() affect
    // only new connections. The thread cannot report itself finished before line.thread is
    // assigned, since that takes the mutex held here.
    line.thread = std::thread([this, &line, tls = context, speaks = !stalls] {
      on_new_thread_();
      // A stalled line skips this and only swallows what the client sends, until the client gives
      // up.
      if (speaks) serve(line, tls);
      // Closing is left to the client: over unread bytes it would be a reset, which may overtake the answer.
      for (char rest[4096]; TEMP_FAILURE_RETRY(recv(line.socket.number(), rest, sizeof rest, 0)) > 0;) continue;
      change([&] {
        line.socket = owned_descriptor();
        line.finished = true;
      });
    });
  });
  // Joined outside the mutex, which a thread may still be about to give back.
  for (connection& each : finished) each.thread.join();
}

void script_server::serve(connection& line, ssl_ctx_st* tls) {
  tls_stream stream(tls, line.socket.number());
  exchange current{*this, line, stream};
  if (!stream.accept()) return current.drop(false);
  for (std::string input; !current.request.is_whole(); current.request = http_request(input)) {
    // A client that leaves before its request is whole is not recorded and uses up no reaction.
    if (!stream.read(input)) return;
  }
  reaction scripted;
  change([&] {
    received.push_back(current.request);
    // The request is already in the list, so the numbers start at 1.
    scripted = reactions.take(received.size(), current.request.function, answer());
  });
  for (const auto& step : scripted.steps) {
    // Runs without the mutex; steps that need shared state enter by themselves.
    step(current);
    if (current.dropped) return;
  }
  // Without an answer the line stays open, and the client waits until it closes the connection
  // itself.
  if (current.answered && !current.stays_open) current.drop(true);
}

bool script_server::hold(connection& line) {
  const owned_descriptor& signal = line.release_signal;
  change([&] {
    // Created before the line is queued, so that release() finds something to signal.
    line.release_signal = owned_descriptor(checked(eventfd(0, EFD_CLOEXEC), "eventfd"));
    held.push_back(&line);
  });
  // Wakes on a release, on the client's hang-up, or when the destructor shuts the socket down.
  pollfd awaited[] = {{signal.number(), POLLIN}, {line.socket.number(), POLLRDHUP}};
  TEMP_FAILURE_RETRY(poll(awaited, 2, -1));
  const auto is_held = [&] { return std::ranges::count(held, &line) > 0; };
  auto lock = enter();
  // Cleared under the mutex, so release() either signals a living descriptor or sees that there is
  // none.
  line.release_signal = owned_descriptor();
  // Still queued after waking means that no release came, so the other end has gone.
  line.abandoned = is_held();
  changed.notify_all();
  // Even an abandoned line waits for its release, so that each release() still belongs to one
  // hold().
  changed.wait(lock, [&] { return !is_held() || is_closing_; });
  return !is_held();
}

http_answer exchange::carry_out() {
  const auto lock = server.enter();
  if (!healthy_answer) healthy_answer = server.process(request);
  return *healthy_answer;
}

// Works on a copy, in the order of the script, and leaves the stored healthy answer as it is.
std::string exchange::shaped(http_answer planned) const {
  for (const auto& shape : shapes) shape(planned);
  return planned.text();
}

void exchange::send(http_answer planned) {
  stream.write(shaped(std::move(planned)));
  answered = true;
}

void exchange::drop(bool with_notice) {
  if (with_notice) stream.send_close_notice();
  // Reading stays possible, and the connection's thread goes on to drain what the client still
  // sends.
  shutdown(line.socket.number(), SHUT_WR);
  dropped = true;
}

namespace {

reaction shaping(std::string name, std::function<void(http_answer&)> shape) {
  return {name, {[=](exchange& x) {
            // Too late to change anything. The exception is thrown on the connection's thread,
            // where nothing catches it, so a script in the wrong order ends the program.
            if (x.answered) throw std::logic_error(name + " stands behind the answer");
            x.shapes.push_back(shape);
          }}};
}

}  // namespace

reaction answer() {
  return {"answer", {[](exchange& x) { x.send(x.carry_out()); }}};
}

// The ledger changes as if all were well, but the client gets the given answer instead.
reaction answer_with(int status, std::string body) {
  return {fmt::format("answer_with({}, {})", status, body), (carry_out() + refuse(status, body)).steps};
}

reaction answer_replacing(std::string text, std::string by) {
  return {fmt::format("answer_replacing({}, {})", text, by), {[=](exchange& x) {
            const http_answer healthy = x.carry_out();
            x.send({healthy.status, replaced(healthy.body, text, by)});
          }}};
}

reaction half_answer() {
  return {"half_answer", {[](exchange& x) {
            const std::string text = x.shaped(x.carry_out());
            // Cuts in the middle of the body: with a head of 100 bytes and a body of 60, (100 +
            // 160) / 2 = 130 bytes are sent. It does not count as answered, so the line stays open
            // unless a later step drops it.
            x.stream.write(text.substr(0, (text.find("\r\n\r\n") + 4 + text.size()) / 2));
          }}};
}

reaction carry_out() {
  return {"carry_out", {[](exchange& x) { x.carry_out(); }}};
}

reaction ignore() { return {"ignore", {}}; }

// Nothing is carried out, so the ledger stays unchanged.
reaction refuse(std::string error_name) {
  return {fmt::format("refuse({})", error_name), {[=](exchange& x) {
            const refusal why{error_name, "Refused by the script"};
            x.send(x.request.is_for_merivo() ? merivo::error_answer(x.request, why) : nubrel::error_answer(why));
          }}};
}

reaction refuse(int status, std::string body) {
  return {fmt::format("refuse({})", status), {[=](exchange& x) { x.send({status, body}); }}};
}

// The bytes go out unshaped and do not count as an answer.
reaction send_bytes(std::string bytes) {
  return {"send_bytes", {[=](exchange& x) { x.stream.write(bytes); }}};
}

reaction drop() {
  return {"drop", {[](exchange& x) { x.drop(true); }}};
}

reaction drop_without_notice() {
  return {"drop_without_notice", {[](exchange& x) { x.drop(false); }}};
}

reaction reset_connection() {
  return {"reset_connection", {[](exchange& x) {
            // Lingering for zero seconds makes closing send a reset instead of an orderly end.
            const linger at_once{1, 0};
            setsockopt(x.line.socket.number(), SOL_SOCKET, SO_LINGER, &at_once, sizeof at_once);
            // Closed under the mutex because others look at the socket there. The draining loop
            // then fails on its first read and ends.
            x.server.change([&] { x.line.socket = owned_descriptor(); });
            x.dropped = true;
          }}};
}

reaction keep_open() {
  // Read only after the last step, so it may stand before or behind the answer.
  return {"keep_open", {[](exchange& x) { x.stays_open = true; }}};
}

reaction hold() {
  return {"hold", {[](exchange& x) { x.dropped = !x.server.hold(x.line); }}};
}

reaction without(std::string pointer) {
  return shaping(fmt::format("without({})", pointer), [=](http_answer& planned) {
    json document = json::parse(planned.body);
    const json::json_pointer member(pointer);
    // A pointer that leads nowhere is a mistake in the script and must not pass as an unchanged
    // answer.
    if (!document.contains(member)) throw std::logic_error(fmt::format("no {} in {}", pointer, planned.body));
    json& holder = document[member.parent_pointer()];
    if (holder.is_array()) {
      // Elements of an array are erased by index, so the last part of the pointer is read as a
      // number.
      holder.erase(std::stoul(member.back()));
    } else {
      holder.erase(member.back());
    }
    planned.body = text_of(document);
  });
}

reaction with(std::string pointer, std::string value) {
  return shaping(fmt::format("with({}, {})", pointer, value), [=](http_answer& planned) {
    const json stand_in = "the script's value";
    json document = json::parse(planned.body);
    document[json::json_pointer(pointer)] = stand_in;
    planned.body = replaced(text_of(document), text_of(stand_in), value);
  });
}

reaction chunked(size_t chunk_size) {
  return shaping(fmt::format("chunked({})", chunk_size), [=](http_answer& planned) {
    planned.ends = http_answer::by_chunks;
    planned.chunk_size = chunk_size;
  });
}

reaction without_length() {
  return shaping("without_length", [](http_answer& planned) { planned.ends = http_answer::by_closing; });
}

reaction padded_to(size_t size) {
  return shaping(fmt::format("padded_to({})", size), [=](http_answer& planned) { planned.padded_size = size; });
}

scripted_gateway::scripted_gateway(std::function<void()> on_new_thread)
    : server_(std::make_unique<script_server>(std::move(on_new_thread))) {}
// Defined here because script_server is a complete type only in this file.
scripted_gateway::~scripted_gateway() = default;

int scripted_gateway::port() const { return server_->port; }

std::string scripted_gateway::merivo_url(const std::string& host) const {
  return fmt::format("https://{}:{}{}", host, port(), merivo::base_path);
}

std::string scripted_gateway::nubrel_url(const std::string& host) const {
  return fmt::format("https://{}:{}{}", host, port(), nubrel::base_path);
}

void scripted_gateway::on(const std::string& function, const reaction& what, int times) {
  const auto lock = server_->enter();
  server_->reactions.on(function, what, times);
}

void scripted_gateway::on(int number, const reaction& what) {
  const auto lock = server_->enter();
  server_->reactions.on(number, what);
}

// May be called before the request arrives: it waits for a held line and returns false if none
// comes in time.
bool scripted_gateway::release() {
  auto lock = server_->enter();
  if (!server_->wait(lock, [&] { return !server_->held.empty(); })) return false;
  connection& oldest = *server_->held.front();
  server_->held.pop_front();
  oldest.abandoned = false;
  // There is no signal any more if the client has gone; taking the line out of the queue is then
  // enough to end hold().
  if (oldest.release_signal) eventfd_write(oldest.release_signal.number(), 1);
  server_->changed.notify_all();
  return true;
}

std::string scripted_gateway::add_transaction(transaction made) {
  // A captured transaction of 1000 without a captured amount counts as captured in full; otherwise
  // nothing of it could be refunded.
  if (made.status == transaction_status::captured && made.captured_amount == 0) made.captured_amount = made.amount;
  const auto lock = server_->enter();
  return server_->books.add(std::move(made)).id;
}

void scripted_gateway::add_nubrel_payment(const std::string& merchant_id, const std::string& payment_id) {
  const auto lock = server_->enter();
  server_->books.nubrel_payments.emplace(merchant_id, payment_id);
}

// Goes past network and script. The request is still recorded, so it counts in the numbers by
// which later reactions are chosen.
std::string scripted_gateway::answer_at_once(std::string request) {
  const auto lock = server_->enter();
  return server_->process(server_->received.emplace_back(std::move(request))).text();
}

void scripted_gateway::show(identity shown) {
  const auto lock = server_->enter();
  server_->context = server_context(shown);
}

void scripted_gateway::refuse_connections() {
  const auto lock = server_->enter();
  // The port stays reserved and nobody listens on it, so clients are refused. Connections already
  // accepted go on.
  server_->listener = owned_descriptor();
}

void scripted_gateway::stall_handshakes() {
  const auto lock = server_->enter();
  server_->stalls = true;
  // Listens again if connections were refused before, since a client has to connect before it can
  // stall.
  server_->listen();
}

void scripted_gateway::accept_connections() {
  const auto lock = server_->enter();
  server_->stalls = false;
  server_->listen();
}

// Returns an empty request if none comes in time. The pointer leads into a growing vector and is
// good only under the lock, so the request is copied before that ends.
http_request scripted_gateway::wait_for(const std::string& function, int number) {
  auto lock = server_->enter();
  const http_request* found = nullptr;
  server_->wait(lock,
                [&] { return (found = simulator::find_request(server_->received, function, number)) != nullptr; });
  return found ? *found : http_request();
}

bool scripted_gateway::wait_for_connections(int count) {
  auto lock = server_->enter();
  return server_->wait(lock, [&] { return server_->connections >= count; });
}

// A held line counts as hung up once its client has gone, although its thread still waits. True as
// well if there is no line.
bool scripted_gateway::wait_for_hangup() {
  auto lock = server_->enter();
  return server_->wait(lock, [&] {
    return std::ranges::all_of(server_->lines, [](const connection& each) { return each.finished || each.abandoned; });
  });
}

std::vector<http_request> scripted_gateway::received() {
  const auto lock = server_->enter();
  return server_->received;
}

std::string scripted_gateway::transcript() {
  std::string text;
  // Takes no lock itself, because received() does and returns a copy.
  for (const http_request& each : received()) text += (text.empty() ? "" : " ") + each.function;
  return text;
}

int scripted_gateway::connections() {
  const auto lock = server_->enter();
  return server_->connections;
}

// A copy of the books at this moment; later requests do not change it.
ledger scripted_gateway::money() {
  const auto lock = server_->enter();
  return server_->books;
}

}  // namespace kolt::gateway_simulator
