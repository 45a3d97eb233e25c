#include "master/cards/CardMaster.h"

#include "master/cards/CardGrowthMasters.h"
#include "master/characters/ExpMasters.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace CardAffectionRewardMasterExtensions;
using testing::ElementsAre;

namespace {

class CardMasterTest : public testing::Test {
protected:
    CardMasterTest() { SampleWorld::FillCardTables(); }

    static std::vector<const CardAffectionRewardMaster*> TrackOf(std::vector<int> affections)
    {
        std::vector<CardAffectionRewardMaster> rows;
        for (const int affection : affections)
            rows.push_back({.Id = static_cast<int>(rows.size()), .Affection = affection});
        FillTable(rows);
        return CardMaster::Get(4)->GetAffectionRewardMasters();
    }
};

TEST_F(CardMasterTest, ParametersGrowWithLevelLimitBreaksStacksAndTraining)
{
    const CardMaster* card = CardMaster::Get(4);
    EXPECT_EQ(card->GetParameters(1, 0, 0, {1, 1, 1}), (CardParameters{2000, 3000, 2500}));
    EXPECT_EQ(card->GetParameters(55, 2, 2, {2, 1, 1}), (CardParameters{4252, 6000, 5000}));
    EXPECT_EQ(card->GetParameters(60, 2, 4, {1, 1, 1}), (CardParameters{4250, 6390, 5250}));
    EXPECT_THROW(card->GetParameters(60, 3, 0, {1, 1, 1}), std::out_of_range);
    EXPECT_THROW(card->GetParameters(60, 2, 5, {1, 1, 1}), std::out_of_range);
}

TEST_F(CardMasterTest, AStackBonusRaisesTheHighestParameter)
{
    FillTable<RarityMaster>({{.Id = 1, .MaxLevels = {1}, .MaxLevelParameterRates = {1}, .CardStackBonuses = {7}}});
    const CardMaster card{.RarityPrimaryKey = 1, .MaxParameters = {100, 300, 300}};
    EXPECT_EQ(card.GetParameters(1, 0, 1, {1, 1, 1}), (CardParameters{100, 307, 300}));
}

TEST_F(CardMasterTest, OnlyTrainingItemsMatchingTheCardAreOffered)
{
    FillTable<CardStackItemMaster>({{.Id = 1},
                                    {.Id = 2, .StackCount = 1},
                                    {.Id = 3, .StackCount = 2, .RarityId = 4},
                                    {.Id = 4, .CharacterId = 2},
                                    {.Id = 5, .AttributeId = 1}});
    FillTable<LimitBreakItemMaster>({
        {.Id = 1, .RarityPrimaryKey = 4, .AttributePrimaryKey = 2, .LimitBreakCount = 1},
        {.Id = 2, .RarityPrimaryKey = 4, .AttributePrimaryKey = 2, .LimitBreakCount = 2},
        {.Id = 3, .RarityPrimaryKey = 4, .AttributePrimaryKey = 1, .LimitBreakCount = 1},
        {.Id = 4, .RarityPrimaryKey = 3, .AttributePrimaryKey = 2, .LimitBreakCount = 1},
    });
    EXPECT_THAT(CardMaster::Get(4)->GetStackItemMasters(2),
                ElementsAre(CardStackItemMaster::Get(1), CardStackItemMaster::Get(3)));
    EXPECT_THAT(CardMaster::Get(4)->GetLimitBreakItemMasters(1), ElementsAre(LimitBreakItemMaster::Get(1)));
}

TEST_F(CardMasterTest, TheChosenCostumeReplacesTheCardsOwn)
{
    SampleWorld::StartPlayer();
    const CardMaster card{.Id = 9, .CharacterPrimaryKey = 1, .ClothCardId = 3};
    EXPECT_EQ(card.GetClothCardId(), 3);
    Player::Data->CharacterClothes[1] = 7;
    EXPECT_EQ(card.GetClothCardId(), 7);
    EXPECT_EQ(CardMaster::Get(4)->GetClothCardId(false), 4);
}

TEST_F(CardMasterTest, ADisplayGroupShowsItsFirstCardIfNoneHasARate)
{
    FillTable<CardDisplayMaster>({
        {.Id = 1, .GroupId = 1, .CardPrimaryKey = 3},
        {.Id = 2, .GroupId = 1, .CardPrimaryKey = 4, .CardType = CardIllustType::LimitBreak, .Rate = 1},
        {.Id = 3, .GroupId = 2, .CardPrimaryKey = 7},
    });
    EXPECT_EQ(CardDisplayMaster::GetRandom(1)->GetCardImagePath(), "ondemand/card_chara/card_chara_000000004_1.jpg");
    EXPECT_EQ(CardDisplayMaster::GetRandom(2)->Id, 7);
    EXPECT_FALSE(CardDisplayMaster::GetRandom(3));
}

TEST_F(CardMasterTest, AffectionLevelsBeyondTheTableRepeatTheLastCostAndReward)
{
    const auto track = TrackOf({100, 300, 600, 500});
    int level = 0;
    for (const int affection : {100, 300, 600, 1100, 1600}) {
        EXPECT_EQ(GetLevelFromAffection(track, affection - 1), level);
        EXPECT_EQ(GetLevelFromAffection(track, affection), ++level);
        EXPECT_EQ(GetAffectionFromLevel(track, level), affection);
    }
    using testing::FieldsAre;
    EXPECT_THAT(GetLevelUpRewards(track, 2, 5),
                ElementsAre(FieldsAre(false, track[2]), FieldsAre(true, track[3]), FieldsAre(true, track[3])));
}

TEST_F(CardMasterTest, AnEmptyAffectionTableGivesNoLevelsAndASingleRowRepeats)
{
    EXPECT_EQ(GetLevelFromAffection({}, 500), 0);
    EXPECT_THAT(GetLevelUpRewards({}, 0, 3), ElementsAre());
    EXPECT_EQ(GetLevelFromAffection(TrackOf({200}), 500), 2);
    EXPECT_EQ(GetAffectionFromLevel(TrackOf({200}), 3), 600);
    EXPECT_EQ(GetLevelFromAffection(TrackOf({100, 0}), 500), 1);
}

TEST_F(CardMasterTest, ASkillGrowsEvenlyToItsHighestLevel)
{
    const SkillMaster skill{.MinRecoveryValue = 100, .MaxRecoveryValue = 203, .MinSeconds = 5, .MaxSeconds = 9};
    EXPECT_EQ(skill.GetSeconds(1, 5), 5);
    EXPECT_EQ(skill.GetSeconds(5, 5), 9);
    EXPECT_EQ(skill.GetSeconds(1, 1), 9);
    EXPECT_EQ(skill.GetRecoveryValue(3, 5), 151);
}

TEST_F(CardMasterTest, ACharacterHasNoCardUntilTheFirstOneIsReleased)
{
    SampleWorld::StopClock();
    EXPECT_TRUE(CharacterMaster::Get(2)->HasCard());
    EXPECT_FALSE(CharacterMaster{.Id = 3}.HasCard());
    SampleWorld::StopClock(SampleWorld::Now.AddDays(-11));
    EXPECT_FALSE(CharacterMaster::Get(2)->HasCard());
}

TEST_F(CardMasterTest, EachPlayerLevelGainedRestoresStamina)
{
    FillTable<UserExpMaster>({{.Level = 10, .RecoveryVoltage = 1},
                              {.Level = 11, .RecoveryVoltage = 2},
                              {.Level = 12, .RecoveryVoltage = 4}});
    EXPECT_EQ(UserExpMaster::GetRecoveryVoltage(10, 12), 6);
    EXPECT_EQ(UserExpMaster::GetRecoveryVoltage(12, 12), 0);
}

} // namespace
