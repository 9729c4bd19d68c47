// What the records of all three protocols have in common: a field's type says under which name and in which encoding
// its value travels.
#pragma once

#include <cstddef>
#include <string_view>
#include <type_traits>

namespace kolt {

// A string literal as a template argument.
template <size_t Size>
struct wire_name {
  constexpr wire_name(const char (&literal)[Size]) {
    for (size_t index = 0; index < Size; ++index) characters[index] = literal[index];
  }
  constexpr operator std::string_view() const { return {characters, Size - 1}; }

  char characters[Size];
};

// What a field of an encoding holds: the encoding itself, unless that is only a tag derived from std::type_identity.
template <class Encoding>
using decoded_t = typename std::conditional_t<std::is_empty_v<Encoding>, Encoding, std::type_identity<Encoding>>::type;

}  // namespace kolt
