#pragma once

#include "engine/tasks/Task.h"
#include "shared/objects/Club.h"

// The player's arrangements of the club. Each changes here once the server has taken the change, also when the screen
// that has asked for it is gone by then.
namespace ClubDecks {

Task<> SaveAsync(Shared::Objects::ClubDeck deck);
// The one on stage, and the one whose effects count in lives.
Task<> SetVisualAsync(int deckId);
Task<> SetEffectiveAsync(int deckId);
// Moves the dancers to the other formation.
Task<> ToggleFormationAsync();

} // namespace ClubDecks
