#include "data/card_data.h"

#include "data/masked.h"

using namespace kolt;

std::string ko_card_track_data::to_string() const {
  return fmt::format("card_track_data(trackNum={} data='{}')", track_number, masked(data));
}

std::string ko_card_data::to_string() const {
  return fmt::format(
      "card_data(pos_entry_mode={} aid='{}' acc='{}' card_number='{}' card_number_printable='{}' "
      "card_number_printable_cardholder='{}' card_number_enc_key_index={} card_number_enc={} card_expiry_date='{}' "
      "brand_name='{}' tender_name='{}' card_track_datas='{}' loyalty_information='{}' card_ref='{}' "
      "processing_disposition={} language='{}' card_country_code={} uid='{}' arspd={} card_product_type={} "
      "card_type={} cardholder='{}' terminal_country_code={} account_type={} emv_par='{}' token_pad='{}' "
      "token_pan_type={})",
      pos_entry_mode, aid, acc, masked(card_number), card_number_printable, card_number_printable_cardholder,
      card_number_enc_key_index, card_number_enc, masked(card_expiry_date), brand_name, tender_name, card_track_datas,
      loyalty_information, card_ref, processing_disposition, language, card_country_code, uid, asrpd, card_product_type,
      card_type, masked(cardholder), terminal_country_code, account_type, emv_par, masked(token_pan), token_pan_type);
}
