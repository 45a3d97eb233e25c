#include "net/testing/OpenSockets.h"

#include <netinet/in.h>
#include <sys/socket.h>

namespace {

int PortOf(int socket, decltype(getsockname) ask)
{
    sockaddr_in6 address{}; // the port lies at the same place in both families
    socklen_t length = sizeof address;
    const bool known = ask(socket, reinterpret_cast<sockaddr*>(&address), &length) == 0;
    return known && address.sin6_family != AF_UNIX ? ntohs(address.sin6_port) : -1;
}

} // namespace

std::set<int> OpenSocketsTo(const std::string& address)
{
    const int serverPort = std::stoi(address.substr(address.rfind(':') + 1));
    std::set<int> ports;
    for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd"))
        if (const int socket = std::stoi(entry.path().filename()); PortOf(socket, getpeername) == serverPort)
            ports.insert(PortOf(socket, getsockname));
    return ports;
}
