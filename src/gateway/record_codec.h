// The one reader and the one writer of all the gateways' records.
#pragma once

#include "core/for_each_field.h"
#include "gateway/json.h"
#include "gateway/record.h"

namespace kolt {

// A value to its node and back, for each of the encodings of record.h. This is the one for a record; record_codec.cpp
// has the others.
template <class Encoding>
struct json_codec {
  static s_p_json_node encode(const decoded_t<Encoding>& value);
  static std::optional<decoded_t<Encoding>> decode(const s_p_json_node& node);
};

#define KOLT_JSON_VALUE(Encoding)                                         \
  template <>                                                             \
  s_p_json_node json_codec<Encoding>::encode(const decoded_t<Encoding>&); \
  template <>                                                             \
  std::optional<decoded_t<Encoding>> json_codec<Encoding>::decode(const s_p_json_node&)
KOLT_JSON_VALUE(std::string);
KOLT_JSON_VALUE(int64_t);
KOLT_JSON_VALUE(bool);
KOLT_JSON_VALUE(json_date_time);
KOLT_JSON_VALUE(json_date);
#undef KOLT_JSON_VALUE

struct member_reader {
  template <wire_name Key, class Encoding>
  void operator()(member<Key, Encoding>& field) const {
    if (const s_p_json_node* found = members.if_contains(Key.characters)) field = json_codec<Encoding>::decode(*found);
  }

  template <wire_name Key, class Entry>
  void operator()(array_member<Key, Entry>& field) const {
    const s_p_json_node* found = members.if_contains(Key.characters);
    if (!found || !found->is_array()) return;
    for (const s_p_json_node& node : found->get_array()) {
      if (auto entry = json_codec<Entry>::decode(node)) field.push_back(std::move(*entry));
    }
  }

  const boost::json::object& members;
};

struct member_writer {
  template <wire_name Key, class Encoding>
  void operator()(const member<Key, Encoding>& field) const {
    if (field) members[Key.characters] = json_codec<Encoding>::encode(*field);
  }

  template <wire_name Key, class Entry>
  void operator()(const array_member<Key, Entry>& field) const {
    if (field.empty()) return;
    boost::json::array& entries = members[Key.characters].emplace_array();
    for (const Entry& entry : field) entries.push_back(json_codec<Entry>::encode(entry));
  }

  boost::json::object& members;
};

template <class Record>
s_p_json_node json_codec<Record>::encode(const decoded_t<Record>& value) {
  s_p_json_node node;
  for_each_field(value, member_writer{node.emplace_object()});
  return node;
}

template <class Record>
std::optional<decoded_t<Record>> json_codec<Record>::decode(const s_p_json_node& node) {
  std::optional<Record> record;
  if (node.is_object()) for_each_field(record.emplace(), member_reader{node.get_object()});
  return record;
}

template <class Message>
s_p_json_node to_json(const Message& message) {
  return json_codec<Message>::encode(message);
}

// Any document is one but a list of things.
inline bool is_message(const s_p_json_node& root) { return !root.is_array() || root.get_array().empty(); }

// No field is required. Refuses a document that is no message.
template <class Message>
Message from_json(const s_p_json_node& root) {
  require(is_message(root));
  return json_codec<Message>::decode(root).value_or(Message{});
}

}  // namespace kolt
