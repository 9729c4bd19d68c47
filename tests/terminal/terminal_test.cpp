// The terminal object and its exported functions, over a backend that only records what reaches it.
#include "terminal/terminal.h"

#include <gmock/gmock.h>

#include "api/api.h"
#include "backend/terminal_settings.h"
#include "data/ecr_info.h"
#include "data/mobile_topup.h"
#include "data/print_data.h"
#include "data/terminal_information.h"
#include "data/transaction_response.h"
#include "support/api.h"

namespace kolt::testing {
namespace {

using ::testing::Contains;
using ::testing::ElementsAre;
using ::testing::Field;
using ::testing::IsEmpty;

// Stands in for the connection: it keeps the arguments of each request and completes it at once
// with a prepared answer. Synchronous functions therefore return without a second thread or a
// socket.
struct recording_backend final : backend {
  explicit recording_backend(outbox& application) : notices(application) {}

  bool start(std::unique_ptr<completion> done, const request_arguments& arguments) override {
    // Recorded before the answer is made, so that a request whose answer fails is still counted.
    received.push_back(arguments);
    notice_queue completed;
    completed.complete(std::move(done), {.response = answer()});
    // Completions go through the terminal's own outbox, so listeners and waiting callers are
    // served by the real code. An answer that fails leaves start() before anything is posted.
    notices.post(completed);
    return true;
  }
  // Commands and disconnects land in the same list as requests. An empty list thus means that
  // nothing at all reached the backend.
  void command(command_kind, const request_arguments& arguments) override { received.push_back(arguments); }
  void disconnect() override { received.emplace_back(); }
  payment_stage stage() override { return payment_stage::none; }
  void dispose() noexcept override { ++disposals; }
  void join() noexcept override {}

  // Belongs to the terminal_data of the terminal, which the fixture also holds and so keeps alive.
  outbox& notices;
  std::vector<request_arguments> received;
  // Replaced by tests that need a response, a failure or an action in the middle of a request. By
  // default a request succeeds without a response.
  std::function<ref<object>()> answer = [] { return nullptr; };
  int disposals = 0;
};

// For getters that hand out an owned reference.
template <class T>
owned<T> taken(int32_t (*getter)(ko_terminal*, T**), ko_terminal* terminal) {
  // The getter writes its reference straight into the owner, which releases it at the end of its
  // life.
  owned<T> result;
  EXPECT_OK(getter(terminal, result.out()));
  return result;
}

// An object passed where another type belongs.
template <class T>
T* posing_as(void* other) {
  // Nothing is converted or checked: the pointer still leads to an object of its real type, and
  // the called function has to find that out.
  return static_cast<T*>(other);
}

// Each test gets a terminal over a recording_backend, together with direct access to that backend
// and to the terminal's data.
struct terminal_object : ::testing::Test {
  terminal_object() { renew(); }

  // Builds the terminal without ko_terminal_create, so that its backend can be replaced before
  // use. Settings are read at creation, so a test that changes them calls this again and also gets
  // fresh facts and an empty record.
  void renew() {
    const auto made = make<ko_terminal>(*static_cast<ko_terminal_settings*>(settings));
    made->backend = behind = std::make_shared<recording_backend>(made->data->notices);
    // Shared with the terminal, so that tests can play the part of the device by updating facts,
    // and can read properties that were set.
    data = made->data;
    give(terminal.out(), made);
  }

  owned<ko_terminal_settings> settings = created(ko_terminal_settings_create);
  owned<ko_amount> amount = created(ko_amount_create, 1250, currency_chf);
  owned<ko_string> text = string_of("text");
  std::shared_ptr<recording_backend> behind;
  std::shared_ptr<terminal_data> data;
  owned<ko_terminal> terminal;
};

// The copy is taken at creation. It refuses setters, while the original stays writable, and what
// is written there later does not show in the copy.
TEST_F(terminal_object, keeps_a_read_only_copy_of_the_settings) {
  const auto copy = taken(ko_terminal_get_settings, terminal);
  EXPECT_REFUSED(ko_terminal_settings_set_dcc(copy, ko_c_bool_false));
  EXPECT_REFUSED(ko_terminal_settings_set_terminal_id(copy, text));
  EXPECT_OK(ko_terminal_settings_set_terminal_id(settings, text));
  EXPECT_EQ(text_of(got(ko_terminal_settings_get_terminal_id, copy)), "");
}

// An explicit choice wins, even for an unattended till. Only when it is undefined do the guides
// decide, and one unattended flag among several is enough to turn it off.
TEST_F(terminal_object, commits_by_itself_unless_unattended_or_told_otherwise) {
  const struct {
    int32_t guides;
    ko_bool given, decided;
  } cases[] = {
      {ko_c_guide_retail, ko_c_bool_undefined, ko_c_bool_true},
      {ko_c_guide_retail | ko_c_guide_unattended, ko_c_bool_undefined, ko_c_bool_false},
      {ko_c_guide_retail, ko_c_bool_false, ko_c_bool_false},
      {ko_c_guide_unattended, ko_c_bool_true, ko_c_bool_true},
  };
  for (const auto& row : cases) {
    ASSERT_OK(ko_terminal_settings_set_guides(settings, row.guides));
    ASSERT_OK(ko_terminal_settings_set_auto_commit(settings, row.given));
    renew();
    EXPECT_EQ(got(ko_terminal_settings_is_auto_commit, taken(ko_terminal_get_settings, terminal)), row.decided);
    // The decision is made in the terminal's copy; the caller's settings keep what was given.
    EXPECT_EQ(got(ko_terminal_settings_is_auto_commit, settings), row.given);
  }
}

TEST_F(terminal_object, starts_with_default_properties) {
  EXPECT_EQ(text_of(taken(ko_terminal_get_pos_id, terminal)), "0");
  EXPECT_EQ(got(ko_list_get_count, taken(ko_terminal_get_merchant_options, terminal)), 0u);
  EXPECT_EQ(got(ko_map_get_count, taken(ko_terminal_get_customer_data, terminal)), 0u);
  EXPECT_TRUE(taken(ko_terminal_get_transaction_data, terminal));

  // Read from the data directly, because the order and the inner fields of the entries matter
  // here.
  const auto ecr_data = data->properties.get().ecr_data.elements();
  ASSERT_EQ(ecr_data.size(), 2u);
  EXPECT_EQ(ecr_data[0]->type, ko_c_eit_eft_api);
  EXPECT_EQ(ecr_data[0]->version->value, ko_terminal_get_kolt_api_version());
  EXPECT_THAT(ko_terminal_get_kolt_api_version(), ::testing::MatchesRegex(R"([0-9]+\.[0-9]+\.[0-9]+-[0-9]+)"));
  EXPECT_EQ(ecr_data[1]->type, ko_c_eit_os);

  const auto options = data->properties.get().print_options.elements();
  ASSERT_EQ(options.size(), 2u);
  EXPECT_EQ(options[0]->recipient, ko_c_rcp_merchant);
  EXPECT_EQ(options[1]->recipient, ko_c_rcp_cardholder);
  EXPECT_EQ(options[1]->print_width, 40);
}

// The getter returns the very list that was set, not an equal one. A refused list or a null leaves
// it in place.
TEST_F(terminal_object, shares_a_property_and_keeps_it_when_the_next_is_refused) {
  const auto option = created(ko_print_option_create, ko_c_rcp_merchant, ko_c_pfmt_normal, 32, 0);
  const auto options = list_with({option});
  ASSERT_OK(ko_terminal_set_print_options(terminal, options));
  // One element of a wrong type is enough to refuse the whole list, although the other is valid.
  EXPECT_REFUSED(ko_terminal_set_print_options(terminal, list_with({option, amount})));
  EXPECT_REFUSED(ko_terminal_set_print_options(terminal, nullptr));
  EXPECT_EQ(taken(ko_terminal_get_print_options, terminal), static_cast<ko_list*>(options));

  const auto customer = created(ko_map_create);
  ASSERT_OK(ko_map_set(customer, integer_of(ko_c_cdt_customer_id), integer_of(7)));
  // The key is a known one; it is the integer as its value that is refused.
  EXPECT_REFUSED(ko_terminal_set_customer_data(terminal, customer));
  EXPECT_REFUSED(ko_terminal_set_receipt_formatter(terminal, posing_as<ko_receipt_formatter>(amount)));

  // Null is allowed here and clears the property, unlike the print options above.
  EXPECT_OK(ko_terminal_set_transaction_data(terminal, nullptr));
  EXPECT_FALSE(taken(ko_terminal_get_transaction_data, terminal));
}

// The list goes from os, other_os to os, other_os, application. Adding new_os then removes os, the
// first of its type, and appends: other_os, application, new_os. The second entry of the type
// stays.
TEST_F(terminal_object, added_ecr_data_replaces_the_first_entry_of_its_type) {
  const auto info = [](int32_t type) {
    auto made = created(ko_ecr_info_create);
    EXPECT_OK(ko_ecr_info_set_type(made, type));
    return made;
  };
  const auto os = info(ko_c_eit_os), other_os = info(ko_c_eit_os), new_os = info(ko_c_eit_os);
  const auto application = info(ko_c_eit_ecr_application);
  const auto list = list_with({os, other_os});
  ASSERT_OK(ko_terminal_set_ecr_data(terminal, list));
  ASSERT_OK(ko_terminal_add_ecr_data(terminal, application));
  ASSERT_OK(ko_terminal_add_ecr_data(terminal, new_os));
  // The caller's own list has changed, because the terminal shares it and adds to it in place.
  EXPECT_EQ(text_of(list), text_of(list_with({other_os, application, new_os})));

  // A shared list can be altered after it was accepted, so its elements are checked again when
  // something is added, even though the new entry itself is valid.
  ASSERT_OK(ko_list_add(list, text));
  EXPECT_REFUSED(ko_terminal_add_ecr_data(terminal, os));
}

// Each capability is a yes if either the plain flag or its ep2 counterpart is true. Before the
// first report the answers are no.
TEST_F(terminal_object, answers_from_what_the_terminal_has_reported) {
  const auto answers = [&] {
    std::string result;
    for (const auto question : {ko_terminal_can_dcc, ko_terminal_can_declined_receipts,
                                ko_terminal_can_multi_account_selection, ko_terminal_has_sw_update}) {
      // Anything but true counts as no, undefined included. The letters stand for DCC, declined
      // receipts, multi-account selection and software update, in this order.
      result += got(question, terminal) == ko_c_bool_true ? 'y' : 'n';
    }
    return result;
  };
  const auto report = [&](ko_terminal_features features) {
    // Replaces the features as a whole, so flags of an earlier report do not linger.
    data->facts.update([&](terminal_facts& facts) { facts.features = features; });
  };

  // A marker value: without a report the structure must be left as it was, and only the flag says
  // that nothing is known.
  ko_terminal_features features{.guides = -1};
  ko_bool known = ko_c_bool_undefined;
  ASSERT_OK(ko_terminal_get_features(terminal, &features, &known));
  EXPECT_EQ(known, ko_c_bool_false);
  EXPECT_EQ(features.guides, -1);
  EXPECT_EQ(answers(), "nnnn");
  EXPECT_FALSE(taken(ko_terminal_get_terminal_id, terminal));

  report({.dcc = ko_c_bool_true, .declined_receipts = ko_c_bool_false, .ep2_multi_account_selection = ko_c_bool_true});
  EXPECT_EQ(answers(), "ynyn");
  report({.ep2_dcc = ko_c_bool_true, .ep2_declined_receipts = ko_c_bool_true, .guides = ko_c_guide_petrol});
  const auto status = make<ko_terminal_status>();
  status->sw_update_available = ko_c_bool_true;
  data->facts.update([&](terminal_facts& facts) { facts.terminal_status = status; });
  EXPECT_EQ(answers(), "yyny");
  // The structure may be left out by a caller who only asks whether features are known.
  EXPECT_OK(ko_terminal_get_features(terminal, nullptr, &known));
  EXPECT_EQ(known, ko_c_bool_true);
  EXPECT_OK(ko_terminal_get_features(terminal, &features, &known));
  EXPECT_EQ(features.guides, ko_c_guide_petrol);

  // DCC switched off in the settings overrules the terminal's own yes. The software update is no
  // again because renew() started with new facts.
  ASSERT_OK(ko_terminal_settings_set_dcc(settings, ko_c_bool_false));
  renew();
  report({.dcc = ko_c_bool_true, .declined_receipts = ko_c_bool_true});
  EXPECT_EQ(answers(), "nynn");
}

// Until the terminal has reported its configuration the message is in English; afterwards the
// reported language applies to the same call.
TEST_F(terminal_object, words_errors_in_the_language_of_the_terminal) {
  const int32_t code = ko_c_rc_trx_commit_timeout;
  const auto message = [&] { return text_of(created(ko_error_message_get_terminal, code, terminal)); };
  const std::string english = message();
  EXPECT_EQ(english, text_of(created(ko_error_message_get_language, code, "en")));

  const auto config = make<ko_config_data>();
  config->language = make<ko_string>("de");
  data->facts.update([&](terminal_facts& facts) { facts.config_data = config; });
  EXPECT_EQ(message(), text_of(created(ko_error_message_get_language, code, "de")));
  // Proves that the two languages differ for this code, without which the comparison above would
  // show nothing.
  EXPECT_NE(message(), english);
}

// Text codes 100 to 109 map to prompts 1 to 10, that is, code minus 99. The neighbours 99 and 110
// give 0 and are no error.
TEST_F(terminal_object, knows_ten_prompts) {
  const auto prompt_for = [&](int32_t textcode) {
    int32_t prompt = -1;
    const char* description = nullptr;
    EXPECT_OK(ko_terminal_get_item_textcode(terminal, textcode, &prompt));
    EXPECT_OK(ko_terminal_get_item_textcode_description(terminal, prompt, &description));
    return fmt::format("{} {}", prompt, description);
  };
  EXPECT_EQ(prompt_for(99), "0 ");
  EXPECT_EQ(prompt_for(100), "1 Enter Mileage + OK");
  EXPECT_EQ(prompt_for(109), "10 Enter reference no + OK");
  EXPECT_EQ(prompt_for(110), "0 ");
  const char* description = nullptr;
  EXPECT_OK(ko_terminal_get_item_textcode_description(terminal, 11, &description));
  EXPECT_STREQ(description, "");
}

TEST_F(terminal_object, sends_nothing_when_an_argument_or_the_output_is_wrong) {
  // A list of strings is wrong for the functions that refuse it below, yet valid as a loyalty
  // basket, which is why it is accepted near the end.
  const auto foreign = list_with({text});
  const auto numbers = created(ko_map_create);
  ASSERT_OK(ko_map_set(numbers, integer_of(1), integer_of(1)));

  // A synchronous request without a place for its result is refused before it is sent; otherwise
  // the payment would be made and its response lost.
  EXPECT_REFUSED(ko_terminal_transaction(terminal, ko_c_tt_purchase, amount, nullptr));
  EXPECT_REFUSED(ko_terminal_software_update(terminal, nullptr));
  EXPECT_REFUSED(ko_terminal_transaction_async(terminal, ko_c_tt_purchase, posing_as<ko_amount>(text)));
  EXPECT_REFUSED(ko_terminal_transaction2_async(terminal, ko_c_tt_purchase, nullptr));
  EXPECT_REFUSED(ko_terminal_transaction_tip_async(terminal, ko_c_tt_purchase, amount, nullptr));
  EXPECT_REFUSED(ko_terminal_transaction_cashback_async(terminal, ko_c_tt_purchase, nullptr, amount));
  EXPECT_REFUSED(ko_terminal_amt_adjustment_2(terminal, amount, nullptr, foreign, nullptr));
  EXPECT_REFUSED(ko_terminal_amt_adjustment_2(terminal, amount, nullptr, nullptr, foreign));
  EXPECT_REFUSED(ko_terminal_send_card_command_async(terminal, nullptr));
  EXPECT_REFUSED(ko_terminal_send_card_command_async(terminal, foreign));
  EXPECT_REFUSED(ko_terminal_change_settings(terminal, numbers));
  EXPECT_REFUSED(ko_terminal_loyalty_data_async(terminal, ko_c_lft_undefined, text, text, ko_c_bool_false));
  EXPECT_REFUSED(ko_terminal_loyalty_data_async(terminal, ko_c_lft_query, text, text, ko_c_bool_undefined));
  EXPECT_THAT(behind->received, IsEmpty());

  // The counterparts that must pass: a reversal needs no amount, and an empty list has no wrong
  // element. With the basket they make the three recorded requests.
  EXPECT_OK(ko_terminal_transaction_async(terminal, ko_c_tt_reversal, nullptr));
  EXPECT_OK(ko_terminal_amt_adjustment_2(terminal, amount, nullptr, list_with({}), nullptr));
  EXPECT_OK(ko_terminal_provide_loyalty_basket_async(terminal, foreign));
  EXPECT_EQ(behind->received.size(), 3u);
}

TEST_F(terminal_object, makes_a_top_up_value_of_issuer_and_amount) {
  ASSERT_OK(ko_terminal_mobile_topup_async(terminal, ko_c_mtt_reversal, text, amount));
  // Both steps throw if nothing was sent or if the request is of another kind, which fails the
  // test.
  const auto& sent = std::get<mobile_topup_arguments>(behind->received.at(0));
  EXPECT_EQ(sent.type, ko_c_mtt_reversal);
  EXPECT_EQ(sent.value->issuer_name.get(), text);
  // The single amount is wrapped into a list of one, holding the same object.
  EXPECT_THAT(sent.value->amount.elements(), ElementsAre(ref<ko_amount>(amount)));
}

TEST_F(terminal_object, hands_out_the_response_of_a_synchronous_request) {
  // A recognisable non-null value that is never used as print data. It shows whether the output
  // was written: a failure leaves it alone, and a success without a response sets it to null.
  auto* print_data = posing_as<ko_print_data>(text);
  behind->answer = []() -> ref<object> { fail(ko_c_rc_request_pending); };
  EXPECT_EQ(ko_terminal_rollback(terminal, &print_data), ko_c_rc_request_pending);
  EXPECT_EQ(print_data, posing_as<ko_print_data>(text));

  behind->answer = [] { return nullptr; };
  EXPECT_OK(ko_terminal_rollback(terminal, &print_data));
  EXPECT_EQ(print_data, nullptr);

  int32_t status = ko_c_us_undefined;
  // The response travels as an object and is unpacked into the plain integer of the caller.
  behind->answer = [] { return make<ko_integer>(ko_c_us_running_reboot); };
  EXPECT_OK(ko_terminal_software_update(terminal, &status));
  EXPECT_EQ(status, ko_c_us_running_reboot);
}

// The application gives up its last reference in the middle of the synchronous call. The terminal
// must last until the call returns and be gone right after it, and the response must still arrive.
TEST_F(terminal_object, a_payment_reaches_its_caller_although_a_callback_released_the_terminal) {
  // A bare pointer, since the owner is emptied during the call. Afterwards it serves only as a key
  // for the lookup.
  ko_terminal* const handle = terminal;
  behind->answer = [&] {
    EXPECT_OK(ko_terminal_dispose(handle));
    terminal = {};
    return make<ko_transaction_response>();
  };
  ko_transaction_response* response = nullptr;
  ASSERT_OK(ko_terminal_transaction(handle, ko_c_tt_purchase, amount, &response));
  EXPECT_FALSE(live_objects::contains(handle));
  // The response comes with exactly one reference: a single release destroys it.
  EXPECT_OK(ko_object_release(response));
  EXPECT_FALSE(live_objects::contains(response));
}

// Requests, setters and most getters are refused, a second dispose among them, and none of them
// reaches the backend. Adding a listener, setting a logger and asking for a capability still
// succeed.
TEST_F(terminal_object, once_disposed_only_answers_questions_and_takes_listeners) {
  ASSERT_OK(ko_terminal_dispose(terminal));
  owned<ko_string> string;
  EXPECT_REFUSED(ko_terminal_dispose(terminal));
  EXPECT_REFUSED(ko_terminal_login(terminal));
  EXPECT_REFUSED(ko_terminal_login_async(terminal));
  EXPECT_REFUSED(ko_terminal_cancel(terminal));
  EXPECT_REFUSED(ko_terminal_disconnect(terminal));
  EXPECT_REFUSED(ko_terminal_get_pos_id(terminal, string.out()));
  EXPECT_REFUSED(ko_terminal_set_user_id(terminal, 1));
  EXPECT_REFUSED(ko_terminal_add_ecr_data(terminal, created(ko_ecr_info_create)));
  EXPECT_REFUSED(ko_terminal_get_terminal_id(terminal, string.out()));
  EXPECT_REFUSED(ko_error_message_get_terminal(string.out(), ko_c_rc_ok, terminal));
  EXPECT_THAT(behind->received, IsEmpty());

  const ko_terminal_listener_record record{};
  EXPECT_OK(ko_terminal_add_listener(terminal, created(ko_terminal_listener_create, &record)));
  EXPECT_OK(ko_terminal_set_custom_logger(terminal, nullptr, nullptr));
  EXPECT_EQ(got(ko_terminal_can_dcc, terminal), ko_c_bool_false);

  terminal = {};
  // Releasing a terminal that is already disposed must not dispose the backend a second time.
  EXPECT_EQ(behind->disposals, 1);
}

TEST_F(terminal_object, released_without_dispose_warns_and_disposes) {
  // Has to exist before the release, during which the warning is written.
  log_capture log;
  terminal = {};
  EXPECT_EQ(behind->disposals, 1);
  EXPECT_THAT(log.take(), Contains(Field(&log_capture::record::message,
                                         "Terminal object released without calling ko_terminal_dispose!")));
}

// On entry the handle has not been checked yet, so ENTER goes to the global logger; the outcome
// goes to the terminal's own. For a handle of the wrong type the outcome stays global as well. A
// setter such as ko_terminal_set_pos_id writes no ENTER and reports its failure globally.
TEST_F(terminal_object, requests_report_to_its_own_logger_once_it_is_recognised) {
  std::vector<std::string> own, global;
  // Serves both loggers; the vector to write to arrives as the last argument.
  const ko_log_publish collect = [](const ko_log_record* record, void* lines) {
    static_cast<decltype(own)*>(lines)->push_back(fmt::format("{} {}", record->function, record->message));
  };
  ASSERT_OK(ko_terminal_set_custom_logger(terminal, collect, &own));
  ko_logger_set_global_logger(collect, &global);
  EXPECT_OK(ko_terminal_login_async(terminal));
  EXPECT_REFUSED(ko_terminal_activate(terminal, nullptr));
  EXPECT_REFUSED(ko_terminal_cancel(posing_as<ko_terminal>(amount)));
  EXPECT_REFUSED(ko_terminal_set_pos_id(terminal, nullptr));
  // The global logger outlives this test, while the vector it writes to does not.
  ko_logger_set_global_logger(nullptr, nullptr);

  EXPECT_THAT(own,
              ElementsAre("ko_terminal_login_async EXIT", "ko_terminal_activate ResultCode ko_c_rc_invalid_argument"));
  EXPECT_THAT(global, ElementsAre("ko_terminal_login_async ENTER", "ko_terminal_activate ENTER",
                                  "ko_terminal_cancel ENTER", "ko_terminal_cancel ResultCode ko_c_rc_invalid_argument",
                                  "ko_terminal_set_pos_id ResultCode ko_c_rc_invalid_argument"));
}

// The first 16 characters of the reference are cut off and format 4 becomes 1, so
// "a:12:4:0123456789abcdefX" turns into "a:12:1:X". What remains must have 1 to 11 characters.
TEST(legacy_reference, is_made_of_a_long_reference_of_format_4_only) {
  owned<ko_string> converted;
  for (const auto& [given, legacy] :
       {std::pair{"a:12:4:0123456789abcdefX", "a:12:1:X"}, {"::4:0123456789abcdef12345678901", "::1:12345678901"}}) {
    ASSERT_OK(ko_terminal_convert_zarn_trans_ref_to_legacy(string_of(given), converted.out()));
    EXPECT_EQ(text_of(converted), legacy);
  }
  // Left as they are: nothing remaining after the 16 characters, 12 remaining, a format other than
  // exactly 4, and one field too few or too many.
  for (const char* other : {"", "a:12:4:0123456789abcdef", "a:12:4:0123456789abcdef123456789012",
                            "a:12:1:0123456789abcdefX", "a:12:40:0123456789abcdefX", "a:12:14:0123456789abcdefX",
                            "a:4:0123456789abcdefX", "a:b:c:4:0123456789abcdefX"}) {
    const auto given = string_of(other);
    ASSERT_OK(ko_terminal_convert_zarn_trans_ref_to_legacy(given, converted.out()));
    // Compares the objects and not their texts: an unchanged reference is handed back itself.
    EXPECT_EQ(converted, static_cast<ko_string*>(given)) << other;
  }
  // A bare copy that is not null, so that the refused call can be seen to clear the output while
  // the owner keeps its reference.
  ko_string* stale = converted;
  EXPECT_REFUSED(ko_terminal_convert_zarn_trans_ref_to_legacy(string_of(":::::"), &stale));
  EXPECT_EQ(stale, nullptr);
}

}  // namespace
}  // namespace kolt::testing
