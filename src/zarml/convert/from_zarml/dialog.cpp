// What comes from the terminal's display, keypad and card reader.
#include "data/dialog.h"

#include "data/command.h"
#include "data/terminal_information.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/protocol/messages/admin.h"
#include "zarml/protocol/messages/dialog.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

ref<ko_command_response> command_response_of(const p_zm_command_response& wire) {
  auto response = make<ko_command_response>();
  // Carries the number of the command over, so that a response can be matched with what was sent.
  response->order = int32_of(wire.order_number);
  response->response_type = p_c_zm_response_type.p2t(wire.response_type);
  response->card_response = value_of(wire.card_response);
  response->uid = value_of(wire.uid);
  response->atr = value_of(wire.atr);
  return response;
}

}  // namespace

ref<object> read_show_dialog_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_show_dialog>(document);
  // A reference into wire, which therefore has to be a local that outlives it. An answer without
  // this element is refused.
  const p_zm_resource_information& information = required(wire.resource_information);
  auto response = make<ko_show_dialog_response>();
  response->reason = p_c_zm_reason.p2t(information.reason);
  response->user_input = value_of(information.input_value);
  // Null if no card was involved in the dialog.
  response->card_data = card_data_of(information.card_data);
  return response;
}

ref<object> read_show_signature_capture_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_show_signature_capture>(document);
  // The response is made from the signature itself, so without one there is nothing to answer. The
  // check has to come before the next line, which dereferences the same optional element.
  auto response = required(signature_of<ko_show_signature_capture_response>(wire.signature_information));
  response->reason = p_c_zm_reason.p2t(wire.signature_information->reason);
  return response;
}

ref<object> read_send_card_command_answer(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_send_card_command>(document);
  // The list is itself the response. The element that holds the items must be present, even though
  // the items in it may be none.
  return list_from(required(wire.command_response_list).items, command_response_of);
}

// A notification, not the answer to a request. The reason is all it brings, so it is passed on as
// a wrapped number.
ref<ko_integer> read_key_press_notification(terminal_data&, const s_p_xml_node& document) {
  return make<ko_integer>(p_c_zm_reason.p2t(from_xml<p_zm_notification_key_press>(document).reason));
}

ref<ko_screenshot_information> read_screenshot_notification(terminal_data&, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_notification_screenshot>(document);
  // A screenshot notification without its image is refused, so the result is not null.
  return required(image_of<ko_screenshot_information>(wire.screenshot_information));
}

}  // namespace kolt
