#include "api/api.h"

using namespace kolt;

void ko_logger_set_global_logger(ko_log_publish publish, void* context) { g_logger.set_publisher(publish, context); }
void __quintaro_internal_test(int32_t level) { logger::set_console_level(level); }
