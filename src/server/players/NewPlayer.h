#pragma once

#include <string>

namespace Server {

class Call;

// Fills the caller's empty record with all that a client expects to find there, and with what
// content/server/NewPlayer.json gives.
void SetUpNewPlayer(Call& call, const std::string& playerId);

} // namespace Server
