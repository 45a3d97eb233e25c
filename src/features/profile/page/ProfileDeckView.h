#pragma once

#include "features/cards/decks/DeckView.h"

// The main deck on a profile, or a notice in its place when its owner keeps it private.
class ProfileDeckView : public DeckView {
public:
    void ShowDeck(const Shared::Objects::Deck& deck, bool isDisable);
    void SetPrivate(bool isPrivate);

private:
    Wired<Node> _publicSettingView{this, "_publicSettingView"};
    Wired<Node> _privateSettingView{this, "_privateSettingView"};
};
