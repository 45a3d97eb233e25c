#pragma once

#include "core/Date.h"

namespace Shared::Extensions::DateTimeExtensions {

// Midnight of the last such weekday, which may be the day itself.
Date StartOfWeek(Date date, DayOfWeek firstDay);
// The same day at another time. Throws for a time that no clock shows.
Date ModifyTime(Date date, int hour, int minute, int second);
// From 00:00:00 to 05:59:59: still the game's day before.
bool IsMidnight(Date date);

// To a multiple of the span; halves round up.
Date Truncate(Date date, TimeSpan span);
Date Round(Date date, TimeSpan span);
// To the nearest whole second.
Date RoundMillisecond(Date date);

} // namespace Shared::Extensions::DateTimeExtensions
