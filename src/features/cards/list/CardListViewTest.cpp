#include "features/cards/list/CardListView.h"

#include "engine/widgets/ScrollView.h"
#include "features/cards/list/CardListModel.h"
#include "features/cards/list/CardListSaveData.h"
#include "master/cards/CardMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"

using namespace Shared::Objects;
using testing::ElementsAre;

namespace {

class CardListViewTest : public ScreenTest {
protected:
    using Cards = std::vector<std::shared_ptr<Card>>;

    static std::shared_ptr<Card> CardOf(int id, int level, int day)
    {
        return std::make_shared<Card>(Card{.Id = id,
                                           .Level = {.Value = level},
                                           .SkillLevel = {.Value = 1},
                                           .Affection = 7 * level,
                                           .AcquisitionDate = Date(2025, 1, day)});
    }

    void ShowList(Cards cards, const EventSpecificBonusMaster* bonus = nullptr)
    {
        Destroy(_root);
        _root = Show("<Node><with><Canvas/></with><CardListView size='1400 900'/></Node>");
        _list = _root->Find<CardListView>();
        _list->Initialize(std::move(cards), _context, bonus);
        Step();
    }

    std::vector<int> ListedIds() const
    {
        std::vector<int> ids;
        for (const auto& card : _list->DataList())
            ids.push_back(card->Id);
        return ids;
    }

    // Event 1 gives a bonus to the attribute of 駱可 (114001). 雷未央 (313001) has this attribute too, and is also one
    // of the event's characters. 夜棠 (713001) is in no band.
    const Cards _cards{CardOf(114001, 5, 1), CardOf(313001, 9, 2), CardOf(524001, 5, 3), CardOf(713001, 2, 4)};
    std::shared_ptr<CardListContext> _context = std::make_shared<CardListContext>();
    Ref<Node> _root;
    Ref<CardListView> _list;
};

TEST_F(CardListViewTest, TheChosenSortOrderIsKept)
{
    ShowList(_cards);
    EXPECT_THAT(ListedIds(), ElementsAre(713001, 524001, 313001, 114001));

    Press("sortType");
    Press("親密度");
    Press("關閉");
    Press("sortDirection");
    ShowList(_cards);
    EXPECT_THAT(ListedIds(), ElementsAre(713001, 114001, 524001, 313001));
    EXPECT_THAT(TextsOf("cards"), ElementsAre("14", "35", "35", "63"));
}

TEST_F(CardListViewTest, ACardThatAnUpdateRemovesStaysInTheOpenList)
{
    ShowList(_cards);
    const auto texts = TextsOf("cards");
    EditTable<CardMaster>(
        [](auto& cards) { std::erase_if(cards, [](const CardMaster& card) { return card.Id == 114001; }); });
    _list->UpdateViews();
    EXPECT_EQ(TextsOf("cards"), texts);
}

TEST_F(CardListViewTest, AFilterShowsCardsThatMatchAnyOfItsChoices)
{
    CardListModel model(_cards, nullptr);
    constexpr int RedLine = 3, NoBand = 7;
    model.UpdateSetting({0, SortDirection::Ascending, {{0}, {RedLine, NoBand}, {0}, {0}, {0}, {0}}});
    ShowList(_cards);
    EXPECT_THAT(ListedIds(), ElementsAre(313001, 713001));
    constexpr int Heartbeat = 3;
    model.UpdateSetting({0, SortDirection::Ascending, {{0}, {0}, {Heartbeat}, {0}, {0}, {0}}});
    ShowList(_cards);
    EXPECT_THAT(ListedIds(), ElementsAre(114001, 313001, 713001));

    model.ResetAll();
    ShowList(_cards, EventSpecificBonusMaster::Get(1));
    Press("角色符合");
    EXPECT_THAT(ListedIds(), ElementsAre(524001, 313001));
    Press("類別符合");
    ShowList(_cards, EventSpecificBonusMaster::Get(1));
    EXPECT_THAT(ListedIds(), ElementsAre(313001));
    ShowList(_cards);
    EXPECT_EQ(ListedIds().size(), 4u);
}

TEST_F(CardListViewTest, AHintAppearsWhenAFilterHidesAllCards)
{
    constexpr const char* Hint = "篩選還開著。";
    ShowList({_cards[0]});
    EXPECT_FALSE(Shows(Hint));
    constexpr int NoBand = 7;
    CardListModel(_cards, nullptr).UpdateSetting({0, SortDirection::Ascending, {{0}, {NoBand}, {0}, {0}, {0}, {0}}});
    ShowList({_cards[0]});
    EXPECT_TRUE(Shows(Hint));
    ShowList({});
    EXPECT_FALSE(Shows(Hint));
    _context->SpecificFilter = [this](const Card&) { return _context->SpecificToggle; };
    ShowList({_cards[0]});
    EXPECT_FALSE(Shows(Hint));
}

TEST_F(CardListViewTest, NoPicturesAreLoadedDuringFastScrolling)
{
    Cards many;
    for (int count = 0; count < 1000; ++count)
        many.push_back(CardOf(count < 500 ? 114001 : 313001, 1, 1));
    ShowList(many);
    const auto scroll = _root->Find<ScrollView>();
    const auto loadingIcons = [&] {
        return std::ranges::count_if(scroll->GetNode()->FindAll<TextureImage>(),
                                     [](const auto& image) { return image->GetTexture() || image->GetMaterial(); });
    };

    for (const float position : {0.8f, 0.6f, 0.4f}) {
        scroll->SetVerticalPosition(position);
        Step();
    }
    EXPECT_EQ(loadingIcons(), 0);
    Step(2);
    const float place = _list->GetContentPosition();

    ShowList(many);
    EXPECT_EQ(_list->GetContentPosition(), place);
    Press("sortDirection");
    EXPECT_EQ(_list->GetContentPosition(), 0);
}

} // namespace
