/*
 * Tests the library's connection endpoint and its frame reader against plain loopback sockets. The
 * fixture runs an endpoint on a thread of its own, whose callbacks are put as strings into a
 * queue, while the test's thread plays the terminal and takes them out in order. The queue must be
 * empty at the end, so an unexpected callback fails a test just as a missing one does. Long time
 * limits are passed by skipping the library's clock.
 */
#include <arpa/inet.h>
#include <gmock/gmock.h>
#include <poll.h>

#include <condition_variable>
#include <deque>
#include <future>
#include <thread>

#include "platform/socket.h"
#include "support/api.h"
#include "zarml/transport/endpoint.h"
#include "zarml/transport/frame.h"

namespace kolt::testing {
namespace {

using namespace std::literals;
using ::testing::ElementsAre;
using ::testing::IsEmpty;

constexpr auto patience = 20s;

// The terminal's side, in plain system calls.
class peer {
 public:
  // Bound to a free loopback port. Until it listens it refuses connections, and the library may listen there instead.
  explicit peer(int type = SOCK_STREAM) : socket_(socket(AF_INET, type | SOCK_CLOEXEC, 0)) {
    const int on = 1;
    sockaddr_in address = loopback(0);
    socklen_t size = sizeof address;
    EXPECT_EQ(bind(socket_.number(), reinterpret_cast<sockaddr*>(&address), size), 0);
    // Set only after the bind, so that the kernel picks the port without regard to it. It then
    // lets another socket with the same option bind this port for as long as this one does not
    // listen.
    setsockopt(socket_.number(), SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
    getsockname(socket_.number(), reinterpret_cast<sockaddr*>(&address), &size);
    port_ = ntohs(address.sin_port);
  }

  int port() const { return port_; }
  void listen(int backlog = 1) { EXPECT_EQ(::listen(socket_.number(), backlog), 0); }
  void accept() { socket_ = descriptor(readable(patience) ? ::accept(socket_.number(), nullptr, nullptr) : -1); }
  bool connect(int port) { return connect(loopback(port)); }
  void close() { socket_ = {}; }

  void write(std::string_view bytes) { send(socket_.number(), bytes.data(), bytes.size(), MSG_NOSIGNAL); }
  // Fewer bytes when the line ends first.
  std::string read(size_t count) {
    std::string bytes(count, '\0');
    EXPECT_TRUE(readable(patience));
    // An error gives -1, which counts as nothing read. A line that was reset thus reads as empty,
    // like one that was closed.
    bytes.resize(std::max<ssize_t>(recv(socket_.number(), bytes.data(), count, MSG_WAITALL), 0));
    return bytes;
  }
  // Whatever is written afterwards goes to its sender.
  std::string read_datagram() {
    std::string text(500, '\0');
    sockaddr_in sender{};
    socklen_t size = sizeof sender;
    if (!readable(patience)) return "nothing";
    text.resize(recvfrom(socket_.number(), text.data(), text.size(), 0, reinterpret_cast<sockaddr*>(&sender), &size));
    connect(sender);
    return text;
  }
  bool readable(std::chrono::milliseconds time = {}) {
    pollfd watched{socket_.number(), POLLIN};
    return poll(&watched, 1, static_cast<int>(time.count())) == 1;
  }

 private:
  static sockaddr_in loopback(int port) { return {AF_INET, htons(port), {htonl(INADDR_LOOPBACK)}}; }
  bool connect(const sockaddr_in& to) {
    return ::connect(socket_.number(), reinterpret_cast<const sockaddr*>(&to), sizeof to) == 0;
  }

  descriptor socket_;
  int port_ = 0;
};

// An endpoint with its socket thread.
struct served_endpoint : comm_endpoint {
  // The log is declared before the reader, since the thread uses it at once. On destruction stop
  // makes run return, the reader joins, and the log goes last.
  served_endpoint(const comm_address& address, comm_callbacks callbacks)
      : comm_endpoint(address), reader([this, callbacks] { run(log, callbacks); }) {}
  ~served_endpoint() { stop(); }

  logger log;
  std::jthread reader;
};

class transport : public ::testing::Test {
 protected:
  void SetUp() override { clock::skip({}); }  // A wait that began before the first skip would not notice it.
  void TearDown() override {
    // Joins the socket thread, so that no callback can come after the look at the queue, or use
    // the members declared after the endpoint once they are gone.
    endpoint.reset();
    EXPECT_THAT(calls_, IsEmpty());
  }

  comm_address fixed(std::string host = "127.0.0.1") { return {ko_c_cm_fixed_ip, "", host, terminal.port()}; }
  // The library is to listen on the port of terminal, which works while that peer does not listen
  // itself, and it sends its requests to network instead of a real broadcast address.
  comm_address by_broadcast(bool listen) {
    return {ko_c_cm_broadcast, "25",        "127.0.0.1",    0, listen, "127.0.0.1",
            terminal.port(),   "127.0.0.1", network.port(), 0};
  }

  void start(const comm_address& address) {
    const auto noting = [this](const char* call) { return [this, call] { note(call); }; };
    // The new endpoint is already running when the assignment destroys the old one. during_message
    // is called on the socket thread before the frame is noted, so a test sets it before the
    // start.
    endpoint = std::make_unique<served_endpoint>(
        address,
        comm_callbacks{noting("connected"), noting("failed"), noting("disconnected"), [this](std::string_view frame) {
                         during_message();
                         note(frame);
                       }});
  }
  void connect() {
    terminal.listen();
    start(fixed());
    terminal.accept();
    ASSERT_EQ(next_call(), "connected");
  }
  std::string next_call() {
    std::unique_lock lock(mutex_);
    if (!called_.wait_for(lock, patience, [&] { return !calls_.empty(); })) return "nothing";
    const std::string call = calls_.front();
    calls_.pop_front();
    return call;
  }
  int32_t send(std::string_view xml) {
    return attempt([&] { endpoint->send_message(xml); });
  }

  log_capture log;
  peer terminal, network{SOCK_DGRAM};
  std::function<void()> during_message = [] {};
  std::unique_ptr<served_endpoint> endpoint;

 private:
  void note(std::string_view call) {
    const std::lock_guard lock(mutex_);
    calls_.emplace_back(call);
    called_.notify_all();
  }

  std::mutex mutex_;
  std::condition_variable called_;
  std::deque<std::string> calls_;
};

TEST(frames, are_found_however_the_stream_is_cut) {
  const std::string longest(65535, 'Z');
  // In order: noise, a marker with a wrong byte after it, a frame of length 4, one of length 1,
  // three stray zeros, the longest frame that two length bytes allow, and one that lacks its last
  // byte and so is not given.
  const std::string stream =
      "ZarZarml\1Zarml\2\0\4\1abcZarml\2\0\1\7\0\0\0Zarml\2\xff\xff"s + longest + "Zarml\2\0\2\1"s;
  for (const size_t step : {size_t{1}, size_t{7}, size_t{4096}, stream.size()}) {
    frame_reader reader;
    std::vector<std::string> frames;
    for (size_t at = 0; at < stream.size(); at += step) {
      std::string_view input = std::string_view(stream).substr(at, step);
      while (auto frame = reader.read(input)) frames.push_back(*frame);
    }
    EXPECT_THAT(frames, ElementsAre("\1abc", "\7", longest)) << step;
  }
}

TEST_F(transport, carries_frames_both_ways) {
  connect();
  const std::string longest(32767, 'x');
  EXPECT_REFUSED(send(longest + 'x'));
  EXPECT_OK(send("abc"));
  EXPECT_OK(send(longest));
  EXPECT_EQ(terminal.read(12), "Zarml\2\0\4\1abc"s);
  // The length includes the byte 1 before the text: 32767 + 1 is 32768, or 80 00 in hexadecimal.
  // Five letters, the 2, two bytes of length and that 1 make the 9 bytes in front.
  EXPECT_EQ(terminal.read(9 + longest.size()), "Zarml\2\x80\0\1"s + longest);

  // Cut after 10 bytes, the third frame has just one letter of its text and must not be given.
  terminal.write(make_frame(longest) + make_frame("last") + make_frame("torn").substr(0, 10));
  terminal.close();
  EXPECT_EQ(next_call(), '\1' + longest);
  EXPECT_EQ(next_call(), "\1last");
  EXPECT_EQ(next_call(), "disconnected");
  EXPECT_THAT(log.take(), Contains(::testing::Field(&log_capture::record::message, "Failed to read from terminal")));
  EXPECT_REFUSED(send("and no SIGPIPE"));
}

TEST_F(transport, a_frame_of_length_0_ends_the_connection) {
  connect();
  terminal.write("Zarml\2\0\0"s + make_frame("unread"));
  EXPECT_EQ(next_call(), "disconnected");
  EXPECT_EQ(terminal.read(1), "");
}

TEST_F(transport, a_failing_callback_ends_the_connection) {
  during_message = [] { throw std::bad_alloc(); };
  connect();
  terminal.write(make_frame("one") + make_frame("two"));
  EXPECT_EQ(next_call(), "disconnected");
  EXPECT_EQ(terminal.read(1), "");
}

TEST_F(transport, finds_hosts_by_name) {
  terminal.listen(5);
  for (const char* host : {"localhost", "127.1"}) {  // The second takes the resolver, but no name server.
    start(fixed(host));
    EXPECT_EQ(next_call(), "connected") << host;
  }
}

TEST_F(transport, reports_a_connection_that_cannot_be_made) {
  terminal.listen();
  const peer deaf;
  // A port that is 65536 too high would, if cut to 16 bits, be the one at which terminal does
  // listen, and the connection would succeed.
  const comm_address cases[] = {
      {ko_c_cm_fixed_ip, "", "127.0.0.1", deaf.port()},
      {ko_c_cm_fixed_ip, "", "127.0.0.1", terminal.port() + 65536},
      {ko_c_cm_fixed_ip, "", "", terminal.port()},
      {2, "", "127.0.0.1", terminal.port()},
      {ko_c_cm_fixed_ip, "", "", 0, true, "127.0.0.1", terminal.port()},  // Taken.
  };
  for (const comm_address& address : cases) {
    start(address);
    EXPECT_EQ(next_call(), "failed") << &address - cases;
    EXPECT_REFUSED(send("no line"));
  }
}

TEST_F(transport, stop_ends_the_line_without_a_callback) {
  connect();
  endpoint->stop();
  EXPECT_EQ(terminal.read(1), "");
  EXPECT_REFUSED(send("late"));
}

TEST_F(transport, stops_at_once_while_connecting_asking_or_listening) {
  peer first;
  terminal.listen(0);
  ASSERT_TRUE(first.connect(terminal.port()));  // Fills the backlog, so that the next connect hangs.
  ASSERT_TRUE(terminal.readable(patience));
  comm_address listening = by_broadcast(true);
  listening.listen_port = 0;
  for (comm_address address : {fixed(), by_broadcast(false), listening}) {
    peer listener(SOCK_DGRAM);
    address.broadcast_port = listener.port();
    start(address);
    // The request shows that the thread has got as far as asking or listening before it is
    // stopped.
    if (address.connection_mode == ko_c_cm_broadcast) listener.read_datagram();
    const auto before = std::chrono::steady_clock::now();
    endpoint.reset();
    EXPECT_LT(std::chrono::steady_clock::now() - before, 3s);
  }
}

TEST_F(transport, stop_frees_the_listening_port_of_a_thread_that_is_held_up) {
  comm_endpoint line(by_broadcast(true));
  bool port_is_free = false;
  // Called by the logger from inside run, on the same thread. That thread cannot free the port
  // while it is here, so stop has to do it, or the attempt to listen fails.
  std::function<void()> before_the_announcement = [&] {
    line.stop();
    port_is_free = attempt([&] { listen_on({INADDR_LOOPBACK, static_cast<uint16_t>(terminal.port())}); }) == ko_c_rc_ok;
  };
  logger own;
  own.set_publisher([](const ko_log_record*, void* call) { (*static_cast<std::function<void()>*>(call))(); },
                    &before_the_announcement);
  line.run(own, {});
  EXPECT_TRUE(port_is_free);
}

TEST_F(transport, a_thread_that_starts_after_the_stop_does_not_listen) {
  comm_endpoint line(by_broadcast(true));
  line.stop();
  line.run(g_logger, {});
  EXPECT_FALSE(network.readable()) << "It has announced its port.";
}

TEST_F(transport, may_be_stopped_by_its_own_callback) {
  terminal.listen();
  comm_endpoint line(fixed());
  int messages = 0;
  const auto never = [] { ADD_FAILURE(); };
  // Called from inside run, on the test's thread. Both frames are written before run goes on to
  // read, so the second may already be there when the first message calls stop, and still must not
  // be given.
  const auto greet = [&] {
    terminal.accept();
    terminal.write(make_frame("one") + make_frame("two"));
  };
  line.run(g_logger, {greet, never, never, [&](std::string_view) {
                        line.stop();
                        ++messages;
                      }});
  EXPECT_EQ(messages, 1);
  EXPECT_EQ(terminal.read(1), "");
}

TEST_F(transport, completes_frames_for_a_slow_reader) {
  connect();
  const std::string xml(30011, 'x');
  // 400 frames of 30020 bytes are about 12 MB, so the sending has to wait for the reads and needs
  // a thread of its own.
  constexpr int count = 400;  // More than the system buffers.
  auto sending = std::async(std::launch::async, [&] {
    for (int i = 0; i < count; ++i) ASSERT_OK(send(xml));
  });
  for (int i = 0; i < count; ++i) ASSERT_EQ(terminal.read(9 + xml.size()), make_frame(xml));
}

TEST_F(transport, gives_up_on_a_terminal_that_does_not_read) {
  connect();
  // The sender fills the buffers and then waits. The test cannot see when that is, so it skips the
  // limit again and again until a send fails.
  auto sending = std::async(std::launch::async, [&] {
    const std::string xml(30011, 'x');
    while (send(xml) == ko_c_rc_ok) continue;
  });
  while (sending.wait_for(1ms) != std::future_status::ready) clock::skip(comm_endpoint::send_limit);
  EXPECT_EQ(next_call(), "disconnected");
}

TEST_F(transport, discovery_takes_only_a_sound_reply_of_its_own_terminal) {
  peer stranger;
  stranger.listen();
  terminal.listen();
  start(by_broadcast(false));
  EXPECT_EQ(network.read_datagram(), "Zarml\r\nTerminalRequest\r\nTID: 25\r\nConnect: false\r\n");
  for (const char* reply : {
           "TerminalInfo\r\nIP: 127.0.0.1\r\nPort: {0}\r\nTID: 251\r\n",
           "TerminalInfo\r\nIP: 127.0.0.1\r\nPort: {0}\r\n",
           "TerminalInfo\r\nTID: 25\r\nIP: 127.0.0.1\r\n",
           "TerminalInfo\r\nTID: 25\r\nPort: {0}\r\n",
           "TerminalInfo\r\nTID: 25\r\nIP: 127.0.0.1\r\nPort: {0}x\r\n",
           "TerminalInfo\r\nTID: 25\r\nIP: 127.0.0.1\r\nPort: {1}\r\n",
           "TerminalInfo\r\nTID: 25\r\nIP: 127.0.0.1\r\nPort: {0}",
           "TerminalInfo\r\nTID: 25\r\nIP: 127.0.0.1\r\nPort: {0}\r\nnoise\r\nSSL: Off\r\n",
           "TerminalRequest\r\nTID: 25\r\nIP: 127.0.0.1\r\nPort: {0}\r\n",
       }) {
    // A reply that is wrongly taken leads to stranger. Its port plus 65536 is the same port when
    // cut to 16 bits, and the TID 251 begins with 25.
    network.write("Zarml\r\n" + fmt::format(fmt::runtime(reply), stranger.port(), stranger.port() + 65536));
  }
  // Sent last, so that the connection to terminal shows that the replies before it did not end the
  // search. The line of over 300 characters must not keep this one from being understood.
  network.write(fmt::format("Zarml\r\nTerminalInfo\r\nModel: {:300}\r\nTID: 25\r\nIP: 127.0.0.1\r\nPort: {}\r\n", "A",
                            terminal.port()));
  EXPECT_EQ(next_call(), "connected");
  EXPECT_TRUE(terminal.readable(patience));
  EXPECT_FALSE(stranger.readable());
}

TEST_F(transport, broadcasts_every_5_seconds_and_gives_up_after_30) {
  for (const bool listen : {false, true}) {
    // read_datagram has tied the old socket to the first endpoint's address, and it would hear no
    // other. The new one must exist before by_broadcast reads its port.
    network = peer(SOCK_DGRAM);
    start(by_broadcast(listen));
    // The requests come at 0, 5, 10, 15, 20 and 25 seconds of the library's clock; the sixth skip
    // reaches 30 and ends the search.
    for (int i = 0; i < 6; ++i) {
      ASSERT_THAT(network.read_datagram(), ::testing::StartsWith("Zarml")) << i;
      clock::skip(5s);
    }
    EXPECT_EQ(next_call(), "failed");
    EXPECT_FALSE(network.readable());
  }
}

TEST_F(transport, announces_itself_and_accepts_one_terminal) {
  start(by_broadcast(true));
  EXPECT_EQ(
      network.read_datagram(),
      fmt::format("Zarml\r\nTerminalRequest\r\nTID: 25\r\nIP: 127.0.0.1\r\nPort: {}\r\nSSL: Off\r\nConnect: true\r\n",
                  terminal.port()));
  peer caller;
  ASSERT_TRUE(caller.connect(terminal.port()));
  EXPECT_EQ(next_call(), "connected");
  EXPECT_FALSE(peer().connect(terminal.port()));
  caller.write(make_frame("hello"));
  EXPECT_EQ(next_call(), "\1hello");
  // caller is closed at the end of this body, before TearDown. Without the stop the endpoint could
  // still report "disconnected", which would be left in the queue.
  endpoint->stop();
}

}  // namespace
}  // namespace kolt::testing
