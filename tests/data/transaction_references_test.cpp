/*
 * Checks a compound reference made of three numbers and a free text, joined by colons, and the
 * functions that take single references out of it. The third number tells how the text is to be
 * read. Where the compound reference has nothing to offer, the derived value falls back to the
 * field of its own.
 */
#include "data/transaction_references.h"

#include "support/api.h"

namespace kolt::testing {
namespace {

TEST(transaction_references, a_zarn_reference_reads_and_writes_its_text_form) {
  // The text after the third colon is taken whole, so it may be empty or contain colons itself, as
  // in "a:b".
  for (const char* text : {"0:0:3:T123", "2:12345:1:987", "1:5:1:", "1:5:4:a:b"}) {
    EXPECT_EQ(zarn_transaction_reference::parse(text).to_string(), text);
  }
  // Missing numbers read as 0, and a leading space or plus sign is accepted but not written again.
  // A space or letter after the digits is refused, as the next cases show.
  EXPECT_EQ(zarn_transaction_reference::parse(":: +1:x").to_string(), "0:0:1:x");
  for (const char* text : {"", "3:1:1:x", "1:-5:1:x", "1:5:0:x", "1:5:5:x", "1:5:1", "1 :5:1:x", "1:5x:1:x"}) {
    EXPECT_REFUSED(attempt([&] { zarn_transaction_reference::parse(text); })) << text;
  }
}

TEST(transaction_references, the_application_builds_one_from_an_acquirers_number) {
  const auto data = created(ko_transaction_data_create);
  const auto stored = [&] { return text_of(got(ko_transaction_data_get_zarn_trx_ref_num, data)); };
  // Acquirer numbers from 100000 to 199999 get the leading 1 and the others tried here get 2. Both
  // edges of the range are tested from either side.
  for (const auto& [acq_id, expected] : {std::pair{99999, "2:99999:1:ABC"},
                                         {100000, "1:100000:1:ABC"},
                                         {199999, "1:199999:1:ABC"},
                                         {200000, "2:200000:1:ABC"}}) {
    EXPECT_OK(ko_transaction_data_set_zarn_trx_ref_num_vkd(data, acq_id, string_of("ABC")));
    EXPECT_EQ(stored(), expected);
  }
  EXPECT_REFUSED(ko_transaction_data_set_zarn_trx_ref_num_vkd(data, -1, string_of("ABC")));
  EXPECT_REFUSED(ko_transaction_data_set_zarn_trx_ref_num_vkd(data, 1, nullptr));

  // The text that is about to be replaced may itself be the argument.
  EXPECT_OK(ko_transaction_data_set_zarn_trx_ref_num_vkd(data, 1, got(ko_transaction_data_get_zarn_trx_ref_num, data)));
  // The whole old reference, colons included, has become the text of the new one.
  EXPECT_EQ(stored(), "2:1:1:2:200000:1:ABC");
}

TEST(transaction_references, what_a_zarn_reference_holds_replaces_the_single_references) {
  const auto data = make<ko_transaction_data>();
  // These values differ from anything derived below, so seeing one of them means that the fallback
  // was used.
  data->trans_ref = make<ko_integer>(-1);
  data->trans_seq = make<ko_integer>(-2);
  data->acq_trans_ref = make<ko_string>("own acq");
  data->trm_trans_ref = make<ko_string>("own trm");
  const struct {
    const char* reference;
    int64_t trans_ref, trans_seq;
    const char *acq_trans_ref, *trm_trans_ref;
  } cases[] = {
      {nullptr, -1, -2, "own acq", "own trm"},
      {"2:12345:1:ABC 1", 0, -2, "0100000012345ABC01", "own trm"},
      {"2:7:2:TERM 001 42", -1, 42, "own acq", "00TERM000142"},
      {"2:7:2:TERM", -1, 0, "own acq", "00TERM0"},
      {"2:7:2:TERM00014294967301", -1, 4294967301, "own acq", "00TERM00014294967301"},
      {"2:123456789012:1:77", 77, -2, "own acq", "own trm"},
      {"0:0:3:T123", -1, -2, "own acq", "own trm"},
      {"2:7:4:TERM000100000023456", 456, 23, "0100000000007456", "00TERM000123"},
      {"2:7:4:TERM000123", 0, 23, "0100000000007", "00TERM000123"},
  };
  // With kind 1, "01", the acquirer number padded to 11 digits and the text form the acquirer's
  // reference; a 12-digit number does not fit and falls back. With kind 2, eight characters name
  // the terminal and the rest is the sequence. Kind 4 has both: TERM0001, 00000023 and 456 give
  // sequence 23 and reference 456. Spaces inside become zeros, so "TERM 001" reads as TERM0001.
  // Kind 3 yields nothing.
  for (const auto& expected : cases) {
    data->zarn_trx_ref_num = expected.reference ? make<ko_string>(expected.reference) : nullptr;
    SCOPED_TRACE(to_string(data->zarn_trx_ref_num.get()));
    EXPECT_EQ(zarn_trx_ref_parse_transref(*data), expected.trans_ref);
    EXPECT_EQ(zarn_trx_ref_parse_transseq(*data), expected.trans_seq);
    EXPECT_EQ(zarn_trx_ref_parse_acqtransref(*data), expected.acq_trans_ref);
    EXPECT_EQ(zarn_trx_ref_parse_trmtransref(*data), expected.trm_trans_ref);
  }

  data->zarn_trx_ref_num = make<ko_string>("malformed");
  EXPECT_REFUSED(attempt([&] { zarn_trx_ref_parse_transref(*data); }));
}

TEST(transaction_references, for_the_acquirer_id_the_zarn_reference_comes_last) {
  const auto data = make<ko_transaction_data>();
  EXPECT_EQ(zarn_trx_ref_parse_acqid(*data), std::nullopt);
  data->zarn_trx_ref_num = make<ko_string>("2:3:1:x");
  // This has 12 characters, one short of two digits plus an 11-digit number, so the compound
  // reference still decides. The longer text below yields 2, and a separate acquirer id beats
  // both.
  data->acq_trans_ref = make<ko_string>("010000000002");
  EXPECT_EQ(zarn_trx_ref_parse_acqid(*data), 3);
  data->acq_trans_ref = make<ko_string>("0100000000002999");
  EXPECT_EQ(zarn_trx_ref_parse_acqid(*data), 2);
  data->acq_id = make<ko_integer>(1);
  EXPECT_EQ(zarn_trx_ref_parse_acqid(*data), 1);
}

TEST(transaction_references, two_leading_digits_tell_the_origin) {
  EXPECT_EQ(trm_trans_ref_kind("03ABC"), 3);
  EXPECT_EQ(trm_trans_ref_kind("00"), 0);
  // Both characters must be digits, and "05" is refused although it has two.
  for (const char* text : {"05X", "0", "9x", "-1"}) EXPECT_REFUSED(attempt([&] { trm_trans_ref_kind(text); })) << text;

  EXPECT_TRUE(is_nubrel_payment_id("90123"));
  EXPECT_FALSE(is_nubrel_payment_id("91123"));
  // Other leading digits such as "91" merely answer no, but text that ends after the two digits or
  // has a letter among them is refused.
  for (const char* text : {"90", "9x1"}) EXPECT_REFUSED(attempt([&] { is_nubrel_payment_id(text); })) << text;
}

}  // namespace
}  // namespace kolt::testing
