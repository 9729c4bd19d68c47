// A payment during which memory runs out, on whichever of the library's threads comes next.
#include "core/logger.h"
#include "support/spared_peers.h"
#include "zarml/payment_trial.h"

namespace kolt::testing {
namespace {

// Answers whether memory did run out.
bool try_payment(payment_style style, int64_t first, int64_t last) {
  payment_trial trial(style);
  spare_the_terminal(trial.terminal, trial);
  bool ran_out = false;
  {
    const failing_allocations failures(first, last);
    trial.pay();
    ran_out = failures.any_failed();
  }
  trial.audit();
  return ran_out;
}

void try_every_allocation(committer commits, ko_log_publish publish = nullptr) {
  logger::set_console_level(0);
  ko_logger_set_global_logger(publish, nullptr);
  ASSERT_TRUE(try_payment({commits, true}, 0, failing_allocations::never_recovers));
  const int64_t live_before = live_allocations();

  // Synchronous and asynchronous calls make the same allocations, so they take turns.
  for (int64_t n = 0; try_payment({commits, n % 2 == 0}, n, n); ++n) {
    try_payment({commits, n % 2 != 0}, n, failing_allocations::never_recovers);
    const int64_t live_after = live_allocations();
    EXPECT_EQ(live_after, live_before);
    ASSERT_FALSE(::testing::Test::HasFailure()) << "failing allocation " << n;
  }
}

TEST(out_of_memory, a_payment_that_the_application_commits) { try_every_allocation(committer::application); }
TEST(out_of_memory, a_payment_that_the_library_commits_and_logs) {
  try_every_allocation(committer::library, [](const ko_log_record*, void*) {});
}
TEST(out_of_memory, a_payment_that_the_terminal_commits) { try_every_allocation(committer::terminal); }

}  // namespace
}  // namespace kolt::testing
