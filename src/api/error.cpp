#include "data/error.h"

#include "api/api.h"
#include "texts/translations.h"

using namespace kolt;

namespace {

ref<ko_string> best_message(const ko_kolt_error& error) {
  if (error.localized_message) return error.localized_message;
  if (error.error_message && !error.error_message->value.empty()) return error.error_message;
  return make<ko_string>(terminal_code(error.result_code));
}

}  // namespace

int32_t ko_native_error_get_code(ko_native_error* self, int32_t* out) { return get(self, &ko_native_error::code, out); }
int32_t ko_native_error_get_message(ko_native_error* self, ko_string** out) { return get(self, &ko_native_error::message, out); }
int32_t ko_native_error_get_source(ko_native_error* self, ko_string** out) { return get(self, &ko_native_error::source, out); }

int32_t ko_ppinfo_get_payment_protocol(ko_ppinfo* self, int32_t* out) { return get(self, &ko_ppinfo::payment_protocol, out); }
int32_t ko_ppinfo_get_pp_ep2_trans_seq_cnt(ko_ppinfo* self, ko_integer** out) { return get(self, &ko_ppinfo::pp_ep2_trans_seq_cnt, out); }
int32_t ko_ppinfo_get_pp_ep2_trans_seq_cnt_orig(ko_ppinfo* self, ko_integer** out) { return get(self, &ko_ppinfo::pp_ep2_trans_seq_cnt_orig, out); }
int32_t ko_ppinfo_get_pp_ep2_auth_reslt(ko_ppinfo* self, ko_integer** out) { return get(self, &ko_ppinfo::pp_ep2_auth_reslt, out); }
int32_t ko_ppinfo_get_pp_ep2_auth_resp_c(ko_ppinfo* self, ko_string** out) { return get(self, &ko_ppinfo::pp_ep2_auth_resp_c, out); }

int32_t ko_kolt_error_get_result_code(ko_kolt_error* self, int32_t* out) { return get(self, &ko_kolt_error::result_code, out); }
int32_t ko_kolt_error_get_error_message(ko_kolt_error* self, ko_string** out) { return get(self, &ko_kolt_error::error_message, out); }
int32_t ko_kolt_error_get_native_error(ko_kolt_error* self, ko_native_error** out) { return get(self, &ko_kolt_error::native_error, out); }
int32_t ko_kolt_error_get_ppinfo(ko_kolt_error* self, ko_ppinfo** out) { return get(self, &ko_kolt_error::ppinfo, out); }
int32_t ko_kolt_error_get_additional_error_info(ko_kolt_error* self, ko_map** out) { return get(self, &ko_kolt_error::additional_error_info, out); }
int32_t ko_kolt_error_get_print_data(ko_kolt_error* self, ko_print_data** out) { return get(self, &ko_kolt_error::print_data, out); }
int32_t ko_kolt_error_get_rejected_basket(ko_kolt_error* self, ko_basket** out) { return get(self, &ko_kolt_error::rejected_basket, out); }
int32_t ko_kolt_error_get_localized_message(ko_kolt_error* self, ko_string** out) {
  return guard([&] { give(out, best_message(checked(self))); });
}
int32_t ko_kolt_error_get_localized_message2(ko_kolt_error* self, const char* language, ko_string** out) {
  return guard([&] {
    require(language);
    give(out, make<ko_string>(get_error_message(checked(self).result_code, language)));
  });
}
