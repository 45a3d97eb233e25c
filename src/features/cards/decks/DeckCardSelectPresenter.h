#pragma once

#include "features/cards/decks/SlotCardSelectSceneBase.h"

// Chooses a card for one of the player's own decks.
class DeckCardSelectPresenter : public SlotCardSelectSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // Title and background are those of the screen that the player comes from.
    static Task<> OpenAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode);
    Task<> InitializeAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode,
                           std::shared_ptr<CardListContext> context);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return _backgroundMode; }

private:
    Task<> DecideAsync(int deckId, int index, CardPointer card);

    BackgroundModule::Mode _backgroundMode = BackgroundModule::Mode::Basic;
};
