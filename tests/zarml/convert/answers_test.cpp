/*
 * Feeds small XML documents to the readers of the terminal's answers and notifications and
 * compares what they make of them. A test passes a reader and a body to outcome, which adds the
 * prefix, runs the reader on the fixture's terminal and gives the text form of the result or the
 * name of the failure code. Some readers hand back an object; others store what they read in
 * terminal.facts, which the later tests inspect. The terminal lives for one test, so calls within
 * a test build on each other and their order matters there.
 */
#include "zarml/convert/answers.h"

#include "data/card_data.h"
#include "data/terminal_information.h"
#include "texts/translations.h"

namespace kolt::testing {
namespace {

using answers = answer_fixture;

// Many cases append this same receipt to a body and expect its text form in the result, so the two
// constants must change together. The recipient 'Merchant' is shown as 1.
const std::string receipt = "<PrintData><Receipt Recipient='Merchant'>Thanks</Receipt></PrintData>";
const std::string shown_receipt = "print_data(receipts=[receipt(recipient=1 value='Thanks')] receipt_items=(null))";

// The pointer type admits only readers that return ref<object> itself. Those with another result,
// or none, go straight to the outcome template in the tests below.
struct answer_case {
  ref<object> (*read)(terminal_data&, const s_p_xml_node&);
  // attributes comes last and has a default, so that a case can leave it out; it is needed where
  // the root element itself decides, as with Function in the top-up cases.
  std::string body, shown, attributes{};
};

// The attributes carry the sequence number. The balance reader takes ActSeqCounter, so 6 wins over
// a PeriodSeqCounter of 7, while the reconciliation case is satisfied with PeriodSeqCounter alone.
// With neither, the balance reader reports an invalid answer.
std::string counters(const std::string& attributes, const std::string& content = "") {
  return "<Counters CounterType='Balance' " + attributes + ">" + content + "</Counters>";
}

// One basket with one item, so that each case spells out just the part of the item it is about.
// ItemId '7' reappears in the text form as item_id='7'.
std::string loyalty_item(const std::string& content) {
  return "<LoyaltyBasket><LoyaltyItem ItemId='7'>" + content + "</LoyaltyItem></LoyaltyBasket>";
}

// Serves the answer that finishes a checkout and, further down, the notification, since both read
// this same element.
std::string checkout(const std::string& content) {
  return "<VasCheckoutInformation>" + content + "</VasCheckoutInformation>";
}

TEST_F(answers, become_their_objects) {
  // The tag is left open on purpose: each case adds its own counts and closes it. AcqId does not
  // fit into 32 bits and must still come out whole, and the unknown CardProductType 'New' comes
  // out as 0 without the answer being refused.
  const std::string counter =
      "<Counter BrandName='Blue' PaymentProtocol='ev' CardProductType='New' AcqId='5000000000' ";
  // The name 'Ada' must not turn up in the expected texts: where the holder is shown at all, it is
  // as '****'.
  const std::string card = "<CardData BrandName='Blue' Cardholder='Ada'/>";
  // Currency and Exponent are attributes and the amount is the content, so this reads as amount=9.
  const std::string saldo = "<AmountSaldo Currency='CHF' Exponent='2'>9</AmountSaldo>";
  // Some rows show rules that are easy to miss. An unknown ReceiptItemType drops that item and
  // keeps the next one. Amounts below a Total take its currency and exponent, here EUR and 3. Of
  // two VasInformation entries of one type the later stays, hence {1 -> b}. An ItemQuantity of
  // 2147483648, one above the largest signed 32-bit number, is refused. Without a battery level
  // 100 is reported. The address defaults apply when NetworkInformation is absent, not when it
  // merely lacks the address.
  const answer_case cases[] = {
      {read_reconfig_answer, "", "(null)"},
      {read_rollback_answer, receipt, shown_receipt},
      {read_dcc_rates_answer, "", refused},
      {read_dcc_rates_answer,
       "<PrintData><ReceiptItems ReceiptType='ActivateCard'><ReceiptItem ReceiptItemType='New'/>"
       "<ReceiptItem ReceiptItemType='ActId' Recipient='Both'>4</ReceiptItem></ReceiptItems></PrintData>",
       "receipts=(null) ...receipt_type=1 receipt_item=[receipt_item(receipt_item_type=1 recipient=3 value='4')]"},
      {read_dcc_rates_answer, "<PrintData><Receipt Recipient='Bank'/></PrintData>", refused},
      {read_receipt_request_answer, receipt + "<HasMoreReceipts>1</HasMoreReceipts>",
       shown_receipt + " hasMoreReceipts=true"},
      {read_software_update_answer, "<UpdateStatus>RunningReboot</UpdateStatus>", "3"},
      {read_software_update_answer, "", refused},

      {read_balance_answer,
       counters("ActSeqCounter='6' PeriodSeqCounter='7'",
                counter + "Count='3' CountDcc='2' CountForeign='1'>"
                          "<Total Currency='EUR' Exponent='3' Count='4' AmountSum='50' AmountSumTip='5'>"
                          "<TrxDetail DccFlag='0' TransactionType='Credit' Count='8' AmountSum='20' AmountSumOther='2' "
                          "Aid='A0' Markup='30' MarkupExponent='1'/></Total></Counter>"),
       "counters(counter_type=2 seq_counter=6 counters=[counter(brand_name='Blue' payment_protocol=2 "
       "card_product_type=0 acq_id=5000000000 count=3 count_dcc=2 count_foreign=1 totals=[total(count=4 "
       "amount_sum=amount(amount=50 currency=EUR exponent=3) amount_sum_tip=amount(amount=5 ...amount_sum_other=(null) "
       "currency=EUR exponent=3 trx_details=[trx_detail(dcc_flag=false transaction_type=2 count=8 dvqused=undefined "
       "amount_sum=amount(amount=20 currency=EUR exponent=3) amount_sum_tip=(null) amount_sum_other=amount(amount=2 "
       "...aid=A0 markup=30 markup_exponent=1)"},
      {read_balance_answer, receipt, refused},
      {read_balance_answer, counters(""), invalid_answer},
      {read_balance_answer, counters("ActSeqCounter='6'", counter + "Count='3' CountDcc='2'/>"), refused},
      {read_deactivate_answer, receipt, shown_receipt + "' counters=(null)"},
      {read_reconciliation_answer, counters("PeriodSeqCounter='7'"),
       "reconciliation_response(...seq_counter=7 counters=[]"},
      {read_counter_request_answer, counters("ActSeqCounter='6'") + receipt, "counters=[] print_data=" + shown_receipt},

      {read_init_transaction_answer, "", refused},
      {read_init_transaction_answer,
       "<CardData CardNumberEnc='0aff' CardNumberEncKeyIndex='2' Asrpd='01' "
       "AccountType='Savings'><Language>fr</Language>"
       "<LoyaltyInformationList><LoyaltyInformation LoyaltyInfoType='Club'>beef</LoyaltyInformation>"
       "</LoyaltyInformationList></CardData>",
       "key_index=2 card_number_enc=0AFF ...'{Club -> BEEF}'...language='fr'...arspd=01 ...account_type=2"},
      {read_loyalty_data_answer, "<CardData><CardTrackData>1</CardTrackData></CardData>", refused},
      {read_init_transaction_with_dialog_answer, "<Reason>Stop</Reason>", "reason=3 card_data=(null)"},
      {read_balance_inquiry_answer, saldo + receipt + card + "<Disclaimer>Today</Disclaimer><TransactionInformation/>",
       "amount=9 ..." + shown_receipt + "...'Blue'...'Today'...zarn_trx_ref_num='(null)' cardholder='(null)'"},
      {read_client_identification_answer, saldo + card + "<TransactionInformation PersonOid='8'/>",
       "amount=9 ...cardholder='****' ...person_oid=8 ...'Blue'"},
      {read_age_check_answer,
       card + "<TransactionInformation><AgeCheckResult>1</AgeCheckResult></TransactionInformation>",
       "cardholder='(null)'...age_check_result=2"},
      {read_age_check_answer, card, refused},

      {read_show_dialog_answer,
       "<ResourceInformation Reason='Ok'><InputValue>12</InputValue>" + card + "</ResourceInformation>",
       "reason=1 user_input='12' ...'Blue'"},
      {read_show_dialog_answer, "<ResourceInformation/>", refused},
      {read_show_signature_capture_answer,
       "<SignatureInformation Reason='Stop' ImageFileFormat='Png' ImageWidth='4' ImageHeight='5'/>",
       "reason=3 image_file_format=2 image_width=4 image_height=5 image_data=0 bytes"},
      {read_show_signature_capture_answer, "", refused},
      {read_send_card_command_answer, "<CommandResponseList/>", "[]"},
      {read_send_card_command_answer,
       "<CommandResponseList><CommandResponse OrderNumber='1' ResponseType='New'/></CommandResponseList>", refused},

      {read_finish_checkout_answer, "", refused},
      {read_finish_checkout_answer, checkout("<LoyaltyCouponList/>"),
       "provide_basket=false loyalty_coupons=[] loyalty_information=(null) vas_information_list=(null)"},
      {read_finish_checkout_answer,
       checkout("<ProvideBasketFlag>1</ProvideBasketFlag><LoyaltyInformationList><LoyaltyInformation "
                "LoyaltyInfoType='Club' LoyaltyFunctionType='Update' LoyaltyNumber='0a'>ff</LoyaltyInformation>"
                "</LoyaltyInformationList>"),
       "provide_basket=true ...'Club' loyalty_function_type=2 value=FF loyalty_number=0A"},
      {read_provide_vas_result_answer, "", "vas_information_list=(null)"},
      {read_provide_vas_result_answer,
       "<VasInformationList VasInfoListType='New'><VasInformation VasInfoType='AltID'>a</VasInformation>"
       "<VasInformation VasInfoType='AltID'>b</VasInformation></VasInformationList>",
       "ko_c_vilt_undefined vas_information={1 -> b}"},
      {read_provide_loyalty_basket_answer,
       loyalty_item(
           "<ItemQuantity>3</ItemQuantity><LoyaltyDiscountList><LoyaltyDiscount Exponent='2'>10</LoyaltyDiscount>"
           "</LoyaltyDiscountList><LoyaltyCouponList><LoyaltyCoupon CouponId='C' Currency='EUR' Exponent='2'>5"
           "</LoyaltyCoupon></LoyaltyCouponList>"),
       "item_id='7' ...quantity=3 exponent=0 ...(amount=10 currency=CHF exponent=2 "
       "...(value=(null) exponent=(null) coupon_id='C' currency=0 "},
      {read_provide_loyalty_basket_answer, loyalty_item("<ItemQuantity>2147483648</ItemQuantity>"), refused},
      {read_provide_loyalty_basket_answer, loyalty_item("<ItemQuantity Exponent='-1'>1</ItemQuantity>"), refused},
      {read_provide_loyalty_basket_answer, loyalty_item("<LoyaltyCouponList><LoyaltyCoupon/></LoyaltyCouponList>"),
       refused},

      {read_mobile_topup_issuer_info_answer, "<MobileTopupValueList/>", "(null)"},
      {read_mobile_topup_issuer_info_answer,
       "<MobileTopupValueList><MobileTopupValue IssuerName='Tel'><Amount Currency='CHF' Exponent='0'>10</Amount>"
       "<Amount Currency='CHF' Exponent='0'>30</Amount></MobileTopupValue></MobileTopupValueList>",
       "'Tel' ...amount=10 ...amount=30 "},
      {read_mobile_topup_answer, receipt, "brand_name='(null)'..." + shown_receipt, "Function='MobileTopupPurchase'"},
      {read_mobile_topup_answer, receipt, "brand_name='(null)'..." + shown_receipt, "Function='MobileTopupReversal'"},
      {read_mobile_topup_answer, receipt, invalid_answer, "Function='Purchase'"},

      {read_hardware_information_answer,
       "<HardwareList><Hardware HardwareType='PinPad' Imei='1' Imsi='2' ProductionDate='20230626'/></HardwareList>"
       "<KernelVersionList><KernelVersion KernelType='-2'>1.0</KernelVersion></KernelVersionList>"
       "<SettingsList><Setting SettingType='DisplayContrast'>80</Setting></SettingsList>"
       "<BatteryInformation BatteryChargingFlag='0'/>",
       "hardware_type=3 ...'26-06-2023 ...imei='1' imsi='2' ...kernel_versions={1 -> 1.0} settings={2 -> 80} "
       "statistics={} battery_level=100 battery_charging=false"},
      {read_system_information_answer, "<ConfigData/>", "terminal_ip='0.0.0.0' terminal_ip_mask='255.255.255.255'"},
      {read_system_information_answer, "<ConfigData/><NetworkInformation TerminalIpGw='10.0.0.1'/>",
       "terminal_ip='(null)' ...terminal_ip_gw='10.0.0.1'"},
      {read_system_information_answer, "", refused},
  };
  // The body goes into the failure text, since the loop would otherwise not tell which row failed.
  // All rows share one terminal.
  for (const auto& [read, body, shown, attributes] : cases) {
    EXPECT_THAT(outcome(read, body, attributes), Shows(shown)) << body;
  }
  // Several rows carry receipts, yet none of these readers passes its print data to the formatter.
  // The error answer further down does.
  EXPECT_THAT(formatted, ::testing::IsEmpty());
}

TEST_F(answers, notifications_become_their_objects) {
  // An unknown key is refused here, unlike the unknown card product type above, which is let
  // through as 0.
  EXPECT_EQ(outcome(read_key_press_notification, "<Reason>Corr</Reason>"), "2");
  EXPECT_EQ(outcome(read_key_press_notification, "<Reason>New</Reason>"), refused);
  // The content is Base64: the four characters "TWFu" decode to three bytes, hence "3 bytes".
  EXPECT_THAT(
      outcome(
          read_screenshot_notification,
          "<ScreenshotInformation ImageFileFormat='Bmp' ImageWidth='4' ImageHeight='5'>TWFu</ScreenshotInformation>"),
      Shows("image_file_format=3 image_width=4 image_height=5 image_data=3 bytes"));
  // This payload is hexadecimal, not Base64: 48 is "H" and 69 is "i". The closing bracket in the
  // pattern makes sure that nothing follows the data.
  EXPECT_THAT(outcome(read_third_party_app_data_notification,
                      "<ThirdPartyAppPayload ThirdPartyAppId='LinklySlaveApp'>4869</ThirdPartyAppPayload>"),
              Shows("third_party_app_id=1 data=Hi)"));
  EXPECT_THAT(outcome(read_vas_info_notification, checkout("<LoyaltyCouponList/>")), Shows("loyalty_coupons=[]"));
  // For these three the element named after the notification is required, so an empty document
  // fails with the invalid argument code.
  EXPECT_EQ(outcome(read_screenshot_notification, ""), refused);
  EXPECT_EQ(outcome(read_third_party_app_data_notification, ""), refused);
  EXPECT_EQ(outcome(read_vas_info_notification, ""), refused);
}

// Refusing it would end the connection, perhaps under a payment.
TEST_F(answers, a_screenshot_is_passed_on_as_it_came) {
  // The reader is called directly and not through outcome, because the test looks at fields of the
  // returned object.
  const auto screenshot = read_screenshot_notification(
      terminal, document("<ScreenshotInformation ImageFileFormat='Bmp' ImageWidth='4' ImageHeight='-5'/>"));
  EXPECT_EQ(screenshot->image_height, -5);
  // An element without content still gives an image_data object, with an empty value, so a caller
  // need not expect null here. ASSERT stops the test before the next line would follow a null
  // pointer.
  ASSERT_TRUE(screenshot->image_data);
  EXPECT_EQ(screenshot->image_data->value, "");
}

TEST_F(answers, only_track2_is_cleaned) {
  // In track 2 a leading "F" or "?" goes, "D" becomes "=", and the next "?" ends the data along
  // with what follows it: "F1234D5678?0" becomes "1234=5678". Tracks made of nothing but "?"
  // become empty. The same text as track 1 stays as it is.
  const std::tuple<int, std::string, std::string> cases[] = {
      {2, "F1234D5678?0", "1234=5678"},    {2, "?1234D5678?", "1234=5678"}, {2, "?", ""}, {2, "??", ""}, {2, "", ""},
      {1, "F1234D5678?0", "F1234D5678?0"},
  };
  for (const auto& [number, track, cleaned] : cases) {
    // The card has to stay in a variable, since tracks below is a reference into it.
    const ref<object> card = read_init_transaction_answer(
        terminal,
        document(fmt::format("<CardData><CardTrackData TrackNum='{}'>{}</CardTrackData></CardData>", number, track)));
    const auto& tracks = as<ko_card_data>(card.get())->card_track_datas;
    // The list is already read-only when the reader hands it out.
    EXPECT_TRUE(tracks->read_only);
    EXPECT_EQ(tracks.elements().at(0)->data->value, cleaned) << track;
  }
}

TEST_F(answers, an_error_answer_always_carries_a_failure) {
  // The columns are the root's attributes, the code expected from the error answer and the one
  // from the notification. A known number such as 705 is translated alike by both. For an unknown,
  // missing or zero number the answer falls back to the general error, so that a failed request
  // cannot look like a success, while the notification gives undefined, or ok for 0.
  const std::tuple<std::string, int32_t, int32_t> cases[] = {
      {"ResultCode='705'", ko_c_rc_zarml_wrong_state, ko_c_rc_zarml_wrong_state},
      {"ResultCode='123456'", ko_c_rc_zarml_general_error, ko_c_rc_undefined},
      {"", ko_c_rc_zarml_general_error, ko_c_rc_undefined},
      {"ResultCode='0'", ko_c_rc_zarml_general_error, ko_c_rc_ok},
  };
  for (const auto& [attributes, of_answer, of_notification] : cases) {
    // The blank after the number belongs to the pattern: without it an expected 70 would also be
    // found in 705.
    EXPECT_THAT(outcome(read_error_answer, "", attributes), Shows(fmt::format("(result_code={} ", of_answer)));
    EXPECT_THAT(outcome(read_error_notification, "", attributes),
                Shows(fmt::format("(result_code={} ", of_notification)));
  }
}

TEST_F(answers, an_error_has_its_details_in_the_terminals_language) {
  // This answer comes first because it stores the language in the terminal. The error reader picks
  // the language of localized_message from there, as the error document itself names none.
  read_system_information_answer(terminal, document("<ConfigData><Language>de</Language></ConfigData>"));
  // ErrorCode is the largest unsigned 32-bit number and comes out as -1, the same bits read as
  // signed. ItemAuthResult and the discount belong to the basket, which is expected after the
  // print data.
  const std::string details =
      "<ErrorMessage>No</ErrorMessage><NativeError ErrorCode='4294967295' ErrorSource='Host'/>"
      "<PpInfo PaymentProtocol='ep2' PpEp2TransSeqCnt='1' PpEp2TransSeqCntOrig='2'/><AdditionalErrorInfoList>"
      "<AdditionalErrorInfo AdditionalErrorInfoType='Why'>Limit</AdditionalErrorInfo></AdditionalErrorInfoList>"
      "<Basket><Item ItemAuthResult='2'><AmountDiscount Currency='CHF' Exponent='2' "
      "DiscountId='D'>3</AmountDiscount></Item></Basket>";
  // The code 700 selects the general error, and the expected message is looked up by the same code
  // in "de", so the test does not depend on the wording.
  EXPECT_THAT(outcome(read_error_answer, details + receipt, "ResultCode='700'"),
              Shows("error_message=No localized_message=" + get_error_message(ko_c_rc_zarml_general_error, "de") +
                    " ...code=-1 ...source=Host...seq_cnt=1 pp_ep2_trans_seq_cnt_orig=2 ...{Why -> Limit} print_data=" +
                    shown_receipt + "...auth_result=2 ...(amount=3 currency=CHF exponent=2 discount_id=D)"));
  // The formatter got the print data of the error exactly once.
  EXPECT_THAT(formatted, ::testing::ElementsAre(shown_receipt));
  // A PpInfo element may be absent, as in the test before, but an empty one makes the whole answer
  // refused.
  EXPECT_EQ(outcome(read_error_answer, "<PpInfo/>"), refused);
}

TEST_F(answers, statistics_need_the_unattended_guide) {
  const std::string body = "<StatisticsList><Statistic StatisticType='Reads'>9</Statistic></StatisticsList>";
  // Without the guide the statistics are dropped silently; the answer itself still succeeds. This
  // has to run before the next line, which changes the settings for the rest of the test.
  EXPECT_THAT(outcome(read_hardware_information_answer, body), Shows("statistics={} "));
  terminal.settings->guides = ko_c_guide_unattended;
  // The same body now yields its entry, under the type name that the document gave.
  EXPECT_THAT(outcome(read_hardware_information_answer, body), Shows("statistics={Reads -> 9} "));
}

TEST_F(answers, the_last_readable_status_is_kept) {
  // ManagementStatus is left out here and added in open, so this text alone serves as an
  // incomplete status below.
  const std::string statuses =
      "<ConnectionStatus>LoggedIn</ConnectionStatus><CardReaderStatus>CardReaderClosed</CardReaderStatus>"
      "<TransactionStatus>Idle</TransactionStatus>";
  const std::string open = statuses + "<ManagementStatus>Open</ManagementStatus>";
  // The number is used twice: line(3) gives LineNum='3' with the text L3, so the expected display
  // shows where each line ended up.
  const auto line = [](int number) { return fmt::format("<DisplayLine LineNum='{0}'>L{0}</DisplayLine>", number); };
  const auto display = [](const std::string& lines) { return "<DisplayContent>" + lines + "</DisplayContent>"; };
  // Asks the terminal anew on every call, so a comparison sees the state after the latest reader.
  const auto status = [&] { return terminal.facts.get().terminal_status->to_string(); };

  read_status_notification(terminal,
                           document(open + display(line(3) + line(1)) +
                                    "<TerminalId>first</TerminalId>"
                                    "<FinalAmount Currency='CHF' Exponent='2' AdjustmentResult='1'>5</FinalAmount>"));
  // The text is copied before the refused documents are read and is what their outcome is compared
  // with.
  const std::string kept = status();
  EXPECT_THAT(kept,
              Shows("[L1, , L3] connection_status=3 management_status=2 card_reader_status=1 transaction_status=2 "
                    "sleep_mode_status=0 receipt_information=undefined ...adjustment_result=2"));
  // Four reasons for refusal: no ManagementStatus, a line number of 0, one of 1001, and a final
  // amount without its AdjustmentResult.
  for (const std::string& body : {statuses, open + display(line(0)), open + display(line(1001)),
                                  open + "<FinalAmount Currency='CHF' Exponent='2'>5</FinalAmount>"}) {
    EXPECT_EQ(outcome(read_status_notification, body), refused) << body;
    // A refused status must leave the stored one untouched, so a reader has to finish its checks
    // before it stores anything.
    EXPECT_EQ(status(), kept);
  }

  read_status_notification(terminal, document(open + display(line(1000)) + "<TerminalId>second</TerminalId>"));
  EXPECT_EQ(terminal.facts.get().terminal_id->value, "first");
  read_terminal_status_answer(terminal, document(open));
  // The answer to a status request updates the same stored status. It replaces the status as a
  // whole: without DisplayContent the earlier lines are gone.
  EXPECT_THAT(status(), Shows("display_content=[] "));
}

TEST_F(answers, brands_configuration_and_shift_are_kept) {
  // Only the currency varies, so a refusal of the second document can be put down to it.
  const auto brand = [](const std::string& currency) {
    return "<BrandList><Brand BrandName='Blue' DccAvailable='1' PaymentProtocol='ctap' AcqId='2' "
           "LastInitDate='20230626T101500+0000'><Application Aid='A0'/><CurrencyList><CurrencyItem "
           "CurrencyType='Dcc'>" +
           currency + "</CurrencyItem></CurrencyList></Brand></BrandList>";
  };
  // The number decides the place in the stored header: 2 leaves an empty first line, as "[, Shop]"
  // shows below.
  const auto header = [](int number) {
    return fmt::format("<ConfigData><ReceiptHeader LineNum='{}'>Shop</ReceiptHeader></ConfigData>", number);
  };
  // The reader returns nothing on success; what it read is looked up in the facts further down.
  EXPECT_EQ(outcome(read_application_information_answer, brand("EUR")), "(null)");
  EXPECT_EQ(outcome(read_application_information_answer, brand("ZZZ")), refused);
  read_system_information_answer(terminal, document(header(2)));
  // The header has the same upper bound as the display lines above, and the refused document must
  // not disturb the header stored just before.
  EXPECT_EQ(outcome(read_system_information_answer, header(1001)), refused);
  EXPECT_THAT(outcome(read_activate_answer, receipt + "<ActSeqCounter>7</ActSeqCounter>"),
              Shows(shown_receipt + " act_seq_counter=7"));
  // The counter is required for an activation, and this failure must not clear the 7 stored by the
  // call before.
  EXPECT_EQ(outcome(read_activate_answer, receipt), refused);

  // The facts are fetched after the refused documents, so the checks below also prove that those
  // changed nothing: the currency is still EUR, the header still has two lines.
  const terminal_facts facts = terminal.facts.get();
  EXPECT_THAT(
      facts.brands->to_string(),
      Shows("name='Blue' dcc_available=true payment_protocol=5 acq_id=2 last_init_date='26-06-2023...A0...EUR"));
  EXPECT_TRUE(facts.brands->read_only);
  EXPECT_EQ(facts.config_data->receipt_header->to_string(), "[, Shop]");
  EXPECT_EQ(facts.act_seq_counter, 7u);
}

// A list of pairs and not a map, because the same feature may be sent twice and the order of
// sending matters to the test.
std::string features(std::initializer_list<std::pair<const char*, const char*>> reported) {
  std::string text;
  for (const auto& [type, value] : reported) text += fmt::format("<Feature FeatureType='{}'>{}</Feature>", type, value);
  return "<Features>" + text + "</Features>";
}

TEST_F(answers, features) {
  // The values are deliberately uneven: a blank and "0x" before a number, words in place of
  // digits, a repeated type and a feature that no reader knows. None of them makes the answer
  // fail.
  read_feature_answer(terminal,
                      document("<TerminalId>1234</TerminalId>" + features({
                                                                     {"pay:Dcc", "1"},
                                                                     {"zarml:PersistentState", "true"},
                                                                     {"zarml:AutoCommit", "2"},
                                                                     {"zarml:AutoShiftManagement", "yes"},
                                                                     {"zarml:Guides", " 0x3"},
                                                                     {"zarml:AdminFunctions", "1"},
                                                                     {"zarml:AdminFunctions", "F0000000000001E"},
                                                                     {"zarml:ProtocolLevel", "3"},
                                                                     {"zarml:ProtocolLevel", "2"},
                                                                     {"hw:SupportedLanguages", "de, fr,it, "},
                                                                     {"new:Feature", "x"},
                                                                 })));
  // Stray characters after a number are refused, "1G" as hexadecimal and "3a" as a protocol level,
  // and so is this LogProvider. The facts below still come from the first answer.
  for (const std::string& body :
       {features({{"zarml:Guides", "1G"}}), features({{"zarml:ProtocolLevel", "3a"}}),
        std::string("<LogProviders><LogProvider LogProviderType='KOLTAPI'/></LogProviders>")}) {
    EXPECT_EQ(outcome(read_feature_answer, body), refused) << body;
  }
  terminal_facts facts = terminal.facts.get();
  EXPECT_EQ(facts.features->dcc, ko_c_bool_true);
  // "true" does not count as true for this flag, whereas "1" did for dcc.
  EXPECT_EQ(facts.features->persistent_state, ko_c_bool_false);
  EXPECT_EQ(facts.features->auto_commit, ko_c_fs_mandatory);
  // "yes" is no number, and it ends as not supported instead of a refusal.
  EXPECT_EQ(facts.features->auto_shift_management, ko_c_fs_not_supported);
  // " 0x3" is read as hexadecimal 3, which sets both guides.
  EXPECT_EQ(facts.features->guides, ko_c_guide_retail | ko_c_guide_unattended);
  // The later of the two values stands and is not merged with the first, as 1 | 0x1E would give
  // 0x1F. The leading F lies beyond the digits that are kept.
  EXPECT_EQ(facts.features->admin_functions, 0x1E);
  EXPECT_EQ(facts.features->protocol_level, ko_c_pl_zarml_2_2);
  // Entries are parted by a comma with a blank. "fr,it" has no blank and so stays a single entry,
  // and the blank end of the text adds none.
  EXPECT_EQ(facts.supported_languages->to_string(), "[de, fr,it]");
  EXPECT_EQ(facts.terminal_id->value, "1234");

  // A feature answer describes the terminal completely, so an empty one resets what the earlier
  // answer stored and does not leave it standing.
  read_feature_answer(terminal, document(""));
  facts = terminal.facts.get();
  EXPECT_EQ(facts.features->dcc, ko_c_bool_false);
  EXPECT_EQ(facts.features->guides, 0);
  // Without the feature there is no list at all, rather than an empty one.
  EXPECT_FALSE(facts.supported_languages);
  // Here a missing TerminalId empties the stored one, unlike the status notification, which keeps
  // what it has.
  EXPECT_EQ(facts.terminal_id->value, "");
}

}  // namespace
}  // namespace kolt::testing
