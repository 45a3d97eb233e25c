#pragma once

#include "core/Date.h"

// Returns when the game's day to which this time belongs has begun. A day begins at the hour GameLogicHours, so the
// hours after midnight belong to the day before.
Date StartOfGameDay(Date time);

// A period that still goes on, such as today, and in which something is counted.
struct RunningPeriod {
    Date Start;
    Date Now;

    // Whether something that happened at `time` counts for this period. A stored time can lie in the future, if the
    // machine's clock was ahead when it was stored. It does not count, because otherwise the next period could not
    // start from zero until that time has come.
    bool Includes(Date time) const { return Start <= time && time <= Now; }
};

RunningPeriod GameDayUntil(Date now);
