#include "engine/app/Clock.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/helpers/RegionOffset.h"

// On the client, the game's time advances with the engine's clock, and therefore in steps when a test steps that clock.
// It does not use the machine's local time, which jumps when summer time begins or ends.
[[maybe_unused]] static const bool isOnEngineClock = [] {
    DateTimeHelper::SetDeviceClock([] { return Clock::UtcNow() + RegionOffset; });
    return true;
}();
