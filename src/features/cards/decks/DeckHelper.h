#pragma once

#include "shared/objects/Deck.h"

// Saves changes of the player's decks. Every change must go through this class.
class DeckHelper {
public:
    // Lets `converter` edit a copy of the deck, and sends the copy to the server. If the server accepts the copy, the
    // player's deck is replaced by the copy, and the result is true. If the server refuses, the player is told why, and
    // the result is false. If the main deck would lack a main member, tells the player so, and cancels the task.
    static Task<bool> SaveAsync(int deckId, std::function<void(Shared::Objects::Deck&)> converter);
};
