#include "engine/net/RpcError.h"
#include "features/mileage/MileageHelper.h"
#include "features/mileage/MileageNextRankGauge.h"
#include "features/mileage/MileageRankPopup.h"
#include "features/mileage/NextMileageCheckSaveData.h"
#include "master/missions/MileageMaster.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/gauges/Gauge.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class MileageTest : public ScreenTest {
protected:
    static void SpendDiamonds() { NextMileageCheckSaveData::Load().RecordUseDiamond(); }
};

TEST_F(MileageTest, ANewMonthBeginsAtTheDailyResetHour)
{
    FillTable<CommonValueMaster>({{.Id = CommonValueType::GameLogicHours, .Value = 5}});
    const std::pair<Date, Date> cases[] = {{Date(2024, 4, 1, 3, 0, 0), Date(2024, 4, 1, 5, 0, 0)},
                                           {Date(2024, 4, 1, 5, 0, 1), Date(2024, 5, 1, 5, 0, 0)},
                                           {Date(2024, 1, 31, 12, 0, 0), Date(2024, 2, 1, 5, 0, 0)},
                                           {Date(2024, 12, 31, 23, 0, 0), Date(2025, 1, 1, 5, 0, 0)}};
    for (const auto& [now, updateDay] : cases) {
        DateTimeHelper::SetServerTime(now);
        EXPECT_EQ(MileageHelper::GetUpdateDay(), updateDay);
    }
}

TEST_F(MileageTest, SpendingDiamondsAnnouncesARankRiseOnce)
{
    _server.TakeCalls();
    Await(MileageHelper::CheckNextMonthAsync());
    EXPECT_TRUE(_server.TakeCalls().empty());

    // Pretends that the last check found -1 points. The server now reports 0 points, which bring a higher rank in this
    // made-up table.
    FillTable<MileageMaster>(
        {{.Rank = MileageRank::Normal, .NeedMilePoint = -1}, {.Rank = MileageRank::Silver, .NeedMilePoint = 0}});
    NextMileageCheckSaveData().Save("2000/01/01", -1);
    SpendDiamonds();
    Await(MileageHelper::CheckNextMonthAsync());

    NextMileageCheckSaveData().Save(DateTimeHelper::ToStringJP(MileageHelper::GetUpdateDay(), "yyyy/MM/dd"), -1);
    SpendDiamonds();
    _server.Command("fail GetMileageStatusAsync 203");
    const auto failed = MileageHelper::CheckNextMonthAsync();
    Press("OK");
    EXPECT_THROW(Await(failed), RpcError);

    const auto first = MileageHelper::CheckNextMonthAsync(), second = MileageHelper::CheckNextMonthAsync();
    AwaitText("下個月的里程等級");
    Await(second);
    EXPECT_TRUE(Shows("銀卡"));
    EXPECT_FALSE(NextMileageCheckSaveData::Load().HasUseDiamondRecord())
        << "the rise must count as announced as soon as the popup is open, because the player may leave by a link";
    Press("關閉");
    Await(first);
    SpendDiamonds();
    Await(MileageHelper::CheckNextMonthAsync());
    EXPECT_FALSE(NextMileageCheckSaveData::Load().HasUseDiamondRecord());
}

TEST_F(MileageTest, TheRankPopupLeadsToStatusAndRewards)
{
    const auto popup = Await(Orvel::Popup::PopupCreator::CreateAsync<MileageRankPopup>());
    Await(popup->ShowCurrentMonthRankAsync(MileageRank::Gold));
    EXPECT_TRUE(Shows("金卡的每日登入獎勵"));
    Press("里程");
    AwaitText("本月累積里程");
    Settle();
    EXPECT_THAT(TextOf("thisMonth"), HasSubstr(":59 為止"));
    EXPECT_THAT(TextOf("nextMonth"), HasSubstr(":00 起"));
    EXPECT_EQ(TextOf("remaining"), "1000");

    Press("allRewards");
    AwaitText("里程登入獎勵");
    Settle();
    EXPECT_EQ(TextsOf("ranks").front(), "白金卡");
    EXPECT_THAT(TextsOf(Named("ownRank")->Parent()), ElementsAre("一般", "一般等級沒有里程登入獎勵。"));
}

TEST_F(MileageTest, TheGaugeShowsThePointsToTheNextRank)
{
    const auto gauge = Show(R"(<Node><MileageNextRankGauge/></Node>)")->Find<MileageNextRankGauge>();
    gauge->SetData(7500);
    EXPECT_FLOAT_EQ(gauge->GetNode()->Find<Gauge>()->FillAmount(), 0.5f);
    EXPECT_TRUE(Labelled("金卡"));

    gauge->PlayGaugeAnimation(7500, 30000);
    StepSeconds(0.4f);
    EXPECT_EQ(TextOf("remaining"), "2500");
    StepSeconds(1.3f);
    EXPECT_TRUE(Shows("+22500") && Named("highest"));
    EXPECT_FALSE(Named("remaining"));

    // Next month's tables may have a rank that this release does not know.
    FillTable<MileageMaster>({{.Rank = MileageRank::Normal}, {.Rank = MileageRank(5), .NeedMilePoint = 90000}});
    gauge->SetData(90000);
    EXPECT_TRUE(Named("highest"));

    // Silver is the highest rank if the tables have no other ranks than these.
    FillTable<MileageMaster>({{.Rank = MileageRank::Normal}, {.Rank = MileageRank::Silver, .NeedMilePoint = 5000}});
    gauge->SetData(2000);
    EXPECT_EQ(TextOf("remaining"), "3000");
    gauge->SetData(5000);
    EXPECT_TRUE(Named("highest"));
}

} // namespace
