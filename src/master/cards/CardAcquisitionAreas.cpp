#include "master/cards/CardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/logic/OpenSources.h"

namespace {

template <class Row> void AddOnce(std::vector<const Row*>& rows, const Row* row)
{
    if (std::ranges::find(rows, row->Id, &Row::Id) == rows.end())
        rows.push_back(row);
}

template <class EventReward>
void AddEventsGiving(int cardId, const OpenSources& open, std::vector<const EventMaster*>& events)
{
    for (const EventReward* reward : EventReward::GetList()) {
        if (reward->Category != RewardCategory::Card || reward->RewardId != cardId)
            continue;
        if (const EventMaster* event = reward->Aggregation()->Event(); open.Include(event))
            AddOnce(events, event);
    }
}

} // namespace

CardAcquisitionAreas CardMaster::GetAcquisitionAreas() const
{
    return OpenSources().WaysTo(this);
}

CardAcquisitionAreas OpenSources::WaysTo(const CardMaster* card) const
{
    CardAcquisitionAreas areas;
    AddEventsGiving<EventPointRewardMaster>(card->Id, *this, areas.Events);
    AddEventsGiving<EventRankingRewardMaster>(card->Id, *this, areas.Events);

    for (const ExchangeItemMaster* item : ExchangeItemMaster::GetList()) {
        if (item->RewardCategory == RewardCategory::Card && item->RewardId == card->Id && Include(item))
            AddOnce(areas.Exchanges, item->Exchange());
    }

    areas.Gachas = GachaMaster::Where([&](const GachaMaster* gacha) {
        return !gacha->IsTutorial() && Include(gacha) && gacha->IsCardAvailable(card);
    });

    for (const QuestBlockMaster* block : QuestBlockMaster::GetList()) {
        const bool givesThis = (RewardMaster::AnyGives(block->FirstRewardsPrimaryKey, RewardCategory::Card, card->Id)
                                && IncludeFirstRewardsOf(block))
                               || RewardMaster::AnyGives(block->LoopRewardsPrimaryKey, RewardCategory::Card, card->Id);
        if (givesThis && block->Map()->IsValidTerm())
            AddOnce(areas.QuestMaps, block->Map());
    }
    return areas;
}
