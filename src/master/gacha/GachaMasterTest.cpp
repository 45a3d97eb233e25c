#include "master/gacha/GachaMaster.h"

#include "master/testing/FillTable.h"
#include "shared/testing/SampleWorld.h"

using enum GachaRouletteType;
using SampleWorld::Now;
using testing::ElementsAre;

namespace {

class GachaMasterTest : public testing::Test {
protected:
    // The gacha draws from two lists of cards. List 1 names card 10, and also contains the general pool, which has the
    // cards 11 to 14. List 2 has no pool, and only names card 20. Card 22 has come out since the gacha began, and card
    // 23 comes out tomorrow.
    GachaMasterTest()
    {
        SampleWorld::StopClock();
        FillTable<RarityMaster>({{.Id = 3}, {.Id = 4}, {.Id = 7}});
        const auto card = [](int id, int rarity, int bits, Date start = Begin) {
            return CardMaster{.Id = id, .RarityPrimaryKey = rarity, .StartDate = start, .GachaCardAttribute = bits};
        };
        FillTable<CardMaster>({card(11, 4, 0b11), card(10, 4, 0b11), card(12, 4, 0b111), card(13, 7, 0b11),
                               card(14, 4, 0b11), card(20, 3, 0b11), card(21, 4, 0b01), card(22, 4, 0b11, Now),
                               card(23, 4, 0b11, Now.AddDays(1))});
        FillTable<GachaTableMaster>({
            {.Id = 1, .TableId = 1, .CardId = 0, .Rate = 100},
            {.Id = 2, .TableId = 1, .CardId = 10, .Rate = 5},
            {.Id = 3, .TableId = 1, .CardId = -1, .Rate = 9},
            {.Id = 4, .TableId = 2, .CardId = 20, .Rate = 7},
        });
    }

    std::string Weights(int tableId, int rarityId, int multiplier) const
    {
        std::string text;
        for (const auto& [card, weight] : _gacha.GetTable(tableId, rarityId, multiplier))
            text += fmt::format("{}:{} ", card->Id, weight);
        return text;
    }

    inline static const Date Begin = Now.AddDays(-1);

    GachaMaster _gacha{.Id = 1, .TableIds = {2, 1}, .StartDate = Begin, .GachaCardAttribute = 0b11};
};

TEST_F(GachaMasterTest, APickUpBonusLowersOtherCardsChances)
{
    EXPECT_EQ(Weights(1, 4, 1), "10:20 11:100 12:100 13:100 14:100 ");
    EXPECT_EQ(Weights(1, 4, 3), "10:60 11:90 12:90 13:90 14:90 ");
    EXPECT_EQ(Weights(1, 4, 50), "10:1000 11:0 12:0 13:0 14:0 ");
    EXPECT_EQ(Weights(1, 2, 1), "10:0 ");
    EXPECT_EQ(Weights(2, 3, 3), "20:7 ");

    _gacha.OtherCardDate = Now.AddDays(2);
    EXPECT_THAT(Weights(1, 4, 1), testing::EndsWith("14:100 22:100 "));

    EditTable<GachaTableMaster>([](auto& entries) { entries[1].Rate = 10'000'000; });
    EXPECT_THAT(Weights(1, 4, 50), testing::StartsWith("10:2500000000 "));
}

TEST_F(GachaMasterTest, OnlyCardsWithAChanceOfBeingDrawnAreAvailable)
{
    FillTable<GachaTableRateMaster>(
        {{.Id = 1, .Rates = {100, 0}, .RarityIds = {3, 4}}, {.Id = 2, .Rates = {0, 100}, .RarityIds = {3, 4}}});
    const auto isAvailable = [this](int cardId) { return _gacha.IsCardAvailable(CardMaster::Get(cardId)); };

    _gacha.TableRatesPrimaryKey = {1};
    EXPECT_TRUE(isAvailable(20));
    EXPECT_FALSE(isAvailable(13));
    _gacha.TableRatesPrimaryKey = {1, 2};
    EXPECT_TRUE(isAvailable(13));
    EXPECT_FALSE(isAvailable(21));
    _gacha.TableIds = {2};
    EXPECT_THROW(isAvailable(13), std::out_of_range);
}

TEST_F(GachaMasterTest, DrawsAndBonusesAreFoundByTheGachasId)
{
    FillTable<GachaDrawMaster>({{.Id = 1, .GachaPrimaryKey = 404}, {.Id = 2, .GachaPrimaryKey = 1}});
    FillTable<GachaBonusMaster>({{.GachaId = 1, .IsMain = true, .MaxValue = 200}});

    EXPECT_THAT(_gacha.GetDraws(), ElementsAre(GachaDrawMaster::Get(2)));
    EXPECT_EQ(_gacha.MainBonus()->MaxValue, 200);
    EXPECT_EQ(_gacha.SubBonus(), &GachaMaster::EmptyBonus);
}

TEST(GachaRouletteTest, PickUpBonusesForTheSameSlotAreMultiplied)
{
    const GachaRouletteMaster all{.Type = PickUpUp, .TargetId = -1, .EffectValue = 2},
        second{.Type = PickUpUp, .TargetId = 1, .EffectValue = 3},
        rarity{.Type = RarityUp, .TargetId = 1, .EffectValue = 5};
    EXPECT_EQ(GachaMaster::GetPickUpMultiplier({&all, &second, &rarity}, 1), 6);
    EXPECT_EQ(GachaMaster::GetPickUpMultiplier({&all, &second, &rarity}, 0), 2);
    EXPECT_EQ(GachaMaster::GetPickUpMultiplier({}, 0), 1);

    FillTable<StockMaster>({{.Id = 9, .Name = "Coin", .Summary = "Shiny"}});
    const GachaRouletteMaster present{.Type = StockPresent, .TargetId = 9};
    EXPECT_EQ(second.GetName() + second.GetDescription(4), "PICK UP機率3倍特效在STEP4可以使用。");
    EXPECT_EQ(rarity.GetName(), "★4・SP確率5倍");
    EXPECT_EQ(present.GetName() + present.GetDescription(4), "CoinShiny");
}

TEST(GachaRouletteTest, RaisingOneRaritysChanceLowersTheMostLikelyOthers)
{
    struct Case {
        std::vector<int> Rates;
        std::vector<std::pair<int, int>> TargetsAndFactors;
        std::vector<std::int64_t> Expected;
    };
    const Case cases[] = {
        {{850, 120, 30}, {}, {850, 120, 30}},
        {{850, 120, 30}, {{2, 2}}, {820, 120, 60}},
        {{120, 850, 30}, {{2, 10}}, {120, 580, 300}},
        {{10, 5, 30}, {{2, 2}}, {0, 0, 60}},
        {{20, 20, 30}, {{2, 2}}, {0, 10, 60}},
        {{850, 120, 30}, {{1, 2}, {2, 3}}, {700, 120, 180}},
        {{850, 120, 30}, {{2, 2}, {3, 5}, {-1, 5}}, {820, 120, 60}},
        {{1, 100'000'000}, {{1, 50}}, {0, 5'000'000'000}},
    };
    for (const auto& [rates, raises, expected] : cases) {
        std::deque<GachaRouletteMaster> slots{{.Type = PickUpUp, .EffectValue = 7}};
        std::vector<const GachaRouletteMaster*> won{&slots[0]};
        for (const auto [target, factor] : raises)
            won.push_back(
                &slots.emplace_back(GachaRouletteMaster{.Type = RarityUp, .TargetId = target, .EffectValue = factor}));
        EXPECT_EQ(GachaTableRateMaster{.Rates = rates}.GetModifiedRates(won), expected);
    }
}

} // namespace
