// Nubrel's vocabularies.
#pragma once

#include "gateway/record.h"

namespace kolt {

// Places in the list below, counted from one: "CREATED" is 1, "CANCELLED" 2 and "REJECTED" 3. A
// word put in ahead of these shifts them, and the backend would then take other answers for
// declines. "REJECTED_CAPTURE" is a word of its own and equals neither constant.
constexpr int32_t nb_status_cancelled = 2, nb_status_rejected = 3;
inline constexpr text_family p_c_nb_status =
    word_family<"CREATED", "CANCELLED", "REJECTED", "REJECTED_CAPTURE", "REDIRECTED", "PENDING_PAYMENT",
                "PENDING_COMPLETION", "PENDING_CAPTURE", "AUTHORIZATION_REQUESTED", "CAPTURE_REQUESTED", "CAPTURED",
                "REVERSED", "REFUND_REQUESTED", "REFUNDED">;

// These the flow does not look at.

inline constexpr text_family p_c_nb_status_category =
    word_family<"CREATED", "UNSUCCESSFUL", "PENDING_PAYMENT", "PENDING_MERCHANT", "PENDING_CONNECT_OR_3RD_PARTY",
                "COMPLETED", "REVERSED", "REFUNDED">;
// A family may have a single word.
inline constexpr text_family p_c_nb_spec_version = word_family<"2">;
inline constexpr text_family p_c_nb_function_types = word_family<"refund", "getpayment">;
inline constexpr text_family p_c_nb_http_post_code = word_family<"refund">;
inline constexpr text_family p_c_nb_category =
    word_family<"DIRECT_PLATFORM_ERROR", "PAYMENT_PLATFORM_ERROR", "IO_ERROR">;

}  // namespace kolt
