#pragma once

#include "master/characters/CharacterMaster.h"

struct CardMaster;

// Looks up band members, and their cards and costumes, for the character screens.
namespace Members {

// Returns the band's members who have a card that is released and has not ended, in the order of the table.
std::vector<const CharacterMaster*> Of(const UnitMaster* unit);
// Returns the card that represents a character: the first one that is released and has not ended. When there is none,
// it is the first that the player owns, or else the first that has ended. The character screens need one even then,
// because a player who owns an ended card may still visit the character, and a player who has such a screen open may
// come back to it. A card that is not released yet is returned only if the player owns it. Throws when there is no card
// to return.
const CardMaster* CardOf(int characterId);
// Returns the costume that the player has chosen for the character, or else the costume of the card that CardOf()
// returns.
int ClothIdOf(const CharacterMaster* member);
bool HasNewEpisode(const CharacterMaster* character);

} // namespace Members
