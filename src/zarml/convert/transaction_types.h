// The transaction types as one table: when each may be asked for, what its request carries, whether a commit follows.
#pragma once

#include <koltapi/koltapi.h>

#include <cstdint>

namespace kolt {

class zarml_message;
struct terminal_data;

// The fields in which the requests of the types differ, as far as their records do not show it.
namespace transaction_field {
enum : uint32_t {
  // Of the transaction data.
  dcc_allowed = 1 << 0,
  partial_approval_allowed = 1 << 1,
  tip_allowed = 1 << 2,  // Only with the gastro guide.
  trans_ref = 1 << 3,
  trx_original_date = 1 << 4,
  trans_seq = 1 << 5,
  phone_auth_code = 1 << 6,
  card_ref = 1 << 7,
  trm_trans_ref = 1 << 8,
  acq_id = 1 << 9,
  multi_currency_flag = 1 << 10,
  dvq = 1 << 11,  // Mode and clearing delay; only with the guide for Austrian use cases.
  transaction_reason = 1 << 12,
  acq_trans_ref = 1 << 13,  // Every type carries it; some require it.
  account = 1 << 14,        // Allowed accounts and authorization code.
  token_pan = 1 << 15,      // With its type.
  // Of the request itself.
  merchant_options = 1 << 16,
  amount_tip = 1 << 17,    // Only with the gastro guide.
  amount_other = 1 << 18,  // Sent wherever the record has it; the cashback requires it.
};
}  // namespace transaction_field

// Sets of transaction_field. A field is sent only when the application gave it.
struct transaction_fields {
  uint32_t sent = 0;
  uint32_t required = 0;  // Sent too, and the request is refused without them.
  uint32_t with_banking_guide = 0;
  uint32_t with_unattended_guide = 0;
  int32_t language_guides = 0;  // The language is sent when one of these is enabled.
};

struct transaction_type_row {
  int32_t type;
  int32_t guides;  // One of them must be enabled; 0 asks for none.
  int32_t ko_terminal_features::*function_set;
  int32_t function_bit;
  bool amount_optional;
  bool needs_commit;
  zarml_message (*build_request)(const transaction_type_row&, const terminal_data&, const ko_transaction_request&);
  transaction_fields fields;
};

// Null for an unknown type.
const transaction_type_row* find_transaction_type(int32_t type);

}  // namespace kolt
