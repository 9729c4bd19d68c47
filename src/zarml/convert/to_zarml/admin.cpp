// Login, shift and administration.
#include "zarml/protocol/messages/admin.h"

#include "backend/terminal_settings.h"
#include "data/ecr_info.h"
#include "data/print_data.h"
#include "zarml/convert/to_zarml/requests.h"
#include "zarml/convert/to_zarml/values.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

using namespace to_zarml;

// What a terminal assumes unless the login says otherwise, in seconds.
constexpr int32_t usual_timeout = 60;
constexpr int32_t usual_qrc_timeout = 600;
constexpr int32_t usual_late_checkin_timeout = 0;

// The most bytes that a terminal takes in the texts of an ECR info.
constexpr size_t short_text_limit = 30;
constexpr size_t long_text_limit = 90;
constexpr size_t configuration_limit = 255;

bool refuses_persistent_state(const std::optional<ko_terminal_features>& features) {
  return features && features->persistent_state == ko_c_bool_false;
}

// Beside level and guides, only what differs from a terminal's own assumptions is sent.
std::vector<p_zm_protocol_option> protocol_options(const terminal_data& terminal, int32_t third_party_apps) {
  const ko_terminal_settings& settings = *terminal.settings;
  const std::optional<ko_terminal_features> features = terminal.facts.get(&terminal_facts::features);

  std::vector<p_zm_protocol_option> options;
  const auto add = [&options](zm_option type, std::string value) {
    options.push_back({{std::move(value)}, {p_c_zm_option_type.t2p(type)}});
  };
  const auto add_if_off = [&add](zm_option type, ko_bool setting) {
    if (setting == ko_c_bool_false) add(type, "0");
  };
  const auto add_if_on = [&add](zm_option type, ko_bool setting) {
    if (setting == ko_c_bool_true) add(type, "1");
  };
  const auto add_if_unusual = [&add](zm_option type, int32_t setting, int32_t usual) {
    if (setting != usual) add(type, std::to_string(setting));
  };

  const int32_t level = features ? features->protocol_level : ko_c_pl_zarml_2_2;
  if (level == ko_c_pl_undefined) fail(ko_c_rc_api_function_disallowed);
  add(zm_option_protocol_level, std::to_string(p_c_zm_protocol_level.t2p(level)));
  add(zm_option_guides, fmt::format("{:X}", p_c_zm_guides.t2p(settings.guides)));
  const bool cannot_commit = features && features->auto_commit == ko_c_fs_not_supported;
  add_if_off(zm_option_auto_commit, cannot_commit ? ko_c_bool_false : settings.auto_commit);
  add_if_off(zm_option_dcc, settings.dcc);
  if (terminal.has_guide(ko_c_guide_unattended)) {
    add_if_off(zm_option_auto_shift_management, settings.auto_shift_management);
    add_if_off(zm_option_auto_shutter_management, settings.auto_shutter_management);
    add_if_on(zm_option_partial_commit, settings.partial_commit);
  }
  add_if_unusual(zm_option_card_insertion_timeout, settings.card_insertion_timeout, usual_timeout);
  add_if_unusual(zm_option_card_removal_timeout, settings.card_removal_timeout, usual_timeout);
  add_if_unusual(zm_option_commit_timeout, settings.commit_timeout, usual_timeout);
  add_if_on(zm_option_partial_approval, settings.partial_approval);
  if (terminal.has_guide(ko_c_guide_petrol)) {
    add_if_unusual(zm_option_proceed_timeout, settings.proceed_timeout, usual_timeout);
  }
  if (terminal.has_guide(ko_c_guide_gastro)) add_if_off(zm_option_tip, settings.tip_allowed);
  add_if_on(zm_option_allow_closed_card_insert, settings.allow_closed_card_insert);
  if (terminal.has_guide(ko_c_guide_austrian_use_cases)) add_if_on(zm_option_fast_ntf_mode, settings.fast_ntf_mode);
  if (terminal.has_guide(ko_c_guide_value_added_services)) {
    add_if_unusual(zm_option_qrc_timeout, settings.qrctimeout, usual_qrc_timeout);
    add_if_unusual(zm_option_late_checkin_timeout, settings.late_checkin_timeout, usual_late_checkin_timeout);
    if (third_party_apps != 0) {
      add(zm_option_third_party_apps, fmt::format("{:X}", p_c_zm_third_party_apps.t2p(third_party_apps)));
    }
  }
  if (!refuses_persistent_state(features)) add_if_on(zm_option_persistent_state, settings.persistent_state);
  return options;
}

p_zm_print_options print_options_of(const ko_print_option& option) {
  return {.recipient{p_c_zm_recipient.t2p(option.recipient)},
          .print_format{p_c_zm_print_format.t2p(option.print_format)},
          .print_width{option.print_width},
          .print_flags{p_c_zm_print_flag.t2p(option.print_flags)}};
}

// At most `limit` bytes, and never half a UTF-8 character.
std::optional<std::string> cut(const ref<ko_string>& text, size_t limit) {
  if (!text || text->value.size() <= limit) return value_of(text);
  while (limit > 0 && (text->value[limit] & 0xC0) == 0x80) --limit;
  return text->value.substr(0, limit);
}

p_zm_ecr_info ecr_info_of(const ko_ecr_info& info, size_t limit) {
  return {.ecr_info_type{wire_form(p_c_zm_ecr_info_type, info.type)},
          .ecr_info_name{cut(info.name, limit)},
          .ecr_info_manufacturer_name{cut(info.manufacturer_name, limit)},
          .ecr_info_vers{cut(info.version, limit)},
          .ecr_info_serial_number{cut(info.serial_number, limit)},
          .ecr_info_architecture{cut(info.architecture, limit)},
          .remote_ip{cut(info.remote_ip, short_text_limit)},
          .integrator_solution{cut(info.integrator_solution, short_text_limit)},
          .ecr_info_configuration{cut(info.configuration, configuration_limit)}};
}

}  // namespace

p_zm_request_login login_request(const terminal_data& terminal) {
  const traced scope;
  const terminal_properties properties = terminal.properties.get();
  p_zm_request_login login;
  login.pos_id = value_of(properties.pos_id);
  login.integrator_id = value_of(terminal.settings->integrator_id);
  login.manufacturer_flags = terminal.settings->manufacturer_flags;
  set_items(login.print_option_list, convert_each(properties.print_options, print_options_of));
  set_items(login.protocol_option_list, protocol_options(terminal, properties.allowed_third_party_apps));
  return login;
}

// The automatic commit needs no such care: a login can only ever switch it off.
void adjust_login_to_features(p_zm_request_login& login, const terminal_data& terminal) {
  if (!login.protocol_option_list || !refuses_persistent_state(terminal.facts.get(&terminal_facts::features))) return;
  for (p_zm_protocol_option& option : login.protocol_option_list->items) {
    if (p_c_zm_option_type.p2tiv(option.option_type) == zm_option_persistent_state) option.value = "0";
  }
}

zarml_message activate_request(const terminal_data& terminal) {
  return p_zm_request_activate{.usr_id{terminal.properties.get(&terminal_properties::user_id)}};
}

zarml_message system_information_request(const terminal_data& terminal) {
  const traced scope;
  const bool takes_long_texts = terminal.has_feature(&ko_terminal_features::long_ecr_info_supported);
  const size_t limit = takes_long_texts ? long_text_limit : short_text_limit;
  const list_of<ko_ecr_info> ecr_data = terminal.properties.read(
      [](const terminal_properties& properties) { return properties.ecr_data.shallow_copy(); });
  require(ecr_data.get());
  p_zm_request_system_information request;
  set_items(request.ecr_data, convert_each(ecr_data, [limit](const auto& info) { return ecr_info_of(info, limit); }));
  return request;
}

zarml_message change_settings_request(const map_of<ko_integer, ko_string>& settings) {
  const traced scope;
  require(settings.get());
  p_zm_request_change_settings request;
  request.settings_list.emplace().items = keyed_texts<p_zm_setting>(settings, p_c_zm_setting_type);
  return request;
}

zarml_message counter_request(int32_t counter_type) {
  return p_zm_request_counter_request{.counter_type{p_c_zm_counter_type.t2p(counter_type)}};
}

zarml_message receipt_request(int32_t receipt_request_type) {
  return p_zm_request_receipt_request{.receipt_request_type{p_c_zm_receipt_request_type.t2p(receipt_request_type)}};
}

zarml_message device_maintenance_request(int32_t maintenance_type) {
  return p_zm_request_device_maintenance{.maintenance_type{p_c_zm_maintenance_type.t2p(maintenance_type)}};
}

zarml_message change_language_notification(const ref<ko_string>& language) {
  return p_zm_notification_change_language{.language{required_object(language).value}};
}

}  // namespace kolt
