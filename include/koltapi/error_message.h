/* Result codes in words, for the people at the cash register. A message is UTF-8 and may hold "<BR>" where the
 * terminal's display would break the line.
 *
 * The languages: en, en-AU, de-AT, de-CH, fr-BE, fr-CH, it, bg, hr, cs, nl-BE, nl-NL, el, hu, lt, pl, pt, ro, sk, sl,
 * es, sv, fi, no, da, et, lv, and in the wording of ep2 terminals ep2-en, ep2-de-CH, ep2-fr-CH, ep2-it. Case does not
 * matter; "de" is de-CH, "fr" is fr-CH, and any other language is English.
 */
#ifndef KOLTAPI_ERROR_MESSAGE_H
#define KOLTAPI_ERROR_MESSAGE_H

#include "base.h"

/* The message of a result code or, where it has none, the terminal's number for it. A null language,
 * ko_c_rc_undefined and a number that is no result code are refused. Owned. */
KO_API int32_t ko_error_message_get_language(ko_string** out, int32_t result_code, const char* language);
/* The same in the language that a terminal has reported, in English until then. A disposed one is refused. Owned. */
KO_API int32_t ko_error_message_get_terminal(ko_string** out, int32_t result_code, ko_terminal* terminal);

#endif
