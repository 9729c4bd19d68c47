// For tests that end a terminal object at the worst moments.
#pragma once

#include <gmock/gmock.h>

#include <atomic>
#include <filesystem>
#include <set>

#include "support/cash_register.h"

namespace kolt::testing {

// Relies on Linux's /proc. A descriptor is listed with its target, so a number that has been
// reused for something else shows as a difference.
inline std::set<std::string> threads_and_descriptors() {
  std::set<std::string> all;
  for (const auto& entry : std::filesystem::directory_iterator("/proc/self/task")) all.insert(entry.path());
  for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd")) {
    // A descriptor may be closed between the listing and this call. The error code keeps that from
    // throwing, and the entry is skipped.
    std::error_code gone;
    const std::filesystem::path target = std::filesystem::read_symlink(entry, gone);
    // Not this listing's own, whose number changes when a sanitizer opens a pipe for a moment on another thread.
    if (!gone && target.filename() != "fd") all.insert(entry.path().string() + " " + target.string());
  }
  return all;
}

// What end() does: dispose only, which leaves the release to the destructor; dispose and then
// release; or release alone, without any dispose.
enum class ending { dispose, dispose_and_release, release };
constexpr ending every_ending[] = {ending::dispose, ending::dispose_and_release, ending::release};

// An application with every kind of callback, which leaves no thread or descriptor behind.
class closing_shop {
 public:
  explicit closing_shop(ending how = ending::dispose, const settings_change& change_settings = {}) : how_(how) {
    ko_logger_set_global_logger([](auto*, void*) {}, nullptr);
    const owned<ko_terminal> made = terminal_object_for(terminal, change_settings);
    // Takes a reference of its own in a plain pointer, which end() or the destructor gives back.
    // The one in made goes when the constructor returns.
    EXPECT_OK(ko_object_retain(object = made));

    static constexpr auto tell = [](void* self, std::string_view place) {
      static_cast<closing_shop*>(self)->called(place);
    };
    ko_terminal_listener_record record{};
    record.user_pointer = this;
    record.terminal_status_changed = [](auto*, void* self) { tell(self, "status"); };
    record.disconnected = [](auto*, int32_t, void* self) { tell(self, "disconnected"); };
    record.connect_completed = [](auto*, void* self) { tell(self, "connect"); };
    record.print_receipts = [](auto* event, auto*, void* self) {
      tell(self, event->request_kind == ko_c_rk_transaction ? "receipts" : "other receipts");
    };
    record.transaction_completed = [](auto*, auto*, void* self) { tell(self, "transaction"); };
    record.request_completed = [](auto*, auto*, void* self) { tell(self, "request"); };
    const auto listener = created(ko_terminal_listener_create, &record);
    for (int i = 0; i < 2; ++i) EXPECT_OK(ko_terminal_add_listener(object, listener));

    // The comma lets the formatter report its call and still answer with success.
    const auto format = [](auto*, auto*, auto*, void* self) -> int32_t { return tell(self, "formatter"), ko_c_rc_ok; };
    const ko_receipt_formatter_record formatter{format, this};
    EXPECT_OK(ko_terminal_set_receipt_formatter(object, created(ko_receipt_formatter_create, &formatter)));
    const auto items = created(ko_print_option_create, ko_c_rcp_both, ko_c_pfmt_fields_only, 40, 0);
    EXPECT_OK(ko_terminal_set_print_options(object, list_with({items})));

    const auto publish = [](const ko_log_record* logged, void* self) {
      // on_record sees the message first; on_callback then hears of the same record as "log".
      if (const auto& on_record = static_cast<closing_shop*>(self)->on_record) on_record(logged->message);
      tell(self, "log");
    };
    EXPECT_OK(ko_terminal_set_custom_logger(object, publish, this));
  }

  ~closing_shop() {
    end();
    // If another thread is in the middle of end(), the call above returned at once, so its
    // completion has to be awaited here.
    EXPECT_TRUE(eventually([&] { return ended.load(); }));
    // In the other two endings, end() has already given this reference back.
    if (how_ == ending::dispose) {
      EXPECT_OK(ko_object_release(object));
    }
    std::set<std::string> left;
    // Threads may need a moment to disappear, so this polls. Its result is not used, because the
    // check below also prints what is left over.
    eventually([&] { return ::testing::Value(left = threads_and_descriptors(), ::testing::IsSubsetOf(at_first_)); });
    EXPECT_THAT(left, ::testing::IsSubsetOf(at_first_));
    EXPECT_EQ(callbacks_under_way_, 0);  // Also shows the thread sanitizer that they came before this.
    ko_logger_set_global_logger(nullptr, nullptr);
  }

  // Only the first call counts.
  void end() {
    // One caller wins, whichever thread it is on, and callbacks that the ending itself sets off
    // come back from here. ending_ says that it has begun, ended that it is complete.
    if (ending_.exchange(true)) return;
    if (how_ != ending::release) {
      EXPECT_OK(ko_terminal_dispose(object));
      // Stored after dispose has returned, so callbacks that arrive during dispose are not held
      // against it.
      disposed_by_ = std::this_thread::get_id();
    }
    if (how_ != ending::dispose) {
      EXPECT_OK(ko_object_release(object));
    }
    ended = true;
  }

  // Pays 12.50 francs. Without synchronous, the result only tells whether the request could be
  // started.
  std::string purchase(bool synchronous = true) {
    owned<ko_transaction_response> response;
    return result_name(synchronous ? ko_terminal_transaction(object, ko_c_tt_purchase, francs(1250), response.out())
                                   : ko_terminal_transaction_async(object, ko_c_tt_purchase, francs(1250)));
  }

  scripted_terminal terminal;
  // Must not be used after an ending that releases, unless the caller knows of another reference.
  ko_terminal* object = nullptr;
  // Set these before the first request.
  std::function<void(std::string_view place)> on_callback;
  std::function<void(std::string_view message)> on_record;
  std::atomic<bool> ended = false;
  // Accepts callbacks after a dispose, provided that they run on a thread other than the one that
  // disposed.
  bool other_threads_may_be_calling = false;

 private:
  void called(std::string_view place) {
    ++callbacks_under_way_;
    const std::thread::id disposer = disposed_by_;
    // An empty thread id means that no dispose has returned yet. Log records and the formatter are
    // exempt from the rule; any other callback after that point fails the test, unless the flag
    // above allows it.
    if (place != "log" && place != "formatter" && disposer != std::thread::id()) {
      EXPECT_TRUE(other_threads_may_be_calling && disposer != std::this_thread::get_id()) << place << " after dispose";
    }
    if (on_callback) on_callback(place);
    --callbacks_under_way_;
  }

  // Initialized after the scripted terminal, which is declared above, and before the constructor's
  // body makes the terminal object. So the simulator's own threads and descriptors belong to the
  // starting state, and what the object adds does not.
  const std::set<std::string> at_first_ = threads_and_descriptors();
  const ending how_;
  std::atomic<bool> ending_ = false;
  std::atomic<int> callbacks_under_way_ = 0;
  std::atomic<std::thread::id> disposed_by_;
};

}  // namespace kolt::testing
