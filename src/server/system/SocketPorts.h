#pragma once

namespace Server {

// Both give -1 for a descriptor that is no internet socket, or has no such end.
int OwnPortOf(int socket);
int PeerPortOf(int socket);

} // namespace Server
