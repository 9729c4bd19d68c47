// A request from the moment it is taken on until it completes. Kind, message and waiting caller live and die together,
// so no message can ever be sent for another request than its own.
#pragma once

#include "backend/notice.h"
#include "zarml/machine/request_kinds.h"

namespace kolt {

// Whether it can be sent, a request under any sequence number. The two that get a "Repeat" as well are always short.
bool fits_a_frame(const zarml_message& message);

struct request {
  // Builds the message. Fails for arguments that cannot be sent or that the terminal does not offer.
  request(std::unique_ptr<completion> ending, const terminal_data& terminal, const request_arguments& arguments);

  // Asked again when the terminal has reported its features.
  bool offered_by(const terminal_data& terminal) const {
    return needs.met_by(terminal) && terms.needs.met_by(terminal);
  }
  bool settles_payment() const { return row->kind == ko_c_rk_commit || row->kind == ko_c_rk_rollback; }

  const request_kind_row* row;
  requirement needs;
  request_terms terms;
  std::optional<zarml_message> message;  // Never changed: each sending numbers a copy.
  std::unique_ptr<completion> done;

  bool automatic = false;   // The library's own commit, not the application's request.
  bool cancelled = false;   // It ends in place of being sent, for the first time or again.
  bool adjusted = false;    // The terminal has been given another amount than `message` has.
  bool recovering = false;  // The last answer on its way was "wrong state".
  int recoveries = 0;
};

}  // namespace kolt
