#pragma once

#include "core/Bytes.h"

#include <map>

namespace WebUtility {

std::string ToBase64UrlString(ByteView bytes);
// Throws std::invalid_argument for a text that is none.
Bytes FromBase64UrlString(std::string_view text);

// Percent-encodes all but letters, digits and "-._~".
std::string UrlEncode(std::string_view text);

// What stands behind the first "?". Nothing is percent-decoded, a fragment stays in the last value, and what follows
// a second "=" is dropped. Throws std::invalid_argument when a key occurs twice.
std::map<std::string, std::string> ParseQueryString(std::string_view url);

} // namespace WebUtility
