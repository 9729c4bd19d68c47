// What the terminal or a gateway tells about a card. The text forms hide the cardholder's data.
// What each field means is told at its getter, in koltapi/card_data.h.
#pragma once

#include <koltapi/card_data.h>

#include "core/containers.h"
#include "core/values.h"

struct ko_card_track_data final : kolt::object {
  std::string to_string() const override;

  int32_t track_number = 1;
  kolt::ref<ko_string> data;
};

struct ko_card_data final : kolt::object {
  std::string to_string() const override;

  int32_t pos_entry_mode = 0;  // ko_c_pos_entry_mode
  kolt::ref<ko_string> aid;
  kolt::ref<ko_string> acc;
  kolt::ref<ko_string> card_number;
  kolt::ref<ko_string> card_number_printable;
  kolt::ref<ko_string> card_number_printable_cardholder;
  kolt::ref<ko_string> card_number_enc;
  int32_t card_number_enc_key_index = 0;
  kolt::ref<ko_timedate> card_expiry_date;
  kolt::ref<ko_string> brand_name;
  kolt::ref<ko_string> tender_name;
  kolt::list_of<ko_card_track_data> card_track_datas;
  kolt::map_of<ko_string, ko_string> loyalty_information;
  kolt::ref<ko_string> card_ref;
  int32_t processing_disposition = 0;  // ko_c_processing_disposition
  kolt::ref<ko_string> language;
  kolt::ref<ko_integer> card_country_code;
  kolt::ref<ko_integer> terminal_country_code;
  kolt::ref<ko_string> uid;
  kolt::ref<ko_string> asrpd;
  int32_t card_product_type = 0;  // ko_c_card_product_type
  kolt::ref<ko_integer> card_type;
  kolt::ref<ko_string> cardholder;
  int32_t account_type = 0;  // ko_c_account_type
  kolt::ref<ko_string> emv_par;
  kolt::ref<ko_string> token_pan;
  int32_t token_pan_type = 0;  // ko_c_token_pan_type
};
