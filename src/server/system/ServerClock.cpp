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
    // From the first call of this function on, the clock is based on the client's time instead of the machine's. If a
    // date was set before, `_shift` is adapted to the new base, so that the clock still shows the date that was set.
    if (!_followedUtc && _shift != TimeSpan())
        _shift += Date::MachineUtcNow() - clientUtc;
    _followedUtc = clientUtc;
}

} // namespace Server
