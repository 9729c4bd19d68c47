// Messages of any function: the three bare envelopes, and the answer to a request that failed.
#pragma once

#include "zarml/protocol/elements/error.h"
#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/elements/receipt.h"
#include "zarml/protocol/message.h"

namespace kolt {

struct p_zm_request {
  generic_header<repeatable_request_attributes> header;
};

struct p_zm_response {
  generic_header<repeatable_response_attributes> header;
};

struct p_zm_notification {
  generic_header<error_notification_attributes> header;
};

struct p_zm_response_error {
  generic_header<response_attributes> header;
  child<"zarml:ErrorMessage", std::string> error_message;
  element<p_zm_native_error> native_error;
  element<p_zm_pp_info> pp_info;
  element<p_zm_additional_error_info_list> additional_error_info_list;
  element<p_zm_print_data> print_data;
  element<p_zm_basket> basket;
};

}  // namespace kolt
