// All that differs between the requests, and between the commands, that a terminal is sent. Adding one is adding a row.
#pragma once

#include <array>
#include <chrono>
#include <optional>

#include "backend/request_arguments.h"
#include "backend/terminal_data.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/machine/states.h"
#include "zarml/protocol/message.h"

namespace kolt {

// What the settings must enable and the terminal must offer.
struct requirement {
  // Every function counts as offered until the terminal has reported its features.
  bool met_by(const terminal_data& terminal) const;

  int32_t ko_terminal_features::*function_set = nullptr;
  int32_t function_bit = 0;
  int32_t guides = 0;  // Any one of them.
};

// What a hub does with a request.
enum class way {
  send,
  step,  // The request waits while the machine moves one hub on, towards where it can be sent.
  done,  // The terminal is already where the request would take it.
  refuse,
};
struct route {
  way fresh;    // Straight from the application.
  way resumed;  // After it has waited: for the login, a step, a busy or sleeping terminal, a recovery.
};

enum class when_busy { retry, fail, fail_in_dialog_mode };

// What depends on a request's arguments and not only on its kind.
struct request_terms {
  requirement needs;
  bool needs_commit = false;
  bool changes_amount = false;
};

using message_builder = zarml_message (*)(const terminal_data&, const request_arguments&);

struct request_kind_row {
  const route& route_in(hub where) const { return routes[static_cast<size_t>(where)]; }

  ko_c_request_kind kind;
  const char* name;  // Of its event.
  std::array<route, 3> routes;
  requirement needs;
  message_builder build;
  answer_reader read;  // Null when the answer carries nothing.

  struct {
    const state& (*waits_in)() = sms_zm_request_wait;
    std::optional<hub> leads_to;  // After a success; else back to the hub that sent it.
    std::optional<hub> home;      // Where every answer leads, whichever hub sent it.
    when_busy busy = when_busy::retry;
    std::optional<std::chrono::seconds> time_limit;
    bool booked = false;           // Its answer always tells of money that has moved for good.
    bool built_when_sent = false;  // Its message depends on what the login brings or on properties set until then.
    int32_t disabled_without = 0;  // A guide whose lack is a completion with ko_c_rc_api_disabled_feature.
    // Asked before `read`. An answer that fails here ends the request as a lost connection, not as an invalid answer.
    void (*check_form)(const s_p_xml_node&) = nullptr;
    request_terms (*terms)(const terminal_data&, const request_arguments&) = nullptr;
  } special;
};

// Fails with ko_c_rc_api_function_disallowed for a kind that no terminal carries out.
const request_kind_row& find_request_kind(ko_c_request_kind kind);

struct command_row {
  const char* name;  // Of its event.
  requirement needs;
  message_builder build;
  bool during_request;  // Whether it may be given while a request runs.
  // Whether the caller learns that it was not sent, because money depends on it. Else only the log does.
  bool must_go_out = false;
};

const command_row& find_command(command_kind kind);

}  // namespace kolt
