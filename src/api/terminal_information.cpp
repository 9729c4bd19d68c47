#include "data/terminal_information.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_terminal_status_get_display_content(ko_terminal_status* self, ko_list** out) { return get(self, &ko_terminal_status::display_content, out); }
int32_t ko_terminal_status_get_connection_status(ko_terminal_status* self, int32_t* out) { return get(self, &ko_terminal_status::connection_status, out); }
int32_t ko_terminal_status_get_management_status(ko_terminal_status* self, int32_t* out) { return get(self, &ko_terminal_status::management_status, out); }
int32_t ko_terminal_status_get_card_reader_status(ko_terminal_status* self, int32_t* out) { return get(self, &ko_terminal_status::card_reader_status, out); }
int32_t ko_terminal_status_get_transaction_status(ko_terminal_status* self, int32_t* out) { return get(self, &ko_terminal_status::transaction_status, out); }
int32_t ko_terminal_status_get_sleep_mode_status(ko_terminal_status* self, int32_t* out) { return get(self, &ko_terminal_status::sleep_mode_status, out); }
int32_t ko_terminal_status_get_receipt_information(ko_terminal_status* self, ko_bool* out) { return get(self, &ko_terminal_status::receipt_information, out); }
int32_t ko_terminal_status_get_card_data(ko_terminal_status* self, ko_card_data** out) { return get(self, &ko_terminal_status::card_data, out); }
int32_t ko_terminal_status_get_sw_update_available(ko_terminal_status* self, ko_bool* out) { return get(self, &ko_terminal_status::sw_update_available, out); }
int32_t ko_terminal_status_get_final_amount(ko_terminal_status* self, ko_amount_final** out) { return get(self, &ko_terminal_status::final_amount, out); }

int32_t ko_screenshot_information_get_image_file_format(ko_screenshot_information* self, int32_t* out) { return get(self, &ko_screenshot_information::image_file_format, out); }
int32_t ko_screenshot_information_get_image_width(ko_screenshot_information* self, int32_t* out) { return get(self, &ko_screenshot_information::image_width, out); }
int32_t ko_screenshot_information_get_image_height(ko_screenshot_information* self, int32_t* out) { return get(self, &ko_screenshot_information::image_height, out); }
int32_t ko_screenshot_information_get_image_data(ko_screenshot_information* self, ko_string** out) { return get(self, &ko_screenshot_information::image_data, out); }

int32_t ko_hardware_get_hardware_type(ko_hardware* self, int32_t* out) { return get(self, &ko_hardware::hardware_type, out); }
int32_t ko_hardware_get_serial_number(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::serial_number, out); }
int32_t ko_hardware_get_production_date(ko_hardware* self, ko_timedate** out) { return get(self, &ko_hardware::production_date, out); }
int32_t ko_hardware_get_product_version(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::product_version, out); }
int32_t ko_hardware_get_firmware_version(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::firmware_version, out); }
int32_t ko_hardware_get_security_status(ko_hardware* self, int32_t* out) { return get(self, &ko_hardware::security_status, out); }
int32_t ko_hardware_get_last_cleaning_date(ko_hardware* self, ko_timedate** out) { return get(self, &ko_hardware::last_cleaning_date, out); }
int32_t ko_hardware_get_imsi(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::imsi, out); }
int32_t ko_hardware_get_imei(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::imei, out); }
int32_t ko_hardware_get_iccid(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::iccid, out); }
int32_t ko_hardware_get_hardware_address(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::hardware_address, out); }
int32_t ko_hardware_get_hardware_description(ko_hardware* self, ko_string** out) { return get(self, &ko_hardware::hardware_description, out); }

int32_t ko_hardware_information_response_get_hardwares(ko_hardware_information_response* self, ko_list** out) { return get(self, &ko_hardware_information_response::hardwares, out); }
int32_t ko_hardware_information_response_get_kernel_versions(ko_hardware_information_response* self, ko_map** out) { return get(self, &ko_hardware_information_response::kernel_versions, out); }
int32_t ko_hardware_information_response_get_settings(ko_hardware_information_response* self, ko_map** out) { return get(self, &ko_hardware_information_response::settings, out); }
int32_t ko_hardware_information_response_get_statistics(ko_hardware_information_response* self, ko_map** out) { return get(self, &ko_hardware_information_response::statistics, out); }
int32_t ko_hardware_information_response_get_battery_level(ko_hardware_information_response* self, int32_t* out) { return get(self, &ko_hardware_information_response::battery_level, out); }
int32_t ko_hardware_information_response_get_battery_charging(ko_hardware_information_response* self, ko_bool* out) { return get(self, &ko_hardware_information_response::battery_charging, out); }

int32_t ko_network_information_get_terminal_ip(ko_network_information* self, ko_string** out) { return get(self, &ko_network_information::terminal_ip, out); }
int32_t ko_network_information_get_terminal_ip_mask(ko_network_information* self, ko_string** out) { return get(self, &ko_network_information::terminal_ip_mask, out); }
int32_t ko_network_information_get_terminal_ip_gw(ko_network_information* self, ko_string** out) { return get(self, &ko_network_information::terminal_ip_gw, out); }
int32_t ko_network_information_get_terminal_ip_dns(ko_network_information* self, ko_string** out) { return get(self, &ko_network_information::terminal_ip_dns, out); }

int32_t ko_system_information_response_get_network_information(ko_system_information_response* self, ko_network_information** out) { return get(self, &ko_system_information_response::network_information, out); }

int32_t ko_config_data_get_receipt_header(ko_config_data* self, ko_list** out) { return get(self, &ko_config_data::receipt_header, out); }
int32_t ko_config_data_get_language(ko_config_data* self, ko_string** out) { return get(self, &ko_config_data::language, out); }

int32_t ko_application_get_aid(ko_application* self, ko_string** out) { return get(self, &ko_application::aid, out); }
int32_t ko_application_get_label(ko_application* self, ko_string** out) { return get(self, &ko_application::label, out); }

int32_t ko_brand_get_name(ko_brand* self, ko_string** out) { return get(self, &ko_brand::name, out); }
int32_t ko_brand_get_dcc_available(ko_brand* self, ko_bool* out) { return get(self, &ko_brand::dcc_available, out); }
int32_t ko_brand_get_payment_protocol(ko_brand* self, int32_t* out) { return get(self, &ko_brand::payment_protocol, out); }
int32_t ko_brand_get_acq_id(ko_brand* self, int64_t* out) { return get(self, &ko_brand::acq_id, out); }
int32_t ko_brand_get_last_init_date(ko_brand* self, ko_timedate** out) { return get(self, &ko_brand::last_init_date, out); }
int32_t ko_brand_get_applications(ko_brand* self, ko_list** out) { return get(self, &ko_brand::applications, out); }
int32_t ko_brand_get_currencies(ko_brand* self, ko_list** out) { return get(self, &ko_brand::currencies, out); }
