// The card of a transaction, and commands sent to a card.
#pragma once

#include "zarml/protocol/elements/loyalty.h"
#include "zarml/protocol/fields.h"

namespace kolt {

struct p_zm_card_track_data {
  static constexpr std::string_view element_name = "zarml:CardTrackData";
  text<std::string> value;
  attribute<"TrackNum", int64_t> track_num;
};

// The spelling is the wire's own.
struct p_zm_certificaton_data {
  static constexpr std::string_view element_name = "zarml:CertificatonData";
  text<hex_bytes> value;
  attribute<"CertificatonDataType", std::string> certificaton_data_type;
};

using p_zm_certificaton_data_list = list_record<"zarml:CertificatonDataList", p_zm_certificaton_data>;

struct p_zm_card_data {
  static constexpr std::string_view element_name = "zarml:CardData";
  attribute<"PosEntryMode", int64_t> pos_entry_mode;
  attribute<"Aid", std::string> aid;
  attribute<"Acc", std::string> acc;
  attribute<"Asrpd", hex_bytes> asrpd;
  attribute<"Cardholder", std::string> cardholder;
  attribute<"CardNumber", std::string> card_number;
  attribute<"CardNumberPrintable", std::string> card_number_printable;
  attribute<"CardNumberPrintableCardholder", std::string> card_number_printable_cardholder;
  attribute<"CardNumberEnc", hex_bytes> card_number_enc;
  attribute<"CardNumberEncKeyIndex", int64_t> card_number_enc_key_index;
  attribute<"CardExpiryDate", month_year> card_expiry_date;
  attribute<"CardProductType", std::string> card_product_type;
  attribute<"BrandName", std::string> brand_name;
  attribute<"TenderName", std::string> tender_name;
  attribute<"CardRef", std::string> card_ref;
  attribute<"CardCountryCode", int64_t> card_country_code;
  attribute<"TerminalCountryCode", int64_t> terminal_country_code;
  attribute<"Uid", std::string> uid;
  elements<p_zm_card_track_data> card_track_data;
  element<p_zm_loyalty_information_list> loyalty_information_list;
  attribute<"AccountType", std::string> account_type;
  attribute<"EmvPar", std::string> emv_par;
  attribute<"TokenPan", std::string> token_pan;
  attribute<"TokenPanType", std::string> token_pan_type;
  child<"zarml:Language", std::string> language;
  attribute<"ProcessingDisposition", std::string> processing_disposition;
  attribute<"CardType", int64_t> card_type;
  element<p_zm_certificaton_data_list> certificaton_data_list;
};

struct p_zm_positive_answer_list {
  static constexpr std::string_view element_name = "zarml:PositiveAnswerList";
  children<"zarml:PositiveAnswer"> items;
};

struct p_zm_command_resources {
  static constexpr std::string_view element_name = "zarml:CommandResources";
  attribute<"PositiveResource", int64_t> positive_resource;
  attribute<"NegativeResource", int64_t> negative_resource;
  attribute<"ExecutionResource", int64_t> execution_resource;
  attribute<"PreResource", int64_t> pre_resource;
};

struct p_zm_command_request {
  static constexpr std::string_view element_name = "zarml:CommandRequest";
  attribute<"OrderNumber", int64_t> order_number;
  attribute<"CardReader", std::string> card_reader;
  child<"zarml:CardCommand", std::string> card_command;
  element<p_zm_positive_answer_list> positive_answer_list;
  element<p_zm_command_resources> command_resources;
};

using p_zm_command_request_list = list_record<"zarml:CommandRequestList", p_zm_command_request>;

struct p_zm_command_response {
  static constexpr std::string_view element_name = "zarml:CommandResponse";
  attribute<"OrderNumber", int64_t> order_number;
  attribute<"ResponseType", std::string> response_type;
  child<"zarml:CardResponse", std::string> card_response;
  child<"zarml:Uid", std::string> uid;
  child<"zarml:ATR", std::string> atr;
};

using p_zm_command_response_list = list_record<"zarml:CommandResponseList", p_zm_command_response>;

}  // namespace kolt
