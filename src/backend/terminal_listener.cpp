#include "backend/terminal_listener.h"

#include <koltapi/request_kind.h>

#include <algorithm>

#include "core/containers.h"
#include "core/values.h"
#include "data/card_data.h"
#include "data/counters.h"
#include "data/dialog.h"
#include "data/mobile_topup.h"
#include "data/print_data.h"
#include "data/responses.h"
#include "data/terminal_information.h"
#include "data/transaction_response.h"
#include "data/vas.h"

namespace kolt {
namespace {

using record = ko_terminal_listener_record;
using completed = ko_request_completed_event;

void invoke(void (*callback)(const completed*, void*), const completed& event, object*, void* user) {
  callback(&event, user);
}

template <class Response>
void invoke(void (*callback)(const completed*, Response*, void*), const completed& event, object* response,
            void* user) {
  callback(&event, as<Response>(response), user);
}

template <auto Callback>
void call(const record& callbacks, const completed& event, object* response) {
  if (callbacks.*Callback) invoke(callbacks.*Callback, event, response, callbacks.user_pointer);
}

ko_print_data* print_data_itself(object* response) { return as<ko_print_data>(response); }

template <class Response>
ko_print_data* print_data_in(object* response) {
  const Response* typed = as<Response>(response);
  return typed ? typed->print_data.get() : nullptr;
}

struct completion_row {
  ko_c_request_kind kind;
  void (*call)(const record&, const completed&, object* response);
  ko_print_data* (*print_data)(object* response) = nullptr;  // For the kinds that go to print_receipts first.
};

constexpr completion_row completions[] = {
    {ko_c_rk_connect, call<&record::connect_completed>},
    {ko_c_rk_activate, call<&record::activate_completed>, print_data_in<ko_activate_response>},
    {ko_c_rk_application_information, call<&record::application_information_completed>},
    {ko_c_rk_balance, call<&record::balance_completed>, print_data_in<ko_balance_response>},
    {ko_c_rk_change_settings, call<&record::change_settings_completed>},
    {ko_c_rk_commit, call<&record::commit_completed>, print_data_itself},
    {ko_c_rk_counter_request, call<&record::counter_request_completed>},
    {ko_c_rk_deactivate, call<&record::deactivate_completed>, print_data_in<ko_deactivate_response>},
    {ko_c_rk_dcc_rates, call<&record::dcc_rates_completed>, print_data_itself},
    {ko_c_rk_hardware_information, call<&record::hardware_information_completed>},
    {ko_c_rk_init_transaction, call<&record::init_transaction_completed>},
    {ko_c_rk_init_transaction_with_dialog, call<&record::init_transaction_with_dialog_completed>},
    {ko_c_rk_login, call<&record::login_completed>},
    {ko_c_rk_logout, call<&record::logout_completed>},
    {ko_c_rk_reboot, call<&record::reboot_completed>},
    {ko_c_rk_reconciliation, call<&record::reconciliation_completed>, print_data_in<ko_reconciliation_response>},
    {ko_c_rk_receipt_request, call<&record::receipt_request_completed>, print_data_in<ko_receipt_request_response>},
    {ko_c_rk_reconfig, call<&record::reconfig_completed>, print_data_itself},
    {ko_c_rk_rollback, call<&record::rollback_completed>, print_data_itself},
    {ko_c_rk_system_information, call<&record::system_information_completed>},
    {ko_c_rk_software_update, call<&record::software_update_completed>},
    {ko_c_rk_transaction, call<&record::transaction_completed>, print_data_in<ko_transaction_response>},
    {ko_c_rk_close_reader, call<&record::close_reader_completed>},
    {ko_c_rk_open_reader, call<&record::open_reader_completed>},
    {ko_c_rk_eject_card, call<&record::eject_card_completed>},
    {ko_c_rk_open_maintenance_window, call<&record::open_maintenance_window_completed>},
    {ko_c_rk_close_maintenance_window, call<&record::close_maintenance_window_completed>},
    {ko_c_rk_activate_service_menu, call<&record::activate_service_menu_completed>},
    {ko_c_rk_open_dialog_mode, call<&record::open_dialog_mode_completed>},
    {ko_c_rk_close_dialog_mode, call<&record::close_dialog_mode_completed>},
    {ko_c_rk_show_signature_capture, call<&record::show_signature_capture_completed>},
    {ko_c_rk_show_dialog, call<&record::show_dialog_completed>},
    {ko_c_rk_send_card_command, call<&record::send_card_command_completed>},
    {ko_c_rk_print_on_terminal, call<&record::print_on_terminal_completed>},
    {ko_c_rk_loyalty_data, call<&record::loyalty_data_completed>},
    {ko_c_rk_start_checkout, call<&record::start_checkout_completed>},
    {ko_c_rk_finish_checkout, call<&record::finish_checkout_completed>},
    {ko_c_rk_provide_loyalty_basket, call<&record::provide_loyalty_basket_completed>},
    {ko_c_rk_provide_vas_result, call<&record::provide_vas_result_completed>},
    {ko_c_rk_mobile_topup_issuer_info, call<&record::mobile_topup_issuer_info_completed>},
    {ko_c_rk_mobile_topup, call<&record::mobile_topup_completed>},
    {ko_c_rk_balance_inquiry, call<&record::balance_inquiry_completed>, print_data_in<ko_balance_inquiry_response>},
    {ko_c_rk_request_alias, call<&record::request_alias_completed>},
    {ko_c_rk_device_maintenance, call<&record::device_maintenance_completed>},
    {ko_c_rk_client_identification, call<&record::client_identification_completed>},
    {ko_c_rk_transaction_info_request, call<&record::transaction_info_request_completed>},
    {ko_c_rk_age_check, call<&record::age_check_completed>},
};

const completion_row* completion_of(int32_t kind) {
  const auto found = std::ranges::find(completions, kind, &completion_row::kind);
  return found == std::end(completions) ? nullptr : found;
}

}  // namespace
}  // namespace kolt

void ko_terminal_listener::notify_completed(const ko_request_completed_event& event, kolt::object* response,
                                            const std::atomic<bool>& disposed) const {
  if (const kolt::completion_row* row = kolt::completion_of(event.request_kind)) {
    ko_print_data* print_data = row->print_data ? row->print_data(response) : nullptr;
    if (!disposed && print_data && callbacks.print_receipts) {
      callbacks.print_receipts(&event, print_data, callbacks.user_pointer);
    }
    if (!disposed) row->call(callbacks, event, response);
  }
  if (!disposed && callbacks.request_completed) callbacks.request_completed(&event, response, callbacks.user_pointer);
}
