// Makes the text of one receipt.
#pragma once

#include <string>

#include "receipt/facts.h"
#include "receipt/layout.h"

namespace kolt::receipt {

// The header, then `lines`, which are the layout's for the recipient, then the summary if there is a balance. UTF-8,
// every row ended by a line break; empty when nothing is to be printed.
std::string render(const layout& design, std::span<const line> lines, const facts& receipt);

}  // namespace kolt::receipt
