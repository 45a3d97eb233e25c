#pragma once

#include "features/music/prepare/LiveDeckSelectPresenterBase.h"
#include "features/music/select/MusicPreview.h"

class ChartInfoView;
class LiveStartInfo;
class NeedLivePassButton;
struct EventMaster;

// The last screen before a solo live. The player chooses a deck and what to spend on the live, and then starts either
// the live or a training (see TrainingLivePresenter).
class LiveDeckSelectPresenter : public LiveDeckSelectPresenterBase {
public:
    using LiveDeckSelectPresenterBase::InitializeAsync;

    // `startInfo` itself is not changed. The live gets a copy of it, to which the deck and the player's other choices
    // are added.
    Task<> InitializeAsync(std::shared_ptr<const LiveStartInfo> startInfo);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

private:
    // If this live is paid with an event's own items, returns that event, otherwise null.
    const EventMaster* StockUseEvent() const;
    void ShowDeck(int deckId) override;

    Task<> StartAsync() override;
    Task<bool> ConfirmLessonAsync();
    Task<> TrainAsync();
    template <class Presenter> Task<> OpenLiveAsync(LiveStartInfo startInfo);

    Wired<ChartInfoView> _chartInfoView{this, "_chartInfoView"};
    Wired<NeedLivePassButton> _startTrainingButton{this, "_startTrainingButton"};

    std::shared_ptr<const LiveStartInfo> _startInfo;
    MusicPreview _preview;
};
