/* The library writes no log files. It hands each record to the terminal's own publish function
 * (ko_terminal_set_custom_logger), else to the global one, else prints SEVERE records on standard output. */
#ifndef KOLTAPI_LOGGER_H
#define KOLTAPI_LOGGER_H

#include "base.h"

enum ko_c_log_level {
  ko_c_ll_off = 0,
  ko_c_ll_severe = 1,
  ko_c_ll_warning = 2,
  ko_c_ll_info = 3,
  ko_c_ll_fine = 4,
  ko_c_ll_finest = 5
};

/* A place in the library's source that a failure passed. */
typedef struct ko_trace_point {
  const char* file;
  const char* function;
  int32_t line;
} ko_trace_point;

typedef struct ko_log_record {
  uint32_t level; /* ko_c_ll_* */
  int32_t thread;
  const char* file;
  const char* function;
  int32_t line;
  const char* message;
  const char* const* parameters; /* of an "ENTER" or "EXIT" record */
  int32_t parameter_count;
  const ko_trace_point* trace_points; /* of a failure, the deepest first */
  int32_t trace_point_count;
  int64_t time; /* seconds since 1970-01-01 UTC */
} ko_log_record;

/* Receives the records of every level. The record and all that it points to are valid only during the call.
 * Requests and commands made from here are refused with ko_c_rc_request_pending. ko_terminal_dispose works, but does
 * not wait for the terminal's threads, or for a callback that is under way on one of them. Nor does any call from here
 * wait for a publish function on another thread: a record that would have to is dropped. */
typedef void (*ko_log_publish)(const ko_log_record* record, void* context);

/* Installs the global publish function, which several threads may enter at once; null restores the console. */
KO_API void ko_logger_set_global_logger(ko_log_publish publish, void* context);
/* For tests: the console prints records up to this level. */
KO_API void __quintaro_internal_test(int32_t level);

#endif
