// Waiting for the answer to a request that a hub has sent, and holding an approved payment until it is settled.
#include <algorithm>
#include <functional>

#include "backend/terminal_settings.h"
#include "core/encoding.h"
#include "data/error.h"
#include "zarml/machine/machine.h"

namespace kolt {
namespace {

// A step that succeeds allows another recovery. Without a bound, a terminal that refuses a request wherever it stands
// would have its shift opened again for ever.
constexpr int most_recoveries = 3;

// By itself, whatever the settings say.
bool terminal_commits(const machine& m) { return m.features().auto_commit == ko_c_fs_mandatory; }

// One state for every kind of request; the kind's row and the hub that sent it are its parameters. The awaited request
// is the running one or a step on its way, and a failure of either ends the running one.
struct request_wait : occupied_state {
  std::string name(state_parameters at) const override {
    const request_kind_row& row = *at.awaited;
    const std::string where = std::array{"_closed", "_open", "_dialog"}[static_cast<size_t>(at.home)];
    if (row.kind == ko_c_rk_activate) return "activating_in" + where;
    if (row.kind == ko_c_rk_deactivate) return "deactivating_in" + where;
    const auto senders =
        std::count_if(row.routes.begin(), row.routes.end(), [](route one) { return one.resumed == way::send; });
    return "wait_" + (senders > 1 ? row.name + where : row.name);
  }

  void enter(machine& m) const override {
    if (const auto limit = m.position.awaited->special.time_limit) m.timers.arm(timer::request, *limit);
  }

  void response_request(machine& m, const s_p_xml_node& answer) const override {
    const request_kind_row& row = *m.position.awaited;
    m.running->recovering = false;
    if (row.special.check_form) row.special.check_form(answer);
    if (!row.read) return succeed(m, nullptr);
    succeed(m, is_booked(m) ? m.read(std::bind_front(read_booked, row.read), answer) : m.read(row.read, answer));
  }

  void response_error(machine& m, const s_p_xml_node& answer) const override {
    m.fail_running(answer);
    go_to_hub(m, m.position.home);
  }

  void response_busy(machine& m, const s_p_xml_node& answer) const override {
    const when_busy rule = m.position.awaited->special.busy;
    const bool in_dialog_mode = m.position.home == hub::dialog_mode;
    if (rule == when_busy::fail || (rule == when_busy::fail_in_dialog_mode && in_dialog_mode)) {
      return response_error(m, answer);
    }
    retry_unless_cancelled(m, sms_zm_busy_retry());
  }

  void response_wrong_state(machine& m, const s_p_xml_node& answer) const override {
    if (m.running->recovering || ++m.running->recoveries > most_recoveries) return response_error(m, answer);
    m.running->recovering = true;
    retry_unless_cancelled(m, sms_zm_recover_wrong_state());
  }

 protected:
  virtual bool is_booked(const machine& m) const { return m.position.awaited->special.booked; }

  virtual void succeed(machine& m, ref<object> response) const {
    const request_kind_row& row = *m.position.awaited;
    m.complete(row.kind, std::move(response));
    go_to_hub(m, row.special.leads_to.value_or(m.position.home));
  }

 private:
  // A step is retried all the same; the hub that it leads to then ends the cancelled request.
  static void retry_unless_cancelled(machine& m, const state& detour) {
    if (!m.running->cancelled || m.running->row != m.position.awaited) return m.go(detour);
    m.fail_running(ko_c_rc_api_cancel_ecr);
    go_to_hub(m, m.position.home);
  }
};

struct logging_out final : request_wait {
  std::string name(state_parameters) const override { return "logging_out"; }

  void succeed(machine& m, ref<object>) const override {
    m.complete(ko_c_rk_logout);
    m.go(sms_zm_logged_out());
  }
};

struct wait_reboot final : request_wait {
  void succeed(machine& m, ref<object>) const override {
    m.complete(ko_c_rk_reboot);
    m.end_connection(ko_c_rc_ok);
  }
};

// The terminal has approved a payment and books it only after a commit. No request runs.
struct wait_for_commit final : occupied_state {
  std::string name(state_parameters) const override { return "wait_for_commit"; }

  void enter(machine& m) const override { m.timers.cancel(timer::request); }
  bool holds_payment() const override { return true; }

  int32_t admit(const machine& m, const request& next) const override {
    if (!next.settles_payment()) return ko_c_rc_request_pending;
    // No Commit would carry the new amount to a terminal that commits by itself.
    return next.terms.changes_amount && terminal_commits(m) ? ko_c_rc_api_function_disallowed : ko_c_rc_ok;
  }
  void start(machine& m) const override {
    if (m.running->row->kind != ko_c_rk_commit || !terminal_commits(m)) return m.send_and_wait(*m.running->row);
    m.complete(ko_c_rk_commit);
    go_to_hub(m, hub::open);
  }

  bool takes(command_kind command) const override {
    return command == command_kind::hold_commit || state::takes(command);
  }

  // A terminal that is idle again has stopped waiting for the commit and dropped the payment. One that commits by
  // itself never waited: it has the money.
  void status_changed(machine& m) const override {
    if (m.transaction_status() != ko_c_ts_idle || terminal_commits(m)) return;
    m.notices.notify(&ko_terminal_listener_record::error_notification,
                     m.terminal.make_error(ko_c_rc_trx_commit_timeout));
    go_to_hub(m, hub::open);
  }

  // While the payment can still be lost, any other error is dropped unread. None may end the connection.
  void notification_error(machine& m, const s_p_xml_node& notification) const override {
    const std::string* code = notification.find_attribute("ResultCode");
    const bool timed_out = code && p_c_zm_result_code.p2tiv(decode_decimal(*code)) == ko_c_rc_trx_commit_timeout;
    if (timed_out) {
      state::notification_error(m, notification);
      go_to_hub(m, hub::open);
    } else if (terminal_commits(m)) {
      m.terminal.log->guard([&] { state::notification_error(m, notification); });
    }
  }
};

// A transaction or a mobile top-up: what may need a commit.
struct wait_payment : request_wait {
  bool is_booked(const machine& m) const override { return !commit_follows(m) || terminal_commits(m); }

  void succeed(machine& m, ref<object> response) const override {
    if (!commit_follows(m)) return request_wait::succeed(m, std::move(response));

    const ko_c_request_kind kind = m.running->row->kind;
    if (!is_automatic(m)) {
      if (!can_be_released(m)) return request_wait::succeed(m, std::move(response));
      m.running->done->awaits_commit = true;
      m.complete(kind, std::move(response));
      return m.go(instance<wait_for_commit>());
    }
    // Made before the success is told: from then on, whatever keeps the commit from the terminal is its completion.
    request commit(std::make_unique<completion>(ko_c_rk_commit), m.terminal, {});
    commit.automatic = true;
    m.complete(kind, std::move(response));
    m.running = std::move(commit);
    m.send_and_wait(*m.running->row);
  }

 private:
  static bool is_automatic(const machine& m) { return m.terminal.settings->auto_commit == ko_c_bool_true; }

  // The application's or the library's.
  static bool commit_follows(const machine& m) {
    const bool left_to_terminal = is_automatic(m) && m.features().auto_commit != ko_c_fs_not_supported;
    return m.running->terms.needs_commit && !left_to_terminal;
  }

  // A hold refuses every other request, so it needs a call that ends it. Nobody rolls back booked money to get on.
  static bool can_be_released(const machine& m) {
    const auto offers = [&](ko_c_request_kind kind) { return find_request_kind(kind).needs.met_by(m.terminal); };
    return offers(ko_c_rk_commit) || (offers(ko_c_rk_rollback) && !terminal_commits(m));
  }
};

struct wait_transaction final : wait_payment {
  bool takes(command_kind command) const override {
    return command == command_kind::amt_adjustment || state::takes(command);
  }

  // Sent again, an adjusted transaction would be for its first amount.
  void response_busy(machine& m, const s_p_xml_node& answer) const override {
    m.running->adjusted ? response_error(m, answer) : wait_payment::response_busy(m, answer);
  }
  void response_wrong_state(machine& m, const s_p_xml_node& answer) const override {
    m.running->adjusted ? response_error(m, answer) : wait_payment::response_wrong_state(m, answer);
  }
};

struct wait_commit_or_rollback final : request_wait {
  void timeout(machine& m) const override {
    const bool may_repeat = m.terminal.has_feature(&ko_terminal_features::request_repetition) &&
                            m.repetitions() < m.terminal.settings->request_repetition;
    if (!may_repeat) return state::timeout(m);
    m.repeat();
    enter(m);
  }
};

}  // namespace

const state& sms_zm_request_wait() { return instance<request_wait>(); }
const state& sms_zm_logging_out() { return instance<logging_out>(); }
const state& sms_zm_wait_reboot() { return instance<wait_reboot>(); }
const state& sms_zm_wait_payment() { return instance<wait_payment>(); }
const state& sms_zm_wait_transaction() { return instance<wait_transaction>(); }
const state& sms_zm_wait_commit_or_rollback() { return instance<wait_commit_or_rollback>(); }

}  // namespace kolt
