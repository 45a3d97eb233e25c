#pragma once

#include "engine/tasks/Task.h"

#include <optional>
#include <string>

namespace Orvel::ADV {

// Lets a game convert each text just before it is shown, after all other conversions. This base class leaves the texts
// as they are. To convert them, derive a class from it.
class ADVMessageParameterManager {
public:
    virtual ~ADVMessageParameterManager() = default;

    virtual Task<> InitializeAsync() { return {}; }
    // Returns the text to show in place of `str`. If it returns std::nullopt, `str` itself is shown.
    virtual std::optional<std::string> ConvertMessage(const std::string& str) { return str; }
};

} // namespace Orvel::ADV
