// Nubrel's requests and their answers. The lookup of a payment goes out without a body, and its refusal is not read.
#pragma once

#include "nubrel/elements.h"

namespace kolt {

struct p_nb_request_refund {
  member<"amountOfMoney", p_nb_amount_of_money> amount_of_money;
  member<"references", p_nb_references> references;
};

struct p_nb_response_error_refund {
  member<"errorId", std::string> error_id;
  array_member<"errors", p_nb_errors> errors;
  member<"refundResult", p_nb_refund_result> refund_result;
};

struct p_nb_response_error_get_payment {
  member<"errorId", std::string> error_id;
  array_member<"errors", p_nb_errors> errors;
};

struct p_nb_response_get_payment {
  member<"hostedCheckoutSpecificOutput", p_nb_hosted_checkout_specific_output> hosted_checkout_specific_output;
  member<"paymentOutput", p_nb_payment_output> payment_output;
  member<"status", std::string> status;
  member<"statusOutput", p_nb_status_output> status_output;
  member<"id", std::string> id;
};

using p_nb_response_refund = p_nb_refund_result;
using p_nb_request_get_payment = p_nb_get_payment_request;

}  // namespace kolt
