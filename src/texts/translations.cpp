/*
 * Finds a text in two steps: the language is resolved to a column, then the key to a row, and an
 * empty cell gives way to the English one. Messages and labels share both searches but resolve a
 * language by different rules. Messages are keyed by the terminal's number, so a result code is
 * translated before it is looked up.
 */
#include "texts/translations.h"

#include "core/ascii.h"
#include "data/enumerations.h"
#include "texts/text_tables.h"

namespace kolt {
namespace {

constexpr size_t english = 0;

// The first column whose language, cut to `length` characters, is `language`.
std::optional<size_t> find_column(const text_table& table, std::string_view language,
                                  size_t length = std::string_view::npos) {
  for (size_t column = 0; column < table.languages.size(); ++column) {
    if (equal_ignoring_case(table.languages[column].substr(0, length), language)) return column;
  }
  return std::nullopt;
}

std::optional<std::string_view> find_text(const text_table& table, std::string_view key, size_t column) {
  for (const auto& row : table.rows) {
    // The first row with the key decides, and the search ends there even if its cell is empty.
    if (equal_ignoring_case(row.key, key)) return row.texts[row.texts[column].empty() ? english : column];
  }
  return std::nullopt;
}

size_t message_column(std::string_view language) {
  // Messages match a column only by its whole name, so the plain names have to be completed first.
  if (equal_ignoring_case(language, "de")) language = "de-CH";
  if (equal_ignoring_case(language, "fr")) language = "fr-CH";
  return find_column(error_messages, language).value_or(english);
}

size_t label_column(std::string_view language) {
  if (const auto column = find_column(receipt_labels, language)) return *column;
  // With "de-DE" the dash is at 2, so every column name is cut to two characters and the first
  // that reads "de" is taken.
  const size_t dash = language.find('-');
  if (dash == std::string_view::npos) return english;
  return find_column(receipt_labels, language.substr(0, dash), dash).value_or(english);
}

}  // namespace

std::string terminal_code(int32_t result_code) { return std::to_string(p_c_zm_result_code.t2p(result_code)); }

std::optional<std::string> get_error_message_or_null(int32_t result_code, std::string_view language) {
  const traced scope;
  // Answered before terminal_code is called, so these three need no number of the terminal's.
  if (result_code == ko_c_rc_invalid_argument) return "Invalid Argument";
  if (result_code == ko_c_rc_out_of_memory) return "Out Of Memory";
  if (result_code == ko_c_rc_system_error) return "System Error";
  // Copied into a string of the caller's own; without a row the result stays empty.
  return std::optional<std::string>(find_text(error_messages, terminal_code(result_code), message_column(language)));
}

std::string get_error_message(int32_t result_code, std::string_view language) {
  const auto message = get_error_message_or_null(result_code, language);
  return message ? *message : terminal_code(result_code);
}

std::string_view get_translation_string(std::string_view id, std::string_view language) {
  return find_text(receipt_labels, id, label_column(language)).value_or("??");
}

}  // namespace kolt
