// What a terminal costs when a process has ten of them and when it has a thousand: paying, and idle.
#include <linux/tcp.h>
#include <netinet/in.h>
#include <signal.h>
#include <sys/mman.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <latch>
#include <thread>
#include <vector>

#include "application.h"
#include "simulator/line.h"

namespace kolt::bench {
namespace {

using simulator::checked;

constexpr int few = 10, many = 1000;
constexpr int payments = 20'000;  // Of all terminals together.
constexpr std::chrono::seconds idle_time{10};
constexpr unsigned time_limit_seconds = 120;  // For each measurement.

// The program simulated_terminal. It ends with the thread that has started it, also if that crashes.
class simulator_process {
 public:
  simulator_process() {
    int ends[2];
    checked(pipe(ends), "pipe");
    const simulator::owned_descriptor announcement(ends[0]);
    pid_ = checked(fork(), "fork");
    if (pid_ == 0) {
      prctl(PR_SET_PDEATHSIG, SIGKILL);
      dup2(ends[1], STDOUT_FILENO);
      execl(SIMULATED_TERMINAL, SIMULATED_TERMINAL, nullptr);
      give_up("cannot run " SIMULATED_TERMINAL);
    }
    close(ends[1]);
    char line[16] = {};
    if (read(announcement.number(), line, sizeof line - 1) <= 0) give_up("the simulated terminal named no port");
    port_ = std::atoi(line);
  }
  simulator_process(const simulator_process&) = delete;
  ~simulator_process() {
    kill(pid_, SIGKILL);
    waitpid(pid_, nullptr, 0);
  }

  int port() const { return port_; }
  microseconds processor_time() const {
    clockid_t clock{};
    if (clock_getcpuclockid(pid_, &clock) != 0) give_up("the simulated terminal is gone");
    return read_clock(clock);
  }

 private:
  pid_t pid_;
  int port_;
};

// What this process uses.

microseconds processor_time() { return read_clock(CLOCK_PROCESS_CPUTIME_ID); }

double number_in(const char* path, std::string_view label) {
  std::ifstream file(path);
  for (std::string line; std::getline(file, line);) {
    if (line.starts_with(label)) return std::stod(line.substr(label.size()));
  }
  give_up(fmt::format("no {} in {}", label, path));
}

// Heap and stacks, as far as they are resident.
double memory_kib() { return number_in("/proc/self/smaps_rollup", "Anonymous:"); }
double thread_count() { return number_in("/proc/self/status", "Threads:"); }

// How often a thread other than the calling one has gone to sleep, and so how often one was woken.
double wake_ups() {
  rusage all{}, own{};
  checked(getrusage(RUSAGE_SELF, &all), "getrusage");
  checked(getrusage(RUSAGE_THREAD, &own), "getrusage");
  return all.ru_nvcsw - own.ru_nvcsw;
}

// Asks the kernel, since listening to the library's log would add to its work. A small message is one segment.
double messages_sent() {
  double count = 0;
  for (const auto& descriptor : std::filesystem::directory_iterator("/proc/self/fd")) {
    tcp_info info{};
    socklen_t size = sizeof info;
    if (getsockopt(std::stoi(descriptor.path().filename()), IPPROTO_TCP, TCP_INFO, &info, &size) == 0) {
      count += info.tcpi_data_segs_out;
    }
  }
  return count;
}

// Takes one payment after the other, each step from the callback of the one before, so it needs no thread of its own.
class checkout {
 public:
  explicit checkout(int port) : terminal_(log_in(port, ko_c_bool_true)) {
    ko_terminal_listener_record record{.user_pointer = this};
    record.transaction_completed = [](const ko_request_completed_event* event, ko_transaction_response*, void*) {
      must(event->result_code);
      must(ko_terminal_commit_async(event->terminal));
    };
    record.commit_completed = [](const ko_request_completed_event* event, ko_print_data*, void* self) {
      must(event->result_code);
      static_cast<checkout*>(self)->next();
    };
    ko_terminal_listener* listener = nullptr;
    must(ko_terminal_listener_create(&listener, &record));
    must(ko_terminal_add_listener(terminal_.get(), listener));
    must(ko_object_release(listener));
  }
  checkout(const checkout&) = delete;

  void start(int count, std::latch& finished) {
    left_ = count;
    finished_ = &finished;
    next();
  }

 private:
  void next() {
    if (left_-- == 0) return finished_->count_down();
    int32_t francs = 0;
    ko_amount* amount = nullptr;
    must(ko_currency_with_code("CHF", &francs));
    must(ko_amount_create(&amount, 1250, francs));
    must(ko_terminal_transaction_async(terminal_.get(), ko_c_tt_purchase, amount));
    must(ko_object_release(amount));
  }

  int left_ = 0;
  std::latch* finished_ = nullptr;
  owned_terminal terminal_;
};

struct paying_cost {
  double memory_kib, threads;  // For each terminal.
  double own_time, peer_time;  // Microseconds of processor time for each payment.
};

paying_cost measure_paying(int terminals) {
  const simulator_process peer;
  std::latch warm(1), finished(terminals);
  // What the library sets up once for a process is not counted: it would make ten terminals look dear.
  checkout first(peer.port());
  first.start(1, warm);
  warm.wait();

  const double memory_before = memory_kib(), threads_before = thread_count();
  std::vector<std::unique_ptr<checkout>> checkouts;
  for (int i = 0; i < terminals; ++i) checkouts.push_back(std::make_unique<checkout>(peer.port()));

  const microseconds own_before = processor_time(), peer_before = peer.processor_time();
  for (const auto& each : checkouts) each->start(payments / terminals, finished);
  finished.wait();
  const microseconds own_time = processor_time() - own_before, peer_time = peer.processor_time() - peer_before;
  return {(memory_kib() - memory_before) / terminals, (thread_count() - threads_before) / terminals,
          own_time.count() / payments, peer_time.count() / payments};
}

// For each terminal.
struct idle_cost {
  double time, wake_ups, messages;
};

idle_cost measure_idle(ko_bool keep_alive) {
  const simulator_process peer;
  std::vector<owned_terminal> terminals;
  for (int i = 0; i < many; ++i) terminals.push_back(log_in(peer.port(), keep_alive));
  // The last login must have died down, and its first keep-alive must not fall on the very end of the measurement.
  std::this_thread::sleep_for(std::chrono::seconds(1));

  const double messages_before = messages_sent(), wake_ups_before = wake_ups();
  const microseconds time_before = processor_time();
  std::this_thread::sleep_for(idle_time);
  const microseconds time = processor_time() - time_before;
  return {time.count() / many, (wake_ups() - wake_ups_before) / many, (messages_sent() - messages_before) / many};
}

// So that no measurement finds the heap or the stacks that another has left behind.
template <class Cost, class Argument>
Cost in_own_process(Cost (*measure)(Argument), std::type_identity_t<Argument> argument) {
  void* shared = mmap(nullptr, sizeof(Cost), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
  if (shared == MAP_FAILED) give_up("mmap");
  std::fflush(stdout);
  const pid_t child = checked(fork(), "fork");
  if (child == 0) {
    alarm(time_limit_seconds);
    new (shared) Cost(measure(argument));
    std::_Exit(EXIT_SUCCESS);
  }
  int status = 0;
  checked(waitpid(child, &status, 0), "waitpid");
  if (status != 0) give_up(WIFSIGNALED(status) ? strsignal(WTERMSIG(status)) : "a measurement did not finish");
  const Cost cost = *static_cast<Cost*>(shared);
  munmap(shared, sizeof(Cost));
  return cost;
}

void compare_paying() {
  const paying_cost with_few = in_own_process(measure_paying, few), with_many = in_own_process(measure_paying, many);
  fmt::print("{:<52}{:>10}{:>10}{:>10}\n", fmt::format("{} payments with commit; terminals:", payments), few, many,
             "ratio");
  const auto row = [&](std::string_view label, double paying_cost::*figure) {
    fmt::print("  {:<50}{:>10.1f}{:>10.1f}{:>10.2f}\n", label, with_few.*figure, with_many.*figure,
               with_many.*figure / with_few.*figure);
  };
  row("memory for each terminal, KiB", &paying_cost::memory_kib);
  row("threads for each terminal", &paying_cost::threads);
  row("processor time for each payment, microseconds", &paying_cost::own_time);
  row("the same in the simulated terminal", &paying_cost::peer_time);
}

void compare_idle() {
  const idle_cost off = in_own_process(measure_idle, ko_c_bool_false);
  const idle_cost on = in_own_process(measure_idle, ko_c_bool_true);
  fmt::print("\n{:<52}{:>10}{:>10}\n", fmt::format("{} terminals idle for {} s; keep-alive:", many, idle_time.count()),
             "off", "on");
  const auto row = [&](std::string_view label, double idle_cost::*figure) {
    fmt::print("  {:<50}{:>10.2f}{:>10.2f}\n", label, off.*figure, on.*figure);
  };
  row("processor time for each terminal, microseconds", &idle_cost::time);
  row("threads woken for each terminal", &idle_cost::wake_ups);
  row("messages sent by each terminal", &idle_cost::messages);
}

}  // namespace
}  // namespace kolt::bench

int main() {
  kolt::simulator::allow_many_lines();
  kolt::bench::compare_paying();
  kolt::bench::compare_idle();
}
