/*
 * Checks the JSON records and the numbered word families of the Nubrel messages against the wire
 * format. One test takes the record types through writing and reading, and the next compares some
 * of them with literal JSON, since a wrong key used in both directions would pass the first. The
 * last test follows the words of each listed family to their numbers and back. No state is shared
 * between the tests.
 */
#include <gmock/gmock.h>

#include "gateway/filled_record.h"
#include "nubrel/enumerations.h"
#include "nubrel/messages.h"

namespace kolt::testing {
namespace {

TEST(nubrel_records, are_read_back_as_they_were_written) {
  // Only the types in this list are covered, so a new record has to be added here.
  expect_round_trips<p_nb_request_refund, p_nb_additional_info_for_request, p_nb_get_payment_request,
                     p_nb_refund_result, p_nb_refund_response, p_nb_response_error_refund,
                     p_nb_response_error_get_payment, p_nb_response_get_payment, p_nb_refund_output, p_nb_status_output,
                     p_nb_errors, p_nb_amount_of_money, p_nb_references, p_nb_card_refund_method_specific_output,
                     p_nb_redirect_refund_method_specific_output, p_nb_e_wallet_refund_method_specific_output,
                     p_nb_mobile_refund_method_specific_output, p_nb_payment_output, p_nb_customer, p_nb_device,
                     p_nb_card_payment_method_specific_output, p_nb_card, p_nb_fraud_results,
                     p_nb_three_dsecure_results, p_nb_external_token_linked, p_nb_mobile_payment_method_specific_output,
                     p_nb_payment_data, p_nb_redirect_payment_method_specific_output,
                     p_nb_payment_product840specific_output, p_nb_billing_address, p_nb_customer_address,
                     p_nb_customer_account, p_nb_protection_eligibility, p_nb_paymentproduct5500specific_output,
                     p_nb_payment_product5402specific_output, p_nb_sepa_direct_debit_payment_method_specific_output,
                     p_nb_payment_product771specific_output, p_nb_hosted_checkout_specific_output,
                     p_nb_housted_checkout_specific_output, p_nb_response_refund, p_nb_request_get_payment>();
}

TEST(nubrel_records, have_the_keys_and_encodings_of_the_wire) {
  // Numbers are written as quoted text and share the count with the texts: httpStatusCode is the
  // third value and becomes "3", the id after it "t4".
  EXPECT_EQ(filled_text<p_nb_errors>(),
            R"({"category":"t1","code":"t2","httpStatusCode":"3","id":"t4","message":"t5","propertyName":"t6"})");
  // The capitals here, and the small p of product 5500, are the gateway's own.
  EXPECT_EQ(filled_text<p_nb_external_token_linked>(), R"({"ComputedToken":"t1","GeneratedToken":"t2"})");
  // Only the end is compared, with 28 values before it. A field added further up shifts t29 to
  // t34.
  EXPECT_THAT(filled_text<p_nb_redirect_payment_method_specific_output>(),
              ::testing::EndsWith(R"("paymentproduct5500SpecificOutput":{"paymentReference":"t29",)"
                                  R"("paymentStartDate":"t30","paymentEndDate":"t31"},)"
                                  R"("paymentProduct5402SpecificOutput":{"brand":"t32"},)"
                                  R"("paymentOption":"t33","token":"t34"})"));
}

TEST(nubrel_records, each_word_of_a_family_has_its_own_number) {
  // The tuple holds references, so the families themselves are tested and not copies of them.
  const std::tuple<const text_family&, int32_t, const char*> last_words[] = {
      {p_c_nb_status, 14, "REFUNDED"},      {p_c_nb_status_category, 8, "REFUNDED"},
      {p_c_nb_spec_version, 1, "2"},        {p_c_nb_function_types, 2, "getpayment"},
      {p_c_nb_http_post_code, 1, "refund"}, {p_c_nb_category, 3, "IO_ERROR"}};
  for (const auto& [family, last, word] : last_words) {
    EXPECT_EQ(family.t2p(last), word);
    // The number after the last has to be refused, which catches a family that has grown: for
    // p_c_nb_status 14 gives "REFUNDED" and 15 is an invalid argument. The captures get names of
    // their own because structured bindings cannot be captured directly before C++20.
    EXPECT_EQ(attempt([&all = family, beyond = last + 1] { all.t2p(beyond); }), ko_c_rc_invalid_argument) << word;
    // Fails if two numbers share a word, as the word leads back to only one of them.
    for (int32_t value = 1; value <= last; ++value) EXPECT_EQ(family.p2t(family.t2p(value)), value) << word;
  }
}

}  // namespace
}  // namespace kolt::testing
