/* The goods of a transaction, item by item. */
#ifndef KOLTAPI_BASKET_H
#define KOLTAPI_BASKET_H

#include "types.h"

/* ko_item_quantity: how much of a product is bought. A quantity of 1500 with the exponent 3 is 1.5 units. */

/* Creates a quantity of 0 without a unit. Owned. */
KO_API int32_t ko_item_quantity_create(ko_item_quantity** out);
/* The digits of the quantity, without the decimal point. */
KO_API int32_t ko_item_quantity_get_quantity(ko_item_quantity* self, int32_t* out);
/* Sets the digits of the quantity, without the decimal point; any number is accepted. */
KO_API int32_t ko_item_quantity_set_quantity(ko_item_quantity* self, int32_t value);
/* How many of the quantity's digits are decimals. */
KO_API int32_t ko_item_quantity_get_exponent(ko_item_quantity* self, int32_t* out);
/* Sets how many of the quantity's digits are decimals; any number is accepted. */
KO_API int32_t ko_item_quantity_set_exponent(ko_item_quantity* self, int32_t value);
/* The unit in which the quantity is measured. Borrowed, or null. */
KO_API int32_t ko_item_quantity_get_quantity_type(ko_item_quantity* self, ko_string** out);
/* Sets the unit in which the quantity is measured; null clears it. */
KO_API int32_t ko_item_quantity_set_type(ko_item_quantity* self, ko_string* value);

/* ko_basket_item: one line of a basket. */

/* Creates one with nothing set. Owned. */
KO_API int32_t ko_basket_item_create(ko_basket_item** out);
/* Creates a copy whose fields refer to the same objects as the source's. Owned. */
KO_API int32_t ko_basket_item_copy(ko_basket_item** out, ko_basket_item* source);
/* The terminal's authorization result for this item. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_auth_result(ko_basket_item* self, ko_integer** out);
/* Sets the terminal's authorization result for this item; null clears it. */
KO_API int32_t ko_basket_item_set_auth_result(ko_basket_item* self, ko_integer* value);
/* The cash register's id of the product. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_item_id(ko_basket_item* self, ko_string** out);
/* Sets the cash register's id of the product; null clears it. */
KO_API int32_t ko_basket_item_set_item_id(ko_basket_item* self, ko_string* value);
/* The product's id in the loyalty programme. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_loyalty_id(ko_basket_item* self, ko_string** out);
/* Sets the product's id in the loyalty programme; null clears it. */
KO_API int32_t ko_basket_item_set_loyalty_id(ko_basket_item* self, ko_string* value);
/* The price of one unit. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_amount(ko_basket_item* self, ko_amount** out);
/* Sets the price of one unit; null clears it. */
KO_API int32_t ko_basket_item_set_amount(ko_basket_item* self, ko_amount* value);
/* The price of the whole line. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_amount_total(ko_basket_item* self, ko_amount** out);
/* Sets the price of the whole line; null clears it. */
KO_API int32_t ko_basket_item_set_amount_total(ko_basket_item* self, ko_amount* value);
/* The discount on the whole line. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_amount_discount(ko_basket_item* self, ko_amount_discount** out);
/* Sets the discount on the whole line; null clears it. */
KO_API int32_t ko_basket_item_set_amount_discount(ko_basket_item* self, ko_amount_discount* value);
/* The tax on the line. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_amount_tax(ko_basket_item* self, ko_amount** out);
/* Sets the tax on the line; null clears it. */
KO_API int32_t ko_basket_item_set_amount_tax(ko_basket_item* self, ko_amount* value);
/* The gross price of the whole line. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_amount_gross(ko_basket_item* self, ko_amount** out);
/* Sets the gross price of the whole line; null clears it. */
KO_API int32_t ko_basket_item_set_amount_gross(ko_basket_item* self, ko_amount* value);
/* The discount on one unit, as a plain amount. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_unit_amount_discount(ko_basket_item* self, ko_amount** out);
/* Sets the discount on one unit, as a plain amount; null clears it. */
KO_API int32_t ko_basket_item_set_unit_amount_discount(ko_basket_item* self, ko_amount* value);
/* The gross price of one unit. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_unit_amount_gross(ko_basket_item* self, ko_amount** out);
/* Sets the gross price of one unit; null clears it. */
KO_API int32_t ko_basket_item_set_unit_amount_gross(ko_basket_item* self, ko_amount* value);
/* How much of the product is bought. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_item_quantity(ko_basket_item* self, ko_item_quantity** out);
/* Sets how much of the product is bought; null clears it. */
KO_API int32_t ko_basket_item_set_item_quantity(ko_basket_item* self, ko_item_quantity* value);
/* The product in words. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_prod_description(ko_basket_item* self, ko_string** out);
/* Sets the product in words; null clears it. */
KO_API int32_t ko_basket_item_set_prod_description(ko_basket_item* self, ko_string* value);
/* The pump at which fuel was drawn. Borrowed, or null. */
KO_API int32_t ko_basket_item_get_petrol_pump_number(ko_basket_item* self, ko_integer** out);
/* Sets the pump at which fuel was drawn; null clears it. */
KO_API int32_t ko_basket_item_set_petrol_pump_number(ko_basket_item* self, ko_integer* value);
/* The id of the item's discount. Borrowed, or null, also when the item has no discount. */
KO_API int32_t ko_basket_item_get_discount_id(ko_basket_item* self, ko_string** out);

/* ko_basket: the goods of a transaction. */

/* Creates a basket with an empty list of items. Owned. */
KO_API int32_t ko_basket_create(ko_basket** out);
/* Creates a copy with a new, changeable list of copies of the items; a foreign element is refused. Owned. */
KO_API int32_t ko_basket_copy(ko_basket** out, ko_basket* source);
/* The lines: a list of ko_basket_item. Borrowed. */
KO_API int32_t ko_basket_get_items(ko_basket* self, ko_list** out);
/* Keeps the list itself. Refuses null, and an element that is no ko_basket_item. */
KO_API int32_t ko_basket_set_items(ko_basket* self, ko_list* value);
/* The terminal's loyalty authorization result for the whole basket. Borrowed, or null. */
KO_API int32_t ko_basket_get_loyalty_auth_result(ko_basket* self, ko_integer** out);
/* Sets the terminal's loyalty authorization result for the whole basket; null clears it. */
KO_API int32_t ko_basket_set_loyalty_auth_result(ko_basket* self, ko_integer* value);

/* ko_display_product_info: the picture and the name that a terminal shows for a product. */

/* Creates one without a picture or a name. Owned. */
KO_API int32_t ko_display_product_info_create(ko_display_product_info** out);
/* Creates a copy whose fields refer to the same objects as the source's. Owned. */
KO_API int32_t ko_display_product_info_copy(ko_display_product_info** out, ko_display_product_info* source);
/* The picture's file format: a ko_c_image_file_format; JPEG at first. */
KO_API int32_t ko_display_product_info_get_image_file_format(ko_display_product_info* self, int32_t* out);
/* Sets the picture's file format: a ko_c_image_file_format, not checked here. */
KO_API int32_t ko_display_product_info_set_image_file_format(ko_display_product_info* self, int32_t value);
/* The picture's width in pixels. */
KO_API int32_t ko_display_product_info_get_image_file_width(ko_display_product_info* self, int32_t* out);
/* Sets the picture's width in pixels; any number is accepted. */
KO_API int32_t ko_display_product_info_set_image_file_width(ko_display_product_info* self, int32_t value);
/* The picture's height in pixels. */
KO_API int32_t ko_display_product_info_get_image_file_height(ko_display_product_info* self, int32_t* out);
/* Sets the picture's height in pixels; any number is accepted. */
KO_API int32_t ko_display_product_info_set_image_file_height(ko_display_product_info* self, int32_t value);
/* The bytes of the picture's file. Borrowed, or null. */
KO_API int32_t ko_display_product_info_get_image_data(ko_display_product_info* self, ko_string** out);
/* Sets the bytes of the picture's file; null clears it. */
KO_API int32_t ko_display_product_info_set_image_data(ko_display_product_info* self, ko_string* value);
/* The colour behind the picture; white at first. */
KO_API int32_t ko_display_product_info_get_background_color(ko_display_product_info* self, ko_color* out);
/* Sets the colour behind the picture from a copy of the record; null is refused. */
KO_API int32_t ko_display_product_info_set_background_color(ko_display_product_info* self, const ko_color* value);
/* The name shown with the picture. Borrowed, or null. */
KO_API int32_t ko_display_product_info_get_product_display_name(ko_display_product_info* self, ko_string** out);
/* Sets the name shown with the picture; null clears it. */
KO_API int32_t ko_display_product_info_set_product_display_name(ko_display_product_info* self, ko_string* value);

#endif
