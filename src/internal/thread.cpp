#include "internal/thread.h"

#include <unistd.h>

#include "internal/logger.h"

namespace kolt {

thread::thread(std::function<void()> body)
    : id_(std::make_shared<std::atomic<int32_t>>(0)), thread_([id = id_, run = std::move(body)] {
        *id = gettid();
        g_logger.guard(run);
      }) {}

thread::~thread() {
  const auto log = [&](log_format format) { g_logger.info(format, gettid() & 0xFFFF, *id_ & 0xFFFF); };
  log("enter: curTID={} tid={}");
  if (is_current()) {
    log("close: curTID={} tid={}");
    thread_.detach();
  } else {
    thread_.join();
    log("finish: curTID={} tid={}");
  }
}

}  // namespace kolt
