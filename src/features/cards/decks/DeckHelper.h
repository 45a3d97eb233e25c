#pragma once

#include "shared/objects/Deck.h"

// Every change of a deck must go through this class.
class DeckHelper {
public:
    // Lets `converter` edit a copy of the deck, and sends the copy to the server. Returns true when the server has
    // accepted the copy, which then replaces the player's deck. Returns false when the server has refused it and the
    // player has been told why. If the main deck would lack a main member, the player is told so, and the task is
    // cancelled.
    static Task<bool> SaveAsync(int deckId, std::function<void(Shared::Objects::Deck&)> converter);
};
