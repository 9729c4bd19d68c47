// Which peer a transaction is for, as its data says.
#pragma once

#include "backend/terminal_settings.h"
#include "data/transaction_data.h"

namespace kolt {

// In the order in which a balance asks them.
enum class peer { terminal, merivo, nubrel };
constexpr size_t peer_count = 3;

// Beside a terminal, a gateway is there when its credentials are, even empty ones.
bool has_peer(const ko_terminal_settings& settings, peer which);

// `data` may be null. Refuses a malformed reference or payment id, and a Nubrel payment that cannot be reached.
peer routing_logic_route_transaction(const ko_terminal_settings& settings, int32_t type,
                                     const ko_transaction_data* data);

}  // namespace kolt
