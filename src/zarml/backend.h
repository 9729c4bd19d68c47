// The way into the payment terminal's wing.
#pragma once

#include "backend/backend.h"

namespace kolt {

std::shared_ptr<backend> backend_zarml_create(std::shared_ptr<terminal_data> terminal);

}  // namespace kolt
