// What the benchmarks share. A call that fails ends the run: its figures would mean nothing.
#pragma once

#include <fmt/format.h>
#include <koltapi/koltapi.h>
#include <sched.h>
#include <time.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <memory>
#include <vector>

namespace kolt::bench {

using microseconds = std::chrono::duration<double, std::micro>;

// From any thread.
[[noreturn]] inline void give_up(std::string_view reason) {
  fmt::print(stderr, "The benchmark has failed: {}\n", reason);
  std::_Exit(EXIT_FAILURE);
}

inline void must(int32_t result) {
  if (result != ko_c_rc_ok) give_up(ko_result_code_e2s(result));
}

inline microseconds read_clock(clockid_t clock) {
  timespec time{};
  if (clock_gettime(clock, &time) != 0) give_up("clock_gettime");
  return std::chrono::seconds(time.tv_sec) + std::chrono::nanoseconds(time.tv_nsec);
}

class stopwatch {
 public:
  void time(int count, std::invocable auto exchange) {
    for (int i = 0; i < count; ++i) {
      const microseconds start = read_clock(CLOCK_MONOTONIC);
      exchange();
      times_.push_back(read_clock(CLOCK_MONOTONIC) - start);
    }
  }
  microseconds median() {
    std::sort(times_.begin(), times_.end());
    return times_[times_.size() / 2];
  }

 private:
  std::vector<microseconds> times_;
};

// For the calling thread and those that it starts from now on.
inline void stay_on_this_core() {
  cpu_set_t cores{};
  CPU_SET(sched_getcpu(), &cores);
  if (sched_setaffinity(0, sizeof cores, &cores) != 0) give_up("sched_setaffinity");
}

struct dispose_and_release {
  void operator()(ko_terminal* terminal) const {
    must(ko_terminal_dispose(terminal));
    must(ko_object_release(terminal));
  }
};
using owned_terminal = std::unique_ptr<ko_terminal, dispose_and_release>;

// Logged in to the terminal on a loopback port. Its payments wait for a commit.
inline owned_terminal log_in(int port, ko_bool keep_alive) {
  ko_string* ip = nullptr;
  ko_terminal_settings* settings = nullptr;
  ko_terminal* terminal = nullptr;
  must(ko_string_format(&ip, "127.0.0.1"));
  must(ko_terminal_settings_create(&settings));
  must(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_fixed_ip));
  must(ko_terminal_settings_set_connection_ip_string(settings, ip));
  must(ko_terminal_settings_set_connection_ip_port(settings, port));
  must(ko_terminal_settings_set_enabled_keep_alive(settings, keep_alive));
  must(ko_terminal_settings_set_auto_commit(settings, ko_c_bool_false));
  must(ko_terminal_create(&terminal, settings));
  must(ko_object_release(settings));
  must(ko_object_release(ip));
  must(ko_terminal_login(terminal));
  return owned_terminal(terminal);
}

}  // namespace kolt::bench
