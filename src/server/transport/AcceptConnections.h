#pragma once

#include "server/system/Descriptor.h"

#include <functional>

namespace Server {

// Takes TCP connections on the loopback for the rest of the process, and hands each over on a thread of its own making.
// While the process is short of descriptors, new connections are closed at once. Returns the port; with `port` 0 the
// system chooses it.
int AcceptConnections(int port, std::function<void(Descriptor)> onConnection);

} // namespace Server
