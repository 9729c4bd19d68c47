#include "support/api.h"

namespace kolt::testing {
namespace {

TEST(list, keeps_order_and_finds_by_identity) {
  const auto one = integer_of(1);
  const auto list = list_with({integer_of(0), one, nullptr, integer_of(3)});
  ASSERT_OK(ko_list_remove(list, 0));
  EXPECT_REFUSED(ko_list_remove(list, 3));
  EXPECT_EQ(text_of(list), "[1, (null), 3]");

  int32_t index = 9;
  EXPECT_OK(ko_list_index_of(list, one, &index));
  EXPECT_EQ(index, 0);
  EXPECT_OK(ko_list_index_of(list, integer_of(1), &index));
  EXPECT_EQ(index, -1);
}

TEST(list, shows_twenty_elements) {
  const auto list = created(ko_list_create);
  for (int i = 1; i <= 20; ++i) ASSERT_OK(ko_list_add(list, integer_of(i)));
  EXPECT_TRUE(text_of(list).ends_with(" 19, 20]"));
  ASSERT_OK(ko_list_add(list, integer_of(21)));
  EXPECT_TRUE(text_of(list).ends_with(" 19, 20, ...]"));
}

TEST(list, that_contains_itself_is_rendered_and_compared_to_an_end) {
  const auto first = created(ko_list_create), second = created(ko_list_create);
  ASSERT_OK(ko_list_add(first, first));
  ASSERT_OK(ko_list_add(second, second));
  EXPECT_EQ(text_of(first), "[[...]]");

  const auto map = created(ko_map_create);
  ASSERT_OK(ko_map_set(map, first, nullptr));
  ASSERT_OK(ko_map_set(map, second, nullptr));
  EXPECT_EQ(got(ko_map_get_count, map), 2u);
  EXPECT_OK(ko_list_remove_all(first));
  EXPECT_OK(ko_list_remove_all(second));
}

TEST(map, compares_keys_by_value_and_fills_a_gap_with_the_last_pair) {
  const auto map = created(ko_map_create);
  ASSERT_OK(ko_map_set(map, string_of("5"), integer_of(1)));
  ASSERT_OK(ko_map_set(map, integer_of(5), integer_of(2)));
  ASSERT_OK(ko_map_set(map, string_of("c"), nullptr));
  ASSERT_OK(ko_map_set(map, integer_of(5), integer_of(4)));
  EXPECT_EQ(text_of(map), "{5 -> 1, 5 -> 4, c -> (null)}");
  ASSERT_OK(ko_map_remove(map, string_of("5")));
  EXPECT_EQ(text_of(map), "{c -> (null), 5 -> 4}");

  ko_object* value = nullptr;
  EXPECT_REFUSED(ko_map_get(map, string_of("5"), &value));
  EXPECT_REFUSED(ko_map_remove(map, string_of("5")));
  EXPECT_OK(ko_map_get_default(map, string_of("5"), &value, map));
  EXPECT_EQ(value, map);
}

TEST(map, string_keys_differ_after_a_zero_byte) {
  const auto map = created(ko_map_create);
  ASSERT_OK(ko_map_set(map, string_of({"a\0b", 3}), nullptr));
  ASSERT_OK(ko_map_set(map, string_of({"a\0c", 3}), nullptr));
  EXPECT_EQ(got(ko_map_get_count, map), 2u);
}

}  // namespace
}  // namespace kolt::testing
