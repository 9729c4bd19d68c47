// What the terminal tells about a transaction, and the references by which it is named later.
#pragma once

#include "backend/terminal_data.h"
#include "data/transaction_response.h"
#include "zarml/protocol/elements/transaction.h"

namespace kolt {

// Null for an absent element. The cardholder's name is the card's. The Zarn reference is left to the caller.
ref<ko_transaction_information> transaction_information_of(terminal_data& terminal,
                                                           const std::optional<p_zm_transaction_information>& wire,
                                                           const ref<ko_card_data>& card = nullptr);

// Null for an absent element. Refuses one without a picture.
ref<ko_signature_information> drawn_signature_of(const std::optional<p_zm_signature_information>& wire);

// Fails with ko_c_rc_api_invalid_answer when the element has nothing to name the transaction by. Null when no format
// holds what it has: a reference that was cut would name another transaction.
ref<ko_string> zarn_reference_of(const terminal_data& terminal, const p_zm_transaction_information& wire);

}  // namespace kolt
