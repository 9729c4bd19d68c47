/* Value-added services (VAS): what terminal and cash register exchange beside the payment. */
#ifndef KOLTAPI_VAS_H
#define KOLTAPI_VAS_H

#include "types.h"

/* ko_vas_information_list: the information of one service. */

/* Creates one that keeps the map itself; refuses null, and anything but ko_integer keys and ko_string values. Owned. */
KO_API int32_t ko_vas_information_list_create(ko_vas_information_list** out, int32_t vas_info_list_type,
                                              ko_map* vas_information);
/* Which service this is: a ko_c_vas_info_list_type. */
KO_API int32_t ko_vas_information_list_get_vas_info_list_type(ko_vas_information_list* self, int32_t* out);
/* The service's texts by ko_c_vas_info_type: a map of ko_integer to ko_string. Borrowed, or null. */
KO_API int32_t ko_vas_information_list_get_vas_information(ko_vas_information_list* self, ko_map** out);

/* ko_vas_checkout_information: what the terminal learned at checkout. */

/* The customer's coupons: a list of ko_loyalty_coupon. Borrowed, or null. */
KO_API int32_t ko_vas_checkout_information_get_loyalty_coupons(ko_vas_checkout_information* self, ko_list** out);
/* The customer's loyalty data: a list of ko_loyalty_information. Borrowed, or null. */
KO_API int32_t ko_vas_checkout_information_get_loyalty_information(ko_vas_checkout_information* self, ko_list** out);
/* Whether the terminal asks for the loyalty basket. */
KO_API int32_t ko_vas_checkout_information_get_provide_basket(ko_vas_checkout_information* self, ko_bool* out);
/* What each service reports: a list of ko_vas_information_list. Borrowed, or null. */
KO_API int32_t ko_vas_checkout_information_get_vas_information_list(ko_vas_checkout_information* self, ko_list** out);

/* ko_vas_result: the cash register's answer to the checkout information. */

/* Creates one that keeps the list itself; refuses null, and an element that is no ko_vas_information_list. Owned. */
KO_API int32_t ko_vas_result_create(ko_vas_result** out, ko_list* vas_information_list);
/* The answer to each service: a list of ko_vas_information_list. Borrowed. */
KO_API int32_t ko_vas_result_get_vas_information_list(ko_vas_result* self, ko_list** out);

/* ko_third_party_app_payload: data for or from an app on the terminal. */

/* Creates a payload for a ko_c_third_party_app_id, which is not checked here; null data is refused. Owned. */
KO_API int32_t ko_third_party_app_payload_create(ko_third_party_app_payload** out, int32_t third_party_app_id,
                                                 ko_string* data);
/* Which app is meant: a ko_c_third_party_app_id. */
KO_API int32_t ko_third_party_app_payload_get_third_party_app_id(ko_third_party_app_payload* self, int32_t* out);
/* The data, which the library does not look into. Borrowed, or null. */
KO_API int32_t ko_third_party_app_payload_get_data(ko_third_party_app_payload* self, ko_string** out);

#endif
