// The function group "FinTransaction": transactions that move money, and their commit.
//
// Sister messages order the same children differently. These are the orders that the terminal speaks.
#pragma once

#include "zarml/protocol/elements/amount.h"
#include "zarml/protocol/elements/card.h"
#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/elements/receipt.h"
#include "zarml/protocol/elements/transaction.h"
#include "zarml/protocol/message.h"

namespace kolt {

// Plain data types for the messages that take, return, reserve or load money, plus the commit or
// rollback that follows and two notifications. A request type and its response type name the same
// function constant in their headers, which ties the pair together. The members after the header
// are the message's children, and their declaration order is part of the format: moving a member
// changes the message even though the C++ code using it still builds. Many structs look like
// copies but differ in one child or one position, so compare the whole list before merging two of
// them or copying a block across.
struct p_zm_request_purchase {
  request_header<zm_group_fin_transaction, zm_function_purchase> header;
  // Where a request of this group has a user id, it is the first child after the header. Requests
  // such as refunding, load and giro have none.
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
  element<p_zm_basket> basket;
  // The tip comes after the basket here, while the forced-acceptance and phone-authorized requests
  // place it directly after the amount. A block copied from one of those would put it in the wrong
  // position.
  element<p_zm_amount_tip> amount_tip;
  // Among the requests of this group, the coupon list and the discount occur just here. The
  // amount-adjustment notification carries the same two element types, also with the coupons ahead
  // of the discount.
  element<p_zm_loyalty_coupon_list> loyalty_coupon_list;
  element<p_zm_amount_discount> amount_discount;
};

// The longest answer of the group. Up to customer_data it follows the order that the phone-ordered
// and mail-ordered responses use as their complete list, then appends surcharge, basket,
// additional info, tip and loyalty cashback. The coupon list and discount of the request have no
// counterpart here.
struct p_zm_response_purchase {
  response_header<zm_group_fin_transaction, zm_function_purchase> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  // In this group a response has amount_dcc exactly when it also has dcc_disclaimer. Keep the two
  // together when adding or removing either one.
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
  element<p_zm_amount_surcharge> amount_surcharge;
  element<p_zm_basket> basket;
  element<p_zm_additional_info_list> additional_info_list;
  element<p_zm_amount_tip> amount_tip;
  element<p_zm_loyalty_cashback_amount> loyalty_cashback_amount;
};

// Differs from a plain purchase by the second amount, which sits directly after the first. The
// basket, tip, coupons and discount of the plain purchase are absent.
struct p_zm_request_purchase_with_cashback {
  request_header<zm_group_fin_transaction, zm_function_purchase_with_cashback> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_amount_other> amount_other;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Repeats the purchase response up to the surcharge, with amount_other inserted directly after
// amount, the same place it has in the request. The children that the purchase response adds after
// its surcharge do not occur here.
struct p_zm_response_purchase_with_cashback {
  response_header<zm_group_fin_transaction, zm_function_purchase_with_cashback> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_other> amount_other;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
  element<p_zm_amount_surcharge> amount_surcharge;
};

// Has the same children in the same order as the phone-authorized request, so the function
// constant in the header is what tells the two apart.
struct p_zm_request_purchase_forced_acceptance {
  request_header<zm_group_fin_transaction, zm_function_purchase_forced_acceptance> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_amount_tip> amount_tip;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Holds the same children as the phone-authorized response, but the tip stands after the saldo
// here and between the due and DCC amounts there. That one position is the whole difference in the
// bodies, so the two cannot share one member list.
struct p_zm_response_purchase_forced_acceptance {
  response_header<zm_group_fin_transaction, zm_function_purchase_forced_acceptance> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  element<p_zm_amount_tip> amount_tip;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// The tip follows the amount, as in the forced-acceptance request. The phone-ordered request
// further down has a similar name but no tip at all.
struct p_zm_request_purchase_phone_authorized {
  request_header<zm_group_fin_transaction, zm_function_purchase_phone_authorized> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_amount_tip> amount_tip;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Mind the tip: here it comes before amount_dcc, giving amount, due, tip, DCC, saldo. The
// forced-acceptance response gives amount, due, DCC, saldo, tip.
struct p_zm_response_purchase_phone_authorized {
  response_header<zm_group_fin_transaction, zm_function_purchase_phone_authorized> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_tip> amount_tip;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// User id, amount, transaction data, merchant options, customer data, language: mail-ordered
// purchase, cash advance and debt recovery repeat this list exactly. The credit request also
// starts with it and then adds a basket.
struct p_zm_request_purchase_phone_ordered {
  request_header<zm_group_fin_transaction, zm_function_purchase_phone_ordered> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// This body is the common long form of the group. Mail-ordered purchase, cash advance, funding,
// card activation and unload answer with the same ten children in the same order, so a change to
// the format of one is a reason to check the other five.
struct p_zm_response_purchase_phone_ordered {
  response_header<zm_group_fin_transaction, zm_function_purchase_phone_ordered> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// The body equals that of the phone-ordered request. The separate type exists in the format
// through its function constant, not through its children.
struct p_zm_request_purchase_mail_ordered {
  request_header<zm_group_fin_transaction, zm_function_purchase_mail_ordered> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Same children and order as the phone-ordered response, including customer_data at the end.
struct p_zm_response_purchase_mail_ordered {
  response_header<zm_group_fin_transaction, zm_function_purchase_mail_ordered> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// Transaction data comes before the amount, the reverse of the ordinary purchase request. There is
// also no user id and no customer data.
struct p_zm_request_purchase_reservation {
  request_header<zm_group_fin_transaction, zm_function_purchase_reservation> header;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_amount> amount;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// The amounts lead and transaction_information follows them, whereas the ordinary purchase
// response starts with transaction_information. A tip can be returned here although the request
// has no child for one.
struct p_zm_response_purchase_reservation {
  response_header<zm_group_fin_transaction, zm_function_purchase_reservation> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_tip> amount_tip;
  element<p_zm_amount_due> amount_due;
  element<p_zm_transaction_information> transaction_information;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
};

// Mirrors the plain purchase-reservation request child for child, again with transaction data
// ahead of the amount. Do not take the order from the phone-authorized purchase, which starts with
// user id and amount and also has a tip.
struct p_zm_request_purchase_reservation_phone_authorized {
  request_header<zm_group_fin_transaction, zm_function_purchase_reservation_phone_authorized> header;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_amount> amount;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// Same body as the plain purchase-reservation response: amount, DCC, tip, due, then transaction
// information. A change to one of these two bodies should be checked against the other.
struct p_zm_response_purchase_reservation_phone_authorized {
  response_header<zm_group_fin_transaction, zm_function_purchase_reservation_phone_authorized> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_tip> amount_tip;
  element<p_zm_amount_due> amount_due;
  element<p_zm_transaction_information> transaction_information;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
};

// Merchant options and customer data come before the transaction data here, while the purchase
// requests put the transaction data ahead of both.
struct p_zm_request_pre_authorization {
  request_header<zm_group_fin_transaction, zm_function_pre_authorization> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  element<p_zm_transaction_data> transaction_data;
  child<"zarml:Language", std::string> language;
  // The one boolean child in this group. The loyalty-data request and the cancel notification of
  // the non-financial group use the same tag and type.
  child<"zarml:RetainCardFlag", bool> retain_card_flag;
};

// An order of its own: basket, additional info and print data come before the disclaimers, the
// saldo comes after them, and transaction_information is next to last. There is no amount_due.
// Nothing can be carried over by position from the purchase response.
struct p_zm_response_pre_authorization {
  response_header<zm_group_fin_transaction, zm_function_pre_authorization> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_basket> basket;
  element<p_zm_additional_info_list> additional_info_list;
  element<p_zm_print_data> print_data;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_amount_saldo> amount_saldo;
  element<p_zm_card_data> card_data;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_customer_data> customer_data;
};

// Starts with the transaction data, then gives the amount, basket and additional info. The
// pre-authorization response returns the last two element types in the same sequence, basket
// before additional info. Neither language nor merchant options can be sent here.
struct p_zm_request_finalize_purchase {
  request_header<zm_group_fin_transaction, zm_function_finalize_purchase> header;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_amount> amount;
  element<p_zm_basket> basket;
  element<p_zm_additional_info_list> additional_info_list;
};

// The print data comes first and transaction_information last, close to the reverse of the
// purchase response. The additional info sent in the request has no counterpart in the answer.
struct p_zm_response_finalize_purchase {
  response_header<zm_group_fin_transaction, zm_function_finalize_purchase> header;
  element<p_zm_print_data> print_data;
  element<p_zm_basket> basket;
  element<p_zm_amount> amount;
  element<p_zm_transaction_information> transaction_information;
};

// The phone-ordered request plus a basket at the end. It does not have the tip, coupon and
// discount children that follow the basket in a purchase.
struct p_zm_request_credit {
  request_header<zm_group_fin_transaction, zm_function_credit> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
  element<p_zm_basket> basket;
};

// Begins with exactly the children of the refunding response and then adds basket and additional
// info. Like that response it has no amount_due.
struct p_zm_response_credit {
  response_header<zm_group_fin_transaction, zm_function_credit> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
  element<p_zm_basket> basket;
  element<p_zm_additional_info_list> additional_info_list;
};

// Shorter than the credit request: user id, customer data and basket are missing. Language stands
// last, unlike in the deposit request below, which otherwise has the same children.
struct p_zm_request_authorize_credit {
  request_header<zm_group_fin_transaction, zm_function_authorize_credit> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// The short form of a response: amount, saldo, disclaimer, print data, transaction information,
// card data. Deposit, combined and giro answers have the same six children in the same order. None
// of them has a DCC amount, so none has a DCC disclaimer either.
struct p_zm_response_authorize_credit {
  response_header<zm_group_fin_transaction, zm_function_authorize_credit> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_card_data> card_data;
};

// Language directly follows the amount here and in the giro request. In the credit authorization
// it is the last child, so the two authorize requests are not interchangeable despite having equal
// sets of children.
struct p_zm_request_authorize_deposit {
  request_header<zm_group_fin_transaction, zm_function_authorize_deposit> header;
  element<p_zm_amount> amount;
  child<"zarml:Language", std::string> language;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
};

// Matches the credit-authorization response although the two requests differ in order. Print data
// comes before transaction information and card data, the opposite of the long responses, where it
// follows both.
struct p_zm_response_authorize_deposit {
  response_header<zm_group_fin_transaction, zm_function_authorize_deposit> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_card_data> card_data;
};

// The same as a phone-ordered purchase without the user id. The load request further down has this
// same body.
struct p_zm_request_refunding {
  request_header<zm_group_fin_transaction, zm_function_refunding> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Leaves out amount_due compared with the purchase responses. The load response has the same nine
// children in the same order.
struct p_zm_response_refunding {
  response_header<zm_group_fin_transaction, zm_function_refunding> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// Carries neither an amount nor a language. A caller cannot state here how much to reverse; an
// amount appears first in the response.
struct p_zm_request_reversal {
  request_header<zm_group_fin_transaction, zm_function_reversal> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
};

// The refunding response without card_data. Code that reads card data from the answers of this
// group must not expect it here.
struct p_zm_response_reversal {
  response_header<zm_group_fin_transaction, zm_function_reversal> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// Uses the phone-ordered purchase list unchanged. Despite its name it has no amount_other; that
// child belongs to purchase with cashback and to the combined request.
struct p_zm_request_cash_advance {
  request_header<zm_group_fin_transaction, zm_function_cash_advance> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Same body as the phone-ordered purchase response, with both amount_due and the pair of DCC
// children.
struct p_zm_response_cash_advance {
  response_header<zm_group_fin_transaction, zm_function_cash_advance> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// The request has the same body as a cash advance, but the answers of the two functions differ in
// their DCC children.
struct p_zm_request_debt_recovery {
  request_header<zm_group_fin_transaction, zm_function_debt_recovery> header;
  child<"zarml:UsrId", int64_t> usr_id;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Keeps the long form but drops amount_dcc and its disclaimer, leaving eight children. The
// deferred-auth notification at the end of the group has the same eight in the same order.
struct p_zm_response_debt_recovery {
  response_header<zm_group_fin_transaction, zm_function_debt_recovery> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// The deposit request with two additions: the second amount directly after the first, and the list
// of sub-transactions at the end.
struct p_zm_request_combined {
  request_header<zm_group_fin_transaction, zm_function_combined> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_other> amount_other;
  child<"zarml:Language", std::string> language;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  // The list of parts occurs in this message alone within the group, and the combined response has
  // no matching child. A caller that needs the parts later has to keep them from the request.
  element<p_zm_sub_transaction_list> sub_transaction_list;
};

// Returns one amount where the request takes two: amount_other is not echoed. The body is the
// short form shared with the credit and deposit authorizations.
struct p_zm_response_combined {
  response_header<zm_group_fin_transaction, zm_function_combined> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_card_data> card_data;
};

// Amount, language, transaction data, merchant options: the same order as the deposit request,
// with language in second place.
struct p_zm_request_giro {
  request_header<zm_group_fin_transaction, zm_function_giro> header;
  element<p_zm_amount> amount;
  child<"zarml:Language", std::string> language;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
};

// Uses the six-child short form, so it offers neither amount_due nor customer_data.
struct p_zm_response_giro {
  response_header<zm_group_fin_transaction, zm_function_giro> header;
  element<p_zm_amount> amount;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_print_data> print_data;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_card_data> card_data;
};

// Four children with language last. Credit authorization, voucher load, unload and collect points
// have the same list, while giro and deposit move the language up to second place.
struct p_zm_request_funding {
  request_header<zm_group_fin_transaction, zm_function_funding> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// The request has no customer data, yet the answer ends with it. Otherwise this is the long form
// of the phone-ordered purchase response.
struct p_zm_response_funding {
  response_header<zm_group_fin_transaction, zm_function_funding> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// Has no amount child, although the response has several. Transaction data is therefore the first
// child after the header.
struct p_zm_request_activate_card {
  request_header<zm_group_fin_transaction, zm_function_activate_card> header;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// The full long form with due, DCC and saldo amounts, even though the request names no amount. Any
// amount read here has no value in the request to be compared with.
struct p_zm_response_activate_card {
  response_header<zm_group_fin_transaction, zm_function_activate_card> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// Same body as the refunding request: customer data is present, the user id is not.
struct p_zm_request_load {
  request_header<zm_group_fin_transaction, zm_function_load> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
};

// Has no amount_due, while the unload response does. Code that handles load and unload together
// has to treat that child separately.
struct p_zm_response_load {
  response_header<zm_group_fin_transaction, zm_function_load> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// Drops the customer data that the plain load request has; the rest keeps its order.
struct p_zm_request_load_voucher {
  request_header<zm_group_fin_transaction, zm_function_load_voucher> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// Transaction information first, then amount, saldo, disclaimer, card data and print data. These
// are the same six element types as in the credit-authorization response, but in another order.
// The collect-points response repeats this list.
struct p_zm_response_load_voucher {
  response_header<zm_group_fin_transaction, zm_function_load_voucher> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
};

// The same list as the voucher load request, so there is no customer data to send, unlike in the
// plain load request.
struct p_zm_request_unload {
  request_header<zm_group_fin_transaction, zm_function_unload> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// The long form again, customer data included. It has one child more than the load response, the
// due amount between amount and amount_dcc.
struct p_zm_response_unload {
  response_header<zm_group_fin_transaction, zm_function_unload> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

// The request still uses the ordinary amount element; no child of this message is specific to
// points.
struct p_zm_request_collect_points {
  request_header<zm_group_fin_transaction, zm_function_collect_points> header;
  element<p_zm_amount> amount;
  element<p_zm_transaction_data> transaction_data;
  element<p_zm_merchant_option_list> merchant_option_list;
  child<"zarml:Language", std::string> language;
};

// Same body as the voucher load response, in the order with transaction information first and
// print data last.
struct p_zm_response_collect_points {
  response_header<zm_group_fin_transaction, zm_function_collect_points> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
};

// The value to buy is the entire body. There is no p_zm_amount, transaction data or language, so
// code that expects those in every request of this group does not fit the top-up messages.
struct p_zm_request_mobile_topup_purchase {
  request_header<zm_group_fin_transaction, zm_function_mobile_topup_purchase> header;
  element<p_zm_mobile_topup_value> mobile_topup_value;
};

// Returns a data element distinct from the value element of the request, followed by the print
// data.
struct p_zm_response_mobile_topup_purchase {
  response_header<zm_group_fin_transaction, zm_function_mobile_topup_purchase> header;
  element<p_zm_mobile_topup_data> mobile_topup_data;
  element<p_zm_print_data> print_data;
};

// Takes the same value element as the top-up purchase and not the data element which that purchase
// returned.
struct p_zm_request_mobile_topup_reversal {
  request_header<zm_group_fin_transaction, zm_function_mobile_topup_reversal> header;
  element<p_zm_mobile_topup_value> mobile_topup_value;
};

// Only print data comes back; the data element of the purchase response has no place here.
struct p_zm_response_mobile_topup_reversal {
  response_header<zm_group_fin_transaction, zm_function_mobile_topup_reversal> header;
  element<p_zm_print_data> print_data;
};

// The third template argument replaces the header's default attribute set with the repeatable one.
// The response and both rollback types do likewise, as do the bare request and response envelopes.
// Leaving the argument out would still build, but the header would silently use the default
// attributes.
struct p_zm_request_commit {
  request_header<zm_group_fin_transaction, zm_function_commit, repeatable_request_attributes> header;
  element<p_zm_amount> amount;
};

// Pairs the repeatable response attributes with the repeatable request attributes; change the two
// together. The amount sent in the request is not returned, and print data is the one child.
struct p_zm_response_commit {
  response_header<zm_group_fin_transaction, zm_function_commit, repeatable_response_attributes> header;
  element<p_zm_print_data> print_data;
};

// Unlike a commit it has no amount. The header is the whole message, so anything that relates it
// to a transaction has to come from there.
struct p_zm_request_rollback {
  request_header<zm_group_fin_transaction, zm_function_rollback, repeatable_request_attributes> header;
};

// Same shape as the commit response, including the repeatable attributes. A rollback can therefore
// bring print data as well, and a caller that handles it only after a commit would miss that.
struct p_zm_response_rollback {
  response_header<zm_group_fin_transaction, zm_function_rollback, repeatable_response_attributes> header;
  element<p_zm_print_data> print_data;
};

// A notification header takes the place of a request or response header, and no answer type is
// declared for it. Amount, coupons and discount use the element types of the purchase request, and
// the loyalty information list is found in no other message of this group.
struct p_zm_notification_amt_adjustment {
  notification_header<zm_group_fin_transaction, zm_function_amt_adjustment> header;
  element<p_zm_amount> amount;
  element<p_zm_loyalty_coupon_list> loyalty_coupon_list;
  element<p_zm_amount_discount> amount_discount;
  element<p_zm_loyalty_information_list> loyalty_information_list;
};

// The body equals the debt-recovery response, yet the notification header makes it a message
// without a request type of its own. It has no DCC children, so code shared with the purchase
// responses has to do without them.
struct p_zm_notification_deferred_auth {
  notification_header<zm_group_fin_transaction, zm_function_deferred_auth> header;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_amount> amount;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_saldo> amount_saldo;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
};

}  // namespace kolt
