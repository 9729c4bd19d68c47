// A payment on a bad line, or with a terminal that misbehaves: every fault at every message.
#include <gmock/gmock.h>

#include <future>

#include "platform/clock.h"
#include "zarml/payment_trial.h"

namespace kolt::testing {
namespace {

using ::testing::HasSubstr;
using ::testing::Not;

// One number, two meanings for a payment: as the result of a refusal it is the answer, while
// inside an error notification that is followed by the real answer it must change nothing.
constexpr int declined = 101;

// The verdict that try_payment checks. Two of them demand success, two demand a failure with one
// exception, and at_once and in_time leave the result open, so that there only the end of the call
// and the audit count.
enum class ends {
  paid,              // The application notices nothing.
  paid_after_delay,  // The same, when the terminal has held its answer for a while.
  failed,            // At once, and whichever message it strikes.
  refused,           // The same, but that the system information never decides the login.
  at_once,           // One way or the other.
  in_time,           // Perhaps only when a timer expires.
};

struct fault {
  reaction what;
  ends how;
};

// A reaction replaces the normal answer of the terminal and its parts run in order, so an entry in
// which the exchange should go on has to contain answer() itself.
std::vector<fault> faults() {
  // No message of the trial is a Balance, so this answer belongs to no request and has to be
  // passed over.
  const std::string stray_answer =
      R"(<zarml:Response FunctionGroup="Admin" Function="Balance" SequenceNumber="99" ResultCode="0"/>)";
  return {
      // Cut.
      {drop(), ends::failed},
      {carry_out() + drop(), ends::failed},
      {half_answer() + drop(), ends::failed},
      {answer() + drop(), ends::at_once},
      // Delayed.
      {hold() + answer(), ends::paid_after_delay},
      {ignore(), ends::in_time},
      {carry_out(), ends::in_time},
      {half_answer(), ends::in_time},
      // Repeated, or mixed with other traffic.
      {answer() + answer(), ends::at_once},
      {send_document(stray_answer) + answer(), ends::paid},
      {report("Processing") + send_document(error_notification(declined)) + answer(), ends::paid},
      // Refused.
      {refuse(declined), ends::refused},
      {refuse(result::wrong_state), ends::at_once},
      {refuse(result::busy), ends::in_time},
      {report("Busy") + refuse(result::busy), ends::in_time},
      {report("Busy") + refuse(result::busy) + report("Idle"), ends::in_time},
      // Garbled.
      {send_bytes("noise") + answer(), ends::paid},
      {send_bytes(std::string("Zarml\2\0\0", 8)), ends::failed},
      {send_document("<zarml:Notification></zarml:Noti") + answer(), ends::failed},
      {unreadable_answer(), ends::failed},
      {answer_with(""), ends::at_once},
      {answer_replacing("SequenceNumber=\"", "SequenceNumber=\"7"), ends::failed},
      {answer_replacing(" Function=\"", " Function=\"No"), ends::failed},
      {answer_replacing("ResultCode=", "Result="), ends::refused},
      {answer_replacing("zarml:Response", "zarml:Request"), ends::in_time},
  };
}

// Plays one payment with one fault; at_message counts from 1. The payment blocks a thread of its
// own while this one moves the test clock, as otherwise nobody could let the timers expire.
void try_payment(payment_style style, int at_message, const fault& trouble) {
  const log_capture quiet;
  // Declared before the trial, so that it outlives the reaction that refers to it. It is set
  // before the trouble begins, which proves that the fault was reached at all.
  std::promise<void> struck;
  payment_trial trial(style);
  trial.terminal.on(at_message, reaction{"", {[&](exchange&) { struck.set_value(); }}} + trouble.what);

  auto outcome = std::async(std::launch::async, [&] { return trial.pay(); });
  EXPECT_EQ(struck.get_future().wait_for(scripted_terminal::patience), std::future_status::ready);
  if (trouble.how == ends::paid_after_delay) {
    clock::skip(15s);
    EXPECT_TRUE(trial.terminal.release());
  }
  // A request without a time limit of its own waits for as long as the terminal shows signs of life.
  for (auto passed = 0s; trouble.how == ends::in_time && outcome.wait_for(1ms) != std::future_status::ready;) {
    // Each round gives the library a millisecond of real time and then skips five seconds. After
    // 40 rounds, at 200 seconds, the terminal stops answering KeepAlive too, which ends even a
    // request without a limit.
    clock::skip(5s);
    if ((passed += 5s) == 200s) trial.terminal.on("KeepAlive", ignore(), 100);
  }

  const int32_t told = outcome.get();
  if (trouble.how == ends::paid || trouble.how == ends::paid_after_delay) {
    EXPECT_OK(told);
  } else if (trouble.how == ends::failed || trouble.how == ends::refused) {
    // In the healthy order SystemInformation is message 4, index 3 here. Refused there, the
    // payment must succeed; refused elsewhere, or failed anywhere, it must not. The comparison
    // below checks both directions.
    const bool passed_over =
        trouble.how == ends::refused && trial.terminal.received().at(at_message - 1).function == "SystemInformation";
    EXPECT_EQ(told == ko_c_rc_ok, passed_over) << result_name(told);
  }
  trial.audit();
}

// The healthy run comes first because its messages are the list of places to strike. With a Commit
// there are 7 messages, and 25 faults in two styles make 350 payments, less the two skipped at
// FeatureRequest: 348.
void try_every_fault(committer commits) {
  payment_trial healthy({commits, true});
  ASSERT_OK(healthy.pay());
  const std::vector<message> messages = healthy.terminal.received();
  EXPECT_EQ(healthy.terminal.transcript(),
            std::string("FeatureRequest Login ApplicationInformation SystemInformation Activate Purchase") +
                (commits == committer::terminal ? "" : " Commit"));
  healthy.audit();

  for (size_t i = 0; i < messages.size(); ++i) {
    for (const fault& trouble : faults()) {
      // That is no fault, but a terminal that offers nothing.
      if (messages[i].function == "FeatureRequest" && trouble.what.name == "answer_with()") continue;
      for (const bool synchronous : {true, false}) {
        SCOPED_TRACE(messages[i].function + ": " + trouble.what.name + (synchronous ? ", synchronous" : ""));
        try_payment({commits, synchronous}, static_cast<int>(i + 1), trouble);
      }
    }
  }
}

TEST(faults, in_a_payment_that_the_application_commits) { try_every_fault(committer::application); }
TEST(faults, in_a_payment_that_the_library_commits) { try_every_fault(committer::library); }
TEST(faults, in_a_payment_that_the_terminal_commits) { try_every_fault(committer::terminal); }

// Three answers are spoiled in different ways and used up one per purchase; the fourth purchase
// gets a normal answer and succeeds.
TEST(secrets, no_card_data_reaches_the_log_whether_its_document_can_be_read_or_not) {
  log_capture log;
  ::testing::internal::CaptureStderr();  // Where the XML parser would complain.
  {
    // The till lives in an inner block, so that whatever its destruction logs is also searched.
    cash_register till;
    const auto data = created(ko_transaction_data_create);
    EXPECT_OK(ko_transaction_data_set_cvc2(data, integer_of(9731)));
    EXPECT_OK(ko_terminal_set_transaction_data(till, data));
    till.terminal.on("Purchase", unreadable_answer());
    // Leaves an empty value with the digits behind its closing quote, where masking by attribute
    // value alone would miss them.
    till.terminal.on("Purchase", answer_replacing("\"9999990000001234\"", "\"\" 9999990000001234"));
    till.terminal.on("Purchase", answer_replacing("TimeStamp=\"", "TimeStamp=\"x"));
    for (int i = 0; i < 3; ++i) EXPECT_EQ(till.purchase(1250), "api_invalid_answer");
    EXPECT_EQ(till.purchase(1250), "ok");
    // The terminal did receive the real code, so its absence from the log is due to masking.
    EXPECT_THAT(till.terminal.wait_for("Purchase").text, HasSubstr("\"9731\""));
  }

  std::string all = ::testing::internal::GetCapturedStderr();
  for (const auto& record : log.take()) all += record.message + ::testing::PrintToString(record.parameters);
  // These three make sure that the documents were logged at all; without them an empty log would
  // pass.
  EXPECT_THAT(all, HasSubstr("Cvc2=\"****\""));
  EXPECT_THAT(all, HasSubstr("CardNumber=\"****\""));
  EXPECT_THAT(all, HasSubstr("Unreadable document of"));
  // The short numbers are searched with their quotes, since the bare digits could turn up in some
  // other number. The card number is searched without, because one spoiled answer has it outside
  // quotes.
  for (const char* secret : {"\"9731\"", "9999990000001234", "Alex Example", "\"1230\""}) {
    EXPECT_THAT(all, Not(HasSubstr(secret)));
  }
}

}  // namespace
}  // namespace kolt::testing
