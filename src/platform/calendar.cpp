/*
 * Splits the system's current time into local calendar fields.
 */
#include "platform/calendar.h"

#include <time.h>

#include "core/failure.h"

namespace kolt {

ko_timedate_values local_time_now() {
  const time_t now = time(nullptr);
  tm local;
  require(localtime_r(&now, &local));
  // tm_year counts from 1900: 125 is 2025.
  return {local.tm_year + 1900, local.tm_mon, local.tm_mday, local.tm_hour, local.tm_min, local.tm_sec};
}

}  // namespace kolt
