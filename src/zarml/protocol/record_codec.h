// The one reader and the one writer of all records. Slow to compile: users of messages include message.h instead.
#pragma once

#include <type_traits>

#include "core/failure.h"
#include "core/for_each_field.h"
#include "zarml/protocol/header.h"
#include "zarml/protocol/value_codec.h"
#include "zarml/protocol/xml_node.h"

namespace kolt {

// Fills a record from an element, with one overload for each kind of field. (A generic lambda in its place would be
// compiled again for every field of every record.)
struct record_reader {
  const s_p_xml_node& node;

  template <class Record>
  void read(Record& record) const {
    for_each_field(record, *this);
  }

  template <class Encoding>
  void operator()(text<Encoding>& field) const {
    decode<Encoding>(&node.text, field);
  }

  template <wire_name Name, class Encoding>
  void operator()(attribute<Name, Encoding>& field) const {
    decode<Encoding>(node.find_attribute(Name), field);
  }

  template <wire_name Name, class Encoding>
  void operator()(child<Name, Encoding>& field) const {
    if (const s_p_xml_node* found = node.find_child(Name)) decode<Encoding>(&found->text, field);
  }

  template <wire_name Name>
  void operator()(children<Name>& field) const {
    for (const s_p_xml_node& entry : node.children) {
      if (entry.name == std::string_view(Name)) field.push_back(entry.text);
    }
  }

  template <class Record>
  void operator()(element<Record>& field) const {
    if (const s_p_xml_node* found = node.find_child(Record::element_name)) record_reader{*found}.read(field.emplace());
  }

  template <class Record>
  void operator()(elements<Record>& field) const {
    for (const s_p_xml_node& entry : node.children) {
      if (entry.name == Record::element_name) record_reader{entry}.read(field.emplace_back());
    }
  }

  template <zm_group Group, zm_function Function, class Attributes>
  void operator()(function_header<Group, Function, Attributes>& header) const {
    read<Attributes>(header);
  }

  template <class Attributes>
  void operator()(generic_header<Attributes>& header) const {
    (*this)(header.function_group);
    (*this)(header.function);
    read<Attributes>(header);
  }

 private:
  template <class Encoding>
  static void decode(const std::string* wire, std::optional<decoded_t<Encoding>>& field) {
    if (wire) field = value_codec<Encoding>::decode(*wire);
  }
};

// Adds the fields of a record to an element.
struct record_writer {
  s_p_xml_node& node;

  template <class Record>
  void write(const Record& record) const {
    for_each_field(record, *this);
  }

  template <class Encoding>
  void operator()(const text<Encoding>& field) const {
    // An element without text would be read as an amount of 0.
    if constexpr (std::is_same_v<Encoding, int64_t>) require(field.has_value());
    if (field) node.text = value_codec<Encoding>::encode(*field);
  }

  template <wire_name Name, class Encoding>
  void operator()(const attribute<Name, Encoding>& field) const {
    write_attribute<Encoding>(Name, field);
  }

  template <wire_name Name, class Encoding>
  void operator()(const child<Name, Encoding>& field) const {
    if (field) node.add_child(Name).text = value_codec<Encoding>::encode(*field);
  }

  template <wire_name Name>
  void operator()(const children<Name>& field) const {
    for (const std::string& entry : field) node.add_child(Name).text = entry;
  }

  template <class Record>
  void operator()(const element<Record>& field) const {
    if (field) record_writer{node.add_child(Record::element_name)}.write(*field);
  }

  template <class Record>
  void operator()(const elements<Record>& field) const {
    for (const Record& entry : field) record_writer{node.add_child(Record::element_name)}.write(entry);
  }

  template <zm_group Group, zm_function Function, class Attributes>
  void operator()(const function_header<Group, Function, Attributes>& header) const {
    write_function(Group, Function);
    write<Attributes>(header);
  }

  template <class Attributes>
  void operator()(const generic_header<Attributes>& header) const {
    (*this)(header.function_group);
    (*this)(header.function);
    write<Attributes>(header);
  }

 private:
  template <class Encoding>
  void write_attribute(std::string_view name, const std::optional<decoded_t<Encoding>>& field) const {
    if (field) node.set_attribute(name, value_codec<Encoding>::encode(*field));
  }

  void write_function(zm_group group, zm_function function) const {
    node.set_attribute("FunctionGroup", p_c_zm_function_group.t2p(group));
    node.set_attribute("Function", p_c_zm_function.t2p(function));
  }
};

}  // namespace kolt
