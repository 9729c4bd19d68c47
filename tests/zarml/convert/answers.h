// For tests of what the library makes of the terminal's documents.
#pragma once

#include <gmock/gmock.h>

#include "backend/terminal_data.h"
#include "backend/terminal_settings.h"
#include "data/print_data.h"
#include "support/api.h"
#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/protocol/xml_node.h"

namespace kolt::testing {

inline const std::string refused = "ko_c_rc_invalid_argument";
inline const std::string invalid_answer = "ko_c_rc_api_invalid_answer";

class answer_fixture : public ::testing::Test {
 protected:
  answer_fixture() {
    terminal.settings = make<ko_terminal_settings>();
    terminal.format_receipts = [this](ko_print_data& print_data) { formatted.push_back(print_data.to_string()); };
  }

  // Elements are written without their "zarml:".
  static s_p_xml_node document(const std::string& body, const std::string& attributes = "") {
    s_p_xml_node root = p_xml_node_create_string("<Response " + attributes + ">" + body + "</Response>");
    add_prefix(root);
    return root;
  }

  // The text form of what `read` makes of a document, or the name of the code that it fails with.
  template <class Result>
  std::string outcome(Result (*read)(terminal_data&, const s_p_xml_node&), const std::string& body,
                      const std::string& attributes = "") {
    const s_p_xml_node root = document(body, attributes);
    std::conditional_t<std::is_void_v<Result>, ref<object>, Result> result;
    const int32_t code = attempt([&] {
      if constexpr (std::is_void_v<Result>) {
        read(terminal, root);
      } else {
        result = read(terminal, root);
      }
    });
    return code == ko_c_rc_ok ? to_string(result.base()) : ko_result_code_e2s(code);
  }

  log_capture log;
  terminal_data terminal;
  std::vector<std::string> formatted;  // What the receipt formatter was given.

 private:
  static void add_prefix(s_p_xml_node& node) {
    node.name.insert(0, "zarml:");
    for (s_p_xml_node& child : node.children) add_prefix(child);
  }
};

// Whether a text has the parts of the pattern, in their order; "..." separates them. A pattern without a blank or "="
// names no field, and so stands for the whole text.
MATCHER_P(Shows, pattern, "") {
  const std::string parts = pattern;
  if (parts.find_first_of(" =") == std::string::npos) return arg == parts;
  size_t position = 0;
  for (size_t begin = 0; begin < parts.size();) {
    const std::string part = parts.substr(begin, parts.find("...", begin) - begin);
    position = arg.find(part, position);
    if (position == std::string::npos) {
      *result_listener << "lacks " << part;
      return false;
    }
    position += part.size();
    begin += part.size() + 3;
  }
  return true;
}

}  // namespace kolt::testing
