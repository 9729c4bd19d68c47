// What Merivo's messages are made of. Enumerated members hold a word of enumerations.h.
#pragma once

#include "gateway/record.h"

namespace kolt {

// Of the two headers, only p_mv_request_header has a place for this, and
// sm_mv_ck2m_create_request_header leaves it unset.
struct p_mv_client_info {
  member<"ShopInfo", std::string> shop_info;
  member<"OsInfo", std::string> os_info;
};

// create_insert_alias sets the generator alone, to RANDOM, and leaves id and lifetime unset.
struct p_mv_register_alias {
  member<"IdGenerator", std::string> id_generator;
  member<"Id", std::string> id;
  member<"Lifetime", int64_t> lifetime;
};

// Names an earlier payment in the AuthorizeReferenced, Capture, Cancel and Inquire requests.
// Refund takes a p_mv_capture_reference instead; the two have the same members but are separate
// types, so one cannot be passed for the other by mistake.
struct p_mv_transaction_reference {
  member<"TransactionId", std::string> transaction_id;
  member<"OrderId", std::string> order_id;
};

struct p_mv_capture_reference {
  member<"TransactionId", std::string> transaction_id;
  member<"OrderId", std::string> order_id;
};

// sm_mv_ck2m_convert_amount fills this with designated initializers, which C++ wants in the order
// of declaration, so value has to stay ahead of currency_code.
struct p_mv_amount {
  // A whole number of minor units, written as decimal text: 12.50 euros is "1250".
  member<"Value", std::string> value;
  member<"CurrencyCode", std::string> currency_code;
};

// Shared by Refund and RefundDirect. sm_mv_ck2m_create_refund sets amount and then order_id, and
// leaves description unset.
struct p_mv_refund {
  member<"Amount", p_mv_amount> amount;
  member<"OrderId", std::string> order_id;
  member<"Description", std::string> description;
};

// The type is PARTIAL or FINAL, the two words of p_c_mv_partial_type.
struct p_mv_partial {
  member<"Type", std::string> type;
  member<"OrderPartId", std::string> order_part_id;
};

struct p_mv_billpay {
  member<"DelayInDays", int64_t> delay_in_days;
};

// Shared by Capture and Refund. It is p_mv_notification without the payer's address.
struct p_mv_pending_notification {
  member<"MerchantEmail", std::string> merchant_email;
  member<"NotifyUrl", std::string> notify_url;
};

// Every answer starts with this, refusals included. The request's id is text here as it is in
// p_mv_request_header, where it is a sequence number in decimal.
struct p_mv_response_header {
  member<"SpecVersion", std::string> spec_version;
  member<"RequestId", std::string> request_id;
};

struct p_mv_direct_debit {
  member<"MandateId", std::string> mandate_id;
  member<"CreditorId", std::string> creditor_id;
};

struct p_mv_payee {
  member<"IBAN", std::string> iban;
  member<"HolderName", std::string> holder_name;
  member<"BIC", std::string> bic;
  member<"BankName", std::string> bank_name;
};

struct p_mv_invoice {
  member<"Payee", p_mv_payee> payee;
  member<"ReasonForTransfer", std::string> reason_for_transfer;
  // A day without a time, whereas the date of a p_mv_transaction has both.
  member<"DueDate", json_date> due_date;
};

// The core of the answers about a payment or a refund. The answers to Capture and Cancel do not
// have it: they keep their few members at the top level, so code that reads a transaction cannot
// be shared with them.
struct p_mv_transaction {
  member<"Type", std::string> type;
  member<"Status", std::string> status;
  member<"Id", std::string> id;
  member<"Date", json_date_time> date;
  member<"Amount", p_mv_amount> amount;
  member<"OrderId", std::string> order_id;
  member<"AcquirerName", std::string> acquirer_name;
  member<"AcquirerReference", std::string> acquirer_reference;
  member<"ApprovalCode", std::string> approval_code;
  member<"DirectDebit", p_mv_direct_debit> direct_debit;
  member<"Invoice", p_mv_invoice> invoice;
};

struct p_mv_brand {
  member<"PaymentMethod", std::string> payment_method;
  member<"Name", std::string> name;
};

struct p_mv_wallet {
  member<"Type", std::string> type;
  array_member<"PaymentMethods", std::string> payment_methods;
  member<"RequestDeliveryAddress", bool> request_delivery_address;
  member<"EnableAmountAdjustment", bool> enable_amount_adjustment;
};

struct p_mv_card {
  member<"MaskedNumber", std::string> masked_number;
  member<"ExpYear", int64_t> exp_year;
  member<"ExpMonth", int64_t> exp_month;
  member<"HolderName", std::string> holder_name;
  member<"VerificationCode", std::string> verification_code;
};

struct p_mv_bank_account {
  member<"IBAN", std::string> iban;
  member<"HolderName", std::string> holder_name;
  member<"BIC", std::string> bic;
  member<"BankName", std::string> bank_name;
};

// Goes both ways: sm_mv_ck2m_create_payment_means sends the id, and the answer to InsertAlias has
// the same type.
struct p_mv_alias {
  member<"Id", std::string> id;
  member<"VerificationCode", std::string> verification_code;
};

// Shared by requests and answers. What sm_mv_ck2m_create_payment_means builds has only the alias
// set, so such a request holds no card number or bank account.
struct p_mv_payment_means {
  member<"Brand", p_mv_brand> brand;
  member<"DisplayText", std::string> display_text;
  member<"Wallet", p_mv_wallet> wallet;
  member<"Card", p_mv_card> card;
  member<"BankAccount", p_mv_bank_account> bank_account;
  member<"Alias", p_mv_alias> alias;
};

// Has the members of p_mv_amount but is a type of its own, so the payer's currency and the
// merchant's do not get mixed up in an assignment.
struct p_mv_payer_amount {
  member<"Value", std::string> value;
  member<"CurrencyCode", std::string> currency_code;
};

struct p_mv_dcc {
  member<"PayerAmount", p_mv_payer_amount> payer_amount;
};

// Also the delivery address, through the alias below: a member added or changed here changes both
// of the payer's addresses.
struct p_mv_billing_address {
  member<"FirstName", std::string> first_name;
  member<"LastName", std::string> last_name;
  member<"DateOfBirth", json_date> date_of_birth;
  member<"Company", std::string> company;
  member<"Gender", std::string> gender;
  member<"LegalForm", std::string> legal_form;
  member<"Street", std::string> street;
  member<"Street2", std::string> street2;
  member<"Zip", std::string> zip;
  member<"City", std::string> city;
  member<"CountrySubdivisionCode", std::string> country_subdivision_code;
  member<"CountryCode", std::string> country_code;
  member<"Phone", std::string> phone;
  member<"Email", std::string> email;
};
using p_mv_delivery_address = p_mv_billing_address;

struct p_mv_payer {
  member<"IpAddress", std::string> ip_address;
  member<"LanguageCode", std::string> language_code;
  member<"DeliveryAddress", p_mv_delivery_address> delivery_address;
  member<"BillingAddress", p_mv_billing_address> billing_address;
};

// Unlike p_mv_alias, this tells a lifetime and has no verification code.
struct p_mv_registration_result_alias {
  member<"Id", std::string> id;
  member<"Lifetime", int64_t> lifetime;
};

struct p_mv_error {
  member<"ErrorName", std::string> error_name;
  member<"ErrorMessage", std::string> error_message;
};

// Has its own success and error, apart from the payment's. An answer with status 200 can therefore
// still report an alias that was not registered.
struct p_mv_registration_result {
  member<"Success", bool> success;
  member<"Alias", p_mv_registration_result_alias> alias;
  member<"Error", p_mv_error> error;
};

struct p_mv_three_ds {
  member<"Authenticated", bool> authenticated;
  member<"LiabilityShift", bool> liability_shift;
  member<"Xid", std::string> xid;
  member<"VerificationValue", std::string> verification_value;
};

struct p_mv_redirect {
  member<"RedirectUrl", std::string> redirect_url;
  member<"PaymentMeansRequired", bool> payment_means_required;
};

// Set only for a reservation, with pre_auth true. For other types the whole element stays unset;
// false is not written.
struct p_mv_options {
  member<"PreAuth", bool> pre_auth;
};

// Set, with initial true, only when the request's merivo_recurring is ko_c_bool_true.
struct p_mv_recurring {
  member<"Initial", bool> initial;
};

struct p_mv_installment {
  member<"Initial", bool> initial;
};

// sm_mv_ck2m_convert_amount_payment initializes amount and order_id in this order, then assigns
// options and recurring when they apply. The other members stay unset.
struct p_mv_payment {
  member<"Amount", p_mv_amount> amount;
  member<"OrderId", std::string> order_id;
  member<"Description", std::string> description;
  member<"PayerNote", std::string> payer_note;
  member<"MandateId", std::string> mandate_id;
  member<"Options", p_mv_options> options;
  member<"Recurring", p_mv_recurring> recurring;
  member<"Installment", p_mv_installment> installment;
};

struct p_mv_styling {
  member<"CssUrl", std::string> css_url;
  member<"ContentSecurityEnabled", bool> content_security_enabled;
  member<"Theme", std::string> theme;
};

struct p_mv_return_urls {
  member<"Success", std::string> success;
  member<"Fail", std::string> fail;
  member<"Abort", std::string> abort;
};

struct p_mv_notification {
  member<"MerchantEmail", std::string> merchant_email;
  member<"PayerEmail", std::string> payer_email;
  member<"NotifyUrl", std::string> notify_url;
};

// sm_mv_ck2m_create_request_header initializes the first four members by name, so their order here
// must match the order there.
struct p_mv_request_header {
  member<"SpecVersion", std::string> spec_version;
  member<"RequestId", std::string> request_id;
  // A number here but text in the settings, so it is decoded when the header is made.
  member<"CustomerId", int64_t> customer_id;
  member<"RetryIndicator", int64_t> retry_indicator;
  member<"ClientInfo", p_mv_client_info> client_info;
};

}  // namespace kolt
