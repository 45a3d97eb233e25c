#pragma once

#include "features/cards/decks/DeckView.h"

// The main deck on a profile. When the owner of the deck keeps it private, a notice is shown instead.
class ProfileDeckView : public DeckView {
public:
    void ShowDeck(const Shared::Objects::Deck& deck, bool isDisable);
    void SetPrivate(bool isPrivate);

private:
    Wired<Node> _publicSettingView{this, "_publicSettingView"};
    Wired<Node> _privateSettingView{this, "_privateSettingView"};
};
