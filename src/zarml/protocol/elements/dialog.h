// The terminal's display: its content, dialogs, signatures and screenshots.
#pragma once

#include "zarml/protocol/elements/card.h"
#include "zarml/protocol/fields.h"

namespace kolt {

struct p_zm_display_line {
  static constexpr std::string_view element_name = "zarml:DisplayLine";
  text<std::string> value;
  attribute<"LineNum", int64_t> line_num;
};

using p_zm_display_content = list_record<"zarml:DisplayContent", p_zm_display_line>;

struct p_zm_brand_bar {
  static constexpr std::string_view element_name = "zarml:BrandBar";
  text<std::string> value;  // brand names separated by ", "
  attribute<"BrandMode", std::string> brand_mode;
};

struct p_zm_placeholder_item {
  static constexpr std::string_view element_name = "zarml:PlaceholderItem";
  text<std::string> value;
  attribute<"PlaceholderNumber", int64_t> placeholder_number;
};

using p_zm_placeholder_item_list = list_record<"zarml:PlaceholderItemList", p_zm_placeholder_item>;

struct p_zm_resource_data {
  static constexpr std::string_view element_name = "zarml:ResourceData";
  attribute<"ResourceId", int64_t> resource_id;
  attribute<"Timeout", int64_t> timeout;
  attribute<"Theme", std::string> theme;
  child<"zarml:Language", std::string> language;
  element<p_zm_placeholder_item_list> placeholder_item_list;
};

struct p_zm_resource_parameter {
  static constexpr std::string_view element_name = "zarml:ResourceParameter";
  text<std::string> value;
  attribute<"ResourceParameterType", std::string> resource_parameter_type;
};

using p_zm_resource_parameter_list = list_record<"zarml:ResourceParameterList", p_zm_resource_parameter>;

struct p_zm_resource_information {
  static constexpr std::string_view element_name = "zarml:ResourceInformation";
  attribute<"Reason", std::string> reason;
  element<p_zm_card_data> card_data;
  child<"zarml:InputValue", std::string> input_value;
};

struct p_zm_watermark_item_list {
  static constexpr std::string_view element_name = "zarml:WatermarkItemList";
  children<"zarml:WatermarkItem"> items;
};

struct p_zm_signature_data {
  static constexpr std::string_view element_name = "zarml:SignatureData";
  attribute<"ResourceId", int64_t> resource_id;
  attribute<"Timeout", int64_t> timeout;
  attribute<"Theme", std::string> theme;
  attribute<"ImageFileFormat", std::string> image_file_format;
  attribute<"ImageHeight", int64_t> image_height;
  attribute<"ImageWidth", int64_t> image_width;
  attribute<"BackgroundColor", std::string> background_color;
  attribute<"WatermarkColor", std::string> watermark_color;
  attribute<"SignatureColor", std::string> signature_color;
  child<"zarml:Language", std::string> language;
  element<p_zm_watermark_item_list> watermark_item_list;
};

struct p_zm_signature_information {
  static constexpr std::string_view element_name = "zarml:SignatureInformation";
  text<base64_bytes> value;
  attribute<"ImageFileFormat", std::string> image_file_format;
  attribute<"ImageWidth", int64_t> image_width;
  attribute<"ImageHeight", int64_t> image_height;
  attribute<"Reason", std::string> reason;
};

struct p_zm_screenshot_information {
  static constexpr std::string_view element_name = "zarml:ScreenshotInformation";
  text<base64_bytes> value;
  attribute<"ImageFileFormat", std::string> image_file_format;
  attribute<"ImageWidth", int64_t> image_width;
  attribute<"ImageHeight", int64_t> image_height;
};

}  // namespace kolt
