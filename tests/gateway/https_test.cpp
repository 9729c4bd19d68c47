// The exchange that both gateways share, seen through Nubrel's refund: it has one request, and a time limit of its own.
#include <gmock/gmock.h>
#include <netdb.h>
#include <netinet/in.h>
#include <sys/socket.h>

#include <atomic>
#include <filesystem>
#include <future>
#include <semaphore>
#include <set>

#include "nubrel/refund_desk.h"
#include "simulator/gateway/tls.h"

namespace {

std::counting_semaphore<> lookups_begun(0), lookups_allowed_to_end(0);

}  // namespace

// Takes the place of the system's resolver in this program, so that no name leaves the machine.
extern "C" int getaddrinfo(const char*, const char*, const addrinfo*, addrinfo**) {
  lookups_begun.release();
  lookups_allowed_to_end.acquire();
  return EAI_AGAIN;
}

namespace kolt::testing {
namespace {

using gw::identity;
using simulator::checked;
using simulator::owned_descriptor;
using ::testing::Contains;
using ::testing::ContainsRegex;
using ::testing::Field;

const std::string no_answer = "kolt_connect_fail_payment_host";

// A server without a thread, which does only what the test does to it. It takes in few bytes unless they are read.
class bare_server {
 public:
  bare_server() {
    const int least = 1;
    checked(setsockopt(listener_.number(), SOL_SOCKET, SO_RCVBUF, &least, sizeof least), "setsockopt");
    checked(listen(listener_.number(), 0), "listen");
  }

  int port() const { return port_of(listener_); }

  // With its one place in the queue taken, the system answers no other attempt to connect.
  void block_connections() {
    const sockaddr_in address{AF_INET, htons(static_cast<uint16_t>(port())), {htonl(INADDR_LOOPBACK)}};
    line = simulator::bind_loopback(0);
    checked(connect(line.number(), reinterpret_cast<const sockaddr*>(&address), sizeof address), "connect");
  }

  bool shake_hands() {
    line = owned_descriptor(checked(accept(listener_.number(), nullptr, nullptr), "accept"));
    return stream.emplace(gw::server_context(identity::valid), line.number()).accept();
  }

  owned_descriptor line;
  std::optional<gw::tls_stream> stream;

 private:
  const owned_descriptor listener_ = simulator::bind_loopback(0);
};

TEST(https, only_a_server_that_proves_its_name_is_spoken_to) {
  const struct {
    identity shown;
    const char* host;
    const char* complaint;  // Null for one that is accepted.
  } cases[] = {{identity::only_localhost, "localhost"},
               {identity::only_address, "localhost"},
               {identity::only_address, "127.0.0.1"},
               {identity::only_localhost, "127.0.0.1", "^Certificate verification error : 62"},
               {identity::other_name, "localhost", "^Certificate verification error : 62"},
               {identity::expired, "localhost", "^Log: Verify error:num=10:.*expired:depth=0:/CN=Simulated gateway"},
               {identity::unknown_authority, "localhost", "^Log: Verify error:num=20:"},
               {identity::only_tls_1_1, "localhost", "protocol"}};
  for (const auto& one : cases) {
    SCOPED_TRACE(fmt::format("identity {} at {}", static_cast<int>(one.shown), one.host));
    log_capture log;
    refund_desk desk({.host = one.host});
    desk.gateway.show(one.shown);
    EXPECT_EQ(desk.refund(), one.complaint ? no_answer : "ok");
    EXPECT_TRUE(desk.gateway.wait_for_hangup());
    EXPECT_EQ(desk.gateway.transcript(), one.complaint ? "" : "NubrelRefund NubrelLookup");
    if (!one.complaint) continue;
    EXPECT_THAT(log.take(), Contains(Field(&log_capture::record::message, ContainsRegex(one.complaint))));
  }
}

TEST(https, an_answer_counts_when_it_is_whole_whatever_becomes_of_the_line) {
  const std::pair<gw::reaction, std::string> cases[] = {
      {gw::without_length() + gw::answer(), "ok"},
      {gw::without_length() + gw::answer() + gw::drop_without_notice(), "ok"},
      {gw::answer() + gw::keep_open(), "ok"},
      {gw::chunked() + gw::answer() + gw::keep_open(), "ok"},
      {gw::padded_to(1 << 20) + gw::answer(), "ok"},
      {gw::chunked(5000) + gw::padded_to(1 << 20) + gw::answer(), "ok"},
      {gw::padded_to((1 << 20) + 1) + gw::answer(), no_answer},
      {gw::half_answer() + gw::drop_without_notice(), no_answer},
      {gw::reset_connection(), no_answer}};
  refund_desk desk;
  for (const auto& [reaction, result] : cases) {
    desk.gateway.on("NubrelRefund", reaction);
    const auto start = std::chrono::steady_clock::now();
    EXPECT_EQ(desk.refund(), result) << reaction.name;
    EXPECT_LT(std::chrono::steady_clock::now() - start, 15s) << reaction.name;
  }
  desk.gateway.refuse_connections();
  EXPECT_EQ(desk.refund(), no_answer);
}

TEST(https, a_reset_while_writing_raises_no_signal) {
  bare_server server;
  refund_desk desk({.port = server.port()});
  ASSERT_EQ(desk.start_refund(refund_called(std::string(5 << 20, 'r'))), "ok");  // More than a socket holds.
  ASSERT_TRUE(server.shake_hands());
  shutdown(server.line.number(), SHUT_WR);  // The reset that follows an orderly end is the one that means SIGPIPE.
  server.line = owned_descriptor();
  EXPECT_EQ(desk.ending(), "transaction " + no_answer);
}

TEST(https, a_request_that_is_stuck_on_the_way_is_not_delivered_after_its_time_limit) {
  bare_server server;
  refund_desk desk({.port = server.port()});
  ASSERT_EQ(desk.start_refund(refund_called(std::string(10000, 'r'))), "ok");  // The client's socket holds it all.
  ASSERT_TRUE(server.shake_hands());
  desk.pass(20s);
  EXPECT_EQ(desk.ending(), "transaction kolt_communication_failure");
  std::string input;
  while (server.stream->read(input)) continue;
  EXPECT_FALSE(gw::http_request(input).is_whole());
}

// Wherever an exchange can hang.
enum class stage { name_lookup, connecting, handshake, waiting };

class https_hanging : public ::testing::TestWithParam<stage> {
 protected:
  https_hanging() {
    if (GetParam() == stage::connecting) blocked_.block_connections();
    ko_logger_set_global_logger(
        [](const ko_log_record* record, void* flag) {
          if (std::string_view(record->message) == "Log: Start connecting...")
            *static_cast<std::atomic<bool>*>(flag) = true;
        },
        &is_connecting_);
  }
  ~https_hanging() override {
    desk.reset();
    ko_logger_set_global_logger(nullptr, nullptr);
    if (GetParam() == stage::name_lookup) lookups_allowed_to_end.release();
  }

  void open_desk(int32_t timeout) {
    desk.emplace(nubrel_options{.host = GetParam() == stage::name_lookup ? "gateway.invalid" : "127.0.0.1",
                                .port = GetParam() == stage::connecting ? blocked_.port() : 0,
                                .timeout = timeout});
    if (GetParam() == stage::handshake) desk->gateway.stall_handshakes();
    desk->gateway.on("NubrelRefund", gw::ignore());
  }

  bool wait_until_it_hangs() {
    if (GetParam() == stage::name_lookup) return lookups_begun.try_acquire_for(patience);
    if (GetParam() == stage::connecting) return eventually([&] { return is_connecting_.load(); });
    if (GetParam() == stage::handshake) return desk->gateway.wait_for_connections(1);
    return desk->gateway.wait_for("NubrelRefund").is_whole();
  }

  void expect_an_end_after(std::chrono::seconds limit, const std::string& result) {
    ASSERT_EQ(desk->start_refund(), "ok");
    ASSERT_TRUE(wait_until_it_hangs());
    desk->pass(limit - 5s);
    std::this_thread::sleep_for(50ms);
    EXPECT_THAT(desk->heard(), ::testing::IsEmpty());
    const auto start = std::chrono::steady_clock::now();
    desk->pass(5s);
    EXPECT_EQ(desk->ending(), "transaction " + result);
    EXPECT_LT(std::chrono::steady_clock::now() - start, 4s);
    expect_nothing_more_is_sent();
  }

  void expect_nothing_more_is_sent() {
    EXPECT_TRUE(desk->gateway.wait_for_hangup());
    EXPECT_EQ(desk->gateway.transcript(), GetParam() == stage::waiting ? "NubrelRefund" : "");
  }

  std::optional<refund_desk> desk;

 private:
  bare_server blocked_;
  std::atomic<bool> is_connecting_ = false;
};

TEST_P(https_hanging, ends_after_thirty_seconds) {
  open_desk(100);
  expect_an_end_after(30s, no_answer);
}

TEST_P(https_hanging, ends_with_the_request_timer) {
  open_desk(20);
  expect_an_end_after(20s, "kolt_communication_failure");
}

TEST_P(https_hanging, ends_with_a_dispose) {
  open_desk(100);
  auto result = std::async(std::launch::async, [&] { return desk->refund(); });
  EXPECT_TRUE(wait_until_it_hangs());
  const auto start = std::chrono::steady_clock::now();
  EXPECT_OK(ko_terminal_dispose(*desk));
  EXPECT_LT(std::chrono::steady_clock::now() - start, 10s);
  EXPECT_EQ(result.get(), "api_connection_lost_terminal");
  expect_nothing_more_is_sent();
}

std::string name_of_stage(const ::testing::TestParamInfo<stage>& row) {
  return std::array{"name_lookup", "connecting", "handshake", "waiting"}[row.index];
}

INSTANTIATE_TEST_SUITE_P(, https_hanging,
                         ::testing::Values(stage::name_lookup, stage::connecting, stage::handshake, stage::waiting),
                         name_of_stage);

TEST(https, the_authorities_are_loaded_once_for_all_who_live) {
  const std::string &file = gw::authority_file(), hidden = file + ".hidden";
  const refund_desk first;
  std::filesystem::rename(file, hidden);
  EXPECT_EQ(refund_desk().refund(), "ok");
  std::filesystem::rename(hidden, file);
}

TEST(https, an_idle_backend_has_no_thread) {
  const auto threads = [] {
    std::set<std::string> all;
    for (const auto& task : std::filesystem::directory_iterator("/proc/self/task")) all.insert(task.path());
    return all;
  };
  const gw::scripted_gateway gateway;
  const std::set<std::string> before = threads();
  const auto is_idle = [&] { return std::ranges::includes(before, threads()); };
  application shop(terminal_object_with([&](ko_terminal_settings* settings) { use_nubrel(settings, gateway); }));
  EXPECT_TRUE(is_idle());
  ASSERT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_credit, request_with(at_nubrel)));
  EXPECT_EQ(shop.wait_for("transaction"), "transaction ok");
  EXPECT_TRUE(eventually(is_idle));
}

}  // namespace
}  // namespace kolt::testing
