#include "features/missions/AchieveListPopUp.h"

#include "features/missions/AchieveListCell.h"
#include "framework/popup/OpenPopup.h"
#include "master/music/MusicMaster.h"
#include "ui/items/testing/ItemsTest.h"

using Shared::Objects::ClearInfo;

namespace {

using AchieveListPopUpTest = ItemsTest;

TEST_F(AchieveListPopUpTest, TheListMarksReachedGoals)
{
    const ChartMaster* chart =
        ChartMaster::First([](const auto* each) { return each->Difficulty == ChartDifficulty::Hard; });
    const ChartAchieveMaster clears{
        .Type = ChartAchieveType::ClearCount, .RewardStockPrimaryKey = 501, .RewardAmount = 3};
    const std::vector<AchieveInfo> goals{{&clears, 10, AchieveState::None},
                                         {&clears, 1, AchieveState::Completed},
                                         {&clears, 7, AchieveState::JustComplete}};
    Await(OpenPopupAsync<AchieveListPopUp>(chart, goals,
                                           std::make_shared<ClearInfo>(ClearInfo{.MaxCombo = 420, .ClearCount = 7})));

    EXPECT_TRUE(Shows("[HARD] " + chart->Music()->Name));
    EXPECT_TRUE(Labelled("420"));
    EXPECT_EQ(TextOf("goals"), "Clear回數 7 x3 1 CLEAR x3 7 CLEAR x3 10");
    const auto cells = Named("goals")->FindAll<AchieveListCell>();
    EXPECT_FALSE(cells.at(0)->GetNode()->AtPath("reached")->Get<ClipPlayer>()->IsPlaying());
    EXPECT_TRUE(Named("reached")->Get<ClipPlayer>()->IsPlaying("Reached"));

    Press("goal");
    AwaitText("乾電池");
}

} // namespace
