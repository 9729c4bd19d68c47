// A document of the terminal protocol, as the library understands it.
#pragma once

#include <string>
#include <string_view>

namespace kolt::testing {

// Reads the document into the record that its root, "FunctionGroup" and "Function" name, and writes that record again.
// The answer is one line without its line feed: the document, "unknown" when no type fits, or "error" and a result
// code.
std::string echo(std::string_view document);

}  // namespace kolt::testing
