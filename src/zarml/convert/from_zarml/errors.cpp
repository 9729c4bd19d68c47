// What the terminal tells about a failure, in an answer or unasked.
#include "data/error.h"
#include "texts/translations.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/protocol/messages/generic.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

ref<ko_native_error> native_error_of(const std::optional<p_zm_native_error>& wire) {
  if (!wire) return nullptr;
  auto error = make<ko_native_error>();
  // A code is 32 bits, which may be written with or without a sign.
  const int64_t code = wire->error_code.value_or(0);
  error->code = std::in_range<uint32_t>(code) ? static_cast<int32_t>(code) : int32_or_zero(code);
  error->message = value_of(wire->error_message);
  error->source = value_of(wire->error_source);
  return error;
}

ref<ko_ppinfo> ppinfo_of(const std::optional<p_zm_pp_info>& wire) {
  if (!wire) return nullptr;
  auto info = make<ko_ppinfo>();
  info->payment_protocol = p_c_zm_payment_protocol.p2t(wire->payment_protocol);
  info->pp_ep2_trans_seq_cnt = value_of(wire->pp_ep2_trans_seq_cnt);
  info->pp_ep2_trans_seq_cnt_orig = value_of(wire->pp_ep2_trans_seq_cnt_orig);
  info->pp_ep2_auth_reslt = value_of(wire->pp_ep2_auth_reslt);
  info->pp_ep2_auth_resp_c = value_of(wire->pp_ep2_auth_resp_c);
  return info;
}

template <class Record>
ref<ko_kolt_error> error_of(terminal_data& terminal, const Record& wire, int32_t result_code) {
  const traced scope;
  auto error = make<ko_kolt_error>();
  error->result_code = result_code;
  error->error_message = value_of(wire.error_message);
  if (result_code != ko_c_rc_undefined) {
    error->localized_message = value_of(get_error_message_or_null(result_code, terminal.language()));
  }
  error->native_error = native_error_of(wire.native_error);
  error->ppinfo = ppinfo_of(wire.pp_info);
  if (wire.additional_error_info_list) {
    const auto type_of = [](const p_zm_additional_error_info& info) {
      return value_of(info.additional_error_info_type);
    };
    error->additional_error_info = read_only(map_from(wire.additional_error_info_list->items, type_of));
  }
  if constexpr (requires { wire.basket; }) error->rejected_basket = basket_of(wire.basket);
  error->print_data = print_data_of(wire.print_data);
  if (error->print_data) terminal.format_receipts(*error->print_data);
  return error;
}

}  // namespace

ref<ko_kolt_error> read_error_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_error>(document);
  const int32_t code = p_c_zm_result_code.p2tiv(wire.header.result_code);
  const bool is_failure = code != ko_c_rc_undefined && code != ko_c_rc_ok;
  return error_of(terminal, wire, is_failure ? code : ko_c_rc_zarml_general_error);
}

ref<ko_kolt_error> read_error_notification(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_notification_error>(document);
  return error_of(terminal, wire, p_c_zm_result_code.p2tiv(wire.header.result_code));
}

}  // namespace kolt
