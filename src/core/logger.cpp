#include "core/logger.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <ctime>
#include <utility>
#include <vector>

#include "core/values.h"
#include "platform/system.h"

namespace kolt {
namespace {

constinit std::atomic<int32_t> console_level = ko_c_ll_severe;
constinit thread_local bool t_publishing = false;

void hand_over(ko_log_publish publish, const ko_log_record& record, void* context) {
  const bool was_publishing = std::exchange(t_publishing, true);
  publish(&record, context);
  t_publishing = was_publishing;
}

void print_to_console(const ko_log_record& record) {
  if (static_cast<int32_t>(record.level) > console_level) return;
  const char* level = std::array{"SEVERE", "WARNING", "INFO", "FINE", "FINEST"}[record.level - ko_c_ll_severe];
  const console_lock whole_record;
  std::printf("[%s] in %s() at %s:%d thread %d: %s", level, record.function, record.file, record.line, record.thread,
              record.message);
  for (int32_t i = 0; i < record.parameter_count; ++i) std::printf(i == 0 ? " {%s" : ", %s", record.parameters[i]);
  std::puts(record.parameter_count > 0 ? "}" : "");
  for (int32_t i = 1; i < record.trace_point_count; ++i) {
    const ko_trace_point& point = record.trace_points[i];
    std::printf("[%s] %d) in %s() at %s:%d\n", level, i, point.function, point.file, point.line);
  }
  std::fflush(stdout);
}

// A source file as records name it: below src/, without extension. On the stack, because running out of memory must
// be reportable.
class file_name {
 public:
  const char* assign(std::string_view path) {
    if (const size_t root = path.rfind("src/"); root != path.npos) path.remove_prefix(root + 4);
    text_[path.substr(0, path.rfind('.')).copy(text_.data(), text_.size() - 1)] = 0;
    return text_.data();
  }

 private:
  std::array<char, 80> text_;
};

}  // namespace

constinit logger g_logger;

std::string log_parameter::render() const {
  if (kind_ == kind::number) return std::to_string(number_);
  if (kind_ == kind::boolean) return boolean_printf(static_cast<ko_bool>(number_));
  if (!pointer_) return "null";
  if (kind_ == kind::text) return fmt::format("\"{}\"", static_cast<const char*>(pointer_));
  const ref<object> value = live_objects::find(pointer_);
  require(value.get());
  return as<ko_string>(value.get()) ? fmt::format("\"{}\"", value) : value->to_string();
}

std::unique_lock<std::recursive_mutex> logger::take_turn() {
  return t_publishing ? std::unique_lock(turn_, std::try_to_lock) : std::unique_lock(turn_);
}

std::pair<ko_log_publish, void*> logger::publisher() {
  const std::lock_guard lock(mutex_);
  return {publish_, context_};
}

void logger::set_publisher(ko_log_publish publish, void* context) {
  const std::unique_lock turn = take_turn();
  const std::lock_guard lock(mutex_);
  publish_ = publish;
  context_ = context;
}

void logger::set_console_level(int32_t level) { console_level = level; }

bool logger::wants(ko_c_log_level level) const { return publish_ || g_logger.publish_ || level <= console_level; }

bool logger::is_publishing() { return t_publishing; }

void logger::write_message(ko_c_log_level level, log_format format, fmt::format_args arguments) noexcept {
  std::string message = "?";
  attempt([&] { message = fmt::vformat(format.text, arguments); });
  publish(level, format.at, message.c_str());
}

void logger::write_call(const char* message, log_parameters parameters, const ko_trace_point& at) noexcept {
  if (!wants(ko_c_ll_finest)) return;
  attempt([&] {
    std::vector<std::string> texts(parameters.size(), "?");
    std::vector<const char*> pointers;
    for (size_t i = 0; i < texts.size(); ++i) {
      attempt([&] { texts[i] = parameters.begin()[i].render(); });
      pointers.push_back(texts[i].c_str());
    }
    publish(ko_c_ll_finest, at, message, pointers);
  });
}

int32_t logger::report_current_failure(const ko_trace_point& at) noexcept {
  const int32_t code = current_failure_code();
  trace::add(at);
  // A copy, because the publish function may call the library and fail there.
  std::array<ko_trace_point, trace::capacity> points;
  std::array<file_name, trace::capacity> files;
  size_t count = 0;
  for (const ko_trace_point& point : trace::points()) {
    points[count] = {files[count].assign(point.file), point.function, point.line};
    ++count;
  }
  trace::clear();

  std::array<char, 100> message;
  std::snprintf(message.data(), message.size(), "ResultCode %s", ko_result_code_e2s(code));
  publish(ko_c_ll_severe, points[0], message.data(), {}, {points.data(), count});
  return code;
}

void logger::publish(ko_c_log_level level, const ko_trace_point& at, const char* message,
                     std::span<const char* const> parameters, std::span<const ko_trace_point> points) noexcept {
  file_name file;
  const ko_log_record record{
      .level = level,
      .thread = current_thread_id(),
      .file = file.assign(at.file),
      .function = at.function,
      .line = at.line,
      .message = message,
      .parameters = parameters.data(),
      .parameter_count = static_cast<int32_t>(parameters.size()),
      .trace_points = points.data(),
      .trace_point_count = static_cast<int32_t>(points.size()),
      .time = std::time(nullptr),
  };

  std::unique_lock<std::recursive_mutex> turn;
  if (this != &g_logger) {
    turn = take_turn();
    if (!turn) return;
    if (const auto [own, context] = publisher(); own) return hand_over(own, record, context);
  }
  const auto [global, context] = g_logger.publisher();
  global ? hand_over(global, record, context) : print_to_console(record);
}

}  // namespace kolt
