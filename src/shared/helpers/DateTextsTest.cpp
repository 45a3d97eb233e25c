#include "shared/helpers/DateTexts.h"

TEST(DateTexts, APeriodThatEndsJustBeforeTheHourReadsAsTheFullHour)
{
    const Date end(2026, 12, 27, 20, 59, 59);
    EXPECT_EQ(DateTexts::Until(end), "12/27 20:59 為止");
    EXPECT_EQ(DateTexts::Period(Date(2026, 12, 20, 15), end.AddSeconds(0.6)), "舉辦時間 12/20 15:00〜12/27 21:00");
}
