/* What the application can ask of a terminal. One request runs at a time; a second is answered with
 * ko_c_rc_request_pending. The library connects, logs in and opens or closes the shift as a request needs it.
 *
 * A request has two forms, and the listeners hear of the completion of both:
 * - The plain form waits for the completion and answers its result code. Its result, `out`, is owned.
 * - The _async form answers ko_c_rc_ok once the request is taken on; success or failure then reaches the listeners
 *   only. When it answers anything else, there is no completion.
 * A function without an _async form is a command: it goes out at once and has no completion.
 *
 * ko_c_rc_api_function_disallowed means that a guide which the function needs is not in the settings, or that the
 * terminal does not offer the function. A disposed terminal is refused. A ko_bool left undefined is not sent.
 *
 * A request or command whose message would be longer than 32767 bytes is refused; nothing of it is sent, and the
 * connection stays. Where the terminal object's properties make it so long, the refusal may come as the completion.
 *
 * The comments below speak of the payment terminal. A gateway needs no guide. It completes connect, login, logout,
 * activate and deactivate at once and sends nothing for them, answers a disconnect with `disconnected` alone, and
 * offers only this; all else, every command included, is ko_c_rc_api_function_disallowed:
 *
 *   Merivo  transaction and transaction2: purchase, pre-authorization, reservation and credit, by the transaction
 *           data's merivo_alias or else its zarn_trx_ref_num; finalize purchase, purchase reservation and cancel
 *           reservation, by its zarn_trx_ref_num. Each needs an amount that is whole in the currency's minor units.
 *           commit, commit_amount without an amount, rollback: for a purchase, a credit, a finalize purchase or a
 *           purchase reservation, unless auto_commit is set, when the transaction itself completes after the capture.
 *           request_alias, balance.
 *   Nubrel  transaction and transaction2: credit, by the transaction data's omnichannel_payment_id and
 *           omnichannel_merchant_id, with an amount of at most two decimals. It is final without a commit.
 *
 * Once a gateway has accepted, the request succeeds; what of the response cannot be read or built is left out.
 *
 * With gateways beside the terminal, each of them runs one request at a time. A transaction goes where its data says
 * (the README has the table); commit and rollback follow the last that was taken on, and are
 * ko_c_rc_api_function_disallowed before the first. While a payment waits for its commit, a transaction for another
 * peer is answered with ko_c_rc_request_pending; without auto_commit, the terminal and Merivo do not run one at the
 * same time either. request_alias goes to Merivo, balance to all, and all else to the terminal. */
#ifndef KOLTAPI_TERMINAL_REQUESTS_H
#define KOLTAPI_TERMINAL_REQUESTS_H

#include "types.h"

/* The connection and the shift. */

/* Opens the connection and completes as soon as the line is up; the first request that needs a login makes it. */
KO_API int32_t ko_terminal_connect(ko_terminal* self);
KO_API int32_t ko_terminal_connect_async(ko_terminal* self);
/* Begins to close the connection, which `disconnected` reports; neither form waits. A running request completes with
 * ko_c_rc_api_cancel_ecr. */
KO_API int32_t ko_terminal_disconnect(ko_terminal* self);
KO_API int32_t ko_terminal_disconnect_async(ko_terminal* self);
/* Logs in with the settings, the POS id and the print options. */
KO_API int32_t ko_terminal_login(ko_terminal* self);
KO_API int32_t ko_terminal_login_async(ko_terminal* self);
/* Logs out. */
KO_API int32_t ko_terminal_logout(ko_terminal* self);
KO_API int32_t ko_terminal_logout_async(ko_terminal* self);
/* Opens the shift. */
KO_API int32_t ko_terminal_activate(ko_terminal* self, ko_activate_response** out);
KO_API int32_t ko_terminal_activate_async(ko_terminal* self);
/* Closes the shift. */
KO_API int32_t ko_terminal_deactivate(ko_terminal* self, ko_deactivate_response** out);
KO_API int32_t ko_terminal_deactivate_async(ko_terminal* self);

/* Payments. */

/* Runs a transaction of a ko_c_tt_* type, with the terminal object's user id, merchant options, customer data and
 * transaction data. The amount may be null. Every type but purchase, credit and reversal needs its guide. Without the
 * setting auto_commit, an approved transaction waits for a commit or a rollback, unless the terminal offers neither, or
 * commits by itself and offers no commit.
 *
 * A commit names no payment. So until every listener has heard of an approval that waits for one, no other payment that
 * may wait for one is taken on (ko_c_rc_request_pending), even if the first has lapsed, and not from that approval's
 * own callbacks either. A later callback can start it, and so can the caller of the plain form.
 *
 * With auto_commit and a terminal that cannot commit by itself, the library sends the commit. The plain form returns
 * before that is answered: a failure of the commit reaches the listeners only (`commit_completed`), and a request right
 * behind may get ko_c_rc_request_pending.
 *
 * Once the money has moved for good, print data or a signature that cannot be read is left out of the response. */
KO_API int32_t ko_terminal_transaction(ko_terminal* self, int32_t type, ko_amount* amount,
                                       ko_transaction_response** out);
KO_API int32_t ko_terminal_transaction_async(ko_terminal* self, int32_t type, ko_amount* amount);
/* As ko_terminal_transaction, but everything comes from the request and nothing from the terminal object. */
KO_API int32_t ko_terminal_transaction2(ko_terminal* self, int32_t type, ko_transaction_request* request,
                                        ko_transaction_response** out);
KO_API int32_t ko_terminal_transaction2_async(ko_terminal* self, int32_t type, ko_transaction_request* request);
/* As ko_terminal_transaction, with a tip; neither amount may be null. Needs ko_c_guide_gastro. */
KO_API int32_t ko_terminal_transaction_tip(ko_terminal* self, int32_t type, ko_amount* amount, ko_amount* tip,
                                           ko_transaction_response** out);
KO_API int32_t ko_terminal_transaction_tip_async(ko_terminal* self, int32_t type, ko_amount* amount, ko_amount* tip);
/* As ko_terminal_transaction, with cash paid out; neither amount may be null. Needs ko_c_guide_advanced_retail. */
KO_API int32_t ko_terminal_transaction_cashback(ko_terminal* self, int32_t type, ko_amount* amount, ko_amount* cashback,
                                                ko_transaction_response** out);
KO_API int32_t ko_terminal_transaction_cashback_async(ko_terminal* self, int32_t type, ko_amount* amount,
                                                      ko_amount* cashback);
/* Makes the approved transaction final. Its print data reaches the listeners only. */
KO_API int32_t ko_terminal_commit(ko_terminal* self);
KO_API int32_t ko_terminal_commit_async(ko_terminal* self);
/* Commits with a final amount, which may be null. A terminal that commits by itself cannot take one:
 * ko_c_rc_api_function_disallowed. The print data may be null. */
KO_API int32_t ko_terminal_commit_amount(ko_terminal* self, ko_amount* amount, ko_print_data** out);
KO_API int32_t ko_terminal_commit_amount_async(ko_terminal* self, ko_amount* amount);
/* Takes back the approved transaction that waits for its commit. The print data may be null. */
KO_API int32_t ko_terminal_rollback(ko_terminal* self, ko_print_data** out);
KO_API int32_t ko_terminal_rollback_async(ko_terminal* self);
/* Asks the terminal to abandon the running request. Only that request's completion tells whether it did: a payment may
 * still be approved. While the transaction that was taken on last runs at a gateway, it is
 * ko_c_rc_api_function_disallowed; but without auto_commit it reaches a terminal's payment beside a Nubrel refund. */
KO_API int32_t ko_terminal_cancel(ko_terminal* self);
/* As ko_terminal_cancel, optionally without a message to the cardholder or keeping the card in the reader. Needs
 * ko_c_guide_petrol, ko_c_guide_unattended or ko_c_guide_advanced_retail. */
KO_API int32_t ko_terminal_cancel2(ko_terminal* self, ko_bool silent, ko_bool retain_card);
/* Puts off the time-out of the transaction that waits for its commit. Not while a request runs. Needs
 * ko_c_guide_unattended. ko_c_rc_zarml_wrong_state when none waits. */
KO_API int32_t ko_terminal_hold_commit(ko_terminal* self);
/* Changes the amount of the running transaction. Needs ko_c_guide_unattended or ko_c_guide_value_added_services.
 * ko_c_rc_zarml_wrong_state unless the terminal has the transaction, as it has not during the login, the opening of the
 * shift or a pause for a busy terminal. Only the response tells which amount was charged. An adjusted transaction is
 * never sent again: if the terminal answers "busy" or "wrong state", it ends with that. */
KO_API int32_t ko_terminal_amt_adjustment(ko_terminal* self, ko_amount* amount);
/* The same with a discount, a list of ko_loyalty_coupon and a list of ko_loyalty_information; each may be null. */
KO_API int32_t ko_terminal_amt_adjustment_2(ko_terminal* self, ko_amount* amount, ko_amount_discount* discount,
                                            ko_list* coupons, ko_list* loyalty_information);
/* Changes the language that the terminal shows during the running request. */
KO_API int32_t ko_terminal_change_language_for_request(ko_terminal* self, ko_string* language);
/* Reads the card ahead of a transaction. The amount may be null. Needs ko_c_guide_petrol, ko_c_guide_unattended or
 * ko_c_guide_advanced_retail. */
KO_API int32_t ko_terminal_init_transaction(ko_terminal* self, ko_bool display_amount, ko_amount* amount,
                                            ko_card_data** out);
KO_API int32_t ko_terminal_init_transaction_async(ko_terminal* self, ko_bool display_amount, ko_amount* amount);
/* The same with a ko_c_fh_* that tells the terminal what is to follow. */
KO_API int32_t ko_terminal_init_transaction2(ko_terminal* self, ko_bool display_amount, ko_amount* amount,
                                             int32_t function_hint, ko_card_data** out);
KO_API int32_t ko_terminal_init_transaction2_async(ko_terminal* self, ko_bool display_amount, ko_amount* amount,
                                                   int32_t function_hint);
/* Shows a dialog while it waits for the card. The amount may be null. Needs ko_c_guide_petrol. */
KO_API int32_t ko_terminal_init_transaction_with_dialog(ko_terminal* self, ko_amount* amount, int32_t function_hint,
                                                        ko_show_dialog_request* dialog,
                                                        ko_init_transaction_response** out);
KO_API int32_t ko_terminal_init_transaction_with_dialog_async(ko_terminal* self, ko_amount* amount,
                                                              int32_t function_hint, ko_show_dialog_request* dialog);
/* Asks for the balance of the cardholder's account. Needs ko_c_guide_advanced_retail or ko_c_guide_banking. */
KO_API int32_t ko_terminal_balance_inquiry(ko_terminal* self, ko_balance_inquiry_response** out);
KO_API int32_t ko_terminal_balance_inquiry_async(ko_terminal* self);
/* Identifies the cardholder by the card. Needs ko_c_guide_banking. */
KO_API int32_t ko_terminal_client_identification(ko_terminal* self, ko_client_identification_response** out);
KO_API int32_t ko_terminal_client_identification_async(ko_terminal* self);
/* Asks the Merivo gateway for an alias id of the card of the transaction with that Zarn reference; a payment terminal
 * does not offer this. */
KO_API int32_t ko_terminal_request_alias(ko_terminal* self, ko_string* reference, ko_string** out);
KO_API int32_t ko_terminal_request_alias_async(ko_terminal* self, ko_string* reference);

/* Reports and receipts. */

/* Ends the day: the terminal settles its transactions and reports its counters. Closes the shift first.
 *
 * With gateways beside the terminal, all are asked and their answers merged. It succeeds if one of them does, so read
 * the response's partial exceptions; else it fails as the terminal's did. There, no listener hears of the plain form.
 */
KO_API int32_t ko_terminal_balance(ko_terminal* self, ko_balance_response** out);
KO_API int32_t ko_terminal_balance_async(ko_terminal* self);
/* Has the terminal reconcile its transactions with the acquirers and report its counters. Closes the shift first. */
KO_API int32_t ko_terminal_reconciliation(ko_terminal* self, ko_reconciliation_response** out);
KO_API int32_t ko_terminal_reconciliation_async(ko_terminal* self);
/* Reads the counters of a ko_c_cntt_* type. */
KO_API int32_t ko_terminal_counter_request(ko_terminal* self, int32_t type, ko_counters** out);
KO_API int32_t ko_terminal_counter_request_async(ko_terminal* self, int32_t type);
/* Fetches receipts again; `type` is a ko_c_rrt_*. */
KO_API int32_t ko_terminal_receipt_request(ko_terminal* self, int32_t type, ko_receipt_request_response** out);
KO_API int32_t ko_terminal_receipt_request_async(ko_terminal* self, int32_t type);
/* Asks the terminal about its last transaction, for instance after the line was lost. */
KO_API int32_t ko_terminal_transaction_info_request(ko_terminal* self, ko_transaction_info_request_response** out);
KO_API int32_t ko_terminal_transaction_info_request_async(ko_terminal* self);
/* Fetches a receipt with the rates of currency conversion. */
KO_API int32_t ko_terminal_dcc_rates(ko_terminal* self, ko_print_data** out);
KO_API int32_t ko_terminal_dcc_rates_async(ko_terminal* self);

/* Administration. */

/* Fetches the card brands, which ko_terminal_get_brands then has. */
KO_API int32_t ko_terminal_application_information(ko_terminal* self);
KO_API int32_t ko_terminal_application_information_async(ko_terminal* self);
/* Asks for the terminal's components and their versions. */
KO_API int32_t ko_terminal_hardware_information(ko_terminal* self, ko_hardware_information_response** out);
KO_API int32_t ko_terminal_hardware_information_async(ko_terminal* self);
/* Sends the ECR data and asks for the terminal's system information. */
KO_API int32_t ko_terminal_system_information(ko_terminal* self, ko_system_information_response** out);
KO_API int32_t ko_terminal_system_information_async(ko_terminal* self);
/* Changes settings of the terminal itself: a map from ko_integer (ko_c_st_*) to ko_string. */
KO_API int32_t ko_terminal_change_settings(ko_terminal* self, ko_map* settings);
KO_API int32_t ko_terminal_change_settings_async(ko_terminal* self, ko_map* settings);
/* Has the terminal fetch its configuration anew. The print data may be null. */
KO_API int32_t ko_terminal_reconfig(ko_terminal* self, ko_print_data** out);
KO_API int32_t ko_terminal_reconfig_async(ko_terminal* self);
/* Has the terminal look for new software and install it; the result is a ko_c_us_*. */
KO_API int32_t ko_terminal_software_update(ko_terminal* self, int32_t* out);
KO_API int32_t ko_terminal_software_update_async(ko_terminal* self);
/* Restarts the terminal, which ends the connection. */
KO_API int32_t ko_terminal_reboot(ko_terminal* self);
KO_API int32_t ko_terminal_reboot_async(ko_terminal* self);
/* Starts maintenance of a ko_c_mt_* type. Fails with ko_c_rc_api_disabled_feature without ko_c_guide_remote. */
KO_API int32_t ko_terminal_device_maintenance(ko_terminal* self, int32_t type);
KO_API int32_t ko_terminal_device_maintenance_async(ko_terminal* self, int32_t type);
/* Asks for a picture of the display, which the listeners get. Not while a request runs. Needs ko_c_guide_remote. */
KO_API int32_t ko_terminal_screenshot(ko_terminal* self);

/* Unattended terminals. All of these need ko_c_guide_unattended. */

/* Opens the card reader's shutter. */
KO_API int32_t ko_terminal_open_reader(ko_terminal* self);
KO_API int32_t ko_terminal_open_reader_async(ko_terminal* self);
/* Closes the card reader's shutter. */
KO_API int32_t ko_terminal_close_reader(ko_terminal* self);
KO_API int32_t ko_terminal_close_reader_async(ko_terminal* self);
/* Gives back the card that is in the reader. */
KO_API int32_t ko_terminal_eject_card(ko_terminal* self);
KO_API int32_t ko_terminal_eject_card_async(ko_terminal* self);
/* Lets the terminal do its own maintenance until the window is closed. */
KO_API int32_t ko_terminal_open_maintenance_window(ko_terminal* self);
KO_API int32_t ko_terminal_open_maintenance_window_async(ko_terminal* self);
/* Ends the time for the terminal's own maintenance. */
KO_API int32_t ko_terminal_close_maintenance_window(ko_terminal* self);
KO_API int32_t ko_terminal_close_maintenance_window_async(ko_terminal* self);
/* Shows the service menu on the terminal. */
KO_API int32_t ko_terminal_activate_service_menu(ko_terminal* self);
KO_API int32_t ko_terminal_activate_service_menu_async(ko_terminal* self);

/* Dialog mode, in which the cash register drives display, printer and card reader. All of these need ko_c_guide_dialog.
 * A request that needs dialog mode opens it, and most others close it. */

/* Enters dialog mode; ko_c_rc_zarml_wrong_state when it is open already. */
KO_API int32_t ko_terminal_open_dialog_mode(ko_terminal* self);
KO_API int32_t ko_terminal_open_dialog_mode_async(ko_terminal* self);
/* The same, optionally without showing it to the cardholder. */
KO_API int32_t ko_terminal_open_dialog_mode2(ko_terminal* self, ko_bool silent);
KO_API int32_t ko_terminal_open_dialog_mode2_async(ko_terminal* self, ko_bool silent);
/* Leaves dialog mode. */
KO_API int32_t ko_terminal_close_dialog_mode(ko_terminal* self);
KO_API int32_t ko_terminal_close_dialog_mode_async(ko_terminal* self);
/* Shows a dialog and waits for the cardholder's answer. */
KO_API int32_t ko_terminal_show_dialog(ko_terminal* self, ko_show_dialog_request* dialog,
                                       ko_show_dialog_response** out);
KO_API int32_t ko_terminal_show_dialog_async(ko_terminal* self, ko_show_dialog_request* dialog);
/* Has the cardholder sign on the display. */
KO_API int32_t ko_terminal_show_signature_capture(ko_terminal* self, ko_show_signature_capture_request* request,
                                                  ko_show_signature_capture_response** out);
KO_API int32_t ko_terminal_show_signature_capture_async(ko_terminal* self, ko_show_signature_capture_request* request);
/* Prints a text on the terminal's printer. */
KO_API int32_t ko_terminal_print_on_terminal(ko_terminal* self, ko_string* text);
KO_API int32_t ko_terminal_print_on_terminal_async(ko_terminal* self, ko_string* text);
/* Sends a list of ko_command_request to the card; the result is a list of ko_command_response. */
KO_API int32_t ko_terminal_send_card_command(ko_terminal* self, ko_list* commands, ko_list** out);
KO_API int32_t ko_terminal_send_card_command_async(ko_terminal* self, ko_list* commands);

/* Value-added services. All of these need ko_c_guide_value_added_services. */

/* Runs a ko_c_lft_* function on a loyalty card. An undefined function or `retain_card` is refused. */
KO_API int32_t ko_terminal_loyalty_data(ko_terminal* self, int32_t function_type, ko_string* data_type, ko_string* data,
                                        ko_bool retain_card, ko_card_data** out);
KO_API int32_t ko_terminal_loyalty_data_async(ko_terminal* self, int32_t function_type, ko_string* data_type,
                                              ko_string* data, ko_bool retain_card);
/* Begins a checkout, during which the listeners get `vas_info`. */
KO_API int32_t ko_terminal_start_checkout(ko_terminal* self);
KO_API int32_t ko_terminal_start_checkout_async(ko_terminal* self);
/* Ends the checkout and fetches what the terminal has gathered. */
KO_API int32_t ko_terminal_finish_checkout(ko_terminal* self, ko_vas_checkout_information** out);
KO_API int32_t ko_terminal_finish_checkout_async(ko_terminal* self);
/* Hands the terminal a list of ko_loyalty_item; the result is its own list of them. */
KO_API int32_t ko_terminal_provide_loyalty_basket(ko_terminal* self, ko_list* basket, ko_list** out);
KO_API int32_t ko_terminal_provide_loyalty_basket_async(ko_terminal* self, ko_list* basket);
/* Tells the terminal what became of its information. A result without information lists is refused. */
KO_API int32_t ko_terminal_provide_vas_result(ko_terminal* self, ko_vas_result* result, ko_vas_result** out);
KO_API int32_t ko_terminal_provide_vas_result_async(ko_terminal* self, ko_vas_result* result);
/* Fetches the top-ups on offer, as a list of ko_mobile_topup_value. */
KO_API int32_t ko_terminal_mobile_topup_issuer_info(ko_terminal* self, ko_list** out);
KO_API int32_t ko_terminal_mobile_topup_issuer_info_async(ko_terminal* self);
/* Sells or reverses (ko_c_mtt_*) a top-up of one amount from an issuer; it is committed as a transaction is. */
KO_API int32_t ko_terminal_mobile_topup(ko_terminal* self, int32_t type, ko_string* issuer_name, ko_amount* amount,
                                        ko_mobile_topup_data** out);
KO_API int32_t ko_terminal_mobile_topup_async(ko_terminal* self, int32_t type, ko_string* issuer_name,
                                              ko_amount* amount);
/* The same with a whole top-up value. */
KO_API int32_t ko_terminal_mobile_topup2(ko_terminal* self, int32_t type, ko_mobile_topup_value* value,
                                         ko_mobile_topup_data** out);
KO_API int32_t ko_terminal_mobile_topup2_async(ko_terminal* self, int32_t type, ko_mobile_topup_value* value);
/* Checks with the card whether the cardholder has reached an age. */
KO_API int32_t ko_terminal_age_check(ko_terminal* self, ko_integer* reference_age, ko_transaction_information** out);
KO_API int32_t ko_terminal_age_check_async(ko_terminal* self, ko_integer* reference_age);
/* Sends data to an application that runs on the terminal. Not while a request runs. */
KO_API int32_t ko_terminal_third_party_app_data(ko_terminal* self, ko_third_party_app_payload* payload);

#endif
