#include "engine/app/Clock.h"
#include "shared/helpers/DateTimeHelper.h"

// Where there is an engine, "now" runs by its clock, and so moves in steps when that does.
[[maybe_unused]] static const bool isOnEngineClock = [] {
    DateTimeHelper::SetDeviceClock(Clock::LocalNow);
    return true;
}();
