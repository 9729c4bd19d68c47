// The states of a terminal connection.
//
//   disconnected - connecting - logged_out - (login sequence) - logged_in - open - dialog_mode
//
// The last three are the hubs, from which requests are sent. A request that cannot be sent where the machine stands
// waits while the machine moves along this line; each request that goes out leads to a state that waits for its answer
// and from there back to a hub.
//
// A state has no data: it is a constant set of event handlers, and all that changes lives in the machine. So a change
// of state needs no memory. It is the last thing that a handler does.
#pragma once

#include <string>

#include "backend/request_arguments.h"
#include "zarml/protocol/message.h"

namespace kolt {

class machine;
struct request;
struct request_kind_row;

// In the order of the line: shift closed, shift open, dialog mode.
enum class hub { logged_in, open, dialog_mode };

// The hub and the request that make one state of a family.
struct state_parameters {
  hub home = hub::logged_in;
  const request_kind_row* awaited = nullptr;
};

// The default state, which every other overrides. A handler refuses an event by failing with ko_c_rc_zarml_wrong_state
// or ko_c_rc_request_pending before it has changed anything; any other failure ends the connection.
class state {
 public:
  // For logs, without the "sms_zm_" that they all begin with.
  virtual std::string name(state_parameters) const = 0;
  virtual void enter(machine&) const {}
  virtual bool holds_payment() const { return false; }

  // From the application. A request that is admitted becomes the running one, and `start` follows.
  virtual int32_t admit(const machine&, const request&) const { return ko_c_rc_zarml_wrong_state; }
  virtual void start(machine&) const {}
  virtual void cancel(machine&, const zarml_message& notification) const;
  virtual bool takes(command_kind command) const;
  virtual void disconnect(machine&) const;

  // The answer to the request that was sent last. By default none is expected.
  virtual void response_request(machine&, const s_p_xml_node& answer) const;
  virtual void response_error(machine&, const s_p_xml_node& answer) const;
  virtual void response_busy(machine&, const s_p_xml_node& answer) const;
  virtual void response_wrong_state(machine&, const s_p_xml_node& answer) const;

  // What the terminal reports by itself. The first three follow a status notification, once it is stored and passed on.
  virtual void status_changed(machine&) const {}
  virtual void woke_up(machine&) const {}
  virtual void trx_state_busy_to_idle(machine&) const {}
  virtual void notification_error(machine&, const s_p_xml_node& notification) const;

  // Timers.
  virtual void timeout(machine&) const;
  virtual bool keeps_alive() const { return true; }

 protected:
  ~state() = default;
};

// The base of the states in which the terminal is at work: further requests must wait, and a cancel is passed on.
class occupied_state : public state {
 public:
  int32_t admit(const machine&, const request&) const override { return ko_c_rc_request_pending; }
  void cancel(machine&, const zarml_message& notification) const override;
};

// connection_states.cpp
const state& sms_zm_disconnected();
const state& sms_zm_logged_out();

// login_states.cpp
void start_login(machine&);
const state& sms_zm_logging_in();

// hub_states.cpp
void go_to_hub(machine&, hub where);
// The hub that the terminal's last reported status stands for.
hub reported_hub(const machine&);
const state& sms_zm_busy_retry();
const state& sms_zm_recover_wrong_state();

// wait_states.cpp
const state& sms_zm_request_wait();
const state& sms_zm_logging_out();
const state& sms_zm_wait_reboot();
const state& sms_zm_wait_payment();
const state& sms_zm_wait_transaction();
const state& sms_zm_wait_commit_or_rollback();

// The one object of a state.
template <class State>
const state& instance() {
  static constexpr State only;
  return only;
}

}  // namespace kolt
