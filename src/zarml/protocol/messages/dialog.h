// The function group "Dialog": the cash register drives the terminal's display, printer and card reader.
#pragma once

#include "zarml/protocol/elements/card.h"
#include "zarml/protocol/elements/dialog.h"
#include "zarml/protocol/message.h"

namespace kolt {

// Plain data types for the request and response pairs that show a dialog, capture a signature,
// print a ticket and send card commands. The header type fixes group and function as template
// arguments, and the members after it are the message's child elements. A request and its response
// name the same function constant, so both must change together.
struct p_zm_request_show_dialog {
  request_header<zm_group_dialog, zm_function_show_dialog> header;
  element<p_zm_resource_parameter_list> resource_parameter_list;
  element<p_zm_resource_data> resource_data;
  element<p_zm_brand_bar> brand_bar;
};

struct p_zm_response_show_dialog {
  response_header<zm_group_dialog, zm_function_show_dialog> header;
  element<p_zm_resource_information> resource_information;
};

struct p_zm_request_show_signature_capture {
  request_header<zm_group_dialog, zm_function_show_signature_capture> header;
  element<p_zm_signature_data> signature_data;
  element<p_zm_brand_bar> brand_bar;
};

struct p_zm_response_show_signature_capture {
  response_header<zm_group_dialog, zm_function_show_signature_capture> header;
  element<p_zm_signature_information> signature_information;
};

struct p_zm_request_print_on_terminal {
  request_header<zm_group_dialog, zm_function_print_on_terminal> header;
  // The ticket travels as a single string child, not as the p_zm_print_data element that many
  // transaction responses carry.
  child<"zarml:TicketData", std::string> ticket_data;
};

// No children follow the header, so whatever this answer says about the print job has to come from
// the header.
struct p_zm_response_print_on_terminal {
  response_header<zm_group_dialog, zm_function_print_on_terminal> header;
};

struct p_zm_request_send_card_command {
  request_header<zm_group_dialog, zm_function_send_card_command> header;
  child<"zarml:Language", std::string> language;
  element<p_zm_command_request_list> command_request_list;
};

struct p_zm_response_send_card_command {
  response_header<zm_group_dialog, zm_function_send_card_command> header;
  element<p_zm_command_response_list> command_response_list;
};

}  // namespace kolt
