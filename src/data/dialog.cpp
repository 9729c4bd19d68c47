/*
 * Copies dialog and signature capture requests so that each copy has containers of its own, and
 * renders responses and signature information as text.
 */
#include "data/dialog.h"

using namespace kolt;

ref<ko_show_dialog_request> ko_show_dialog_request::copy() const {
  // The copy constructor takes over the container handles, so until they are replaced below, both
  // requests share the same lists and maps. The language string stays shared.
  auto result = make<ko_show_dialog_request>(*this);
  result->brand_bar = brand_bar.shallow_copy();
  result->placeholder_items = placeholder_items.shallow_copy();
  result->resource_parameters = resource_parameters.shallow_copy();
  return result;
}

std::string ko_show_dialog_response::to_string() const {
  return fmt::format("show_dialog_response(reason={} user_input='{}' card_data={})", reason, user_input, card_data);
}

ref<ko_show_signature_capture_request> ko_show_signature_capture_request::copy() const {
  auto result = make<ko_show_signature_capture_request>(*this);
  result->brand_bar = brand_bar.shallow_copy();
  result->watermark_items = watermark_items.shallow_copy();
  return result;
}

std::string ko_show_signature_capture_response::to_string() const {
  return fmt::format("show_signature_capture_response(reason={} {})", reason, image_text());
}

std::string ko_signature_information::to_string() const {
  return fmt::format("signature_information({})", image_text());
}
