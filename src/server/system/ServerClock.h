#pragma once

#include "core/Date.h"

#include <optional>

namespace Server {

// The wall clock of the game's region, in which every date on the wire and in the tables is written.
class ServerClock {
public:
    static constexpr TimeSpan RegionOffset = TimeSpan::FromHours(8);

    Date Now() const;

    // From now on the date is that of a client whose clock is stepped, and stands still between its calls.
    void Follow(Date clientUtc);

    // Shifts the clock so that it shows `now`; it runs on from there.
    void MoveTo(Date now) { _shift += now - Now(); }

private:
    std::optional<Date> _followedUtc;
    TimeSpan _shift;
};

} // namespace Server
