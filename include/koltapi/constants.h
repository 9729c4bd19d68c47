/* The enumerations. Functions take and answer their values as int32_t; 0 is "undefined" in every one.
 * Each ko_*_e2s function answers the name of a constant as static text, or "?" for any other value. */
#ifndef KOLTAPI_CONSTANTS_H
#define KOLTAPI_CONSTANTS_H

#include "base.h"

/* What every function and every completed request answers. */
enum ko_c_result_code {
  ko_c_rc_undefined = 0,
  ko_c_rc_ok = 1,
  ko_c_rc_api_cancel_ecr = 2,
  ko_c_rc_api_invalid_answer = 3,
  ko_c_rc_api_disabled_feature = 4,
  ko_c_rc_api_function_disallowed = 5,
  ko_c_rc_api_persistency_problem = 6,
  ko_c_rc_api_connect_fail_server = 7,
  ko_c_rc_api_connect_fail_terminal = 8,
  ko_c_rc_api_connection_lost_server = 9,
  ko_c_rc_api_connection_lost_terminal = 10,
  ko_c_rc_ethernet_disconnected = 11,
  ko_c_rc_rs232_disconnected = 12,
  ko_c_rc_api_timeout_server = 13,
  ko_c_rc_api_timeout_terminal = 14,
  ko_c_rc_server_invalid_answer = 15,
  ko_c_rc_server_invalid_request = 16,
  ko_c_rc_server_disabled_feature = 17,
  ko_c_rc_server_persistency_problem = 18,
  ko_c_rc_server_connect_fail_terminal = 19,
  ko_c_rc_server_connection_lost_terminal = 20,
  ko_c_rc_server_timeout_terminal = 21,
  ko_c_rc_ccr_unavailable = 22,
  ko_c_rc_mcr_unavailable = 23,
  ko_c_rc_nfc_unavailable = 24,
  ko_c_rc_display_unavailable = 25,
  ko_c_rc_pin_pad_unavailable = 26,
  ko_c_rc_rs232_unavailable = 27,
  ko_c_rc_rs232_not_configured = 28,
  ko_c_rc_sw_installation_failed = 29,
  ko_c_rc_sw_version_not_suitable = 30,
  ko_c_rc_sw_authentication_failed = 31,
  ko_c_rc_card_reader_error_ccr = 32,
  ko_c_rc_card_reader_error_mcr = 33,
  ko_c_rc_card_reader_error_nfc = 34,
  ko_c_rc_card_error_ccr = 35,
  ko_c_rc_card_error_mcr = 36,
  ko_c_rc_card_error_nfc = 37,
  ko_c_rc_card_read_error = 38,
  ko_c_rc_card_read_timeout = 39,
  ko_c_rc_card_insertion_timeout = 40,
  ko_c_rc_card_reader_keys_lost = 41,
  ko_c_rc_card_reader_security_error = 42,
  ko_c_rc_card_timeout = 43,
  ko_c_rc_card_not_readable = 44,
  ko_c_rc_card_invalid_data = 45,
  ko_c_rc_card_function_not_found = 46,
  ko_c_rc_card_function_not_allowed = 47,
  ko_c_rc_card_unexpectedly_present_in_reader = 48,
  ko_c_rc_pin_pad_security_error = 49,
  ko_c_rc_pin_pad_tampered = 50,
  ko_c_rc_pin_pad_keys_lost = 51,
  ko_c_rc_serial_number_mismatch = 52,
  ko_c_rc_cardholder_stop = 53,
  ko_c_rc_cardholder_timeout = 54,
  ko_c_rc_card_removed = 55,
  ko_c_rc_kolt_timeout_ecr = 56,
  ko_c_rc_kolt_connect_fail_payment_host = 57,
  ko_c_rc_kolt_connection_lost_payment_host = 58,
  ko_c_rc_kolt_timeout_answer_rs232 = 59,
  ko_c_rc_kolt_communication_failure = 60,
  ko_c_rc_kolt_config_failure = 61,
  ko_c_rc_kolt_init_failure = 62,
  ko_c_rc_zarml_general_error = 63,
  ko_c_rc_zarml_invalid_request = 64,
  ko_c_rc_zarml_wrong_cashier = 65,
  ko_c_rc_zarml_wrong_ecr_id = 66,
  ko_c_rc_zarml_unknown_reference_number = 67,
  ko_c_rc_zarml_wrong_state = 68,
  ko_c_rc_busy_other_controller = 69,
  ko_c_rc_busy_maintenance = 70,
  ko_c_rc_request_pending = 71,
  ko_c_rc_zarml_unsupported_request = 72,
  ko_c_rc_terminal_wakeup_failure = 73,
  ko_c_rc_trx_no_common_applications = 74,
  ko_c_rc_trx_limit_exceeded = 75,
  ko_c_rc_trx_no_common_cvm = 76,
  ko_c_rc_declined_cvm_failed = 77,
  ko_c_rc_trx_referral = 78,
  ko_c_rc_trx_invalid_auth_response = 79,
  ko_c_rc_declined_generic = 80,
  ko_c_rc_declined_saldo_too_low = 81,
  ko_c_rc_declined_wrong_pin = 82,
  ko_c_rc_declined_card_blocked = 83,
  ko_c_rc_declined_security_issue = 84,
  ko_c_rc_declined_usage_control = 85,
  ko_c_rc_declined_double_transaction = 86,
  ko_c_rc_declined_generic_first_ac = 87,
  ko_c_rc_declined_generic_second_ac = 88,
  ko_c_rc_trx_commit_timeout = 89,
  ko_c_rc_trx_rollback_impossible = 90,
  ko_c_rc_cashback_amount_too_low = 91,
  ko_c_rc_cashback_amount_too_high = 92,
  ko_c_rc_basket_declined = 93,
  ko_c_rc_no_trx_in_group_exceeded = 94,
  ko_c_rc_unsupported_characters_in_message = 95,
  ko_c_rc_loyalty_check_in_pending = 96,
  ko_c_rc_declined_card_error = 97,
  ko_c_rc_declined_card_expired = 98,
  ko_c_rc_declined_trx_invalid = 99,
  ko_c_rc_declined_try_later = 100,
  ko_c_rc_declined_try_another_interface = 101,
  ko_c_rc_declined_invalid_merchant = 102,
  ko_c_rc_declined_restriction_declined = 103,
  ko_c_rc_declined_wrong_currency = 104,
  ko_c_rc_declined_autoreversal_pending = 105,
  ko_c_rc_declined_wrong_card_number = 106,
  ko_c_rc_declined_wrong_card_expiry_date = 107,
  ko_c_rc_declined_retry_temporary_unavailable = 108,
  ko_c_rc_declined_service_not_allowed = 109,
  ko_c_rc_declined_cardholder_information_issue = 110,
  ko_c_rc_declined_referral_wrong_auth_code = 111,
  ko_c_rc_declined_referral_wrong_amount = 112,
  ko_c_rc_declined_referral_other_reason = 113,
  ko_c_rc_declined_capture_card_generic = 114,
  ko_c_rc_declined_capture_card_info_to_client = 115,
  ko_c_rc_declined_capture_card_order_to_client = 116,
  ko_c_rc_declined_capture_card_timeout_removing_card = 117,
  ko_c_rc_declined_not_supported = 118,
  ko_c_rc_value_out_of_range_in_this_context = 119,
  ko_c_rc_voucher_type_not_available = 120,
  ko_c_rc_transaction_mismatch = 121,
  ko_c_rc_voucher_cannot_be_reversed = 122,
  ko_c_rc_declined_amount_invalid = 123,
  ko_c_rc_moc_products_not_allowed = 124,
  ko_c_rc_moc_incorrect_mileage = 125,
  ko_c_rc_moc_incorrect_car_number = 126,
  ko_c_rc_moc_incorrect_driver_code = 127,
  ko_c_rc_moc_incorrect_fleet_id = 128,
  ko_c_rc_moc_incorrect_additional_info = 129,
  ko_c_rc_moc_incorrect_employee_number = 130,
  ko_c_rc_moc_incorrect_cost_centre = 131,
  ko_c_rc_moc_incorrect_project_number = 132,
  ko_c_rc_moc_incorrect_license_plate = 133,
  ko_c_rc_moc_incorrect_reference = 134,
  ko_c_rc_card_blacklisted = 135,
  ko_c_rc_product_not_supported = 136,
  ko_c_rc_no_account_selectable_with_given_restrictions = 137,
  ko_c_rc_transaction_type_not_allowed_for_selected_account = 138,
  ko_c_rc_invalid_argument = 139,
  ko_c_rc_out_of_memory = 140,
  ko_c_rc_system_error = 141,
  ko_c_rc_third_party_app_not_available = 150,
  ko_c_rc_host_timeout_outcome_unknown = 151,
  ko_c_rc_action_not_allowed_on_the_transaction = 152,
  ko_c_rc_unsupported_reference_age = 153,
  ko_c_rc_authorisation_declined_different_card_used = 154,
  ko_c_rc_authorisation_declined_pan_key_entry_not_allowed = 155,
  ko_c_rc_authorisation_declined_cvc2_entry_not_allowed = 156,
  ko_c_rc_result_unknown_acquirer_specific = 157,
};
KO_API const char* ko_result_code_e2s(int32_t value);

/* The account that the cardholder chose. */
enum ko_c_account_type {
  ko_c_at_undefined = 0,
  ko_c_at_cheque = 1,
  ko_c_at_savings = 2,
  ko_c_at_credit = 3,
};
KO_API const char* ko_account_type_e2s(int32_t value);

/* The verdict on an amount adjustment. */
enum ko_c_adjustment_result {
  ko_c_ar_undefined = 0,
  ko_c_ar_ok = 1,
  ko_c_ar_fail_request_to_late = 2,
  ko_c_ar_fail_amount_to_high = 3,
};
KO_API const char* ko_adjustment_result_e2s(int32_t value);

/* The administrative functions that a terminal offers. Bits that combine into a set. */
enum ko_c_admin_functions {
  ko_c_af_undefined = 0,
  ko_c_af_login = 0x1,
  ko_c_af_logout = 0x2,
  ko_c_af_reconfig = 0x4,
  ko_c_af_reboot = 0x8,
  ko_c_af_software_update = 0x10,
  ko_c_af_activate = 0x20,
  ko_c_af_deactivate = 0x40,
  ko_c_af_counter_request = 0x80,
  ko_c_af_reconciliation = 0x100,
  ko_c_af_balance = 0x200,
  ko_c_af_open_dialog_mode = 0x400,
  ko_c_af_close_dialog_mode = 0x800,
  ko_c_af_transmit_log = 0x1000,
  ko_c_af_start_reader_cleaning = 0x2000,
  ko_c_af_dcc_rates = 0x4000,
  ko_c_af_change_settings = 0x8000,
  ko_c_af_receipt_request = 0x10000,
  ko_c_af_close_reader = 0x20000,
  ko_c_af_open_reader = 0x40000,
  ko_c_af_eject_card = 0x80000,
  ko_c_af_open_maintenance_window = 0x100000,
  ko_c_af_close_maintenance_window = 0x200000,
  ko_c_af_activate_service_menu = 0x400000,
  ko_c_af_mobile_topup_issuer_info = 0x800000,
};
KO_API const char* ko_admin_functions_e2s(int32_t value);

/* The verdict of an age check. */
enum ko_c_age_check_result {
  ko_c_acr_undefined = 0,
  ko_c_acr_ok = 1,
  ko_c_acr_nok = 2,
  ko_c_acr_no_age_check_performed = 3,
  ko_c_acr_not_supported_by_bank = 4,
};
KO_API const char* ko_age_check_result_e2s(int32_t value);

/* The accounts that the cardholder may choose from. Bits that combine into a set. */
enum ko_c_allowed_accounts {
  ko_c_aa_undefined = 0,
  ko_c_aa_cheque = 0x1,
  ko_c_aa_savings = 0x2,
  ko_c_aa_credit = 0x4,
};
KO_API const char* ko_allowed_accounts_e2s(int32_t value);

/* The logos of a brand bar. */
enum ko_c_brand_bar_brand {
  ko_c_bbb_undefined = 0,
  ko_c_bbb_alipay = 1,
  ko_c_bbb_amex = 2,
  ko_c_bbb_aral_routex = 3,
  ko_c_bbb_aurora = 4,
  ko_c_bbb_austro_card = 5,
  ko_c_bbb_bancomat = 6,
  ko_c_bbb_bcmc = 7,
  ko_c_bbb_boncard_pay = 8,
  ko_c_bbb_boncard_points = 9,
  ko_c_bbb_bonus = 10,
  ko_c_bbb_bonuscard = 11,
  ko_c_bbb_bp_routex = 12,
  ko_c_bbb_brunschwig = 13,
  ko_c_bbb_business_card = 14,
  ko_c_bbb_cash = 15,
  ko_c_bbb_co2neutral_card = 16,
  ko_c_bbb_conforama = 17,
  ko_c_bbb_coop_ekz = 18,
  ko_c_bbb_coop_mobile = 19,
  ko_c_bbb_coop_pronto_card = 20,
  ko_c_bbb_cosy_card = 21,
  ko_c_bbb_cup = 22,
  ko_c_bbb_diners = 23,
  ko_c_bbb_diner_club = 24,
  ko_c_bbb_diplomatkarte = 25,
  ko_c_bbb_dkv = 26,
  ko_c_bbb_eni_routex = 27,
  ko_c_bbb_eshell_prepaid = 28,
  ko_c_bbb_esso = 29,
  ko_c_bbb_euro_shell = 30,
  ko_c_bbb_fnac = 31,
  ko_c_bbb_frei_und_flott = 32,
  ko_c_bbb_giftc = 33,
  ko_c_bbb_gift_card = 34,
  ko_c_bbb_group_card = 35,
  ko_c_bbb_ip_routex = 36,
  ko_c_bbb_iq = 37,
  ko_c_bbb_jcb = 38,
  ko_c_bbb_jelmoli_paycard = 39,
  ko_c_bbb_jet = 40,
  ko_c_bbb_jgeschenkkarte = 41,
  ko_c_bbb_jubin_card_petrol = 42,
  ko_c_bbb_lebara = 43,
  ko_c_bbb_loeb = 44,
  ko_c_bbb_log_pay = 45,
  ko_c_bbb_lunch_check_card = 46,
  ko_c_bbb_lyca_mobile = 47,
  ko_c_bbb_maestro = 48,
  ko_c_bbb_maestro_ch = 49,
  ko_c_bbb_master_card = 50,
  ko_c_bbb_mbudget_mc = 51,
  ko_c_bbb_mcard = 52,
  ko_c_bbb_media_markt = 53,
  ko_c_bbb_merger_card = 54,
  ko_c_bbb_migrolcard = 55,
  ko_c_bbb_migros = 56,
  ko_c_bbb_moveri = 57,
  ko_c_bbb_mscompany_card = 58,
  ko_c_bbb_my_one = 59,
  ko_c_bbb_novofleet = 60,
  ko_c_bbb_omv_routex = 61,
  ko_c_bbb_paycard = 62,
  ko_c_bbb_paycard_f = 63,
  ko_c_bbb_paycard_app = 64,
  ko_c_bbb_pay_pal = 65,
  ko_c_bbb_pay_sys_giftcard = 66,
  ko_c_bbb_pharmacard = 67,
  ko_c_bbb_phonecard = 68,
  ko_c_bbb_post_card = 69,
  ko_c_bbb_power_card = 70,
  ko_c_bbb_reka = 71,
  ko_c_bbb_reka_lunch = 72,
  ko_c_bbb_reka_rail = 73,
  ko_c_bbb_salt = 74,
  ko_c_bbb_sbbkarte = 75,
  ko_c_bbb_shell_mca = 76,
  ko_c_bbb_staedtekarte = 77,
  ko_c_bbb_statoil_routex = 78,
  ko_c_bbb_sunrise = 79,
  ko_c_bbb_supercard_plus = 80,
  ko_c_bbb_supercard_visa = 81,
  ko_c_bbb_swiss_bonus_card = 82,
  ko_c_bbb_swisscom = 83,
  ko_c_bbb_twint = 84,
  ko_c_bbb_uta_full_service = 85,
  ko_c_bbb_uta_select_card = 86,
  ko_c_bbb_valuemaster = 87,
  ko_c_bbb_visa = 88,
  ko_c_bbb_visa_electron = 89,
  ko_c_bbb_vorteils_card = 90,
  ko_c_bbb_vpay = 91,
  ko_c_bbb_we_chat = 92,
  ko_c_bbb_wir_card = 93,
  ko_c_bbb_yallo = 94,
};
KO_API const char* ko_brand_bar_brand_e2s(int32_t value);

/* Which brands a dialog shows. */
enum ko_c_brand_mode {
  ko_c_bm_undefined = 0,
  ko_c_bm_all = 1,
  ko_c_bm_selected = 2,
  ko_c_bm_off = 3,
};
KO_API const char* ko_brand_mode_e2s(int32_t value);

/* The kind of card. */
enum ko_c_card_product_type {
  ko_c_cpt_undefined = 0,
  ko_c_cpt_debit = 1,
  ko_c_cpt_credit = 2,
  ko_c_cpt_commercial = 3,
  ko_c_cpt_prepaid = 4,
};
KO_API const char* ko_card_product_type_e2s(int32_t value);

/* The reader that a card command goes to. */
enum ko_c_card_reader {
  ko_c_cr_undefined = 0,
  ko_c_cr_icc = 1,
  ko_c_cr_cl = 2,
  ko_c_cr_ms = 3,
};
KO_API const char* ko_card_reader_e2s(int32_t value);

/* The state of the card reader. */
enum ko_c_card_reader_status {
  ko_c_crs_undefined = 0,
  ko_c_crs_card_reader_closed = 1,
  ko_c_crs_card_manually_entered = 2,
  ko_c_crs_card_swiped = 3,
  ko_c_crs_card_not_removed = 4,
  ko_c_crs_card_presented = 5,
  ko_c_crs_card_reader_empty = 6,
  ko_c_crs_card_inserted = 7,
  ko_c_crs_card_ejected = 8,
};
KO_API const char* ko_card_reader_status_e2s(int32_t value);

/* The state of the connection to the terminal. */
enum ko_c_connection_status {
  ko_c_cs_undefined = 0,
  ko_c_cs_disconnected = 1,
  ko_c_cs_logged_out = 2,
  ko_c_cs_logged_in = 3,
};
KO_API const char* ko_connection_status_e2s(int32_t value);

/* The period that counters cover. */
enum ko_c_counter_type {
  ko_c_cntt_undefined = 0,
  ko_c_cntt_shift = 1,
  ko_c_cntt_balance = 2,
};
KO_API const char* ko_counter_type_e2s(int32_t value);

/* Why a coupon was rejected. */
enum ko_c_coupon_rejection_reason {
  ko_c_crr_undefined = 0,
  ko_c_crr_already_redeemed = 1,
  ko_c_crr_article_delisted = 2,
  ko_c_crr_campaign_expired = 3,
  ko_c_crr_campaign_cancelled = 4,
  ko_c_crr_other = 5,
};
KO_API const char* ko_coupon_rejection_reason_e2s(int32_t value);

/* The role of a currency for a brand. */
enum ko_c_currency_type {
  ko_c_curt_undefined = 0,
  ko_c_curt_local = 1,
  ko_c_curt_foreign = 2,
  ko_c_curt_dcc = 3,
};
KO_API const char* ko_currency_type_e2s(int32_t value);

/* The keys of customer data. */
enum ko_c_customer_data_type {
  ko_c_cdt_undefined = 0,
  ko_c_cdt_customer_id = 1,
  ko_c_cdt_loyalty_brand_id = 2,
  ko_c_cdt_further_info = 3,
};
KO_API const char* ko_customer_data_type_e2s(int32_t value);

/* How the cardholder was verified. */
enum ko_c_cvm {
  ko_c_cvm_undefined = 0,
  ko_c_cvm_pin = 1,
  ko_c_cvm_pin_signature = 2,
  ko_c_cvm_signature = 3,
  ko_c_cvm_on_device = 4,
  ko_c_cvm_no_cvm = 5,
};
KO_API const char* ko_cvm_e2s(int32_t value);

/* The dialog functions that a terminal offers. Bits that combine into a set. */
enum ko_c_dialog_functions {
  ko_c_df_undefined = 0,
  ko_c_df_show_signature_capture = 0x1,
  ko_c_df_show_dialog = 0x2,
  ko_c_df_send_card_command = 0x4,
  ko_c_df_print_on_terminal = 0x8,
};
KO_API const char* ko_dialog_functions_e2s(int32_t value);

/* The DVQ mode of a transaction. */
enum ko_c_dvq_mode {
  ko_c_dvqm_undefined = 0,
  ko_c_dvqm_mandatory = 1,
  ko_c_dvqm_allowed_with_fallback = 2,
  ko_c_dvqm_not_allowed = 3,
};
KO_API const char* ko_dvq_mode_e2s(int32_t value);

/* The component of the cash register that an ecr_info describes. */
enum ko_c_ecr_info_type {
  ko_c_eit_undefined = 0,
  ko_c_eit_os = 1,
  ko_c_eit_ecr_application = 2,
  ko_c_eit_eft_api = 3,
  ko_c_eit_eft_module = 4,
};
KO_API const char* ko_ecr_info_type_e2s(int32_t value);

/* The financial transactions that a terminal offers. Bits that combine into a set. */
enum ko_c_financial_transactions {
  ko_c_ft_undefined = 0,
  ko_c_ft_purchase = 0x1,
  ko_c_ft_credit = 0x2,
  ko_c_ft_reversal = 0x4,
  ko_c_ft_pre_authorization = 0x8,
  ko_c_ft_cash_advance = 0x10,
  ko_c_ft_commit = 0x20,
  ko_c_ft_rollback = 0x40,
  ko_c_ft_giro = 0x80,
  ko_c_ft_combined = 0x100,
  ko_c_ft_authorize_credit = 0x200,
  ko_c_ft_authorize_deposit = 0x400,
  ko_c_ft_finalize_purchase = 0x800,
  ko_c_ft_purchase_forced_acceptance = 0x2000,
  ko_c_ft_purchase_with_cashback = 0x4000,
  ko_c_ft_purchase_phone_authorized = 0x8000,
  ko_c_ft_load_voucher = 0x10000,
  ko_c_ft_collect_points = 0x20000,
  ko_c_ft_purchase_reservation = 0x40000,
  ko_c_ft_purchase_reservation_phone_authorized = 0x80000,
  ko_c_ft_amt_adjustment = 0x100000,
  ko_c_ft_purchase_phone_ordered = 0x200000,
  ko_c_ft_purchase_mail_ordered = 0x400000,
  ko_c_ft_activate_card = 0x800000,
  ko_c_ft_load = 0x1000000,
  ko_c_ft_unload = 0x2000000,
  ko_c_ft_funding = 0x4000000,
  ko_c_ft_refunding = 0x8000000,
  ko_c_ft_debt_recovery = 0x10000000,
  ko_c_ft_mobile_topup_purchase = 0x20000000,
  ko_c_ft_mobile_topup_reversal = 0x40000000,
};
KO_API const char* ko_financial_transactions_e2s(int32_t value);

/* The transaction that is expected to follow the reading of a card. */
enum ko_c_function_hint {
  ko_c_fh_undefined = 0,
  ko_c_fh_purchase = 1,
  ko_c_fh_credit = 2,
  ko_c_fh_reversal = 3,
  ko_c_fh_pre_authorization = 4,
  ko_c_fh_finalize_purchase = 5,
  ko_c_fh_cash_advance = 6,
  ko_c_fh_purchase_forced_acceptance = 7,
  ko_c_fh_purchase_with_cashback = 8,
  ko_c_fh_purchase_phone_authorized = 9,
  ko_c_fh_purchase_phone_ordered = 10,
  ko_c_fh_purchase_mail_ordered = 11,
  ko_c_fh_giro = 12,
  ko_c_fh_combined = 13,
  ko_c_fh_authorize_credit = 14,
  ko_c_fh_authorize_deposit = 15,
  ko_c_fh_reservation = 16,
  ko_c_fh_load_voucher = 17,
  ko_c_fh_collect_points = 18,
};
KO_API const char* ko_function_hint_e2s(int32_t value);

/* The areas of business that are enabled. Bits that combine into a set. */
enum ko_c_guides {
  ko_c_guide_undefined = 0,
  ko_c_guide_retail = 0x1,
  ko_c_guide_unattended = 0x2,
  ko_c_guide_advanced_retail = 0x4,
  ko_c_guide_banking = 0x8,
  ko_c_guide_petrol = 0x10,
  ko_c_guide_dialog = 0x20,
  ko_c_guide_remote = 0x40,
  ko_c_guide_gastro = 0x80,
  ko_c_guide_hospitality = 0x100,
  ko_c_guide_value_added_services = 0x200,
  ko_c_guide_austrian_use_cases = 0x400,
  ko_c_guide_certification = 0x800,
};
KO_API const char* ko_guides_e2s(int32_t value);

/* A part of the terminal. */
enum ko_c_hardware_type {
  ko_c_ht_undefined = 0,
  ko_c_ht_terminal = 1,
  ko_c_ht_eft_application = 2,
  ko_c_ht_pin_pad = 3,
  ko_c_ht_contact_reader = 4,
  ko_c_ht_contactless_reader = 5,
  ko_c_ht_mag_stripe_reader = 6,
  ko_c_ht_wifi_adapter = 7,
  ko_c_ht_lan_adapter = 8,
  ko_c_ht_bluetooth_adapter = 9,
  ko_c_ht_mobile_adapter = 10,
};
KO_API const char* ko_hardware_type_e2s(int32_t value);

/* The format of an image. */
enum ko_c_image_file_format {
  ko_c_iff_undefined = 0,
  ko_c_iff_jpeg = 1,
  ko_c_iff_png = 2,
  ko_c_iff_bmp = 3,
};
KO_API const char* ko_image_file_format_e2s(int32_t value);

/* A payment kernel of the terminal. */
enum ko_c_kernel_type {
  ko_c_kt_undefined = 0,
  ko_c_kt_kernel_pure = 1,
  ko_c_kt_emv_contact = 2,
  ko_c_kt_entry_point = 3,
  ko_c_kt_kernel1 = 4,
  ko_c_kt_kernel2 = 5,
  ko_c_kt_kernel3 = 6,
  ko_c_kt_kernel4 = 7,
  ko_c_kt_kernel5 = 8,
  ko_c_kt_kernel6 = 9,
  ko_c_kt_kernel7 = 10,
};
KO_API const char* ko_kernel_type_e2s(int32_t value);

/* What a loyalty request does. */
enum ko_c_loyalty_function_type {
  ko_c_lft_undefined = 0,
  ko_c_lft_init = 1,
  ko_c_lft_update = 2,
  ko_c_lft_deinit = 3,
  ko_c_lft_query = 4,
};
KO_API const char* ko_loyalty_function_type_e2s(int32_t value);

/* The kind of device maintenance. */
enum ko_c_maintenance_type {
  ko_c_mt_undefined = 0,
  ko_c_mt_clean_readers = 1,
  ko_c_mt_calibrate_touch_screen = 2,
  ko_c_mt_transmit_quib = 3,
};
KO_API const char* ko_maintenance_type_e2s(int32_t value);

/* Whether the shift is closed or open, or dialog mode is on. */
enum ko_c_management_status {
  ko_c_ms_undefined = 0,
  ko_c_ms_closed = 1,
  ko_c_ms_open = 2,
  ko_c_ms_dialog = 3,
};
KO_API const char* ko_management_status_e2s(int32_t value);

/* What the merchant must do after a transaction. */
enum ko_c_merchant_action {
  ko_c_ma_undefined = 0,
  ko_c_ma_signature = 1,
  ko_c_ma_none = 2,
};
KO_API const char* ko_merchant_action_e2s(int32_t value);

/* What a merchant option holds. */
enum ko_c_merchant_option_type {
  ko_c_mot_undefined = 0,
  ko_c_mot_additional_merchant_data = 1,
  ko_c_mot_multi_account_index = 2,
  ko_c_mot_multi_contract_index = 3,
  ko_c_mot_merchant_tid = 4,
  ko_c_mot_clerk_identifier = 5,
  ko_c_mot_fuel_dispenser_number = 6,
  ko_c_mot_posdnumber = 7,
  ko_c_mot_receipt_number = 8,
  ko_c_mot_shift_number = 9,
};
KO_API const char* ko_merchant_option_type_e2s(int32_t value);

/* The non-financial transactions that a terminal offers. Bits that combine into a set. */
enum ko_c_non_financial_transactions {
  ko_c_nft_undefined = 0,
  ko_c_nft_cancel = 0x1,
  ko_c_nft_balance_inquiry = 0x2,
  ko_c_nft_client_identification = 0x4,
  ko_c_nft_init_transaction = 0x8,
  ko_c_nft_hold_commit = 0x10,
  ko_c_nft_reservation = 0x20,
  ko_c_nft_adjust_reservation = 0x40,
  ko_c_nft_cancel_reservation = 0x80,
  ko_c_nft_loyalty_data = 0x100,
  ko_c_nft_start_checkout = 0x200,
  ko_c_nft_finish_checkout = 0x400,
  ko_c_nft_provide_loyalty_basket = 0x800,
  ko_c_nft_provide_vas_result = 0x1000,
  ko_c_nft_account_verification = 0x2000,
  ko_c_nft_third_party_app_data = 0x4000,
  ko_c_nft_age_check = 0x8000,
};
KO_API const char* ko_non_financial_transactions_e2s(int32_t value);

/* How an earlier transaction ended. */
enum ko_c_outcome {
  ko_c_o_undefined = 0,
  ko_c_o_successful = 1,
  ko_c_o_failed = 2,
  ko_c_o_partial = 3,
};
KO_API const char* ko_outcome_e2s(int32_t value);

/* The protocol between the terminal and the acquirer. */
enum ko_c_payment_protocol {
  ko_c_pp_undefined = 0,
  ko_c_pp_ep2 = 1,
  ko_c_pp_ev = 2,
  ko_c_pp_vm = 3,
  ko_c_pp_3cxml = 4,
  ko_c_pp_ctap = 5,
};
KO_API const char* ko_payment_protocol_e2s(int32_t value);

/* How the card was read. */
enum ko_c_pos_entry_mode {
  ko_c_pem_undefined = 0,
  ko_c_pem_unspecified = 1,
  ko_c_pem_manual = 2,
  ko_c_pem_mag_stripe_incomplete = 3,
  ko_c_pem_bar_code = 4,
  ko_c_pem_ocr = 5,
  ko_c_pem_icc = 6,
  ko_c_pem_reference_based = 7,
  ko_c_pem_bluetooth_low_energy = 8,
  ko_c_pem_qrc_on_terminal = 9,
  ko_c_pem_qrc_on_mobile = 10,
  ko_c_pem_token_based_ecommerce = 11,
  ko_c_pem_mag_stripe = 12,
  ko_c_pem_mag_stripe_fallback = 13,
  ko_c_pem_mag_stripe_fallback_again = 14,
  ko_c_pem_mag_stripe_fallback_icc_fail = 15,
  ko_c_pem_emergency_data_entry = 16,
  ko_c_pem_ecommerce = 17,
  ko_c_pem_ctless_icc = 18,
  ko_c_pem_ctless_mag_strige = 19,
};
KO_API const char* ko_pos_entry_mode_e2s(int32_t value);

/* What a receipt leaves out. Bits that combine into a set. */
enum ko_c_print_flag {
  ko_c_pflag_undefined = 0,
  ko_c_pflag_suppress_header = 0x1,
  ko_c_pflag_suppress_signature = 0x2,
  ko_c_pflag_suppress_ecr_info = 0x4,
  ko_c_pflag_suppress_eft_info = 0x8,
  ko_c_pflag_suppress_footer = 0x10,
};
KO_API const char* ko_print_flag_e2s(int32_t value);

/* How the terminal delivers a receipt. */
enum ko_c_print_format {
  ko_c_pfmt_undefined = 0,
  ko_c_pfmt_no_print = 1,
  ko_c_pfmt_normal = 2,
  ko_c_pfmt_on_device = 3,
  ko_c_pfmt_fields_only = 4,
  ko_c_pfmt_on_device_with_receipt = 5,
  ko_c_pfmt_on_device_with_fields = 6,
};
KO_API const char* ko_print_format_e2s(int32_t value);

/* Who processes a card. */
enum ko_c_processing_disposition {
  ko_c_pd_undefined = 0,
  ko_c_pd_on_ecr = 1,
  ko_c_pd_on_eft = 2,
};
KO_API const char* ko_processing_disposition_e2s(int32_t value);

/* The version of the terminal protocol. */
enum ko_c_protocol_level {
  ko_c_pl_undefined = 0,
  ko_c_pl_zarml_2_2 = 1,
};
KO_API const char* ko_protocol_level_e2s(int32_t value);

/* The protocol spoken with the terminal. */
enum ko_c_protocol_type {
  ko_c_pt_undefined = 0,
  ko_c_pt_zarml = 1,
};
KO_API const char* ko_protocol_type_e2s(int32_t value);

/* Why a dialog ended. */
enum ko_c_reason {
  ko_c_rsn_undefined = 0,
  ko_c_rsn_ok = 1,
  ko_c_rsn_corr = 2,
  ko_c_rsn_stop = 3,
  ko_c_rsn_card_reader = 4,
  ko_c_rsn_auto_confirm = 5,
  ko_c_rsn_timeout = 6,
  ko_c_rsn_code_ok = 7,
  ko_c_rsn_code_nok = 8,
  ko_c_rsn_pin_ok = 9,
  ko_c_rsn_pin_nok = 10,
  ko_c_rsn_f1 = 11,
  ko_c_rsn_f2 = 12,
  ko_c_rsn_f3 = 13,
  ko_c_rsn_other_key = 14,
};
KO_API const char* ko_reason_e2s(int32_t value);

/* What an item of a receipt holds. */
enum ko_c_receipt_item_type {
  ko_c_rit_undefined = 0,
  ko_c_rit_act_id = 1,
  ko_c_rit_acc_per = 2,
  ko_c_rit_acq_id = 3,
  ko_c_rit_aid = 4,
  ko_c_rit_amount = 5,
  ko_c_rit_amount_dcc = 6,
  ko_c_rit_amount_other = 7,
  ko_c_rit_amount_reservation = 8,
  ko_c_rit_amount_saldo = 9,
  ko_c_rit_amount_tip = 10,
  ko_c_rit_auth_code = 11,
  ko_c_rit_auth_reslt = 12,
  ko_c_rit_auth_resp_c = 13,
  ko_c_rit_auth_resp_text_c = 14,
  ko_c_rit_brand_name = 15,
  ko_c_rit_currency = 16,
  ko_c_rit_currency_dcc = 17,
  ko_c_rit_dcc_disclaimer = 18,
  ko_c_rit_disclaimer = 19,
  ko_c_rit_exponent = 20,
  ko_c_rit_exponent_dcc = 21,
  ko_c_rit_markup_dcc = 22,
  ko_c_rit_markup_exponent_dcc = 23,
  ko_c_rit_card_number_printable_merchant = 24,
  ko_c_rit_card_number_printable_cardholder = 25,
  ko_c_rit_rate_dcc = 26,
  ko_c_rit_rate_exponent_dcc = 27,
  ko_c_rit_time_stamp_date = 28,
  ko_c_rit_time_stamp_time = 29,
  ko_c_rit_trm_id = 30,
  ko_c_rit_trx_ref_num = 31,
  ko_c_rit_trx_seq_cnt = 32,
  ko_c_rit_pos_entry_mode = 33,
  ko_c_rit_card_expiry_date = 34,
  ko_c_rit_card_number_enc = 35,
  ko_c_rit_ecr_seq_counter = 36,
  ko_c_rit_pan_receipt_dol = 37,
  ko_c_rit_pan_receipt_dol_index = 38,
  ko_c_rit_pre_authorization_exp_date = 39,
  ko_c_rit_tender_name = 40,
  ko_c_rit_number_of_installments = 41,
  ko_c_rit_installment_disclaimer = 42,
  ko_c_rit_original_aid = 43,
  ko_c_rit_original_card_number_printable = 44,
  ko_c_rit_original_brand_name = 45,
  ko_c_rit_original_card_country_code = 46,
  ko_c_rit_original_tender_name = 47,
  ko_c_rit_original_trans_ref = 48,
  ko_c_rit_amount_installment_fee = 49,
  ko_c_rit_amount_installment_total = 50,
  ko_c_rit_amount_installment_first = 51,
  ko_c_rit_amount_installment_one = 52,
  ko_c_rit_interest_installment = 53,
  ko_c_rit_markup_dcc_regulated = 54,
  ko_c_rit_markup_exponent_dcc_regulated = 55,
  ko_c_rit_rate_dcc_regulated = 56,
  ko_c_rit_rate_exponent_dcc_regulated = 57,
  ko_c_rit_key_pan_receipt_index = 58,
  ko_c_rit_additional_merchant_data = 59,
  ko_c_rit_multi_account_index = 60,
  ko_c_rit_multi_contract_index = 61,
  ko_c_rit_merchant_tid = 62,
  ko_c_rit_clerk_identifier = 63,
  ko_c_rit_fuel_dispenser_number = 64,
  ko_c_rit_posdnumber = 65,
  ko_c_rit_receipt_number = 66,
  ko_c_rit_shift_number = 67,
  ko_c_rit_card_product_type = 68,
  ko_c_rit_account_type = 69,
  ko_c_rit_surcharge_amount = 70,
  ko_c_rit_original_trx_ref_num = 71,
  ko_c_rit_signature_line = 72,
  ko_c_rit_original_trans_seq = 73,
};
KO_API const char* ko_receipt_item_type_e2s(int32_t value);

/* Which stored receipts are asked for. */
enum ko_c_receipt_request_type {
  ko_c_rrt_undefined = 0,
  ko_c_rrt_reprint = 1,
  ko_c_rrt_list = 2,
};
KO_API const char* ko_receipt_request_type_e2s(int32_t value);

/* What a receipt is for. */
enum ko_c_receipt_type {
  ko_c_rt_undefined = 0,
  ko_c_rt_activate_card = 1,
  ko_c_rt_adjust_reservation = 2,
  ko_c_rt_balance_inquiry = 3,
  ko_c_rt_cash_advance = 4,
  ko_c_rt_cancel_reservation = 5,
  ko_c_rt_credit = 6,
  ko_c_rt_confirm_reservation = 7,
  ko_c_rt_finalize_purchase = 8,
  ko_c_rt_load = 9,
  ko_c_rt_pre_authorization = 10,
  ko_c_rt_purchase = 11,
  ko_c_rt_purchase_forced_acceptance = 12,
  ko_c_rt_purchase_mail_ordered = 13,
  ko_c_rt_purchase_phone_authorized = 14,
  ko_c_rt_purchase_phone_ordered = 15,
  ko_c_rt_purchase_reservation = 16,
  ko_c_rt_purchase_with_cashback = 17,
  ko_c_rt_reservation = 18,
  ko_c_rt_reversal = 19,
  ko_c_rt_giro = 20,
  ko_c_rt_combined = 21,
  ko_c_rt_authorize_credit = 22,
  ko_c_rt_authorize_deposit = 23,
  ko_c_rt_client_id_request = 24,
  ko_c_rt_account_verification = 25,
  ko_c_rt_funding = 26,
  ko_c_rt_refunding = 27,
  ko_c_rt_unload = 28,
};
KO_API const char* ko_receipt_type_e2s(int32_t value);

/* Whom a receipt is for. */
enum ko_c_recipient {
  ko_c_rcp_undefined = 0,
  ko_c_rcp_merchant = 1,
  ko_c_rcp_cardholder = 2,
  ko_c_rcp_both = 3,
};
KO_API const char* ko_recipient_e2s(int32_t value);

/* The remote functions that a terminal offers. Bits that combine into a set. */
enum ko_c_remote_functions {
  ko_c_rf_undefined = 0,
  ko_c_rf_screenshot = 0x1,
  ko_c_rf_device_maintenance = 0x2,
};
KO_API const char* ko_remote_functions_e2s(int32_t value);

/* The dialogs that a terminal can show. */
enum ko_c_resource_id {
  ko_c_rid_undefined = 0,
  ko_c_rid_enter_mileage = 1,
  ko_c_rid_enter_car_number = 2,
  ko_c_rid_enter_driver_code = 3,
  ko_c_rid_enter_fleet_id = 4,
  ko_c_rid_select_pump = 5,
  ko_c_rid_select_washing_station = 6,
  ko_c_rid_select_program = 7,
  ko_c_rid_select_product = 8,
  ko_c_rid_load_card = 9,
  ko_c_rid_read_code = 10,
  ko_c_rid_check_code = 11,
  ko_c_rid_enter_additional_information = 12,
  ko_c_rid_enter_cost_center = 13,
  ko_c_rid_enter_employee_number = 14,
  ko_c_rid_enter_license_plate = 15,
  ko_c_rid_enter_project_number = 16,
  ko_c_rid_petrol_print_receipt = 17,
  ko_c_rid_petrol_remove_card = 18,
  ko_c_rid_petrol_out_of_order = 19,
  ko_c_rid_petrol_invalid_entry = 20,
  ko_c_rid_petrol_refuel_at_pump = 21,
  ko_c_rid_petrol_see_other_screen = 22,
  ko_c_rid_petrol_please_refuel = 23,
  ko_c_rid_petrol_please_refuel_for_amt = 24,
  ko_c_rid_petrol_insert_card = 25,
  ko_c_rid_petrol_please_wait = 26,
  ko_c_rid_petrol_last_code_try = 27,
  ko_c_rid_petrol_code_tries_left = 28,
  ko_c_rid_petrol_no_code_tries_left = 29,
  ko_c_rid_petrol_code_incorrect = 30,
  ko_c_rid_petrol_last_tankcode_try = 31,
  ko_c_rid_petrol_tankcode_tries_left = 32,
  ko_c_rid_petrol_no_more_tankcode_tries_left = 33,
  ko_c_rid_petrol_tankcode_incorrect = 34,
  ko_c_rid_petrol_card_inverted = 35,
  ko_c_rid_petrol_card_out_of_order = 36,
  ko_c_rid_petrol_card_not_authorised = 37,
  ko_c_rid_petrol_card_unknown = 38,
  ko_c_rid_petrol_card_expired = 39,
  ko_c_rid_petrol_card_blocked = 40,
  ko_c_rid_petrol_card_refused = 41,
  ko_c_rid_petrol_card_refused_by_host = 42,
  ko_c_rid_petrol_card_without_payment_function = 43,
  ko_c_rid_petrol_card_operation_aborted = 44,
  ko_c_rid_petrol_card_product_not_allowed = 45,
  ko_c_rid_petrol_card_product_not_available = 46,
  ko_c_rid_petrol_card_amount_too_low = 47,
  ko_c_rid_petrol_card_transction_still_in_progress = 48,
  ko_c_rid_petrol_card_limit_reached = 49,
  ko_c_rid_petrol_card_personalisation_card = 50,
  ko_c_rid_petrol_card_dual_card_system = 51,
  ko_c_rid_petrol_card_insert_second_card = 52,
  ko_c_rid_petrol_card_dual_card_system_insert_second_card = 53,
  ko_c_rid_petrol_pump_not_available = 54,
  ko_c_rid_petrol_pump_no_pump_free = 55,
  ko_c_rid_petrol_pump_stopped_refueling = 56,
  ko_c_rid_petrol_pump_refueling_in_progress = 57,
  ko_c_rid_petrol_pump_product_not_available = 58,
  ko_c_rid_petrol_pump_refueling_aborted = 59,
  ko_c_rid_petrol_pump_press_ok = 60,
  ko_c_rid_petrol_welcome_closed = 61,
  ko_c_rid_petrol_welcome = 62,
  ko_c_rid_petrol_welcome_shop_open = 63,
  ko_c_rid_petrol_welcome_insert_card_receipt_not_available = 64,
  ko_c_rid_petrol_banknote_insert_banknote = 65,
  ko_c_rid_petrol_banknote_credit_amount = 66,
  ko_c_rid_petrol_banknote_credit_amount_insert_banknote = 67,
  ko_c_rid_petrol_banknote_no_credit = 68,
  ko_c_rid_petrol_banknote_or_cards = 69,
  ko_c_rid_petrol_banknote_only = 70,
  ko_c_rid_petrol_banknote_cards_only = 71,
  ko_c_rid_petrol_banknote_credit_amount_pump_press_ok = 72,
  ko_c_rid_petrol_trx_banknote_receipt_language = 73,
  ko_c_rid_petrol_trx_receipt_language = 74,
  ko_c_rid_petrol_insert_card_receipt_language = 75,
  ko_c_rid_petrol_payment_in_shop = 76,
  ko_c_rid_petrol_payment_in_shop_press_btn = 77,
  ko_c_rid_petrol_payment_at_pump_press_btn = 78,
  ko_c_rid_petrol_paymen_select_shop_pump = 79,
  ko_c_rid_petrol_paymen_see_other_display = 80,
  ko_c_rid_petrol_print_receipt_not_available = 81,
  ko_c_rid_petrol_print_press_key_for_safe_receipt = 82,
  ko_c_rid_petrol_print_out_of_order = 83,
  ko_c_rid_petrol_print_receipt_in_print = 84,
  ko_c_rid_petrol_vas = 85,
  ko_c_rid_petrol_vas_amount_checking_scancode = 86,
  ko_c_rid_petrol_vas_wait_checking_scancode = 87,
  ko_c_rid_petrol_vas_voucher_used_up = 88,
  ko_c_rid_petrol_vas_voucher_invalid_blocked = 89,
  ko_c_rid_petrol_vas_voucher_expired = 90,
  ko_c_rid_petrol_vas_voucher_cannot_be_evaluated = 91,
  ko_c_rid_petrol_vas_cumulus_scanned = 92,
  ko_c_rid_petrol_vas_discount_bon_scanned = 93,
  ko_c_rid_petrol_vas_enter_scancode = 94,
  ko_c_rid_petrol_vas_discount_voucher_not_active = 95,
  ko_c_rid_petrol_vas_clubsmart_scanned = 96,
  ko_c_rid_petrol_vas_giftcard_already_active = 97,
  ko_c_rid_petrol_vas_giftcard_not_possible = 98,
  ko_c_rid_petrol_maintenance_service_required = 99,
  ko_c_rid_petrol_maintenance_technical_problem = 100,
  ko_c_rid_petrol_maintenance_door_open = 101,
  ko_c_rid_petrol_maintenance_comm_failure = 102,
  ko_c_rid_petrol_maintenance_host_out_of_order = 103,
  ko_c_rid_post_no_recharge_card = 104,
  ko_c_rid_post_show_phone_number_with_amount = 105,
  ko_c_rid_post_enter_phone_or_prepaid_number = 106,
  ko_c_rid_post_phone_number_too_long = 107,
  ko_c_rid_post_phone_number_too_short = 108,
  ko_c_rid_post_enter_phone_number = 109,
  ko_c_rid_post_please_wait = 110,
  ko_c_rid_post_processing_declined = 111,
  ko_c_rid_post_processing_ok = 112,
  ko_c_rid_post_register_card = 113,
  ko_c_rid_post_welcome_card = 114,
  ko_c_rid_post_show_phone_number = 115,
  ko_c_rid_post_inter_account_transfer = 116,
  ko_c_rid_post_inter_account_transfer_confirmation = 117,
  ko_c_rid_post_disbursement_from_account = 118,
  ko_c_rid_post_deposit_own_account = 119,
  ko_c_rid_post_empty_dialog = 120,
  ko_c_rid_post_packet_acknowledgement = 121,
  ko_c_rid_post_pin_entry = 122,
  ko_c_rid_banking_insert_card = 123,
  ko_c_rid_banking_pin_check = 124,
  ko_c_rid_banking_show_saldo = 125,
  ko_c_rid_banking_confirm_amount = 126,
  ko_c_rid_banking_remove_card = 127,
  ko_c_rid_banking_welcome = 128,
  ko_c_rid_mdb_activate_payment = 129,
  ko_c_rid_common_please_wait = 130,
  ko_c_rid_common_remove_card = 131,
  ko_c_rid_common_regular = 132,
  ko_c_rid_common_data_saved = 133,
  ko_c_rid_common_card_initialized = 134,
  ko_c_rid_common_card_deinitialized = 135,
  ko_c_rid_migros_gkkpin_check = 136,
  ko_c_rid_migros_passcode_incorrect_retry = 137,
  ko_c_rid_migros_passcode_incorrect_last_try = 138,
  ko_c_rid_migros_passcode_incorrect_abort = 139,
  ko_c_rid_migros_passode_ok = 140,
  ko_c_rid_payback_read_code = 141,
  ko_c_rid_payback_show_balance = 142,
  ko_c_rid_payback_spend_points = 143,
  ko_c_rid_post_confirm_costs_for_use_case = 144,
  ko_c_rid_blik_enter_code = 145,
  ko_c_rid_blik_invalid_code = 146,
  ko_c_rid_blik_transaction_accepted = 147,
  ko_c_rid_blik_transaction_declined = 148,
};
KO_API const char* ko_resource_id_e2s(int32_t value);

/* The parameters of a dialog. */
enum ko_c_resource_parameter_type {
  ko_c_rpt_undefined = 0,
  ko_c_rpt_code_check_type = 1,
  ko_c_rpt_code_check_key_id = 2,
  ko_c_rpt_code_check_data = 3,
  ko_c_rpt_regular_data_query_type = 4,
  ko_c_rpt_regular_data = 5,
  ko_c_rpt_petrol_card_data1 = 6,
  ko_c_rpt_petrol_card_data2 = 7,
  ko_c_rpt_petrol_card_data3 = 8,
  ko_c_rpt_active_readers = 9,
  ko_c_rpt_exponent = 10,
  ko_c_rpt_key_mode_f1 = 11,
  ko_c_rpt_key_mode_f2 = 12,
  ko_c_rpt_key_mode_f3 = 13,
  ko_c_rpt_pin_retry_counter = 14,
};
KO_API const char* ko_resource_parameter_type_e2s(int32_t value);

/* How a card answered a command. */
enum ko_c_response_type {
  ko_c_rest_undefined = 0,
  ko_c_rest_positive = 1,
  ko_c_rest_negative = 2,
  ko_c_rest_card_removal = 3,
  ko_c_rest_timeout = 4,
};
KO_API const char* ko_response_type_e2s(int32_t value);

/* The state of a secured part of the terminal. */
enum ko_c_security_status {
  ko_c_ss_undefined = 0,
  ko_c_ss_disabled = 1,
  ko_c_ss_active = 2,
  ko_c_ss_tampered = 3,
};
KO_API const char* ko_security_status_e2s(int32_t value);

/* The settings of a terminal that can be changed. */
enum ko_c_setting_type {
  ko_c_st_undefined = 0,
  ko_c_st_display_brightness = 1,
  ko_c_st_display_contrast = 2,
  ko_c_st_keypad_tones = 3,
  ko_c_st_alert_tones = 4,
  ko_c_st_language = 5,
  ko_c_st_power_management_mode = 6,
};
KO_API const char* ko_setting_type_e2s(int32_t value);

/* Whether the terminal falls asleep or wakes. */
enum ko_c_sleep_mode_status {
  ko_c_sms_undefined = 0,
  ko_c_sms_entering_sleep = 1,
  ko_c_sms_waking_up = 2,
};
KO_API const char* ko_sleep_mode_status_e2s(int32_t value);

/* The status functions that a terminal offers. Bits that combine into a set. */
enum ko_c_status_functions {
  ko_c_sf_undefined = 0,
  ko_c_sf_feature_request = 0x1,
  ko_c_sf_terminal_status = 0x2,
  ko_c_sf_system_information = 0x4,
  ko_c_sf_application_information = 0x8,
  ko_c_sf_hardware_information = 0x10,
  ko_c_sf_keep_alive = 0x20,
  ko_c_sf_license_changed = 0x40,
  ko_c_sf_vas_info = 0x80,
  ko_c_sf_error = 0x100,
  ko_c_sf_change_language = 0x200,
  ko_c_sf_key_press = 0x400,
  ko_c_sf_configuration_changed = 0x800,
  ko_c_sf_wake_up = 0x1000,
  ko_c_sf_transaction_info_request = 0x2000,
};
KO_API const char* ko_status_functions_e2s(int32_t value);

/* The look of a dialog. */
enum ko_c_theme {
  ko_c_theme_undefined = 0,
  ko_c_theme_zarn = 1,
  ko_c_theme_vovez_odid = 2,
};
KO_API const char* ko_theme_e2s(int32_t value);

/* The additional application that a payload is for. */
enum ko_c_third_party_app_id {
  ko_c_tpaid_undefined = 0,
  ko_c_tpaid_linkly_slave_app = 1,
};
KO_API const char* ko_third_party_app_id_e2s(int32_t value);

/* The additional applications on a terminal. Bits that combine into a set. */
enum ko_c_third_party_apps {
  ko_c_tpa_undefined = 0,
  ko_c_tpa_linkly_slave_app = 0x1,
};
KO_API const char* ko_third_party_apps_e2s(int32_t value);

/* Who issued a token for a card number. */
enum ko_c_token_pan_type {
  ko_c_tpt_undefined = 0,
  ko_c_tpt_gts = 1,
  ko_c_tpt_bnr2 = 2,
};
KO_API const char* ko_token_pan_type_e2s(int32_t value);

/* Why the merchant starts a transaction. */
enum ko_c_transaction_reason {
  ko_c_tr_undefined = 0,
  ko_c_tr_installment = 1,
  ko_c_tr_recurring = 2,
  ko_c_tr_unscheduled = 3,
  ko_c_tr_recurring_fixed = 4,
};
KO_API const char* ko_transaction_reason_e2s(int32_t value);

/* What the terminal is busy with. */
enum ko_c_transaction_status {
  ko_c_ts_undefined = 0,
  ko_c_ts_busy = 1,
  ko_c_ts_idle = 2,
  ko_c_ts_wait_for_card = 3,
  ko_c_ts_reading_card = 4,
  ko_c_ts_application_selection = 5,
  ko_c_ts_wait_for_proceed = 6,
  ko_c_ts_dcc_selection = 7,
  ko_c_ts_enter_tip = 8,
  ko_c_ts_pin_entry = 9,
  ko_c_ts_signature_capture = 10,
  ko_c_ts_processing = 11,
  ko_c_ts_wait_for_commit = 12,
  ko_c_ts_account_selection = 13,
};
KO_API const char* ko_transaction_status_e2s(int32_t value);

/* What a transaction does. */
enum ko_c_transaction_type {
  ko_c_tt_undefined = 0,
  ko_c_tt_purchase = 1,
  ko_c_tt_credit = 2,
  ko_c_tt_reversal = 3,
  ko_c_tt_pre_authorization = 4,
  ko_c_tt_finalize_purchase = 5,
  ko_c_tt_debt_recovery = 6,
  ko_c_tt_cash_advance = 7,
  ko_c_tt_purchase_forced_acceptance = 8,
  ko_c_tt_purchase_with_cashback = 9,
  ko_c_tt_purchase_phone_authorized = 10,
  ko_c_tt_purchase_phone_ordered = 11,
  ko_c_tt_purchase_mail_ordered = 12,
  ko_c_tt_account_verification = 13,
  ko_c_tt_giro = 14,
  ko_c_tt_combined = 15,
  ko_c_tt_authorize_credit = 16,
  ko_c_tt_authorize_deposit = 17,
  ko_c_tt_reservation = 18,
  ko_c_tt_adjust_reservation = 19,
  ko_c_tt_cancel_reservation = 20,
  ko_c_tt_purchase_reservation = 21,
  ko_c_tt_purchase_reservation_phone_authorized = 22,
  ko_c_tt_load_voucher = 23,
  ko_c_tt_collect_points = 24,
  ko_c_tt_funding = 25,
  ko_c_tt_refunding = 26,
  ko_c_tt_load = 27,
  ko_c_tt_unload = 28,
  ko_c_tt_activate_card = 29,
};
KO_API const char* ko_transaction_type_e2s(int32_t value);

/* The state of a software update. */
enum ko_c_update_status {
  ko_c_us_undefined = 0,
  ko_c_us_up_to_date = 1,
  ko_c_us_running_no_reboot = 2,
  ko_c_us_running_reboot = 3,
};
KO_API const char* ko_update_status_e2s(int32_t value);

/* The scheme that value-added-service information belongs to. */
enum ko_c_vas_info_list_type {
  ko_c_vilt_undefined = 0,
  ko_c_vilt_kmp_match = 1,
  ko_c_vilt_kmp_program = 2,
  ko_c_vilt_twint = 3,
};
KO_API const char* ko_vas_info_list_type_e2s(int32_t value);

/* The keys of value-added-service information. */
enum ko_c_vas_info_type {
  ko_c_vit_undefined = 0,
  ko_c_vit_alt_id = 1,
  ko_c_vit_trx_match = 2,
  ko_c_vit_trx_id = 3,
  ko_c_vit_trx_ident_time = 4,
  ko_c_vit_user_alias = 5,
  ko_c_vit_card_alias = 6,
  ko_c_vit_agr_data_to_ecrindicator = 7,
  ko_c_vit_agr_req_add_vasdata_indicator = 8,
  ko_c_vit_agr_res_data_to_hst_indicator = 9,
  ko_c_vit_amt_vasprg = 10,
  ko_c_vit_vasprg_ctnr = 11,
  ko_c_vit_vasprg_id = 12,
  ko_c_vit_vasprg_name = 13,
  ko_c_vit_vasprg_mtch_id = 14,
  ko_c_vit_vasspec_id = 15,
  ko_c_vit_data_to_ecrind = 16,
  ko_c_vit_req_add_vasdata_ind = 17,
  ko_c_vit_add_vasdata_com_md = 18,
  ko_c_vit_res_data_to_hst_ind = 19,
  ko_c_vit_add_vasdata = 20,
  ko_c_vit_support_ver = 21,
};
KO_API const char* ko_vas_info_type_e2s(int32_t value);

#endif
