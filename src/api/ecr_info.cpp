#include "data/ecr_info.h"

#include "api/api.h"

using namespace kolt;

int32_t ko_ecr_info_create(ko_ecr_info** out) { return create(out); }
int32_t ko_ecr_info_get_type(ko_ecr_info* self, int32_t* out) { return get(self, &ko_ecr_info::type, out); }
int32_t ko_ecr_info_set_type(ko_ecr_info* self, int32_t value) { return set_if(value != ko_c_eit_undefined, self, &ko_ecr_info::type, value); }
int32_t ko_ecr_info_get_name(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::name, out); }
int32_t ko_ecr_info_set_name(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::name, value); }
int32_t ko_ecr_info_get_manufacturer_name(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::manufacturer_name, out); }
int32_t ko_ecr_info_set_manufacturer_name(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::manufacturer_name, value); }
int32_t ko_ecr_info_get_version(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::version, out); }
int32_t ko_ecr_info_set_version(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::version, value); }
int32_t ko_ecr_info_get_serial_number(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::serial_number, out); }
int32_t ko_ecr_info_set_serial_number(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::serial_number, value); }
int32_t ko_ecr_info_get_architecture(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::architecture, out); }
int32_t ko_ecr_info_set_architecture(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::architecture, value); }
int32_t ko_ecr_info_get_integrator_solution(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::integrator_solution, out); }
int32_t ko_ecr_info_set_integrator_solution(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::integrator_solution, value); }
int32_t ko_ecr_info_get_remote_ip(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::remote_ip, out); }
int32_t ko_ecr_info_set_remote_ip(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::remote_ip, value); }
int32_t ko_ecr_info_get_configuration(ko_ecr_info* self, ko_string** out) { return get(self, &ko_ecr_info::configuration, out); }
int32_t ko_ecr_info_set_configuration(ko_ecr_info* self, ko_string* value) { return set(self, &ko_ecr_info::configuration, value); }
