// Merivo's vocabularies. Where a flow needs constants, they are in the order of the words. The names of errors stand
// beside their result codes, in answers.cpp.
#pragma once

#include "gateway/record.h"

namespace kolt {

// A constant is the position of its path in p_c_mv_http_post_code, counted from 1:
// mv_endpoint_capture is 5, and the fifth path ends in Capture. A new endpoint has to go into both
// lists at the same place, or later requests go to the wrong path.
enum mv_endpoint : int32_t {
  mv_endpoint_initialize = 1,
  mv_endpoint_authorize,
  mv_endpoint_authorize_direct,
  mv_endpoint_authorize_referenced,
  mv_endpoint_capture,
  mv_endpoint_refund,
  mv_endpoint_refund_direct,
  mv_endpoint_cancel,
  mv_endpoint_inquire,
  mv_endpoint_batch_close,
  mv_endpoint_insert_alias,
  mv_endpoint_acquire_transaction,
};
// The paths have no leading slash, because merivo_request_text puts one between the URL's own path
// and these.
inline constexpr text_family p_c_mv_http_post_code = word_family<
    "Payment/v1/Transaction/Initialize", "Payment/v1/Transaction/Authorize", "Payment/v1/Transaction/AuthorizeDirect",
    "Payment/v1/Transaction/AuthorizeReferenced", "Payment/v1/Transaction/Capture", "Payment/v1/Transaction/Refund",
    "Payment/v1/Transaction/RefundDirect", "Payment/v1/Transaction/Cancel", "Payment/v1/Transaction/Inquire",
    "Payment/v1/Batch/Close", "Payment/v1/OmniChannel/InsertAlias", "Payment/v1/OmniChannel/AcquireTransaction">;

// The states of a p_mv_transaction. Not interchangeable with mv_capture_status: PENDING is 3 here
// and 1 there.
enum mv_status : int32_t { mv_status_authorized = 1, mv_status_captured, mv_status_pending, mv_status_canceled };
inline constexpr text_family p_c_mv_status = word_family<"AUTHORIZED", "CAPTURED", "PENDING", "CANCELED">;

// A capture has only these two states, in their own order and numbering.
enum mv_capture_status : int32_t { mv_capture_status_pending = 1, mv_capture_status_captured };
inline constexpr text_family p_c_mv_capture_status = word_family<"PENDING", "CAPTURED">;

// create_insert_alias asks for mv_id_generator_random, which is 2 and so the second word, RANDOM.
enum mv_id_generator : int32_t { mv_id_generator_manual = 1, mv_id_generator_random, mv_id_generator_random_unique };
inline constexpr text_family p_c_mv_id_generator = word_family<"MANUAL", "RANDOM", "RANDOM_UNIQUE">;

// Also a position and not a version: the thirteenth word is "1.12", because the list starts at
// "1.0". A version added at the end leaves it valid, but one put in earlier would shift it.
constexpr int32_t mv_spec_version_spoken = 13;
inline constexpr text_family p_c_mv_spec_version =
    word_family<"1.0", "1.1", "1.2", "1.3", "1.4", "1.5", "1.6", "1.7", "1.8", "1.9", "1.10", "1.11", "1.12">;

// These no flow looks at.

inline constexpr text_family p_c_mv_partial_type = word_family<"PARTIAL", "FINAL">;
inline constexpr text_family p_c_mv_language_code =
    word_family<"de", "en", "fr", "da", "cs", "es", "hr", "it", "hu", "nl", "no", "pl", "pt", "ru", "ro", "sk", "sl",
                "fi", "sv", "tr", "el", "ja", "zh">;
inline constexpr text_family p_c_mv_condition = word_family<"WITH_LIABILITY_SHIFT">;
inline constexpr text_family p_c_mv_transaction_type = word_family<"PAYMENT">;
inline constexpr text_family p_c_mv_wallet_type = word_family<"MASTERPASS">;
inline constexpr text_family p_c_mv_theme = word_family<"DEFAULT", "ZARN", "NONE">;
// This and the two lists of payment methods below differ, so a position in one means nothing in
// another: JCB is 11 here and in the wallet's list, but 5 in the shortest.
inline constexpr text_family p_c_mv_payment_method =
    word_family<"AMEX", "BANCONTACT", "BONUS", "DINERS", "DIRECTDEBIT", "EPRZELEWY", "EPS", "GIROPAY", "IDEAL",
                "INVOICE", "JCB", "MAESTRO", "MASTERCARD", "MYONE", "PAYPAL", "PAYDIREKT", "POSTCARD", "POSTFINANCE",
                "MERIVOTEST", "SOFORT", "VISA", "VPAY">;
inline constexpr text_family p_c_mv_behavior = word_family<"ABORT", "RETRY", "RETRY_LATER", "OTHER_MEANS">;
// The list above with TWINT added before VISA, which moves VISA from 21 to 22.
inline constexpr text_family p_c_mv_wallet_payment_methods =
    word_family<"AMEX", "BANCONTACT", "BONUS", "DINERS", "DIRECTDEBIT", "EPRZELEWY", "EPS", "GIROPAY", "IDEAL",
                "INVOICE", "JCB", "MAESTRO", "MASTERCARD", "MYONE", "PAYPAL", "PAYDIREKT", "POSTCARD", "POSTFINANCE",
                "MERIVOTEST", "SOFORT", "TWINT", "VISA", "VPAY">;
// COMPANY is among the genders, beside the separate legal_form of an address.
inline constexpr text_family p_c_mv_gender = word_family<"MALE", "FEMALE", "COMPANY">;
inline constexpr text_family p_c_mv_legal_form = word_family<"AG", "GmbH", "Misc">;
inline constexpr text_family p_c_mv_payment_methods =
    word_family<"AMEX", "BANCONTACT", "BONUS", "DINERS", "JCB", "MAESTRO", "MASTERCARD", "MYONE", "POSTCARD", "VISA",
                "VPAY">;

// Each row has a position, a text and the integer itself. The integers have gaps, so they are
// spelled out: position 6 is 406, and 404 has no row.
inline constexpr family_row<int64_t> mv_status_code_rows[] = {{1, "200", 200}, {2, "400", 400}, {3, "401", 401},
                                                              {4, "402", 402}, {5, "403", 403}, {6, "406", 406},
                                                              {7, "415", 415}, {8, "500", 500}};
inline constexpr integer_family p_c_mv_status_code{{mv_status_code_rows}};

}  // namespace kolt
