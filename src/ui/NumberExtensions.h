#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace NumberExtensions {

// Returns "1,234,567" for 1234567.
std::string ToCommaString(std::int64_t number);
// The English suffix alone: "st" for 21, "th" for 11.
std::string GetOrdinal(int number);
// Rounds down: 0.399 gives 39. Values just below a whole percent give this percent, because the difference is most
// likely a rounding error: 0.39999998 gives 40.
int WholePercent(float fraction);
// The size of a download as players read it: "1.50MB".
std::string ToMB(std::int64_t bytes);

} // namespace NumberExtensions
