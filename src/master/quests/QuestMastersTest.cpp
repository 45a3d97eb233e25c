#include "master/quests/QuestMaster.h"
#include "master/quests/TowerMaster.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "shared/services/LiveRecords.h"
#include "shared/testing/SampleWorld.h"

namespace {

TEST(QuestMasterTest, NewBlocksOpenWhenEachGameDayBegins)
{
    FillTable<CommonValueMaster>({{.Id = CommonValueType::GameLogicHours, .Value = 4}});
    const QuestMapMaster byDay{.StartDate = Date(2024, 3, 10, 10), .MaxPlayableCount = 3};
    EXPECT_EQ(byDay.GetPlayableOrder(Date(2024, 3, 10, 12)), 3);
    EXPECT_EQ(byDay.GetPlayableOrder(Date(2024, 3, 11, 3, 59)), 3);
    EXPECT_EQ(byDay.GetPlayableOrder(Date(2024, 3, 11, 4)), 6);

    // In this test, the game's day begins at 4 o'clock, so midnight still belongs to the day before.
    const QuestMapMaster atMidnight{.StartDate = Date(2024, 3, 10), .MaxPlayableCount = 3};
    EXPECT_EQ(atMidnight.GetPlayableOrder(Date(2024, 3, 10, 3, 59)), 3);
    EXPECT_EQ(atMidnight.GetPlayableOrder(Date(2024, 3, 10, 4)), 6);
}

TEST(QuestMasterTest, ALiveSucceedsWhenItExactlyMeetsTheGoal)
{
    using enum QuestConditionType;
    const Shared::Services::ScoreData live{.Hp = 700,
                                           .Score = 800000,
                                           .MaxCombo = 90,
                                           .PerfectCount = 200,
                                           .GreatCount = 8,
                                           .GoodCount = 4,
                                           .BadCount = 2,
                                           .MissCount = 1};
    const auto succeeds = [&](QuestConditionType type, int value) {
        return QuestBlockMaster{.ConditionType = type, .ConditionValue = value}.IsSuccess(live);
    };

    for (const auto [type, least] : {std::pair{Hp, 700}, {MaxCombo, 90}, {Score, 800000}})
        EXPECT_TRUE(succeeds(type, least) && !succeeds(type, least + 1)) << EnumName(type);
    for (const auto [type, most] : {std::pair{GreatCount, 15}, {GoodCount, 7}, {BadCount, 3}, {MissCount, 1}})
        EXPECT_TRUE(succeeds(type, most) && !succeeds(type, most - 1)) << EnumName(type);
    EXPECT_FALSE(succeeds({}, 0));
}

TEST(QuestMasterTest, ABlockLendsCardsAndClubItemsOfTheHighestLevel)
{
    SampleWorld::FillCardTables();
    FillTable<QuestDeckMaster>({
        {.Id = 1, .Order = 2, .CardPrimaryKey = 3},
        {.Id = 2, .Order = 1, .CardPrimaryKey = 7},
        {.Id = 1, .Order = 1, .CardPrimaryKey = 4},
    });
    FillTable<ClubItemMaster>({{.Id = 50, .DetailId = 1}});
    FillTable<ClubItemDetailMaster>({{.Id = 1, .Level = 1}, {.Id = 1, .Level = 2}});
    FillTable<QuestClubDeckMaster>(
        {{.Id = 2, .SpotPrimaryKey = 11, .ItemPrimaryKey = 50}, {.Id = 1, .SpotPrimaryKey = 12}});
    const QuestBlockMaster block{.Order = 7, .DeckId = 1, .ClubDeckId = 2, .ClubFormationId = 1};

    const auto cards = block.GetCards();
    ASSERT_EQ(cards.size(), 2u);
    EXPECT_EQ(std::tuple(cards[0]->Id, cards[1]->Id, cards[0]->Level.Value), std::tuple(4, 3, 60));
    const Shared::Objects::Club club = block.GetClub();
    ASSERT_EQ(club.Items.size(), 1u);
    EXPECT_EQ(std::tuple(club.Items.at(11)->Id, club.Items.at(11)->Level, club.FormationId), std::tuple(50, 2, 1));
    EXPECT_EQ(block.BlockName(), "階段7");
}

TEST(TowerMasterTest, ACardMustMatchTheAllowedCharactersAndAttributes)
{
    const CardMaster card{.AttributePrimaryKey = 2, .CharacterPrimaryKey = 3};
    const auto admits = [&](std::vector<int> characters, std::vector<int> attributes) {
        TowerMaster tower;
        tower.AvailableCharacterIds = characters;
        tower.AvailableAttributeIds = attributes;
        return tower.IsAvailable(&card);
    };
    EXPECT_TRUE(admits({}, {}));
    EXPECT_TRUE(admits({1, 3}, {2}));
    EXPECT_FALSE(admits({3}, {3}));
    EXPECT_FALSE(admits({2}, {}));
}

} // namespace
