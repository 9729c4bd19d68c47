// Every flow of the two gateways, run while something goes wrong, and the audit afterwards.
#pragma once

#include <algorithm>
#include <array>

#include "support/gateway_settings.h"

namespace kolt::testing {

// Before each, the ledger has the payment TX1 and the reservation TX2, both taken at a terminal.
struct flow {
  const char* name;
  int32_t request;  // ko_c_rk_transaction, of this type, unless it is an alias or a balance.
  int32_t type;
  fields given;
  int32_t (*decide)(ko_terminal*, bool synchronous);  // Commit or rollback; null where the library decides.
  std::string exchanges;
  const char* reference;  // What a result of 1 carries.
  const char* booked;     // What has then changed in the ledger,
  const char* half_way;   // and what a failure may leave there.

  bool is_at_nubrel() const { return exchanges.starts_with("Nubrel"); }
  int length() const { return 1 + static_cast<int>(std::ranges::count(exchanges, ' ')); }
  friend void PrintTo(const flow& one, std::ostream* out) { *out << one.name; }
};

const std::vector<flow>& every_flow();
const flow& flow_named(std::string_view name);

// One flow, on a terminal object that must end before this does. Neither run() nor the listener needs memory of its
// own, so both work while allocations fail.
class flow_run {
 public:
  flow_run(
      const flow& what, bool synchronous, std::function<void()> on_gateway_thread = [] {});

  // Its gateway alone, or both behind the routing.
  settings_change settings(bool routed) const;
  void use(ko_terminal* object);

  // Returns the last step's result, when the application has heard it.
  int32_t run();
  // The terminal object is disposed: what has not been heard counts as ko_c_rc_api_connection_lost_terminal.
  void stop_listening();

  // What run() has told agrees with the ledger, and nothing was sent twice.
  void audit_ledger();

  gw::scripted_gateway gateway;
  bool may_lack_reference = false;  // Nubrel's refund stands even if its id cannot be had.

 protected:
  int32_t start(int32_t request, int32_t type, ko_transaction_request* details);
  int32_t result_of(int32_t returned);
  void hear(const ko_request_completed_event& event, ko_object* response);
  void note(ko_string* reference);

  const flow& flow_;
  const bool synchronous_;
  const owned<ko_transaction_request> details_ = request_with(flow_.given);
  const owned<ko_string> paid_at_terminal_;
  ko_terminal* object_ = nullptr;
  gw::ledger at_first_;
  int32_t outcome_ = 0;
  bool approved_ = false;

  std::mutex mutex_;
  std::condition_variable changed_;
  int due_ = 0, heard_ = 0;
  int32_t last_result_ = 0;
  bool listening_ = true;
  std::array<char, 32> reference_{};
};

// With a terminal object of its own.
class gateway_trial : public flow_run {
 public:
  gateway_trial(
      const flow& what, bool synchronous, std::function<void()> on_gateway_thread = [] {});
  ~gateway_trial();

  operator ko_terminal*() const { return own_; }

  // Once the trouble is over: the ledger's audit, the next request gets its own answer, and each has completed once.
  void audit();

 private:
  const owned<ko_terminal> own_ = terminal_object_with(settings(false));
};

}  // namespace kolt::testing
