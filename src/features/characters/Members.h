#pragma once

#include "master/characters/CharacterMaster.h"

struct CardMaster;

// Looks up band members, and their cards and costumes, for the character screens.
namespace Members {

// Returns the members of the band who have at least one card that is available now, in the order of CharacterMaster.
std::vector<const CharacterMaster*> Of(const UnitMaster* unit);
// Returns the card that represents a character: the first card that is available now. If there is none, returns the
// first card that the player owns, or else the first card that was available in the past. So character screens still
// work after the last card of their character has expired. Throws when the character has none of these cards.
const CardMaster* CardOf(int characterId);
// Returns the costume that the character wears: the one that the player has chosen, or else the costume of the card
// that CardOf() returns. A costume is identified by the id of its card.
int ClothIdOf(const CharacterMaster* member);
bool HasNewEpisode(const CharacterMaster* character);

} // namespace Members
