/*
 * Checks that the JSON records and the numbered word families of the Merivo messages keep to the
 * wire format. The first test takes the listed record types through writing and reading, which
 * shows that both directions agree but not that the keys are right. The second therefore compares
 * the written text of four records with literal JSON. The third follows the word families from
 * number to word and back. The tests share no state and can run in any order.
 */
#include "gateway/filled_record.h"
#include "merivo/messages.h"

namespace kolt::testing {
namespace {

// A record type is covered only if it stands in this list, so a new one has to be added by hand.
TEST(merivo_records, are_read_back_as_they_were_written) {
  expect_round_trips<
      p_mv_client_info, p_mv_register_alias, p_mv_transaction_reference, p_mv_capture_reference, p_mv_refund,
      p_mv_partial, p_mv_billpay, p_mv_pending_notification, p_mv_response_header, p_mv_response_error,
      p_mv_response_acquire_transaction, p_mv_response_inquire, p_mv_response_refund, p_mv_response_refund_direct,
      p_mv_response_authorize_direct, p_mv_response_authorize_referenced, p_mv_response_authorize,
      p_mv_response_capture, p_mv_response_cancel, p_mv_response_insert_alias, p_mv_response_batch_close,
      p_mv_response_initialize, p_mv_transaction, p_mv_direct_debit, p_mv_invoice, p_mv_payee, p_mv_dcc,
      p_mv_payer_amount, p_mv_three_ds, p_mv_redirect, p_mv_payment_means, p_mv_brand, p_mv_card, p_mv_bank_account,
      p_mv_alias, p_mv_wallet, p_mv_payment, p_mv_amount, p_mv_options, p_mv_recurring, p_mv_installment, p_mv_payer,
      p_mv_billing_address, p_mv_delivery_address, p_mv_styling, p_mv_return_urls, p_mv_notification,
      p_mv_registration_result, p_mv_registration_result_alias, p_mv_error, p_mv_request_header,
      p_mv_request_initialize, p_mv_request_authorize, p_mv_request_authorize_direct, p_mv_request_authorize_referenced,
      p_mv_request_capture, p_mv_request_refund, p_mv_request_refund_direct, p_mv_request_cancel, p_mv_request_inquire,
      p_mv_request_batch_close, p_mv_request_insert_alias, p_mv_request_acquire_transaction>();
}

TEST(merivo_records, have_the_keys_and_encodings_of_the_wire) {
  // Filled values are numbered in the order of writing, through nested records too: a text is "t"
  // and its number, an integer the quoted number alone. Lifetime comes second, hence "2", and
  // ErrorName third. Success is a boolean and uses up no number.
  EXPECT_EQ(filled_text<p_mv_registration_result>(),
            R"({"Success":true,"Alias":{"Id":"t1","Lifetime":"2"},"Error":{"ErrorName":"t3","ErrorMessage":"t4"}})");
  // Dates use up no number either: Status is t4, and the IBAN after Date is t5.
  EXPECT_EQ(filled_text<p_mv_response_capture>(),
            R"({"ResponseHeader":{"SpecVersion":"t1","RequestId":"t2"},"CaptureId":"t3","Status":"t4",)"
            R"("Date":"2023-06-26T10:15:00.000+0000","Invoice":{"Payee":{"IBAN":"t5","HolderName":"t6","BIC":"t7",)"
            R"("BankName":"t8"},"ReasonForTransfer":"t9","DueDate":"2023-06-26"}})");
  // A list is filled with two elements, and each takes a number of its own.
  EXPECT_EQ(filled_text<p_mv_wallet>(), R"({"Type":"t1","PaymentMethods":["t2","t3"],"RequestDeliveryAddress":true,)"
                                        R"("EnableAmountAdjustment":true})");
  EXPECT_EQ(filled_text<p_mv_request_authorize>(),
            R"({"RequestHeader":{"SpecVersion":"t1","RequestId":"t2","CustomerId":"3","RetryIndicator":"4",)"
            R"("ClientInfo":{"ShopInfo":"t5","OsInfo":"t6"}},"Token":"t7","Condition":"t8","VerificationCode":"t9",)"
            R"("RegisterAlias":{"IdGenerator":"t10","Id":"t11","Lifetime":"12"}})");
}

TEST(merivo_words, end_at_their_number_and_lead_back_to_it) {
  const struct {
    const text_family& family;
    // Both the highest number of the family and the count of its rows, because the numbers start
    // at 1 and have no gaps.
    int32_t last;
    const char* word;
  } families[] = {
      {p_c_mv_http_post_code, mv_endpoint_acquire_transaction, "Payment/v1/OmniChannel/AcquireTransaction"},
      {p_c_mv_status, mv_status_canceled, "CANCELED"},
      {p_c_mv_capture_status, mv_capture_status_captured, "CAPTURED"},
      {p_c_mv_id_generator, mv_id_generator_random_unique, "RANDOM_UNIQUE"},
      {p_c_mv_spec_version, 13, "1.12"},
      {p_c_mv_partial_type, 2, "FINAL"},
      {p_c_mv_language_code, 23, "zh"},
      {p_c_mv_condition, 1, "WITH_LIABILITY_SHIFT"},
      {p_c_mv_transaction_type, 1, "PAYMENT"},
      {p_c_mv_wallet_type, 1, "MASTERPASS"},
      {p_c_mv_theme, 3, "NONE"},
      {p_c_mv_payment_method, 22, "VPAY"},
      {p_c_mv_behavior, 4, "OTHER_MEANS"},
      {p_c_mv_wallet_payment_methods, 23, "VPAY"},
      {p_c_mv_gender, 3, "COMPANY"},
      {p_c_mv_legal_form, 3, "Misc"},
      {p_c_mv_payment_methods, 11, "VPAY"},
  };
  for (const auto& [family, last, word] : families) {
    EXPECT_EQ(family.p2tiv(word), last) << word;
    // A row added to a family fails here until its entry above is raised.
    EXPECT_EQ(std::ssize(family.rows), last) << word;
    // Two numbers with the same word would fail here, since a word can lead back to only one of
    // them. The message names the family by its last word, not the word that failed.
    for (int32_t value = 1; value <= last; ++value) EXPECT_EQ(family.p2tiv(family.t2p(value)), value) << word;
  }
  // This family leads to integers instead of words. 404 has no row and gives 0, which is outside
  // the numbers that start at 1.
  EXPECT_EQ(p_c_mv_status_code.t2p(8), 500);
  EXPECT_EQ(p_c_mv_status_code.p2tiv(404), 0);
}

}  // namespace
}  // namespace kolt::testing
