/*
 * Holds one table row for each kind of request and of command, and the small functions that the
 * rows point to. A row tells the machine from which hub a request goes out, what the terminal must
 * offer, how the message is built and how the answer is read. Function templates bring converters
 * with different parameters to the one signature that a row can hold. Where a requirement depends
 * on the arguments, a terms function supplies it in addition to the row's own, and met_by judges
 * either. Requests are found by searching for their kind, commands by position.
 */
#include "zarml/machine/request_kinds.h"

#include "zarml/convert/to_zarml/requests.h"
#include "zarml/convert/transaction_types.h"
#include "zarml/protocol/all_messages.h"

namespace kolt {
namespace {

using namespace std::chrono_literals;

// Each constant pairs the way of a fresh request with that of a resumed one. The first four treat
// both alike. With {send, step, step}, as balance has it, a request goes out while the shift is
// closed; from an open shift or dialog mode the machine first moves on, and the request is looked
// at again in the next hub.
constexpr route send{way::send, way::send};
constexpr route step{way::step, way::step};
constexpr route done{way::done, way::done};
constexpr route refused{way::refuse, way::refuse};
// For commit and rollback in an open shift: one that comes straight from the application is
// refused there, while one that has waited, for instance for the step from a closed shift, is
// sent.
constexpr route send_resumed{way::refuse, way::send};
// For open_dialog_mode when dialog mode is already on. Asking for it there is refused, but a
// request that has waited and then finds the terminal in dialog mode has reached its aim and
// counts as done.
constexpr route done_resumed{way::refuse, way::done};
// For client_identification outside an open shift. It is first sent from the hub where the machine
// stands; if it has to be taken up again, the machine moves on towards the open shift, where its
// row sends it in either case.
constexpr route step_resumed{way::send, way::step};

// These select the feature set in which a row's function bit is looked up. Set and bit must belong
// together: ko_c_af_ goes with admin, ko_c_df_ with dialog, ko_c_ft_ with financial, ko_c_nft_
// with non_financial, ko_c_rf_ with remote and ko_c_sf_ with status. The compiler does not notice
// a mismatch, as the bits are plain integers.
constexpr auto admin = &ko_terminal_features::admin_functions;
constexpr auto dialog = &ko_terminal_features::dialog_functions;
constexpr auto financial = &ko_terminal_features::financial_transactions;
constexpr auto non_financial = &ko_terminal_features::non_financial_transactions;
constexpr auto remote = &ko_terminal_features::remote_functions;
constexpr auto status = &ko_terminal_features::status_functions;

// For messages that need nothing from the terminal or the caller. Both parameters are there only
// to fit message_builder, so it works just as well for a step, which has no arguments.
template <class Message>
zarml_message empty(const terminal_data&, const request_arguments&) {
  return Message{};
}

// Drops the parsed message, because only a failure to parse matters. As the check_form of
// show_dialog it runs before the answer's reader, which separates a malformed answer from one
// whose contents the reader rejects.
template <class Message>
void parses_as(const s_p_xml_node& answer) {
  from_xml<Message>(answer);
}

// What a converter is given for a parameter of type T. Without arguments, as for a step, that is T's default.
template <class T>
decltype(auto) parameter(const terminal_data& terminal, const request_arguments& arguments) {
  // The terminal is handed on by reference, not copied, and does not depend on what the arguments
  // hold.
  if constexpr (std::same_as<T, terminal_data>) {
    return terminal;
  } else {
    // One branch is a temporary and the other a reference into the variant, so the result is a
    // value of its own and cannot dangle. Arguments of a type other than T make std::get throw,
    // which keeps a converter from running with arguments meant for another request.
    return std::holds_alternative<std::monostate>(arguments) ? T{} : std::get<T>(arguments);
  }
}

// The message that a converter makes from whichever of the terminal and the arguments it takes.
template <auto convert>
zarml_message from(const terminal_data& terminal, const request_arguments& arguments) {
  // The lambda receives the converter only so that its parameter types can be deduced. References
  // and const are stripped before the lookup: a parameter declared const commit_amount_arguments&
  // is fetched as commit_amount_arguments. A converter may therefore take the terminal, the
  // arguments, both or neither, in any order, without a wrapper written by hand.
  return [&]<class Message, class... Parameters>(Message (*)(Parameters...)) {
    return convert(parameter<std::remove_cvref_t<Parameters>>(terminal, arguments)...);
  }(convert);
}

request_terms commit_terms(const terminal_data&, const request_arguments& arguments) {
  // get_if and not get, because a commit may come without commit_amount_arguments. It then changes
  // no amount, where get would throw.
  const auto* changed = std::get_if<commit_amount_arguments>(&arguments);
  return {.changes_amount = changed && changed->amount};
}

// The row of a transaction demands nothing itself, so the whole requirement comes from here. The
// request's constructor checks the result against the terminal before it builds the message.
request_terms transaction_terms(const terminal_data& terminal, const request_arguments& arguments) {
  const auto& transaction = std::get<transaction_arguments>(arguments);
  // A tip and a cashback each need a guide of their own, whatever the transaction type demands.
  // This cannot go into the returned requirement, where several guides mean that any one of them
  // is enough.
  if ((transaction.amount_tip && !terminal.has_guide(ko_c_guide_gastro)) ||
      (transaction.amount_cashback && !terminal.has_guide(ko_c_guide_advanced_retail))) {
    fail(ko_c_rc_api_function_disallowed);
  }
  const transaction_type_row* type = find_transaction_type(transaction.type);
  // A type that is not in the table gives a null pointer, which must be stopped before the next
  // line uses it.
  require(type);
  // The inner braces fill the requirement, and the value after them is needs_commit;
  // changes_amount keeps its default, false. The order must follow the fields of requirement and
  // request_terms.
  return {{type->function_set, type->function_bit, type->guides}, type->needs_commit};
}

// Only the function bit depends on the type; the guide that a top-up needs is in its row. A
// purchase asks for a commit afterwards, a reversal does not.
request_terms mobile_topup_terms(const terminal_data&, const request_arguments& arguments) {
  const int32_t type = std::get<mobile_topup_arguments>(arguments).type;
  if (type == ko_c_mtt_purchase) return {.needs = {financial, ko_c_ft_mobile_topup_purchase}, .needs_commit = true};
  // Any type other than the two is rejected here, so that it cannot pass for a reversal.
  require(type == ko_c_mtt_reversal);
  return {.needs = {financial, ko_c_ft_mobile_topup_reversal}};
}

// clang-format off
constexpr request_kind_row request_kinds[] = {
    // kind, event, {shift closed, shift open, dialog mode},
    // {what the terminal must offer, guides},
    // its message, its answer,
    // {what is special}
    {ko_c_rk_connect, "connect", {refused, refused, refused},
     {},
     nullptr, nullptr},
    {ko_c_rk_activate, "activate", {send, send, refused},
     {admin, ko_c_af_activate},
     from<activate_request>, read_activate_answer,
     {.leads_to = hub::open, .built_when_sent = true}},
    {ko_c_rk_application_information, "application_information", {send, step, step},
     {status, ko_c_sf_application_information},
     empty<p_zm_request_application_information>, read_application_information_answer},
    {ko_c_rk_balance, "balance", {send, step, step},
     {admin, ko_c_af_balance},
     empty<p_zm_request_balance>, read_balance_answer},
    {ko_c_rk_change_settings, "change_settings", {send, step, step},
     {admin, ko_c_af_change_settings},
     from<change_settings_request>, nullptr},
    {ko_c_rk_commit, "commit", {step, send_resumed, refused},
     {financial, ko_c_ft_commit},
     from<commit_request>, read_commit_answer,
     {.waits_in = sms_zm_wait_commit_or_rollback, .busy = when_busy::fail, .time_limit = 30s, .booked = true,
      .terms = commit_terms}},
    {ko_c_rk_counter_request, "counter_request", {step, send, step},
     {admin, ko_c_af_counter_request},
     from<counter_request>, read_counter_request_answer},
    {ko_c_rk_deactivate, "deactivate", {send, send, step},
     {admin, ko_c_af_deactivate},
     empty<p_zm_request_deactivate>, read_deactivate_answer,
     {.leads_to = hub::logged_in}},
    {ko_c_rk_dcc_rates, "dcc_rates", {send, step, step},
     {admin, ko_c_af_dcc_rates},
     empty<p_zm_request_dcc_rates>, read_dcc_rates_answer},
    {ko_c_rk_hardware_information, "hardware_information", {send, step, step},
     {status, ko_c_sf_hardware_information},
     empty<p_zm_request_hardware_information>, read_hardware_information_answer},
    {ko_c_rk_init_transaction, "init_transaction", {step, send, step},
     {non_financial, ko_c_nft_init_transaction, ko_c_guide_petrol | ko_c_guide_unattended | ko_c_guide_advanced_retail},
     from<init_transaction_request>, read_init_transaction_answer},
    {ko_c_rk_init_transaction_with_dialog, "init_transaction_with_dialog", {step, send, step},
     {non_financial, ko_c_nft_init_transaction, ko_c_guide_petrol},
     from<init_transaction_request>, read_init_transaction_with_dialog_answer},
    {ko_c_rk_login, "login", {send, step, step},
     {admin, ko_c_af_login},
     from<login_request>, nullptr,
     {.waits_in = sms_zm_logging_in}},
    {ko_c_rk_logout, "logout", {send, step, step},
     {admin, ko_c_af_logout},
     empty<p_zm_request_logout>, nullptr,
     {.waits_in = sms_zm_logging_out, .busy = when_busy::fail}},
    {ko_c_rk_reboot, "reboot", {send, step, step},
     {admin, ko_c_af_reboot},
     empty<p_zm_request_reboot>, nullptr,
     {.waits_in = sms_zm_wait_reboot}},
    {ko_c_rk_reconciliation, "reconciliation", {send, step, refused},
     {admin, ko_c_af_reconciliation},
     empty<p_zm_request_reconciliation>, read_reconciliation_answer},
    {ko_c_rk_receipt_request, "receipt_request", {send, send, step},
     {admin, ko_c_af_receipt_request},
     from<receipt_request>, read_receipt_request_answer},
    {ko_c_rk_reconfig, "reconfig", {send, step, step},
     {admin, ko_c_af_reconfig},
     empty<p_zm_request_reconfig>, read_reconfig_answer},
    {ko_c_rk_rollback, "rollback", {step, send_resumed, refused},
     {financial, ko_c_ft_rollback},
     empty<p_zm_request_rollback>, read_rollback_answer,
     {.waits_in = sms_zm_wait_commit_or_rollback, .time_limit = 30s, .booked = true}},
    {ko_c_rk_system_information, "system_information", {send, step, step},
     {status, ko_c_sf_system_information},
     from<system_information_request>, read_system_information_answer,
     {.built_when_sent = true}},
    {ko_c_rk_software_update, "software_update", {send, step, step},
     {admin, ko_c_af_software_update},
     empty<p_zm_request_software_update>, read_software_update_answer},
    {ko_c_rk_transaction, "transaction", {step, send, step},
     {},
     from<transaction_request>, read_transaction_answer,
     {.waits_in = sms_zm_wait_transaction, .time_limit = 180s, .terms = transaction_terms}},
    {ko_c_rk_close_reader, "close_reader", {send, send, send},
     {admin, ko_c_af_close_reader, ko_c_guide_unattended},
     empty<p_zm_request_close_reader>, nullptr},
    {ko_c_rk_open_reader, "open_reader", {send, send, send},
     {admin, ko_c_af_open_reader, ko_c_guide_unattended},
     empty<p_zm_request_open_reader>, nullptr},
    {ko_c_rk_eject_card, "eject_card", {send, send, send},
     {admin, ko_c_af_eject_card, ko_c_guide_unattended},
     empty<p_zm_request_eject_card>, nullptr},
    {ko_c_rk_open_maintenance_window, "open_maintenance_window", {send, step, step},
     {admin, ko_c_af_open_maintenance_window, ko_c_guide_unattended},
     empty<p_zm_request_open_maintenance_window>, nullptr},
    {ko_c_rk_close_maintenance_window, "close_maintenance_window", {send, step, step},
     {admin, ko_c_af_close_maintenance_window, ko_c_guide_unattended},
     empty<p_zm_request_close_maintenance_window>, nullptr},
    {ko_c_rk_activate_service_menu, "activate_service_menu", {send, step, step},
     {admin, ko_c_af_activate_service_menu, ko_c_guide_unattended},
     empty<p_zm_request_activate_service_menu>, nullptr},
    {ko_c_rk_open_dialog_mode, "open_dialog_mode", {step, send, done_resumed},
     {admin, ko_c_af_open_dialog_mode, ko_c_guide_dialog},
     from<open_dialog_mode_request>, nullptr,
     {.leads_to = hub::dialog_mode, .busy = when_busy::fail}},
    {ko_c_rk_close_dialog_mode, "close_dialog_mode", {step, done, send},
     {admin, ko_c_af_close_dialog_mode, ko_c_guide_dialog},
     empty<p_zm_request_close_dialog_mode>, nullptr,
     {.leads_to = hub::open, .busy = when_busy::fail}},
    {ko_c_rk_show_signature_capture, "show_signature_capture", {step, step, send},
     {dialog, ko_c_df_show_signature_capture, ko_c_guide_dialog},
     from<show_signature_capture_request>, read_show_signature_capture_answer,
     {.busy = when_busy::fail}},
    {ko_c_rk_show_dialog, "show_dialog", {step, step, send},
     {dialog, ko_c_df_show_dialog, ko_c_guide_dialog},
     from<show_dialog_request>, read_show_dialog_answer,
     {.busy = when_busy::fail, .check_form = parses_as<p_zm_response_show_dialog>}},
    {ko_c_rk_send_card_command, "send_card_command", {step, step, send},
     {dialog, ko_c_df_send_card_command, ko_c_guide_dialog},
     from<send_card_command_request>, read_send_card_command_answer,
     {.busy = when_busy::fail}},
    {ko_c_rk_print_on_terminal, "print_on_terminal", {step, step, send},
     {dialog, ko_c_df_print_on_terminal, ko_c_guide_dialog},
     from<print_on_terminal_request>, nullptr,
     {.busy = when_busy::fail}},
    {ko_c_rk_loyalty_data, "loyalty_data", {step, send, step},
     {non_financial, ko_c_nft_loyalty_data, ko_c_guide_value_added_services},
     from<loyalty_data_request>, read_loyalty_data_answer},
    {ko_c_rk_start_checkout, "start_checkout", {step, send, step},
     {non_financial, ko_c_nft_start_checkout, ko_c_guide_value_added_services},
     empty<p_zm_request_start_checkout>, nullptr},
    {ko_c_rk_finish_checkout, "finish_checkout", {step, send, step},
     {non_financial, ko_c_nft_finish_checkout, ko_c_guide_value_added_services},
     empty<p_zm_request_finish_checkout>, read_finish_checkout_answer},
    {ko_c_rk_provide_loyalty_basket, "provide_loyalty_basket", {step, send, step},
     {non_financial, ko_c_nft_provide_loyalty_basket, ko_c_guide_value_added_services},
     from<provide_loyalty_basket_request>, read_provide_loyalty_basket_answer},
    {ko_c_rk_provide_vas_result, "provide_vas_result", {step, send, step},
     {non_financial, ko_c_nft_provide_vas_result, ko_c_guide_value_added_services},
     from<provide_vas_result_request>, read_provide_vas_result_answer},
    {ko_c_rk_mobile_topup_issuer_info, "mobile_topup_issuer_info", {step, send, step},
     {admin, ko_c_af_mobile_topup_issuer_info, ko_c_guide_value_added_services},
     empty<p_zm_request_mobile_topup_issuer_info>, read_mobile_topup_issuer_info_answer},
    {ko_c_rk_mobile_topup, "mobile_topup", {step, send, step},
     {.guides = ko_c_guide_value_added_services},
     from<mobile_topup_request>, read_mobile_topup_answer,
     {.waits_in = sms_zm_wait_payment, .terms = mobile_topup_terms}},
    {ko_c_rk_balance_inquiry, "balance_inquiry", {step, send, step},
     {non_financial, ko_c_nft_balance_inquiry, ko_c_guide_advanced_retail | ko_c_guide_banking},
     from<balance_inquiry_request>, read_balance_inquiry_answer},
    {ko_c_rk_device_maintenance, "device_maintenance", {send, send, send},
     {remote, ko_c_rf_device_maintenance},
     from<device_maintenance_request>, nullptr,
     {.busy = when_busy::fail_in_dialog_mode, .disabled_without = ko_c_guide_remote}},
    {ko_c_rk_client_identification, "client_identification", {step_resumed, send, step_resumed},
     {non_financial, ko_c_nft_client_identification, ko_c_guide_banking},
     empty<p_zm_request_client_identification>, read_client_identification_answer,
     {.home = hub::open}},
    {ko_c_rk_transaction_info_request, "transaction_info_request", {send, send, step},
     {status, ko_c_sf_transaction_info_request},
     empty<p_zm_request_transaction_info_request>, read_transaction_info_request_answer,
     {.booked = true}},
    {ko_c_rk_age_check, "age_check", {send, send, refused},
     {non_financial, ko_c_nft_age_check, ko_c_guide_value_added_services},
     from<age_check_request>, read_age_check_answer},
};

// In the order of command_kind.
constexpr command_row commands[] = {
    {"cancel", {non_financial, ko_c_nft_cancel},
     from<cancel_notification>, true},
    {"cancel", {non_financial, ko_c_nft_cancel, ko_c_guide_petrol | ko_c_guide_unattended | ko_c_guide_advanced_retail},
     from<cancel_notification>, true},
    {"hold_commit", {non_financial, ko_c_nft_hold_commit, ko_c_guide_unattended},
     empty<p_zm_notification_hold_commit>, false, true},
    {"amt_adjustment", {financial, ko_c_ft_amt_adjustment, ko_c_guide_unattended | ko_c_guide_value_added_services},
     from<amt_adjustment_notification>, true, true},
    {"change_language", {status, ko_c_sf_change_language},
     from<change_language_notification>, true},
    {"screenshot", {remote, ko_c_rf_screenshot, ko_c_guide_remote},
     empty<p_zm_notification_screenshot>, false},
    {"third_party_app_data", {non_financial, ko_c_nft_third_party_app_data, ko_c_guide_value_added_services},
     from<third_party_app_data_notification>, false},
};
// clang-format on

}  // namespace

bool requirement::met_by(const terminal_data& terminal) const {
  // A mask of 0 demands no guide. The guides are checked first and do not wait for the terminal's
  // report, so a missing one fails even while the features are unknown.
  if (guides && !terminal.has_guide(guides)) return false;
  // Without a function set there is no bit to look up, as in the row of mobile_topup, which names
  // only a guide. It also keeps the null member pointer from being used below.
  if (!function_set) return true;
  const std::optional<ko_terminal_features> features = terminal.facts.get(&terminal_facts::features);
  // Before the features are known the answer is yes, so a request can be taken on before the first
  // login; request::offered_by repeats the question later. Once they are known, the bit decides:
  // with a reported set of 5, a function bit of 4 is met and one of 2 is not.
  return !features || ((*features).*function_set & function_bit);
}

// The row lives in a constant table, so a request may keep a pointer to it for as long as it runs.
// The order of the rows does not matter, but a second row of the same kind would never be found.
const request_kind_row& find_request_kind(ko_c_request_kind kind) {
  for (const request_kind_row& row : request_kinds) {
    if (row.kind == kind) return row;
  }
  fail(ko_c_rc_api_function_disallowed);
}

// The index is not checked, so each command_kind needs its row at exactly its own position. A row
// inserted or moved without the same change to the enumeration gives a command the requirement and
// message of another. The two rows named cancel show that the name cannot tell them apart: they
// differ only in the guides they demand.
const command_row& find_command(command_kind kind) { return commands[static_cast<size_t>(kind)]; }

}  // namespace kolt
