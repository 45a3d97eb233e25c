#pragma once

#include "features/cards/decks/SlotCardSelectSceneBase.h"

class DeckCardSelectPresenter : public SlotCardSelectSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // Pass the title and the background mode of the previous screen, so that both stay the same.
    static Task<> OpenAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode);
    Task<> InitializeAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode,
                           std::shared_ptr<CardListContext> context);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return _backgroundMode; }

private:
    Task<> DecideAsync(int deckId, int index, CardPointer card);

    BackgroundModule::Mode _backgroundMode = BackgroundModule::Mode::Basic;
};
