// An enumeration as one table of {constant, name, wire form}, which serves the constant's name as text and both
// directions of the conversion: t2p from our type to the protocol, p2t back, and p2tiv back "if valid".
// The value 0 is "undefined" in every family and has no wire form.
#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "core/failure.h"

namespace kolt {

template <class Wire>
struct family_row {
  int32_t value;
  const char* name;
  std::optional<Wire> wire;
};

template <class Wire>
struct family_table {
  // "?" for a value that is no constant.
  const char* name(int32_t value) const {
    for (const auto& row : rows) {
      if (row.value == value) return row.name;
    }
    return "?";
  }

  std::span<const family_row<Wire>> rows;
};

// A family whose values each stand for one text or one number. Field is how a message holds that.
template <class Wire, class Field>
struct value_family : family_table<Wire> {
  // Refuses a value that has no wire form.
  Field t2p(int32_t value, ko_trace_point at = here()) const {
    for (const auto& row : this->rows) {
      if (row.value == value && row.wire) return Field(*row.wire);
    }
    fail(ko_c_rc_invalid_argument, at);
  }

  // Refuses an absent field and an unknown wire form.
  int32_t p2t(const std::optional<Field>& field, ko_trace_point at = here()) const {
    const int32_t value = p2tiv(field);
    require(value != 0, at);
    return value;
  }

  // 0 for an absent field and an unknown wire form.
  int32_t p2tiv(const std::optional<Field>& field) const {
    if (!field) return 0;
    for (const auto& row : this->rows) {
      if (row.wire == *field) return row.value;
    }
    return 0;
  }
};
using text_family = value_family<std::string_view, std::string>;
using integer_family = value_family<int64_t, int64_t>;

// A family of sets: each row pairs one of our bits with one on the wire.
struct bit_family : family_table<int64_t> {
  // Refuses a bit that has no row.
  int64_t t2p(int32_t set, ko_trace_point at = here()) const {
    int64_t wire = 0;
    for (const auto& row : rows) {
      if (set & row.value) wire |= *row.wire;
      set &= ~row.value;
    }
    require(set == 0, at);
    return wire;
  }

  // Refuses an absent field; drops wire bits that have no row.
  int32_t p2t(const std::optional<int64_t>& field, ko_trace_point at = here()) const {
    require(field.has_value(), at);
    return p2tiv(field);
  }

  int32_t p2tiv(const std::optional<int64_t>& field) const {
    int32_t set = 0;
    for (const auto& row : rows) {
      if (field.value_or(0) & row.wire.value_or(0)) set |= row.value;
    }
    return set;
  }
};

}  // namespace kolt
