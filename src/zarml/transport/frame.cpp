#include "zarml/transport/frame.h"

#include <cstdint>
#include <utility>

#include "core/failure.h"

namespace kolt {
namespace {

constexpr std::string_view v_zarml_channel_header = "Zarml\x02";
constexpr size_t header_size = v_zarml_channel_header.size() + 2;

}  // namespace

std::string make_frame(std::string_view xml) {
  require(xml.size() <= longest_sent_payload);
  const size_t length = 1 + xml.size();
  std::string frame;
  frame.reserve(header_size + length);
  frame += v_zarml_channel_header;
  frame += {static_cast<char>(length >> 8), static_cast<char>(length), frame_kind_xml};
  frame += xml;
  return frame;
}

std::optional<std::string> frame_reader::read(std::string_view& input) {
  for (; length_ == 0; input.remove_prefix(1)) {
    if (input.empty()) return std::nullopt;
    read_header_byte(input.front());
  }
  const std::string_view piece = input.substr(0, length_ - frame_.size());
  frame_ += piece;
  input.remove_prefix(piece.size());
  if (frame_.size() < length_) return std::nullopt;
  length_ = 0;
  return std::exchange(frame_, {});
}

void frame_reader::read_header_byte(char byte) {
  header_ += byte;
  if (header_.size() < header_size) return;
  if (!header_.starts_with(v_zarml_channel_header)) {
    header_.erase(0, 1);
    return;
  }
  length_ = static_cast<uint8_t>(header_[header_size - 2]) << 8 | static_cast<uint8_t>(header_[header_size - 1]);
  if (length_ == 0) fail(ko_c_rc_api_connection_lost_terminal);
  header_.clear();
  frame_.reserve(length_);
}

}  // namespace kolt
