// Only the types of the arguments are checked here. Guides, features and whether a request may run now are the
// backend's business.
#include "api/gate.h"
#include "data/amounts.h"
#include "data/card_data.h"
#include "data/command.h"
#include "data/counters.h"
#include "data/dialog.h"
#include "data/loyalty.h"
#include "data/mobile_topup.h"
#include "data/print_data.h"
#include "data/responses.h"
#include "data/terminal_information.h"
#include "data/transaction_request.h"
#include "data/transaction_response.h"
#include "data/vas.h"

using namespace kolt;

namespace {

template <class Body>
int32_t with_usable(ko_terminal* self, Body body, const ko_trace_point& at = here()) {
  const auto pass_on = [&](ko_terminal& terminal) {
    require(!terminal.disposed, at);
    body(terminal);
  };
  return with_terminal_logged(self, pass_on, at);
}

// The arguments come as a function that checks and answers them, so that it runs inside the guard.
struct no_arguments {
  request_arguments operator()() const { return {}; }
};

template <class Arguments = no_arguments>
int32_t start(ko_terminal* self, ko_c_request_kind kind, Arguments arguments = {}, const ko_trace_point& at = here()) {
  const auto send = [&](ko_terminal& terminal) { terminal.start(kind, arguments()); };
  return with_usable(self, send, at);
}

template <class Arguments = no_arguments>
int32_t call(ko_terminal* self, ko_c_request_kind kind, Arguments arguments = {}, const ko_trace_point& at = here()) {
  const auto send = [&](ko_terminal& terminal) { terminal.call(kind, arguments()); };
  return with_usable(self, send, at);
}

template <class Response, class Arguments = no_arguments>
int32_t call_for(Response** out, ko_terminal* self, ko_c_request_kind kind, Arguments arguments = {},
                 const ko_trace_point& at = here()) {
  const auto send = [&](ko_terminal& terminal) {
    require(out, at);  // First: once the terminal has taken the money, nothing may fail any more.
    const ref<object> response = terminal.call(kind, arguments());
    give(out, ref<Response>(as<Response>(response.get())), at);
  };
  return with_usable(self, send, at);
}

template <class Arguments = no_arguments>
int32_t command(ko_terminal* self, command_kind kind, Arguments arguments = {}, const ko_trace_point& at = here()) {
  const auto send = [&](ko_terminal& terminal) { terminal.command(kind, arguments()); };
  return with_usable(self, send, at);
}

int32_t disconnect(ko_terminal* self, const ko_trace_point& at = here()) {
  return with_usable(self, std::mem_fn(&ko_terminal::disconnect), at);
}

// A list or map that may not be null, with its elements checked.
template <class Container>
Container required(auto* untrusted) {
  require(untrusted);
  return accept<Container>(untrusted);
}

transaction_arguments with_tip(int32_t type, ko_amount* amount, ko_amount* tip) {
  return {.type = type, .amount = hold(amount), .amount_tip = hold(tip)};
}

transaction_arguments with_cashback(int32_t type, ko_amount* amount, ko_amount* cashback) {
  return {.type = type, .amount = hold(amount), .amount_cashback = hold(cashback)};
}

init_transaction_arguments with_dialog(ko_amount* amount, int32_t function_hint, ko_show_dialog_request* dialog) {
  return {.amount = hold_optional(amount), .function_hint = function_hint, .dialog = hold(dialog)};
}

amt_adjustment_arguments adjustment(ko_amount* amount, ko_amount_discount* discount, ko_list* coupons,
                                    ko_list* loyalty_information) {
  return {hold(amount), hold_optional(discount), accept<list_of<ko_loyalty_coupon>>(coupons),
          accept<list_of<ko_loyalty_information>>(loyalty_information)};
}

loyalty_data_arguments loyalty(int32_t function_type, ko_string* data_type, ko_string* data, ko_bool retain_card) {
  require(function_type != ko_c_lft_undefined && retain_card != ko_c_bool_undefined);
  return {function_type, hold(data_type), hold(data), retain_card};
}

ref<ko_vas_result> with_information(ko_vas_result* untrusted) {
  ref<ko_vas_result> result = hold(untrusted);
  require(!result->vas_information_list.elements().empty());
  return result;
}

mobile_topup_arguments topup_of(int32_t type, ko_string* issuer_name, ko_amount* amount) {
  const auto value = make<ko_mobile_topup_value>();
  value->issuer_name = hold(issuer_name);
  value->amount.add(hold(amount));
  return {type, value};
}

}  // namespace

// The connection and the shift.

int32_t ko_terminal_connect(ko_terminal* self) { return call(self, ko_c_rk_connect); }
int32_t ko_terminal_connect_async(ko_terminal* self) { return start(self, ko_c_rk_connect); }
int32_t ko_terminal_disconnect(ko_terminal* self) { return disconnect(self); }
int32_t ko_terminal_disconnect_async(ko_terminal* self) { return disconnect(self); }
int32_t ko_terminal_login(ko_terminal* self) { return call(self, ko_c_rk_login); }
int32_t ko_terminal_login_async(ko_terminal* self) { return start(self, ko_c_rk_login); }
int32_t ko_terminal_logout(ko_terminal* self) { return call(self, ko_c_rk_logout); }
int32_t ko_terminal_logout_async(ko_terminal* self) { return start(self, ko_c_rk_logout); }
int32_t ko_terminal_activate(ko_terminal* self, ko_activate_response** out) { return call_for(out, self, ko_c_rk_activate); }
int32_t ko_terminal_activate_async(ko_terminal* self) { return start(self, ko_c_rk_activate); }
int32_t ko_terminal_deactivate(ko_terminal* self, ko_deactivate_response** out) { return call_for(out, self, ko_c_rk_deactivate); }
int32_t ko_terminal_deactivate_async(ko_terminal* self) { return start(self, ko_c_rk_deactivate); }

// Payments.

int32_t ko_terminal_transaction(ko_terminal* self, int32_t type, ko_amount* amount, ko_transaction_response** out) {
  return call_for(out, self, ko_c_rk_transaction,
                  [&] { return transaction_arguments{.type = type, .amount = hold_optional(amount)}; });
}
int32_t ko_terminal_transaction_async(ko_terminal* self, int32_t type, ko_amount* amount) {
  return start(self, ko_c_rk_transaction,
               [&] { return transaction_arguments{.type = type, .amount = hold_optional(amount)}; });
}
int32_t ko_terminal_transaction2(ko_terminal* self, int32_t type, ko_transaction_request* request,
                                 ko_transaction_response** out) {
  return call_for(out, self, ko_c_rk_transaction,
                  [&] { return transaction_arguments{.type = type, .request = hold(request)}; });
}
int32_t ko_terminal_transaction2_async(ko_terminal* self, int32_t type, ko_transaction_request* request) {
  return start(self, ko_c_rk_transaction,
               [&] { return transaction_arguments{.type = type, .request = hold(request)}; });
}
int32_t ko_terminal_transaction_tip(ko_terminal* self, int32_t type, ko_amount* amount, ko_amount* tip,
                                    ko_transaction_response** out) {
  return call_for(out, self, ko_c_rk_transaction, [&] { return with_tip(type, amount, tip); });
}
int32_t ko_terminal_transaction_tip_async(ko_terminal* self, int32_t type, ko_amount* amount, ko_amount* tip) {
  return start(self, ko_c_rk_transaction, [&] { return with_tip(type, amount, tip); });
}
int32_t ko_terminal_transaction_cashback(ko_terminal* self, int32_t type, ko_amount* amount, ko_amount* cashback,
                                         ko_transaction_response** out) {
  return call_for(out, self, ko_c_rk_transaction, [&] { return with_cashback(type, amount, cashback); });
}
int32_t ko_terminal_transaction_cashback_async(ko_terminal* self, int32_t type, ko_amount* amount,
                                               ko_amount* cashback) {
  return start(self, ko_c_rk_transaction, [&] { return with_cashback(type, amount, cashback); });
}
int32_t ko_terminal_commit(ko_terminal* self) { return call(self, ko_c_rk_commit); }
int32_t ko_terminal_commit_async(ko_terminal* self) { return start(self, ko_c_rk_commit); }
int32_t ko_terminal_commit_amount(ko_terminal* self, ko_amount* amount, ko_print_data** out) {
  return call_for(out, self, ko_c_rk_commit, [&] { return commit_amount_arguments{hold_optional(amount)}; });
}
int32_t ko_terminal_commit_amount_async(ko_terminal* self, ko_amount* amount) {
  return start(self, ko_c_rk_commit, [&] { return commit_amount_arguments{hold_optional(amount)}; });
}
int32_t ko_terminal_rollback(ko_terminal* self, ko_print_data** out) { return call_for(out, self, ko_c_rk_rollback); }
int32_t ko_terminal_rollback_async(ko_terminal* self) { return start(self, ko_c_rk_rollback); }
int32_t ko_terminal_cancel(ko_terminal* self) { return command(self, command_kind::cancel); }
int32_t ko_terminal_cancel2(ko_terminal* self, ko_bool silent, ko_bool retain_card) {
  return command(self, command_kind::cancel2, [&] { return cancel_arguments{silent, retain_card}; });
}
int32_t ko_terminal_hold_commit(ko_terminal* self) { return command(self, command_kind::hold_commit); }
int32_t ko_terminal_amt_adjustment(ko_terminal* self, ko_amount* amount) {
  return command(self, command_kind::amt_adjustment, [&] { return amt_adjustment_arguments{hold(amount)}; });
}
int32_t ko_terminal_amt_adjustment_2(ko_terminal* self, ko_amount* amount, ko_amount_discount* discount,
                                     ko_list* coupons, ko_list* loyalty_information) {
  return command(self, command_kind::amt_adjustment,
                 [&] { return adjustment(amount, discount, coupons, loyalty_information); });
}
int32_t ko_terminal_change_language_for_request(ko_terminal* self, ko_string* language) {
  return command(self, command_kind::change_language, [&] { return hold(language); });
}
int32_t ko_terminal_init_transaction(ko_terminal* self, ko_bool display_amount, ko_amount* amount, ko_card_data** out) {
  return call_for(out, self, ko_c_rk_init_transaction, [&] {
    return init_transaction_arguments{display_amount, hold_optional(amount)};
  });
}
int32_t ko_terminal_init_transaction_async(ko_terminal* self, ko_bool display_amount, ko_amount* amount) {
  return start(self, ko_c_rk_init_transaction, [&] {
    return init_transaction_arguments{display_amount, hold_optional(amount)};
  });
}
int32_t ko_terminal_init_transaction2(ko_terminal* self, ko_bool display_amount, ko_amount* amount,
                                      int32_t function_hint, ko_card_data** out) {
  return call_for(out, self, ko_c_rk_init_transaction, [&] {
    return init_transaction_arguments{display_amount, hold_optional(amount), function_hint};
  });
}
int32_t ko_terminal_init_transaction2_async(ko_terminal* self, ko_bool display_amount, ko_amount* amount,
                                            int32_t function_hint) {
  return start(self, ko_c_rk_init_transaction, [&] {
    return init_transaction_arguments{display_amount, hold_optional(amount), function_hint};
  });
}
int32_t ko_terminal_init_transaction_with_dialog(ko_terminal* self, ko_amount* amount, int32_t function_hint,
                                                 ko_show_dialog_request* dialog, ko_init_transaction_response** out) {
  return call_for(out, self, ko_c_rk_init_transaction_with_dialog,
                  [&] { return with_dialog(amount, function_hint, dialog); });
}
int32_t ko_terminal_init_transaction_with_dialog_async(ko_terminal* self, ko_amount* amount, int32_t function_hint,
                                                       ko_show_dialog_request* dialog) {
  return start(self, ko_c_rk_init_transaction_with_dialog, [&] { return with_dialog(amount, function_hint, dialog); });
}
int32_t ko_terminal_balance_inquiry(ko_terminal* self, ko_balance_inquiry_response** out) { return call_for(out, self, ko_c_rk_balance_inquiry); }
int32_t ko_terminal_balance_inquiry_async(ko_terminal* self) { return start(self, ko_c_rk_balance_inquiry); }
int32_t ko_terminal_client_identification(ko_terminal* self, ko_client_identification_response** out) { return call_for(out, self, ko_c_rk_client_identification); }
int32_t ko_terminal_client_identification_async(ko_terminal* self) { return start(self, ko_c_rk_client_identification); }
int32_t ko_terminal_request_alias(ko_terminal* self, ko_string* reference, ko_string** out) {
  return call_for(out, self, ko_c_rk_request_alias, [&] { return hold(reference); });
}
int32_t ko_terminal_request_alias_async(ko_terminal* self, ko_string* reference) {
  return start(self, ko_c_rk_request_alias, [&] { return hold(reference); });
}

// Reports and receipts.

int32_t ko_terminal_balance(ko_terminal* self, ko_balance_response** out) { return call_for(out, self, ko_c_rk_balance); }
int32_t ko_terminal_balance_async(ko_terminal* self) { return start(self, ko_c_rk_balance); }
int32_t ko_terminal_reconciliation(ko_terminal* self, ko_reconciliation_response** out) { return call_for(out, self, ko_c_rk_reconciliation); }
int32_t ko_terminal_reconciliation_async(ko_terminal* self) { return start(self, ko_c_rk_reconciliation); }
int32_t ko_terminal_counter_request(ko_terminal* self, int32_t type, ko_counters** out) {
  return call_for(out, self, ko_c_rk_counter_request, [&] { return type; });
}
int32_t ko_terminal_counter_request_async(ko_terminal* self, int32_t type) {
  return start(self, ko_c_rk_counter_request, [&] { return type; });
}
int32_t ko_terminal_receipt_request(ko_terminal* self, int32_t type, ko_receipt_request_response** out) {
  return call_for(out, self, ko_c_rk_receipt_request, [&] { return type; });
}
int32_t ko_terminal_receipt_request_async(ko_terminal* self, int32_t type) {
  return start(self, ko_c_rk_receipt_request, [&] { return type; });
}
int32_t ko_terminal_transaction_info_request(ko_terminal* self, ko_transaction_info_request_response** out) { return call_for(out, self, ko_c_rk_transaction_info_request); }
int32_t ko_terminal_transaction_info_request_async(ko_terminal* self) { return start(self, ko_c_rk_transaction_info_request); }
int32_t ko_terminal_dcc_rates(ko_terminal* self, ko_print_data** out) { return call_for(out, self, ko_c_rk_dcc_rates); }
int32_t ko_terminal_dcc_rates_async(ko_terminal* self) { return start(self, ko_c_rk_dcc_rates); }

// Administration.

int32_t ko_terminal_application_information(ko_terminal* self) { return call(self, ko_c_rk_application_information); }
int32_t ko_terminal_application_information_async(ko_terminal* self) { return start(self, ko_c_rk_application_information); }
int32_t ko_terminal_hardware_information(ko_terminal* self, ko_hardware_information_response** out) { return call_for(out, self, ko_c_rk_hardware_information); }
int32_t ko_terminal_hardware_information_async(ko_terminal* self) { return start(self, ko_c_rk_hardware_information); }
int32_t ko_terminal_system_information(ko_terminal* self, ko_system_information_response** out) { return call_for(out, self, ko_c_rk_system_information); }
int32_t ko_terminal_system_information_async(ko_terminal* self) { return start(self, ko_c_rk_system_information); }
int32_t ko_terminal_change_settings(ko_terminal* self, ko_map* settings) {
  return call(self, ko_c_rk_change_settings, [&] { return required<map_of<ko_integer, ko_string>>(settings); });
}
int32_t ko_terminal_change_settings_async(ko_terminal* self, ko_map* settings) {
  return start(self, ko_c_rk_change_settings, [&] { return required<map_of<ko_integer, ko_string>>(settings); });
}
int32_t ko_terminal_reconfig(ko_terminal* self, ko_print_data** out) { return call_for(out, self, ko_c_rk_reconfig); }
int32_t ko_terminal_reconfig_async(ko_terminal* self) { return start(self, ko_c_rk_reconfig); }
int32_t ko_terminal_software_update(ko_terminal* self, int32_t* out) {
  return with_usable(self, [&](ko_terminal& terminal) {
    require(out);
    const ref<object> response = terminal.call(ko_c_rk_software_update, {});
    const ko_integer* status = as<ko_integer>(response.get());
    require(status);
    *out = static_cast<int32_t>(status->value);
  });
}
int32_t ko_terminal_software_update_async(ko_terminal* self) { return start(self, ko_c_rk_software_update); }
int32_t ko_terminal_reboot(ko_terminal* self) { return call(self, ko_c_rk_reboot); }
int32_t ko_terminal_reboot_async(ko_terminal* self) { return start(self, ko_c_rk_reboot); }
int32_t ko_terminal_device_maintenance(ko_terminal* self, int32_t type) {
  return call(self, ko_c_rk_device_maintenance, [&] { return type; });
}
int32_t ko_terminal_device_maintenance_async(ko_terminal* self, int32_t type) {
  return start(self, ko_c_rk_device_maintenance, [&] { return type; });
}
int32_t ko_terminal_screenshot(ko_terminal* self) { return command(self, command_kind::screenshot); }

// Unattended terminals.

int32_t ko_terminal_open_reader(ko_terminal* self) { return call(self, ko_c_rk_open_reader); }
int32_t ko_terminal_open_reader_async(ko_terminal* self) { return start(self, ko_c_rk_open_reader); }
int32_t ko_terminal_close_reader(ko_terminal* self) { return call(self, ko_c_rk_close_reader); }
int32_t ko_terminal_close_reader_async(ko_terminal* self) { return start(self, ko_c_rk_close_reader); }
int32_t ko_terminal_eject_card(ko_terminal* self) { return call(self, ko_c_rk_eject_card); }
int32_t ko_terminal_eject_card_async(ko_terminal* self) { return start(self, ko_c_rk_eject_card); }
int32_t ko_terminal_open_maintenance_window(ko_terminal* self) { return call(self, ko_c_rk_open_maintenance_window); }
int32_t ko_terminal_open_maintenance_window_async(ko_terminal* self) { return start(self, ko_c_rk_open_maintenance_window); }
int32_t ko_terminal_close_maintenance_window(ko_terminal* self) { return call(self, ko_c_rk_close_maintenance_window); }
int32_t ko_terminal_close_maintenance_window_async(ko_terminal* self) { return start(self, ko_c_rk_close_maintenance_window); }
int32_t ko_terminal_activate_service_menu(ko_terminal* self) { return call(self, ko_c_rk_activate_service_menu); }
int32_t ko_terminal_activate_service_menu_async(ko_terminal* self) { return start(self, ko_c_rk_activate_service_menu); }

// Dialog mode.

int32_t ko_terminal_open_dialog_mode(ko_terminal* self) { return ko_terminal_open_dialog_mode2(self, ko_c_bool_undefined); }
int32_t ko_terminal_open_dialog_mode_async(ko_terminal* self) { return ko_terminal_open_dialog_mode2_async(self, ko_c_bool_undefined); }
int32_t ko_terminal_open_dialog_mode2(ko_terminal* self, ko_bool silent) {
  return call(self, ko_c_rk_open_dialog_mode, [&] { return silent; });
}
int32_t ko_terminal_open_dialog_mode2_async(ko_terminal* self, ko_bool silent) {
  return start(self, ko_c_rk_open_dialog_mode, [&] { return silent; });
}
int32_t ko_terminal_close_dialog_mode(ko_terminal* self) { return call(self, ko_c_rk_close_dialog_mode); }
int32_t ko_terminal_close_dialog_mode_async(ko_terminal* self) { return start(self, ko_c_rk_close_dialog_mode); }
int32_t ko_terminal_show_dialog(ko_terminal* self, ko_show_dialog_request* dialog, ko_show_dialog_response** out) {
  return call_for(out, self, ko_c_rk_show_dialog, [&] { return hold(dialog); });
}
int32_t ko_terminal_show_dialog_async(ko_terminal* self, ko_show_dialog_request* dialog) {
  return start(self, ko_c_rk_show_dialog, [&] { return hold(dialog); });
}
int32_t ko_terminal_show_signature_capture(ko_terminal* self, ko_show_signature_capture_request* request,
                                           ko_show_signature_capture_response** out) {
  return call_for(out, self, ko_c_rk_show_signature_capture, [&] { return hold(request); });
}
int32_t ko_terminal_show_signature_capture_async(ko_terminal* self, ko_show_signature_capture_request* request) {
  return start(self, ko_c_rk_show_signature_capture, [&] { return hold(request); });
}
int32_t ko_terminal_print_on_terminal(ko_terminal* self, ko_string* text) {
  return call(self, ko_c_rk_print_on_terminal, [&] { return hold(text); });
}
int32_t ko_terminal_print_on_terminal_async(ko_terminal* self, ko_string* text) {
  return start(self, ko_c_rk_print_on_terminal, [&] { return hold(text); });
}
int32_t ko_terminal_send_card_command(ko_terminal* self, ko_list* commands, ko_list** out) {
  return call_for(out, self, ko_c_rk_send_card_command,
                  [&] { return required<list_of<ko_command_request>>(commands); });
}
int32_t ko_terminal_send_card_command_async(ko_terminal* self, ko_list* commands) {
  return start(self, ko_c_rk_send_card_command, [&] { return required<list_of<ko_command_request>>(commands); });
}

// Value-added services.

int32_t ko_terminal_loyalty_data(ko_terminal* self, int32_t function_type, ko_string* data_type, ko_string* data,
                                 ko_bool retain_card, ko_card_data** out) {
  return call_for(out, self, ko_c_rk_loyalty_data,
                  [&] { return loyalty(function_type, data_type, data, retain_card); });
}
int32_t ko_terminal_loyalty_data_async(ko_terminal* self, int32_t function_type, ko_string* data_type, ko_string* data,
                                       ko_bool retain_card) {
  return start(self, ko_c_rk_loyalty_data, [&] { return loyalty(function_type, data_type, data, retain_card); });
}
int32_t ko_terminal_start_checkout(ko_terminal* self) { return call(self, ko_c_rk_start_checkout); }
int32_t ko_terminal_start_checkout_async(ko_terminal* self) { return start(self, ko_c_rk_start_checkout); }
int32_t ko_terminal_finish_checkout(ko_terminal* self, ko_vas_checkout_information** out) { return call_for(out, self, ko_c_rk_finish_checkout); }
int32_t ko_terminal_finish_checkout_async(ko_terminal* self) { return start(self, ko_c_rk_finish_checkout); }
int32_t ko_terminal_provide_loyalty_basket(ko_terminal* self, ko_list* basket, ko_list** out) {
  return call_for(out, self, ko_c_rk_provide_loyalty_basket, [&] { return list_of<ko_loyalty_item>(hold(basket)); });
}
int32_t ko_terminal_provide_loyalty_basket_async(ko_terminal* self, ko_list* basket) {
  return start(self, ko_c_rk_provide_loyalty_basket, [&] { return list_of<ko_loyalty_item>(hold(basket)); });
}
int32_t ko_terminal_provide_vas_result(ko_terminal* self, ko_vas_result* result, ko_vas_result** out) {
  return call_for(out, self, ko_c_rk_provide_vas_result, [&] { return with_information(result); });
}
int32_t ko_terminal_provide_vas_result_async(ko_terminal* self, ko_vas_result* result) {
  return start(self, ko_c_rk_provide_vas_result, [&] { return with_information(result); });
}
int32_t ko_terminal_mobile_topup_issuer_info(ko_terminal* self, ko_list** out) { return call_for(out, self, ko_c_rk_mobile_topup_issuer_info); }
int32_t ko_terminal_mobile_topup_issuer_info_async(ko_terminal* self) { return start(self, ko_c_rk_mobile_topup_issuer_info); }
int32_t ko_terminal_mobile_topup(ko_terminal* self, int32_t type, ko_string* issuer_name, ko_amount* amount,
                                 ko_mobile_topup_data** out) {
  return call_for(out, self, ko_c_rk_mobile_topup, [&] { return topup_of(type, issuer_name, amount); });
}
int32_t ko_terminal_mobile_topup_async(ko_terminal* self, int32_t type, ko_string* issuer_name, ko_amount* amount) {
  return start(self, ko_c_rk_mobile_topup, [&] { return topup_of(type, issuer_name, amount); });
}
int32_t ko_terminal_mobile_topup2(ko_terminal* self, int32_t type, ko_mobile_topup_value* value,
                                  ko_mobile_topup_data** out) {
  return call_for(out, self, ko_c_rk_mobile_topup, [&] { return mobile_topup_arguments{type, hold(value)}; });
}
int32_t ko_terminal_mobile_topup2_async(ko_terminal* self, int32_t type, ko_mobile_topup_value* value) {
  return start(self, ko_c_rk_mobile_topup, [&] { return mobile_topup_arguments{type, hold(value)}; });
}
int32_t ko_terminal_age_check(ko_terminal* self, ko_integer* reference_age, ko_transaction_information** out) {
  return call_for(out, self, ko_c_rk_age_check, [&] { return hold(reference_age); });
}
int32_t ko_terminal_age_check_async(ko_terminal* self, ko_integer* reference_age) {
  return start(self, ko_c_rk_age_check, [&] { return hold(reference_age); });
}
int32_t ko_terminal_third_party_app_data(ko_terminal* self, ko_third_party_app_payload* payload) {
  return command(self, command_kind::third_party_app_data, [&] { return hold(payload); });
}
