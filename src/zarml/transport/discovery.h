// How the library and the terminal find each other: a fixed address or one asked for by UDP broadcast, and either side
// may be the one that connects.
#pragma once

#include "core/logger.h"
#include "platform/socket.h"
#include "zarml/transport/address.h"

namespace kolt {

// Waits until there is a line to the terminal. Asking and listening are given up after 30 seconds, connecting when the
// system gives up. Throws `stopped` or a failure.
descriptor open_line(const comm_address& address, logger& log, const event& stop);

}  // namespace kolt
