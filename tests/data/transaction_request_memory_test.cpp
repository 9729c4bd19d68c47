/*
 * Runs one fixed series of calls again and again while chosen allocations fail. A first run
 * without failures records the text of the objects before each call; later runs compare with that
 * record, repeat a call that ran out of memory, and finally compare the number of live
 * allocations. The test's own bookkeeping runs under spared_thread, so that the failures hit the
 * library's calls and not the checks.
 */
#include "support/allocations.h"
#include "support/api.h"

namespace kolt::testing {
namespace {

// An application that repeats a call which ran out of memory, after it has made sure that the call changed nothing.
class application {
 public:
  // What all objects looked like before each call, in a run without failures.
  using history = std::vector<std::string>;

  // Records the history if it is empty, and compares with it otherwise.
  explicit application(history& states) : states_(states), recording_(states.empty()) {}
  // The destructor releases what held_ lists, so a copy would release the same references twice.
  application(const application&) = delete;
  ~application() {
    expect_usual_state();
    for (ko_object* object : held_) EXPECT_OK(ko_object_release(object));
  }

  void call(auto function, auto... arguments) {
    if (recording_) states_.push_back(state());
    int32_t result = function(arguments...);
    // Sparing starts after the first attempt, so that attempt meets the failures while the check
    // and the repeated call do not. The repetition therefore has to succeed even when allocations
    // fail for good.
    const spared_thread spared;
    if (result == ko_c_rc_out_of_memory) {
      expect_usual_state();
      result = function(arguments...);
    }
    EXPECT_OK(result);
    ++calls_;
  }

  // The parameter types come from the creator alone, so literals such as 100 convert to whatever
  // it takes.
  template <class T, class... Parameters>
  T* create(int32_t (*creator)(T**, Parameters...), std::type_identity_t<Parameters>... arguments) {
    T* object = nullptr;
    call([&] {
      const int32_t result = creator(&object, arguments...);
      const spared_thread spared;
      // A failed creator must leave the pointer null. This is checked on both attempts.
      EXPECT_EQ(object != nullptr, result == ko_c_rc_ok);
      return result;
    });
    const spared_thread spared;
    // The new reference belongs to held_ until the destructor, so callers use plain pointers and
    // release nothing.
    held_.push_back(object);
    // The newest object of this type is watched, which after a copy means the copy.
    if constexpr (std::is_same_v<T, ko_transaction_data>) data_ = object;
    return object;
  }

  ko_string* string(std::string_view text) { return create(ko_string_create, text.data(), text.size()); }
  ko_integer* integer(int64_t value) { return create(ko_integer_create, value); }

  ko_list* list(std::initializer_list<ko_object*> elements) {
    ko_list* list = create(ko_list_create);
    for (ko_object* element : elements) call(ko_list_add, list, element);
    return list;
  }

  void render(ko_object* object) {
    ko_string* text = nullptr;
    call(ko_object_to_string, object, &text);
    // The text is not put into held_, so it is released here and does not appear in the recorded
    // states.
    call(ko_object_release, text);
  }

 private:
  std::string state() const {
    const spared_thread spared;
    // The one setter that allocates belongs to a type whose text form shows no fields.
    std::string all = data_ ? text_of(got(ko_transaction_data_get_zarn_trx_ref_num, data_)) + '\n' : "";
    for (ko_object* object : held_) {
      const std::string text = text_of(object);
      all += text.substr(0, text.find('@')) + '\n';  // Addresses differ from run to run.
    }
    return all;
  }

  void expect_usual_state() {
    const spared_thread spared;
    // The recording run gets here from the destructor and adds the state after the last call. The
    // history thus has one entry more than there are calls, and calls_ then points to that entry.
    if (recording_) states_.push_back(state());
    EXPECT_EQ(state(), states_.at(calls_)) << "at call " << calls_;
  }

  history& states_;
  // Fixed at construction, because the history stops being empty with the first recorded state.
  const bool recording_;
  // Counts finished calls and so is the index of the state recorded before the next one. A
  // repeated call counts once.
  size_t calls_ = 0;
  std::vector<ko_object*> held_;
  ko_transaction_data* data_ = nullptr;
};

// Each run has to make the same calls in the same order, since states are matched by call number
// alone.
void build_copy_and_render_a_request(application::history& history) {
  constexpr int32_t chf = 31;
  application app(history);
  ko_string* text = app.string("long enough to need memory of its own");
  ko_amount* amount = app.create(ko_amount_create_decimal, 12.5, chf);
  ko_amount_discount* discount = app.create(ko_amount_discount_create, 100, chf, text);

  ko_item_quantity* quantity = app.create(ko_item_quantity_create);
  app.call(ko_item_quantity_set_type, quantity, text);
  ko_basket_item* item = app.create(ko_basket_item_create);
  app.call(ko_basket_item_set_amount, item, amount);
  app.call(ko_basket_item_set_amount_discount, item, discount);
  app.call(ko_basket_item_set_item_quantity, item, quantity);
  ko_basket* basket = app.create(ko_basket_create);
  app.call(ko_basket_set_items, basket, app.list({item, app.create(ko_basket_item_copy, item)}));

  ko_sub_transaction* part = app.create(ko_sub_transaction_create);
  app.call(ko_sub_transaction_set_amount, part, amount);
  ko_transaction_data* data = app.create(ko_transaction_data_create);
  app.call(ko_transaction_data_set_sub_transactions, data, app.list({part}));
  app.call(ko_transaction_data_set_zarn_trx_ref_num, data, app.string("2:1:1:1"));
  // This replaces the reference set just above. If memory runs out, "2:1:1:1" must still be there,
  // which the state check reads through the getter.
  app.call(ko_transaction_data_set_zarn_trx_ref_num_vkd, data, 100000, text);

  ko_integer* two = app.integer(2);
  ko_map* texts = app.create(ko_map_create);
  app.call(ko_map_set, texts, two, text);
  ko_merchant_option* option = app.create(ko_merchant_option_create, ko_c_mot_multi_account_index, text);
  ko_loyalty_coupon* coupon = app.create(ko_loyalty_coupon_create, two, chf, two, text, 0);

  ko_transaction_request* request = app.create(ko_transaction_request_create);
  app.call(ko_transaction_request_set_user_id, request, two);
  // One amount goes into three fields, and one map into two further down, so a reference
  // miscounted on a failure path would show as a leak or an early release.
  app.call(ko_transaction_request_set_amount, request, amount);
  app.call(ko_transaction_request_set_amount_tip, request, amount);
  app.call(ko_transaction_request_set_amount_other, request, amount);
  app.call(ko_transaction_request_set_amount_discount, request, discount);
  app.call(ko_transaction_request_set_transaction_data, request, app.create(ko_transaction_data_copy, data));
  app.call(ko_transaction_request_set_basket, request, app.create(ko_basket_copy, basket));
  app.call(ko_transaction_request_set_customer_data, request, texts);
  app.call(ko_transaction_request_set_additional_info, request, texts);
  app.call(ko_transaction_request_set_merchant_options, request, app.list({option}));
  app.call(ko_transaction_request_set_loyalty_coupon_list, request, app.list({coupon}));

  app.render(app.list({app.create(ko_transaction_request_copy, request), basket, texts, coupon}));
}

TEST(out_of_memory, a_request_survives_the_failure_of_any_allocation) {
  ko_logger_set_global_logger([](const ko_log_record*, void*) {}, nullptr);  // So that every record is built.
  application::history history;
  // The recording run comes before live_before is read, so that the history and anything the
  // library allocates once and keeps do not count as leaks.
  build_copy_and_render_a_request(history);
  const int64_t live_before = live_allocations();

  // Answers whether memory did run out.
  const auto run = [&](int64_t first, int64_t last) {
    const failing_allocations failures(first, last);
    // The application is destroyed inside this call, so its references are gone before live
    // allocations are counted.
    build_copy_and_render_a_request(history);
    const spared_thread spared;
    const int64_t live_after = live_allocations();
    EXPECT_EQ(live_after, live_before) << "failing from allocation " << first;
    return failures.any_failed();
  };
  ASSERT_TRUE(run(0, failing_allocations::never_recovers));
  // Fails allocation 0 alone, then 1 alone, and so on, until a run ends without reaching
  // allocation n. It stops at the first failed check, so that the message names the allocation to
  // blame.
  for (int64_t n = 0; run(n, n); ++n) ASSERT_FALSE(HasFailure()) << "failing allocation " << n;
}

}  // namespace
}  // namespace kolt::testing
