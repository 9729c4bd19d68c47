// Everything goes to the terminal, except: a transaction goes where its data says, commit and rollback follow it, an
// alias comes from Merivo, and a balance is asked of all. The backends post to the one outbox themselves.
#include "routing/backend.h"

#include <map>

#include "data/transaction_request.h"
#include "merivo/backend.h"
#include "nubrel/backend.h"
#include "routing/balance.h"
#include "zarml/backend.h"

namespace kolt {
namespace {

class backend_routing final : public backend {
 public:
  // No backend has a thread before its first request, so a failure here leaves nothing to stop.
  explicit backend_routing(std::shared_ptr<terminal_data> data) : terminal_(std::move(data)) {
    g_logger.info("Assign Zarml Route as Default Route");
    backends_.emplace(peer::terminal, backend_zarml_create(terminal_));
    if (has_peer(*terminal_->settings, peer::merivo)) {
      g_logger.info("Assign MeriVo as Alternate Route");
      backends_.emplace(peer::merivo, backend_merivo_create(terminal_, https_client()));
    }
    if (has_peer(*terminal_->settings, peer::nubrel)) {
      g_logger.info("Assign Nubrel as Alternate Route");
      backends_.emplace(peer::nubrel, backend_nubrel_create(terminal_, https_client()));
    }
  }

  bool start(std::unique_ptr<completion> done, const request_arguments& arguments) override {
    const traced scope;
    const std::lock_guard lock(mutex_);
    switch (done->kind) {
      case ko_c_rk_transaction:
        return start_payment(route(std::get<transaction_arguments>(arguments)), std::move(done), arguments);
      case ko_c_rk_mobile_topup:
        return start_payment(peer::terminal, std::move(done), arguments);
      case ko_c_rk_commit:
      case ko_c_rk_rollback:
        if (!transaction_backend_) fail(ko_c_rc_api_function_disallowed);
        return at(*transaction_backend_).start(std::move(done), arguments);
      case ko_c_rk_request_alias:
        return at(backends_.contains(peer::merivo) ? peer::merivo : peer::terminal).start(std::move(done), arguments);
      case ko_c_rk_balance:
        return start_balance(std::move(done));
      default:
        return at(peer::terminal).start(std::move(done), arguments);
    }
  }

  void command(command_kind kind, const request_arguments& arguments) override {
    const std::lock_guard lock(mutex_);
    const bool follows = kind == command_kind::cancel && payment() == payment_stage::under_way;
    at(follows ? *transaction_backend_ : peer::terminal).command(kind, arguments);
  }

  void disconnect() override { at(peer::terminal).disconnect(); }

  payment_stage stage() override {
    const std::lock_guard lock(mutex_);
    return payment();
  }

  void dispose() noexcept override {
    balance_->abandon();
    for (const auto& [which, one] : backends_) one->dispose();
  }

  void join() noexcept override {
    for (const auto& [which, one] : backends_) one->join();
  }

 private:
  backend& at(peer which) const { return *backends_.at(which); }
  payment_stage payment() const {
    return transaction_backend_ ? at(*transaction_backend_).stage() : payment_stage::none;
  }

  peer route(const transaction_arguments& transaction) const {
    const ref<ko_transaction_data> data = transaction.whole_request(*terminal_)->transaction_data;
    return routing_logic_route_transaction(*terminal_->settings, transaction.type, data.get());
  }

  // Whether a payment there may come to wait for a commit.
  bool may_hold(peer which) const {
    return which != peer::nubrel && terminal_->settings->auto_commit != ko_c_bool_true;
  }

  // A commit does not say which payment it means, so only one may ever be waiting for it.
  bool start_payment(peer carrier, std::unique_ptr<completion> done, const request_arguments& arguments) {
    const payment_stage elsewhere = transaction_backend_ == carrier ? payment_stage::none : payment();
    const bool commit_is_claimed = elsewhere != payment_stage::none && may_hold(*transaction_backend_);
    if (elsewhere == payment_stage::held || (commit_is_claimed && may_hold(carrier))) fail(ko_c_rc_request_pending);
    if (!at(carrier).start(std::move(done), arguments)) return false;
    if (!commit_is_claimed) transaction_backend_ = carrier;
    return true;
  }

  bool start_balance(std::unique_ptr<completion> done) {
    done->for_listeners = !done->caller;
    balance_->begin(std::move(done), backends_.size());
    for (const auto& entry : backends_) {
      const peer which = entry.first;
      const int32_t result = attempt([&] {
        auto part = std::make_unique<completion>(ko_c_rk_balance);
        part->for_listeners = false;
        part->collector = [all = balance_, which](const outcome& ending) { all->add(which, ending); };
        at(which).start(std::move(part), {});
      });
      if (result != ko_c_rc_ok) balance_->add(which, terminal_->failed(result));
    }
    return true;
  }

  const std::shared_ptr<terminal_data> terminal_;
  std::map<peer, std::shared_ptr<backend>> backends_;  // Fixed once this object is made.
  // Shared, because an outcome may still be in the outbox when the terminal object is released.
  const std::shared_ptr<collect_balance_responses> balance_ = std::make_shared<collect_balance_responses>(*terminal_);

  // Makes one step of asking where a payment stands and acting on that. It comes before the backends' mutexes.
  std::mutex mutex_;
  std::optional<peer> transaction_backend_;  // Of the last payment that was taken on. No other can be holding one.
};

}  // namespace

std::shared_ptr<backend> backend_routing_create(std::shared_ptr<terminal_data> terminal) {
  return std::make_shared<backend_routing>(std::move(terminal));
}

}  // namespace kolt
