#include "ui/items/RewardListPopup.h"

#include "master/events/EventAggregationMaster.h"
#include "master/items/StockMaster.h"
#include "ui/items/RewardListView.h"
#include "ui/items/testing/ItemsTest.h"

namespace {

using Shared::Objects::Reward;
using testing::ElementsAre;
using Category = RewardCategory;
using RewardListPopupTest = ItemsTest;

TEST(RewardMerging, EqualRewardsAreMergedInThePlaceOfTheFirst)
{
    const Reward unitEpisode{Category::Episode, 5, 1, false, EpisodeCategory{1}};
    const Reward otherEpisode{Category::Episode, 5, 1, false, EpisodeCategory{2}};
    EXPECT_THAT(RewardListPopup::Merge({{Category::Stock, 5, 1},
                                        {Category::Stock, 1, 100},
                                        unitEpisode,
                                        {Category::Card, 5, 1},
                                        {Category::Stock, 1, 50, true},
                                        otherEpisode,
                                        {Category::Stock, 1, 7}}),
                ElementsAre(Reward{Category::Stock, 5, 1}, Reward{Category::Stock, 1, 157, true}, unitEpisode,
                            Reward{Category::Card, 5, 1}, otherEpisode));
}

TEST_F(RewardListPopupTest, ASingleRewardIsShownWithItsName)
{
    EXPECT_TRUE(RewardListPopup::ShowAsync("報酬", "請點收", {}).IsDone());

    int shown = 0;
    const Task<> popup =
        RewardListPopup::ShowAsync("報酬", "請點收", {{Category::Stock, 101, 100}, {Category::Stock, 101, 50}},
                                   [&](Ref<RewardListPopup>) { ++shown; });
    StepUntil([&] { return shown > 0; });
    EXPECT_THAT(TextsOf(Named("window")),
                ElementsAre("報酬", "請點收", "x150", StockMaster::Get(101)->Name + "x150", "關閉"));
    StepSeconds(1);
    EXPECT_TRUE(popup.IsRunning());
    Press("關閉");
    Await(popup);
    EXPECT_EQ(shown, 1);
    EXPECT_FALSE(Named("window"));
}

TEST_F(RewardListPopupTest, AnUnknownRewardDoesNotHideOtherRewards)
{
    const Task<> popup =
        RewardListPopup::ShowAsync("報酬", "", {{Category::Stock, 424242, 1}, {Category::Stock, 101, 9}});
    Settle();
    ExpectError("424242");
    EXPECT_TRUE(Shows("x9"));
    PressBackKey();
    Await(popup);
}

TEST_F(RewardListPopupTest, AReusedCellReportsEachTapOnce)
{
    // A RewardIcon has one icon for cards and another one for stocks. The list mixes cards and stocks, so recycled
    // cells have to change between these two icons.
    std::vector<Reward> rewards;
    for (int index = 0; index < 60; ++index)
        rewards.push_back(index % 3 == 0 ? Reward{Category::Stock, 101, index} : Reward{Category::Card, 114001, index});
    const auto list = Show(R"(<RewardListView size="200 320">
                                <ScrollView id="_scrollRect" style="free">
                                  <RewardListCell id="_listItem" size="160"><RewardIcon id="_rewardIcon"/></RewardListCell>
                                </ScrollView>
                              </RewardListView>)")
                          ->Get<RewardListView>();
    list->Initialize();
    list->SetList(rewards);
    std::vector<int> tapped;
    list->OnSelected().Subscribe(Owner::Program(), [&](const Reward& reward) { tapped.push_back(reward.Num); });

    for (const int index : {0, 1, 30, 31, 32, 59, 3}) {
        list->UpdateSelection(index);
        StepSeconds(1);
        list->UpdateViews();
        for (const Ref<RewardListCell>& cell : list->GetNode()->FindAll<RewardListCell>())
            if (cell->ID == index)
                Tap(cell);
    }
    EXPECT_THAT(tapped, ElementsAre(0, 1, 30, 31, 32, 59, 3));
}

TEST_F(RewardListPopupTest, ThePopupShowsRewardsEarnedWithEventPoints)
{
    const EventPointRewardMaster* first = EventPointRewardMaster::GetList().at(0);
    EXPECT_TRUE(EventPointRewardMaster::ShowRewardPopupAsync(first->AggregationPrimaryKey, 0, 0).IsDone());

    const Task<> popup = EventPointRewardMaster::ShowRewardPopupAsync(first->AggregationPrimaryKey, 0, 1'000'000);
    Settle();
    EXPECT_TRUE(Shows(GetText(CommonTextType::PointRewards)));
    EXPECT_TRUE(Named("RewardListView"));
    Press("關閉");
    Await(popup);
}

} // namespace
