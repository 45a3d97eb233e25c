#include "features/shop/boxes/DailyBoxExpirationSaveData.h"

#include "features/shop/boxes/DailyBoxAlertPopup.h"
#include "framework/popup/OpenPopup.h"
#include "framework/popup/testing/PopupTest.h"
#include "net/testing/TestServer.h"
#include "shared/testing/SampleWorld.h"

namespace {

using DailyBoxExpirationTest = PopupTest;

TEST_F(DailyBoxExpirationTest, EachOfTheLastFiveDaysShowsOneAlert)
{
    SampleWorld::StopClock();
    struct Case {
        double DaysLeft;
        std::optional<int> Told;
        std::optional<int> Due;
    };
    const Case cases[] = {{6, {}, {}}, {5, {}, 5},  {4.2, {}, 5}, {4.2, 5, {}},
                          {3.9, 5, 4}, {0.5, 2, 1}, {-1, 1, 0},   {-2, 0, {}}};
    for (const Case& each : cases) {
        DailyBoxExpirationSaveData().Save();
        if (each.Told) {
            for (const int day : {*each.Told + 1, *each.Told})
                DailyBoxExpirationSaveData::Load().MarkAsRead(301, day);
        }
        const Date end = SampleWorld::Now + TimeSpan::FromHours(each.DaysLeft * 24);
        EXPECT_EQ(DailyBoxExpirationSaveData::Load().DueAlert(301, end), each.Due) << each.DaysLeft;
    }
    DailyBoxExpirationSaveData::Load().RemoveOld(301);
    EXPECT_EQ(DailyBoxExpirationSaveData::Load().DueAlert(301, SampleWorld::Now), 0);
}

TEST_F(DailyBoxExpirationTest, TheAlertTellsItsCallerWhetherToOpenTheShop)
{
    SampleWorld::StopClock();
    TestServer::IgnoreMissingPictures();
    for (const bool goes : {true, false}) {
        const auto answer = OpenPopupAsync<DailyBoxAlertPopup>(
            301, Shared::Services::HomeDailyBoxData{"早餐盒", SampleWorld::Now.AddDays(goes ? 1 : -1)});
        AwaitText(goes ? "可延長購買。" : "有效期限已到期。");
        Settle();
        if (goes)
            Press("確認");
        else
            PressBackKey();
        EXPECT_EQ(Await(answer), goes);
    }
}

} // namespace
