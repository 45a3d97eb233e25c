#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Engine {

// A number by a pattern; halves are rounded away from zero. No pattern gives the shortest decimal that reads back.
//
//     D3  at least three digits       F1  one decimal       N0  the same with thousands       X2  hexadecimal
//     #,0.0#%   "0" is a digit, "#" a digit if needed, "," asks for thousands, "%" for per cent; other text stays
//     +#;-#;0   patterns for positive and negative numbers and for zero
std::string FormatNumber(std::int64_t number, std::string_view pattern);
std::string FormatNumber(std::uint64_t number, std::string_view pattern);
std::string FormatNumber(float number, std::string_view pattern);
std::string FormatNumber(double number, std::string_view pattern);

} // namespace Engine
