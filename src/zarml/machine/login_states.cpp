// The login sequence: features (once for a terminal object), Login, then brands and system information as the settings
// ask. The request that caused it stays the running one throughout, and the hub at the end takes it up.
#include "backend/terminal_settings.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/to_zarml/requests.h"
#include "zarml/machine/machine.h"
#include "zarml/protocol/messages/admin.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

constexpr std::chrono::seconds login_time_limit{30};

// Whether `step` went through. Its failure is logged, but does not end the connection.
bool succeeds(machine& m, std::invocable auto step, ko_trace_point at = here()) {
  return m.terminal.log->guard(step, at) == ko_c_rc_ok;
}

bool wants_step(const machine& m, ko_bool setting, int32_t status_function) {
  return setting == ko_c_bool_true && (m.features().status_functions & status_function);
}

bool wants_system_information(const machine& m) {
  return wants_step(m, m.terminal.settings->auto_sys_info, ko_c_sf_system_information);
}

// Where a terminal that keeps its state across logins still stands; logged_in for every other.
hub persistent_hub(const machine& m) {
  const bool persistent = m.terminal.settings->persistent_state == ko_c_bool_true &&
                          m.terminal.has_feature(&ko_terminal_features::persistent_state);
  return persistent ? reported_hub(m) : hub::logged_in;
}

void complete_login(machine& m, hub where) {
  m.complete(ko_c_rk_login);
  go_to_hub(m, where);
}

// A busy terminal is asked again when it reports that it is idle, while the time limit keeps running. There is no
// recovery from a wrong state.
struct login_step : occupied_state {
  void response_busy(machine&, const s_p_xml_node&) const override {}
  void trx_state_busy_to_idle(machine& m) const override { m.send_again(); }
  void response_wrong_state(machine& m, const s_p_xml_node& answer) const override { response_error(m, answer); }
};

// The steps before the terminal has accepted the login. Each sending has the full time; the later steps share what is
// left of the Login's.
struct step_while_logged_out : login_step {
  void enter(machine& m) const override { m.timers.arm(timer::request, login_time_limit); }
  void trx_state_busy_to_idle(machine& m) const override {
    m.send_again();
    enter(m);
  }
  void response_error(machine& m, const s_p_xml_node& answer) const override {
    m.fail_running(answer);
    m.go(sms_zm_logged_out());
  }
  bool keeps_alive() const override { return false; }
};

// The terminal has accepted a login that the library cannot finish, and is logged out again.
struct logging_in_failed_logout final : state {
  std::string name(state_parameters) const override { return "logging_in_failed_logout"; }

  void enter(machine& m) const override {
    m.fail_running(ko_c_rc_api_connection_lost_terminal);
    m.send(p_zm_request_logout{});
  }
  void response_request(machine& m, const s_p_xml_node&) const override {
    m.complete(ko_c_rk_logout);
    m.go(sms_zm_logged_out());
  }
};

// The system information never decides the login, unless it arrives and cannot be read.
struct logging_in_sysinfo final : login_step {
  std::string name(state_parameters) const override { return "logging_in_sysinfo"; }

  void enter(machine& m) const override {
    zarml_message information = system_information_request(m.terminal);
    if (fits_a_frame(information)) return m.send(std::move(information));
    m.terminal.log->warning("The system information is too long to be sent");
    complete_login(m, persistent_hub(m));
  }
  void response_request(machine& m, const s_p_xml_node& answer) const override {
    if (succeeds(m, [&] { m.read(read_system_information_answer, answer); })) m.complete(ko_c_rk_login);
    go_to_hub(m, hub::logged_in);
  }
  void response_error(machine& m, const s_p_xml_node&) const override { complete_login(m, persistent_hub(m)); }
  void timeout(machine& m) const override {
    m.abandon_answer();
    complete_login(m, persistent_hub(m));
  }
};

struct logging_in_brands final : login_step {
  std::string name(state_parameters) const override { return "logging_in_brands"; }

  void enter(machine& m) const override { m.send(p_zm_request_application_information{}); }
  void response_request(machine& m, const s_p_xml_node& answer) const override {
    const auto take_brands = [&] {
      m.complete(ko_c_rk_application_information, m.read(read_application_information_answer, answer));
    };
    if (wants_system_information(m)) {
      take_brands();
      m.go(instance<logging_in_sysinfo>());
    } else if (succeeds(m, take_brands)) {
      complete_login(m, hub::logged_in);
    } else {
      m.go(instance<logging_in_failed_logout>());
    }
  }
  void response_error(machine& m, const s_p_xml_node& answer) const override {
    m.fail_running(answer);
    m.go(instance<logging_in_failed_logout>());
  }
};

struct logging_in final : step_while_logged_out {
  std::string name(state_parameters) const override { return "logging_in"; }

  void response_request(machine& m, const s_p_xml_node&) const override {
    if (const hub kept = persistent_hub(m); kept != hub::logged_in) {
      complete_login(m, kept);
    } else if (wants_step(m, m.terminal.settings->fetch_brands, ko_c_sf_application_information)) {
      m.go(instance<logging_in_brands>());
    } else if (wants_system_information(m)) {
      m.go(instance<logging_in_sysinfo>());
    } else {
      complete_login(m, hub::logged_in);
    }
  }
};

struct login_request_features final : step_while_logged_out {
  std::string name(state_parameters) const override { return "login_request_features"; }

  void response_request(machine& m, const s_p_xml_node& answer) const override {
    // Built before the features are stored: the first login asks for what the settings say, and yields only in the
    // options that adjust_login_to_features knows.
    p_zm_request_login login = login_request(m.terminal);
    if (!succeeds(m, [&] { m.read(read_feature_answer, answer); })) return m.go(sms_zm_logged_out());
    if (!m.running->offered_by(m.terminal)) {
      m.fail_running(ko_c_rc_api_function_disallowed);
      return m.go(sms_zm_logged_out());
    }
    adjust_login_to_features(login, m.terminal);
    m.go(m.send_or_refuse(login) ? instance<logging_in>() : sms_zm_logged_out());
  }
};

}  // namespace

void start_login(machine& m) {
  if (m.terminal.facts.get(&terminal_facts::features)) {
    if (m.send_or_refuse(login_request(m.terminal))) m.go(instance<logging_in>());
  } else {
    m.send(p_zm_request_feature_request{});
    m.go(instance<login_request_features>());
  }
}

const state& sms_zm_logging_in() { return instance<logging_in>(); }

}  // namespace kolt
