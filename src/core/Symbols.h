#pragma once

#include <optional>
#include <string>

namespace Engine {

// Returns the function at an address in the program's own code, such as "Function(int) [0x1a2b]", and nothing for an
// address in a library. To find the file and the line, pass the number in brackets to "llvm-symbolizer-19 -e PROGRAM".
// The game does not run this tool itself, because that would halt the game for a second.
std::optional<std::string> DescribeCode(const void* address);

} // namespace Engine
