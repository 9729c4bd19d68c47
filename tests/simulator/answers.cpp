#include "simulator/answers.h"

namespace kolt::simulator {
namespace {

constexpr unsigned in_shifts = shift_closed | shift_open, logged_in = in_shifts | dialog_mode;
constexpr unsigned anywhere = logged_out | logged_in;

constexpr function_answer status(unsigned places, std::string_view body) {
  return {"Status", places, effect::none, body};
}
constexpr function_answer admin(unsigned places, std::string_view body = "") {
  return {"Admin", places, effect::none, body};
}
constexpr function_answer dialog(std::string_view body = "") { return {"Dialog", dialog_mode, effect::none, body}; }
constexpr function_answer financial(effect does, std::string_view body) {
  return {"FinTransaction", shift_open, does, body};
}
constexpr function_answer payment(std::string_view body = "{approval}") { return financial(effect::payment, body); }
constexpr function_answer non_financial(effect does, std::string_view body, unsigned places = shift_open) {
  return {"NonFinTransaction", places, does, body};
}

const std::map<std::string_view, function_answer> answers = {
    {"FeatureRequest",
     status(anywhere, "<zarml:Features>{features}</zarml:Features><zarml:TerminalId>{terminal_id}</zarml:TerminalId>")},
    {"TerminalStatus", status(anywhere, "{status}")},
    {"TransactionInfoRequest", status(in_shifts, "{last_transaction}")},
    {"ApplicationInformation", status(shift_closed, R"(
<zarml:BrandList>
  <zarml:Brand BrandName="Example Credit" DccAvailable="1" PaymentProtocol="ep2" AcqId="2"
               LastInitDate="20240314T030000+0100">
    <zarml:Application Aid="F0000000011010" ApplicationLabel="Credit"/>
    <zarml:CurrencyList>
      <zarml:CurrencyItem CurrencyType="Local">CHF</zarml:CurrencyItem>
      <zarml:CurrencyItem CurrencyType="Foreign">EUR</zarml:CurrencyItem>
    </zarml:CurrencyList>
  </zarml:Brand>
  <zarml:Brand BrandName="Example Debit" DccAvailable="0" PaymentProtocol="ep2" AcqId="2"
               LastInitDate="20240314T030000+0100">
    <zarml:Application Aid="F0000000012010" ApplicationLabel="Debit"/>
    <zarml:CurrencyList><zarml:CurrencyItem CurrencyType="Local">CHF</zarml:CurrencyItem></zarml:CurrencyList>
  </zarml:Brand>
</zarml:BrandList>)")},
    {"SystemInformation", status(shift_closed, R"(
<zarml:ConfigData>
  <zarml:ReceiptHeader LineNum="1">Example Shop</zarml:ReceiptHeader>
  <zarml:ReceiptHeader LineNum="2">Market Street 1</zarml:ReceiptHeader>
  <zarml:Language>en</zarml:Language>
</zarml:ConfigData>
<zarml:NetworkInformation TerminalIp="127.0.0.1" TerminalIpMask="255.0.0.0" TerminalIpGw="127.0.0.2"
                          TerminalIpDns="127.0.0.3"/>)")},
    {"HardwareInformation", status(shift_closed, R"(
<zarml:HardwareList>
  <zarml:Hardware HardwareType="Terminal" SerialNumber="SIM{terminal_id}" ProductionDate="20230626"
                  ProductVersion="1.0" FirmwareVersion="4.2.1" SecurityStatus="Active"/>
  <zarml:Hardware HardwareType="ContactReader" SerialNumber="R-17" LastCleaningDate="20240301"/>
</zarml:HardwareList>
<zarml:KernelVersionList><zarml:KernelVersion KernelType="2">3.1</zarml:KernelVersion></zarml:KernelVersionList>
<zarml:SettingsList><zarml:Setting SettingType="DisplayBrightness">80</zarml:Setting></zarml:SettingsList>
<zarml:BatteryInformation BatteryLevel="95" BatteryChargingFlag="1"/>
<zarml:StatisticsList><zarml:Statistic StatisticType="CardInsertions">42</zarml:Statistic></zarml:StatisticsList>)")},

    {"Login", admin(anywhere, "<zarml:ManagementStatus>{management_status}</zarml:ManagementStatus>")},
    {"Logout", admin(shift_closed)},
    {"Activate", admin(in_shifts, "{slip}<zarml:ActSeqCounter>{shift_number}</zarml:ActSeqCounter>")},
    {"Deactivate", admin(in_shifts, "{slip}{counters}")},
    {"Balance", admin(shift_closed, "{slip}{counters}")},
    {"Reconciliation", admin(shift_closed, "{counters}{slip}")},
    {"CounterRequest", admin(shift_open, "{counters}{slip}")},
    {"DccRates", admin(shift_closed, "{slip}")},
    {"ReceiptRequest", admin(in_shifts, "{receipts}<zarml:HasMoreReceipts>0</zarml:HasMoreReceipts>")},
    {"ChangeSettings", admin(shift_closed)},
    {"Reboot", admin(shift_closed)},
    {"Reconfig", admin(shift_closed, "{slip}")},
    {"SoftwareUpdate", admin(shift_closed, "<zarml:UpdateStatus>UpToDate</zarml:UpdateStatus>")},
    {"OpenReader", admin(logged_in)},
    {"CloseReader", admin(logged_in)},
    {"EjectCard", admin(logged_in)},
    {"OpenMaintenanceWindow", admin(shift_closed)},
    {"CloseMaintenanceWindow", admin(shift_closed)},
    {"ActivateServiceMenu", admin(shift_closed)},
    {"OpenDialogMode", admin(shift_open)},
    {"CloseDialogMode", admin(dialog_mode)},
    {"MobileTopupIssuerInfo", admin(shift_open, R"(
<zarml:MobileTopupValueList>
  <zarml:MobileTopupValue IssuerName="Example Mobile" CardRef="MT-1" AppExpirationDate="1230">
    <zarml:Amount Currency="CHF" Exponent="2">1000</zarml:Amount>
    <zarml:Amount Currency="CHF" Exponent="2">3000</zarml:Amount>
  </zarml:MobileTopupValue>
</zarml:MobileTopupValueList>)")},

    {"Commit", financial(effect::none, "{receipts}")},
    {"Rollback", financial(effect::none, "{slip}")},
    {"Purchase", payment("{approval}{echo:Basket}{echo:AmountTip}")},
    {"PurchaseForcedAcceptance", payment("{approval}{echo:AmountTip}")},
    {"PurchasePhoneAuthorized", payment("{approval}{echo:AmountTip}")},
    {"PurchaseWithCashback", payment("{approval}{echo:AmountOther}")},
    {"PurchasePhoneOrdered", payment()},
    {"PurchaseMailOrdered", payment()},
    {"PurchaseReservation", payment()},
    {"PurchaseReservationPhoneAuthorized", payment()},
    {"FinalizePurchase", payment("{receipts}{echo:Basket}{amount}{information}")},
    {"Credit", payment("{approval}{echo:Basket}")},
    {"DebtRecovery", payment()},
    {"CashAdvance", payment()},
    {"Giro", payment("{approval}{saldo}")},
    {"Combined", payment("{approval}{saldo}")},
    {"AuthorizeCredit", payment("{approval}{saldo}")},
    {"AuthorizeDeposit", payment("{approval}{saldo}")},
    {"LoadVoucher", payment("{approval}{saldo}")},
    {"CollectPoints", payment("{approval}{saldo}")},
    {"ActivateCard", payment("{approval}{saldo}")},
    {"Load", payment("{approval}{saldo}")},
    {"Unload", payment("{approval}{saldo}")},
    {"Funding", payment()},
    {"Refunding", payment()},
    {"MobileTopupPurchase", payment(R"(
<zarml:MobileTopupData CardExpiryDate="1230" BrandName="Example Mobile" MobileTopupSerialNumber="700{number}"
                       MobileTopupRefillCode="1234567890"/>{receipts})")},
    {"MobileTopupReversal", financial(effect::transaction, "{receipts}")},
    {"Reversal", financial(effect::transaction, "{information}{amount}{receipts}")},
    {"PreAuthorization", financial(effect::transaction, "{approval}")},

    {"Reservation", non_financial(effect::transaction, "{approval}")},
    {"AdjustReservation", non_financial(effect::transaction, "{approval}")},
    {"CancelReservation", non_financial(effect::transaction, "{amount}{information}{receipts}")},
    {"AccountVerification", non_financial(effect::transaction, "{information}{receipts}{card}")},
    {"BalanceInquiry",
     non_financial(effect::none,
                   "{saldo}{information}<zarml:Disclaimer>Without guarantee</zarml:Disclaimer>{slip}{card}")},
    {"InitTransaction", non_financial(effect::none, "{card}<zarml:Reason>CardReader</zarml:Reason>")},
    {"LoyaltyData", non_financial(effect::none, "{card}")},
    {"StartCheckout", non_financial(effect::none, "")},
    {"ProvideLoyaltyBasket", non_financial(effect::none, "{echo:LoyaltyBasket}")},
    {"ProvideVasResult", non_financial(effect::none, "{echo:VasInformationList}")},
    {"FinishCheckout", non_financial(effect::none, R"(
<zarml:VasCheckoutInformation>
  <zarml:ProvideBasketFlag>1</zarml:ProvideBasketFlag>
  <zarml:LoyaltyInformationList>
    <zarml:LoyaltyInformation LoyaltyInfoType="Member" LoyaltyFunctionType="Query"
                              LoyaltyNumber="3432">4D2D3432</zarml:LoyaltyInformation>
  </zarml:LoyaltyInformationList>
  <zarml:LoyaltyCouponList>
    <zarml:LoyaltyCoupon CouponId="SPRING" Currency="CHF" Exponent="2">200</zarml:LoyaltyCoupon>
  </zarml:LoyaltyCouponList>
  <zarml:VasInformationList VasInfoListType="KMP-Match">
    <zarml:VasInformation VasInfoType="UserAlias">user-42</zarml:VasInformation>
  </zarml:VasInformationList>
</zarml:VasCheckoutInformation>)")},
    {"AgeCheck", non_financial(effect::none, R"(
<zarml:TransactionInformation PosEntryMode="5" TimeStamp="20240315T101530+0100" TransSeq="{number}" AcqId="2">
  <zarml:AgeCheckResult>0</zarml:AgeCheckResult>
</zarml:TransactionInformation>{card})",
                               in_shifts)},
    {"ClientIdentification", non_financial(effect::none, R"({saldo}
<zarml:TransactionInformation PosEntryMode="5" Cvm="Pin" TimeStamp="20240315T101530+0100" AcqId="2"
                              ClientIdentifier="C-42" AccountNumber="10-4242-7" PersonOid="42" CardId="7"/>
{card})",
                                           logged_in)},

    {"PrintOnTerminal", dialog()},
    {"SendCardCommand", dialog("<zarml:CommandResponseList>{command_responses}</zarml:CommandResponseList>")},
    {"ShowDialog", dialog(R"(
<zarml:ResourceInformation Reason="Ok"><zarml:InputValue>42</zarml:InputValue></zarml:ResourceInformation>)")},
    {"ShowSignatureCapture", dialog(R"(
<zarml:SignatureInformation ImageFileFormat="Png" ImageWidth="1" ImageHeight="1"
                            Reason="Ok">{image}</zarml:SignatureInformation>)")},

    {"DeviceMaintenance", {"Remote", logged_in, effect::none, ""}},
};

const std::map<std::string_view, std::string_view> fragments = {
    {"approval", "{information}{amount}{card}{receipts}"},
    {"amount", R"(<zarml:Amount Currency="{currency}" Exponent="{exponent}">{value}</zarml:Amount>)"},
    {"saldo", R"(<zarml:AmountSaldo Currency="CHF" Exponent="2">25000</zarml:AmountSaldo>)"},
    {"information", R"(
<zarml:TransactionInformation PosEntryMode="5" Cvm="Pin" MerchantAction="None" AuthCode="A1B2C3"
    TimeStamp="20240315T101530+0100" TransRef="900{number}" TransSeq="{number}" AcqId="2"
    TrmTransRef="00{terminal_id}{number}" AcqTransRef="0100000000002900{number}"/>)"},
    {"card", R"(
<zarml:CardData PosEntryMode="5" Aid="F0000000011010" Cardholder="Alex Example" CardNumber="9999990000001234"
    CardNumberPrintable="999999XXXXXX1234" CardNumberPrintableCardholder="XXXXXXXXXXXX1234" CardExpiryDate="1230"
    CardProductType="Credit" BrandName="Example Credit" TenderName="Example Credit" CardCountryCode="756"
    TerminalCountryCode="756"><zarml:Language>en</zarml:Language></zarml:CardData>)"},
    {"receipt_text", R"(Example Shop
{transaction}
Example Credit
XXXXXXXXXXXX1234
15.03.2024 10:15:30
Terminal {terminal_id}
Transaction {number}
Total {currency} {decimal}
)"},
    {"receipt_items", R"(
<zarml:ReceiptItems ReceiptType="{receipt_type}">
  <zarml:ReceiptItem ReceiptItemType="ActId" Recipient="Both">{shift_number}</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="AcqId" Recipient="Both">2</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="Aid" Recipient="Both">F0000000011010</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="Amount" Recipient="Both">{value}</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="Currency" Recipient="Both">{currency}</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="Exponent" Recipient="Both">{exponent}</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="AuthCode" Recipient="Both">A1B2C3</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="BrandName" Recipient="Both">Example Credit</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="CardNumberPrintableMerchant"
                     Recipient="Merchant">999999XXXXXX1234</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="CardNumberPrintableCardholder"
                     Recipient="Cardholder">XXXXXXXXXXXX1234</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="PosEntryMode" Recipient="Both">5</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="TimeStampDate" Recipient="Both">20240315</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="TimeStampTime" Recipient="Both">101530</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="TrmId" Recipient="Both">{terminal_id}</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="TrxRefNum" Recipient="Both">900{number}</zarml:ReceiptItem>
  <zarml:ReceiptItem ReceiptItemType="TrxSeqCnt" Recipient="Both">{number}</zarml:ReceiptItem>
</zarml:ReceiptItems>)"},
    {"slip", R"(<zarml:PrintData><zarml:Receipt Recipient="Merchant">Example Shop
{function}
Terminal {terminal_id}
</zarml:Receipt></zarml:PrintData>)"},
    {"counters", R"(
<zarml:Counters {counter_kind}>
  <zarml:Counter BrandName="Example Credit" PaymentProtocol="ep2" AcqId="2" Count="{count}" CountDcc="0"
                 CountForeign="0" CardProductType="Credit">
    <zarml:Total Currency="CHF" Exponent="2" Count="{count}" AmountSum="{sum}">
      <zarml:TrxDetail Aid="F0000000011010" DccFlag="0" TransactionType="Purchase" Count="{count}" AmountSum="{sum}"/>
    </zarml:Total>
  </zarml:Counter>
</zarml:Counters>)"},
    {"command_response", R"(<zarml:CardResponse>9000</zarml:CardResponse><zarml:Uid>04A1B2C3</zarml:Uid>)"},
    {"screenshot", R"(
<zarml:ScreenshotInformation ImageFileFormat="Png" ImageWidth="1"
                             ImageHeight="1">{image}</zarml:ScreenshotInformation>)"},
    {"image", "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR4nGP4DwABAQEAsTj2FAAAAABJRU5ErkJggg=="},
};

}  // namespace

const function_answer* find_answer(std::string_view function) {
  const auto row = answers.find(function);
  return row == answers.end() ? nullptr : &row->second;
}

const std::string_view* find_fragment(std::string_view name) {
  const auto row = fragments.find(name);
  return row == fragments.end() ? nullptr : &row->second;
}

std::string_view receipt_type_of(std::string_view function) {
  if (function == "PurchaseReservationPhoneAuthorized") return "PurchaseReservation";
  if (function == "DebtRecovery" || function == "MobileTopupPurchase") return "Purchase";
  if (function == "LoadVoucher" || function == "CollectPoints") return "Load";
  return function == "MobileTopupReversal" ? "Reversal" : function;
}

std::map<std::string, std::string> default_features() {
  return {
      {"zarml:ProtocolLevel", "3"},
      {"zarml:Guides", "FFF"},
      {"zarml:StatusFunctions", "3FFF"},
      {"zarml:AdminFunctions", "FFFFFF"},
      {"zarml:FinancialTransactions", "7FFFEFFF"},
      {"zarml:NonFinancialTransactions", "1FEFF"},
      {"zarml:DialogFunctions", "F"},
      {"zarml:RemoteFunctions", "3"},
      {"zarml:ThirdPartyApps", "1"},
      {"zarml:AutoCommit", "1"},
      {"zarml:RequestRepetition", "1"},
      {"zarml:PersistentState", "1"},
      {"zarml:WakeUpPossible", "1"},
      {"zarml:CustomInitTrxScreen", "1"},
      {"zarml:LongEcrInfoSupported", "1"},
      {"pay:PartialCommit", "1"},
      {"pp:ep2:Available", "1"},
      {"hw:Display:Cardholder:Installed", "1"},
      {"hw:SupportedLanguages", "de, fr, it, en"},
  };
}

}  // namespace kolt::simulator
