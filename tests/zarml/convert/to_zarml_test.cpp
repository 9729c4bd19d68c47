/*
 * Checks how requests become ZARML messages by comparing the text of a message, whole or in part,
 * with text written out by hand. The helpers at the top build amounts, lists and coupons, and
 * wire() reduces a message to a short form for the comparison. Tests that need a terminal share a
 * fixture and change its settings, properties or reported features before they build a request.
 * Refusals are seen through attempt(), which gives back a result code.
 */
#include <gmock/gmock.h>

#include <functional>

#include "backend/terminal_settings.h"
#include "data/command.h"
#include "data/dialog.h"
#include "data/ecr_info.h"
#include "data/mobile_topup.h"
#include "data/print_data.h"
#include "data/transaction_request.h"
#include "data/vas.h"
#include "support/api.h"
#include "zarml/convert/to_zarml/requests.h"
#include "zarml/convert/transaction_types.h"
#include "zarml/protocol/messages/admin.h"

namespace kolt {
namespace {

using ::testing::HasSubstr;

constexpr int32_t all_guides = 0xFFF;
constexpr ko_bool yes = ko_c_bool_true, no = ko_c_bool_false;

ref<ko_string> str(std::string text) { return make<ko_string>(std::move(text)); }
ref<ko_integer> number(int64_t value) { return make<ko_integer>(value); }
// The value counts units of the last decimal place, so 1250 with exponent 2 is CHF 12.50. A
// negative exponent makes an amount that has to be refused.
ref<ko_amount> chf(int64_t value, int32_t exponent = 2) { return make<ko_amount>(value, currency_chf, exponent); }

// Lets the callback set the fields before the object is handed out, so an object with several
// fields can be a const local or an argument. T cannot be deduced from the callback, so callers
// name it.
template <class T>
ref<T> filled(std::invocable<T&> auto fill) {
  auto result = make<T>();
  fill(*result);
  return result;
}

ref<ko_list> list(std::vector<ref<object>> items) {
  return filled<ko_list>([&](auto& result) { result.items = items; });
}

ref<ko_map> map(ref<object> key, ref<object> value) {
  return filled<ko_map>([&](auto& result) { result.set(key, value); });
}

// "Function: body", as it is sent but without the prefix of the names, and with single quotes.
std::string wire(const zarml_message& message) {
  std::string text = message.to_string();
  // Cuts everything up to the end of the first prefixed tag, which is the root element with its
  // attributes, so expected texts need not repeat them.
  text = text.substr(text.find('>', text.find("<zarml:")) + 1);
  // Drops the closing root tag. If none is left, rfind() gives npos and min() picks the last
  // character instead, so a root that closes itself and is followed by one character leaves an
  // empty body. At least one character must follow the first tag.
  text.erase(std::min(text.rfind("</"), text.size() - 1));
  for (size_t at; (at = text.find("zarml:")) != std::string::npos;) text.erase(at, 6);
  std::replace(text.begin(), text.end(), '"', '\'');
  return p_c_zm_function.t2p(message.function()) + ": " + text;
}

std::string amount(std::string_view name, int64_t value) {
  return fmt::format("<{0} Currency='CHF' Exponent='2'>{1}</{0}>", name, value);
}

ref<ko_loyalty_coupon> coupon(int32_t currency = currency_chf) {
  return filled<ko_loyalty_coupon>([&](auto& result) {
    result.amount = number(50);
    result.id = str("c");
    result.currency = currency;
    result.exponent = number(2);
  });
}
// What a list with the default coupon() has to become; a value changed there must change here too.
const std::string coupons_text =
    "<LoyaltyCouponList><LoyaltyCoupon CouponId='c' Currency='CHF' Exponent='2'>50</LoyaltyCoupon></LoyaltyCouponList>";

ref<ko_item_quantity> quantity(int32_t exponent) {
  return filled<ko_item_quantity>([&](auto& result) {
    result.quantity = 15;
    result.exponent = exponent;
    result.quantity_type = str("l");
  });
}

class to_zarml : public ::testing::Test {
 protected:
  to_zarml() {
    terminal.settings = make<ko_terminal_settings>();
    request->amount = chf(1250);
    request->transaction_data = data;
  }

  ko_terminal_settings& settings() { return *terminal.settings; }

  // Replaces all features at once: those left out of the braces fall back to their defaults and do
  // not keep what an earlier report said.
  void report(const ko_terminal_features& features) {
    terminal.facts.update([&](auto& facts) { facts.features = features; });
  }

  // Builds the message from the whole request and not from single amounts, so the terminal's
  // properties do not complete it. The guides stay in the settings after the call, which is why
  // each call sets them anew.
  std::string transaction(int32_t type, int32_t guides = ko_c_guide_retail) {
    settings().guides = guides;
    return wire(transaction_request(terminal, {.type = type, .request = request}));
  }

  // Lists the options in the order in which they are sent, each followed by a space. substr(6)
  // drops the six characters of the prefix. Both the type and the value of an option are
  // dereferenced, so neither may be null.
  static std::string options_of(const p_zm_request_login& login) {
    std::string text;
    for (const auto& option : login.protocol_option_list->items) {
      text += fmt::format("{}={} ", option.option_type->substr(6), *option.value);
    }
    return text;
  }

  terminal_data terminal;
  // The refs are const, but the objects behind them are not. The request holds data as its
  // transaction data, so a field set in data changes the request as well.
  const ref<ko_transaction_request> request = make<ko_transaction_request>();
  const ref<ko_transaction_data> data = make<ko_transaction_data>();
};

// Settings at their defaults add nothing to the protocol options beyond level and guides. The
// integrator id and the manufacturer flags are sent as 0 although nothing sets them.
TEST_F(to_zarml, login_with_the_usual_settings) {
  terminal.properties.update([](auto& properties) {
    properties.pos_id = str("till 1");
    // The flags are sent in decimal, 0x11 as 17, while the guides go out in hexadecimal.
    properties.print_options.add(make<ko_print_option>(ko_c_rcp_merchant, ko_c_pfmt_normal, 40, 0x11));
  });
  EXPECT_EQ(wire(login_request(terminal)),
            "Login: <PosId>till 1</PosId><IntegratorId>0</IntegratorId><ProtocolOptionList>"
            "<ProtocolOption OptionType='ProtocolLevel'>3</ProtocolOption>"
            "<ProtocolOption OptionType='Guides'>1</ProtocolOption></ProtocolOptionList><PrintOptionList>"
            "<PrintOptions Recipient='Merchant' PrintFormat='Normal' PrintWidth='40' PrintFlags='17' />"
            "</PrintOptionList><ManufacturerFlags>0</ManufacturerFlags>");
}

// With the retail guide alone, options such as PartialCommit, Tip or QRCTimeout are left out
// although they are set. With all guides they appear between the others, in the fixed order of the
// message. The timeouts all differ, so a mix-up between two of them would show.
TEST_F(to_zarml, login_sends_unusual_settings_of_the_enabled_guides) {
  ko_terminal_settings& s = settings();
  s.auto_commit = s.dcc = s.auto_shift_management = s.auto_shutter_management = s.tip_allowed = no;
  s.partial_commit = s.partial_approval = s.allow_closed_card_insert = s.fast_ntf_mode = s.persistent_state = yes;
  s.card_insertion_timeout = 1, s.card_removal_timeout = 2, s.commit_timeout = 3;
  s.proceed_timeout = 4, s.qrctimeout = 60, s.late_checkin_timeout = 6;
  terminal.properties.update([](auto& properties) { properties.allowed_third_party_apps = 1; });
  EXPECT_EQ(options_of(login_request(terminal)),
            "ProtocolLevel=3 Guides=1 AutoCommit=0 Dcc=0 CardInsertionTimeout=1 CardRemovalTimeout=2 CommitTimeout=3 "
            "PartialApproval=1 AllowClosedCardInsert=1 PersistentState=1 ");
  s.guides = all_guides;
  EXPECT_EQ(options_of(login_request(terminal)),
            "ProtocolLevel=3 Guides=FFF AutoCommit=0 Dcc=0 AutoShiftManagement=0 AutoShutterManagement=0 "
            "PartialCommit=1 CardInsertionTimeout=1 CardRemovalTimeout=2 CommitTimeout=3 PartialApproval=1 "
            "ProceedTimeout=4 Tip=0 AllowClosedCardInsert=1 FastNtfMode=1 QRCTimeout=60 LateCheckinTimeout=6 "
            "ThirdPartyApps=1 PersistentState=1 ");
}

// A login can be built before the terminal's features are known and corrected by
// adjust_login_to_features(), or built once they are known. Both ways are covered, and they do not
// give the same options.
TEST_F(to_zarml, login_asks_for_nothing_that_the_terminal_lacks) {
  settings().auto_commit = settings().persistent_state = yes;
  p_zm_request_login early = login_request(terminal);

  report({.auto_commit = ko_c_fs_supported, .protocol_level = ko_c_pl_zarml_2_2, .persistent_state = yes});
  adjust_login_to_features(early, terminal);
  EXPECT_EQ(options_of(early), "ProtocolLevel=3 Guides=1 PersistentState=1 ");

  // The adjusted message keeps its PersistentState entry and only the value changes to 0. No
  // AutoCommit entry is added.
  report({.auto_commit = ko_c_fs_not_supported, .protocol_level = ko_c_pl_zarml_2_2, .persistent_state = no});
  adjust_login_to_features(early, terminal);
  EXPECT_EQ(options_of(early), "ProtocolLevel=3 Guides=1 PersistentState=0 ");
  // Built with the features known, the login leaves PersistentState out and turns AutoCommit off,
  // although the settings ask for both.
  EXPECT_EQ(options_of(login_request(terminal)), "ProtocolLevel=3 Guides=1 AutoCommit=0 ");

  // Features that are reported but all at their defaults make the login fail, unlike features not
  // reported at all, as for the early login above.
  report({});
  EXPECT_EQ(attempt([&] { login_request(terminal); }), ko_c_rc_api_function_disallowed);
}

// Without long_ecr_info_supported a text has room for 30 bytes. After 28 x, the three bytes of €
// do not fit and are dropped as a whole, é takes exactly the last two and loses the ! behind it,
// and abc is cut to ab.
TEST_F(to_zarml, ecr_texts_are_cut_at_a_whole_character) {
  const std::string x28(28, 'x');
  const auto info = make<ko_ecr_info>();
  info->name = str(x28 + "€");
  info->version = str(x28 + "é!");
  info->integrator_solution = str(x28 + "abc");
  terminal.properties.update([&](auto& properties) { properties.ecr_data.add(info); });
  const auto expected = [&](const char* name, const char* version) {
    return fmt::format(
        "SystemInformation: <EcrData><EcrInfo EcrInfoType='EcrApplication' EcrInfoName='{0}{1}' "
        "EcrInfoVers='{0}{2}' IntegratorSolution='{0}ab' /></EcrData>",
        x28, name, version);
  };
  EXPECT_EQ(wire(system_information_request(terminal)), expected("", "é"));
  // Name and version now keep all their 31 bytes. The integrator solution is still cut at 30, so
  // ab stays fixed in the expected text.
  report({.long_ecr_info_supported = yes});
  EXPECT_EQ(wire(system_information_request(terminal)), expected("€", "é!"));
}

TEST_F(to_zarml, every_transaction_type_is_sent_as_its_own_function) {
  request->amount_other = chf(100);
  // Packs acquirer 7, kind 4, the terminal id in eight characters, the sequence number 42 in eight
  // digits and the reference 123. Types such as a reversal cannot be built without it.
  data->zarn_trx_ref_num = str("2:7:4:TERMINAL00000042123");
  // Relies on the types being consecutive numbers. The amount is set again in each round because
  // the second half of the round before removed it.
  for (int32_t type = ko_c_tt_purchase; type <= ko_c_tt_activate_card; ++type) {
    request->amount = chf(1250);
    EXPECT_THAT(transaction(type), ::testing::StartsWith(p_c_zm_transaction_type.t2p(type) + ": "));
    request->amount = nullptr;
    // Checks both directions: a required amount that is not missed fails the test just as an
    // optional one that is demanded.
    EXPECT_EQ(attempt([&] { transaction(type); }) == ko_c_rc_ok, find_transaction_type(type)->amount_optional) << type;
  }
}

// The request has something for several guides, and one guide is turned on at a time. The amount
// and a TransactionData element, even an empty one, appear in all six cases, while language, tip
// or discount need their own guide. The empty basket appears in none. Whole texts are compared, so
// a field under the wrong guide is noticed.
TEST_F(to_zarml, guides_decide_what_a_purchase_carries) {
  request->amount_tip = chf(100);
  request->amount_discount = make<ko_amount_discount>(30, currency_chf, 2);
  request->loyalty_coupon_list.add(coupon());
  request->basket = make<ko_basket>();
  data->language = str("fr");
  data->tip_allowed = no;
  data->multi_currency_flag = yes;
  data->dvq_mode = ko_c_dvqm_mandatory;
  data->dvq_clearing_delay = 5;
  const std::pair<int32_t, std::string> cases[] = {
      {ko_c_guide_retail, "<TransactionData />"},
      {ko_c_guide_petrol, "<TransactionData /><Language>fr</Language>"},
      {ko_c_guide_banking, "<TransactionData MultiCurrencyFlag='1' />"},
      {ko_c_guide_gastro, "<TransactionData TipAllowed='0' />" + amount("AmountTip", 100)},
      {ko_c_guide_austrian_use_cases, "<TransactionData DVQMode='Mandatory' DVQClearingDelay='5' />"},
      {ko_c_guide_value_added_services, "<TransactionData />" + coupons_text + amount("AmountDiscount", 30)},
  };
  for (const auto& [guide, rest] : cases) {
    EXPECT_EQ(transaction(ko_c_tt_purchase, guide), "Purchase: " + amount("Amount", 1250) + rest);
  }
}

// The request stays the same for all five messages, so the differences come from the type and, for
// the pre-authorization, also from the guide. The reversal carries no amount, the cancelled
// reservation neither amount nor customer, and of the five only the finalized purchase has the
// basket and the additional information.
TEST_F(to_zarml, each_type_takes_its_own_share_of_one_request) {
  request->user_id = number(3);
  request->customer_data = map(number(ko_c_cdt_customer_id), str("me"));
  request->additional_info = map(number(77), str("pump"));
  request->basket = make<ko_basket>();
  request->basket->items.add(filled<ko_basket_item>([](auto& item) {
    item.item_id = str("diesel");
    item.amount_total = chf(900);
    item.amount_tax = chf(70);
    item.item_quantity = quantity(1);
  }));
  data->zarn_trx_ref_num = str("2:7:4:TERMINAL00000042123");
  data->sub_transactions.add(filled<ko_sub_transaction>([](auto& part) {
    part.function = ko_c_tt_giro;
    part.amount = chf(5);
  }));
  const std::string total = amount("Amount", 1250);
  const std::string customer =
      "<CustomerData><CustomerDataItem CustomerDataType='CustomerId'>me</CustomerDataItem></CustomerData>";
  // Both texts follow from the reference set above. The acquirer's is 01, the acquirer 7 in eleven
  // digits and 123; the terminal's is 00, TERMINAL and 42 without its leading zeros. The text
  // closes the tag, so whatever follows is a sibling of TransactionData.
  const std::string acquirer = "AcqTransRef='0100000000007123' />", both = "TrmTransRef='00TERMINAL42' " + acquirer;

  EXPECT_EQ(transaction(ko_c_tt_reversal),
            "Reversal: <UsrId>3</UsrId><TransactionData AcqId='7' TransSeq='42' " + both + customer);
  EXPECT_EQ(transaction(ko_c_tt_cancel_reservation), "CancelReservation: <TransactionData AcqId='7' " + acquirer);
  EXPECT_EQ(transaction(ko_c_tt_pre_authorization, ko_c_guide_unattended),
            "PreAuthorization: <UsrId>3</UsrId>" + total + customer +
                "<TransactionData AcqId='7' TransRef='123' TransSeq='42' " + both +
                "<RetainCardFlag>0</RetainCardFlag>");
  EXPECT_EQ(transaction(ko_c_tt_finalize_purchase),
            "FinalizePurchase: <TransactionData AcqId='7' TransRef='123' TransSeq='42' " + both + total +
                "<Basket><Item ItemId='diesel'>" + amount("AmountTotal", 900) + amount("AmountTax", 70) +
                "<ItemQuantity ItemQuantityType='l' Exponent='1'>15</ItemQuantity></Item></Basket><AdditionalInfoList>"
                "<AdditionalInfoItem ItemTextcode='77'>pump</AdditionalInfoItem></AdditionalInfoList>");
  // Uses TransRef but not TransSeq or the terminal's reference. The part has an amount of 5 beside
  // a total of 1250, so the parts need not add up to the total.
  EXPECT_EQ(transaction(ko_c_tt_combined), "Combined: " + total + "<TransactionData AcqId='7' TransRef='123' " +
                                               acquirer + "<SubTransactionList><SubTransaction Function='Giro'>" +
                                               amount("Amount", 5) + "</SubTransaction></SubTransactionList>");
}

// A call with bare amounts takes user id, sequence counter and merchant option from the
// properties. A call with a whole request takes none of these, so the second message has no user
// id and an empty TransactionData.
TEST_F(to_zarml, properties_complete_amounts_but_not_a_whole_request) {
  terminal.properties.update([&](auto& properties) {
    properties.user_id = 9;
    properties.transaction_data = filled<ko_transaction_data>([](auto& own) { own.ecr_seq_counter = number(4); });
    // An empty map must not leave an empty element behind.
    properties.customer_data = make<ko_map>();
    properties.merchant_options.add(filled<ko_merchant_option>([](auto& option) {
      option.type = ko_c_mot_shift_number;
      option.value = str("2");
    }));
  });
  // The cashback amount is sent under the name AmountOther.
  const transaction_arguments amounts{
      .type = ko_c_tt_purchase_with_cashback, .amount = chf(1250), .amount_cashback = chf(200)};
  EXPECT_EQ(wire(transaction_request(terminal, amounts)),
            "PurchaseWithCashback: <UsrId>9</UsrId>" + amount("Amount", 1250) + amount("AmountOther", 200) +
                "<TransactionData EcrSeqCounter='4' /><MerchantOptionList>"
                "<MerchantOption MerchantOptionType='ShiftNumber'>2</MerchantOption></MerchantOptionList>");
  EXPECT_EQ(transaction(ko_c_tt_purchase), "Purchase: " + amount("Amount", 1250) + "<TransactionData />");
  EXPECT_EQ(wire(activate_request(terminal)), "Activate: <UsrId>9</UsrId>");
}

// Details such as the CVC2 are held back until the transaction data has a field that makes them
// useful. Allowed accounts are enough for InitTransaction, but BalanceInquiry then still sends
// only the language and needs the card reference.
TEST_F(to_zarml, card_details_go_only_with_something_that_names_the_card) {
  EXPECT_EQ(wire(init_transaction_request(terminal, {})), "InitTransaction: ");
  // The properties refer to the same object, so fields set after this line reach the later
  // requests without another update.
  terminal.properties.update([&](auto& properties) { properties.transaction_data = data; });
  data->language = str("fr");
  data->cvc2 = number(123);
  // Sent as 0631: the month comes before the two-digit year and is one higher than the stored 5.
  data->app_expiration_date = make<ko_timedate>(ko_timedate_values{.year = 2031, .month = 5});
  data->token_pan = str("t");
  EXPECT_EQ(wire(init_transaction_request(terminal, {})), "InitTransaction: <Language>fr</Language>");
  data->allowed_accounts = number(1);
  EXPECT_THAT(wire(init_transaction_request(terminal, {})),
              HasSubstr("<TransactionData Cvc2='123' AllowedAccounts='1' />"));
  EXPECT_EQ(wire(balance_inquiry_request(terminal)), "BalanceInquiry: <Language>fr</Language>");
  data->card_ref = str("r");
  EXPECT_EQ(wire(balance_inquiry_request(terminal)),
            "BalanceInquiry: <TransactionData CardRef='r' Cvc2='123' AppExpirationDate='0631' TokenPan='t' />"
            "<Language>fr</Language>");
}

TEST_F(to_zarml, dialogs) {
  const auto dialog = make<ko_show_dialog_request>();
  dialog->brand_mode = ko_c_bm_selected;
  dialog->brand_bar = list({number(1), number(2)});
  dialog->language = str("it");
  dialog->placeholder_items = map(number(1), str("Hello"));
  dialog->resource_parameters = map(number(1), str("4"));
  // Stops inside the ResourceData tag, because ShowDialog goes on with child elements while
  // InitTransaction closes the tag at once. Timeout 60 and the theme are defaults of the dialog.
  const std::string parameters = fmt::format(
      "<ResourceParameterList><ResourceParameter ResourceParameterType='{}'>4</ResourceParameter>"
      "</ResourceParameterList><ResourceData ResourceId='{}' Timeout='60' Theme='Zarn'",
      p_c_zm_resource_parameter_type.t2p(1), p_c_zm_resource_id.t2p(dialog->resource_id));
  EXPECT_EQ(wire(show_dialog_request(dialog)),
            "ShowDialog: " + parameters +
                "><Language>it</Language><PlaceholderItemList><PlaceholderItem PlaceholderNumber='1'>Hello"
                "</PlaceholderItem></PlaceholderItemList></ResourceData><BrandBar BrandMode='Selected'>" +
                p_c_zm_brand_bar_brand.t2p(1) + ", " + p_c_zm_brand_bar_brand.t2p(2) + "</BrandBar>");

  data->language = str("fr");
  terminal.properties.update([&](auto& properties) { properties.transaction_data = data; });
  // Inside another request the dialog loses its placeholders and brand bar. Its language moves up
  // to the request, where it wins over the fr of the properties.
  EXPECT_EQ(wire(init_transaction_request(terminal, {.amount = chf(5), .dialog = dialog})),
            "InitTransaction: " + amount("Amount", 5) + "<Language>it</Language>" + parameters + " />");

  const auto capture = make<ko_show_signature_capture_request>();
  // The brand mode is left at its default, All, for which the list is not read, so an element that
  // is no brand number does not matter.
  capture->brand_bar = list({str("not read")});
  // Each channel becomes two hexadecimal digits, so the result is 0AB00C and not AB0C.
  capture->signature_color = {0x0A, 0xB0, 0x0C};
  capture->watermark_items = list({str("Shop")});
  EXPECT_THAT(
      wire(show_signature_capture_request(capture)),
      ::testing::EndsWith("ImageFileFormat='Png' ImageHeight='150' ImageWidth='200' BackgroundColor='FFFFFF' "
                          "WatermarkColor='000000' SignatureColor='0AB00C'><WatermarkItemList><WatermarkItem>"
                          "Shop</WatermarkItem></WatermarkItemList></SignatureData><BrandBar BrandMode='All' />"));

  const auto command = make<ko_command_request>();
  command->card_reader = ko_c_cr_icc;
  command->card_command = str("00A4");
  command->positive_answers = list({str("9000")});
  // The language is the fr from the properties. Order number 0 and the empty CommandResources are
  // sent although the command does not set them.
  EXPECT_EQ(wire(send_card_command_request(terminal, list({command}))),
            "SendCardCommand: <Language>fr</Language><CommandRequestList><CommandRequest OrderNumber='0' "
            "CardReader='ICC'><CardCommand>00A4</CardCommand><PositiveAnswerList><PositiveAnswer>9000</PositiveAnswer>"
            "</PositiveAnswerList><CommandResources /></CommandRequest></CommandRequestList>");
}

TEST_F(to_zarml, requests_of_their_arguments_alone) {
  const auto information = filled<ko_loyalty_information>([](auto& result) {
    result.value = str("ab");
    result.loyalty_number = str("not sent");
  });
  // The coupons of an item do not appear in the basket that is sent. The image bytes abc go out in
  // Base64, as YWJj.
  const auto item = filled<ko_loyalty_item>([](auto& result) {
    result.amount = chf(5);
    result.loyalty_coupons.add(coupon());
    result.display_product_info = filled<ko_display_product_info>([](auto& info) { info.image_data = str("abc"); });
  });
  const auto vas = make<ko_vas_result>();
  vas->vas_information_list.add(make<ko_vas_information_list>());
  const auto topup = filled<ko_mobile_topup_value>([](auto& value) { value.amount = list({chf(1), chf(2)}); });
  const auto payload = filled<ko_third_party_app_payload>([](auto& result) {
    result.third_party_app_id = ko_c_tpaid_linkly_slave_app;
    result.data = str("ab");
  });

  // An unset flag is left out, but one set to no is sent as 0. An empty coupon list vanishes,
  // whereas an empty list of settings or loyalty information is sent as an empty element. Loyalty
  // values and app payloads are sent in hexadecimal, ab as 6162. None of these functions takes a
  // terminal, so settings and properties cannot change the result.
  const std::pair<zarml_message, std::string> cases[] = {
      {commit_request({}), "Commit: "},
      {commit_request({chf(5, 3)}), "Commit: <Amount Currency='CHF' Exponent='3'>5</Amount>"},
      {cancel_notification({}), "Cancel: "},
      {cancel_notification({.silent = yes, .retain_card = no}),
       "Cancel: <RetainCardFlag>0</RetainCardFlag><SilentFlag>1</SilentFlag>"},
      {amt_adjustment_notification({.amount = chf(5), .coupons = list({}), .loyalty_information = list({})}),
       "AmtAdjustment: " + amount("Amount", 5) + "<LoyaltyInformationList />"},
      {amt_adjustment_notification(
           {.amount = chf(5), .coupons = list({coupon()}), .loyalty_information = list({information})}),
       "AmtAdjustment: " + amount("Amount", 5) + coupons_text +
           "<LoyaltyInformationList><LoyaltyInformation>6162</LoyaltyInformation></LoyaltyInformationList>"},
      {change_settings_request(make<ko_map>()), "ChangeSettings: <SettingsList />"},
      {change_settings_request(map(number(5), str("de"))),
       "ChangeSettings: <SettingsList><Setting SettingType='Language'>de</Setting></SettingsList>"},
      {counter_request(ko_c_cntt_balance), "CounterRequest: <CounterType>Balance</CounterType>"},
      {receipt_request(ko_c_rrt_list), "ReceiptRequest: <ReceiptRequestType>List</ReceiptRequestType>"},
      {device_maintenance_request(ko_c_mt_clean_readers),
       "DeviceMaintenance: <MaintenanceType>CleanReaders</MaintenanceType>"},
      {change_language_notification(str("de")), "ChangeLanguage: <Language>de</Language>"},
      {open_dialog_mode_request(no), "OpenDialogMode: <SilentFlag>0</SilentFlag>"},
      {print_on_terminal_request(str("a<b")), "PrintOnTerminal: <TicketData>a&lt;b</TicketData>"},
      {loyalty_data_request({ko_c_lft_query, str("t"), str("ab"), yes}),
       "LoyaltyData: <LoyaltyData LoyaltyDataType='t' LoyaltyFunctionType='Query'>6162</LoyaltyData>"
       "<RetainCardFlag>1</RetainCardFlag>"},
      {provide_loyalty_basket_request(list({item})),
       "ProvideLoyaltyBasket: <LoyaltyBasket><LoyaltyItem>" + amount("Amount", 5) +
           "<DisplayProductInfo ImageFileFormat='Jpeg' ImageWidth='0' ImageHeight='0' BackgroundColor='FFFFFF'>YWJj"
           "</DisplayProductInfo></LoyaltyItem></LoyaltyBasket>"},
      {provide_vas_result_request(vas), "ProvideVasResult: <VasInformationList />"},
      {mobile_topup_request({ko_c_mtt_reversal, topup}),
       "MobileTopupReversal: <MobileTopupValue>" + amount("Amount", 1) + amount("Amount", 2) + "</MobileTopupValue>"},
      {age_check_request(number(18)), "AgeCheck: <TransactionData><AgeToCheck>18</AgeToCheck></TransactionData>"},
      {third_party_app_data_notification(payload),
       "ThirdPartyAppData: <ThirdPartyAppPayload ThirdPartyAppId='LinklySlaveApp'>6162</ThirdPartyAppPayload>"},
  };
  for (const auto& [message, expected] : cases) EXPECT_EQ(wire(message), expected);
  // The conversion shows in the caller's object: the value was made as ab and now reads 6162, so
  // the old text cannot be expected there afterwards.
  EXPECT_EQ(information->value->to_string(), "6162");
}

TEST_F(to_zarml, refuses_what_cannot_be_sent) {
  // Works on a copy with transaction data of its own, so a case that sets a field does not write
  // to the fixture's data and the cases stay independent.
  const auto with = [this](int32_t type, std::function<void(ko_transaction_request&)> change) {
    const auto changed = make<ko_transaction_request>(*request);
    changed->transaction_data = make<ko_transaction_data>();
    change(*changed);
    transaction_request(terminal, {.type = type, .request = changed});
  };
  const auto as_it_is = [](auto&) {};
  const auto item = filled<ko_loyalty_item>([](auto& result) { result.item_quantity = quantity(-1); });
  const auto command = filled<ko_command_request>([](auto& result) { result.card_reader = 1, result.order = -1; });
  const auto option = filled<ko_merchant_option>([](auto& result) { result.type = ko_c_mot_shift_number; });

  // Acquirer and reference are needed together, so acq_id alone is refused just as acq_trans_ref
  // alone. The large key is 2 to the power of 32 plus 5. Its low 32 bits are the 5 that means
  // Language, so a key cut to 32 bits before the lookup would pass as a known setting.
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"unknown type", [&] { with(ko_c_tt_activate_card + 1, as_it_is); }},
      {"cashback without its amount", [&] { with(ko_c_tt_purchase_with_cashback, as_it_is); }},
      {"reversal without data", [&] { with(ko_c_tt_reversal, [](auto& r) { r.transaction_data = nullptr; }); }},
      {"reversal without sequence number", [&] { with(ko_c_tt_reversal, as_it_is); }},
      {"finalizing without reference", [&] { with(ko_c_tt_finalize_purchase, as_it_is); }},
      {"acquirer without reference",
       [&] { with(ko_c_tt_cancel_reservation, [](auto& r) { r.transaction_data->acq_id = number(7); }); }},
      {"reference without acquirer",
       [&] { with(ko_c_tt_cancel_reservation, [](auto& r) { r.transaction_data->acq_trans_ref = str("1"); }); }},
      {"foreign element", [&] { with(ko_c_tt_purchase, [](auto& r) { r.merchant_options = list({str("x")}); }); }},
      {"option without value", [&] { with(ko_c_tt_purchase, [&](auto& r) { r.merchant_options = list({option}); }); }},
      {"no currency", [] { commit_request({make<ko_amount>(1, 0, 2)}); }},
      {"negative exponent", [] { commit_request({chf(1, -1)}); }},
      {"adjustment without amount", [] { amt_adjustment_notification({}); }},
      {"coupon without currency",
       [] { amt_adjustment_notification({.amount = chf(1), .coupons = list({coupon(0)})}); }},
      {"foreign key", [] { change_settings_request(map(str("5"), str("de"))); }},
      {"key that is known in its low bits", [] { change_settings_request(map(number((1LL << 32) + 5), str("de"))); }},
      {"negative quantity exponent", [&] { provide_loyalty_basket_request(list({item})); }},
      {"negative order", [&] { send_card_command_request(terminal, list({command})); }},
      {"unknown top-up type",
       [] {
         mobile_topup_request({3, make<ko_mobile_topup_value>()});
       }},
  };
  for (const auto& [name, build] : cases) EXPECT_REFUSED(attempt(build)) << name;
}

}  // namespace
}  // namespace kolt
