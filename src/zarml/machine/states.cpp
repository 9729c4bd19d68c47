// What a state does unless it knows better.
#include "data/error.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/machine/machine.h"

namespace kolt {

void state::cancel(machine&, const zarml_message&) const { fail(ko_c_rc_zarml_wrong_state); }

bool state::takes(command_kind command) const {
  return command != command_kind::hold_commit && command != command_kind::amt_adjustment;
}

void state::disconnect(machine& m) const { m.end_connection(ko_c_rc_ok); }

void state::response_request(machine& m, const s_p_xml_node&) const { m.drop_for_invalid_answer(); }
void state::response_error(machine& m, const s_p_xml_node&) const { m.drop_for_invalid_answer(); }
void state::response_busy(machine& m, const s_p_xml_node&) const { m.drop_for_invalid_answer(); }
void state::response_wrong_state(machine& m, const s_p_xml_node&) const { m.drop_for_invalid_answer(); }

void state::notification_error(machine& m, const s_p_xml_node& notification) const {
  m.notices.notify(&ko_terminal_listener_record::error_notification, read_error_notification(m.terminal, notification));
}

void state::timeout(machine& m) const {
  m.fail_running(ko_c_rc_kolt_communication_failure);
  m.end_connection(ko_c_rc_ok);
}

void occupied_state::cancel(machine& m, const zarml_message& notification) const {
  // A cancel does not withdraw the decision about a payment.
  if (m.running && !m.running->settles_payment()) m.running->cancelled = true;
  m.send_notification(notification);
}

}  // namespace kolt
