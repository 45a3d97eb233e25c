#include "server/system/SocketPorts.h"

#include <netinet/in.h>
#include <sys/socket.h>

namespace Server {
namespace {

int PortOf(int socket, decltype(getsockname) ask)
{
    sockaddr_in6 address{}; // fits IPv4 too, because the port lies at the same place in both kinds of address
    socklen_t length = sizeof address;
    const bool known = ask(socket, reinterpret_cast<sockaddr*>(&address), &length) == 0;
    return known && (address.sin6_family == AF_INET || address.sin6_family == AF_INET6) ? ntohs(address.sin6_port) : -1;
}

} // namespace

int OwnPortOf(int socket)
{
    return PortOf(socket, getsockname);
}

int PeerPortOf(int socket)
{
    return PortOf(socket, getpeername);
}

} // namespace Server
