#include "core/Date.h"

namespace Engine {
namespace {

TEST(Date, KnowsTheCalendarFromYear1To9999)
{
    EXPECT_EQ(Date().ToString(), "0001-01-01 00:00:00");
    EXPECT_EQ(Date::Max().ToString(), "9999-12-31 23:59:59.9999999");
    EXPECT_EQ(Date(2024, 1, 1).UnixSeconds(), 1'704'067'200);
    EXPECT_EQ(Date(2024, 3, 10).Weekday(), DayOfWeek::Sunday);
    EXPECT_EQ(Date(2100, 2, 28, 23).AddHours(1.5), Date(2100, 3, 1, 0, 30));
    EXPECT_EQ(Date(2024, 1, 31, 6).AddMonths(1), Date(2024, 2, 29, 6));
    EXPECT_EQ(Date(2024, 1, 31).AddMonths(-2), Date(2023, 11, 30));
    EXPECT_THROW(Date(2023, 2, 29), std::out_of_range);
}

TEST(Date, ArithmeticStopsAtTheFirstAndLastDate)
{
    EXPECT_EQ(Date().AddHours(-6), Date::Min());
    EXPECT_EQ(Date::Max().AddDays(1e30), Date::Max());
    EXPECT_EQ(Date(2024, 1, 1).AddYears(INT_MAX), Date::Max());
    EXPECT_EQ(Date::FromUnixSeconds(INT64_MIN), Date::Min());
}

TEST(Date, ParsesDatesAndRefusesInvalidText)
{
    EXPECT_EQ(Date::Parse("2024/3/9"), Date(2024, 3, 9));
    EXPECT_EQ(Date::Parse("2024-03-09T06:30"), Date(2024, 3, 9, 6, 30));
    EXPECT_EQ(Date::Parse("2024-03-09 06:30:01.25"), Date(2024, 3, 9, 6, 30, 1, 250));
    for (const char* text :
         {"", "24-03-09", "2024-13-01", "2023-02-29", "2024-03-09 24:00", "2024-03-09 6", "2024-03-09x"})
        EXPECT_EQ(Date::Parse(text), std::nullopt) << text;
}

} // namespace
} // namespace Engine
