#pragma once

#include "features/events/common/EventRanks.h"
#include "features/events/common/EventSceneBase.h"
#include "shared/services/EventRecords.h"

class EventCommonButtonsView;
class EventInfoView;
class EventNextEpisodeView;
class EventNextRewardView;

// The main screen of an event. It shows the player's points and rank, the next reward and the next chapter of the
// story. From here the player gets to the rankings, the rewards, the shop, and the event's own game.
class EventTopPresenter : public EventSceneBase {
public:
    using EventSceneBase::InitializeAsync;
    // If there is no event to show, `master` is null. The player is then told so, and the screen does not open.
    Task<> InitializeAsync(const EventMaster* master);
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

private:
    Task<> LoadDecorationAsync();
    void SetData(EventRanks myRankings);
    void ListenToButtons();
    void ShowLimitedRank(const EventRanks& myRankings);
    Task<> ShowTipsAsync(bool forceRead) const;

    Wired<Node> _backDecoration{this, "_backDecoration"};
    Wired<Node> _frontDecoration{this, "_frontDecoration"};
    Wired<EventInfoView> _infoView{this, "_infoView"};
    Wired<EventNextRewardView> _nextRewardView{this, "_nextRewardView"};
    Wired<EventNextEpisodeView> _nextEpisodeView{this, "_nextEpisodeView"};
    Wired<EventCommonButtonsView> _buttons{this, "_buttons"};
    Wired<Node> _eventFinished{this, "_eventFinished"};
    Wired<Label> _eventFinishedMessage{this, "_eventFinishedMessage"};
    Shared::Services::EventInfo _data;
};
