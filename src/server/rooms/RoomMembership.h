#pragma once

#include <memory>

namespace Server {

class Call;
class HubConnection;

// Has a stream leave its room, if it is in one, and closes it. Null does nothing.
void TurnOut(Call& call, std::shared_ptr<HubConnection> stream);

} // namespace Server
