#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"

class DeckSelector;
class IParameterBonusMaster;
class PreLiveModule;

namespace Engine {
class Label;
}

// Before something is played with a deck: the player turns to one of the decks, may exchange its cards, and starts.
class LiveDeckSelectPresenterBase : public StandardSceneBase {
protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

    // Call it once, when the panel has been set up. The title also heads the screen on which a card is exchanged.
    void InitializeDecks(std::string title, bool showEventParameterBonus = false,
                         const IParameterBonusMaster* bonusMaster = nullptr);
    int DeckId() const { return _saveData.DeckId; }
    // Also when the player turns to another one. Without its main cards a deck cannot start.
    virtual void ShowDeck(int deckId);
    virtual Task<> StartAsync() = 0;

    ModuleField<PreLiveModule> _preLiveModule{this, "_preLiveModule", {.ForceUnload = true}};

private:
    Task<> RecoverAsync();

    Wired<DeckSelector> _deckView{this, "_deckView"};
    Wired<Label> _deckName{this, "_deckName"};
    LiveDeckSelectSaveData _saveData;
};
