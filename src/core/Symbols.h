#pragma once

#include <optional>
#include <string>

namespace Engine {

// "Function(int) [0x1a2b]" for an address in the program's own code; nothing for one in a library. The number is what
// "llvm-symbolizer-19 -e PROGRAM" turns into file and line: reading those here would stall the game for a second.
std::optional<std::string> DescribeCode(const void* address);

} // namespace Engine
