// The answers to requests about the shift, the counters and a card.
// What each field means is told at its getter, in koltapi/responses.h.
#pragma once

#include <koltapi/responses.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/amounts.h"
#include "data/card_data.h"
#include "data/counters.h"
#include "data/error.h"
#include "data/print_data.h"
#include "data/transaction_response.h"

// As with the other answers here, the parts are references that start unset, so a reader must
// check them before use.
struct ko_activate_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_print_data> print_data;
  // A plain number cannot be absent: 0 may mean that nothing was stored.
  int32_t act_seq_counter = 0;
};

struct ko_deactivate_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_print_data> print_data;
  kolt::ref<ko_counters> counters;
};

struct ko_balance_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_print_data> print_data;
  kolt::ref<ko_counters> counters;
  // Has no initialiser, unlike the list in ko_receipt_items, which is created with its owner.
  // Store a list here before adding to it.
  kolt::list_of<ko_integer> partial_exceptions;
};

struct ko_reconciliation_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_counters> counters;
  kolt::ref<ko_print_data> print_data;
};

struct ko_init_transaction_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_card_data> card_data;
  // Stays 0, "undefined", until a reason is stored.
  int32_t reason = 0;  // ko_c_reason
};

// Describes another transaction, so its outcome and error belong to that one and not to the
// request that asked for it.
struct ko_transaction_info_request_response final : kolt::object {
  std::string to_string() const override;

  int32_t transaction_type = 0;  // ko_c_transaction_type
  int32_t outcome = 0;           // ko_c_outcome
  // Nothing in this type ties the response, the error and the outcome together; whoever fills it
  // must keep them consistent.
  kolt::ref<ko_transaction_response> transaction_response;
  kolt::ref<ko_kolt_error> error;
  kolt::ref<ko_print_data> last_status_receipt;
};

struct ko_balance_inquiry_response final : kolt::object {
  std::string to_string() const override;

  kolt::ref<ko_amount> amount;
  kolt::ref<ko_print_data> print_data;
  kolt::ref<ko_card_data> card_data;
  kolt::ref<ko_string> disclaimer;
  kolt::ref<ko_transaction_information> transaction_information;
};

struct ko_client_identification_response final : kolt::object {
  std::string to_string() const override;

  // Unset is not the same as a balance of zero, which is an amount object with the value 0.
  kolt::ref<ko_amount> amount_saldo;
  kolt::ref<ko_transaction_information> transaction_information;
  kolt::ref<ko_card_data> card_data;
};
