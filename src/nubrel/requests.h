// From the application's objects to Nubrel's requests.
#pragma once

#include "backend/terminal_settings.h"
#include "data/transaction_request.h"
#include "gateway/url.h"
#include "nubrel/messages.h"

namespace kolt {

// Refuses an amount with more than two decimals, or that does not fit with two.
p_nb_request_refund nubrel_refund_request(const ko_transaction_request& request);

// Refuses a request without a payment id, and an id that cannot be one segment of a path.
p_nb_additional_info_for_request nubrel_payment_of(const ko_transaction_request& request);

// "<merchant id>/payments/<payment id>", each of them escaped. Refuses a payment without a merchant id.
std::string payment_url(const p_nb_additional_info_for_request& payment);

// The whole HTTP request, dated and signed: a POST with a body, else a GET.
std::string nubrel_request_text(const ko_terminal_settings& settings, const gateway_url& url,
                                std::string_view relative_url, std::string_view merchant_id,
                                const std::optional<std::string>& body);

}  // namespace kolt
