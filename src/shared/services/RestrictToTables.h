#pragma once

#include "shared/objects/IParameterCalculable.h"

class TableFilter;

namespace Shared::Services {

struct UserResponse;

// Tables change while players own things for months. This removes from the client's copy of the player's data what the
// present tables do not have, and lowers levels and counts to the highest that they allow. A deck's main card that was
// removed is replaced by another card, so that the deck can still be played. Bands that the player has no level for yet
// get the first one. TableFilter::HasChanged() then tells whether anything was removed or lowered.
void RestrictToTables(UserResponse& user, TableFilter& filter);
// The same for the items in another player's club, by spot.
void RestrictToTables(Objects::ClubItemMap& placed, TableFilter& filter);

} // namespace Shared::Services
