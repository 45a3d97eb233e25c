#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Orvel::ADV {

struct ADVUtility {
    // Without blanks and full-width blanks at either end. Other white space stays.
    static std::string Trim(std::string_view targetStr);
    // These two keep empty pieces.
    static std::vector<std::string> SplitNewline(std::string_view targetStr);
    static std::vector<std::string> SplitOn(std::string_view text, std::string_view separator);
    // A ".." that climbs above the first folder stays: the result is not yet a safe path.
    static std::string NormalizePath(std::string_view targetStr);
};

} // namespace Orvel::ADV
