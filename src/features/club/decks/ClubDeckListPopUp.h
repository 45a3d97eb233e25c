#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class ClubDeckView;

// Lists the player's club decks. Here the player renames them, and chooses the one that is shown on stage and the one
// whose effects count in lives.
class ClubDeckListPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Opens the popup, and completes when it has closed. Returns whether the player has chosen another deck to be shown
    // in the club.
    Task<bool> ChooseAsync() { return _isChangedVisualDeck.WhenClosedAsync(OpenAsync()); }

private:
    Task<> OpenAsync();
    void AddView(int deckId);
    void ShowDecks();
    Task<> SetEffectiveAsync(int deckId);
    Task<> SetVisualAsync(int deckId);

    Wired<ClubDeckView> _viewBase{this, "_viewBase"};
    std::vector<std::pair<int, Ref<ClubDeckView>>> _views; // each view with the id of the deck that it shows
    PopupAnswer<bool> _isChangedVisualDeck{this};
};
