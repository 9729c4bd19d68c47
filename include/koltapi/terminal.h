/* The terminal object: the application's end of a payment terminal, a gateway, or a terminal with gateways beside it.
 * Its requests are in terminal_requests.h.
 * After ko_terminal_dispose every function refuses it, but for those that say otherwise.
 *
 * A terminal object has threads of its own. Dispose every one before the process ends or unloads the library. A forked
 * child has none of those threads and shares the parent's connection: it must neither use, dispose nor release its
 * parent's terminal objects. */
#ifndef KOLTAPI_TERMINAL_H
#define KOLTAPI_TERMINAL_H

#include "logger.h"
#include "receipt_formatter.h"
#include "terminal_features.h"
#include "terminal_listener.h"
#include "terminal_settings.h"
#include "types.h"

/* Creates a terminal object with a copy of the settings; nothing is connected yet. Settings that lack the terminal id
 * or address for their connection mode are refused, and so are ko_c_cm_gateway without a gateway, a gateway's URL that
 * is not "https://host[:port][/path]", and credentials with a line break. Owned; dispose it before it is released. */
KO_API int32_t ko_terminal_create(ko_terminal** out, ko_terminal_settings* settings);
/* Ends the connection and the terminal's threads; a waiting request answers ko_c_rc_api_connection_lost_terminal. Once
 * it has returned, no further listener callback begins. It waits for the callbacks that are running or due, unless it
 * is called from a callback itself: then it waits for nothing. The object must still be released. */
KO_API int32_t ko_terminal_dispose(ko_terminal* self);
/* The library's version, "major.minor.patch-build". Not to be freed. */
KO_API const char* ko_terminal_get_kolt_api_version(void);

/* Listeners and the log. These work on a disposed terminal too. */

/* Adds a listener after those already there; the terminal keeps it until it is removed or the terminal disposed. */
KO_API int32_t ko_terminal_add_listener(ko_terminal* self, ko_terminal_listener* listener);
/* Removes a listener, also from inside a callback; one that is not registered is refused. */
KO_API int32_t ko_terminal_remove_listener(ko_terminal* self, ko_terminal_listener* listener);
/* Hands this terminal's records to `publish`, one at a time; null restores the global logger. */
KO_API int32_t ko_terminal_set_custom_logger(ko_terminal* self, ko_log_publish publish, void* context);

/* What requests are built from. Objects are shared, not copied: a setter keeps the very object, and a getter hands out
 * the terminal's own, as an owned reference. Change such an object only while no request runs. Null is refused unless
 * the comment says otherwise. */

/* The read-only copy of the settings, with auto_commit decided. */
KO_API int32_t ko_terminal_get_settings(ko_terminal* self, ko_terminal_settings** out);
/* The cash register's id, sent with the login; "0" at first. */
KO_API int32_t ko_terminal_get_pos_id(ko_terminal* self, ko_string** out);
KO_API int32_t ko_terminal_set_pos_id(ko_terminal* self, ko_string* value);
/* The cashier's id, sent with transactions; 0 at first. */
KO_API int32_t ko_terminal_get_user_id(ko_terminal* self, int32_t* out);
KO_API int32_t ko_terminal_set_user_id(ko_terminal* self, int32_t value);
/* A list of ko_ecr_info, sent with the system information; at first one for the library and one for the system. */
KO_API int32_t ko_terminal_get_ecr_data(ko_terminal* self, ko_list** out);
KO_API int32_t ko_terminal_set_ecr_data(ko_terminal* self, ko_list* value);
/* Appends to that list, and removes the first earlier entry of the same type. Safe beside other such calls and beside
 * a running request of this terminal, but not while anything else uses the list. */
KO_API int32_t ko_terminal_add_ecr_data(ko_terminal* self, ko_ecr_info* info);
/* A list of ko_print_option, sent with the login; at first normal receipts, 40 wide, for merchant and cardholder. A
 * gateway's receipts take their width from it, and need one option for each of the two. */
KO_API int32_t ko_terminal_get_print_options(ko_terminal* self, ko_list** out);
KO_API int32_t ko_terminal_set_print_options(ko_terminal* self, ko_list* value);
/* A set of ko_c_tpa_*, sent with the login under ko_c_guide_value_added_services; none at first. */
KO_API int32_t ko_terminal_get_allowed_third_party_apps(ko_terminal* self, int32_t* out);
KO_API int32_t ko_terminal_set_allowed_third_party_apps(ko_terminal* self, int32_t value);
/* A list of ko_merchant_option, sent with transactions; empty at first. */
KO_API int32_t ko_terminal_get_merchant_options(ko_terminal* self, ko_list** out);
KO_API int32_t ko_terminal_set_merchant_options(ko_terminal* self, ko_list* value);
/* A map from ko_integer (ko_c_cdt_*) to ko_string, sent with transactions; empty at first. */
KO_API int32_t ko_terminal_get_customer_data(ko_terminal* self, ko_map** out);
KO_API int32_t ko_terminal_set_customer_data(ko_terminal* self, ko_map* value);
/* Further data for transactions, such as the reference of one to reverse; empty at first. May be null. It stays set for
 * every later transaction: A merivo_alias LEFT HERE CHARGES THAT CARD FOR THE NEXT CUSTOMER. Set null afterwards, or
 * use ko_terminal_transaction2. */
KO_API int32_t ko_terminal_get_transaction_data(ko_terminal* self, ko_transaction_data** out);
KO_API int32_t ko_terminal_set_transaction_data(ko_terminal* self, ko_transaction_data* value);
/* What turns the receipt items of the terminal's answers into receipts; a gateway's have a layout of their own. May be
 * null, as it is at first. */
KO_API int32_t ko_terminal_get_receipt_formatter(ko_terminal* self, ko_receipt_formatter** out);
KO_API int32_t ko_terminal_set_receipt_formatter(ko_terminal* self, ko_receipt_formatter* value);

/* What the terminal last reported; nothing is sent to ask. Objects are owned, and null until there is a report. A
 * gateway reports nothing: alone, it stays disconnected and without features. */

/* The id that the terminal gave for itself; with Merivo alone, the setting merivo_terminal_id. */
KO_API int32_t ko_terminal_get_terminal_id(ko_terminal* self, ko_string** out);
/* A snapshot, which later changes do not touch; `terminal_status_changed` tells when there is a new one. */
KO_API int32_t ko_terminal_get_terminal_status(ko_terminal* self, ko_terminal_status** out);
/* A list of ko_brand, after ko_terminal_application_information or a login with the setting fetch_brands. */
KO_API int32_t ko_terminal_get_brands(ko_terminal* self, ko_list** out);
/* The terminal's language and receipt header. */
KO_API int32_t ko_terminal_get_config_data(ko_terminal* self, ko_config_data** out);
/* The languages that the terminal can show, as a list of ko_string. */
KO_API int32_t ko_terminal_get_supported_languages(ko_terminal* self, ko_list** out);
/* The sequence counter of the last activation; 0 before the first. */
KO_API int32_t ko_terminal_get_act_seq_counter(ko_terminal* self, uint32_t* out);
/* Whether the features are known, as they are from the first login on; only then is `features`, unless null, filled. */
KO_API int32_t ko_terminal_get_features(ko_terminal* self, ko_terminal_features* features, ko_bool* known);

/* Questions that are answered with false until the terminal has told. These work on a disposed terminal too. */

/* Whether the terminal offers currency conversion and the setting dcc allows it. */
KO_API int32_t ko_terminal_can_dcc(ko_terminal* self, ko_bool* out);
/* Whether the terminal makes receipts for declined transactions. */
KO_API int32_t ko_terminal_can_declined_receipts(ko_terminal* self, ko_bool* out);
/* Whether the terminal lets the cash register choose among several accounts. */
KO_API int32_t ko_terminal_can_multi_account_selection(ko_terminal* self, ko_bool* out);
/* Whether the last status announced new software; see ko_terminal_software_update. */
KO_API int32_t ko_terminal_has_sw_update(ko_terminal* self, ko_bool* out);

/* What a cardholder can be asked to enter. These work on a disposed terminal too. */

enum ko_c_item_textcode {
  ko_c_itc_mileage = 100,
  ko_c_itc_car_number = 101,
  ko_c_itc_driver_code = 102,
  ko_c_itc_fleet_id = 103,
  ko_c_itc_additional_information = 104,
  ko_c_itc_employee_number = 105,
  ko_c_itc_cost_center = 106,
  ko_c_itc_project_number = 107,
  ko_c_itc_license_plate = 108,
  ko_c_itc_reference_number = 109
};

/* The prompt number, 1 to 10, of a ko_c_itc_*; 0 for any other number. */
KO_API int32_t ko_terminal_get_item_textcode(ko_terminal* self, int32_t textcode, int32_t* out);
/* The English text of a prompt number; empty for any other number. Not to be freed. */
KO_API int32_t ko_terminal_get_item_textcode_description(ko_terminal* self, int32_t prompt, const char** out);

/* Turns a transaction reference "kind:acquirer:4:reference", with a reference of 17 to 27 characters, into format 1,
 * which lacks the first 16 of them. Any other text comes back itself, but one with five or more colons is refused.
 * Owned. */
KO_API int32_t ko_terminal_convert_zarn_trans_ref_to_legacy(ko_string* reference, ko_string** out);

#endif
