// The enumerations of the terminal protocol.
#pragma once

#include "data/family.h"

namespace kolt {

// What a terminal reports in answer to a feature request.
enum zm_feature : int32_t {
  // Counting starts at 1 because 0 is "undefined" in every family. Each later constant takes the
  // next number, so zm_feature_protocol_level is 2 and zm_feature_config_license_bitmap is 55. A
  // constant inserted in the middle shifts those after it, and a number kept from before would
  // then name another feature.
  zm_feature_guides = 1,
  zm_feature_protocol_level,
  // These are plain numbers, not bits, and must not be joined with |. zm_feature_guides |
  // zm_feature_protocol_level is 1 | 2 = 3, which is this constant and not a set of two.
  zm_feature_status_functions,
  zm_feature_admin_functions,
  zm_feature_financial_transactions,
  zm_feature_non_financial_transactions,
  zm_feature_remote_functions,
  zm_feature_dialog_functions,
  zm_feature_auto_commit,
  zm_feature_auto_shift_management,
  zm_feature_auto_shutter_management,
  zm_feature_sleep_timer,
  zm_feature_sw_update_information,
  zm_feature_request_repetition,
  zm_feature_allow_closed_card_insert,
  zm_feature_fast_ntf_mode,
  zm_feature_persistent_state,
  zm_feature_custom_init_trx_screen,
  zm_feature_wake_up_possible,
  zm_feature_long_ecr_info_supported,
  zm_feature_third_party_apps,
  zm_feature_pay_dcc,
  zm_feature_pay_declined_receipts,
  zm_feature_pay_partial_approval,
  zm_feature_pay_partial_commit,
  zm_feature_pp_giftcard,
  zm_feature_pp_credential_on_file,
  zm_feature_pp_deferred_authorisation,
  zm_feature_pay_account_selection,
  zm_feature_pay_mcr,
  zm_feature_pay_surcharge,
  zm_feature_pp_ep2_available,
  zm_feature_pp_ep2_dcc,
  zm_feature_pp_ep2_declined_receipts,
  zm_feature_pp_ep2_multi_account_selection,
  zm_feature_pp_ep2_multi_contract_selection,
  zm_feature_pp_ep2_installment,
  zm_feature_pp_ep2_referenced_transactions,
  zm_feature_pp_ep2_giftcard,
  zm_feature_pp_ep2_credential_on_file,
  zm_feature_pp_ep2_deferred_authorisation,
  zm_feature_pp_ep2_age_check,
  zm_feature_pp_ctap_available,
  zm_feature_hw_printer_installed,
  zm_feature_hw_display_cardholder_installed,
  zm_feature_hw_display_merchant_installed,
  zm_feature_hw_setting_display_brightness,
  zm_feature_hw_setting_display_contrast,
  zm_feature_hw_setting_tones_alert,
  zm_feature_hw_setting_tones_keypad,
  zm_feature_hw_setting_language,
  zm_feature_hw_setting_power_mode,
  zm_feature_hw_supported_languages,
  zm_feature_config_financial_transactions,
  zm_feature_config_license_bitmap,
};

// The "Function" of a message.
enum zm_function : int32_t {
  // The values run from 1 to 89, zm_function_age_check being the last. A value-initialised
  // zm_function is 0 and so equals none of them.
  zm_function_terminal_status = 1,
  zm_function_feature_request,
  zm_function_system_information,
  zm_function_application_information,
  zm_function_hardware_information,
  zm_function_keep_alive,
  zm_function_license_changed,
  zm_function_login,
  zm_function_logout,
  zm_function_reconfig,
  zm_function_reboot,
  zm_function_software_update,
  zm_function_change_settings,
  zm_function_activate,
  zm_function_deactivate,
  zm_function_counter_request,
  zm_function_reconciliation,
  zm_function_balance,
  zm_function_dcc_rates,
  zm_function_cancel,
  zm_function_purchase,
  zm_function_credit,
  zm_function_reversal,
  zm_function_commit,
  zm_function_rollback,
  zm_function_receipt_request,
  // An error is a function like the others, with value 27, so a switch over zm_function meets it
  // beside the requests.
  zm_function_error,
  zm_function_configuration_changed,
  zm_function_wake_up,
  zm_function_transaction_info_request,
  zm_function_pre_authorization,
  zm_function_finalize_purchase,
  zm_function_init_transaction,
  zm_function_change_language,
  zm_function_key_press,
  zm_function_close_reader,
  zm_function_open_reader,
  zm_function_eject_card,
  zm_function_open_maintenance_window,
  zm_function_hold_commit,
  zm_function_close_maintenance_window,
  zm_function_activate_service_menu,
  zm_function_amt_adjustment,
  zm_function_deferred_auth,
  zm_function_debt_recovery,
  zm_function_balance_inquiry,
  zm_function_cash_advance,
  zm_function_purchase_forced_acceptance,
  zm_function_purchase_with_cashback,
  zm_function_purchase_phone_authorized,
  zm_function_purchase_phone_ordered,
  zm_function_purchase_mail_ordered,
  zm_function_account_verification,
  zm_function_client_identification,
  zm_function_giro,
  zm_function_combined,
  zm_function_authorize_credit,
  zm_function_authorize_deposit,
  zm_function_open_dialog_mode,
  zm_function_close_dialog_mode,
  zm_function_show_signature_capture,
  zm_function_show_dialog,
  zm_function_send_card_command,
  zm_function_print_on_terminal,
  zm_function_device_maintenance,
  zm_function_screenshot,
  zm_function_reservation,
  zm_function_adjust_reservation,
  zm_function_cancel_reservation,
  zm_function_purchase_reservation,
  zm_function_purchase_reservation_phone_authorized,
  zm_function_load_voucher,
  zm_function_collect_points,
  zm_function_loyalty_data,
  zm_function_start_checkout,
  zm_function_finish_checkout,
  zm_function_provide_loyalty_basket,
  zm_function_vas_info,
  zm_function_provide_vas_result,
  zm_function_activate_card,
  zm_function_load,
  zm_function_unload,
  zm_function_funding,
  zm_function_refunding,
  zm_function_mobile_topup_issuer_info,
  zm_function_mobile_topup_purchase,
  zm_function_mobile_topup_reversal,
  zm_function_third_party_app_data,
  zm_function_age_check,
};

// The "FunctionGroup" of a message.
enum zm_group : int32_t {
  // The groups are numbered apart from the functions: 3 is zm_group_fin_transaction here but
  // zm_function_system_information above. Both enumerations are unscoped and convert silently to
  // the int32_t that the families take, so the compiler does not catch a group passed where a
  // function is meant.
  zm_group_status = 1,
  zm_group_admin,
  zm_group_fin_transaction,
  zm_group_non_fin_transaction,
  zm_group_dialog,
  zm_group_remote,
};

// The kinds of log that a terminal offers.
enum zm_log_provider : int32_t {
  zm_log_provider_koltapi = 1,
  zm_log_provider_koltserver,
};

// The protocol options of a login.
enum zm_option : int32_t {
  // An option does not share its number with the feature of the same name: zm_option_auto_commit
  // is 1, zm_feature_auto_commit is 9. Going from one to the other needs an explicit mapping, not
  // a cast.
  zm_option_auto_commit = 1,
  zm_option_protocol_level,
  zm_option_commit_timeout,
  zm_option_proceed_timeout,
  zm_option_guides,
  zm_option_card_insertion_timeout,
  zm_option_card_removal_timeout,
  zm_option_auto_shift_management,
  zm_option_auto_shutter_management,
  zm_option_partial_approval,
  zm_option_dcc,
  zm_option_tip,
  zm_option_partial_commit,
  zm_option_proceed_required,
  zm_option_allow_closed_card_insert,
  zm_option_qrc_timeout,
  zm_option_late_checkin_timeout,
  zm_option_fast_ntf_mode,
  zm_option_persistent_state,
  zm_option_third_party_apps,
};

// Without extern, a const object at namespace scope would be private to each including file and
// need its initialiser here. An integer family compares the wire number in its full 64 bits before
// it returns our 32-bit value, so 4294967297 is not mistaken for 1.
extern const integer_family p_c_zm_result_code;
// A text family matches the whole text exactly, upper and lower case included. Its rows hold
// string_views, so the characters behind them must live as long as the table, as string literals
// do; t2p returns a std::string of its own.
extern const text_family p_c_zm_account_type;
extern const integer_family p_c_zm_adjustment_result;
// A bit family translates a set row by row. With rows that pair our 1 with wire 4 and our 2 with
// wire 8, t2p(3) gives 4 | 8 = 12 and clears both bits from the set; a bit left over at the end
// makes it fail.
extern const bit_family p_c_zm_admin_functions;
extern const integer_family p_c_zm_age_check_result;
// name() looks for one equal value and does not split a set, so a combination such as 1 | 2 gives
// "?" unless a row has exactly the value 3.
extern const bit_family p_c_zm_allowed_accounts;
extern const text_family p_c_zm_brand_bar_brand;
extern const text_family p_c_zm_brand_mode;
extern const text_family p_c_zm_card_product_type;
extern const text_family p_c_zm_card_reader;
extern const text_family p_c_zm_card_reader_status;
extern const text_family p_c_zm_connection_status;
extern const text_family p_c_zm_counter_type;
extern const text_family p_c_zm_coupon_rejection_reason;
extern const text_family p_c_zm_currency_type;
extern const text_family p_c_zm_customer_data_type;
extern const text_family p_c_zm_cvm;
// An absent field and an empty set differ only in p2t, which fails on the absent one. p2tiv
// returns 0 for both.
extern const bit_family p_c_zm_dialog_functions;
extern const text_family p_c_zm_dvq_mode;
extern const text_family p_c_zm_ecr_info_type;
extern const text_family p_c_zm_feature_type;
extern const bit_family p_c_zm_financial_transactions;
// Choose the conversion by what an unknown text should mean: p2t fails on it, while p2tiv returns
// 0 and leaves the decision to the caller.
extern const text_family p_c_zm_function;
extern const text_family p_c_zm_function_group;
extern const text_family p_c_zm_function_hint;
extern const bit_family p_c_zm_guides;
extern const text_family p_c_zm_hardware_type;
extern const text_family p_c_zm_image_file_format;
extern const integer_family p_c_zm_kernel_type;
extern const text_family p_c_zm_log_provider_type;
extern const text_family p_c_zm_loyalty_function_type;
extern const text_family p_c_zm_maintenance_type;
extern const text_family p_c_zm_management_status;
extern const text_family p_c_zm_merchant_action;
extern const text_family p_c_zm_merchant_option_type;
// A row with a nonzero value needs a wire form here, because t2p dereferences it without a check.
// The row for 0 may go without, as no set has a bit in common with 0.
extern const bit_family p_c_zm_non_financial_transactions;
extern const text_family p_c_zm_option_type;
extern const text_family p_c_zm_outcome;
extern const text_family p_c_zm_payment_protocol;
extern const integer_family p_c_zm_pos_entry_mode;
// An empty set is valid: t2p(0) touches no row and returns 0. In a text or integer family t2p(0)
// fails, since "undefined" has no wire form.
extern const bit_family p_c_zm_print_flag;
extern const text_family p_c_zm_print_format;
extern const text_family p_c_zm_processing_disposition;
// Levels are looked up, not compared by size. A number that lies between two rows is unknown and
// is not rounded to the nearer one.
extern const integer_family p_c_zm_protocol_level;
extern const integer_family p_c_zm_protocol_type;
extern const text_family p_c_zm_reason;
extern const text_family p_c_zm_receipt_item_type;
extern const text_family p_c_zm_receipt_request_type;
extern const text_family p_c_zm_receipt_type;
extern const text_family p_c_zm_recipient;
// If a row's wire form has several bits, one of them is enough for p2tiv to set ours: wire 6 in
// the row matches a field of 2. Converting back with t2p then yields 6, not 2.
extern const bit_family p_c_zm_remote_functions;
extern const integer_family p_c_zm_resource_id;
extern const text_family p_c_zm_resource_parameter_type;
extern const text_family p_c_zm_response_type;
extern const text_family p_c_zm_security_status;
extern const text_family p_c_zm_setting_type;
extern const text_family p_c_zm_sleep_mode_status;
extern const bit_family p_c_zm_status_functions;
extern const text_family p_c_zm_theme;
extern const text_family p_c_zm_third_party_app_id;
extern const bit_family p_c_zm_third_party_apps;
extern const text_family p_c_zm_token_pan_type;
extern const text_family p_c_zm_transaction_reason;
extern const text_family p_c_zm_transaction_status;
// The rows are searched in order, so if two had the same wire text, p2tiv would return the value
// of the first.
extern const text_family p_c_zm_transaction_type;
extern const text_family p_c_zm_update_status;
extern const text_family p_c_zm_vas_info_list_type;
extern const text_family p_c_zm_vas_info_type;

}  // namespace kolt
