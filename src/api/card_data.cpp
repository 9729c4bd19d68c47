#include "data/card_data.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_card_track_data_get_track_number(ko_card_track_data* self, int32_t* out) { return get(self, &ko_card_track_data::track_number, out); }
int32_t ko_card_track_data_get_data(ko_card_track_data* self, ko_string** out) { return get(self, &ko_card_track_data::data, out); }

int32_t ko_card_data_get_pos_entry_mode(ko_card_data* self, int32_t* out) { return get(self, &ko_card_data::pos_entry_mode, out); }
int32_t ko_card_data_get_aid(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::aid, out); }
int32_t ko_card_data_get_acc(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::acc, out); }
int32_t ko_card_data_get_card_number(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::card_number, out); }
int32_t ko_card_data_get_card_number_printable(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::card_number_printable, out); }
int32_t ko_card_data_get_card_number_printable_cardholder(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::card_number_printable_cardholder, out); }
int32_t ko_card_data_get_card_number_enc(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::card_number_enc, out); }
int32_t ko_card_data_get_card_number_enc_key_index(ko_card_data* self, int32_t* out) { return get(self, &ko_card_data::card_number_enc_key_index, out); }
int32_t ko_card_data_get_card_expiry_date(ko_card_data* self, ko_timedate** out) { return get(self, &ko_card_data::card_expiry_date, out); }
int32_t ko_card_data_get_brand_name(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::brand_name, out); }
int32_t ko_card_data_get_tender_name(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::tender_name, out); }
int32_t ko_card_data_get_card_track_datas(ko_card_data* self, ko_list** out) { return get(self, &ko_card_data::card_track_datas, out); }
int32_t ko_card_data_get_loyalty_information(ko_card_data* self, ko_map** out) { return get(self, &ko_card_data::loyalty_information, out); }
int32_t ko_card_data_get_card_ref(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::card_ref, out); }
int32_t ko_card_data_get_processing_disposition(ko_card_data* self, int32_t* out) { return get(self, &ko_card_data::processing_disposition, out); }
int32_t ko_card_data_get_language(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::language, out); }
int32_t ko_card_data_get_card_country_code(ko_card_data* self, ko_integer** out) { return get(self, &ko_card_data::card_country_code, out); }
int32_t ko_card_data_get_terminal_country_code(ko_card_data* self, ko_integer** out) { return get(self, &ko_card_data::terminal_country_code, out); }
int32_t ko_card_data_get_uid(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::uid, out); }
int32_t ko_card_data_get_asrpd(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::asrpd, out); }
int32_t ko_card_data_get_card_product_type(ko_card_data* self, int32_t* out) { return get(self, &ko_card_data::card_product_type, out); }
int32_t ko_card_data_get_card_type(ko_card_data* self, ko_integer** out) { return get(self, &ko_card_data::card_type, out); }
int32_t ko_card_data_get_cardholder(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::cardholder, out); }
int32_t ko_card_data_get_account_type(ko_card_data* self, int32_t* out) { return get(self, &ko_card_data::account_type, out); }
int32_t ko_card_data_get_emv_par(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::emv_par, out); }
int32_t ko_card_data_get_token_pan(ko_card_data* self, ko_string** out) { return get(self, &ko_card_data::token_pan, out); }
int32_t ko_card_data_get_token_pan_type(ko_card_data* self, int32_t* out) { return get(self, &ko_card_data::token_pan_type, out); }
