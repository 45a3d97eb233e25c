#include "shared/extensions/DateTimeExtensions.h"

using namespace Shared::Extensions::DateTimeExtensions;

TEST(DateTimeExtensions, AWeekStartsAtMidnightOfItsFirstDay)
{
    const Date monday(2024, 3, 11);
    EXPECT_EQ(StartOfWeek(monday.AddHours(10.5), DayOfWeek::Monday), monday);
    EXPECT_EQ(StartOfWeek(monday.AddDays(6.9), DayOfWeek::Monday), monday);
    EXPECT_EQ(StartOfWeek(monday, DayOfWeek::Sunday), monday.AddDays(-1));
}

TEST(DateTimeExtensions, TheNightEndsASecondBeforeSix)
{
    EXPECT_TRUE(IsMidnight(Date(2024, 3, 11)));
    EXPECT_TRUE(IsMidnight(Date(2024, 3, 11, 5, 59, 59)));
    EXPECT_FALSE(IsMidnight(Date(2024, 3, 11, 5, 59, 59, 500)));
    EXPECT_FALSE(IsMidnight(Date(2024, 3, 11, 23, 59, 59)));
}

TEST(DateTimeExtensions, HalfASecondIsRoundedUp)
{
    const Date noon(2024, 3, 11, 12);
    EXPECT_EQ(RoundMillisecond(noon.AddSeconds(0.5)), noon.AddSeconds(1));
    EXPECT_EQ(RoundMillisecond(noon + TimeSpan::FromTicks(4'999'999)), noon);
    EXPECT_EQ(Round(noon.AddSeconds(7), TimeSpan()), noon.AddSeconds(7));
}
