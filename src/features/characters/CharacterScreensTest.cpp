#include "app/links/LinkTargets.h"
#include "engine/scene/Scenes.h"
#include "features/characters/CharacterSceneBase.h"
#include "features/characters/Members.h"
#include "features/characters/rank/CharactorRankDetailModel.h"
#include "features/characters/top/CharacterAbstractView.h"
#include "features/characters/units/CharacterUnitsPopup.h"
#include "features/navigator/CharacterModule.h"
#include "framework/adv/character/testing/TestModels.h"
#include "framework/popup/OpenPopup.h"
#include "master/MasterLoader.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/buttons/HoldButton.h"

#include <set>

using testing::ElementsAre;

namespace {

class CharacterScreensTest : public ScreenTest {
protected:
    CharacterScreensTest() { TestModels::Install(); }

    static void Rest() { ScreenTest::Rest(1); }

    static void Follow(std::string_view link)
    {
        const LinkItems items(link);
        SceneLink::Open(items);
        AwaitScreen(items.Name());
        Rest();
    }

    static void Visit(std::string_view link)
    {
        Open("Home");
        Follow(link);
    }

    static void Swipe(float distance)
    {
        Drag(CenterOf(Named("swipe")), {distance, 0});
        Rest();
    }

    static void Choose(std::string_view nameOrText)
    {
        Press(nameOrText);
        Rest();
    }
};

TEST(CharacterNameTest, LettersMoveCloserToADotOnlyIfItIsBetweenThem)
{
    const std::pair<const char*, const char*> cases[] = {
        {"A・B・C", "<cspace=-0.3em>A・B</cspace>・C"},
        {"安娜・李白", "安<cspace=-0.3em>娜・李</cspace>白"},
        {"・AB", "・AB"},
        {"AB・", "AB・"},
    };
    for (const auto& [name, kerned] : cases)
        EXPECT_EQ(CharacterAbstractView::GetKernedString(name), kerned);
}

TEST(CharacterRankTrackTest, TheTrackOpensAtTheNextMilestone)
{
    const std::vector<CharactorRankDetailModel> track{{.Rank = 90}, {.Rank = 50}, {.Rank = 20}};
    for (const auto& [rank, index] : {std::pair{0, 2}, {20, 2}, {21, 1}, {90, 0}, {91, 0}})
        EXPECT_EQ(CharactorRankDetailModel::FocusIndex(track, rank), index) << rank;
}

TEST_F(CharacterScreensTest, ASwipeShowsTheNextMemberOfTheBand)
{
    Visit("CharacterTop,11");
    Swipe(300);
    EXPECT_EQ(TextOf("fullName"), Members::Of(UnitMaster::Get(1)).back()->FullName);
    Swipe(-300);
    EXPECT_EQ(TextOf("fullName"), "駱可");
    Orvel::AssetManagement::MasterLoader::ClearCacheAll(); // replaces the rows of all tables, as an update does
    Swipe(-300);
    Choose("相簿");
    AwaitScreen("CharacterAlbum");
    GoBackTo("CharacterTop");
    EXPECT_EQ(TextOf("fullName"), "江茉");
    GoBackTo("Home");
}

TEST_F(CharacterScreensTest, TheProfileCannotBeOpenedWithoutItsPicture)
{
    // The tests' server lists no pictures, so the button for the profile is disabled.
    Visit("CharacterTop,12");
    Tap(Labelled("個人資訊"));
    Rest();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "CharacterTop");

    Await(SceneManager::LoadSceneAsync("CharacterProfile", CharacterSceneBase::With(CharacterMaster::Get(12))));
    EXPECT_THAT(TextsOf("answers"), ElementsAre("年齡", "17歲", "身高", "156cm", "負責", "貝斯・發射機"));
}

TEST_F(CharacterScreensTest, GoingBackToTheSelectionShowsTheBandOfTheCharacterJustSeen)
{
    Visit("CardTop");
    Choose("角色");
    Rest();
    Choose("田小滿");
    AwaitScreen("CharacterTop");
    Choose("切換角色");
    Choose("沈霧");
    EXPECT_EQ(TextOf("fullName"), "沈霧");
    GoBackTo("CharacterSelect");
    Rest();
    EXPECT_TRUE(Shows("顧遙"));
    GoBackTo("CardTop");
}

TEST_F(CharacterScreensTest, ATapMovesAMemberToTheFront)
{
    Visit("CharacterSelect");
    Choose("unit3");
    const auto figures = [] { return Named("figures")->FindAll<HoldButton>(); };
    const Ref<HoldButton> first = figures().front();
    const Vector2 place = CenterOf(first);
    Tap(first);
    Rest();
    EXPECT_EQ(figures().back(), first);
    EXPECT_EQ(CenterOf(first), place);

    LongPress(first);
    AwaitScreen("CharacterTop");
    EXPECT_EQ(TextOf("fullName"), "雷未央");
    GoBackTo("CharacterSelect");
    Rest();
    EXPECT_TRUE(Shows("柏晴"));
}

TEST_F(CharacterScreensTest, OnlyBandsWithMembersHaveATab)
{
    EditTable<CardMaster>([](auto& cards) {
        std::erase_if(cards, [](const CardMaster& card) { return card.Character()->UnitPrimaryKey > 2; });
    });
    Open("CharacterSelect");
    for (const char* missing : {"unit0", "unit3"})
        EXPECT_FALSE(Named(missing)) << missing;
    Choose("unit2");
    EXPECT_TRUE(Shows("顧遙"));
}

TEST_F(CharacterScreensTest, HoldingTheNavigatorOpensThatCharactersPage)
{
    Visit("CardTop");
    const auto navigator = SceneManager::GetModule<CharacterModule>();
    const auto shown = navigator->LoadedCharacter();
    ASSERT_TRUE(shown);
    LongPress(navigator->GetNode()->Find<HoldButton>());
    AwaitScreen("CharacterTop");
    EXPECT_EQ(TextOf("fullName"), shown->Character->FullName);
}

TEST_F(CharacterScreensTest, ACharactersPageOpensEvenIfTheirOnlyCardHasExpired)
{
    constexpr int NiLiang = 73;
    constexpr int OnlyCard = 731001;
    ChangePlayer(fmt::format("give 1 Card {} 1", OnlyCard));
    EditTable<CardMaster>([OnlyCard](auto& cards) {
        const auto card = std::ranges::find(cards, OnlyCard, &CardMaster::Id);
        card->EndDate = Date();
        CardMaster next = *card;
        next.Id = OnlyCard - 1;
        next.StartDate = next.EndDate = DateTimeHelper::Now().AddDays(7);
        cards.insert(card, next);
    });
    Visit(fmt::format("CharacterTop,{}", NiLiang));
    const auto shown = SceneManager::GetModule<CharacterModule>()->LoadedCharacter();
    ASSERT_TRUE(shown);
    EXPECT_EQ(shown->Character->Id, NiLiang);
    EXPECT_EQ(shown->ClothId, OnlyCard);
    Choose("服裝");
    AwaitScreen("CharacterClothSelect");
}

TEST_F(CharacterScreensTest, ACharactersPageReopensEvenIfAllTheirCardsHaveExpired)
{
    constexpr int NiLiang = 73; // the player owns no card of this character
    Visit(fmt::format("CharacterTop,{}", NiLiang));
    EditTable<CardMaster>([](auto& cards) {
        for (CardMaster& card : cards)
            if (card.CharacterPrimaryKey == NiLiang)
                card.EndDate = Date();
    });
    LeaveAndComeBack();
    Choose("服裝");
    AwaitScreen("CharacterClothSelect");
}

TEST_F(CharacterScreensTest, AnUnconfirmedCharacterChoiceChangesNothing)
{
    Visit("CharacterTop,11");
    const auto context = std::make_shared<CharacterSceneContext>(CharacterMaster::Get(11));
    Await(OpenPopupAsync<CharacterUnitsPopup>(context, [] { return DoneTask(false); }));
    Rest();
    Choose("沈霧");
    EXPECT_EQ(context->Character()->Id, 11);
    EXPECT_TRUE(Shows("顧遙"));
}

TEST_F(CharacterScreensTest, OnlyCardsWithEnoughAffectionCountForTheRank)
{
    ChangePlayer("give 1 Card 117001 1");
    Visit("CharacterTop,11");
    for (const auto& [id, affection] : {std::pair{114001, 100}, {117001, 99}}) {
        const auto card = Player::FindCard(id);
        card->Affection = affection;
        card->Level.Value = 12;
        card->SkillLevel.Value = 3;
    }
    const int skill = 3 + Player::FindCard(114001)->PassiveSkillLevel();
    Choose("角色確認");
    EXPECT_THAT(TextsOf("totals"), ElementsAre("成員等級合計", "12", "技能・被動等級合計", std::to_string(skill)));
    EXPECT_TRUE(Named("uncounted"));
    GoBackTo("CharacterTop");
    EXPECT_THAT(TextsOf("rank"), ElementsAre("VeltRank", std::to_string(12 + 4 * skill)));

    Choose("達成報酬");
    const auto track = CharactorRankDetailModel::TrackOf(11);
    ASSERT_FALSE(track.empty());
    EXPECT_TRUE(std::ranges::is_sorted(track, std::greater(), &CharactorRankDetailModel::Rank));
    const int next = track[CharactorRankDetailModel::FocusIndex(track, 12 + 4 * skill)].Rank;
    EXPECT_THAT(TextsOf("milestones"), testing::Contains(std::to_string(next)));
    Press("關閉");
}

TEST_F(CharacterScreensTest, TheRankTrackEndsAtTheHighestReachableRank)
{
    // This character has a single card. It is of the lowest rarity and has no passive skill, so it reaches card level
    // 30 and skill level 5. The skill level counts four times: 30 + 4 * 5 = 50.
    constexpr int NiLiang = 73;
    EXPECT_EQ(CharactorRankDetailModel::TrackOf(NiLiang).front().Rank, 50);
}

TEST_F(CharacterScreensTest, EveryRankRewardCanBeReached)
{
    EditTable<CharacterRankRewardMaster>([](auto& rows) {
        for (CharacterRankRewardMaster& row : rows) {
            row.StartDate = Date::Min();
            row.EndDate = Date::Max();
        }
    });
    std::set<int> common;
    for (const CharacterMaster* member : CharacterMaster::GetList()) {
        std::set<int> reached;
        for (const CharactorRankDetailModel& milestone : CharactorRankDetailModel::TrackOf(member->Id))
            reached.insert(milestone.Rank);
        common.insert(reached.begin(), reached.end());
        for (const CharacterRankRewardMaster* own : CharacterRankRewardMaster::GetList())
            EXPECT_TRUE(own->CharacterId != member->Id || reached.contains(own->CharacterRank)) << own->Id;
    }
    for (const CharacterRankRewardMaster* row : CharacterRankRewardMaster::GetList())
        EXPECT_TRUE(common.contains(row->CharacterRank)) << row->Id;
}

} // namespace
