// Makes a terminal object, with the backend that its settings call for.
#pragma once

#include "terminal/terminal.h"

namespace kolt {

// Refuses settings that lack the address for their connection mode. Nothing is connected yet.
ref<ko_terminal> terminal_create(const ko_terminal_settings& settings);

}  // namespace kolt
