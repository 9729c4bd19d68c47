// What the terminal says without being asked.
#include <gmock/gmock.h>

#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::AllOf;
using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::StartsWith;

using lines = std::vector<std::string>;

// Writes down the name of each callback and what it got.
void listen(ko_terminal* terminal, lines& told) {
  // Static and constexpr, so the callbacks below can use it without capturing it; they must
  // capture nothing to convert to plain function pointers. The list to write to travels in the
  // user pointer instead.
  static constexpr auto note = [](void* user, const std::string& callback, ko_object* content) {
    static_cast<lines*>(user)->push_back(callback + " " + text_of(content));
  };
  ko_terminal_listener_record record{};
  // The callbacks write through this pointer, so the list has to outlive the terminal. The test
  // below declares it before the cash register, which is therefore destroyed first.
  record.user_pointer = &told;
  record.key_pressed = [](auto*, auto* key, void* user) { note(user, "key_pressed", key); };
  record.vas_info = [](auto*, auto* information, void* user) { note(user, "vas_info", information); };
  record.deferred_auth = [](auto*, auto* response, void* user) { note(user, "deferred_auth", response); };
  record.screenshot = [](auto*, auto* picture, void* user) { note(user, "screenshot", picture); };
  record.third_party_app_data = [](auto*, auto* data, void* user) { note(user, "third_party_app_data", data); };
  record.error_notification = [](auto*, auto* error, void* user) { note(user, "error_notification", error); };
  // This callback gets no content, so it asks the terminal for its status while the callback is
  // still running.
  record.terminal_status_changed = [](ko_terminal* self, void* user) {
    owned<ko_terminal_status> status;
    EXPECT_OK(ko_terminal_get_terminal_status(self, status.out()));
    note(user, "terminal_status_changed", status);
  };
  EXPECT_OK(ko_terminal_add_listener(terminal, created(ko_terminal_listener_create, &record)));
}

reaction say(std::string_view group, std::string_view function, std::string_view body = "") {
  return send_document(notification(group, function, body));
}

TEST(notification, reaches_its_callback_and_leaves_the_running_request_alone) {
  // What is looked for is the library's text for the content and not the terminal's wording: the
  // reason Stop shows as 3, and the payload 4869 as Hi.
  const struct {
    reaction says;
    std::string callback, shows;  // No callback for what only the library takes note of.
  } cases[] = {
      {report("PinEntry"), "terminal_status_changed", "Please wait"},
      {send_document(error_notification(550, "<zarml:ErrorMessage>Stopped</zarml:ErrorMessage>")), "error_notification",
       "Stopped"},
      {say("Status", "KeyPress", "<zarml:Reason>Stop</zarml:Reason>"), "key_pressed", " 3"},
      {say("Status", "VasInfo",
           R"(<zarml:VasCheckoutInformation><zarml:LoyaltyCouponList>
              <zarml:LoyaltyCoupon CouponId="SPRING" Currency="CHF" Exponent="2">200</zarml:LoyaltyCoupon>
              </zarml:LoyaltyCouponList></zarml:VasCheckoutInformation>)"),
       "vas_info", "SPRING"},
      {say("FinTransaction", "DeferredAuth",
           R"(<zarml:TransactionInformation TransSeq="5" TimeStamp="20240315T101530+0100"/>
              <zarml:Amount Currency="CHF" Exponent="2">4242</zarml:Amount>)"),
       "deferred_auth", "4242"},
      {say("NonFinTransaction", "ThirdPartyAppData",
           R"(<zarml:ThirdPartyAppPayload ThirdPartyAppId="LinklySlaveApp">4869</zarml:ThirdPartyAppPayload>)"),
       "third_party_app_data", "Hi"},
      {say("Remote", "Screenshot",
           R"(<zarml:ScreenshotInformation ImageFileFormat="Png" ImageWidth="320"
                                           ImageHeight="240">TWFu</zarml:ScreenshotInformation>)"),
       "screenshot", "320"},
      {say("Status", "KeepAlive")},
      {say("Status", "ConfigurationChanged")},
      {say("Status", "LicenseChanged")},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.callback);
    lines told;
    cash_register till;
    till.go_to(shift_open);
    // Listening starts when the shift is already open, so the status changes of the login are not
    // written down and each case sees its own notification alone.
    listen(till, told);
    // The notification goes out before the answer, while the request is still running, and the
    // request must end well all the same.
    till.terminal.on("EjectCard", each.says + answer());
    EXPECT_OK(ko_terminal_eject_card(till));
    if (each.callback.empty()) {
      EXPECT_THAT(told, ElementsAre());
    } else {
      // ElementsAre with a single matcher also demands that nothing else was told.
      EXPECT_THAT(told, ElementsAre(AllOf(StartsWith(each.callback), HasSubstr(each.shows))));
    }
  }
}

TEST(notification, that_cannot_be_read_ends_the_connection) {
  cash_register till;
  till.go_to(shift_open);
  // A screenshot without its content. The answer to EjectCard comes right behind it but no longer
  // counts: the request fails together with the connection.
  till.terminal.on("EjectCard", say("Remote", "Screenshot") + answer());
  EXPECT_EQ(result_name(ko_terminal_eject_card(till)), "api_connection_lost_terminal");
  EXPECT_EQ(till.wait_for("disconnected"), "disconnected ok");
}

}  // namespace
}  // namespace kolt::testing
