/* References to objects of every type. The application can only give back what it holds, so a release too many is
 * refused and never frees an object that the library still uses. */
#ifndef KOLTAPI_OBJECT_H
#define KOLTAPI_OBJECT_H

#include "base.h"

/* Takes one more reference, also to a borrowed object. */
KO_API int32_t ko_object_retain(ko_object* self);
/* Gives one reference back; refused when the application holds none. */
KO_API int32_t ko_object_release(ko_object* self);
/* As ko_object_release, but null is accepted. */
KO_API int32_t ko_object_release_if_valid(ko_object* self);
/* Describes an object for logs, without cardholder data; null gives "(null)". Owned. */
KO_API int32_t ko_object_to_string(ko_object* self, ko_string** out);

#endif
