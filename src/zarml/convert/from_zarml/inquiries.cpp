// The answers to requests that ask about a card or its holder and move no money.
#include "data/responses.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"
#include "zarml/convert/from_zarml/transaction_information.h"
#include "zarml/protocol/messages/non_financial.h"

namespace kolt {

ref<object> read_init_transaction_answer(terminal_data&, const s_p_xml_node& document) {
  return required(card_data_of(from_xml<p_zm_response_init_transaction>(document).card_data));
}

ref<object> read_init_transaction_with_dialog_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_init_transaction>(document);
  auto response = make<ko_init_transaction_response>();
  response->card_data = card_data_of(wire.card_data);
  response->reason = p_c_zm_reason.p2tiv(wire.reason);
  return response;
}

ref<object> read_balance_inquiry_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_balance_inquiry>(document);
  auto response = make<ko_balance_inquiry_response>();
  response->amount = amount_of(wire.amount_saldo);
  response->print_data = print_data_of(wire.print_data);
  response->card_data = card_data_of(wire.card_data);
  response->disclaimer = value_of(wire.disclaimer);
  response->transaction_information = transaction_information_of(terminal, wire.transaction_information);
  return response;
}

ref<object> read_client_identification_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_client_identification>(document);
  auto response = make<ko_client_identification_response>();
  response->amount_saldo = amount_of(wire.amount_saldo);
  response->card_data = card_data_of(wire.card_data);
  response->transaction_information =
      transaction_information_of(terminal, wire.transaction_information, response->card_data);
  return response;
}

ref<object> read_age_check_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_age_check>(document);
  return required(transaction_information_of(terminal, wire.transaction_information));
}

ref<object> read_loyalty_data_answer(terminal_data&, const s_p_xml_node& document) {
  return required(card_data_of(from_xml<p_zm_response_loyalty_data>(document).card_data));
}

}  // namespace kolt
