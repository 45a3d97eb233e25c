#pragma once

#include "shared/objects/Deck.h"

// Every change of a deck must go through this class.
class DeckHelper {
public:
    // `converter` edits a copy of the deck, which replaces the player's deck when the server has accepted it. A refusal
    // is explained to the player, and the task returns false. When a main member would be missing in the main deck, the
    // player is told so, and the task is cancelled.
    static Task<bool> SaveAsync(int deckId, std::function<void(Shared::Objects::Deck&)> converter);
};
