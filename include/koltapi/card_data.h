/* What the terminal or a gateway tells about a card. */
#ifndef KOLTAPI_CARD_DATA_H
#define KOLTAPI_CARD_DATA_H

#include "types.h"

/* ko_card_track_data: one track of a magnetic stripe. */

/* Which track this is, from 1. */
KO_API int32_t ko_card_track_data_get_track_number(ko_card_track_data* self, int32_t* out);
/* The track's characters, which logs never show. Borrowed, or null. */
KO_API int32_t ko_card_track_data_get_data(ko_card_track_data* self, ko_string** out);

/* ko_card_data: a card that was read or named. */

/* How the card was read: a ko_c_pos_entry_mode. */
KO_API int32_t ko_card_data_get_pos_entry_mode(ko_card_data* self, int32_t* out);
/* The id of the card application. Borrowed, or null. */
KO_API int32_t ko_card_data_get_aid(ko_card_data* self, ko_string** out);
/* The card's "Acc" text, as the terminal sends it. Borrowed, or null. */
KO_API int32_t ko_card_data_get_acc(ko_card_data* self, ko_string** out);
/* The full card number, which logs never show. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_number(ko_card_data* self, ko_string** out);
/* The card number as it may be printed for the merchant. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_number_printable(ko_card_data* self, ko_string** out);
/* The card number as it may be printed for the cardholder. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_number_printable_cardholder(ko_card_data* self, ko_string** out);
/* The encrypted card number, as binary data. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_number_enc(ko_card_data* self, ko_string** out);
/* The index of the key that encrypted the card number. */
KO_API int32_t ko_card_data_get_card_number_enc_key_index(ko_card_data* self, int32_t* out);
/* When the card expires, which logs never show. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_expiry_date(ko_card_data* self, ko_timedate** out);
/* The name of the card's brand. Borrowed, or null. */
KO_API int32_t ko_card_data_get_brand_name(ko_card_data* self, ko_string** out);
/* The name of the means of payment. Borrowed, or null. */
KO_API int32_t ko_card_data_get_tender_name(ko_card_data* self, ko_string** out);
/* The tracks of the magnetic stripe: a list of ko_card_track_data. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_track_datas(ko_card_data* self, ko_list** out);
/* Binary loyalty data by its loyalty info type: a map of ko_string to ko_string. Borrowed, or null. */
KO_API int32_t ko_card_data_get_loyalty_information(ko_card_data* self, ko_map** out);
/* A reference by which later requests can name the card. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_ref(ko_card_data* self, ko_string** out);
/* Who processes the card: a ko_c_processing_disposition. */
KO_API int32_t ko_card_data_get_processing_disposition(ko_card_data* self, int32_t* out);
/* The code of the card's language. Borrowed, or null. */
KO_API int32_t ko_card_data_get_language(ko_card_data* self, ko_string** out);
/* The numeric code of the card's country. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_country_code(ko_card_data* self, ko_integer** out);
/* The numeric code of the terminal's country. Borrowed, or null. */
KO_API int32_t ko_card_data_get_terminal_country_code(ko_card_data* self, ko_integer** out);
/* The unique id of the card's chip. Borrowed, or null. */
KO_API int32_t ko_card_data_get_uid(ko_card_data* self, ko_string** out);
/* The application selection registered proprietary data, binary. Borrowed, or null. */
KO_API int32_t ko_card_data_get_asrpd(ko_card_data* self, ko_string** out);
/* Debit, credit or another product: a ko_c_card_product_type. */
KO_API int32_t ko_card_data_get_card_product_type(ko_card_data* self, int32_t* out);
/* The terminal's number for the type of card. Borrowed, or null. */
KO_API int32_t ko_card_data_get_card_type(ko_card_data* self, ko_integer** out);
/* The cardholder's name, which logs never show. Borrowed, or null. */
KO_API int32_t ko_card_data_get_cardholder(ko_card_data* self, ko_string** out);
/* The account that the cardholder chose: a ko_c_account_type. */
KO_API int32_t ko_card_data_get_account_type(ko_card_data* self, int32_t* out);
/* The payment account reference. Borrowed, or null. */
KO_API int32_t ko_card_data_get_emv_par(ko_card_data* self, ko_string** out);
/* The token that stands for the card number, which logs never show. Borrowed, or null. */
KO_API int32_t ko_card_data_get_token_pan(ko_card_data* self, ko_string** out);
/* The kind of that token: a ko_c_token_pan_type. */
KO_API int32_t ko_card_data_get_token_pan_type(ko_card_data* self, int32_t* out);

#endif
