#include "engine/app/Clock.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/helpers/RegionOffset.h"

// Where there is an engine, "now" runs by its clock, and so moves in steps when that does. Not by the local time, which
// jumps when summer time begins or ends.
[[maybe_unused]] static const bool isOnEngineClock = [] {
    DateTimeHelper::SetDeviceClock([] { return Clock::UtcNow() + RegionOffset; });
    return true;
}();
