// Which build of the library this is.
#pragma once

namespace kolt {

extern const char v_build_info_version[];  // major.minor.patch-build
extern const char v_build_info_date[];

}  // namespace kolt
