#include "zarml/transport/discovery.h"

#include <algorithm>
#include <optional>

#include "core/encoding.h"
#include "core/guarded.h"
#include "zarml/transport/shared_port.h"

namespace kolt {
namespace {

constexpr auto search_limit = std::chrono::seconds(30);
constexpr auto broadcast_interval = std::chrono::seconds(5);

struct terminal_info {
  std::string ip;
  int32_t port = 0;
};

// Every terminal of a shop may answer. Only a reply that is sound to its end and names our terminal counts.
std::optional<terminal_info> read_reply(std::string_view text, std::string_view terminal_id) {
  constexpr std::string_view opening = "Zarml\r\nTerminalInfo\r\n", separator = ": ", line_end = "\r\n";
  text = text.substr(0, text.find('\0'));
  if (!text.starts_with(opening)) return std::nullopt;
  text.remove_prefix(opening.size());

  terminal_info info;
  bool ours = false;
  while (!text.empty()) {
    const size_t colon = text.find(separator), end = text.find(line_end);
    if (end == text.npos || colon > end) return std::nullopt;
    const std::string_view key = text.substr(0, colon), value = text.substr(0, end).substr(colon + separator.size());
    text.remove_prefix(end + line_end.size());
    if (key == "TID") {
      if (value != terminal_id) return std::nullopt;
      ours = true;
    } else if (key == "IP") {
      info.ip = value;
    } else if (key == "Port") {
      const int64_t port = decode_whole_decimal(value).value_or(0);
      if (port < 1 || port > UINT16_MAX) return std::nullopt;
      info.port = static_cast<int32_t>(port);
    }
  }
  if (!ours || info.ip.empty() || info.port == 0) return std::nullopt;
  return info;
}

// The waiting for one terminal, during which a request is broadcast again and again.
class search {
 public:
  search(logger& log, const event& stop) : log_(log), stop_(stop) {}

  // Without this call the search is silent and deaf. `hear` is called as shared_port says.
  void broadcast(const comm_address& address, std::string_view last_lines, std::function<void(std::string_view)> hear) {
    port_.emplace(resolve_local(address.ip, address.broadcast_source_port, stop_), std::move(hear));
    target_ = resolve(address.broadcast_ip, address.broadcast_port, stop_);
    request_ = fmt::format("Zarml\r\nTerminalRequest\r\nTID: {}\r\n{}", address.terminal_id, last_lines);
    next_broadcast_ = clock::now();
  }

  // Returns when `source` or the port has had something to read, and answers whether it has passed on a reply. Fails
  // when the search has lasted too long.
  bool wait_for(const descriptor& source) {
    const descriptor none;
    const descriptor& replies = port_ ? port_->readable() : none;
    do {
      const auto now = clock::now();
      if (now >= end_) fail(ko_c_rc_api_connect_fail_terminal);
      if (now >= next_broadcast_) {
        next_broadcast_ = now + broadcast_interval;
        log_.info("Send broadcast terminal request");
        port_->broadcast(request_, target_);
      }
    } while (!wait_until_readable(source, replies, std::min(next_broadcast_, end_), stop_));
    return port_ && port_->pass_on();
  }

 private:
  logger& log_;
  const event& stop_;
  const clock::time_point end_ = clock::now() + search_limit;
  clock::time_point next_broadcast_ = clock::never;
  std::optional<shared_port> port_;
  socket_address target_{};
  std::string request_;
};

socket_address broadcast_for_conn_param(const comm_address& address, logger& log, const event& stop) {
  const traced scope;
  log.info("Broadcast for connection parameters to connect to {}", address.terminal_id);
  guarded<std::optional<terminal_info>> answer;
  const event answered;
  search search(log, stop);
  search.broadcast(address, "Connect: false\r\n", [&](std::string_view reply) {
    auto info = read_reply(reply, address.terminal_id);
    if (!info) return;
    answer.update([&](auto& first) {
      if (!first) first = std::move(info);
    });
    answered.raise();
  });
  for (;;) {
    const bool received = search.wait_for(answered.readable());
    const auto info = answer.get();
    if (received || info) log.info("Received broadcast response");
    if (info) return resolve(info->ip, info->port, stop);
  }
}

descriptor connect_listen(const comm_address& address, logger& log, const event& stop, const listen_function& listen) {
  const traced scope;
  const descriptor& listener = listen(resolve_local(address.listen_ip, address.listen_port, stop));
  search search(log, stop);
  if (address.connection_mode == ko_c_cm_broadcast) {
    search.broadcast(
        address,
        fmt::format("IP: {}\r\nPort: {}\r\nSSL: Off\r\nConnect: true\r\n", address.listen_ip, address.listen_port),
        [](std::string_view) {});
  }
  for (;;) {
    search.wait_for(listener);
    if (descriptor line = accept_from(listener)) return line;
  }
}

}  // namespace

descriptor open_line(const comm_address& address, logger& log, const event& stop, const listen_function& listen) {
  const traced scope;
  if (address.listen) return connect_listen(address, log, stop, listen);
  switch (address.connection_mode) {
    case ko_c_cm_broadcast:
      return connect_to(broadcast_for_conn_param(address, log, stop), stop);
    case ko_c_cm_fixed_ip:
      return connect_to(resolve(address.ip, address.port, stop), stop);
    default:
      fail(ko_c_rc_api_connect_fail_terminal);
  }
}

}  // namespace kolt
