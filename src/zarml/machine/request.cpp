#include "zarml/machine/request.h"

namespace kolt {

request::request(std::unique_ptr<completion> ending, const terminal_data& terminal, const request_arguments& arguments)
    : row(&find_request_kind(ending->kind)), needs(row->needs), done(std::move(ending)) {
  const traced scope;
  if (row->special.terms) terms = row->special.terms(terminal, arguments);
  if (!terms.needs.met_by(terminal)) fail(ko_c_rc_api_function_disallowed);
  if (row->build && !row->special.built_when_sent) message = row->build(terminal, arguments);
}

}  // namespace kolt
