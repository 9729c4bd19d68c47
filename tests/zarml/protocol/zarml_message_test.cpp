/*
 * Checks the translation between XML documents and typed message records in both directions. Many
 * tests send a document through the echo, which reads it into a record and writes it out again, so
 * the text that returns shows what was kept, corrected or dropped. Others read into a chosen
 * record type, classify only the envelope, or build a message and number it. The small builders at
 * the top produce text in exactly the form that the writer uses, which makes plain string
 * comparison possible.
 */
#include <filesystem>
#include <fstream>

#include "support/api.h"
#include "zarml/echo/echo.h"
#include "zarml/protocol/all_messages.h"
#include "zarml/protocol/record_codec.h"

namespace kolt::testing {
namespace {

const std::filesystem::path corpus = ZARML_CORPUS;

// The line feed is dropped, and a file that cannot be opened gives an empty string.
std::string first_line(const std::filesystem::path& file) {
  std::string line;
  std::getline(std::ifstream(file), line);
  return line;
}

// A document as the library writes it, but for the last line feed.
std::string document(const std::string& root, const std::string& attributes, const std::string& body = "") {
  // An empty body gives the short form with a space before the slash, because the comparisons are
  // byte for byte.
  return R"(<?xml version="1.0" encoding="utf-8"?><zarml:)" + root + R"( xmlns:zarml="urn:example:zarml" )" +
         attributes + (body.empty() ? " />" : ">" + body + "</zarml:" + root + ">");
}

std::string purchase_response(const std::string& body) {
  return document("Response", R"(FunctionGroup="FinTransaction" Function="Purchase")", body);
}

// The caller picks the record type, and the function named in the document does not have to match
// it.
template <class Message>
Message read(std::string_view text) {
  return from_xml<Message>(p_xml_node_create_string(text));
}

TEST(zarml_records, the_sample_documents_come_back_byte_for_byte) {
  // Without this check an empty directory would pass, as the loop would compare nothing.
  ASSERT_FALSE(std::filesystem::is_empty(corpus));
  for (const auto& file : std::filesystem::directory_iterator(corpus)) {
    EXPECT_EQ(echo(first_line(file)), first_line(file)) << file;
  }
}

TEST(zarml_records, fields_hold_decoded_values) {
  const auto answer = read<p_zm_response_purchase>(first_line(corpus / "purchase_response.xml"));

  EXPECT_EQ(answer.header.time_stamp, (ko_timedate_values{2023, 5, 26, 14, 30, 5}));
  EXPECT_EQ(answer.amount_saldo.value().value, -150);
  EXPECT_FALSE(answer.customer_data);
  const p_zm_card_data& card = answer.card_data.value();
  // The length is given because the first byte is zero; without it the expected string would end
  // there and be empty.
  EXPECT_EQ(card.asrpd, std::string("\x00\x01\x0A\x1B", 4));
  EXPECT_EQ(card.card_expiry_date.value().year, 2027);
  EXPECT_EQ(card.card_expiry_date.value().month, 5);
  const p_zm_transaction_information& information = answer.transaction_information.value();
  // Compares an optional with false, so a flag that is absent fails here too.
  EXPECT_EQ(information.dvq_used_flag, false);
  EXPECT_TRUE(information.signature_information.value().value.value().starts_with("\x89PNG"));
}

TEST(zarml_records, reading_is_lenient) {
  // Each pair holds what is received and what is written after reading it. Numbers are read as far
  // as their digits go: 12.50 becomes 12, and an exponent of x becomes 0. The time stamp keeps its
  // clock time of 10:15 and loses its offset. An expiry date that does not parse, such as 6/25, is
  // left out while the rest of the card data stays.
  const std::pair<std::string, std::string> cases[] = {
      // What no field names is dropped, and the rest is put in order.
      {R"(<zarml:Disclaimer>d</zarml:Disclaimer><zarml:New/><Amount>1</Amount>)"
       R"(<zarml:Amount Exponent="2" New="x" Currency="CHF">5</zarml:Amount>)",
       R"(<zarml:Amount Currency="CHF" Exponent="2">5</zarml:Amount><zarml:Disclaimer>d</zarml:Disclaimer>)"},
      // A single field takes the first of its name, a list takes all.
      {"<zarml:Amount>1</zarml:Amount><zarml:Amount>2</zarml:Amount>", "<zarml:Amount>1</zarml:Amount>"},
      {R"(<zarml:Basket><zarml:Item ItemId="b"/><zarml:LoyaltyAuthResult/><zarml:Item ItemId="a"/></zarml:Basket>)",
       R"(<zarml:Basket><zarml:Item ItemId="b" /><zarml:Item ItemId="a" />)"
       R"(<zarml:LoyaltyAuthResult>0</zarml:LoyaltyAuthResult></zarml:Basket>)"},
      {R"(<zarml:Amount Exponent="x"> 12.50</zarml:Amount>)", R"(<zarml:Amount Exponent="0">12</zarml:Amount>)"},
      {R"(<zarml:TransactionInformation DVQUsedFlag="true" TimeStamp="20230626T101500+02:00"/>)",
       R"(<zarml:TransactionInformation TimeStamp="20230626T101500+0000" DVQUsedFlag="0" />)"},
      {R"(<zarml:CardData Asrpd="0a1B" CardExpiryDate="6/25"/>)", R"(<zarml:CardData Asrpd="0A1B" />)"},
      {R"(<zarml:CardData CardExpiryDate="06"/>)", "<zarml:CardData />"},
      {R"(<zarml:CardData CardExpiryDate=""/>)", "<zarml:CardData />"},
      {"<zarml:CardData BrandName=\"Caf\xE9\"/>", "<zarml:CardData BrandName=\"Caf\uFFFD\" />"},
  };
  for (const auto& [received, written] : cases) {
    EXPECT_EQ(echo(purchase_response(received)), purchase_response(written));
  }
}

TEST(zarml_records, a_malformed_date_or_hex_text_fails_the_whole_message) {
  // Puts one child into a log provider, to reach dates that are held as elements rather than
  // attributes. An empty element counts as malformed there.
  const auto log_provider_with = [](const std::string& child) {
    return document("Response", R"(FunctionGroup="Status" Function="FeatureRequest")",
                    "<zarml:LogProviders><zarml:LogProvider>" + child + "</zarml:LogProvider></zarml:LogProviders>");
  };
  for (const std::string& received : {
           purchase_response(R"(<zarml:CardData Asrpd="0G"/>)"),
           purchase_response(R"(<zarml:TransactionInformation TimeStamp="2023-06-26T10:15:00"/>)"),
           log_provider_with("<zarml:TraceStart/>"),
           log_provider_with("<zarml:TraceEnd/>"),
           // The one response that has no time stamp of its own.
           document("Response", R"(FunctionGroup="NonFinTransaction" Function="ClientIdentification" TimeStamp="x")"),
       }) {
    // The echo must report an error instead of a document with the bad field left out, unlike the
    // expiry dates in the lenient cases.
    EXPECT_EQ(echo(received), "error 139") << received;
  }
}

TEST(zarml_records, an_amount_without_a_value_cannot_be_written) {
  p_zm_request_purchase request;
  // The amount exists but its value was never set. The refusal comes from building the message,
  // before anything asks for its text.
  request.amount.emplace().currency = "CHF";
  EXPECT_REFUSED(attempt([&] { zarml_message{request}; }));
}

// Digits followed by other characters still count, so 705x is 705. Text that would yield zero that
// way, such as 0x2C1 or 0.5, gives no code at all, since a damaged code must not pass for 0.
TEST(zarml_records, an_unreadable_result_code_is_not_success) {
  const std::pair<std::string, std::optional<int64_t>> cases[] = {
      {"0", 0}, {"000", 0}, {"705", 705}, {"705x", 705}, {"", {}}, {"abc", {}}, {"0x2C1", {}}, {"-", {}}, {"0.5", {}}};
  for (const auto& [wire, expected] : cases) {
    // The same attribute goes on the root and on the nested original response, so three readers
    // are held to one rule: the envelope, the message header and the nested record.
    const std::string attribute = "ResultCode=\"" + wire + '"';
    const s_p_xml_node root = p_xml_node_create_string(
        document("Response", attribute, "<zarml:OriginalTransactionResponse " + attribute + "/>"));
    const auto answer = from_xml<p_zm_response_transaction_info_request>(root);

    for (const std::optional<int64_t>& code :
         std::initializer_list<std::optional<int64_t>>{classify(root).result_code, answer.header.result_code,
                                                       answer.original_transaction_response.value().result_code}) {
      EXPECT_EQ(code, expected) << attribute;
    }
  }
}

TEST(zarml_records, the_error_response_reads_an_answer_of_any_function) {
  // The function Future belongs to no known message, yet the header and its code are readable. The
  // first error message wins although it is empty, so the text second is not used.
  const auto answer =
      read<p_zm_response_error>(document("Response", R"(FunctionGroup="Admin" Function="Future" ResultCode="707")",
                                         R"(<zarml:ErrorMessage/><zarml:ErrorMessage>second</zarml:ErrorMessage>)"));

  EXPECT_EQ(answer.header.function, "Future");
  EXPECT_EQ(answer.header.result_code, 707);
  EXPECT_EQ(answer.error_message, "");
}

// No message holds these two, so nothing else would ever take them through the reader and the writer.
TEST(zarml_records, elements_outside_any_message_can_be_read_and_written) {
  // Reads an element with the single attribute Aid into the record, writes the record to a fresh
  // node and counts the attributes there. A record with a field for Aid gives 1, and one without
  // gives 0.
  const auto attributes_kept_by = [](auto record) {
    s_p_xml_node written;
    record_reader{p_xml_node_create_string(R"(<a Aid="A0"/>)")}.read(record);
    record_writer{written}.write(record);
    return written.attributes.size();
  };
  EXPECT_EQ(attributes_kept_by(p_zm_original_trx_information{}), 1u);
  EXPECT_EQ(attributes_kept_by(p_zm_log_options{}), 0u);
}

TEST(zarml_envelope, tells_what_a_document_is) {
  // Ties the fields into a tuple of references so that two envelopes compare in one step. The
  // references stay valid because the envelopes live until the end of the comparison.
  const auto facts = [](const zarml_envelope& e) {
    return std::tie(e.root, e.function_group, e.function, e.sequence_number, e.result_code, e.repeat);
  };
  const std::string attributes =
      R"(FunctionGroup="FinTransaction" Function="Commit" SequenceNumber="17a" ResultCode="707" Repeat="2")";
  const zm_group group = zm_group_fin_transaction;
  // The same attributes mean different things under each root: a request drops the result code,
  // and a notification drops the sequence number and the repeat count. The sequence number 17a is
  // read as 17. Names are matched exactly, so commit in lower case is no function, and a root
  // without the prefix leaves everything unset.
  const std::pair<std::string, zarml_envelope> cases[] = {
      {document("Response", attributes), {zarml_root::response, group, zm_function_commit, 17, 707, 2}},
      {document("Request", attributes), {zarml_root::request, group, zm_function_commit, 17, {}, 2}},
      {document("Notification", attributes), {zarml_root::notification, group, zm_function_commit, {}, 707}},
      {document("Response", R"(Function="commit")"), {zarml_root::response}},
      {"<Response " + attributes + "/>", {}},
  };
  for (const auto& [received, expected] : cases) {
    EXPECT_EQ(facts(classify(p_xml_node_create_string(received))), facts(expected)) << received;
  }
}

// Once built, the message is numbered through the general type alone, without naming the request
// it was made from.
TEST(zarml_message, is_numbered_at_each_send_without_its_type) {
  zarml_message message = p_zm_request_commit{.amount = {p_zm_amount{{1250}, {"CHF"}, {2}}}};
  EXPECT_EQ(message.function_group(), zm_group_fin_transaction);
  EXPECT_EQ(message.function(), zm_function_commit);
  EXPECT_EQ(message.sequence_number(), std::nullopt);

  // Zero is a real sequence number and has to be written, not taken for a missing one.
  message.set_sequence_number(0);
  message.set_repeat(1);
  // Setting the count again replaces it, so the text holds a single Repeat of 2.
  message.set_repeat(message.repeat().value() + 1);

  EXPECT_EQ(message.to_string(),
            document("Request", R"(FunctionGroup="FinTransaction" Function="Commit" SequenceNumber="0" Repeat="2")",
                     R"(<zarml:Amount Currency="CHF" Exponent="2">1250</zarml:Amount>)") +
                '\n');
  // A keep-alive notification has no place for a sequence number, so setting one is refused rather
  // than ignored.
  EXPECT_REFUSED(attempt([] { zarml_message(p_zm_notification_keep_alive{}).set_sequence_number(1); }));
}

TEST(zarml_echo, needs_root_group_and_function_to_agree) {
  // The first has a function that belongs to a notification, the second a function under the wrong
  // group, and the third names neither group nor function.
  for (const std::string& received : {document("Request", R"(FunctionGroup="Status" Function="KeepAlive")"),
                                      document("Request", R"(FunctionGroup="Admin" Function="Purchase")"),
                                      document("Request", R"(SequenceNumber="1")")}) {
    EXPECT_EQ(echo(received), "unknown") << received;
  }
}

}  // namespace
}  // namespace kolt::testing
