#pragma once

#include <memory>

namespace Server {

class Call;
class HubConnection;

// Removes the stream's user from their room, if they are in one, and closes the stream. Does nothing when `stream` is
// null.
void RemoveFromRoom(Call& call, std::shared_ptr<HubConnection> stream);

} // namespace Server
