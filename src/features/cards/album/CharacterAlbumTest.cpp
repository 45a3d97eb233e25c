#include "app/links/LinkTargets.h"
#include "engine/scene/Scenes.h"
#include "features/cards/album/CharacterAlbumAcquisitionPopup.h"
#include "features/cards/album/CharacterAlbumListView.h"
#include "features/cards/testing/CardScreenTest.h"
#include "framework/popup/OpenPopup.h"
#include "master/cards/CardMaster.h"
#include "master/events/EventMaster.h"
#include "master/testing/FillTable.h"
#include "shared/helpers/DateTimeHelper.h"

using testing::ElementsAre;
using testing::Pair;

namespace {

class CharacterAlbumTest : public CardScreenTest {
protected:
    // Returns only the entries of the cards Loko and LokoAgain, so that the test still holds when the character gets
    // more cards.
    static std::vector<std::pair<int, CardIllustType>> Shown()
    {
        std::vector<std::pair<int, CardIllustType>> shown;
        for (const CharacterAlbumCardData& entry : FindFirst<CharacterAlbumListView>()->DataList())
            if (entry.Card.Id == Loko || entry.Card.Id == LokoAgain)
                shown.emplace_back(entry.Card.Id, entry.Card.IllustType);
        return shown;
    }

    static void TapEntry(int index)
    {
        Settle();
        Tap(Named("illustrations")->FindAll<HoldButton>().at(index));
    }
};

TEST_F(CharacterAlbumTest, ALockedIllustrationTellsHowToUnlockIt)
{
    using enum CardIllustType;
    Open("Home");
    SceneLink::Open(LinkItems("CharacterAlbum,11"));
    AwaitScreen("CharacterAlbum");
    EXPECT_THAT(TextOf("unlocked"), testing::StartsWith("1/"));
    PressAll({"sortType", "稀有度", "關閉"});
    EXPECT_THAT(Shown(), ElementsAre(Pair(LokoAgain, LimitBreak), Pair(Loko, Normal), Pair(Loko, LimitBreak)));
    TapEntry(0);
    AwaitText("[九秒空白]\n駱可");
    PressBackKey();

    PressAll({"sortType", "已解放", "關閉"});
    EXPECT_THAT(Shown(), ElementsAre(Pair(Loko, Normal)));
    PressAll({"Premium Card", "sortDirection"});
    EXPECT_THAT(Shown(), ElementsAre(Pair(Loko, MaxLimitBreak), Pair(LokoAgain, MaxLimitBreak)));
    TapEntry(0);
    Acknowledge("限界突破時會解放。", "成員詳細");
    AwaitScreen("CardDetail");
    GoBackTo("CharacterAlbum");
    EXPECT_THAT(Shown(), ElementsAre(Pair(Loko, MaxLimitBreak), Pair(LokoAgain, MaxLimitBreak)));

    SceneLink::Open(LinkItems("CharacterAlbum,13"));
    AwaitScreen("CharacterAlbum");
    Press("Premium Card");
    AwaitText("田小滿還沒有會動的唱片。");
}

TEST_F(CharacterAlbumTest, ClosedEventsAreNotListedAsSourcesOfACard)
{
    constexpr int Bingo = 2, PrizeOfBingo = 543001;
    Open("Home");
    const Date now = DateTimeHelper::Now();
    EditTable<EventMaster>([=](std::vector<EventMaster>& events) {
        EventMaster& event = *std::ranges::find(events, Bingo, &EventMaster::Id);
        event.StartDate = now.AddDays(-6);
        event.ReceptionCloseDate = now.AddHours(-1);
        event.EndDate = now.AddDays(1);
    });
    Await(OpenPopupAsync<CharacterAlbumAcquisitionPopup>(CardMaster::Get(PrizeOfBingo)));
    EXPECT_THAT(TextOf("sources"), testing::StartsWith("・轉蛋"));
}

} // namespace
