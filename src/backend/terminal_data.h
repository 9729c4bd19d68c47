// What a terminal object shares with its backend. The backend's threads may outlast the terminal object, when the
// application releases it from a callback; they keep this instead. Any thread.
#pragma once

#include <koltapi/koltapi.h>

#include <functional>
#include <memory>
#include <mutex>
#include <optional>

#include "core/containers.h"
#include "core/logger.h"

struct ko_terminal_settings;

namespace kolt {

// A value with a lock of its own, which is never held while the application or another lock is called for.
template <class T>
class guarded {
 public:
  T get() const {
    const std::lock_guard lock(mutex_);
    return value_;
  }

  void update(std::invocable<T&> auto change) {
    const std::lock_guard lock(mutex_);
    change(value_);
  }

 private:
  mutable std::mutex mutex_;
  T value_{};
};

// What the application sets and requests are built from. The lock covers the references, not what they refer to.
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

// What the terminal last reported; null until it has. An object here is replaced, never changed.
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
  // The language of the configuration data; empty while there is none.
  std::string language() const;
  // Whether one of the given guides is enabled.
  bool has_guide(int32_t any_of) const;
  // False until the terminal has reported its features.
  bool has_feature(ko_bool ko_terminal_features::*feature) const;

  ko_terminal* handle = nullptr;       // For callbacks to pass on. Never followed: the terminal object may be gone.
  ref<ko_terminal_settings> settings;  // Read-only.
  std::shared_ptr<logger> log = std::make_shared<logger>();
  guarded<terminal_properties> properties;
  guarded<terminal_facts> facts;

  // Runs the receipt formatter, if one is set, over the receipt items of an answer. Its failure is logged and goes no
  // further: a receipt must never turn a paid transaction into a failed one.
  std::function<void(ko_print_data&)> format_receipts;
};

}  // namespace kolt
