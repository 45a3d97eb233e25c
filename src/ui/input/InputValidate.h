#pragma once

#include <string>
#include <string_view>

namespace InputValidate {

// Makes a text fit for a label of one line: removes line breaks, and characters from U+10000 up, such as emoji.
std::string Cleanup(std::string_view text);

} // namespace InputValidate
