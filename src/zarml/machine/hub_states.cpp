// The three hubs, and the detours that lead back to one: waking the terminal, pausing while it is busy, and finding out
// where it really stands.
#include "backend/terminal_settings.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/machine/machine.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

using namespace std::chrono_literals;

std::string name_of(hub where) { return std::array{"logged_in", "open", "dialog_mode"}[static_cast<size_t>(where)]; }

bool is_busy(const machine& m) { return m.transaction_status() == ko_c_ts_busy; }

// The request that takes the machine one hub closer to where `row` can be sent.
ko_c_request_kind step_towards(const request_kind_row& row, hub from) {
  if (from == hub::logged_in) return ko_c_rk_activate;
  if (from == hub::dialog_mode) return ko_c_rk_close_dialog_mode;
  return row.route_in(hub::logged_in).resumed == way::send ? ko_c_rk_deactivate : ko_c_rk_open_dialog_mode;
}

struct wakeup final : state {
  std::string name(state_parameters at) const override { return "wakeup_" + name_of(at.home); }

  void enter(machine& m) const override {
    timeout(m);
    m.timers.arm(timer::wakeup_disconnect, std::chrono::seconds(m.terminal.settings->wakeup_timeout));
  }
  void timeout(machine& m) const override {
    m.send_notification(p_zm_notification_wake_up{});
    m.timers.arm(timer::request, 2s);
  }
  void woke_up(machine& m) const override { go_to_hub(m, m.position.home); }
};

struct any_hub final : occupied_state {
  std::string name(state_parameters at) const override { return name_of(at.home); }

  // Takes up the request that has been waiting, if there is one.
  void enter(machine& m) const override {
    m.timers.cancel(timer::request);
    if (!m.running) return;
    if (is_busy(m)) {
      if (m.position.home != hub::dialog_mode) m.timers.arm(timer::request, 30s);
    } else if (m.must_wake_up()) {
      m.go(instance<wakeup>());
    } else if (m.running->cancelled) {
      m.fail_running(ko_c_rc_api_cancel_ecr);
    } else {
      follow(m, way_of(m, &route::resumed));
    }
  }

  int32_t admit(const machine& m, const request& next) const override {
    return next.row->route_in(m.position.home).fresh == way::refuse ? ko_c_rc_zarml_wrong_state : ko_c_rc_ok;
  }
  void start(machine& m) const override {
    const way chosen = way_of(m, &route::fresh);
    if (chosen != way::done && m.must_wake_up()) return m.go(instance<wakeup>());
    follow(m, chosen);
  }

  void cancel(machine& m, const zarml_message& notification) const override {
    if (!m.running && m.must_wake_up()) return m.go(instance<wakeup>());
    occupied_state::cancel(m, notification);
  }

  void trx_state_busy_to_idle(machine& m) const override { enter(m); }

  // The wait for a busy terminal is over.
  void timeout(machine& m) const override {
    if (m.position.home == hub::logged_in) {
      state::timeout(m);
    } else if (is_busy(m)) {
      m.fail_running(ko_c_rc_busy_maintenance);
    } else {
      enter(m);
    }
  }

 private:
  static way way_of(const machine& m, way route::*arrival) {
    const way listed = m.running->row->route_in(m.position.home).*arrival;
    // The machine can stand in open while the terminal is in dialog mode, after a client identification sent there.
    const bool mistaken = m.position.home == hub::open && reported_hub(m) == hub::dialog_mode;
    return listed == way::done && mistaken ? way::send : listed;
  }

  static void follow(machine& m, way chosen) {
    const request_kind_row& row = *m.running->row;
    switch (chosen) {
      case way::send:
        return m.send_and_wait(row);
      case way::step:
        return m.send_and_wait(find_request_kind(step_towards(row, m.position.home)));
      case way::done:
        return m.complete(row.kind);
      case way::refuse:
        return m.fail_running(ko_c_rc_zarml_wrong_state);
    }
  }
};

// After a busy answer. If the terminal's status says busy too, the hub waits for that to change instead.
struct busy_retry final : state {
  std::string name(state_parameters at) const override { return "busy_retry_" + name_of(at.home); }

  void enter(machine& m) const override {
    if (is_busy(m)) return go_to_hub(m, m.position.home);
    m.timers.arm(timer::request, 3s);
  }
  void timeout(machine& m) const override { go_to_hub(m, m.position.home); }
  void trx_state_busy_to_idle(machine& m) const override { go_to_hub(m, m.position.home); }
};

// After a wrong-state answer: the machine's idea of the terminal is out of date, so it asks.
struct recover_wrong_state final : state {
  std::string name(state_parameters) const override { return "recover_wrong_state"; }

  void enter(machine& m) const override { m.send(p_zm_request_terminal_status{}); }
  void response_request(machine& m, const s_p_xml_node& answer) const override {
    read_terminal_status_answer(m.terminal, answer);
    m.notices.notify(&ko_terminal_listener_record::terminal_status_changed);
    go_to_hub(m, reported_hub(m));
  }
  void response_error(machine& m, const s_p_xml_node& answer) const override {
    m.fail_running(answer);
    m.give_up();
  }
  void response_busy(machine& m, const s_p_xml_node& answer) const override { response_error(m, answer); }
};

}  // namespace

void go_to_hub(machine& m, hub where) {
  m.position.home = where;
  m.go(instance<any_hub>());
}

hub reported_hub(const machine& m) {
  switch (m.management_status()) {
    case ko_c_ms_open:
      return hub::open;
    case ko_c_ms_dialog:
      return hub::dialog_mode;
    default:
      return hub::logged_in;
  }
}

const state& sms_zm_busy_retry() { return instance<busy_retry>(); }
const state& sms_zm_recover_wrong_state() { return instance<recover_wrong_state>(); }

}  // namespace kolt
