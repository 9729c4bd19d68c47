// Cardholder data never reaches a log: a text form shows only whether such a field is set.
#pragma once

#include "core/object.h"

namespace kolt {

const char* masked(const reference auto& field) { return field ? "****" : "(null)"; }

}  // namespace kolt
