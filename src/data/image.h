// Pictures and colours, as several data objects hold them.
#pragma once

#include <koltapi/types.h>

#include "core/values.h"

namespace kolt {

constexpr ko_color black{0, 0, 0};
constexpr ko_color white{255, 255, 255};

// What a text form shows in place of a picture.
inline size_t byte_count(const ref<ko_string>& data) { return data ? data->value.size() : 0; }

// A picture that the terminal made.
struct image : object {
  int32_t image_file_format = 0;  // ko_c_image_file_format
  int32_t image_width = 0;
  int32_t image_height = 0;
  ref<ko_string> image_data;

 protected:
  std::string image_text() const {
    return fmt::format("image_file_format={} image_width={} image_height={} image_data={} bytes", image_file_format,
                       image_width, image_height, byte_count(image_data));
  }
};

}  // namespace kolt
