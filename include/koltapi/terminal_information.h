/* What a terminal tells about itself: its state, hardware, network, configuration and brands. */
#ifndef KOLTAPI_TERMINAL_INFORMATION_H
#define KOLTAPI_TERMINAL_INFORMATION_H

#include "types.h"

/* ko_terminal_status: the state of the terminal at one moment. */

/* The lines of the display, from the top: a list of ko_string. Borrowed, or null. */
KO_API int32_t ko_terminal_status_get_display_content(ko_terminal_status* self, ko_list** out);
/* Whether the terminal is connected and logged in: a ko_c_connection_status. */
KO_API int32_t ko_terminal_status_get_connection_status(ko_terminal_status* self, int32_t* out);
/* Shift closed, shift open or dialog mode: a ko_c_management_status. */
KO_API int32_t ko_terminal_status_get_management_status(ko_terminal_status* self, int32_t* out);
/* What is in the card reader: a ko_c_card_reader_status. */
KO_API int32_t ko_terminal_status_get_card_reader_status(ko_terminal_status* self, int32_t* out);
/* What the terminal is doing or waiting for: a ko_c_transaction_status. */
KO_API int32_t ko_terminal_status_get_transaction_status(ko_terminal_status* self, int32_t* out);
/* Whether the terminal is going to sleep or waking: a ko_c_sleep_mode_status. */
KO_API int32_t ko_terminal_status_get_sleep_mode_status(ko_terminal_status* self, int32_t* out);
/* Whether the terminal holds receipts to fetch. */
KO_API int32_t ko_terminal_status_get_receipt_information(ko_terminal_status* self, ko_bool* out);
/* The card in the reader. Borrowed, or null. */
KO_API int32_t ko_terminal_status_get_card_data(ko_terminal_status* self, ko_card_data** out);
/* Whether a software update is waiting. */
KO_API int32_t ko_terminal_status_get_sw_update_available(ko_terminal_status* self, ko_bool* out);
/* The amount that holds after an amount adjustment. Borrowed, or null. */
KO_API int32_t ko_terminal_status_get_final_amount(ko_terminal_status* self, ko_amount_final** out);

/* ko_screenshot_information: a picture of the terminal's display. */

/* The picture's file format: a ko_c_image_file_format. */
KO_API int32_t ko_screenshot_information_get_image_file_format(ko_screenshot_information* self, int32_t* out);
/* The picture's width in pixels. */
KO_API int32_t ko_screenshot_information_get_image_width(ko_screenshot_information* self, int32_t* out);
/* The picture's height in pixels. */
KO_API int32_t ko_screenshot_information_get_image_height(ko_screenshot_information* self, int32_t* out);
/* The bytes of the picture's file. Borrowed, or null. */
KO_API int32_t ko_screenshot_information_get_image_data(ko_screenshot_information* self, ko_string** out);

/* ko_hardware: one component of the terminal. */

/* The kind of component: a ko_c_hardware_type. */
KO_API int32_t ko_hardware_get_hardware_type(ko_hardware* self, int32_t* out);
/* The maker's number for this unit. Borrowed, or null. */
KO_API int32_t ko_hardware_get_serial_number(ko_hardware* self, ko_string** out);
/* When the component was made. Borrowed, or null. */
KO_API int32_t ko_hardware_get_production_date(ko_hardware* self, ko_timedate** out);
/* The version of the hardware. Borrowed, or null. */
KO_API int32_t ko_hardware_get_product_version(ko_hardware* self, ko_string** out);
/* The version of the software in the component. Borrowed, or null. */
KO_API int32_t ko_hardware_get_firmware_version(ko_hardware* self, ko_string** out);
/* Whether the component is active or was tampered with: a ko_c_security_status. */
KO_API int32_t ko_hardware_get_security_status(ko_hardware* self, int32_t* out);
/* When the component was last cleaned. Borrowed, or null. */
KO_API int32_t ko_hardware_get_last_cleaning_date(ko_hardware* self, ko_timedate** out);
/* The mobile subscriber identity of a SIM card. Borrowed, or null. */
KO_API int32_t ko_hardware_get_imsi(ko_hardware* self, ko_string** out);
/* The equipment identity of a mobile modem. Borrowed, or null. */
KO_API int32_t ko_hardware_get_imei(ko_hardware* self, ko_string** out);
/* The serial number of a SIM card. Borrowed, or null. */
KO_API int32_t ko_hardware_get_iccid(ko_hardware* self, ko_string** out);
/* The address of a network adapter. Borrowed, or null. */
KO_API int32_t ko_hardware_get_hardware_address(ko_hardware* self, ko_string** out);
/* The component in words. Borrowed, or null. */
KO_API int32_t ko_hardware_get_hardware_description(ko_hardware* self, ko_string** out);

/* ko_hardware_information_response: the answer to asking for the terminal's hardware. */

/* The components: a list of ko_hardware. Borrowed. */
KO_API int32_t ko_hardware_information_response_get_hardwares(ko_hardware_information_response* self, ko_list** out);
/* The versions of the card kernels by ko_c_kernel_type: a map of ko_integer to ko_string. Borrowed. */
KO_API int32_t ko_hardware_information_response_get_kernel_versions(ko_hardware_information_response* self,
                                                                    ko_map** out);
/* The terminal's settings by ko_c_setting_type: a map of ko_integer to ko_string. Borrowed. */
KO_API int32_t ko_hardware_information_response_get_settings(ko_hardware_information_response* self, ko_map** out);
/* The terminal's statistics by name: a map of ko_string to ko_string. Borrowed. */
KO_API int32_t ko_hardware_information_response_get_statistics(ko_hardware_information_response* self, ko_map** out);
/* The battery's charge in percent; 100 when the terminal reports none. */
KO_API int32_t ko_hardware_information_response_get_battery_level(ko_hardware_information_response* self, int32_t* out);
/* Whether the battery is charging; true when the terminal reports none. */
KO_API int32_t ko_hardware_information_response_get_battery_charging(ko_hardware_information_response* self,
                                                                     ko_bool* out);

/* ko_network_information: the terminal's network settings. */

/* The terminal's address, dotted. Borrowed, or null. */
KO_API int32_t ko_network_information_get_terminal_ip(ko_network_information* self, ko_string** out);
/* The mask of its network, dotted. Borrowed, or null. */
KO_API int32_t ko_network_information_get_terminal_ip_mask(ko_network_information* self, ko_string** out);
/* The address of its gateway, dotted. Borrowed, or null. */
KO_API int32_t ko_network_information_get_terminal_ip_gw(ko_network_information* self, ko_string** out);
/* The address of its name server, dotted. Borrowed, or null. */
KO_API int32_t ko_network_information_get_terminal_ip_dns(ko_network_information* self, ko_string** out);

/* ko_system_information_response: the answer to asking for system information. */

/* The network settings; address 0.0.0.0 when the terminal reports none. Borrowed, or null. */
KO_API int32_t ko_system_information_response_get_network_information(ko_system_information_response* self,
                                                                      ko_network_information** out);

/* ko_config_data: what receipts take from the terminal's configuration. */

/* The header lines from the top; a line not given is empty: a list of ko_string. Borrowed. */
KO_API int32_t ko_config_data_get_receipt_header(ko_config_data* self, ko_list** out);
/* The code of the terminal's language. Borrowed, or null. */
KO_API int32_t ko_config_data_get_language(ko_config_data* self, ko_string** out);

/* ko_application: one card application of a brand. */

/* The id of the card application. Borrowed, or null. */
KO_API int32_t ko_application_get_aid(ko_application* self, ko_string** out);
/* The application's name for people. Borrowed, or null. */
KO_API int32_t ko_application_get_label(ko_application* self, ko_string** out);

/* ko_brand: a card brand that the terminal accepts. */

/* The brand's name, as card data and counters give it. Borrowed, or null. */
KO_API int32_t ko_brand_get_name(ko_brand* self, ko_string** out);
/* Whether the brand offers currency conversion. */
KO_API int32_t ko_brand_get_dcc_available(ko_brand* self, ko_bool* out);
/* How the terminal speaks to the acquirer: a ko_c_payment_protocol. */
KO_API int32_t ko_brand_get_payment_protocol(ko_brand* self, int32_t* out);
/* The number that identifies the acquirer. */
KO_API int32_t ko_brand_get_acq_id(ko_brand* self, int64_t* out);
/* When the terminal was last initialised for the brand. Borrowed, or null. */
KO_API int32_t ko_brand_get_last_init_date(ko_brand* self, ko_timedate** out);
/* The brand's card applications: a list of ko_application. Borrowed. */
KO_API int32_t ko_brand_get_applications(ko_brand* self, ko_list** out);
/* The currencies that it supports: a list of ko_currency_item. Borrowed. */
KO_API int32_t ko_brand_get_currencies(ko_brand* self, ko_list** out);

#endif
