#pragma once

#include "engine/tasks/Task.h"

#include <optional>
#include <string>

namespace Orvel::ADV {

// Converts each text just before it is shown, after all other conversions. This class changes nothing: a game can
// derive from it to convert texts in its own way.
class ADVMessageParameterManager {
public:
    virtual ~ADVMessageParameterManager() = default;

    virtual Task<> InitializeAsync() { return {}; }
    // Returns the text to show. If it returns std::nullopt, the text stays as it is.
    virtual std::optional<std::string> ConvertMessage(const std::string& str) { return str; }
};

} // namespace Orvel::ADV
