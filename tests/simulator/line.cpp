/*
 * Carries XML documents over loopback TCP, each in a binary frame. A line takes a waiting
 * connection from a listener, writes bytes that framed() has prepared, and gathers what it
 * receives in a buffer until a whole frame can be cut off. Descriptors close with their owners, so
 * closing a line is assigning an empty one to it.
 */
#include "simulator/line.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/resource.h>
#include <unistd.h>

#include <cerrno>
#include <system_error>

namespace kolt::simulator {
namespace {

constexpr std::string_view frame_opening = "Zarml\x02";
// The length has its high byte first and counts the kind byte too, so a whole frame has kind_at +
// length bytes. 300 bytes of XML give length 301, sent as 1 and 45, in a frame of 309.
constexpr size_t length_at = 6, kind_at = 8, payload_at = 9;
constexpr char kind_xml = 1;

void enable(const owned_descriptor& socket, int level, int option) {
  const int on = 1;
  checked(setsockopt(socket.number(), level, option, &on, sizeof on), "setsockopt");
}

}  // namespace

int checked(int result, const char* call) {
  if (result < 0) throw std::system_error(errno, std::generic_category(), call);
  return result;
}

owned_descriptor::~owned_descriptor() {
  if (*this) close(number_);
}

owned_descriptor bind_loopback(int port, int flags) {
  owned_descriptor result(checked(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC | flags, 0), "socket"));
  // Not before the system has chosen: it might choose a port that another test shares in the same way.
  if (port != 0) enable(result, SOL_SOCKET, SO_REUSEADDR);
  const sockaddr_in address{AF_INET, htons(static_cast<uint16_t>(port)), {htonl(INADDR_LOOPBACK)}};
  checked(bind(result.number(), reinterpret_cast<const sockaddr*>(&address), sizeof address), "bind");
  // On Linux both sockets must have the option to share a port, so the holder of a port the system
  // chose needs it before another can bind there.
  enable(result, SOL_SOCKET, SO_REUSEADDR);
  return result;
}

int port_of(const owned_descriptor& socket) {
  sockaddr_in address{};
  socklen_t size = sizeof address;
  checked(getsockname(socket.number(), reinterpret_cast<sockaddr*>(&address), &size), "getsockname");
  return ntohs(address.sin_port);
}

void allow_many_lines() {
  if (rlimit limit{}; getrlimit(RLIMIT_NOFILE, &limit) == 0) {
    limit.rlim_cur = limit.rlim_max;
    setrlimit(RLIMIT_NOFILE, &limit);
  }
}

std::string framed(std::string_view xml) {
  const size_t length = 1 + xml.size();
  if (length > UINT16_MAX) throw std::length_error("too long for a frame");
  std::string frame(frame_opening);
  frame += {static_cast<char>(length / 256), static_cast<char>(length % 256), kind_xml};
  return frame += xml;
}

line::line(const owned_descriptor& listener) {
  const int number = accept4(listener.number(), nullptr, nullptr, SOCK_CLOEXEC);
  // No connection waits, a signal came, or the client left before it was accepted: the line stays
  // closed, and the caller may try again.
  if (number < 0 && (errno == EAGAIN || errno == EINTR || errno == ECONNABORTED)) return;
  socket_ = owned_descriptor(checked(number, "accept"));
  enable(socket_, IPPROTO_TCP, TCP_NODELAY);
}

void line::write(std::string_view bytes) {
  while (is_open() && !bytes.empty()) {
    const ssize_t sent = TEMP_FAILURE_RETRY(send(number(), bytes.data(), bytes.size(), MSG_NOSIGNAL));
    if (sent < 0) return;  // The next read finds out.
    bytes.remove_prefix(sent);
  }
}

std::optional<std::string> line::read(int flags) {
  while (is_open()) {
    if (input_.size() >= payload_at) {
      const size_t length = static_cast<uint8_t>(input_[length_at]) * 256 + static_cast<uint8_t>(input_[length_at + 1]);
      // A length of 0 has no room for the kind byte, and would make the length - 1 below wrap
      // around.
      if (!input_.starts_with(frame_opening) || length == 0 || input_[kind_at] != kind_xml) {
        // Moving the line out closes its socket and empties its buffer, while the bytes go to the
        // caller.
        return std::exchange(*this, {}).input_;
      }
      if (input_.size() >= kind_at + length) {
        std::string xml = input_.substr(payload_at, length - 1);
        // What is left may already hold the next frame; the next call looks there before it
        // receives.
        input_.erase(0, kind_at + length);
        return xml;
      }
    }
    char buffer[4096];
    const ssize_t count = TEMP_FAILURE_RETRY(recv(number(), buffer, sizeof buffer, flags));
    // The line stays open and keeps its partial frame. An end or another error closes it below,
    // and an unfinished frame is dropped.
    if (count < 0 && errno == EAGAIN) break;
    if (count > 0) {
      input_.append(buffer, count);
    } else {
      close();
    }
  }
  return std::nullopt;
}

}  // namespace kolt::simulator
