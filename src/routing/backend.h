// A payment terminal and the gateways beside it, behind one terminal object.
#pragma once

#include "backend/backend.h"

namespace kolt {

std::shared_ptr<backend> backend_routing_create(std::shared_ptr<terminal_data> terminal);

}  // namespace kolt
