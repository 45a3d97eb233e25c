#pragma once

#include <stdexcept>
#include <string>

namespace Orvel::ADV {

// A place in a script: the file, and the number of the line, counted from 1.
struct ADVScriptPlace {
    std::string ToString() const { return File + ":" + std::to_string(Line); }

    std::string File;
    int Line = 0;
};

// A mistake that is found while a script is loaded or played. The text of the error begins with the file and the line.
class ADVScriptError : public std::runtime_error {
public:
    ADVScriptError(ADVScriptPlace place, const std::string& message)
        : runtime_error(place.ToString() + ": " + message), Place(std::move(place))
    {
    }

    ADVScriptPlace Place;
};

} // namespace Orvel::ADV
