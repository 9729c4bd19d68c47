// A payment and its commit.
#include <gmock/gmock.h>

#include "terminal/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;

// A single purchase on a fresh till brings about the whole sequence. The transcript lists what the
// terminal received, in order and with nothing extra.
TEST(payment, connects_logs_in_and_opens_the_shift_by_itself) {
  cash_register till;
  EXPECT_EQ(till.purchase(1250), "ok");
  EXPECT_OK(ko_terminal_commit(till));
  EXPECT_EQ(till.terminal.transcript(), "FeatureRequest Login Activate Purchase Commit");
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

TEST(payment, is_committed_from_its_own_callback) {
  cash_register till;
  till.on_event = [&](const std::string& event) {
    if (event != "transaction ok") return;
    // The asynchronous form is needed here: a synchronous commit from a callback is refused.
    EXPECT_OK(ko_terminal_commit_async(till));
  };
  ASSERT_OK(ko_terminal_transaction_async(till, ko_c_tt_purchase, francs(1250)));
  EXPECT_EQ(till.wait_for("commit"), "commit ok");
  EXPECT_THAT(till.terminal.money().committed, ElementsAre(1250));
}

TEST(payment, an_unanswered_commit_ends_the_connection) {
  cash_register till;
  till.terminal.on("Commit", ignore());
  ASSERT_EQ(till.purchase(1250), "ok");
  // Asynchronous, so that this thread is free to move the clock. After 30 s the commit fails
  // first, and then the connection is reported as ended.
  ASSERT_OK(ko_terminal_commit_async(till));
  till.pass(30s);
  EXPECT_EQ(till.wait_for("commit"), "commit kolt_communication_failure");
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
}

}  // namespace
}  // namespace kolt::testing
