/*
 * Converts between the application's objects and what gateway payments need: it rescales amounts,
 * picks the merchant's reference, and fills in results, errors and receipts. The receipt items
 * gather in items_ through the add methods, and print lays out whatever has been added by then.
 */
#include "gateway/conversions.h"

#include "core/time_text.h"
#include "data/error.h"
#include "receipt/custom_formatter.h"

namespace kolt {

int64_t rescaled(const money& amount, int32_t exponent) {
  int64_t value = amount.value;
  // A negative exponent counts as no decimals, and 0 needs no scaling. With 2 decimals, 1250
  // becomes 12500 for 3 and 125 for 1, but is refused for 0 because 125 does not divide by 10.
  for (int32_t decimals = std::max(amount.exponent, 0); decimals != exponent && value != 0;) {
    if (decimals < exponent) {
      // Tested before multiplying, since signed overflow is undefined behaviour.
      require(value <= INT64_MAX / 10 && value >= INT64_MIN / 10);
      value *= 10;
      ++decimals;
    } else {
      require(value % 10 == 0);
      value /= 10;
      --decimals;
    }
  }
  return value;
}

std::optional<std::string> merchant_reference(const ko_transaction_request& request) {
  for (const ref<ko_merchant_option>& option : request.merchant_options.elements()) {
    if (option->type != ko_c_mot_additional_merchant_data) continue;
    // The first option of this type decides: if it has no value, the result is nothing, and later
    // options are not looked at.
    return option->value ? std::optional(option->value->value) : std::nullopt;
  }
  return std::nullopt;
}

ref<ko_transaction_information> unattended_information() {
  auto information = make<ko_transaction_information>();
  information->pos_entry_mode = ko_c_pem_ecommerce;
  information->cvm = ko_c_cvm_no_cvm;
  information->merchant_action = ko_c_ma_none;
  return information;
}

ref<ko_card_data> unattended_card_data() {
  auto card = make<ko_card_data>();
  card->pos_entry_mode = ko_c_pem_ecommerce;
  return card;
}

ref<ko_native_error> native_error_of(const char* source, int64_t code, const std::optional<std::string>& message) {
  auto error = make<ko_native_error>();
  // The range is tested before the cast, which would otherwise cut 4294967297 down to 1, a
  // different code.
  error->code = std::in_range<int32_t>(code) ? static_cast<int32_t>(code) : 0;
  error->message = value_of(message);
  error->source = make<ko_string>(source);
  return error;
}

void gateway_receipts::add(ko_c_receipt_item_type type, std::string value, ko_c_recipient recipient) {
  const auto item = make<ko_receipt_item>();
  item->receipt_item_type = type;
  item->recipient = recipient;
  item->value = make<ko_string>(std::move(value));
  items_->receipt_item.add(item);
}

void gateway_receipts::add_amount(const money& amount) {
  // The value goes in unscaled, so it can be read only with the exponent item: 12.50 is 1250 with
  // exponent 2.
  add(ko_c_rit_amount, std::to_string(amount.value));
  add(ko_c_rit_currency, currency_parameters(amount.currency).code);
  add(ko_c_rit_exponent, std::to_string(amount.exponent));
}

void gateway_receipts::add_date_and_time(const ko_timedate_values& time, ko_c_recipient recipient) {
  add(ko_c_rit_time_stamp_date, format_time("%d.%m.%Y", time), recipient);
  add(ko_c_rit_time_stamp_time, format_time("%H:%M.%S", time), recipient);
}

ref<ko_print_data> gateway_receipts::print(const terminal_data& terminal, const ko_receipt_definition& layout) const {
  auto print_data = make<ko_print_data>();
  // The formatter writes into this list through a dereference, so it has to exist before format is
  // called.
  print_data->receipts = make<ko_list>();
  ko_custom_receipt_formatter(layout).format(terminal, *items_, *print_data->receipts);
  return print_data;
}

}  // namespace kolt
