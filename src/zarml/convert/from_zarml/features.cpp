// What the terminal offers, as it tells before the first login.
#include <algorithm>
#include <cerrno>
#include <cstdlib>

#include "core/encoding.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/convert/from_zarml/reading.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

using features = ko_terminal_features;

int32_t flag_of(const std::string& text) { return to_ko_bool(text == "1"); }

int32_t support_of(const std::string& text) {
  return text == "2" ? ko_c_fs_mandatory : text == "1" ? ko_c_fs_supported : ko_c_fs_not_supported;
}

template <const bit_family& Family>
int32_t set_of(const std::string& hexadecimal) {
  char* end = nullptr;
  errno = 0;
  const uint64_t bits = std::strtoull(hexadecimal.c_str(), &end, 16);
  require(errno != ERANGE && end == hexadecimal.c_str() + hexadecimal.size());
  return Family.p2tiv(static_cast<int64_t>(bits));
}

int32_t protocol_level_of(const std::string& text) {
  return p_c_zm_protocol_level.p2tiv(required(decode_whole_decimal(text)));
}

list_of<ko_string> languages_of(std::string_view text) {
  constexpr std::string_view separator = ", ";
  list_of<ko_string> languages = make<ko_list>();
  while (!text.empty()) {
    const std::string_view language = text.substr(0, text.find(separator));
    languages.add(make<ko_string>(std::string(language)));
    text.remove_prefix(std::min(text.size(), language.size() + separator.size()));
  }
  return languages;
}

// A feature that is not reported reads like the empty text; one that is reported again takes the later text.
struct feature_row {
  zm_feature type;
  int32_t features::*field;
  int32_t (*read)(const std::string& text);
};

constexpr feature_row feature_rows[] = {
    {zm_feature_hw_display_cardholder_installed, &features::display_cardholder_installed, flag_of},
    {zm_feature_hw_display_merchant_installed, &features::display_merchant_installed, flag_of},
    {zm_feature_hw_printer_installed, &features::printer_installed, flag_of},
    {zm_feature_hw_setting_display_brightness, &features::display_brightness, flag_of},
    {zm_feature_hw_setting_display_contrast, &features::display_contrast, flag_of},
    {zm_feature_hw_setting_tones_alert, &features::tones_alert, flag_of},
    {zm_feature_hw_setting_tones_keypad, &features::tones_keypad, flag_of},
    {zm_feature_hw_setting_power_mode, &features::power_mode, flag_of},
    {zm_feature_pay_dcc, &features::dcc, flag_of},
    {zm_feature_pay_declined_receipts, &features::declined_receipts, flag_of},
    {zm_feature_pay_partial_approval, &features::partial_approval, flag_of},
    {zm_feature_pay_partial_commit, &features::partial_commit, flag_of},
    {zm_feature_pp_ep2_available, &features::ep2_available, flag_of},
    {zm_feature_pp_ep2_dcc, &features::ep2_dcc, flag_of},
    {zm_feature_pp_ep2_declined_receipts, &features::ep2_declined_receipts, flag_of},
    {zm_feature_pp_ep2_multi_account_selection, &features::ep2_multi_account_selection, flag_of},
    {zm_feature_pp_ep2_multi_contract_selection, &features::ep2_multi_contract_selection, flag_of},
    {zm_feature_pp_ep2_installment, &features::ep2_installment, flag_of},
    {zm_feature_pp_ep2_giftcard, &features::ep2_giftcard, flag_of},
    {zm_feature_pay_account_selection, &features::account_selection, flag_of},
    {zm_feature_pay_mcr, &features::mcr, flag_of},
    {zm_feature_pay_surcharge, &features::surcharge, flag_of},
    {zm_feature_pp_ep2_age_check, &features::ep2_age_check, support_of},
    {zm_feature_pp_ctap_available, &features::ctap_available, flag_of},
    {zm_feature_admin_functions, &features::admin_functions, set_of<p_c_zm_admin_functions>},
    {zm_feature_auto_commit, &features::auto_commit, support_of},
    {zm_feature_auto_shift_management, &features::auto_shift_management, support_of},
    {zm_feature_auto_shutter_management, &features::auto_shutter_management, support_of},
    {zm_feature_request_repetition, &features::request_repetition, flag_of},
    {zm_feature_financial_transactions, &features::financial_transactions, set_of<p_c_zm_financial_transactions>},
    {zm_feature_guides, &features::guides, set_of<p_c_zm_guides>},
    {zm_feature_non_financial_transactions, &features::non_financial_transactions,
     set_of<p_c_zm_non_financial_transactions>},
    {zm_feature_sleep_timer, &features::sleep_timer, flag_of},
    {zm_feature_status_functions, &features::status_functions, set_of<p_c_zm_status_functions>},
    {zm_feature_dialog_functions, &features::dialog_functions, set_of<p_c_zm_dialog_functions>},
    {zm_feature_allow_closed_card_insert, &features::allow_closed_card_insert, flag_of},
    {zm_feature_fast_ntf_mode, &features::fast_ntf_mode, flag_of},
    {zm_feature_persistent_state, &features::persistent_state, flag_of},
    {zm_feature_pp_ep2_referenced_transactions, &features::ep2_referenced_transactions, flag_of},
    {zm_feature_pp_ep2_deferred_authorisation, &features::ep2_deferred_authorisation, flag_of},
    {zm_feature_pp_deferred_authorisation, &features::deferred_authorisation, flag_of},
    {zm_feature_pp_ep2_credential_on_file, &features::ep2_credential_on_file, flag_of},
    {zm_feature_pp_credential_on_file, &features::credential_on_file, flag_of},
    {zm_feature_remote_functions, &features::remote_functions, set_of<p_c_zm_remote_functions>},
    {zm_feature_custom_init_trx_screen, &features::custom_init_trx_screen, flag_of},
    {zm_feature_wake_up_possible, &features::wake_up_possible, flag_of},
    {zm_feature_long_ecr_info_supported, &features::long_ecr_info_supported, flag_of},
    {zm_feature_sw_update_information, &features::sw_update_information, flag_of},
    {zm_feature_third_party_apps, &features::third_party_apps, set_of<p_c_zm_third_party_apps>},
};

// The library sends no logs anywhere, so nothing of the providers is kept.
void check_log_providers(const std::optional<p_zm_log_providers>& wire) {
  for (const p_zm_log_provider& provider : items_of(wire)) {
    if (p_c_zm_log_provider_type.p2t(provider.log_provider_type) == zm_log_provider_koltapi) {
      require(provider.trace_log_act_setup.has_value());
      return;
    }
  }
}

}  // namespace

void read_feature_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const traced scope;
  const auto wire = from_xml<p_zm_response_feature_request>(document);
  check_log_providers(wire.log_providers);

  features offered{};
  list_of<ko_string> languages;
  for (const feature_row& row : feature_rows) offered.*row.field = row.read("");
  for (const p_zm_feature& feature : items_of(wire.features)) {
    const int32_t type = p_c_zm_feature_type.p2tiv(feature.feature_type);
    const std::string& text = required(feature.value);
    if (type == zm_feature_hw_supported_languages) languages = languages_of(text);
    if (type == zm_feature_protocol_level) {
      offered.protocol_level = std::max(offered.protocol_level, protocol_level_of(text));
    }
    for (const feature_row& row : feature_rows) {
      if (row.type == type) offered.*row.field = row.read(text);
    }
  }

  auto terminal_id = make<ko_string>(wire.terminal_id.value_or(""));
  terminal.facts.update([&](terminal_facts& facts) {
    facts.features = offered;
    std::swap(facts.terminal_id, terminal_id);
    std::swap(facts.supported_languages, languages);
  });
}

void read_configuration_changed_notification(terminal_data&, const s_p_xml_node& document) {
  check_log_providers(from_xml<p_zm_notification_configuration_changed>(document).log_providers);
}

}  // namespace kolt
