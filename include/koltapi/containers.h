/* Lists and maps of objects. Both hold a reference to what they contain. Those inside a response are read-only and
 * refuse every change. */
#ifndef KOLTAPI_CONTAINERS_H
#define KOLTAPI_CONTAINERS_H

#include "base.h"

/* Creates an empty list. Owned. */
KO_API int32_t ko_list_create(ko_list** out);
/* Appends an element, which may be null. */
KO_API int32_t ko_list_add(ko_list* self, ko_object* element);
/* Removes an element and keeps the order of the others; an index beyond the end is refused. */
KO_API int32_t ko_list_remove(ko_list* self, uint64_t index);
/* Removes every element. */
KO_API int32_t ko_list_remove_all(ko_list* self);
/* Whether this very object is an element. */
KO_API int32_t ko_list_has(ko_list* self, ko_object* element, ko_bool* out);
/* The number of elements. */
KO_API int32_t ko_list_get_count(ko_list* self, uint64_t* out);
/* The element at an index, borrowed; an index beyond the end is refused. */
KO_API int32_t ko_list_get_at(ko_list* self, uint64_t index, ko_object** out);
/* The first index of this very object, or -1. */
KO_API int32_t ko_list_index_of(ko_list* self, ko_object* element, int32_t* out);

/* Creates an empty map. Strings, integers, booleans and timedates are keys by value, data objects by identity. Owned.
 */
KO_API int32_t ko_map_create(ko_map** out);
/* Replaces the value of a key or appends the pair; the value may be null. */
KO_API int32_t ko_map_set(ko_map* self, ko_object* key, ko_object* value);
/* Removes a pair and moves the last one into its place; an absent key is refused. */
KO_API int32_t ko_map_remove(ko_map* self, ko_object* key);
/* Removes every pair. */
KO_API int32_t ko_map_remove_all(ko_map* self);
/* Whether the key is present. */
KO_API int32_t ko_map_has(ko_map* self, ko_object* key, ko_bool* out);
/* The number of pairs. */
KO_API int32_t ko_map_get_count(ko_map* self, uint64_t* out);
/* The value of a key, borrowed; an absent key is refused. */
KO_API int32_t ko_map_get(ko_map* self, ko_object* key, ko_object** out);
/* The value of a key, borrowed, or `fallback` for an absent key. */
KO_API int32_t ko_map_get_default(ko_map* self, ko_object* key, ko_object** out, ko_object* fallback);
/* The pair at an index, both borrowed; an index beyond the end is refused. */
KO_API int32_t ko_map_get_at(ko_map* self, uint64_t index, ko_object** out_key, ko_object** out_value);

#endif
