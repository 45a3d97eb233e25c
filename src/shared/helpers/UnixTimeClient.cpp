#include "shared/helpers/UnixTime.h"

#include "engine/app/Clock.h"

namespace Orvel {
namespace {

std::int64_t savedUnixTime = 0;
Date savedLocalTime = Date::UnixEpoch();

} // namespace

std::int64_t UnixTime::Now()
{
    return savedUnixTime + (Clock::UtcNow() - savedLocalTime).Ticks() / TimeSpan::TicksPerSecond;
}

void UnixTime::SetNow(std::int64_t seconds)
{
    savedUnixTime = seconds;
    savedLocalTime = Clock::UtcNow();
}

} // namespace Orvel
