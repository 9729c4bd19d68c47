// Where the terminal is, or how to find out: what the transport needs of a terminal's settings.
#pragma once

#include <koltapi/terminal_settings.h>

#include <cstdint>
#include <string>

namespace kolt {

struct comm_address {
  int32_t connection_mode = ko_c_cm_broadcast;
  std::string terminal_id;
  std::string ip;  // Fixed: the terminal's. By broadcast: the local one to broadcast from, empty for any.
  int32_t port = 0;
  bool listen = false;    // The terminal connects to the library.
  std::string listen_ip;  // Empty for any.
  int32_t listen_port = 0;

  // Given by the protocol; tests change them to stay on loopback.
  std::string broadcast_ip = "255.255.255.255";
  int32_t broadcast_port = 33334;
  int32_t broadcast_source_port = 33335;
};

}  // namespace kolt
