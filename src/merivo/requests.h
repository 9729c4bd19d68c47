// From the application's objects to Merivo's requests. Their header is filled in when they are sent. Each function
// refuses what the gateway could not be asked.
#pragma once

#include "backend/terminal_settings.h"
#include "data/transaction_request.h"
#include "gateway/url.h"
#include "merivo/messages.h"

namespace kolt {

// An earlier transaction, as the application's Zarn reference names it.
struct merivo_reference {
  explicit merivo_reference(const std::string& zarn_reference);

  std::string text;                           // As the gateway takes it, which is never in format 4.
  std::optional<std::string> transaction_id;  // Only in a reference that the gateway has given out.
};

// In the currency's own minor units.
p_mv_amount sm_mv_ck2m_convert_amount(const ko_amount& amount);

// These are for a request that has an amount and transaction data.
p_mv_payment sm_mv_ck2m_convert_amount_payment(const ko_transaction_request& request, int32_t type);
p_mv_refund sm_mv_ck2m_create_refund(const ko_transaction_request& request);
p_mv_payment_means sm_mv_ck2m_create_payment_means(const ko_string& alias);

p_mv_request_insert_alias create_insert_alias(const merivo_reference& reference);

p_mv_request_header sm_mv_ck2m_create_request_header(const ko_terminal_settings& settings, int32_t sequence_number);

// The whole HTTP request.
std::string merivo_request_text(const gateway_url& url, mv_endpoint endpoint, std::string_view credentials,
                                std::string_view body);

}  // namespace kolt
