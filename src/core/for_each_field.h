// Visits the members of a plain struct in their order. Not boost::pfr::for_each_field: to count them, that of
// Boost 1.81 tries as many initialisers as the struct has bits, which takes the compiler a tenth of a second for a
// large record.
#pragma once

#include <boost/preprocessor/repetition/enum_params.hpp>
#include <boost/preprocessor/repetition/repeat_from_to.hpp>
#include <type_traits>

namespace kolt {
namespace fields_detail {

struct any_field {
  template <class Field>
  operator Field() const;
};

// The most initialisers that the struct takes.
template <class Record, class... Fields>
constexpr int count() {
  if constexpr (requires { Record{Fields{}..., any_field{}}; }) {
    return count<Record, Fields..., any_field>();
  } else {
    return sizeof...(Fields);
  }
}

void visit(auto&, const auto&, std::integral_constant<int, 0>) {}

#define KOLT_VISIT_FIELDS(z, size, unused)                                               \
  void visit(auto& record, const auto& visitor, std::integral_constant<int, size>) {     \
    auto& [BOOST_PP_ENUM_PARAMS(size, field)] = record;                                  \
    [&](auto&... fields) { (visitor(fields), ...); }(BOOST_PP_ENUM_PARAMS(size, field)); \
  }
BOOST_PP_REPEAT_FROM_TO(1, 65, KOLT_VISIT_FIELDS, )
#undef KOLT_VISIT_FIELDS

}  // namespace fields_detail

// The struct has no base and at most 64 members.
template <class Record>
void for_each_field(Record& record, const auto& visitor) {
  fields_detail::visit(record, visitor,
                       std::integral_constant<int, fields_detail::count<std::remove_const_t<Record>>()>());
}

}  // namespace kolt
