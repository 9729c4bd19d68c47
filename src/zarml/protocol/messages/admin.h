// The function groups "Admin" and "Remote": login and shift, balances and receipts, card reader and dialog mode,
// maintenance.
#pragma once

#include "zarml/protocol/elements/dialog.h"
#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/elements/receipt.h"
#include "zarml/protocol/elements/terminal.h"
#include "zarml/protocol/message.h"

namespace kolt {

struct p_zm_request_login {
  request_header<zm_group_admin, zm_function_login> header;
  child<"zarml:PosId", std::string> pos_id;
  child<"zarml:IntegratorId", std::string> integrator_id;
  element<p_zm_protocol_option_list> protocol_option_list;
  element<p_zm_print_option_list> print_option_list;
  child<"zarml:ManufacturerFlags", int64_t> manufacturer_flags;
};

struct p_zm_response_login {
  response_header<zm_group_admin, zm_function_login> header;
  child<"zarml:ManagementStatus", std::string> management_status;
};

struct p_zm_request_logout {
  request_header<zm_group_admin, zm_function_logout> header;
};

struct p_zm_response_logout {
  response_header<zm_group_admin, zm_function_logout> header;
};

struct p_zm_request_activate {
  request_header<zm_group_admin, zm_function_activate> header;
  child<"zarml:UsrId", int64_t> usr_id;
};

struct p_zm_response_activate {
  response_header<zm_group_admin, zm_function_activate> header;
  element<p_zm_print_data> print_data;
  child<"zarml:ActSeqCounter", int64_t> act_seq_counter;
};

struct p_zm_request_deactivate {
  request_header<zm_group_admin, zm_function_deactivate> header;
};

struct p_zm_response_deactivate {
  response_header<zm_group_admin, zm_function_deactivate> header;
  element<p_zm_print_data> print_data;
  element<p_zm_counters> counters;
};

struct p_zm_request_balance {
  request_header<zm_group_admin, zm_function_balance> header;
};

struct p_zm_response_balance {
  response_header<zm_group_admin, zm_function_balance> header;
  element<p_zm_print_data> print_data;
  element<p_zm_counters> counters;
};

struct p_zm_request_reconciliation {
  request_header<zm_group_admin, zm_function_reconciliation> header;
  element<p_zm_reconciliation_parameters> reconciliation_parameters;
};

struct p_zm_response_reconciliation {
  response_header<zm_group_admin, zm_function_reconciliation> header;
  element<p_zm_counters> counters;
  element<p_zm_print_data> print_data;
};

struct p_zm_request_counter_request {
  request_header<zm_group_admin, zm_function_counter_request> header;
  child<"zarml:CounterType", std::string> counter_type;
};

struct p_zm_response_counter_request {
  response_header<zm_group_admin, zm_function_counter_request> header;
  element<p_zm_counters> counters;
  element<p_zm_print_data> print_data;
};

struct p_zm_request_receipt_request {
  request_header<zm_group_admin, zm_function_receipt_request> header;
  child<"zarml:ReceiptRequestType", std::string> receipt_request_type;
};

struct p_zm_response_receipt_request {
  response_header<zm_group_admin, zm_function_receipt_request> header;
  element<p_zm_print_data> print_data;
  child<"zarml:HasMoreReceipts", bool> has_more_receipts;
};

struct p_zm_request_dcc_rates {
  request_header<zm_group_admin, zm_function_dcc_rates> header;
};

struct p_zm_response_dcc_rates {
  response_header<zm_group_admin, zm_function_dcc_rates> header;
  element<p_zm_print_data> print_data;
};

struct p_zm_request_mobile_topup_issuer_info {
  request_header<zm_group_admin, zm_function_mobile_topup_issuer_info> header;
};

struct p_zm_response_mobile_topup_issuer_info {
  response_header<zm_group_admin, zm_function_mobile_topup_issuer_info> header;
  element<p_zm_mobile_topup_value_list> mobile_topup_value_list;
};

struct p_zm_request_open_reader {
  request_header<zm_group_admin, zm_function_open_reader> header;
};

struct p_zm_response_open_reader {
  response_header<zm_group_admin, zm_function_open_reader> header;
};

struct p_zm_request_close_reader {
  request_header<zm_group_admin, zm_function_close_reader> header;
};

struct p_zm_response_close_reader {
  response_header<zm_group_admin, zm_function_close_reader> header;
};

struct p_zm_request_eject_card {
  request_header<zm_group_admin, zm_function_eject_card> header;
};

struct p_zm_response_eject_card {
  response_header<zm_group_admin, zm_function_eject_card> header;
};

struct p_zm_request_open_dialog_mode {
  request_header<zm_group_admin, zm_function_open_dialog_mode> header;
  child<"zarml:SilentFlag", bool> silent_flag;
};

struct p_zm_response_open_dialog_mode {
  response_header<zm_group_admin, zm_function_open_dialog_mode> header;
};

struct p_zm_request_close_dialog_mode {
  request_header<zm_group_admin, zm_function_close_dialog_mode> header;
};

struct p_zm_response_close_dialog_mode {
  response_header<zm_group_admin, zm_function_close_dialog_mode> header;
};

struct p_zm_request_reconfig {
  request_header<zm_group_admin, zm_function_reconfig> header;
  element<p_zm_reconfig_parameters> reconfig_parameters;
};

struct p_zm_response_reconfig {
  response_header<zm_group_admin, zm_function_reconfig> header;
  element<p_zm_print_data> print_data;
};

struct p_zm_request_change_settings {
  request_header<zm_group_admin, zm_function_change_settings> header;
  element<p_zm_settings_list> settings_list;
};

struct p_zm_response_change_settings {
  response_header<zm_group_admin, zm_function_change_settings> header;
};

struct p_zm_request_software_update {
  request_header<zm_group_admin, zm_function_software_update> header;
};

struct p_zm_response_software_update {
  response_header<zm_group_admin, zm_function_software_update> header;
  child<"zarml:UpdateStatus", std::string> update_status;
};

struct p_zm_request_reboot {
  request_header<zm_group_admin, zm_function_reboot> header;
};

struct p_zm_response_reboot {
  response_header<zm_group_admin, zm_function_reboot> header;
};

struct p_zm_request_open_maintenance_window {
  request_header<zm_group_admin, zm_function_open_maintenance_window> header;
};

struct p_zm_response_open_maintenance_window {
  response_header<zm_group_admin, zm_function_open_maintenance_window> header;
};

struct p_zm_request_close_maintenance_window {
  request_header<zm_group_admin, zm_function_close_maintenance_window> header;
};

struct p_zm_response_close_maintenance_window {
  response_header<zm_group_admin, zm_function_close_maintenance_window> header;
};

struct p_zm_request_activate_service_menu {
  request_header<zm_group_admin, zm_function_activate_service_menu> header;
};

struct p_zm_response_activate_service_menu {
  response_header<zm_group_admin, zm_function_activate_service_menu> header;
};

struct p_zm_request_device_maintenance {
  request_header<zm_group_remote, zm_function_device_maintenance> header;
  child<"zarml:MaintenanceType", std::string> maintenance_type;
};

struct p_zm_response_device_maintenance {
  response_header<zm_group_remote, zm_function_device_maintenance> header;
};

struct p_zm_notification_screenshot {
  notification_header<zm_group_remote, zm_function_screenshot> header;
  element<p_zm_screenshot_information> screenshot_information;
};

}  // namespace kolt
