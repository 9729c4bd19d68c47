#include "zarml/convert/from_zarml/transaction_information.h"

#include "core/encoding.h"
#include "data/dialog.h"
#include "data/transaction_references.h"
#include "zarml/convert/from_zarml/elements.h"

namespace kolt {
namespace {

using namespace reference_layout;

// Empty unless the reference is long enough to have one.
std::string_view acquirer_id_in(const std::optional<std::string>& acq_trans_ref) {
  if (!acq_trans_ref || acq_trans_ref->size() < prefix_length + acquirer_id_length) return {};
  return std::string_view(*acq_trans_ref).substr(prefix_length, acquirer_id_length);
}

int64_t acquirer_id_of(const p_zm_transaction_information& wire) {
  if (wire.acq_id) return *wire.acq_id;
  const std::string_view digits = acquirer_id_in(wire.acq_trans_ref);
  if (digits.empty() || !wire.acq_trans_ref->starts_with("01")) return 0;
  return required(decode_whole_decimal(digits));
}

// Nothing for one that is too long. A deferred authorisation can come before the terminal has told its id.
std::optional<std::string> padded_terminal_id(const terminal_data& terminal) {
  const ref<ko_string> id = terminal.facts.get(&terminal_facts::terminal_id);
  if (id && id->value.size() > terminal_id_length) return std::nullopt;
  return fmt::format("{:>{}}", id ? id->value : "", terminal_id_length);
}

std::string decimal_or_empty(const std::optional<int64_t>& number) { return number ? std::to_string(*number) : ""; }

// A sequence number is read back from a reference as a number, and all of it must be.
bool is_sequence_number(std::string_view text) {
  return text.find_first_not_of("0123456789") == text.npos && decode_strict_decimal<int64_t>(text);
}

}  // namespace

ref<ko_signature_information> drawn_signature_of(const std::optional<p_zm_signature_information>& wire) {
  auto signature = signature_of<ko_signature_information>(wire);
  require(!signature || signature->image_data);
  return signature;
}

ref<ko_transaction_information> transaction_information_of(terminal_data& terminal,
                                                           const std::optional<p_zm_transaction_information>& wire,
                                                           const ref<ko_card_data>& card) {
  if (!wire) return nullptr;
  auto information = make<ko_transaction_information>();
  information->pos_entry_mode = p_c_zm_pos_entry_mode.p2tiv(wire->pos_entry_mode);
  information->cvm = p_c_zm_cvm.p2tiv(wire->cvm);
  information->merchant_action = p_c_zm_merchant_action.p2tiv(wire->merchant_action);
  information->auth_code = value_of(wire->auth_code);
  information->time_stamp = value_of(wire->time_stamp);
  information->trans_ref = value_of(wire->trans_ref);
  information->trans_seq = value_of(wire->trans_seq);
  information->acq_id = acquirer_id_of(*wire);
  information->signature_information = drawn_signature_of(wire->signature_information);
  information->trm_trans_ref = value_of(wire->trm_trans_ref);
  if (!wire->trm_trans_ref && wire->trans_seq) {
    const std::optional<std::string> id = padded_terminal_id(terminal);
    if (id) information->trm_trans_ref = make<ko_string>(fmt::format("00{}{}", *id, *wire->trans_seq));
  }
  information->acq_trans_ref = value_of(wire->acq_trans_ref);
  if (!wire->acq_trans_ref && wire->trans_ref) {
    information->acq_trans_ref = value_of(acq_trans_ref_of(information->acq_id, std::to_string(*wire->trans_ref)));
  }
  if (card) information->cardholder_name = card->cardholder;
  information->client_identifier = value_of(wire->client_identifier);
  information->account_number = value_of(wire->account_number);
  information->person_oid = value_of(wire->person_oid);
  information->card_id = value_of(wire->card_id);
  information->dvq_used_flag = value_of(wire->dvq_used_flag);
  information->omnichannel_payment_id = value_of(wire->omnichannel_payment_id);
  information->scheme_trx_id = value_of(wire->scheme_trx_id);
  information->age_check_result = p_c_zm_age_check_result.p2tiv(wire->age_check_result);
  return information;
}

ref<ko_string> zarn_reference_of(const terminal_data& terminal, const p_zm_transaction_information& wire) {
  using reference = zarn_transaction_reference;
  reference result{.kind = reference::kind_type::terminal, .acquirer_id = wire.acq_id.value_or(0)};

  std::string reference_number = decimal_or_empty(wire.trans_ref);
  if (const std::string_view digits = acquirer_id_in(wire.acq_trans_ref); !digits.empty()) {
    result.acquirer_id = decode_decimal(digits);
    reference_number = wire.acq_trans_ref->substr(prefix_length + acquirer_id_length);
  }
  std::string sequence_number = decimal_or_empty(wire.trans_seq);
  if (wire.trm_trans_ref && wire.trm_trans_ref->size() >= prefix_length + terminal_id_length) {
    sequence_number = zarn_trx_ref_whitespace_to_zero(wire.trm_trans_ref->substr(prefix_length + terminal_id_length));
  }

  if (sequence_number.empty() && reference_number.empty()) fail(ko_c_rc_api_invalid_answer);

  const std::optional<std::string> terminal_id = padded_terminal_id(terminal);
  if (!terminal_id || !is_sequence_number(sequence_number)) {
    if (reference_number.empty()) return nullptr;
    result.format = reference::format_type::acquirer_part;
    result.text = reference_number;
  } else if (reference_number.empty() || sequence_number.size() > sequence_number_length) {
    result.format = reference::format_type::terminal_part;
    result.text = *terminal_id + sequence_number;
  } else {
    result.format = reference::format_type::both_parts;
    result.text = fmt::format("{}{:>{}}{}", *terminal_id, sequence_number, sequence_number_length, reference_number);
  }
  result.text = zarn_trx_ref_whitespace_to_zero(std::move(result.text));
  return make<ko_string>(result.to_string());
}

}  // namespace kolt
