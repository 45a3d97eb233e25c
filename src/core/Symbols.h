#pragma once

#include <optional>
#include <string>

namespace Engine {

// Returns "Function(int) [0x1a2b]" for an address in the program's own code, and nothing for an address in a library.
// With this number, "llvm-symbolizer-19 -e PROGRAM" finds the file and the line. That is not done here, because it
// would halt the game for a second.
std::optional<std::string> DescribeCode(const void* address);

} // namespace Engine
