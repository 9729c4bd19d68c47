#include "data/dialog.h"

#include "api/accessors.h"

using namespace kolt;

namespace {

// A getter that hands the application a reference of its own.
template <class T, class Owner, class Field, class Value>
int32_t get_owned(T* self, Field Owner::*field, Value** out, const ko_trace_point& at = here()) {
  return guard([&] { give(out, checked(self, at).*field, at); }, at);
}

}  // namespace

int32_t ko_show_dialog_request_create(ko_show_dialog_request** out) { return create(out); }
int32_t ko_show_dialog_request_copy(ko_show_dialog_request** out, ko_show_dialog_request* source) { return create_copy(out, source); }
int32_t ko_show_dialog_request_get_brand_bar(ko_show_dialog_request* self, ko_list** out) { return get(self, &ko_show_dialog_request::brand_bar, out); }
int32_t ko_show_dialog_request_set_brand_bar(ko_show_dialog_request* self, ko_list* value) { return set_if(value != nullptr, self, &ko_show_dialog_request::brand_bar, value); }
int32_t ko_show_dialog_request_get_brand_mode(ko_show_dialog_request* self, int32_t* out) { return get(self, &ko_show_dialog_request::brand_mode, out); }
int32_t ko_show_dialog_request_set_brand_mode(ko_show_dialog_request* self, int32_t value) { return set(self, &ko_show_dialog_request::brand_mode, value); }
int32_t ko_show_dialog_request_get_resource_id(ko_show_dialog_request* self, int32_t* out) { return get(self, &ko_show_dialog_request::resource_id, out); }
int32_t ko_show_dialog_request_set_resource_id(ko_show_dialog_request* self, int32_t value) { return set(self, &ko_show_dialog_request::resource_id, value); }
int32_t ko_show_dialog_request_get_theme(ko_show_dialog_request* self, int32_t* out) { return get(self, &ko_show_dialog_request::theme, out); }
int32_t ko_show_dialog_request_set_theme(ko_show_dialog_request* self, int32_t value) { return set(self, &ko_show_dialog_request::theme, value); }
int32_t ko_show_dialog_request_get_timeout(ko_show_dialog_request* self, int32_t* out) { return get(self, &ko_show_dialog_request::timeout, out); }
int32_t ko_show_dialog_request_set_timeout(ko_show_dialog_request* self, int32_t value) { return set(self, &ko_show_dialog_request::timeout, value); }
int32_t ko_show_dialog_request_get_language(ko_show_dialog_request* self, ko_string** out) { return get_owned(self, &ko_show_dialog_request::language, out); }
int32_t ko_show_dialog_request_set_language(ko_show_dialog_request* self, ko_string* value) { return set(self, &ko_show_dialog_request::language, value); }
int32_t ko_show_dialog_request_get_placeholder_items(ko_show_dialog_request* self, ko_map** out) { return get_owned(self, &ko_show_dialog_request::placeholder_items, out); }
int32_t ko_show_dialog_request_set_placeholder_items(ko_show_dialog_request* self, ko_map* value) { return set_if(value != nullptr, self, &ko_show_dialog_request::placeholder_items, value); }
int32_t ko_show_dialog_request_resource_get_parameters(ko_show_dialog_request* self, ko_map** out) { return get_owned(self, &ko_show_dialog_request::resource_parameters, out); }
int32_t ko_show_dialog_request_set_resource_parameters(ko_show_dialog_request* self, ko_map* value) { return set_if(value != nullptr, self, &ko_show_dialog_request::resource_parameters, value); }

int32_t ko_show_dialog_response_get_reason(ko_show_dialog_response* self, int32_t* out) { return get(self, &ko_show_dialog_response::reason, out); }
int32_t ko_show_dialog_response_get_user_input(ko_show_dialog_response* self, ko_string** out) { return get(self, &ko_show_dialog_response::user_input, out); }
int32_t ko_show_dialog_response_get_card_data(ko_show_dialog_response* self, ko_card_data** out) { return get(self, &ko_show_dialog_response::card_data, out); }

int32_t ko_show_signature_capture_request_create(ko_show_signature_capture_request** out) { return create(out); }
int32_t ko_show_signature_capture_request_copy(ko_show_signature_capture_request** out, ko_show_signature_capture_request* source) { return create_copy(out, source); }
int32_t ko_show_signature_capture_request_get_brand_bar(ko_show_signature_capture_request* self, ko_list** out) { return get(self, &ko_show_signature_capture_request::brand_bar, out); }
int32_t ko_show_signature_capture_request_set_brand_bar(ko_show_signature_capture_request* self, ko_list* value) { return set_if(value != nullptr, self, &ko_show_signature_capture_request::brand_bar, value); }
int32_t ko_show_signature_capture_request_get_brand_mode(ko_show_signature_capture_request* self, int32_t* out) { return get(self, &ko_show_signature_capture_request::brand_mode, out); }
int32_t ko_show_signature_capture_request_set_brand_mode(ko_show_signature_capture_request* self, int32_t value) { return set(self, &ko_show_signature_capture_request::brand_mode, value); }
int32_t ko_show_signature_capture_request_get_background_color(ko_show_signature_capture_request* self, ko_color* out) { return get_color(self, &ko_show_signature_capture_request::background_color, out); }
int32_t ko_show_signature_capture_request_set_background_color(ko_show_signature_capture_request* self, const ko_color* value) { return set_color(self, &ko_show_signature_capture_request::background_color, value); }
int32_t ko_show_signature_capture_request_get_image_file_format(ko_show_signature_capture_request* self, int32_t* out) { return get(self, &ko_show_signature_capture_request::image_file_format, out); }
int32_t ko_show_signature_capture_request_set_image_file_format(ko_show_signature_capture_request* self, int32_t value) { return set(self, &ko_show_signature_capture_request::image_file_format, value); }
int32_t ko_show_signature_capture_request_get_image_file_width(ko_show_signature_capture_request* self, int32_t* out) { return get(self, &ko_show_signature_capture_request::image_file_width, out); }
int32_t ko_show_signature_capture_request_set_image_file_width(ko_show_signature_capture_request* self, int32_t value) { return set(self, &ko_show_signature_capture_request::image_file_width, value); }
int32_t ko_show_signature_capture_request_get_image_file_height(ko_show_signature_capture_request* self, int32_t* out) { return get(self, &ko_show_signature_capture_request::image_file_height, out); }
int32_t ko_show_signature_capture_request_set_image_file_height(ko_show_signature_capture_request* self, int32_t value) { return set(self, &ko_show_signature_capture_request::image_file_height, value); }
int32_t ko_show_signature_capture_request_get_resource_id(ko_show_signature_capture_request* self, int32_t* out) { return get(self, &ko_show_signature_capture_request::resource_id, out); }
int32_t ko_show_signature_capture_request_set_resource_id(ko_show_signature_capture_request* self, int32_t value) { return set(self, &ko_show_signature_capture_request::resource_id, value); }
int32_t ko_show_signature_capture_request_get_signature_color(ko_show_signature_capture_request* self, ko_color* out) { return get_color(self, &ko_show_signature_capture_request::signature_color, out); }
int32_t ko_show_signature_capture_request_set_signature_color(ko_show_signature_capture_request* self, const ko_color* value) { return set_color(self, &ko_show_signature_capture_request::signature_color, value); }
int32_t ko_show_signature_capture_request_get_theme(ko_show_signature_capture_request* self, int32_t* out) { return get(self, &ko_show_signature_capture_request::theme, out); }
int32_t ko_show_signature_capture_request_set_theme(ko_show_signature_capture_request* self, int32_t value) { return set(self, &ko_show_signature_capture_request::theme, value); }
int32_t ko_show_signature_capture_request_get_timeout(ko_show_signature_capture_request* self, int32_t* out) { return get(self, &ko_show_signature_capture_request::timeout, out); }
int32_t ko_show_signature_capture_request_set_timeout(ko_show_signature_capture_request* self, int32_t value) { return set(self, &ko_show_signature_capture_request::timeout, value); }
int32_t ko_show_signature_capture_request_get_language(ko_show_signature_capture_request* self, ko_string** out) { return get(self, &ko_show_signature_capture_request::language, out); }
int32_t ko_show_signature_capture_request_set_language(ko_show_signature_capture_request* self, ko_string* value) { return set(self, &ko_show_signature_capture_request::language, value); }
int32_t ko_show_signature_capture_request_get_watermark_color(ko_show_signature_capture_request* self, ko_color* out) { return get_color(self, &ko_show_signature_capture_request::watermark_color, out); }
int32_t ko_show_signature_capture_request_set_watermark_color(ko_show_signature_capture_request* self, const ko_color* value) { return set_color(self, &ko_show_signature_capture_request::watermark_color, value); }
int32_t ko_show_signature_capture_request_get_watermark_items(ko_show_signature_capture_request* self, ko_list** out) { return get(self, &ko_show_signature_capture_request::watermark_items, out); }
int32_t ko_show_signature_capture_request_set_watermark_items(ko_show_signature_capture_request* self, ko_list* value) { return set_if(value != nullptr, self, &ko_show_signature_capture_request::watermark_items, value); }

int32_t ko_show_signature_capture_response_get_reason(ko_show_signature_capture_response* self, int32_t* out) { return get(self, &ko_show_signature_capture_response::reason, out); }
int32_t ko_show_signature_capture_response_get_image_file_format(ko_show_signature_capture_response* self, int32_t* out) { return get(self, &ko_show_signature_capture_response::image_file_format, out); }
int32_t ko_show_signature_capture_response_get_image_width(ko_show_signature_capture_response* self, int32_t* out) { return get(self, &ko_show_signature_capture_response::image_width, out); }
int32_t ko_show_signature_capture_response_get_image_height(ko_show_signature_capture_response* self, int32_t* out) { return get(self, &ko_show_signature_capture_response::image_height, out); }
int32_t ko_show_signature_capture_response_get_image_data(ko_show_signature_capture_response* self, ko_string** out) { return get(self, &ko_show_signature_capture_response::image_data, out); }

int32_t ko_signature_information_get_image_file_format(ko_signature_information* self, int32_t* out) { return get(self, &ko_signature_information::image_file_format, out); }
int32_t ko_signature_information_get_image_width(ko_signature_information* self, int32_t* out) { return get(self, &ko_signature_information::image_width, out); }
int32_t ko_signature_information_get_image_height(ko_signature_information* self, int32_t* out) { return get(self, &ko_signature_information::image_height, out); }
int32_t ko_signature_information_get_image_data(ko_signature_information* self, ko_string** out) { return get(self, &ko_signature_information::image_data, out); }
