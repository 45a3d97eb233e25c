#pragma once

#include <string>
#include <string_view>

namespace InputValidate {

// For labels of one line: without line breaks, and without the characters from U+10000 up, such as emoji.
std::string Cleanup(std::string_view text);

} // namespace InputValidate
