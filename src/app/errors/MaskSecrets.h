#pragma once

#include <string>
#include <string_view>

// The text with "***" for every word that may be a secret: the value behind a name such as "password" or "p", and
// whatever looks like a token or a transfer code.
std::string MaskSecrets(std::string_view text);
