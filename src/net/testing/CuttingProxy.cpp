#include "net/testing/CuttingProxy.h"

#include "core/Bytes.h"
#include "core/Strings.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>

using Server::Descriptor;

namespace {

constexpr int PollMilliseconds = 20;
constexpr std::size_t RecordHeaderSize = 5;

sockaddr_in Loopback(int port)
{
    return {.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}};
}

// Creates a TCP socket that sends small packets at once. The sockets that a listening socket accepts inherit this
// option.
Descriptor NewSocket()
{
    Descriptor made(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0), "socket");
    const int on = 1;
    setsockopt(made.Number(), IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    return made;
}

// Receives this number of bytes, or fewer if the other side has closed the connection.
std::string Receive(const Descriptor& from, std::size_t size)
{
    std::string bytes(size, 0);
    bytes.resize(std::max<ssize_t>(0, recv(from.Number(), bytes.data(), size, MSG_WAITALL)));
    return bytes;
}

} // namespace

CuttingProxy::CuttingProxy(const std::string& serverAddress)
    : _serverPort(ParseInt(Split(serverAddress, ':').back()).value()), _listener(NewSocket())
{
    const sockaddr_in any = Loopback(0);
    if (bind(_listener.Number(), reinterpret_cast<const sockaddr*>(&any), sizeof any) != 0
        || listen(_listener.Number(), SOMAXCONN) != 0)
        throw std::system_error(errno, std::generic_category(), "The proxy cannot listen");
    _thread = std::jthread([this](const std::stop_token& stop) { Run(stop); });
}

std::string CuttingProxy::Address() const
{
    sockaddr_in address{};
    socklen_t size = sizeof address;
    getsockname(_listener.Number(), reinterpret_cast<sockaddr*>(&address), &size);
    return fmt::format("127.0.0.1:{}", ntohs(address.sin_port));
}

void CuttingProxy::Run(const std::stop_token& stop)
{
    Descriptor client;
    Descriptor server;
    while (!stop.stop_requested()) {
        pollfd watched[] = {{_listener.Number(), POLLIN}, {client.Number(), POLLIN}, {server.Number(), POLLIN}};
        poll(watched, std::size(watched), PollMilliseconds);

        bool isOpen = true;
        if (watched[0].revents) {
            client = Descriptor(accept4(_listener.Number(), nullptr, nullptr, SOCK_CLOEXEC), "accept");
            _allowance = _nextAllowance;
            server = NewSocket();
            const sockaddr_in target = Loopback(_serverPort);
            isOpen = connect(server.Number(), reinterpret_cast<const sockaddr*>(&target), sizeof target) == 0;
        } else if (watched[1].revents) {
            isOpen = Forward(client, server);
        } else if (watched[2].revents) {
            isOpen = Forward(server, client);
        }
        if (!isOpen) {
            client = {};
            server = {};
        }
    }
}

bool CuttingProxy::Forward(const Descriptor& from, const Descriptor& to)
{
    const std::string header = Receive(from, RecordHeaderSize);
    if (header.size() < RecordHeaderSize)
        return false;
    const ByteView length = AsBytes(header).last(2);
    const std::string record = header + Receive(from, length[0] << 8 | length[1]);

    const bool passes = _allowance-- > 0;
    to.Send(std::string_view(record).substr(0, passes ? record.size() : record.size() / 2));
    return passes;
}
