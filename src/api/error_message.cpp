#include "api/api.h"
#include "terminal/terminal.h"
#include "texts/translations.h"

using namespace kolt;

int32_t ko_error_message_get_language(ko_string** out, int32_t result_code, const char* language) {
  return create(out, [&] {
    require(language);
    return make<ko_string>(get_error_message(result_code, language));
  });
}

int32_t ko_error_message_get_terminal(ko_string** out, int32_t result_code, ko_terminal* terminal) {
  return create(
      out, [&] { return make<ko_string>(get_error_message(result_code, hold_usable(terminal)->data->language())); });
}
