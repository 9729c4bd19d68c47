// Gateway records in which nothing is absent. The texts and numbers count up, so that no two fields look alike.
#pragma once

#include <gtest/gtest.h>

#include "gateway/record_codec.h"

namespace kolt::testing {

class record_filler {
 public:
  template <class Encoding>
  decoded_t<Encoding> value() {
    if constexpr (std::is_same_v<Encoding, std::string>) {
      return "t" + std::to_string(++count_);
    } else if constexpr (std::is_same_v<Encoding, int64_t>) {
      return ++count_;
    } else if constexpr (std::is_same_v<Encoding, bool>) {
      return true;
    } else if constexpr (std::is_same_v<decoded_t<Encoding>, ko_timedate_values>) {
      return {.year = 2023, .month = 5, .day = 26, .hour = 10, .minute = 15};
    } else {
      Encoding record;
      for_each_field(record, [this](auto& field) { this->fill(field); });
      return record;
    }
  }

 private:
  template <wire_name Key, class Encoding>
  void fill(member<Key, Encoding>& field) {
    field = value<Encoding>();
  }

  template <wire_name Key, class Entry>
  void fill(array_member<Key, Entry>& field) {
    field = {value<Entry>(), value<Entry>()};
  }

  int64_t count_ = 0;
};

template <class Record>
std::string filled_text() {
  return p_json_node_to_string(to_json(record_filler().value<Record>()));
}

// Each field has a key of its own, and what is written is read back.
template <class Record>
void expect_round_trip() {
  const Record filled = record_filler().value<Record>();
  const s_p_json_node document = to_json(filled);
  const std::string written = p_json_node_to_string(document);
  size_t fields = 0;
  for_each_field(filled, [&](const auto&) { ++fields; });
  EXPECT_EQ(document.get_object().size(), fields) << written;
  EXPECT_EQ(p_json_node_to_string(to_json(from_json<Record>(p_json_node_create_string(written)))), written);
}

template <class... Records>
void expect_round_trips() {
  (expect_round_trip<Records>(), ...);
}

}  // namespace kolt::testing
