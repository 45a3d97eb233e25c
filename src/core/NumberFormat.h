#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Engine {

// Writes a number by a pattern. Halves are rounded away from zero. Without a pattern, the result is the shortest
// decimal number that is read back as the same value.
//
//     D3  at least three digits       F1  one decimal       N1  one decimal, with commas       X2  hexadecimal
//     #,0.0#%   "0" is a digit, "#" a digit if needed, "," puts commas in, "%" gives per cent; other text stays
//     +#;-#;0   patterns for positive and negative numbers and for zero
std::string FormatNumber(std::int64_t number, std::string_view pattern);
std::string FormatNumber(std::uint64_t number, std::string_view pattern);
std::string FormatNumber(float number, std::string_view pattern);
std::string FormatNumber(double number, std::string_view pattern);

} // namespace Engine
