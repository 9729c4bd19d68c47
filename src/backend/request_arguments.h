// What the application passes with a request or a command: checked for its types, otherwise as it was given, and
// independent of the backend that will carry it out.
#pragma once

#include <koltapi/koltapi.h>

#include <variant>

#include "core/containers.h"

namespace kolt {

struct terminal_data;

// Handed to the terminal at once, also while a request runs; none has a completion.
enum class command_kind {
  cancel,
  cancel2,
  hold_commit,
  amt_adjustment,
  change_language,
  screenshot,
  third_party_app_data
};

// Either a whole request, or amounts that the terminal's properties complete to one.
struct transaction_arguments {
  ref<ko_transaction_request> whole_request(const terminal_data& terminal) const;

  int32_t type = 0;
  ref<ko_transaction_request> request;
  ref<ko_amount> amount, amount_tip, amount_cashback;
};

struct init_transaction_arguments {
  ko_bool display_amount = ko_c_bool_undefined;
  ref<ko_amount> amount;
  int32_t function_hint = 0;
  ref<ko_show_dialog_request> dialog;
};

struct loyalty_data_arguments {
  int32_t function_type = 0;
  ref<ko_string> data_type, data;
  ko_bool retain_card = ko_c_bool_undefined;
};

struct mobile_topup_arguments {
  int32_t type = 0;
  ref<ko_mobile_topup_value> value;
};

struct commit_amount_arguments {
  ref<ko_amount> amount;
};

struct cancel_arguments {
  ko_bool silent = ko_c_bool_undefined, retain_card = ko_c_bool_undefined;
};

struct amt_adjustment_arguments {
  ref<ko_amount> amount;
  ref<ko_amount_discount> discount;
  list_of<ko_loyalty_coupon> coupons;
  list_of<ko_loyalty_information> loyalty_information;
};

// A single argument stands for itself; int32_t is an enumeration value or a flag. The plain commit and the plain cancel
// have none.
using request_arguments =
    std::variant<std::monostate, int32_t, ref<ko_string>, ref<ko_integer>, ref<ko_show_dialog_request>,
                 ref<ko_show_signature_capture_request>, ref<ko_vas_result>, ref<ko_third_party_app_payload>,
                 list_of<ko_command_request>, list_of<ko_loyalty_item>, map_of<ko_integer, ko_string>,
                 transaction_arguments, init_transaction_arguments, loyalty_data_arguments, mobile_topup_arguments,
                 commit_amount_arguments, cancel_arguments, amt_adjustment_arguments>;

}  // namespace kolt
