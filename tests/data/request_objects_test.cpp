// The data objects that an application builds.
#include <gmock/gmock.h>

#include "support/api.h"

namespace kolt::testing {
namespace {

constexpr int32_t chf = 31;

owned<ko_map> map_with(ko_object* key, ko_object* value) {
  auto map = created(ko_map_create);
  EXPECT_OK(ko_map_set(map, key, value));
  return map;
}

// Returns the element without an owner, so the pointer is good only while something, usually the
// list, holds the object. The cast is unchecked: T has to be the element's real type.
template <class T>
T* first_of(ko_list* list) {
  ko_object* element = nullptr;
  EXPECT_OK(ko_list_get_at(list, 0, &element));
  return static_cast<T*>(element);
}

TEST(request_objects, a_field_keeps_its_object_until_it_is_replaced) {
  const auto request = created(ko_transaction_request_create);
  // The temporary owner of the amount dies with this statement, which leaves the request with the
  // only reference.
  ASSERT_OK(ko_transaction_request_set_amount(request, created(ko_amount_create, 1250, chf)));
  ko_amount* borrowed = got(ko_transaction_request_get_amount, request);

  // Old and new value are the same object here. A setter that released the old one before
  // retaining the new one would destroy the amount, and the value check below would fail.
  EXPECT_OK(ko_transaction_request_set_amount(request, borrowed));
  const auto discount = created(ko_amount_discount_create, 1, chf, nullptr);
  // The casts get a discount past the compiler as an amount. The setter goes by the object's real
  // type, refuses it and leaves the field alone.
  EXPECT_REFUSED(
      ko_transaction_request_set_amount(request, static_cast<ko_amount*>(static_cast<ko_object*>(discount))));
  EXPECT_EQ(got(ko_amount_get_value, borrowed), 1250);

  EXPECT_OK(ko_transaction_request_set_amount(request, nullptr));
  EXPECT_EQ(got(ko_transaction_request_get_amount, request), nullptr);
  // Setting null gave up the last reference, so borrowed no longer names a live object and cannot
  // be retained.
  EXPECT_REFUSED(ko_object_retain(borrowed));
}

TEST(request_objects, a_new_value_may_live_only_through_the_old_one) {
  const auto topup = created(ko_mobile_topup_value_create);
  // After this statement the topup alone holds the outer list, and the outer list alone holds the
  // inner one.
  ASSERT_OK(ko_mobile_topup_value_set_amount(topup, list_with({list_with({integer_of(7)})})));
  // The inner list replaces the outer one that keeps it alive. It has to be retained before the
  // outer list is released, or it would be gone before it is stored.
  EXPECT_OK(ko_mobile_topup_value_set_amount(topup, first_of<ko_list>(got(ko_mobile_topup_value_get_amount, topup))));
  EXPECT_EQ(text_of(got(ko_mobile_topup_value_get_amount, topup)), "[7]");
}

TEST(request_objects, containers_are_checked_when_set) {
  const auto dialog = created(ko_show_dialog_request_create);
  const auto number = integer_of(1);
  const auto text = string_of("Hello");
  ASSERT_OK(ko_show_dialog_request_set_brand_bar(dialog, list_with({number})));
  // One element of the wrong type is enough to refuse the whole list. Null is refused as well,
  // unlike for the merchant options of a transaction request, and the list [1] stays in place
  // after both refusals.
  EXPECT_REFUSED(ko_show_dialog_request_set_brand_bar(dialog, list_with({number, text})));
  EXPECT_REFUSED(ko_show_dialog_request_set_brand_bar(dialog, nullptr));
  EXPECT_EQ(text_of(got(ko_show_dialog_request_get_brand_bar, dialog)), "[1]");

  // The placeholder map takes integer keys with string values. The two calls below break one half
  // of that rule each: first the key, then the value.
  EXPECT_OK(ko_show_dialog_request_set_placeholder_items(dialog, map_with(number, text)));
  EXPECT_REFUSED(ko_show_dialog_request_set_placeholder_items(dialog, map_with(text, text)));
  EXPECT_REFUSED(ko_show_dialog_request_set_placeholder_items(dialog, map_with(number, number)));
}

TEST(request_objects, copies_refuse_what_was_slipped_into_a_container_later) {
  const auto foreign = created(ko_ecr_info_create);

  const auto basket = created(ko_basket_create);
  // The getter hands out the basket's own list, so adding to it goes past the check in the
  // basket's setter. The copier looks at the elements again and refuses.
  ASSERT_OK(ko_list_add(got(ko_basket_get_items, basket), foreign));
  EXPECT_REFUSED(ko_basket_copy(owned<ko_basket>().out(), basket));

  const auto topup = created(ko_mobile_topup_value_create);
  // This setter accepts the foreign element, so the copier is the first to refuse it.
  ASSERT_OK(ko_mobile_topup_value_set_amount(topup, list_with({foreign})));
  EXPECT_REFUSED(ko_mobile_topup_value_copy(owned<ko_mobile_topup_value>().out(), topup));

  const auto dialog = created(ko_show_dialog_request_create);
  const auto parameters = created(ko_map_create);
  ASSERT_OK(ko_show_dialog_request_set_resource_parameters(dialog, parameters));
  // The dialog holds this very map, not a copy of it, so a pair added after the setter's check
  // still ends up in the dialog.
  ASSERT_OK(ko_map_set(parameters, integer_of(1), foreign));
  EXPECT_REFUSED(ko_show_dialog_request_copy(owned<ko_show_dialog_request>().out(), dialog));
}

TEST(request_objects, a_copied_request_shares_objects_and_lists) {
  const auto request = created(ko_transaction_request_create);
  const auto options = list_with({created(ko_merchant_option_create, 1, string_of("x"))});
  ASSERT_OK(ko_transaction_request_set_merchant_options(request, options));
  ASSERT_OK(ko_transaction_request_set_retain_card(request, ko_c_bool_true));

  const auto copy = created(ko_transaction_request_copy, request);
  // Clearing the field in the original gives up only the original's reference. The copy still
  // returns the same list pointer, so a change to the list's contents would show through both
  // requests while both hold it.
  ASSERT_OK(ko_transaction_request_set_merchant_options(request, nullptr));
  EXPECT_EQ(got(ko_transaction_request_get_merchant_options, copy), options);
  EXPECT_EQ(got(ko_transaction_request_get_retain_card, copy), ko_c_bool_true);
}

TEST(request_objects, a_copied_basket_has_new_items_that_share_their_amounts) {
  const auto discount = created(ko_amount_discount_create, 50, chf, string_of("staff"));
  const auto item = created(ko_basket_item_create);
  ASSERT_OK(ko_basket_item_set_amount_discount(item, discount));
  const auto basket = created(ko_basket_create);
  ASSERT_OK(ko_basket_set_items(basket, list_with({item})));

  const auto copy = created(ko_basket_copy, basket);
  // The copy has its own item, so clearing the field in the original item does not reach it. The
  // discount is shared: the next check compares pointers, not contents.
  ASSERT_OK(ko_basket_item_set_amount_discount(item, nullptr));
  auto* copied_item = first_of<ko_basket_item>(got(ko_basket_get_items, copy));
  EXPECT_EQ(got(ko_basket_item_get_amount_discount, copied_item), discount);
  // No discount id was ever set on the item itself. The getter takes it from the discount, which
  // is why the original item, now without a discount, gives null.
  EXPECT_EQ(text_of(got(ko_basket_item_get_discount_id, copied_item)), "staff");
  EXPECT_EQ(got(ko_basket_item_get_discount_id, item), nullptr);
}

TEST(request_objects, a_copied_signature_request_has_lists_of_its_own) {
  const auto request = created(ko_show_signature_capture_request_create);
  const auto watermark = list_with({string_of("Shop")});
  const ko_color pen{1, 2, 3};
  ASSERT_OK(ko_show_signature_capture_request_set_watermark_items(request, watermark));
  ASSERT_OK(ko_show_signature_capture_request_set_signature_color(request, &pen));
  EXPECT_REFUSED(ko_show_signature_capture_request_set_signature_color(request, nullptr));

  const auto copy = created(ko_show_signature_capture_request_copy, request);
  // The request holds this same list, so the original loses its watermark here. The copy still
  // shows it because its list is separate.
  ASSERT_OK(ko_list_remove_all(watermark));
  EXPECT_EQ(text_of(got(ko_show_signature_capture_request_get_watermark_items, copy)), "[Shop]");
  // Neither brand bar was set, yet the two pointers differ, so the copy does not share the list
  // that a new request starts with.
  EXPECT_NE(got(ko_show_signature_capture_request_get_brand_bar, copy),
            got(ko_show_signature_capture_request_get_brand_bar, request));
  EXPECT_THAT(got(ko_show_signature_capture_request_get_signature_color, copy), ::testing::FieldsAre(1, 2, 3));
}

TEST(request_objects, three_getters_of_a_dialog_request_hand_out_owned_references) {
  // These owners are declared outside the block so that they outlive the dialog.
  owned<ko_string> language;
  owned<ko_map> placeholders, parameters;
  {
    const auto dialog = created(ko_show_dialog_request_create);
    ASSERT_OK(ko_show_dialog_request_get_language(dialog, language.out()));
    // A language that was never set is reported as success with a null string, not as a refusal.
    EXPECT_EQ(language, nullptr);
    ASSERT_OK(ko_show_dialog_request_set_language(dialog, string_of("de")));
    ASSERT_OK(ko_show_dialog_request_get_language(dialog, language.out()));
    ASSERT_OK(ko_show_dialog_request_get_placeholder_items(dialog, placeholders.out()));
    ASSERT_OK(ko_show_dialog_request_resource_get_parameters(dialog, parameters.out()));
  }
  // The dialog is gone by now, so the three objects live through the references that the getters
  // gave out. The caller has to release those, here through the owners. Maps that were never set
  // come out empty, not null.
  EXPECT_EQ(text_of(list_with({language, placeholders, parameters})), "[de, {}, {}]");
}

TEST(request_objects, creators_store_their_arguments) {
  const auto a = string_of("a"), b = string_of("b");
  // The arguments differ from one another, so a creator that swapped two of them would show in the
  // text. A coupon prints its currency as the number 31, where an amount prints CHF.
  EXPECT_EQ(text_of(created(ko_loyalty_coupon_create, integer_of(500), chf, integer_of(2), a, 3)),
            "loyalty_coupon(value=500 exponent=2 coupon_id='a' currency=31 coupon_rejection_reason=3)");
  // The first argument becomes the value and the second the type, the reverse of the order in the
  // text form.
  EXPECT_EQ(text_of(created(ko_loyalty_information_create, a, b)),
            "loyalty_information(loyalty_info_type='b' loyalty_function_type=0 value=a loyalty_number=(null))");
  EXPECT_EQ(text_of(created(ko_receipt_create, 7, a)), "receipt(recipient=7 value='a')");
  EXPECT_EQ(text_of(created(ko_third_party_app_payload_create, 1, a)),
            "third_party_app_payload(third_party_app_id=1 data=a)");
  const auto service = created(ko_vas_information_list_create, ko_c_vilt_kmp_match, map_with(integer_of(1), a));
  EXPECT_EQ(text_of(created(ko_vas_result_create, list_with({service}))),
            "vas_result( vas_information_list=[vas_information_list(vas_info_list_type=ko_c_vilt_kmp_match "
            "vas_information={1 -> a})])");
  const auto option = created(ko_print_option_create, 1, 2, 40, 4);
  EXPECT_THAT((std::vector{got(ko_print_option_get_recipient, option), got(ko_print_option_get_print_format, option),
                           got(ko_print_option_get_print_width, option), got(ko_print_option_get_print_flags, option)}),
              ::testing::ElementsAre(1, 2, 40, 4));
}

TEST(request_objects, bad_arguments_are_refused) {
  const auto text = string_of("x");
  const auto zero = integer_of(0), negative = integer_of(-1);
  owned<ko_loyalty_coupon> coupon;
  // Each of the four calls breaks one rule: a negative value, a negative exponent, currency 0, and
  // a missing value.
  EXPECT_REFUSED(ko_loyalty_coupon_create(coupon.out(), negative, chf, zero, text, 0));
  EXPECT_REFUSED(ko_loyalty_coupon_create(coupon.out(), zero, chf, negative, text, 0));
  EXPECT_REFUSED(ko_loyalty_coupon_create(coupon.out(), zero, 0, zero, text, 0));
  EXPECT_REFUSED(ko_loyalty_coupon_create(coupon.out(), nullptr, chf, zero, text, 0));
  EXPECT_REFUSED(ko_merchant_option_create(owned<ko_merchant_option>().out(), 1, nullptr));
  EXPECT_REFUSED(ko_print_option_create(owned<ko_print_option>().out(), 1, 1, -1, 0));
  EXPECT_REFUSED(ko_vas_information_list_create(owned<ko_vas_information_list>().out(), 1, nullptr));
  // The result takes a list of information lists, so a string as an element is refused.
  EXPECT_REFUSED(ko_vas_result_create(owned<ko_vas_result>().out(), list_with({text})));
  EXPECT_REFUSED(ko_ecr_info_set_type(created(ko_ecr_info_create), ko_c_eit_undefined));
  EXPECT_REFUSED(ko_command_request_set_card_command(created(ko_command_request_create), nullptr));
}

TEST(request_objects, only_creators_copiers_decimals_and_colours_log_their_calls) {
  log_capture log;
  const auto amount = created(ko_amount_create, 1, chf);
  // This getter leaves no line in the expected log, while the decimal getter after it does.
  got(ko_amount_get_value, amount);
  got(ko_amount_get_decimal_value, amount);
  EXPECT_REFUSED(ko_amount_set_decimal_value(amount, -1));
  const auto info = created(ko_display_product_info_create);
  got(ko_display_product_info_get_background_color, created(ko_display_product_info_copy, info));

  std::string calls;
  for (const auto& record : log.take()) {
    // An ENTER record adds the function's name and a space, and any other record adds its message
    // and ends the line. A logged call thus becomes one line, such as "ko_amount_create EXIT", and
    // a refused call ends with its result code in place of EXIT.
    calls += record.message == "ENTER" ? record.function + " " : record.message + "\n";
  }
  EXPECT_EQ(calls,
            "ko_amount_create EXIT\n"
            "ko_amount_get_decimal_value EXIT\n"
            "ko_amount_set_decimal_value ResultCode ko_c_rc_invalid_argument\n"
            "ko_display_product_info_create EXIT\n"
            "ko_display_product_info_copy EXIT\n"
            "ko_display_product_info_get_background_color EXIT\n");
}

}  // namespace
}  // namespace kolt::testing
