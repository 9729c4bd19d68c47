/*
 * Builds the simulator's documents by formatting and reads them by searching for tags. An element
 * is a view into a message's text, so it and whatever is found in it are valid only while that
 * text lives unchanged. A message finds its root once, when it is made, and response() goes back
 * to that root to copy the header. Values are copied as they stand on the wire, so nothing is
 * unescaped or escaped on the way.
 */
#include "simulator/message.h"

#include <fmt/format.h>

namespace kolt::simulator {
namespace {

constexpr size_t npos = std::string_view::npos;

// `attributes` follows the namespace directly and must start with a blank unless it is empty.
std::string document(std::string_view root, std::string_view attributes, std::string_view body) {
  return fmt::format(R"(<?xml version="1.0" encoding="UTF-8"?><zarml:{0} xmlns:zarml="urn:example:zarml"{1}>{2})"
                     "</zarml:{0}>\n",
                     root, attributes, body);
}

}  // namespace

std::optional<std::string> element::attribute(std::string_view name) const {
  const std::string_view tag = whole.substr(0, whole.find('>'));
  const std::string opening = fmt::format("{}=\"", name);
  for (size_t at = tag.find(opening); at != npos; at = tag.find(opening, at + 1)) {
    // Part of a longer name: a search for Code must pass over ResultCode="0". The first character
    // of a tag is "<", so there is always one before the match.
    if (tag[at - 1] > ' ') continue;
    const std::string_view rest = tag.substr(at + opening.size());
    return std::string(rest.substr(0, rest.find('"')));
  }
  return std::nullopt;
}

std::string element::content() const {
  // In <zarml:A>12</zarml:A> this is 9 and the last "<" is at 11, which leaves "12". A
  // self-closing tag ends here, and for an element not found npos + 1 wraps to 0, its size; both
  // give an empty string.
  const size_t begin = whole.find('>') + 1;
  return begin == whole.size() ? "" : std::string(whole.substr(begin, whole.rfind('<') - begin));
}

element element::find(std::string_view name) const {
  const std::string opening = fmt::format("<zarml:{}", name), closing = fmt::format("</zarml:{}>", name);
  for (size_t at = whole.find(opening); at != npos; at = whole.find(opening, at + 1)) {
    const std::string_view rest = whole.substr(at);
    const size_t tag_end = rest.find('>');
    if (tag_end == npos) break;
    // For Card the opening has 11 characters. <zarml:Card> has its first delimiter at 11, but
    // <zarml:CardNumber> at 17.
    if (rest.find_first_of(" \n/>") != opening.size()) continue;  // A longer name.
    if (rest[tag_end - 1] == '/') return {rest.substr(0, tag_end + 1)};
    if (const size_t end = rest.find(closing); end != npos) return {rest.substr(0, end + closing.size())};
  }
  return {};
}

std::vector<element> element::find_all(std::string_view name) const {
  std::vector<element> all;
  for (element rest = *this; const element next = rest.find(name);) {
    all.push_back(next);
    // Goes on behind the whole element, so the search does not look inside one already found.
    rest.whole = {next.whole.end(), whole.end()};
  }
  return all;
}

message::message(std::string document) : text(std::move(document)) {
  for (const char* name : {"Request", "Notification", "Response"}) {
    if (const element found = find(name)) {
      root = name;
      function = found.attribute("Function").value_or("");
      return;
    }
  }
}

std::string response(const message& request, int result_code, std::string_view body) {
  const element root = request.find(request.root);
  // An attribute that the request lacks is left out of the answer, not sent empty.
  const auto repeated = [&](std::string_view name) {
    const auto value = root.attribute(name);
    return value ? fmt::format(R"( {}="{}")", name, *value) : "";
  };
  return document("Response",
                  fmt::format(R"({}{}{} ResultCode="{}" TimeStamp="20240315T101530+0100"{})", repeated("FunctionGroup"),
                              repeated("Function"), repeated("SequenceNumber"), result_code, repeated("Repeat")),
                  body);
}

std::string notification(std::string_view group, std::string_view function, std::string_view body) {
  return document("Notification", fmt::format(R"( FunctionGroup="{}" Function="{}")", group, function), body);
}

std::string error_notification(int result_code, std::string_view body) {
  return document("Notification",
                  fmt::format(R"( FunctionGroup="Status" Function="Error" ResultCode="{}")", result_code), body);
}

}  // namespace kolt::simulator
