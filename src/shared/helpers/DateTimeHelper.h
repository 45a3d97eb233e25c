#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "core/Date.h"

enum class DateSelectCategory;

// The game's "now", which follows the server's clock, and the usual texts about times.
class DateTimeHelper {
public:
    static Date Now();
    // From now on this is what Now continues from.
    static void SetServerTime(Date serverTime);
    // Replaces the clock that keeps Now running, the machine's at first, and forgets the server's time. The client
    // hands in the engine's clock, the server its own, a test whatever it likes.
    static void SetDeviceClock(std::function<Date()> clock);

    // Whether an end is near enough, less than a year, for a countdown to be shown.
    static bool NeedsRemainString(TimeSpan timeSpan);
    static bool NeedsRemainString(Date endTime);
    static std::string GetRemainString(Date time);
    static std::string GetLastLoginString(Date date);
    static std::string GetResetItemDetailString(DateSelectCategory resetType, int resetValue);
    // The patterns of Date::ToString, and in Traditional Chinese: MMM and MMMM for the month, ddd and dddd for the
    // weekday, tt for the half of the day.
    static std::string ToStringJP(Date date, std::string_view format);

    static Date Min(Date a, Date b) { return a < b ? a : b; }
    static Date Max(Date a, Date b) { return a > b ? a : b; }
};
