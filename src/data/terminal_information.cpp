/*
 * Renders the terminal's state, screenshot, hardware, network, application and brand objects as
 * one line of text each. Every method hands its fields to fmt, and nested refs, lists and maps go
 * in as they are, so their part of the text comes from their own formatters. Nothing is changed or
 * kept between calls.
 */
#include "data/terminal_information.h"

using namespace kolt;

std::string ko_terminal_status::to_string() const {
  // Placeholders are filled by position, so a new field needs its label and its argument at the
  // same place. The label amount_final stands for the field final_amount.
  return fmt::format(
      "terminal_status( display_content={} connection_status={} management_status={} card_reader_status={} "
      "transaction_status={} sleep_mode_status={} receipt_information={} card_data={} sw_update_available={} "
      "amount_final={})",
      display_content, connection_status, management_status, card_reader_status, transaction_status, sleep_mode_status,
      boolean_printf(receipt_information), card_data, boolean_printf(sw_update_available), final_amount);
}

std::string ko_screenshot_information::to_string() const {
  // The type has no fields of its own, so image_text() supplies everything between the brackets.
  return fmt::format("screenshot_information({})", image_text());
}

std::string ko_hardware::to_string() const {
  // The arguments follow the text, not the declaration: imei comes before imsi here, while the
  // struct declares imsi first. Swapping one side alone would print each number under the other's
  // label.
  return fmt::format(
      "hardware(hardware_type={} serial_number='{}' production_date='{}' product_version='{}' firmware_version='{}' "
      "security_status={} last_cleaning_date={} imei='{}' imsi='{}' iccid='{}' hardware_address='{}' "
      "hardware_description='{}')",
      hardware_type, serial_number, production_date, product_version, firmware_version, security_status,
      last_cleaning_date, imei, imsi, iccid, hardware_address, hardware_description);
}

std::string ko_hardware_information_response::to_string() const {
  return fmt::format(
      "hardware_information_response(hardwares={} kernel_versions={} settings={} statistics={} battery_level={} "
      "battery_charging={})",
      hardwares, kernel_versions, settings, statistics, battery_level, boolean_printf(battery_charging));
}

std::string ko_network_information::to_string() const {
  return fmt::format(
      "network_information=(terminal_ip='{}' terminal_ip_mask='{}' terminal_ip_gw='{}' terminal_ip_dns='{}')",
      terminal_ip, terminal_ip_mask, terminal_ip_gw, terminal_ip_dns);
}

std::string ko_system_information_response::to_string() const {
  return fmt::format("system_information_response(network_information={})", network_information);
}

std::string ko_application::to_string() const { return fmt::format("application(aid='{}' label='{}')", aid, label); }

std::string ko_brand::to_string() const {
  return fmt::format(
      "brand(name='{}' dcc_available={} payment_protocol={} acq_id={} last_init_date='{}' applications={} "
      "currencies={})",
      name, boolean_printf(dcc_available), payment_protocol, acq_id, last_init_date, applications, currencies);
}
