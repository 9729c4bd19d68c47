/*
 * Builds the text forms of the answers about shift, counters and card, handing nested objects such
 * as print data and counters to the formatter rather than listing their fields here.
 */
#include "data/responses.h"

std::string ko_activate_response::to_string() const {
  return fmt::format("activate_response(print_data={} act_seq_counter={})", print_data, act_seq_counter);
}

std::string ko_deactivate_response::to_string() const {
  return fmt::format("deactivate_response(print_data='{}' counters={})", print_data, counters);
}

// The labels are part of the output and differ between answers: this one writes printData where
// the others write print_data, so a search through logs has to allow for both.
std::string ko_balance_response::to_string() const {
  return fmt::format("balance_response(printData={} counters={} partialExceptions={})", print_data, counters,
                     partial_exceptions);
}

std::string ko_reconciliation_response::to_string() const {
  return fmt::format("reconciliation_response(counters={} print_data={})", counters, print_data);
}

std::string ko_init_transaction_response::to_string() const {
  return fmt::format("init_transaction_response(reason={} card_data={})", reason, card_data);
}

// The response and the error are both printed whatever the outcome is, so the text also shows
// which of the two was set. Type and outcome appear as numbers, not as names.
std::string ko_transaction_info_request_response::to_string() const {
  return fmt::format(
      "transaction_info_request_response(transaction_type={} outcome={} transaction_response={} error={} "
      "last_status_receipt={})",
      transaction_type, outcome, transaction_response, error, last_status_receipt);
}

std::string ko_balance_inquiry_response::to_string() const {
  return fmt::format(
      "balance_inquiry_response(amount={} print_data={} card_data={} disclaimer='{}' transaction_information={})",
      amount, print_data, card_data, disclaimer, transaction_information);
}

std::string ko_client_identification_response::to_string() const {
  return fmt::format("client_identification_response( amount_saldo={} transaction_information={} card_data={})",
                     amount_saldo, transaction_information, card_data);
}
