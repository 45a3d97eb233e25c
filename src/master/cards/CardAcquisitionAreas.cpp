#include "master/cards/CardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/quests/QuestMaster.h"

namespace {

template <class Row> void AddOnce(std::vector<const Row*>& rows, const Row* row)
{
    if (std::ranges::find(rows, row->Id, &Row::Id) == rows.end())
        rows.push_back(row);
}

template <class EventReward> void AddEventsGiving(int cardId, std::vector<const EventMaster*>& events)
{
    for (const EventReward* reward : EventReward::GetList()) {
        if (reward->Category != RewardCategory::Card || reward->RewardId != cardId)
            continue;
        if (const EventMaster* event = reward->Aggregation()->Event(); event->IsValidTerm())
            AddOnce(events, event);
    }
}

} // namespace

CardAcquisitionAreas CardMaster::GetAcquisitionAreas() const
{
    CardAcquisitionAreas areas;
    AddEventsGiving<EventPointRewardMaster>(Id, areas.Events);
    AddEventsGiving<EventRankingRewardMaster>(Id, areas.Events);

    for (const ExchangeItemMaster* item : ExchangeItemMaster::GetList()) {
        if (item->RewardCategory == RewardCategory::Card && item->RewardId == Id && item->IsValidTerm())
            AddOnce(areas.Exchanges, item->Exchange());
    }

    areas.Gachas = GachaMaster::Where([this](const GachaMaster* gacha) {
        return !gacha->IsTutorial() && gacha->IsValidTerm() && gacha->IsCardAvailable(this);
    });

    for (const QuestBlockMaster* block : QuestBlockMaster::GetList()) {
        const bool givesThis = RewardMaster::AnyGives(block->FirstRewardsPrimaryKey, RewardCategory::Card, Id)
                               || RewardMaster::AnyGives(block->LoopRewardsPrimaryKey, RewardCategory::Card, Id);
        if (givesThis && block->Map()->IsValidTerm())
            AddOnce(areas.QuestMaps, block->Map());
    }
    return areas;
}
