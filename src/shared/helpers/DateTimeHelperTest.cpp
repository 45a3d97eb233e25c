#include "shared/helpers/DateTimeHelper.h"

#include "shared/objects/MissionTypes.h"
#include "shared/testing/SampleWorld.h"

using SampleWorld::Now;

TEST(DateTimeHelper, TheTimeContinuesFromTheServersTime)
{
    Date device(2000, 1, 1);
    DateTimeHelper::SetDeviceClock([&] { return device; });
    EXPECT_EQ(DateTimeHelper::Now(), device);
    DateTimeHelper::SetServerTime(Now);
    device = device.AddMinutes(5);
    EXPECT_EQ(DateTimeHelper::Now(), Now.AddMinutes(5));
}

TEST(DateTimeHelper, RemainingTimeIsShownInTheLargestWholeUnit)
{
    SampleWorld::StopClock();
    const std::pair<Date, const char*> cases[]{
        {Now, "結束"},
        {Now.AddSeconds(59), "還有 1分  未満"},
        {Now.AddMinutes(59.9), "還有 59分"},
        {Now.AddHours(1), "還有 1小時"},
        {Now.AddHours(29), "還有 1日"},
        {Now.AddDays(364.9), "還有 364日"},
        {Now.AddDays(365), "無"},
    };
    for (const auto& [end, text] : cases)
        EXPECT_EQ(DateTimeHelper::GetRemainString(end), text);
    EXPECT_TRUE(DateTimeHelper::NeedsRemainString(Now.AddHours(-23)));
    EXPECT_FALSE(DateTimeHelper::NeedsRemainString(Now.AddHours(-24)));
}

TEST(DateTimeHelper, TheLastLoginIsShownAsAnApproximateTime)
{
    SampleWorld::StopClock();
    const std::pair<double, const char*> cases[]{
        {-50, "1小時前"}, {0.3, "1小時前"}, {1, "3小時前"},  {5, "6小時前"},       {6, "12小時前"},
        {12, "24小時前"}, {24, "1天前"},    {767, "31天前"}, {768, "1個月以上前"},
    };
    for (const auto& [hoursAgo, text] : cases)
        EXPECT_EQ(DateTimeHelper::GetLastLoginString(Now.AddHours(-hoursAgo)), text);
}

TEST(DateTimeHelper, DescribesDailyWeeklyAndMonthlyResets)
{
    using enum DateSelectCategory;
    EXPECT_EQ(DateTimeHelper::GetResetItemDetailString(Daily, 0), "毎日重置");
    EXPECT_EQ(DateTimeHelper::GetResetItemDetailString(Daily, 3), "每3天重置一次");
    EXPECT_EQ(DateTimeHelper::GetResetItemDetailString(Weekly, 8), "毎週一重置");
    EXPECT_EQ(DateTimeHelper::GetResetItemDetailString(Weekly, -1), "毎週六重置");
    EXPECT_EQ(DateTimeHelper::GetResetItemDetailString(Monthly, 15), "毎月15日重置");
    EXPECT_EQ(DateTimeHelper::GetResetItemDetailString(None, 5), "");
}

TEST(DateTimeHelper, WeekdaysAndMonthsAreWrittenInChinese)
{
    EXPECT_EQ(DateTimeHelper::ToStringJP(Now, "yyyy/MM/dd(ddd) tt h:mm"), "2024/03/13(週三) 上午 10:00");
    EXPECT_EQ(DateTimeHelper::ToStringJP(Now, "MMMMd日 dddd"), "三月13日 星期三");
}
