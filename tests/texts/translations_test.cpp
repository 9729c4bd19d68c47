#include "texts/translations.h"

#include "support/api.h"

namespace kolt::testing {
namespace {

TEST(error_messages, follow_code_and_language) {
  // Some codes have one fixed text, such as "Out Of Memory" for "it", and ko_c_rc_ok and the code
  // after it come back as their number.
  const struct {
    int32_t code;
    const char *language, *message;
  } cases[] = {
      {ko_c_rc_api_cancel_ecr, "en", "Canceled by ECR"},
      {ko_c_rc_api_cancel_ecr, "EP2-EN", "API cancel ECR"},
      {ko_c_rc_api_cancel_ecr, "de-at", "Abbruch durch Kassa"},
      {ko_c_rc_api_cancel_ecr, "DE", "Abbruch durch Kasse"},
      {ko_c_rc_declined_wrong_pin, "fr", "Transaction refusée: NIP erroné"},
      {ko_c_rc_api_cancel_ecr, "de-DE", "Canceled by ECR"},
      {ko_c_rc_api_cancel_ecr, "xx", "Canceled by ECR"},
      {ko_c_rc_api_cancel_ecr, "", "Canceled by ECR"},
      {ko_c_rc_cashback_amount_too_low, "en-AU", "Cash out amount too low"},
      {ko_c_rc_terminal_wakeup_failure, "it", "Terminal does not wake up"},  // An empty cell.
      {ko_c_rc_declined_capture_card_info_to_client, "en",                   // A quoted cell.
       "Transaction declined: retain card, inform customer"},
      {ko_c_rc_serial_number_mismatch, "en",
       "Serial# already in<BR>use. Terminal is out<BR>of order<BR>Please call hotline"},
      {ko_c_rc_invalid_argument, "de", "Invalid Argument"},
      {ko_c_rc_out_of_memory, "it", "Out Of Memory"},
      {ko_c_rc_system_error, "xx", "System Error"},
      {ko_c_rc_ok, "en", "0"},
      {ko_c_rc_authorisation_declined_different_card_used, "de", "866"},
  };
  for (const auto& c : cases) {
    EXPECT_EQ(text_of(created(ko_error_message_get_language, c.code, c.language)), c.message) << c.language;
  }
  // This function gives nothing for ko_c_rc_ok, where the C function above gives the text "0".
  EXPECT_EQ(get_error_message_or_null(ko_c_rc_ok, "en"), std::nullopt);
}

TEST(error_messages, refuse_unknown_codes_and_null) {
  const log_capture quiet;
  owned<ko_string> message;
  EXPECT_REFUSED(ko_error_message_get_language(message.out(), ko_c_rc_undefined, "en"));
  EXPECT_REFUSED(ko_error_message_get_language(message.out(), 705, "en"));  // The terminal's number, not ours.
  // This code is answered for "it" above, so the null language alone is what gets refused.
  EXPECT_REFUSED(ko_error_message_get_language(message.out(), ko_c_rc_out_of_memory, nullptr));
  EXPECT_REFUSED(ko_error_message_get_language(nullptr, ko_c_rc_card_removed, "en"));
}

TEST(receipt_labels, follow_identifier_and_language) {
  const struct {
    const char *id, *language, *label;
  } cases[] = {
      {"RECAMOUNT", "en", "Amount"},
      {"recAmoun", "en", "??"},
      {"id", "en", "??"},  // The heading is no label.
      {"trxTypePurchase", "DE-ch", "Buchung"},
      {"trxTypePurchase", "de-DE", "Zahlung"},
      {"trxTypePurchase", "fr-FR", "Paiement"},
      {"trxTypePurchase", "it-CH", "Acquisto"},
      {"trxTypePurchase", "ep2-it", "Addebito"},
      {"trxTypeCredit", "en-GB", "Credit"},
      {"recAmount", "de", "Amount"},
      {"recAmount", "xx-DE", "Amount"},
      {"recAmount", "", "Amount"},
  };
  for (const auto& c : cases) EXPECT_EQ(get_translation_string(c.id, c.language), c.label) << c.id << ' ' << c.language;
}

}  // namespace
}  // namespace kolt::testing
