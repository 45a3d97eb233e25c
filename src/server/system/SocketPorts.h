#pragma once

namespace Server {

// The port at our own end of a connection, and the one at the other end. -1 if the descriptor is no internet socket, or
// has no such end.
int OwnPortOf(int socket);
int PeerPortOf(int socket);

} // namespace Server
