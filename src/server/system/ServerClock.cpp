#include "server/system/ServerClock.h"

#include <chrono>

namespace Server {

Date ServerClock::Now() const
{
    return _followedUtc.value_or(Date::MachineUtcNow()) + RegionOffset + _shift + _skipped;
}

TimeSpan ServerClock::Steady() const
{
    if (_followedUtc)
        return *_followedUtc - Date() + _skipped;
    const std::chrono::duration<double> sinceBoot = std::chrono::steady_clock::now().time_since_epoch();
    return TimeSpan::FromSeconds(sinceBoot.count()) + _skipped;
}

void ServerClock::Follow(Date clientUtc)
{
    // The first call of this function replaces the machine's time by the client's. If a date was set before that, the
    // difference between the two times is added to `_shift`, so that the clock still shows this date.
    if (!_followedUtc && _shift != TimeSpan())
        _shift += Date::MachineUtcNow() - clientUtc;
    _followedUtc = clientUtc;
}

} // namespace Server
