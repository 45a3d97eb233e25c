#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "core/Date.h"

enum class DateSelectCategory;

// The current date and time of the game, which follow the server's clock. Also writes times for the player, such as how
// many days are left.
class DateTimeHelper {
public:
    static Date Now();
    // Sets the current time. From then on, Now() advances with the device's clock.
    static void SetServerTime(Date serverTime);
    // Replaces the clock by which Now() advances, and forgets the server's time. The default is the machine's clock.
    // The client sets the engine's clock, the server its own, and a test any clock that it needs.
    static void SetDeviceClock(std::function<Date()> clock);

    // Whether to show a countdown. This is the case when the end is less than a year away.
    static bool NeedsRemainString(TimeSpan timeSpan);
    static bool NeedsRemainString(Date endTime);
    static std::string GetRemainString(Date time);
    static std::string GetLastLoginString(Date date);
    static std::string GetResetItemDetailString(DateSelectCategory resetType, int resetValue);
    // Despite its name, this formats the date in Traditional Chinese. The pattern is as for Date::ToString. It can also
    // contain MMM or MMMM for the name of the month, ddd or dddd for the weekday, and tt for morning or afternoon.
    static std::string ToStringJP(Date date, std::string_view format);

    static Date Min(Date a, Date b) { return a < b ? a : b; }
    static Date Max(Date a, Date b) { return a > b ? a : b; }
};
