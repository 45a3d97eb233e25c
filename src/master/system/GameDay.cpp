#include "master/system/GameDay.h"

#include "shared/helpers/CommonValueType.h"

Date StartOfGameDay(Date time)
{
    const int hour = CommonValueTypeExtensions::GetValue(CommonValueType::GameLogicHours);
    return time.AddHours(-hour).StartOfDay().AddHours(hour);
}

RunningPeriod GameDayUntil(Date now)
{
    return {StartOfGameDay(now), now};
}
