// The translated texts of a receipt. What has no translation is "??".
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace kolt::receipt {

// Whether the first conversion is "%s", and every later percent sign is doubled.
bool is_label_format(std::string_view format);

// A ko_c_label_* in the place of the "%s" of a format that is_label_format accepts.
std::string format_label(std::string_view format, uint32_t label, std::string_view language);

// The name of a ko_c_rt_*.
std::string_view receipt_type_name(uint32_t type, std::string_view language);

}  // namespace kolt::receipt
