#include "engine/scene/Scenes.h"
#include "engine/widgets/TextField.h"
#include "features/cards/decks/DeckCardSelectPresenter.h"
#include "features/cards/decks/DeckEventView.h"
#include "features/cards/decks/DeckRecommendation.h"
#include "features/cards/list/CardListView.h"
#include "features/cards/testing/CardScreenTest.h"
#include "features/club/items/ClubItemListPopUpItemCell.h"
#include "master/events/EventBonusMasters.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "ui/buttons/HoldButton.h"

using namespace Shared::Objects;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

class DeckEditTest : public CardScreenTest {
protected:
    DeckEditTest()
    {
        _server.Command(fmt::format("give 1 Card {}", LokoAgain));
        ChangePlayer(fmt::format("give 1 Card {}", Wu));
    }

    static std::vector<int> ShownMembers()
    {
        std::vector<int> ids;
        for (const Ref<CardIcon>& icon : Named("members")->FindAll<CardIcon>())
            ids.push_back(icon->Card() ? icon->Card()->Id : 0);
        return ids;
    }

    static Deck StoredDeck(int deckId)
    {
        Await(Player::InitializeAsync());
        return Player::Data->UserDecks.at(deckId);
    }
};

TEST_F(DeckEditTest, AddingASupportMemberRaisesTheDecksPower)
{
    Open("DeckEdit");
    const int before = std::stoi(TextOf("total"));
    TapNamed("support2");
    AwaitScreen("DeckCardSelect");
    EXPECT_FALSE(Listed(LokoAgain)->Interactable());
    EXPECT_EQ(std::ranges::count(TextsOf("cards"), "已有位子"), 5)
        << "the four main cards, and another card of the first one's character, are taken";
    EXPECT_FALSE(Named("eventFilter"));
    EXPECT_TRUE(Shows("會空出這個位子"));

    Tap(Listed(Wu));
    const int ownPower = std::get<int>(Player::FindCard(Wu)->GetParameter(CardParameterType::TotalValue));
    EXPECT_THAT(TextOf("after"), HasSubstr(fmt::format("總合力 {}", ownPower)));
    EXPECT_THAT(TextOf("before"), HasSubstr("總合力 ---"));
    Press("決定");
    AwaitScreen("DeckEdit");

    EXPECT_NEAR(std::stoi(TextOf("total")), before + ownPower / 4, 3);
    EXPECT_THAT(StoredDeck(1).CardIds, ElementsAre(Loko, Amo, Xiaoman, Zheng, 0, Wu));
}

TEST_F(DeckEditTest, TheChosenMemberStaysChosenAfterViewingAnotherCard)
{
    Open("DeckEdit");
    TapNamed("main1");
    AwaitScreen("DeckCardSelect");
    TapListed(LokoAgain);
    LongPress(Listed(Wu));
    AwaitScreen("CardDetail");
    GoBackTo("DeckCardSelect");
    Press("決定");
    AwaitScreen("DeckEdit");
    EXPECT_THAT(ShownMembers(), ElementsAre(LokoAgain, Amo, Xiaoman, Zheng));
}

TEST_F(DeckEditTest, PressingEnterRepeatedlyDoesNotCloseAPopupBeforeItIsRead)
{
    Open("DeckEdit");
    TapNamed("support2");
    AwaitScreen("DeckCardSelect");
    Tap(Listed(Wu));
    const auto tap = [] {
        PressKey(Key::Enter);
        StepSeconds(0.2f);
    };
    for (int press = 0; press < 10 && !Shows("優先考慮"); ++press)
        tap();
    for (int press = 0; press < 5; ++press)
        tap();
    EXPECT_TRUE(Shows("優先考慮")) << "quick presses of Enter must not close the popup before it can be read";
    EXPECT_THAT(StoredDeck(1).CardIds, ElementsAre(Loko, Amo, Xiaoman, Zheng, 0, Wu));

    StepSeconds(0.2f);
    tap();
    EXPECT_FALSE(Shows("優先考慮")) << "after a pause, Enter must close the popup";
}

TEST_F(DeckEditTest, UpgradingAClubItemRaisesTheDecksPower)
{
    Give(fmt::format("Stock {} 2000", StockMaster::CoinId));
    Open("DeckEdit");
    const int before = std::stoi(TextOf("total"));
    Press("俱樂部效果");
    AwaitText("Lv.1");
    Settle();
    const auto raised = FindFirst<ClubItemListPopUpItemCell>();
    LongPress(raised->GetNode()->Find<HoldButton>());
    AwaitText("LIVE中的樣子");
    Press("強化");
    AwaitText("必要");
    Press("強化");
    AwaitText("Lv.2");
    Settle();

    EXPECT_THAT(TextsOf(raised), testing::Contains("Lv.2"));
    EXPECT_GT(std::stoi(TextOf("total")), before);
}

TEST_F(DeckEditTest, MainMembersOfTheMainDeckCanBeReplacedButNotRemoved)
{
    Open("DeckEdit");
    Press("交換位子");
    TapNamed("main2");
    TapNamed("support1");
    Acknowledge("主要組合的成員不可空欄。");
    TapNamed("main2");
    TapNamed("main3");
    Press("完成");
    EXPECT_THAT(ShownMembers(), ElementsAre(Loko, Xiaoman, Amo, Zheng));

    TapNamed("main1");
    AwaitScreen("DeckCardSelect");
    EXPECT_FALSE(Shows("會空出這個位子"));
    Press("決定");
    Acknowledge("主要組合的成員不可空欄。");
    Settle();
    Tap(Listed(LokoAgain));
    Press("決定");
    AwaitScreen("DeckEdit");
    EXPECT_THAT(ShownMembers(), ElementsAre(LokoAgain, Xiaoman, Amo, Zheng));

    TapNamed("support3");
    Acknowledge("Player Rank2將解放。");
}

TEST_F(DeckEditTest, AnotherDeckCanBecomeTheMainDeck)
{
    Open("DeckEdit");
    EXPECT_FALSE(IsEnabled("重置") || IsEnabled("設為主要組合"));
    Press("nextDeck");
    EXPECT_THAT(ShownMembers(), ElementsAre(0, 0, 0, 0));

    Press("推薦編成");
    Press("byUnit");
    Press("2");
    Press("OK");
    StepUntil([] { return ShownMembers().at(0) != 0; });
    EXPECT_THAT(ShownMembers(), ElementsAre(Wu, LokoAgain, Zheng, Amo));

    Settle();
    Fill(Named("deckName")->Find<TextField>(), "夜班");
    Press("設為主要組合");
    Press("formerDeck");
    Press("重置");
    Settle();
    PressKey(Key::Enter); // a second press must not answer the question that the first press has opened
    Settle();
    Acknowledge("確定真的要重置嗎？");
    StepUntil([] { return ShownMembers().at(0) == 0; });

    EXPECT_THAT(StoredDeck(1).CardIds, IsEmpty());
    EXPECT_EQ(Player::Data->MainDeck().Name, "夜班");
    EXPECT_EQ(Player::Data->MainDeck().CardIds.at(4), Xiaoman);
}

TEST_F(DeckEditTest, ARefusedNameIsReplacedByTheOldName)
{
    Open("DeckEdit");
    const auto field = Named("deckName")->Find<TextField>();
    Fill(field, "admin");
    Press("OK");
    StepUntil([&] { return field->Text() == "組合 1"; });
    EXPECT_EQ(StoredDeck(1).Name, "組合 1");
}

TEST_F(DeckEditTest, RecommendationPreferencesAffectOnlyTheMainMembers)
{
    using enum DeckRecommendation::SortOrder;
    constexpr int FogCircuit = 2, Spark = 2;
    const EventSpecificBonusMaster event = [] {
        EventSpecificBonusMaster bonus;
        bonus.CharacterIds = {13};
        bonus.CharacterMatchPointBonusValue = 20;
        return bonus;
    }();
    const std::pair<DeckRecommendation, std::vector<int>> cases[] = {
        {{}, {LokoAgain, Zheng, Wu, Amo, Xiaoman}},
        {{Unit, FogCircuit, Spark}, {Wu, Amo, LokoAgain, Zheng, Xiaoman}},
        {{Attribute, FogCircuit, Spark}, {Amo, Wu, LokoAgain, Zheng, Xiaoman}},
        {{EventBonus, FogCircuit, 0, CardParameterType::TotalValue, &event}, {Xiaoman, Wu, LokoAgain, Zheng, Amo}},
    };
    for (const auto& [wishes, cardIds] : cases)
        EXPECT_EQ(wishes.CardIds(), cardIds);
}

TEST_F(DeckEditTest, TheBonusLabelStaysInPlaceIfTheSameEventIsShownAgain)
{
    const auto view = Show("<Node><with><Canvas/></with><DeckEventView/></Node>")->Find<DeckEventView>();
    EventSpecificBonusMaster plain = *EventSpecificBonusMaster::Get(4);
    plain.AllMatchPointBonusValue = 0;

    view->SetData(EventSpecificBonusMaster::Get(1));
    const float x = Named("bonus")->GetRect()->Position().x;
    EXPECT_THAT(TextsOf("bonus"), ElementsAre("心跳", "都符合再加成"));
    view->SetData(&plain);
    view->SetData(&plain);
    EXPECT_THAT(TextsOf("bonus"), ElementsAre("星火"));
    EXPECT_EQ(Named("bonus")->GetRect()->Position().x, x + 6);
}

} // namespace
