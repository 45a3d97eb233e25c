#pragma once

#include "core/Record.h"

namespace Shared::Objects {

// The player's stamina. It fills by itself, one point an hour.
struct Voltage {
    static constexpr int RecoverySeconds = 3600;
    static constexpr int MaxCount = 10; // it fills by itself up to this; items can raise it further

    Date LastModifiedDateTime;
    int LastModifiedValue = 0;

    int GetCurrentValue() const;
    // The time until it is full.
    TimeSpan GetMaxRecoveryTime() const;

    static const RecordTable<Voltage>& Describe();
};

} // namespace Shared::Objects
