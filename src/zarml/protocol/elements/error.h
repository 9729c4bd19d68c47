// What the terminal tells about a failure.
#pragma once

#include "zarml/protocol/fields.h"

namespace kolt {

struct p_zm_native_error {
  static constexpr std::string_view element_name = "zarml:NativeError";
  attribute<"ErrorCode", int64_t> error_code;
  attribute<"ErrorMessage", std::string> error_message;
  attribute<"ErrorSource", std::string> error_source;
};

struct p_zm_pp_info {
  static constexpr std::string_view element_name = "zarml:PpInfo";
  attribute<"PaymentProtocol", std::string> payment_protocol;
  attribute<"PpEp2TransSeqCntOrig", int64_t> pp_ep2_trans_seq_cnt_orig;
  attribute<"PpEp2TransSeqCnt", int64_t> pp_ep2_trans_seq_cnt;
  attribute<"PpEp2AuthReslt", int64_t> pp_ep2_auth_reslt;
  attribute<"PpEp2AuthRespC", std::string> pp_ep2_auth_resp_c;
};

struct p_zm_additional_error_info {
  static constexpr std::string_view element_name = "zarml:AdditionalErrorInfo";
  text<std::string> value;
  attribute<"AdditionalErrorInfoType", std::string> additional_error_info_type;
};

using p_zm_additional_error_info_list = list_record<"zarml:AdditionalErrorInfoList", p_zm_additional_error_info>;

}  // namespace kolt
