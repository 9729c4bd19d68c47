/* What holds for every function of the library, unless its own comment says otherwise:
 *
 * - It answers a result code: ko_c_rc_ok (1, not 0) or a failure. A function that fails changes nothing, writes no
 *   output and logs one SEVERE record.
 * - "Refused" means ko_c_rc_invalid_argument. Always refused are a null output pointer, and an object that is null,
 *   already released or of another type.
 * - An "owned" result is the caller's, who gives it back with ko_object_release. A "borrowed" result must not be
 *   released; it is valid for as long as the object that it came from holds it, or after ko_object_retain.
 * - An object that is passed in stays the caller's; the library takes a reference of its own to what it keeps.
 * - Any thread may call any function. Data objects and containers have no lock: do not change one while another
 *   thread uses it.
 * - Do not cancel a thread (pthread_cancel) while it is inside the library. To end its wait for a request, call
 *   ko_terminal_cancel, ko_terminal_disconnect or ko_terminal_dispose from another.
 */
#ifndef KOLTAPI_BASE_H
#define KOLTAPI_BASE_H

#include <stdint.h>

#ifdef __cplusplus
#define KO_API extern "C" __attribute__((visibility("default")))
#else
#define KO_API __attribute__((visibility("default")))
#endif

/* A truth value with three states. False is 2, so never test one with a bare `if`. */
typedef int32_t ko_bool;
enum { ko_c_bool_undefined = 0, ko_c_bool_true = 1, ko_c_bool_false = 2 };

/* An object of any type. */
typedef void ko_object;

typedef struct ko_boolean ko_boolean;
typedef struct ko_integer ko_integer;
typedef struct ko_list ko_list;
typedef struct ko_map ko_map;
typedef struct ko_string ko_string;
typedef struct ko_terminal ko_terminal;
typedef struct ko_timedate ko_timedate;

#endif
