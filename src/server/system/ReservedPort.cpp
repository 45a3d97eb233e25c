#include "server/system/ReservedPort.h"

#include "server/system/SocketPorts.h"

#include <netinet/in.h>
#include <sys/socket.h>
#include <system_error>

namespace Server {

// This socket never listens, it only keeps the port from other programs. The server can still listen on the port,
// because both sockets set SO_REUSEADDR.
ReservedPort::ReservedPort() : _socket(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0), "Cannot reserve a port")
{
    const int yes = 1;
    const sockaddr_in anyPort{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    if (setsockopt(_socket.Number(), SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes) != 0
        || bind(_socket.Number(), reinterpret_cast<const sockaddr*>(&anyPort), sizeof anyPort) != 0)
        throw std::system_error(errno, std::generic_category(), "Cannot reserve a port");
}

int ReservedPort::Number() const
{
    return OwnPortOf(_socket.Number());
}

} // namespace Server
