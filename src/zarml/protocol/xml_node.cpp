#include "zarml/protocol/xml_node.h"

#include <mxml.h>

#include <algorithm>
#include <array>
#include <cstring>
#include <memory>

#include "core/encoding.h"
#include "core/logger.h"

namespace kolt {
namespace {

constexpr std::string_view declaration = R"(<?xml version="1.0" encoding="utf-8"?>)";

bool is_forbidden_control(char c) { return c > 0 && c < ' ' && c != '\t' && c != '\n' && c != '\r'; }

// Mini-XML refuses a whole document for one stray byte, and an approved payment must not be lost for a Latin-1 letter
// in a name or a form feed in a receipt.
void append_as_utf8(std::string& out, std::string_view text) {
  for (size_t at = 0; at < text.size();) {
    if (const size_t length = is_forbidden_control(text[at]) ? 0 : utf8_sequence_length(text.substr(at))) {
      at += length;
    } else {
      out.append(text.substr(0, at)).append("\uFFFD");
      text.remove_prefix(at + 1);
      at = 0;
    }
  }
  out.append(text);
}

using mxml_tree = std::unique_ptr<mxml_node_t, decltype(&mxmlDelete)>;

// When malloc fails, Mini-XML carries on: without an attribute, of which it only complains, or without an element's
// name, over which it crashes at the end tag. Its callbacks cannot stop it, except by wiping the text that it reads.
mxml_tree load(std::string source) {
  static thread_local std::string* loading;
  static constexpr auto stop = [](const char*) { std::fill(loading->begin(), loading->end(), '\0'); };
  const auto content_of = [](mxml_node_t* element) {
    if (!mxmlGetElement(element)) stop(nullptr);
    return MXML_OPAQUE;
  };

  loading = &source;
  mxmlSetErrorCallback(stop);  // A setting of this thread. It also keeps quotes of the document from standard error.
  mxml_tree tree(mxmlLoadString(nullptr, source.c_str(), content_of), mxmlDelete);
  mxmlSetErrorCallback(nullptr);  // A listener on this thread may use Mini-XML too.
  loading = nullptr;
  require(source.front() != '\0');
  return tree;
}

// To Mini-XML, comments, CDATA sections and processing instructions are elements too, with names like "!-- x --".
bool is_element(mxml_node_t* node) {
  const char* name = mxmlGetElement(node);
  return name && name[0] != '!' && name[0] != '?';
}

void mxml_to_xml_node(mxml_node_t* element, s_p_xml_node& node, int depth) {
  require(depth <= max_xml_depth);
  const int attribute_count = mxmlElementGetAttrCount(element);
  node.attributes.reserve(static_cast<size_t>(attribute_count));
  for (int index = 0; index < attribute_count; ++index) {
    const char* name = nullptr;
    const char* value = mxmlElementGetAttrByIndex(element, index, &name);
    require(name && value);
    node.attributes.emplace_back(name, value);
  }
  for (mxml_node_t* child = mxmlGetFirstChild(element); child; child = mxmlGetNextSibling(child)) {
    const bool is_text = mxmlGetType(child) == MXML_OPAQUE;
    const char* text_or_name = is_text ? mxmlGetOpaque(child) : mxmlGetElement(child);
    if (!text_or_name) fail(ko_c_rc_out_of_memory);
    if (is_element(child)) {
      mxml_to_xml_node(child, node.add_child(text_or_name), depth + 1);
    } else if (const char* text = is_text ? text_or_name : mxmlGetCDATA(child)) {
      node.text += text;
    }
  }
}

// XML has no way to write a zero byte, so the value ends at its first.
void append_escaped(std::string& out, const std::string& value) {
  for (const char* rest = value.c_str();; ++rest) {
    const size_t plain = std::strcspn(rest, "&<>\"");
    out.append(rest, plain);
    rest += plain;
    if (*rest == 0) return;
    out += *rest == '&' ? "&amp;" : *rest == '<' ? "&lt;" : *rest == '>' ? "&gt;" : "&quot;";
  }
}

// Not left to Mini-XML: building its tree only to save it takes several times as long, needs a wrap margin that is
// shared with the application, and drops an attribute without a word when memory runs out.
void append_element(std::string& out, const s_p_xml_node& node) {
  out.append("<").append(node.name);
  for (const auto& [name, value] : node.attributes) {
    out.append(" ").append(name).append("=\"");
    append_escaped(out, value);
    out += '"';
  }
  if (node.children.empty() && node.text.empty()) {
    out += " />";
    return;
  }
  out += '>';
  if (node.children.empty()) append_escaped(out, node.text);
  for (const s_p_xml_node& child : node.children) append_element(out, child);
  out.append("</").append(node.name).append(">");
}

bool has_secret_text(const s_p_xml_node& node) {
  static constexpr std::array<std::string_view, 4> secret_elements{"zarml:CardTrackData", "zarml:InputValue",
                                                                   "zarml:CardCommand", "zarml:CardResponse"};
  const std::string* item_type = node.find_attribute("ReceiptItemType");
  return std::ranges::count(secret_elements, node.name) > 0 || (item_type && *item_type == "CardExpiryDate");
}

void mask_card_data(s_p_xml_node& node) {
  static constexpr std::string_view mask = "****";
  static constexpr std::array<std::string_view, 7> secret_attributes{
      "CardNumber", "TokenPan", "Cvc2", "CardExpiryDate", "AppExpirationDate", "Cardholder", "AccountNumber"};
  for (auto& [name, value] : node.attributes) {
    if (std::find(secret_attributes.begin(), secret_attributes.end(), name) != secret_attributes.end()) value = mask;
  }
  if (has_secret_text(node)) node.text = mask;
  for (s_p_xml_node& child : node.children) mask_card_data(child);
}

}  // namespace

const std::string* s_p_xml_node::find_attribute(std::string_view attribute_name) const {
  for (const auto& [key, value] : attributes) {
    if (key == attribute_name) return &value;
  }
  return nullptr;
}

const s_p_xml_node* s_p_xml_node::find_child(std::string_view child_name) const {
  for (const s_p_xml_node& child : children) {
    if (child.name == child_name) return &child;
  }
  return nullptr;
}

void s_p_xml_node::set_attribute(std::string_view attribute_name, std::string value) {
  for (auto& [key, old_value] : attributes) {
    if (key == attribute_name) {
      old_value = std::move(value);
      return;
    }
  }
  attributes.emplace_back(attribute_name, std::move(value));
}

s_p_xml_node& s_p_xml_node::add_child(std::string_view child_name) {
  s_p_xml_node& child = children.emplace_back();
  child.name = child_name;
  return child;
}

s_p_xml_node p_xml_node_create_string(std::string_view document) {
  // With a declaration in front, everything else becomes its child. Without one, Mini-XML takes a leading comment for
  // the root, and does not notice that the root is never closed.
  std::string source(document.starts_with("<?xml ") ? "" : declaration);
  append_as_utf8(source, document);
  // Mini-XML loads and deletes its tree without recursion, so the depth can be checked in between.
  const mxml_tree tree = load(std::move(source));

  mxml_node_t* element = mxmlGetFirstChild(tree.get());
  while (element && !is_element(element)) element = mxmlGetNextSibling(element);
  require(element != nullptr);
  s_p_xml_node root;
  root.name = mxmlGetElement(element);
  mxml_to_xml_node(element, root, 1);
  return root;
}

std::string p_xml_node_to_string(const s_p_xml_node& root) {
  std::string document(declaration);
  append_element(document, root);
  document += '\n';
  return document;
}

void p_xml_node_log(logger& log, const s_p_xml_node& root, ko_trace_point at) {
  if (!log.wants(ko_c_ll_fine)) return;
  s_p_xml_node masked = root;
  mask_card_data(masked);
  log.fine({"{}", at}, p_xml_node_to_string(masked));
}

}  // namespace kolt
