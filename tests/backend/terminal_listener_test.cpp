#include "backend/terminal_listener.h"

#include <gmock/gmock.h>

#include <boost/pfr.hpp>
#include <optional>

#include "data/mobile_topup.h"
#include "data/transaction_response.h"
#include "support/api.h"

namespace kolt::testing {
namespace {

using ::testing::ElementsAre;

// Callbacks are known here by their place in the record, which is what compiled applications rely on.
constexpr size_t commit_completed = 5, transaction_completed = 23, mobile_topup_completed = 52, request_completed = 56,
                 print_receipts = 57;
static_assert(offsetof(ko_terminal_listener_record, user_pointer) == 58 * sizeof(void*));

struct terminal_listener : ::testing::Test {
  terminal_listener() {
    ko_terminal_listener_record record{.user_pointer = this};
    boost::pfr::for_each_field(record, []<class Entry, class Place>(Entry& entry, Place) {
      if constexpr (!std::same_as<Entry, void*>) entry = [](auto... arguments) { heard(Place::value, arguments...); };
    });
    listener = created(ko_terminal_listener_create, &record);
  }

  static void heard(size_t place, const ko_request_completed_event*, auto* object, void* user) {
    auto& test = *static_cast<terminal_listener*>(user);
    test.places.push_back(place);
    test.objects.push_back(object);
    if (place == test.disposing_place) test.disposed = true;
  }
  static void heard(size_t place, const ko_request_completed_event* event, void* user) {
    heard(place, event, static_cast<ko_object*>(nullptr), user);
  }
  static void heard(size_t place, ...) { ADD_FAILURE() << "entry " << place << " is no completion"; }

  std::vector<size_t> complete(int32_t kind, object* response = nullptr) {
    places.clear();
    objects.clear();
    disposed = false;
    static_cast<ko_terminal_listener*>(listener)->notify_completed({nullptr, ko_c_rc_ok, kind}, response, disposed);
    return places;
  }

  owned<ko_terminal_listener> listener;
  std::vector<size_t> places;
  std::vector<void*> objects;
  std::optional<size_t> disposing_place;
  std::atomic<bool> disposed = false;
};

TEST_F(terminal_listener, each_kind_completes_through_its_own_entry) {
  const size_t place_of_kind[] = {0,  1,  2,  3,  4,  5,  6,  7,  8,  9,  10, 11, 13, 14, 15, 16,
                                  17, 19, 20, 22, 21, 23, 33, 34, 35, 36, 37, 38, 39, 40, 41, 42,
                                  44, 43, 46, 47, 48, 49, 50, 51, 52, 45, 53, 54, 12, 18, 55};
  for (int32_t kind = ko_c_rk_connect; kind <= ko_c_rk_age_check; ++kind) {
    EXPECT_THAT(complete(kind), ElementsAre(place_of_kind[kind - 1], request_completed)) << kind;
  }
  EXPECT_THAT(complete(ko_c_rk_undefined), ElementsAre(request_completed));
  EXPECT_THAT(complete(ko_c_rk_age_check + 1), ElementsAre(request_completed));
}

TEST_F(terminal_listener, print_data_goes_first_for_the_kinds_that_print) {
  const auto print_data = make<ko_print_data>();
  const auto payment = make<ko_transaction_response>();
  payment->print_data = nullptr;
  EXPECT_THAT(complete(ko_c_rk_transaction, payment.get()), ElementsAre(transaction_completed, request_completed));

  payment->print_data = print_data;
  EXPECT_THAT(complete(ko_c_rk_transaction, payment.get()),
              ElementsAre(print_receipts, transaction_completed, request_completed));
  EXPECT_THAT(objects, ElementsAre(print_data.get(), payment.get(), payment.get()));

  EXPECT_THAT(complete(ko_c_rk_commit, print_data.get()),
              ElementsAre(print_receipts, commit_completed, request_completed));

  const auto topup = make<ko_mobile_topup_data>();
  topup->print_data = print_data;
  EXPECT_THAT(complete(ko_c_rk_mobile_topup, topup.get()), ElementsAre(mobile_topup_completed, request_completed));
}

TEST_F(terminal_listener, no_callback_follows_one_that_disposes) {
  const auto print_data = make<ko_print_data>();
  disposing_place = print_receipts;
  EXPECT_THAT(complete(ko_c_rk_commit, print_data.get()), ElementsAre(print_receipts));
  disposing_place = commit_completed;
  EXPECT_THAT(complete(ko_c_rk_commit, print_data.get()), ElementsAre(print_receipts, commit_completed));
}

TEST_F(terminal_listener, needs_a_record_but_no_callback) {
  EXPECT_REFUSED(ko_terminal_listener_create(listener.out(), nullptr));
  const ko_terminal_listener_record empty{.user_pointer = this};
  listener = created(ko_terminal_listener_create, &empty);
  EXPECT_THAT(complete(ko_c_rk_commit, make<ko_print_data>().get()), ElementsAre());
}

}  // namespace
}  // namespace kolt::testing
