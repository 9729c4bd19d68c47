#include "backend/terminal_settings.h"

#include <algorithm>

#include "api/api.h"

using namespace kolt;

namespace {

constexpr int32_t shortest_omnichannel_timeout = 10;

// As set_if and set, but read-only settings refuse every value.
template <class Field, class Value>
int32_t change_if(bool acceptable, ko_terminal_settings* self, Field ko_terminal_settings::*field, Value value,
                  const ko_trace_point& at = here()) {
  const auto store = [&] {
    require(acceptable && !checked(self, at).read_only, at);
    self->*field = accept<Field>(value, at);
  };
  return guard(store, at);
}

template <class Field, class Value>
int32_t change(ko_terminal_settings* self, Field ko_terminal_settings::*field, Value value,
               const ko_trace_point& at = here()) {
  return change_if(true, self, field, value, at);
}

}  // namespace

int32_t ko_terminal_settings_create(ko_terminal_settings** out) { return create(out); }

int32_t ko_terminal_settings_get_connection_mode(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::connection_mode, out); }
int32_t ko_terminal_settings_set_connection_mode(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::connection_mode, value); }
int32_t ko_terminal_settings_get_terminal_id(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::terminal_id, out); }
int32_t ko_terminal_settings_set_terminal_id(ko_terminal_settings* self, ko_string* value) { return change_if(value != nullptr, self, &ko_terminal_settings::terminal_id, value); }
int32_t ko_terminal_settings_get_connection_ip_string(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::connection_ip_string, out); }
int32_t ko_terminal_settings_set_connection_ip_string(ko_terminal_settings* self, ko_string* value) { return change_if(value != nullptr, self, &ko_terminal_settings::connection_ip_string, value); }
int32_t ko_terminal_settings_get_connection_ip_port(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::connection_ip_port, out); }
int32_t ko_terminal_settings_set_connection_ip_port(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::connection_ip_port, value); }
int32_t ko_terminal_settings_get_connection_listen(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::connection_listen, out); }
int32_t ko_terminal_settings_set_connection_listen(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::connection_listen, value); }
int32_t ko_terminal_settings_get_connection_listen_ip_string(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::connection_listen_ip_string, out); }
int32_t ko_terminal_settings_set_connection_listen_ip_string(ko_terminal_settings* self, ko_string* value) { return change_if(value != nullptr, self, &ko_terminal_settings::connection_listen_ip_string, value); }
int32_t ko_terminal_settings_get_connection_listen_ip_port(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::connection_listen_ip_port, out); }
int32_t ko_terminal_settings_set_connection_listen_ip_port(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::connection_listen_ip_port, value); }
int32_t ko_terminal_settings_is_enabled_keep_alive(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::enabled_keep_alive, out); }
int32_t ko_terminal_settings_set_enabled_keep_alive(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::enabled_keep_alive, value); }
int32_t ko_terminal_settings_get_request_repetition(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::request_repetition, out); }
int32_t ko_terminal_settings_set_request_repetition(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::request_repetition, value); }
int32_t ko_terminal_settings_get_wakeup_timeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::wakeup_timeout, out); }
int32_t ko_terminal_settings_set_wakeup_timeout(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::wakeup_timeout, value); }

int32_t ko_terminal_settings_get_integrator_id(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::integrator_id, out); }
int32_t ko_terminal_settings_set_integrator_id(ko_terminal_settings* self, ko_string* value) { return change_if(value != nullptr, self, &ko_terminal_settings::integrator_id, value); }
int32_t ko_terminal_settings_get_guides(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::guides, out); }
int32_t ko_terminal_settings_set_guides(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::guides, value); }
int32_t ko_terminal_settings_get_manufacturer_flags(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::manufacturer_flags, out); }
int32_t ko_terminal_settings_set_manufacturer_flags(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::manufacturer_flags, value); }
int32_t ko_terminal_settings_is_fetch_brands(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::fetch_brands, out); }
int32_t ko_terminal_settings_set_fetch_brands(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::fetch_brands, value); }
int32_t ko_terminal_settings_is_auto_sys_info(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::auto_sys_info, out); }
int32_t ko_terminal_settings_set_auto_sys_info(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::auto_sys_info, value); }
int32_t ko_terminal_settings_get_persistent_state(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::persistent_state, out); }
int32_t ko_terminal_settings_set_persistent_state(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::persistent_state, value); }
int32_t ko_terminal_settings_is_auto_shift_management(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::auto_shift_management, out); }
int32_t ko_terminal_settings_set_auto_shift_management(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::auto_shift_management, value); }
int32_t ko_terminal_settings_is_fast_ntf_mode(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::fast_ntf_mode, out); }
int32_t ko_terminal_settings_set_fast_ntf_mode(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::fast_ntf_mode, value); }

int32_t ko_terminal_settings_is_auto_commit(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::auto_commit, out); }
int32_t ko_terminal_settings_set_auto_commit(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::auto_commit, value); }
int32_t ko_terminal_settings_is_partial_commit(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::partial_commit, out); }
int32_t ko_terminal_settings_set_partial_commit(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::partial_commit, value); }
int32_t ko_terminal_settings_is_partial_approval(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::partial_approval, out); }
int32_t ko_terminal_settings_set_partial_approval(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::partial_approval, value); }
int32_t ko_terminal_settings_is_dcc(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::dcc, out); }
int32_t ko_terminal_settings_set_dcc(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::dcc, value); }
int32_t ko_terminal_settings_is_tip_allowed(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::tip_allowed, out); }
int32_t ko_terminal_settings_set_tip_allowed(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::tip_allowed, value); }
int32_t ko_terminal_settings_get_commit_timeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::commit_timeout, out); }
int32_t ko_terminal_settings_set_commit_timeout(ko_terminal_settings* self, int32_t value) { return change_if(value >= 0, self, &ko_terminal_settings::commit_timeout, value); }
int32_t ko_terminal_settings_get_proceed_timeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::proceed_timeout, out); }
int32_t ko_terminal_settings_set_proceed_timeout(ko_terminal_settings* self, int32_t value) { return change_if(value >= 0, self, &ko_terminal_settings::proceed_timeout, value); }
int32_t ko_terminal_settings_get_qrctimeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::qrctimeout, out); }
int32_t ko_terminal_settings_set_qrctimeout(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::qrctimeout, value); }
int32_t ko_terminal_settings_get_late_checkin_timeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::late_checkin_timeout, out); }
int32_t ko_terminal_settings_set_late_checkin_timeout(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::late_checkin_timeout, value); }

int32_t ko_terminal_settings_is_auto_shutter_management(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::auto_shutter_management, out); }
int32_t ko_terminal_settings_set_auto_shutter_management(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::auto_shutter_management, value); }
int32_t ko_terminal_settings_is_allow_closed_card_insert(ko_terminal_settings* self, ko_bool* out) { return get(self, &ko_terminal_settings::allow_closed_card_insert, out); }
int32_t ko_terminal_settings_set_allow_closed_card_insert(ko_terminal_settings* self, ko_bool value) { return change(self, &ko_terminal_settings::allow_closed_card_insert, value); }
int32_t ko_terminal_settings_get_card_insertion_timeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::card_insertion_timeout, out); }
int32_t ko_terminal_settings_set_card_insertion_timeout(ko_terminal_settings* self, int32_t value) { return change_if(value >= 0, self, &ko_terminal_settings::card_insertion_timeout, value); }
int32_t ko_terminal_settings_get_card_removal_timeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::card_removal_timeout, out); }
int32_t ko_terminal_settings_set_card_removal_timeout(ko_terminal_settings* self, int32_t value) { return change_if(value >= 0, self, &ko_terminal_settings::card_removal_timeout, value); }

int32_t ko_terminal_settings_get_merivo_terminal_id(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::merivo_terminal_id, out); }
int32_t ko_terminal_settings_set_merivo_terminal_id(ko_terminal_settings* self, ko_string* value) { return change(self, &ko_terminal_settings::merivo_terminal_id, value); }
int32_t ko_terminal_settings_get_merivo_credentials(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::merivo_credentials, out); }
int32_t ko_terminal_settings_set_merivo_credentials(ko_terminal_settings* self, ko_string* value) { return change(self, &ko_terminal_settings::merivo_credentials, value); }
int32_t ko_terminal_settings_get_merivo_customer_id(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::merivo_customer_id, out); }
int32_t ko_terminal_settings_set_merivo_customer_id(ko_terminal_settings* self, ko_string* value) { return change(self, &ko_terminal_settings::merivo_customer_id, value); }
int32_t ko_terminal_settings_get_merivo_base_url(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::merivo_base_url, out); }
int32_t ko_terminal_settings_set_merivo_base_url(ko_terminal_settings* self, ko_string* value) { return change(self, &ko_terminal_settings::merivo_base_url, value); }
int32_t ko_terminal_settings_get_omnichannel_api_key(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::omnichannel_api_key, out); }
int32_t ko_terminal_settings_set_omnichannel_api_key(ko_terminal_settings* self, ko_string* value) { return change(self, &ko_terminal_settings::omnichannel_api_key, value); }
int32_t ko_terminal_settings_get_omnichannel_api_secret(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::omnichannel_api_secret, out); }
int32_t ko_terminal_settings_set_omnichannel_api_secret(ko_terminal_settings* self, ko_string* value) { return change(self, &ko_terminal_settings::omnichannel_api_secret, value); }
int32_t ko_terminal_settings_get_omnichannel_host_url(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::omnichannel_host_url, out); }
int32_t ko_terminal_settings_set_omnichannel_host_url(ko_terminal_settings* self, ko_string* value) { return change(self, &ko_terminal_settings::omnichannel_host_url, value); }
int32_t ko_terminal_settings_get_omnichannel_host_timeout(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::omnichannel_host_timeout, out); }
int32_t ko_terminal_settings_set_omnichannel_host_timeout(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::omnichannel_host_timeout, std::max(value, shortest_omnichannel_timeout)); }
int32_t ko_terminal_settings_get_prefer_omni_channel(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::prefer_omni_channel, out); }
int32_t ko_terminal_settings_set_prefer_omni_channel(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::prefer_omni_channel, value); }

int32_t ko_terminal_settings_get_log_dir(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::log_dir, out); }
int32_t ko_terminal_settings_set_log_dir(ko_terminal_settings* self, ko_string* value) { return change_if(value != nullptr, self, &ko_terminal_settings::log_dir, value); }
int32_t ko_terminal_settings_get_log_retain_file_count(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::log_retain_file_count, out); }
int32_t ko_terminal_settings_set_log_retain_file_count(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::log_retain_file_count, value); }
int32_t ko_terminal_settings_get_log_file_count_per_archive(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::log_file_count_per_archive, out); }
int32_t ko_terminal_settings_set_log_file_count_per_archive(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::log_file_count_per_archive, value); }
int32_t ko_terminal_settings_get_log_retain_archive_count(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::log_retain_archive_count, out); }
int32_t ko_terminal_settings_set_log_retain_archive_count(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::log_retain_archive_count, value); }
int32_t ko_terminal_settings_get_broadcast_interface(ko_terminal_settings* self, ko_string** out) { return get(self, &ko_terminal_settings::broadcast_interface, out); }
int32_t ko_terminal_settings_set_broadcast_interface(ko_terminal_settings* self, ko_string* value) { return change_if(value != nullptr, self, &ko_terminal_settings::broadcast_interface, value); }
int32_t ko_terminal_settings_get_protocol_type(ko_terminal_settings* self, int32_t* out) { return get(self, &ko_terminal_settings::protocol_type, out); }
int32_t ko_terminal_settings_set_protocol_type(ko_terminal_settings* self, int32_t value) { return change(self, &ko_terminal_settings::protocol_type, value); }
