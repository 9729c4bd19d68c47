#include "zarml/protocol/message.h"

#include "zarml/protocol/all_messages.h"
#include "zarml/protocol/record_codec.h"

namespace kolt {
namespace {

s_p_xml_node new_root(std::string_view name) {
  s_p_xml_node root;
  root.name = name;
  root.attributes.reserve(4);  // The namespace, the function and its group, a number.
  root.set_attribute("xmlns:zarml", "urn:example:zarml");
  return root;
}

template <class Message>
zarml_envelope envelope_of(zarml_root root, const s_p_xml_node& node) {
  const auto header = from_xml<Message>(node).header;
  zarml_envelope envelope{root, zm_group{p_c_zm_function_group.p2tiv(header.function_group)},
                          zm_function{p_c_zm_function.p2tiv(header.function)}};
  if constexpr (requires { header.sequence_number; }) envelope.sequence_number = header.sequence_number;
  if constexpr (requires { header.result_code; }) envelope.result_code = header.result_code;
  if constexpr (requires { header.repeat; }) envelope.repeat = header.repeat;
  return envelope;
}

}  // namespace

template <class Message>
Message from_xml(const s_p_xml_node& root) {
  Message message;
  record_reader{root}.read(message);
  return message;
}

template <class Message>
s_p_xml_node to_xml(const Message& message) {
  s_p_xml_node root = new_root(message.header.root);
  record_writer{root}.write(message);
  return root;
}

#define KOLT_ZARML_MESSAGE(type)                     \
  template type from_xml<type>(const s_p_xml_node&); \
  template s_p_xml_node to_xml<type>(const type&);
#include "zarml/protocol/message_types.inc"
#undef KOLT_ZARML_MESSAGE

// The elements that are also read apart from their message.
template p_zm_print_data from_xml(const s_p_xml_node&);
template p_zm_last_status_receipt from_xml(const s_p_xml_node&);
template p_zm_signature_information from_xml(const s_p_xml_node&);

zarml_envelope classify(const s_p_xml_node& root) {
  if (root.name == response_root) return envelope_of<p_zm_response>(zarml_root::response, root);
  if (root.name == notification_root) return envelope_of<p_zm_notification>(zarml_root::notification, root);
  if (root.name == request_root) return envelope_of<p_zm_request>(zarml_root::request, root);
  return {};
}

std::optional<int64_t> zarml_message::number(std::string_view name) const {
  const std::string* value = root_.find_attribute(name);
  return value ? std::optional(decode_decimal(*value)) : std::nullopt;
}

void zarml_message::set_number(std::string_view name, int64_t value) {
  require(root_.name == request_root);
  root_.set_attribute(name, std::to_string(value));
}

}  // namespace kolt
