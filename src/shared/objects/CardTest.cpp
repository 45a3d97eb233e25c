#include "shared/objects/Card.h"

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;

namespace {

class CardTest : public testing::Test {
protected:
    CardTest()
    {
        SampleWorld::FillCardTables();
        SampleWorld::StartPlayer();
    }
};

TEST_F(CardTest, ACardAtMaximumLevelNeedsALimitBreak)
{
    FillTable<CardExpMaster>({{.Level = 50, .TotalExp = 500}, {.Level = 51, .TotalExp = 510}});
    Card card{.Id = 4, .Level = {50}, .LimitBreakCount = 1};
    EXPECT_FALSE(card.CanLevelUp());
    EXPECT_TRUE(card.CanLimitBreak());
    EXPECT_TRUE(card.IsMaxParameter(CardParameterType::CardLevel));
    EXPECT_FALSE(card.IsMaxParameter(CardParameterType::TotalValue));
    EXPECT_EQ(card.LevelToExp()(50), 500);
    EXPECT_EQ(card.LevelToExp()(51), std::nullopt);

    card.LimitBreakCount = 2;
    EXPECT_TRUE(card.CanLevelUp());
    EXPECT_EQ(card.LevelToExp()(51), 510);
    EXPECT_EQ(card.SkillLevelToExp()(3), 8);
    EXPECT_EQ(card.SkillLevelToExp()(6), std::nullopt);

    card.LimitBreakCount = 3;
    EXPECT_THROW(card.MaxLevel(), std::out_of_range);
}

TEST_F(CardTest, APerfectCardCannotBeImproved)
{
    const auto card = Card::CreatePerfectCard(4, CardIllustType::MaxLimitBreak);
    EXPECT_FALSE(card->CanLevelUp() || card->CanLimitBreak() || card->CanSkillLevelUp() || card->CanStack());
    EXPECT_EQ(card->SkillLevel.Value, 5);
    EXPECT_EQ(card->GetParameters(), (CardParameters{4250, 6390, 5250}));
    EXPECT_EQ(card->GetParameter(CardParameterType::TotalValue), Card::ParameterValue(15890));
    EXPECT_EQ(card->IllustType, CardIllustType::MaxLimitBreak);
    EXPECT_EQ(Card::CreatePerfectCard(3, CardIllustType::MaxLimitBreak)->IllustType, CardIllustType::LimitBreak);
}

TEST_F(CardTest, ACardWithLowAffectionAddsNoCharacterRank)
{
    Card card{.Id = 4, .Level = {60}, .SkillLevel = {5}, .Affection = 99, .StackCount = 2};
    EXPECT_EQ(card.GetCharacterRankValue(), 0);
    card.Affection = 100;
    EXPECT_EQ(card.GetCharacterRankValue(), 92);
    EXPECT_FLOAT_EQ(card.GetPassiveSkillValue(), 0.2f);
    card.Id = 3; // a card without a passive skill
    EXPECT_EQ(card.GetCharacterRankValue(), 80);
}

TEST_F(CardTest, ACardCyclesThroughItsUnlockedIllustrations)
{
    using enum CardIllustType;
    const struct {
        int Id, LimitBreaks;
        std::vector<CardIllustType> Cycle;
    } cases[]{
        {4, 0, {Normal, Normal}},
        {4, 1, {Normal, LimitBreak, Normal}},
        {4, 2, {Normal, LimitBreak, MaxLimitBreak, Normal}},
        {3, 2, {Normal, LimitBreak, Normal}},
        {7, 1, {LimitBreak, LimitBreak}},
        {7, 2, {LimitBreak, MaxLimitBreak, LimitBreak}},
    };
    for (const auto& [id, limitBreaks, cycle] : cases) {
        for (std::size_t step = 1; step < cycle.size(); ++step) {
            const Card card{.Id = id, .LimitBreakCount = limitBreaks, .IllustType = cycle[step - 1]};
            EXPECT_EQ(card.GetNextIllustType(), cycle[step]) << id << " with " << limitBreaks << ", step " << step;
        }
    }
}

TEST_F(CardTest, TheImagePathDependsOnTheSelectedIllustration)
{
    const Card plain{.Id = 4};
    const Card upgraded{.Id = 4, .IllustType = CardIllustType::MaxLimitBreak};
    EXPECT_EQ(plain.GetCardImagePath(), "ondemand/card_chara/card_chara_000000004_0.jpg");
    EXPECT_EQ(upgraded.GetIconImagePath(CardIconTextureSize::Big),
              "ondemand/card_bigIcon/card_bigIcon_000000004_1.jpg");
    EXPECT_EQ(Card{.Id = 7}.GetTransparentImagePath(), "card_chara_transparent_000000007_1");
    EXPECT_EQ(Card::GetSDImagePath(Card::SDPose::Good, 12, true),
              "ondemand/sd_card_chara/sd_card_chara_000000012_11.png");
    EXPECT_EQ(plain.GetCardIllustFocusDistance(Card::IllustFocusType::HeadY), -0.4f);
    EXPECT_EQ(upgraded.GetCardIllustFocusDistance(Card::IllustFocusType::HeadY), 0.1f);
    EXPECT_EQ(upgraded.GetCardIllustFocusDistance(Card::IllustFocusType::CenterX), 0);
}

TEST_F(CardTest, ACardStacksWithADuplicateOrEnoughItems)
{
    FillTable<StockMaster>({{.Id = 50,
                             .Category = StockCategory::CardStack,
                             .Rarity = 4,
                             .ConsumeAmount = 3,
                             .EndDate = Date(2099, 1, 1)}});
    Inventory& inventory = Player::Data->Inventory;
    const Card card{.Id = 4};

    inventory.Stocks[50] = 2;
    EXPECT_FALSE(card.CanStack());
    inventory.Stocks[50] = 3;
    EXPECT_TRUE(card.CanStack());
    EXPECT_FALSE(Card{.Id = 3}.CanStack());
    inventory.DuplicateCards[3] = 1;
    EXPECT_TRUE(Card{.Id = 3}.CanStack());
    EditTable<StockMaster>([](auto& stocks) { stocks[0].EndDate = {}; });
    EXPECT_FALSE(card.CanStack()) << "an expired item must not be usable";
}

TEST_F(CardTest, ACardsEpisodeUnlocksWithEnoughAffection)
{
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Card, .Id = 4}});
    FillTable<CardAffectionRewardMaster>(
        {{.Id = 1, .Affection = 10}, {.Id = 2, .Affection = 30, .Category = RewardCategory::Episode}});

    EXPECT_EQ(Card{.Id = 3}.GetEpisodeStatus(), EpisodeStatus::HasNoEpisode);
    EXPECT_EQ((Card{.Id = 4, .Affection = 29}.GetEpisodeStatus()), EpisodeStatus::Locked);
    const Card card{.Id = 4, .Affection = 30};
    EXPECT_EQ(card.GetEpisodeStatus(), EpisodeStatus::Unlocked);
    Player::Data->Episodes.push_back({EpisodeCategory::Card, 4, EpisodeStatus::Locked});
    EXPECT_EQ(card.GetEpisodeStatus(), EpisodeStatus::ReadCompleted);
}

TEST_F(CardTest, ACardCachesItsTableRow)
{
    Card card{.Id = 4};
    EXPECT_EQ(card.Master()->CardName, "Low Tide");
    FillTable<CardMaster>({{.Id = 4, .CardName = "High Tide"}});
    EXPECT_EQ(card.Master()->CardName, "Low Tide");
    card.ClearMasterCache();
    EXPECT_EQ(card.Master()->CardName, "High Tide");
}

} // namespace
