// The result of a financial transaction.
// What each field means is told at its getter, in koltapi/transaction_response.h.
#pragma once

#include <koltapi/transaction_response.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/basket.h"
#include "data/card_data.h"
#include "data/dialog.h"
#include "data/print_data.h"

// Holds the outcome of a transaction: the response carries the type, the amounts and what is to be
// printed, and refers to a separate object for how the payment was made and how to name it later.
// Parts that a transaction lacks stay empty references.
struct ko_transaction_information final : kolt::object {
  std::string to_string() const override;

  int32_t pos_entry_mode = 0;   // ko_c_pos_entry_mode
  int32_t cvm = 0;              // ko_c_cvm
  // Together with pos_entry_mode and cvm this is what unattended_information() sets for a gateway
  // payment; the other fields keep their defaults there.
  int32_t merchant_action = 0;  // ko_c_merchant_action
  kolt::ref<ko_string> auth_code;
  kolt::ref<ko_timedate> time_stamp;
  kolt::ref<ko_integer> trans_ref;
  kolt::ref<ko_integer> trans_seq;
  // Not a reference like trans_ref and trans_seq, so it cannot be absent and reads 0 until it is
  // set.
  int64_t acq_id = 0;
  kolt::ref<ko_signature_information> signature_information;
  kolt::ref<ko_string> trm_trans_ref;
  kolt::ref<ko_string> acq_trans_ref;
  kolt::ref<ko_string> zarn_trx_ref_num;
  kolt::ref<ko_string> cardholder_name;
  kolt::ref<ko_string> client_identifier;
  // Stored as given. Masking takes place in to_string, so code that logs this field directly has
  // to mask it itself.
  kolt::ref<ko_string> account_number;
  kolt::ref<ko_integer> person_oid;
  kolt::ref<ko_string> card_id;
  ko_bool dvq_used_flag = ko_c_bool_undefined;
  kolt::ref<ko_string> omnichannel_payment_id;
  kolt::ref<ko_string> scheme_trx_id;
  int32_t age_check_result = 0;  // ko_c_age_check_result
};

struct ko_transaction_response final : kolt::object {
  std::string to_string() const override;

  int32_t type = 0;  // ko_c_transaction_type
  kolt::ref<ko_amount> amount;
  kolt::ref<ko_amount> amount_other;
  kolt::ref<ko_amount> amount_due;
  kolt::ref<ko_amount_dcc> amount_dcc;
  kolt::ref<ko_amount> amount_saldo;
  kolt::ref<ko_transaction_information> transaction_information;
  kolt::ref<ko_string> dcc_disclaimer;
  kolt::ref<ko_card_data> card_data;
  kolt::ref<ko_print_data> print_data;
  kolt::ref<ko_amount> amount_tip;
  kolt::map_of<ko_integer, ko_string> additional_info;
  kolt::ref<ko_basket> basket;
  kolt::ref<ko_amount> amount_loyalty_cashback;
  kolt::ref<ko_amount> amount_surcharge;
};
