// Mini-XML copies every name, value and text with strdup, and carries on when that fails.
#include "zarml/protocol/xml_node.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <cstring>

namespace {
constinit thread_local int copies_before_failure = -1;  // Negative: none fails.
}

extern "C" char* strdup(const char* text) noexcept {
  const bool spared = std::strcmp(text, "first") == 0;  // Mini-XML leaks when an element's first attribute has no name.
  if (!spared && copies_before_failure >= 0 && copies_before_failure-- == 0) return nullptr;
  const size_t size = std::strlen(text) + 1;
  return static_cast<char*>(std::memcpy(std::malloc(size), text, size));
}

namespace kolt::testing {
namespace {

TEST(out_of_memory, a_document_is_read_whole_or_not_at_all) {
  constexpr std::string_view document = R"(<a first="1" c="2"><!-- d --><e first="3">4<![CDATA[5]]></e><g/></a>)";
  const std::string whole = p_xml_node_to_string(p_xml_node_create_string(document));

  int refused = 0;
  for (int n = 0; copies_before_failure < 0; ++n) {
    copies_before_failure = n;
    const auto read = [&] { EXPECT_EQ(p_xml_node_to_string(p_xml_node_create_string(document)), whole) << n; };
    if (attempt(read) != ko_c_rc_ok) ++refused;
  }
  copies_before_failure = -1;
  EXPECT_GT(refused, 0);
}

}  // namespace
}  // namespace kolt::testing
