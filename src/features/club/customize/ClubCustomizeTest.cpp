#include "core/Places.h"
#include "engine/input/RawInput.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/KeyFocus.h"
#include "features/club/items/ClubItemBuyPopup.h"
#include "features/club/items/ClubItemDetailPopUp.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/events/specific/EventSpecificSelectSaveData.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"

using testing::Contains;
using testing::IsEmpty;
using testing::Not;

namespace {

constexpr int Backdrop = 1011;
constexpr int PoolBackdrop = 2011;
constexpr int PoolScreen = 2012;

class ClubCustomizeTest : public ScreenTest {
protected:
    static const OrderedMap<int, int>& Placed()
    {
        return Player::Data->ClubDecks.at(Player::Data->ClubVisualDeckId).ItemIds;
    }

    static std::vector<int> OnStage()
    {
        std::vector<int> ids;
        for (const Ref<ClubItemObject>& object : Await(ClubBackgroundModule::GetInstanceAsync())->Objects())
            ids.push_back(object->Item()->Id);
        return ids;
    }

    void ExpectServerHasSameDeck()
    {
        const OrderedMap<int, int> placed = Placed();
        ChangePlayer("give 1 Stock 1 1");
        EXPECT_EQ(Placed(), placed);
    }
};

TEST_F(ClubCustomizeTest, ATapPlacesOrRemovesAnItem)
{
    Open("ClubCustomize");
    EXPECT_THAT(TextsOf("power"), Contains("(0)"));
    Tap(Labelled("紅磚變電所"));
    Rest();
    EXPECT_FALSE(Placed().contains(ClubItemSpotMaster::BackgroundId));
    EXPECT_THAT(OnStage(), Not(Contains(Backdrop)));
    EXPECT_THAT(TextsOf("power"), Contains(testing::StartsWith("(-")));
    ExpectServerHasSameDeck();
    EXPECT_TRUE(std::filesystem::exists(Places::Persistent() / "deck_thumbnails/1.png"));

    _server.Command("fail IClubService/ModifyDeckContentAsync 124");
    Tap(Labelled("紅磚變電所"));
    Acknowledge("現在不是開放期間。");
    ExpectError("124");
    EXPECT_FALSE(Placed().contains(ClubItemSpotMaster::BackgroundId));

    Tap(Labelled("紅磚變電所"));
    Rest();
    EXPECT_THAT(OnStage(), Contains(Backdrop));
    EXPECT_THAT(TextsOf("power"), Contains("(0)"));

    // The cell has been filled several times by now. Holding it must still open only one popup.
    LongPress(Labelled("紅磚變電所"));
    AwaitText("LIVE中的樣子");
    EXPECT_EQ(FindEverywhere<ClubItemDetailPopUp>().size(), 1u);
    EXPECT_TRUE(Shows("特別演出"));
}

TEST_F(ClubCustomizeTest, AnExpiredItemIsNotShownWhileEditingTheClub)
{
    EditTable<ClubItemMaster>(
        [](auto& items) { std::ranges::find(items, Backdrop, &ClubItemMaster::Id)->EndDate = Date(); });
    Open("ClubCustomize");
    EXPECT_THAT(OnStage(), Not(Contains(Backdrop)));
    EXPECT_THAT(OnStage(), Not(IsEmpty()));
}

TEST_F(ClubCustomizeTest, TheShownPowerIncludesTheChosenSetListsBonus)
{
    const int character = Player::Data->MainDeckMainCards().front()->Master()->CharacterPrimaryKey;
    EditTable<EventMedleySetlistMaster>([character](auto& setlists) {
        // Only the set lists that are available now are left, so that front() is the one that the screen uses.
        std::erase_if(setlists, [](const auto& setlist) { return !setlist.IsValidTerm(); });
        setlists.front().SpecificBonusCharacterIds = {character};
    });
    Open("ClubCustomize");
    const std::vector<std::string> first = TextsOf("power");

    EventSpecificSelectSaveData choice;
    choice.AggregationId = EventMedleySetlistMaster::GetList().back()->PrimaryKey();
    choice.Save();
    LeaveAndComeBack();
    EXPECT_NE(TextsOf("power"), first);
}

TEST_F(ClubCustomizeTest, AMessageAppearsIfLivesUseADifferentClubDeck)
{
    Open("ClubCustomize");
    EXPECT_FALSE(Shows("※LIVE中會套用"));
    Player::Data->ClubEffectDeckId = Player::Data->ClubDecks.Keys().back();
    LeaveAndComeBack();
    EXPECT_TRUE(Shows("※LIVE中會套用"));
}

TEST_F(ClubCustomizeTest, ATappedRecordGoesOnlyOnTheChosenTurntable)
{
    Open("ClubCustomize");
    Press("初始化");
    Press("OK");
    Acknowledge("初始化。");
    EXPECT_THAT(Placed(), IsEmpty());

    Press("DJ機材");
    Press("唱盤R");
    Rest();
    Tap(Labelled("電纜捲盤"));
    Rest();
    EXPECT_THAT(Placed().Keys(), testing::ElementsAre(ClubItemSpotMaster::RightDiskId));

    Press("推薦");
    Press("決定");
    Rest();
    EXPECT_EQ(Placed().size(), ClubItemSpotMaster::GetList().size());
    ExpectServerHasSameDeck();

    // This item is a record for the turntables. For such records, the popup does not offer the special effect.
    LongPress(Labelled("電纜捲盤"));
    AwaitText("LIVE中的樣子");
    EXPECT_FALSE(Shows("特別演出"));
}

TEST_F(ClubCustomizeTest, AMissingClubItemCanBeBoughtAndUpgraded)
{
    Open("ClubCustomize");
    Tap(Labelled("藍磚池壁"));
    Press("強化");
    Acknowledge("解放條件");
    Acknowledge("藍磚池壁", "關閉");

    ChangePlayer(fmt::format("give 1 ClubItem {} 1", PoolBackdrop));
    ChangePlayer(fmt::format("give 1 Stock {} 3000", StockMaster::CoinId));
    LeaveAndComeBack();
    Press("螢幕");
    Rest();
    Tap(Labelled("計時看板"));
    for (const int level : {1, 2}) {
        Press("強化");
        AwaitText("必要");
        ExpectToPay({{StockMaster::CoinId, Named("price")}}, [level] {
            Press("強化");
            AwaitText(fmt::format("Lv.{}", level));
            Rest();
        });
    }
    // Simulates that another popup has upgraded the item to its highest level meanwhile.
    auto& level = Player::FindClubItem(PoolScreen)->Level;
    while (Player::FindClubItem(PoolScreen)->HasNextLevel())
        ++level;
    Press("強化");
    Rest();
    EXPECT_FALSE(Shows("強化"));
    Press("關閉");
    Rest();
    Tap(Labelled("計時看板"));
    Rest();
    EXPECT_THAT(OnStage(), Contains(PoolScreen));
    ExpectServerHasSameDeck();
}

TEST_F(ClubCustomizeTest, PressingEnterTwiceQuicklyBuysOnlyOneLevel)
{
    Open("ClubCustomize");
    ChangePlayer(fmt::format("give 1 ClubItem {} 1", PoolBackdrop));
    ChangePlayer(fmt::format("give 1 Stock {} 3000", StockMaster::CoinId));
    LeaveAndComeBack();
    Press("螢幕");
    Rest();
    Tap(Labelled("計時看板"));
    Press("強化");
    AwaitText("必要");
    Rest();
    KeyFocus::Set(Labelled("強化")->FindAbove<Button>());
    for (int press = 0; press < 2; ++press) {
        RawInput::KeyDown({Key::Enter});
        RawInput::KeyUp(Key::Enter);
    }
    Rest();
    EXPECT_EQ(Player::FindClubItem(PoolScreen)->Level, 1);
}

TEST_F(ClubCustomizeTest, AnItemRemovedByAnUpdateIsNotSold)
{
    Open("ClubCustomize");
    Tap(Labelled("藍磚池壁"));
    AwaitText("LIVE中的樣子");
    Rest();
    EditTable<ClubItemDetailMaster>([](auto& levels) { levels.clear(); });
    Press("強化");
    Rest();
    EXPECT_FALSE(Player::FindClubItem(PoolBackdrop));
}

TEST_F(ClubCustomizeTest, OwningAnUnknownItemDoesNotPreventCustomizingTheClub)
{
    EditTable<ClubItemMaster>(
        [](auto& items) { std::erase_if(items, [](const ClubItemMaster& item) { return item.Id == PoolScreen; }); });
    ChangePlayer(fmt::format("give 1 ClubItem {} 1", PoolScreen));
    Open("ClubUpgradeItem");
    Open("ClubCustomize");
    Press("推薦");
    Press("決定");
    Rest();
    EXPECT_EQ(Placed().size(), ClubItemSpotMaster::GetList().size());
}

TEST_F(ClubCustomizeTest, UpgradingKeepsItemValuesThatTheServerDoesNotSend)
{
    using Shared::Objects::ClubItem;
    const auto item = Player::FindClubItem(Backdrop);
    ClubItemBuyPopup::ApplyPurchase({.Item = std::make_shared<ClubItem>(ClubItem{.Level = 2})}, item);
    EXPECT_EQ(item->Level, 2);
    EXPECT_EQ(item->Id, Backdrop);
}

TEST_F(ClubCustomizeTest, GoingBackSkipsTheUpgradeScreenIfNoItemIsLeftToUpgrade)
{
    for (const auto screen : {"StockList", "ClubUpgradeItem", "MusicShop"})
        Open(screen);
    Player::Data->Inventory.ClubItems.clear();
    SceneManager::BackAsync().Forget();
    Acknowledge("沒有道具可以強化。");
    AwaitScreen("StockList");
}

} // namespace
