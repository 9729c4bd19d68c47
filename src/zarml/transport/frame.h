// How messages stand in the byte stream, in both directions: "Zarml", the version 2, a big-endian 16-bit count of the
// bytes that follow, a kind byte, the payload.
#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace kolt {

constexpr char frame_kind_xml = 1;
constexpr size_t longest_sent_payload = 32767;

// Refuses a document longer than longest_sent_payload.
std::string make_frame(std::string_view xml);

// Cuts a stream into frames, however it arrives. Holds no memory between two frames.
class frame_reader {
 public:
  // Consumes `input` up to the end of the next frame and answers that frame, from its kind byte on; nothing when the
  // input ends first. Bytes that begin no header are skipped. A frame of length 0 fails as a lost connection.
  std::optional<std::string> read(std::string_view& input);

 private:
  void read_header_byte(char byte);

  std::string header_;
  std::string frame_;
  size_t length_ = 0;  // 0 until the header is complete.
};

}  // namespace kolt
