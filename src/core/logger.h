// Builds log records and hands them to whoever listens. Any thread; logging never fails the one who logs, and a record
// that nobody would receive is not built.
#pragma once

#include <koltapi/logger.h>

#include <atomic>
#include <mutex>
#include <span>
#include <string>
#include <utility>

#include "core/object.h"

namespace kolt {

// A format string for fmt, which remembers where it was written.
struct log_format {
  log_format(const char* format, ko_trace_point place = here()) : text(format), at(place) {}
  const char* text;
  ko_trace_point at;
};

// A parameter of an "ENTER" or "EXIT" record. Objects may be unchecked pointers from the application.
class log_parameter {
 public:
  // A ko_bool, which is a plain number to the compiler.
  struct boolean {
    ko_bool value;
  };

  log_parameter(int64_t number) : number_(number) {}
  log_parameter(int32_t number) : number_(number) {}
  log_parameter(boolean truth) : kind_(kind::boolean), number_(truth.value) {}
  log_parameter(const char* text) : kind_(kind::text), pointer_(text) {}
  log_parameter(const ko_object* untrusted) : kind_(kind::object), pointer_(untrusted) {}

  std::string render() const;

 private:
  enum class kind { number, boolean, text, object } kind_ = kind::number;
  int64_t number_ = 0;
  const void* pointer_ = nullptr;
};
using log_parameters = std::initializer_list<log_parameter>;

// A terminal has a logger of its own, whose records never reach a publish function from two threads at once; everything
// else logs to g_logger.
class logger {
 public:
  // Null passes the records on to g_logger, and from there to the console. A terminal's logger lets a record that is
  // under way end first, unless this is called from a publish function.
  void set_publisher(ko_log_publish publish, void* context);
  static void set_console_level(int32_t level);

  // Whether a record of this level would reach anybody; ask before preparing an expensive argument.
  bool wants(ko_c_log_level level) const;

  // Whether the calling thread is inside a publish function. It may then hold a terminal's logger, and must not wait
  // for anybody who logs.
  static bool is_publishing();

  void severe(log_format format, const auto&... arguments) { write(ko_c_ll_severe, format, arguments...); }
  void warning(log_format format, const auto&... arguments) { write(ko_c_ll_warning, format, arguments...); }
  void info(log_format format, const auto&... arguments) { write(ko_c_ll_info, format, arguments...); }
  void fine(log_format format, const auto&... arguments) { write(ko_c_ll_fine, format, arguments...); }
  void finest(log_format format, const auto&... arguments) { write(ko_c_ll_finest, format, arguments...); }

  void entering(log_parameters parameters = {}, const ko_trace_point& at = here()) {
    write_call("ENTER", parameters, at);
  }
  void exiting(log_parameters parameters = {}, const ko_trace_point& at = here()) {
    write_call("EXIT", parameters, at);
  }

  // An edge: runs `body` and answers its result code. A failure is published, with its trace, as one SEVERE record.
  template <class Body>
  int32_t guard(Body&& body, const ko_trace_point& at = here()) noexcept {
    try {
      body();
      return ko_c_rc_ok;
    } catch (...) {
      return report_current_failure(at);
    }
  }

 private:
  void write(ko_c_log_level level, log_format format, const auto&... arguments) noexcept {
    if (wants(level)) write_message(level, format, fmt::make_format_args(arguments...));
  }
  void write_message(ko_c_log_level level, log_format format, fmt::format_args arguments) noexcept;
  void write_call(const char* message, log_parameters parameters, const ko_trace_point& at) noexcept;
  int32_t report_current_failure(const ko_trace_point& at) noexcept;
  void publish(ko_c_log_level level, const ko_trace_point& at, const char* message,
               std::span<const char* const> parameters = {}, std::span<const ko_trace_point> points = {}) noexcept;

  // A publish function does not wait for its turn, and may get none: whoever has it may be waiting for the one that it
  // holds itself.
  std::unique_lock<std::recursive_mutex> take_turn();
  std::pair<ko_log_publish, void*> publisher();

  // Held while a terminal's record is published. Recursive, because a publish function may call the library.
  std::recursive_mutex turn_;
  std::mutex mutex_;  // Guards the pair below.
  std::atomic<ko_log_publish> publish_ = nullptr;
  void* context_ = nullptr;
};

extern constinit logger g_logger;

}  // namespace kolt
