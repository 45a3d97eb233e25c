#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace NumberExtensions {

// Returns "1,234,567" for 1234567.
std::string ToCommaString(std::int64_t number);
// The English suffix alone: "st" for 21, "th" for 11.
std::string GetOrdinal(int number);
// Returns the fraction in whole percent, rounded down: 39 for 0.399. A value that is only just below a whole percent is
// rounded up, because the difference is most likely a rounding error: 40 for 0.39999998.
int WholePercent(float fraction);
// The size of a download as players read it: "1.50MB".
std::string ToMB(std::int64_t bytes);

} // namespace NumberExtensions
