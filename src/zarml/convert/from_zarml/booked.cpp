// What may be left out of an answer so that money which has moved is not reported as a failure.
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"
#include "zarml/convert/from_zarml/transaction_information.h"
#include "zarml/protocol/message.h"

namespace kolt {
namespace {

// Runs the same conversions as the real readers, only to see whether they throw; the results are
// dropped. Elements of other names pass untested.
void read_if_decoration(const s_p_xml_node& element) {
  if (element.name == p_zm_print_data::element_name) {
    print_data_of(from_xml<p_zm_print_data>(element));
  } else if (element.name == p_zm_last_status_receipt::element_name) {
    receipts_of(from_xml<p_zm_last_status_receipt>(element).receipt);
  } else if (element.name == p_zm_signature_information::element_name) {
    drawn_signature_of(from_xml<p_zm_signature_information>(element));
  }
}

void leave_out_unreadable_decoration(logger& log, s_p_xml_node& parent) {
  // An element goes as a whole: one unreadable receipt takes its entire print data with it. Only
  // what remains is searched further down.
  std::erase_if(parent.children, [&](const s_p_xml_node& element) {
    if (attempt([&] { read_if_decoration(element); }) == ko_c_rc_ok) return false;
    log.warning("Unreadable {} left out", element.name);
    return true;
  });
  for (s_p_xml_node& element : parent.children) leave_out_unreadable_decoration(log, element);
}

}  // namespace

ref<object> read_booked(answer_reader read, terminal_data& terminal, const s_p_xml_node& document) {
  ref<object> response;
  if (attempt([&] { response = read(terminal, document); }) == ko_c_rc_ok) return response;
  // A copy, because the caller's document is constant and has to stay complete.
  s_p_xml_node rest = document;
  leave_out_unreadable_decoration(*terminal.log, rest);
  // Not guarded: if the answer is still unreadable without its decoration, the failure reaches the
  // caller.
  return read(terminal, rest);
}

}  // namespace kolt
