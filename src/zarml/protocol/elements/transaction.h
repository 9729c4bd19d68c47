// What a transaction is asked with and what the terminal reports about it.
#pragma once

#include "zarml/protocol/elements/amount.h"
#include "zarml/protocol/elements/card.h"
#include "zarml/protocol/elements/dialog.h"
#include "zarml/protocol/elements/error.h"
#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/elements/receipt.h"
#include "zarml/protocol/fields.h"

namespace kolt {

struct p_zm_allowed_app_list {
  static constexpr std::string_view element_name = "zarml:AllowedAppList";
  children<"zarml:AllowedApp"> items;
};

struct p_zm_transaction_data {
  static constexpr std::string_view element_name = "zarml:TransactionData";
  attribute<"AcqId", int64_t> acq_id;
  attribute<"DccAllowed", bool> dcc_allowed;
  attribute<"PartialApprovalAllowed", bool> partial_approval_allowed;
  attribute<"InstallmentAllowed", bool> installment_allowed;
  attribute<"TrxOriginalDate", date_time> trx_original_date;
  attribute<"EcrSeqCounter", int64_t> ecr_seq_counter;
  attribute<"TransRef", int64_t> trans_ref;
  attribute<"TransSeq", int64_t> trans_seq;
  attribute<"ForcePosEntryModes", int64_t> force_pos_entry_modes;
  attribute<"CardRef", std::string> card_ref;
  attribute<"TrmTransRef", std::string> trm_trans_ref;
  attribute<"AcqTransRef", std::string> acq_trans_ref;
  attribute<"Cvc2", int64_t> cvc2;
  attribute<"AppExpirationDate", month_year> app_expiration_date;
  attribute<"TransactionReason", std::string> transaction_reason;
  element<p_zm_allowed_app_list> allowed_app_list;
  attribute<"AllowedAccounts", int64_t> allowed_accounts;
  attribute<"TokenPan", std::string> token_pan;
  attribute<"TokenPanType", std::string> token_pan_type;
  child<"zarml:AgeToCheck", int64_t> age_to_check;
  attribute<"AuthCode", std::string> auth_code;
  attribute<"DeferredAuthInd", bool> deferred_auth_ind;
  attribute<"PhoneAuthCode", std::string> phone_auth_code;
  attribute<"MultiCurrencyFlag", bool> multi_currency_flag;
  attribute<"TipAllowed", bool> tip_allowed;
  attribute<"DVQMode", std::string> dvq_mode;
  attribute<"DVQClearingDelay", int64_t> dvq_clearing_delay;
};

struct p_zm_merchant_option {
  static constexpr std::string_view element_name = "zarml:MerchantOption";
  text<std::string> value;
  attribute<"MerchantOptionType", std::string> merchant_option_type;
};

using p_zm_merchant_option_list = list_record<"zarml:MerchantOptionList", p_zm_merchant_option>;

struct p_zm_customer_data_item {
  static constexpr std::string_view element_name = "zarml:CustomerDataItem";
  text<std::string> value;
  attribute<"CustomerDataType", std::string> customer_data_type;
};

using p_zm_customer_data = list_record<"zarml:CustomerData", p_zm_customer_data_item>;

struct p_zm_sub_transaction {
  static constexpr std::string_view element_name = "zarml:SubTransaction";
  attribute<"Function", std::string> function;
  element<p_zm_amount> amount;
  attribute<"Rate", int64_t> rate;
  attribute<"RateExponent", int64_t> rate_exponent;
};

using p_zm_sub_transaction_list = list_record<"zarml:SubTransactionList", p_zm_sub_transaction>;

struct p_zm_additional_info_item {
  static constexpr std::string_view element_name = "zarml:AdditionalInfoItem";
  text<std::string> value;
  attribute<"ItemTextcode", int64_t> item_textcode;
};

using p_zm_additional_info_list = list_record<"zarml:AdditionalInfoList", p_zm_additional_info_item>;

struct p_zm_transaction_information {
  static constexpr std::string_view element_name = "zarml:TransactionInformation";
  attribute<"PosEntryMode", int64_t> pos_entry_mode;
  attribute<"Cvm", std::string> cvm;
  attribute<"MerchantAction", std::string> merchant_action;
  attribute<"AuthCode", std::string> auth_code;
  attribute<"TimeStamp", date_time> time_stamp;
  attribute<"TransRef", int64_t> trans_ref;
  attribute<"TransSeq", int64_t> trans_seq;
  attribute<"AcqId", int64_t> acq_id;
  attribute<"TrmTransRef", std::string> trm_trans_ref;
  attribute<"AcqTransRef", std::string> acq_trans_ref;
  attribute<"EcrSeqCounter", int64_t> ecr_seq_counter;
  element<p_zm_signature_information> signature_information;
  attribute<"OmnichannelPaymentId", std::string> omnichannel_payment_id;
  attribute<"SchemeTrxId", std::string> scheme_trx_id;
  child<"zarml:AgeCheckResult", int64_t> age_check_result;
  attribute<"Cardholder", std::string> cardholder;
  attribute<"ClientIdentifier", std::string> client_identifier;
  attribute<"AccountNumber", std::string> account_number;
  attribute<"PersonOid", int64_t> person_oid;
  attribute<"CardId", std::string> card_id;
  attribute<"DVQUsedFlag", bool> dvq_used_flag;
};

struct p_zm_original_trx_information {
  static constexpr std::string_view element_name = "zarml:OriginalTrxInformation";
  attribute<"Aid", std::string> aid;
  attribute<"CardNumberPrintable", std::string> card_number_printable;
  attribute<"BrandName", std::string> brand_name;
  attribute<"AcqTransRef", std::string> acq_trans_ref;
  attribute<"TenderName", std::string> tender_name;
  attribute<"CardCountryCode", int64_t> card_country_code;
};

struct p_zm_original_transaction_response {
  static constexpr std::string_view element_name = "zarml:OriginalTransactionResponse";
  attribute<"Outcome", std::string> outcome;
  attribute<"ResultCode", result_number> result_code;
  attribute<"Function", std::string> function;
  element<p_zm_transaction_information> transaction_information;
  element<p_zm_last_status_receipt> last_status_receipt;
  element<p_zm_amount> amount;
  element<p_zm_amount_dcc> amount_dcc;
  element<p_zm_amount_saldo> amount_saldo;
  element<p_zm_amount_due> amount_due;
  element<p_zm_amount_tip> amount_tip;
  element<p_zm_amount_other> amount_other;
  element<p_zm_amount_surcharge> amount_surcharge;
  child<"zarml:DccDisclaimer", std::string> dcc_disclaimer;
  child<"zarml:Disclaimer", std::string> disclaimer;
  element<p_zm_card_data> card_data;
  element<p_zm_print_data> print_data;
  element<p_zm_customer_data> customer_data;
  child<"zarml:Language", std::string> language;
  element<p_zm_basket> basket;
  element<p_zm_additional_info_list> additional_info_list;
  element<p_zm_loyalty_cashback_amount> loyalty_cashback_amount;
  child<"zarml:ErrorMessage", std::string> error_message;
  element<p_zm_native_error> native_error;
  element<p_zm_pp_info> pp_info;
  element<p_zm_additional_error_info_list> additional_error_info_list;
};

}  // namespace kolt
