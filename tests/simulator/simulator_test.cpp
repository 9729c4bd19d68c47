// The tests of payments trust the simulator's account and its faults; these make sure that they may.

#include <fmt/format.h>
#include <gmock/gmock.h>
#include <netinet/in.h>

#include "simulator/line.h"
#include "simulator/scripted_terminal.h"
#include "support/api.h"
#include "zarml/protocol/all_messages.h"
#include "zarml/protocol/message.h"

namespace kolt::simulator {
namespace {

using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::IsEmpty;

// The function needs a row in the table, since its group is read straight from there. The sequence
// number is 7 every time, which lets a repeated Commit match the first. A value for
// more_attributes starts with its own space, because it follows a closing quote.
std::string request(const std::string& function, std::string_view body = "", std::string_view more_attributes = "") {
  return fmt::format(R"(<zarml:Request FunctionGroup="{}" Function="{}" SequenceNumber="7"{}>{}</zarml:Request>)",
                     find_answer(function)->group, function, more_attributes, body);
}

// The value counts hundredths: 1250 with Exponent 2 is CHF 12.50.
std::string amount(int value) {
  return fmt::format(R"(<zarml:Amount Currency="CHF" Exponent="2">{}</zarml:Amount>)", value);
}

// Checks a message type from its own side: a request type is serialized, sent and its answer
// classified, while an answer type is parsed from what a plain request brings back.
template <class Message>
void check_answer_to() {
  using header = decltype(Message::header);
  // Notifications, the error response and headers whose function does not convert to zm_function
  // are passed over at compile time.
  if constexpr (header::root != notification_root && !std::is_same_v<Message, p_zm_response_error> &&
                requires { static_cast<zm_function>(header::function); }) {
    const std::string function(p_c_zm_function.t2p(header::function));
    SCOPED_TRACE(function);
    const function_answer* row = find_answer(function);
    ASSERT_NE(row, nullptr);
    terminal device;
    device.move_to(shift_open);
    // This gives Commit and Rollback something to settle, and answers about the last transaction
    // something to show. Going on with move_to() keeps the payment open, where a Login request
    // would roll it back.
    device.process(message(request("Purchase", amount(1250))));
    // Keeps the lowest set bit of the mask, one place where the function is permitted: 6 (binary
    // 110) gives 2.
    device.move_to(static_cast<place>(row->places & -row->places));
    if constexpr (header::root == request_root) {
      zarml_message sent{Message{}};
      // carry_out() refuses a request without a SequenceNumber, and the answer has to bring the
      // same number back.
      sent.set_sequence_number(7);
      const zarml_envelope got = classify(p_xml_node_create_string(device.process(message(sent.to_string())).answer));
      EXPECT_EQ(got.function, header::function);
      EXPECT_EQ(got.sequence_number, 7);
      EXPECT_EQ(got.result_code, result::ok);
    } else {
      const std::string xml = device.process(message(request(function))).answer;
      EXPECT_OK(attempt([&] { from_xml<Message>(p_xml_node_create_string(xml)); }));
    }
  }
}

// The macro turns each entry of the list into one check, so a type added there is tested without a
// change here.
TEST(simulated_terminal, answers_every_request_readably) {
#define KOLT_ZARML_MESSAGE(type) check_answer_to<type>();
#include "zarml/protocol/message_types.inc"
#undef KOLT_ZARML_MESSAGE
}

TEST(simulated_terminal, keeps_state_and_account) {
  const std::string manual_commit = R"(<zarml:ProtocolOption OptionType="zarml:AutoCommit">0</zarml:ProtocolOption>)";
  // All steps run on one device, so their order matters. Of 1250 approved, 1251 is too much and
  // 500 is committed; the repeat succeeds without booking again. The 200 is rolled back on
  // request, the 300 by the Login that follows it. That Login does not decline AutoCommit, so the
  // 400 is committed without a Commit.
  const std::pair<std::string, int> steps[] = {
      {request("Activate"), result::wrong_state},
      {request("Login", manual_commit), result::ok},
      {request("Purchase", amount(1)), result::wrong_state},
      {request("Activate"), result::ok},
      {request("Balance"), result::wrong_state},
      {request("Purchase", amount(1250)), result::ok},
      {request("Commit", amount(1251)), result::amount_invalid},
      {request("Commit", amount(500)), result::ok},
      {request("Commit", amount(500), R"( Repeat="1")"), result::ok},
      {request("Commit"), result::wrong_state},
      {request("Rollback"), result::rollback_impossible},
      {request("Purchase", amount(200)), result::ok},
      {request("Rollback"), result::ok},
      {request("Purchase", amount(300)), result::ok},
      {request("Login"), result::ok},
      {request("Activate"), result::ok},
      {request("Purchase", amount(400)), result::ok},
      {request("Deactivate"), result::ok},
  };
  terminal device;
  for (const auto& [xml, code] : steps) {
    EXPECT_EQ(message(device.process(message(xml)).answer).attribute("ResultCode"), std::to_string(code)) << xml;
  }
  EXPECT_THAT(device.money().approved, ElementsAre(1250, 200, 300, 400));
  EXPECT_THAT(device.money().committed, ElementsAre(500, 400));
  EXPECT_THAT(device.money().rolled_back, ElementsAre(200, 300));
  // The second Activate began a new shift, but Balance counts the period across shifts: 500 + 400
  // = 900.
  EXPECT_EQ(message(device.process(message(request("Balance"))).answer).find("Total").attribute("AmountSum"), "900");
}

TEST(simulated_terminal, prints_as_the_login_asks) {
  terminal device;
  device.process(message(request("Login", R"(<zarml:PrintOptions Recipient="Merchant" PrintFormat="FieldsOnly" />)")));
  device.move_to(shift_open);
  // Parsing the answer and writing it out again shows that the library's own type keeps the fields
  // and the receipt. Only the merchant asked for FieldsOnly, so the cardholder still gets a text.
  const auto paid = from_xml<p_zm_response_purchase>(
      p_xml_node_create_string(device.process(message(request("Purchase", amount(5)))).answer));
  const message printed(p_xml_node_to_string(to_xml(paid)));
  EXPECT_EQ(printed.find("Amount").content(), "5");
  EXPECT_EQ(printed.find("ReceiptItems").attribute("ReceiptType"), "Purchase");
  EXPECT_EQ(printed.find("Receipt").attribute("Recipient"), "Cardholder");
  EXPECT_THAT(printed.find("Receipt").content(), HasSubstr("CHF 0.05"));
}

class scripted : public ::testing::Test {
 protected:
  bool connect() {
    socket_ = bind_loopback(0);
    const sockaddr_in to{AF_INET, htons(terminal.port()), {htonl(INADDR_LOOPBACK)}};
    // The leading colons reach the system call, which the member of the same name would otherwise
    // hide.
    return ::connect(socket_.number(), reinterpret_cast<const sockaddr*>(&to), sizeof to) == 0;
  }
  // With MSG_NOSIGNAL, writing to a line that the terminal has closed gives an error instead of a
  // signal that ends the test program.
  void write(const std::string& bytes) { send(socket_.number(), bytes.data(), bytes.size(), MSG_NOSIGNAL); }
  // The shift is opened after connecting, because a new connection finds the terminal logged out.
  // A failed assertion leaves only this function, not the test that called it.
  void purchase() {
    ASSERT_TRUE(connect());
    terminal.move_to(shift_open);
    write(framed(request("Purchase", amount(1250))));
  }

  // Hangs up and tells all that the terminal has sent: result codes, transaction statuses and damage.
  std::string heard() {
    // Closing just the sending side tells the terminal that the line ends, while what it has sent
    // can still be read.
    shutdown(socket_.number(), SHUT_WR);
    std::string bytes(1 << 16, '\0'), story;
    // MSG_WAITALL collects until the terminal closes or 65536 bytes are there. An error gives -1,
    // which becomes an empty string.
    bytes.resize(std::max<ssize_t>(recv(socket_.number(), bytes.data(), bytes.size(), MSG_WAITALL), 0));
    while (!bytes.empty()) {
      if (!bytes.starts_with("Zarml")) return story + bytes.substr(0, bytes.find("Zarml"));
      // Bytes 6 and 7 hold the length, high byte first, of what follows the first 8 bytes: 1 and
      // 44 mean 300, a frame of 308. The XML starts one byte later, at 9. The casts keep bytes
      // above 127 from counting as negative.
      const size_t size = 8 + static_cast<uint8_t>(bytes[6]) * 256 + static_cast<uint8_t>(bytes[7]);
      if (size > bytes.size()) return story + "torn";
      const message next(bytes.substr(9, size - 9));
      if (attempt([&] { p_xml_node_create_string(next.text); }) != ko_c_rc_ok) return story + "unreadable";
      story += next.attribute("ResultCode").value_or(next.find("TransactionStatus").content()) + ' ';
      bytes.erase(0, size);
    }
    return story;
  }

  // Declared before socket_, so it is destroyed after it: the client hangs up first.
  scripted_terminal terminal;

 private:
  owned_descriptor socket_;
};

// Each case gives a reaction, the story heard() tells of it, and whether the purchase was carried
// out. Two answers in a row still approve only one payment.
TEST_F(scripted, reactions_do_what_they_say) {
  const std::string work = "WaitForCard Processing WaitForCommit ";
  const std::tuple<reaction, std::string, bool> cases[] = {
      {answer() + answer(), work + "0 0 ", true},
      {answer_with(""), work + "0 ", true},
      {answer_replacing(R"(ResultCode="0")", R"(ResultCode="1")"), work + "1 ", true},
      {half_answer(), work + "torn", true},
      {unreadable_answer(), work + "unreadable", true},
      {carry_out() + drop() + answer(), work, true},
      {drop() + answer(), "", false},
      {ignore(), "", false},
      {hold() + answer(), "", false},
      {report("Busy") + refuse(result::busy), "Busy 707 ", false},
      {send_document(error_notification(815)) + send_bytes("noise"), "815 noise", false},
  };
  size_t approved = 0;
  for (const auto& [what, story, is_approved] : cases) {
    terminal.on("Purchase", what);
    purchase();
    EXPECT_EQ(heard(), story) << what;
    approved += is_approved;
    EXPECT_EQ(terminal.money().approved.size(), approved) << what;
    // Nobody commits these payments, so the end of each line rolls back what was approved, and
    // both lists grow together.
    EXPECT_EQ(terminal.money().rolled_back.size(), approved) << what;
  }
}

// The first purchase is held, reports PinEntry meanwhile, and is refused with 806 once released.
// The second is still held when the Cancel arrives, so it ends with 50. Neither was carried out,
// hence no approval.
TEST_F(scripted, a_held_request_is_released_or_cancelled) {
  terminal.on("Purchase", hold() + refuse(806), 2);
  purchase();
  EXPECT_TRUE(terminal.push(report("PinEntry")));
  EXPECT_TRUE(terminal.release());
  write(framed(request("Purchase", amount(300))) + framed(notification("NonFinTransaction", "Cancel")));
  EXPECT_EQ(terminal.wait_for("Purchase", 2).find("Amount").content(), "300");
  EXPECT_EQ(heard(), "PinEntry 806 50 ");
  EXPECT_THAT(terminal.money().approved, IsEmpty());
}

TEST_F(scripted, counts_messages_across_connections) {
  purchase();
  write("This is no frame");
  EXPECT_TRUE(terminal.wait_for_hangup());
  terminal.refuse_connections();
  EXPECT_FALSE(connect());
  terminal.accept_connections();

  // The purchase was message 1 and the bytes without a frame were message 2, shown as "?".
  // Activate is 3 and finds the terminal logged out; Login is 4 and meets this refusal. The
  // connection that was refused is not counted.
  terminal.on(4, refuse(result::busy));
  ASSERT_TRUE(connect());
  write(framed(request("Activate")) + framed(request("Login")) + framed(notification("Status", "WakeUp")));
  EXPECT_EQ(heard(), "705 707 Idle ");
  EXPECT_EQ(terminal.transcript(), "Purchase ? Activate Login WakeUp");
  EXPECT_EQ(terminal.connections(), 2);
}

}  // namespace
}  // namespace kolt::simulator
