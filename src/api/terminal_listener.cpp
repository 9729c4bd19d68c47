#include "backend/terminal_listener.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_terminal_listener_create(ko_terminal_listener** out, const ko_terminal_listener_record* record) {
  return guard_logged([&] {
    require(record);
    give(out, make<ko_terminal_listener>(*record));
  });
}
