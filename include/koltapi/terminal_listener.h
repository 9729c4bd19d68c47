/* Listeners hear of every completed request, synchronous ones included, and of what the terminal says by itself.
 *
 * Callbacks run on one of the library's threads, or on a thread that is calling the library, even before that call has
 * returned. For one terminal object they run one at a time, in the order of the events, and for each event in the order
 * in which the listeners were added. The time that a callback takes never counts against the terminal's time limits,
 * but nothing else is told meanwhile, so return soon. The terminal's answers may lie unread until no callback is due,
 * so a callback must not repeat a refused request, or chain requests, without end: one that asks again at every
 * ko_c_rc_request_pending keeps the automatic commit from ever completing.
 *
 * A callback holds no lock of the library. It may call asynchronous functions, commands, getters and setters,
 * ko_terminal_disconnect and ko_terminal_dispose, of its own terminal object or of another. A synchronous request from
 * a callback is refused with ko_c_rc_zarml_wrong_state.
 *
 * Whatever a callback receives is borrowed until it returns; ko_object_retain keeps an object for longer. The caller of
 * a synchronous request gets the very same response, once the listeners have heard of the completion. So a callback
 * must not wait for a thread that is in a synchronous call. */
#ifndef KOLTAPI_TERMINAL_LISTENER_H
#define KOLTAPI_TERMINAL_LISTENER_H

#include "base.h"
#include "types.h"

typedef struct ko_terminal_listener ko_terminal_listener;

/* With ko_c_rc_ok there is no error; with any other code there is no response. */
typedef struct ko_request_completed_event {
  ko_terminal* terminal;
  int32_t result_code;  /* ko_c_rc_* */
  int32_t request_kind; /* ko_c_rk_* */
  ko_kolt_error* error; /* also null when a connect has failed */
} ko_request_completed_event;

/* Start from a zeroed record and fill in what you need: a null callback is skipped. `X_completed` is called when a
 * request of the kind ko_c_rk_X has completed, for better or worse. */
typedef struct ko_terminal_listener_record {
  void (*connect_completed)(const ko_request_completed_event* event, void* user);
  void (*activate_completed)(const ko_request_completed_event* event, ko_activate_response* response, void* user);
  void (*application_information_completed)(const ko_request_completed_event* event, void* user);
  void (*balance_completed)(const ko_request_completed_event* event, ko_balance_response* response, void* user);
  void (*change_settings_completed)(const ko_request_completed_event* event, void* user);
  /* The print data is null when the answer had none, here and for reconfig and rollback. */
  void (*commit_completed)(const ko_request_completed_event* event, ko_print_data* response, void* user);
  void (*counter_request_completed)(const ko_request_completed_event* event, ko_counters* response, void* user);
  void (*deactivate_completed)(const ko_request_completed_event* event, ko_deactivate_response* response, void* user);
  void (*dcc_rates_completed)(const ko_request_completed_event* event, ko_print_data* response, void* user);
  void (*hardware_information_completed)(const ko_request_completed_event* event,
                                         ko_hardware_information_response* response, void* user);
  void (*init_transaction_completed)(const ko_request_completed_event* event, ko_card_data* response, void* user);
  void (*init_transaction_with_dialog_completed)(const ko_request_completed_event* event,
                                                 ko_init_transaction_response* response, void* user);
  void (*client_identification_completed)(const ko_request_completed_event* event,
                                          ko_client_identification_response* response, void* user);
  void (*login_completed)(const ko_request_completed_event* event, void* user);
  void (*logout_completed)(const ko_request_completed_event* event, void* user);
  void (*reboot_completed)(const ko_request_completed_event* event, void* user);
  void (*reconciliation_completed)(const ko_request_completed_event* event, ko_reconciliation_response* response,
                                   void* user);
  void (*receipt_request_completed)(const ko_request_completed_event* event, ko_receipt_request_response* response,
                                    void* user);
  void (*transaction_info_request_completed)(const ko_request_completed_event* event,
                                             ko_transaction_info_request_response* response, void* user);
  void (*reconfig_completed)(const ko_request_completed_event* event, ko_print_data* response, void* user);
  void (*rollback_completed)(const ko_request_completed_event* event, ko_print_data* response, void* user);
  /* `response` is a ko_c_us_*. */
  void (*software_update_completed)(const ko_request_completed_event* event, ko_integer* response, void* user);
  void (*system_information_completed)(const ko_request_completed_event* event,
                                       ko_system_information_response* response, void* user);
  void (*transaction_completed)(const ko_request_completed_event* event, ko_transaction_response* response, void* user);

  /* Read the new status with ko_terminal_get_terminal_status. */
  void (*terminal_status_changed)(ko_terminal* terminal, void* user);
  /* The connection has ended; `result_code` tells why. */
  void (*disconnected)(ko_terminal* terminal, int32_t result_code, void* user);
  /* The terminal has value-added-service information for the checkout. */
  void (*vas_info)(ko_terminal* terminal, ko_vas_checkout_information* information, void* user);
  /* The outcome of a transaction whose authorisation was deferred. */
  void (*deferred_auth)(ko_terminal* terminal, ko_transaction_response* response, void* user);
  /* A key was pressed on the terminal. */
  void (*key_pressed)(ko_terminal* terminal, ko_integer* key, void* user);
  /* Never called. */
  void (*reserved)(void);
  /* The picture that ko_terminal_screenshot asked for. */
  void (*screenshot)(ko_terminal* terminal, ko_screenshot_information* information, void* user);
  /* Data from an application that runs on the terminal. */
  void (*third_party_app_data)(ko_terminal* terminal, ko_third_party_app_payload* payload, void* user);
  /* An error outside any request; ko_c_rc_trx_commit_timeout when a transaction was not committed in time. */
  void (*error_notification)(ko_terminal* terminal, ko_kolt_error* error, void* user);

  void (*close_reader_completed)(const ko_request_completed_event* event, void* user);
  void (*open_reader_completed)(const ko_request_completed_event* event, void* user);
  void (*eject_card_completed)(const ko_request_completed_event* event, void* user);
  void (*open_maintenance_window_completed)(const ko_request_completed_event* event, void* user);
  void (*close_maintenance_window_completed)(const ko_request_completed_event* event, void* user);
  void (*activate_service_menu_completed)(const ko_request_completed_event* event, void* user);
  void (*open_dialog_mode_completed)(const ko_request_completed_event* event, void* user);
  void (*close_dialog_mode_completed)(const ko_request_completed_event* event, void* user);
  void (*show_signature_capture_completed)(const ko_request_completed_event* event,
                                           ko_show_signature_capture_response* response, void* user);
  void (*show_dialog_completed)(const ko_request_completed_event* event, ko_show_dialog_response* response, void* user);
  void (*print_on_terminal_completed)(const ko_request_completed_event* event, void* user);
  /* A list of ko_command_response. */
  void (*send_card_command_completed)(const ko_request_completed_event* event, ko_list* response, void* user);
  void (*balance_inquiry_completed)(const ko_request_completed_event* event, ko_balance_inquiry_response* response,
                                    void* user);
  void (*loyalty_data_completed)(const ko_request_completed_event* event, ko_card_data* response, void* user);
  void (*start_checkout_completed)(const ko_request_completed_event* event, void* user);
  void (*finish_checkout_completed)(const ko_request_completed_event* event, ko_vas_checkout_information* response,
                                    void* user);
  /* A list of ko_loyalty_item. */
  void (*provide_loyalty_basket_completed)(const ko_request_completed_event* event, ko_list* response, void* user);
  void (*provide_vas_result_completed)(const ko_request_completed_event* event, ko_vas_result* response, void* user);
  /* A list of ko_mobile_topup_value. */
  void (*mobile_topup_issuer_info_completed)(const ko_request_completed_event* event, ko_list* response, void* user);
  void (*mobile_topup_completed)(const ko_request_completed_event* event, ko_mobile_topup_data* response, void* user);
  /* The alias id. */
  void (*request_alias_completed)(const ko_request_completed_event* event, ko_string* response, void* user);
  void (*device_maintenance_completed)(const ko_request_completed_event* event, void* user);
  void (*age_check_completed)(const ko_request_completed_event* event, ko_transaction_information* response,
                              void* user);

  /* Every completion, after the callback of its kind and with the same response. */
  void (*request_completed)(const ko_request_completed_event* event, ko_object* response, void* user);
  /* Before the callback of its kind, when a successful activate, balance, balance inquiry, commit, DCC rates,
   * deactivate, receipt, reconciliation, reconfig, rollback or transaction request has brought print data. */
  void (*print_receipts)(const ko_request_completed_event* event, ko_print_data* print_data, void* user);

  /* The last argument of every callback; the library never reads through it. */
  void* user_pointer;
} ko_terminal_listener_record;

/* Creates a listener for ko_terminal_add_listener, which may serve several terminals. The record is copied. Owned. */
KO_API int32_t ko_terminal_listener_create(ko_terminal_listener** out, const ko_terminal_listener_record* record);

#endif
