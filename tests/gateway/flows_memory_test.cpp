// Memory runs out on the way to a gateway, on whichever of the library's threads comes next.
#include "core/logger.h"
#include "gateway/gateway_trial.h"
#include "merivo/backend.h"
#include "nubrel/backend.h"
#include "support/closing_shop.h"
#include "support/spared_peers.h"
#include "terminal/terminal.h"

namespace kolt::testing {
namespace {

// Names the allocations that fail, counted from 0: {4, 4} fails the fifth alone, {4} the fifth and
// all later ones. The turns follow from both numbers: {4, 4} and {5} meet a synchronous call, {4}
// and {5, 5} an asynchronous one.
struct shortage {
  // Answers whether memory did run out.
  bool strikes(std::invocable auto deed) const {
    // The failures last as long as this object, so they cover the deed and nothing before or after
    // it.
    const failing_allocations failures(first, last);
    deed();
    return failures.any_failed();
  }
  // Synchronous and asynchronous calls make the same allocations, so they take turns.
  bool meets_synchronous_call() const { return (first % 2 == 0) == (first == last); }

  int64_t first, last = failing_allocations::never_recovers;
};

// Repeats the attempt with every allocation failing in turn. The attempt must build its world anew
// each time, run only the tested part under the shortage, and answer whether an allocation failed.
void fail_each_allocation(const std::function<bool(shortage)>& attempt) {
  logger::set_console_level(0);
  ko_logger_set_global_logger(nullptr, nullptr);
  // A first failure that is never reached makes this a healthy run. It also lets whatever is
  // allocated once and kept come into being before the live allocations are counted.
  ASSERT_FALSE(attempt({failing_allocations::never_recovers}));
  ASSERT_TRUE(attempt({0}));
  const int64_t live_before = live_allocations();

  // The loop ends by itself: when n lies beyond the last allocation of the deed, nothing fails and
  // the attempt answers false.
  for (int64_t n = 0; attempt({n, n}); ++n) {
    // The same place again, but now memory stays short, so that the handling of the error has to
    // do without allocations as well.
    attempt({n});
    const int64_t live_after = live_allocations();
    EXPECT_EQ(live_after, live_before);
    // Stops at the first bad allocation, whose number is needed to repeat the case, instead of
    // reporting the same fault for all that follow.
    ASSERT_FALSE(::testing::Test::HasFailure()) << "failing allocation " << n;
  }
}

// Stands in for the HTTPS client and hands each request directly to the scripted gateway, without
// connection or TLS. It holds only a reference, so the gateway must outlive it.
struct client_without_line final : http_client {
  explicit client_without_line(gw::scripted_gateway& peer) : gateway(peer) {}

  http_answer hrq_request(const gateway_url&, std::string_view request, clock::time_point, const event&,
                          logger&) const override {
    // The temporary lives until the end of the full expression, so the gateway's own work is
    // spared. Parsing the answer, below, is the library's work and is exposed to the shortage.
    const std::string answer = (spared_thread(), gateway.answer_at_once(std::string(request)));
    // Gives the whole answer at the first call and an empty piece, the end of the data, at the
    // next.
    return read_http_answer([rest = std::string_view(answer)]() mutable { return std::exchange(rest, {}); });
  }

  gw::scripted_gateway& gateway;
};

// What takes most of the time and is the same in every flow comes only on request.
enum class with { nothing, tls, receipts, log };

void try_flow(const flow& tried, with extra = with::nothing) {
  const auto attempt = [&](shortage lack) {
    gateway_trial trial(tried, lack.meets_synchronous_call(), spare_this_thread);
    trial.may_lack_reference = true;
    // The backend is replaced before the run and outside the shortage. Only the TLS case keeps the
    // one that the settings have created.
    if (ko_terminal* object = trial; extra != with::tls) {
      const auto create = tried.is_at_nubrel() ? backend_nubrel_create : backend_merivo_create;
      object->backend = create(object->data, std::make_shared<client_without_line>(trial.gateway));
    }
    const auto print_nothing = [&] { EXPECT_OK(ko_terminal_set_print_options(trial, list_with({}))); };
    if (extra != with::receipts) print_nothing();
    // A logger that ignores its records is enough: the library still has to build them, and those
    // allocations are what this case is about.
    if (extra == with::log)
      ko_terminal_set_custom_logger(
          trial, [](auto*, void*) {}, nullptr);
    // Only the run itself is short of memory. The result is not looked at, since the audit below
    // has to hold whether the flow succeeded or failed.
    const bool ran_out = lack.strikes([&] { trial.run(); });
    // Receipts and logger are switched off again, so that the audit runs alike in every variant.
    print_nothing();
    ko_terminal_set_custom_logger(trial, nullptr, nullptr);
    trial.audit();
    return ran_out;
  };
  fail_each_allocation(attempt);
}

class out_of_memory_in : public ::testing::TestWithParam<flow> {};
TEST_P(out_of_memory_in, a_flow) { try_flow(GetParam()); }
INSTANTIATE_TEST_SUITE_P(gateway, out_of_memory_in, ::testing::ValuesIn(every_flow()));

// The one flow here that passes through the real client. The others get client_without_line.
TEST(out_of_memory, an_exchange_over_tls) { try_flow(flow_named("alias"), with::tls); }
TEST(out_of_memory, a_purchase_at_merivo_with_receipts) { try_flow(flow_named("purchase"), with::receipts); }
TEST(out_of_memory, a_purchase_at_merivo_that_is_logged) { try_flow(flow_named("purchase"), with::log); }
TEST(out_of_memory, a_refund_at_nubrel_with_receipts) { try_flow(flow_named("nubrel_refund"), with::receipts); }
TEST(out_of_memory, a_refund_at_nubrel_that_is_logged) { try_flow(flow_named("nubrel_refund"), with::log); }

// A refusal takes the path that builds an error from the gateway's answer, whose allocations a
// successful flow does not reach.
TEST(out_of_memory, flows_that_are_refused) {
  flow unknown_alias = flow_named("purchase"), unknown_payment = flow_named("nubrel_refund");
  unknown_alias.given = {{alias.set, "unknown"}};
  unknown_payment.given = {payment_id("901"), merchant};
  for (const flow& tried : {unknown_alias, unknown_payment}) try_flow(tried);
}

// The returned function refers to the gateway and does not copy it, so it must not be used after
// the gateway is gone.
settings_change all_three(const gw::scripted_gateway& gateway) {
  return [&](ko_terminal_settings* settings) {
    use_merivo(settings, gateway);
    use_nubrel(settings, gateway);
    EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_fixed_ip));
    EXPECT_OK(ko_terminal_settings_set_connection_ip_string(settings, string_of("127.0.0.1")));
  };
}

TEST(out_of_memory, the_creation_of_a_terminal_object_with_three_backends) {
  const gw::scripted_gateway gateway(spare_this_thread);
  const auto settings = created(ko_terminal_settings_create);
  all_three(gateway)(settings);
  fail_each_allocation([&](shortage lack) {
    const auto before = threads_and_descriptors();
    owned<ko_terminal> object;
    int32_t result = 0;
    const bool ran_out = lack.strikes([&] { result = ko_terminal_create(object.out(), settings); });
    // Result and object must agree: either both tell of success, or there is no object and the
    // result is out of memory.
    EXPECT_EQ(result, object ? ko_c_rc_ok : ko_c_rc_out_of_memory);
    EXPECT_EQ(object == nullptr, ran_out);
    // A creation may leave no thread or descriptor behind. A subset suffices, since some that were
    // there before may have ended meanwhile.
    EXPECT_THAT(threads_and_descriptors(), ::testing::IsSubsetOf(before));
    return ran_out;
  });
}

// Of a balance that is told as a success, the number of peers that it names as failed; else -1.
int failures_in(ko_balance_response* balance) {
  return balance ? got(ko_list_get_count, got(ko_balance_response_get_partial_exceptions, balance)) : -1;
}

TEST(out_of_memory, a_balance_behind_the_routing) {
  // Held through all attempts, so that the certificate authorities need not be loaded again for
  // each of them.
  const auto authorities_stay_loaded = https_client();
  fail_each_allocation([](shortage lack) {
    struct hearing {
      std::atomic<int> failures = -1, times = 0;
    } heard;
    gw::scripted_gateway gateway(spare_this_thread);
    scripted_terminal terminal;
    const auto object = terminal_object_for(terminal, all_three(gateway));
    ko_terminal_listener_record record{};
    record.user_pointer = &heard;
    record.balance_completed = [](auto*, ko_balance_response* balance, void* self) {
      // Stored before the counter goes up, because the waiting thread reads the failures as soon
      // as it sees the count.
      static_cast<hearing*>(self)->failures = failures_in(balance);
      ++static_cast<hearing*>(self)->times;
    };
    EXPECT_OK(ko_terminal_add_listener(object, created(ko_terminal_listener_create, &record)));
    // Login and preparation come before the shortage, so the balance alone is put to the test.
    spare_the_terminal(terminal, object);
    EXPECT_OK(ko_terminal_login(object));

    bool taken_on = false;
    const bool ran_out = lack.strikes([&] {
      taken_on = ko_terminal_balance_async(object) == ko_c_rc_ok;
      // Waits inside the deed, so that the shortage also covers the library's threads. A request
      // that was not taken on must bring no completion: the count then has to equal 0, otherwise
      // 1.
      EXPECT_TRUE(eventually([&] { return heard.times == taken_on; }));
    });
    // Nubrel has no balance, and is always among the failures.
    const int closed = gateway.money().batches_closed + terminal.transcript().ends_with("Balance");
    if (heard.failures >= 0) {
      // Three peers are asked. If two have closed, at least one failure must be named; if one has,
      // at least two. There may be more, as a peer can close and its answer still be lost for want
      // of memory.
      EXPECT_GE(heard.failures, 3 - closed);
    }
    if (!ran_out) {
      EXPECT_EQ(heard.failures, 1);
    }

    gateway.refuse_connections();  // Saves a handshake.
    // The object must remain usable after the shortage, so the same request is made once more,
    // this time synchronously.
    EXPECT_OK(ko_terminal_balance(object, owned<ko_balance_response>().out()));
    EXPECT_OK(ko_terminal_dispose(object));
    // Checked after dispose, when a late or repeated completion would show. The synchronous
    // balance does not add to the count.
    EXPECT_EQ(heard.times, taken_on);
    return ran_out;
  });
}

}  // namespace
}  // namespace kolt::testing
