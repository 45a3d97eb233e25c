#pragma once

#include "app/header/StandardSceneBase.h"
#include "features/music/prepare/LiveDeckSelectSaveData.h"

class DeckSelector;
class IParameterBonusMaster;
class PreLiveModule;

namespace Engine {
class Label;
}

// The base of the screens on which the player chooses a deck to play with. The player can page through the decks,
// exchange their cards, and start.
class LiveDeckSelectPresenterBase : public StandardSceneBase {
protected:
    BackgroundModule::Mode BackgroundMode() const override { return BackgroundModule::Mode::Live; }

    // Call it once, after _preLiveModule has been initialized. `title` is for the header of the screen on which the
    // player exchanges a card.
    void InitializeDecks(std::string title, bool showEventParameterBonus = false,
                         const IParameterBonusMaster* bonusMaster = nullptr);
    int DeckId() const { return _saveData.DeckId; }
    // Called for the first deck, and whenever the player turns to another deck. While main cards are missing in the
    // deck, the start button is disabled.
    virtual void ShowDeck(int deckId);
    virtual Task<> StartAsync() = 0;

    ModuleField<PreLiveModule> _preLiveModule{this, "_preLiveModule", {.ForceUnload = true}};

private:
    Task<> RecoverAsync();

    Wired<DeckSelector> _deckView{this, "_deckView"};
    Wired<Label> _deckName{this, "_deckName"};
    LiveDeckSelectSaveData _saveData;
};
