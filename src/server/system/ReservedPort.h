#pragma once

#include "server/system/Descriptor.h"

namespace Server {

// Keeps a port of the loopback address free while this object lives. The system gives it to no other program, but a
// server that is told the number can still listen on it. So a server that has crashed can start again on the same port.
class ReservedPort {
public:
    ReservedPort();

    int Number() const;

private:
    Descriptor _socket;
};

} // namespace Server
