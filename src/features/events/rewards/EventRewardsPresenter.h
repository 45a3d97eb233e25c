#pragma once

#include "features/events/common/EventRanks.h"
#include "features/events/common/EventSceneBase.h"

class EventRewardsInfoCarousel;
class TitleHeaderModule;

// The screen with all rewards of an event. There is a page for each kind of points and for each ranking.
class EventRewardsPresenter : public EventSceneBase {
public:
    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* currentEvent, EventRanks myRankings);

private:
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<EventRewardsInfoCarousel> _rewardsInfoCarousel{this, "_rewardsInfoCarousel"};
};
