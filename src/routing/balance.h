// The end of the day at every peer, merged into one answer. One balance at a time. Any thread; it has a lock of its
// own, under which nothing else is called.
#pragma once

#include <array>
#include <mutex>

#include "backend/terminal_data.h"
#include "data/responses.h"
#include "routing/routing_logic.h"

namespace kolt {

class collect_balance_responses {
 public:
  explicit collect_balance_responses(terminal_data& terminal) : terminal_(terminal) {}

  // `done` is posted once that many outcomes have been added. Fails while the last balance is still waiting for one.
  void begin(std::unique_ptr<completion> done, size_t peers);
  void add(peer from, const outcome& ending) noexcept;
  // From now on a balance ends as any request that dispose cuts short.
  void abandon() noexcept { abandoned_ = true; }

 private:
  struct answer {
    peer from;
    outcome ending;
  };

  struct balance {
    std::unique_ptr<completion> done;
    ref<ko_balance_response> merged;  // Made beforehand: a batch that is closed stays closed without memory too.
    size_t expected = 0, count = 0;
    std::array<answer, peer_count> answers;  // In the order of their arrival.
  };

  outcome merge(balance& whole) const noexcept;

  terminal_data& terminal_;
  std::atomic<bool> abandoned_ = false;
  std::mutex mutex_;
  balance running_;
};

}  // namespace kolt
