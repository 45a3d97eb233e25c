#pragma once

#include "core/Bytes.h"

#include <map>

namespace WebUtility {

std::string ToBase64UrlString(ByteView bytes);
// Throws std::invalid_argument if the text is not valid Base64Url.
Bytes FromBase64UrlString(std::string_view text);

// Percent-encodes all but letters, digits and "-._~".
std::string UrlEncode(std::string_view text);

// Returns the keys and values that follow the first "?" of an address. Nothing is percent-decoded, a fragment ("#top")
// stays in the last value, and what follows a second "=" in one item is dropped. Throws std::invalid_argument when a
// key occurs twice.
std::map<std::string, std::string> ParseQueryString(std::string_view url);

} // namespace WebUtility
