// The options of a financial request, and its references to an earlier transaction.
// What each field means is told at its getter, in koltapi/transaction_data.h.
#pragma once

#include <koltapi/transaction_data.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"

// Carries the optional settings of a request and the ways to name an earlier transaction. Most
// values are references, so an absent one differs from 0 or an empty text. The zarn_trx_ref_parse
// functions read the reference fields together and settle which one counts.
struct ko_sub_transaction final : kolt::object {
  kolt::ref<ko_amount> amount;
  kolt::ref<ko_integer> rate;
  kolt::ref<ko_integer> rate_exponent;
  int32_t function = 0;  // ko_c_transaction_type
};

struct ko_transaction_data final : kolt::object {
  ko_bool dcc_allowed = ko_c_bool_undefined;
  kolt::ref<ko_timedate> trx_original_date;
  kolt::ref<ko_integer> ecr_seq_counter;
  ko_bool partial_approval_allowed = ko_c_bool_undefined;
  kolt::ref<ko_integer> trans_ref;
  kolt::ref<ko_integer> trans_seq;
  kolt::ref<ko_string> card_ref;
  // Wins over the ids inside acq_trans_ref and zarn_trx_ref_num, which are looked at in that order
  // when this is absent.
  kolt::ref<ko_integer> acq_id;
  kolt::ref<ko_string> acq_trans_ref;
  kolt::ref<ko_string> trm_trans_ref;
  ko_bool tip_allowed = ko_c_bool_undefined;
  kolt::ref<ko_string> phone_auth_code;
  kolt::ref<ko_string> language;
  ko_bool multi_currency_flag = ko_c_bool_undefined;
  int32_t dvq_mode = 0;  // ko_c_dvq_mode
  int32_t dvq_clearing_delay = 0;
  kolt::ref<ko_integer> cvc2;
  kolt::ref<ko_timedate> app_expiration_date;
  // Takes precedence over trans_ref, trans_seq, acq_trans_ref and trm_trans_ref wherever its
  // format holds the part asked for.
  kolt::ref<ko_string> zarn_trx_ref_num;
  kolt::ref<ko_string> merivo_alias;
  // The one flag here that starts as false instead of undefined.
  ko_bool merivo_recurring = ko_c_bool_false;
  ko_bool installment_allowed = ko_c_bool_undefined;
  ko_bool deferred_auth_ind = ko_c_bool_undefined;
  int32_t transaction_reason = 0;  // ko_c_transaction_reason
  kolt::list_of<ko_sub_transaction> sub_transactions;
  kolt::ref<ko_integer> allowed_accounts;
  kolt::ref<ko_string> token_pan;
  int32_t token_pan_type = 0;  // ko_c_token_pan_type
  kolt::ref<ko_string> omnichannel_payment_id;
  kolt::ref<ko_string> omnichannel_merchant_id;
  kolt::ref<ko_integer> age_to_check;
  kolt::ref<ko_string> auth_code;
};
