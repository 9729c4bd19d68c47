// The receipts of a refund through Nubrel, which sends none of its own.
#pragma once

#include "backend/terminal_data.h"
#include "data/transaction_response.h"

namespace kolt {

// From as much as the response has.
ref<ko_print_data> refund_receipts(const terminal_data& terminal, const ko_transaction_response& response,
                                   const std::string& original_payment_id);

}  // namespace kolt
