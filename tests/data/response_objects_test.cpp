// The data objects that the library builds, as an application reads them.
#include <gmock/gmock.h>

#include "data/error.h"
#include "data/loyalty.h"
#include "data/mobile_topup.h"
#include "data/transaction_response.h"
#include "support/api.h"

namespace kolt::testing {
namespace {

using ::testing::HasSubstr;
using ::testing::Not;

TEST(response_objects, only_an_amount_above_zero_counts) {
  const auto response = make<ko_transaction_response>();
  const auto dcc_tip_partial = [&] {
    return std::vector{got(ko_transaction_response_was_dcc, response.get()),
                       got(ko_transaction_response_was_tip, response.get()),
                       got(ko_transaction_response_was_partial_approved, response.get())};
  };
  constexpr ko_bool yes = ko_c_bool_true, no = ko_c_bool_false;
  // Amounts that are absent count as no.
  EXPECT_EQ(dcc_tip_partial(), (std::vector{no, no, no}));
  response->amount_dcc = make<ko_amount_dcc>(1, currency_chf, 2);
  // A tip of -1 and an amount due of 0 are present but not above zero, so both still answer no.
  // The amount due decides about partial approval: raising it to 1 below turns that answer to yes.
  response->amount_tip = make<ko_amount>(-1, currency_chf, 2);
  response->amount_due = make<ko_amount>(0, currency_chf, 2);
  EXPECT_EQ(dcc_tip_partial(), (std::vector{yes, no, no}));
  response->amount_due->value = 1;
  EXPECT_EQ(dcc_tip_partial(), (std::vector{yes, no, yes}));
}

TEST(response_objects, the_merchants_signature_comes_before_the_cardholders) {
  const auto response = make<ko_transaction_response>();
  // Without transaction information there is nothing to ask for, and the answer is 0 instead of an
  // error.
  EXPECT_EQ(got(ko_transaction_response_needs_action, response.get()), 0);

  response->transaction_information = make<ko_transaction_information>();
  const struct {
    int32_t cvm, merchant_action, needed;
  } cases[] = {
      {ko_c_cvm_pin, ko_c_ma_none, 0},
      {ko_c_cvm_signature, ko_c_ma_none, 1},
      {ko_c_cvm_pin_signature, ko_c_ma_undefined, 1},
      {ko_c_cvm_signature, ko_c_ma_signature, 2},
  };
  // 0 means no action, 1 the cardholder's signature and 2 the merchant's. In the last case both
  // are due and 2 wins. An undefined merchant action counts like none.
  for (const auto& [cvm, merchant_action, needed] : cases) {
    response->transaction_information->cvm = cvm;
    response->transaction_information->merchant_action = merchant_action;
    EXPECT_EQ(got(ko_transaction_response_needs_action, response.get()), needed) << cvm << " " << merchant_action;
  }
}

TEST(response_objects, text_forms_never_show_cardholder_data) {
  // The same digits serve as card number, names, track data and expiry year, so one search of the
  // text finds a leak from any of these fields.
  const auto secret = make<ko_string>("2031");
  const auto expiry = make<ko_timedate>(ko_timedate_values{.year = 2031});

  const auto track = make<ko_card_track_data>();
  track->data = secret;
  const auto card = make<ko_card_data>();
  card->card_number = card->cardholder = card->token_pan = secret;
  card->card_expiry_date = expiry;
  card->card_track_datas.add(track);
  card->card_number_printable = make<ko_string>("XXXX1234");
  const auto information = make<ko_transaction_information>();
  information->cardholder_name = information->account_number = secret;
  const auto item = make<ko_receipt_item>();
  // A receipt item hides its value depending on its type. The same value is masked as an expiry
  // date here and shown as an authorization code at the end of the test.
  item->receipt_item_type = ko_c_rit_card_expiry_date;
  item->value = secret;
  const auto topup = make<ko_mobile_topup_data>();
  topup->card_expiry_date = expiry;
  const auto offer = make<ko_mobile_topup_value>();
  offer->app_expiration_date = expiry;

  // A list renders its elements, so one text covers all five objects.
  const std::string text = text_of(list_with({card.get(), information.get(), item.get(), topup.get(), offer.get()}));
  EXPECT_THAT(text, Not(HasSubstr("2031")));
  EXPECT_THAT(text, HasSubstr("card_number='****' card_number_printable='XXXX1234'"));
  // Missing track data prints as (null). The mask appears only where there is something to hide.
  EXPECT_EQ(text_of(make<ko_card_track_data>().get()), "card_track_data(trackNum=1 data='(null)')");
  item->receipt_item_type = ko_c_rit_auth_code;
  EXPECT_EQ(text_of(item.get()), "receipt_item(receipt_item_type=11 recipient=0 value='2031')");
}

TEST(response_objects, an_unknown_currency_cannot_be_rendered) {
  // A new currency item has no known currency, and that fails the whole rendering instead of
  // leaving a gap in the text.
  EXPECT_REFUSED(ko_object_to_string(make<ko_currency_item>().get(), owned<ko_string>().out()));
}

TEST(response_objects, a_copied_loyalty_item_is_changeable_and_keeps_absent_lists_absent) {
  const auto item = make<ko_loyalty_item>();
  item->display_product_info = make<ko_display_product_info>();
  item->loyalty_discounts.add(make<ko_loyalty_discount>(1234, currency_chf, 2));
  // The original's list is sealed before the copy is made. The copy's list must not take that
  // over, or the removal at the end would be refused.
  item->loyalty_discounts.seal();

  const auto owner = created(ko_loyalty_item_copy, item.get());
  const ko_loyalty_item& copy = *owner;
  EXPECT_EQ(text_of(owner), text_of(item.get()));
  // No coupon was ever added, so the list is absent, and the copy must not turn that into an empty
  // list.
  EXPECT_FALSE(copy.loyalty_coupons);
  EXPECT_FALSE(copy.display_product_info == item->display_product_info);
  // The texts are equal but the elements are not, so the discounts were copied, not shared.
  EXPECT_FALSE(copy.loyalty_discounts.elements() == item->loyalty_discounts.elements());
  EXPECT_OK(ko_list_remove_all(copy.loyalty_discounts.get()));
}

TEST(response_objects, an_error_gives_the_best_message_that_it_has) {
  const auto error = make<ko_kolt_error>();
  owned<ko_string> text;
  // Each call replaces the text left by the one before. The steps below add better sources one by
  // one: first the bare result code, then the terminal's message, then the localized one.
  const auto message = [&] {
    EXPECT_OK(ko_kolt_error_get_localized_message(error.get(), text.out()));
    return text_of(text);
  };
  EXPECT_EQ(message(), "0");
  error->result_code = ko_c_rc_zarml_general_error;
  error->error_message = make<ko_string>("");
  // An empty message counts as none, so the number of the result code is still used.
  EXPECT_EQ(message(), "700");
  error->error_message = make<ko_string>("from the terminal");
  EXPECT_EQ(message(), "from the terminal");
  error->localized_message = make<ko_string>("localized");
  EXPECT_EQ(message(), "localized");

  error->result_code = ko_c_rc_zarml_wrong_state;
  // This variant goes by the result code and passes over the localized message that is still set.
  // The language "xx" gets the English text.
  EXPECT_OK(ko_kolt_error_get_localized_message2(error.get(), "xx", text.out()));
  EXPECT_EQ(text_of(text), "Wrong state (Zarml)");
  EXPECT_REFUSED(ko_kolt_error_get_localized_message2(error.get(), nullptr, text.out()));
}

}  // namespace
}  // namespace kolt::testing
