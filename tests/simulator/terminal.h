// A healthy payment terminal without a line: messages in, documents out. Every card is good and every answer immediate.
// Its clock stands still, so that tests know what they will get.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "simulator/answers.h"
#include "simulator/message.h"

namespace kolt::simulator {

// The result codes that the terminal gives of itself, as on the wire, and "busy" for scripts.
namespace result {
constexpr int ok = 0, cancelled = 50, invalid_request = 701, wrong_state = 705, busy = 707, unsupported_request = 709,
              commit_timeout = 815, rollback_impossible = 816, amount_invalid = 849;
}

// The amounts of all transactions that need a commit, in minor units and in order. An approved one ends up in one of
// the other two lists. It is rolled back also when the line ends, or other work is asked for, before the commit.
struct account {
  std::vector<int64_t> approved, committed, rolled_back;
};

struct reply {
  std::vector<std::string> notifications;  // They go first, so a caller who has the answer also knows the new status.
  std::string answer;                      // Empty when the message needs none.
};

class terminal {
 public:
  static constexpr int first_id = 25000001;

  explicit terminal(int id = first_id) : id_(std::to_string(id)) {}

  reply process(const message& received);
  void line_ended();

  // A TerminalStatus notification that claims this transaction status and, unless empty, this sleep-mode status.
  std::string status_notification(std::string_view transaction_status, std::string_view sleep_mode_status = "") const;

  // As if somebody had done it at the terminal's keys; nothing is reported.
  void move_to(place where);
  const account& money() const { return money_; }

  std::map<std::string, std::string> features = default_features();

 private:
  struct transaction {
    enum { done, awaits_commit, rolled_back } state = done;
    std::string function = "Purchase", currency = "CHF";
    int64_t value = 0, exponent = 2, number = 0;
    std::string body;        // Of its answer.
    std::string settled_by;  // Function and sequence number of its commit or rollback.
  };
  struct total {
    int64_t count = 0, sum = 0;
  };

  std::string process_notification(const message& received) const;
  int carry_out(const message& request, std::vector<std::string>& notifications);
  void log_in(const message& request);
  void start_transaction(const message& request, effect does);
  int settle(const message& request);
  void commit(int64_t value);
  void roll_back();

  std::string fill(std::string_view text, const message& request) const;
  std::string look_up(std::string_view name, const message& request) const;
  std::string status(std::string_view transaction_status, std::string_view sleep_mode_status = "") const;
  std::string receipts() const;
  std::string last_transaction() const;
  const char* management_status() const;
  const char* transaction_status() const {
    return last_.state == transaction::awaits_commit ? "WaitForCommit" : "Idle";
  }

  std::string id_;
  bool logged_in_ = false;
  place shift_ = shift_closed;  // Outlasts a logout.
  bool commits_by_itself_ = false;
  std::map<std::string, std::string> print_formats_;  // By recipient.
  int shift_number_ = 0, period_number_ = 0;
  total shift_total_, period_total_;  // Of committed purchases in CHF.
  transaction last_;
  account money_;
};

}  // namespace kolt::simulator
