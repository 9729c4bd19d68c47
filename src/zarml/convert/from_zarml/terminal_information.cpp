// What the terminal tells about itself: status, brands, configuration and hardware.
#include "data/terminal_information.h"

#include "zarml/convert/from_zarml/answers.h"
#include "zarml/convert/from_zarml/elements.h"
#include "zarml/convert/from_zarml/notifications.h"
#include "zarml/protocol/messages/status.h"

namespace kolt {
namespace {

// The highest line number decides the length of a list, which a peer must not choose freely.
constexpr int32_t max_line_number = 1000;

// Line 1 first. Lines that the terminal did not give are empty.
ref<ko_list> lines_of(const auto& wire) {
  auto lines = make<ko_list>();
  for (const auto& line : wire) {
    const int32_t number = int32_of(line.line_num);
    require(number >= 1 && number <= max_line_number);
    if (std::ssize(lines->items) < number) lines->items.resize(number, make<ko_string>(""));
    lines->items[number - 1] = value_of(line.value);
  }
  return lines;
}

template <class Record>
ref<ko_terminal_status> status_of(const Record& wire) {
  const traced scope;
  auto status = make<ko_terminal_status>();
  status->display_content = lines_of(items_of(wire.display_content));
  if (!status->display_content->items.empty()) status->display_content.seal();
  status->connection_status = p_c_zm_connection_status.p2t(wire.connection_status);
  status->management_status = p_c_zm_management_status.p2t(wire.management_status);
  status->card_reader_status = p_c_zm_card_reader_status.p2t(wire.card_reader_status);
  status->transaction_status = p_c_zm_transaction_status.p2t(wire.transaction_status);
  status->sleep_mode_status = p_c_zm_sleep_mode_status.p2tiv(wire.sleep_mode_status);
  status->receipt_information = value_of(wire.receipt_information);
  status->card_data = card_data_of(wire.card_data);
  status->sw_update_available = value_of(wire.sw_update_available);
  return status;
}

ref<ko_application> application_of(const p_zm_application& wire) {
  auto application = make<ko_application>();
  application->aid = value_of(wire.aid);
  application->label = value_of(wire.application_label);
  return application;
}

ref<ko_currency_item> currency_item_of(const p_zm_currency_item& wire) {
  auto item = make<ko_currency_item>();
  item->currency = currency_with_code(required(wire.currency));
  require(is_currency(item->currency));
  item->currency_type = p_c_zm_currency_type.p2t(wire.currency_type);
  return item;
}

ref<ko_brand> brand_of(const p_zm_brand& wire) {
  auto brand = make<ko_brand>();
  brand->name = value_of(wire.brand_name);
  brand->dcc_available = to_ko_bool(required(wire.dcc_available));
  brand->payment_protocol = p_c_zm_payment_protocol.p2t(wire.payment_protocol);
  brand->acq_id = required(wire.acq_id);
  brand->last_init_date = required(value_of(wire.last_init_date));
  brand->applications = read_only(list_from(wire.application, application_of));
  brand->currencies = read_only(list_from(items_of(wire.currency_list), currency_item_of));
  return brand;
}

ref<ko_network_information> network_information_of(const std::optional<p_zm_network_information>& given) {
  const auto wire =
      given.value_or(p_zm_network_information{{"0.0.0.0"}, {"255.255.255.255"}, {"0.0.0.0"}, {"0.0.0.0"}});
  auto network = make<ko_network_information>();
  network->terminal_ip = value_of(wire.terminal_ip);
  network->terminal_ip_mask = value_of(wire.terminal_ip_mask);
  network->terminal_ip_gw = value_of(wire.terminal_ip_gw);
  network->terminal_ip_dns = value_of(wire.terminal_ip_dns);
  return network;
}

ref<ko_hardware> hardware_of(const p_zm_hardware& wire) {
  auto hardware = make<ko_hardware>();
  hardware->hardware_type = p_c_zm_hardware_type.p2t(wire.hardware_type);
  hardware->serial_number = value_of(wire.serial_number);
  hardware->production_date = value_of(wire.production_date);
  hardware->product_version = value_of(wire.product_version);
  hardware->firmware_version = value_of(wire.firmware_version);
  hardware->security_status = p_c_zm_security_status.p2tiv(wire.security_status);
  hardware->last_cleaning_date = value_of(wire.last_cleaning_date);
  hardware->imsi = value_of(wire.imsi);
  hardware->imei = value_of(wire.imei);
  hardware->iccid = value_of(wire.iccid);
  hardware->hardware_address = value_of(wire.hardware_address);
  hardware->hardware_description = value_of(wire.hardware_description);
  return hardware;
}

}  // namespace

void read_terminal_status_answer(terminal_data& terminal, const s_p_xml_node& document) {
  store(terminal, &terminal_facts::terminal_status, status_of(from_xml<p_zm_response_terminal_status>(document)));
}

void read_status_notification(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_notification_terminal_status>(document);
  auto status = status_of(wire);
  if (wire.final_amount) {
    status->final_amount = amount_of<ko_amount_final>(wire.final_amount);
    status->final_amount->adjustment_result = p_c_zm_adjustment_result.p2t(wire.final_amount->adjustment_result);
  }
  const auto terminal_id = value_of(wire.terminal_id);
  terminal.facts.update([&](terminal_facts& facts) {
    std::swap(facts.terminal_status, status);
    if (!facts.terminal_id) facts.terminal_id = terminal_id;
  });
}

ref<object> read_application_information_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_application_information>(document);
  store(terminal, &terminal_facts::brands, read_only(list_from(items_of(wire.brand_list), brand_of)));
  return nullptr;
}

ref<object> read_system_information_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_system_information>(document);
  auto config = make<ko_config_data>();
  config->language = value_of(required(wire.config_data).language);
  config->receipt_header = lines_of(wire.config_data->receipt_header);
  auto response = make<ko_system_information_response>();
  response->network_information = network_information_of(wire.network_information);
  store(terminal, &terminal_facts::config_data, config);
  return response;
}

ref<object> read_hardware_information_answer(terminal_data& terminal, const s_p_xml_node& document) {
  const auto wire = from_xml<p_zm_response_hardware_information>(document);
  const auto kernel_type_of = [](const p_zm_kernel_version& version) {
    return make<ko_integer>(p_c_zm_kernel_type.p2t(version.kernel_type));
  };
  const auto setting_type_of = [](const p_zm_setting& setting) {
    return make<ko_integer>(p_c_zm_setting_type.p2t(setting.setting_type));
  };
  const auto statistic_type_of = [](const p_zm_statistic& statistic) { return value_of(statistic.statistic_type); };

  auto response = make<ko_hardware_information_response>();
  response->hardwares = read_only(list_from(items_of(wire.hardware_list), hardware_of));
  response->kernel_versions = read_only(map_from(items_of(wire.kernel_version_list), kernel_type_of));
  response->settings = read_only(map_from(items_of(wire.settings_list), setting_type_of));
  if (terminal.has_guide(ko_c_guide_unattended)) {
    response->statistics = map_from(items_of(wire.statistics_list), statistic_type_of);
  }
  response->statistics.seal();
  if (const auto& battery = wire.battery_information) {
    if (battery->battery_level) response->battery_level = int32_of(battery->battery_level);
    if (battery->battery_charging_flag) response->battery_charging = value_of(battery->battery_charging_flag);
  }
  return response;
}

}  // namespace kolt
