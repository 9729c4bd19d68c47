#include "zarml/convert/to_zarml/dialog.h"

#include <fmt/format.h>

#include "data/command.h"
#include "data/transaction_data.h"
#include "zarml/convert/to_zarml/requests.h"
#include "zarml/convert/to_zarml/values.h"
#include "zarml/protocol/messages/admin.h"
#include "zarml/protocol/messages/dialog.h"

namespace kolt {
namespace {

using namespace to_zarml;

std::vector<std::string> texts_of(const list_of<ko_string>& list) {
  return convert_each(list, [](const ko_string& text) { return text.value; });
}

p_zm_brand_bar brand_bar_of(const dialog_request& dialog) {
  require(dialog.brand_bar.get());
  p_zm_brand_bar bar{.brand_mode{p_c_zm_brand_mode.t2p(dialog.brand_mode)}};
  if (dialog.brand_mode == ko_c_bm_selected) {
    const auto name_of = [](const ko_integer& brand) { return p_c_zm_brand_bar_brand.t2p(enumeration_value(brand)); };
    bar.value = fmt::to_string(fmt::join(convert_each(dialog.brand_bar, name_of), ", "));
  }
  return bar;
}

p_zm_command_request command_of(const ko_command_request& command) {
  require(command.order >= 0);
  p_zm_command_request element{.order_number{command.order},
                               .card_reader{p_c_zm_card_reader.t2p(command.card_reader)},
                               .card_command{value_of(command.card_command)}};
  set_items(element.positive_answer_list, texts_of(command.positive_answers));
  element.command_resources = p_zm_command_resources{
      .positive_resource{wire_form(p_c_zm_resource_id, command.positive_resource)},
      .negative_resource{wire_form(p_c_zm_resource_id, command.negative_resource)},
      .execution_resource{wire_form(p_c_zm_resource_id, command.execution_resource)},
      .pre_resource{wire_form(p_c_zm_resource_id, command.pre_resource)},
  };
  return element;
}

}  // namespace

p_zm_resource_data to_zarml::resource_data_of(const ko_show_dialog_request& dialog) {
  return {.resource_id{p_c_zm_resource_id.t2p(dialog.resource_id)},
          .timeout{dialog.timeout},
          .theme{p_c_zm_theme.t2p(dialog.theme)}};
}

std::vector<p_zm_resource_parameter> to_zarml::resource_parameters_of(const ko_show_dialog_request& dialog) {
  return keyed_texts<p_zm_resource_parameter>(dialog.resource_parameters, p_c_zm_resource_parameter_type);
}

zarml_message open_dialog_mode_request(int32_t silent) {
  return p_zm_request_open_dialog_mode{.silent_flag{flag_of(silent)}};
}

zarml_message show_dialog_request(const ref<ko_show_dialog_request>& dialog) {
  const traced scope;
  p_zm_request_show_dialog request{.resource_data{resource_data_of(required_object(dialog))},
                                   .brand_bar{brand_bar_of(*dialog)}};
  request.resource_data->language = value_of(dialog->language);
  set_items(request.resource_data->placeholder_item_list,
            keyed_texts<p_zm_placeholder_item>(dialog->placeholder_items));
  set_items(request.resource_parameter_list, resource_parameters_of(*dialog));
  return request;
}

zarml_message show_signature_capture_request(const ref<ko_show_signature_capture_request>& capture) {
  const traced scope;
  require(capture.get());
  p_zm_signature_data data{.resource_id{p_c_zm_resource_id.t2p(capture->resource_id)},
                           .timeout{capture->timeout},
                           .theme{p_c_zm_theme.t2p(capture->theme)},
                           .image_file_format{p_c_zm_image_file_format.t2p(capture->image_file_format)},
                           .image_height{capture->image_file_height},
                           .image_width{capture->image_file_width},
                           .background_color{color_of(capture->background_color)},
                           .watermark_color{color_of(capture->watermark_color)},
                           .signature_color{color_of(capture->signature_color)},
                           .language{value_of(capture->language)}};
  set_items(data.watermark_item_list, texts_of(capture->watermark_items));
  return p_zm_request_show_signature_capture{.signature_data{std::move(data)}, .brand_bar{brand_bar_of(*capture)}};
}

zarml_message print_on_terminal_request(const ref<ko_string>& ticket) {
  return p_zm_request_print_on_terminal{.ticket_data{required_object(ticket).value}};
}

zarml_message send_card_command_request(const terminal_data& terminal, const list_of<ko_command_request>& commands) {
  const traced scope;
  require(commands.get());
  p_zm_request_send_card_command request;
  if (const auto data = terminal.properties.get(&terminal_properties::transaction_data))
    request.language = value_of(data->language);
  request.command_request_list.emplace().items = convert_each(commands, command_of);
  return request;
}

}  // namespace kolt
