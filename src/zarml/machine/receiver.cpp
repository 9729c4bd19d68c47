// How a received document becomes an event of the machine.
#include "core/values.h"
#include "data/error.h"
#include "data/terminal_information.h"
#include "data/transaction_response.h"
#include "data/vas.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/machine/machine.h"

namespace kolt {
namespace {

using callbacks = ko_terminal_listener_record;

// The reader and the callback are fixed at compile time, so each pair becomes a plain function
// that fits the table's process pointer. The reader runs before the notice is queued; if it
// throws, the application hears nothing of the notification and the failure goes to raise().
template <auto read, auto callback>
void pass_on(machine& m, const s_p_xml_node& notification) {
  m.notices.notify(callback, read(m.terminal, notification));
}

// Queues no notice, unlike pass_on. An exception from the reader still fails the event.
void check_configuration(machine& m, const s_p_xml_node& notification) {
  read_configuration_changed_notification(m.terminal, notification);
}

// The notifications that every state treats alike.
struct notification_row {
  zm_group group;
  zm_function function;
  const char* event;
  void (*process)(machine&, const s_p_xml_node&);
};
// clang-format off
constexpr notification_row notification_rows[] = {
    {zm_group_status, zm_function_configuration_changed, "notification_configuration_changed",
     check_configuration},
    {zm_group_status, zm_function_key_press, "notification_key_pressed",
     pass_on<read_key_press_notification, &callbacks::key_pressed>},
    {zm_group_status, zm_function_vas_info, "notification_vas_info",
     pass_on<read_vas_info_notification, &callbacks::vas_info>},
    {zm_group_fin_transaction, zm_function_deferred_auth, "notification_deferred_auth",
     pass_on<read_deferred_auth_notification, &callbacks::deferred_auth>},
    {zm_group_non_fin_transaction, zm_function_third_party_app_data, "notification_third_party_app_data",
     pass_on<read_third_party_app_data_notification, &callbacks::third_party_app_data>},
    {zm_group_remote, zm_function_screenshot, "notification_screenshot",
     pass_on<read_screenshot_notification, &callbacks::screenshot>},
};
// clang-format on

}  // namespace

void machine::receive(const s_p_xml_node& document, const zarml_envelope& envelope) noexcept {
  // Done for each document before its root is looked at, so even a late answer that is then
  // ignored arms the timer again.
  arm_keep_alive(timer::keep_alive_disconnect);
  if (envelope.root == zarml_root::response) receive_response(document, envelope);
  if (envelope.root == zarml_root::notification) receive_notification(document, envelope);
}

void machine::receive_response(const s_p_xml_node& document, const zarml_envelope& envelope) noexcept {
  // Has to come before the check for an awaited answer, which could otherwise take this one for
  // invalid. The number is forgotten after one match, so a second answer under it goes through the
  // ordinary checks.
  if (abandoned_sequence_number_ && envelope.sequence_number == abandoned_sequence_number_) {
    return abandoned_sequence_number_.reset();
  }
  if (!awaiting_answer_) {
    // Each copy of a repeated request may be answered; the first answer has settled it.
    if (!envelope.repeat) response_invalid();
    return;
  }
  // Relies on sent_ holding a request whenever awaiting_answer_ is set.
  const bool same_number = envelope.sequence_number == sent_->sequence_number();
  const bool same_function =
      envelope.function_group == sent_->function_group() && envelope.function == sent_->function();
  // Say balance was sent as number 7. An answer to login under 6 is ignored, while login under 7
  // or balance under 6 contradicts itself and is invalid.
  if (!same_number && !same_function) return;  // A late answer to something else.
  if (!same_number || !same_function) return response_invalid();

  // Cleared before the handler runs, because the handler may send the next request, whose answer
  // is then awaited. Clearing it afterwards would lose that.
  awaiting_answer_ = false;
  const auto raise_answer = [&](const char* event, auto handler) {
    raise(event, [&](const state& in) { (in.*handler)(*this, document); });
  };
  switch (p_c_zm_result_code.p2tiv(envelope.result_code)) {
    case ko_c_rc_ok:
      return raise_answer("response_request", &state::response_request);
    case ko_c_rc_zarml_wrong_state:
      return raise_answer("response_wrong_state", &state::response_wrong_state);
    case ko_c_rc_busy_maintenance:
      return raise_answer("response_busy", &state::response_busy);
    default:
      return raise_answer("response_error", &state::response_error);
  }
}

// The table has neither the status nor the error notification, so none is raised twice. One that
// matches nothing is dropped without an event.
void machine::receive_notification(const s_p_xml_node& document, const zarml_envelope& envelope) noexcept {
  const auto is = [&](zm_group group, zm_function function) {
    return envelope.function_group == group && envelope.function == function;
  };
  if (is(zm_group_status, zm_function_terminal_status)) {
    raise("notification_status_changed", [&](const state&) { receive_status(document); });
  } else if (is(zm_group_status, zm_function_error)) {
    raise("notification_error", [&](const state& in) { in.notification_error(*this, document); });
  }
  for (const notification_row& row : notification_rows) {
    if (is(row.group, row.function)) raise(row.event, [&](const state&) { row.process(*this, document); });
  }
}

// Runs inside the event notification_status_changed and raises further ones. Those deal with their
// own failures; an exception from the reader or from status_changed goes to the outer event.
void machine::receive_status(const s_p_xml_node& document) {
  // A terminal may pass through other states on its way from busy to idle.
  const int32_t before = transaction_status();
  // Taken from the old status, before the reader replaces it. For the reports busy, other, idle,
  // idle, the flag is set at the second, kept at the third, which raises the event, and cleared at
  // the fourth.
  if (before == ko_c_ts_busy || before == ko_c_ts_idle) busy_since_idle_ = before == ko_c_ts_busy;

  read_status_notification(terminal, document);
  notices.notify(&callbacks::terminal_status_changed);

  const int32_t sleep_mode = terminal.facts.get(&terminal_facts::terminal_status)->sleep_mode_status;
  // Any other sleep mode leaves sleeping_ as it was.
  if (sleep_mode == ko_c_sms_entering_sleep) sleeping_ = true;
  if (sleep_mode == ko_c_sms_waking_up) {
    // Cleared before woke_up is raised, so that must_wake_up() is already false for a handler that
    // wants to send.
    sleeping_ = false;
    timers.cancel(timer::wakeup_disconnect);
    arm_keep_alive(timer::keep_alive_check);
    raise("woke_up", [&](const state& in) { in.woke_up(*this); });
  }
  // Uses state_ as it is now, since woke_up may have moved the machine to another state.
  state_->status_changed(*this);
  // Asked only now: waking up may already have sent the request that was waiting.
  if (busy_since_idle_ && transaction_status() == ko_c_ts_idle && !awaiting_answer_) {
    raise("trx_state_busy_to_idle", [&](const state& in) { in.trx_state_busy_to_idle(*this); });
  }
}

}  // namespace kolt
