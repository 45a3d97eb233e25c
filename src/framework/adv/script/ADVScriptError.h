#pragma once

#include <stdexcept>
#include <string>

namespace Orvel::ADV {

// A line of a script, counted from 1.
struct ADVScriptPlace {
    std::string ToString() const { return File + ":" + std::to_string(Line); }

    std::string File;
    int Line = 0;
};

// A mistake in a script, found as it loads or plays. Its text begins with file and line.
class ADVScriptError : public std::runtime_error {
public:
    ADVScriptError(ADVScriptPlace place, const std::string& message)
        : runtime_error(place.ToString() + ": " + message), Place(std::move(place))
    {
    }

    ADVScriptPlace Place;
};

} // namespace Orvel::ADV
