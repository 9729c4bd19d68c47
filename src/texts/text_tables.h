// The files in texts/, cell for cell, as constants. translations.h looks texts up in them.
#pragma once

#include <array>
#include <span>
#include <string_view>

namespace kolt {

struct text_table {
  static constexpr size_t language_count = 31;

  struct row {
    std::string_view key;
    std::array<std::string_view, language_count> texts;  // English first.
  };

  std::span<const std::string_view> languages;
  std::span<const row> rows;
};

extern const text_table error_messages;  // The key is the terminal's result code in decimal.
extern const text_table receipt_labels;  // The key is the label's identifier.

}  // namespace kolt
