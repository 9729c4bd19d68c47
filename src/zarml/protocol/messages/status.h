// The function group "Status": what the terminal is and does, and what it reports unasked.
#pragma once

#include "zarml/protocol/elements/amount.h"
#include "zarml/protocol/elements/card.h"
#include "zarml/protocol/elements/dialog.h"
#include "zarml/protocol/elements/error.h"
#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/elements/receipt.h"
#include "zarml/protocol/elements/terminal.h"
#include "zarml/protocol/elements/transaction.h"
#include "zarml/protocol/message.h"

namespace kolt {

struct p_zm_request_feature_request {
  request_header<zm_group_status, zm_function_feature_request> header;
};

struct p_zm_response_feature_request {
  response_header<zm_group_status, zm_function_feature_request> header;
  element<p_zm_features> features;
  child<"zarml:TerminalId", std::string> terminal_id;
  element<p_zm_log_providers> log_providers;
};

struct p_zm_request_system_information {
  request_header<zm_group_status, zm_function_system_information> header;
  element<p_zm_ecr_data> ecr_data;
};

struct p_zm_response_system_information {
  response_header<zm_group_status, zm_function_system_information> header;
  element<p_zm_config_data> config_data;
  element<p_zm_network_information> network_information;
};

struct p_zm_request_application_information {
  request_header<zm_group_status, zm_function_application_information> header;
};

struct p_zm_response_application_information {
  response_header<zm_group_status, zm_function_application_information> header;
  element<p_zm_brand_list> brand_list;
};

struct p_zm_request_hardware_information {
  request_header<zm_group_status, zm_function_hardware_information> header;
};

struct p_zm_response_hardware_information {
  response_header<zm_group_status, zm_function_hardware_information> header;
  child<"zarml:ErrorCode", int64_t> error_code;
  element<p_zm_hardware_list> hardware_list;
  element<p_zm_kernel_version_list> kernel_version_list;
  element<p_zm_settings_list> settings_list;
  element<p_zm_battery_information> battery_information;
  element<p_zm_statistics_list> statistics_list;
};

struct p_zm_request_terminal_status {
  request_header<zm_group_status, zm_function_terminal_status> header;
};

struct p_zm_response_terminal_status {
  response_header<zm_group_status, zm_function_terminal_status> header;
  element<p_zm_display_content> display_content;
  child<"zarml:CardReaderStatus", std::string> card_reader_status;
  child<"zarml:TransactionStatus", std::string> transaction_status;
  child<"zarml:ConnectionStatus", std::string> connection_status;
  child<"zarml:ManagementStatus", std::string> management_status;
  child<"zarml:SleepModeStatus", std::string> sleep_mode_status;
  child<"zarml:ReceiptInformation", bool> receipt_information;
  element<p_zm_card_data> card_data;
  child<"zarml:SwUpdateAvailable", bool> sw_update_available;
  child<"zarml:TerminalId", std::string> terminal_id;
};

struct p_zm_notification_terminal_status {
  notification_header<zm_group_status, zm_function_terminal_status> header;
  element<p_zm_display_content> display_content;
  child<"zarml:CardReaderStatus", std::string> card_reader_status;
  child<"zarml:TransactionStatus", std::string> transaction_status;
  child<"zarml:ConnectionStatus", std::string> connection_status;
  child<"zarml:ManagementStatus", std::string> management_status;
  child<"zarml:SleepModeStatus", std::string> sleep_mode_status;
  child<"zarml:ReceiptInformation", bool> receipt_information;
  element<p_zm_card_data> card_data;
  child<"zarml:SwUpdateAvailable", bool> sw_update_available;
  child<"zarml:TerminalId", std::string> terminal_id;
  element<p_zm_final_amount> final_amount;
};

struct p_zm_request_transaction_info_request {
  request_header<zm_group_status, zm_function_transaction_info_request> header;
};

struct p_zm_response_transaction_info_request {
  response_header<zm_group_status, zm_function_transaction_info_request> header;
  element<p_zm_original_transaction_response> original_transaction_response;
  element<p_zm_last_status_receipt> last_status_receipt;
};

struct p_zm_notification_keep_alive {
  notification_header<zm_group_status, zm_function_keep_alive> header;
};

struct p_zm_notification_wake_up {
  notification_header<zm_group_status, zm_function_wake_up> header;
};

struct p_zm_notification_change_language {
  notification_header<zm_group_status, zm_function_change_language> header;
  child<"zarml:Language", std::string> language;
};

struct p_zm_notification_configuration_changed {
  notification_header<zm_group_status, zm_function_configuration_changed> header;
  element<p_zm_features> features;
  element<p_zm_log_providers> log_providers;
};

struct p_zm_notification_error {
  notification_header<zm_group_status, zm_function_error, error_notification_attributes> header;
  element<p_zm_additional_error_info_list> additional_error_info_list;
  element<p_zm_pp_info> pp_info;
  element<p_zm_print_data> print_data;
  child<"zarml:ErrorMessage", std::string> error_message;
  element<p_zm_native_error> native_error;
};

struct p_zm_notification_key_press {
  notification_header<zm_group_status, zm_function_key_press> header;
  child<"zarml:Reason", std::string> reason;
};

struct p_zm_notification_vas_info {
  notification_header<zm_group_status, zm_function_vas_info> header;
  element<p_zm_vas_checkout_information> vas_checkout_information;
};

}  // namespace kolt
