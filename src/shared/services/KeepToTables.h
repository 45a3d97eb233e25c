#pragma once

#include "shared/objects/IParameterCalculable.h"

class KnownRows;

namespace Shared::Services {

struct UserResponse;

// Leaves out what the tables do not have. In the place of a deck's main card another one stands meanwhile, so that the
// deck can be played with. Bands that are new to the player begin at their first level.
void KeepToTables(UserResponse& user, KnownRows& known);
// For what stands in another player's club, by spot.
void KeepToTables(Objects::ClubItemMap& placed, KnownRows& known);

} // namespace Shared::Services
