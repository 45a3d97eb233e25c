#pragma once

#include "shared/objects/Deck.h"

// The one way in which a deck is changed.
class DeckHelper {
public:
    // `converter` edits a copy, which replaces the player's deck once the server has taken it. A refusal is explained
    // to the player, and gives false. It ends as cancelled when the main deck would lack a main member.
    static Task<bool> SaveAsync(int deckId, std::function<void(Shared::Objects::Deck&)> converter);
};
