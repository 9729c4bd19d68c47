// The date and the time of day, for receipts and for the wire. Time limits are on clock.h. Any thread.
#pragma once

#include <koltapi/values.h>

namespace kolt {

// In the machine's time zone.
ko_timedate_values local_time_now();

}  // namespace kolt
