#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/widgets/Button.h"
#include "shared/objects/Card.h"

class CardIconAndParametersView;
class CardListView;

// Chooses the card for one slot of a deck. Deciding on none empties the slot.
class DeckCardSelectPresenter : public StandardSceneBase {
public:
    using StandardSceneBase::InitializeAsync;

    // Title and background are those of the screen that the player comes from.
    static Task<> OpenAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode);
    Task<> InitializeAsync(int deckId, int index, std::string title, BackgroundModule::Mode mode);

protected:
    BackgroundModule::Mode BackgroundMode() const override { return _backgroundMode; }

private:
    Task<> DecideAsync(int deckId, int index);

    Wired<CardIconAndParametersView> _beforeCardView{this, "_beforeCardView"};
    Wired<CardIconAndParametersView> _afterCardView{this, "_afterCardView"};
    Wired<CardListView> _listView{this, "_listView"};
    Wired<Button> _decideButton{this, "_decideButton"};
    BackgroundModule::Mode _backgroundMode = BackgroundModule::Mode::Basic;
    std::shared_ptr<Shared::Objects::Card> _afterCard;
};
