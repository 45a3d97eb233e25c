#include "server/system/ServerClock.h"

namespace Server {

Date ServerClock::Now() const
{
    return _followedUtc.value_or(Date::MachineUtcNow()) + RegionOffset + _shift;
}

} // namespace Server
