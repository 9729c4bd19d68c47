/*
 * Asks Linux for the thread's number and holds stdio's own lock on stdout.
 */
#include "platform/system.h"

#include <unistd.h>

#include <cstdio>

namespace kolt {

int32_t current_thread_id() { return gettid(); }

console_lock::console_lock() { flockfile(stdout); }
console_lock::~console_lock() { funlockfile(stdout); }

}  // namespace kolt
