/* Dialogs that the cash register shows on the terminal's display, and signatures made on it. */
#ifndef KOLTAPI_DIALOG_H
#define KOLTAPI_DIALOG_H

#include "types.h"

/* ko_show_dialog_request: one of the terminal's dialogs, and what to fill it with. */

/* Creates a request with empty containers and the presets named below. Owned. */
KO_API int32_t ko_show_dialog_request_create(ko_show_dialog_request** out);
/* Creates a copy with a new list and new maps of the same elements; a foreign element is refused. Owned. */
KO_API int32_t ko_show_dialog_request_copy(ko_show_dialog_request** out, ko_show_dialog_request* source);
/* The ko_c_brand_bar_brand values to show: a list of ko_integer. Borrowed. */
KO_API int32_t ko_show_dialog_request_get_brand_bar(ko_show_dialog_request* self, ko_list** out);
/* Keeps the list itself. Refuses null, and an element that is no ko_integer. */
KO_API int32_t ko_show_dialog_request_set_brand_bar(ko_show_dialog_request* self, ko_list* value);
/* Which brands the bar shows: a ko_c_brand_mode; all at first. */
KO_API int32_t ko_show_dialog_request_get_brand_mode(ko_show_dialog_request* self, int32_t* out);
/* Sets which brands the bar shows: a ko_c_brand_mode, not checked here. */
KO_API int32_t ko_show_dialog_request_set_brand_mode(ko_show_dialog_request* self, int32_t value);
/* The dialog to show: a ko_c_resource_id; ko_c_rid_post_welcome_card at first. */
KO_API int32_t ko_show_dialog_request_get_resource_id(ko_show_dialog_request* self, int32_t* out);
/* Sets the dialog to show: a ko_c_resource_id, not checked here. */
KO_API int32_t ko_show_dialog_request_set_resource_id(ko_show_dialog_request* self, int32_t value);
/* The look of the dialog: a ko_c_theme; ko_c_theme_zarn at first. */
KO_API int32_t ko_show_dialog_request_get_theme(ko_show_dialog_request* self, int32_t* out);
/* Sets the look of the dialog: a ko_c_theme, not checked here. */
KO_API int32_t ko_show_dialog_request_set_theme(ko_show_dialog_request* self, int32_t value);
/* How many seconds the dialog waits for the customer; 60 at first. */
KO_API int32_t ko_show_dialog_request_get_timeout(ko_show_dialog_request* self, int32_t* out);
/* Sets how many seconds the dialog waits for the customer; any number is accepted. */
KO_API int32_t ko_show_dialog_request_set_timeout(ko_show_dialog_request* self, int32_t value);
/* The code of the dialog's language. Owned, or null. */
KO_API int32_t ko_show_dialog_request_get_language(ko_show_dialog_request* self, ko_string** out);
/* Sets the code of the dialog's language; null clears it. */
KO_API int32_t ko_show_dialog_request_set_language(ko_show_dialog_request* self, ko_string* value);
/* The texts by placeholder number: a map of ko_integer to ko_string. Owned. */
KO_API int32_t ko_show_dialog_request_get_placeholder_items(ko_show_dialog_request* self, ko_map** out);
/* Keeps the map itself. Refuses null, and a key that is no ko_integer or a value that is no ko_string. */
KO_API int32_t ko_show_dialog_request_set_placeholder_items(ko_show_dialog_request* self, ko_map* value);
/* The values by ko_c_resource_parameter_type: a map of ko_integer to ko_string. Owned. */
KO_API int32_t ko_show_dialog_request_resource_get_parameters(ko_show_dialog_request* self, ko_map** out);
/* Keeps the map itself. Refuses null, and a key that is no ko_integer or a value that is no ko_string. */
KO_API int32_t ko_show_dialog_request_set_resource_parameters(ko_show_dialog_request* self, ko_map* value);

/* ko_show_dialog_response: how a dialog ended. */

/* Why the dialog ended: a ko_c_reason. */
KO_API int32_t ko_show_dialog_response_get_reason(ko_show_dialog_response* self, int32_t* out);
/* What the customer entered. Borrowed, or null. */
KO_API int32_t ko_show_dialog_response_get_user_input(ko_show_dialog_response* self, ko_string** out);
/* The card that was read during the dialog. Borrowed, or null. */
KO_API int32_t ko_show_dialog_response_get_card_data(ko_show_dialog_response* self, ko_card_data** out);

/* ko_show_signature_capture_request: how the terminal is to ask for a signature. */

/* Creates a request with empty lists and the presets named below. Owned. */
KO_API int32_t ko_show_signature_capture_request_create(ko_show_signature_capture_request** out);
/* Creates a copy with new lists of the same elements; a foreign element is refused. Owned. */
KO_API int32_t ko_show_signature_capture_request_copy(ko_show_signature_capture_request** out,
                                                      ko_show_signature_capture_request* source);
/* The ko_c_brand_bar_brand values to show: a list of ko_integer. Borrowed. */
KO_API int32_t ko_show_signature_capture_request_get_brand_bar(ko_show_signature_capture_request* self, ko_list** out);
/* Keeps the list itself. Refuses null, and an element that is no ko_integer. */
KO_API int32_t ko_show_signature_capture_request_set_brand_bar(ko_show_signature_capture_request* self, ko_list* value);
/* Which brands the bar shows: a ko_c_brand_mode; all at first. */
KO_API int32_t ko_show_signature_capture_request_get_brand_mode(ko_show_signature_capture_request* self, int32_t* out);
/* Sets which brands the bar shows: a ko_c_brand_mode, not checked here. */
KO_API int32_t ko_show_signature_capture_request_set_brand_mode(ko_show_signature_capture_request* self, int32_t value);
/* The colour of the area to sign on; white at first. */
KO_API int32_t ko_show_signature_capture_request_get_background_color(ko_show_signature_capture_request* self,
                                                                      ko_color* out);
/* Sets the colour of the area to sign on from a copy of the record; null is refused. */
KO_API int32_t ko_show_signature_capture_request_set_background_color(ko_show_signature_capture_request* self,
                                                                      const ko_color* value);
/* The file format of the signature: a ko_c_image_file_format; PNG at first. */
KO_API int32_t ko_show_signature_capture_request_get_image_file_format(ko_show_signature_capture_request* self,
                                                                       int32_t* out);
/* Sets the file format of the signature: a ko_c_image_file_format, not checked here. */
KO_API int32_t ko_show_signature_capture_request_set_image_file_format(ko_show_signature_capture_request* self,
                                                                       int32_t value);
/* The width of the signature in pixels; 200 at first. */
KO_API int32_t ko_show_signature_capture_request_get_image_file_width(ko_show_signature_capture_request* self,
                                                                      int32_t* out);
/* Sets the width of the signature in pixels; any number is accepted. */
KO_API int32_t ko_show_signature_capture_request_set_image_file_width(ko_show_signature_capture_request* self,
                                                                      int32_t value);
/* The height of the signature in pixels; 150 at first. */
KO_API int32_t ko_show_signature_capture_request_get_image_file_height(ko_show_signature_capture_request* self,
                                                                       int32_t* out);
/* Sets the height of the signature in pixels; any number is accepted. */
KO_API int32_t ko_show_signature_capture_request_set_image_file_height(ko_show_signature_capture_request* self,
                                                                       int32_t value);
/* The dialog to show: a ko_c_resource_id; ko_c_rid_post_empty_dialog at first. */
KO_API int32_t ko_show_signature_capture_request_get_resource_id(ko_show_signature_capture_request* self, int32_t* out);
/* Sets the dialog to show: a ko_c_resource_id, not checked here. */
KO_API int32_t ko_show_signature_capture_request_set_resource_id(ko_show_signature_capture_request* self,
                                                                 int32_t value);
/* The colour of the pen; black at first. */
KO_API int32_t ko_show_signature_capture_request_get_signature_color(ko_show_signature_capture_request* self,
                                                                     ko_color* out);
/* Sets the colour of the pen from a copy of the record; null is refused. */
KO_API int32_t ko_show_signature_capture_request_set_signature_color(ko_show_signature_capture_request* self,
                                                                     const ko_color* value);
/* The look of the dialog: a ko_c_theme; ko_c_theme_zarn at first. */
KO_API int32_t ko_show_signature_capture_request_get_theme(ko_show_signature_capture_request* self, int32_t* out);
/* Sets the look of the dialog: a ko_c_theme, not checked here. */
KO_API int32_t ko_show_signature_capture_request_set_theme(ko_show_signature_capture_request* self, int32_t value);
/* How many seconds the dialog waits for the customer; 60 at first. */
KO_API int32_t ko_show_signature_capture_request_get_timeout(ko_show_signature_capture_request* self, int32_t* out);
/* Sets how many seconds the dialog waits for the customer; any number is accepted. */
KO_API int32_t ko_show_signature_capture_request_set_timeout(ko_show_signature_capture_request* self, int32_t value);
/* The code of the dialog's language. Borrowed, or null. */
KO_API int32_t ko_show_signature_capture_request_get_language(ko_show_signature_capture_request* self, ko_string** out);
/* Sets the code of the dialog's language; null clears it. */
KO_API int32_t ko_show_signature_capture_request_set_language(ko_show_signature_capture_request* self,
                                                              ko_string* value);
/* The colour of the watermark; black at first. */
KO_API int32_t ko_show_signature_capture_request_get_watermark_color(ko_show_signature_capture_request* self,
                                                                     ko_color* out);
/* Sets the colour of the watermark from a copy of the record; null is refused. */
KO_API int32_t ko_show_signature_capture_request_set_watermark_color(ko_show_signature_capture_request* self,
                                                                     const ko_color* value);
/* The texts of the watermark: a list of ko_string. Borrowed. */
KO_API int32_t ko_show_signature_capture_request_get_watermark_items(ko_show_signature_capture_request* self,
                                                                     ko_list** out);
/* Keeps the list itself. Refuses null, and an element that is no ko_string. */
KO_API int32_t ko_show_signature_capture_request_set_watermark_items(ko_show_signature_capture_request* self,
                                                                     ko_list* value);

/* ko_show_signature_capture_response: the signature that was asked for. */

/* Why the dialog ended: a ko_c_reason. */
KO_API int32_t ko_show_signature_capture_response_get_reason(ko_show_signature_capture_response* self, int32_t* out);
/* The signature's file format: a ko_c_image_file_format. */
KO_API int32_t ko_show_signature_capture_response_get_image_file_format(ko_show_signature_capture_response* self,
                                                                        int32_t* out);
/* The signature's width in pixels. */
KO_API int32_t ko_show_signature_capture_response_get_image_width(ko_show_signature_capture_response* self,
                                                                  int32_t* out);
/* The signature's height in pixels. */
KO_API int32_t ko_show_signature_capture_response_get_image_height(ko_show_signature_capture_response* self,
                                                                   int32_t* out);
/* The bytes of the signature's file. Borrowed, or null. */
KO_API int32_t ko_show_signature_capture_response_get_image_data(ko_show_signature_capture_response* self,
                                                                 ko_string** out);

/* ko_signature_information: the signature that the cardholder gave during a transaction. */

/* The signature's file format: a ko_c_image_file_format. */
KO_API int32_t ko_signature_information_get_image_file_format(ko_signature_information* self, int32_t* out);
/* The signature's width in pixels. */
KO_API int32_t ko_signature_information_get_image_width(ko_signature_information* self, int32_t* out);
/* The signature's height in pixels. */
KO_API int32_t ko_signature_information_get_image_height(ko_signature_information* self, int32_t* out);
/* The bytes of the signature's file. Borrowed, or null. */
KO_API int32_t ko_signature_information_get_image_data(ko_signature_information* self, ko_string** out);

#endif
