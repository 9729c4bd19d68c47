/*
 * Turns the items of one entry into a cardholder's and a merchant's receipt and appends them to
 * the caller's list. For each recipient it gathers borrowed texts into receipt::facts and has
 * render() lay them out by the lines of the definition. format() holds the properties, the
 * configuration and the items in locals, because the facts point into them until the text is
 * rendered.
 */
#include "receipt/custom_formatter.h"

#include "data/print_data.h"
#include "data/terminal_information.h"
#include "receipt/renderer.h"

using namespace kolt;

namespace {

std::string_view text_or_empty(const ko_string* text) { return text ? std::string_view(text->value) : ""; }

ref<ko_print_option> print_option_for(ko_c_recipient recipient, const terminal_properties& properties) {
  for (const ref<ko_print_option>& option : properties.print_options.elements()) {
    if (option->recipient == recipient) return option;
  }
  fail(ko_c_rc_invalid_argument);
}

// What the two receipts have in common. The texts are borrowed from the arguments.
receipt::facts common_facts(const terminal_properties& properties, const ko_config_data* config) {
  // Without a configuration the language and the header stay empty.
  receipt::facts facts{.user_id = properties.user_id};
  if (properties.pos_id) facts.pos_id = properties.pos_id->value;
  if (!config) return facts;
  facts.language = text_or_empty(config->language.get());
  // Not elements(), which refuses null: that is an empty line here.
  for (const ref<object>& line : config->receipt_header->items) {
    const ko_string* text = as<ko_string>(line.get());
    // Null passes as an empty line; an object that is not a text is refused.
    require(text || !line);
    facts.header.push_back(text_or_empty(text));
  }
  return facts;
}

// Those for both come first, which decides what the first and the last item of a type is.
std::vector<receipt::item> items_for(int32_t recipient, const std::vector<ref<ko_receipt_item>>& all) {
  std::vector<receipt::item> chosen;
  // Given a merchant's item followed by one of the same type for both, the merchant's list has the
  // shared one first. So first() finds the shared value and last() the merchant's own.
  for (const int32_t wanted : {int32_t{ko_c_rcp_both}, recipient}) {
    for (const ref<ko_receipt_item>& item : all) {
      if (item->recipient == wanted) chosen.push_back({item->receipt_item_type, text_or_empty(item->value.get())});
    }
  }
  return chosen;
}

}  // namespace

void ko_custom_receipt_formatter::format(const terminal_data& terminal, ko_receipt_items& entry,
                                         ko_list& receipts) const {
  const traced scope;
  terminal.log->entering();
  const terminal_properties properties = terminal.properties.get();
  const ref<ko_config_data> config = terminal.facts.get(&terminal_facts::config_data);
  // Both options are looked up before anything is appended, so a missing one leaves `receipts` as
  // it was.
  const ref<ko_print_option> cardholder = print_option_for(ko_c_rcp_cardholder, properties);
  const ref<ko_print_option> merchant = print_option_for(ko_c_rcp_merchant, properties);
  const std::vector<ref<ko_receipt_item>> items = entry.receipt_item.elements();

  const auto append_receipt = [&](const ko_print_option& option, std::span<const receipt::line> lines) {
    receipt::facts facts = common_facts(properties, config.get());
    facts.type = entry.receipt_type;
    facts.items = items_for(option.recipient, items);
    facts.width = option.print_width;
    facts.flags = option.print_flags;
    if (facts.items.empty()) return;
    std::string text = receipt::render(layout_, lines, facts);
    if (text.empty()) return;
    const auto made = make<ko_receipt>();
    made->recipient = option.recipient;
    made->value = make<ko_string>(std::move(text));
    receipts.items.push_back(made);
  };
  append_receipt(*cardholder, layout_.cardholder_lines());
  append_receipt(*merchant, layout_.merchant_lines());
  terminal.log->exiting();
}
