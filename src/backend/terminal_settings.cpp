#include "backend/terminal_settings.h"

#include <fmt/format.h>

#include <vector>

std::string ko_terminal_settings::to_string() const {
  std::vector<std::string> fields;
  const auto show = [&](const char* name, const auto& value) { fields.push_back(fmt::format("{}={}", name, value)); };
  const auto text = [&](const char* name, const auto& value) { show(name, fmt::format("'{}'", value)); };
  const auto truth = [&](const char* name, ko_bool value) { show(name, kolt::boolean_printf(value)); };
  const auto flags = [&](const char* name, uint32_t value) { show(name, fmt::format("{:#x}", value)); };
  const auto secret = [&](const char* name) { text(name, "****"); };

  text("log_dir", log_dir);
  show("log_retain_file_count", log_retain_file_count);
  show("log_file_count_per_archive", log_file_count_per_archive);
  show("log_retain_archive_count", log_retain_archive_count);
  text("terminal_id", terminal_id);
  show("connection_mode", connection_mode);
  text("connection_ip_string", connection_ip_string);
  show("connection_ip_port", connection_ip_port);
  text("connection_listen_ip_string", connection_listen_ip_string);
  show("connection_listen_ip_port", connection_listen_ip_port);
  text("broadcast_interface", broadcast_interface);
  show("protocol_type", protocol_type);
  truth("connection_listen", connection_listen);
  text("integrator_id", integrator_id);
  flags("guides", guides);
  show("manufacturer_flags", manufacturer_flags);
  truth("fetch_brands", fetch_brands);
  truth("auto_commit", auto_commit);
  truth("auto_shift_management", auto_shift_management);
  truth("auto_shutter_management", auto_shutter_management);
  truth("partial_commit", partial_commit);
  truth("auto_sys_info", auto_sys_info);
  show("card_insertion_timeout", card_insertion_timeout);
  show("card_removal_timeout", card_removal_timeout);
  show("commit_timeout", commit_timeout);
  truth("dcc", dcc);
  truth("partial_approval", partial_approval);
  show("proceed_timeout", proceed_timeout);
  truth("allow_closed_card_insert", allow_closed_card_insert);
  truth("tip_allowed", tip_allowed);
  truth("fast_ntf_mode", fast_ntf_mode);
  show("qrctimeout", qrctimeout);
  show("late_checkin_timeout", late_checkin_timeout);
  show("request_repetition", request_repetition);
  truth("enable_keep_alive", enabled_keep_alive);
  truth("persistent_state", persistent_state);
  show("wakeup_timeout", wakeup_timeout);
  text("merivo_terminal_id", merivo_terminal_id);
  secret("merivo_credentials");
  text("merivo_customer_id", merivo_customer_id);
  text("merivo_base_url", merivo_base_url);
  flags("prefer_omni_channel", prefer_omni_channel);
  secret("omnichannel_api_key");
  secret("omnichannel_api_secret");
  text("omnichannel_host_url", omnichannel_host_url);
  show("omnichannel_host_timeout", omnichannel_host_timeout);
  flags("enabled_hacks", 0);
  return fmt::format("terminal({})", fmt::join(fields, " "));
}
