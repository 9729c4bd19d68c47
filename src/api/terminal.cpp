#include <algorithm>
#include <array>

#include "api/gate.h"
#include "backend/terminal_listener.h"
#include "backend/terminal_settings.h"
#include "core/build_info.h"
#include "data/ecr_info.h"
#include "data/print_data.h"
#include "data/terminal_information.h"
#include "data/transaction_data.h"
#include "data/transaction_request.h"
#include "receipt/formatter.h"
#include "terminal/creation.h"

using namespace kolt;

namespace {

// Unlike a data object's getter, a terminal's hands out references: another thread may replace the value at any time.
template <class Field, class Value>
void hand_out(Value* out, const Field& value, const ko_trace_point& at) {
  if constexpr (reference<Field>) {
    give(out, value, at);
  } else {
    output(out, at) = value;
  }
}

template <class Field, class Value>
int32_t get_property(ko_terminal* self, Field terminal_properties::*field, Value* out,
                     const ko_trace_point& at = here()) {
  return guard([&] { hand_out(out, hold_usable(self, at)->data->properties.get(field), at); }, at);
}

template <class Field, class Value>
int32_t get_fact(ko_terminal* self, Field terminal_facts::*field, Value* out, const ko_trace_point& at = here()) {
  return guard_logged([&] { hand_out(out, hold_usable(self, at)->data->facts.get(field), at); }, at);
}

template <class Field, class Value>
void store(ko_terminal* self, Field terminal_properties::*field, Value value, const ko_trace_point& at = here()) {
  const ref<ko_terminal> terminal = hold_usable(self, at);
  Field accepted = accept<Field>(value, at);
  // Swapped, so that the old object ends outside the lock.
  terminal->data->properties.update([&](terminal_properties& properties) { std::swap(properties.*field, accepted); });
}

template <class Field, class Value>
int32_t set_property(ko_terminal* self, Field terminal_properties::*field, Value value,
                     const ko_trace_point& at = here()) {
  return guard([&] { store(self, field, value, at); }, at);
}

// As set_property, but null is refused.
template <class Field, class Value>
int32_t set_required(ko_terminal* self, Field terminal_properties::*field, Value* value,
                     const ko_trace_point& at = here()) {
  const auto change = [&] {
    require(value, at);
    store(self, field, value, at);
  };
  return guard(change, at);
}

int32_t ask(ko_terminal* self, bool (*question)(const terminal_data&), ko_bool* out,
            const ko_trace_point& at = here()) {
  const auto answer = [&](ko_terminal& terminal) { output(out, at) = to_ko_bool(question(*terminal.data)); };
  return with_terminal(self, answer, at);
}

bool can_dcc(const terminal_data& terminal) {
  if (terminal.settings->dcc != ko_c_bool_true) return false;
  return terminal.has_feature(&ko_terminal_features::dcc) || terminal.has_feature(&ko_terminal_features::ep2_dcc);
}

bool can_declined_receipts(const terminal_data& terminal) {
  return terminal.has_feature(&ko_terminal_features::declined_receipts) ||
         terminal.has_feature(&ko_terminal_features::ep2_declined_receipts);
}

bool can_multi_account_selection(const terminal_data& terminal) {
  return terminal.has_feature(&ko_terminal_features::ep2_multi_account_selection);
}

bool has_sw_update(const terminal_data& terminal) {
  const ref<ko_terminal_status> status = terminal.facts.get(&terminal_facts::terminal_status);
  return status && status->sw_update_available == ko_c_bool_true;
}

// In the order of ko_c_item_textcode. Prompt numbers count from 1.
constexpr std::array prompts = {
    "Enter Mileage + OK",
    "Enter your car number + OK",
    "Enter drivercode + OK",
    "Enter fleet ID + OK",
    "Enter additional information + OK",
    "Enter employee no + OK",
    "Enter cost center + OK",
    "Enter project no + OK",
    "Enter license plate + OK",
    "Enter reference no + OK",
};

int32_t prompt_of(int32_t textcode) {
  return textcode >= ko_c_itc_mileage && textcode <= ko_c_itc_reference_number ? textcode - ko_c_itc_mileage + 1 : 0;
}

const char* text_of(int32_t prompt) { return prompt >= 1 && prompt <= std::ssize(prompts) ? prompts[prompt - 1] : ""; }

// The text is "kind:acquirer:format:reference"; kind and acquirer are not examined.
ref<ko_string> to_legacy(const ref<ko_string>& given) {
  constexpr std::string_view long_format = ":4:";
  constexpr size_t dropped = 16, longest_legacy = 11;

  const std::string_view text = given->value;
  const auto colons = std::ranges::count(text, ':');
  require(colons < 5);
  if (colons != 3) return given;

  const size_t start = text.rfind(':') + 1;
  const std::string_view head = text.substr(0, start), tail = text.substr(start);
  if (!head.ends_with(long_format) || tail.size() <= dropped || tail.size() > dropped + longest_legacy) return given;
  return make<ko_string>(fmt::format("{}:1:{}", head.substr(0, start - long_format.size()), tail.substr(dropped)));
}

}  // namespace

int32_t ko_terminal_create(ko_terminal** out, ko_terminal_settings* settings) {
  return guard_logged([&] {
    require(out);
    give(out, terminal_create(checked(settings)));
  });
}

int32_t ko_terminal_dispose(ko_terminal* self) {
  g_logger.entering();
  return guard([&, at = here()] {
    const ref<ko_terminal> terminal = hold_usable(self, at);
    terminal->dispose();
    terminal->data->log->exiting({}, at);
  });
}

const char* ko_terminal_get_kolt_api_version() { return v_build_info_version; }

int32_t ko_terminal_add_listener(ko_terminal* self, ko_terminal_listener* listener) {
  return with_terminal(self, [&, at = here()](ko_terminal& terminal) {
    terminal.data->notices.add_listener(hold(listener, at));
    terminal.data->log->exiting({}, at);
  });
}

int32_t ko_terminal_remove_listener(ko_terminal* self, ko_terminal_listener* listener) {
  return with_terminal_logged(
      self, [&](ko_terminal& terminal) { terminal.data->notices.remove_listener(hold(listener).get()); });
}

int32_t ko_terminal_set_custom_logger(ko_terminal* self, ko_log_publish publish, void* context) {
  return with_terminal(self, [&](ko_terminal& terminal) { terminal.data->log->set_publisher(publish, context); });
}

int32_t ko_terminal_get_settings(ko_terminal* self, ko_terminal_settings** out) {
  return guard([&] { give(out, hold_usable(self)->data->settings); });
}

int32_t ko_terminal_get_pos_id(ko_terminal* self, ko_string** out) { return get_property(self, &terminal_properties::pos_id, out); }
int32_t ko_terminal_set_pos_id(ko_terminal* self, ko_string* value) { return set_required(self, &terminal_properties::pos_id, value); }
int32_t ko_terminal_get_user_id(ko_terminal* self, int32_t* out) { return get_property(self, &terminal_properties::user_id, out); }
int32_t ko_terminal_set_user_id(ko_terminal* self, int32_t value) { return set_property(self, &terminal_properties::user_id, value); }
int32_t ko_terminal_get_ecr_data(ko_terminal* self, ko_list** out) { return get_property(self, &terminal_properties::ecr_data, out); }
int32_t ko_terminal_set_ecr_data(ko_terminal* self, ko_list* value) { return set_required(self, &terminal_properties::ecr_data, value); }
int32_t ko_terminal_get_print_options(ko_terminal* self, ko_list** out) { return get_property(self, &terminal_properties::print_options, out); }
int32_t ko_terminal_set_print_options(ko_terminal* self, ko_list* value) { return set_required(self, &terminal_properties::print_options, value); }
int32_t ko_terminal_get_allowed_third_party_apps(ko_terminal* self, int32_t* out) { return get_property(self, &terminal_properties::allowed_third_party_apps, out); }
int32_t ko_terminal_set_allowed_third_party_apps(ko_terminal* self, int32_t value) { return set_property(self, &terminal_properties::allowed_third_party_apps, value); }
int32_t ko_terminal_get_merchant_options(ko_terminal* self, ko_list** out) { return get_property(self, &terminal_properties::merchant_options, out); }
int32_t ko_terminal_set_merchant_options(ko_terminal* self, ko_list* value) { return set_required(self, &terminal_properties::merchant_options, value); }
int32_t ko_terminal_get_customer_data(ko_terminal* self, ko_map** out) { return get_property(self, &terminal_properties::customer_data, out); }
int32_t ko_terminal_set_customer_data(ko_terminal* self, ko_map* value) { return set_required(self, &terminal_properties::customer_data, value); }
int32_t ko_terminal_get_transaction_data(ko_terminal* self, ko_transaction_data** out) { return get_property(self, &terminal_properties::transaction_data, out); }
int32_t ko_terminal_set_transaction_data(ko_terminal* self, ko_transaction_data* value) { return set_property(self, &terminal_properties::transaction_data, value); }
int32_t ko_terminal_get_receipt_formatter(ko_terminal* self, ko_receipt_formatter** out) { return get_property(self, &terminal_properties::receipt_formatter, out); }

int32_t ko_terminal_set_receipt_formatter(ko_terminal* self, ko_receipt_formatter* value) {
  return guard_logged([&] { store(self, &terminal_properties::receipt_formatter, value); });
}

int32_t ko_terminal_add_ecr_data(ko_terminal* self, ko_ecr_info* info) {
  return with_terminal_logged(self, [&](ko_terminal& terminal) {
    require(!terminal.disposed);
    const ref<ko_ecr_info> added = hold(info);
    std::vector<ref<ko_ecr_info>> entries;  // Out here, so that the replaced one ends outside the lock.
    terminal.data->properties.update([&](terminal_properties& properties) {
      const list_of<ko_ecr_info>& list = properties.ecr_data;
      require(!list->read_only);
      entries = list.elements();
      const auto replaced = std::ranges::find(entries, added->type, &ko_ecr_info::type);
      list->items.push_back(added);  // First, because it can fail.
      if (replaced != entries.end()) list->items.erase(list->items.begin() + (replaced - entries.begin()));
    });
  });
}

int32_t ko_terminal_get_terminal_id(ko_terminal* self, ko_string** out) { return get_fact(self, &terminal_facts::terminal_id, out); }
int32_t ko_terminal_get_terminal_status(ko_terminal* self, ko_terminal_status** out) { return get_fact(self, &terminal_facts::terminal_status, out); }
int32_t ko_terminal_get_brands(ko_terminal* self, ko_list** out) { return get_fact(self, &terminal_facts::brands, out); }
int32_t ko_terminal_get_config_data(ko_terminal* self, ko_config_data** out) { return get_fact(self, &terminal_facts::config_data, out); }
int32_t ko_terminal_get_supported_languages(ko_terminal* self, ko_list** out) { return get_fact(self, &terminal_facts::supported_languages, out); }
int32_t ko_terminal_get_act_seq_counter(ko_terminal* self, uint32_t* out) { return get_fact(self, &terminal_facts::act_seq_counter, out); }

int32_t ko_terminal_get_features(ko_terminal* self, ko_terminal_features* features, ko_bool* known) {
  return guard_logged([&] {
    const std::optional<ko_terminal_features> reported = hold_usable(self)->data->facts.get(&terminal_facts::features);
    output(known) = to_ko_bool(reported.has_value());
    if (reported && features) *features = *reported;
  });
}

int32_t ko_terminal_can_dcc(ko_terminal* self, ko_bool* out) { return ask(self, can_dcc, out); }
int32_t ko_terminal_can_declined_receipts(ko_terminal* self, ko_bool* out) { return ask(self, can_declined_receipts, out); }
int32_t ko_terminal_can_multi_account_selection(ko_terminal* self, ko_bool* out) { return ask(self, can_multi_account_selection, out); }
int32_t ko_terminal_has_sw_update(ko_terminal* self, ko_bool* out) { return ask(self, has_sw_update, out); }

int32_t ko_terminal_get_item_textcode(ko_terminal* self, int32_t textcode, int32_t* out) {
  return with_terminal(self, [&](ko_terminal&) { output(out) = prompt_of(textcode); });
}

int32_t ko_terminal_get_item_textcode_description(ko_terminal* self, int32_t prompt, const char** out) {
  return with_terminal(self, [&](ko_terminal&) { output(out) = text_of(prompt); });
}

int32_t ko_terminal_convert_zarn_trans_ref_to_legacy(ko_string* reference, ko_string** out) {
  return guard_logged([&] {
    const ref<ko_string> given = hold(reference);
    output(out) = nullptr;
    give(out, to_legacy(given));
  });
}
