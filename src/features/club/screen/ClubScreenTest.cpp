#include "engine/scene/Scenes.h"
#include "features/club/decks/ClubDeckView.h"
#include "features/club/items/ClubItemListPopUpItemCell.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/shop/DiamondShopPresenter.h"
#include "framework/appbase/TipsSaveData.h"
#include "framework/scene/SceneManager.h"
#include "master/club/ClubItemMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "shared/consts/Consts.h"
#include "ui/buttons/HoldButton.h"
#include "ui/input/InputField.h"

using Shared::Services::IDJBoothService;
using Shared::Services::LikeAvailable;

namespace {

constexpr std::int64_t Baker = 1'000'000'002;

using ClubScreenTest = ScreenTest;

TEST_F(ClubScreenTest, ThePlayerCanChooseTheShownClubWithArrowsOrFromAList)
{
    Open("Club");
    EXPECT_EQ(TextOf("decks"), "俱樂部 1");
    _server.Command("fail SetVisualDeckIdAsync 121");
    Press("nextDeck");
    Acknowledge("還沒有達成條件。");
    ExpectError("121");
    EXPECT_EQ(TextOf("decks"), "俱樂部 1");
    Press("formerDeck");
    Press("nextDeck");
    Rest();
    EXPECT_EQ(Player::Data->ClubVisualDeckId, 2);
    EXPECT_EQ(TextOf("decks"), "俱樂部 2");

    Press("decks");
    AwaitText("配置");
    Rest();
    const std::vector<Ref<ClubDeckView>> decks = FindEverywhere<ClubDeckView>();
    Fill(decks.at(0)->GetNode()->Find<InputField>()->GetNode(), "一二三四五六七八九十一");
    Acknowledge("確認");
    EXPECT_FALSE(Shows("一二三四五六七八九十一"));
    Tap(decks.at(1)->SetEffectDeckButton());
    Rest();
    Tap(decks.at(0)->SetVisualDeckButton());
    StepUntil([] { return !Shows("配置"); });
    Rest();
    EXPECT_EQ(TextOf("decks"), "俱樂部 1");

    ChangePlayer("give 1 Stock 1 1");
    EXPECT_EQ(std::pair(Player::Data->ClubVisualDeckId, Player::Data->ClubEffectDeckId), std::pair(1, 2));
}

TEST_F(ClubScreenTest, TheNextScreenShowsTheClubNameJustTyped)
{
    Open("Club");
    Press("decks");
    AwaitText("配置");
    Rest();
    const auto typeAndPress = [this](std::string text, Ref<Button> button) {
        _server.Command("delay ModifyDeckContentAsync 1");
        Tap(FindFirst<ClubDeckView>()->GetNode()->Find<InputField>());
        TypeText(text);
        Tap(button);
    };
    typeAndPress("東", FindFirst<ClubDeckView>()->ShowEffectButton());
    AwaitText("俱樂部 1東");
    Press("關閉");
    Rest();
    typeAndPress("西", Labelled("關閉")->FindAbove<Button>());
    StepUntil([] { return TextOf("decks") == "俱樂部 1東西"; });
}

TEST_F(ClubScreenTest, AClubThatFailedToOpenCanStillBeChosenFromTheList)
{
    Player::Data->ClubDecks.at(2).ItemIds.clear();
    Open("Club");
    _server.Command("fail SetVisualDeckIdAsync 121");
    Press("nextDeck");
    Acknowledge("還沒有達成條件。");
    ExpectError("121");
    Press("decks");
    AwaitText("配置");
    Rest();
    Tap(FindEverywhere<ClubDeckView>().at(1)->SetVisualDeckButton());
    StepUntil([] { return !Shows("配置"); });
    Rest();
    EXPECT_THAT(Await(ClubBackgroundModule::GetInstanceAsync())->Objects(), testing::IsEmpty());
}

TEST_F(ClubScreenTest, GoingBackFromTheSoundSettingsReopensThePresets)
{
    Open("Club");
    Press("點擊SE編輯");
    AwaitText("設定 1");
    Rest();
    Press("edit");
    AwaitScreen("LiveSESetting");
    GoBackTo("Club");
    AwaitText("設定 1");
    Rest();
    Press("關閉");
    Rest();
    GoBackTo("Home");
}

TEST_F(ClubScreenTest, AVisitorCanLikeButNotChangeAClub)
{
    Open("Home");
    Await(ClubPresenter::VisitAsync(Baker));
    Rest();
    EXPECT_TRUE(Shows("第十二階"));
    EXPECT_FALSE(Named("mine"));
    EXPECT_FALSE(TipsSaveData::Instance().IsDisplayed("Club"))
        << "the tips are about the player's own club, so a visit must not show them";
    Press("按讚");
    Rest();
    EXPECT_TRUE(Shows("今天按過讚了"));
    EXPECT_EQ(Await(ApiClient::Create<IDJBoothService>().GetUserClubAsync(Baker)).LikeAvailable,
              LikeAvailable::IsAlreadyLike);

    Press("道具");
    AwaitText("的設置道具一覽");
    Rest();
    LongPress(FindEverywhere<HoldButton>().at(0));
    AwaitText("LIVE中的樣子");
    EXPECT_FALSE(Shows("強化"));
    Press("關閉");
    Rest();
    Press("關閉");
    Rest();
    GoBackTo("Home");
}

TEST_F(ClubScreenTest, AVisitedClubOpensWithoutItsUnknownItems)
{
    Player::Data->ClubDecks.at(1).ItemIds.clear();
    Open("Home");
    const auto items = Await(ApiClient::Create<IDJBoothService>().GetUserClubAsync(Baker)).Club.Items;
    const int newItem = items.at(ClubItemSpotMaster::LeftDiskId)->Id;
    EditTable<ClubItemMaster>(
        [newItem](auto& rows) { std::erase_if(rows, [=](const ClubItemMaster& row) { return row.Id == newItem; }); });
    Await(ClubPresenter::VisitAsync(Baker));
    Rest();
    Press("道具");
    Rest();
    const auto isKnown = [newItem](const auto& place) { return place.second->Id != newItem; };
    EXPECT_EQ(FindEverywhere<ClubItemListPopUpItemCell>().size(), std::ranges::count_if(items, isKnown));
}

TEST_F(ClubScreenTest, PlayersCanDeleteEntriesOfTheirGuestBook)
{
    ChangePlayer("veteran 1");
    Open("Club");
    Press("遊玩留言本");
    AwaitScreen("GuestBook");
    Rest();
    std::vector titles{TextOf("setlist")};
    const auto entries = [] { return Await(ApiClient::Create<IDJBoothService>().GetScoreLogAsync(1)).Logs.size(); };
    const std::size_t before = entries();
    Press("delete");
    Press("刪除");
    Rest();
    EXPECT_EQ(entries(), before - 1);
    Press("nextPage");
    titles.push_back(TextOf("setlist"));
    EXPECT_THAT(titles, testing::UnorderedElementsAre("九十九階", "停電的時候"));
    GoBackTo("Club");
}

TEST_F(ClubScreenTest, WithThePassTheGuestBookShowsTechnicalScoresToo)
{
    Open("DiamondShop");
    Current<DiamondShopPresenter>()->SelectTab(Shared::Consts::PurchaseConsts::LivePassId);
    Press("訂閱");
    Press("確定購買");
    Acknowledge("LIVE PASS的購買完成。", "關閉");

    ChangePlayer("veteran 1");
    Open("GuestBook");
    Rest();
    const std::string score = TextOf("logScore");
    Tap(Named("scoreKind"));
    Rest();
    EXPECT_NE(TextOf("logScore"), score);
}

} // namespace
