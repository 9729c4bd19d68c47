/*
 * Takes apart and builds the texts that name an earlier transaction. Each zarn_trx_ref_parse
 * function has reference_of parse the data's Zarn text afresh, asks the result for one part, and
 * falls back on the data's own field through value_of. A malformed Zarn text therefore fails the
 * call even if that field is set. The acquirer id goes the other way and reaches the Zarn text
 * last.
 */
#include "data/transaction_references.h"

#include <algorithm>
#include <limits>

#include "core/encoding.h"

namespace kolt {
namespace {

using namespace reference_layout;

// As substr, but empty beyond the end.
std::string_view slice(std::string_view text, size_t start, size_t length = std::string_view::npos) {
  // substr throws when the start lies beyond the end, so the start is clamped: 5 characters sliced
  // from 16 give an empty view.
  return text.substr(std::min(start, text.size()), length);
}

// Refuses a field with anything after its number. An empty field is 0.
int64_t whole_number(std::string_view field) {
  const std::optional<int64_t> number = decode_whole_decimal(field);
  require(number.has_value());
  return *number;
}

// Takes a number and the colon after it off the front.
int64_t take_number(std::string_view& rest, int64_t lowest, int64_t highest) {
  // The view is shortened in place, so calls have to follow the order of the fields. From
  // "1:150000:1:0042" the first call returns 1 and leaves "150000:1:0042".
  const size_t colon = rest.find(':');
  require(colon != std::string_view::npos);
  const int64_t number = whole_number(rest.substr(0, colon));
  require(number >= lowest && number <= highest);
  rest.remove_prefix(colon + 1);
  return number;
}

std::optional<zarn_transaction_reference> reference_of(const ko_transaction_data& data) {
  if (!data.zarn_trx_ref_num) return std::nullopt;
  return zarn_transaction_reference::parse(data.zarn_trx_ref_num->value);
}

template <class Value>
auto value_of(const ref<Value>& field) {
  return field ? std::optional(field->value) : std::nullopt;
}

}  // namespace

zarn_transaction_reference zarn_transaction_reference::parse(std::string_view text_form) {
  const traced scope;
  // The ranges match the enumerators, so a number that passes can be cast. What is left after
  // three fields is the text, further colons included: "2:7:1:12:34" ends with the text "12:34".
  const auto kind = static_cast<kind_type>(take_number(text_form, 0, 2));
  const int64_t acquirer_id = take_number(text_form, 0, std::numeric_limits<int64_t>::max());
  const auto format = static_cast<format_type>(take_number(text_form, 1, 4));
  return {kind, acquirer_id, format, std::string(text_form)};
}

zarn_transaction_reference zarn_transaction_reference::of_acquirer(int64_t acquirer_id, std::string reference_number) {
  // Both bounds count: 100000 and 199999 are six_digit_acquirer, 99999 and 200000 are terminal.
  const auto kind =
      acquirer_id >= 100000 && acquirer_id <= 199999 ? kind_type::six_digit_acquirer : kind_type::terminal;
  return {kind, acquirer_id, format_type::acquirer_part, std::move(reference_number)};
}

std::string zarn_transaction_reference::to_string() const {
  // Writes the enumerators as the numbers that parse reads back. For acquirer 150000 and reference
  // number "42", of_acquirer leads to "1:150000:1:42".
  return fmt::format("{}:{}:{}:{}", static_cast<int>(kind), acquirer_id, static_cast<int>(format), text);
}

// The view points into text, so it must not outlive this object or a change of its text.
std::optional<std::string_view> zarn_transaction_reference::acquirer_part() const {
  if (format == format_type::acquirer_part) return text;
  if (format == format_type::both_parts) return slice(text, terminal_id_length + sequence_number_length);
  return std::nullopt;
}

std::optional<int64_t> zarn_transaction_reference::sequence_number() const {
  // Here the number runs to the end of the text. With both parts it has exactly 8 characters,
  // because the reference number follows without a separator.
  if (format == format_type::terminal_part) return decode_decimal(slice(text, terminal_id_length));
  if (format == format_type::both_parts) return decode_decimal(slice(text, terminal_id_length, sequence_number_length));
  return std::nullopt;
}

std::optional<std::string> acq_trans_ref_of(int64_t acquirer_id, std::string_view reference_number) {
  // Pads with zeros on the left, so 150000 becomes "00000150000". The width is a minimum: a longer
  // id comes out whole, and the next line turns it away.
  const std::string id = fmt::format("{:0{}}", acquirer_id, acquirer_id_length);
  if (id.size() > acquirer_id_length) return std::nullopt;
  return zarn_trx_ref_whitespace_to_zero(fmt::format("01{}{}", id, reference_number));
}

int32_t trm_trans_ref_kind(std::string_view trm_trans_ref) {
  require(trm_trans_ref.size() >= prefix_length);
  // The length is checked first because substr would shorten the prefix silently, and "3" would
  // pass as kind 3.
  const int64_t kind = whole_number(trm_trans_ref.substr(0, prefix_length));
  require(kind >= 0 && kind <= 4);
  return static_cast<int32_t>(kind);
}

bool is_nubrel_payment_id(std::string_view payment_id) {
  constexpr int64_t nubrel_prefix = 90;
  require(payment_id.size() > prefix_length);
  return whole_number(payment_id.substr(0, prefix_length)) == nubrel_prefix;
}

std::optional<int64_t> zarn_trx_ref_parse_transref(const ko_transaction_data& data) {
  const auto reference = reference_of(data);
  const auto part = reference ? reference->acquirer_part() : std::nullopt;
  // A format without an acquirer part, such as opaque, falls through to trans_ref.
  return part ? decode_decimal(*part) : value_of(data.trans_ref);
}

std::optional<int64_t> zarn_trx_ref_parse_transseq(const ko_transaction_data& data) {
  const auto reference = reference_of(data);
  const auto number = reference ? reference->sequence_number() : std::nullopt;
  return number ? number : value_of(data.trans_seq);
}

std::optional<std::string> zarn_trx_ref_parse_acqtransref(const ko_transaction_data& data) {
  const auto reference = reference_of(data);
  const auto part = reference ? reference->acquirer_part() : std::nullopt;
  // A part exists only if reference does, which makes the dereference valid. An acquirer id of
  // more than 11 digits gives nothing, and acq_trans_ref is used instead.
  const auto text = part ? acq_trans_ref_of(reference->acquirer_id, *part) : std::nullopt;
  return text ? text : value_of(data.acq_trans_ref);
}

std::optional<std::string> zarn_trx_ref_parse_trmtransref(const ko_transaction_data& data) {
  const auto reference = reference_of(data);
  const auto number = reference ? reference->sequence_number() : std::nullopt;
  if (!number) return value_of(data.trm_trans_ref);
  const std::string_view terminal_id = slice(reference->text, 0, terminal_id_length);
  // The number is written without its padding: terminal id "T1234567" with sequence "00000042"
  // gives "00T123456742". Blanks in the terminal id become zeros.
  return zarn_trx_ref_whitespace_to_zero(fmt::format("00{}{}", terminal_id, *number));
}

std::optional<int64_t> zarn_trx_ref_parse_acqid(const ko_transaction_data& data) {
  if (data.acq_id) return data.acq_id->value;
  // At least 13 characters are needed for a complete id; a shorter text is passed over in favour
  // of the Zarn reference. "0100000150000042" yields 150000.
  if (data.acq_trans_ref && data.acq_trans_ref->value.size() >= prefix_length + acquirer_id_length) {
    return decode_decimal(slice(data.acq_trans_ref->value, prefix_length, acquirer_id_length));
  }
  const auto reference = reference_of(data);
  return reference ? std::optional(reference->acquirer_id) : std::nullopt;
}

std::string zarn_trx_ref_whitespace_to_zero(std::string text) {
  std::replace(text.begin(), text.end(), ' ', '0');
  return text;
}

}  // namespace kolt
