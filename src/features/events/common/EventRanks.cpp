#include "features/events/common/EventRanks.h"

#include "engine/text/Label.h"
#include "framework/PerLogin.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"

using Shared::Objects::EventRank;

OrderedMap<int, EventRanks>& LatestRanks()
{
    static PerLogin<OrderedMap<int, EventRanks>> latest;
    return *latest;
}

int PointsIn(const EventMaster* event, const EventRanks& ranks)
{
    const auto* aggregation = event->GetAggregation(EventAggregationType::MainAddPoint);
    const EventRank* rank = aggregation ? ranks.Find({aggregation->Id, EventRank::MainNumber}) : nullptr;
    return rank ? rank->Point : 0;
}

const EventRank* FindRank(const EventRanks& ranks, int aggregationId)
{
    const auto found = std::ranges::find_if(
        ranks, [aggregationId](const auto& entry) { return std::get<0>(entry.first) == aggregationId; });
    return found == ranks.end() ? nullptr : &found->second;
}

void ShowRank(Ref<Label> text, const EventMaster* event, int rank)
{
    if (rank < 1)
        text->SetText("-");
    else if (event->IsCountingTerm())
        text->SetText("??");
    else
        text->SetNumber(rank);
}

Task<> TellPointRewardsAsync(EventRanks ranks, OrderedMap<int, int> toldUpTo)
{
    for (const auto& [key, rank] : ranks) {
        const int aggregationId = std::get<0>(key);
        const int* told = toldUpTo.Find(aggregationId);
        co_await EventPointRewardMaster::ShowRewardPopupAsync(aggregationId, told ? *told : 0, rank.Point);
    }
}
