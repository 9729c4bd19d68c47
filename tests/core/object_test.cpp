#include <algorithm>
#include <random>
#include <thread>

#include "core/values.h"
#include "support/api.h"

namespace kolt::testing {
namespace {

TEST(object, application_gives_back_only_what_it_holds) {
  const auto list = created(ko_list_create);
  ko_integer* number = nullptr;
  ASSERT_OK(ko_integer_create(&number, 7));
  ASSERT_OK(ko_object_retain(number));
  ASSERT_OK(ko_list_add(list, number));

  EXPECT_OK(ko_object_release(number));
  EXPECT_OK(ko_object_release(number));
  EXPECT_REFUSED(ko_object_release(number));
  EXPECT_EQ(got(ko_integer_get_value, number), 7);

  ASSERT_OK(ko_list_remove_all(list));
  int64_t value = 0;
  EXPECT_REFUSED(ko_integer_get_value(number, &value));
  EXPECT_REFUSED(ko_object_retain(number));
  EXPECT_REFUSED(ko_object_release_if_valid(number));
}

TEST(object, foreign_pointers_are_refused_without_being_read) {
  int64_t value = 0;
  EXPECT_REFUSED(ko_integer_get_value(reinterpret_cast<ko_integer*>(uintptr_t{0x1000}), &value));
  EXPECT_REFUSED(ko_integer_get_value(reinterpret_cast<ko_integer*>(static_cast<ko_string*>(string_of("7"))), &value));
  EXPECT_REFUSED(ko_object_release(nullptr));
  EXPECT_OK(ko_object_release_if_valid(nullptr));
  EXPECT_EQ(text_of(nullptr), "(null)");
}

TEST(object, threads_share_an_object_and_the_last_release_ends_it) {
  ko_integer* number = nullptr;
  ASSERT_OK(ko_integer_create(&number, 7));
  {
    std::vector<std::jthread> threads;
    for (int i = 0; i < 4; ++i) {
      ASSERT_OK(ko_object_retain(number));
      threads.emplace_back([number] {
        for (int round = 0; round < 2000; ++round) list_with({number});
        EXPECT_OK(ko_object_release(number));
      });
    }
    EXPECT_OK(ko_object_release(number));
  }
  EXPECT_REFUSED(ko_object_retain(number));
}

TEST(values, strings_keep_every_byte_and_refuse_impossible_lengths) {
  const std::string with_zero("a\0b", 3);
  EXPECT_EQ(text_of(string_of(with_zero)), with_zero);

  owned<ko_string> text;
  EXPECT_EQ(ko_string_create(text.out(), "x", UINT64_MAX), ko_c_rc_out_of_memory);
  EXPECT_REFUSED(ko_string_create(text.out(), nullptr, 1));
  EXPECT_OK(ko_string_create(text.out(), nullptr, 0));
  EXPECT_OK(ko_string_format(text.out(), "%s=%03d", "n", 7));
  EXPECT_EQ(text_of(text), "n=007");
}

TEST(values, texts_for_logs) {
  const ko_timedate_values time{2023, 5, 26, 10, 15, 30};
  EXPECT_EQ(text_of(created(ko_timedate_create, &time)), "26-06-2023 10:15.30");
  EXPECT_EQ(text_of(created(ko_boolean_create, ko_c_bool_undefined)), "false");
}

TEST(object, is_recognised_among_many_until_it_ends_in_whatever_order) {
  std::vector<ref<ko_integer>> all;
  for (int i = 0; i < 50000; ++i) all.push_back(make<ko_integer>(i));
  std::shuffle(all.begin(), all.end(), std::minstd_rand());
  for (; !all.empty(); all.pop_back()) {
    const void* address = all.back().get();
    ASSERT_TRUE(live_objects::contains(address));
    all.back() = nullptr;
    ASSERT_FALSE(live_objects::contains(address));
  }
}

}  // namespace
}  // namespace kolt::testing
