// How the library and the terminal find each other: a fixed address or one asked for by UDP broadcast, and either side
// may be the one that connects.
#pragma once

#include <functional>

#include "core/logger.h"
#include "platform/socket.h"
#include "zarml/transport/address.h"

namespace kolt {

// The listening socket belongs to the caller, who alone can free its port without waiting for this thread.
using listen_function = std::function<const descriptor&(const socket_address&)>;

// Waits until there is a line to the terminal. Asking and listening are given up after 30 seconds, connecting when the
// system gives up. Throws `stopped` or a failure.
descriptor open_line(const comm_address& address, logger& log, const event& stop, const listen_function& listen);

}  // namespace kolt
