/* Texts, numbers, truth values and dates as objects: for containers, and for fields that can be absent. */
#ifndef KOLTAPI_VALUES_H
#define KOLTAPI_VALUES_H

#include <stdarg.h>

#include "base.h"

/* A date and a time on the clock, without a zone. */
typedef struct ko_timedate_values {
  int32_t year;  /* in full: 2023 */
  int32_t month; /* 0 is January */
  int32_t day;   /* from 1 */
  int32_t hour;
  int32_t minute;
  int32_t second;
} ko_timedate_values;

/* Creates a string from UTF-8 text or binary data; `bytes` may be null only with a length of 0. Owned. */
KO_API int32_t ko_string_create(ko_string** out, const char* bytes, uint64_t length);
/* Creates a string as printf would print it; a null format is refused. Owned. */
KO_API int32_t ko_string_format(ko_string** out, const char* format, ...);
/* As ko_string_format, with an argument list. Owned. */
KO_API int32_t ko_string_format_args(ko_string** out, const char* format, va_list arguments);
/* The content, followed by a zero byte; valid while the string lives. */
KO_API int32_t ko_string_get_pointer(ko_string* self, const char** out);
/* The length in bytes, zero bytes inside included. */
KO_API int32_t ko_string_get_length(ko_string* self, uint64_t* out);

/* Creates an integer. Owned. */
KO_API int32_t ko_integer_create(ko_integer** out, int64_t value);
/* The integer's value. */
KO_API int32_t ko_integer_get_value(ko_integer* self, int64_t* out);

/* Creates a boolean; the value is not checked. Owned. */
KO_API int32_t ko_boolean_create(ko_boolean** out, ko_bool value);
/* The boolean's value. */
KO_API int32_t ko_boolean_get_value(ko_boolean* self, ko_bool* out);

/* Creates a timedate; the numbers are not checked, a null record is refused. Owned. */
KO_API int32_t ko_timedate_create(ko_timedate** out, const ko_timedate_values* values);
/* Copies the six numbers. */
KO_API int32_t ko_timedate_get_values(ko_timedate* self, ko_timedate_values* out);

#endif
