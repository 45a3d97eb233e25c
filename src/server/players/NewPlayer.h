#pragma once

#include "shared/objects/Tutorial.h"

#include <string>

namespace Server {

class Call;

// Fills the caller's empty record with all that a client expects to find there, and with what
// content/server/NewPlayer.json gives.
void SetUpNewPlayer(Call& call, const std::string& playerId);

// Where the tutorial of those who come from now on begins.
void SetPhaseOfNewPlayers(Shared::Objects::TutorialPhase phase);

} // namespace Server
