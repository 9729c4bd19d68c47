/* The data objects: what the application builds for a request and reads from an answer. Each has its functions in the
 * header of its subject. Beyond the rules of base.h:
 *
 * - A setter or creator keeps the object that it is given, not a copy: a later change to that object shows.
 * - Every element of a list or map must have the type that the comment names. That is checked when the container is
 *   passed in, and again whenever the library reads it.
 * - The lists and maps in what a terminal or gateway answered are read-only.
 */
#ifndef KOLTAPI_TYPES_H
#define KOLTAPI_TYPES_H

#include "base.h"

/* A plain record, not an object. */
typedef struct ko_color {
  uint8_t red;
  uint8_t green;
  uint8_t blue;
} ko_color;

typedef struct ko_activate_response ko_activate_response;
typedef struct ko_amount ko_amount;
typedef struct ko_amount_dcc ko_amount_dcc;
typedef struct ko_amount_discount ko_amount_discount;
typedef struct ko_amount_final ko_amount_final;
typedef struct ko_application ko_application;
typedef struct ko_balance_inquiry_response ko_balance_inquiry_response;
typedef struct ko_balance_response ko_balance_response;
typedef struct ko_basket ko_basket;
typedef struct ko_basket_item ko_basket_item;
typedef struct ko_brand ko_brand;
typedef struct ko_card_data ko_card_data;
typedef struct ko_card_track_data ko_card_track_data;
typedef struct ko_client_identification_response ko_client_identification_response;
typedef struct ko_command_request ko_command_request;
typedef struct ko_command_response ko_command_response;
typedef struct ko_config_data ko_config_data;
typedef struct ko_counter ko_counter;
typedef struct ko_counters ko_counters;
typedef struct ko_currency_item ko_currency_item;
typedef struct ko_deactivate_response ko_deactivate_response;
typedef struct ko_display_product_info ko_display_product_info;
typedef struct ko_ecr_info ko_ecr_info;
typedef struct ko_hardware ko_hardware;
typedef struct ko_hardware_information_response ko_hardware_information_response;
typedef struct ko_init_transaction_response ko_init_transaction_response;
typedef struct ko_item_quantity ko_item_quantity;
typedef struct ko_kolt_error ko_kolt_error;
typedef struct ko_loyalty_coupon ko_loyalty_coupon;
typedef struct ko_loyalty_discount ko_loyalty_discount;
typedef struct ko_loyalty_information ko_loyalty_information;
typedef struct ko_loyalty_item ko_loyalty_item;
typedef struct ko_merchant_option ko_merchant_option;
typedef struct ko_mobile_topup_data ko_mobile_topup_data;
typedef struct ko_mobile_topup_value ko_mobile_topup_value;
typedef struct ko_native_error ko_native_error;
typedef struct ko_network_information ko_network_information;
typedef struct ko_ppinfo ko_ppinfo;
typedef struct ko_print_data ko_print_data;
typedef struct ko_print_option ko_print_option;
typedef struct ko_receipt ko_receipt;
typedef struct ko_receipt_item ko_receipt_item;
typedef struct ko_receipt_items ko_receipt_items;
typedef struct ko_receipt_request_response ko_receipt_request_response;
typedef struct ko_reconciliation_response ko_reconciliation_response;
typedef struct ko_screenshot_information ko_screenshot_information;
typedef struct ko_show_dialog_request ko_show_dialog_request;
typedef struct ko_show_dialog_response ko_show_dialog_response;
typedef struct ko_show_signature_capture_request ko_show_signature_capture_request;
typedef struct ko_show_signature_capture_response ko_show_signature_capture_response;
typedef struct ko_signature_information ko_signature_information;
typedef struct ko_sub_transaction ko_sub_transaction;
typedef struct ko_system_information_response ko_system_information_response;
typedef struct ko_terminal_status ko_terminal_status;
typedef struct ko_third_party_app_payload ko_third_party_app_payload;
typedef struct ko_total ko_total;
typedef struct ko_transaction_data ko_transaction_data;
typedef struct ko_transaction_info_request_response ko_transaction_info_request_response;
typedef struct ko_transaction_information ko_transaction_information;
typedef struct ko_transaction_request ko_transaction_request;
typedef struct ko_transaction_response ko_transaction_response;
typedef struct ko_trx_detail ko_trx_detail;
typedef struct ko_vas_checkout_information ko_vas_checkout_information;
typedef struct ko_vas_information_list ko_vas_information_list;
typedef struct ko_vas_result ko_vas_result;

#endif
