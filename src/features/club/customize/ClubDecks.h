#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Club.h"

// Changes the player's club decks, on the server and then in the player's data. The data is changed even if the screen
// that asked for it has been closed meanwhile.
namespace ClubDecks {

Task<> SaveAsync(Shared::Objects::ClubDeck deck);
// Sets the club deck that is shown on stage.
Task<> SetVisualAsync(int deckId);
// Sets the club deck whose effects count in lives.
Task<> SetEffectiveAsync(int deckId);
// Moves the dancers to the other formation.
Task<> ToggleFormationAsync();

} // namespace ClubDecks
