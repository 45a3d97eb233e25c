#pragma once

#include "live/result/LiveResultPresenterBase.h"
#include "shared/services/EventRecords.h"

class EventNextEpisodeView;
class EventNextRewardView;
class LiveResultEventPointView;
class LiveResultRewardEventBoostView;
class LiveResultRewardVoltageBoostView;
struct EventMaster;

namespace Engine {
class Label;
}

// The result page of one event. It shows the points that the live has earned in this event, the next reward and the
// next story for which the player collects points, and the event's own game. When a live counts for several events,
// each event has a page.
class LiveResultEventPresenter : public LiveResultPresenterBase {
public:
    using LiveResultPresenterBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveResultData> data, int eventDataIndex);

protected:
    Task<> InitializeInternalAsync() override;
    Task<> PlayAsync() override;
    Task<> OpenNextPageAsync() override;
    bool IsLastPage() const override;

private:
    const Shared::Objects::EventResponse& EventResponse() const;
    Task<> LoadUniqueEventModuleAsync(const EventMaster* master,
                                      std::shared_ptr<Shared::Objects::EventDataBase> baseData);

    Wired<Label> _eventCategory{this, "_eventCategory"};
    Wired<Label> _eventName{this, "_eventName"};
    Wired<LiveResultRewardEventBoostView> _boostView{this, "_boostView"};
    Wired<LiveResultRewardVoltageBoostView> _voltageBoostView{this, "_voltageBoostView"};
    Wired<LiveResultEventPointView> _pointView{this, "_pointView"};
    Wired<EventNextRewardView> _nextRewardView{this, "_nextRewardView"};
    Wired<EventNextEpisodeView> _nextEpisodeView{this, "_nextEpisodeView"};
    int _eventDataIndex = 0;
    // The duration of each step of the animation, in seconds. It is 0 when the player comes back to the page later:
    // everything is then shown at once.
    float _animeDuration = 0.3f;
};
