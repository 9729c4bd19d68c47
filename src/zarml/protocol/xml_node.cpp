#include "zarml/protocol/xml_node.h"

#include <mxml.h>

#include <algorithm>
#include <array>
#include <charconv>
#include <cstring>
#include <memory>

#include "core/encoding.h"
#include "core/logger.h"

namespace kolt {
namespace {

constexpr std::string_view declaration = R"(<?xml version="1.0" encoding="utf-8"?>)";

bool is_forbidden_control(uint64_t c) { return c < ' ' && c != '\t' && c != '\n' && c != '\r'; }

// The length of the reference, such as "&#12;", that opens `text` and stands for no character or a forbidden one, or 0.
size_t bad_reference_length(std::string_view text) {
  if (!text.starts_with("&#")) return 0;
  const bool is_hex = text.starts_with("&#x");
  uint64_t c = 0;  // Stays so for a number that is too large.
  const char* digits = text.data() + (is_hex ? 3 : 2);
  const char* end = std::from_chars(digits, text.data() + text.size(), c, is_hex ? 16 : 10).ptr;
  const auto length = static_cast<size_t>(end - text.data());
  if (end == digits || !text.substr(length).starts_with(';')) return 0;
  return is_forbidden_control(c) || (c >= 0xD800 && c <= 0xDFFF) || c > 0x10FFFF ? length + 1 : 0;
}

// Printable ASCII and line feeds without a reference, as most documents are. The loop has no branch, so that the
// compiler takes many bytes in one step.
bool is_plain(std::string_view text) {
  uint8_t others = 0;
  for (const uint8_t c : text) others |= ((c < ' ') & (c != '\n')) | (c > '~') | (c == '&');
  return others == 0;
}

// Mini-XML refuses a whole document for one stray character, and an approved payment must not be lost for a Latin-1
// letter in a name or a form feed in a receipt.
void append_as_utf8(std::string& out, std::string_view text) {
  size_t copied = 0;
  size_t cdata_end = 0;  // Up to there, a reference is plain text.
  for (size_t at = is_plain(text) ? text.size() : 0; at < text.size();) {
    const std::string_view rest = text.substr(at);
    if (at >= cdata_end && rest[0] == '<' && rest.starts_with("<![CDATA[")) cdata_end = text.find("]]>", at);
    const size_t reference = at >= cdata_end && rest[0] == '&' ? bad_reference_length(rest) : 0;
    const bool is_bad = reference > 0 || (rest[0] != 0 && is_forbidden_control(static_cast<uint8_t>(rest[0])));
    if (const size_t length = is_bad ? 0 : utf8_sequence_length(rest)) {
      at += length;
    } else {
      out.append(text.substr(copied, at - copied)).append("\uFFFD");
      copied = at += std::max<size_t>(reference, 1);
    }
  }
  out.append(text.substr(copied));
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
  constexpr size_t usual_size = 1000;
  std::string document;
  document.reserve(usual_size);
  document += declaration;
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
