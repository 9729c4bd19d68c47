// The way into the wing of the Nubrel gateway.
#pragma once

#include "backend/backend.h"
#include "gateway/http.h"

namespace kolt {

// For settings that have Nubrel's key and secret. Refuses a URL or a key that cannot be sent.
std::shared_ptr<backend> backend_nubrel_create(std::shared_ptr<terminal_data> terminal,
                                               std::shared_ptr<const http_client> client);

}  // namespace kolt
