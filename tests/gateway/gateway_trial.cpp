/*
 * Runs one flow against a scripted gateway, synchronously or through the listener, and checks that
 * what the application was told agrees with what the ledger now holds. The constructor seeds the
 * ledger and takes a snapshot, use() attaches the listener, run() makes the request and then the
 * flow's decision, and audit_ledger() compares the ledger with the snapshot. Each returned code
 * goes through result_of(), which in asynchronous mode waits until hear() has counted the matching
 * event. The counters, the last result and the reference are shared between those two sides under
 * mutex_.
 */
#include "gateway/gateway_trial.h"

#include <fmt/format.h>
#include <gmock/gmock.h>

#include "gateway/http.h"

namespace kolt::testing {
namespace {

using ::testing::AnyOf;
using ::testing::StartsWith;

constexpr char paid[] = "2:7:1:456", reserved[] = "2:7:1:457";  // The terminal's references of TX1 and TX2.

int32_t commit(ko_terminal* object, bool synchronous) {
  return synchronous ? ko_terminal_commit(object) : ko_terminal_commit_async(object);
}

// The temporary for the print data lives until the end of the full expression, so the call can
// fill it and it is released right after.
int32_t rollback(ko_terminal* object, bool synchronous) {
  return synchronous ? ko_terminal_rollback(object, owned<ko_print_data>().out()) : ko_terminal_rollback_async(object);
}

// Turns a ledger into lines of text that can be compared. A captured transaction shows its
// captured amount, so 1250 taken from a reservation of 5000 reads "TX2 captured 1250"; in the
// other states the full amount is shown, as in "TX2 cancelled 5000".
std::vector<std::string> entries(const gw::ledger& books) {
  // Indexed by the value of gw::transaction_status, so the order here has to follow that
  // enumeration.
  constexpr const char* statuses[] = {"authorized", "captured", "cancelled"};
  std::vector<std::string> all = books.aliases;
  for (const gw::transaction& one : books.transactions) {
    all.push_back(fmt::format("{} {}{} {}", one.id, one.kind == gw::transaction_kind::refund ? "refund " : "",
                              statuses[static_cast<int>(one.status)],
                              one.status == gw::transaction_status::captured ? one.captured_amount : one.amount));
  }
  for (const gw::nubrel_refund& one : books.nubrel_refunds) all.push_back(fmt::format("{} {}", one.id, one.amount));
  // One line for each closing. Closing twice therefore gives "batch closed, batch closed", which
  // does not match the flow's expectation.
  all.insert(all.end(), books.batches_closed, "batch closed");
  return all;
}

// Keeps the lines of the later ledger whose text was not in the earlier one. A transaction with a
// new status appears once, in its new form; a line that has merely vanished is not reported.
std::string changes(const gw::ledger& before, const gw::ledger& after) {
  std::vector<std::string> changed = entries(after);
  for (const std::string& old : entries(before)) std::erase(changed, old);
  return fmt::format("{}", fmt::join(changed, ", "));
}

// The two gateways put their reference in different fields; the second is asked for only if the
// first is null.
ko_string* reference_in(ko_transaction_response* response) {
  auto* information = got(ko_transaction_response_get_transaction_information, response);
  ko_string* at_merivo = got(ko_transaction_information_get_zarn_trx_ref_num, information);
  return at_merivo ? at_merivo : got(ko_transaction_information_get_omnichannel_payment_id, information);
}

// The README's row "Gateway, not known".
bool leaves_open(int32_t result, bool from_nubrel) {
  // After these results audit_ledger() also accepts that the payment was booked. 80 belongs to
  // them only for Nubrel.
  return ::testing::Value(result, AnyOf(3, 10, 14, 57, 60, 63)) || (result == 80 && from_nubrel);
}

}  // namespace

// The ledger starts with TX1 and TX2 and without Nubrel refunds, so whatever a flow creates is TX3
// or RF1. An empty last column means that a failure may leave no trace; a flow that authorizes
// before it captures may leave the authorization. The table is static because each flow_run keeps
// a reference into it.
const std::vector<flow>& every_flow() {
  constexpr int32_t transaction = ko_c_rk_transaction, purchase = ko_c_tt_purchase, credit = ko_c_tt_credit;
  constexpr int32_t finalize = ko_c_tt_finalize_purchase, cancel = ko_c_tt_cancel_reservation;
  constexpr const char *tx1 = "0:0:3:TX1", *tx2 = "0:0:3:TX2", *tx3 = "0:0:3:TX3";
  constexpr const char *charged = "TX3 captured 1250", *authorized = "TX3 authorized 1250";
  constexpr const char *refunded = "TX3 refund captured 1250", *promised = "TX3 refund authorized 1250";
  // clang-format off
  static const std::vector<flow> flows = {
      {"purchase", transaction, purchase, {alias}, nullptr,
       "AuthorizeDirect Capture", tx3, charged, authorized},
      {"purchase_and_commit", transaction, purchase, {alias}, commit,
       "AuthorizeDirect Capture", tx3, charged, authorized},
      {"purchase_and_rollback", transaction, purchase, {alias}, rollback,
       "AuthorizeDirect Cancel", tx3, "TX3 cancelled 1250", authorized},
      {"purchase_by_reference", transaction, purchase, {zarn(tx1)}, nullptr,
       "AuthorizeReferenced Capture", tx3, charged, authorized},
      {"reservation", transaction, ko_c_tt_reservation, {alias}, nullptr,
       "AuthorizeDirect", tx3, authorized, ""},
      {"capture", transaction, finalize, {zarn(tx2)}, nullptr,
       "Inquire Capture", tx2, "TX2 captured 1250", ""},
      {"capture_from_terminal", transaction, ko_c_tt_purchase_reservation, {zarn(reserved)}, commit,
       "AcquireTransaction Capture", tx2, "TX2 captured 1250", ""},
      {"cancellation", transaction, cancel, {zarn(tx2)}, nullptr,
       "Inquire Cancel", tx2, "TX2 cancelled 5000", ""},
      {"cancellation_from_terminal", transaction, cancel, {zarn(reserved)}, nullptr,
       "AcquireTransaction Cancel", tx2, "TX2 cancelled 5000", ""},
      {"refund_by_alias", transaction, credit, {alias}, nullptr,
       "RefundDirect Capture", tx3, refunded, promised},
      {"refund_by_reference", transaction, credit, {zarn(tx1)}, commit,
       "Refund Capture", tx3, refunded, promised},
      {"refund_from_terminal", transaction, credit, {zarn(paid)}, nullptr,
       "AcquireTransaction Refund Capture", tx3, refunded, promised},
      {"alias", ko_c_rk_request_alias, 0, {}, nullptr,
       "InsertAlias", "ALIAS1", "ALIAS1", ""},
      {"balance", ko_c_rk_balance, 0, {}, nullptr,
       "BatchClose", "", "batch closed", ""},
      {"nubrel_refund", transaction, credit, at_nubrel, nullptr,
       "NubrelRefund NubrelLookup", "RF1", "RF1 1250", ""},
  };
  // clang-format on
  return flows;
}

const flow& flow_named(std::string_view name) {
  // An unknown name gives the index one past the end, for which at() throws.
  return every_flow().at(std::ranges::find(every_flow(), name, &flow::name) - every_flow().begin());
}

flow_run::flow_run(const flow& what, bool synchronous, std::function<void()> on_gateway_thread)
    : gateway(std::move(on_gateway_thread)),
      flow_(what),
      synchronous_(synchronous),
      paid_at_terminal_(string_of(paid)) {
  // Lives until the process ends, so that the authorities need not be loaded again for each trial.
  static const auto authorities_stay_loaded = https_client();
  // The order matters: the table expects the payment to be TX1 and the reservation TX2.
  gateway.add_transaction({.amount = 5000, .status = gw::transaction_status::captured, .terminal_reference = paid});
  gateway.add_transaction({.amount = 5000, .terminal_reference = reserved});
  // Taken after the seeding, or TX1 and TX2 would count as changes.
  at_first_ = gateway.money();
}

// The returned function refers to this object and its gateway, so it must be applied while both
// live.
settings_change flow_run::settings(bool routed) const {
  return [this, routed](ko_terminal_settings* settings) {
    if (routed || !flow_.is_at_nubrel()) use_merivo(settings, gateway);
    if (routed || flow_.is_at_nubrel()) use_nubrel(settings, gateway);
    EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, routed ? ko_c_cm_fixed_ip : ko_c_cm_gateway));
    EXPECT_OK(ko_terminal_settings_set_prefer_omni_channel(settings, INT32_MAX));
    // With auto commit on, a flow that decides for itself would find nothing left to decide.
    EXPECT_OK(ko_terminal_settings_set_auto_commit(settings, flow_.decide ? ko_c_bool_false : ko_c_bool_true));
  };
}

void flow_run::use(ko_terminal* object) {
  ko_terminal_listener_record record{};
  record.user_pointer = this;
  // Without captures, so that it converts to a C function pointer; the object comes back through
  // user_pointer.
  record.request_completed = [](const ko_request_completed_event* event, ko_object* response, void* self) {
    static_cast<flow_run*>(self)->hear(*event, response);
  };
  EXPECT_OK(ko_terminal_add_listener(object_ = object, created(ko_terminal_listener_create, &record)));
}

int32_t flow_run::run() {
  outcome_ = result_of(start(flow_.request, flow_.type, details_));
  // Kept apart from outcome_, which the decision overwrites: the audit must know that a payment
  // was approved even if its commit failed.
  approved_ = outcome_ == ko_c_rc_ok;
  if (approved_ && flow_.decide) outcome_ = result_of(flow_.decide(object_, synchronous_));
  return outcome_;
}

// Asynchronously this returns only whether the request was accepted, synchronously its final
// result. Both go through result_of().
int32_t flow_run::start(int32_t request, int32_t type, ko_transaction_request* details) {
  if (!synchronous_) {
    return request == ko_c_rk_transaction ? ko_terminal_transaction2_async(object_, type, details)
           : request == ko_c_rk_balance   ? ko_terminal_balance_async(object_)
                                          : ko_terminal_request_alias_async(object_, paid_at_terminal_);
  }
  owned<ko_transaction_response> payment;
  owned<ko_balance_response> balance;
  owned<ko_string> alias_id;
  const int32_t result =
      request == ko_c_rk_transaction ? ko_terminal_transaction2(object_, type, details, payment.out())
      : request == ko_c_rk_balance   ? ko_terminal_balance(object_, balance.out())
                                     : ko_terminal_request_alias(object_, paid_at_terminal_, alias_id.out());
  // A response comes with success and only then.
  EXPECT_EQ(payment || balance || alias_id, result == ko_c_rc_ok);
  if (payment || alias_id) note(payment ? reference_in(payment) : alias_id);
  return result;
}

// Counts the request as due one event, then gives its final result. Counters serve better than a
// flag because the event may come before this function has the lock: then heard_ is already 1 when
// due_ becomes 1, and the wait ends at once. A following commit raises due_ to 2 and waits for the
// second event.
int32_t flow_run::result_of(int32_t returned) {
  std::unique_lock lock(mutex_);
  if (returned == ko_c_rc_out_of_memory) return returned;  // It was not taken on.
  ++due_;
  if (synchronous_ || returned != ko_c_rc_ok) return returned;
  EXPECT_TRUE(changed_.wait_for(lock, patience, [&] { return heard_ >= due_ || !listening_; }));
  return heard_ >= due_ ? last_result_ : ko_c_rc_api_connection_lost_terminal;
}

void flow_run::hear(const ko_request_completed_event& event, ko_object* response) {
  const int32_t kind = event.request_kind;
  // Only what result_of() counts as due may be counted here. Transactions pass for each flow,
  // since audit() ends with one even after an alias or a balance.
  if (kind != flow_.request && kind != ko_c_rk_transaction && kind != ko_c_rk_commit && kind != ko_c_rk_rollback)
    return;
  // The reference is stored before heard_ rises, so a woken run() finds it there. It must also
  // happen before the lock below, as note() takes the same mutex.
  if (!synchronous_ && response && kind == ko_c_rk_request_alias) note(reinterpret_cast<ko_string*>(response));
  if (!synchronous_ && response && kind == ko_c_rk_transaction) {
    note(reference_in(reinterpret_cast<ko_transaction_response*>(response)));
  }
  const std::lock_guard lock(mutex_);
  ++heard_;
  last_result_ = event.result_code;
  changed_.notify_all();
}

void flow_run::note(ko_string* reference) {
  const char* text = reference ? got(ko_string_get_pointer, reference) : "";
  const std::lock_guard lock(mutex_);
  // Writes into the fixed array without allocating, cuts at 31 characters and ends the text; a
  // null reference leaves it empty.
  snprintf(reference_.data(), reference_.size(), "%s", text);
}

void flow_run::stop_listening() {
  const std::lock_guard lock(mutex_);
  listening_ = false;
  changed_.notify_all();
}

void flow_run::audit_ledger() {
  // Only after the hangup are the transcript and the ledger complete.
  EXPECT_TRUE(gateway.wait_for_hangup());
  SCOPED_TRACE("told " + result_name(outcome_) + " after " + gateway.transcript());
  // A failure may cut the exchanges short, but a repeated one shows: "AuthorizeDirect
  // AuthorizeDirect" does not begin "AuthorizeDirect Capture".
  EXPECT_THAT(flow_.exchanges, StartsWith(gateway.transcript()));

  const std::lock_guard lock(mutex_);
  // Where the reference may be lacking, one that is present must still be right.
  if (approved_ && (reference_.front() || !(may_lack_reference && flow_.is_at_nubrel()))) {
    EXPECT_STREQ(reference_.data(), flow_.reference);
  }
  const std::string changed = changes(at_first_, gateway.money());
  if (outcome_ == ko_c_rc_ok) {
    EXPECT_EQ(changed, flow_.booked);
  } else if (leaves_open(outcome_, flow_.is_at_nubrel())) {
    EXPECT_THAT(changed, AnyOf("", flow_.half_way, flow_.booked));
  } else {
    // A definite failure rules out the booked state: a failed purchase may leave "TX3 authorized
    // 1250", never "TX3 captured 1250".
    EXPECT_THAT(changed, AnyOf("", flow_.half_way));
  }
}

gateway_trial::gateway_trial(const flow& what, bool synchronous, std::function<void()> on_gateway_thread)
    : flow_run(what, synchronous, std::move(on_gateway_thread)) {
  // The base with its gateway exists before own_ is made from settings(false), and the listener
  // needs both.
  use(own_);
}

// Runs before the base is destroyed, so the listener's user pointer is still valid during the
// dispose. After audit() it is the second one.
gateway_trial::~gateway_trial() { ko_terminal_dispose(own_); }

void gateway_trial::audit() {
  audit_ledger();
  // Must come before the next request, whose event overwrites last_result_.
  if (heard_ > 0 && outcome_ != ko_c_rc_out_of_memory) {
    EXPECT_EQ(last_result_, outcome_);
  }
  // Approval followed by this result can only come from the decision, so decide is not null here.
  if (approved_ && outcome_ == ko_c_rc_out_of_memory) {
    EXPECT_OK(result_of(flow_.decide(own_, synchronous_)));  // The payment is still held.
  }

  // Taken after a repeated decision, so that the next number follows from the count: with three
  // transactions the new one is TX4.
  const gw::ledger before = gateway.money();
  const bool nubrel = flow_.is_at_nubrel();
  EXPECT_OK(result_of(start(ko_c_rk_transaction, nubrel ? ko_c_tt_credit : ko_c_tt_reservation,
                            request_with(nubrel ? at_nubrel : at_merivo))));
  // Comes before the reference and the counters are read without the lock.
  EXPECT_OK(ko_terminal_dispose(own_));
  EXPECT_EQ(reference_.data(), nubrel ? fmt::format("RF{}", before.nubrel_refunds.size() + 1)
                                      : fmt::format("0:0:3:TX{}", before.transactions.size() + 1));
  // An event too many shows here as well as one too few; requests refused for lack of memory were
  // never counted as due.
  EXPECT_EQ(heard_, due_);
}

}  // namespace kolt::testing
