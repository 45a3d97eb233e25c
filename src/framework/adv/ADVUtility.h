#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Orvel::ADV {

struct ADVUtility {
    // Removes spaces and full-width spaces from both ends. Other white space, such as tabs, stays.
    static std::string Trim(std::string_view targetStr);
    // Both functions also return empty pieces.
    static std::vector<std::string> SplitNewline(std::string_view targetStr);
    static std::vector<std::string> SplitOn(std::string_view text, std::string_view separator);
    // Resolves "." and ".." and turns backslashes into slashes. The result may still contain a ".." that leads out of
    // the first folder, so it must be checked with SafePath() before use.
    static std::string NormalizePath(std::string_view targetStr);
};

} // namespace Orvel::ADV
