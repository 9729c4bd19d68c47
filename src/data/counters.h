// What a terminal has counted: by brand, then by currency, then by type of transaction.
// What each field means is told at its getter, in koltapi/counters.h.
#pragma once

#include <koltapi/counters.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/print_data.h"

struct ko_trx_detail final : kolt::object {
  std::string to_string() const override;

  ko_bool dcc_flag = ko_c_bool_undefined;
  int32_t transaction_type = 0;  // ko_c_transaction_type
  int32_t count = 0;
  kolt::ref<ko_amount> amount_sum;
  kolt::ref<ko_amount> amount_sum_tip;
  kolt::ref<ko_amount> amount_sum_other;
  kolt::ref<ko_string> aid;
  kolt::ref<ko_integer> markup;
  kolt::ref<ko_integer> markup_exponent;
  ko_bool dvqused_flag = ko_c_bool_undefined;
};

struct ko_total final : kolt::object {
  std::string to_string() const override;

  int32_t count = 0;
  kolt::ref<ko_amount> amount_sum;
  kolt::ref<ko_amount> amount_sum_tip;
  kolt::ref<ko_amount> amount_sum_other;
  kolt::list_of<ko_trx_detail> trx_details = kolt::make<ko_list>();
  int32_t currency = kolt::currency_chf;
  int32_t exponent = 2;
};

struct ko_counter final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_string> brand_name;
  int32_t payment_protocol = 0;   // ko_c_payment_protocol
  int32_t card_product_type = 0;  // ko_c_card_product_type
  int64_t acq_id = 0;
  int32_t count = 0;
  int32_t count_dcc = 0;
  int32_t count_foreign = 0;
  kolt::list_of<ko_total> totals = kolt::make<ko_list>();
};

struct ko_counters final : kolt::object {
  std::string to_string() const override;

  int32_t counter_type = 0;  // ko_c_counter_type
  int32_t seq_counter = 0;
  kolt::list_of<ko_counter> counters = kolt::make<ko_list>();
  kolt::ref<ko_print_data> print_data;
};
