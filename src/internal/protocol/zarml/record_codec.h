// The one reader and the one writer of all records. Slow to compile: users of messages include message.h instead.
#pragma once

#include <boost/pfr/core.hpp>
#include <type_traits>

#include "internal/failure.h"
#include "internal/protocol/xml_node.h"
#include "internal/protocol/zarml/header.h"
#include "internal/protocol/zarml/value_codec.h"

namespace kolt {

template <class Record>
void read_record(const s_p_xml_node& node, Record& record) {
  boost::pfr::for_each_field(record, [&node](auto& field) { read_field(node, field); });
}

template <class Record>
void write_record(s_p_xml_node& node, const Record& record) {
  boost::pfr::for_each_field(record, [&node](const auto& field) { write_field(node, field); });
}

template <class Encoding>
void read_field(const s_p_xml_node& node, text<Encoding>& field) {
  field = value_codec<Encoding>::decode(node.text);
}

template <class Encoding>
void write_field(s_p_xml_node& node, const text<Encoding>& field) {
  // An element without text would be read as an amount of 0.
  if constexpr (std::is_same_v<Encoding, int64_t>) require(field.has_value());
  if (field) node.text = value_codec<Encoding>::encode(*field);
}

template <wire_name Name, class Encoding>
void read_field(const s_p_xml_node& node, attribute<Name, Encoding>& field) {
  if (const std::string* value = node.find_attribute(Name)) field = value_codec<Encoding>::decode(*value);
}

template <wire_name Name, class Encoding>
void write_field(s_p_xml_node& node, const attribute<Name, Encoding>& field) {
  if (field) node.set_attribute(Name, value_codec<Encoding>::encode(*field));
}

template <wire_name Name, class Encoding>
void read_field(const s_p_xml_node& node, child<Name, Encoding>& field) {
  if (const s_p_xml_node* found = node.find_child(Name)) field = value_codec<Encoding>::decode(found->text);
}

template <wire_name Name, class Encoding>
void write_field(s_p_xml_node& node, const child<Name, Encoding>& field) {
  if (field) node.add_child(Name).text = value_codec<Encoding>::encode(*field);
}

template <wire_name Name>
void read_field(const s_p_xml_node& node, children<Name>& field) {
  for (const s_p_xml_node& entry : node.children) {
    if (entry.name == std::string_view(Name)) field.push_back(entry.text);
  }
}

template <wire_name Name>
void write_field(s_p_xml_node& node, const children<Name>& field) {
  for (const std::string& entry : field) node.add_child(Name).text = entry;
}

template <class Record>
void read_field(const s_p_xml_node& node, element<Record>& field) {
  if (const s_p_xml_node* found = node.find_child(Record::element_name)) read_record(*found, field.emplace());
}

template <class Record>
void write_field(s_p_xml_node& node, const element<Record>& field) {
  if (field) write_record(node.add_child(Record::element_name), *field);
}

template <class Record>
void read_field(const s_p_xml_node& node, elements<Record>& field) {
  for (const s_p_xml_node& entry : node.children) {
    if (entry.name == Record::element_name) read_record(entry, field.emplace_back());
  }
}

template <class Record>
void write_field(s_p_xml_node& node, const elements<Record>& field) {
  for (const Record& entry : field) write_record(node.add_child(Record::element_name), entry);
}

template <zm_group Group, zm_function Function, class Attributes>
void read_field(const s_p_xml_node& node, function_header<Group, Function, Attributes>& header) {
  read_record<Attributes>(node, header);
}

template <zm_group Group, zm_function Function, class Attributes>
void write_field(s_p_xml_node& node, const function_header<Group, Function, Attributes>& header) {
  node.set_attribute("FunctionGroup", p_c_zm_function_group.t2p(Group));
  node.set_attribute("Function", p_c_zm_function.t2p(Function));
  write_record<Attributes>(node, header);
}

template <class Attributes>
void read_field(const s_p_xml_node& node, generic_header<Attributes>& header) {
  read_field(node, header.function_group);
  read_field(node, header.function);
  read_record<Attributes>(node, header);
}

template <class Attributes>
void write_field(s_p_xml_node& node, const generic_header<Attributes>& header) {
  write_field(node, header.function_group);
  write_field(node, header.function);
  write_record<Attributes>(node, header);
}

}  // namespace kolt
