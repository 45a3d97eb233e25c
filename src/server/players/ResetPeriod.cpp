#include "server/players/ResetPeriod.h"

#include "core/Numbers.h"
#include "shared/objects/MissionTypes.h"

namespace Server {
namespace {

// Whether a weekly or monthly limit is reset on that day. When the month is too short for `value`, the reset falls on
// its last day.
bool IsResetDay(DateSelectCategory type, int value, Date day)
{
    if (type == DateSelectCategory::Weekly)
        return static_cast<int>(day.Weekday()) == (value % 7 + 7) % 7;
    return day.Day() == Clamp(value, 1, Date::DaysInMonth(day.Year(), day.Month()));
}

} // namespace

RunningPeriod PeriodOfLimit(DateSelectCategory type, int value, Date firstDay, Date now)
{
    if (type == DateSelectCategory::None)
        return {Date::Min(), Date::Max()};

    Date day = StartOfGameDay(now);
    if (type == DateSelectCategory::Daily) {
        const std::int64_t daysOnSale = (day - StartOfGameDay(firstDay)).Ticks() / TimeSpan::TicksPerDay;
        return {day.AddDays(-(daysOnSale % std::max(value, 1))), now};
    }
    while (!IsResetDay(type, value, day))
        day = day.AddDays(-1);
    return {day, now};
}

} // namespace Server
