/*
 * Ties the integer constants of the API to the spelling of their names and to the values they have
 * on the wire. Each table, written with ROW and OURS, is handed to a family object: a text_family
 * for words, an integer_family for plain numbers, a bit_family for numbers that are single bits.
 * Tables are constexpr and families constinit, so the whole mapping stands before any dynamic
 * initialisation and is only read afterwards. A word or number has a meaning only inside its own
 * family, because the same one turns up in several tables for different constants.
 */
#include "data/enumerations.h"

namespace kolt {

// A row: the constant, and its wire form unless it never travels.
#define ROW(constant, wire) \
  { constant, #constant, wire }
// std::nullopt keeps "no wire form" apart from every number, which matters because 0 is a real
// wire value in several tables. The # operator takes the constant as it is spelled in the table,
// so renaming a constant also changes its text here and in ROW. OURS(ko_c_at_undefined) gives {
// ko_c_at_undefined, "ko_c_at_undefined", std::nullopt }, while ROW(ko_c_rc_ok, 0) gives {
// ko_c_rc_ok, "ko_c_rc_ok", 0 }.
#define OURS(constant) \
  { constant, #constant, std::nullopt }

using text_row = family_row<std::string_view>;
using number_row = family_row<int64_t>;

// clang-format off

constexpr number_row result_code_rows[] = {
    OURS(ko_c_rc_undefined),
    ROW(ko_c_rc_ok, 0),
    ROW(ko_c_rc_api_cancel_ecr, 50),
    ROW(ko_c_rc_api_invalid_answer, 51),
    ROW(ko_c_rc_api_disabled_feature, 52),
    ROW(ko_c_rc_api_function_disallowed, 53),
    ROW(ko_c_rc_api_persistency_problem, 54),
    ROW(ko_c_rc_api_connect_fail_server, 100),
    ROW(ko_c_rc_api_connect_fail_terminal, 101),
    ROW(ko_c_rc_api_connection_lost_server, 102),
    ROW(ko_c_rc_api_connection_lost_terminal, 103),
    ROW(ko_c_rc_ethernet_disconnected, 104),
    ROW(ko_c_rc_rs232_disconnected, 105),
    ROW(ko_c_rc_api_timeout_server, 106),
    ROW(ko_c_rc_api_timeout_terminal, 107),
    ROW(ko_c_rc_kolt_timeout_ecr, 600),
    ROW(ko_c_rc_kolt_connect_fail_payment_host, 601),
    ROW(ko_c_rc_kolt_connection_lost_payment_host, 602),
    ROW(ko_c_rc_kolt_timeout_answer_rs232, 603),
    ROW(ko_c_rc_kolt_communication_failure, 604),
    ROW(ko_c_rc_kolt_config_failure, 605),
    ROW(ko_c_rc_kolt_init_failure, 606),
    ROW(ko_c_rc_host_timeout_outcome_unknown, 608),
    ROW(ko_c_rc_third_party_app_not_available, 607),
    ROW(ko_c_rc_unsupported_reference_age, 711),
    ROW(ko_c_rc_server_invalid_answer, 200),
    ROW(ko_c_rc_server_invalid_request, 201),
    ROW(ko_c_rc_server_disabled_feature, 202),
    ROW(ko_c_rc_server_persistency_problem, 203),
    ROW(ko_c_rc_server_connect_fail_terminal, 250),
    ROW(ko_c_rc_server_connection_lost_terminal, 251),
    ROW(ko_c_rc_server_timeout_terminal, 252),
    ROW(ko_c_rc_ccr_unavailable, 300),
    ROW(ko_c_rc_mcr_unavailable, 301),
    ROW(ko_c_rc_nfc_unavailable, 302),
    ROW(ko_c_rc_display_unavailable, 303),
    ROW(ko_c_rc_pin_pad_unavailable, 304),
    ROW(ko_c_rc_rs232_unavailable, 305),
    ROW(ko_c_rc_rs232_not_configured, 306),
    ROW(ko_c_rc_sw_installation_failed, 307),
    ROW(ko_c_rc_sw_version_not_suitable, 308),
    ROW(ko_c_rc_sw_authentication_failed, 309),
    ROW(ko_c_rc_card_reader_error_ccr, 400),
    ROW(ko_c_rc_card_reader_error_mcr, 401),
    ROW(ko_c_rc_card_reader_error_nfc, 402),
    ROW(ko_c_rc_card_error_ccr, 403),
    ROW(ko_c_rc_card_error_mcr, 404),
    ROW(ko_c_rc_card_error_nfc, 405),
    ROW(ko_c_rc_card_read_error, 406),
    ROW(ko_c_rc_card_read_timeout, 407),
    ROW(ko_c_rc_card_insertion_timeout, 408),
    ROW(ko_c_rc_card_reader_keys_lost, 409),
    ROW(ko_c_rc_card_reader_security_error, 410),
    ROW(ko_c_rc_card_timeout, 411),
    ROW(ko_c_rc_card_not_readable, 412),
    ROW(ko_c_rc_card_invalid_data, 413),
    ROW(ko_c_rc_card_function_not_found, 414),
    ROW(ko_c_rc_card_function_not_allowed, 415),
    ROW(ko_c_rc_card_unexpectedly_present_in_reader, 416),
    ROW(ko_c_rc_pin_pad_security_error, 500),
    ROW(ko_c_rc_pin_pad_tampered, 501),
    ROW(ko_c_rc_pin_pad_keys_lost, 502),
    ROW(ko_c_rc_serial_number_mismatch, 503),
    ROW(ko_c_rc_cardholder_stop, 550),
    ROW(ko_c_rc_cardholder_timeout, 551),
    ROW(ko_c_rc_card_removed, 552),
    ROW(ko_c_rc_zarml_general_error, 700),
    ROW(ko_c_rc_zarml_invalid_request, 701),
    ROW(ko_c_rc_zarml_wrong_cashier, 702),
    ROW(ko_c_rc_zarml_wrong_ecr_id, 703),
    ROW(ko_c_rc_zarml_unknown_reference_number, 704),
    ROW(ko_c_rc_zarml_wrong_state, 705),
    ROW(ko_c_rc_busy_other_controller, 706),
    ROW(ko_c_rc_busy_maintenance, 707),
    ROW(ko_c_rc_request_pending, 708),
    ROW(ko_c_rc_zarml_unsupported_request, 709),
    ROW(ko_c_rc_terminal_wakeup_failure, 710),
    ROW(ko_c_rc_trx_no_common_applications, 800),
    ROW(ko_c_rc_trx_limit_exceeded, 801),
    ROW(ko_c_rc_trx_no_common_cvm, 802),
    ROW(ko_c_rc_declined_cvm_failed, 803),
    ROW(ko_c_rc_trx_referral, 804),
    ROW(ko_c_rc_trx_invalid_auth_response, 805),
    ROW(ko_c_rc_declined_generic, 806),
    ROW(ko_c_rc_declined_saldo_too_low, 807),
    ROW(ko_c_rc_declined_wrong_pin, 808),
    ROW(ko_c_rc_declined_card_blocked, 809),
    ROW(ko_c_rc_declined_security_issue, 810),
    ROW(ko_c_rc_declined_usage_control, 811),
    ROW(ko_c_rc_declined_double_transaction, 812),
    ROW(ko_c_rc_declined_generic_first_ac, 813),
    ROW(ko_c_rc_declined_generic_second_ac, 814),
    ROW(ko_c_rc_trx_commit_timeout, 815),
    ROW(ko_c_rc_trx_rollback_impossible, 816),
    ROW(ko_c_rc_cashback_amount_too_low, 817),
    ROW(ko_c_rc_cashback_amount_too_high, 818),
    ROW(ko_c_rc_basket_declined, 819),
    ROW(ko_c_rc_no_trx_in_group_exceeded, 820),
    ROW(ko_c_rc_unsupported_characters_in_message, 821),
    ROW(ko_c_rc_loyalty_check_in_pending, 822),
    ROW(ko_c_rc_declined_card_error, 823),
    ROW(ko_c_rc_declined_card_expired, 824),
    ROW(ko_c_rc_declined_trx_invalid, 825),
    ROW(ko_c_rc_declined_try_later, 826),
    ROW(ko_c_rc_declined_try_another_interface, 827),
    ROW(ko_c_rc_declined_invalid_merchant, 828),
    ROW(ko_c_rc_declined_restriction_declined, 829),
    ROW(ko_c_rc_declined_wrong_currency, 830),
    ROW(ko_c_rc_declined_autoreversal_pending, 831),
    ROW(ko_c_rc_declined_wrong_card_number, 832),
    ROW(ko_c_rc_declined_wrong_card_expiry_date, 833),
    ROW(ko_c_rc_declined_retry_temporary_unavailable, 834),
    ROW(ko_c_rc_declined_service_not_allowed, 835),
    ROW(ko_c_rc_declined_cardholder_information_issue, 836),
    ROW(ko_c_rc_declined_referral_wrong_auth_code, 837),
    ROW(ko_c_rc_declined_referral_wrong_amount, 838),
    ROW(ko_c_rc_declined_referral_other_reason, 839),
    ROW(ko_c_rc_declined_capture_card_generic, 840),
    ROW(ko_c_rc_declined_capture_card_info_to_client, 841),
    ROW(ko_c_rc_declined_capture_card_order_to_client, 842),
    ROW(ko_c_rc_declined_capture_card_timeout_removing_card, 843),
    ROW(ko_c_rc_declined_not_supported, 844),
    ROW(ko_c_rc_value_out_of_range_in_this_context, 845),
    ROW(ko_c_rc_voucher_type_not_available, 846),
    ROW(ko_c_rc_transaction_mismatch, 847),
    ROW(ko_c_rc_voucher_cannot_be_reversed, 848),
    ROW(ko_c_rc_declined_amount_invalid, 849),
    ROW(ko_c_rc_moc_products_not_allowed, 850),
    ROW(ko_c_rc_moc_incorrect_mileage, 851),
    ROW(ko_c_rc_moc_incorrect_car_number, 852),
    ROW(ko_c_rc_moc_incorrect_driver_code, 853),
    ROW(ko_c_rc_moc_incorrect_fleet_id, 854),
    ROW(ko_c_rc_moc_incorrect_additional_info, 855),
    ROW(ko_c_rc_moc_incorrect_employee_number, 856),
    ROW(ko_c_rc_moc_incorrect_cost_centre, 857),
    ROW(ko_c_rc_moc_incorrect_project_number, 858),
    ROW(ko_c_rc_moc_incorrect_license_plate, 859),
    ROW(ko_c_rc_moc_incorrect_reference, 860),
    ROW(ko_c_rc_card_blacklisted, 861),
    ROW(ko_c_rc_product_not_supported, 862),
    ROW(ko_c_rc_no_account_selectable_with_given_restrictions, 863),
    ROW(ko_c_rc_transaction_type_not_allowed_for_selected_account, 864),
    ROW(ko_c_rc_action_not_allowed_on_the_transaction, 865),
    ROW(ko_c_rc_authorisation_declined_different_card_used, 866),
    ROW(ko_c_rc_authorisation_declined_pan_key_entry_not_allowed, 867),
    ROW(ko_c_rc_authorisation_declined_cvc2_entry_not_allowed, 868),
    ROW(ko_c_rc_result_unknown_acquirer_specific, 869),
    OURS(ko_c_rc_invalid_argument),
    OURS(ko_c_rc_out_of_memory),
    OURS(ko_c_rc_system_error),
};
// The rows are not in ascending order of number: 608 stands before 607, and 711 before 200, so a
// search over them cannot rely on sorting. Success is 0, so 0 must not be read as "no result";
// ko_c_rc_undefined is there for that and has no number. The last three rows have no number
// either, so nothing received on the wire maps to them. Each number occurs once, which is what
// lets a number be turned back into exactly one constant.
constinit const integer_family p_c_zm_result_code{{result_code_rows}};

// One account kind at a time, as a word. The same three kinds come again in allowed_accounts_rows
// as bits, where several can be named at once. The constants are separate, ko_c_at_ here and
// ko_c_aa_ there, and nothing in these tables makes their values equal, so a value of one has to
// be mapped and not passed on as the other.
constexpr text_row account_type_rows[] = {
    OURS(ko_c_at_undefined),
    ROW(ko_c_at_cheque, "Cheque"),
    ROW(ko_c_at_savings, "Savings"),
    ROW(ko_c_at_credit, "Credit"),
};
// constinit makes the build fail if this object would need code to run at start-up, so static
// objects in other files can use it even in their constructors. A const object at namespace scope
// has internal linkage by default, so other files can reach it only if an extern declaration is in
// view before this definition. Both points hold for every family in this file.
constinit const text_family p_c_zm_account_type{{account_type_rows}};

// 0 is the good outcome, and 1 and 2 are two separate refusals. ko_c_ar_undefined has no number,
// so an adjustment whose result is not known cannot pass for a success by way of 0.
constexpr number_row adjustment_result_rows[] = {
    OURS(ko_c_ar_undefined),
    ROW(ko_c_ar_ok, 0),
    ROW(ko_c_ar_fail_request_to_late, 1),
    ROW(ko_c_ar_fail_amount_to_high, 2),
};
// The length of a table comes from its initialiser, so a new row needs no count to be changed in
// this file.
constinit const integer_family p_c_zm_adjustment_result{{adjustment_result_rows}};

// Each function is one bit, from 0x1 up to 0x800000 without a gap, so one number can hold a whole
// set. Login and reboot together are 0x1 | 0x8 = 0x9, and all the functions together are 0xFFFFFF.
// A new function has to take a free bit: a value such as 0x3 would read as login and logout.
constexpr number_row admin_functions_rows[] = {
    OURS(ko_c_af_undefined),
    ROW(ko_c_af_login, 0x1),
    ROW(ko_c_af_logout, 0x2),
    ROW(ko_c_af_reconfig, 0x4),
    ROW(ko_c_af_reboot, 0x8),
    ROW(ko_c_af_software_update, 0x10),
    ROW(ko_c_af_activate, 0x20),
    ROW(ko_c_af_deactivate, 0x40),
    ROW(ko_c_af_counter_request, 0x80),
    ROW(ko_c_af_reconciliation, 0x100),
    ROW(ko_c_af_balance, 0x200),
    ROW(ko_c_af_open_dialog_mode, 0x400),
    ROW(ko_c_af_close_dialog_mode, 0x800),
    ROW(ko_c_af_transmit_log, 0x1000),
    ROW(ko_c_af_start_reader_cleaning, 0x2000),
    ROW(ko_c_af_dcc_rates, 0x4000),
    ROW(ko_c_af_change_settings, 0x8000),
    ROW(ko_c_af_receipt_request, 0x10000),
    ROW(ko_c_af_close_reader, 0x20000),
    ROW(ko_c_af_open_reader, 0x40000),
    ROW(ko_c_af_eject_card, 0x80000),
    ROW(ko_c_af_open_maintenance_window, 0x100000),
    ROW(ko_c_af_close_maintenance_window, 0x200000),
    ROW(ko_c_af_activate_service_menu, 0x400000),
    ROW(ko_c_af_mobile_topup_issuer_info, 0x800000),
};
// integer_family and bit_family are both built from number_row tables, so the row type does not
// show whether the numbers may be joined. The family type does. Looked up as one plain number, the
// set 0x9 would match no row of this table.
constinit const bit_family p_c_zm_admin_functions{{admin_functions_rows}};

// A number other than 0 is not always a failed check. Only 1 says nok; 2 says that no check was
// performed, and 3 that the bank does not support it. Code that tests for "not 0" would treat all
// three alike.
constexpr number_row age_check_result_rows[] = {
    OURS(ko_c_acr_undefined),
    ROW(ko_c_acr_ok, 0),
    ROW(ko_c_acr_nok, 1),
    ROW(ko_c_acr_no_age_check_performed, 2),
    ROW(ko_c_acr_not_supported_by_bank, 3),
};
constinit const integer_family p_c_zm_age_check_result{{age_check_result_rows}};

// A set of account kinds in one number: cheque and credit are 0x1 | 0x4 = 0x5, and all three are
// 0x7. The undefined row has no bit, so it cannot be a member of a set. Joining no kinds at all
// gives 0, which has no row here and is not the same as undefined.
constexpr number_row allowed_accounts_rows[] = {
    OURS(ko_c_aa_undefined),
    ROW(ko_c_aa_cheque, 0x1),
    ROW(ko_c_aa_savings, 0x2),
    ROW(ko_c_aa_credit, 0x4),
};
constinit const bit_family p_c_zm_allowed_accounts{{allowed_accounts_rows}};

// The words cannot be worked out from the constants, because capitals, spaces and hyphens differ
// from row to row. ko_c_bbb_bonus goes as "BONUS", but ko_c_bbb_bonuscard as "Bonuscard"; one word
// has a slash with a space on each side, and another ends in a full stop. These characters are
// what travels, so tidying them up would change the protocol.
constexpr text_row brand_bar_brand_rows[] = {
    OURS(ko_c_bbb_undefined),
    ROW(ko_c_bbb_alipay, "Alipay"),
    ROW(ko_c_bbb_amex, "Amex"),
    ROW(ko_c_bbb_aral_routex, "ARAL Routex"),
    ROW(ko_c_bbb_aurora, "Aurora"),
    ROW(ko_c_bbb_austro_card, "AustroCard"),
    ROW(ko_c_bbb_bancomat, "Bancomat"),
    ROW(ko_c_bbb_bcmc, "BCMC"),
    ROW(ko_c_bbb_boncard_pay, "Boncard PAY"),
    ROW(ko_c_bbb_boncard_points, "Boncard POINTS"),
    ROW(ko_c_bbb_bonus, "BONUS"),
    ROW(ko_c_bbb_bonuscard, "Bonuscard"),
    ROW(ko_c_bbb_bp_routex, "BP Routex"),
    ROW(ko_c_bbb_brunschwig, "Brunschwig"),
    ROW(ko_c_bbb_business_card, "BUSINESScard"),
    ROW(ko_c_bbb_cash, "Cash"),
    ROW(ko_c_bbb_co2neutral_card, "CO2Neutral Card"),
    ROW(ko_c_bbb_conforama, "Conforama"),
    ROW(ko_c_bbb_coop_ekz, "Coop EKZ"),
    ROW(ko_c_bbb_coop_mobile, "CoopMobile"),
    ROW(ko_c_bbb_coop_pronto_card, "Coop Pronto Card"),
    ROW(ko_c_bbb_cosy_card, "COSY CARD"),
    ROW(ko_c_bbb_cup, "CUP"),
    ROW(ko_c_bbb_diners, "Diners"),
    ROW(ko_c_bbb_diner_club, "DinerClub"),
    ROW(ko_c_bbb_diplomatkarte, "Diplomatkarte"),
    ROW(ko_c_bbb_dkv, "DKV"),
    ROW(ko_c_bbb_eni_routex, "ENI Routex"),
    ROW(ko_c_bbb_eshell_prepaid, "e-Shell Prepaid"),
    ROW(ko_c_bbb_esso, "Esso"),
    ROW(ko_c_bbb_euro_shell, "euroShell"),
    ROW(ko_c_bbb_fnac, "Fnac"),
    ROW(ko_c_bbb_frei_und_flott, "FreiUndFlott"),
    ROW(ko_c_bbb_giftc, "GIFTC"),
    ROW(ko_c_bbb_gift_card, "GiftCard"),
    ROW(ko_c_bbb_group_card, "GroupCard"),
    ROW(ko_c_bbb_ip_routex, "IP Routex"),
    ROW(ko_c_bbb_iq, "IQ"),
    ROW(ko_c_bbb_jcb, "Jcb"),
    ROW(ko_c_bbb_jelmoli_paycard, "Jelmoli Paycard"),
    ROW(ko_c_bbb_jet, "Jet"),
    ROW(ko_c_bbb_jgeschenkkarte, "J-Geschenkkarte"),
    ROW(ko_c_bbb_jubin_card_petrol, "Jubin Card / Petrol"),
    ROW(ko_c_bbb_lebara, "Lebara"),
    ROW(ko_c_bbb_loeb, "Loeb"),
    ROW(ko_c_bbb_log_pay, "LogPay"),
    ROW(ko_c_bbb_lunch_check_card, "Lunch-Check Card"),
    ROW(ko_c_bbb_lyca_mobile, "LycaMobile"),
    ROW(ko_c_bbb_maestro, "Maestro"),
    ROW(ko_c_bbb_maestro_ch, "Maestro-CH"),
    ROW(ko_c_bbb_master_card, "MasterCard"),
    ROW(ko_c_bbb_mbudget_mc, "MBudgetMc"),
    ROW(ko_c_bbb_mcard, "MCard"),
    ROW(ko_c_bbb_media_markt, "MediaMarkt"),
    ROW(ko_c_bbb_merger_card, "Merger Card"),
    ROW(ko_c_bbb_migrolcard, "Migrolcard"),
    ROW(ko_c_bbb_migros, "Migros"),
    ROW(ko_c_bbb_moveri, "Moveri"),
    ROW(ko_c_bbb_mscompany_card, "M-S Company Card"),
    ROW(ko_c_bbb_my_one, "MyOne"),
    ROW(ko_c_bbb_novofleet, "Novofleet"),
    ROW(ko_c_bbb_omv_routex, "OMV Routex"),
    ROW(ko_c_bbb_paycard, "Paycard"),
    ROW(ko_c_bbb_paycard_f, "Paycard F"),
    ROW(ko_c_bbb_paycard_app, "Paycard App"),
    ROW(ko_c_bbb_pay_pal, "PayPal"),
    ROW(ko_c_bbb_pay_sys_giftcard, "PaySys Giftcard"),
    ROW(ko_c_bbb_pharmacard, "Pharmacard"),
    ROW(ko_c_bbb_phonecard, "Phonecard"),
    ROW(ko_c_bbb_post_card, "PostCard"),
    ROW(ko_c_bbb_power_card, "PowerCard"),
    ROW(ko_c_bbb_reka, "Reka"),
    ROW(ko_c_bbb_reka_lunch, "Reka-Lunch"),
    ROW(ko_c_bbb_reka_rail, "Reka-Rail"),
    ROW(ko_c_bbb_salt, "Salt."),
    ROW(ko_c_bbb_sbbkarte, "SBB Karte"),
    ROW(ko_c_bbb_shell_mca, "Shell MCA"),
    ROW(ko_c_bbb_staedtekarte, "STAEDTEKARTE"),
    ROW(ko_c_bbb_statoil_routex, "Statoil Routex"),
    ROW(ko_c_bbb_sunrise, "Sunrise"),
    ROW(ko_c_bbb_supercard_plus, "SupercardPlus"),
    ROW(ko_c_bbb_supercard_visa, "Supercard VISA"),
    ROW(ko_c_bbb_swiss_bonus_card, "Swiss Bonus Card"),
    ROW(ko_c_bbb_swisscom, "Swisscom"),
    ROW(ko_c_bbb_twint, "TWINT"),
    ROW(ko_c_bbb_uta_full_service, "UTA Full Service"),
    ROW(ko_c_bbb_uta_select_card, "UTA Select Card"),
    ROW(ko_c_bbb_valuemaster, "Valuemaster"),
    ROW(ko_c_bbb_visa, "Visa"),
    ROW(ko_c_bbb_visa_electron, "VisaElectron"),
    ROW(ko_c_bbb_vorteils_card, "VORTEILScard"),
    ROW(ko_c_bbb_vpay, "VPay"),
    ROW(ko_c_bbb_we_chat, "WeChat"),
    ROW(ko_c_bbb_wir_card, "WirCard"),
    ROW(ko_c_bbb_yallo, "Yallo"),
};
// The brand_bar list of a dialog request holds constants of this family as plain integers. The
// element type therefore does not stop a constant of another family from being added, and the
// caller has to keep to this one.
constinit const text_family p_c_zm_brand_bar_brand{{brand_bar_brand_rows}};

// A dialog request starts with ko_c_bm_all, so unless the mode is changed it maps to "All". "Off"
// is a word that travels and so differs from ko_c_bm_undefined, which has no word to send.
constexpr text_row brand_mode_rows[] = {
    OURS(ko_c_bm_undefined),
    ROW(ko_c_bm_all, "All"),
    ROW(ko_c_bm_selected, "Selected"),
    ROW(ko_c_bm_off, "Off"),
};
// The words are string_views onto string literals, which live as long as the program, so a view
// taken from a row stays valid without a copy.
constinit const text_family p_c_zm_brand_mode{{brand_mode_rows}};

// "Credit" is also a word in the tables of account types, functions, function hints, receipt types
// and transaction types. The place in the message has to decide which family a word is looked up
// in; trying one family after another would find the wrong constant.
constexpr text_row card_product_type_rows[] = {
    OURS(ko_c_cpt_undefined),
    ROW(ko_c_cpt_debit, "Debit"),
    ROW(ko_c_cpt_credit, "Credit"),
    ROW(ko_c_cpt_commercial, "Commercial"),
    ROW(ko_c_cpt_prepaid, "Prepaid"),
};
constinit const text_family p_c_zm_card_product_type{{card_product_type_rows}};

// These words are short codes in capitals, unlike the joined words of the table that follows. A
// comparison that respects case has to be given "ICC" and not "Icc".
constexpr text_row card_reader_rows[] = {
    OURS(ko_c_cr_undefined),
    ROW(ko_c_cr_icc, "ICC"),
    ROW(ko_c_cr_cl, "CL"),
    ROW(ko_c_cr_ms, "MS"),
};
constinit const text_family p_c_zm_card_reader{{card_reader_rows}};

// Here each word follows its constant: ko_c_crs_card_inserted without its prefix, in joined parts,
// is "CardInserted". The likeness is still kept by hand, because the macros derive only the name
// from the constant and take the wire word as given. Renaming a constant therefore leaves the wire
// word as it was.
constexpr text_row card_reader_status_rows[] = {
    OURS(ko_c_crs_undefined),
    ROW(ko_c_crs_card_reader_closed, "CardReaderClosed"),
    ROW(ko_c_crs_card_manually_entered, "CardManuallyEntered"),
    ROW(ko_c_crs_card_swiped, "CardSwiped"),
    ROW(ko_c_crs_card_not_removed, "CardNotRemoved"),
    ROW(ko_c_crs_card_presented, "CardPresented"),
    ROW(ko_c_crs_card_reader_empty, "CardReaderEmpty"),
    ROW(ko_c_crs_card_inserted, "CardInserted"),
    ROW(ko_c_crs_card_ejected, "CardEjected"),
};
constinit const text_family p_c_zm_card_reader_status{{card_reader_status_rows}};

// Being disconnected and being logged out are two states, so "not logged in" covers two words.
// Code that reacts to a lost connection has to look for "Disconnected", since "LoggedOut" is
// listed apart from it.
constexpr text_row connection_status_rows[] = {
    OURS(ko_c_cs_undefined),
    ROW(ko_c_cs_disconnected, "Disconnected"),
    ROW(ko_c_cs_logged_out, "LoggedOut"),
    ROW(ko_c_cs_logged_in, "LoggedIn"),
};
constinit const text_family p_c_zm_connection_status{{connection_status_rows}};

// "Balance" is also a word of function_rows, where it names a function; here it names a kind of
// counter. The two constants, ko_c_cntt_balance and zm_function_balance, belong to different
// families and are not interchangeable.
constexpr text_row counter_type_rows[] = {
    OURS(ko_c_cntt_undefined),
    ROW(ko_c_cntt_shift, "Shift"),
    ROW(ko_c_cntt_balance, "Balance"),
};
constinit const text_family p_c_zm_counter_type{{counter_type_rows}};

// "Other" is a real answer, for a refusal that none of the other words fits. ko_c_crr_undefined is
// not a substitute for it, because it has no word and so cannot tell the other side anything.
constexpr text_row coupon_rejection_reason_rows[] = {
    OURS(ko_c_crr_undefined),
    ROW(ko_c_crr_already_redeemed, "AlreadyRedeemed"),
    ROW(ko_c_crr_article_delisted, "ArticleDelisted"),
    ROW(ko_c_crr_campaign_expired, "CampaignExpired"),
    ROW(ko_c_crr_campaign_cancelled, "CampaignCancelled"),
    ROW(ko_c_crr_other, "Other"),
};
constinit const text_family p_c_zm_coupon_rejection_reason{{coupon_rejection_reason_rows}};

// ko_currency_item keeps a constant of this family in currency_type, next to currency, which is a
// position in the currency table counted from 1. Both fields are int32_t and both start at 0, so
// the compiler does not notice when the two are swapped.
constexpr text_row currency_type_rows[] = {
    OURS(ko_c_curt_undefined),
    ROW(ko_c_curt_local, "Local"),
    ROW(ko_c_curt_foreign, "Foreign"),
    ROW(ko_c_curt_dcc, "Dcc"),
};
constinit const text_family p_c_zm_currency_type{{currency_type_rows}};

// The ending is written "Id" in "CustomerId" and "LoyaltyBrandId". Do not take that as a rule for
// the whole file: vas_info_type_rows has "TrxId" but also "AltID".
constexpr text_row customer_data_type_rows[] = {
    OURS(ko_c_cdt_undefined),
    ROW(ko_c_cdt_customer_id, "CustomerId"),
    ROW(ko_c_cdt_loyalty_brand_id, "LoyaltyBrandId"),
    ROW(ko_c_cdt_further_info, "FurtherInfo"),
};
constinit const text_family p_c_zm_customer_data_type{{customer_data_type_rows}};

// "NoCvm" is a value that travels, so it is not the same as ko_c_cvm_undefined, which says nothing
// on the wire. PIN together with signature has a row of its own, "PinSignature", because a text
// row stands for one value and not for a set. Code that asks whether a signature is involved
// therefore has to check two constants, ko_c_cvm_signature and ko_c_cvm_pin_signature.
constexpr text_row cvm_rows[] = {
    OURS(ko_c_cvm_undefined),
    ROW(ko_c_cvm_pin, "Pin"),
    ROW(ko_c_cvm_pin_signature, "PinSignature"),
    ROW(ko_c_cvm_signature, "Signature"),
    ROW(ko_c_cvm_on_device, "OnDevice"),
    ROW(ko_c_cvm_no_cvm, "NoCvm"),
};
constinit const text_family p_c_zm_cvm{{cvm_rows}};

// A set in one number: showing a dialog and printing on the terminal are 0x2 | 0x8 = 0xA. Opening
// and closing the dialog mode are not in this table; they are 0x400 and 0x800 in
// admin_functions_rows. Code that needs a dialog from opening to closing thus has to look at both
// sets.
constexpr number_row dialog_functions_rows[] = {
    OURS(ko_c_df_undefined),
    ROW(ko_c_df_show_signature_capture, 0x1),
    ROW(ko_c_df_show_dialog, 0x2),
    ROW(ko_c_df_send_card_command, 0x4),
    ROW(ko_c_df_print_on_terminal, 0x8),
};
constinit const bit_family p_c_zm_dialog_functions{{dialog_functions_rows}};

// Compare whole words here. "AllowedWithFallback" and "NotAllowed" both contain "Allowed", so a
// search for a part of the word would take the refusal for a permission.
constexpr text_row dvq_mode_rows[] = {
    OURS(ko_c_dvqm_undefined),
    ROW(ko_c_dvqm_mandatory, "Mandatory"),
    ROW(ko_c_dvqm_allowed_with_fallback, "AllowedWithFallback"),
    ROW(ko_c_dvqm_not_allowed, "NotAllowed"),
};
constinit const text_family p_c_zm_dvq_mode{{dvq_mode_rows}};

// A new ko_ecr_info has the type ko_c_eit_ecr_application, which maps to "EcrApplication", so an
// entry about something else, such as the operating system, needs its type set. The capitals are
// not uniform: "EftAPI" stands next to "EftModule" and "Os".
constexpr text_row ecr_info_type_rows[] = {
    OURS(ko_c_eit_undefined),
    ROW(ko_c_eit_os, "Os"),
    ROW(ko_c_eit_ecr_application, "EcrApplication"),
    ROW(ko_c_eit_eft_api, "EftAPI"),
    ROW(ko_c_eit_eft_module, "EftModule"),
};
constinit const text_family p_c_zm_ecr_info_type{{ecr_info_type_rows}};

// The words are keys, and the prefix is part of the key. "pay:Dcc" and "pp:ep2:Dcc" are two
// features, and so are "pp:Giftcard" and "pp:ep2:Giftcard"; cutting off the prefix would make them
// clash. There is no OURS row, so each feature listed has a key, and this table offers no
// undefined constant to fall back on for a key it does not know.
constexpr text_row feature_type_rows[] = {
    ROW(zm_feature_guides, "zarml:Guides"),
    ROW(zm_feature_protocol_level, "zarml:ProtocolLevel"),
    ROW(zm_feature_status_functions, "zarml:StatusFunctions"),
    ROW(zm_feature_admin_functions, "zarml:AdminFunctions"),
    ROW(zm_feature_financial_transactions, "zarml:FinancialTransactions"),
    ROW(zm_feature_non_financial_transactions, "zarml:NonFinancialTransactions"),
    ROW(zm_feature_remote_functions, "zarml:RemoteFunctions"),
    ROW(zm_feature_dialog_functions, "zarml:DialogFunctions"),
    ROW(zm_feature_auto_commit, "zarml:AutoCommit"),
    ROW(zm_feature_auto_shift_management, "zarml:AutoShiftManagement"),
    ROW(zm_feature_auto_shutter_management, "zarml:AutoShutterManagement"),
    ROW(zm_feature_sleep_timer, "zarml:SleepTimer"),
    ROW(zm_feature_sw_update_information, "zarml:SwUpdateInformation"),
    ROW(zm_feature_request_repetition, "zarml:RequestRepetition"),
    ROW(zm_feature_allow_closed_card_insert, "zarml:AllowClosedCardInsert"),
    ROW(zm_feature_fast_ntf_mode, "zarml:FastNtfMode"),
    ROW(zm_feature_persistent_state, "zarml:PersistentState"),
    ROW(zm_feature_custom_init_trx_screen, "zarml:CustomInitTrxScreen"),
    ROW(zm_feature_wake_up_possible, "zarml:WakeUpPossible"),
    ROW(zm_feature_long_ecr_info_supported, "zarml:LongEcrInfoSupported"),
    ROW(zm_feature_third_party_apps, "zarml:ThirdPartyApps"),
    ROW(zm_feature_pay_dcc, "pay:Dcc"),
    ROW(zm_feature_pay_declined_receipts, "pay:DeclinedReceipts"),
    ROW(zm_feature_pay_partial_approval, "pay:PartialApproval"),
    ROW(zm_feature_pay_partial_commit, "pay:PartialCommit"),
    ROW(zm_feature_pp_giftcard, "pp:Giftcard"),
    ROW(zm_feature_pp_credential_on_file, "pp:CredentialOnFile"),
    ROW(zm_feature_pp_deferred_authorisation, "pp:DeferredAuthorisation"),
    ROW(zm_feature_pay_account_selection, "pay:AccountSelection"),
    ROW(zm_feature_pay_mcr, "pay:MCR"),
    ROW(zm_feature_pay_surcharge, "pay:Surcharge"),
    ROW(zm_feature_pp_ep2_available, "pp:ep2:Available"),
    ROW(zm_feature_pp_ep2_dcc, "pp:ep2:Dcc"),
    ROW(zm_feature_pp_ep2_declined_receipts, "pp:ep2:DeclinedReceipts"),
    ROW(zm_feature_pp_ep2_multi_account_selection, "pp:ep2:MultiAccountSelection"),
    ROW(zm_feature_pp_ep2_multi_contract_selection, "pp:ep2:MultiContractSelection"),
    ROW(zm_feature_pp_ep2_installment, "pp:ep2:Installment"),
    ROW(zm_feature_pp_ep2_referenced_transactions, "pp:ep2:ReferencedTransactions"),
    ROW(zm_feature_pp_ep2_giftcard, "pp:ep2:Giftcard"),
    ROW(zm_feature_pp_ep2_credential_on_file, "pp:ep2:CredentialOnFile"),
    ROW(zm_feature_pp_ep2_deferred_authorisation, "pp:ep2:DeferredAuthorisation"),
    ROW(zm_feature_pp_ep2_age_check, "pp:ep2:AgeCheck"),
    ROW(zm_feature_pp_ctap_available, "pp:ctap:Available"),
    ROW(zm_feature_hw_printer_installed, "hw:Printer:Installed"),
    ROW(zm_feature_hw_display_cardholder_installed, "hw:Display:Cardholder:Installed"),
    ROW(zm_feature_hw_display_merchant_installed, "hw:Display:Merchant:Installed"),
    ROW(zm_feature_hw_setting_display_brightness, "hw:Setting:Display:Brightness"),
    ROW(zm_feature_hw_setting_display_contrast, "hw:Setting:Display:Contrast"),
    ROW(zm_feature_hw_setting_tones_alert, "hw:Setting:Tones:Alert"),
    ROW(zm_feature_hw_setting_tones_keypad, "hw:Setting:Tones:Keypad"),
    ROW(zm_feature_hw_setting_language, "hw:Setting:Language"),
    ROW(zm_feature_hw_setting_power_mode, "hw:Setting:PowerMode"),
    ROW(zm_feature_hw_supported_languages, "hw:SupportedLanguages"),
    ROW(zm_feature_config_financial_transactions, "config:FinancialTransactions"),
    ROW(zm_feature_config_license_bitmap, "config:LicenseBitmap"),
};
constinit const text_family p_c_zm_feature_type{{feature_type_rows}};

// The rows are not in order of bits: 0x20, 0x40 and then 0x8 follow each other, and finalize
// purchase is 0x800. To find a free bit, look through the whole table and not just at its last
// row. 0x1000 has no row, so all rows joined give 0x7FFFEFFF. As an example, purchase and reversal
// together are 0x1 | 0x4 = 0x5.
constexpr number_row financial_transactions_rows[] = {
    OURS(ko_c_ft_undefined),
    ROW(ko_c_ft_purchase, 0x1),
    ROW(ko_c_ft_credit, 0x2),
    ROW(ko_c_ft_reversal, 0x4),
    ROW(ko_c_ft_commit, 0x20),
    ROW(ko_c_ft_rollback, 0x40),
    ROW(ko_c_ft_pre_authorization, 0x8),
    ROW(ko_c_ft_finalize_purchase, 0x800),
    ROW(ko_c_ft_amt_adjustment, 0x100000),
    ROW(ko_c_ft_debt_recovery, 0x10000000),
    ROW(ko_c_ft_cash_advance, 0x10),
    ROW(ko_c_ft_purchase_forced_acceptance, 0x2000),
    ROW(ko_c_ft_purchase_with_cashback, 0x4000),
    ROW(ko_c_ft_purchase_phone_authorized, 0x8000),
    ROW(ko_c_ft_purchase_phone_ordered, 0x200000),
    ROW(ko_c_ft_purchase_mail_ordered, 0x400000),
    ROW(ko_c_ft_giro, 0x80),
    ROW(ko_c_ft_combined, 0x100),
    ROW(ko_c_ft_authorize_credit, 0x200),
    ROW(ko_c_ft_authorize_deposit, 0x400),
    ROW(ko_c_ft_purchase_reservation, 0x40000),
    ROW(ko_c_ft_purchase_reservation_phone_authorized, 0x80000),
    ROW(ko_c_ft_load_voucher, 0x10000),
    ROW(ko_c_ft_collect_points, 0x20000),
    ROW(ko_c_ft_activate_card, 0x800000),
    ROW(ko_c_ft_load, 0x1000000),
    ROW(ko_c_ft_unload, 0x2000000),
    ROW(ko_c_ft_funding, 0x4000000),
    ROW(ko_c_ft_refunding, 0x8000000),
    ROW(ko_c_ft_mobile_topup_purchase, 0x20000000),
    ROW(ko_c_ft_mobile_topup_reversal, 0x40000000),
};
// The highest bit used is 0x40000000, the last one that fits a positive int32_t. The next,
// 0x80000000, would still fit the int64_t of a row, but in an int32_t it is the sign bit, so a set
// holding it would turn negative there.
constinit const bit_family p_c_zm_financial_transactions{{financial_transactions_rows}};

// One function at a time, as a word. The bit tables in this file name many of the same functions
// as members of sets, with numbers that are good only in their own set: purchase is 0x1 in
// financial_transactions_rows, while cancel is 0x1 in non_financial_transactions_rows. A new
// function may therefore need both a row here and a bit in one of those tables. As with the
// features, there is no undefined constant.
constexpr text_row function_rows[] = {
    ROW(zm_function_terminal_status, "TerminalStatus"),
    ROW(zm_function_feature_request, "FeatureRequest"),
    ROW(zm_function_system_information, "SystemInformation"),
    ROW(zm_function_application_information, "ApplicationInformation"),
    ROW(zm_function_hardware_information, "HardwareInformation"),
    ROW(zm_function_keep_alive, "KeepAlive"),
    ROW(zm_function_license_changed, "LicenseChanged"),
    ROW(zm_function_login, "Login"),
    ROW(zm_function_logout, "Logout"),
    ROW(zm_function_reconfig, "Reconfig"),
    ROW(zm_function_reboot, "Reboot"),
    ROW(zm_function_software_update, "SoftwareUpdate"),
    ROW(zm_function_change_settings, "ChangeSettings"),
    ROW(zm_function_activate, "Activate"),
    ROW(zm_function_deactivate, "Deactivate"),
    ROW(zm_function_counter_request, "CounterRequest"),
    ROW(zm_function_reconciliation, "Reconciliation"),
    ROW(zm_function_balance, "Balance"),
    ROW(zm_function_dcc_rates, "DccRates"),
    ROW(zm_function_cancel, "Cancel"),
    ROW(zm_function_purchase, "Purchase"),
    ROW(zm_function_credit, "Credit"),
    ROW(zm_function_reversal, "Reversal"),
    ROW(zm_function_commit, "Commit"),
    ROW(zm_function_rollback, "Rollback"),
    ROW(zm_function_receipt_request, "ReceiptRequest"),
    ROW(zm_function_error, "Error"),
    ROW(zm_function_configuration_changed, "ConfigurationChanged"),
    ROW(zm_function_wake_up, "WakeUp"),
    ROW(zm_function_transaction_info_request, "TransactionInfoRequest"),
    ROW(zm_function_pre_authorization, "PreAuthorization"),
    ROW(zm_function_finalize_purchase, "FinalizePurchase"),
    ROW(zm_function_init_transaction, "InitTransaction"),
    ROW(zm_function_change_language, "ChangeLanguage"),
    ROW(zm_function_key_press, "KeyPress"),
    ROW(zm_function_close_reader, "CloseReader"),
    ROW(zm_function_open_reader, "OpenReader"),
    ROW(zm_function_eject_card, "EjectCard"),
    ROW(zm_function_open_maintenance_window, "OpenMaintenanceWindow"),
    ROW(zm_function_hold_commit, "HoldCommit"),
    ROW(zm_function_close_maintenance_window, "CloseMaintenanceWindow"),
    ROW(zm_function_activate_service_menu, "ActivateServiceMenu"),
    ROW(zm_function_amt_adjustment, "AmtAdjustment"),
    ROW(zm_function_deferred_auth, "DeferredAuth"),
    ROW(zm_function_debt_recovery, "DebtRecovery"),
    ROW(zm_function_balance_inquiry, "BalanceInquiry"),
    ROW(zm_function_cash_advance, "CashAdvance"),
    ROW(zm_function_purchase_forced_acceptance, "PurchaseForcedAcceptance"),
    ROW(zm_function_purchase_with_cashback, "PurchaseWithCashback"),
    ROW(zm_function_purchase_phone_authorized, "PurchasePhoneAuthorized"),
    ROW(zm_function_purchase_phone_ordered, "PurchasePhoneOrdered"),
    ROW(zm_function_purchase_mail_ordered, "PurchaseMailOrdered"),
    ROW(zm_function_account_verification, "AccountVerification"),
    ROW(zm_function_client_identification, "ClientIdentification"),
    ROW(zm_function_giro, "Giro"),
    ROW(zm_function_combined, "Combined"),
    ROW(zm_function_authorize_credit, "AuthorizeCredit"),
    ROW(zm_function_authorize_deposit, "AuthorizeDeposit"),
    ROW(zm_function_open_dialog_mode, "OpenDialogMode"),
    ROW(zm_function_close_dialog_mode, "CloseDialogMode"),
    ROW(zm_function_show_signature_capture, "ShowSignatureCapture"),
    ROW(zm_function_show_dialog, "ShowDialog"),
    ROW(zm_function_send_card_command, "SendCardCommand"),
    ROW(zm_function_print_on_terminal, "PrintOnTerminal"),
    ROW(zm_function_device_maintenance, "DeviceMaintenance"),
    ROW(zm_function_screenshot, "Screenshot"),
    ROW(zm_function_reservation, "Reservation"),
    ROW(zm_function_adjust_reservation, "AdjustReservation"),
    ROW(zm_function_cancel_reservation, "CancelReservation"),
    ROW(zm_function_purchase_reservation, "PurchaseReservation"),
    ROW(zm_function_purchase_reservation_phone_authorized, "PurchaseReservationPhoneAuthorized"),
    ROW(zm_function_load_voucher, "LoadVoucher"),
    ROW(zm_function_collect_points, "CollectPoints"),
    ROW(zm_function_loyalty_data, "LoyaltyData"),
    ROW(zm_function_start_checkout, "StartCheckout"),
    ROW(zm_function_finish_checkout, "FinishCheckout"),
    ROW(zm_function_provide_loyalty_basket, "ProvideLoyaltyBasket"),
    ROW(zm_function_vas_info, "VasInfo"),
    ROW(zm_function_provide_vas_result, "ProvideVasResult"),
    ROW(zm_function_activate_card, "ActivateCard"),
    ROW(zm_function_load, "Load"),
    ROW(zm_function_unload, "Unload"),
    ROW(zm_function_funding, "Funding"),
    ROW(zm_function_refunding, "Refunding"),
    ROW(zm_function_mobile_topup_issuer_info, "MobileTopupIssuerInfo"),
    ROW(zm_function_mobile_topup_purchase, "MobileTopupPurchase"),
    ROW(zm_function_mobile_topup_reversal, "MobileTopupReversal"),
    ROW(zm_function_third_party_app_data, "ThirdPartyAppData"),
    ROW(zm_function_age_check, "AgeCheck"),
};
// Several words begin with another complete word of the same table, such as "Balance" and
// "BalanceInquiry", or "Load" and "LoadVoucher". Only a comparison of the full word tells them
// apart; a match on the beginning would pick whichever row comes first.
constinit const text_family p_c_zm_function{{function_rows}};

// The six groups match, by name, the six bit tables of functions in this file: status, admin,
// financial, non-financial, dialog and remote. The words are shorter than the feature keys for the
// same sets: the group is "FinTransaction", but the feature key is "zarml:FinancialTransactions".
// One cannot be made from the other by adding a prefix.
constexpr text_row function_group_rows[] = {
    ROW(zm_group_status, "Status"),
    ROW(zm_group_admin, "Admin"),
    ROW(zm_group_fin_transaction, "FinTransaction"),
    ROW(zm_group_non_fin_transaction, "NonFinTransaction"),
    ROW(zm_group_dialog, "Dialog"),
    ROW(zm_group_remote, "Remote"),
};
constinit const text_family p_c_zm_function_group{{function_group_rows}};

// Every word in this table is also in function_rows, but only some of the functions have a hint:
// "Login", for example, has none. The constants are of another family, ko_c_fh_ instead of
// zm_function_, so going from a hint to a function means going by the word or by an explicit
// mapping. Unlike a function, a hint can be left undefined, and then it has no word.
constexpr text_row function_hint_rows[] = {
    OURS(ko_c_fh_undefined),
    ROW(ko_c_fh_purchase, "Purchase"),
    ROW(ko_c_fh_credit, "Credit"),
    ROW(ko_c_fh_reversal, "Reversal"),
    ROW(ko_c_fh_pre_authorization, "PreAuthorization"),
    ROW(ko_c_fh_finalize_purchase, "FinalizePurchase"),
    ROW(ko_c_fh_cash_advance, "CashAdvance"),
    ROW(ko_c_fh_purchase_forced_acceptance, "PurchaseForcedAcceptance"),
    ROW(ko_c_fh_purchase_with_cashback, "PurchaseWithCashback"),
    ROW(ko_c_fh_purchase_phone_authorized, "PurchasePhoneAuthorized"),
    ROW(ko_c_fh_purchase_phone_ordered, "PurchasePhoneOrdered"),
    ROW(ko_c_fh_purchase_mail_ordered, "PurchaseMailOrdered"),
    ROW(ko_c_fh_giro, "Giro"),
    ROW(ko_c_fh_combined, "Combined"),
    ROW(ko_c_fh_authorize_credit, "AuthorizeCredit"),
    ROW(ko_c_fh_authorize_deposit, "AuthorizeDeposit"),
    ROW(ko_c_fh_reservation, "Reservation"),
    ROW(ko_c_fh_load_voucher, "LoadVoucher"),
    ROW(ko_c_fh_collect_points, "CollectPoints"),
};
constinit const text_family p_c_zm_function_hint{{function_hint_rows}};

// Twelve guides, one bit each, from 0x1 to 0x800 without a gap. Retail and gastro together are 0x1
// | 0x80 = 0x81, and all of them are 0xFFF. Retail and advanced retail are separate bits, 0x1 and
// 0x4, and the table does not make one include the other, so test for the one that is meant.
constexpr number_row guides_rows[] = {
    OURS(ko_c_guide_undefined),
    ROW(ko_c_guide_retail, 0x1),
    ROW(ko_c_guide_unattended, 0x2),
    ROW(ko_c_guide_advanced_retail, 0x4),
    ROW(ko_c_guide_banking, 0x8),
    ROW(ko_c_guide_petrol, 0x10),
    ROW(ko_c_guide_dialog, 0x20),
    ROW(ko_c_guide_remote, 0x40),
    ROW(ko_c_guide_gastro, 0x80),
    ROW(ko_c_guide_hospitality, 0x100),
    ROW(ko_c_guide_value_added_services, 0x200),
    ROW(ko_c_guide_austrian_use_cases, 0x400),
    ROW(ko_c_guide_certification, 0x800),
};
constinit const bit_family p_c_zm_guides{{guides_rows}};

// The readers have long words here, such as "ContactReader" and "ContactlessReader", while
// card_reader_rows uses the short codes "ICC", "CL" and "MS". The tables do not link the two
// families, so code that needs both has to map them itself.
constexpr text_row hardware_type_rows[] = {
    OURS(ko_c_ht_undefined),
    ROW(ko_c_ht_terminal, "Terminal"),
    ROW(ko_c_ht_eft_application, "EftApplication"),
    ROW(ko_c_ht_pin_pad, "PinPad"),
    ROW(ko_c_ht_contact_reader, "ContactReader"),
    ROW(ko_c_ht_contactless_reader, "ContactlessReader"),
    ROW(ko_c_ht_mag_stripe_reader, "MagStripeReader"),
    ROW(ko_c_ht_wifi_adapter, "WifiAdapter"),
    ROW(ko_c_ht_lan_adapter, "LanAdapter"),
    ROW(ko_c_ht_bluetooth_adapter, "BluetoothAdapter"),
    ROW(ko_c_ht_mobile_adapter, "MobileAdapter"),
};
constinit const text_family p_c_zm_hardware_type{{hardware_type_rows}};

// A signature capture request starts with ko_c_iff_png, so it maps to "Png" unless another format
// is set. The words are neither file name endings nor media types: "Jpeg" has to be converted
// before it can serve as either.
constexpr text_row image_file_format_rows[] = {
    OURS(ko_c_iff_undefined),
    ROW(ko_c_iff_jpeg, "Jpeg"),
    ROW(ko_c_iff_png, "Png"),
    ROW(ko_c_iff_bmp, "Bmp"),
};
constinit const text_family p_c_zm_image_file_format{{image_file_format_rows}};

// The only table with negative numbers, -2 and -1, so the wire value has to be read as signed. 0
// is taken too, by ko_c_kt_entry_point. Neither 0 nor -1 can thus serve as a mark for "no kernel";
// ko_c_kt_undefined, which has no number, is the one for that. From 1 to 7 the number is the one
// in the constant's name, so ko_c_kt_kernel3 goes as 3.
constexpr number_row kernel_type_rows[] = {
    OURS(ko_c_kt_undefined),
    ROW(ko_c_kt_kernel_pure, -2),
    ROW(ko_c_kt_emv_contact, -1),
    ROW(ko_c_kt_entry_point, 0),
    ROW(ko_c_kt_kernel1, 1),
    ROW(ko_c_kt_kernel2, 2),
    ROW(ko_c_kt_kernel3, 3),
    ROW(ko_c_kt_kernel4, 4),
    ROW(ko_c_kt_kernel5, 5),
    ROW(ko_c_kt_kernel6, 6),
    ROW(ko_c_kt_kernel7, 7),
};
constinit const integer_family p_c_zm_kernel_type{{kernel_type_rows}};

// Both words are all capitals. With no OURS row there is no constant here for a provider that is
// not known, so code that reads another word has to handle that case without one from this table.
constexpr text_row log_provider_type_rows[] = {
    ROW(zm_log_provider_koltapi, "KOLTAPI"),
    ROW(zm_log_provider_koltserver, "KOLTSERVER"),
};
constinit const text_family p_c_zm_log_provider_type{{log_provider_type_rows}};

// A test that ignores case and looks only for a part of the word would find "Init" in "Deinit" as
// well. Compare the full word, because mixing up these two would turn the start of something into
// its end.
constexpr text_row loyalty_function_type_rows[] = {
    OURS(ko_c_lft_undefined),
    ROW(ko_c_lft_init, "Init"),
    ROW(ko_c_lft_update, "Update"),
    ROW(ko_c_lft_deinit, "Deinit"),
    ROW(ko_c_lft_query, "Query"),
};
constinit const text_family p_c_zm_loyalty_function_type{{loyalty_function_type_rows}};

// These kinds have no bits of their own. remote_functions_rows has one bit, 0x2, for device
// maintenance as a whole, so a set of remote functions does not show which of these kinds a
// terminal can do.
constexpr text_row maintenance_type_rows[] = {
    OURS(ko_c_mt_undefined),
    ROW(ko_c_mt_clean_readers, "CleanReaders"),
    ROW(ko_c_mt_calibrate_touch_screen, "CalibrateTouchScreen"),
    ROW(ko_c_mt_transmit_quib, "TransmitQuib"),
};
constinit const text_family p_c_zm_maintenance_type{{maintenance_type_rows}};

// "Dialog" is a third state beside open and closed. Code that takes everything but "Closed" for
// "Open" would treat the dialog state as ordinary operation. The same word also names a function
// group, in another family.
constexpr text_row management_status_rows[] = {
    OURS(ko_c_ms_undefined),
    ROW(ko_c_ms_closed, "Closed"),
    ROW(ko_c_ms_open, "Open"),
    ROW(ko_c_ms_dialog, "Dialog"),
};
constinit const text_family p_c_zm_management_status{{management_status_rows}};

// "None" travels and says outright that there is no action for the merchant. ko_c_ma_undefined
// does not travel, so an undefined action must not be treated as if the other side had asked for
// nothing.
constexpr text_row merchant_action_rows[] = {
    OURS(ko_c_ma_undefined),
    ROW(ko_c_ma_signature, "Signature"),
    ROW(ko_c_ma_none, "None"),
};
constinit const text_family p_c_zm_merchant_action{{merchant_action_rows}};

// Each word in this table is also a receipt item in receipt_item_type_rows, spelled the same,
// including the capitals of "POSDNumber". An option's word can therefore be found in both
// families, with different constants: ko_c_mot_shift_number here and ko_c_rit_shift_number there.
// When one of these spellings changes, look at the other table too.
constexpr text_row merchant_option_type_rows[] = {
    OURS(ko_c_mot_undefined),
    ROW(ko_c_mot_additional_merchant_data, "AdditionalMerchantData"),
    ROW(ko_c_mot_multi_account_index, "MultiAccountIndex"),
    ROW(ko_c_mot_multi_contract_index, "MultiContractIndex"),
    ROW(ko_c_mot_merchant_tid, "MerchantTid"),
    ROW(ko_c_mot_clerk_identifier, "ClerkIdentifier"),
    ROW(ko_c_mot_fuel_dispenser_number, "FuelDispenserNumber"),
    ROW(ko_c_mot_posdnumber, "POSDNumber"),
    ROW(ko_c_mot_receipt_number, "ReceiptNumber"),
    ROW(ko_c_mot_shift_number, "ShiftNumber"),
};
constinit const text_family p_c_zm_merchant_option_type{{merchant_option_type_rows}};

// One bit for each transaction, from 0x1 to 0x10000. 0x100 has no row: the values go from 0x80
// straight to 0x200, so the bits cannot be worked out by counting rows. All rows joined give
// 0x1FEFF. Cancel and balance inquiry together are 0x1 | 0x2 = 0x3.
constexpr number_row non_financial_transactions_rows[] = {
    OURS(ko_c_nft_undefined),
    ROW(ko_c_nft_cancel, 0x1),
    ROW(ko_c_nft_balance_inquiry, 0x2),
    ROW(ko_c_nft_client_identification, 0x4),
    ROW(ko_c_nft_init_transaction, 0x8),
    ROW(ko_c_nft_hold_commit, 0x10),
    ROW(ko_c_nft_reservation, 0x20),
    ROW(ko_c_nft_adjust_reservation, 0x40),
    ROW(ko_c_nft_cancel_reservation, 0x80),
    ROW(ko_c_nft_loyalty_data, 0x200),
    ROW(ko_c_nft_start_checkout, 0x400),
    ROW(ko_c_nft_finish_checkout, 0x800),
    ROW(ko_c_nft_provide_loyalty_basket, 0x1000),
    ROW(ko_c_nft_provide_vas_result, 0x2000),
    ROW(ko_c_nft_account_verification, 0x4000),
    ROW(ko_c_nft_third_party_app_data, 0x8000),
    ROW(ko_c_nft_age_check, 0x10000),
};
constinit const bit_family p_c_zm_non_financial_transactions{{non_financial_transactions_rows}};

// Every key here begins with "zarml:", also where the feature with the same ending has another
// prefix. The option is "zarml:Dcc" but the feature is "pay:Dcc", and partial approval and partial
// commit differ in the same way. Others, such as "zarml:AutoCommit", are the same in both tables.
// So do not build an option key from a feature key, and look each up in its own family.
constexpr text_row option_type_rows[] = {
    ROW(zm_option_auto_commit, "zarml:AutoCommit"),
    ROW(zm_option_protocol_level, "zarml:ProtocolLevel"),
    ROW(zm_option_commit_timeout, "zarml:CommitTimeout"),
    ROW(zm_option_proceed_timeout, "zarml:ProceedTimeout"),
    ROW(zm_option_guides, "zarml:Guides"),
    ROW(zm_option_card_insertion_timeout, "zarml:CardInsertionTimeout"),
    ROW(zm_option_card_removal_timeout, "zarml:CardRemovalTimeout"),
    ROW(zm_option_auto_shift_management, "zarml:AutoShiftManagement"),
    ROW(zm_option_auto_shutter_management, "zarml:AutoShutterManagement"),
    ROW(zm_option_partial_approval, "zarml:PartialApproval"),
    ROW(zm_option_dcc, "zarml:Dcc"),
    ROW(zm_option_tip, "zarml:Tip"),
    ROW(zm_option_partial_commit, "zarml:PartialCommit"),
    ROW(zm_option_proceed_required, "zarml:ProceedRequired"),
    ROW(zm_option_allow_closed_card_insert, "zarml:AllowClosedCardInsert"),
    ROW(zm_option_qrc_timeout, "zarml:QRCTimeout"),
    ROW(zm_option_late_checkin_timeout, "zarml:LateCheckinTimeout"),
    ROW(zm_option_fast_ntf_mode, "zarml:FastNtfMode"),
    ROW(zm_option_persistent_state, "zarml:PersistentState"),
    ROW(zm_option_third_party_apps, "zarml:ThirdPartyApps"),
};
constinit const text_family p_c_zm_option_type{{option_type_rows}};

// "Partial" is neither a success nor a failure. A test with only two branches would hide it in one
// of them, so code that acts on an outcome needs a third.
constexpr text_row outcome_rows[] = {
    OURS(ko_c_o_undefined),
    ROW(ko_c_o_successful, "Successful"),
    ROW(ko_c_o_failed, "Failed"),
    ROW(ko_c_o_partial, "Partial"),
};
constinit const text_family p_c_zm_outcome{{outcome_rows}};

// Case varies within the table: "ep2", "ev", "vm" and "ctap" are in small letters, while "3CXml"
// is mixed. Changing all words to one case before sending would spoil at least one of them.
constexpr text_row payment_protocol_rows[] = {
    OURS(ko_c_pp_undefined),
    ROW(ko_c_pp_ep2, "ep2"),
    ROW(ko_c_pp_ev, "ev"),
    ROW(ko_c_pp_vm, "vm"),
    ROW(ko_c_pp_3cxml, "3CXml"),
    ROW(ko_c_pp_ctap, "ctap"),
};
constinit const text_family p_c_zm_payment_protocol{{payment_protocol_rows}};

// ko_c_pem_unspecified goes as 0, a number that the other side can send, while ko_c_pem_undefined
// never travels; the two must be kept apart. The numbers have wide gaps, from 5 to 20 and from 24
// to 90, and there is no row for 96. They therefore cannot serve as positions in an array, and a
// number inside the overall range may still have no row.
constexpr number_row pos_entry_mode_rows[] = {
    OURS(ko_c_pem_undefined),
    ROW(ko_c_pem_unspecified, 0),
    ROW(ko_c_pem_manual, 1),
    ROW(ko_c_pem_mag_stripe_incomplete, 2),
    ROW(ko_c_pem_bar_code, 3),
    ROW(ko_c_pem_ocr, 4),
    ROW(ko_c_pem_icc, 5),
    ROW(ko_c_pem_reference_based, 20),
    ROW(ko_c_pem_bluetooth_low_energy, 21),
    ROW(ko_c_pem_qrc_on_terminal, 22),
    ROW(ko_c_pem_qrc_on_mobile, 23),
    ROW(ko_c_pem_token_based_ecommerce, 24),
    ROW(ko_c_pem_mag_stripe, 90),
    ROW(ko_c_pem_mag_stripe_fallback, 91),
    ROW(ko_c_pem_mag_stripe_fallback_again, 92),
    ROW(ko_c_pem_mag_stripe_fallback_icc_fail, 93),
    ROW(ko_c_pem_emergency_data_entry, 94),
    ROW(ko_c_pem_ecommerce, 95),
    ROW(ko_c_pem_ctless_icc, 97),
    ROW(ko_c_pem_ctless_mag_strige, 98),
};
constinit const integer_family p_c_zm_pos_entry_mode{{pos_entry_mode_rows}};

// Each bit takes one part out of the print. Signature and footer are left out together with 0x2 |
// 0x10 = 0x12, and 0x1F names all five parts. The sense is negative: a bit that is set asks for
// less to be printed, so a number without any bit asks for nothing to be left out.
constexpr number_row print_flag_rows[] = {
    OURS(ko_c_pflag_undefined),
    ROW(ko_c_pflag_suppress_header, 0x1),
    ROW(ko_c_pflag_suppress_signature, 0x2),
    ROW(ko_c_pflag_suppress_ecr_info, 0x4),
    ROW(ko_c_pflag_suppress_eft_info, 0x8),
    ROW(ko_c_pflag_suppress_footer, 0x10),
};
constinit const bit_family p_c_zm_print_flag{{print_flag_rows}};

// "OnDevice" is a word by itself and also the beginning of "OnDeviceWithReceipt" and
// "OnDeviceWithFields", so the three have to be compared in full. cvm_rows has "OnDevice" as well,
// for something else.
constexpr text_row print_format_rows[] = {
    OURS(ko_c_pfmt_undefined),
    ROW(ko_c_pfmt_no_print, "NoPrint"),
    ROW(ko_c_pfmt_normal, "Normal"),
    ROW(ko_c_pfmt_on_device, "OnDevice"),
    ROW(ko_c_pfmt_fields_only, "FieldsOnly"),
    ROW(ko_c_pfmt_on_device_with_receipt, "OnDeviceWithReceipt"),
    ROW(ko_c_pfmt_on_device_with_fields, "OnDeviceWithFields"),
};
constinit const text_family p_c_zm_print_format{{print_format_rows}};

// ECR and EFT are in capitals here, "OnECR" and "OnEFT", while ecr_info_type_rows writes
// "EcrApplication" and "EftModule". Each table keeps its own spelling, and copying the style of
// one to the other would change what is sent.
constexpr text_row processing_disposition_rows[] = {
    OURS(ko_c_pd_undefined),
    ROW(ko_c_pd_on_ecr, "OnECR"),
    ROW(ko_c_pd_on_eft, "OnEFT"),
};
constinit const text_family p_c_zm_processing_disposition{{processing_disposition_rows}};

// The number on the wire is not the version in the constant's name: ko_c_pl_zarml_2_2 goes as 3. A
// further level needs its number given outright, because it cannot be read off the name.
constexpr number_row protocol_level_rows[] = {
    OURS(ko_c_pl_undefined),
    ROW(ko_c_pl_zarml_2_2, 3),
};
constinit const integer_family p_c_zm_protocol_level{{protocol_level_rows}};

// Only one protocol has a number, 1. No other number has a row, so a further protocol needs a
// constant and a row here before its number can be mapped.
constexpr number_row protocol_type_rows[] = {
    OURS(ko_c_pt_undefined),
    ROW(ko_c_pt_zarml, 1),
};
constinit const integer_family p_c_zm_protocol_type{{protocol_type_rows}};

// Both dialog responses, the one for a shown dialog and the one for a signature, keep a constant
// of this family in reason. Their to_string prints it as a bare number, so the name belonging to
// it has to be found here. There are three good endings with different words, "Ok", "CodeOk" and
// "PinOk"; a test for "Ok" alone misses the other two.
constexpr text_row reason_rows[] = {
    OURS(ko_c_rsn_undefined),
    ROW(ko_c_rsn_ok, "Ok"),
    ROW(ko_c_rsn_corr, "Corr"),
    ROW(ko_c_rsn_stop, "Stop"),
    ROW(ko_c_rsn_card_reader, "CardReader"),
    ROW(ko_c_rsn_auto_confirm, "AutoConfirm"),
    ROW(ko_c_rsn_timeout, "Timeout"),
    ROW(ko_c_rsn_code_ok, "CodeOk"),
    ROW(ko_c_rsn_code_nok, "CodeNok"),
    ROW(ko_c_rsn_pin_ok, "PinOk"),
    ROW(ko_c_rsn_pin_nok, "PinNok"),
    ROW(ko_c_rsn_f1, "F1"),
    ROW(ko_c_rsn_f2, "F2"),
    ROW(ko_c_rsn_f3, "F3"),
    ROW(ko_c_rsn_other_key, "OtherKey"),
};
constinit const text_family p_c_zm_reason{{reason_rows}};

// Many words are shortened in their own way and must stay so: "AuthReslt", "TrmId", "TrxSeqCnt".
// Some look alike but are separate items, such as "OriginalTransRef" and "OriginalTrxRefNum", so
// pick by the constant and not by a guess at the word. Other items differ only in their ending:
// "RateDcc" and "RateDccRegulated" are two rows, and so are the exponents listed with them.
constexpr text_row receipt_item_type_rows[] = {
    OURS(ko_c_rit_undefined),
    ROW(ko_c_rit_act_id, "ActId"),
    ROW(ko_c_rit_acc_per, "AccPer"),
    ROW(ko_c_rit_acq_id, "AcqId"),
    ROW(ko_c_rit_aid, "Aid"),
    ROW(ko_c_rit_amount, "Amount"),
    ROW(ko_c_rit_amount_dcc, "AmountDcc"),
    ROW(ko_c_rit_amount_other, "AmountOther"),
    ROW(ko_c_rit_amount_reservation, "AmountReservation"),
    ROW(ko_c_rit_amount_saldo, "AmountSaldo"),
    ROW(ko_c_rit_amount_tip, "AmountTip"),
    ROW(ko_c_rit_auth_code, "AuthCode"),
    ROW(ko_c_rit_auth_reslt, "AuthReslt"),
    ROW(ko_c_rit_auth_resp_c, "AuthRespC"),
    ROW(ko_c_rit_auth_resp_text_c, "AuthRespTextC"),
    ROW(ko_c_rit_brand_name, "BrandName"),
    ROW(ko_c_rit_currency, "Currency"),
    ROW(ko_c_rit_currency_dcc, "CurrencyDcc"),
    ROW(ko_c_rit_dcc_disclaimer, "DccDisclaimer"),
    ROW(ko_c_rit_disclaimer, "Disclaimer"),
    ROW(ko_c_rit_exponent, "Exponent"),
    ROW(ko_c_rit_exponent_dcc, "ExponentDcc"),
    ROW(ko_c_rit_markup_dcc, "MarkupDcc"),
    ROW(ko_c_rit_markup_exponent_dcc, "MarkupExponentDcc"),
    ROW(ko_c_rit_card_number_printable_merchant, "CardNumberPrintableMerchant"),
    ROW(ko_c_rit_card_number_printable_cardholder, "CardNumberPrintableCardholder"),
    ROW(ko_c_rit_rate_dcc, "RateDcc"),
    ROW(ko_c_rit_rate_exponent_dcc, "RateExponentDcc"),
    ROW(ko_c_rit_time_stamp_date, "TimeStampDate"),
    ROW(ko_c_rit_time_stamp_time, "TimeStampTime"),
    ROW(ko_c_rit_trm_id, "TrmId"),
    ROW(ko_c_rit_trx_ref_num, "TrxRefNum"),
    ROW(ko_c_rit_trx_seq_cnt, "TrxSeqCnt"),
    ROW(ko_c_rit_pos_entry_mode, "PosEntryMode"),
    ROW(ko_c_rit_card_expiry_date, "CardExpiryDate"),
    ROW(ko_c_rit_card_number_enc, "CardNumberEnc"),
    ROW(ko_c_rit_ecr_seq_counter, "EcrSeqCounter"),
    ROW(ko_c_rit_pan_receipt_dol, "PanReceiptDol"),
    ROW(ko_c_rit_pan_receipt_dol_index, "PanReceiptDolIndex"),
    ROW(ko_c_rit_pre_authorization_exp_date, "PreAuthorizationExpDate"),
    ROW(ko_c_rit_tender_name, "TenderName"),
    ROW(ko_c_rit_number_of_installments, "NumberOfInstallments"),
    ROW(ko_c_rit_installment_disclaimer, "InstallmentDisclaimer"),
    ROW(ko_c_rit_original_aid, "OriginalAid"),
    ROW(ko_c_rit_original_card_number_printable, "OriginalCardNumberPrintable"),
    ROW(ko_c_rit_original_brand_name, "OriginalBrandName"),
    ROW(ko_c_rit_original_card_country_code, "OriginalCardCountryCode"),
    ROW(ko_c_rit_original_tender_name, "OriginalTenderName"),
    ROW(ko_c_rit_original_trans_ref, "OriginalTransRef"),
    ROW(ko_c_rit_amount_installment_fee, "AmountInstallmentFee"),
    ROW(ko_c_rit_amount_installment_total, "AmountInstallmentTotal"),
    ROW(ko_c_rit_amount_installment_first, "AmountInstallmentFirst"),
    ROW(ko_c_rit_amount_installment_one, "AmountInstallmentOne"),
    ROW(ko_c_rit_interest_installment, "InterestInstallment"),
    ROW(ko_c_rit_markup_dcc_regulated, "MarkupDccRegulated"),
    ROW(ko_c_rit_markup_exponent_dcc_regulated, "MarkupExponentDccRegulated"),
    ROW(ko_c_rit_rate_dcc_regulated, "RateDccRegulated"),
    ROW(ko_c_rit_rate_exponent_dcc_regulated, "RateExponentDccRegulated"),
    ROW(ko_c_rit_key_pan_receipt_index, "KeyPanReceiptIndex"),
    ROW(ko_c_rit_additional_merchant_data, "AdditionalMerchantData"),
    ROW(ko_c_rit_multi_account_index, "MultiAccountIndex"),
    ROW(ko_c_rit_multi_contract_index, "MultiContractIndex"),
    ROW(ko_c_rit_merchant_tid, "MerchantTid"),
    ROW(ko_c_rit_clerk_identifier, "ClerkIdentifier"),
    ROW(ko_c_rit_fuel_dispenser_number, "FuelDispenserNumber"),
    ROW(ko_c_rit_posdnumber, "POSDNumber"),
    ROW(ko_c_rit_receipt_number, "ReceiptNumber"),
    ROW(ko_c_rit_shift_number, "ShiftNumber"),
    ROW(ko_c_rit_card_product_type, "CardProductType"),
    ROW(ko_c_rit_account_type, "AccountType"),
    ROW(ko_c_rit_surcharge_amount, "SurchargeAmount"),
    ROW(ko_c_rit_original_trx_ref_num, "OriginalTrxRefNum"),
    ROW(ko_c_rit_signature_line, "SignatureLine"),
    ROW(ko_c_rit_original_trans_seq, "OriginalTransSeq"),
};
// The printable card number comes as two items, one for the merchant and one for the cardholder.
// Code that fills a receipt has to choose by its recipient, because taking the wrong one would put
// the other party's form of the number on the paper.
constinit const text_family p_c_zm_receipt_item_type{{receipt_item_type_rows}};

// Both kinds belong to one function as far as the sets go: admin_functions_rows has the single bit
// 0x10000 for a receipt request. A set with that bit does not tell whether reprint, list or both
// are possible.
constexpr text_row receipt_request_type_rows[] = {
    OURS(ko_c_rrt_undefined),
    ROW(ko_c_rrt_reprint, "Reprint"),
    ROW(ko_c_rrt_list, "List"),
};
constinit const text_family p_c_zm_receipt_request_type{{receipt_request_type_rows}};

// Close to transaction_type_rows, but not the same list. "ConfirmReservation", "ClientIdRequest"
// and "BalanceInquiry" are only receipt types, while "DebtRecovery", "LoadVoucher" and
// "CollectPoints" are only transaction types. Turning one into the other by its word thus works
// for many values but not for all, and the leftover cases need handling.
constexpr text_row receipt_type_rows[] = {
    OURS(ko_c_rt_undefined),
    ROW(ko_c_rt_activate_card, "ActivateCard"),
    ROW(ko_c_rt_adjust_reservation, "AdjustReservation"),
    ROW(ko_c_rt_balance_inquiry, "BalanceInquiry"),
    ROW(ko_c_rt_cash_advance, "CashAdvance"),
    ROW(ko_c_rt_cancel_reservation, "CancelReservation"),
    ROW(ko_c_rt_credit, "Credit"),
    ROW(ko_c_rt_confirm_reservation, "ConfirmReservation"),
    ROW(ko_c_rt_finalize_purchase, "FinalizePurchase"),
    ROW(ko_c_rt_load, "Load"),
    ROW(ko_c_rt_pre_authorization, "PreAuthorization"),
    ROW(ko_c_rt_purchase, "Purchase"),
    ROW(ko_c_rt_purchase_forced_acceptance, "PurchaseForcedAcceptance"),
    ROW(ko_c_rt_purchase_mail_ordered, "PurchaseMailOrdered"),
    ROW(ko_c_rt_purchase_phone_authorized, "PurchasePhoneAuthorized"),
    ROW(ko_c_rt_purchase_phone_ordered, "PurchasePhoneOrdered"),
    ROW(ko_c_rt_purchase_reservation, "PurchaseReservation"),
    ROW(ko_c_rt_purchase_with_cashback, "PurchaseWithCashback"),
    ROW(ko_c_rt_reservation, "Reservation"),
    ROW(ko_c_rt_reversal, "Reversal"),
    ROW(ko_c_rt_giro, "Giro"),
    ROW(ko_c_rt_combined, "Combined"),
    ROW(ko_c_rt_authorize_credit, "AuthorizeCredit"),
    ROW(ko_c_rt_authorize_deposit, "AuthorizeDeposit"),
    ROW(ko_c_rt_client_id_request, "ClientIdRequest"),
    ROW(ko_c_rt_account_verification, "AccountVerification"),
    ROW(ko_c_rt_funding, "Funding"),
    ROW(ko_c_rt_refunding, "Refunding"),
    ROW(ko_c_rt_unload, "Unload"),
};
constinit const text_family p_c_zm_receipt_type{{receipt_type_rows}};

// "Both" is a word of its own and not the sum of the other two. This is a text family, so joining
// the constants for merchant and cardholder with | has no defined meaning here. Code that asks
// whether the merchant gets a copy has to accept ko_c_rcp_both as well.
constexpr text_row recipient_rows[] = {
    OURS(ko_c_rcp_undefined),
    ROW(ko_c_rcp_merchant, "Merchant"),
    ROW(ko_c_rcp_cardholder, "Cardholder"),
    ROW(ko_c_rcp_both, "Both"),
};
constinit const text_family p_c_zm_recipient{{recipient_rows}};

// Two bits, so the possible sets are 0x1, 0x2 and 0x3 for both. The screenshot comes first here,
// although function_rows lists device maintenance before it; the order of rows in one table says
// nothing about the bits in another.
constexpr number_row remote_functions_rows[] = {
    OURS(ko_c_rf_undefined),
    ROW(ko_c_rf_screenshot, 0x1),
    ROW(ko_c_rf_device_maintenance, 0x2),
};
constinit const bit_family p_c_zm_remote_functions{{remote_functions_rows}};

// The numbers come in blocks by subject, with gaps between and sometimes inside them: 608 is
// followed by 610. They are not sorted throughout either, as 3001 and 3005 stand before 3000. A
// new text should get a number that is unused in the whole table, since a number in two rows could
// not be turned back into one constant.
constexpr number_row resource_id_rows[] = {
    OURS(ko_c_rid_undefined),
    ROW(ko_c_rid_enter_mileage, 100),
    ROW(ko_c_rid_enter_car_number, 101),
    ROW(ko_c_rid_enter_driver_code, 102),
    ROW(ko_c_rid_enter_fleet_id, 103),
    ROW(ko_c_rid_select_pump, 104),
    ROW(ko_c_rid_select_washing_station, 105),
    ROW(ko_c_rid_select_program, 106),
    ROW(ko_c_rid_select_product, 107),
    ROW(ko_c_rid_load_card, 108),
    ROW(ko_c_rid_read_code, 109),
    ROW(ko_c_rid_check_code, 110),
    ROW(ko_c_rid_enter_additional_information, 111),
    ROW(ko_c_rid_enter_cost_center, 112),
    ROW(ko_c_rid_enter_employee_number, 113),
    ROW(ko_c_rid_enter_license_plate, 114),
    ROW(ko_c_rid_enter_project_number, 115),
    ROW(ko_c_rid_petrol_print_receipt, 116),
    ROW(ko_c_rid_petrol_remove_card, 117),
    ROW(ko_c_rid_petrol_out_of_order, 118),
    ROW(ko_c_rid_petrol_invalid_entry, 119),
    ROW(ko_c_rid_petrol_refuel_at_pump, 120),
    ROW(ko_c_rid_petrol_see_other_screen, 121),
    ROW(ko_c_rid_petrol_please_refuel, 122),
    ROW(ko_c_rid_petrol_please_refuel_for_amt, 123),
    ROW(ko_c_rid_petrol_insert_card, 124),
    ROW(ko_c_rid_petrol_please_wait, 125),
    ROW(ko_c_rid_petrol_last_code_try, 126),
    ROW(ko_c_rid_petrol_code_tries_left, 127),
    ROW(ko_c_rid_petrol_no_code_tries_left, 128),
    ROW(ko_c_rid_petrol_code_incorrect, 129),
    ROW(ko_c_rid_petrol_last_tankcode_try, 130),
    ROW(ko_c_rid_petrol_tankcode_tries_left, 131),
    ROW(ko_c_rid_petrol_no_more_tankcode_tries_left, 132),
    ROW(ko_c_rid_petrol_tankcode_incorrect, 133),
    ROW(ko_c_rid_petrol_card_inverted, 601),
    ROW(ko_c_rid_petrol_card_out_of_order, 602),
    ROW(ko_c_rid_petrol_card_not_authorised, 603),
    ROW(ko_c_rid_petrol_card_unknown, 604),
    ROW(ko_c_rid_petrol_card_expired, 605),
    ROW(ko_c_rid_petrol_card_blocked, 606),
    ROW(ko_c_rid_petrol_card_refused, 607),
    ROW(ko_c_rid_petrol_card_refused_by_host, 608),
    ROW(ko_c_rid_petrol_card_without_payment_function, 610),
    ROW(ko_c_rid_petrol_card_operation_aborted, 611),
    ROW(ko_c_rid_petrol_card_product_not_allowed, 612),
    ROW(ko_c_rid_petrol_card_product_not_available, 613),
    ROW(ko_c_rid_petrol_card_amount_too_low, 614),
    ROW(ko_c_rid_petrol_card_transction_still_in_progress, 615),
    ROW(ko_c_rid_petrol_card_limit_reached, 616),
    ROW(ko_c_rid_petrol_card_personalisation_card, 617),
    ROW(ko_c_rid_petrol_card_dual_card_system, 618),
    ROW(ko_c_rid_petrol_card_insert_second_card, 619),
    ROW(ko_c_rid_petrol_card_dual_card_system_insert_second_card, 620),
    ROW(ko_c_rid_petrol_pump_not_available, 651),
    ROW(ko_c_rid_petrol_pump_no_pump_free, 652),
    ROW(ko_c_rid_petrol_pump_stopped_refueling, 653),
    ROW(ko_c_rid_petrol_pump_refueling_in_progress, 654),
    ROW(ko_c_rid_petrol_pump_product_not_available, 655),
    ROW(ko_c_rid_petrol_pump_refueling_aborted, 656),
    ROW(ko_c_rid_petrol_pump_press_ok, 657),
    ROW(ko_c_rid_petrol_welcome_closed, 701),
    ROW(ko_c_rid_petrol_welcome, 702),
    ROW(ko_c_rid_petrol_welcome_shop_open, 703),
    ROW(ko_c_rid_petrol_welcome_insert_card_receipt_not_available, 704),
    ROW(ko_c_rid_petrol_banknote_insert_banknote, 751),
    ROW(ko_c_rid_petrol_banknote_credit_amount, 752),
    ROW(ko_c_rid_petrol_banknote_credit_amount_insert_banknote, 753),
    ROW(ko_c_rid_petrol_banknote_no_credit, 754),
    ROW(ko_c_rid_petrol_banknote_or_cards, 755),
    ROW(ko_c_rid_petrol_banknote_only, 756),
    ROW(ko_c_rid_petrol_banknote_cards_only, 757),
    ROW(ko_c_rid_petrol_banknote_credit_amount_pump_press_ok, 758),
    ROW(ko_c_rid_petrol_trx_banknote_receipt_language, 759),
    ROW(ko_c_rid_petrol_trx_receipt_language, 760),
    ROW(ko_c_rid_petrol_insert_card_receipt_language, 761),
    ROW(ko_c_rid_petrol_payment_in_shop, 801),
    ROW(ko_c_rid_petrol_payment_in_shop_press_btn, 802),
    ROW(ko_c_rid_petrol_payment_at_pump_press_btn, 803),
    ROW(ko_c_rid_petrol_paymen_select_shop_pump, 804),
    ROW(ko_c_rid_petrol_paymen_see_other_display, 805),
    ROW(ko_c_rid_petrol_print_receipt_not_available, 851),
    ROW(ko_c_rid_petrol_print_press_key_for_safe_receipt, 852),
    ROW(ko_c_rid_petrol_print_out_of_order, 853),
    ROW(ko_c_rid_petrol_print_receipt_in_print, 854),
    ROW(ko_c_rid_petrol_vas, 901),
    ROW(ko_c_rid_petrol_vas_amount_checking_scancode, 902),
    ROW(ko_c_rid_petrol_vas_wait_checking_scancode, 903),
    ROW(ko_c_rid_petrol_vas_voucher_used_up, 904),
    ROW(ko_c_rid_petrol_vas_voucher_invalid_blocked, 905),
    ROW(ko_c_rid_petrol_vas_voucher_expired, 906),
    ROW(ko_c_rid_petrol_vas_voucher_cannot_be_evaluated, 907),
    ROW(ko_c_rid_petrol_vas_cumulus_scanned, 908),
    ROW(ko_c_rid_petrol_vas_discount_bon_scanned, 909),
    ROW(ko_c_rid_petrol_vas_enter_scancode, 910),
    ROW(ko_c_rid_petrol_vas_discount_voucher_not_active, 911),
    ROW(ko_c_rid_petrol_vas_clubsmart_scanned, 912),
    ROW(ko_c_rid_petrol_vas_giftcard_already_active, 913),
    ROW(ko_c_rid_petrol_vas_giftcard_not_possible, 914),
    ROW(ko_c_rid_petrol_maintenance_service_required, 951),
    ROW(ko_c_rid_petrol_maintenance_technical_problem, 952),
    ROW(ko_c_rid_petrol_maintenance_door_open, 953),
    ROW(ko_c_rid_petrol_maintenance_comm_failure, 954),
    ROW(ko_c_rid_petrol_maintenance_host_out_of_order, 955),
    ROW(ko_c_rid_post_no_recharge_card, 1000),
    ROW(ko_c_rid_post_show_phone_number_with_amount, 1001),
    ROW(ko_c_rid_post_enter_phone_or_prepaid_number, 1002),
    ROW(ko_c_rid_post_phone_number_too_long, 1003),
    ROW(ko_c_rid_post_phone_number_too_short, 1004),
    ROW(ko_c_rid_post_enter_phone_number, 1005),
    ROW(ko_c_rid_post_please_wait, 1006),
    ROW(ko_c_rid_post_processing_declined, 1007),
    ROW(ko_c_rid_post_processing_ok, 1008),
    ROW(ko_c_rid_post_register_card, 1009),
    ROW(ko_c_rid_post_welcome_card, 1010),
    ROW(ko_c_rid_post_show_phone_number, 1011),
    ROW(ko_c_rid_post_inter_account_transfer, 1012),
    ROW(ko_c_rid_post_inter_account_transfer_confirmation, 1013),
    ROW(ko_c_rid_post_disbursement_from_account, 1014),
    ROW(ko_c_rid_post_deposit_own_account, 1015),
    ROW(ko_c_rid_post_empty_dialog, 1016),
    ROW(ko_c_rid_post_packet_acknowledgement, 1017),
    ROW(ko_c_rid_post_pin_entry, 1018),
    ROW(ko_c_rid_post_confirm_costs_for_use_case, 1019),
    ROW(ko_c_rid_banking_insert_card, 1100),
    ROW(ko_c_rid_banking_pin_check, 1101),
    ROW(ko_c_rid_banking_show_saldo, 1102),
    ROW(ko_c_rid_banking_confirm_amount, 1103),
    ROW(ko_c_rid_banking_remove_card, 1104),
    ROW(ko_c_rid_banking_welcome, 1105),
    ROW(ko_c_rid_mdb_activate_payment, 2000),
    ROW(ko_c_rid_common_please_wait, 3001),
    ROW(ko_c_rid_common_remove_card, 3005),
    ROW(ko_c_rid_common_regular, 3000),
    ROW(ko_c_rid_common_data_saved, 3002),
    ROW(ko_c_rid_common_card_initialized, 3003),
    ROW(ko_c_rid_common_card_deinitialized, 3004),
    ROW(ko_c_rid_blik_enter_code, 4000),
    ROW(ko_c_rid_blik_invalid_code, 4001),
    ROW(ko_c_rid_blik_transaction_accepted, 4002),
    ROW(ko_c_rid_blik_transaction_declined, 4003),
    ROW(ko_c_rid_migros_gkkpin_check, 4500),
    ROW(ko_c_rid_migros_passcode_incorrect_retry, 4501),
    ROW(ko_c_rid_migros_passcode_incorrect_last_try, 4502),
    ROW(ko_c_rid_migros_passcode_incorrect_abort, 4503),
    ROW(ko_c_rid_migros_passode_ok, 4504),
    ROW(ko_c_rid_payback_read_code, 4600),
    ROW(ko_c_rid_payback_show_balance, 4601),
    ROW(ko_c_rid_payback_spend_points, 4602),
};
// A dialog request starts with ko_c_rid_post_welcome_card, which is 1010, and a signature capture
// request with ko_c_rid_post_empty_dialog, which is 1016. These numbers are good only in this
// family: 601 is ko_c_rid_petrol_card_inverted here but ko_c_rc_kolt_connect_fail_payment_host
// among the result codes.
constinit const integer_family p_c_zm_resource_id{{resource_id_rows}};

// Numbered rows such as "PetrolCardData1" to "PetrolCardData3" and "KeyModeF1" to "KeyModeF3" are
// separate constants with nothing here to count through them, so a fourth one needs a row of its
// own. "Exponent" is also a receipt item, in a different family.
constexpr text_row resource_parameter_type_rows[] = {
    OURS(ko_c_rpt_undefined),
    ROW(ko_c_rpt_code_check_type, "CodeCheckType"),
    ROW(ko_c_rpt_code_check_key_id, "CodeCheckKeyId"),
    ROW(ko_c_rpt_code_check_data, "CodeCheckData"),
    ROW(ko_c_rpt_regular_data_query_type, "RegularDataQueryType"),
    ROW(ko_c_rpt_regular_data, "RegularData"),
    ROW(ko_c_rpt_petrol_card_data1, "PetrolCardData1"),
    ROW(ko_c_rpt_petrol_card_data2, "PetrolCardData2"),
    ROW(ko_c_rpt_petrol_card_data3, "PetrolCardData3"),
    ROW(ko_c_rpt_active_readers, "ActiveReaders"),
    ROW(ko_c_rpt_exponent, "Exponent"),
    ROW(ko_c_rpt_key_mode_f1, "KeyModeF1"),
    ROW(ko_c_rpt_key_mode_f2, "KeyModeF2"),
    ROW(ko_c_rpt_key_mode_f3, "KeyModeF3"),
    ROW(ko_c_rpt_pin_retry_counter, "PinRetryCounter"),
};
constinit const text_family p_c_zm_resource_parameter_type{{resource_parameter_type_rows}};

// Only one word is positive, but "not positive" covers three different cases: a negative answer, a
// removed card and a timeout. "Timeout" is also a word of reason_rows, so a response type must not
// be looked up there.
constexpr text_row response_type_rows[] = {
    OURS(ko_c_rest_undefined),
    ROW(ko_c_rest_positive, "Positive"),
    ROW(ko_c_rest_negative, "Negative"),
    ROW(ko_c_rest_card_removal, "CardRemoval"),
    ROW(ko_c_rest_timeout, "Timeout"),
};
constinit const text_family p_c_zm_response_type{{response_type_rows}};

// "Disabled" and "Tampered" are two ways of not being active, and they are kept apart so that code
// can react to each. A plain test for "Active" loses that difference.
constexpr text_row security_status_rows[] = {
    OURS(ko_c_ss_undefined),
    ROW(ko_c_ss_disabled, "Disabled"),
    ROW(ko_c_ss_active, "Active"),
    ROW(ko_c_ss_tampered, "Tampered"),
};
constinit const text_family p_c_zm_security_status{{security_status_rows}};

// The wire word is not always the constant's name in another form: ko_c_st_power_management_mode
// goes as "PowerMode". The feature keys for the same settings are built differently again, with
// "hw:Setting:Tones:Keypad" against "KeypadTones" here, so neither table can be derived from the
// other.
constexpr text_row setting_type_rows[] = {
    OURS(ko_c_st_undefined),
    ROW(ko_c_st_display_brightness, "DisplayBrightness"),
    ROW(ko_c_st_display_contrast, "DisplayContrast"),
    ROW(ko_c_st_keypad_tones, "KeypadTones"),
    ROW(ko_c_st_alert_tones, "AlertTones"),
    ROW(ko_c_st_language, "Language"),
    ROW(ko_c_st_power_management_mode, "PowerMode"),
};
constinit const text_family p_c_zm_setting_type{{setting_type_rows}};

// The words name two changes, going to sleep and waking up, and not the states between them. Code
// that wants to know whether the device is asleep has to remember the last change it was told of.
constexpr text_row sleep_mode_status_rows[] = {
    OURS(ko_c_sms_undefined),
    ROW(ko_c_sms_entering_sleep, "EnteringSleep"),
    ROW(ko_c_sms_waking_up, "WakingUp"),
};
constinit const text_family p_c_zm_sleep_mode_status{{sleep_mode_status_rows}};

// Fourteen bits without a gap, from 0x1 to 0x2000, and 0x3FFF for all of them. A feature request
// is 0x1 and a terminal status 0x2, the reverse of their order in function_rows, so take a bit
// from its row and not from a position there. Terminal status and keep alive together are 0x2 |
// 0x20 = 0x22.
constexpr number_row status_functions_rows[] = {
    OURS(ko_c_sf_undefined),
    ROW(ko_c_sf_feature_request, 0x1),
    ROW(ko_c_sf_terminal_status, 0x2),
    ROW(ko_c_sf_system_information, 0x4),
    ROW(ko_c_sf_application_information, 0x8),
    ROW(ko_c_sf_hardware_information, 0x10),
    ROW(ko_c_sf_keep_alive, 0x20),
    ROW(ko_c_sf_license_changed, 0x40),
    ROW(ko_c_sf_vas_info, 0x80),
    ROW(ko_c_sf_error, 0x100),
    ROW(ko_c_sf_change_language, 0x200),
    ROW(ko_c_sf_key_press, 0x400),
    ROW(ko_c_sf_configuration_changed, 0x800),
    ROW(ko_c_sf_wake_up, 0x1000),
    ROW(ko_c_sf_transaction_info_request, 0x2000),
};
constinit const bit_family p_c_zm_status_functions{{status_functions_rows}};

// A dialog request starts with ko_c_theme_zarn, so its theme maps to "Zarn" until another is set.
// Setting ko_c_theme_undefined instead leaves it without a word for the wire.
constexpr text_row theme_rows[] = {
    OURS(ko_c_theme_undefined),
    ROW(ko_c_theme_zarn, "Zarn"),
    ROW(ko_c_theme_vovez_odid, "VovezOdid"),
};
constinit const text_family p_c_zm_theme{{theme_rows}};

// Names a single app by a word. The same app is also in third_party_apps_rows as a bit, for use in
// sets, so a new app needs a row in both tables to be known both ways.
constexpr text_row third_party_app_id_rows[] = {
    OURS(ko_c_tpaid_undefined),
    ROW(ko_c_tpaid_linkly_slave_app, "LinklySlaveApp"),
};
constinit const text_family p_c_zm_third_party_app_id{{third_party_app_id_rows}};

// The set form of the table above, with one bit in use so far. The next app has to take 0x2 and
// the one after it 0x4, not 3, because 0x3 would mean the first two together.
constexpr number_row third_party_apps_rows[] = {
    OURS(ko_c_tpa_undefined),
    ROW(ko_c_tpa_linkly_slave_app, 0x1),
};
constinit const bit_family p_c_zm_third_party_apps{{third_party_apps_rows}};

// Both words are codes in capitals, one with a digit at its end, and have to be compared and sent
// exactly so.
constexpr text_row token_pan_type_rows[] = {
    OURS(ko_c_tpt_undefined),
    ROW(ko_c_tpt_gts, "GTS"),
    ROW(ko_c_tpt_bnr2, "BNR2"),
};
constinit const text_family p_c_zm_token_pan_type{{token_pan_type_rows}};

// "Recurring" is the beginning of "RecurringFixed", so a match on the beginning would take the
// second for the first. The fixed kind is a constant of its own too: code that handles everything
// recurring has to name both.
constexpr text_row transaction_reason_rows[] = {
    OURS(ko_c_tr_undefined),
    ROW(ko_c_tr_installment, "Installment"),
    ROW(ko_c_tr_recurring, "Recurring"),
    ROW(ko_c_tr_unscheduled, "Unscheduled"),
    ROW(ko_c_tr_recurring_fixed, "RecurringFixed"),
};
constinit const text_family p_c_zm_transaction_reason{{transaction_reason_rows}};

// "Busy" is just one of many states in which a terminal is not idle; "ReadingCard", "PinEntry" and
// "Processing" are others. To find out whether a new transaction can start, look for "Idle" and
// not for the absence of "Busy". Several states wait for something, and what they wait for is told
// only by the word: "WaitForCard", "WaitForProceed" or "WaitForCommit".
constexpr text_row transaction_status_rows[] = {
    OURS(ko_c_ts_undefined),
    ROW(ko_c_ts_busy, "Busy"),
    ROW(ko_c_ts_idle, "Idle"),
    ROW(ko_c_ts_wait_for_card, "WaitForCard"),
    ROW(ko_c_ts_reading_card, "ReadingCard"),
    ROW(ko_c_ts_application_selection, "ApplicationSelection"),
    ROW(ko_c_ts_wait_for_proceed, "WaitForProceed"),
    ROW(ko_c_ts_dcc_selection, "DccSelection"),
    ROW(ko_c_ts_enter_tip, "EnterTip"),
    ROW(ko_c_ts_pin_entry, "PinEntry"),
    ROW(ko_c_ts_signature_capture, "SignatureCapture"),
    ROW(ko_c_ts_processing, "Processing"),
    ROW(ko_c_ts_wait_for_commit, "WaitForCommit"),
    ROW(ko_c_ts_account_selection, "AccountSelection"),
};
constinit const text_family p_c_zm_transaction_status{{transaction_status_rows}};

// Every word here is also in function_rows, but not the other way round: the mobile top-up
// functions have no transaction type. The same action thus has up to four constants, as function,
// hint, transaction type and receipt type, with one spelling. Purchase is zm_function_purchase,
// ko_c_fh_purchase, ko_c_tt_purchase and ko_c_rt_purchase; use the one whose family the field
// belongs to.
constexpr text_row transaction_type_rows[] = {
    OURS(ko_c_tt_undefined),
    ROW(ko_c_tt_purchase, "Purchase"),
    ROW(ko_c_tt_credit, "Credit"),
    ROW(ko_c_tt_reversal, "Reversal"),
    ROW(ko_c_tt_pre_authorization, "PreAuthorization"),
    ROW(ko_c_tt_finalize_purchase, "FinalizePurchase"),
    ROW(ko_c_tt_debt_recovery, "DebtRecovery"),
    ROW(ko_c_tt_cash_advance, "CashAdvance"),
    ROW(ko_c_tt_purchase_forced_acceptance, "PurchaseForcedAcceptance"),
    ROW(ko_c_tt_purchase_with_cashback, "PurchaseWithCashback"),
    ROW(ko_c_tt_purchase_phone_authorized, "PurchasePhoneAuthorized"),
    ROW(ko_c_tt_purchase_phone_ordered, "PurchasePhoneOrdered"),
    ROW(ko_c_tt_purchase_mail_ordered, "PurchaseMailOrdered"),
    ROW(ko_c_tt_account_verification, "AccountVerification"),
    ROW(ko_c_tt_giro, "Giro"),
    ROW(ko_c_tt_combined, "Combined"),
    ROW(ko_c_tt_authorize_credit, "AuthorizeCredit"),
    ROW(ko_c_tt_authorize_deposit, "AuthorizeDeposit"),
    ROW(ko_c_tt_reservation, "Reservation"),
    ROW(ko_c_tt_adjust_reservation, "AdjustReservation"),
    ROW(ko_c_tt_cancel_reservation, "CancelReservation"),
    ROW(ko_c_tt_purchase_reservation, "PurchaseReservation"),
    ROW(ko_c_tt_purchase_reservation_phone_authorized, "PurchaseReservationPhoneAuthorized"),
    ROW(ko_c_tt_load_voucher, "LoadVoucher"),
    ROW(ko_c_tt_collect_points, "CollectPoints"),
    ROW(ko_c_tt_funding, "Funding"),
    ROW(ko_c_tt_refunding, "Refunding"),
    ROW(ko_c_tt_load, "Load"),
    ROW(ko_c_tt_unload, "Unload"),
    ROW(ko_c_tt_activate_card, "ActivateCard"),
};
constinit const text_family p_c_zm_transaction_type{{transaction_type_rows}};

// An update that is running has two words, and the difference is whether a reboot belongs to it.
// Code that only wants to know that an update is in progress has to accept both, and code that
// must stay connected needs to tell them apart.
constexpr text_row update_status_rows[] = {
    OURS(ko_c_us_undefined),
    ROW(ko_c_us_up_to_date, "UpToDate"),
    ROW(ko_c_us_running_no_reboot, "RunningNoReboot"),
    ROW(ko_c_us_running_reboot, "RunningReboot"),
};
constinit const text_family p_c_zm_update_status{{update_status_rows}};

// Two of the words have a hyphen, which a constant cannot have: ko_c_vilt_kmp_match goes as
// "KMP-Match". A word made from the constant's name would lack it. The third word is spelled the
// same in brand_bar_brand_rows, where it stands for a brand.
constexpr text_row vas_info_list_type_rows[] = {
    OURS(ko_c_vilt_undefined),
    ROW(ko_c_vilt_kmp_match, "KMP-Match"),
    ROW(ko_c_vilt_kmp_program, "KMP-Program"),
    ROW(ko_c_vilt_twint, "TWINT"),
};
constinit const text_family p_c_zm_vas_info_list_type{{vas_info_list_type_rows}};

// Three pairs are easy to mix up: "AgrDataToECRIndicator" and "DataToECRInd",
// "AgrReqAddVASDataIndicator" and "ReqAddVASDataInd", "AgrResDataToHstIndicator" and
// "ResDataToHstInd". They are separate rows with separate constants, and the long and short
// endings are part of the wire words. Capitals are irregular as well, with "VASPrgID" next to
// "TrxId", so copy the words and do not retype them by a rule.
constexpr text_row vas_info_type_rows[] = {
    OURS(ko_c_vit_undefined),
    ROW(ko_c_vit_alt_id, "AltID"),
    ROW(ko_c_vit_trx_match, "TrxMatch"),
    ROW(ko_c_vit_trx_id, "TrxId"),
    ROW(ko_c_vit_trx_ident_time, "TrxIdentTime"),
    ROW(ko_c_vit_user_alias, "UserAlias"),
    ROW(ko_c_vit_card_alias, "CardAlias"),
    ROW(ko_c_vit_agr_data_to_ecrindicator, "AgrDataToECRIndicator"),
    ROW(ko_c_vit_agr_req_add_vasdata_indicator, "AgrReqAddVASDataIndicator"),
    ROW(ko_c_vit_agr_res_data_to_hst_indicator, "AgrResDataToHstIndicator"),
    ROW(ko_c_vit_amt_vasprg, "AmtVASPrg"),
    ROW(ko_c_vit_vasprg_ctnr, "VASPrgCtnr"),
    ROW(ko_c_vit_vasprg_id, "VASPrgID"),
    ROW(ko_c_vit_vasprg_name, "VASPrgName"),
    ROW(ko_c_vit_vasprg_mtch_id, "VASPrgMtchID"),
    ROW(ko_c_vit_vasspec_id, "VASSpecID"),
    ROW(ko_c_vit_data_to_ecrind, "DataToECRInd"),
    ROW(ko_c_vit_req_add_vasdata_ind, "ReqAddVASDataInd"),
    ROW(ko_c_vit_add_vasdata_com_md, "AddVASDataComMd"),
    ROW(ko_c_vit_res_data_to_hst_ind, "ResDataToHstInd"),
    ROW(ko_c_vit_add_vasdata, "AddVASData"),
    ROW(ko_c_vit_support_ver, "SupportVer"),
};
constinit const text_family p_c_zm_vas_info_type{{vas_info_type_rows}};

// clang-format on

}  // namespace kolt
