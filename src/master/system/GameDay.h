#pragma once

#include "core/Date.h"

// When the game's day that includes this time began: at the hour GameLogicHours, which may be of the date before.
Date StartOfGameDay(Date time);

// A stretch of time that is not over, such as today, and in which something is counted.
struct RunningPeriod {
    Date Start;
    Date Now;

    // A stored time that lies ahead was written while the machine's clock ran ahead, and counts as past. Otherwise
    // nothing would begin anew until that time has come.
    bool Includes(Date time) const { return Start <= time && time <= Now; }
};

RunningPeriod GameDayUntil(Date now);
