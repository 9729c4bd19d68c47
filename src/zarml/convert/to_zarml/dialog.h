// The elements of a dialog that the start of a transaction can carry too.
#pragma once

#include "data/dialog.h"
#include "zarml/protocol/elements/dialog.h"

namespace kolt::to_zarml {

// Without language and placeholders.
p_zm_resource_data resource_data_of(const ko_show_dialog_request& dialog);
std::vector<p_zm_resource_parameter> resource_parameters_of(const ko_show_dialog_request& dialog);

}  // namespace kolt::to_zarml
