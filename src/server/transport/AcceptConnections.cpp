#include "server/transport/AcceptConnections.h"

#include "server/system/SocketPorts.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <system_error>
#include <thread>

namespace Server {

namespace {

// How many file descriptors must stay free when a connection is accepted. They are for the database, the tables and the
// files that are being sent.
constexpr rlim_t SpareDescriptors = 128;

// Whether SpareDescriptors are still free when a connection has got the descriptor `newest`. The system always gives
// out the lowest free number, so all numbers below `newest` are in use.
bool LeavesEnoughDescriptors(int newest)
{
    rlimit limit{};
    return getrlimit(RLIMIT_NOFILE, &limit) != 0 || newest + SpareDescriptors < limit.rlim_cur;
}

void SwitchOn(const Descriptor& socket, int level, int option)
{
    const int yes = 1;
    setsockopt(socket.Number(), level, option, &yes, sizeof yes);
}

} // namespace

int AcceptConnections(int port, std::function<void(Descriptor)> onConnection)
{
    const std::string failure = fmt::format("Cannot listen on port {}", port);
    Descriptor listening(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0), failure);
    // Allows a restarted server to use its port again at once. Two running servers still cannot share a port.
    SwitchOn(listening, SOL_SOCKET, SO_REUSEADDR);
    const sockaddr_in address{AF_INET, htons(port), {htonl(INADDR_LOOPBACK)}, {}};
    if (bind(listening.Number(), reinterpret_cast<const sockaddr*>(&address), sizeof address) != 0
        || listen(listening.Number(), SOMAXCONN) != 0)
        throw std::system_error(errno, std::generic_category(), failure);

    const int bound = OwnPortOf(listening.Number());
    std::thread([listening = std::move(listening), onConnection = std::move(onConnection)] {
        for (;;) {
            const int number = accept4(listening.Number(), nullptr, nullptr, SOCK_CLOEXEC);
            if (number < 0) {
                // The process may be out of descriptors or memory, for example. That may pass, so try again.
                std::this_thread::sleep_for(std::chrono::milliseconds(10));
                continue;
            }
            Descriptor connection(number, "connection");
            SwitchOn(connection, IPPROTO_TCP, TCP_NODELAY);
            if (LeavesEnoughDescriptors(number))
                onConnection(std::move(connection));
        }
    }).detach();
    return bound;
}

} // namespace Server
