#pragma once

#include "server/transport/IncomingCall.h"

#include <memory>

namespace Server {

class MainLoop;
struct Certificates;

// Starts to accept gRPC calls over TLS on the loopback, and returns the port at once. With `port` 0, the system chooses
// the port. Until the process ends, each call is passed to `onCall` on the main loop.
int ListenForCalls(MainLoop& loop, const Certificates& certificates, int port,
                   std::function<void(std::shared_ptr<IncomingCall>)> onCall);

} // namespace Server
