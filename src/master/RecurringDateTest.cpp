#include "master/RecurringDate.h"

#include <gtest/gtest.h>

namespace {

std::string AsOf(const char* now, std::string_view written)
{
    return RecurringDate::AsOf(Date::Parse(now).value(), RecurringDate::Parse(written).value()).ToString();
}

TEST(RecurringDateTest, TheDateMovesOnWhenTheNextTurnBegins)
{
    // The dates with "/5" recur every five weeks. In this cycle, the third week begins on 30 November 2026, the fourth
    // on 7 December and the fifth on 14 December. The next cycle begins on 21 December.
    const struct {
        const char* Now;
        const char* Written;
        const char* Date;
    } cases[] = {
        {"2026-12-21 06:00", "1/5+0T06:00", "2026-12-21 06:00:00"},
        {"2026-12-21 05:59:59", "1/5+0T06:00", "2026-11-16 06:00:00"},
        {"2026-12-28 05:59:59", "1/5+7T05:59:59", "2026-12-28 05:59:59"},
        {"2026-12-31", "1/5+7T05:59:59", "2026-12-28 05:59:59"},
        {"2026-12-31", "2/5+3T18:00", "2026-12-31 18:00:00"},
        {"2026-12-31", "5/5+0T06:00", "2026-12-14 06:00:00"},
        {"2028-02-29", "1/1+1T06:00", "2028-02-29 06:00:00"},
        {"2020-01-01", "1/1+0T06:00", "2019-12-30 06:00:00"},
        {"2027-01-01 03:00", "*-12-31T18:00", "2026-12-31 18:00:00"},
        {"2027-01-01 03:00", "*-01-01T05:59:59", "2027-01-01 05:59:59"},
        {"2026-12-31 20:00", "*-01-01T05:59:59", "2027-01-01 05:59:59"},
        {"2027-08-01", "*-12-31T18:00", "2027-12-31 18:00:00"},
    };
    for (const auto& [now, written, date] : cases)
        EXPECT_EQ(AsOf(now, written), date) << written << " at " << now;

    const Date now(2026, 12, 31);
    for (const Date once : {Date(), Date(2020, 1, 1), Date::Max()})
        EXPECT_EQ(RecurringDate::AsOf(now, once), once);
}

TEST(RecurringDateTest, InvalidTextIsRefused)
{
    for (const char* text : {"", "6/5+0T06:00", "0/5+0T06:00", "1/100+0T06:00", "1/5+36T06:00", "1/5+-1T06:00", "1/5+0",
                             "1/5T06:00", "1/5+0T25:00", "+1/5T06:00", "*-13-01", "*", "2024-01-01"})
        EXPECT_FALSE(RecurringDate::Parse(text)) << text;
}

} // namespace
