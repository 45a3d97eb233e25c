#pragma once

#include "shared/objects/IParameterCalculable.h"

class TableFilter;

namespace Shared::Services {

struct UserResponse;

// Adapts a player's data to the current tables. Removes what the tables no longer have, and lowers levels and counts
// that are too high for the tables. If a deck loses a main card, another card takes its place, so that the deck can
// still be played. Bands that can have levels, but are missing in the data, start at level 1.
void RestrictToTables(UserResponse& user, TableFilter& filter);
// In another player's club, removes the items that the tables no longer have.
void RestrictToTables(Objects::ClubItemMap& placed, TableFilter& filter);

} // namespace Shared::Services
