#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace NumberExtensions {

// "1,234,567".
std::string ToCommaString(std::int64_t number);
// The English suffix alone: "st" for 21, "th" for 11.
std::string GetOrdinal(int number);
// 39 for 0.399, but 40 for 0.39999998: a float may lack that much.
int WholePercent(float fraction);
// The size of a download as players read it: "1.50MB".
std::string ToMB(std::int64_t bytes);

} // namespace NumberExtensions
