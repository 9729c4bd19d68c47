// Why a request failed.
// What each field means is told at its getter, in koltapi/error.h.
#pragma once

#include <koltapi/error.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/basket.h"
#include "data/print_data.h"

struct ko_native_error final : kolt::object {
  std::string to_string() const override;

  int32_t code = 0;
  kolt::ref<ko_string> message;
  kolt::ref<ko_string> source;
};

struct ko_ppinfo final : kolt::object {
  std::string to_string() const override;

  int32_t payment_protocol = 0;  // ko_c_payment_protocol
  kolt::ref<ko_integer> pp_ep2_trans_seq_cnt;
  kolt::ref<ko_integer> pp_ep2_trans_seq_cnt_orig;
  kolt::ref<ko_integer> pp_ep2_auth_reslt;
  kolt::ref<ko_string> pp_ep2_auth_resp_c;
};

struct ko_kolt_error final : kolt::object {
  std::string to_string() const override;

  int32_t result_code = ko_c_rc_ok;  // ko_c_result_code
  kolt::ref<ko_string> error_message;
  kolt::ref<ko_string> localized_message;  // In the terminal's language, where there is a text for the result code.
  kolt::ref<ko_native_error> native_error;
  kolt::ref<ko_ppinfo> ppinfo;
  kolt::map_of<ko_string, ko_string> additional_error_info;
  kolt::ref<ko_print_data> print_data;
  kolt::ref<ko_basket> rejected_basket;
};
