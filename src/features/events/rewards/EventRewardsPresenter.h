#pragma once

#include "features/events/common/EventRanks.h"
#include "features/events/common/EventSceneBase.h"

class EventRewardsInfoCarousel;
class TitleHeaderModule;

// All that an event can give, with a page for each way of counting.
class EventRewardsPresenter : public EventSceneBase {
public:
    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* currentEvent, EventRanks myRankings);

private:
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<EventRewardsInfoCarousel> _rewardsInfoCarousel{this, "_rewardsInfoCarousel"};
};
