#pragma once

#include "features/events/common/EventRanks.h"
#include "features/events/common/EventSceneBase.h"

class EventRewardsInfoCarousel;
class TitleHeaderModule;

// The screen with the rewards of an event. Each kind of points and each ranking has a page as soon as it has started.
class EventRewardsPresenter : public EventSceneBase {
public:
    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* currentEvent, EventRanks myRankings);

private:
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<EventRewardsInfoCarousel> _rewardsInfoCarousel{this, "_rewardsInfoCarousel"};
};
