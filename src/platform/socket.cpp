/*
 * Wraps the system's IPv4 socket calls in descriptors that close themselves and turns most
 * failures into exceptions through succeeded(). Waits that a stop event can end go through one
 * poll loop, which watches the event's eventfd next to the socket. Connecting leads from a host
 * text to a list of addresses and from there to one non-blocking attempt after another, under a
 * shared deadline. UDP sockets hang on one epoll descriptor, so that a thread can wait for all of
 * them at once.
 */
#include "platform/socket.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/ioctl.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <climits>
#include <cstring>
#include <memory>
#include <thread>
#include <vector>

#include "core/failure.h"

namespace kolt {
namespace {

// Hands the result back, so that a call can be checked in the middle of an expression. Zero
// passes: for poll and epoll_wait it means that nothing was ready.
template <class Result>
Result succeeded(Result result, ko_trace_point at = here()) {
  if (result < 0) fail(ko_c_rc_system_error, at);
  return result;
}

// Reads errno, so ask before any other call can change it.
bool worth_another_try() { return errno == EAGAIN || errno == EINTR; }

// An address as system calls take it.
class system_address {
 public:
  static constexpr socklen_t size = sizeof(sockaddr_in);

  // The system wants both numbers in network order: port 8080, which is 0x1F90, is stored as the
  // bytes 1F 90.
  explicit system_address(const socket_address& address) : value_{AF_INET, htons(address.port), {htonl(address.ip)}} {}
  operator const sockaddr*() const { return reinterpret_cast<const sockaddr*>(&value_); }

 private:
  sockaddr_in value_;
};

void enable(const descriptor& socket, int level, int option) {
  const int on = 1;
  succeeded(setsockopt(socket.number(), level, option, &on, sizeof on));
}

descriptor open_socket(int type) {
  return descriptor(succeeded(socket(AF_INET, type | SOCK_CLOEXEC | SOCK_NONBLOCK, 0)));
}

// SO_REUSEADDR counts only if it is set before bind. Without it, connections of an earlier
// listener that linger in TIME_WAIT would block the port.
descriptor open_bound_socket(int type, const socket_address& address) {
  descriptor socket = open_socket(type);
  enable(socket, SOL_SOCKET, SO_REUSEADDR);
  succeeded(bind(socket.number(), system_address(address), system_address::size));
  return socket;
}

// An error or a hang-up counts as ready: the call that follows finds out.
bool wait_until_ready(const descriptor& subject, short events, clock::time_point deadline, const event* stop,
                      const descriptor& other = {}) {
  // poll passes over negative numbers and clears their revents, so a missing stop event and the
  // default `other` take no part.
  pollfd watched[] = {
      {subject.number(), events}, {stop ? stop->readable().number() : -1, POLLIN}, {other.number(), events}};
  while (clock::now() < deadline) {
    // Rounded up, because 0.4 ms cut down to 0 would make the loop spin until the deadline. A wait
    // beyond INT_MAX milliseconds, about 24 days, is served in several rounds.
    const int64_t time = std::chrono::ceil<std::chrono::milliseconds>(clock::time_to_wait(deadline)).count();
    const int ready = poll(watched, std::size(watched), static_cast<int>(std::min<int64_t>(time, INT_MAX)));
    if (ready < 0 && worth_another_try()) continue;
    if (succeeded(ready) == 0) continue;
    // Looked at first, so that a stop wins over a socket that is ready at the same moment.
    if (watched[1].revents) throw stopped();
    return true;
  }
  return false;
}

// The system's resolver cannot be interrupted and may take many seconds. It runs on the one thread of the library that
// nobody joins, which shares nothing but its answer.
std::vector<socket_address> look_up(const std::string& host, uint16_t port, const event& stop,
                                    clock::time_point deadline) {
  // Owned jointly by the caller and the resolver's thread, and freed by whichever lets go last.
  // The caller may leave by a stop or the deadline while getaddrinfo is still running.
  struct answer {
    ~answer() {
      if (found) freeaddrinfo(found);
    }
    event given;
    std::atomic<addrinfo*> found = nullptr;
  };
  const auto shared = std::make_shared<answer>();
  std::thread([shared, host] {
    const addrinfo wanted{.ai_family = AF_INET, .ai_socktype = SOCK_STREAM};
    // Asking for SOCK_STREAM keeps an address from being listed once for each socket type. The
    // list is stored before the event is raised, so a caller woken by the event finds it.
    if (addrinfo* found = nullptr; getaddrinfo(host.c_str(), nullptr, &wanted, &found) == 0) shared->found = found;
    shared->given.raise();
  }).detach();
  // The result can be ignored: if the deadline comes before an answer, `found` is still null, as
  // after a failed look-up, and the check for an empty list refuses both.
  wait_until_readable(shared->given.readable(), deadline, stop);
  std::vector<socket_address> addresses;
  for (const addrinfo* one = shared->found; one; one = one->ai_next) {
    addresses.push_back({ntohl(reinterpret_cast<const sockaddr_in*>(one->ai_addr)->sin_addr.s_addr), port});
  }
  require(!addresses.empty());
  return addresses;
}

// At least one.
std::vector<socket_address> addresses_of(const std::string& host, int32_t port, const event& stop,
                                         clock::time_point deadline) {
  // Must come before the casts to 16 bits, which would turn 65536 into port 0.
  require(port >= 0 && port <= UINT16_MAX);
  in_addr ip{};
  // Only four dotted numbers pass here. Any other text but "localhost" costs a thread and a
  // look-up.
  if (inet_pton(AF_INET, host == "localhost" ? "127.0.0.1" : host.c_str(), &ip) != 1) {
    return look_up(host, static_cast<uint16_t>(port), stop, deadline);
  }
  return {{ntohl(ip.s_addr), static_cast<uint16_t>(port)}};
}

descriptor connect_in_turn(std::span<const socket_address> addresses, const event& stop, clock::time_point deadline) {
  for (const socket_address& address : addresses) {
    descriptor line = open_socket(SOCK_STREAM);
    enable(line, IPPROTO_TCP, TCP_NODELAY);
    // The socket does not block, so connect normally reports EINPROGRESS, and SO_ERROR has the
    // outcome once the socket is writable. If the deadline comes first, `error` keeps EINPROGRESS
    // and the socket is dropped. Later addresses are then still tried, but without any time to
    // wait.
    int error = connect(line.number(), system_address(address), system_address::size) == 0 ? 0 : errno;
    if (error == EINPROGRESS && wait_until_ready(line, POLLOUT, deadline, &stop)) {
      socklen_t size = sizeof error;
      succeeded(getsockopt(line.number(), SOL_SOCKET, SO_ERROR, &error, &size));
    }
    if (error != 0) continue;
    succeeded(fcntl(line.number(), F_SETFL, 0));  // Blocking from here on, so that receive is one system call.
    return line;
  }
  fail(ko_c_rc_api_connect_fail_terminal);
}

// A broadcast leaves by the interface that has its source address, and then needs no route.
bool send_from(in_addr source, const descriptor& socket, std::string_view text, const socket_address& target) {
  const in_pktinfo origin{.ipi_spec_dst = source};
  const system_address to(target);
  iovec content{const_cast<char*>(text.data()), text.size()};
  // Aligned because a cmsghdr is written straight into it. CMSG_SPACE includes the padding after
  // the data, while cmsg_len takes CMSG_LEN, which leaves that out.
  alignas(cmsghdr) char control[CMSG_SPACE(sizeof origin)] = {};
  const msghdr message{.msg_name = const_cast<sockaddr*>(static_cast<const sockaddr*>(to)),
                       .msg_namelen = system_address::size,
                       .msg_iov = &content,
                       .msg_iovlen = 1,
                       .msg_control = control,
                       .msg_controllen = sizeof control};
  cmsghdr* option = CMSG_FIRSTHDR(&message);
  *option = {.cmsg_len = CMSG_LEN(sizeof origin), .cmsg_level = IPPROTO_IP, .cmsg_type = IP_PKTINFO};
  std::memcpy(CMSG_DATA(option), &origin, sizeof origin);
  return sendmsg(socket.number(), &message, 0) >= 0;
}

}  // namespace

descriptor::~descriptor() {
  if (*this) close(number_);
}

// Non-blocking, so that raise() can never hang on a full counter.
event::event() : descriptor_(succeeded(eventfd(0, EFD_CLOEXEC | EFD_NONBLOCK))) {}

// The flag is set first, so a thread that the descriptor wakes already sees is_raised(). Nothing
// here reads the eventfd, which therefore stays readable for every waiter, present or later.
void event::raise() const noexcept {
  raised_ = true;
  eventfd_write(descriptor_.number(), 1);
}

bool event::wait_until(clock::time_point deadline) const {
  return wait_until_ready(descriptor_, POLLIN, deadline, nullptr);
}

bool wait_until_readable(const descriptor& source, clock::time_point deadline, const event& stop) {
  return wait_until_ready(source, POLLIN, deadline, &stop);
}

bool wait_until_readable(const descriptor& one, const descriptor& other, clock::time_point deadline,
                         const event& stop) {
  return wait_until_ready(one, POLLIN, deadline, &stop, other);
}

// front() is valid because addresses_of() throws rather than return an empty list.
socket_address resolve(const std::string& host, int32_t port, const event& stop) {
  return addresses_of(host, port, stop, clock::never).front();
}

socket_address resolve_local(const std::string& host, int32_t port, const event& stop) {
  return resolve(host.empty() ? "0.0.0.0" : host, port, stop);
}

descriptor connect_to(const socket_address& address, const event& stop) {
  return connect_in_turn({&address, 1}, stop, clock::never);
}

descriptor connect_to_any(const std::string& host, int32_t port, const event& stop, clock::time_point deadline) {
  return connect_in_turn(addresses_of(host, port, stop, deadline), stop, deadline);
}

descriptor listen_on(const socket_address& address) {
  descriptor listener = open_bound_socket(SOCK_STREAM, address);
  succeeded(listen(listener.number(), 1));
  return listener;
}

descriptor accept_from(const descriptor& listener) {
  // On Linux the new socket does not inherit O_NONBLOCK from the listener. It blocks, as receive()
  // needs.
  const int number = accept4(listener.number(), nullptr, nullptr, SOCK_CLOEXEC);
  if (number < 0 && (worth_another_try() || errno == ECONNABORTED)) return {};
  descriptor line(succeeded(number));
  enable(line, IPPROTO_TCP, TCP_NODELAY);
  return line;
}

// The line itself blocks, so MSG_DONTWAIT leaves the waiting to poll, which knows the deadline and
// the stop event. Of 1000 bytes the system may take 600; the loop then goes on with the other 400.
// A raised `stop` throws instead of returning false.
bool send_all(const descriptor& line, std::string_view bytes, clock::time_point deadline, const event* stop) {
  while (!bytes.empty()) {
    const ssize_t sent = send(line.number(), bytes.data(), bytes.size(), MSG_NOSIGNAL | MSG_DONTWAIT);
    if (sent >= 0) {
      bytes.remove_prefix(sent);
    } else if (!worth_another_try() || !wait_until_ready(line, POLLOUT, deadline, stop)) {
      return false;
    }
  }
  return true;
}

// The view points into `buffer`, which needs room for at least one byte: a recv of length zero
// returns 0 and would look like the end of the line.
std::string_view receive(const descriptor& line, std::span<char> buffer) {
  const ssize_t count = TEMP_FAILURE_RETRY(recv(line.number(), buffer.data(), buffer.size(), 0));
  return {buffer.data(), count > 0 ? static_cast<size_t>(count) : 0};
}

bool has_unread_bytes(const descriptor& line) noexcept {
  int count = 0;
  return ioctl(line.number(), FIONREAD, &count) == 0 && count > 0;
}

// The descriptor stays open, so its number cannot go to another file while a thread still uses it.
void shut_down(const descriptor& line) noexcept {
  if (line) shutdown(line.number(), SHUT_RDWR);
}

// A linger time of zero makes close drop the queue and reset the connection. With nothing queued,
// the line keeps its normal close.
void give_up_unsent_bytes(const descriptor& line) noexcept {
  int count = 0;
  if (ioctl(line.number(), TIOCOUTQ, &count) != 0 || count == 0) return;
  const linger reset{.l_onoff = 1, .l_linger = 0};
  setsockopt(line.number(), SOL_SOCKET, SO_LINGER, &reset, sizeof reset);
}

datagram_sockets::datagram_sockets() : watcher_(succeeded(epoll_create1(EPOLL_CLOEXEC))) {}

const descriptor& datagram_sockets::open(const socket_address& local) {
  // The map never moves its elements, so references handed out earlier outlast later insertions.
  // If a step below throws, the place stays empty and the next call tries again.
  descriptor& place = sockets_[local];  // First: nothing may fail once another thread can be told of the socket.
  if (place) return place;
  descriptor socket = open_bound_socket(SOCK_DGRAM, local);
  enable(socket, SOL_SOCKET, SO_BROADCAST);
  epoll_event interest{EPOLLIN, {.fd = socket.number()}};
  succeeded(epoll_ctl(watcher_.number(), EPOLL_CTL_ADD, socket.number(), &interest));
  return place = std::move(socket);
}

std::string datagram_sockets::receive() const {
  epoll_event ready;
  if (succeeded(epoll_wait(watcher_.number(), &ready, 1, 0)) == 0) return {};
  std::string text(1500, '\0');  // All that one Ethernet frame can hold.
  // Another thread may have taken the datagram since epoll_wait. The socket does not block, so
  // that gives EAGAIN and an empty text.
  const ssize_t count = recv(ready.data.fd, text.data(), text.size(), 0);
  text.resize(count < 0 && worth_another_try() ? 0 : succeeded(count));
  return text;
}

void send_datagram(const descriptor& socket, std::string_view text, const socket_address& target) {
  succeeded(sendto(socket.number(), text.data(), text.size(), 0, system_address(target), system_address::size));
}

bool send_on_every_network(const descriptor& socket, std::string_view text, const socket_address& target) {
  ifaddrs* all = nullptr;
  if (getifaddrs(&all) != 0) return false;
  // Joined with |= and not ||, which would stop sending after the first success.
  bool sent = false;
  for (const ifaddrs* one = all; one; one = one->ifa_next) {
    constexpr unsigned usable = IFF_UP | IFF_BROADCAST;
    if (!one->ifa_addr || one->ifa_addr->sa_family != AF_INET || (one->ifa_flags & usable) != usable) continue;
    // One that is barred must not keep the others from being asked.
    sent |= send_from(reinterpret_cast<const sockaddr_in*>(one->ifa_addr)->sin_addr, socket, text, target);
  }
  freeifaddrs(all);
  return sent;
}

}  // namespace kolt
