// Comparing and searching without regard to the case of ASCII letters. The application's locale has no say.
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

// The position of the first match, or npos.
constexpr size_t platform_strnistr(std::string_view text, std::string_view searched) {
  const auto match = std::search(text.begin(), text.end(), searched.begin(), searched.end(), same_letter);
  return match == text.end() ? std::string_view::npos : match - text.begin();
}

}  // namespace kolt
