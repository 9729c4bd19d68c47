#include "core/build_info.h"

namespace kolt {

const char v_build_info_version[] = KOLTAPI_VERSION;
const char v_build_info_date[] = KOLTAPI_BUILD_DATE;

}  // namespace kolt
