/*
 * Checks a receipt definition in one pass and copies it in a second. The first pass also counts
 * elements and text bytes, so that the three buffers have their full capacity before keep() stores
 * pointers into them. Copied lines then point to copied elements, and those to copied texts.
 */
#include "receipt/layout.h"

#include <cstring>

#include "core/failure.h"
#include "receipt/labels.h"

namespace kolt::receipt {
namespace {

template <class Record>
std::span<const Record> checked_array(const Record* first, uint64_t count) {
  // A null array is accepted only with a count of zero, and becomes an empty span.
  require(first || count == 0);
  return {first, count};
}

size_t stored_size(const char* text) { return text ? std::strlen(text) + 1 : 0; }

}  // namespace

layout::layout(const ko_receipt_definition& definition) {
  const auto cardholder = checked_array(definition.cardholder_lines, definition.cardholder_line_count);
  const auto merchant = checked_array(definition.merchant_lines, definition.merchant_line_count);
  const auto summary = checked_array(definition.summary_lines, definition.summary_line_count);
  require(definition.not_available);

  size_t element_count = 0;
  size_t text_size = stored_size(definition.not_available);
  for (const std::span<const line> lines : {cardholder, merchant, summary}) {
    for (const line& each : lines) {
      require(each.pad >= ' ' && each.pad <= '~');
      for (const element& part : checked_array(each.elements, each.count)) {
        require(part.label == ko_c_label_none || (part.text && is_label_format(part.text)));
        text_size += stored_size(part.text);
      }
      element_count += each.count;
    }
  }
  // If a buffer grew during the copying, pointers taken earlier would dangle, so the counts above
  // must match what keep() appends.
  lines_.reserve(cardholder.size() + merchant.size() + summary.size());
  elements_.reserve(element_count);
  texts_.reserve(text_size);

  not_available_ = keep(definition.not_available);
  cardholder_ = keep(cardholder);
  merchant_ = keep(merchant);
  summary_ = keep(summary);
}

std::span<const line> layout::keep(std::span<const line> lines) {
  for (const line& each : lines) {
    lines_.emplace_back(each).elements = elements_.data() + elements_.size();
    for (const element& part : elements_of(each)) elements_.emplace_back(part).text = keep(part.text);
  }
  return std::span(lines_).last(lines.size());
}

const char* layout::keep(const char* text) {
  if (!text) return nullptr;
  const size_t start = texts_.size();
  // The terminating zero is copied too: "NA" takes three bytes.
  texts_.append(text, stored_size(text));
  return &texts_[start];
}

}  // namespace kolt::receipt
