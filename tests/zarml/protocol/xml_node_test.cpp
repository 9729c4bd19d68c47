/*
 * Pins down how XML node trees are written, read, refused and logged. Most tests pass a document
 * through the reader and compare the tree, the rewritten text or the result code. The others look
 * at side effects: the parser's error reporting, the stack that deep nesting uses, and the log
 * record.
 */
#include "zarml/protocol/xml_node.h"

#include <gmock/gmock.h>
#include <mxml.h>
#include <pthread.h>

#include "core/logger.h"
#include "support/api.h"

namespace kolt::testing {
namespace {

const std::string declaration = R"(<?xml version="1.0" encoding="utf-8"?>)";

// Writes the tree out again as well, so a failure in either direction ends up in the result code.
int32_t result_of_parsing(std::string_view document) {
  return attempt([&] { p_xml_node_to_string(p_xml_node_create_string(document)); });
}

// Depth 2 gives <a><a></a></a>, which is seven characters for each level.
std::string nested(int depth) {
  std::string document;
  for (int level = 0; level < depth; ++level) document += "<a>";
  for (int level = 0; level < depth; ++level) document += "</a>";
  return document;
}

// Setting B again replaces its value but keeps its place before A. The value of 200 characters
// would reveal any wrapping of long lines.
TEST(xml_node, writes_one_compact_line) {
  const std::string long_value(200, 'x');
  s_p_xml_node root{"z:Root", "not written beside children"};
  root.set_attribute("B", "replaced");
  root.set_attribute("A", long_value);
  root.set_attribute("B", "<\"&'>");
  root.add_child("z:Empty");
  root.add_child("z:Text").text = " a < b & \"ü\" > c ";

  EXPECT_EQ(p_xml_node_to_string(root), declaration + R"(<z:Root B="&lt;&quot;&amp;'&gt;" A=")" + long_value +
                                            R"("><z:Empty /><z:Text> a &lt; b &amp; &quot;ü&quot; &gt; c </z:Text>)"
                                            "</z:Root>\n");
}

TEST(xml_node, finds_the_root_and_all_of_its_text) {
  // Each byte that is not part of valid UTF-8 becomes one U+FFFD, so the two bytes E2 82 give two
  // of them. Control characters that XML forbids are replaced too, whether they come raw or as a
  // reference. References are decoded once, so &amp;#12; ends as the text &#12;, and not at all
  // inside CDATA.
  const std::pair<std::string, std::string> cases[] = {
      {"<a/>", ""},
      {"<?xml version='1.0'?>\n<a> x\n&amp;&#228; </a>\n", " x\n&ä "},
      {" <?xml version='1.0'?><a>x</a>", "x"},
      {"\uFEFF<?xml version='1.0'?><a>x</a>", "x"},
      {"<!-- <b/> --><?p q?><!DOCTYPE a><a>x<!-- y --><?p q?>z</a>", "xz"},
      {"<a>x<![CDATA[<b>&amp;]]y]]>z</a>", "x<b>&amp;]]yz"},
      {"<a>é€😀\U0010FFFF</a>", "é€😀\U0010FFFF"},
      {"<a>M\xFCller \xE9</a>", "M\uFFFDller \uFFFD"},
      {"<a>x\f\ty</a>", "x\uFFFD\ty"},
      {"<a b='&#1;'>x&#12;&#x0c;&#0;&#9;&#x20;&amp;#12;</a>", "x\uFFFD\uFFFD\uFFFD\t &#12;"},
      {"<a>&#xD800;&#x110000;&#99999999999999999999;&#x10FFFF;</a>", "\uFFFD\uFFFD\uFFFD\U0010FFFF"},
      {"<a><![CDATA[\f&#12;]]>&#12;</a>", "\uFFFD&#12;\uFFFD"},
      {"<a>\xFF\xFEx</a>", "\uFFFD\uFFFDx"},                                // would switch Mini-XML to UTF-16
      {"<a>\xE2\x82</a>", "\uFFFD\uFFFD"},                                  // cut short
      {"<a>\xC0\xBC \xE0\x80\xBC</a>", "\uFFFD\uFFFD \uFFFD\uFFFD\uFFFD"},  // overlong
      {"<a>\xED\xA0\x80</a>", "\uFFFD\uFFFD\uFFFD"},                        // a surrogate
  };
  for (const auto& [document, expected] : cases) {
    const s_p_xml_node root = p_xml_node_create_string(document);
    EXPECT_EQ(root.name, "a") << document;
    EXPECT_EQ(root.text, expected) << document;
    // Comments, processing instructions and CDATA sections must leave no child nodes behind.
    EXPECT_TRUE(root.children.empty()) << document;
  }
}

TEST(xml_node, refuses_what_is_no_document) {
  for (const char* document : {"", "text", "<?xml version='1.0'?>", "<!-- only -->", "<a>", "<a><b/>", "<a></b>",
                               "<a x='1'", "<a x/>", "<a>&unknown;</a>"}) {
    EXPECT_EQ(result_of_parsing(document), ko_c_rc_invalid_argument) << document;
  }
}

TEST(xml_node, leaves_the_parser_to_the_application_as_it_was) {
  // Reading a document first gives the library the chance to change the parser's error handling.
  // The direct call to Mini-XML below must still print its complaint, which it would not do if a
  // silencing handler had stayed in place.
  p_xml_node_create_string("<a/>");
  ::testing::internal::CaptureStderr();
  EXPECT_EQ(mxmlLoadString(nullptr, "<a></b>", MXML_OPAQUE_CALLBACK), nullptr);
  EXPECT_NE(::testing::internal::GetCapturedStderr(), "");
}

// Runs on a thread of its own with a stack of 256 KiB, where recursion over 50,000 levels would be
// likely to crash the whole test program instead of failing one check.
TEST(xml_node, refuses_deep_nesting_without_exhausting_a_small_stack) {
  const auto parse = [](void*) -> void* {
    EXPECT_OK(result_of_parsing(nested(max_xml_depth)));
    EXPECT_REFUSED(result_of_parsing(nested(max_xml_depth + 1)));
    EXPECT_REFUSED(result_of_parsing(nested(50'000)));
    // An opening tag has three characters, so the first 150,000 are exactly the 50,000 opening
    // tags.
    EXPECT_REFUSED(result_of_parsing(nested(50'000).substr(0, 150'000)));  // never closed
    return nullptr;
  };
  pthread_attr_t attributes;
  pthread_attr_init(&attributes);
  pthread_attr_setstacksize(&attributes, 256 * 1024);
  pthread_t thread;
  ASSERT_EQ(pthread_create(&thread, &attributes, parse, nullptr), 0);
  pthread_join(thread, nullptr);
  pthread_attr_destroy(&attributes);
}

// Values are masked by attribute name, by element name and, for receipt items, by their type. The
// printable card number, the track number and the amount have to come through unchanged, so
// masking everything would fail as well.
TEST(xml_node, logs_no_card_data) {
  const auto document_with = [](const char* secret) {
    return fmt::format(
        R"(<a Cvc2="{0}" AppExpirationDate="{0}" TokenPan="{0}"><b Cardholder="{0}" AccountNumber="{0}">)"
        R"(<c CardNumber="{0}" CardExpiryDate="{0}" CardNumberPrintable="XX11">)"
        R"(<zarml:CardTrackData TrackNum="2">{0}</zarml:CardTrackData></c></b>)"
        R"(<zarml:ReceiptItem ReceiptItemType="CardExpiryDate">{0}</zarml:ReceiptItem>)"
        R"(<zarml:ReceiptItem ReceiptItemType="Amount">1250</zarml:ReceiptItem>)"
        "<zarml:InputValue>{0}</zarml:InputValue><zarml:CardCommand>{0}</zarml:CardCommand>"
        "<zarml:CardResponse>{0}</zarml:CardResponse></a>",
        secret);
  };
  log_capture log;

  p_xml_node_log(g_logger, p_xml_node_create_string(document_with("1")));

  const auto records = log.take();
  ASSERT_EQ(records.size(), 1u);
  EXPECT_EQ(records[0].level, ko_c_ll_fine);
  // The record names the file of the caller, not the one that implements the logging.
  EXPECT_THAT(records[0].file, ::testing::HasSubstr("xml_node_test"));
  EXPECT_EQ(records[0].message, declaration + document_with("****") + "\n");
}

}  // namespace
}  // namespace kolt::testing
