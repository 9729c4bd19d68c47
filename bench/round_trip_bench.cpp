// A synchronous balance request through the library, against a bare exchange of the same bytes with the same peer, and
// against that exchange with a hand-over between two threads.
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <semaphore.h>
#include <sys/socket.h>

#include <atomic>
#include <mutex>
#include <thread>

#include "application.h"
#include "simulator/line.h"
#include "simulator/terminal.h"

namespace kolt::bench {
namespace {

using namespace simulator;

constexpr int rounds = 50, exchanges_in_a_round = 200;

// One simulated terminal behind three lines, one for each column, each with a thread of its own.
class peer {
 public:
  peer() {
    checked(listen(listener_.number(), 3), "listen");
    for (std::jthread& thread : threads_) thread = std::jthread([this] { serve(line(listener_)); });
  }

  int port() const { return port_of(listener_); }

  // From now on every request gets the last answer again, with nothing changed but its sequence number.
  void stop_thinking() { thinks_ = false; }

  std::string last_request() {
    const std::lock_guard lock(mutex_);
    return request_;
  }

  // The mean time between reading a request and writing its answer, since this was last asked.
  microseconds take_cost() {
    const std::lock_guard lock(mutex_);
    return std::exchange(busy_, {}) / std::exchange(answers_, 0);
  }

 private:
  void serve(line connection) {
    while (auto request = connection.read()) connection.write(answer(std::move(*request)));
  }

  std::string answer(std::string request) {
    const microseconds start = read_clock(CLOCK_MONOTONIC);
    const std::lock_guard lock(mutex_);
    std::string bytes;
    if (thinks_) {
      reply out = device_.process(message(request));
      for (const std::string& notification : out.notifications) bytes += framed(notification);
      answer_ = std::move(out.answer);
    } else {
      const std::string_view old_number = sequence_number_in(answer_);
      answer_.replace(old_number.data() - answer_.data(), old_number.size(), sequence_number_in(request));
    }
    bytes += framed(answer_);
    request_ = std::move(request);
    busy_ += read_clock(CLOCK_MONOTONIC) - start;
    ++answers_;
    return bytes;
  }

  static std::string_view sequence_number_in(std::string_view document) {
    constexpr std::string_view opening = "SequenceNumber=\"";
    document.remove_prefix(document.find(opening) + opening.size());
    return document.substr(0, document.find('"'));
  }

  const owned_descriptor listener_ = bind_loopback(0);
  std::atomic<bool> thinks_ = true;
  std::mutex mutex_;  // Guards all below but the threads.
  terminal device_;
  std::string request_, answer_;  // The last ones.
  microseconds busy_{};
  int answers_ = 0;
  std::jthread threads_[3];
};

// The least that a cash register could do: one send, and one recv on the same thread. The answer is not looked at.
class bare_line {
 public:
  explicit bare_line(int port) {
    const sockaddr_in address{AF_INET, htons(static_cast<uint16_t>(port)), {htonl(INADDR_LOOPBACK)}};
    checked(connect(socket_.number(), reinterpret_cast<const sockaddr*>(&address), sizeof address), "connect");
    const int on = 1;
    checked(setsockopt(socket_.number(), IPPROTO_TCP, TCP_NODELAY, &on, sizeof on), "setsockopt");
  }

  void exchange(std::string_view frame) {
    write(frame);
    if (!read()) give_up("recv");
  }

 protected:
  void write(std::string_view frame) {
    if (send(socket_.number(), frame.data(), frame.size(), MSG_NOSIGNAL) != std::ssize(frame)) give_up("send");
  }
  // False at the end of the line.
  bool read() {
    const std::string_view answer(buffer_, checked(recv(socket_.number(), buffer_, sizeof buffer_, 0), "recv"));
    if (answer.empty()) return false;
    if (answer.rfind("</zarml:Response>") == answer.npos) give_up("the bare answer did not come in one piece");
    return true;
  }

  const owned_descriptor socket_{checked(socket(AF_INET, SOCK_STREAM, 0), "socket")};

 private:
  char buffer_[4096];
};

// The least that a library could do which also hears what the terminal says unasked: a thread reads, and does nothing
// but wake the caller.
class hand_over_line : private bare_line {
 public:
  explicit hand_over_line(int port) : bare_line(port) {
    checked(sem_init(&answers_, 0, 0), "sem_init");
    reader_ = std::jthread([this] {
      while (read()) sem_post(&answers_);
    });
  }
  ~hand_over_line() { shutdown(socket_.number(), SHUT_RDWR); }

  void exchange(std::string_view frame) {
    write(frame);
    checked(sem_wait(&answers_), "sem_wait");
  }

 private:
  sem_t answers_;
  std::jthread reader_;
};

void request_balance(ko_terminal* terminal) {
  ko_balance_response* response = nullptr;
  must(ko_terminal_balance(terminal, &response));
  must(ko_object_release(response));
}

void measure(std::string_view cores) {
  peer other_end;
  bare_line bare(other_end.port());
  hand_over_line hand_over(other_end.port());
  const owned_terminal terminal = log_in(other_end.port(), ko_c_bool_true);
  request_balance(terminal.get());
  const std::string frame = framed(other_end.last_request());

  const auto compare = [&](std::string_view peer_name) {
    other_end.take_cost();
    stopwatch bare_times, hand_over_times, library_times;
    // In turns, so that other load on the machine falls on all alike.
    for (int round = 0; round < rounds; ++round) {
      bare_times.time(exchanges_in_a_round, [&] { bare.exchange(frame); });
      hand_over_times.time(exchanges_in_a_round, [&] { hand_over.exchange(frame); });
      library_times.time(exchanges_in_a_round, [&] { request_balance(terminal.get()); });
    }
    const microseconds library = library_times.median();
    fmt::print("{:<8}{:<12}{:>12.1f}{:>8.1f}{:>11.1f}{:>9.1f}{:>9.2f}{:>14.2f}\n", cores, peer_name,
               other_end.take_cost().count(), bare_times.median().count(), hand_over_times.median().count(),
               library.count(), library / bare_times.median(), library / hand_over_times.median());
  };
  compare("simulated");
  other_end.stop_thinking();
  compare("replaying");
}

void run() {
  fmt::print("Microseconds for a balance request, medians of {}\n", rounds * exchanges_in_a_round);
  fmt::print("{:<8}{:<12}{:>12}{:>8}{:>11}{:>9}{:>9}{:>14}\n", "cores", "peer", "peer's work", "bare", "hand-over",
             "library", "to bare", "to hand-over");
  measure("all");
  // Waking an idle core can take longer than all the work, on both sides of the ratio.
  stay_on_this_core();
  measure("one");
}

}  // namespace
}  // namespace kolt::bench

int main() { kolt::bench::run(); }
