// Finding the terminal with real broadcasts and the real ports. The test's thread, and so every thread that the library
// starts for it, moves into a network namespace whose only neighbours are two more that the test has made.
#include <arpa/inet.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <poll.h>
#include <sched.h>

#include <fstream>

#include "simulator/line.h"
#include "support/cash_register.h"

namespace kolt::testing {
namespace {

using ::testing::HasSubstr;

constexpr auto patience = scripted_terminal::patience;
constexpr int request_port = 33334, reply_port = 33335, listen_port = 7784;

struct ip_address : sockaddr_in {
  ip_address(const char* ip, int port) : sockaddr_in{AF_INET, htons(port), {inet_addr(ip)}} {}
  sockaddr* get() { return reinterpret_cast<sockaddr*>(this); }
};

owned_descriptor udp_socket(int port) {
  owned_descriptor result(checked(socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0), "socket"));
  const int on = 1;
  for (const int option : {SO_REUSEADDR, SO_BROADCAST}) setsockopt(result.number(), SOL_SOCKET, option, &on, sizeof on);
  checked(bind(result.number(), ip_address("0.0.0.0", port).get(), sizeof(sockaddr_in)), "bind");
  return result;
}

// The namespace of the calling thread, since a network namespace belongs to a thread and not to
// the whole process. The open descriptor keeps it alive and lets setns go back to it.
owned_descriptor present_namespace() {
  return owned_descriptor(checked(open("/proc/thread-self/ns/net", O_RDONLY | O_CLOEXEC), "open"));
}

bool ip(const std::string& arguments) { return std::system(("PATH=$PATH:/usr/sbin ip " + arguments).c_str()) == 0; }

// Looks through the UDP sockets of the calling thread's namespace. The table gives ports as four
// hexadecimal digits after a colon, so 33335 is sought as ":8237 ".
bool reply_port_is_closed() {
  std::ifstream sockets("/proc/thread-self/net/udp");
  for (std::string row; std::getline(sockets, row);) {
    if (row.find(fmt::format(":{:04X} ", reply_port)) != row.npos) return false;
  }
  return true;
}

// Network n has the cash register at 10.n.0.1, and this, the terminals' side, at 10.n.0.2.
class network {
 public:
  bool create(int n) {
    const owned_descriptor cash_register = present_namespace();
    checked(unshare(CLONE_NEWNET), "unshare");
    const auto raise = [&](const std::string& name, int host) {
      return ip(fmt::format("address add 10.{}.0.{}/24 dev {}", n, host, name)) && ip("link set up dev " + name);
    };
    const bool made = ip(fmt::format("link add name shop type veth peer name net{} netns /proc/{}/fd/{}", n, getpid(),
                                     cash_register.number())) &&
                      raise("shop", 2) && ip("route add default dev shop");
    // A socket stays in the namespace where it was made, so this one is opened before the thread
    // goes back. From then on it keeps this side of the network in existence.
    socket_ = udp_socket(request_port);
    checked(setns(cash_register.number(), CLONE_NEWNET), "setns");
    return made && raise(fmt::format("net{}", n), 1);
  }

  // The next one, as "<address>:<port> <text>".
  std::string request(std::chrono::milliseconds time = patience) {
    // Gives "nothing" when no datagram comes in time; 0s looks without waiting. One byte of the
    // buffer is kept back so that the text ends with a zero.
    pollfd watched{socket_.number(), POLLIN};
    if (poll(&watched, 1, static_cast<int>(time.count())) != 1) return "nothing";
    char text[500] = {};
    ip_address from("0.0.0.0", 0);
    socklen_t size = sizeof from;
    recvfrom(socket_.number(), text, sizeof text - 1, 0, from.get(), &size);
    return fmt::format("{}:{} {}", inet_ntoa(from.sin_addr), ntohs(from.sin_port), text);
  }

  void forget_requests() {
    while (request(0s) != "nothing") continue;
  }

  // The scripted terminal is on the cash register's loopback.
  void answer(const char* to, const char* id, const scripted_terminal& terminal) {
    const auto text =
        fmt::format("Zarml\r\nTerminalInfo\r\nTID: {}\r\nIP: 127.0.0.1\r\nPort: {}\r\n", id, terminal.port());
    checked(
        sendto(socket_.number(), text.data(), text.size(), 0, ip_address(to, reply_port).get(), sizeof(sockaddr_in)),
        "sendto");
  }

 private:
  owned_descriptor socket_;
};

// The change keeps the pointers and not the text, so id and from must live until it has been
// applied, as string literals do.
settings_change searching(const char* id, const char* from = "", bool listen = false) {
  return [=](ko_terminal_settings* settings) {
    EXPECT_OK(ko_terminal_settings_set_connection_mode(settings, ko_c_cm_broadcast));
    EXPECT_OK(ko_terminal_settings_set_terminal_id(settings, string_of(id)));
    EXPECT_OK(ko_terminal_settings_set_connection_ip_string(settings, string_of(from)));
    EXPECT_OK(ko_terminal_settings_set_connection_listen(settings, listen ? ko_c_bool_true : ko_c_bool_false));
  };
}

// A cash register whose search stays in the publish function, just before its first broadcast, until it is let go.
class held_search {
 public:
  explicit held_search(const settings_change& settings) : application(settings) {
    EXPECT_OK(ko_terminal_set_custom_logger(application, publish, this));
    // On a thread of its own, since the call may have to wait for the logger too.
    connecting_ = std::jthread([this] { EXPECT_OK(ko_terminal_connect_async(application)); });
    EXPECT_TRUE(eventually([&] { return arrived_.load(); }));
  }
  // The release has to come first: connecting_ is declared last, so it is the first member to go,
  // and it joins a thread that may still be waiting in publish.
  ~held_search() { let_go(); }

  // May be called twice. held_ stays false, so later broadcasts of the same search pass through
  // publish without a stop.
  void let_go() {
    held_ = false;
    held_.notify_all();
  }

 private:
  static void publish(const ko_log_record* record, void* context) {
    if (std::string_view(record->message) != "Send broadcast terminal request") return;
    auto& self = *static_cast<held_search*>(context);
    self.arrived_ = true;
    self.held_.wait(true);
  }

  // Declared before the application, so that they still exist if it publishes a record while it is
  // being destroyed.
  std::atomic<bool> arrived_ = false, held_ = true;

 public:
  cash_register application;

 private:
  std::jthread connecting_;
};

// Moves the test's thread into a new namespace and takes it home afterwards. That has to happen
// before a test makes its library objects, because a new thread starts in the namespace of its
// creator.
class discovery : public ::testing::Test {
 protected:
  void SetUp() override {
    // Entering the present one shows that there is a way back.
    if (setns(home_.number(), CLONE_NEWNET) != 0 || unshare(CLONE_NEWNET) != 0) {
      GTEST_SKIP() << "Network namespaces are not permitted here: " << strerror(errno);
    }
    // Tells TearDown, which runs after a skip too, that there is a way back to take.
    away_ = true;
    ASSERT_TRUE(ip("link set up dev lo"));
    if (!first.create(1) || !second.create(2)) GTEST_SKIP() << "Veth devices cannot be made here.";
  }
  void TearDown() override {
    if (!away_) return;
    // The objects of the test body are gone by now. The port is checked before the return home,
    // since the table lists the sockets of the present namespace.
    EXPECT_TRUE(eventually(reply_port_is_closed));
    checked(setns(home_.number(), CLONE_NEWNET), "setns");
  }

  network first, second;

 private:
  const owned_descriptor home_ = present_namespace();
  bool away_ = false;
};

TEST_F(discovery, asks_and_announces_on_every_network_or_on_the_one_that_is_set) {
  for (const bool has_default_route : {false, true}) {
    if (has_default_route) {
      ASSERT_TRUE(ip("route add default via 10.1.0.2"));
    }
    for (const bool listen : {false, true}) {
      for (const char* from : {"", "10.2.0.1"}) {
        SCOPED_TRACE(fmt::format("route {}, listen {}, from '{}'", has_default_route, listen, from));
        // The port in front is the sender's: requests leave from the port at which the answers
        // arrive.
        const std::string text =
            std::string(":33335 Zarml\r\nTerminalRequest\r\nTID: 25\r\n") +
            (listen ? "IP: \r\nPort: 7784\r\nSSL: Off\r\nConnect: true\r\n" : "Connect: false\r\n");
        cash_register application(searching("25", from, listen));
        ASSERT_OK(ko_terminal_connect_async(application));
        ASSERT_EQ(second.request(), "10.2.0.1" + text);
        ASSERT_EQ(first.request(*from ? 0s : patience), *from ? "nothing" : "10.1.0.1" + text);
      }
    }
  }
}

TEST_F(discovery, fails_when_no_network_is_up) {
  ASSERT_TRUE(ip("link set down dev net1") && ip("link set down dev net2"));
  cash_register application(searching("25"));
  ASSERT_OK(ko_terminal_connect_async(application));
  EXPECT_EQ(application.wait_for("connect"), "connect api_connect_fail_terminal");
}

TEST_F(discovery, every_search_hears_every_answer_while_another_is_held_up) {
  const char* const addresses[] = {"", "10.1.0.1", "10.2.0.1"};
  for (const char* from : {"", "10.1.0.1"}) {
    for (const char* other_from : addresses) {
      for (const char* to : {"10.1.0.1", "10.1.0.255", "255.255.255.255"}) {
        SCOPED_TRACE(fmt::format("from '{}', the other from '{}', answers to {}", from, other_from, to));
        cash_register application(searching("25", from));
        ASSERT_OK(ko_terminal_connect_async(application));
        ASSERT_THAT(first.request(), HasSubstr("TID: 25"));
        held_search other(searching("26", other_from));

        // Each is given once. By the time that the second is heard, the first has been read for the other.
        first.answer(to, "26", other.application.terminal);
        first.answer(to, "25", application.terminal);
        ASSERT_EQ(application.wait_for("connect"), "connect ok");
        other.let_go();
        ASSERT_EQ(other.application.wait_for("connect"), "connect ok");
        // The other search may have broadcast after it was let go. A request left here would be
        // read in the next case, which expects TID 25.
        first.forget_requests();
        EXPECT_EQ(application.terminal.connections(), 1);
        EXPECT_EQ(other.application.terminal.connections(), 1);
      }
    }
  }
}

TEST_F(discovery, neither_an_announcement_nor_another_process_takes_the_answer) {
  cash_register application(searching("25", "10.1.0.1")), announcing(searching("26", "10.1.0.1", true));
  for (cash_register* one : {&application, &announcing}) {
    ASSERT_OK(ko_terminal_connect_async(*one));
    ASSERT_THAT(first.request(), HasSubstr("TerminalRequest"));
  }
  // Shares the port on all addresses. A datagram to a single address is given to one socket, so
  // the search connects only if neither this socket nor the announcing object gets the answer.
  const owned_descriptor of_another_process = udp_socket(reply_port);
  first.answer("10.1.0.1", "25", application.terminal);
  EXPECT_EQ(application.wait_for("connect"), "connect ok");
}

TEST_F(discovery, listens_again_at_once) {
  std::atomic<bool> from_the_callback = false;  // Outlasts the application, which hears the line end as the test does.
  cash_register application(searching("25", "10.1.0.1", true));
  application.on_event = [&](const std::string& event) {
    if (!event.starts_with("disconnected") || !from_the_callback) return;
    EXPECT_OK(ko_terminal_connect_async(application));
  };
  ASSERT_OK(ko_terminal_connect_async(application));
  for (int round = 0; round < 300; ++round) {
    ASSERT_THAT(first.request(), HasSubstr("Connect: true")) << round;
    // Set before the call, since the event may come during it. Of every three rounds the first
    // disconnects and connects again from the callback, the second cancels and the third
    // disconnects; in these two the test itself connects again.
    from_the_callback = round % 3 == 0;
    ASSERT_OK(round % 3 == 1 ? ko_terminal_cancel(application) : ko_terminal_disconnect(application));
    if (!from_the_callback) {
      ASSERT_OK(ko_terminal_connect_async(application));
    }
  }
  ASSERT_THAT(first.request(), HasSubstr("Connect: true"));
  // Otherwise the end of the line would start yet another search while the test is being cleaned
  // up.
  from_the_callback = false;
  const owned_descriptor line(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0));
  ASSERT_EQ(connect(line.number(), ip_address("127.0.0.1", listen_port).get(), sizeof(sockaddr_in)), 0);
  EXPECT_EQ(application.wait_for("connect ok"), "connect ok");
}

TEST_F(discovery, a_new_terminal_object_listens_at_once_after_a_dispose_from_a_callback) {
  for (int round = 0; round < 100; ++round) {
    cash_register old(searching("25", "10.1.0.1", true)), next(searching("26", "10.2.0.1", true)), bystander;
    bystander.on_event = [&](const std::string& event) {
      if (event != "connect ok") return;
      // Both objects announce port 7784, so next can listen only if the dispose has freed the port
      // by the time it returns, although it runs in a callback of a third object.
      EXPECT_OK(ko_terminal_dispose(old));
      EXPECT_OK(ko_terminal_connect_async(next));
    };
    ASSERT_OK(ko_terminal_connect_async(old));
    ASSERT_THAT(first.request(), HasSubstr("TID: 25"));
    ASSERT_OK(ko_terminal_connect(bystander));
    ASSERT_THAT(second.request(), HasSubstr("TID: 26")) << round;
  }
}

}  // namespace
}  // namespace kolt::testing
