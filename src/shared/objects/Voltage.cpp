#include "shared/objects/Voltage.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "shared/helpers/DateTimeHelper.h"

namespace Shared::Objects {

const RecordTable<Voltage>& Voltage::Describe()
{
    static const RecordTable<Voltage> table{
        "Voltage",
        {0, "LastModifiedDateTime", &Voltage::LastModifiedDateTime},
        {1, "LastModifiedValue", &Voltage::LastModifiedValue},
    };
    return table;
}

// Returns the time from which the recovery is counted. This is the stored time, or now if the stored time lies in the
// future. That happens when the machine's clock was ahead when the time was stored.
static Date BeginOfRecovery(const Voltage& voltage)
{
    return std::min(voltage.LastModifiedDateTime, DateTimeHelper::Now());
}

int Voltage::GetCurrentValue() const
{
    if (LastModifiedValue >= MaxCount)
        return LastModifiedValue;
    // Keep the division in double and the sum in float. Client and server must get exactly the same result.
    const double recovered = (DateTimeHelper::Now() - BeginOfRecovery(*this)).TotalSeconds() / RecoverySeconds;
    return Clamp(Truncate(static_cast<float>(LastModifiedValue) + static_cast<float>(recovered)), 0, MaxCount);
}

TimeSpan Voltage::GetMaxRecoveryTime() const
{
    if (LastModifiedValue >= MaxCount)
        return {};
    const Date full = BeginOfRecovery(*this).AddSeconds((MaxCount - LastModifiedValue) * RecoverySeconds);
    return std::max(full - DateTimeHelper::Now(), TimeSpan());
}

} // namespace Shared::Objects
