#pragma once

#include "core/Date.h"

namespace Shared::Extensions::DateTimeExtensions {

// Returns 00:00 on the first day of the date's week, when weeks begin on `firstDay`.
Date StartOfWeek(Date date, DayOfWeek firstDay);
// Returns the same day at another time of day. Throws when there is no such time, as with 24:00.
Date ModifyTime(Date date, int hour, int minute, int second);
// Whether the time of day is from 00:00:00 to 05:59:59, which still belongs to the previous day of the game.
bool IsMidnight(Date date);

// Truncate() rounds down to a multiple of the span, Round() to the nearest multiple. Round() rounds halves up.
Date Truncate(Date date, TimeSpan span);
Date Round(Date date, TimeSpan span);
// Rounds the milliseconds away, to the nearest whole second.
Date RoundMillisecond(Date date);

} // namespace Shared::Extensions::DateTimeExtensions
