#include "backend/terminal_data.h"

#include "backend/terminal_settings.h"
#include "data/error.h"
#include "data/terminal_information.h"
#include "texts/translations.h"

namespace kolt {
namespace {

ref<ko_terminal_status> disconnected_terminal_status() {
  auto status = make<ko_terminal_status>();
  status->connection_status = ko_c_cs_disconnected;
  status->management_status = ko_c_ms_closed;
  status->card_reader_status = ko_c_crs_card_reader_empty;
  status->transaction_status = ko_c_ts_idle;
  status->receipt_information = status->sw_update_available = ko_c_bool_false;
  return status;
}

}  // namespace

terminal_data::terminal_data(ko_terminal* owner)
    : handle(owner), notices(owner), disconnected_status_(disconnected_terminal_status()) {
  set_disconnected_status();
}

std::string terminal_data::language() const {
  const ref<ko_config_data> config = facts.get(&terminal_facts::config_data);
  return config && config->language ? config->language->value : "";
}

bool terminal_data::has_guide(int32_t any_of) const { return (settings->guides & any_of) != 0; }

bool terminal_data::has_feature(ko_bool ko_terminal_features::*feature) const {
  const std::optional<ko_terminal_features> features = facts.get(&terminal_facts::features);
  return features && (*features).*feature == ko_c_bool_true;
}

ref<ko_kolt_error> terminal_data::make_error(int32_t code) const {
  auto error = make<ko_kolt_error>();
  error->result_code = code;
  if (const auto message = get_error_message_or_null(code, language())) {
    error->error_message = error->localized_message = make<ko_string>(*message);
  }
  return error;
}

outcome terminal_data::failed(int32_t code) const noexcept {
  outcome ending{code};
  attempt([&] { ending.error = make_error(code); });
  return ending;
}

outcome terminal_data::refused(int32_t code, ko_trace_point at) const noexcept {
  log->guard([&] { fail(code, at); }, at);
  return failed(code);
}

void terminal_data::set_disconnected_status() noexcept {
  facts.update([&](terminal_facts& known) { known.terminal_status = disconnected_status_; });
}

}  // namespace kolt
