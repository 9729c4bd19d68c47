// Dates as text, in a small language of our own that no locale or time zone changes:
//
//   %Y %y %m %d %H %M %S %%   as in strftime; a read %y below 50 lies in this century, any other in the last
//   %OS                       seconds with a fraction: written as ".000", optional and dropped when read
//   %z                        a zone offset: written as "+0000", checked and dropped when read, and so is "Z"
#pragma once

#include <koltapi/values.h>

#include <optional>
#include <string>
#include <string_view>

constexpr bool operator==(const ko_timedate_values& a, const ko_timedate_values& b) {
  return a.year == b.year && a.month == b.month && a.day == b.day && a.hour == b.hour && a.minute == b.minute &&
         a.second == b.second;
}

namespace kolt {

// Refuses an unknown directive.
std::string format_time(std::string_view format, const ko_timedate_values& time);

// Nothing unless the whole text is read. It may end early between two fields; those that it lacks are 0, the year 1900.
// Ranges are not checked, but for month 00 and years before 1900.
std::optional<ko_timedate_values> parse_time(std::string_view format, std::string_view text);

// "MMYY", and nothing that ends early: that would make a card expire in 1900.
std::optional<ko_timedate_values> parse_month_year(std::string_view text);

}  // namespace kolt
