#pragma once

#include "server/transport/IncomingCall.h"

#include <memory>

namespace Server {

class MainLoop;
struct Certificates;

// Accepts gRPC calls over TLS on the loopback until the process ends, and passes each to `onCall` on the main loop.
// Returns the port; with `port` 0 the system chooses it.
int ListenForCalls(MainLoop& loop, const Certificates& certificates, int port,
                   std::function<void(std::shared_ptr<IncomingCall>)> onCall);

} // namespace Server
