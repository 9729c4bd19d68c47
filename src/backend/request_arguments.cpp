#include "backend/request_arguments.h"

#include "backend/terminal_data.h"
#include "data/transaction_request.h"

namespace kolt {

ref<ko_transaction_request> transaction_arguments::whole_request(const terminal_data& terminal) const {
  if (request) return request;
  const terminal_properties properties = terminal.properties.get();
  auto completed = make<ko_transaction_request>();
  completed->user_id = make<ko_integer>(properties.user_id);
  completed->transaction_data = properties.transaction_data;
  completed->merchant_options = properties.merchant_options;
  completed->customer_data = properties.customer_data;
  completed->amount = amount;
  completed->amount_tip = amount_tip;
  completed->amount_other = amount_cashback;
  return completed;
}

}  // namespace kolt
