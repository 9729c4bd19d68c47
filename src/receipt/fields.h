// What an element of a line prints. Missing or malformed data is never a failure; it prints as a text that says so.
#pragma once

#include <optional>
#include <string>

#include "receipt/definition.h"
#include "receipt/facts.h"

namespace kolt::receipt {

// What an element contributes to the decision whether its line is printed.
enum class presence {
  neutral,  // A fixed text, or an element that does not apply.
  shown,
  missing,  // It asked for data that is absent, empty or malformed.
};

struct resolved {
  presence data = presence::neutral;
  std::optional<std::string> text;  // None stands for the layout's not-available text.
};

resolved resolve(const element& part, const facts& receipt);

}  // namespace kolt::receipt
