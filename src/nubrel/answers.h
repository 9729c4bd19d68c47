// From Nubrel's answers to the application's objects.
#pragma once

#include "backend/terminal_data.h"
#include "data/transaction_response.h"
#include "gateway/json.h"
#include "nubrel/messages.h"

namespace kolt {

// All that a success must say.
ref<ko_transaction_response> nubrel_response();

// Adds the id and the amount, each if it can.
void describe(ko_transaction_response& response, logger& log, const p_nb_response_refund& refund) noexcept;
// Adds the card that has paid, with all but its last four digits masked. Fails when the lookup has none.
void describe_card(ko_transaction_response& response, const p_nb_response_get_payment& lookup);

ref<ko_kolt_error> nubrel_error(int32_t code, const char* message);
// Of the document of a refusal. Null when its own code is no number.
ref<ko_kolt_error> nubrel_error(const p_nb_response_error_refund& refusal, const s_p_json_node& document);

}  // namespace kolt
