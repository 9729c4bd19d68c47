// The examples, run as the programs that they are: what they say must agree with the terminal's account.
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <sys/wait.h>

#include <cstdio>

#include "simulator/scripted_terminal.h"

namespace kolt::simulator {
namespace {

using ::testing::AllOf;
using ::testing::ContainsRegex;
using ::testing::ElementsAre;
using ::testing::EndsWith;
using ::testing::HasSubstr;
using ::testing::IsEmpty;
using ::testing::StartsWith;

// GoogleTest builds a new fixture for each test, so every test starts with a fresh device, while
// several runs within one test share it and their payments add up.
class example : public ::testing::Test {
 protected:
  // Standard output and standard error, and then "exit N".
  std::string run(std::string_view name, std::string_view redirection = "") {
    // The shell applies redirections from left to right. With ">/dev/full" last, standard error
    // already points to the pipe and only standard output moves, so the error messages can still
    // be read.
    const std::string command = fmt::format("{} '{}/{}' 127.0.0.1 {} 2>&1 {}", name == "gateways" ? WITH_GATEWAY : "",
                                            EXAMPLES, name, device.port(), redirection);
    FILE* program = popen(command.c_str(), "re");
    if (!program) return "not started";
    std::string output;
    // The byte stays an int until it has been compared, since as a char 0xFF could not be told
    // from EOF. Reading to the end before pclose also keeps the program from being stuck on a full
    // pipe.
    for (int byte; (byte = std::fgetc(program)) != EOF;) output += static_cast<char>(byte);
    const int status = pclose(program);
    // WEXITSTATUS has a meaning only after a normal exit, hence the separate answer for a program
    // that a signal has ended.
    return output + (WIFEXITED(status) ? fmt::format("exit {}", WEXITSTATUS(status)) : "killed");
  }

  scripted_terminal device;
};

TEST_F(example, takes_the_payment_and_prints_both_receipts) {
  // In a POSIX extended regular expression the dot matches line breaks too, so each ".*" may span
  // several lines of a receipt. The two masked card numbers differ, which tells the receipts
  // apart.
  EXPECT_THAT(run("purchase"), AllOf(StartsWith("Connecting\nLogging in\nAsking for 12.50 CHF\nApproved\n"),
                                     ContainsRegex("for the cardholder:\n.*XXXXXXXXXXXX1234.*Total-EFT CHF +12\\.50\n.*"
                                                   "for the merchant:\n.*999999XXXXXX1234.*Total-EFT CHF +12\\.50\n"),
                                     EndsWith("Committing\nPaid\nexit 0")));
  // Amounts are in minor units: 12.50 CHF is 1250.
  EXPECT_THAT(device.money().committed, ElementsAre(1250));
}

TEST_F(example, tells_of_a_cancelled_payment) {
  device.on("Purchase", refuse(result::cancelled));
  EXPECT_THAT(run("purchase"), AllOf(HasSubstr("Failed: ko_c_rc_"), EndsWith("Not paid\nexit 1")));
  // Nothing may follow the refused Purchase, neither a Commit nor a Rollback.
  EXPECT_THAT(device.transcript(), EndsWith("Purchase"));
}

const char* const every_example[] = {"purchase", "listeners", "gateways"};

TEST_F(example, calls_a_payment_unpaid_only_when_that_is_certain) {
  const std::string unknown = "Not confirmed: check the last transaction before charging again";
  const struct {
    const char* function;
    reaction fault;
    std::string verdict;
  } cases[] = {
      {"Purchase", carry_out() + drop(), unknown},
      {"Purchase", refuse(608), unknown},     // ko_c_rc_host_timeout_outcome_unknown
      {"Purchase", refuse(869), unknown},     // ko_c_rc_result_unknown_acquirer_specific
      {"Purchase", refuse(806), "Not paid"},  // ko_c_rc_declined_generic
      {"Commit", carry_out() + drop(), unknown},
      {"Commit", refuse(result::commit_timeout), "Not paid"},
  };
  for (const char* name : every_example) {
    for (const auto& [function, fault, verdict] : cases) {
      // A scripted fault has to be spent by one run: the Commit cases can be reached only if
      // Purchase succeeds again after the cases that broke it.
      device.on(function, fault);
      // The line breaks around the verdict make it match as a whole line, not as a part of another
      // message.
      EXPECT_THAT(run(name), AllOf(HasSubstr("\n" + verdict + "\n"), EndsWith("exit 1"))) << name << ", " << fault;
    }
  }
  // Three examples with six cases make eighteen runs, but only the Commit that is carried out
  // before the line drops books money, once for each example.
  EXPECT_THAT(device.money().committed, ElementsAre(1250, 1250, 1250));  // The commits whose answer was lost.
}

TEST_F(example, calls_paid_what_a_terminal_without_a_commit_has_booked) {
  device.set_feature("zarml:AutoCommit", "2");
  device.set_feature("zarml:FinancialTransactions", "1");
  for (const char* name : every_example) {
    EXPECT_THAT(run(name), AllOf(HasSubstr("\nPaid\n"), EndsWith("exit 0"))) << name;
  }
  EXPECT_THAT(device.money().committed, ElementsAre(1250, 1250, 1250));
}

TEST_F(example, rolls_back_when_the_receipts_cannot_be_printed) {
  // The whole output is compared: writing to /dev/full fails for lack of space, so what arrives
  // here is standard error alone.
  EXPECT_EQ(run("purchase", ">/dev/full"), "No receipts: rolling back\nexit 1");
  EXPECT_THAT(device.transcript(), EndsWith("Purchase Rollback"));
  EXPECT_THAT(device.money().committed, IsEmpty());
}

TEST_F(example, with_listeners_commits_from_its_callback) {
  EXPECT_THAT(run("listeners"), AllOf(HasSubstr("The terminal: ko_c_ts_"), HasSubstr("Receipt for the cardholder"),
                                      HasSubstr("\nPaid\n"), EndsWith("exit 0")));
  EXPECT_THAT(device.money().committed, ElementsAre(1250));

  // The device is the one that has just booked a payment. The reaction applies to the second run
  // only because it is set between the two.
  device.on("Purchase", refuse(result::cancelled));
  EXPECT_THAT(run("listeners"), AllOf(HasSubstr("Not paid\n"), EndsWith("exit 1")));
}

TEST_F(example, with_gateways_sends_only_its_first_payment_to_the_terminal) {
  EXPECT_THAT(run("gateways"),
              AllOf(ContainsRegex("Paid\n.*40\\.00\n.*Paid\n.*15\\.00\n.*Refunded\n.*8\\.00\n.*Refunded\n"),
                    EndsWith("Closed\nexit 0")));
  // The output tells of two payments and two refunds, yet the device saw a single Purchase.
  // EndsWith leaves open what came before Activate.
  EXPECT_THAT(device.transcript(), EndsWith("Activate Purchase Commit Deactivate Balance"));
}

}  // namespace
}  // namespace kolt::simulator
