// Before the login. A request that arrives here is not refused: it has the machine connect and log in for it.
#include "zarml/machine/machine.h"

namespace kolt {
namespace {

struct connecting final : occupied_state {
  std::string name(state_parameters) const override { return "connecting"; }
  void cancel(machine& m, const zarml_message&) const override { m.give_up(); }
};

struct disconnected final : state {
  std::string name(state_parameters) const override { return "disconnected"; }

  int32_t admit(const machine&, const request&) const override { return ko_c_rc_ok; }
  void start(machine& m) const override {
    m.line.open();
    m.go(instance<connecting>());
  }

  void cancel(machine&, const zarml_message&) const override {}
  bool takes(command_kind) const override { return false; }
  void disconnect(machine&) const override { fail(ko_c_rc_zarml_wrong_state); }
};

struct logged_out final : state {
  std::string name(state_parameters) const override { return "logged_out"; }

  void enter(machine& m) const override {
    m.timers.cancel(timer::request);
    if (m.running) carry_on(m);
  }

  int32_t admit(const machine&, const request& next) const override {
    return next.row->kind == ko_c_rk_connect ? ko_c_rc_zarml_wrong_state : ko_c_rc_ok;
  }
  void start(machine& m) const override {
    // A login that is asked for here is tried even if the features that it fetches should not list it.
    if (m.running->row->kind == ko_c_rk_login) m.running->needs = {};
    carry_on(m);
  }

  void cancel(machine& m, const zarml_message& notification) const override { m.send_notification(notification); }
  bool keeps_alive() const override { return false; }

 private:
  static void carry_on(machine& m) {
    if (m.running->row->kind == ko_c_rk_logout) {
      m.complete(ko_c_rk_logout);
    } else {
      start_login(m);
    }
  }
};

}  // namespace

const state& sms_zm_disconnected() { return instance<disconnected>(); }
const state& sms_zm_logged_out() { return instance<logged_out>(); }

}  // namespace kolt
