#include "engine/app/Clock.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/helpers/RegionOffset.h"

// On the client, the game's time advances with the engine's clock, which tests can stop and step. The machine's local
// time is not used, because it jumps when summer time begins or ends.
[[maybe_unused]] static const bool isOnEngineClock = [] {
    DateTimeHelper::SetDeviceClock([] { return Clock::UtcNow() + RegionOffset; });
    return true;
}();
