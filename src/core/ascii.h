// Comparing without regard to the case of ASCII letters. The application's locale has no say.
#pragma once

#include <algorithm>
#include <string_view>

namespace kolt {

constexpr bool same_letter(char a, char b) {
  const auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? c - 'A' + 'a' : c; };
  return lower(a) == lower(b);
}

constexpr bool equal_ignoring_case(std::string_view a, std::string_view b) {
  return std::equal(a.begin(), a.end(), b.begin(), b.end(), same_letter);
}

}  // namespace kolt
