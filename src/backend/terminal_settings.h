// The configuration of a terminal object; koltapi/terminal_settings.h tells what each field means. No lock: the copy
// that a terminal keeps never changes.
#pragma once

#include <koltapi/terminal_settings.h>

#include "core/values.h"

struct ko_terminal_settings final : kolt::object {
  // Never shows the credentials.
  std::string to_string() const override;

  bool read_only = false;

  // How the terminal is reached.
  int32_t connection_mode = ko_c_cm_broadcast;
  kolt::ref<ko_string> terminal_id = kolt::make<ko_string>("");
  kolt::ref<ko_string> connection_ip_string = kolt::make<ko_string>("");
  int32_t connection_ip_port = 7784;
  ko_bool connection_listen = ko_c_bool_false;
  kolt::ref<ko_string> connection_listen_ip_string = kolt::make<ko_string>("");
  int32_t connection_listen_ip_port = 7784;
  ko_bool enabled_keep_alive = ko_c_bool_true;
  int32_t request_repetition = 0;
  int32_t wakeup_timeout = 20;

  // The login.
  kolt::ref<ko_string> integrator_id = kolt::make<ko_string>("0");
  int32_t guides = ko_c_guide_retail;
  int32_t manufacturer_flags = 0;
  ko_bool fetch_brands = ko_c_bool_false;
  ko_bool auto_sys_info = ko_c_bool_true;
  ko_bool persistent_state = ko_c_bool_false;
  ko_bool auto_shift_management = ko_c_bool_true;
  ko_bool fast_ntf_mode = ko_c_bool_false;

  // Payments.
  ko_bool auto_commit = ko_c_bool_undefined;
  ko_bool partial_commit = ko_c_bool_undefined;
  ko_bool partial_approval = ko_c_bool_false;
  ko_bool dcc = ko_c_bool_true;
  ko_bool tip_allowed = ko_c_bool_true;
  int32_t commit_timeout = 60;
  int32_t proceed_timeout = 60;
  int32_t qrctimeout = 600;
  int32_t late_checkin_timeout = 0;

  // The card reader.
  ko_bool auto_shutter_management = ko_c_bool_true;
  ko_bool allow_closed_card_insert = ko_c_bool_false;
  int32_t card_insertion_timeout = 60;
  int32_t card_removal_timeout = 60;

  // The online gateways. Only these strings can be null.
  kolt::ref<ko_string> merivo_terminal_id;
  kolt::ref<ko_string> merivo_credentials;
  kolt::ref<ko_string> merivo_customer_id;
  kolt::ref<ko_string> merivo_base_url = kolt::make<ko_string>("https://merivo.example/api");
  kolt::ref<ko_string> omnichannel_api_key;
  kolt::ref<ko_string> omnichannel_api_secret;
  kolt::ref<ko_string> omnichannel_host_url;
  int32_t omnichannel_host_timeout = 20;
  int32_t prefer_omni_channel = 0;

  // Stored and shown only.
  kolt::ref<ko_string> log_dir = kolt::make<ko_string>("");
  int32_t log_retain_file_count = 7;
  int32_t log_file_count_per_archive = 30;
  int32_t log_retain_archive_count = 3;
  kolt::ref<ko_string> broadcast_interface = kolt::make<ko_string>("");
  int32_t protocol_type = ko_c_pt_zarml;
};
