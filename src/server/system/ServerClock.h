#pragma once

#include "shared/helpers/RegionOffset.h"

#include <optional>

namespace Server {

// The wall clock of the game's region. All dates in calls and in the tables are in the region's time zone.
class ServerClock {
public:
    static constexpr TimeSpan RegionOffset = ::RegionOffset;

    Date Now() const;
    // Returns a time for measuring how long something takes. Setting the date does not affect it. Only the difference
    // between two results means anything, and only within one process.
    TimeSpan Steady() const;

    // For tests of a client whose clock is stepped. From now on, this clock shows the client's time, and stands still
    // between the client's calls.
    void Follow(Date clientUtc);

    // Sets the date, and goes on from there. This does not count as time that has passed, so Steady() does not change.
    void SetDate(Date now) { _shift += now - Now(); }
    // For tests: moves the clock to this date as if the time had really passed, so Steady() moves too.
    void PassUntil(Date then) { _skipped += then - Now(); }

private:
    std::optional<Date> _followedUtc;
    TimeSpan _shift;
    TimeSpan _skipped;
};

} // namespace Server
