/*
 * Checks how the terminal's answers about transactions are read into response objects. Each test
 * puts an XML body together from small text helpers, passes it to a read function, mostly through
 * outcome(), and compares the resulting text or one of the marks refused and invalid_answer. The
 * fixture gives the terminal an id because references are partly built from it. The formatted list
 * shows what reached the receipt formatter.
 */
#include "data/transaction_response.h"
#include "zarml/convert/answers.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::HasSubstr;
using ::testing::IsEmpty;

std::string chf(const std::string& element, int value) {
  return fmt::format("<{0} Currency='CHF' Exponent='2'>{1}</{0}>", element, value);
}

// Rate and markup come in as attributes, so a test can leave one out or give it a value that must
// be refused.
std::string dcc(const std::string& attributes) {
  return "<AmountDcc Currency='EUR' Exponent='2' " + attributes + ">4</AmountDcc>";
}

std::string print_data(const std::string& items = "") {
  return "<PrintData><ReceiptItems ReceiptType='Purchase'>" + items + "</ReceiptItems></PrintData>";
}

const std::string amount = chf("Amount", 1250);
// Together with the terminal id, this sequence number is enough to build a reference.
const std::string information = "<TransactionInformation TransSeq='5'/>";
const std::string unreadable_print_data = "<PrintData><Receipt Recipient='Bank'>text</Receipt></PrintData>";

class transaction_answer : public answer_fixture {
 protected:
  transaction_answer() {
    terminal.facts.update([](terminal_facts& facts) { facts.terminal_id = make<ko_string>("1234"); });
  }

  std::string outcome_of(const std::string& function, const std::string& body) {
    return outcome(read_transaction_answer, body, "Function='" + function + "'");
  }
};

// Reads an answer that has everything and notes each part whose sign appears in the text. The
// answer is then read again without its amount or its saldo, and a refusal adds the exclamation
// mark. The other parts are not tested for being required.
TEST_F(transaction_answer, each_type_gives_its_own_parts) {
  // A part with "!" is required.
  const struct {
    std::string function;
    int32_t type;
    // Names from the signs below, in the order of that array, because the compared text is built
    // by walking through it.
    std::string parts;
  } types[] = {
      {"Purchase", ko_c_tt_purchase,
       "amount! due dcc saldo tip cashback surcharge disclaimer card info basket signature"},
      {"Credit", ko_c_tt_credit, "amount dcc saldo disclaimer card basket signature"},
      {"Reversal", ko_c_tt_reversal, "amount dcc saldo disclaimer"},
      {"PreAuthorization", ko_c_tt_pre_authorization, "amount! dcc saldo disclaimer card info basket"},
      {"FinalizePurchase", ko_c_tt_finalize_purchase, "amount! basket"},
      {"DebtRecovery", ko_c_tt_debt_recovery, "amount! due saldo card"},
      {"CashAdvance", ko_c_tt_cash_advance, "amount! due dcc saldo disclaimer card"},
      {"PurchaseForcedAcceptance", ko_c_tt_purchase_forced_acceptance, "amount! due dcc saldo disclaimer card"},
      {"PurchaseWithCashback", ko_c_tt_purchase_with_cashback,
       "amount! other due dcc saldo surcharge disclaimer card signature"},
      {"PurchasePhoneAuthorized", ko_c_tt_purchase_phone_authorized, "amount! due dcc saldo disclaimer card signature"},
      {"PurchasePhoneOrdered", ko_c_tt_purchase_phone_ordered, "amount! due dcc saldo disclaimer card"},
      {"PurchaseMailOrdered", ko_c_tt_purchase_mail_ordered, "amount! due dcc saldo disclaimer card"},
      {"AccountVerification", ko_c_tt_account_verification, "card"},
      {"Giro", ko_c_tt_giro, "amount! saldo card"},
      {"Combined", ko_c_tt_combined, "amount! saldo card"},
      {"AuthorizeCredit", ko_c_tt_authorize_credit, "amount! saldo card"},
      {"AuthorizeDeposit", ko_c_tt_authorize_deposit, "amount! saldo card"},
      {"Reservation", ko_c_tt_reservation, "amount! due dcc disclaimer card"},
      {"AdjustReservation", ko_c_tt_adjust_reservation, "amount! due dcc disclaimer card"},
      {"CancelReservation", ko_c_tt_cancel_reservation, "amount!"},
      {"PurchaseReservation", ko_c_tt_purchase_reservation, "amount! due dcc tip disclaimer card"},
      {"PurchaseReservationPhoneAuthorized", ko_c_tt_purchase_reservation_phone_authorized,
       "amount! due dcc tip disclaimer card"},
      {"LoadVoucher", ko_c_tt_load_voucher, "amount! saldo! card"},
      {"CollectPoints", ko_c_tt_collect_points, "amount! saldo! card"},
      {"Funding", ko_c_tt_funding, "amount! due dcc saldo disclaimer card"},
      {"Refunding", ko_c_tt_refunding, "amount dcc saldo disclaimer card"},
      {"Load", ko_c_tt_load, "amount dcc saldo disclaimer card"},
      {"Unload", ko_c_tt_unload, "amount! due dcc saldo disclaimer card"},
      {"ActivateCard", ko_c_tt_activate_card, "amount! due dcc saldo disclaimer card"},
  };
  const std::string saldo = chf("AmountSaldo", 5);
  // Each amount has a number of its own, so a value that lands in the wrong field misses its sign.
  const std::string others =
      chf("AmountOther", 2) + chf("AmountDue", 3) + dcc("Rate='9' RateExponent='1' Markup='3' MarkupExponent='2'") +
      chf("AmountTip", 6) + chf("LoyaltyCashbackAmount", 7) + chf("AmountSurcharge", 8) + print_data() +
      "<DccDisclaimer>Rates vary</DccDisclaimer><CardData Cardholder='Ada' BrandName='Blue'/><Basket/>"
      "<AdditionalInfoList><AdditionalInfoItem ItemTextcode='5'>km</AdditionalInfoItem></AdditionalInfoList>"
      "<TransactionInformation TransSeq='5' Cvm='Signature' MerchantAction='Signature'/>";
  // The space before the first sign keeps it from matching the end of a longer name. The
  // cardholder is shown masked and not as sent. Type 72 is the signature line, which the reader
  // adds itself, as print_data() has none here.
  const std::pair<std::string, std::string> signs[] = {
      {"amount", " amount=amount(amount=1250 currency=CHF exponent=2)"},
      {"other", "amount_other=amount(amount=2 "},
      {"due", "amount_due=amount(amount=3 "},
      {"dcc", "amount_dcc(amount=4 currency=EUR exponent=2 rate=9 rate_exponent=1 markup=3 markup_exponent=2 "},
      {"saldo", "amount_saldo=amount(amount=5 "},
      {"tip", "amount_tip=amount(amount=6 "},
      {"cashback", "amount_loyalty_cashback=amount(amount=7 "},
      {"surcharge", "amount_surcharge=amount(amount=8 "},
      {"disclaimer", "dcc_disclaimer=Rates vary"},
      {"card", "cardholder='****' client_identifier"},
      {"info", "additional_info={5 -> km}"},
      {"basket", "basket( items=[]"},
      {"signature", "receipt_item_type=72"},
  };
  // A purchase gives its tip only with this guide.
  terminal.settings->guides = ko_c_guide_gastro;
  for (const auto& [function, type, parts] : types) {
    const std::string text = outcome_of(function, amount + saldo + others);
    EXPECT_THAT(text, Shows(fmt::format("(type={} ...'2:0:2:000012345'...print_data(", type)));
    std::string shown;
    for (const auto& [part, sign] : signs) {
      if (text.find(sign) == std::string::npos) continue;
      shown += (shown.empty() ? "" : " ") + part;
      if (part == "amount" && outcome_of(function, saldo + others) == refused) shown += "!";
      // The amount stays in, since its absence could otherwise be the reason for the refusal.
      if (part == "saldo" && outcome_of(function, amount + others) == refused) shown += "!";
    }
    EXPECT_EQ(shown, parts) << function;
  }
}

TEST_F(transaction_answer, a_purchase_gives_no_tip_without_the_gastro_guide) {
  const std::string body = amount + information + chf("AmountTip", 6);
  EXPECT_THAT(outcome_of("Purchase", body), HasSubstr("amount_tip=(null)"));
  EXPECT_THAT(outcome_of("PurchaseReservation", body), HasSubstr("amount_tip=amount(amount=6 "));
}

TEST_F(transaction_answer, is_refused_unless_it_tells_what_was_paid) {
  // The bare amount lacks the transaction information. The exponent 4294967296 is 2 to the power
  // of 32 and would turn into a valid 0 if cut to 32 bits. The DCC amount needs its markup, and
  // RateExponentRegulated, which may be missing, must not be negative when it is there.
  for (const std::string& body : {
           amount,
           "<Amount Exponent='2'>1</Amount>" + information,
           "<Amount Currency='CHF'>1</Amount>" + information,
           "<Amount Currency='CHF' Exponent='-1'>1</Amount>" + information,
           "<Amount Currency='CHF' Exponent='4294967296'>1</Amount>" + information,
           amount + information + dcc("Rate='9' RateExponent='1' MarkupExponent='2'"),
           amount + information +
               dcc("Rate='9' RateExponent='1' Markup='3' MarkupExponent='2' RateExponentRegulated='-1'"),
       }) {
    EXPECT_EQ(outcome_of("Purchase", body + print_data()), refused) << body;
  }
  // A function that is no transaction, or none at all, makes the answer invalid and not refused.
  EXPECT_EQ(outcome_of("Balance", amount + information), invalid_answer);
  EXPECT_EQ(outcome(read_transaction_answer, amount + information), invalid_answer);
  EXPECT_THAT(formatted, IsEmpty());
}

// The amount 5000000000 needs more than 32 bits and is kept. The lower-case chf is not recognised
// and gives currency 0, whereas a missing currency is refused. The rate does not fit 32 bits
// either and shows as 0, with the rest of the DCC amount intact.
TEST_F(transaction_answer, keeps_large_amounts_and_unknown_currencies) {
  const std::string body = "<Amount Currency='chf' Exponent='3'>5000000000</Amount>" + information +
                           dcc("Rate='157123456789' RateExponent='9' Markup='3' MarkupExponent='2'");
  const ref<object> answer = read_transaction_answer(terminal, document(body, "Function='Purchase'"));
  // Refers to the object that answer holds, so answer has to outlive it.
  const auto& response = *as<ko_transaction_response>(answer.get());
  EXPECT_EQ(std::tie(response.amount->value, response.amount->currency, response.amount->exponent),
            std::tuple(5000000000, 0, 3));
  EXPECT_THAT(response.amount_dcc->to_string(), Shows("amount=4 ... rate=0 ... markup=3 "));
}

TEST_F(transaction_answer, is_not_passed_on_without_a_part_that_cannot_be_read) {
  const auto signed_with = [](const std::string& signature) {
    return "<TransactionInformation TransSeq='5'><SignatureInformation ImageFileFormat='Png' ImageHeight='0' " +
           signature + "</SignatureInformation></TransactionInformation>";
  };
  // Covers an unknown recipient, an information item without code and text, a negative width and a
  // signature without image data. A part that may be missing must still be readable when it is
  // there.
  for (const std::string& body : {information + unreadable_print_data,
                                  information + "<AdditionalInfoList><AdditionalInfoItem/></AdditionalInfoList>",
                                  signed_with("ImageWidth='-1'>TWFu"), signed_with("ImageWidth='0'>")}) {
    EXPECT_EQ(outcome_of("Purchase", amount + body), refused) << body;
  }
  // A size of 0 is accepted as long as there is data; TWFu is Base64 for three bytes.
  EXPECT_THAT(outcome_of("Purchase", amount + signed_with("ImageWidth='0'>TWFu")), HasSubstr("image_data=3 bytes"));

  // Without this guide a commit gives no receipt at all, so the unreadable one would not matter.
  terminal.settings->guides = ko_c_guide_unattended;
  EXPECT_EQ(outcome(read_commit_answer, unreadable_print_data), refused);
  EXPECT_EQ(outcome(read_rollback_answer, unreadable_print_data), refused);
  EXPECT_EQ(outcome(read_mobile_topup_answer, unreadable_print_data, "Function='MobileTopupPurchase'"), refused);
}

// After 2 and the acquirer, a reference names its kind. Kind 1 holds TransRef, kind 2 the terminal
// id in eight digits and the sequence number, kind 4 both, with the sequence number filled up to
// eight digits. So 1234, 5 and 77 give 00001234, 00000005 and 77 in a row.
TEST_F(transaction_answer, references) {
  // A sequence number of nine digits is too long for kind 4, so kind 2 is used and TransRef is
  // dropped. AcqTransRef holds two digits, eleven digits of acquirer and the reference, and it
  // wins over AcqId and TransRef. A letter among the acquirer's digits is refused, but a text too
  // short for them is ignored.
  const std::pair<std::string, std::string> cases[] = {
      {"TransSeq='5'", "trm_trans_ref='00    12345' acq_trans_ref='(null)' zarn_trx_ref_num='2:0:2:000012345'"},
      {"TransRef='77' AcqId='3'", "acq=3 ...'(null)' acq_trans_ref='010000000000377' zarn_trx_ref_num='2:3:1:77'"},
      {"TransRef='77' TransSeq='5' AcqId='3'", "zarn_trx_ref_num='2:3:4:000012340000000577'"},
      {"TransRef='5000000000'", "zarn_trx_ref_num='2:0:1:5000000000'"},
      {"TransSeq='5000000000'", "zarn_trx_ref_num='2:0:2:000012345000000000'"},
      {"TransRef='77' TransSeq='12345678'", "zarn_trx_ref_num='2:0:4:000012341234567877'"},
      {"TransRef='77' TransSeq='123456789'", "zarn_trx_ref_num='2:0:2:00001234123456789'"},
      {"TransRef='77' TrmTransRef='000000123412x'", "zarn_trx_ref_num='2:0:1:77'"},
      {"TrmTransRef='000000123412345678901234567890'", "zarn_trx_ref_num='(null)'"},
      {"TransRef='77' AcqId='123456789012'", "acq_trans_ref='(null)' zarn_trx_ref_num='2:123456789012:1:77'"},
      {"AcqTransRef='0100000000042abc'", "acq=42 ...acq_trans_ref='0100000000042abc' zarn_trx_ref_num='2:42:1:abc'"},
      {"AcqTransRef='0200000000042abc' TransRef='77'", "acq=0 ...'2:42:1:abc'"},
      {"AcqTransRef='0100000000042abc' AcqId='3'", "acq=3 ...'2:42:1:abc'"},
      {"AcqTransRef='010000004x042abc'", refused},
      {"AcqTransRef='0100000000042a23456789b123456789c1'", "zarn_trx_ref_num='2:42:1:a23456789b123456789c1'"},
      {"AcqTransRef='010000000004' TransRef='77'", "acq=0 ...'2:0:1:77'"},
      {"TrmTransRef='008765432199' TransSeq='5'", "trm_trans_ref='008765432199'...'2:0:2:0000123499'"},
      {"TrmTransRef='008765432' TransSeq='5'", "zarn_trx_ref_num='2:0:2:000012345'"},
      {"TrmTransRef='0087654321' TransSeq='5'", invalid_answer},
      {"", invalid_answer},
  };
  // TrmTransRef holds 00, an id of eight characters and a sequence number, which wins over
  // TransSeq. The reference still uses the terminal's own id, 1234 and not 87654321. Nine
  // characters are ignored in favour of TransSeq; ten hold an id without a number and make the
  // answer invalid.
  for (const auto& [attributes, shown] : cases) {
    EXPECT_THAT(outcome_of("Reversal", "<TransactionInformation " + attributes + "/>"), Shows(shown)) << attributes;
  }

  // Nine digits exceed the eight kept for the id, so the sequence number gives no reference. With
  // TransRef, kind 1 is left, which needs no id.
  terminal.facts.update([](terminal_facts& facts) { facts.terminal_id = make<ko_string>("123456789"); });
  EXPECT_THAT(outcome_of("Reversal", information), Shows("trm_trans_ref='(null)' ...zarn_trx_ref_num='(null)'"));
  EXPECT_THAT(outcome_of("Reversal", "<TransactionInformation TransRef='77' TransSeq='5'/>"), HasSubstr("'2:0:1:77'"));
}

// When a signature is needed and no receipt item brings a line for it, one is added to each group
// of items before formatting. For a purchase Cvm decides and the line goes to recipient 1; for a
// credit MerchantAction decides and it goes to recipient 2. A line that was sent, even in one
// group only, keeps others from being added.
TEST_F(transaction_answer, the_formatter_gets_a_line_to_sign_on) {
  const std::string line = "<ReceiptItem ReceiptItemType='SignatureLine' Recipient='Both'>0</ReceiptItem>";
  const std::string on_merchant_copy = "[receipt_item(receipt_item_type=72 recipient=1 value='1')]";
  const struct {
    std::string function, attributes, items, shown;
  } cases[] = {
      {"Purchase", "Cvm='PinSignature'", "", on_merchant_copy + "..." + on_merchant_copy},
      {"Purchase", "Cvm='Signature'", line,
       "receipt_item=[]...[receipt_item(receipt_item_type=72 recipient=3 value='0')]"},
      {"Purchase", "Cvm='Pin' MerchantAction='Signature'", "", "receipt_item=[]...receipt_item=[]"},
      {"Credit", "MerchantAction='Signature'", "", "recipient=2 value='1'...recipient=2 value='1'"},
      {"Credit", "Cvm='Signature'", "", "receipt_item=[]...receipt_item=[]"},
  };
  for (const auto& [function, attributes, items, shown] : cases) {
    formatted.clear();
    outcome_of(function,
               amount + "<TransactionInformation TransSeq='5' " + attributes +
                   "/><PrintData><ReceiptItems ReceiptType='Purchase'/><ReceiptItems ReceiptType='Purchase'>" + items +
                   "</ReceiptItems></PrintData>");
    EXPECT_THAT(formatted, ElementsAre(Shows(shown))) << function << " " << attributes;
  }
}

TEST_F(transaction_answer, a_commit_gives_its_receipt_only_when_unattended) {
  EXPECT_EQ(outcome(read_commit_answer, print_data()), "(null)");
  terminal.settings->guides = ko_c_guide_unattended;
  EXPECT_THAT(outcome(read_commit_answer, print_data()), Shows("receipt_items=[receipt_items("));
}

// A missing id counts as eight zeros, so sequence number 5 gives 000000005. The type is 1 although
// the notification names no function.
TEST_F(transaction_answer, a_deferred_authorisation_needs_no_terminal_id) {
  terminal.facts.update([](terminal_facts& facts) { facts.terminal_id = nullptr; });
  EXPECT_THAT(outcome(read_deferred_auth_notification, amount + information + print_data()),
              Shows("(type=1 amount=amount(amount=1250 ...'2:0:2:000000005'"));
  EXPECT_EQ(formatted.size(), 1u);
  EXPECT_EQ(outcome(read_deferred_auth_notification, information), refused);
}

// With ResultCode 0 the wrapped answer is read like a direct one. Another code gives an error in
// place of the response, even if Outcome is Successful and an amount is present. Neither attribute
// may be missing.
TEST_F(transaction_answer, the_last_transaction_is_told_again) {
  const std::pair<std::string, std::string> cases[] = {
      {"Function='Credit' ResultCode='0' Outcome='Partial'",
       "(transaction_type=2 outcome=3 transaction_response=transaction_response(type=2 ...1250...error=(null)"},
      {"Function='Purchase' ResultCode='705' Outcome='Successful'",
       "(transaction_type=1 outcome=2 transaction_response=(null) error=kolt_error(result_code=68 error_message=No "},
      {"Function='Purchase' ResultCode='0'", refused},
      {"Function='Purchase' Outcome='Successful'", refused},
      {"Function='Balance' ResultCode='0' Outcome='Successful'", invalid_answer},
  };
  for (const auto& [attributes, shown] : cases) {
    const std::string body = "<OriginalTransactionResponse " + attributes + ">" + amount + information +
                             "<ErrorMessage>No</ErrorMessage></OriginalTransactionResponse>";
    EXPECT_THAT(outcome(read_transaction_info_request_answer, body), Shows(shown)) << attributes;
  }
  // Without an original transaction, type and outcome are 0, but the status receipt is still
  // given.
  EXPECT_THAT(outcome(read_transaction_info_request_answer,
                      "<LastStatusReceipt><Receipt Recipient='Both'>Idle</Receipt><ReceiptItems/></LastStatusReceipt>"),
              Shows("(transaction_type=0 outcome=0 ...[receipt(recipient=3 value='Idle')] receipt_items=(null)"));
}

}  // namespace
}  // namespace kolt::testing
