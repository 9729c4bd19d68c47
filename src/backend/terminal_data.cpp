#include "backend/terminal_data.h"

#include "backend/terminal_settings.h"
#include "data/terminal_information.h"

namespace kolt {

std::string terminal_data::language() const {
  const ref<ko_config_data> config = facts.get().config_data;
  return config && config->language ? config->language->value : "";
}

bool terminal_data::has_guide(int32_t any_of) const { return (settings->guides & any_of) != 0; }

bool terminal_data::has_feature(ko_bool ko_terminal_features::*feature) const {
  const std::optional<ko_terminal_features> features = facts.get().features;
  return features && (*features).*feature == ko_c_bool_true;
}

}  // namespace kolt
