#include "net/testing/OpenSockets.h"

#include "server/system/SocketPorts.h"

std::set<int> OpenSocketsTo(const std::string& address)
{
    const int serverPort = std::stoi(address.substr(address.rfind(':') + 1));
    std::set<int> ports;
    for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd"))
        if (const int socket = std::stoi(entry.path().filename()); Server::PeerPortOf(socket) == serverPort)
            ports.insert(Server::OwnPortOf(socket));
    return ports;
}
