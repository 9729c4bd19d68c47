// Everything that goes into one recipient's receipt besides the layout, as plain values. The texts are UTF-8, borrowed.
#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace kolt::receipt {

struct item {
  int32_t type;            // ko_c_rit_*
  std::string_view value;  // Empty for an item without one.
};

struct facts {
  // The value of the first, or the last, item of a type; none when there is no such item.
  std::optional<std::string_view> first(int32_t item_type) const { return find(items.begin(), items.end(), item_type); }
  std::optional<std::string_view> last(int32_t item_type) const {
    return find(items.rbegin(), items.rend(), item_type);
  }

  uint32_t type = 0;  // ko_c_rt_*
  std::vector<item> items;
  size_t width = 0;
  int32_t flags = 0;  // ko_c_pflag_*
  int32_t user_id = 0;
  std::optional<std::string_view> pos_id;
  std::string_view language;
  std::vector<std::string_view> header;

 private:
  static std::optional<std::string_view> find(auto next, auto end, int32_t item_type) {
    for (; next != end; ++next) {
      if (next->type == item_type) return next->value;
    }
    return std::nullopt;
  }
};

}  // namespace kolt::receipt
