#pragma once

#include "shared/helpers/RegionOffset.h"

#include <optional>

namespace Server {

// The wall clock of the game's region, in which every date on the wire and in the tables is written.
class ServerClock {
public:
    static constexpr TimeSpan RegionOffset = ::RegionOffset;

    Date Now() const;
    // Runs on evenly when somebody sets the date. Only differences between two readings of one process mean anything.
    TimeSpan Steady() const;

    // From now on this is the clock of a client whose time is stepped, and it stands still between its calls.
    void Follow(Date clientUtc);

    // Somebody sets the date, which runs on from there. No time goes by.
    void SetDate(Date now) { _shift += now - Now(); }
    // All the time until then goes by at once, for tests.
    void PassUntil(Date then) { _skipped += then - Now(); }

private:
    std::optional<Date> _followedUtc;
    TimeSpan _shift;
    TimeSpan _skipped;
};

} // namespace Server
