#include "features/cards/testing/CardScreenTest.h"
#include "features/tower/LiveStartTowerInfo.h"
#include "features/tower/TowerDeckCardSelectPresenter.h"
#include "features/tower/TowerDeckSelectPresenter.h"
#include "features/tower/TowerSelectPresenter.h"
#include "features/tower/TowerSelectSaveData.h"
#include "features/tower/TowerStageListView.h"
#include "features/tower/TowerStageSelectPresenter.h"
#include "live/start/LiveStartInfo.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "shared/api/ITowerService.h"
#include "ui/cards/CardIcon.h"

using testing::ElementsAre;
using testing::IsSupersetOf;
using enum TowerStageStatus;

namespace {

class TowerTest : public CardScreenTest {
protected:
    TowerTest()
    {
        EditTable<TowerMaster>([](auto& towers) { towers.resize(1); });
    }

    static void OpenTowers()
    {
        const auto context = std::make_shared<ShopCategoryCarouselContext>();
        Open<TowerSelectPresenter>([context](auto screen) { return screen->InitializeAsync(context); });
    }

    static int CardIn(std::string_view slot)
    {
        const auto card = Named(slot)->Get<CardIcon>()->Card();
        return card ? card->Id : 0;
    }

    static std::vector<int> StoredDeck()
    {
        return Await(ApiClient::Create<Shared::Services::ITowerService>().GetDeckContentAsync(1));
    }
};

TEST_F(TowerTest, FloorsOpenOneAfterAnother)
{
    FillTable<TowerStageMaster>({{.TowerPrimaryKey = 1, .Order = 1, .TargetScore = 8000},
                                 {.TowerPrimaryKey = 1, .Order = 2, .TargetScore = 8000},
                                 {.TowerPrimaryKey = 1, .Order = 3, .TargetScore = 8000},
                                 {.TowerPrimaryKey = 1, .Order = 4, .TargetScore = 8000}});
    const auto statuses = [](const OrderedMap<int, int>& highScores) {
        std::vector<TowerStageStatus> result;
        for (const auto& floor : TowerStageSelectPresenter::FloorsOf(TowerMaster::Get(1), highScores))
            result.push_back(floor.Status);
        return result;
    };
    EXPECT_THAT(statuses({{1, 9000}}), ElementsAre(Cleared, Available, Locked, Locked));
    EXPECT_THAT(statuses({{2, 9000}, {4, 9000}}), ElementsAre(Available, Available, Locked, Locked));
}

TEST_F(TowerTest, InATowerThePlayerChoosesAFloorThenASongThenADeck)
{
    EXPECT_TRUE(TowerSelectSaveData::Load().AnyUnchecked());
    OpenTowers();
    EXPECT_FALSE(TowerSelectSaveData::Load().AnyUnchecked());
    EXPECT_THAT(TextsOf("list"), IsSupersetOf({"0/5", "所有成員"}));

    Press("0/5");
    AwaitScreen("TowerStageSelect");
    EXPECT_THAT(TextsOf("floors"), IsSupersetOf({"第1階", "Score150000以上", "-", "先通過下面一層"}));
    Press("第1階");
    AwaitScreen("TowerMusicSelect");
    Press("決定");
    AwaitScreen("TowerDeckSelect");
    EXPECT_TRUE(Named("start")->Get<Button>()->Interactable());
    EXPECT_THAT(StoredDeck(), ElementsAre()); // an empty deck stands for the recommended one
}

TEST_F(TowerTest, DeckSlotsCanBeReplacedAndSwapped)
{
    Open("TowerDeckSelect");
    const int first = CardIn("slot1");
    const int second = CardIn("slot2");
    ASSERT_NE(second, 0);

    Press("交換位子");
    _server.Command("fail ModifyDeckContentAsync 124"); // 124 means that the tower has ended
    TapNamed("slot1");
    TapNamed("slot2");
    Acknowledge("現在不是開放期間。");
    ExpectError("124");
    EXPECT_EQ(CardIn("slot1"), first);

    TapNamed("slot1");
    TapNamed("slot2");
    StepUntil([&] { return CardIn("slot1") == second; });
    EXPECT_EQ(CardIn("slot2"), first);
    Press("完成");

    TapNamed("slot1");
    AwaitScreen("TowerDeckCardSelect");
    TapListed(second);
    LeaveAndComeBack();
    Press("決定");
    AwaitScreen("TowerDeckSelect");
    EXPECT_EQ(CardIn("slot1"), second);

    TapNamed("slot1");
    AwaitScreen("TowerDeckCardSelect");
    Press("決定");
    AwaitScreen("TowerDeckSelect");
    EXPECT_EQ(CardIn("slot1"), 0);
    EXPECT_EQ(StoredDeck().at(1), first);

    PressAll({"推薦編成", "OK"});
    StepUntil([&] { return CardIn("slot1") == first; });
    EXPECT_THAT(StoredDeck(), ElementsAre());
}

TEST_F(TowerTest, TheFacesOfUpTo24CharactersFitIntoATowersListEntry)
{
    constexpr auto boxOf = [](Target target) { return target.node->GetRect()->WorldBounds(); };
    for (const int count : {4, 7, 24}) {
        EditTable<TowerMaster>([count](auto& towers) { towers.front().AvailableCharacterIds.assign(count, 61); });
        OpenTowers();
        const Box faces = boxOf(Named("admitted"));
        EXPECT_FALSE(faces.Overlaps(boxOf(Labelled("可參加")))) << count;
        EXPECT_GT(faces.Left(), boxOf(Named("climbed")).Right()) << count;
        EXPECT_LE(faces.height, 80) << count;
    }
}

TEST_F(TowerTest, ClosingTheRewardsShowsWhatReplacedThoseAlreadyOwned)
{
    Shared::Services::LiveResult result{.Inventory = std::make_shared<Shared::Objects::Inventory>()};
    result.Inventory->ConvertedRewards = {{{RewardCategory::Honor, 1, 1}, {{RewardCategory::Stock, 9902, 10}}}};
    LiveStartTowerInfo::CreateMock()->Kind->ShowRewardPopup(result);
    Acknowledge("CLEAR報酬", "關閉");
    Acknowledge("音色貝殼x10", "關閉");
}

TEST_F(TowerTest, ATowerCannotBeEnteredWithoutAnEligibleCard)
{
    EditTable<TowerMaster>([](auto& towers) { towers.front().AvailableAttributeIds = {99}; });
    OpenTowers();
    Press("0/5");
    Acknowledge("未持有可參加的成員");
}

} // namespace
