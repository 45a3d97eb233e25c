#pragma once

#include "shared/objects/IParameterCalculable.h"

class TableFilter;

namespace Shared::Services {

struct UserResponse;

// Adapts the client's copy of the player's data to the present tables. Players own things for months, while updates
// change the tables. So this function removes what the tables no longer have, and lowers levels and counts to the
// highest that the tables allow. If a deck loses a main card, another card takes its place, so that the deck can still
// be played. A band for which the player has no level yet starts at level 1. Afterwards, TableFilter::HasChanged()
// tells whether anything was removed or lowered.
void RestrictToTables(UserResponse& user, TableFilter& filter);
// Removes the items that the tables no longer have from another player's club.
void RestrictToTables(Objects::ClubItemMap& placed, TableFilter& filter);

} // namespace Shared::Services
