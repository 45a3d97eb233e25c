#include "master/missions/IMissionDetail.h"
#include "master/missions/MileageMaster.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "shared/services/PurchaseRecords.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;

namespace {

TEST(MissionGroupMasterTest, MissionsResetWhenTheGamesDayOrWeekBegins)
{
    using enum DateSelectCategory;
    FillTable<CommonValueMaster>({{.Id = CommonValueType::GameLogicHours, .Value = 4}});
    // 11 March 2024 is a Monday.
    const auto march = [](int day, int hour) { return Date(2024, 3, day, hour); };
    const auto before = [&](int day) { return march(day, 4).AddSeconds(-1); };
    const Date termStart = march(2, 12), termEnd = march(28, 0);

    struct Case {
        DateSelectCategory Reset;
        Date Now, Start, End;
    };
    const Case cases[] = {
        {Daily, march(13, 10), march(13, 4), before(14)},  {Daily, march(11, 2), march(10, 4), before(11)},
        {Daily, march(2, 13), termStart, before(3)},       {Daily, march(27, 10), march(27, 4), termEnd},
        {Weekly, march(13, 10), march(11, 4), before(18)}, {Weekly, march(11, 2), march(4, 4), before(11)},
        {Weekly, march(11, 4), march(11, 4), before(18)},  {Weekly, march(17, 22), march(11, 4), before(18)},
        {Monthly, march(13, 10), termStart, termEnd},      {None, march(13, 10), termStart, termEnd},
    };
    for (const auto& [reset, now, start, end] : cases) {
        StopClock(now);
        const MissionGroupMaster group{.StartDate = termStart, .EndDate = termEnd, .ResetType = reset};
        EXPECT_EQ(group.GetMissionOpenPeriod(), std::pair(start, end)) << EnumName(reset) << " at " << now;
    }
}

TEST(MissionGroupMasterTest, ASubscriptionIsNoLongerValidAtTheMomentItExpires)
{
    StopClock();
    OrderedMap<int, Shared::Services::SubscriptionResponse> subscriptions;
    subscriptions[1].ExpireAt = Now.AddSeconds(1);
    subscriptions[2].ExpireAt = Now;
    subscriptions[3] = {};
    for (const auto [id, isValid] : {std::pair{0, true}, {1, true}, {2, false}, {3, false}, {4, false}})
        EXPECT_EQ(MissionGroupMaster{.SubscriptionId = id}.IsSubscriptionValid(subscriptions), isValid) << id;
}

TEST(IMissionDetailTest, MissionsAndAchievementsCanBeReadInTheSameWay)
{
    FillTable<RewardMaster>({{.Id = 1}, {.Id = 2}});
    FillTable<MissionGroupMaster>({{.Id = 4, .Name = "Daily"}});
    FillTable<MissionPanelMaster>({{.Id = 3, .GroupPrimaryKey = 4}});
    const MissionDetailMaster missionRow{.PanelPrimaryKey = 3,
                                         .Title = "Play",
                                         .ConditionId = 1050001,
                                         .ConditionValues = {5, 42},
                                         .RewardsPrimaryKey = {2, 1}};
    const AchievementMaster achievementRow{.ConditionId = 1050001};
    const IMissionDetail mission = &missionRow, achievement = &achievementRow;

    EXPECT_EQ(mission.Title(), "Play");
    EXPECT_EQ(mission.ConditionValue(), 5);
    EXPECT_EQ(mission.RewardMaster(), RewardMaster::Get(2));
    EXPECT_EQ(mission.NotifyGroupName(), "Daily");
    EXPECT_TRUE(mission.IsChallengeMusicMission());

    EXPECT_EQ(achievement.NotifyGroupName(), "成就");
    EXPECT_FALSE(achievement.IsChallengeMusicMission());
    EXPECT_THROW(achievement.ConditionValue(), std::out_of_range);
    EXPECT_THROW(achievement.RewardMaster(), std::out_of_range);
}

TEST(MileageMasterTest, TheRankIsTheHighestThatThePointsReach)
{
    using enum MileageRank;
    FillTable<MileageMaster>(
        {{.Rank = Normal}, {.Rank = Bronze, .NeedMilePoint = 1000}, {.Rank = Silver, .NeedMilePoint = 5000}});
    for (const auto [points, rank] : {std::pair{0, Normal}, {999, Normal}, {1000, Bronze}, {100000, Silver}})
        EXPECT_EQ(MileageMaster::Get(points), MileageMaster::Get(rank)) << points;
    EXPECT_THROW(MileageMaster::Get(-1), MasterNotFoundError);
}

TEST(CampaignMasterTest, PointsAreMultipliedOnlyUntilTheEndDate)
{
    using CampaignCategoryExtensions::GetValue;
    using enum CampaignCategory;
    FillTable<CampaignMaster>({{.Category = Mileage, .Rate = 1.15f, .EndDate = Now}});

    EXPECT_EQ(GetValue(Mileage, Now, 100), 115);
    EXPECT_EQ(GetValue(Mileage, Now, 6), 6);
    EXPECT_EQ(GetValue(Mileage, Now + TimeSpan::FromTicks(1), 100), 100);
    EXPECT_EQ(GetValue(RaidUserExp, Now, 100), 100);
}

} // namespace
