// For tests that use the library as an application does.
#pragma once

#include <gtest/gtest.h>
#include <koltapi/koltapi.h>

#include <mutex>
#include <string>
#include <utility>
#include <vector>

// Names are compared instead of numbers, so that a failed check prints which result came.
#define ASSERT_OK(call) ASSERT_STREQ(ko_result_code_e2s(call), "ko_c_rc_ok")
#define EXPECT_OK(call) EXPECT_STREQ(ko_result_code_e2s(call), "ko_c_rc_ok")
#define EXPECT_REFUSED(call) EXPECT_STREQ(ko_result_code_e2s(call), "ko_c_rc_invalid_argument")

namespace kolt::testing {

// A reference that the application holds.
template <class T>
class owned {
 public:
  owned() = default;
  owned(owned&& other) noexcept : object_(std::exchange(other.object_, nullptr)) {}
  // Taking the parameter by value covers both copies of temporaries and moves. The old reference
  // is swapped into it and released when it goes out of scope.
  owned& operator=(owned other) noexcept {
    std::swap(object_, other.object_);
    return *this;
  }
  // An owner that was moved from or never filled hands over null here. A release that goes wrong
  // fails the test.
  ~owned() { EXPECT_OK(ko_object_release_if_valid(object_)); }

  // For a function to fill.
  T** out() {
    *this = {};
    // The reference held before has been released by now, so filling the same owner twice does not
    // leak.
    return &object_;
  }
  operator T*() const { return object_; }

 private:
  T* object_ = nullptr;
};

// `created(ko_amount_create, 1250, chf)`
template <class T, class... Parameters, class... Arguments>
owned<T> created(int32_t (*create)(T**, Parameters...), const Arguments&... arguments) {
  owned<T> result;
  // Parameter and argument types are deduced apart, so a plain 1250 may go where the function
  // wants an int64_t, and an owner converts to its pointer. A failure is recorded but does not
  // stop the test.
  EXPECT_OK(create(result.out(), arguments...));
  return result;
}

// `got(ko_amount_get_value, amount)`; for getters that copy or lend.
template <class T, class Value>
Value got(int32_t (*getter)(T*, Value*), std::type_identity_t<T*> self) {
  // Only the getter decides T, which lets callers pass an owner for self. If the getter fails, the
  // answer is zero or null.
  Value value{};
  EXPECT_OK(getter(self, &value));
  return value;
}

// The length goes along, so the view need not end in a zero.
inline owned<ko_string> string_of(std::string_view text) { return created(ko_string_create, text.data(), text.size()); }
inline owned<ko_integer> integer_of(int64_t value) { return created(ko_integer_create, value); }

inline owned<ko_list> list_with(std::initializer_list<ko_object*> elements) {
  auto list = created(ko_list_create);
  for (ko_object* element : elements) EXPECT_OK(ko_list_add(list, element));
  return list;
}

// What ko_object_to_string makes of an object; of a string, its text.
inline std::string text_of(ko_object* object) {
  owned<ko_string> text;
  EXPECT_OK(ko_object_to_string(object, text.out()));
  // Pointer and length together keep zeros inside the text. No string object at all gives an empty
  // text.
  return text ? std::string(got(ko_string_get_pointer, text), got(ko_string_get_length, text)) : "";
}

// Collects what reaches the global logger while it lives.
class log_capture {
 public:
  // Holds its own strings, so that a test can read it long after the callback has returned.
  struct record {
    uint32_t level;
    std::string file, function, message;
    std::vector<std::string> parameters;
    std::vector<std::string> trace;  // The functions.
  };

  log_capture() { ko_logger_set_global_logger(publish, this); }
  log_capture(const log_capture&) = delete;
  // Sets no logger instead of bringing back an earlier one, so captures are not meant to be
  // nested.
  ~log_capture() { ko_logger_set_global_logger(nullptr, nullptr); }

  std::vector<record> take() {
    const std::lock_guard lock(mutex_);
    // Leaves the list empty, so the next call answers only what came in between.
    return std::exchange(records_, {});
  }

 private:
  static void publish(const ko_log_record* from, void* context) {
    record copy{from->level, from->file, from->function, from->message};
    copy.parameters.assign(from->parameters, from->parameters + from->parameter_count);
    for (int32_t i = 0; i < from->trace_point_count; ++i) copy.trace.push_back(from->trace_points[i].function);
    auto& self = *static_cast<log_capture*>(context);
    // The copy is complete before the lock is taken, which is then held just for the push.
    const std::lock_guard lock(self.mutex_);
    self.records_.push_back(std::move(copy));
  }

  std::mutex mutex_;
  std::vector<record> records_;
};

}  // namespace kolt::testing
