#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"

class DJSimulatorSetlistView;
class DeckSelector;
class PreLiveModule;
struct DJSimulatorSetlistMaster;

namespace Engine {
class Label;
}

// Before a play of the DJ simulator: who dances, and what stamina is spent.
class DJSimulatorDeckSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // Without a set list the player will pick the songs.
    void Initialize(const DJSimulatorSetlistMaster* setlist);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

private:
    void InitializeDecks();
    void ShowDeck(int deckId);
    Task<> RecoverAsync();
    Task<> StartAsync();

    ModuleField<PreLiveModule> _preLiveModule{this, "_preLiveModule", {.ForceUnload = true}};
    Wired<DeckSelector> _deckView{this, "_deckView"};
    Wired<Label> _deckName{this, "_deckName"};
    Wired<DJSimulatorSetlistView> _setlistView{this, "_setlistView"};
    // Stands in its place.
    Wired<Node> _freePlayHint{this, "_freePlayHint"};

    const DJSimulatorSetlistMaster* _setlist = nullptr;
    LiveDeckSelectSaveData _saveData;
};
