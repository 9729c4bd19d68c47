// Error messages and receipt labels in the language of a terminal. Languages and label identifiers are compared
// without regard to case; an unknown language, the empty one included, is English. Any thread may call.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace kolt {

// The terminal's number for a result code, in decimal; refuses a code that it has no number for.
std::string terminal_code(int32_t result_code);

// The message for one of the library's result codes, if there is one; "de" is de-CH and "fr" is fr-CH. Invalid
// argument, out of memory and system error are English in every language. Refuses any other code that the terminal
// has no number for.
std::optional<std::string> get_error_message_or_null(int32_t result_code, std::string_view language);

// As above, with the terminal's number in decimal where there is no message.
std::string get_error_message(int32_t result_code, std::string_view language);

// A receipt label, or "??" for an unknown identifier; the text is a constant. Unlike the messages, labels take an
// unknown region for the language's first one (de-DE is de-AT) and know no plain "de" or "fr".
std::string_view get_translation_string(std::string_view id, std::string_view language);

}  // namespace kolt
