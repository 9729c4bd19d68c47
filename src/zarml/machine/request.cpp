/*
 * Checks what a request's arguments demand and builds its message, unless that waits for the
 * sending, so that unfit arguments fail on construction.
 */
#include "zarml/machine/request.h"

#include "zarml/transport/frame.h"

namespace kolt {

bool fits_a_frame(const zarml_message& message) {
  constexpr std::string_view longest_number = R"( SequenceNumber="2147483647")";
  // The number is added only on sending, so its longest form, 28 characters, is reserved here.
  const size_t to_come = message.node().name == request_root ? longest_number.size() : 0;
  return message.to_string().size() + to_come <= longest_sent_payload;
}

request::request(std::unique_ptr<completion> ending, const terminal_data& terminal, const request_arguments& arguments)
    : row(&find_request_kind(ending->kind)), needs(row->needs), done(std::move(ending)) {
  const traced scope;
  if (row->special.terms) terms = row->special.terms(terminal, arguments);
  if (!terms.needs.met_by(terminal)) fail(ko_c_rc_api_function_disallowed);
  if (row->build && !row->special.built_when_sent) message = row->build(terminal, arguments);
  require(!message || fits_a_frame(*message));
}

}  // namespace kolt
