#pragma once

#include "server/transport/IncomingCall.h"

#include <memory>

namespace Server {

class MainLoop;
struct Certificates;

// Takes gRPC calls over TLS on the loopback for the rest of the process, and tells each on the main loop.
// Returns the port; with `port` 0 the system chooses it.
int ListenForCalls(MainLoop& loop, const Certificates& certificates, int port,
                   std::function<void(std::shared_ptr<IncomingCall>)> onCall);

} // namespace Server
