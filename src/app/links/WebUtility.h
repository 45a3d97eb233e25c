#pragma once

#include "core/Bytes.h"

#include <map>

namespace WebUtility {

std::string ToBase64UrlString(ByteView bytes);
// Throws std::invalid_argument if the text is not valid Base64Url.
Bytes FromBase64UrlString(std::string_view text);

// Percent-encodes all characters except ASCII letters, digits and "-._~".
std::string UrlEncode(std::string_view text);

// Returns the keys and values after the first "?" of an address. They are not percent-decoded. A fragment such as
// "#top" is included in the last value. If an item contains a second "=", the rest of the item is ignored. Throws
// std::invalid_argument if a key occurs twice.
std::map<std::string, std::string> ParseQueryString(std::string_view url);

} // namespace WebUtility
