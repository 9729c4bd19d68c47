// What the records of both gateways are made of.
//
// A record is a struct that reads like its JSON object: the type of a field has its key and its encoding, and the order
// of the fields is the order of the members. What is absent is not written, and what a record does not name is ignored.
// A member that is missing, null or of no use to its field reads as absent, so that no decoration can make an approval
// unreadable. Enumerated values are held in their wire form.
//
// Fields are assigned like their base; in an initialiser each needs braces: `p_nb_amount_of_money{{1250}, {"CHF"}}`.
#pragma once

#include <koltapi/values.h>

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "core/wire_name.h"
#include "data/family.h"

namespace kolt {

// The encodings of a value. Besides these there are a nested record, bool, std::string (a number reads as its digits)
// and int64_t (written as a text; read from a number or from a text that is one).
struct json_date_time : std::type_identity<ko_timedate_values> {};  // 2023-06-26T10:15:00.000+0000
struct json_date : std::type_identity<ko_timedate_values> {};       // 2023-06-26

template <wire_name Key, class Encoding>
struct member : std::optional<decoded_t<Encoding>> {
  using std::optional<decoded_t<Encoding>>::operator=;
};

// An array. An empty one is not written, and an entry that is of no use is skipped.
template <wire_name Key, class Entry>
struct array_member : std::vector<Entry> {
  using std::vector<Entry>::operator=;
};

template <wire_name... Words>
inline constexpr auto numbered_words = [] {
  int32_t value = 0;
  return std::array{family_row<std::string_view>{++value, Words.characters, Words}...};
}();

// A gateway's enumeration: its words stand for 1, 2, 3 and so on.
template <wire_name... Words>
inline constexpr text_family word_family{{numbered_words<Words...>}};

}  // namespace kolt
