// Every kind of request, every type of transaction and every command, from the public function to the wire and back.
// The tables here are a second account of the routes, kept apart from the library's on purpose.
#include <fmt/format.h>
#include <gmock/gmock.h>

#include <sstream>

#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::IsEmpty;

// The position in this array is the hub's index throughout: entry 0 of a route belongs to
// shift_closed, 1 to shift_open and 2 to dialog_mode. Reordering it means reordering every route
// below.
constexpr place hubs[] = {shift_closed, shift_open, dialog_mode};

// What goes over the wire from each of the hubs; "*" is the request itself.
using route = std::array<const char*, 3>;
// Not the same as an empty route. A null entry means the request ends with zarml_wrong_state,
// while "" means it succeeds with nothing sent, as when close_dialog_mode is called with the shift
// open.
constexpr const char* refused = nullptr;
constexpr route when_closed{"*", "Deactivate *", "CloseDialogMode Deactivate *"};
constexpr route when_open{"Activate *", "*", "CloseDialogMode *"};
constexpr route in_dialog_mode{"Activate OpenDialogMode *", "OpenDialogMode *", "*"};
constexpr route in_shifts{"*", "*", "CloseDialogMode *"};
constexpr route anywhere{"*", "*", "*"};

// What a request or command depends on: a bit in one of the terminal's feature masks, and a guide
// that the register's settings must have. With guides at 0 no guide is asked for, so the row is
// allowed under all of them.
struct offer {
  const char* feature;
  int32_t bit;         // As on the wire.
  int32_t guides = 0;  // Any one of them.
};
constexpr auto admin = "zarml:AdminFunctions", status = "zarml:StatusFunctions", dialog = "zarml:DialogFunctions",
               financial = "zarml:FinancialTransactions", non_financial = "zarml:NonFinancialTransactions",
               remote = "zarml:RemoteFunctions";
constexpr int32_t unattended = ko_c_guide_unattended, advanced = ko_c_guide_advanced_retail,
                  banking = ko_c_guide_banking, petrol = ko_c_guide_petrol, dialogs = ko_c_guide_dialog,
                  hospitality = ko_c_guide_hospitality, services = ko_c_guide_value_added_services;

// Makes the terminal offer everything but this one bit. The default mask is read as hexadecimal,
// the bit cleared and the rest written back: a mask of 3F without 0x20 would become 1F. A feature
// name that is not among the defaults makes at() throw, so a misspelt row cannot pass unnoticed.
void withdraw(cash_register& till, const offer& needed) {
  const auto all = std::stoul(default_features().at(needed.feature), nullptr, 16);
  till.terminal.set_feature(needed.feature, fmt::format("{:X}", all & ~static_cast<unsigned long>(needed.bit)));
}

// The number is captured by value, since the returned function is run by the cash_register's
// constructor after this call has ended.
auto with_guides(int32_t guides) {
  return [guides](ko_terminal_settings* settings) { EXPECT_OK(ko_terminal_settings_set_guides(settings, guides)); };
}

// Walks the guides by doubling, so it counts on their being single bits with retail the lowest and
// certification the highest. A guide added above certification is left out until the bound is
// moved.
std::vector<int32_t> each_guide() {
  std::vector<int32_t> guides;
  for (int32_t guide = ko_c_guide_retail; guide <= ko_c_guide_certification; guide *= 2) guides.push_back(guide);
  return guides;
}

// What a listener is told about one kind of request, and of the completions of all others.
struct story {
  // Events of other kinds are dropped here, so the steps on the way to a request add no lines. An
  // event with an error must carry the same code in both places, and one without an error must say
  // ok. A later call of the same callback replaces the text in shown, while lines keeps them all.
  void note(const char* callback, const ko_request_completed_event* event, ko_object* response) {
    if (event->request_kind != kind) return;
    lines.push_back(fmt::format("{} {}", callback, result_name(event->result_code)));
    EXPECT_EQ(event->error ? got(ko_kolt_error_get_result_code, event->error) : ko_c_rc_ok, event->result_code);
    shown[callback] = text_of(response);
  }

  int32_t kind;
  std::vector<std::string> lines;
  std::map<std::string, std::string> shown;  // The response that each callback got.
  // Kinds of the other requests that completed, in order of completion. Filled by the
  // request_completed callback and compared with steps_of.
  std::vector<int32_t> steps;
};

// The two overloads let the type of the record's field decide: this one takes completions that
// bring no response, the template below those that do. The lambdas capture nothing, as they must
// turn into plain function pointers, so the story travels in the user pointer.
void listen(void (*&callback)(const ko_request_completed_event*, void*)) {
  callback = [](auto* event, void* user) { static_cast<story*>(user)->note("own", event, nullptr); };
}
template <class Response>
void listen(void (*&callback)(const ko_request_completed_event*, Response*, void*)) {
  callback = [](auto* event, Response* response, void* user) {
    static_cast<story*>(user)->note("own", event, response);
  };
}

// Calls a synchronous function, and shows what it hands out if it has a parameter for that.
template <class... Parameters>
int32_t call_showing(std::optional<std::string>& shown, int32_t (*function)(Parameters...), const auto&... arguments) {
  using out = std::remove_pointer_t<std::tuple_element_t<sizeof...(Parameters) - 1, std::tuple<Parameters...>>>;
  // The count of parameters tells the functions apart. As many arguments as parameters means there
  // is nothing to hand out, and shown stays empty. One argument fewer means that the last
  // parameter is the place for the result, and its type picks one of the branches below.
  if constexpr (sizeof...(Parameters) == sizeof...(arguments)) {
    return function(arguments...);
  } else if constexpr (std::is_pointer_v<out>) {
    // The last parameter is a pointer to a pointer, so an object is handed out and held by owned.
    // Its text is taken even after a failure, which lets the caller check that a failed call has
    // handed out nothing.
    owned<std::remove_pointer_t<out>> response;
    const int32_t result = function(arguments..., response.out());
    shown = text_of(response);
    return result;
  } else {
    out number{};
    const int32_t result = function(arguments..., &number);
    // A plain number has no null to show for a failure, so shown is left empty then and the caller
    // falls back on what the listener saw.
    if (result == ko_c_rc_ok) shown = std::to_string(number);
    return result;
  }
}

// The same request in its two forms, with the listener field that reports its completion. The name
// is the one the register's log of completions uses, as in "activate ok".
struct functions {
  std::string name;
  int32_t kind;
  int32_t (*call)(ko_terminal*, std::optional<std::string>& shown);
  int32_t (*start)(ko_terminal*);
  void (*listen)(ko_terminal_listener_record&);
};

// Pastes the names together: function gives ko_terminal_x and ko_terminal_x_async, kind gives the
// ko_c_rk_ constant and the x_completed field. They differ where several functions share a kind,
// as transaction2 and transaction do. The arguments stand inside the lambdas, so an expression
// such as brightness() is evaluated anew for each call and not when the table is built.
#define FUNCTIONS(function, kind, ...)                                                                     \
  functions {                                                                                              \
    std::string(#kind), ko_c_rk_##kind,                                                                    \
        [](ko_terminal* self, std::optional<std::string>& shown) {                                         \
          return call_showing(shown, ko_terminal_##function, self __VA_OPT__(, ) __VA_ARGS__);             \
        },                                                                                                 \
        [](ko_terminal* self) { return ko_terminal_##function##_async(self __VA_OPT__(, ) __VA_ARGS__); }, \
        [](ko_terminal_listener_record& record) { listen(record.kind##_completed); }                       \
  }
#define REQUEST(kind, ...) FUNCTIONS(kind, kind, __VA_ARGS__)

// Bits to be combined with |. The enum is left unscoped so that the combination converts to the
// unsigned traits of a row without a cast.
enum trait : unsigned {
  prints = 1,           // Its receipts are passed to print_receipts first.
  fails_when_busy = 2,  // Every other is sent again.
  needs_commit = 4,
  settles_a_payment = 8,  // Of which there is none here.
};

// One line of the tables: how to call the request, what it is called on the wire, the way to it
// from each hub, what it needs, and what comes back. The tests derive their expectations from
// these fields alone, with few exceptions by kind.
struct request_row {
  functions api;
  std::string function;
  route ways;
  offer needs;
  // Only the beginning of the text has to match, so the name of the response's type is enough.
  std::string response;  // How it shows; empty when there is none.
  unsigned traits = 0;
};

owned<ko_map> brightness() {
  auto settings = created(ko_map_create);
  EXPECT_OK(ko_map_set(settings, integer_of(ko_c_st_display_brightness), string_of("50")));
  return settings;
}

owned<ko_list> card_commands() {
  const auto command = created(ko_command_request_create);
  EXPECT_OK(ko_command_request_set_card_reader(command, ko_c_cr_icc));
  EXPECT_OK(ko_command_request_set_card_command(command, string_of("00A4")));
  return list_with({command});
}

owned<ko_list> loyalty_basket() {
  const auto item = created(ko_loyalty_item_create);
  EXPECT_OK(ko_loyalty_item_set_item_id(item, string_of("apple")));
  return list_with({item});
}

owned<ko_vas_result> vas_result() {
  const auto information = created(ko_map_create);
  EXPECT_OK(ko_map_set(information, integer_of(ko_c_vit_user_alias), string_of("user-7")));
  return created(ko_vas_result_create,
                 list_with({created(ko_vas_information_list_create, ko_c_vilt_kmp_match, information)}));
}

// Carries a reference to an earlier transaction, an amount and a second amount all at once, so
// that the one request can serve all the TYPE rows, whichever of these a type asks for.
owned<ko_transaction_request> fit_for_any_type() {
  const auto earlier = created(ko_transaction_data_create);
  EXPECT_OK(ko_transaction_data_set_trans_seq(earlier, integer_of(1)));
  EXPECT_OK(ko_transaction_data_set_acq_id(earlier, integer_of(2)));
  EXPECT_OK(ko_transaction_data_set_acq_trans_ref(earlier, string_of("3")));
  EXPECT_OK(ko_transaction_data_set_trm_trans_ref(earlier, string_of("4")));
  auto request = created(ko_transaction_request_create);
  EXPECT_OK(ko_transaction_request_set_transaction_data(request, earlier));
  EXPECT_OK(ko_transaction_request_set_amount(request, francs(100)));
  EXPECT_OK(ko_transaction_request_set_amount_other(request, francs(20)));
  return request;
}

owned<ko_show_dialog_request> any_dialog() { return created(ko_show_dialog_request_create); }

// clang-format off
const request_row kinds[] = {
    {REQUEST(activate), "Activate", {"*", "*", refused}, {admin, 0x20}, "activate_response", prints},
    {REQUEST(application_information), "ApplicationInformation", when_closed, {status, 0x8}, ""},
    {REQUEST(balance), "Balance", when_closed, {admin, 0x200}, "balance_response", prints},
    {REQUEST(change_settings, brightness()), "ChangeSettings", when_closed, {admin, 0x8000}, ""},
    {REQUEST(commit), "Commit", {"Activate *", refused, refused},
     {financial, 0x20}, "print_data", prints | settles_a_payment},
    {REQUEST(counter_request, ko_c_cntt_shift), "CounterRequest", when_open, {admin, 0x80}, "counters"},
    {REQUEST(deactivate), "Deactivate", in_shifts, {admin, 0x40}, "deactivate_response", prints},
    {REQUEST(dcc_rates), "DccRates", when_closed, {admin, 0x4000}, "print_data", prints},
    {REQUEST(hardware_information), "HardwareInformation", when_closed,
     {status, 0x10}, "hardware_information_response"},
    {REQUEST(init_transaction, ko_c_bool_true, francs(100)), "InitTransaction", when_open,
     {non_financial, 0x8, petrol | unattended | advanced}, "card_data"},
    {REQUEST(init_transaction_with_dialog, francs(100), ko_c_fh_purchase, any_dialog()), "InitTransaction", when_open,
     {non_financial, 0x8, petrol}, "init_transaction_response"},
    {REQUEST(login), "Login", when_closed, {admin, 0x1}, ""},
    {REQUEST(logout), "Logout", when_closed, {admin, 0x2}, "", fails_when_busy},
    {REQUEST(reboot), "Reboot", when_closed, {admin, 0x8}, ""},
    {REQUEST(reconciliation), "Reconciliation", {"*", "Deactivate *", refused},
     {admin, 0x100}, "reconciliation_response", prints},
    {REQUEST(receipt_request, ko_c_rrt_reprint), "ReceiptRequest", in_shifts,
     {admin, 0x10000}, "receipt_request_response", prints},
    {REQUEST(reconfig), "Reconfig", when_closed, {admin, 0x4}, "print_data", prints},
    {REQUEST(rollback), "Rollback", {"Activate *", refused, refused},
     {financial, 0x40}, "print_data", prints | settles_a_payment},
    {REQUEST(system_information), "SystemInformation", when_closed, {status, 0x4}, "system_information_response"},
    {REQUEST(software_update), "SoftwareUpdate", when_closed, {admin, 0x10}, "1"},
    {REQUEST(transaction, ko_c_tt_purchase, francs(100)), "Purchase", when_open,
     {financial, 0x1}, "transaction_response", prints | needs_commit},
    {REQUEST(close_reader), "CloseReader", anywhere, {admin, 0x20000, unattended}, ""},
    {REQUEST(open_reader), "OpenReader", anywhere, {admin, 0x40000, unattended}, ""},
    {REQUEST(eject_card), "EjectCard", anywhere, {admin, 0x80000, unattended}, ""},
    {REQUEST(open_maintenance_window), "OpenMaintenanceWindow", when_closed, {admin, 0x100000, unattended}, ""},
    {REQUEST(close_maintenance_window), "CloseMaintenanceWindow", when_closed, {admin, 0x200000, unattended}, ""},
    {REQUEST(activate_service_menu), "ActivateServiceMenu", when_closed, {admin, 0x400000, unattended}, ""},
    {REQUEST(open_dialog_mode), "OpenDialogMode", {"Activate *", "*", refused},
     {admin, 0x400, dialogs}, "", fails_when_busy},
    {REQUEST(close_dialog_mode), "CloseDialogMode", {"Activate", "", "*"},
     {admin, 0x800, dialogs}, "", fails_when_busy},
    {REQUEST(show_signature_capture, created(ko_show_signature_capture_request_create)),
     "ShowSignatureCapture", in_dialog_mode, {dialog, 0x1, dialogs}, "show_signature_capture_response",
     fails_when_busy},
    {REQUEST(show_dialog, any_dialog()), "ShowDialog", in_dialog_mode,
     {dialog, 0x2, dialogs}, "show_dialog_response", fails_when_busy},
    {REQUEST(send_card_command, card_commands()), "SendCardCommand", in_dialog_mode,
     {dialog, 0x4, dialogs}, "[command_response", fails_when_busy},
    {REQUEST(print_on_terminal, string_of("Thank you")), "PrintOnTerminal", in_dialog_mode,
     {dialog, 0x8, dialogs}, "", fails_when_busy},
    {REQUEST(loyalty_data, ko_c_lft_query, string_of("Member"), string_of("42"), ko_c_bool_false),
     "LoyaltyData", when_open, {non_financial, 0x200, services}, "card_data"},
    {REQUEST(start_checkout), "StartCheckout", when_open, {non_financial, 0x400, services}, ""},
    {REQUEST(finish_checkout), "FinishCheckout", when_open,
     {non_financial, 0x800, services}, "vas_checkout_information"},
    {REQUEST(provide_loyalty_basket, loyalty_basket()), "ProvideLoyaltyBasket", when_open,
     {non_financial, 0x1000, services}, "[loyalty_item"},
    {REQUEST(provide_vas_result, vas_result()), "ProvideVasResult", when_open,
     {non_financial, 0x2000, services}, "vas_result"},
    {REQUEST(mobile_topup_issuer_info), "MobileTopupIssuerInfo", when_open,
     {admin, 0x800000, services}, "[mobile_topup_value"},
    {REQUEST(mobile_topup, ko_c_mtt_purchase, string_of("Mobile"), francs(1000)), "MobileTopupPurchase", when_open,
     {financial, 0x20000000, services}, "mobile_topup_data", needs_commit},
    {REQUEST(mobile_topup, ko_c_mtt_reversal, string_of("Mobile"), francs(1000)), "MobileTopupReversal", when_open,
     {financial, 0x40000000, services}, "mobile_topup_data"},
    {REQUEST(balance_inquiry), "BalanceInquiry", when_open,
     {non_financial, 0x2, advanced | banking}, "balance_inquiry_response", prints},
    {REQUEST(device_maintenance, ko_c_mt_clean_readers), "DeviceMaintenance", anywhere,
     {remote, 0x2, ko_c_guide_remote}, ""},
    {REQUEST(client_identification), "ClientIdentification", anywhere,
     {non_financial, 0x4, banking}, "client_identification_response"},
    {REQUEST(transaction_info_request), "TransactionInfoRequest", in_shifts,
     {status, 0x2000}, "transaction_info_request_response"},
    {REQUEST(age_check, integer_of(18)), "AgeCheck", {"*", "*", refused},
     {non_financial, 0x10000, services}, "transaction_information"},
};

// All the types go through transaction2 and share the kind and the route; only the type, its wire
// name and the rest of the row differ. The offer must stay in the variable part: braces do not
// shield commas from the preprocessor, so {financial, 0x1} arrives as two arguments and is whole
// again only in __VA_ARGS__.
#define TYPE(name, function, ...) \
  {FUNCTIONS(transaction2, transaction, ko_c_tt_##name, fit_for_any_type()), function, when_open, __VA_ARGS__}
// Has to stand before the table below, which copies it while being initialised. Within a source
// file such initialisation runs in order of definition.
const std::string paid = "transaction_response";

// Kept apart from kinds, since these rows repeat a kind that is already there. They are used for
// the checks of guides, features and commits, but are not sent from every hub. The first two rows
// have functions of their own, and their wire names occur again further down with transaction2.
const request_row transaction_types[] = {
    {FUNCTIONS(transaction_tip, transaction, ko_c_tt_purchase, francs(100), francs(20)), "Purchase", when_open,
     {financial, 0x1, ko_c_guide_gastro}, paid, needs_commit},
    {FUNCTIONS(transaction_cashback, transaction, ko_c_tt_purchase_with_cashback, francs(100), francs(20)),
     "PurchaseWithCashback", when_open, {financial, 0x4000, advanced}, paid, needs_commit},
    TYPE(purchase, "Purchase", {financial, 0x1}, paid, needs_commit),
    TYPE(credit, "Credit", {financial, 0x2}, paid, needs_commit),
    TYPE(reversal, "Reversal", {financial, 0x4}, paid),
    TYPE(pre_authorization, "PreAuthorization", {financial, 0x8, petrol | unattended}, paid),
    TYPE(finalize_purchase, "FinalizePurchase", {financial, 0x800, petrol | unattended}, paid, needs_commit),
    TYPE(debt_recovery, "DebtRecovery", {financial, 0x10000000, unattended}, paid, needs_commit),
    TYPE(cash_advance, "CashAdvance", {financial, 0x10, advanced}, paid, needs_commit),
    TYPE(purchase_forced_acceptance, "PurchaseForcedAcceptance", {financial, 0x2000, advanced}, paid, needs_commit),
    TYPE(purchase_with_cashback, "PurchaseWithCashback", {financial, 0x4000, advanced}, paid, needs_commit),
    TYPE(purchase_phone_authorized, "PurchasePhoneAuthorized", {financial, 0x8000, advanced}, paid, needs_commit),
    TYPE(purchase_phone_ordered, "PurchasePhoneOrdered", {financial, 0x200000, advanced | banking}, paid, needs_commit),
    TYPE(purchase_mail_ordered, "PurchaseMailOrdered", {financial, 0x400000, advanced | banking}, paid, needs_commit),
    TYPE(account_verification, "AccountVerification", {non_financial, 0x4000, advanced}, paid),
    TYPE(giro, "Giro", {financial, 0x80, banking}, paid, needs_commit),
    TYPE(combined, "Combined", {financial, 0x100, banking}, paid, needs_commit),
    TYPE(authorize_credit, "AuthorizeCredit", {financial, 0x200, banking}, paid, needs_commit),
    TYPE(authorize_deposit, "AuthorizeDeposit", {financial, 0x400, banking}, paid, needs_commit),
    TYPE(reservation, "Reservation", {non_financial, 0x20, hospitality}, paid),
    TYPE(adjust_reservation, "AdjustReservation", {non_financial, 0x40, hospitality}, paid),
    TYPE(cancel_reservation, "CancelReservation", {non_financial, 0x80, hospitality}, paid),
    TYPE(purchase_reservation, "PurchaseReservation", {financial, 0x40000, hospitality}, paid, needs_commit),
    TYPE(purchase_reservation_phone_authorized, "PurchaseReservationPhoneAuthorized",
     {financial, 0x80000, hospitality}, paid, needs_commit),
    TYPE(load_voucher, "LoadVoucher", {financial, 0x10000, services}, paid, needs_commit),
    TYPE(collect_points, "CollectPoints", {financial, 0x20000, services}, paid, needs_commit),
    TYPE(funding, "Funding", {financial, 0x4000000, services}, paid, needs_commit),
    TYPE(refunding, "Refunding", {financial, 0x8000000, services}, paid, needs_commit),
    TYPE(load, "Load", {financial, 0x1000000, services}, paid, needs_commit),
    TYPE(unload, "Unload", {financial, 0x2000000, services}, paid, needs_commit),
    TYPE(activate_card, "ActivateCard", {financial, 0x800000, services}, paid, needs_commit),
};
// clang-format on

std::vector<request_row> kinds_and_types() {
  std::vector<request_row> rows(std::begin(kinds), std::end(kinds));
  rows.insert(rows.end(), std::begin(transaction_types), std::end(transaction_types));
  return rows;
}

// For tests that care about the result alone; what the function hands out is dropped.
std::string call(const request_row& row, ko_terminal* self) {
  std::optional<std::string> shown;
  return result_name(row.api.call(self, shown));
}

// The listener keeps a bare pointer to told, so the story has to outlive the terminal or the
// terminal has to be disposed of first.
void add_listener(ko_terminal* self, const request_row& row, story& told) {
  ko_terminal_listener_record record{};
  record.user_pointer = &told;
  row.api.listen(record);
  record.print_receipts = [](auto* event, auto* data, void* user) {
    static_cast<story*>(user)->note("print_receipts", event, data);
  };
  // This callback hears of requests of any kind. Those of the story's own kind become a line, the
  // others a step, and so one listener records both the outcome and the way there.
  record.request_completed = [](auto* event, ko_object* response, void* user) {
    auto& so_far = *static_cast<story*>(user);
    so_far.note("request_completed", event, response);
    if (event->request_kind != so_far.kind) so_far.steps.push_back(event->request_kind);
  };
  EXPECT_OK(ko_terminal_add_listener(self, created(ko_terminal_listener_create, &record)));
}

// Each step on the way has a completion of its own.
std::vector<int32_t> steps_of(const std::string& way) {
  std::vector<int32_t> steps;
  std::istringstream words(way);
  for (std::string word; words >> word;) {
    // Only words that are functions in kinds count, so the "*" falls through: "Activate
    // OpenDialogMode *" gives the kinds of activate and open_dialog_mode. A function with two
    // rows, such as InitTransaction, would be counted twice, but no route has one as a step.
    for (const request_row& row : kinds) {
      if (row.function == word) steps.push_back(row.api.kind);
    }
  }
  return steps;
}

// Runs one request from one hub on a fresh register and compares the result, the wire, the steps,
// the order of callbacks and the response with the row. A failed ASSERT leaves this function only,
// so the remaining hubs and rows are still tried.
void follow(const request_row& row, size_t hub, bool synchronous) {
  SCOPED_TRACE(fmt::format("{} from hub {}, {}synchronous", row.function, hub, synchronous ? "" : "a"));
  // Declared before the register, and therefore destroyed after it, as the listener points to it.
  story told{row.api.kind};
  cash_register till;
  till.go_to(hubs[hub]);
  add_listener(till, row, told);
  // Commit and Rollback have no payment to settle on this register, so their answer is written out
  // by hand. It holds a receipt because both rows expect print data as the response and a call of
  // print_receipts.
  if (row.traits & settles_a_payment) {
    till.terminal.on(row.function, answer_with("<zarml:PrintData><zarml:Receipt Recipient=\"Merchant\">Done"
                                               "</zarml:Receipt></zarml:PrintData>"));
  }

  // Compares pointers and not text: an empty route is not null, so it counts as taken and has to
  // end with ok.
  const bool taken = row.ways[hub] != refused;
  const std::string result = taken ? "ok" : "zarml_wrong_state";
  std::optional<std::string> handed_out;
  if (synchronous) {
    EXPECT_EQ(result_name(row.api.call(till, handed_out)), result);
  } else {
    // Starting succeeds even where the request is going to be refused. The wrong state is reported
    // by the completion, which the wait below checks for both forms.
    ASSERT_OK(row.api.start(till));
  }
  // The space ends the name, so that waiting for "transaction" cannot be satisfied by a kind whose
  // name merely goes on from there, such as transaction_info_request.
  ASSERT_EQ(till.wait_for(row.api.name + " "), row.api.name + " " + result);
  till.pass({});

  std::string wire = taken ? row.ways[hub] : "";
  EXPECT_EQ(told.steps, steps_of(wire));
  // Puts the request itself in for the star, so login with the shift open must read "Deactivate
  // Login". A route without a star stays as it is: close_dialog_mode from a closed shift sends
  // "Activate" and never itself.
  if (wire.ends_with('*')) wire.replace(wire.size() - 1, 1, row.function);
  EXPECT_EQ(till.sent(), wire);

  // The order is part of the check: receipts come first, then the request's own callback, then the
  // general one. A refused request has no receipts but still gets both completions.
  std::vector<std::string> lines{"own " + result, "request_completed " + result};
  if (taken && (row.traits & prints)) lines.insert(lines.begin(), "print_receipts ok");
  EXPECT_EQ(told.lines, lines);

  const std::string response = told.shown["request_completed"];
  EXPECT_THAT(response, ::testing::StartsWith(taken && !row.response.empty() ? row.response : "(null)"));
  EXPECT_EQ(told.shown["own"], response);
  // The caller of the synchronous form must get the same response as the listeners. Where nothing
  // was handed out, as in the asynchronous form or a function without such a parameter, the
  // comparison is with itself and holds.
  EXPECT_EQ(handed_out.value_or(response), response);
}

// Six runs for each row: three hubs, each in the synchronous and the asynchronous form.
TEST(every_request, finds_its_way_from_every_hub) {
  for (const request_row& row : kinds) {
    for (size_t hub = 0; hub < std::size(hubs); ++hub) {
      follow(row, hub, true);
      follow(row, hub, false);
    }
  }
}

// Wherever a request is sent without a step before it.
void at_its_hubs(const std::function<void(cash_register&, const request_row&, place)>& check) {
  for (const request_row& row : kinds) {
    for (size_t hub = 0; hub < std::size(hubs); ++hub) {
      // Null is tested first, because a null pointer may not be compared with a string. The
      // std::string makes it a comparison of text, as two "*" literals need not share an address.
      // Rows without a bare star, such as commit and rollback, are skipped altogether.
      if (!row.ways[hub] || row.ways[hub] != std::string("*")) continue;
      SCOPED_TRACE(fmt::format("{} in hub {}", row.function, hub));
      cash_register till;
      till.go_to(hubs[hub]);
      check(till, row, hubs[hub]);
      // Whatever the check has put the terminal through, the register must have kept its first
      // connection.
      EXPECT_EQ(till.terminal.connections(), 1);
    }
  }
}

// Compares the last two messages of this function. The list also holds what was sent in earlier
// rounds and on the way to the hub, so the last two are the ones just exchanged. The repeat must
// have the same content under a new sequence number.
void expect_sent_twice(cash_register& till, const request_row& row) {
  std::vector<message> all = till.terminal.received();
  std::erase_if(all, [&](const message& one) { return one.function != row.function; });
  // Without this the index size() - 2 would wrap around when fewer than two were sent.
  ASSERT_GE(all.size(), 2u);
  const message &first = all[all.size() - 2], &second = all.back();
  EXPECT_EQ(first.find("Request").content(), second.find("Request").content());
  EXPECT_NE(first.attribute("SequenceNumber"), second.attribute("SequenceNumber"));
}

TEST(every_request, ends_with_the_terminals_error_and_can_be_tried_again) {
  at_its_hubs([](cash_register& till, const request_row& row, place) {
    story told{row.api.kind};
    add_listener(till, row, told);
    // Takes the place of one answer only: the first call meets the refusal, and the second gets
    // the usual answer.
    till.terminal.on(row.function, refuse(550));
    EXPECT_EQ(call(row, till), "cardholder_stop");
    EXPECT_EQ(call(row, till), "ok");
    EXPECT_EQ(till.sent(), row.function + " " + row.function);
    // The story ends with this lambda while the register lives on in at_its_hubs, so the terminal
    // and its listener have to go first.
    ko_terminal_dispose(till);
    // Keeps the two lines of the refused call and cuts off those of the successful one. Had a
    // receipt been announced for the refusal, it would show among these two.
    told.lines.resize(2);
    EXPECT_THAT(told.lines, ElementsAre("own cardholder_stop", "request_completed cardholder_stop"));
  });
}

TEST(every_request, is_sent_again_or_fails_when_the_terminal_is_busy) {
  at_its_hubs([](cash_register& till, const request_row& row, place where) {
    till.terminal.on(row.function, report("Busy") + refuse(result::busy) + report("Idle"));
    // Device maintenance is sent again in the shifts and fails only in dialog mode. A trait holds
    // for all hubs of a row, so this case has to be named here.
    if ((row.traits & fails_when_busy) || (row.api.kind == ko_c_rk_device_maintenance && where == dialog_mode)) {
      EXPECT_EQ(call(row, till), "busy_maintenance");
      // Lets the reported Idle arrive before the wire is read, so that a repeat set off by it
      // would be seen.
      till.catch_up();
      EXPECT_EQ(till.sent(), row.function);
    } else {
      EXPECT_EQ(call(row, till), "ok");
      EXPECT_EQ(till.sent(), row.function + " " + row.function);
      expect_sent_twice(till, row);
    }
  });
}

TEST(every_request, recovers_once_from_a_wrong_state) {
  at_its_hubs([](cash_register& till, const request_row& row, place where) {
    // These two go other ways: see the tests of the login and of the hubs.
    if (row.api.kind == ko_c_rk_login || (row.api.kind == ko_c_rk_client_identification && where != shift_open)) return;
    // Three refusals stretch over two calls. The first call is refused, asks for the status, is
    // refused again and gives up with zarml_wrong_state. The second uses up the third refusal,
    // asks again and then succeeds. The wire therefore looks the same both times, and the second
    // round shows that the recovery is available anew for each call.
    till.terminal.on(row.function, refuse(result::wrong_state), 3);
    for (const char* result : {"zarml_wrong_state", "ok"}) {
      EXPECT_EQ(call(row, till), result);
      EXPECT_EQ(till.sent(), row.function + " TerminalStatus " + row.function);
      expect_sent_twice(till, row);
    }
  });
}

TEST(every_request, needs_one_of_its_guides) {
  for (const int32_t guide : each_guide()) {
    cash_register till(with_guides(guide));
    // With no connection to be had, the failure to connect is the sign that a request got past the
    // check of its guides. One that is not allowed must fail earlier, with another result.
    till.terminal.refuse_connections();
    for (const request_row& row : kinds_and_types()) {
      // One guide in common is enough: balance_inquiry passes under advanced as well as under
      // banking.
      const bool allowed = !row.needs.guides || (row.needs.guides & guide);
      const bool maintenance = row.api.kind == ko_c_rk_device_maintenance;
      EXPECT_EQ(call(row, till), allowed       ? "api_connect_fail_terminal"
                                 : maintenance ? "api_disabled_feature"
                                               : "api_function_disallowed")
          << row.function << " with guide " << guide;
    }
  }
}

TEST(every_request, needs_the_terminal_to_offer_it) {
  for (const request_row& row : kinds_and_types()) {
    SCOPED_TRACE(row.function);
    cash_register till;
    withdraw(till, row.needs);
    if (row.api.kind == ko_c_rk_logout) {
      till.go_to(shift_closed);  // Before a login it is done without asking.
    } else {
      // Until the terminal has told its features the request is taken on, and so has a completion.
      ASSERT_OK(row.api.start(till));
      EXPECT_EQ(till.wait_for(row.api.name + " "), row.api.name + " api_function_disallowed");
      EXPECT_EQ(till.sent(), "FeatureRequest");
    }
    // The features are known by now, so the start itself is refused: no completion is heard and
    // nothing is sent.
    EXPECT_EQ(result_name(row.api.start(till)), "api_function_disallowed");
    EXPECT_THAT(till.heard(), IsEmpty());
    EXPECT_EQ(till.sent(), "");
  }
}

TEST(every_transaction, is_held_for_a_commit_if_it_moves_money) {
  for (const request_row& row : kinds_and_types()) {
    // Top-ups are payments too, though they have a kind of their own. The purchase of one is held
    // for a commit and the reversal is not.
    if (row.api.kind != ko_c_rk_transaction && row.api.kind != ko_c_rk_mobile_topup) continue;
    SCOPED_TRACE(row.function);
    const bool held = row.traits & needs_commit;
    cash_register till;
    till.go_to(shift_open);
    std::optional<std::string> shown;
    EXPECT_OK(row.api.call(till, shown));
    EXPECT_THAT(shown.value_or(""), ::testing::StartsWith(row.response));
    // Where nothing is held the commit has to be refused by the register itself, so only the
    // transaction appears on the wire.
    EXPECT_EQ(result_name(ko_terminal_commit(till)), held ? "ok" : "zarml_wrong_state");
    EXPECT_EQ(till.sent(), row.function + (held ? " Commit" : ""));
  }
}

TEST(request, an_alias_is_not_to_be_had_from_a_terminal) {
  cash_register till;
  owned<ko_string> alias;
  // Both forms refuse at once, and the asynchronous one then brings no completion either.
  EXPECT_EQ(result_name(ko_terminal_request_alias(till, string_of("1"), alias.out())), "api_function_disallowed");
  EXPECT_EQ(result_name(ko_terminal_request_alias_async(till, string_of("1"))), "api_function_disallowed");
  EXPECT_THAT(till.heard(), IsEmpty());
}

TEST(request, a_top_up_without_its_data_is_paid_all_the_same) {
  cash_register till;
  // Renames the element, so that the answer arrives without the data it should hold. The call
  // still succeeds and hands out an object with print data, and the payment can be committed.
  till.terminal.on("MobileTopupPurchase", answer_replacing("MobileTopupData", "Other"));
  owned<ko_mobile_topup_data> data;
  ASSERT_OK(ko_terminal_mobile_topup(till, ko_c_mtt_purchase, string_of("Mobile"), francs(1000), data.out()));
  EXPECT_NE(got(ko_mobile_topup_data_get_print_data, data), nullptr);
  EXPECT_OK(ko_terminal_commit(till));
}

// The functions called are asynchronous, and yet the refusal has to be their return value. Nothing
// may be heard later, and not even a connection may be opened.
TEST(request, a_container_with_a_foreign_element_is_refused_unsent) {
  cash_register till;
  const auto text = string_of("text");
  const auto by_text = created(ko_map_create);
  ASSERT_OK(ko_map_set(by_text, text, text));
  EXPECT_REFUSED(ko_terminal_change_settings_async(till, by_text));
  EXPECT_REFUSED(ko_terminal_send_card_command_async(till, list_with({text})));
  // An empty list is refused here just like one with a wrong element.
  EXPECT_REFUSED(ko_terminal_provide_vas_result_async(till, created(ko_vas_result_create, list_with({}))));
  EXPECT_REFUSED(ko_terminal_provide_loyalty_basket_async(till, list_with({text})));

  // Put in behind the back of the object that holds the list.
  const auto shown = any_dialog();
  // The request was in order when it was created, so the check has to be made when it is handed to
  // the terminal and not only when its parts are set.
  ASSERT_OK(ko_map_set(got(ko_show_dialog_request_get_placeholder_items, shown), text, text));
  EXPECT_REFUSED(ko_terminal_show_dialog_async(till, shown));
  EXPECT_THAT(till.heard(), IsEmpty());
  EXPECT_EQ(till.terminal.connections(), 0);
}

TEST(request, or_a_command_that_is_too_long_for_a_frame_is_refused_and_keeps_the_connection) {
  const log_capture quiet;
  cash_register till;
  till.go_to(dialog_mode);
  const auto print = [&](size_t length) {
    return ko_terminal_print_on_terminal(till, string_of(std::string(length, 'x')));
  };
  ASSERT_OK(print(1));
  // The message that carried one character shows how much is taken up by all the rest, and what
  // remains of 32767 is the longest text. Had that message been 400 long, the rest would be 399
  // and the longest text 32368.
  const size_t longest = 32767 - (till.terminal.received().back().text.size() - 1);
  EXPECT_OK(print(longest - 9));       // Room for a sequence number of ten digits.
  EXPECT_REFUSED(print(longest + 1));  // It would fit without its sequence number.
  // The limit was measured on PrintOnTerminal and is not exact for another message, so the text
  // goes 500 beyond it.
  EXPECT_REFUSED(ko_terminal_change_language_for_request(till, string_of(std::string(longest + 500, 'x'))));
  EXPECT_OK(ko_terminal_eject_card(till));
  // The refused ones left no trace on the wire, and EjectCard still went through after them.
  EXPECT_EQ(till.sent(), "PrintOnTerminal PrintOnTerminal EjectCard");
}

TEST(request, that_its_properties_make_too_long_is_refused_when_its_turn_comes) {
  const log_capture quiet;
  cash_register till(
      [](ko_terminal_settings* settings) { ko_terminal_settings_set_auto_sys_info(settings, ko_c_bool_true); });
  const auto info = created(ko_ecr_info_create);
  const auto infos = list_with({});
  ASSERT_OK(ko_ecr_info_set_configuration(info, string_of(std::string(255, 'x'))));
  // The same entry 128 times is 128 * 255 = 32640 characters of text, 127 short of 32767, and the
  // markup around the entries takes it over the limit.
  for (int i = 0; i < 128; ++i) ASSERT_OK(ko_list_add(infos, info));
  ASSERT_OK(ko_terminal_set_ecr_data(till, infos));
  // This value alone is as long as a whole frame, so a message that carries it cannot fit.
  ASSERT_OK(ko_terminal_set_pos_id(till, string_of(std::string(32767, 'x'))));

  EXPECT_REFUSED(ko_terminal_eject_card(till));  // Its login follows the features,
  EXPECT_REFUSED(ko_terminal_eject_card(till));  // and this one's comes first.
  ASSERT_OK(ko_terminal_set_pos_id(till, string_of("1")));
  // With the short value the login fits again, but the ecr data is unchanged and still makes this
  // request too long.
  EXPECT_REFUSED(ko_terminal_system_information(till, owned<ko_system_information_response>().out()));
  EXPECT_OK(ko_terminal_eject_card(till));
  EXPECT_EQ(till.sent(), "FeatureRequest Login EjectCard");
  EXPECT_EQ(till.terminal.connections(), 1);
}

// Requests are built while two threads keep changing the list they are built from.
TEST(request, is_built_from_ecr_data_that_other_threads_add_to) {
  cash_register till;
  const auto keep_adding = [&](std::stop_token stop) {
    while (!stop.stop_requested()) {
      const auto info = created(ko_ecr_info_create);
      EXPECT_OK(ko_ecr_info_set_type(info, ko_c_eit_os));
      EXPECT_OK(ko_terminal_add_ecr_data(till, info));
    }
  };
  // Declared after the register, so that they are stopped and joined before it is destroyed, also
  // when an ASSERT below leaves the test early.
  const std::jthread one(keep_adding), other(keep_adding);
  for (int i = 0; i < 100; ++i) {
    ASSERT_OK(ko_terminal_system_information(till, owned<ko_system_information_response>().out()));
    // Waits for the message of this round, counting from 1. Two entries are expected however many
    // have been added by then, so an added entry must not pile up beside those of its type.
    ASSERT_EQ(element{till.terminal.wait_for("SystemInformation", i + 1).text}.find_all("EcrInfo").size(), 2u);
  }
}

TEST(request, maintenance_without_its_guide_fails_and_keeps_the_connection) {
  for (const place where : hubs) {
    // The dialog guide is there because the dialog mode could not be reached without it. The guide
    // that maintenance needs is missing.
    cash_register till(with_guides(dialogs));
    till.go_to(where);
    ASSERT_OK(ko_terminal_device_maintenance_async(till, ko_c_mt_clean_readers));
    till.catch_up();
    EXPECT_THAT(till.heard(), ElementsAre("device_maintenance api_disabled_feature"));
    EXPECT_EQ(till.sent(), "");
  }
}

// Commands.

struct command_row {
  int32_t (*give)(ko_terminal*);
  std::string function, carries;
  offer needs;
  // With the shift open, during a purchase, and while that waits for its commit.
  std::array<std::string, 3> fates;
};

// The currency is borrowed from an amount made for the purpose, as the discount takes it as a
// separate argument.
int32_t adjust_with_discount(ko_terminal* self) {
  const auto discount =
      created(ko_amount_discount_create, 10, got(ko_amount_get_currency, francs(0)), string_of("ten"));
  return ko_terminal_amt_adjustment_2(self, francs(90), discount, nullptr, nullptr);
}

// The text travels as hexadecimal: H is 48 and i is 69, hence the 4869 in the table.
int32_t send_app_data(ko_terminal* self) {
  return ko_terminal_third_party_app_data(
      self, created(ko_third_party_app_payload_create, ko_c_tpaid_linkly_slave_app, string_of("Hi")));
}

// clang-format off
const command_row commands[] = {
    {ko_terminal_cancel, "Cancel", "", {non_financial, 0x1}, {"sent", "sent", "sent"}},
    {[](ko_terminal* self) { return ko_terminal_cancel2(self, ko_c_bool_true, ko_c_bool_false); },
     "Cancel", "<zarml:SilentFlag>1<", {non_financial, 0x1, petrol | unattended | advanced}, {"sent", "sent", "sent"}},
    {ko_terminal_hold_commit, "HoldCommit", "",
     {non_financial, 0x10, unattended}, {"zarml_wrong_state", "request_pending", "sent"}},
    {[](ko_terminal* self) { return ko_terminal_amt_adjustment(self, francs(90)); },
     "AmtAdjustment", ">90</zarml:Amount>",
     {financial, 0x100000, unattended | services}, {"zarml_wrong_state", "sent", "zarml_wrong_state"}},
    {adjust_with_discount,
     "AmtAdjustment", ">10</zarml:AmountDiscount>",
     {financial, 0x100000, unattended | services}, {"zarml_wrong_state", "sent", "zarml_wrong_state"}},
    {[](ko_terminal* self) { return ko_terminal_change_language_for_request(self, string_of("fr")); },
     "ChangeLanguage", ">fr<", {status, 0x200}, {"sent", "sent", "sent"}},
    {ko_terminal_screenshot, "Screenshot", "", {remote, 0x1, ko_c_guide_remote}, {"sent", "request_pending", "sent"}},
    {send_app_data, "ThirdPartyAppData", ">4869<",
     {non_financial, 0x8000, services}, {"sent", "request_pending", "sent"}},
};
// clang-format on

TEST(every_command, is_sent_where_it_makes_sense_and_disturbs_no_payment) {
  for (const command_row& row : commands) {
    SCOPED_TRACE(row.function);
    cash_register till;
    const auto fate = [&] {
      // Reading the wire also empties it, so this drops what went before and leaves only the
      // command's own message to be seen below.
      till.sent();
      const std::string result = result_name(row.give(till)), wire = till.sent();
      // Nothing was sent, so the result says why. A command that was sent but did not return ok
      // shows its result as well, and so fails the comparison with "sent".
      if (wire.empty()) return result;
      EXPECT_EQ(wire, row.function);
      EXPECT_THAT(till.terminal.received().back().text, HasSubstr(row.carries));
      return result == "ok" ? "sent" : result;
    };
    till.go_to(shift_open);
    EXPECT_EQ(fate(), row.fates[0]);

    // The terminal takes the purchase on and then keeps its answer back until release(), which
    // leaves time to give the command in the middle of the payment.
    till.terminal.on("Purchase", carry_out() + hold() + answer());
    ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(100)));
    EXPECT_EQ(fate(), row.fates[1]);
    till.terminal.release();
    EXPECT_EQ(till.wait_for("transaction"), "transaction ok");
    EXPECT_EQ(fate(), row.fates[2]);
    // The purchase ended with ok and can still be committed after three tries of the command, so
    // none of them has disturbed it.
    EXPECT_OK(ko_terminal_commit(till));
  }
}

TEST(show_dialog, an_answer_that_is_not_well_formed_counts_as_a_lost_connection) {
  cash_register till;
  // The attribute's value cannot be read as hexadecimal. The request must then end as if the
  // connection had been lost, and not with a response that lacks a part.
  till.terminal.on("ShowDialog",
                   answer_with(R"(<zarml:ResourceInformation Reason="Ok"><zarml:CardData Asrpd="no hex"/>)"
                               "</zarml:ResourceInformation>"));
  ASSERT_OK(ko_terminal_show_dialog_async(till, any_dialog()));
  EXPECT_EQ(till.wait_for("show_dialog"), "show_dialog api_connection_lost_terminal");
}

TEST(every_command, needs_one_of_its_guides_and_the_terminal_to_offer_it) {
  for (const int32_t guide : each_guide()) {
    cash_register till(with_guides(guide));
    for (const command_row& row : commands) {
      const bool allowed = !row.needs.guides || (row.needs.guides & guide);
      // Hold and adjustment make no sense without a payment, and there is none here. The guide is
      // checked first, so a missing one gives api_function_disallowed for them too.
      const bool needs_a_payment = row.fates[0] != "sent";
      EXPECT_EQ(result_name(row.give(till)), !allowed          ? "api_function_disallowed"
                                             : needs_a_payment ? "zarml_wrong_state"
                                                               : "ok")
          << row.function << " with guide " << guide;
    }
    // No request has been made, so there is no connection, and a command does not open one. Those
    // that return ok have been accepted without anything reaching a terminal.
    EXPECT_EQ(till.terminal.connections(), 0);
  }
  for (const command_row& row : commands) {
    cash_register till;
    withdraw(till, row.needs);
    // Reaching the hub makes the terminal tell its features, and only then can a withdrawn one be
    // noticed. In the loop above the same commands pass without a connection.
    till.go_to(shift_open);
    EXPECT_EQ(result_name(row.give(till)), "api_function_disallowed") << row.function;
  }
}

}  // namespace
}  // namespace kolt::testing
