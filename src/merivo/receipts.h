// The receipts of what is done at Merivo, which sends none of its own.
#pragma once

#include "backend/terminal_data.h"
#include "data/transaction_response.h"

namespace kolt {

// From as much as the response has.
ref<ko_print_data> transaction_receipts(const terminal_data& terminal, const ko_transaction_response& response,
                                        const std::string& transaction_id);

// The merchant's receipt of a balance, an activate or a deactivate.
ref<ko_print_data> shift_receipt(const terminal_data& terminal, ko_c_request_kind kind);

}  // namespace kolt
