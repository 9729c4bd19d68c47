// Dialogs that the cash register shows on the terminal's display, and signatures made on it.
// What each field means is told at its getter, in koltapi/dialog.h.
#pragma once

#include <koltapi/dialog.h>

#include "core/containers.h"
#include "core/values.h"
#include "data/card_data.h"
#include "data/image.h"

namespace kolt {

// What both kinds of request say about the screen.
struct dialog_request : object {
  list_of<ko_integer> brand_bar = make<ko_list>();  // ko_c_brand_bar_brand
  int32_t brand_mode = ko_c_bm_all;
  int32_t theme = ko_c_theme_zarn;
  int32_t timeout = 60;
  ref<ko_string> language;
};

}  // namespace kolt

struct ko_show_dialog_request final : kolt::dialog_request {
  // With new containers of the same elements.
  kolt::ref<ko_show_dialog_request> copy() const;

  int32_t resource_id = ko_c_rid_post_welcome_card;  // ko_c_resource_id
  kolt::map_of<ko_integer, ko_string> placeholder_items = kolt::make<ko_map>();
  kolt::map_of<ko_integer, ko_string> resource_parameters = kolt::make<ko_map>();
};

struct ko_show_dialog_response final : kolt::object {
  std::string to_string() const override;

  int32_t reason = 0;  // ko_c_reason
  kolt::ref<ko_string> user_input;
  kolt::ref<ko_card_data> card_data;
};

struct ko_show_signature_capture_request final : kolt::dialog_request {
  // With new lists of the same elements.
  kolt::ref<ko_show_signature_capture_request> copy() const;

  ko_color background_color = kolt::white;
  int32_t image_file_format = ko_c_iff_png;  // ko_c_image_file_format
  int32_t image_file_width = 200;
  int32_t image_file_height = 150;
  int32_t resource_id = ko_c_rid_post_empty_dialog;  // ko_c_resource_id
  ko_color signature_color = kolt::black;
  ko_color watermark_color = kolt::black;
  kolt::list_of<ko_string> watermark_items = kolt::make<ko_list>();
};

struct ko_show_signature_capture_response final : kolt::image {
  std::string to_string() const override;

  int32_t reason = 0;  // ko_c_reason
};

struct ko_signature_information final : kolt::image {
  std::string to_string() const override;
};
