/*
 * Puts print data together by hand, has a terminal format it, and compares the receipts that are
 * in it afterwards. The helpers build entries of items and add one receipt marked "as sent", which
 * shows whether the formatter replaced what was there. The fixture keeps the print options and the
 * formatter in the terminal's properties, so both have to be set before the print data is
 * processed. Processing goes either through the public function, which answers a result, or
 * through format_receipts, whose failures are seen in the log.
 */
#include <gmock/gmock.h>

#include <functional>

#include "backend/terminal_settings.h"
#include "data/print_data.h"
#include "data/terminal_information.h"
#include "receipt/custom_formatter.h"
#include "support/api.h"
#include "terminal/terminal.h"

namespace kolt::testing {
namespace {

using namespace receipt;
using ::testing::ElementsAre;
using ::testing::IsEmpty;

// A null value makes an item that is present but has no value.
struct given_item {
  int32_t recipient, type;
  const char* value;
};

// The type is credit throughout, which is where the title "Gutschrift" in the expected receipts
// comes from.
ref<ko_receipt_items> entry_of(std::initializer_list<given_item> items) {
  const auto entry = make<ko_receipt_items>();
  entry->receipt_type = ko_c_rt_credit;
  for (const given_item& given : items) {
    const auto item = make<ko_receipt_item>();
    item->recipient = given.recipient;
    item->receipt_item_type = given.type;
    if (given.value) item->value = make<ko_string>(given.value);
    entry->receipt_item.add(item);
  }
  return entry;
}

// Print data as the payment terminal sends it, with a receipt of its own.
ref<ko_print_data> print_data_of(std::initializer_list<ref<ko_receipt_items>> entries) {
  const auto print_data = make<ko_print_data>();
  for (const auto& entry : entries) print_data->receipt_items.add(entry);
  const auto sent = make<ko_receipt>();
  sent->recipient = ko_c_rcp_both;
  sent->value = make<ko_string>("as sent");
  print_data->receipts.add(sent);
  // Sealed once the receipt is in. Formatting still has to refill this very list.
  print_data->receipts.seal();
  return print_data;
}

// Each as "<recipient>:<text>".
std::vector<std::string> receipts_of(const ref<ko_print_data>& print_data) {
  // The recipient shows as its number: 1 for the merchant, 2 for the cardholder, 3 for both.
  std::vector<std::string> texts;
  for (const auto& each : print_data->receipts.elements())
    texts.push_back(fmt::format("{}:{}", each->recipient, each->value));
  return texts;
}

class receipt_formatter : public ::testing::Test {
 protected:
  // The two recipients differ on purpose: the merchant has width 0 and no header, the cardholder a
  // width of 6 and the header.
  receipt_formatter() {
    set_print_options({make<ko_print_option>(ko_c_rcp_merchant, ko_c_pfmt_normal, 0, ko_c_pflag_suppress_header),
                       make<ko_print_option>(ko_c_rcp_cardholder, ko_c_pfmt_normal, 6, 0)});
  }

  // Drops the options set before, so that a call replaces them instead of adding to them.
  void set_print_options(std::initializer_list<ref<ko_print_option>> options) {
    terminal.properties.update([&](terminal_properties& properties) {
      properties.print_options = nullptr;
      for (const auto& option : options) properties.print_options.add(option);
    });
  }

  // The terminal takes a reference of its own, since callers pass formatters that are released at
  // the end of their statement. Null removes the formatter.
  void install(ko_receipt_formatter* formatter) {
    terminal.properties.update([&](terminal_properties& properties) { properties.receipt_formatter = ref(formatter); });
  }

  // The callback adds a receipt with the number of its call, and then answers what `on_call` makes of that number.
  void install_callback(std::function<int32_t(int)> on_call) {
    on_call_ = std::move(on_call);
    // The callback captures nothing and gets back to the fixture through the user pointer. The
    // record is gone when this method returns, so the formatter cannot depend on its address.
    const ko_receipt_formatter_record record{
        [](ko_terminal* terminal, ko_receipt_items*, ko_list* receipts, void* user) {
          auto& self = *static_cast<receipt_formatter*>(user);
          EXPECT_EQ(terminal, self.handle.get());
          // The count runs on from one processing to the next, so the texts also tell which run a
          // receipt is from.
          const int call = ++self.calls_;
          // Added before the answer is known, so that a failing call leaves a receipt too.
          EXPECT_OK(
              ko_list_add(receipts, created(ko_receipt_create, ko_c_rcp_merchant, string_of(std::to_string(call)))));
          return self.on_call_(call);
        },
        this};
    install(created(ko_receipt_formatter_create, &record));
  }

  int32_t process(const ref<ko_print_data>& print_data) {
    return ko_process_print_receipts(handle.get(), print_data.get());
  }

  // The handle has to stand before the reference into it, as members are initialized in the order
  // they are declared.
  const ref<ko_terminal> handle = make<ko_terminal>(*make<ko_terminal_settings>());
  terminal_data& terminal = *handle->data;

 private:
  std::function<int32_t(int)> on_call_;
  int calls_ = 0;
};

TEST_F(receipt_formatter, creation_refuses_what_could_not_be_printed) {
  const auto result_of = [](const ko_receipt_definition& definition) {
    owned<ko_receipt_formatter> formatter;
    return ko_custom_receipt_formatter_create(formatter.out(), &definition);
  };
  // Wraps a single line or element in a definition that is otherwise valid, so a refusal can only
  // be due to that part.
  const auto with_line = [&](const line& only) { return result_of(crf_definition({}, {}, {&only, 1}, "")); };
  const auto with_element = [&](const element& only) { return with_line(crf_line({&only, 1})); };

  // Plain text is no format, so its percent sign needs no doubling.
  EXPECT_OK(with_element(crf_text("100%")));
  EXPECT_OK(with_element(crf_translated_text(ko_c_label_rate, "* %s 100%%")));
  // The first percent sign has to begin the one %s, and after it only %% may follow. Thus "%%%s"
  // is refused although printf would take it, and "%s%%%" for the single sign left at its end.
  for (const char* format : {"", "%", "%d", "%%%s", "%s%s", "%s%n", "%s%", "%s%%%"}) {
    EXPECT_REFUSED(with_element(crf_translated_text(ko_c_label_rate, format))) << format;
  }
  // An element is either a field or a label, not both.
  EXPECT_REFUSED(with_element({.field = ko_c_field_aid, .label = ko_c_label_aid}));
  // The padding has to be printable ASCII. 0x1F and 0x7F lie just outside that range at either
  // end.
  for (const char pad : {'\0', '\x1F', '\x7F', '\xE9'}) EXPECT_REFUSED(with_line(crf_line({}, pad)));
  // A count without a pointer to go with it is refused, for the elements of a line and, next, for
  // the lines of a definition.
  EXPECT_REFUSED(with_line({.count = 1, .pad = ' '}));
  EXPECT_REFUSED(result_of({.merchant_line_count = 1, .not_available = ""}));
  EXPECT_REFUSED(result_of({.not_available = nullptr}));

  owned<ko_receipt_formatter> formatter;
  const ko_receipt_formatter_record no_callback{};
  EXPECT_REFUSED(ko_receipt_formatter_create(formatter.out(), &no_callback));
  // Starts here so that the refusals above are not counted.
  log_capture log;
  EXPECT_REFUSED(ko_custom_receipt_formatter_create(formatter.out(), nullptr));
  EXPECT_REFUSED(ko_normal_receipt_formatter_create(nullptr));
  EXPECT_EQ(log.take().size(), 2u);  // The two failures, and no "ENTER".
}

TEST_F(receipt_formatter, a_copied_definition_gives_each_recipient_its_items_and_print_option) {
  {
    // All that the definition points to lives in this block and is gone before the first receipt
    // is made.
    std::string not_available = "?", mark = "=";
    std::vector<element> values = {crf_field(ko_c_field_aid), crf_field(ko_c_field_act_id, ko_c_align_right)};
    std::vector<element> title = {crf_field(ko_c_field_transaction_type)};
    std::vector<element> balance = {crf_text(mark.c_str()), crf_field(ko_c_field_amount_saldo)};
    std::vector<line> lines = {crf_line(title), crf_line(values, '.'), crf_line(balance)};
    // The cardholder's part has the values alone, the merchant's the title and the values.
    const auto definition = crf_definition({&lines[1], 1}, {&lines[0], 2}, {&lines[2], 1}, not_available.c_str());
    install(created(ko_custom_receipt_formatter_create, &definition));
    // Overwritten before it is freed, so a formatter that had kept the pointers would print "!"
    // instead of "?" and "=".
    not_available[0] = mark[0] = '!';
  }
  const auto config = make<ko_config_data>();
  // Selects the German title. The null header line added below still takes a row, printed as six
  // blanks.
  config->language = make<ko_string>("de-CH");
  config->receipt_header.add(make<ko_string>("Shop"));
  config->receipt_header.add(nullptr);
  terminal.facts.update([&](terminal_facts& facts) { facts.config_data = config; });

  // In the first entry the merchant's AID is "B" although "M" stands before it, as an item for
  // both goes ahead of the recipient's own. The cardholder's null act id prints as "?". The entry
  // for an undefined recipient gives no receipt, and the last one none for the cardholder, who has
  // no item there.
  const auto print_data = print_data_of({
      entry_of({{ko_c_rcp_merchant, ko_c_rit_aid, "M"},
                {ko_c_rcp_both, ko_c_rit_aid, "B"},
                {ko_c_rcp_merchant, ko_c_rit_act_id, "1"},
                {ko_c_rcp_cardholder, ko_c_rit_act_id, nullptr},
                {ko_c_rcp_cardholder, ko_c_rit_amount_saldo, "9"}}),
      entry_of({{ko_c_rcp_undefined, ko_c_rit_aid, "U"}}),
      entry_of({{ko_c_rcp_merchant, ko_c_rit_aid, "M"}}),
  });
  EXPECT_OK(process(print_data));
  // The cardholder's receipt comes first although the merchant's option was set first. At width 6
  // the dots fill the row, "B....?"; at width 0 a single one is left, "B.1".
  EXPECT_THAT(receipts_of(print_data),
              ElementsAre("2:Shop  \n      \nB....?\n=9    \n", "1:Gutschrift\nB.1\n", "1:Gutschrift\nM.?\n"));

  // The terminal shares this list, so the number gets into its header, where only strings or null
  // are accepted.
  EXPECT_OK(ko_list_add(config->receipt_header.get(), integer_of(1)));
  EXPECT_REFUSED(process(print_data));
}

TEST_F(receipt_formatter, a_receipt_without_text_is_not_added) {
  install(make<ko_custom_receipt_formatter>(crf_definition({}, {}, {}, "")).get());
  const auto print_data = print_data_of({entry_of({{ko_c_rcp_both, ko_c_rit_aid, "B"}})});
  EXPECT_OK(process(print_data));
  // The sent receipt is gone as well: the list is emptied even when nothing takes its place.
  EXPECT_THAT(receipts_of(print_data), IsEmpty());
}

TEST_F(receipt_formatter, processing_needs_a_terminal_but_no_print_data) {
  EXPECT_OK(process(nullptr));
  EXPECT_REFUSED(ko_process_print_receipts(nullptr, nullptr));
  // Objects carry their type, so a terminal passed as print data is recognized and refused.
  EXPECT_REFUSED(ko_process_print_receipts(handle.get(), reinterpret_cast<ko_print_data*>(handle.get())));
}

TEST_F(receipt_formatter, without_formatter_or_items_the_sent_receipts_stay) {
  const auto with_items = print_data_of({entry_of({})});
  const auto without_items = print_data_of({});
  // Both ways of processing run before a formatter is installed. The second print data then has a
  // formatter but no entry.
  EXPECT_OK(process(with_items));
  terminal.format_receipts(*with_items);
  install(created(ko_normal_receipt_formatter_create));
  EXPECT_OK(process(without_items));
  EXPECT_THAT(receipts_of(with_items), ElementsAre("3:as sent"));
  EXPECT_THAT(receipts_of(without_items), ElementsAre("3:as sent"));
}

TEST_F(receipt_formatter, the_list_is_refilled_in_place_until_the_callback_fails) {
  install_callback([](int call) { return call == 2 ? ko_c_rc_system_error : ko_c_rc_ok; });
  const auto print_data = print_data_of({entry_of({}), entry_of({}), entry_of({})});
  const ref<ko_list> list = print_data->receipts;

  // The second call fails, so the third entry is not reached. What was added until then stays, the
  // failing call's receipt included.
  EXPECT_EQ(process(print_data), ko_c_rc_system_error);
  EXPECT_THAT(receipts_of(print_data), ElementsAre("1:1", "1:2"));
  EXPECT_OK(process(print_data));
  // The next run empties the list first and starts over with the first entry.
  EXPECT_THAT(receipts_of(print_data), ElementsAre("1:3", "1:4", "1:5"));
  // It is the same list object, so whoever already holds it sees the new receipts.
  EXPECT_EQ(print_data->receipts.get(), list.get());
}

TEST_F(receipt_formatter, one_that_is_replaced_while_it_runs_finishes_the_print_data) {
  // The first call takes away the terminal's reference to the formatter that is running. The
  // second entry still reaches it, so the run has to hold a reference of its own.
  install_callback([&](int) {
    install(nullptr);
    return ko_c_rc_ok;
  });
  const auto print_data = print_data_of({entry_of({}), entry_of({})});
  terminal.format_receipts(*print_data);
  EXPECT_THAT(receipts_of(print_data), ElementsAre("1:1", "1:2"));
}

TEST_F(receipt_formatter, a_failure_on_an_answer_is_logged_and_leaves_the_sent_receipts) {
  install(created(ko_normal_receipt_formatter_create));
  set_print_options({make<ko_print_option>(ko_c_rcp_cardholder, ko_c_pfmt_normal, 40, 0)});
  const auto print_data = print_data_of({entry_of({{ko_c_rcp_cardholder, ko_c_rit_aid, "A"}})});

  log_capture log;
  terminal.format_receipts(*print_data);
  // This failure comes before the list is emptied, unlike that of a callback halfway through.
  EXPECT_THAT(receipts_of(print_data), ElementsAre("3:as sent"));
  EXPECT_THAT(log.take(), ::testing::Contains(::testing::Field(&log_capture::record::level, ko_c_ll_severe)));
  // The same print data through the public function gives the failure as its result.
  EXPECT_REFUSED(process(print_data));
}

}  // namespace
}  // namespace kolt::testing
