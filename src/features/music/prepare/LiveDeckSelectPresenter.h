#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"
#include "features/music/select/MusicPreview.h"

namespace Engine {
class Label;
}
class ChartInfoView;
class DeckSelector;
class LiveStartInfo;
class NeedLivePassButton;
class PreLiveModule;
struct EventMaster;

// The last stop before a solo live: the player picks a deck and what to spend, and starts or trains.
class LiveDeckSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // The record stays as it is; the live is given a completed copy.
    Task<> InitializeAsync(std::shared_ptr<const LiveStartInfo> startInfo);
    Task<> FinishOpenAsync() override;
    Task<> CloseAsync() override;

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    std::string Title() const;
    // Null unless the live is paid with an event's stock.
    const EventMaster* StockUseEvent() const;
    void InitializeDecks();
    void ShowDeck(int deckId);

    Task<> RecoverAsync();
    Task<> StartAsync();
    Task<bool> ConfirmLessonAsync();
    Task<> TrainAsync();
    template <class Presenter> Task<> OpenLiveAsync(LiveStartInfo startInfo);

    ModuleField<PreLiveModule> _preLiveModule{this, "_preLiveModule", {.ForceUnload = true}};
    Wired<ChartInfoView> _chartInfoView{this, "_chartInfoView"};
    Wired<DeckSelector> _deckView{this, "_deckView"};
    Wired<Label> _deckName{this, "_deckName"};
    Wired<NeedLivePassButton> _startTrainingButton{this, "_startTrainingButton"};

    std::shared_ptr<const LiveStartInfo> _startInfo;
    LiveDeckSelectSaveData _saveData;
    MusicPreview _preview;
};
