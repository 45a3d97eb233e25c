#pragma once

namespace Server {

// OwnPortOf() returns the port at our own end of a connection, and PeerPortOf() the port at the other end. They return
// -1 if the descriptor is no internet socket, and PeerPortOf() also if the socket is not connected.
int OwnPortOf(int socket);
int PeerPortOf(int socket);

} // namespace Server
