// Merivo's requests and their answers. No flow sends Initialize or Authorize.
#pragma once

#include "merivo/elements.h"
#include "merivo/enumerations.h"

namespace kolt {

struct p_mv_request_initialize {
  // Belongs to the type, not to an object, so it is known at compile time and is no member of the
  // message. Every request has one, and p_c_mv_http_post_code turns it into the path. A new
  // request type needs its own constant, since a copied one would send the body to another path.
  static constexpr mv_endpoint endpoint = mv_endpoint_initialize;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"ConfigSet", std::string> config_set;
  member<"TerminalId", int64_t> terminal_id;
  member<"Payment", p_mv_payment> payment;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
  member<"Payer", p_mv_payer> payer;
  member<"ReturnUrls", p_mv_return_urls> return_urls;
  member<"Styling", p_mv_styling> styling;
  member<"Wallet", p_mv_wallet> wallet;
  array_member<"PaymentMethods", std::string> payment_methods;
};

struct p_mv_request_authorize {
  static constexpr mv_endpoint endpoint = mv_endpoint_authorize;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"Token", std::string> token;
  member<"Condition", std::string> condition;
  member<"VerificationCode", std::string> verification_code;
  member<"RegisterAlias", p_mv_register_alias> register_alias;
};

// Pays in one step with the means given here. Its payment and means are of the types that
// sm_mv_ck2m_convert_amount_payment and sm_mv_ck2m_create_payment_means return.
struct p_mv_request_authorize_direct {
  static constexpr mv_endpoint endpoint = mv_endpoint_authorize_direct;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TerminalId", int64_t> terminal_id;
  member<"Payment", p_mv_payment> payment;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
  member<"RegisterAlias", p_mv_register_alias> register_alias;
  member<"Payer", p_mv_payer> payer;
};

// Has no payment means: the reference to an earlier transaction stands in their place.
struct p_mv_request_authorize_referenced {
  static constexpr mv_endpoint endpoint = mv_endpoint_authorize_referenced;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TerminalId", int64_t> terminal_id;
  member<"Payment", p_mv_payment> payment;
  member<"TransactionReference", p_mv_transaction_reference> transaction_reference;
  member<"SuppressDcc", bool> suppress_dcc;
};

// Has no terminal id, so the reference alone says which transaction is captured.
struct p_mv_request_capture {
  static constexpr mv_endpoint endpoint = mv_endpoint_capture;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TransactionReference", p_mv_transaction_reference> transaction_reference;
  // Of the same type as the payment's amount, so sm_mv_ck2m_convert_amount can fill it in the
  // currency's minor units.
  member<"Amount", p_mv_amount> amount;
  member<"Billpay", p_mv_billpay> billpay;
  member<"Partial", p_mv_partial> partial;
  member<"PendingNotification", p_mv_pending_notification> pending_notification;
};

// Pays back an earlier capture. It names that capture and has neither terminal id nor payment
// means, while p_mv_request_refund_direct is the other way round.
struct p_mv_request_refund {
  static constexpr mv_endpoint endpoint = mv_endpoint_refund;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"Refund", p_mv_refund> refund;
  member<"CaptureReference", p_mv_capture_reference> capture_reference;
  member<"PendingNotification", p_mv_pending_notification> pending_notification;
};

// Pays out without an earlier capture, so it has to say at which terminal and to which payment
// means.
struct p_mv_request_refund_direct {
  static constexpr mv_endpoint endpoint = mv_endpoint_refund_direct;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TerminalId", int64_t> terminal_id;
  // The same element as in p_mv_request_refund, so one call of sm_mv_ck2m_create_refund serves
  // both.
  member<"Refund", p_mv_refund> refund;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
};

// Has no amount: a transaction is cancelled as a whole, or not at all.
struct p_mv_request_cancel {
  static constexpr mv_endpoint endpoint = mv_endpoint_cancel;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TransactionReference", p_mv_transaction_reference> transaction_reference;
};

// Unlike Capture and Cancel, this has a terminal id beside the reference.
struct p_mv_request_inquire {
  static constexpr mv_endpoint endpoint = mv_endpoint_inquire;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TerminalId", int64_t> terminal_id;
  member<"TransactionReference", p_mv_transaction_reference> transaction_reference;
};

// Only the terminal says which batch is meant; there is no number or date to choose another.
struct p_mv_request_batch_close {
  static constexpr mv_endpoint endpoint = mv_endpoint_batch_close;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TerminalId", int64_t> terminal_id;
};

// create_insert_alias fills the last two members, in this order, and leaves the header unset until
// the request is sent.
struct p_mv_request_insert_alias {
  static constexpr mv_endpoint endpoint = mv_endpoint_insert_alias;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"RegisterAlias", p_mv_register_alias> register_alias;
  // Takes the text of a merivo_reference, which may be a rewritten form of the application's
  // reference.
  member<"ZarnTransactionReference", std::string> zarn_transaction_reference;
};

// Looks a transaction up by its Zarn reference, where Inquire has a p_mv_transaction_reference.
struct p_mv_request_acquire_transaction {
  static constexpr mv_endpoint endpoint = mv_endpoint_acquire_transaction;
  member<"RequestHeader", p_mv_request_header> request_header;
  member<"TerminalId", int64_t> terminal_id;
  member<"ZarnTransactionReference", std::string> zarn_transaction_reference;
  member<"OrderId", std::string> order_id;
};

// The answers with status 200, and one for all refusals.

struct p_mv_response_error {
  member<"ResponseHeader", p_mv_response_header> response_header;
  // One of ABORT, RETRY, RETRY_LATER and OTHER_MEANS, from p_c_mv_behavior.
  member<"Behavior", std::string> behavior;
  // The name is for programs, which find a result code by it; the message is text for people.
  member<"ErrorName", std::string> error_name;
  member<"ErrorMessage", std::string> error_message;
  member<"TransactionId", std::string> transaction_id;
  // A list, so a refusal can give several details.
  array_member<"ErrorDetail", std::string> error_detail;
  member<"ProcessorName", std::string> processor_name;
  // The processor's own result stands apart from the gateway's error name, and is text even where
  // it looks like a number.
  member<"ProcessorResult", std::string> processor_result;
  member<"ProcessorMessage", std::string> processor_message;
};

// Like the answer to Inquire, but without the payer's amount in another currency.
struct p_mv_response_acquire_transaction {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"Transaction", p_mv_transaction> transaction;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
};

// Also the answer to Refund and RefundDirect, through the aliases below. A change made for one of
// the three changes the others, so a member that only one of them has calls for a struct of its
// own.
struct p_mv_response_inquire {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"Transaction", p_mv_transaction> transaction;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
  member<"Dcc", p_mv_dcc> dcc;
};
using p_mv_response_refund = p_mv_response_inquire;
using p_mv_response_refund_direct = p_mv_response_inquire;

// The registration result tells separately how the alias fared that register_alias asked for, so
// the transaction and the registration have to be looked at one by one.
struct p_mv_response_authorize_direct {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"Transaction", p_mv_transaction> transaction;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
  member<"Payer", p_mv_payer> payer;
  member<"RegistrationResult", p_mv_registration_result> registration_result;
};

// Has no registration result, as its request has no register_alias.
struct p_mv_response_authorize_referenced {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"Transaction", p_mv_transaction> transaction;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
  member<"Payer", p_mv_payer> payer;
  member<"Dcc", p_mv_dcc> dcc;
};

struct p_mv_response_authorize {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"Transaction", p_mv_transaction> transaction;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
  member<"Payer", p_mv_payer> payer;
  member<"RegistrationResult", p_mv_registration_result> registration_result;
  member<"ThreeDs", p_mv_three_ds> three_ds;
  member<"Dcc", p_mv_dcc> dcc;
};

// Has no transaction element: id, status and date are at the top level.
struct p_mv_response_capture {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"CaptureId", std::string> capture_id;
  // A capture's status, to be compared with the words of p_c_mv_capture_status and not with those
  // of p_c_mv_status.
  member<"Status", std::string> status;
  member<"Date", json_date_time> date;
  member<"Invoice", p_mv_invoice> invoice;
};

// Has no status, so the cancellation shows only in the answer being this one and not a
// p_mv_response_error.
struct p_mv_response_cancel {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"TransactionId", std::string> transaction_id;
  member<"OrderId", std::string> order_id;
  member<"Date", json_date_time> date;
};

// The id in alias is what sm_mv_ck2m_create_payment_means can put into a later request. No
// transaction comes with it.
struct p_mv_response_insert_alias {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"Alias", p_mv_alias> alias;
  member<"PaymentMeans", p_mv_payment_means> payment_means;
};

// Nothing but the header, so no totals of the closed batch can be read from it.
struct p_mv_response_batch_close {
  member<"ResponseHeader", p_mv_response_header> response_header;
};

struct p_mv_response_initialize {
  member<"ResponseHeader", p_mv_response_header> response_header;
  member<"Token", std::string> token;
  member<"Expiration", json_date_time> expiration;
  member<"LiabilityShift", bool> liability_shift;
  member<"RedirectRequired", bool> redirect_required;
  member<"Redirect", p_mv_redirect> redirect;
};

}  // namespace kolt
