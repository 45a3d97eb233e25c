#pragma once

#include "server/system/Descriptor.h"

namespace Server {

// A port of the loopback that the system gives to nobody else while this object lives, though a server that is told
// its number can listen on it. So a server that has died finds its port free again.
class ReservedPort {
public:
    ReservedPort();

    int Number() const;

private:
    Descriptor _socket;
};

} // namespace Server
