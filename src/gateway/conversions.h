// What both gateways take from the application's objects, and what both make for it.
#pragma once

#include <koltapi/receipt_formatter.h>

#include "backend/terminal_data.h"
#include "data/amounts.h"
#include "data/print_data.h"
#include "data/transaction_request.h"
#include "data/transaction_response.h"

namespace kolt {

// The value of an amount with that many decimals. Refuses one that does not divide or does not fit.
int64_t rescaled(const money& amount, int32_t exponent);

// The value of the first merchant option with additional merchant data: the shop's own name for the payment.
std::optional<std::string> merchant_reference(const ko_transaction_request& request);

// Of a payment that nobody stood beside: e-commerce, no verification, nothing for the merchant to do.
ref<ko_transaction_information> unattended_information();
ref<ko_card_data> unattended_card_data();

// A number that does not fit is 0.
ref<ko_native_error> native_error_of(const char* source, int64_t code, const std::optional<std::string>& message);

// Money first: once it has moved, nothing that only describes it may change the outcome. Runs `build`, and where that
// fails, logs that `what` is left out.
template <std::invocable Build>
void decorate(logger& log, const char* what, Build build, ko_trace_point at = here()) noexcept {
  const int32_t result = attempt(build);
  if (result != ko_c_rc_ok) log.warning({"The {} is left out: result code {}", at}, what, result);
}

// The items of a gateway's receipts, which are printed by a layout of the gateway's, never by the application's
// formatter.
class gateway_receipts {
 public:
  explicit gateway_receipts(ko_c_receipt_type type) { items_->receipt_type = type; }

  void add(ko_c_receipt_item_type type, std::string value, ko_c_recipient recipient = ko_c_rcp_both);
  void add_amount(const money& amount);
  void add_date_and_time(const ko_timedate_values& time, ko_c_recipient recipient = ko_c_rcp_both);

  // The texts alone, the cardholder's first.
  ref<ko_print_data> print(const terminal_data& terminal, const ko_receipt_definition& layout) const;

 private:
  const ref<ko_receipt_items> items_ = make<ko_receipt_items>();
};

}  // namespace kolt
