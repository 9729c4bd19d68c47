// What a terminal object shares with its backends. Their threads may outlast the terminal object, when the
// application releases it from a callback; they keep this instead. Any thread.
#pragma once

#include <koltapi/koltapi.h>

#include <functional>
#include <memory>
#include <optional>

#include "backend/outbox.h"
#include "core/containers.h"
#include "core/guarded.h"
#include "core/logger.h"

struct ko_terminal_settings;

namespace kolt {

// What the application sets and requests are built from. The lock covers the references, not what they refer to,
// but for the items of ecr_data: the library itself changes that list, at any time.
struct terminal_properties {
  ref<ko_string> pos_id;
  int32_t user_id = 0;
  list_of<ko_ecr_info> ecr_data;
  list_of<ko_print_option> print_options;
  list_of<ko_merchant_option> merchant_options;
  map_of<ko_integer, ko_string> customer_data;
  ref<ko_transaction_data> transaction_data;
  ref<ko_receipt_formatter> receipt_formatter;
  int32_t allowed_third_party_apps = 0;
};

// What the payment terminal last reported; null until it has, but for the status. No gateway writes here. An object is
// replaced, never changed.
struct terminal_facts {
  ref<ko_string> terminal_id;
  ref<ko_terminal_status> terminal_status;
  list_of<ko_brand> brands;
  ref<ko_config_data> config_data;
  list_of<ko_string> supported_languages;
  std::optional<ko_terminal_features> features;
  uint32_t act_seq_counter = 0;
};

struct terminal_data {
  explicit terminal_data(ko_terminal* owner = nullptr);

  // The language of the configuration data; empty while there is none.
  std::string language() const;
  // Whether one of the given guides is enabled.
  bool has_guide(int32_t any_of) const;
  // False until the terminal has reported its features.
  bool has_feature(ko_bool ko_terminal_features::*feature) const;

  // An error object with the code's message in the terminal's language.
  ref<ko_kolt_error> make_error(int32_t code) const;
  // A request's failure with such an object, or with the code alone where there is no memory for it.
  outcome failed(int32_t code) const noexcept;
  // The same for a request that is not taken on, which is logged as well.
  outcome refused(int32_t code, ko_trace_point at = here()) const noexcept;

  void set_disconnected_status() noexcept;

  ko_terminal* const handle;           // For callbacks to pass on. Never followed: the terminal object may be gone.
  ref<ko_terminal_settings> settings;  // Read-only.
  std::shared_ptr<logger> log = std::make_shared<logger>();
  guarded<terminal_properties> properties;
  guarded<terminal_facts> facts;
  outbox notices;

  // Runs the receipt formatter, if one is set, over the receipt items of an answer. Its failure is logged and goes no
  // further: a receipt must never turn a paid transaction into a failed one.
  std::function<void(ko_print_data&)> format_receipts;

 private:
  const ref<ko_terminal_status> disconnected_status_;  // Made once, so that a lost line shows even without memory.
};

}  // namespace kolt
