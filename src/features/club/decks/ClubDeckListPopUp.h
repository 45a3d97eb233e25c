#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

class ClubDeckView;

// The player's arrangements of the club: to name them, and to choose the one on stage and the one for lives.
class ClubDeckListPopUp : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when it has closed. Tells whether another one is on stage now.
    Task<bool> ChooseAsync() { return _isChangedVisualDeck.AfterAsync(OpenAsync()); }

private:
    Task<> OpenAsync();
    void AddView(int deckId);
    void ShowDecks();
    Task<> SetEffectiveAsync(int deckId);
    Task<> SetVisualAsync(int deckId);

    Wired<ClubDeckView> _viewBase{this, "_viewBase"};
    std::vector<std::pair<int, Ref<ClubDeckView>>> _views; // by deck id
    PopupAnswer<bool> _isChangedVisualDeck{this};
};
