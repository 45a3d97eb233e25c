#include "features/events/rewards/EventRewardsPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/events/rewards/EventRewardsInfoCarousel.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"
#include "shared/helpers/DateTimeHelper.h"

using Shared::Objects::EventRank;

REGISTER_COMPONENT(EventRewardsPresenter, EventSceneBase);

namespace {

bool HasStarted(const EventAggregationBaseMaster* aggregation)
{
    const auto* setlist = EventMedleySetlistMaster::GetOrDefault(aggregation->Id);
    return (setlist ? setlist->StartDate : aggregation->StartDate()) <= DateTimeHelper::Now();
}

void AddPages(std::vector<EventRewardsInfo>& pages, const EventAggregationBaseMaster* aggregation, EventRank mine)
{
    const auto isOfThis = [aggregation](const auto* row) { return row->AggregationPrimaryKey == aggregation->Id; };
    if (EventPointRewardMaster::Any(isOfThis))
        pages.push_back({aggregation, EventRewardsType::Point, mine.Point});
    if (!EventRankingRewardMaster::Any(isOfThis))
        return;
    if (const RaidBossMaster* boss = RaidBossMaster::GetOrDefault(aggregation->Id))
        pages.push_back({.Type = EventRewardsType::RaidBoss, .RaidBoss = boss});
    else
        pages.push_back({aggregation, EventRewardsType::Ranking, mine.Rank});
}

class EventRewardsDebugStarter : public DebugStarterBase<EventRewardsPresenter> {
    Task<> InitializeAsync(Ref<EventRewardsPresenter> screen) override
    {
        const EventMaster* event = EventMaster::GetCurrent();
        const auto* points = event->GetAggregation(EventAggregationType::MainAddPoint);
        return screen->InitializeAsync(event, {{{points->Id, EventRank::MainNumber}, {.Point = 4200, .Rank = 37}}});
    }
};

} // namespace

REGISTER_COMPONENT(EventRewardsDebugStarter);

Task<> EventRewardsPresenter::InitializeAsync(const EventMaster* currentEvent, EventRanks myRankings)
{
    _master = currentEvent;
    _titleHeaderModule->UpdateData(CommonTextType::Event, CommonTextType::Rewards);

    std::vector<EventRewardsInfo> pages;
    for (const EventAggregationBaseMaster* aggregation : EventAggregationBaseMaster::GetList()) {
        if (aggregation->EventPrimaryKey != currentEvent->Id || !HasStarted(aggregation))
            continue;
        const EventRank* mine = FindRank(myRankings, aggregation->Id);
        AddPages(pages, aggregation, mine ? *mine : EventRank());
    }
    _rewardsInfoCarousel->SetData(pages);
    return {};
}
