#include "platform/thread.h"

#include <unistd.h>

#include "core/logger.h"

namespace kolt {

thread::thread(std::function<void()> body)
    : id_(std::make_shared<std::atomic<int32_t>>(0)), thread_([id = id_, run = std::move(body)] {
        *id = gettid();
        // After dlopen, thread-local data is allocated at its first use, and the process ends if that fails. These two
        // use the library's and the C++ runtime's now, or the first use would be to report that memory has run out.
        trace::clear();
        const traced scope;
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
