/*
 * Builds the text forms of a failed request's details, where the error as a whole takes in the
 * native error, the payment protocol details, the print data and the rejected basket.
 */
#include "data/error.h"

std::string ko_native_error::to_string() const {
  return fmt::format("native_error(code={} message={} source={})", code, message, source);
}

std::string ko_ppinfo::to_string() const {
  return fmt::format(
      "ppinfo(payment_protocol={} pp_ep2_trans_seq_cnt={} pp_ep2_trans_seq_cnt_orig={} pp_ep2_auth_reslt={} "
      "pp_ep2_auth_resp_c={})",
      payment_protocol, pp_ep2_trans_seq_cnt, pp_ep2_trans_seq_cnt_orig, pp_ep2_auth_reslt, pp_ep2_auth_resp_c);
}

// Arguments fill the placeholders by position, so a new field must go into the format string and
// the argument list at the same place.
std::string ko_kolt_error::to_string() const {
  return fmt::format(
      "kolt_error(result_code={} error_message={} localized_message={} native_error={} ppinfo={} "
      "additional_error_info={} print_data={} rejected_basket={})",
      result_code, error_message, localized_message, native_error, ppinfo, additional_error_info, print_data,
      rejected_basket);
}
