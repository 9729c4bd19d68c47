// Builders for writing a receipt definition as constants. A line only points at its elements and a definition at its
// lines, so give each array a name of its own; predefined.cpp shows how.
#pragma once

#include <koltapi/constants.h>
#include <koltapi/receipt_formatter.h>

#include <span>

namespace kolt::receipt {

using element = ko_receipt_element_definition;
using line = ko_receipt_line_definition;

// The text is kept as a pointer, so pass a literal or something else that outlives the definition.
// With ko_c_rt_undefined the element prints on receipts of every type.
constexpr element crf_text(const char* text, ko_c_receipt_alignment alignment = ko_c_align_left,
                           ko_c_receipt_type only_on = ko_c_rt_undefined) {
  return {ko_c_field_text, alignment, text, ko_c_label_none, only_on};
}

// The label makes resolve() pass the text to format_label() as a format instead of printing it as
// it stands.
constexpr element crf_translated_text(ko_c_receipt_label label, const char* format,
                                      ko_c_receipt_alignment alignment = ko_c_align_left) {
  return {ko_c_field_text, alignment, format, label, ko_c_rt_undefined};
}

// Has no text of its own: resolve() takes it from the receipt's facts.
constexpr element crf_field(ko_c_receipt_field field, ko_c_receipt_alignment alignment = ko_c_align_left,
                            ko_c_receipt_type only_on = ko_c_rt_undefined) {
  return {field, alignment, nullptr, ko_c_label_none, only_on};
}

// Stores the address and the length of the span, not the elements.
constexpr line crf_line_if(ko_c_receipt_condition condition, std::span<const element> elements, char pad = ' ') {
  return {elements.data(), elements.size(), condition, pad};
}
constexpr line crf_line(std::span<const element> elements, char pad = ' ') {
  return crf_line_if(ko_c_when_always, elements, pad);
}
// A line with no elements, which is still subject to its condition.
constexpr line crf_empty_line_if(ko_c_receipt_condition condition) { return crf_line_if(condition, {}); }
constexpr line crf_empty_line() { return crf_line({}); }

// Cardholder, merchant and summary share one type, so the compiler does not notice when they are
// swapped.
constexpr ko_receipt_definition crf_definition(std::span<const line> cardholder, std::span<const line> merchant,
                                               std::span<const line> summary, const char* not_available) {
  return {cardholder.data(), cardholder.size(), merchant.data(), merchant.size(),
          summary.data(),    summary.size(),    not_available};
}

}  // namespace kolt::receipt
