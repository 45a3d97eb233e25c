#include "server/system/ServerClock.h"

namespace Server {

Date ServerClock::Now() const
{
    return _followedUtc.value_or(Date::MachineUtcNow()) + RegionOffset + _shift;
}

void ServerClock::Follow(Date clientUtc)
{
    // A clock that was moved before the client's first call keeps the date that it was moved to.
    if (!_followedUtc && _shift != TimeSpan())
        _shift += Date::MachineUtcNow() - clientUtc;
    _followedUtc = clientUtc;
}

} // namespace Server
