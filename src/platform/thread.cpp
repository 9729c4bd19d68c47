#include "platform/thread.h"

#include "core/logger.h"
#include "platform/system.h"

namespace kolt {

thread::thread(std::function<void()> body)
    : thread_([own = progress_, run = std::move(body)] {
        own->id = current_thread_id();
        // After dlopen, thread-local data is allocated at its first use, and the process ends if that fails. These two
        // use the library's and the C++ runtime's now, or the first use would be to report that memory has run out.
        trace::clear();
        const traced scope;
        g_logger.guard(run);
        own->ended = true;
      }) {}

thread::~thread() {
  const auto log = [&](log_format format) {
    g_logger.info(format, current_thread_id() & 0xFFFF, progress_->id & 0xFFFF);
  };
  log("enter: curTID={} tid={}");
  if (thread_.get_id() == std::this_thread::get_id()) {
    log("close: curTID={} tid={}");
    thread_.detach();
  } else {
    thread_.join();
    log("finish: curTID={} tid={}");
  }
}

}  // namespace kolt
