#pragma once

#include "master/characters/CharacterMaster.h"

struct CardMaster;

// Looks up band members, and their cards and costumes, for the character screens.
namespace Members {

// Returns the band's members who have a card that is released and has not ended, in the order of the table.
std::vector<const CharacterMaster*> Of(const UnitMaster* unit);
// Returns the card that represents a character. This is the first card that is released and has not ended. If there is
// none, it is the first card that the player owns, or else the first card that has ended. So character screens still
// work after the last card of their character has ended. Throws when the character has none of these cards.
const CardMaster* CardOf(int characterId);
// Returns the costume that the player has chosen for the character, or else the costume of the card that CardOf()
// returns.
int ClothIdOf(const CharacterMaster* member);
bool HasNewEpisode(const CharacterMaster* character);

} // namespace Members
