// The texts by which a later request (a reversal, a capture, a refund) names an earlier transaction. Applications store
// them, so their forms never change.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "data/transaction_data.h"

namespace kolt {

// The single references and payment ids begin with two digits that tell their kind. "AcqTransRef" goes on with the
// acquirer's id and the transaction reference number, "TrmTransRef" with the terminal's id and the sequence number.
namespace reference_layout {
constexpr size_t prefix_length = 2;
constexpr size_t acquirer_id_length = 11;
constexpr size_t terminal_id_length = 8;
constexpr size_t sequence_number_length = 8;  // Only in a Zarn reference of both parts.
}  // namespace reference_layout

// "<kind>:<acquirer id>:<format>:<text>": all that is needed to find a transaction again, in one text.
struct zarn_transaction_reference {
  // The numbers are those of the text form.
  enum class kind_type {
    gateway = 0,
    six_digit_acquirer = 1,  // Made by the application, for an acquirer id from 100000 to 199999.
    terminal = 2,
  };
  // How the text is laid out.
  enum class format_type {
    acquirer_part = 1,  // The transaction reference number.
    terminal_part = 2,  // 8 characters of terminal id, then the sequence number.
    opaque = 3,         // A gateway's transaction id.
    both_parts = 4,     // 8 characters of terminal id, 8 of sequence number, then the transaction reference number.
  };

  // Refuses a malformed text.
  static zarn_transaction_reference parse(std::string_view text_form);
  // For a transaction of which only the acquirer's reference number is known.
  static zarn_transaction_reference of_acquirer(int64_t acquirer_id, std::string reference_number);

  std::string to_string() const;

  // Each is nothing in a format that lacks it, and is cut short or 0 where the text ends early.
  std::optional<std::string_view> acquirer_part() const;
  std::optional<int64_t> sequence_number() const;

  kind_type kind;
  int64_t acquirer_id;
  format_type format;
  std::string text;
};

// An "AcqTransRef"; nothing for an acquirer id that is too long for one.
std::optional<std::string> acq_trans_ref_of(int64_t acquirer_id, std::string_view reference_number);

// The kind, 0 to 4, with whose two digits a terminal's own reference begins. Refuses any other beginning.
int32_t trm_trans_ref_kind(std::string_view trm_trans_ref);

// Whether the Nubrel gateway gave out this payment id. Refuses one that is not two digits and at least one character.
bool is_nubrel_payment_id(std::string_view payment_id);

// The references that a request sends to the terminal: what the data's Zarn reference holds, or else the data's own
// field. A malformed Zarn reference is refused.
std::optional<int64_t> zarn_trx_ref_parse_transref(const ko_transaction_data& data);
std::optional<int64_t> zarn_trx_ref_parse_transseq(const ko_transaction_data& data);
std::optional<std::string> zarn_trx_ref_parse_acqtransref(const ko_transaction_data& data);
std::optional<std::string> zarn_trx_ref_parse_trmtransref(const ko_transaction_data& data);
// The other way round: the data's acq_id, or else the id within its acq_trans_ref, or else the Zarn reference's.
std::optional<int64_t> zarn_trx_ref_parse_acqid(const ko_transaction_data& data);

// References are padded with zeros, never with blanks.
std::string zarn_trx_ref_whitespace_to_zero(std::string text);

}  // namespace kolt
