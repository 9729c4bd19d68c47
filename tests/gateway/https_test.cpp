// The exchange that both gateways share, seen through Nubrel's refund: it has one request, and a time limit of its own.
#include <gmock/gmock.h>
#include <netdb.h>
#include <netinet/in.h>
#include <openssl/conf.h>
#include <openssl/ssl.h>
#include <sys/socket.h>

#include <atomic>
#include <csignal>
#include <filesystem>
#include <future>
#include <semaphore>
#include <set>

#include "nubrel/refund_desk.h"
#include "simulator/gateway/tls.h"

namespace {

// Both start at zero: a hanging lookup announces itself on the first and then blocks until a test
// releases the second. They are global because the C function below has no other way to reach
// them.
std::counting_semaphore<> lookups_begun(0), lookups_allowed_to_end(0);

}  // namespace

// These take the place of the system's resolver in this program, so that no name leaves the machine. One name has three
// addresses, of which the gateway listens on the second; the lookup of any other hangs.
extern "C" int getaddrinfo(const char* name, const char*, const addrinfo*, addrinfo** found) {
  if (std::string_view(name) != "elsewhere.invalid") {
    lookups_begun.release();
    lookups_allowed_to_end.acquire();
    return EAI_AGAIN;
  }
  // The requested service is ignored and the ports stay 0, so the caller has to fill in the port
  // itself. INADDR_LOOPBACK + 1 is 127.0.0.2.
  static sockaddr_in gateway{AF_INET, 0, {htonl(INADDR_LOOPBACK)}}, nobody{AF_INET, 0, {htonl(INADDR_LOOPBACK + 1)}};
  static addrinfo third{.ai_addr = reinterpret_cast<sockaddr*>(&nobody)},
      second{.ai_addr = reinterpret_cast<sockaddr*>(&gateway), .ai_next = &third},
      first{.ai_addr = third.ai_addr, .ai_next = &second};
  *found = &first;
  return 0;
}
// The list is static, so there is nothing to release, and the system's own function must not get
// it.
extern "C" void freeaddrinfo(addrinfo*) noexcept {}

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
    // Set before listen(), because accepted connections inherit the buffer size. The system raises
    // 1 to its own minimum.
    checked(setsockopt(listener_.number(), SOL_SOCKET, SO_RCVBUF, &least, sizeof least), "setsockopt");
    // With a backlog of 0 Linux still queues one connection, the place that block_connections()
    // takes.
    checked(listen(listener_.number(), 0), "listen");
  }

  int port() const { return port_of(listener_); }

  // With its one place in the queue taken, the system answers no other attempt to connect.
  void block_connections() {
    const sockaddr_in address{AF_INET, htons(static_cast<uint16_t>(port())), {htonl(INADDR_LOOPBACK)}};
    // Here line is the client's end. It has to stay open, and nobody may accept it, or the place
    // would be free again.
    line = simulator::bind_loopback(0);
    checked(connect(line.number(), reinterpret_cast<const sockaddr*>(&address), sizeof address), "connect");
  }

  // Blocks until a client connects, then plays the server's part of the TLS handshake and tells
  // whether it succeeded.
  bool shake_hands() {
    line = owned_descriptor(checked(accept(listener_.number(), nullptr, nullptr), "accept"));
    return stream.emplace(gw::server_context(identity::valid), line.number()).accept();
  }

  // Declared before stream, which uses its descriptor and so is destroyed first.
  owned_descriptor line;
  std::optional<gw::tls_stream> stream;

 private:
  const owned_descriptor listener_ = simulator::bind_loopback(0);
};

// A system whose OpenSSL would speak TLS 1.1, as Debian's by itself does not.
class lax_system {
 public:
  lax_system() {
    // Without this the system's defaults might turn down TLS 1.1 by themselves, and the test would
    // say nothing about the library's own minimum.
    constexpr char text[] =
        "openssl_conf = init\n[init]\nssl_conf = ssl\n[ssl]\nsystem_default = lax\n"
        "[lax]\nMinProtocol = TLSv1\nCipherString = DEFAULT:@SECLEVEL=0\n";
    const gw::owned<BIO> source(BIO_new_mem_buf(text, -1), BIO_free_all);
    const gw::owned<CONF> configuration(NCONF_new(nullptr), NCONF_free);
    OPENSSL_init_ssl(OPENSSL_INIT_LOAD_CONFIG, nullptr);  // Or the system's own would be loaded over it.
    gw::ensured(NCONF_load_bio(configuration.get(), source.get(), nullptr));
    gw::ensured(CONF_modules_load(configuration.get(), nullptr, 0) > 0);
  }
  ~lax_system() { CONF_modules_finish(); }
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
  // Has to exist before the first desk, since OpenSSL applies these defaults when a context is
  // created.
  const lax_system system;
  for (const auto& one : cases) {
    SCOPED_TRACE(fmt::format("identity {} at {}", static_cast<int>(one.shown), one.host));
    log_capture log;
    refund_desk desk({.host = one.host});
    desk.gateway.show(one.shown);
    EXPECT_EQ(desk.refund(), one.complaint ? no_answer : "ok");
    // Until the hangup a request could still arrive and change the transcript.
    EXPECT_TRUE(desk.gateway.wait_for_hangup());
    EXPECT_EQ(desk.gateway.transcript(), one.complaint ? "" : "NubrelRefund NubrelLookup");
    if (!one.complaint) continue;
    EXPECT_THAT(log.take(), Contains(Field(&log_capture::record::message, ContainsRegex(one.complaint))));
  }
}

TEST(https, the_addresses_of_a_name_are_tried_until_one_accepts) {
  refund_desk desk({.host = "elsewhere.invalid"});
  // The certificate that the previous test rejects for "localhost" is the one that suits this
  // name, so it is checked against the name and not against the address that was reached.
  desk.gateway.show(identity::other_name);
  EXPECT_EQ(desk.refund(), "ok");
  EXPECT_EQ(desk.gateway.transcript(), "NubrelRefund NubrelLookup");
  // Now none of the three addresses accepts, so the attempts run out.
  desk.gateway.refuse_connections();
  EXPECT_EQ(desk.refund(), no_answer);
}

// A signal handler keeps the exchange's thread from running, as an overloaded machine would.
TEST(https, an_answer_that_has_arrived_is_read_even_after_the_deadline) {
  // Static, because neither the signal handler nor the logger below can capture anything.
  static std::atomic<pid_t> reader;
  static std::atomic<bool> stalled, go_on;
  // Statics keep their values when the test is repeated in one process.
  stalled = go_on = false;
  std::signal(SIGUSR1, [](int) {
    for (stalled = true; !go_on;) sched_yield();
  });
  refund_desk desk;
  // Finds the thread to be stalled: the one that logs the start of reading.
  const ko_log_publish note_reader = [](const ko_log_record* record, void*) {
    if (std::string_view(record->message) == "HRQ-Log: Start reading...") reader = record->thread;
  };
  ASSERT_OK(ko_terminal_set_custom_logger(desk, note_reader, nullptr));
  std::promise<void> answered;
  // The answer is held back until release(), and "tell" reports once it has been sent.
  desk.gateway.on("NubrelRefund",
                  gw::hold() + gw::answer() + gw::reaction{"tell", {[&](auto&) { answered.set_value(); }}});
  ASSERT_EQ(desk.start_refund(), "ok");
  ASSERT_TRUE(desk.gateway.wait_for("NubrelRefund").is_whole());
  // Aimed at that one thread; a signal to the process could be taken by any other.
  checked(tgkill(getpid(), reader, SIGUSR1), "tgkill");
  ASSERT_TRUE(eventually([] { return stalled.load(); }));
  desk.gateway.release();
  // The order is the point of the test: the thread stands still, the answer arrives, the time
  // passes, and only then does the thread go on. It finds the deadline over and the answer
  // waiting.
  answered.get_future().wait();
  desk.pass(20s);
  go_on = true;
  EXPECT_EQ(desk.ending(), "transaction ok");
}

TEST(https, an_answer_counts_when_it_is_whole_whatever_becomes_of_the_line) {
  // Without a length the end of the connection ends the body, even if no TLS notice precedes it.
  // With one, or with chunks, the reader must stop by itself, as keep_open leaves the line
  // standing. An answer of 1 << 20 bytes is still taken, one byte more is not.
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
  // One desk for all rows, so a broken connection must not spoil the exchange after it.
  refund_desk desk;
  for (const auto& [reaction, result] : cases) {
    desk.gateway.on("NubrelRefund", reaction);
    const auto start = std::chrono::steady_clock::now();
    EXPECT_EQ(desk.refund(), result) << reaction.name;
    // Real time: an answer that is found only by running into a time limit would be too late.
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
  // Closing with unread input makes the system send a reset. SIGPIPE would by default end the
  // whole process, so getting to the next line is part of the test.
  server.line = owned_descriptor();
  EXPECT_EQ(desk.ending(), "transaction " + no_answer);
}

TEST(https, a_request_that_is_stuck_on_the_way_is_not_delivered_after_its_time_limit) {
  bare_server server;
  refund_desk desk({.port = server.port()});
  // The server's small buffer takes only the beginning. The rest waits in the client's socket,
  // from which an ordinary close would still deliver it after the application was told of the
  // failure.
  ASSERT_EQ(desk.start_refund(refund_called(std::string(10000, 'r'))), "ok");  // The client's socket holds it all.
  ASSERT_TRUE(server.shake_hands());
  desk.pass(20s);
  EXPECT_EQ(desk.ending(), "transaction kolt_communication_failure");
  // Reads whatever did get through until the line ends; it must not add up to a whole request.
  std::string input;
  while (server.stream->read(input)) continue;
  EXPECT_FALSE(gw::http_request(input).is_whole());
}

// Wherever an exchange can hang.
enum class stage { name_lookup, connecting, handshake, waiting };

// Each test runs once per stage. The fixture makes the exchange hang there, waits for a sign that
// it does, and then checks what ends it. pass() moves the desk's clock and does not wait, so
// limits of 30 seconds are tested in far less.
class https_hanging : public ::testing::TestWithParam<stage> {
 protected:
  https_hanging() {
    if (GetParam() == stage::connecting) blocked_.block_connections();
    // The only sign of the connecting stage is this log message, since nothing reaches a server.
    // The flag is atomic because the message may come from another thread.
    ko_logger_set_global_logger(
        [](const ko_log_record* record, void* flag) {
          if (std::string_view(record->message) == "Log: Start connecting...")
            *static_cast<std::atomic<bool>*>(flag) = true;
        },
        &is_connecting_);
  }
  ~https_hanging() override {
    // The desk goes first, while a lookup still hangs, so its end must not depend on the lookup.
    // The logger is removed next, as it points to a member of this object. Only then may the
    // lookup return.
    desk.reset();
    ko_logger_set_global_logger(nullptr, nullptr);
    if (GetParam() == stage::name_lookup) lookups_allowed_to_end.release();
  }

  void open_desk(int32_t timeout) {
    // Any name but "elsewhere.invalid" hangs in the replaced getaddrinfo.
    desk.emplace(nubrel_options{.host = GetParam() == stage::name_lookup ? "gateway.invalid" : "127.0.0.1",
                                .port = GetParam() == stage::connecting ? blocked_.port() : 0,
                                .timeout = timeout});
    if (GetParam() == stage::handshake) desk->gateway.stall_handshakes();
    // Matters only for the waiting stage; in the others no request gets this far.
    desk->gateway.on("NubrelRefund", gw::ignore());
  }

  // Time may be moved only once the exchange is at its stage, or the limit would be tested
  // somewhere else. Taking the semaphore also brings it back to zero for the next test.
  bool wait_until_it_hangs() {
    if (GetParam() == stage::name_lookup) return lookups_begun.try_acquire_for(patience);
    if (GetParam() == stage::connecting) return eventually([&] { return is_connecting_.load(); });
    if (GetParam() == stage::handshake) return desk->gateway.wait_for_connections(1);
    return desk->gateway.wait_for("NubrelRefund").is_whole();
  }

  void expect_an_end_after(std::chrono::seconds limit, const std::string& result) {
    ASSERT_EQ(desk->start_refund(), "ok");
    ASSERT_TRUE(wait_until_it_hangs());
    // Stops five seconds short, at 25 for a limit of 30, where nothing may have ended yet. The
    // short sleep gives an early end the chance to show.
    desk->pass(limit - 5s);
    std::this_thread::sleep_for(50ms);
    EXPECT_THAT(desk->heard(), ::testing::IsEmpty());
    const auto start = std::chrono::steady_clock::now();
    desk->pass(5s);
    EXPECT_EQ(desk->ending(), "transaction " + result);
    // Less than the five seconds just passed, so the end must have followed the desk's clock and
    // not real time.
    EXPECT_LT(std::chrono::steady_clock::now() - start, 4s);
    expect_nothing_more_is_sent();
  }

  void expect_nothing_more_is_sent() {
    EXPECT_TRUE(desk->gateway.wait_for_hangup());
    // A whole request was sent only in the waiting stage, and it must be neither repeated nor
    // followed by a lookup.
    EXPECT_EQ(desk->gateway.transcript(), GetParam() == stage::waiting ? "NubrelRefund" : "");
  }

  std::optional<refund_desk> desk;

 private:
  bare_server blocked_;
  std::atomic<bool> is_connecting_ = false;
};

TEST_P(https_hanging, ends_after_thirty_seconds) {
  // A request timer of 100 seconds leaves the exchange's own limit of 30 to strike first.
  open_desk(100);
  expect_an_end_after(30s, no_answer);
}

TEST_P(https_hanging, ends_with_the_request_timer) {
  // Here the request timer is the shorter one, and the result is a different one.
  open_desk(20);
  expect_an_end_after(20s, "kolt_communication_failure");
}

TEST_P(https_hanging, ends_with_a_dispose) {
  open_desk(100);
  // The synchronous call blocks, so it needs a thread of its own while this one disposes the
  // terminal.
  auto result = std::async(std::launch::async, [&] { return desk->refund(); });
  EXPECT_TRUE(wait_until_it_hangs());
  const auto start = std::chrono::steady_clock::now();
  // Nobody moves the clock here, so only the dispose can end the exchange.
  EXPECT_OK(ko_terminal_dispose(*desk));
  EXPECT_LT(std::chrono::steady_clock::now() - start, 10s);
  EXPECT_EQ(result.get(), "api_connection_lost_terminal");
  expect_nothing_more_is_sent();
}

std::string name_of_stage(const ::testing::TestParamInfo<stage>& row) {
  // Chosen by position, so the names must stay in the order of the values below.
  return std::array{"name_lookup", "connecting", "handshake", "waiting"}[row.index];
}

INSTANTIATE_TEST_SUITE_P(, https_hanging,
                         ::testing::Values(stage::name_lookup, stage::connecting, stage::handshake, stage::waiting),
                         name_of_stage);

TEST(https, the_authorities_are_loaded_once_for_all_who_live) {
  const std::string &file = gw::authority_file(), hidden = file + ".hidden";
  // Stays alive throughout and so keeps the authorities loaded.
  const refund_desk first;
  // With the file out of reach a second loading would fail, and the refund with it.
  std::filesystem::rename(file, hidden);
  EXPECT_EQ(refund_desk().refund(), "ok");
  // The tests that follow need the file again.
  std::filesystem::rename(hidden, file);
}

// In a fresh process, so that the handler runs after the destructors of whatever the first refund has made.
TEST(https, an_exit_handler_can_still_use_a_gateway) {
  // This style starts the program anew for the child, where no earlier test has made any statics.
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  const auto refund_now_and_at_exit = [] {
    // Constructed before the handler is registered, and so destroyed after it has run.
    static const gw::scripted_gateway gateway;
    const auto refund = [] {
      application shop(terminal_object_with([](ko_terminal_settings* settings) { use_nubrel(settings, gateway); }));
      const int32_t result = ko_terminal_transaction2(shop, ko_c_tt_credit, request_with(at_nubrel),
                                                      owned<ko_transaction_response>().out());
      std::fprintf(stderr, "%s;", result_name(result).c_str());
    };
    // The simulator's own statics are made now, and so outlast the handler.
    gw::tls_client(gw::authority_file()).exchange(gateway.port(), "GET / HTTP/1.1\r\n\r\n");
    // Exit runs handlers and destructors in reverse order. Registered before the first refund, the
    // handler comes after the destructors of all statics which that refund creates.
    std::atexit(refund);
    refund();
    std::exit(0);
  };
  // The text is matched against the child's standard error: one "ok;" from the direct call and one
  // from the handler.
  EXPECT_EXIT(refund_now_and_at_exit(), ::testing::ExitedWithCode(0), "^ok;ok;$");
}

TEST(https, an_idle_backend_has_no_thread) {
  // Linux lists each thread of the process as one entry in this directory.
  const auto threads = [] {
    std::set<std::string> all;
    for (const auto& task : std::filesystem::directory_iterator("/proc/self/task")) all.insert(task.path());
    return all;
  };
  const gw::scripted_gateway gateway;
  // Taken after the gateway was made, so that any threads of its own are not blamed on the
  // library.
  const std::set<std::string> before = threads();
  // Only new threads count; one that has ended since does no harm.
  const auto is_idle = [&] { return std::ranges::includes(before, threads()); };
  application shop(terminal_object_with([&](ko_terminal_settings* settings) { use_nubrel(settings, gateway); }));
  EXPECT_TRUE(is_idle());
  ASSERT_OK(ko_terminal_transaction2_async(shop, ko_c_tt_credit, request_with(at_nubrel)));
  EXPECT_EQ(shop.wait_for("transaction"), "transaction ok");
  // The thread may outlive the completed event by a moment, so this is polled.
  EXPECT_TRUE(eventually(is_idle));
}

}  // namespace
}  // namespace kolt::testing
