/*
 * Gathers the peers' outcomes of one balance and posts a single answer when the last has come.
 * begin installs the running balance with its result object already made, and add files each
 * outcome under the lock. The add that completes the count takes the balance out, merges it
 * outside the lock and posts it.
 */
#include "routing/balance.h"

#include <algorithm>
#include <span>

namespace kolt {
namespace {

// Makes the print data and its lists up front, because add_outcome dereferences them without a
// test.
ref<ko_balance_response> empty_balance() {
  auto response = make<ko_balance_response>();
  response->print_data = make<ko_print_data>();
  response->print_data->receipts = make<ko_list>();
  response->print_data->receipt_items = make<ko_list>();
  response->counters = make<ko_counters>();
  response->counters->counter_type = ko_c_cntt_balance;
  response->partial_exceptions = make<ko_list>();
  return response;
}

void append(ko_list& all, const ref<ko_list>& more) {
  if (more) all.items.insert(all.items.end(), more->items.begin(), more->items.end());
}

// A failed outcome leaves its code among the partial exceptions, and whatever response it carries
// is still merged.
void add_outcome(ko_balance_response& merged, const outcome& ending) {
  if (ending.result != ko_c_rc_ok) merged.partial_exceptions.add(make<ko_integer>(ending.result));
  const auto* response = as<ko_balance_response>(ending.response.get());
  if (response && response->print_data) {
    append(*merged.print_data->receipts, response->print_data->receipts);
    append(*merged.print_data->receipt_items, response->print_data->receipt_items);
  }
  if (response && response->counters) append(*merged.counters->counters, response->counters->counters);
}

}  // namespace

void collect_balance_responses::begin(std::unique_ptr<completion> done, size_t peers) {
  // Built before the lock is taken, since it allocates. If a balance is already running, this one
  // is discarded and the other stays untouched.
  balance next{std::move(done), empty_balance(), peers};
  const std::lock_guard lock(mutex_);
  if (running_.done) fail(ko_c_rc_request_pending);
  running_ = std::move(next);
}

void collect_balance_responses::add(peer from, const outcome& ending) noexcept {
  balance whole;
  {
    const std::lock_guard lock(mutex_);
    // The array has room for peer_count answers, so no more outcomes may come than begin
    // announced. With three expected, the first two calls return below and the third goes on to
    // merge.
    running_.answers[running_.count++] = {from, ending};
    if (running_.count < running_.expected) return;
    // Leaves an empty balance with a null `done` behind, which is what lets the next begin
    // through.
    std::swap(whole, running_);
  }
  notice_queue ended;
  if (abandoned_) {
    ended.abandon(std::move(whole.done));
  } else {
    outcome merged = merge(whole);
    ended.complete(std::move(whole.done), std::move(merged));
  }
  terminal_.notices.post(ended);
}

outcome collect_balance_responses::merge(balance& whole) const noexcept {
  const std::span answers(whole.answers.data(), whole.count);
  const auto by_peer = [](const answer& a, const answer& b) { return a.from < b.from; };
  const auto succeeded = [](const answer& one) { return one.ending.result == ko_c_rc_ok; };
  const auto at_terminal = std::min_element(answers.begin(), answers.end(), by_peer);
  // With no success there is nothing to merge, and the failure of the first peer in enum order is
  // passed on as it is.
  if (std::none_of(answers.begin(), answers.end(), succeeded)) return at_terminal->ending;

  // A waiting caller gets the parts in peer order; otherwise they stay in order of arrival.
  if (whole.done->caller) std::stable_sort(answers.begin(), answers.end(), by_peer);
  for (const answer& one : answers) {
    const int32_t result = terminal_.log->guard([&] { add_outcome(*whole.merged, one.ending); });
    // A plain success would hide that this peer's day is still open.
    if (result != ko_c_rc_ok && !succeeded(one)) return one.ending;
  }
  return {.response = whole.merged};
}

}  // namespace kolt
