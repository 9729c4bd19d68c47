// What a terminal tells about itself: its state, hardware, network, configuration and brands.
// What each field means is told at its getter, in koltapi/terminal_information.h.
#pragma once

#include <koltapi/terminal_information.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/card_data.h"
#include "data/currencies.h"
#include "data/image.h"

// Holds what a terminal reports as plain objects whose defaults stand until something is filled
// in. References start empty, status and type numbers start at 0, and flags for which no answer is
// known mostly start as undefined. The hardware response gathers hardware entries, the system
// response wraps the network information, and a brand gathers its applications and currencies. The
// to_string overrides turn an object into text for reading, not for parsing back.
struct ko_terminal_status final : kolt::object {
  std::string to_string() const override;

  // Declared without a ko_list, unlike the lists of ko_hardware_information_response, which are
  // made with the object.
  kolt::list_of<ko_string> display_content;
  int32_t connection_status = 0;   // ko_c_connection_status
  int32_t management_status = 0;   // ko_c_management_status
  int32_t card_reader_status = 0;  // ko_c_card_reader_status
  int32_t transaction_status = 0;  // ko_c_transaction_status
  int32_t sleep_mode_status = 0;   // ko_c_sleep_mode_status
  // Undefined keeps "not told" apart from a plain no.
  ko_bool receipt_information = ko_c_bool_undefined;
  kolt::ref<ko_card_data> card_data;
  ko_bool sw_update_available = ko_c_bool_undefined;
  kolt::ref<ko_amount_final> final_amount;
};

struct ko_screenshot_information final : kolt::image {
  std::string to_string() const override;
};

struct ko_hardware final : kolt::object {
  std::string to_string() const override;

  int32_t hardware_type = 0;  // ko_c_hardware_type
  kolt::ref<ko_string> serial_number;
  kolt::ref<ko_timedate> production_date;
  kolt::ref<ko_string> product_version;
  kolt::ref<ko_string> firmware_version;
  int32_t security_status = 0;  // ko_c_security_status
  kolt::ref<ko_timedate> last_cleaning_date;
  kolt::ref<ko_string> imsi;
  kolt::ref<ko_string> imei;
  kolt::ref<ko_string> iccid;
  kolt::ref<ko_string> hardware_address;
  kolt::ref<ko_string> hardware_description;
};

struct ko_hardware_information_response final : kolt::object {
  std::string to_string() const override;

  // This list and the three maps below are made with the object, so a response in which nothing
  // was filled in has empty containers rather than absent ones.
  kolt::list_of<ko_hardware> hardwares = kolt::make<ko_list>();
  kolt::map_of<ko_integer, ko_string> kernel_versions = kolt::make<ko_map>();
  kolt::map_of<ko_integer, ko_string> settings = kolt::make<ko_map>();
  kolt::map_of<ko_string, ko_string> statistics = kolt::make<ko_map>();
  // The level starts at 100 and charging at true, so an object nobody filled in cannot be told
  // from one that really reports these values.
  int32_t battery_level = 100;
  ko_bool battery_charging = ko_c_bool_true;
};

struct ko_network_information final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_string> terminal_ip;
  kolt::ref<ko_string> terminal_ip_mask;
  kolt::ref<ko_string> terminal_ip_gw;
  kolt::ref<ko_string> terminal_ip_dns;
};

struct ko_system_information_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_network_information> network_information;
};

// Has no to_string of its own and falls back on that of kolt::object.
struct ko_config_data final : kolt::object {
  kolt::list_of<ko_string> receipt_header = kolt::make<ko_list>();
  kolt::ref<ko_string> language;
};

struct ko_application final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_string> aid;
  kolt::ref<ko_string> label;
};

struct ko_brand final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_string> name;
  ko_bool dcc_available = ko_c_bool_undefined;
  int32_t payment_protocol = 0;  // ko_c_payment_protocol
  // A plain number, so 0 is also what an unset id looks like; ko_transaction_data::acq_id is a
  // reference and can be absent.
  int64_t acq_id = 0;
  kolt::ref<ko_timedate> last_init_date;
  kolt::list_of<ko_application> applications = kolt::make<ko_list>();
  kolt::list_of<ko_currency_item> currencies = kolt::make<ko_list>();
};
