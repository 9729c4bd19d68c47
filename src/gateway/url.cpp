#include "gateway/url.h"

#include <algorithm>

#include "core/encoding.h"
#include "core/failure.h"

namespace kolt {

gateway_url gateway_url::parse(std::string_view text) {
  const traced scope;
  constexpr std::string_view scheme = "https://";
  require(header_text(text).starts_with(scheme) && text.find(' ') == text.npos);
  text.remove_prefix(scheme.size());
  const size_t slash = std::min(text.find('/'), text.size()), colon = text.find(':');

  gateway_url url{.name = std::string(text.substr(0, std::min(slash, colon))), .path = std::string(text.substr(slash))};
  require(!url.name.empty());
  url.host = url.name == "localhost" ? "127.0.0.1" : url.name;
  if (colon != text.npos) {
    require(colon < slash);
    const auto port = decode_strict_decimal<uint16_t>(text.substr(colon + 1, slash - colon - 1));
    require(port.has_value());
    url.port = *port;
  }
  return url;
}

std::string_view header_text(std::string_view setting) {
  require(std::none_of(setting.begin(), setting.end(), [](unsigned char c) { return c < ' ' || c == 0x7F; }));
  return setting;
}

}  // namespace kolt
