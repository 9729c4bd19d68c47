// The way into the wing of the Merivo gateway.
#pragma once

#include "backend/backend.h"
#include "gateway/http.h"

namespace kolt {

// For settings that have Merivo's terminal id, credentials and customer id. Refuses a URL or credentials that cannot be
// sent.
std::shared_ptr<backend> backend_merivo_create(std::shared_ptr<terminal_data> terminal,
                                               std::shared_ptr<const http_client> client);

}  // namespace kolt
