/* How the cash register (ECR) describes itself to the terminal. */
#ifndef KOLTAPI_ECR_INFO_H
#define KOLTAPI_ECR_INFO_H

#include "types.h"

/* ko_ecr_info: one component of the cash register. */

/* Creates the description of a cash register application, without any text. Owned. */
KO_API int32_t ko_ecr_info_create(ko_ecr_info** out);
/* The kind of component: a ko_c_ecr_info_type; ko_c_eit_ecr_application at first. */
KO_API int32_t ko_ecr_info_get_type(ko_ecr_info* self, int32_t* out);
/* Sets the kind of component; ko_c_eit_undefined is refused. */
KO_API int32_t ko_ecr_info_set_type(ko_ecr_info* self, int32_t value);
/* The component's product name. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_name(ko_ecr_info* self, ko_string** out);
/* Sets the component's product name; null clears it. */
KO_API int32_t ko_ecr_info_set_name(ko_ecr_info* self, ko_string* value);
/* Who makes the component. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_manufacturer_name(ko_ecr_info* self, ko_string** out);
/* Sets who makes the component; null clears it. */
KO_API int32_t ko_ecr_info_set_manufacturer_name(ko_ecr_info* self, ko_string* value);
/* The component's version, as free text. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_version(ko_ecr_info* self, ko_string** out);
/* Sets the component's version, as free text; null clears it. */
KO_API int32_t ko_ecr_info_set_version(ko_ecr_info* self, ko_string* value);
/* The serial number of this installation. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_serial_number(ko_ecr_info* self, ko_string** out);
/* Sets the serial number of this installation; null clears it. */
KO_API int32_t ko_ecr_info_set_serial_number(ko_ecr_info* self, ko_string* value);
/* The architecture that the component runs on. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_architecture(ko_ecr_info* self, ko_string** out);
/* Sets the architecture that the component runs on; null clears it. */
KO_API int32_t ko_ecr_info_set_architecture(ko_ecr_info* self, ko_string* value);
/* The integrator's name for the whole solution. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_integrator_solution(ko_ecr_info* self, ko_string** out);
/* Sets the integrator's name for the whole solution; null clears it. */
KO_API int32_t ko_ecr_info_set_integrator_solution(ko_ecr_info* self, ko_string* value);
/* The component's IP address, as text. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_remote_ip(ko_ecr_info* self, ko_string** out);
/* Sets the component's IP address, as text; null clears it. */
KO_API int32_t ko_ecr_info_set_remote_ip(ko_ecr_info* self, ko_string* value);
/* How the component is set up, as free text. Borrowed, or null. */
KO_API int32_t ko_ecr_info_get_configuration(ko_ecr_info* self, ko_string** out);
/* Sets how the component is set up, as free text; null clears it. */
KO_API int32_t ko_ecr_info_set_configuration(ko_ecr_info* self, ko_string* value);

#endif
