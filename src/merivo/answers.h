// From Merivo's answers to the application's objects.
#pragma once

#include "backend/terminal_data.h"
#include "data/transaction_response.h"
#include "merivo/messages.h"

namespace kolt {

// All that a success must say: its type, and the references by which the transaction is found again.
ref<ko_transaction_response> merivo_response(int32_t type, const std::string& transaction_id);

// The day and time of `now` in the card's last month, or that month's last day if it has fewer.
ref<ko_timedate> expiry_date_of(const p_mv_card& card, const ko_timedate_values& now);

// Adds the amount, the time, the card and the receipts, each if it can.
void describe(ko_transaction_response& response, const terminal_data& terminal, const p_mv_transaction& transaction,
              const std::optional<p_mv_payment_means>& means) noexcept;

// Of a refusal, or without one of an exchange that has failed.
ref<ko_kolt_error> merivo_error(const std::optional<p_mv_response_error>& refusal);

}  // namespace kolt
