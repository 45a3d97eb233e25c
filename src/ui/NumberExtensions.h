#pragma once

#include <cstdint>
#include <string>

namespace NumberExtensions {

// "1,234,567".
std::string ToCommaString(int number);
// The size of a download as players read it: "1.50MB".
std::string ToMB(std::int64_t bytes);

} // namespace NumberExtensions
