#pragma once

#include "master/characters/CharacterMaster.h"

struct CardMaster;

// What the character screens ask of the tables.
namespace Members {

// Those who have a card that is out, in the table's order.
std::vector<const CharacterMaster*> Of(const UnitMaster* unit);
// The first of a member's cards that is out. Once all have ended, who has one may still visit them, and who has their
// page open may come back to it: the first that the player has, or else the first. What is still to come is shown to
// nobody.
const CardMaster* CardOf(int characterId);
// What the player chose for a member to wear, or else the costume of that card.
int ClothIdOf(const CharacterMaster* member);
bool HasNewEpisode(const CharacterMaster* character);

} // namespace Members
