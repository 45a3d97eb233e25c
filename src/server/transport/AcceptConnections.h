#pragma once

#include "server/system/Descriptor.h"

#include <functional>

namespace Server {

// Accepts TCP connections on the loopback until the process ends. Calls `onConnection` with each of them, on a thread
// that this function starts. While the process is short of file descriptors, new connections are closed at once.
// Returns the port; with `port` 0 the system chooses it.
int AcceptConnections(int port, std::function<void(Descriptor)> onConnection);

} // namespace Server
