#include "core/time_text.h"

#include <fmt/format.h>

#include "core/failure.h"

namespace kolt {
namespace {

bool skip(std::string_view& text, char expected) {
  if (!text.starts_with(expected)) return false;
  text.remove_prefix(1);
  return true;
}

// Takes the directive that follows a "%": its letter, 'O' for "OS", 0 when there is none.
char take_directive(std::string_view& format) {
  if (format.empty()) return 0;
  const char letter = format.front();
  format.remove_prefix(1);
  return letter != 'O' || skip(format, 'S') ? letter : 0;
}

bool read_digits(std::string_view& text, size_t count, int32_t& value) {
  if (text.size() < count) return false;
  value = 0;
  for (const char digit : text.substr(0, count)) {
    if (digit < '0' || digit > '9') return false;
    value = value * 10 + (digit - '0');
  }
  text.remove_prefix(count);
  return true;
}

bool read_field(char directive, std::string_view& text, ko_timedate_values& time) {
  int32_t dropped = 0;
  switch (directive) {
    case '%':
      return skip(text, '%');
    case 'Y':
      return read_digits(text, 4, time.year) && time.year >= 1900;
    case 'y':
      if (!read_digits(text, 2, time.year)) return false;
      time.year += time.year < 50 ? 2000 : 1900;
      return true;
    case 'm':
      return read_digits(text, 2, time.month) && --time.month >= 0;
    case 'd':
      return read_digits(text, 2, time.day);
    case 'H':
      return read_digits(text, 2, time.hour);
    case 'M':
      return read_digits(text, 2, time.minute);
    case 'S':
      return read_digits(text, 2, time.second);
    case 'O':
      if (!read_digits(text, 2, time.second)) return false;
      if (skip(text, '.')) text.remove_prefix(std::min(text.find_first_not_of("0123456789"), text.size()));
      return true;
    case 'z':
      if (skip(text, 'Z')) return true;
      if (!skip(text, '+')) skip(text, '-');
      if (!read_digits(text, 2, dropped)) return false;
      if (text.empty()) return true;
      skip(text, ':');
      return read_digits(text, 2, dropped);
    default:
      return false;
  }
}

std::string write_field(char directive, const ko_timedate_values& time) {
  const auto two_digits = [](int64_t value) { return fmt::format("{:02}", value); };
  switch (directive) {
    case '%':
      return "%";
    case 'Y':
      return fmt::format("{:04}", time.year);
    case 'y':
      return two_digits(time.year % 100);
    case 'm':
      return two_digits(int64_t{time.month} + 1);
    case 'd':
      return two_digits(time.day);
    case 'H':
      return two_digits(time.hour);
    case 'M':
      return two_digits(time.minute);
    case 'S':
      return two_digits(time.second);
    case 'O':
      return two_digits(time.second) + ".000";
    case 'z':
      return "+0000";
    default:
      fail(ko_c_rc_invalid_argument);
  }
}

}  // namespace

std::string format_time(std::string_view format, const ko_timedate_values& time) {
  std::string text;
  while (!format.empty()) {
    if (skip(format, '%')) {
      text += write_field(take_directive(format), time);
    } else {
      text += format.front();
      format.remove_prefix(1);
    }
  }
  return text;
}

std::optional<ko_timedate_values> parse_time(std::string_view format, std::string_view text) {
  ko_timedate_values time{.year = 1900};
  while (!text.empty()) {
    if (skip(format, '%')) {
      if (!read_field(take_directive(format), text, time)) return std::nullopt;
    } else {
      if (!skip(format, text.front())) return std::nullopt;
      text.remove_prefix(1);
    }
  }
  return time;
}

std::optional<ko_timedate_values> parse_month_year(std::string_view text) {
  return text.size() == std::string_view("MMYY").size() ? parse_time("%m%y", text) : std::nullopt;
}

}  // namespace kolt
