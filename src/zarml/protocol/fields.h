// What the records of the terminal protocol are made of.
//
// A record is a struct that reads like its element. The type of a field says where the value stands on the wire and
// how it is written; the order of the fields is the order of the attributes and of the children. A single field is a
// std::optional, a repeated one a std::vector. What is absent is not written, what a document lacks stays absent, and
// what a record does not name is ignored. Enumerated values are held in their wire form.
//
// Fields are assigned like their base; in an initialiser each needs braces: `p_zm_amount{{1250}, {"CHF"}, {2}}`.
#pragma once

#include <koltapi/values.h>

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "core/wire_name.h"

namespace kolt {

// The encodings of a value. Besides these there are std::string (unchanged), int64_t (decimal; the leading digits are
// read, none give 0) and bool ("1"; everything else reads as false).
struct hex_bytes : std::type_identity<std::string> {};          // a malformed text fails the document
struct base64_bytes : std::type_identity<std::string> {};       // every text is accepted
struct date_time : std::type_identity<ko_timedate_values> {};   // 20230626T101500+0000; a malformed one fails
struct date_only : std::type_identity<ko_timedate_values> {};   // 20230626; a malformed one fails
struct month_year : std::type_identity<ko_timedate_values> {};  // 0625; a malformed one reads as absent
// As date_time, but an empty text fails too, where that would read it as a date in 1900.
struct nonempty_date_time : date_time {};
// Decimal, but absent where only a lenient reading would give 0, which means success.
struct result_number : std::type_identity<int64_t> {};

// The element's own text. Never absent after reading; an absent integer cannot be written.
template <class Encoding>
struct text : std::optional<decoded_t<Encoding>> {
  using std::optional<decoded_t<Encoding>>::operator=;
};

template <wire_name Name, class Encoding>
struct attribute : std::optional<decoded_t<Encoding>> {
  using std::optional<decoded_t<Encoding>>::operator=;
};

// The text of the first child of that name.
template <wire_name Name, class Encoding>
struct child : std::optional<decoded_t<Encoding>> {
  using std::optional<decoded_t<Encoding>>::operator=;
};

// The texts of all children of that name.
template <wire_name Name>
struct children : std::vector<std::string> {
  using std::vector<std::string>::operator=;
};

// The first child named Record::element_name.
template <class Record>
struct element : std::optional<Record> {
  using std::optional<Record>::operator=;
};

// All children named Record::element_name.
template <class Record>
struct elements : std::vector<Record> {
  using std::vector<Record>::operator=;
};

// A record that only wraps a list.
template <wire_name Name, class Record>
struct list_record {
  static constexpr std::string_view element_name = Name;
  elements<Record> items;
};

}  // namespace kolt
