#include "master/cards/CardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;
using testing::ElementsAre;

namespace {

TEST(CardAcquisitionAreasTest, EachOpenSourceOfACardIsListedOnce)
{
    constexpr RewardCategory Card = RewardCategory::Card;
    StopClock();
    FillCardTables();

    FillTable<EventMaster>({Running(EventMaster{.Id = 1}), Running(EventMaster{.Id = 2}), Ended(EventMaster{.Id = 3})});
    FillTable<EventAggregationBaseMaster>(
        {{.Id = 1, .EventPrimaryKey = 1}, {.Id = 2, .EventPrimaryKey = 2}, {.Id = 3, .EventPrimaryKey = 3}});
    FillTable<EventPointRewardMaster>({
        {.Id = 1, .AggregationPrimaryKey = 1, .Category = RewardCategory::Stock, .RewardId = 4},
        {.Id = 2, .AggregationPrimaryKey = 2, .Category = Card, .RewardId = 4},
        {.Id = 3, .AggregationPrimaryKey = 3, .Category = Card, .RewardId = 4},
    });
    FillTable<EventRankingRewardMaster>({
        {.Id = 1, .AggregationPrimaryKey = 1, .Category = Card, .RewardId = 4},
        {.Id = 2, .AggregationPrimaryKey = 2, .Category = Card, .RewardId = 4},
    });

    const auto offer = [](int id, int shop) {
        return ExchangeItemMaster{.Id = id, .ExchangePrimaryKey = shop, .RewardCategory = Card, .RewardId = 4};
    };
    FillTable<ExchangeMaster>({{.Id = 1}, {.Id = 2}});
    FillTable<ExchangeItemMaster>({Ended(offer(1, 1)), Running(offer(2, 2)), Running(offer(3, 2))});

    const auto gacha = [](int id, GachaCategory category) {
        return GachaMaster{.Id = id, .TableRatesPrimaryKey = {1}, .TableIds = {1}, .Category = category};
    };
    FillTable<GachaTableRateMaster>({{.Id = 1, .Rates = {1}, .RarityIds = {4}}});
    FillTable<GachaTableMaster>({{.TableId = 1, .CardId = 4, .Rate = 1}});
    FillTable<GachaMaster>({Running(gacha(1, GachaCategory::Tutorial)), Ended(gacha(2, GachaCategory::Normal)),
                            Running(gacha(3, GachaCategory::Normal))});

    FillTable<RewardMaster>({{.Id = 1, .Category = Card, .RewardId = 4}});
    FillTable<QuestMapMaster>(
        {Ended(QuestMapMaster{.Id = 1}), Running(QuestMapMaster{.Id = 2}), Running(QuestMapMaster{.Id = 3})});
    FillTable<QuestBlockMaster>({
        {.Id = 1, .MapPrimaryKey = 1, .FirstRewardsPrimaryKey = {1}},
        {.Id = 2, .MapPrimaryKey = 3, .LoopRewardsPrimaryKey = {1}},
        {.Id = 3, .MapPrimaryKey = 2, .FirstRewardsPrimaryKey = {1}},
        {.Id = 4, .MapPrimaryKey = 3, .FirstRewardsPrimaryKey = {1}},
    });

    const CardAcquisitionAreas areas = CardMaster::Get(4)->GetAcquisitionAreas();
    EXPECT_THAT(areas.Events, ElementsAre(EventMaster::Get(2), EventMaster::Get(1)));
    EXPECT_THAT(areas.Exchanges, ElementsAre(ExchangeMaster::Get(2)));
    EXPECT_THAT(areas.Gachas, ElementsAre(GachaMaster::Get(3)));
    EXPECT_THAT(areas.QuestMaps, ElementsAre(QuestMapMaster::Get(3), QuestMapMaster::Get(2)));

    const CardAcquisitionAreas none = CardMaster::Get(7)->GetAcquisitionAreas();
    EXPECT_TRUE(none.Events.empty() && none.Exchanges.empty() && none.Gachas.empty() && none.QuestMaps.empty());
}

} // namespace
