#include "features/club/customize/ClubItemRecommender.h"

#include "master/club/ClubItemMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using Shared::Objects::Card;
using Shared::Objects::ClubItem;

namespace {

class ClubItemRecommenderTest : public testing::Test {
protected:
    ClubItemRecommenderTest()
    {
        UsePackedTables();
        SampleWorld::StartPlayer();
        Player::Data->Inventory.ClubItems.clear();
    }

    static void Own(std::initializer_list<int> itemIds, int level = 1)
    {
        for (const int id : itemIds)
            Player::Data->Inventory.ClubItems.insert_or_assign(id, std::make_shared<ClubItem>(ClubItem{id, level}));
    }

    static OrderedMap<int, int> Recommended(ClubItemPriorities priorities = {}, bool withEnded = true)
    {
        OrderedMap<int, int> result{{41, 1041}, {11, 1011}};
        std::vector<std::shared_ptr<Card>> cards;
        for (const int id : {114001, 122001, 131001, 143001})
            cards.push_back(Card::CreatePerfectCard(id, CardIllustType::Normal));
        ClubItemRecommender::Calculate(cards, result, priorities, withEnded);
        return result;
    }
};

TEST_F(ClubItemRecommenderTest, PreferencesDecideWhichItemIsRecommended)
{
    Own({1012, 2012});
    EXPECT_EQ(Recommended({.Parameter = 1}).at(12), 1012);
    EXPECT_EQ(Recommended({.Unit = 1}).at(12), 2012);
}

TEST_F(ClubItemRecommenderTest, TheSameRecordIsRecommendedForBothTurntables)
{
    Own({1011, 2011, 1012, 2022, 2031});
    const auto result = Recommended();
    EXPECT_EQ(result.at(22), 2022);
    EXPECT_EQ(result.at(23), 2022);
    EXPECT_EQ(result.at(11), 2011);
    EXPECT_EQ(result.at(41), 1041);
}

TEST_F(ClubItemRecommenderTest, AnExpiredItemIsRecommendedOnlyForTowers)
{
    EditTable<ClubItemMaster>(
        [](auto& items) { std::ranges::find(items, 2042, &ClubItemMaster::Id)->EndDate = Date(); });
    Own({2042}, 5);
    Own({1042});
    EXPECT_EQ(Recommended().at(42), 2042);
    EXPECT_EQ(Recommended({}, /*withEnded*/ false).at(42), 1042);
}

TEST_F(ClubItemRecommenderTest, AnItemWhoseLevelIsUnknownIsNeverRecommended)
{
    Own({1041}, 99);
    Own({1042});
    const auto result = Recommended();
    EXPECT_EQ(result.at(42), 1042);
    EXPECT_EQ(result.size(), 3u);
}

} // namespace
