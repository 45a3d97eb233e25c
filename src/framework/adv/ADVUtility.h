#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Orvel::ADV {

struct ADVUtility {
    // Removes spaces and full-width spaces from both ends. Other white space, such as tabs, stays.
    static std::string Trim(std::string_view targetStr);
    // SplitNewline() and SplitOn() keep empty pieces, for example between two separators in a row.
    static std::vector<std::string> SplitNewline(std::string_view targetStr);
    static std::vector<std::string> SplitOn(std::string_view text, std::string_view separator);
    // Turns backslashes into slashes, and shortens "a/./b" to "a/b" and "a/b/../c" to "a/c". The first folder of a
    // relative path is never removed, so "a/../b" stays as it is. A path such as "../a" also stays, and leads out of
    // the folder in which it begins. So check the result with SafePath() before use.
    static std::string NormalizePath(std::string_view targetStr);
};

} // namespace Orvel::ADV
