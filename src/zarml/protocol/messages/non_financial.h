// The function group "NonFinTransaction": reservations, inquiries about a card, value-added services, and steering a
// running transaction.
#pragma once

#include "zarml/protocol/elements/amount.h"
#include "zarml/protocol/elements/card.h"
#include "zarml/protocol/elements/dialog.h"
#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/elements/receipt.h"
#include "zarml/protocol/elements/transaction.h"
#include "zarml/protocol/message.h"

namespace kolt {

// Plain data types for messages that reserve an amount, ask about a card, exchange loyalty and
// checkout data, or steer a running transaction. As in the financial group, a header type fixes
// group and function, and request and response are paired by the same function constant. Child
// order is the member order, and it differs between related messages. The three notifications at
// the end have no response types.
struct p_zm_request_reservation {
  request_header<zm_group_non_fin_transaction, zm_function_reservation> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// The amounts come before transaction_information, as in the purchase-reservation response of the
// financial group. That one has a tip between amount_dcc and amount_due and no customer data; here
// it is the other way round.
struct p_zm_response_reservation {
  response_header<zm_group_non_fin_transaction, zm_function_reservation> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_due> amount_due;
  element<p_zm_transaction_information> transaction_information;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// The reservation request without customer data; the remaining children keep their order.
struct p_zm_request_adjust_reservation {
  request_header<zm_group_non_fin_transaction, zm_function_adjust_reservation> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// The reservation response without customer data at the end, in step with the request.
struct p_zm_response_adjust_reservation {
  response_header<zm_group_non_fin_transaction, zm_function_adjust_reservation> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_due> amount_due;
  element<p_zm_transaction_information> transaction_information;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
};

// No amount can be given, so this message cannot express a partial cancellation by amount. The
// response is where an amount appears.
struct p_zm_request_cancel_reservation {
  request_header<zm_group_non_fin_transaction, zm_function_cancel_reservation> header;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// Much shorter than the other two reservation answers: no DCC children, no due amount and no card
// data.
struct p_zm_response_cancel_reservation {
  response_header<zm_group_non_fin_transaction, zm_function_cancel_reservation> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_information> transaction_information;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
};

struct p_zm_request_init_transaction {
  request_header<zm_group_non_fin_transaction, zm_function_init_transaction> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  child<"zarml:DisplayAmountFlag", bool> display_amount_flag;
  child<"zarml:Language", std::string> language;
  child<"zarml:FunctionHint", std::string> function_hint;
  // The same two resource elements, in the same order, as in the show-dialog request, so a change
  // to either element type affects both messages.
  element<p_zm_resource_parameter_list> resource_parameter_list;
  element<p_zm_resource_data> resource_data;
};

// Has no transaction_information and no print data, unlike the reservation answers.
struct p_zm_response_init_transaction {
  response_header<zm_group_non_fin_transaction, zm_function_init_transaction> header;
  element<p_zm_card_data> card_data;
  // Declared as a plain string, so this type does not limit the value to a fixed set.
  child<"zarml:Reason", std::string> reason;
};

struct p_zm_request_account_verification {
  request_header<zm_group_non_fin_transaction, zm_function_account_verification> header;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_customer_data> customer_data;
};

// The language is a child of the answer and not of the request. In this group, this response and
// the balance inquiry are the two that return one.
struct p_zm_response_account_verification {
  response_header<zm_group_non_fin_transaction, zm_function_account_verification> header;
  element<p_zm_transaction_information> transaction_information;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
  element<p_zm_card_data> card_data;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

struct p_zm_request_balance_inquiry {
  request_header<zm_group_non_fin_transaction, zm_function_balance_inquiry> header;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// The account-verification response with the saldo put in front. Unlike there, the request of this
// pair has a language too, so the value sent and the value returned should not be confused.
struct p_zm_response_balance_inquiry {
  response_header<zm_group_non_fin_transaction, zm_function_balance_inquiry> header;
  element<p_zm_amount_saldo> amount_saldo;
  element<p_zm_transaction_information> transaction_information;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
  element<p_zm_card_data> card_data;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

struct p_zm_request_age_check {
  request_header<zm_group_non_fin_transaction, zm_function_age_check> header;
  element<p_zm_transaction_data> transaction_data;
};

// No child states a plain yes or no. The answer consists of the header, the transaction
// information and the card data.
struct p_zm_response_age_check {
  response_header<zm_group_non_fin_transaction, zm_function_age_check> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_card_data> card_data;
};

struct p_zm_request_client_identification {
  request_header<zm_group_non_fin_transaction, zm_function_client_identification> header;
  child<"zarml:Language", std::string> language;
};

struct p_zm_response_client_identification {
  // The third argument selects the untimed attribute set in place of the default. No other
  // response in this group does so, and dropping the argument would still build with different
  // attributes.
  response_header<zm_group_non_fin_transaction, zm_function_client_identification, untimed_response_attributes> header;
  element<p_zm_amount_saldo> amount_saldo;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_card_data> card_data;
};

struct p_zm_request_loyalty_data {
  request_header<zm_group_non_fin_transaction, zm_function_loyalty_data> header;
  element<p_zm_loyalty_data> loyalty_data;
  child<"zarml:RetainCardFlag", bool> retain_card_flag;
};

// Returns card data alone; the loyalty data of the request is not echoed.
struct p_zm_response_loyalty_data {
  response_header<zm_group_non_fin_transaction, zm_function_loyalty_data> header;
  element<p_zm_card_data> card_data;
};

// The language is given here, at the start, because the finish request has no children at all.
struct p_zm_request_start_checkout {
  request_header<zm_group_non_fin_transaction, zm_function_start_checkout> header;
  child<"zarml:Language", std::string> language;
};

struct p_zm_response_start_checkout {
  response_header<zm_group_non_fin_transaction, zm_function_start_checkout> header;
};

struct p_zm_request_finish_checkout {
  request_header<zm_group_non_fin_transaction, zm_function_finish_checkout> header;
};

// The checkout information arrives with this answer. The start response is a bare header, so there
// is nothing to read before the finish.
struct p_zm_response_finish_checkout {
  response_header<zm_group_non_fin_transaction, zm_function_finish_checkout> header;
  element<p_zm_vas_checkout_information> vas_checkout_information;
};

struct p_zm_request_provide_loyalty_basket {
  request_header<zm_group_non_fin_transaction, zm_function_provide_loyalty_basket> header;
  element<p_zm_loyalty_basket> loyalty_basket;
};

// Request and response hold the same basket type, so the direction can be told from the header
// alone.
struct p_zm_response_provide_loyalty_basket {
  response_header<zm_group_non_fin_transaction, zm_function_provide_loyalty_basket> header;
  element<p_zm_loyalty_basket> loyalty_basket;
};

struct p_zm_request_provide_vas_result {
  request_header<zm_group_non_fin_transaction, zm_function_provide_vas_result> header;
  // Uses the elements template where the other members use element, and the member is named items
  // instead of after its type. The response does the same, and code written for a single element
  // may not fit either.
  elements<p_zm_vas_information_list> items;
};

struct p_zm_response_provide_vas_result {
  response_header<zm_group_non_fin_transaction, zm_function_provide_vas_result> header;
  elements<p_zm_vas_information_list> items;
};

// Both flags are boolean children, independent of each other as far as this type goes. No answer
// type is declared, so a sender finds no cancel response to wait for here.
struct p_zm_notification_cancel {
  notification_header<zm_group_non_fin_transaction, zm_function_cancel> header;
  child<"zarml:RetainCardFlag", bool> retain_card_flag;
  child<"zarml:SilentFlag", bool> silent_flag;
};

// A bare header: the function constant carries the whole meaning, and no child says how long to
// hold.
struct p_zm_notification_hold_commit {
  notification_header<zm_group_non_fin_transaction, zm_function_hold_commit> header;
};

struct p_zm_notification_third_party_app_data {
  notification_header<zm_group_non_fin_transaction, zm_function_third_party_app_data> header;
  // The payload has its own element type and is the only child, so this message adds no
  // transaction or card details around it.
  element<p_zm_third_party_app_payload> third_party_app_payload;
};

}  // namespace kolt
