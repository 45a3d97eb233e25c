#include "master/system/ConditionMaster.h"

#include "master/characters/CharacterMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;
using Category = ConditionCategory;

namespace {

class ConditionMasterTest : public testing::Test {
protected:
    // Club item 1002 has not come out yet, and 1003 has been withdrawn.
    ConditionMasterTest()
    {
        SampleWorld::FillCardTables();
        SampleWorld::StartPlayer();
        Player::Data->Profile->Level.Value = 30;
        Player::Data->UnitLevels[1].Value = 5;
        FillTable<ClubItemMaster>({{.Id = 1001, .EndDate = Date::Max()},
                                   {.Id = 1002, .StartDate = Date::Max(), .EndDate = Date::Max()},
                                   {.Id = 1003, .EndDate = Date(2020, 1, 1)}});
        Player::Data->Inventory.ClubItems.insert_or_assign(
            1001, std::make_shared<ClubItem>(ClubItem{.Id = 1001, .Level = 3}));
        Player::Data->Episodes = {{EpisodeCategory::Unit, 7, EpisodeStatus::ReadCompleted},
                                  {EpisodeCategory::Unit, 8, EpisodeStatus::Unlocked}};
        const auto card = SampleWorld::GiveCard(3);
        card->Affection = 100;
        card->Level.Value += 50 - Player::GetCharacterRank(1);
    }
};

TEST_F(ConditionMasterTest, AConditionIsMetWhenItsExactNumberIsReached)
{
    struct Case {
        Category Kind;
        std::vector<int> Value;
        bool IsMet;
    };
    const Case cases[] = {
        {Category::None, {}, true},
        {Category::UserLevel, {30}, true},
        {Category::UserLevel, {31}, false},
        {Category::UserLevel, {}, false},
        {Category::UnitLevel, {1, 5}, true},
        {Category::UnitLevel, {1, 6}, false},
        {Category::UnitLevel, {0}, true},
        {Category::UnitLevel, {1}, false},
        {Category::UnitLevel, {2, 0}, true},
        {Category::UnitLevel, {2, 1}, false},
        {Category::ClubItem, {1001, 3}, true},
        {Category::ClubItem, {1001, 4}, false},
        {Category::ClubItem, {1002, 0}, false},
        {Category::ClubItem, {1003, 1}, true},
        {Category::ClubItem, {1004, 1}, true},
        {Category::ClubItem, {0, 9}, true},
        {Category::ClubItem, {}, false},
        {Category::Story, {1, 7}, true},
        {Category::Story, {1, 8}, false},
        {Category::Story, {2, 7}, false},
        {Category::Story, {1}, false},
        {Category::EventPoint, {7, 500}, true},
        {Category::EventPoint, {7, 501}, false},
        {Category::EventPoint, {0}, false},
        {Category::CharacterRank, {1, 50}, true},
        {Category::CharacterRank, {1, 51}, false},
        {Category::CharacterRank, {0, 99}, true},
        {Category::Unreleased, {0, 0}, false},
        {static_cast<Category>(7), {0, 0}, false},
    };
    for (const auto& [kind, value, isMet] : cases) {
        EXPECT_EQ((ConditionMaster{.Category = kind, .Value = value}.IsSatisfied(500)), isMet)
            << EnumName(kind) << testing::PrintToString(value);
    }
}

TEST_F(ConditionMasterTest, AnEpisodeOpensWhenAllConditionsAreMet)
{
    FillTable<ConditionMaster>({{.Id = 1}, {.Id = 2, .Category = Category::EventPoint, .Value = {7, 500}}});
    const EpisodeMaster free, easy{.ConditionsPrimaryKey = {1}}, hard{.ConditionsPrimaryKey = {1, 2}};

    EXPECT_TRUE(easy.IsAvailable());
    EXPECT_FALSE(hard.IsAvailable());
    EXPECT_TRUE(hard.IsAvailable(500));
    EXPECT_THROW(EpisodeMaster{.ConditionsPrimaryKey = {3}}.IsAvailable(), MasterNotFoundError);

    Player::Data = nullptr;
    EXPECT_FALSE(easy.IsAvailable());
    EXPECT_TRUE(free.IsAvailable());
}

TEST_F(ConditionMasterTest, TheTextNamesTheRequiredLevelItemOrStory)
{
    FillTable<UnitMaster>({{.Id = 1, .Name = "Tide"}});
    FillTable<ClubItemMaster>({{.Id = 1001, .Name = "Lamp"}});
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Event, .Id = 7, .Title = "Rain"}});
    const auto sentence = [](Category kind, std::vector<int> value) {
        return ConditionMaster{.Category = kind, .Value = value}.Expression();
    };

    EXPECT_EQ(sentence(Category::UserLevel, {30}), "Player Rank 30以上");
    EXPECT_EQ(sentence(Category::UnitLevel, {1, 5}), "Tide的組合等級5以上");
    EXPECT_EQ(sentence(Category::ClubItem, {1001, 3}), "Lamp的等級3以上");
    EXPECT_EQ(sentence(Category::Story, {2, 7}), "閱讀「Rain」");
    EXPECT_EQ(sentence(Category::EventPoint, {7, 500}), "活動Pt 500Pt以上");
    EXPECT_THAT(sentence(Category::CharacterRank, {2, 40}), testing::MatchesRegex("Bo Chen.* 40以上"));
    EXPECT_EQ(sentence(Category::Unreleased, {}), "近期公開預定");
    EXPECT_EQ(sentence(Category::None, {}), "");
    EXPECT_EQ(sentence(Category::UnitLevel, {0, 5}), "");
    EXPECT_THROW(sentence(Category::UnitLevel, {9, 5}), MasterNotFoundError);
    EXPECT_THROW(sentence(Category::EventPoint, {7}), std::out_of_range);
}

} // namespace
