/*
 * Renders layouts straight from facts, without a terminal, and compares the text. The field and
 * line tests build a layout of a single line through printed(), and text_of() cuts one element out
 * of such a row, so that fields can be checked apart from the rules that drop a line. The tests of
 * the predefined layouts share one card payment, to which whole_receipt() adds the items a case
 * needs before it renders the recipient's part.
 */
#include <gtest/gtest.h>

#include "receipt/predefined.h"
#include "receipt/renderer.h"

namespace kolt::receipt {
namespace {

using items = std::vector<item>;

// What a layout of this one line prints; at width 0, unless the facts give another.
std::string printed(const std::vector<element>& elements, const facts& receipt,
                    ko_c_receipt_condition condition = ko_c_when_always) {
  // It becomes the cardholder's part of the definition, which is why the cardholder's lines are
  // rendered below.
  const line only[] = {crf_line_if(condition, elements)};
  const layout design(crf_definition(only, {}, {}, "NA"));
  return render(design, design.cardholder_lines(), receipt);
}

// The text of an element, also where it would not bring its line onto the receipt.
std::string text_of(const element& part, const facts& receipt) {
  // The user id has a value in any facts, so it brings the line onto the receipt even when the
  // element has no data.
  const std::string row = printed({crf_field(ko_c_field_user_id), part}, receipt);
  // Cuts off the user id, one digit here, and the line break. For "10.50" the row has 7
  // characters, and the 5 from position 1 remain. Facts with a longer user id or a width would not
  // work with this.
  return row.substr(1, row.size() - 2);
}

TEST(receipt_fields, amounts_get_their_decimal_point) {
  // The sign and leading zeros are worked out before the point is set: "+0007" with two decimals
  // becomes 0.07, and "-0" loses its sign. The amount of twenty nines is beyond 64 bits, so the
  // digits cannot go through an integer. What cannot be formatted prints an error text in its
  // place, while an empty amount counts as not available.
  const struct {
    std::string_view amount, currency, exponent, expected;
  } cases[] = {
      {"1050", "CHF", "", "10.50"},
      {"1050", "JPY", "", "1050"},
      {"1050", "???", "3", "1.050"},
      {"1050", "", "", "1050"},
      {"10,5", "CHF", "", "10,5"},
      {"+0007", "", "2", "0.07"},
      {"-5", "", "2", "-0.05"},
      {"-0", "", "0", "0"},
      {"1", "", "18", "0.000000000000000001"},
      {"99999999999999999999", "", "2", "999999999999999999.99"},
      {"", "CHF", "", "NA"},
      {"1050", "CHF", "19", "(fmterr:exp)"},
      {"1050", "CHF", "-1", "(fmterr:exp)"},
      {"10.50", "CHF", "2x", "(fmterr:exp)"},
      {"1050", "chf", "", "(fmterr:currency)"},
      {"10a0", "CHF", "", "(fmterr:amount)"},
      {"-", "CHF", "", "(fmterr:amount)"},
  };
  for (const auto& each : cases) {
    // The items are there even when their text is empty, so an empty currency or exponent has to
    // count as none.
    const items given = {
        {ko_c_rit_amount, each.amount}, {ko_c_rit_currency, each.currency}, {ko_c_rit_exponent, each.exponent}};
    EXPECT_EQ(text_of(crf_field(ko_c_field_amount), {.items = given}), each.expected) << each.amount;
  }
}

// When an item occurs twice, the AID takes the first, the amount and the date the last. The tender
// name goes before the brand name in whatever order they come.
TEST(receipt_fields, choose_and_shape_their_item) {
  const struct {
    ko_c_receipt_field field;
    facts receipt;
    std::string_view expected;
  } cases[] = {
      {ko_c_field_aid, {.items = {{ko_c_rit_aid, "first"}, {ko_c_rit_aid, "last"}}}, "first"},
      {ko_c_field_amount, {.items = {{ko_c_rit_amount, "1"}, {ko_c_rit_amount, "2"}}}, "2"},
      {ko_c_field_date,
       {.items = {{ko_c_rit_time_stamp_date, "1"}, {ko_c_rit_time_stamp_date, "20240229"}}},
       "29.02.2024"},
      {ko_c_field_date, {.items = {{ko_c_rit_time_stamp_date, "2024-02-29"}}}, "2024-02-29"},
      {ko_c_field_time, {.items = {{ko_c_rit_time_stamp_time, "1305"}}}, "1305"},
      {ko_c_field_key_pan_receipt_index, {.items = {{ko_c_rit_key_pan_receipt_index, "12"}}}, "12"},
      {ko_c_field_tender_or_brand_name, {.items = {{ko_c_rit_brand_name, "B"}, {ko_c_rit_tender_name, "T"}}}, "T"},
      {ko_c_field_reversal_sequence, {ko_c_rt_reversal, {{ko_c_rit_original_trans_seq, "41"}}}, "?41"},
      {ko_c_field_reversal_sequence, {ko_c_rt_reversal}, ""},
      {ko_c_field_pos_id, {}, "NA"},
      {ko_c_field_transaction_type, {ko_c_rt_credit}, "Credit"},
      {ko_c_field_transaction_type, {ko_c_rt_unload + 1}, "??"},
      {ko_c_field_header, {}, ""},
      {ko_c_field_text, {}, "NA"},
  };
  for (const auto& each : cases) EXPECT_EQ(text_of(crf_field(each.field), each.receipt), each.expected) << each.field;
}

TEST(receipt_fields, labels_fill_their_format) {
  // The doubled percent sign becomes a single one, and the s behind it is plain text, not a second
  // place for the label.
  EXPECT_EQ(text_of(crf_translated_text(ko_c_label_surcharge_amount, "<%s> 2%%s"), {}), "<Surcharge> 2%s");
  // A label past the last one replaces the whole text, the brackets around it too.
  EXPECT_EQ(text_of({.text = "<%s>", .label = ko_c_label_markup_dcc + 1}, {}), "??");
}

// Relies on both enumerations running without gaps from the first to the last name used here. A
// value added behind the last one is not covered until the bound is moved.
TEST(receipt_fields, every_label_and_receipt_type_has_a_translation) {
  for (uint32_t label = ko_c_label_credit; label <= ko_c_label_markup_dcc; ++label) {
    EXPECT_NE(text_of({.text = "%s", .label = label}, {}), "??") << label;
  }
  for (uint32_t type = ko_c_rt_activate_card; type <= ko_c_rt_unload; ++type) {
    EXPECT_NE(text_of(crf_field(ko_c_field_transaction_type), {type}), "??") << type;
  }
}

// Even under ko_c_when_always a line that has fields is dropped if none of them has data; text
// beside them does not save it. Once one field has data the line is printed, and the others show
// as "NA". An amount that cannot be formatted does not count as data.
TEST(receipt_lines, are_printed_when_their_data_and_condition_allow) {
  // The conditions on fields are stricter: a line of text alone meets neither of them, and
  // ko_c_when_all_fields fails on a single field without data. A tender or brand name counts as
  // present when either item is there.
  const element text = crf_text("x"), aid = crf_field(ko_c_field_aid), auth_code = crf_field(ko_c_field_auth_code);
  // The authorization code is there but empty, which counts as no data.
  const items only_aid = {{ko_c_rit_aid, "A0"}, {ko_c_rit_auth_code, ""}};
  // For the signature, in contrast, an empty item is enough to ask for one; a first item of "0" is
  // not, even with a "1" behind it.
  const items signature = {{ko_c_rit_signature_line, ""}};
  // An element meant for another receipt type is skipped and not counted as missing, so the text
  // beside it still prints. Unknown fields and alignments are skipped likewise.
  const struct {
    ko_c_receipt_condition condition;
    std::vector<element> elements;
    facts receipt;
    std::string_view expected;
  } cases[] = {
      {ko_c_when_always, {text, auth_code}, {.items = only_aid}, ""},
      {ko_c_when_always, {aid, auth_code}, {.items = only_aid}, "A0NA\n"},
      {ko_c_when_always,
       {crf_field(ko_c_field_amount)},
       {.items = {{ko_c_rit_amount, "x"}, {ko_c_rit_exponent, "2"}}},
       ""},
      {ko_c_when_always, {text, crf_field(ko_c_field_aid, ko_c_align_left, ko_c_rt_credit)}, {ko_c_rt_purchase}, "x\n"},
      {ko_c_when_always, {text, {.field = ko_c_field_reversal_sequence + 1}, {.alignment = 3, .text = "y"}}, {}, "x\n"},
      {ko_c_when_any_field, {text}, {}, ""},
      {ko_c_when_any_field, {aid, auth_code}, {.items = only_aid}, "A0NA\n"},
      {ko_c_when_all_fields, {text}, {}, ""},
      {ko_c_when_all_fields, {aid, auth_code}, {.items = only_aid}, ""},
      {ko_c_when_all_fields,
       {crf_field(ko_c_field_tender_or_brand_name)},
       {.items = {{ko_c_rit_brand_name, "B"}}},
       "B\n"},
      {ko_c_when_signature, {text}, {.items = signature}, "x\n"},
      {ko_c_when_signature, {text}, {.items = {{ko_c_rit_signature_line, "0"}, {ko_c_rit_signature_line, "1"}}}, ""},
      {ko_c_when_signature, {text}, {.items = signature, .flags = ko_c_pflag_suppress_signature}, ""},
      {ko_c_when_ecr_info, {text}, {.flags = ko_c_pflag_suppress_ecr_info}, ""},
      {ko_c_when_eft_info, {text}, {.flags = ko_c_pflag_suppress_eft_info}, ""},
      {ko_c_when_header, {text}, {.flags = ko_c_pflag_suppress_header}, ""},
      {ko_c_when_footer, {text}, {.flags = ko_c_pflag_suppress_footer}, ""},
      {ko_c_when_reversal, {text}, {ko_c_rt_reversal}, "x\n"},
  };
  for (const auto& each : cases) {
    // The position in the table names the case, as many of them share their elements; it can be
    // computed because the loop variable refers into the array.
    EXPECT_EQ(printed(each.elements, each.receipt, each.condition), each.expected) << "case " << &each - cases;
  }
}

TEST(receipt_lines, line_breaks_continue_each_part_on_the_next_row) {
  // The flag takes away the header that would be printed above the lines; a line that names the
  // header field prints it all the same. The empty header row keeps its place, so "c" stands
  // beside "3", and the line break at the end of the text makes no fourth row.
  const facts receipt{.width = 5, .flags = ko_c_pflag_suppress_header, .header = {"a", "", "c"}};
  EXPECT_EQ(printed({crf_field(ko_c_field_header), crf_text("1\n2\n3\n", ko_c_align_right)}, receipt),
            "a   1\n    2\nc   3\n");
}

// The card number comes in two forms, and a receipt shows the one for its recipient: XXXX1234 for
// the cardholder, 4000XX1234 for the merchant.
const items card_payment = {
    {ko_c_rit_ecr_seq_counter, "5"},
    {ko_c_rit_brand_name, "Bluecard"},
    {ko_c_rit_card_product_type, "Prepaid"},
    {ko_c_rit_card_number_printable_cardholder, "XXXX1234"},
    {ko_c_rit_card_number_printable_merchant, "4000XX1234"},
    {ko_c_rit_card_number_enc, "C0FFEE"},
    {ko_c_rit_key_pan_receipt_index, "7"},
    {ko_c_rit_pos_entry_mode, "ICC"},
    {ko_c_rit_card_expiry_date, "12/29"},
    {ko_c_rit_time_stamp_date, "20240229"},
    {ko_c_rit_time_stamp_time, "130559"},
    {ko_c_rit_trm_id, "30001"},
    {ko_c_rit_act_id, "8"},
    {ko_c_rit_aid, "A0001"},
    {ko_c_rit_trx_seq_cnt, "42"},
    {ko_c_rit_original_trans_seq, "41"},
    {ko_c_rit_trx_ref_num, "9042"},
    {ko_c_rit_auth_code, "OK77"},
    {ko_c_rit_acq_id, "2"},
    {ko_c_rit_currency, "CHF"},
    {ko_c_rit_amount, "1250"},
};

// Kept apart from the payment, so that a receipt without conversion has none of these rows. The
// rate of 6 with exponent 3 prints as 0.006, the markup of 35 with exponent 1 as 3.5, and the 2100
// JPY without decimals.
const items converted_currency = {
    {ko_c_rit_currency_dcc, "JPY"},
    {ko_c_rit_amount_dcc, "2100"},
    {ko_c_rit_rate_dcc, "6"},
    {ko_c_rit_rate_exponent_dcc, "3"},
    {ko_c_rit_markup_dcc, "35"},
    {ko_c_rit_markup_exponent_dcc, "1"},
    {ko_c_rit_dcc_disclaimer, "I chose this currency."},
};

// The receipt of the card payment, 32 wide, with a bar to show where each row ends.
std::string whole_receipt(const ko_receipt_definition& definition, ko_c_recipient recipient, ko_c_receipt_type type,
                          items more = {}) {
  // The added items go in front. Should one repeat an item of the payment, a field that takes the
  // first would show the added one, and the amount would still be the payment's.
  more.insert(more.end(), card_payment.begin(), card_payment.end());
  // The header has letters of two bytes, so its row comes out 32 wide only if characters are
  // counted and not bytes.
  const facts receipt{
      .type = type, .items = more, .width = 32, .user_id = 3, .pos_id = "Till1", .header = {"Café Zürich"}};
  const layout design(definition);
  // The raw strings compared with this begin on the line after their opening bracket, hence the
  // line break in front.
  std::string shown = "\n";
  for (const char c :
       render(design, recipient == ko_c_rcp_merchant ? design.merchant_lines() : design.cardholder_lines(), receipt)) {
    // The bar goes before the line break, which makes blanks at the end of a row visible in the
    // comparison.
    shown += c == '\n' ? "|\n" : std::string(1, c);
  }
  return shown;
}

TEST(predefined_layouts, normal) {
  // Surcharge, installments, disclaimer and balance are added to the conversion so that their
  // optional blocks appear, each in its place. No signature item is given, and so there is no
  // signature block. The row of the exchange rate fills the 32 columns exactly.
  items more = converted_currency;
  more.insert(more.end(), {{ko_c_rit_surcharge_amount, "50"},
                           {ko_c_rit_number_of_installments, "6"},
                           {ko_c_rit_disclaimer, "Thank you"},
                           {ko_c_rit_amount_saldo, "8750"}});
  EXPECT_EQ(whole_receipt(normal_definition, ko_c_rcp_cardholder, ko_c_rt_purchase, more), R"(
Café Zürich                     |
                                |
   *** Cardholder Receipt ***   |
                                |
Attendant:                     3|
ECR-Id:                    Till1|
ECR Seq-Cnt:                   5|
                                |
Debit                   Bluecard|
Prepaid                         |
XXXX1234                        |
                                |
29.02.2024              13:05:59|
Trm-Id:                    30001|
Act-Id:                        8|
AID:                       A0001|
Trx. Seq-Cnt:                 42|
Trx. Ref-No:                9042|
Auth. Code:                 OK77|
Acq-Id:                        2|
                                |
Surcharge CHF               0.50|
Total-EFT CHF              12.50|
                                |
Transaction Amount:             |
JPY                         2100|
--------------------------------|
Local Currency:            12.50|
Exchange Rate: JPY 1 = CHF 0.006|
                                |
     I chose this currency.     |
                                |
Installment Payment             |
                                |
No. of Installments:           6|
                                |
                                |
           Thank you            |
                                |
Balance CHF                87.50|
)");
}

TEST(predefined_layouts, compact) {
  // The signature item brings in the dashed line and the word below it. As this is the merchant's
  // copy, the encrypted card number is printed too.
  EXPECT_EQ(whole_receipt(compact_definition, ko_c_rcp_merchant, ko_c_rt_purchase, {{ko_c_rit_signature_line, "1"}}),
            R"(
Café Zürich                     |
                                |
Att/ECR/Seq:           3/Till1/5|
EFT Ref-No:                   42|
                                |
Debit                   Bluecard|
Product: Prepaid                |
4000XX1234 ICC        Exp: 12/29|
                                |
29.02.2024              13:05:59|
Trm/Act-Id:              30001/8|
AID:                       A0001|
Seq/Ref/Auth:       42/9042/OK77|
EPF:                      C0FFEE|
Total-EFT CHF              12.50|
                                |
                                |
--------------------------------|
Signature                       |
                                |
                                |
)");
}

TEST(predefined_layouts, super_compact) {
  // The row that begins with 30001 is one run of text, cut after 32 characters wherever that
  // falls, here behind "2/". Its rest follows on a row that is not filled up, so the bar stands
  // right behind the "#". The key index 7 is printed with two digits, as 07.
  EXPECT_EQ(whole_receipt(super_compact_definition, ko_c_rcp_merchant, ko_c_rt_credit), R"(
Café Zürich                     |
    *** Merchant Receipt ***    |
                                |
3/Till1/5***********************|
                                |
Credit                  Bluecard|
Product: Prepaid                |
4000XX1234                      |
                                |
29.02.2024              13:05:59|
30001/8/A0001*42?NA/9042/OK77/2/|
C0FFEE/07#|
)");
}

TEST(predefined_layouts, ultra_compact) {
  // Here the cut falls inside a value: the first row ends with 30 and the next goes on with 001,
  // together the terminal id 30001. The stars fill whatever lies between "3/Till1/5" and "42",
  // which is 21 of the 32 columns. The original sequence number follows the question mark, as this
  // is a reversal.
  EXPECT_EQ(whole_receipt(ultra_compact_definition, ko_c_rcp_cardholder, ko_c_rt_reversal, converted_currency), R"(
Café Zürich                     |
                                |
3/Till1/5*********************42|
Reversal                Bluecard|
Prepaid                         |
#XXXX1234/29.02.2024/13:05:59/30|
001/8*42?41*9042/OK77/2#|
Total-EFT CHF              12.50|
Exchange Rate: JPY 1 = CHF 0.006|
Transaction Amount              |
Total-EFT JPY               2100|
Markup:                      3.5|
     I chose this currency.     |
                                |
                                |
)");
}

}  // namespace
}  // namespace kolt::receipt
