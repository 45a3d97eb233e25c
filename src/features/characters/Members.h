#pragma once

#include "master/characters/CharacterMaster.h"

// What the character screens ask of the tables.
namespace Members {

// Those who have a card that is out, in the table's order.
std::vector<const CharacterMaster*> Of(const UnitMaster* unit);
// What the player chose for a member to wear, or else the costume of their first card.
int ClothIdOf(const CharacterMaster* member);
bool HasNewEpisode(const CharacterMaster* character);

} // namespace Members
