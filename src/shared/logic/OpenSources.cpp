#include "shared/logic/OpenSources.h"

#include "master/cards/CardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/DateTimeHelper.h"

using Orvel::Extensions::GetOrDefault;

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

bool OpenSources::Include(const EventMaster* event) const
{
    return EventMasterExtensions::IsPointAggregateTerm(event);
}

bool OpenSources::Include(const GachaMaster* gacha) const
{
    const Date* ownEnd = GachaEnds.Find(gacha->Id);
    return gacha->IsValidTerm() && !(ownEnd && *ownEnd < DateTimeHelper::Now());
}

bool OpenSources::Include(const ExchangeItemMaster* offer) const
{
    const bool isLimited = offer->ExchangeCount > 0 && offer->ResetType == DateSelectCategory::None;
    return offer->IsValidTerm() && !(isLimited && GetOrDefault(Exchanged, offer->Id) >= offer->ExchangeCount);
}

bool OpenSources::IncludeFirstRewardsOf(const QuestBlockMaster* block) const
{
    const auto map = std::ranges::find(Quests, block->MapPrimaryKey, &Shared::Services::QuestMapStatus::Id);
    return map == Quests.end() || map->ClearedOrder < block->Order;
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
