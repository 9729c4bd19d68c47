// What Nubrel's messages are made of. Enumerated members hold a word of enumerations.h.
#pragma once

#include "gateway/record.h"

namespace kolt {

// Of every amount, whatever its currency.
constexpr int32_t nubrel_decimals = 2;

// Money as a whole number of hundredths beside its currency: an amount of 5 goes out as 500, and
// 12.34 as 1234. The scale stays the same for a currency that has no hundredths in daily use.
struct p_nb_amount_of_money {
  member<"amount", int64_t> amount;
  member<"currencyCode", std::string> currency_code;
};

// The refund request leaves out this whole block, not just its member, when the application gives
// no merchant reference.
struct p_nb_references {
  member<"merchantReference", std::string> merchant_reference;
};

// The refund flow makes a path of this, not a JSON body. nubrel_payment_of fills payment_id or
// fails, but lets merchant_id stay empty, which payment_url then refuses.
struct p_nb_additional_info_for_request {
  member<"merchantId", std::string> merchant_id;
  member<"paymentId", std::string> payment_id;
};
using p_nb_get_payment_request = p_nb_additional_info_for_request;

// The alias below makes this the redirect block too, so a member added for cards is also read for
// redirects.
struct p_nb_card_refund_method_specific_output {
  member<"totalAmountPaid", int64_t> total_amount_paid;
  member<"totalAmountRefunded", int64_t> total_amount_refunded;
};
using p_nb_redirect_refund_method_specific_output = p_nb_card_refund_method_specific_output;

// Also the customer's address, through the alias below. House number and zip are text, so "12B"
// and a leading zero survive.
struct p_nb_billing_address {
  member<"additionalInfo", std::string> additional_info;
  member<"city", std::string> city;
  member<"countryCode", std::string> country_code;
  member<"houseNumber", std::string> house_number;
  member<"state", std::string> state;
  member<"street", std::string> street;
  member<"zip", std::string> zip;
};
using p_nb_customer_address = p_nb_billing_address;

// The account and its address each have a status of their own. Neither has a word family in
// enumerations.h, so both are kept as plain text.
struct p_nb_customer_account {
  member<"accountId", std::string> account_id;
  member<"companyName", std::string> company_name;
  member<"countryCode", std::string> country_code;
  member<"customerAccountStatus", std::string> customer_account_status;
  member<"customerAddressStatus", std::string> customer_address_status;
  member<"firstName", std::string> first_name;
  member<"payerId", std::string> payer_id;
  member<"surname", std::string> surname;
};

// Both members are plain text without a word family.
struct p_nb_protection_eligibility {
  member<"eligibility", std::string> eligibility;
  member<"type", std::string> type;
};

// Part of the e-wallet block of a refund and of the redirect block of a payment, so a change here
// reaches both answers.
struct p_nb_payment_product840specific_output {
  member<"billingAddress", p_nb_billing_address> billing_address;
  member<"customerAccount", p_nb_customer_account> customer_account;
  member<"customerAddress", p_nb_customer_address> customer_address;
  member<"protectionEligibility", p_nb_protection_eligibility> protection_eligibility;
};

// The two totals of the card block, with the product's own block added.
struct p_nb_e_wallet_refund_method_specific_output {
  member<"totalAmountPaid", int64_t> total_amount_paid;
  member<"totalAmountRefunded", int64_t> total_amount_refunded;
  member<"paymentProduct840SpecificOutput", p_nb_payment_product840specific_output> payment_product840_specific_output;
};

// The method blocks stand side by side, and the type allows none or several of them at once.
// Nothing here ties them to paymentMethod, so test a block before reading it.
struct p_nb_refund_output {
  member<"amountOfMoney", p_nb_amount_of_money> amount_of_money;
  member<"merchantParameters", std::string> merchant_parameters;
  member<"references", p_nb_references> references;
  member<"amountPaid", int64_t> amount_paid;
  member<"cardRefundMethodSpecificOutput", p_nb_card_refund_method_specific_output> card_refund_method_specific_output;
  member<"redirectRefundMethodSpecificOutput", p_nb_redirect_refund_method_specific_output>
      redirect_refund_method_specific_output;
  member<"eWalletRefundMethodSpecificOutput", p_nb_e_wallet_refund_method_specific_output>
      e_wallet_refund_method_specific_output;
  member<"paymentMethod", std::string> payment_method;
};

// The code is text while httpStatusCode is a number, so the two cannot be handled alike. The same
// type is listed at the top of a refusal and inside a statusOutput.
struct p_nb_errors {
  member<"category", std::string> category;
  member<"code", std::string> code;
  member<"httpStatusCode", int64_t> http_status_code;
  member<"id", std::string> id;
  member<"message", std::string> message;
  member<"propertyName", std::string> property_name;
};

// The detail behind a status word. The word itself is not in here but beside this block, in the
// refund result or the payment, and it is that word the flow decides on, not statusCode.
struct p_nb_status_output {
  array_member<"errors", p_nb_errors> errors;
  member<"isCancellable", bool> is_cancellable;
  member<"statusCategory", std::string> status_category;
  member<"statusCode", int64_t> status_code;
  member<"statusCodeChangeDateTime", std::string> status_code_change_date_time;
  member<"isAuthorized", bool> is_authorized;
  member<"isRefundable", bool> is_refundable;
};

// Used in two places: as the whole answer to a refund, and as refundResult inside a refusal. For
// the first, the backend takes the outcome from status, since a refund that was answered can still
// be "REJECTED" or "CANCELLED".
struct p_nb_refund_result {
  member<"refundOutput", p_nb_refund_output> refund_output;
  member<"status", std::string> status;
  member<"statusOutput", p_nb_status_output> status_output;
  member<"id", std::string> id;
};
using p_nb_refund_response = p_nb_refund_result;

// The alias below differs in spelling only and names the same type.
struct p_nb_hosted_checkout_specific_output {
  member<"hostedCheckoutId", std::string> hosted_checkout_id;
  member<"variant", std::string> variant;
};
using p_nb_housted_checkout_specific_output = p_nb_hosted_checkout_specific_output;

struct p_nb_device {
  member<"ipAddressCountryCode", std::string> ip_address_country_code;
};

// The country code thus lies two levels down, at customer.device.ipAddressCountryCode.
struct p_nb_customer {
  member<"device", p_nb_device> device;
};

// Number, expiry date and bin are text, which keeps leading zeros and signs that are not digits.
struct p_nb_card {
  member<"cardNumber", std::string> card_number;
  member<"expiryDate", std::string> expiry_date;
  member<"bin", std::string> bin;
  member<"countryCode", std::string> country_code;
};

// Shared by the card, mobile, redirect and direct debit blocks of a payment.
struct p_nb_fraud_results {
  member<"fraudServiceResult", std::string> fraud_service_result;
  member<"avsResult", std::string> avs_result;
  member<"cvvResult", std::string> cvv_result;
};

// Shared by the card and mobile blocks. All of it is text, the version and both eci members too,
// so a value such as "05" keeps its zero.
struct p_nb_three_dsecure_results {
  member<"version", std::string> version;
  member<"flow", std::string> flow;
  member<"cavv", std::string> cavv;
  member<"eci", std::string> eci;
  member<"schemeEci", std::string> scheme_eci;
  member<"authenticationStatus", std::string> authentication_status;
  member<"acsTransactionId", std::string> acs_transaction_id;
  member<"dsTransactionId", std::string> ds_transaction_id;
  member<"xid", std::string> xid;
  member<"challengeIndicator", std::string> challenge_indicator;
  member<"liability", std::string> liability;
  member<"appliedExemption", std::string> applied_exemption;
};

// These two keys begin with a capital, unlike the others in this header. The literals are the
// names in the JSON, so leave their case alone.
struct p_nb_external_token_linked {
  member<"ComputedToken", std::string> computed_token;
  member<"GeneratedToken", std::string> generated_token;
};

// Has both the card itself and the token members. authenticatedAmount is an integer in hundredths,
// like the other amounts.
struct p_nb_card_payment_method_specific_output {
  member<"paymentProductId", int64_t> payment_product_id;
  member<"authorisationCode", std::string> authorisation_code;
  member<"card", p_nb_card> card;
  member<"fraudResults", p_nb_fraud_results> fraud_results;
  member<"initialSchemeTransactionId", std::string> initial_scheme_transaction_id;
  member<"threeDSecureResults", p_nb_three_dsecure_results> three_d_secure_results;
  member<"token", std::string> token;
  member<"paymentOption", std::string> payment_option;
  member<"externalTokenLinked", p_nb_external_token_linked> external_token_linked;
  member<"authenticatedAmount", int64_t> authenticated_amount;
};

// The mobile block holds this where the card block holds a p_nb_card. It has no bin and no country
// code.
struct p_nb_payment_data {
  member<"dpan", std::string> dpan;
  member<"expiryDate", std::string> expiry_date;
};

// The card block's checks without its tokens: fraud and 3-D Secure results are of the same types
// in both.
struct p_nb_mobile_payment_method_specific_output {
  member<"paymentProductId", int64_t> payment_product_id;
  member<"authorisationCode", std::string> authorisation_code;
  member<"fraudResults", p_nb_fraud_results> fraud_results;
  member<"paymentData", p_nb_payment_data> payment_data;
  member<"threeDSecureResults", p_nb_three_dsecure_results> three_d_secure_results;
};

// The dates stay as the text that came; nothing here checks their form or their order.
struct p_nb_paymentproduct5500specific_output {
  member<"paymentReference", std::string> payment_reference;
  member<"paymentStartDate", std::string> payment_start_date;
  member<"paymentEndDate", std::string> payment_end_date;
};

struct p_nb_payment_product5402specific_output {
  member<"brand", std::string> brand;
};

// Each product has a block and a type of its own, and the type allows none or several of them
// together.
struct p_nb_redirect_payment_method_specific_output {
  member<"paymentProductId", int64_t> payment_product_id;
  member<"fraudResults", p_nb_fraud_results> fraud_results;
  member<"paymentProduct840SpecificOutput", p_nb_payment_product840specific_output> payment_product840_specific_output;
  // The key has a small p in "product", unlike those of 840 and 5402.
  member<"paymentproduct5500SpecificOutput", p_nb_paymentproduct5500specific_output> paymentproduct5500_specific_output;
  member<"paymentProduct5402SpecificOutput", p_nb_payment_product5402specific_output>
      payment_product5402_specific_output;
  member<"paymentOption", std::string> payment_option;
  member<"token", std::string> token;
};

struct p_nb_payment_product771specific_output {
  member<"mandateReference", std::string> mandate_reference;
};

// The mandate's reference is one level down, in the product's block.
struct p_nb_sepa_direct_debit_payment_method_specific_output {
  member<"paymentProductId", int64_t> payment_product_id;
  member<"fraudResults", p_nb_fraud_results> fraud_results;
  member<"paymentProduct771SpecificOutput", p_nb_payment_product771specific_output> payment_product771_specific_output;
};

// One block for each method, and any may be absent. The status, statusOutput and id at the end
// also exist one level up, in p_nb_response_get_payment, so take care which of the two is read.
struct p_nb_payment_output {
  member<"amountOfMoney", p_nb_amount_of_money> amount_of_money;
  member<"merchantParameters", std::string> merchant_parameters;
  member<"references", p_nb_references> references;
  member<"amountPaid", int64_t> amount_paid;
  member<"customer", p_nb_customer> customer;
  member<"cardPaymentMethodSpecificOutput", p_nb_card_payment_method_specific_output>
      card_payment_method_specific_output;
  member<"mobilePaymentMethodSpecificOutput", p_nb_mobile_payment_method_specific_output>
      mobile_payment_method_specific_output;
  member<"paymentMethod", std::string> payment_method;
  member<"redirectPaymentMethodSpecificOutput", p_nb_redirect_payment_method_specific_output>
      redirect_payment_method_specific_output;
  member<"sepaDirectDebitPaymentMethodSpecificOutput", p_nb_sepa_direct_debit_payment_method_specific_output>
      sepa_direct_debit_payment_method_specific_output;
  member<"status", std::string> status;
  member<"statusOutput", p_nb_status_output> status_output;
  member<"id", std::string> id;
};

struct p_nb_mobile_refund_method_specific_output {
  member<"totalAmountPaid", int64_t> total_amount_paid;
  member<"totalAmountRefunded", int64_t> total_amount_refunded;
  member<"network", std::string> network;
};

}  // namespace kolt
