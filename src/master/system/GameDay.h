#pragma once

#include "core/Date.h"

// Returns the start of the game day to which this time belongs. Game days begin at the hour GameLogicHours, so the
// hours after midnight belong to the previous day.
Date StartOfGameDay(Date time);

// The present day, or another period that has not ended yet. It is used to count what happened in the period so far.
struct RunningPeriod {
    Date Start;
    Date Now;

    // Whether something that happened at `time` belongs to this period. If the machine's clock was ahead, a stored time
    // can lie in the future. Such a time does not belong to the period. Otherwise it would also count in all following
    // periods, until that time is reached.
    bool Includes(Date time) const { return Start <= time && time <= Now; }
};

RunningPeriod GameDayUntil(Date now);
