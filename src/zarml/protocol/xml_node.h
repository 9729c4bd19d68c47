// The tree that stands between the terminal's XML documents and their records, and its text form.
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/failure.h"

namespace kolt {

class logger;

// One element. Names are as written, prefix included; namespaces are not resolved.
struct s_p_xml_node {
  std::string name;
  // All character data directly inside the element. Not written when the element has children.
  std::string text;
  // Name and value, in document order.
  std::vector<std::pair<std::string, std::string>> attributes;
  std::vector<s_p_xml_node> children;

  // Null when there is none of that name.
  const std::string* find_attribute(std::string_view attribute_name) const;
  const s_p_xml_node* find_child(std::string_view child_name) const;

  // An attribute that is set again keeps its place.
  void set_attribute(std::string_view attribute_name, std::string value);
  // The reference lasts until the next child is added.
  s_p_xml_node& add_child(std::string_view child_name);
};

// Trees are copied, written and destroyed by recursion, so a peer must not choose their depth. Real messages have
// fewer than ten levels.
inline constexpr int max_xml_depth = 100;

// The root element of a document, which need not have a declaration. Bytes that are not UTF-8 and the control
// characters that XML forbids read as U+FFFD, and so do references to such; a zero byte ends the document. Fails with
// ko_c_rc_invalid_argument when the text is not XML or nests deeper than max_xml_depth.
s_p_xml_node p_xml_node_create_string(std::string_view document);

// The document as it is sent: declaration, elements without indentation, one line feed.
std::string p_xml_node_to_string(const s_p_xml_node& root);

// Logs the document as a FINE record, with "****" in place of card data and of what the cardholder has typed.
void p_xml_node_log(logger& log, const s_p_xml_node& root, ko_trace_point at = here());

}  // namespace kolt
