#pragma once

#include "shared/objects/Deck.h"

// Every change of a deck must go through this class.
class DeckHelper {
public:
    // `converter` edits a copy of the deck. If the server accepts the copy, it replaces the player's deck. If not, the
    // player is told why, and the task returns false. If the main deck would lack a main member, the player is told so,
    // and the task is cancelled.
    static Task<bool> SaveAsync(int deckId, std::function<void(Shared::Objects::Deck&)> converter);
};
