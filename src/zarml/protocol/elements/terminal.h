// How terminal and cash register describe themselves, and their settings and counters.
#pragma once

#include "zarml/protocol/fields.h"

namespace kolt {

struct p_zm_feature {
  static constexpr std::string_view element_name = "zarml:Feature";
  text<std::string> value;
  attribute<"FeatureType", std::string> feature_type;
};

using p_zm_features = list_record<"zarml:Features", p_zm_feature>;

struct p_zm_protocol_option {
  static constexpr std::string_view element_name = "zarml:ProtocolOption";
  text<std::string> value;
  attribute<"OptionType", std::string> option_type;
};

using p_zm_protocol_option_list = list_record<"zarml:ProtocolOptionList", p_zm_protocol_option>;

struct p_zm_ecr_info {
  static constexpr std::string_view element_name = "zarml:EcrInfo";
  attribute<"EcrInfoType", std::string> ecr_info_type;
  attribute<"EcrInfoName", std::string> ecr_info_name;
  attribute<"EcrInfoManufacturerName", std::string> ecr_info_manufacturer_name;
  attribute<"EcrInfoVers", std::string> ecr_info_vers;
  attribute<"EcrInfoSerialNumber", std::string> ecr_info_serial_number;
  attribute<"EcrInfoArchitecture", std::string> ecr_info_architecture;
  attribute<"RemoteIp", std::string> remote_ip;
  attribute<"IntegratorSolution", std::string> integrator_solution;
  attribute<"EcrInfoConfiguration", std::string> ecr_info_configuration;
};

using p_zm_ecr_data = list_record<"zarml:EcrData", p_zm_ecr_info>;

struct p_zm_receipt_header {
  static constexpr std::string_view element_name = "zarml:ReceiptHeader";
  text<std::string> value;
  attribute<"LineNum", int64_t> line_num;
};

struct p_zm_config_data {
  static constexpr std::string_view element_name = "zarml:ConfigData";
  elements<p_zm_receipt_header> receipt_header;
  child<"zarml:Language", std::string> language;
};

struct p_zm_network_information {
  static constexpr std::string_view element_name = "zarml:NetworkInformation";
  attribute<"TerminalIp", std::string> terminal_ip;
  attribute<"TerminalIpMask", std::string> terminal_ip_mask;
  attribute<"TerminalIpGw", std::string> terminal_ip_gw;
  attribute<"TerminalIpDns", std::string> terminal_ip_dns;
};

struct p_zm_application {
  static constexpr std::string_view element_name = "zarml:Application";
  attribute<"Aid", std::string> aid;
  attribute<"ApplicationLabel", std::string> application_label;
};

struct p_zm_currency_item {
  static constexpr std::string_view element_name = "zarml:CurrencyItem";
  text<std::string> currency;
  attribute<"CurrencyType", std::string> currency_type;
};

using p_zm_currency_list = list_record<"zarml:CurrencyList", p_zm_currency_item>;

struct p_zm_brand {
  static constexpr std::string_view element_name = "zarml:Brand";
  attribute<"BrandName", std::string> brand_name;
  attribute<"DccAvailable", bool> dcc_available;
  attribute<"PaymentProtocol", std::string> payment_protocol;
  attribute<"AcqId", int64_t> acq_id;
  attribute<"LastInitDate", date_time> last_init_date;
  elements<p_zm_application> application;
  element<p_zm_currency_list> currency_list;
};

using p_zm_brand_list = list_record<"zarml:BrandList", p_zm_brand>;

struct p_zm_hardware {
  static constexpr std::string_view element_name = "zarml:Hardware";
  attribute<"HardwareType", std::string> hardware_type;
  attribute<"SerialNumber", std::string> serial_number;
  attribute<"ProductionDate", date_only> production_date;
  attribute<"ProductVersion", std::string> product_version;
  attribute<"FirmwareVersion", std::string> firmware_version;
  attribute<"SecurityStatus", std::string> security_status;
  attribute<"LastCleaningDate", date_only> last_cleaning_date;
  attribute<"Imei", std::string> imei;
  attribute<"Imsi", std::string> imsi;
  attribute<"Iccid", std::string> iccid;
  attribute<"HardwareAddress", std::string> hardware_address;
  attribute<"HardwareDescription", std::string> hardware_description;
};

using p_zm_hardware_list = list_record<"zarml:HardwareList", p_zm_hardware>;

struct p_zm_kernel_version {
  static constexpr std::string_view element_name = "zarml:KernelVersion";
  text<std::string> value;
  attribute<"KernelType", int64_t> kernel_type;
};

using p_zm_kernel_version_list = list_record<"zarml:KernelVersionList", p_zm_kernel_version>;

struct p_zm_battery_information {
  static constexpr std::string_view element_name = "zarml:BatteryInformation";
  attribute<"BatteryLevel", int64_t> battery_level;
  attribute<"BatteryChargingFlag", bool> battery_charging_flag;
};

struct p_zm_statistic {
  static constexpr std::string_view element_name = "zarml:Statistic";
  text<std::string> value;
  attribute<"StatisticType", std::string> statistic_type;
};

using p_zm_statistics_list = list_record<"zarml:StatisticsList", p_zm_statistic>;

struct p_zm_setting {
  static constexpr std::string_view element_name = "zarml:Setting";
  text<std::string> value;
  attribute<"SettingType", std::string> setting_type;
};

using p_zm_settings_list = list_record<"zarml:SettingsList", p_zm_setting>;

struct p_zm_log_options {
  static constexpr std::string_view element_name = "zarml:LogOptions";
};

struct p_zm_log_provider {
  static constexpr std::string_view element_name = "zarml:LogProvider";
  attribute<"LogProviderType", std::string> log_provider_type;
  child<"zarml:LogProviderUrl", std::string> log_provider_url;
  child<"zarml:LogProviderCertificateFingerprint", std::string> log_provider_certificate_fingerprint;
  child<"zarml:TraceLogActSetup", std::string> trace_log_act_setup;
  child<"zarml:TraceStart", nonempty_date_time> trace_start;
  child<"zarml:TraceEnd", nonempty_date_time> trace_end;
};

using p_zm_log_providers = list_record<"zarml:LogProviders", p_zm_log_provider>;

struct p_zm_reconfig_parameters {
  static constexpr std::string_view element_name = "zarml:ReconfigParameters";
  attribute<"ReconfigMode", std::string> reconfig_mode;
  attribute<"AcqId", int64_t> acq_id;
};

struct p_zm_reconciliation_parameters {
  static constexpr std::string_view element_name = "zarml:ReconciliationParameters";
  attribute<"ReconciliationMode", std::string> reconciliation_mode;
};

struct p_zm_trx_detail {
  static constexpr std::string_view element_name = "zarml:TrxDetail";
  attribute<"Aid", std::string> aid;
  attribute<"DccFlag", bool> dcc_flag;
  attribute<"TransactionType", std::string> transaction_type;
  attribute<"Count", int64_t> count;
  attribute<"Markup", int64_t> markup;
  attribute<"MarkupExponent", int64_t> markup_exponent;
  attribute<"AmountSum", int64_t> amount_sum;
  attribute<"AmountSumOther", int64_t> amount_sum_other;
  attribute<"AmountSumTip", int64_t> amount_sum_tip;
  attribute<"DVQUsedFlag", bool> dvq_used_flag;
};

struct p_zm_total {
  static constexpr std::string_view element_name = "zarml:Total";
  attribute<"Currency", std::string> currency;
  attribute<"Exponent", int64_t> exponent;
  attribute<"Count", int64_t> count;
  attribute<"AmountSum", int64_t> amount_sum;
  elements<p_zm_trx_detail> trx_detail;
  attribute<"AmountSumOther", int64_t> amount_sum_other;
  attribute<"AmountSumTip", int64_t> amount_sum_tip;
};

struct p_zm_counter {
  static constexpr std::string_view element_name = "zarml:Counter";
  attribute<"BrandName", std::string> brand_name;
  attribute<"PaymentProtocol", std::string> payment_protocol;
  attribute<"AcqId", int64_t> acq_id;
  attribute<"Count", int64_t> count;
  attribute<"CountDcc", int64_t> count_dcc;
  attribute<"CountForeign", int64_t> count_foreign;
  attribute<"CardProductType", std::string> card_product_type;
  elements<p_zm_total> total;
};

struct p_zm_counters {
  static constexpr std::string_view element_name = "zarml:Counters";
  attribute<"CounterType", std::string> counter_type;
  attribute<"ActSeqCounter", int64_t> act_seq_counter;
  attribute<"PeriodSeqCounter", int64_t> period_seq_counter;
  elements<p_zm_counter> counter;
};

}  // namespace kolt
