// Messages to and from node trees, and what can be done with a message without knowing its type.
#pragma once

#include "zarml/protocol/header.h"
#include "zarml/protocol/xml_node.h"

namespace kolt {

// Both are compiled once, in message.cpp, for the rows of message_types.inc; a missing row shows when linking.

// Fails with ko_c_rc_invalid_argument for a malformed date or hex text. No field is required.
template <class Message>
Message from_xml(const s_p_xml_node& root);

// Fails with ko_c_rc_invalid_argument for an amount or quantity without a value.
template <class Message>
s_p_xml_node to_xml(const Message& message);

enum class zarml_root { request, response, notification, other };

// The header of a received document. Attributes that its kind of root does not have are absent.
struct zarml_envelope {
  zarml_root root = zarml_root::other;
  zm_group function_group{};  // 0 when absent or unknown, like the function
  zm_function function{};
  std::optional<int64_t> sequence_number;
  std::optional<int64_t> result_code;
  std::optional<int64_t> repeat;
};

// Fails with ko_c_rc_invalid_argument for a response with a malformed "TimeStamp", whatever its function.
zarml_envelope classify(const s_p_xml_node& root);

// A request or notification of any type, ready to be sent. Its body is written when it is made, so a message that
// cannot be written fails there and not when its turn comes.
class zarml_message {
 public:
  template <class Message>
  requires(decltype(Message::header)::root != response_root) zarml_message(const Message& message)
      : function_group_(message.header.function_group), function_(message.header.function), root_(to_xml(message)) {}

  zm_group function_group() const { return function_group_; }
  zm_function function() const { return function_; }

  std::optional<int64_t> sequence_number() const { return number("SequenceNumber"); }
  std::optional<int64_t> repeat() const { return number("Repeat"); }
  // For requests only.
  void set_sequence_number(int64_t value) { set_number("SequenceNumber", value); }
  // For Commit and Rollback only.
  void set_repeat(int64_t value) { set_number("Repeat", value); }

  const s_p_xml_node& node() const { return root_; }
  std::string to_string() const { return p_xml_node_to_string(root_); }

 private:
  std::optional<int64_t> number(std::string_view name) const;
  void set_number(std::string_view name, int64_t value);

  zm_group function_group_;
  zm_function function_;
  s_p_xml_node root_;
};

}  // namespace kolt
