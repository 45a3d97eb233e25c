#pragma once

#include <string>
#include <string_view>

// Returns the text with "***" in place of everything that may be a secret: the value after a name such as "password" or
// "p", and words that look like a token or a transfer code.
std::string MaskSecrets(std::string_view text);
