// What the simulated terminal says, as data.
#pragma once

#include <map>
#include <string>
#include <string_view>

namespace kolt::simulator {

// Where a terminal is. As bits, so that a request can be welcome in several.
enum place : unsigned { logged_out = 1, shift_closed = 2, shift_open = 4, dialog_mode = 8 };

enum class effect {
  none,
  transaction,  // Takes a card and a transaction number.
  payment,      // The same, and moves money once it is committed.
};

struct function_answer {
  std::string_view group;
  unsigned places;
  effect does;
  // "{name}" stands for a fragment or for something that the terminal knows, "{echo:Name}" for the request's element.
  std::string_view body;
};

// Null for a function that the terminal does not have.
const function_answer* find_answer(std::string_view function);
const std::string_view* find_fragment(std::string_view name);

// The name under which a transaction's receipt items are sent.
std::string_view receipt_type_of(std::string_view function);

// Every function and guide. AutoCommit is supported, which leaves it to the login.
std::map<std::string, std::string> default_features();

}  // namespace kolt::simulator
