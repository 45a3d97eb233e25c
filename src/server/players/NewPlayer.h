#pragma once

#include "shared/objects/Tutorial.h"

#include <string>

namespace Server {

class Call;

// Fills the caller's empty record with all that a client expects to find there, and with what
// content/server/NewPlayer.json gives.
void SetUpNewPlayer(Call& call, const std::string& playerId);

// Sets where the tutorial begins for players who are created from now on.
void SetPhaseOfNewPlayers(Shared::Objects::TutorialPhase phase);

} // namespace Server
