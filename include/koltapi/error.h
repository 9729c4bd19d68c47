/* Why a request failed. The error object, with its text and its receipts, reaches the listeners only; a synchronous
 * call gets nothing but the result code. */
#ifndef KOLTAPI_ERROR_H
#define KOLTAPI_ERROR_H

#include "types.h"

/* ko_native_error: an error in the terminal's or the gateway's own terms. */

/* The terminal's or Nubrel's own number for the error; for Merivo, the one that a terminal would give. Not a result
 * code. */
KO_API int32_t ko_native_error_get_code(ko_native_error* self, int32_t* out);
/* The terminal's own text for the error, Merivo's name for it, or Nubrel's whole answer. Borrowed, or null. */
KO_API int32_t ko_native_error_get_message(ko_native_error* self, ko_string** out);
/* Where the terminal says the error arose, or "Merivo" or "Nubrel". Borrowed, or null. */
KO_API int32_t ko_native_error_get_source(ko_native_error* self, ko_string** out);

/* ko_ppinfo: what the payment protocol between terminal and acquirer says about a failed transaction. */

/* The protocol that was spoken: a ko_c_payment_protocol. */
KO_API int32_t ko_ppinfo_get_payment_protocol(ko_ppinfo* self, int32_t* out);
/* The transaction's ep2 sequence counter. Borrowed, or null. */
KO_API int32_t ko_ppinfo_get_pp_ep2_trans_seq_cnt(ko_ppinfo* self, ko_integer** out);
/* The ep2 sequence counter of the transaction that this one refers to. Borrowed, or null. */
KO_API int32_t ko_ppinfo_get_pp_ep2_trans_seq_cnt_orig(ko_ppinfo* self, ko_integer** out);
/* The ep2 authorization result. Borrowed, or null. */
KO_API int32_t ko_ppinfo_get_pp_ep2_auth_reslt(ko_ppinfo* self, ko_integer** out);
/* The ep2 authorization response code. Borrowed, or null. */
KO_API int32_t ko_ppinfo_get_pp_ep2_auth_resp_c(ko_ppinfo* self, ko_string** out);

/* ko_kolt_error: everything that is known about a failed request. */

/* The code with which the request completed: a ko_c_result_code. */
KO_API int32_t ko_kolt_error_get_result_code(ko_kolt_error* self, int32_t* out);
/* The terminal's or the gateway's text, or ours when the library itself failed the request. Borrowed, or null. */
KO_API int32_t ko_kolt_error_get_error_message(ko_kolt_error* self, ko_string** out);
/* The error in the terminal's or the gateway's own terms. Borrowed, or null. */
KO_API int32_t ko_kolt_error_get_native_error(ko_kolt_error* self, ko_native_error** out);
/* What the payment protocol says. Borrowed, or null. */
KO_API int32_t ko_kolt_error_get_ppinfo(ko_kolt_error* self, ko_ppinfo** out);
/* Further details by name: a map of ko_string to ko_string, whose value may be null. Borrowed, or null. */
KO_API int32_t ko_kolt_error_get_additional_error_info(ko_kolt_error* self, ko_map** out);
/* The receipts of the failed transaction. Borrowed, or null. */
KO_API int32_t ko_kolt_error_get_print_data(ko_kolt_error* self, ko_print_data** out);
/* The items that the terminal turned down. Borrowed, or null. */
KO_API int32_t ko_kolt_error_get_rejected_basket(ko_kolt_error* self, ko_basket** out);
/* The message in the terminal's language, or else the terminal's text, or else its number for the code. Owned. */
KO_API int32_t ko_kolt_error_get_localized_message(ko_kolt_error* self, ko_string** out);
/* The result code's message, as ko_error_message_get_language gives it; a null language is refused. Owned. */
KO_API int32_t ko_kolt_error_get_localized_message2(ko_kolt_error* self, const char* language, ko_string** out);

#endif
