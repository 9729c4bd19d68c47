// The libFuzzer target: whatever a terminal sends is answered, without a crash, a leak or undefined behaviour.
#include <cstdint>

#include "zarml/echo/echo.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  kolt::testing::echo({reinterpret_cast<const char*>(data), size});
  return 0;
}
