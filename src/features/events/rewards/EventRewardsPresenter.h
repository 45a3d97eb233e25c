#pragma once

#include "features/events/common/EventSceneBase.h"
#include "shared/services/EventData.h"

class EventRewardsInfoCarousel;
class TitleHeaderModule;

// All that an event can give, with a page for each way of counting.
class EventRewardsPresenter : public EventSceneBase {
public:
    using Ranks = decltype(Shared::Objects::EventDataBase::Ranks);

    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* currentEvent, Ranks myRankings);

private:
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<EventRewardsInfoCarousel> _rewardsInfoCarousel{this, "_rewardsInfoCarousel"};
};
