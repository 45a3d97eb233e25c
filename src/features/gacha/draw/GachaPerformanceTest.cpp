#include "features/gacha/draw/GachaPerformance.h"

#include "core/Random.h"
#include "engine/testing/EngineTest.h"
#include "features/gacha/GachaDrawData.h"
#include "master/gacha/GachaMaster.h"
#include "master/testing/FillTable.h"

using namespace GachaPerformance;
using namespace Shared::Services;
using testing::ElementsAre;

namespace {

// The ids of five cards, one of each rarity, from the lowest to the highest.
constexpr int Single = 131001, Ep = 122001, Lp = 143001, Platinum = 114001, Master = 117001;

class GachaPerformanceTest : public EngineTest {
protected:
    GachaPerformanceTest() { UsePackedTables(); }

    static const GachaDrawMaster* DrawOf(GachaType type)
    {
        return GachaDrawMaster::First([type](const GachaDrawMaster* draw) { return draw->Gacha()->Type == type; });
    }

    static Models Drawn(const std::vector<int>& cards, const std::vector<RankUpConfig>& configs = {})
    {
        GachaResponse response;
        for (const int card : cards)
            response.DrawCards.push_back({card});
        return CreateModels(GachaDrawData(response, DrawOf(GachaType::Normal)), configs);
    }

    static std::vector<int> CardsOf(const Models& models)
    {
        std::vector<int> cards;
        for (const auto& model : models)
            cards.push_back(model->Card.Id);
        return cards;
    }
};

TEST_F(GachaPerformanceTest, ADrawWithoutRareCardsHasNoSpecialEffects)
{
    const Models models = Drawn({Single, Ep, Lp, Lp});
    const Random before = Random::Shared();
    EXPECT_FALSE(IsStageSpecial(models));
    EXPECT_FALSE(IsShutDown(models, /*isSkipped*/ false));
    EXPECT_EQ(ChooseCountDown(models, false, false), CountDownType::Normal);
    EXPECT_EQ(Random::Shared(), before);
}

TEST_F(GachaPerformanceTest, APowerFailureCanBeShownIfADrawHasTwoRareCards)
{
    EXPECT_FALSE(IsShutDown(Drawn({Single, Platinum}), false));
    Models models = Drawn({Single, Ep, Lp, Platinum, Ep, Lp, Master, Single, 244001});
    EXPECT_FALSE(IsShutDown(models, /*isSkipped*/ true));
    ASSERT_TRUE(IsShutDown(models, false));

    PutShutDownCardFirst(models);
    EXPECT_THAT(CardsOf(models), ElementsAre(Platinum, Ep, Lp, Single, Ep, Lp, Master, Single, 244001));
    const CountDownType type = ChooseCountDown(models, /*isStageSpecial*/ true, /*isShutDown*/ true);
    EXPECT_EQ(type, CountDownType::NormalShutdown) << "a special opening must be followed by a normal count-down";
}

TEST_F(GachaPerformanceTest, ACardThatRanksUpIsFirstShownAsLessRare)
{
    const Models models = Drawn({Platinum, Master}, {{}, {}, {}, {}, {{2}}, {}, {}, {{4}}});
    EXPECT_EQ(models[0]->StartingRarity(), 2);
    EXPECT_EQ(models[1]->StartingRarity(), 3);
    EXPECT_EQ(models[0]->CharacterName, "LOKO\nLUO");
}

TEST_F(GachaPerformanceTest, ACardSeenInAnEarlierAuditionSetIsNotMarkedAsNew)
{
    using enum GachaCardStatus;
    const std::vector<GachaCard> cards{{Single, NewCard}, {Ep, NewCard}, {Lp, AddDuplicate}};
    GachaResponse response{.DrawCards = cards};
    response.AuditionCards = {{{Ep, NewCard}}, cards};
    const auto areNew = [&](GachaType type) {
        std::vector<bool> are;
        for (const auto& model : CreateModels(GachaDrawData(response, DrawOf(type)), {}))
            are.push_back(model->IsNew);
        return are;
    };
    EXPECT_THAT(areNew(GachaType::Normal), ElementsAre(true, true, false));
    EXPECT_THAT(areNew(GachaType::Audition), ElementsAre(true, false, false));
}

} // namespace
