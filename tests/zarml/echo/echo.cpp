#include "zarml/echo/echo.h"

#include "zarml/protocol/all_messages.h"

namespace kolt::testing {
namespace {

// Nothing when the document is of another type.
template <class Message>
std::optional<s_p_xml_node> rewrite_as(const s_p_xml_node& root, const zarml_envelope& envelope) {
  using header = decltype(Message::header);
  // The generic messages have no function of their own.
  if constexpr (std::is_same_v<decltype(header::function), const zm_function>) {
    if (root.name == header::root && envelope.function_group == header::function_group &&
        envelope.function == header::function) {
      return to_xml(from_xml<Message>(root));
    }
  }
  return std::nullopt;
}

constexpr std::optional<s_p_xml_node> (*rewriters[])(const s_p_xml_node&, const zarml_envelope&) = {
#define KOLT_ZARML_MESSAGE(type) rewrite_as<type>,
#include "zarml/protocol/message_types.inc"
#undef KOLT_ZARML_MESSAGE
};

// Line breaks inside a value, as in a receipt, become character references, which read back as the same value.
std::string on_one_line(std::string_view document) {
  document.remove_suffix(1);
  std::string line;
  for (const char character : document) {
    line += character == '\n' ? "&#10;" : character == '\r' ? "&#13;" : std::string_view(&character, 1);
  }
  return line;
}

}  // namespace

std::string echo(std::string_view document) {
  std::string answer = "unknown";
  const int32_t code = attempt([&] {
    const s_p_xml_node root = p_xml_node_create_string(document);
    const zarml_envelope envelope = classify(root);
    for (const auto rewrite : rewriters) {
      if (const auto rewritten = rewrite(root, envelope)) answer = on_one_line(p_xml_node_to_string(*rewritten));
    }
  });
  return code == ko_c_rc_ok ? answer : "error " + std::to_string(code);
}

}  // namespace kolt::testing
