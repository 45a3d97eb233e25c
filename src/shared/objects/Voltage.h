#pragma once

#include "core/Record.h"

namespace Shared::Objects {

// The player's stamina. It fills by itself, one point an hour.
struct Voltage {
    static constexpr int RecoverySeconds = 3600;
    // the stamina recovers by itself up to this value; items, diamonds and new player levels can raise it further
    static constexpr int MaxCount = 10;

    Date LastModifiedDateTime;
    int LastModifiedValue = 0;

    int GetCurrentValue() const;
    // The time until the stamina is full.
    TimeSpan GetMaxRecoveryTime() const;

    static const RecordTable<Voltage>& Describe();
};

} // namespace Shared::Objects
