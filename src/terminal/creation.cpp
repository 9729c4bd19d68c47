/*
 * Builds a terminal object and picks its backend by the settings. The object comes first, because
 * the backend is made from the data it owns. Then the address is checked, and backend_for chooses
 * the plain terminal backend, the routing one that adds gateways, or a single gateway when the
 * connection mode is gateway.
 */
#include "terminal/creation.h"

#include "backend/terminal_settings.h"
#include "core/build_info.h"
#include "merivo/backend.h"
#include "nubrel/backend.h"
#include "routing/backend.h"
#include "zarml/backend.h"

namespace kolt {
namespace {

// Null and empty texts both count as not set, whereas has_peer accepts empty ones.
bool all_set(const auto&... texts) { return ((texts && !texts->value.empty()) && ...); }

bool has_address(const ko_terminal_settings& settings) {
  switch (settings.connection_mode) {
    case ko_c_cm_broadcast:
      return all_set(settings.terminal_id);
    case ko_c_cm_fixed_ip:
      // The direction decides which address is needed: the one to listen on, or the one to connect
      // to.
      return all_set(settings.connection_listen == ko_c_bool_true ? settings.connection_listen_ip_string
                                                                  : settings.connection_ip_string);
    default:
      return true;
  }
}

std::shared_ptr<backend> backend_for(const std::shared_ptr<terminal_data>& terminal) {
  const ko_terminal_settings& settings = *terminal->settings;
  const bool merivo = all_set(settings.merivo_terminal_id, settings.merivo_credentials, settings.merivo_customer_id);
  const bool nubrel =
      all_set(settings.omnichannel_api_key, settings.omnichannel_api_secret, settings.omnichannel_host_url);
  g_logger.info("useMerivo={} useOmnichannel={}", to_ko_bool(merivo), to_ko_bool(nubrel));

  // Routing is put in between when at least one gateway is fully set up; otherwise the terminal's
  // backend is used directly.
  if (settings.connection_mode != ko_c_cm_gateway) {
    return merivo || nubrel ? backend_routing_create(terminal) : backend_zarml_create(terminal);
  }
  // Gateway mode has no terminal to fall back on, so one gateway must be complete. Merivo wins
  // when both are.
  require(merivo || nubrel);
  if (!merivo) return backend_nubrel_create(terminal, https_client());
  terminal->facts.update([&](terminal_facts& facts) { facts.terminal_id = settings.merivo_terminal_id; });
  return backend_merivo_create(terminal, https_client());
}

}  // namespace

ref<ko_terminal> terminal_create(const ko_terminal_settings& settings) {
  const traced scope;
  g_logger.info("KoltApiBuildInfo: Version='{}' Date='{}'", v_build_info_version, v_build_info_date);
  if (g_logger.wants(ko_c_ll_info)) g_logger.info("settings={}", settings.to_string());

  auto terminal = make<ko_terminal>(settings);
  // A failure from here on releases a terminal that has no backend yet, which its destructor
  // allows for.
  require(has_address(settings));
  terminal->backend = backend_for(terminal->data);
  return terminal;
}

}  // namespace kolt
