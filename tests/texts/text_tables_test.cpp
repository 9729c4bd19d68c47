// What a translator can get wrong in texts/*.csv.
#include "texts/text_tables.h"

#include <gmock/gmock.h>
#include <iconv.h>

#include <optional>
#include <set>
#include <string>
#include <vector>

#include "data/enumerations.h"

namespace kolt {
namespace {

// Nothing for a text that is not UTF-8.
std::optional<size_t> count_characters(std::string text) {
  // One char32_t per input byte is room enough, since a UTF-8 character takes at least one byte,
  // so the conversion cannot run out of output.
  std::u32string characters(text.size(), 0);
  char* in = text.data();
  char* out = reinterpret_cast<char*>(characters.data());
  size_t in_left = text.size();
  size_t out_left = characters.size() * sizeof(char32_t);
  const iconv_t decoder = iconv_open("UTF-32LE", "UTF-8");
  iconv(decoder, &in, &in_left, &out, &out_left);
  iconv_close(decoder);
  // iconv stops at an invalid or cut-off sequence and leaves its bytes in in_left, so this check
  // does the work of looking at its return value.
  if (in_left != 0) return std::nullopt;
  // out_left is unused room: "Té" is 3 bytes and gets 12 bytes of room, 8 are written, and 3 - 4 /
  // 4 gives 2.
  return characters.size() - out_left / sizeof(char32_t);
}

// The "%s" and "<BR>" of a text, and whatever a slip made of them.
std::vector<std::string_view> marks(std::string_view text) {
  std::vector<std::string_view> found;
  for (size_t at = 0; at < text.size(); ++at) {
    // substr clips at the end, so a "%" that ends the text is collected as "%" and does not equal
    // "%s".
    if (text[at] == '%') found.push_back(text.substr(at, 2));
    if (text[at] == '<') found.push_back(text.substr(at, 4));
  }
  return found;
}

template <class Check>
void for_each_cell(const text_table& table, Check check) {
  for (const auto& row : table.rows) {
    for (size_t column = 0; column < table.languages.size(); ++column) {
      SCOPED_TRACE(testing::Message() << row.key << " in " << table.languages[column]);
      check(row, table.languages[column], row.texts[column]);
    }
  }
}

TEST(text_tables, every_cell_is_utf8_with_the_marks_of_the_english_text) {
  const std::set<std::string_view> languages_of_710 = {"en",        "en-AU", "ep2-en", "de-AT",    "de-CH",
                                                       "ep2-de-CH", "fr-BE", "fr-CH",  "ep2-fr-CH"};
  for (const text_table& table : {error_messages, receipt_labels}) {
    for_each_cell(table, [&](const text_table::row& row, std::string_view language, std::string_view text) {
      // Checked both ways: a cell of row 710 must be empty for a language outside the set, and
      // every other cell must be filled.
      EXPECT_EQ(text.empty(), row.key == "710" && !languages_of_710.contains(language));
      EXPECT_TRUE(count_characters(std::string(text)));
      EXPECT_EQ(marks(text), marks(row.texts[0]));
    });
  }
}

TEST(text_tables, labels_fit_beside_their_values) {
  for_each_cell(receipt_labels, [](const text_table::row& row, std::string_view, std::string_view text) {
    // Characters count here, not bytes. An empty optional orders below 25, so a text that is not
    // UTF-8 is left to the test above.
    EXPECT_LE(count_characters(std::string(text)), 25u);
    EXPECT_EQ(text.ends_with(" %s"), row.texts[0].ends_with(" %s"));
  });
}

TEST(text_tables, each_failure_of_the_terminal_has_one_message) {
  const std::set<int64_t> without_message = {0, 866, 867, 868, 869};
  std::vector<std::string> codes, keys;
  for (const auto& row : p_c_zm_result_code.rows) {
    // Rows without a wire number are skipped, as the terminal has no number for them.
    if (row.wire && !without_message.contains(*row.wire)) codes.push_back(std::to_string(*row.wire));
  }
  for (const auto& row : error_messages.rows) keys.emplace_back(row.key);
  // The order is free but the counts are not: a missing, a surplus and a doubled key all fail.
  EXPECT_THAT(keys, testing::UnorderedElementsAreArray(codes));
}

TEST(text_tables, both_name_the_same_languages) {
  EXPECT_THAT(error_messages.languages, testing::ElementsAreArray(receipt_labels.languages));
}

}  // namespace
}  // namespace kolt
