#include "core/logger.h"

#include <gmock/gmock.h>

#include "support/api.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;
using ::testing::MatchesRegex;

TEST(logger, a_refused_call_is_one_severe_record_under_its_own_name) {
  const auto list = created(ko_list_create);
  log_capture log;
  EXPECT_REFUSED(ko_list_get_count(list, nullptr));
  EXPECT_REFUSED(ko_integer_get_value(nullptr, nullptr));

  const auto records = log.take();
  ASSERT_EQ(records.size(), 2u);
  EXPECT_EQ(records[0].level, ko_c_ll_severe);
  EXPECT_EQ(records[0].message, "ResultCode ko_c_rc_invalid_argument");
  EXPECT_EQ(records[0].file, "api/containers");
  EXPECT_THAT(records[0].trace, ElementsAre("ko_list_get_count"));
  EXPECT_THAT(records[1].trace, ElementsAre("ko_integer_get_value"));
}

void inner() { fail(ko_c_rc_system_error); }
void outer() {
  const traced scope;
  inner();
}

TEST(logger, a_trace_runs_from_the_deepest_place_to_the_edge) {
  log_capture log;
  attempt(outer);
  EXPECT_EQ(g_logger.guard(outer), ko_c_rc_system_error);
  const auto record = log.take().at(0);
  EXPECT_EQ(record.function, "inner");
  EXPECT_THAT(record.trace, ElementsAre("inner", "outer", "TestBody"));
}

TEST(logger, parameters_are_rendered_by_their_type) {
  const auto text = string_of("abc");
  ko_object* const none = nullptr;
  int not_an_object = 0;
  log_capture log;
  g_logger.entering({-5, log_parameter::boolean{ko_c_bool_false}, none, static_cast<ko_string*>(text), &not_an_object});
  EXPECT_THAT(log.take().at(0).parameters, ElementsAre("-5", "false", "null", "\"abc\"", "?"));
}

TEST(logger, an_own_publisher_comes_before_the_global_one) {
  log_capture global;
  logger own;
  own.info("to the global one");
  int count = 0;
  own.set_publisher([](const ko_log_record*, void* context) { ++*static_cast<int*>(context); }, &count);
  own.info("to its own");
  EXPECT_EQ(count, 1);
  EXPECT_EQ(global.take().size(), 1u);
}

TEST(logger, the_console_prints_up_to_its_level) {
  ::testing::internal::CaptureStdout();
  g_logger.warning("hidden");
  __quintaro_internal_test(ko_c_ll_finest);
  g_logger.entering({1, 2});
  __quintaro_internal_test(ko_c_ll_severe);
  g_logger.guard(outer);
  EXPECT_THAT(::testing::internal::GetCapturedStdout(),
              MatchesRegex(R"(\[FINEST\] in TestBody\(\) at [^ ]*logger_test:[0-9]+ thread [0-9]+: ENTER \{1, 2\}
\[SEVERE\] in inner\(\) at [^ ]+ thread [0-9]+: ResultCode ko_c_rc_system_error
\[SEVERE\] 1\) in outer\(\) at [^ ]+
\[SEVERE\] 2\) in TestBody\(\) at [^ ]+
)"));
}

}  // namespace
}  // namespace kolt::testing
