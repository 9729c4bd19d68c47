// Documents as plain text. The simulator searches them instead of parsing them, which is enough for what the library
// writes: double quotes, no comments, and no element inside one of the same name.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace kolt::simulator {

// A view of one element, from its "<" to its last ">"; empty when it was not found. Names are given without "zarml:".
// Texts stay as they are on the wire, with their entities.
struct element {
  std::string_view whole;

  explicit operator bool() const { return !whole.empty(); }
  std::optional<std::string> attribute(std::string_view name) const;
  std::string content() const;
  // At any depth.
  element find(std::string_view name) const;
  std::vector<element> find_all(std::string_view name) const;
};

struct message {
  explicit message(std::string document = "");

  std::optional<std::string> attribute(std::string_view name) const { return find(root).attribute(name); }
  element find(std::string_view name) const { return element{text}.find(name); }

  std::string text;
  std::string root;  // "Request", "Response" or "Notification"; empty for anything else.
  std::string function;
};

// The answer to `request`, which repeats its header.
std::string response(const message& request, int result_code, std::string_view body = "");
std::string notification(std::string_view group, std::string_view function, std::string_view body = "");
std::string error_notification(int result_code, std::string_view body = "");

}  // namespace kolt::simulator
