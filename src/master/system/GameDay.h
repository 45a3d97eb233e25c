#pragma once

#include "core/Date.h"

// Returns the start of the game day to which this time belongs. Game days begin at the hour GameLogicHours, so the
// hours after midnight belong to the previous day.
Date StartOfGameDay(Date time);

// The present day, or another period that has not ended yet. It is used to count what happened in the period so far.
struct RunningPeriod {
    Date Start;
    Date Now;

    // Whether something that happened at `time` belongs to this period. If the machine's clock was once ahead, `time`
    // can lie in the future. Future times do not belong to the period. Otherwise they would count in every period until
    // they are reached.
    bool Includes(Date time) const { return Start <= time && time <= Now; }
};

RunningPeriod GameDayUntil(Date now);
