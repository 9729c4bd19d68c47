// zarml_echo: answers each line of standard input, one XML document, with what the library reads in it. Card data is
// shown as it is.
#include <iostream>

#include "zarml/echo/echo.h"

int main() {
  for (std::string line; std::getline(std::cin, line);) std::cout << kolt::testing::echo(line) << std::endl;
}
