#pragma once

#include "features/music/prepare/LiveDeckSelectPresenterBase.h"
#include "features/music/select/MusicPreview.h"

class ChartInfoView;
class LiveStartInfo;
class NeedLivePassButton;
struct EventMaster;

// The last stop before a solo live: the player picks a deck and what to spend, and starts or trains.
class LiveDeckSelectPresenter : public LiveDeckSelectPresenterBase {
public:
    using LiveDeckSelectPresenterBase::InitializeAsync;

    // The record stays as it is; the live is given a completed copy.
    Task<> InitializeAsync(std::shared_ptr<const LiveStartInfo> startInfo);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

private:
    // Null unless the live is paid with an event's stock.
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
