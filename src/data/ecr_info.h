// How the cash register (ECR) describes itself to the terminal.
// What each field means is told at its getter, in koltapi/ecr_info.h.
#pragma once

#include <koltapi/ecr_info.h>

#include "core/values.h"

struct ko_ecr_info final : kolt::object {
  int32_t type = ko_c_eit_ecr_application;  // ko_c_ecr_info_type
  kolt::ref<ko_string> name;
  kolt::ref<ko_string> manufacturer_name;
  kolt::ref<ko_string> version;
  kolt::ref<ko_string> serial_number;
  kolt::ref<ko_string> architecture;
  kolt::ref<ko_string> integrator_solution;
  kolt::ref<ko_string> remote_ip;
  kolt::ref<ko_string> configuration;
};
