#include "shared/extensions/DateTimeExtensions.h"

#include "shared/consts/Consts.h"

namespace Shared::Extensions::DateTimeExtensions {

Date StartOfWeek(Date date, DayOfWeek firstDay)
{
    const int daysBack = (static_cast<int>(date.Weekday()) - static_cast<int>(firstDay) + 7) % 7;
    return date.StartOfDay().AddDays(-daysBack);
}

Date ModifyTime(Date date, int hour, int minute, int second)
{
    return {date.Year(), date.Month(), date.Day(), hour, minute, second};
}

bool IsMidnight(Date date)
{
    return date <= ModifyTime(date, Consts::TimeConsts::MidnightEndHour, 0, 0).AddSeconds(-1);
}

Date Truncate(Date date, TimeSpan span)
{
    return span.Ticks() == 0 ? date : date - TimeSpan::FromTicks(date.Ticks() % span.Ticks());
}

Date Round(Date date, TimeSpan span)
{
    return Truncate(date + TimeSpan::FromTicks(span.Ticks() / 2), span);
}

Date RoundMillisecond(Date date)
{
    return Round(date, TimeSpan::FromSeconds(1));
}

} // namespace Shared::Extensions::DateTimeExtensions
