// The tree that stands between the gateways' JSON documents and their records, and its text form.
#pragma once

#include <boost/json/value.hpp>
#include <string>
#include <string_view>

#include "core/logger.h"

namespace kolt {

using s_p_json_node = boost::json::value;

// Bytes that are not UTF-8, and half a surrogate pair, read as U+FFFD. Fails with ko_c_rc_invalid_argument when the
// text is not JSON or nests deeper than any real answer.
s_p_json_node p_json_node_create_string(std::string_view document);

enum class json_form { compact, pretty };

// "/" is written as "\/".
std::string p_json_node_to_string(const s_p_json_node& root, json_form form = json_form::compact);

// A copy with "****" in place of card data and people's names, whatever their kind. Only that may reach a log.
s_p_json_node p_json_node_masked(const s_p_json_node& root);

// Logs the masked document as a FINE record.
void p_json_node_log(logger& log, const s_p_json_node& root, ko_trace_point at = here());

}  // namespace kolt
