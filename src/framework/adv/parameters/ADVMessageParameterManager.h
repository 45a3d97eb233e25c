#pragma once

#include "engine/tasks/Task.h"

#include <optional>
#include <string>

namespace Orvel::ADV {

// The last step that a displayed text passes, for a game that has a conversion of its own.
class ADVMessageParameterManager {
public:
    virtual ~ADVMessageParameterManager() = default;

    virtual Task<> InitializeAsync() { return {}; }
    // Nothing keeps the text.
    virtual std::optional<std::string> ConvertMessage(const std::string& str) { return str; }
};

} // namespace Orvel::ADV
